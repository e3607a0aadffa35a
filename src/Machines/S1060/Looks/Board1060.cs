/*
 * Draws the board of the keno cabinet by code: the wall, and the blocks on it. Style hands the two
 * drawing methods to the shared cabinet, together with the colours and sizes that go with them.
 * DrawBlock is told the shades and whether the block is lit, so one method serves plain and lit
 * blocks.
 */
namespace Pelmora.Content.S1060;

using SkiaSharp;

/// <summary>Blocks of sandstone in a temple wall; marks are glazed, and hits are of gold.</summary>
static class Board1060
{
    public static readonly KenoStyle Style = new("sandstone")
    {
        Idle = new(Ink.Rgb("fff0c0"), Ink.Rgb("f6d28a"), Ink.Rgb("e0ac5c"), Ink.Rgb("b47a34"), Ink.Rgb("4c260c")),
        Tile = DrawBlock,
        Ground = DrawWall,
        Shape = CabinetShape.Temple,
        HasMessageOnTop = true,
        Mascot = "pharaoh-statue",
        Pedestal = 140,
        Leap = 0.05f,
        Marked = Tone.Teal,
        Drawn = Tone.Blue,
        Corner = 6,
        Shade = Engine.Color.Hex("1c1054").WithAlpha(0.52f),
        DigitEdge = Ink.Rgb("3c1806"),
    };

    static void DrawBlock(SKCanvas c, SKRect box, Shades s, bool isLit)
    {
        // The corners of a block that has stood there for long.
        SKRect b = box.Grown(-1.4f);
        using SKPath rough = Shapes.Softened(Treasures.Polygon(
            [new(b.Left + 5, b.Top), new(b.Right - 2, b.Top + 1), new(b.Right, b.Top + 7), new(b.Right - 0.8f, b.Bottom - 2), new(b.Right - 8, b.Bottom), new(b.Left + 1, b.Bottom - 0.6f), new(b.Left, b.Top + 5)]), 3);
        // The whole shape gets the edge shade first. The body drawn over it is 1.1 smaller all
        // round, and what is left makes the rim.
        c.Draw(rough, Ink.Fill(s.Edge));
        // The boxes inside have regular corners; keeping them within the rough shape stops them
        // from sticking out at its worn ones.
        c.Within(rough, () =>
        {
            c.Box(b.Grown(-1.1f), 4, Ink.Down(b.Top, b.Bottom, s.Shine, s.Light, s.Main, s.Dark));
            SKRect face = b.Grown(-4);
            // A lit face runs on to the dark shade and stays smooth, while an unlit one ends in
            // the main shade and gets the grain.
            c.Box(face, 3, Ink.Down(face.Top, face.Bottom, s.Light, s.Main, isLit ? s.Dark : s.Main));
            if (!isLit)
                using (SKPaint grain = Ink.Shade(Noise.Tile(0.22f, 0.16f)))
                {
                    grain.ColorFilter = Colors.Patches(s.Dark, 1.2f, 0.5f);
                    c.DrawRect(face, grain);
                }
            c.Box(face, 3, Ink.Line(s.Edge.Fade(isLit ? 0.7f : 0.42f), 1.2f));
            // Shifted by about a unit, this bright line runs beside the edge line and makes the
            // face look cut into the stone.
            c.Box(face.Moved(0.8f, 1), 3, Ink.Line(s.Shine.Fade(0.7f), 0.9f));
            // The gloss covers only the upper half, fading from 65 to 5 percent white.
            if (isLit)
                c.Box(face.Grown(-2) with { Bottom = face.MidY }, 3, Ink.Down(face.Top, face.MidY, SKColors.White.Fade(0.65f), SKColors.White.Fade(0.05f)));
        });
    }

    static void DrawWall(SKCanvas c, SKRect box)
    {
        // The gradient starts at 0 and the glow below is centred there, so both take the wall's
        // top to be at 0.
        c.Box(box, 0, Ink.Down(0, box.Height, Ink.Rgb("c8641c"), Ink.Rgb("8a3a12"), Ink.Rgb("54200c")));
        using (SKPaint grain = Ink.Shade(Noise.Tile(0.9f, 0.6f)))
        {
            grain.ColorFilter = Colors.Patches(Ink.Rgb("3a1204"), 0.8f, 0.45f);
            c.DrawRect(box, grain);
        }
        // The centre lies on the top edge, so only the lower half of the disc falls on the wall.
        c.Disc(box.MidX, 0, box.Width * 0.5f, Ink.Round(box.MidX, 0, box.Width * 0.5f, Ink.Rgb("ffd060", 0.5f), Ink.Rgb("ffd060", 0)));
    }
}
