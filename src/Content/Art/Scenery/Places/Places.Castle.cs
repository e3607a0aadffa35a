/*
 * Paints a castle at dusk, with one keep large at the right and a smaller, hazier one at the left.
 * Keep draws around its own origin at the foot, and Stand puts it into the landscape at the size
 * and depth given. Inside Keep the order is towers, wall, gate and rock, because later shapes hide
 * the loose ends of earlier ones.
 */
namespace Pelmora.Content;

using SkiaSharp;

static partial class Places
{
    static void Castle(Landscape l)
    {
        l.Haze = Ink.Rgb("b49ae8");
        l.Sky(Ink.Rgb("1c1a5c"), Ink.Rgb("5a3a9c"), Ink.Rgb("c878c8"), Ink.Rgb("ffd0a8"));
        l.Specks(120, SKColors.White, 0.5f, 2.2f, 0, 300);
        // The sun comes before the clouds, so that they can drift across it.
        Sun(l, l.Right - 30, 190, 70, Ink.Rgb("fff6dc"));
        l.Clouds(Ink.Rgb("ffc8e0"), 60, 360, 2.4f, 0.9f, 3.4f);
        l.Ridge(430, 120, Ink.Rgb("5a4a9c"), 0.6f, 0.8f, 280, Ink.Rgb("ffe0f0"));
        l.Stand(l.Right, 520, 330, 0.12f, Keep);
        l.Stand(l.Left, 540, 220, 0.3f, Keep);
        l.Mist(420, 620, 0.4f);
        l.Ridge(560, 40, Ink.Rgb("3a6a6c"), 0.2f, 0.1f, 300, Ink.Rgb("d8f0c0"), 0.6f, edge => Row(l, edge, ["evergreen-tree", "deciduous-tree"], 16, 70, 150, 0.3f));
        l.Ridge(645, 24, Ink.Rgb("2c5a4c"), 0, 0.1f, 360, Ink.Rgb("c0f0a0"));
        Edge(l, ["rose", "mushroom", "rose", "shield"], 100);
        l.Specks(60, Ink.Rgb("fff2a0"), 1, 4, 260, 700, 0.4f);
        l.Vignette(Ink.Rgb("140a38"), 0.6f);
    }

    /// <summary>A castle on its rock: towers with pointed roofs behind a wall.</summary>
    static void Keep(SKCanvas c)
    {
        Shades stone = Shades.Of(Ink.Rgb("a89cc8")), roof = Shades.Of(Ink.Rgb("3c58c0"));
        // The tuple holds the centre, the top and half the width; y grows downward, so -82 is the
        // tallest tower.
        foreach ((float x, float top, float half) in (ReadOnlySpan<(float, float, float)>)[(0, -82, 8), (-13, -62, 6), (14, -68, 6), (-25, -44, 6), (25, -44, 6)])
        {
            c.Box(new SKRect(x - half, top, x + half, 0), 0, Ink.Shade(Ink.Across(x - half, 0, x + half, 0, stone.Main, stone.Shine, stone.Main, stone.Dark)));
            using SKPath cone = Shapes.Traced($"M{x - half - 2} {top} L{x} {top - half * 2.8f} L{x + half + 2} {top} Z");
            using SKPath flag = Shapes.Traced($"M{x} {top - half * 2.6f} v-7 l8 2.5 l-7.4 2.5 Z");
            // The flag goes first so that the cone hides the foot of its pole: for the middle
            // tower the pole starts at -102.8, under the cone's tip at -104.4.
            c.Draw(flag, Ink.Fill(Shades.Of(Tone.Red).Main));
            c.Draw(cone, Ink.Shade(Ink.Across(x - half, 0, x + half, 0, roof.Light, roof.Main, roof.Edge)));
            c.Box(new SKRect(x - 1.5f, top + 5, x + 1.5f, top + 12), 1.5f, Ink.Fill(Ink.Rgb("ffd860")));
        }
        c.Box(new SKRect(-20, -28, 20, 0), 0, Ink.Down(-28, 0, stone.Light, stone.Dark));
        // Six battlements fit, from -19 to 14. They reach to -27.5, half a unit into the wall, so
        // no seam shows.
        for (float x = -19; x < 19; x += 6.6f)
            c.Box(SKRect.Create(x, -31.5f, 4, 4), 0, Ink.Fill(stone.Light));
        // The radius is half the width, which makes a round arch; the lower end is rounded too,
        // but the rock covers it.
        c.Box(new SKRect(-5.5f, -18, 5.5f, 6), 5.5f, Ink.Down(-18, 0, Ink.Rgb("ffe890"), Ink.Rgb("e07828")));
        using SKPath rock = Shapes.Svg("M-34 -3 H34 L52 30 H-52 Z");
        // The rock starts at -3 and is drawn last, so it hides the feet of the towers, wall and
        // gate.
        c.Draw(rock, Ink.Down(-3, 30, stone.Dark, stone.Edge));
    }
}
