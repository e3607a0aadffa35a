namespace Pelmora.Content.S1054;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

static class Art1054
{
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
        SKRect band = new(9, 9, cell.X + 3, cell.Y + 3);
        c.Box(band, 8, Ink.Line(gold.Edge, 10));
        c.Box(band, 8, Ink.Line(gold.Main, 7));
        c.Box(band, 8, Ink.Line(gold.Shine, 2));
        foreach (float x in (float[])[band.Left + 3, band.Right - 3])
            foreach (float y in (float[])[band.Top + 3, band.Bottom - 3])
                foreach ((SKColor color, float radius) in new[] { (leaf.Edge, 6.6f), (leaf.Light, 5f) })
                    for (int quarter = 0; quarter < 4; quarter++)
                        c.Disc(x + quarter % 2 * 9 - 4.5f, y + quarter / 2 * 9 - 4.5f, radius, Ink.Fill(color));
    }));
}
