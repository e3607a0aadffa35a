/*
 * Paints the board as pearls over sunlit water and sets the colours and shape of the cabinet
 * around it. DrawPearl stacks shadow, edge, body and two highlights, so the order of its calls
 * matters; DrawWater lays ripples and beams of light over a gradient.
 */
namespace Pelmora.Content.S1059;

using SkiaSharp;

/// <summary>Pearls in shallow water.</summary>
static class Board1059
{
    public static readonly KenoStyle Style = new("pearls")
    {
        Idle = new(SKColors.White, Ink.Rgb("fff4f2"), Ink.Rgb("f6d9e2"), Ink.Rgb("c39cc4"), Ink.Rgb("5a4a86")),
        Tile = DrawPearl,
        Ground = DrawWater,
        Shape = CabinetShape.Porthole,
        IsMirrored = true,
        Leap = 0.2f,
        Marked = Tone.Coral,
        Drawn = Tone.Teal,
        Corner = 22,
        Shade = Engine.Color.Hex("0a3468").WithAlpha(0.62f),
        Digits = Ink.Rgb("123a6e"),
        DigitEdge = SKColors.White,
        DigitEdgeWidth = 1.3f,
    };

    static void DrawPearl(SKCanvas c, SKRect box, Shades s, bool isLit)
    {
        // Half the pearl's width and height: it measures 50.8 by 42.4 whatever the box, which only
        // gives its centre.
        const float Wide = 25.4f, High = 21.2f;
        float x = box.MidX, y = box.MidY;
        c.Oval(x, y + 1.2f, Wide + 0.8f, High, Ink.Fill(Ink.Rgb("04344e", 0.5f)).Soft(1.2f));
        c.Oval(x, y - 0.3f, Wide, High, Ink.Fill(s.Edge));
        // A gold oval under the body, which is drawn smaller when lit (a rim of 3, not 1), so that
        // the gold stays visible as a ring.
        if (isLit)
            c.Oval(x, y - 0.3f, Wide - 0.8f, High - 0.8f, Ink.Down(box.Top, box.Bottom, Ink.Rgb("fffbd0"), Ink.Rgb("ffc93a")));
        float rim = isLit ? 3 : 1;
        c.Save();
        c.Translate(x, y - 0.3f);
        // Stretches a circle into the pearl's oval, and the round gradient with it. Unlit, the
        // radius is 20.2 and the factor 24.4 / 20.2, about 1.21, which gives a half width of 24.4.
        c.Scale((Wide - rim) / (High - rim), 1);
        float radius = High - rim;
        // The gradient starts up and to the left of the centre, where the light falls, and turns
        // from dark back to light in its last 5%, as a reflection along the rim.
        c.Disc(0, 0, radius, Ink.Shade(SKShader.CreateTwoPointConicalGradient(new(-radius * 0.3f, -radius * 0.45f), 0, new(0, 0), radius,
            [isLit ? s.Shine : SKColors.White, s.Light, s.Main, s.Dark, s.Light], [0, isLit ? 0.2f : 0.4f, isLit ? 0.55f : 0.72f, 0.95f, 1], SKShaderTileMode.Clamp)));
        c.Oval(radius * 0.2f, radius * 0.6f, radius * 0.5f, radius * 0.2f, Ink.Fill(SKColors.White.Fade(0.4f)).Soft(1.6f));
        c.RotateDegrees(-24);
        c.Oval(0, -radius * 0.74f, radius * 0.4f, radius * 0.13f, Ink.Fill(SKColors.White.Fade(0.95f)));
        // Undoes shift, stretch and turn, which would otherwise carry over to what is drawn next.
        c.Restore();
    }

    static void DrawWater(SKCanvas c, SKRect box)
    {
        c.Box(box, 0, Ink.Down(0, box.Height, Ink.Rgb("54f0dc"), Ink.Rgb("18b8d4"), Ink.Rgb("0c80c0"), Ink.Rgb("0a5498")));
        using (SKPaint ripples = Ink.Shade(Noise.Tile(1.2f, 0.4f)))
        {
            ripples.ColorFilter = Colors.Patches(Ink.Rgb("d8fff4"), 0.7f, 0.5f);
            c.DrawRect(box, ripples);
        }
        // Each beam leans left and widens downwards: the first is 40 wide at the top, from 150,
        // and 90 at the bottom, from 30.
        for (int i = 0; i < 5; i++)
            using (SKPath beam = Treasures.Polygon([new(150 + i * 140, -10), new(190 + i * 150, -10), new(120 + i * 130, box.Height), new(30 + i * 130, box.Height)]))
                c.Draw(beam, Ink.Down(0, box.Height, SKColors.White.Fade(0.26f), SKColors.White.Fade(0)).Soft(8));
    }
}
