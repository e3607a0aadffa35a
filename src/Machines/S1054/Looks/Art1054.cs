/*
 * Draws the velvet behind the reels and the sprites for rainbow, tiles and frames with SkiaSharp.
 * PaintVelvet paints straight onto the canvas it is given, while the others wrap their drawing in
 * a named Picture and return a Sprite. Tile and Frame put the tone into that name, so that each
 * colour has a name of its own.
 */
namespace Pelmora.Content.S1054;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

static class Art1054
{
    /// <summary>Emerald velvet, woven with four-leaf clovers that stay behind the symbols.</summary>
    public static void PaintVelvet(SKCanvas c, SKRect reel)
    {
        const float Across = 58, Down = 50;
        SKColor deep = Ink.Rgb("033a1c"), lit = Ink.Rgb("0c7a38");
        c.Box(reel, 0, Ink.Down(reel.Top, reel.Bottom, deep, lit, Ink.Rgb("12904a"), lit, deep));
        using SKPath leaf = Shapes.Svg("M0,0 C-15,-7 -13,-21 -6,-20 Q-2,-20 0,-16 Q2,-20 6,-20 C13,-21 15,-7 0,0 Z");
        // Rows are staggered like bricks: an even row starts 58 left of the reel's middle and an
        // odd one 87, which shifts it by half a step. Odd rows are also turned by 45 degrees.
        for (int row = 0; row * Down <= reel.Height + Down; row++)
            for (float x = reel.MidX - Across * (1 + row % 2 * 0.5f); x <= reel.Right + Across; x += Across)
            {
                c.Save();
                c.Translate(x, reel.Top + row * Down);
                c.RotateDegrees(row % 2 * 45);
                // The leaf has its tip at the origin, so four quarter turns about that point close
                // into a clover.
                for (int i = 0; i < 4; i++)
                {
                    c.Draw(leaf, Ink.Fill(Ink.Rgb("02401c", 0.34f)));
                    c.Draw(leaf, Ink.Line(Ink.Rgb("7af08c", 0.14f), 1.4f));
                    c.RotateDegrees(90);
                }

                c.Restore();
            }
    }

    /// <summary>From one side of the meadow to the other; its feet fade into the air.</summary>
    public static Sprite Rainbow() => Art.Draw(new Picture("clover-rainbow", 1240, 440, c =>
    {
        const float Band = 19;
        string[] colors = ["ff4a4a", "ff9a2e", "ffe64a", "5fe05a", "3ab8ff", "6a6aff", "c060f0"];
        foreach ((int i, string color) in colors.Index())
        {
            SKColor full = Ink.Rgb(color, 0.8f);
            // The insets run from 16 to 130. Each stroke is 3 wider than its step, so that
            // neighbours overlap and no gap shows. The oval is twice as high as the picture, which
            // leaves just its upper half in view.
            float inset = 16 + i * Band;
            using SKPaint paint = Ink.Line(Ink.Across(0, 0, 0, 440, full, full, full, full.Fade(0)), Band + 3);
            c.DrawArc(new SKRect(inset, inset, 1240 - inset, 880 - inset), 180, 180, false, paint);
        }
    })
    { Density = 1 });

    /// <summary>As large as a cell, so that it hides the reel below.</summary>
    public static Sprite Tile(Tone tone, Vector2 cell) => Art.Draw(new Picture($"clover-tile-{tone}", cell.X, cell.Y, c =>
    {
        Shades ground = Shades.Of(tone);
        c.Box(new SKRect(0, 0, cell.X, cell.Y), 0, Ink.Round(cell.X / 2, cell.Y / 2, cell.X * 0.62f, ground.Light, ground.Main, ground.Edge));
    }));

    /// <summary>A band of gold with a leaf in each corner.</summary>
    public static Sprite Frame(Tone leaves, Vector2 cell) => Art.Draw(new Picture($"clover-frame-{leaves}", cell.X + 12, cell.Y + 12, c =>
    {
        Shades gold = Shades.Of(Tone.Gold), leaf = Shades.Of(leaves);
        // The picture reaches 6 past the cell on each side, so the middle of the band runs 3
        // inside the cell's edge.
        SKRect band = new(9, 9, cell.X + 3, cell.Y + 3);
        c.Box(band, 8, Ink.Line(gold.Edge, 10));
        c.Box(band, 8, Ink.Line(gold.Main, 7));
        c.Box(band, 8, Ink.Line(gold.Shine, 2));
        // The remainder and the whole-number division of quarter give offsets of 4.5 to either
        // side, four discs in a square. All dark discs come before the light ones, so no outline
        // cuts into a leaf.
        foreach (float x in (float[])[band.Left + 3, band.Right - 3])
            foreach (float y in (float[])[band.Top + 3, band.Bottom - 3])
                foreach ((SKColor color, float radius) in new[] { (leaf.Edge, 6.6f), (leaf.Light, 5f) })
                    for (int quarter = 0; quarter < 4; quarter++)
                        c.Disc(x + quarter % 2 * 9 - 4.5f, y + quarter / 2 * 9 - 4.5f, radius, Ink.Fill(color));
    }));
}
