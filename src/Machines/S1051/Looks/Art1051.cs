/*
 * Paints the parts of the mini slots in code: the boarded face, the drums behind it and the lever,
 * with the tones and the gold that the machine's other looks share. Each picture goes to Art.Draw
 * with a name, a size and a drawing routine, and the face has its tone in the name because the
 * paint depends on it.
 */
namespace Pelmora.Content.S1051;

using Pelmora.Engine;
using SkiaSharp;

static class Art1051
{
    /// <summary>Of the five diamonds, and their mini slots.</summary>
    public static readonly Tone[] Tones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green, Tone.Teal];

    public static readonly Color Gold = Color.Hex("ffd86a");

    /// <summary>The painted boards of a mini slot's face, with a hole for its reels.</summary>
    /// <param name="hole">From the top left.</param>
    public static Sprite Face(Tone tone, float width, float height, SKRect hole) => Art.Draw(new Picture($"lodge-mini-{tone}", width, height, c =>
    {
        const float Board = 28;
        Shades paint = Shades.Of(tone), gold = Shades.Of(Tone.Gold);
        using SKPath window = Shapes.Rounded(hole, 10);
        // Keeps all later paint out of the window, so the reels behind show through. It also cuts
        // the inner half off the two gold rims, which run along the same path: of the 20 wide
        // stroke 10 is seen, of the 14 wide one 7.
        c.ClipPath(window, SKClipOperation.Difference, true);
        c.Box(new SKRect(0, 0, width, height), 8, Ink.Down(0, height, paint.Main, paint.Dark, paint.Edge));
        for (float y = Board; y < height; y += Board)
        {
            c.DrawLine(0, y, width, y, Ink.Line(paint.Edge.Fade(0.6f), 2));
            c.DrawLine(0, y + 2, width, y + 2, Ink.Line(paint.Light.Fade(0.3f), 1));
        }
        c.Draw(window, Ink.Line(gold.Edge, 20));
        c.Draw(window, Ink.Line(Ink.Across(0, hole.Top, 0, hole.Bottom, gold.Shine, gold.Main, gold.Dark), 14));
    }));

    /// <summary>Three white drums, shaded where they turn away.</summary>
    public static Sprite Drums(float width, float height) => Art.Draw(new Picture("lodge-drums", width, height, c =>
    {
        c.Box(new SKRect(0, 0, width, height), 0, Ink.Fill(Ink.Rgb("2a1a0c")));
        // Each drum is a third of the width less 2 on either side, so 4 of the dark ground parts
        // them: at a width of 312 a drum is 100 wide.
        for (int i = 0; i < 3; i++)
            c.Box(new SKRect(i * width / 3 + 2, 0, (i + 1) * width / 3 - 2, height), 0, Ink.Down(0, height, Ink.Rgb("8a7a5c"), Ink.Rgb("fff4dc"), SKColors.White, Ink.Rgb("fff4dc"), Ink.Rgb("8a7a5c")));
    }));

    /// <summary>It turns about its foot.</summary>
    public static Sprite Lever() => Art.Draw(new Picture("lodge-lever", 36, 110, c =>
    {
        // The pivot is the middle of the lower edge, so a negative ScaleY throws the ball below
        // the foot; the Spin clip in MiniSlots1051 pulls the lever that way.
        Shades gold = Shades.Of(Tone.Gold), red = Shades.Of(Tone.Red);
        c.Box(new SKRect(12, 24, 24, 108), 5, Ink.Fill(gold.Edge));
        c.Box(new SKRect(14, 24, 22, 106), 4, Ink.Fill(gold.Light));
        c.Disc(18, 18, 17, Ink.Fill(red.Edge));
        c.Disc(18, 18, 15, Ink.Round(13, 12, 20, SKColors.White, red.Main, red.Dark));
    })
    { Pivot = new(0.5f, 0) });
}
