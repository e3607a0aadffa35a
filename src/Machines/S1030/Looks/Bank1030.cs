/*
 * Paints the whole backdrop of the game on the canvas of a Landscape, from back to front: wall of
 * boxes, shade, floor, vault, bars, then alarm or lasers, and at last specks and vignette. Paint
 * picks the colours once and hands the steel and gold shades down, so the helpers follow the alarm
 * without asking for it. Later layers cover or tint earlier ones, so the order of the calls is
 * part of the picture.
 */
namespace Pelmora.Content.S1030;

using SkiaSharp;

/// <summary>A bank by night: the great vault stands open and shines with gold. In free spins the alarm colours all of it red.</summary>
static class Bank1030
{
    /// <summary>
    /// The height at which the wall ends and the ground begins; the boxes, the shade and the gold
    /// edge are all measured from it.
    /// </summary>
    const float Floor = 566;

    public static void Paint(Landscape l)
    {
        SKCanvas c = l.Canvas;
        // Dusk as the other hour means alarm; any other value gives the blue night with lasers.
        bool isAlarm = l.OtherHour == TimeOfDay.Dusk;
        SKColor shade = isAlarm ? Ink.Rgb("5c0038") : Ink.Night;
        Shades steel = Shades.Of(Ink.Rgb(isAlarm ? "ff2c50" : "2c8cc0")), gold = Shades.Of(Tone.Gold);
        l.Haze = Ink.Rgb(isAlarm ? "ffb0a0" : "a8e0ff");
        c.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, Landscape.Height, steel.Dark, steel.Edge));
        DrawBoxes(l, steel, gold);
        // Laid over the boxes but under the vault: it dims the wall towards its rim and leaves it
        // clearer around the middle at height 250.
        c.Box(new SKRect(0, 0, l.Width, Floor), 0, Ink.Round(l.Width / 2, 250, l.Width * 0.62f, shade.Fade(0.35f), shade.Fade(0.05f), shade.Fade(0.5f)));
        l.Beams(5, Ink.Rgb("fff0b8"), 0.5f, 0.1f);
        c.Box(new SKRect(0, Floor, l.Width, Landscape.Height), 0, Ink.Down(Floor, Landscape.Height, steel.Main, steel.Dark, steel.Edge));
        c.Box(new SKRect(0, Floor - 5, l.Width, Floor + 3), 0, Ink.Down(Floor - 5, Floor + 3, gold.Shine, gold.Main, gold.Dark));
        DrawVault(l, l.Right, 330, 188 * l.Share, steel, gold);
        DrawBars(l, gold);
        if (isAlarm)
            DrawAlarm(l);
        else
            DrawLasers(l);
        l.Specks(50, Ink.Rgb("fff2a0"), 0.8f, 3, 60, 640, 0.3f);
        l.Vignette(shade, 0.5f);
    }

    /// <summary>The wall is full of deposit boxes, each with a lock and its number plate.</summary>
    static void DrawBoxes(Landscape l, Shades steel, Shades gold)
    {
        const float Width = 78, Height = 56;
        // The last column may run over the right edge, so no gap is left at any width. The rows
        // start at 6 and the tenth at 510, whose box ends at 563, just above the floor.
        for (float x = 0; x < l.Width; x += Width)
            for (float y = 6; y < Floor - 20; y += Height)
            {
                SKRect box = SKRect.Create(x + 3, y + 3, Width - 6, Height - 6);
                // One draw for each box darkens its light and main tones alike, by up to 0.22.
                // Another draw in this loop would change the tones of all boxes after it.
                float worn = l.Random.NextSingle() * 0.22f;
                // The same shape 3 units lower stays visible as a dark lower edge.
                l.Canvas.Box(box.Moved(0, 3), 6, Ink.Fill(steel.Edge));
                l.Canvas.Box(box, 6, Ink.Down(box.Top, box.Bottom, steel.Light.Darker(worn), steel.Main.Darker(worn), steel.Dark));
                l.Canvas.Box(box.Grown(-4), 4, Ink.Line(steel.Shine.Fade(0.35f), 1.2f));
                l.Canvas.Box(SKRect.Create(box.MidX - 14, box.Top + 10, 28, 9), 2, Ink.Down(box.Top + 10, box.Top + 19, gold.Light, gold.Dark));
                l.Canvas.Disc(box.MidX, box.Bottom - 15, 5.5f, Ink.Fill(gold.Edge));
                l.Canvas.Disc(box.MidX, box.Bottom - 16, 4.5f, Ink.Down(box.Bottom - 21, box.Bottom - 11, gold.Shine, gold.Main));
            }
    }

    static void DrawVault(Landscape l, float x, float y, float radius, Shades steel, Shades gold)
    {
        const int Bolts = 18;
        SKCanvas c = l.Canvas;
        // The opening takes 0.74 of the radius. The bolts sit at 0.87, halfway between it and the
        // outer edge.
        float inner = radius * 0.74f;
        c.Disc(x, y + 10, radius + 14, Ink.Fill(Ink.Night.Fade(0.6f)).Soft(14));
        c.Disc(x, y, radius + 8, Ink.Down(y - radius, y + radius, gold.Shine, gold.Main, gold.Dark, gold.Edge));
        // Nine colours alternate, so the first and the last are both the shine and the sweep
        // closes without a seam.
        c.Disc(x, y, radius, Ink.Shade(SKShader.CreateSweepGradient(new(x, y), [.. Enumerable.Range(0, 9).Select(i => i % 2 == 0 ? steel.Shine : steel.Main)])));
        for (int i = 0; i < Bolts; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Bolts);
            Treasures.Pearl(c, x + radius * 0.87f * cos, y + radius * 0.87f * sin, 9 * l.Share, Tone.Gold);
        }
        c.Disc(x, y, inner + 6, Ink.Fill(steel.Edge));
        c.Disc(x, y, inner, Ink.Round(x, y + inner * 0.2f, inner * 1.1f, SKColors.White, Ink.Rgb("fff0a0"), Ink.Rgb("ffb828"), Ink.Rgb("a8480c")));
        using SKPathBuilder opening = new();
        opening.AddCircle(x, y, inner);
        using SKPath hole = opening.Detach();
        // The clip is needed, since the lowest row is wider than the hole: 7 bars at 68 * 0.62
        // take about 295 units, while the opening measures about 278, both times Share.
        c.Within(hole, () => Stack(l, x, y + inner - 12, 7, 0.62f, gold));
        l.Light(x, y, radius * 1.9f, Ink.Rgb("ffd060"), 0.75f);
    }

    /// <summary>A pyramid of bars on its lowest row's middle.</summary>
    static void Stack(Landscape l, float x, float y, int lowest, float size, Shades gold)
    {
        const float Wide = 68, High = 32;
        // The share is applied here, so callers pass a plain size and must not scale it
        // themselves.
        size *= l.Share;
        // Each row has one bar fewer than the one below, so 7 gives 28 bars in 7 rows. A row of 4
        // starts its bars at -136, -68, 0 and 68 from x, before size, which centres them when each
        // is drawn from its left edge.
        for (int row = 0; row < lowest; row++)
            for (int i = 0; i < lowest - row; i++)
                Places.GoldBar(l.Canvas, x + ((i - (lowest - row) / 2f) * Wide) * size, y - (row + 1) * High * size, size, gold);
    }

    static void DrawBars(Landscape l, Shades gold)
    {
        // The glow goes first, so that the bars and bags stand before it.
        l.Light(l.Left, 540, 260, Ink.Rgb("ffd060"), 0.7f);
        Stack(l, l.Left - 12, 622, 4, 1, gold);
        l.Stand(l.Left + 96 * l.Share, 628, 92, 0, "money-bag");
        l.Stand(l.Right - 96 * l.Share, 626, 84, 0, "money-bag", flip: true);
        Stack(l, l.Right + 40, 622, 3, 0.8f, gold);
    }

    /// <summary>It lights the whole wall. The sirens themselves hang on the cabinet.</summary>
    static void DrawAlarm(Landscape l)
    {
        const float Y = 372, Reach = 1500;
        const int Beams = 7;
        // A beam fills 0.42 of its seventh of the circle, about 22 degrees, and leaves about 30
        // dark. The offset of 0.3 keeps the first one from starting level.
        for (int i = 0; i < Beams; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + 0.3f) * MathF.Tau / Beams);
            (float nextSin, float nextCos) = MathF.SinCos((i + 0.72f) * MathF.Tau / Beams);
            using SKPath beam = Treasures.Polygon([new(l.Left, Y), new(l.Left + Reach * cos, Y + Reach * sin), new(l.Left + Reach * nextCos, Y + Reach * nextSin)]);
            // Screen blending only brightens, so the boxes still show through, and the colour runs
            // out to nothing at 0.8 of the width.
            l.Canvas.Draw(beam, Ink.Round(l.Left, Y, l.Width * 0.8f, Ink.Rgb("ffb060", 0.6f), Ink.Rgb("ff3a7a", 0.3f), Ink.Rgb("ff3a7a", 0)).Soft(6).With(SKBlendMode.Screen));
        }
        l.Light(l.Left, Y, 260, Ink.Rgb("ff7a5a"), 0.9f);
    }

    /// <summary>They guard the boxes on the left.</summary>
    static void DrawLasers(Landscape l)
    {
        float end = l.Width * 0.24f;
        // The first two lines cross, as one falls from 318 to 452 and the other rises from 438 to
        // 334. The path text is written invariantly, because a decimal comma in the end would be
        // read as a separator.
        foreach ((float from, float to) in (ReadOnlySpan<(float, float)>)[(318, 452), (438, 334), (500, 420)])
        {
            using SKPath beam = Shapes.Svg(FormattableString.Invariant($"M-10 {from} L{end} {to}"));
            // A wide soft stroke makes the glow, and the thin pale one after it the core.
            l.Canvas.Draw(beam, Ink.Line(Ink.Rgb("ff2a4a", 0.7f), 9).Soft(5).With(SKBlendMode.Screen));
            l.Canvas.Draw(beam, Ink.Line(Ink.Rgb("ffb0b8"), 1.8f));
        }
    }
}
