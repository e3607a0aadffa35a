/*
 * Gives the keno board its look through one KenoStyle, which holds a painter for a number's tile
 * and one for the ground behind the tiles. The two depend on each other: an unlit tile is painted
 * with faded colours so that the ground's gradient tints it, while a lit one is filled from its
 * own shades.
 */
namespace Pelmora.Content.S1058;

using SkiaSharp;

/// <summary>A wall of lights on the stage: panes of glass, with coloured light behind them.</summary>
static class Board1058
{
    public static readonly KenoStyle Style = new("panes")
    {
        Idle = Shades.Of(Ink.Rgb("3a2fc8")),
        Tile = DrawPane,
        Ground = DrawLights,
        Pedestal = 130,
    };

    static void DrawPane(SKCanvas c, SKRect box, Shades s, bool isLit)
    {
        SKRect frame = box.Grown(-1.5f), face = box.Grown(-3);
        if (isLit)
        {
            c.Box(frame, 9, Ink.Fill(s.Edge));
            c.Box(frame.Grown(-0.6f), 9, Ink.Down(box.Top, box.Bottom, SKColors.White, s.Light));
            c.Box(face.Grown(-0.8f), 7, Ink.Round(face.MidX, face.Bottom, face.Width * 0.75f, s.Light, s.Main, s.Dark));
        }
        else
        {
            // The light behind shows through.
            c.Box(frame, 9, Ink.Fill(s.Edge.Fade(0.3f)));
            c.Box(face, 7.5f, Ink.Down(face.Top, face.Bottom, s.Light.Fade(0.2f), s.Main.Fade(0.3f), s.Dark.Fade(0.5f)));
            c.Box(face, 7.5f, Ink.Line(Ink.Across(0, face.Top, 0, face.Bottom, SKColors.White.Fade(0.65f), s.Shine.Fade(0.15f)), 1.3f));
        }
        // The gloss ends 42% down the face and starts 2.6 below its top: on a face 50 high it runs
        // from 2.6 to 21.
        SKRect gloss = face.Grown(-2.6f) with { Bottom = face.Top + face.Height * 0.42f };
        c.Box(gloss, 5, Ink.Down(gloss.Top, gloss.Bottom, SKColors.White.Fade(isLit ? 0.62f : 0.34f), SKColors.White.Fade(0.04f)));
    }

    static void DrawLights(SKCanvas c, SKRect box)
    {
        c.Box(box, 0, Ink.Shade(Ink.Across(0, 0, box.Width, box.Height, Ink.Rgb("e0288c"), Ink.Rgb("9a2ad8"), Ink.Rgb("4a3af0"), Ink.Rgb("1c7af0"), Ink.Rgb("16b8d8"))));
        // Both ends have the same colour and only the opacity falls to 0, so the glow dies away
        // without an edge.
        c.Disc(box.MidX, box.MidY, box.Width * 0.36f, Ink.Round(box.MidX, box.MidY, box.Width * 0.36f, Ink.Rgb("ffb0f0", 0.55f), Ink.Rgb("ffb0f0", 0)));
    }
}
