/*
 * Draws the safe as three separate pictures, so that the door can fold and the handle can turn on
 * their own before the body. Each is painted from back to front in its own coordinates, with the
 * origin at the top left.
 */
namespace Pelmora.Content.S1030;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>The parts of the safe.</summary>
static class Art1030
{
    /// <summary>
    /// The size is public because the hinge is placed by half of the width when the safe is put
    /// together.
    /// </summary>
    public const float DoorWidth = 196, DoorHeight = 128;

    static Shades Steel => Shades.Of(Ink.Rgb("5a86a4"));
    static Shades Gold => Shades.Of(Tone.Gold);

    public static Sprite Body() => Art.Draw(new Picture("safe-body", 240, 172, c =>
    {
        // The opening is 194 by 126, so the shut door of 196 by 128 covers it and leaves 2 units
        // of the gold rim in sight.
        SKRect box = new(2, 2, 238, 170), inside = box.Grown(-21);
        c.Box(box, 20, Ink.Fill(Steel.Edge));
        c.Box(box.Grown(-3), 18, Ink.Down(0, 172, Steel.Shine, Steel.Main, Steel.Dark));
        c.Box(inside.Grown(3), 10, Ink.Fill(Gold.Main));
        c.Box(inside, 8, Ink.Round(120, 110, 130, Ink.Rgb("8a5a10"), Ink.Rgb("140c04")));
        // The rivets run from x 22 to 218 in steps of 28, which leaves 22 at both ends.
        for (int i = 0; i < 8; i++)
            foreach (float y in (ReadOnlySpan<float>)[12, 160])
                c.Disc(22 + i * 28, y, 3, Ink.Fill(Steel.Edge));
    }));

    public static Sprite Door() => Art.Draw(new Picture("safe-door", DoorWidth, DoorHeight, c =>
    {
        SKRect box = new(0, 0, DoorWidth, DoorHeight);
        c.Box(box, 9, Ink.Fill(Steel.Edge));
        c.Box(box.Grown(-2), 8, Ink.Shade(Ink.Across(0, 0, DoorWidth, DoorHeight, Steel.Light, Steel.Shine, Steel.Main, Steel.Dark)));
        c.Box(box.Grown(-11), 6, Ink.Line(Gold.Light, 2.5f));
        c.Disc(DoorWidth / 2, DoorHeight / 2, 46, Ink.Down(18, 110, Steel.Edge, Steel.Dark));
        // The two hinges sit on the left, the edge about which the door folds.
        foreach (float y in (ReadOnlySpan<float>)[22, 80])
            c.Box(new SKRect(0, y, 18, y + 26), 5, Ink.Down(y, y + 26, Gold.Shine, Gold.Dark));
    }));

    public static Sprite Handle() => Art.Draw(new Picture("safe-handle", 104, 104, c =>
    {
        using SKPath spokes = Shapes.Svg("M52 8 V96 M14 30 L90 74 M14 74 L90 30");
        // The dark strokes come first and are 4 wider, so 2 units of them remain as an outline on
        // each side of the light ones.
        foreach ((SKColor color, float width) in (ReadOnlySpan<(SKColor, float)>)[(Gold.Edge, 11), (Gold.Light, 7)])
        {
            c.Draw(spokes, Ink.Line(color, width));
            c.Disc(52, 52, 31, Ink.Line(color, width));
        }
        c.Disc(52, 52, 13, Ink.Down(39, 65, Gold.Shine, Gold.Dark));
    }));
}
