/*
 * Paints the strip behind one reel: ground colour, a faint pattern, shade at the ends and a metal
 * bar on each side. Draw is the entry; it takes the theme's own ground if there is one and
 * otherwise Surface, which colours the box through ColorOf and adds Pattern. The end shade and
 * bars come after either, so a custom ground gets them too.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Draws what one reel runs on. Patterns stay faint: the symbols are to be read, not the ground.</summary>
static class ReelGrounds
{
    public static void Draw(SKCanvas c, Theme theme, SKRect box)
    {
        (theme.OwnGround ?? ((canvas, reel) => Surface(canvas, theme, reel)))(c, box);
        bool isDrum = theme.Shape == CabinetShape.Drums;
        // The clear stops are the same dark colour without opacity, so only the opacity changes
        // along the gradient and no other tint creeps in.
        SKColor shade = Ink.Night.Fade(isDrum ? 0.6f : 0.3f), clear = Ink.Night.Fade(0);
        c.Box(box, 0, Ink.Down(box.Top, box.Bottom, shade, clear, clear, clear, clear, clear, clear, shade));
        foreach (float x in (ReadOnlySpan<float>)[box.Left, box.Right])
        {
            // The bar is centred on the edge of the box, so half of it lies outside; reels that
            // share an edge both paint there.
            float half = isDrum ? 5 : 1.4f;
            c.Box(new SKRect(x - half - 3, box.Top - 20, x + half + 3, box.Bottom + 20), 0, Ink.Fill(shade).Soft(3));
            Shades s = theme.Metal;
            c.Box(new SKRect(x - half, box.Top, x + half, box.Bottom), 0, Ink.Shade(Ink.Across(x - half, 0, x + half, 0, s.Dark, s.Light, s.Dark)));
        }
    }

    static void Surface(SKCanvas c, Theme theme, SKRect box)
    {
        SKColor main = Ink.Rgb(theme.Main), lit = ColorOf(theme);
        // Light reels are asked first, so a glass ground with light reels darkens by 0.3, not 0.4.
        SKColor rim = theme.HasLightReels ? lit.Darker(0.3f) : theme.Ground == ReelGround.Glass ? lit.Darker(0.4f) : lit.Darker(0.6f);
        c.Box(box, 0, Ink.Down(box.Top, box.Bottom, rim, lit, lit, lit, lit, rim));
        Pattern(c, theme, box, main);
    }

    /// <summary>
    /// Glass is the one ground made translucent here, letting what is already on the canvas show
    /// through.
    /// </summary>
    static SKColor ColorOf(Theme theme)
    {
        SKColor main = Ink.Rgb(theme.Main);
        return theme.Ground switch
        {
            ReelGround.Paper => Ink.Rgb("fdf0d0"),
            ReelGround.Pastel => main.Lighter(0.74f),
            ReelGround.Velvet or ReelGround.Scales => main.Darker(0.12f),
            ReelGround.Planks => Ink.Mix(Ink.Rgb("6a3c1c"), main, 0.15f),
            ReelGround.Slate => Ink.Mix(Ink.Rgb("403c48"), main, 0.3f),
            ReelGround.Glass => main.Darker(0.5f).Fade(0.62f),
            _ => main.Darker(0.45f),
        };
    }

    /// <summary>
    /// Sizes follow a quarter of the reel's width. Grounds without a case stay plain.
    /// </summary>
    static void Pattern(SKCanvas c, Theme theme, SKRect box, SKColor main)
    {
        Random random = new(theme.Seed + 1);
        float step = box.Width / 4;
        switch (theme.Ground)
        {
            case ReelGround.Velvet:
                Tile(box, step, step * 0.75f, (x, y) => Mark(Shapes.Star(x, y, step * 0.42f, 4, 0.45f), Ink.Fill(main.Darker(0.55f).Fade(0.4f))));
                break;
            case ReelGround.Scales:
                // Each half circle hangs down by half a step, which is also the row distance, so
                // its lowest point touches where two arcs of the next, shifted row meet.
                Tile(box, step, step / 2, (x, y) =>
                    Mark(Shapes.Traced($"M{x - step / 2} {y} a{step / 2} {step / 2} 0 0 0 {step} 0"), Ink.Line(main.Lighter(0.6f).Fade(0.2f), 2)));
                break;
            case ReelGround.Planks:
                Tile(box, box.Width * 2, 44, (_, y) => c.Box(new SKRect(box.Left, y, box.Right, y + 2.5f), 0, Ink.Fill(Ink.Night.Fade(0.3f))));
                Mottle(1.6f, 0.08f, Ink.Rgb("2a1004"));
                break;
            case ReelGround.Slate:
                Tile(box, box.Width, 65, (x, y) => c.Box(SKRect.Create(x, y, box.Width, 65), 6, Ink.Line(Ink.Night.Fade(0.3f), 2.5f)));
                Mottle(0.5f, 0.5f, Ink.Night);
                break;
            case ReelGround.Stars:
                for (int i = 0; i < 46; i++)
                    c.Disc(random.NextSingle() * box.Width, random.NextSingle() * box.Height, 0.6f + random.NextSingle(), Ink.Fill(SKColors.White.Fade(0.5f)));
                break;
            case ReelGround.Pastel:
                // With a width of 160 the step is 40 and the stripes cover 10 to 30, 50 to 70 and
                // so on, leaving equal margins of 10 at both sides.
                for (float x = box.Left + step / 4; x < box.Right; x += step)
                    c.Box(new SKRect(x, box.Top, x + step / 2, box.Bottom), 0, Ink.Fill(SKColors.White.Fade(0.22f)));
                break;
        }

        // Disposes the path, so each call needs a fresh one.
        void Mark(SKPath path, SKPaint paint)
        {
            using (path)
                c.Draw(path, paint);
        }

        void Mottle(float across, float down, SKColor color)
        {
            using SKPaint patches = Ink.Shade(Noise.Tile(across, down));
            patches.ColorFilter = Colors.Patches(color, 0.7f, 0.45f);
            c.DrawRect(box, patches);
        }
    }

    /// <summary>Rows of places, every other one moved by half a step.</summary>
    static void Tile(SKRect box, float across, float down, Action<float, float> draw)
    {
        // Rows and columns run past the box so that marks cut by its rim are still drawn; the
        // callback gets places outside it. Both distances must be above zero, or the loops would
        // not advance. For a box of 160 by 100 with 40 across and 30 down, there are five rows,
        // the odd ones starting 20 to the left.
        for (int row = 0; row * down <= box.Height + down; row++)
            for (float x = box.Left - row % 2 * across / 2; x <= box.Right + across / 2; x += across)
                draw(x, box.Top + row * down);
    }
}
