/*
 * Maps each frame style to the five shades, from lightest to darkest, in which its metal is
 * painted.
 */
namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Draws what surrounds the reels.</summary>
static class Frames
{
    /// <summary>
    /// A style without a line here falls back to gold instead of failing, so a new one goes
    /// unnoticed until it is added. Keep the order from light to dark, because Shades takes the
    /// colours by position.
    /// </summary>
    public static Shades MetalOf(FrameStyle style) => style switch
    {
        FrameStyle.Coral => new(Ink.Rgb("fff0e0"), Ink.Rgb("ffb48a"), Ink.Rgb("ff7a5e"), Ink.Rgb("c93a48"), Ink.Rgb("5a0c28")),
        FrameStyle.Wood => new(Ink.Rgb("ffe9b8"), Ink.Rgb("e8a455"), Ink.Rgb("b96a2a"), Ink.Rgb("713610"), Ink.Rgb("371505")),
        FrameStyle.Stone => new(Ink.Rgb("f6f0dc"), Ink.Rgb("d6c8a0"), Ink.Rgb("a8966c"), Ink.Rgb("665739"), Ink.Rgb("2c2414")),
        FrameStyle.Neon => new(Ink.Rgb("ffffff"), Ink.Rgb("ff9df5"), Ink.Rgb("f03bd8"), Ink.Rgb("7a1cc0"), Ink.Rgb("22064e")),
        FrameStyle.Ice => new(Ink.Rgb("ffffff"), Ink.Rgb("d2f4ff"), Ink.Rgb("8fd2f4"), Ink.Rgb("4386c6"), Ink.Rgb("123a6e")),
        FrameStyle.Candy => new(Ink.Rgb("ffffff"), Ink.Rgb("ffd0e6"), Ink.Rgb("ff82ba"), Ink.Rgb("d23c88"), Ink.Rgb("6a0e44")),
        FrameStyle.Jade => new(Ink.Rgb("f2ffe0"), Ink.Rgb("a4f0b4"), Ink.Rgb("3cc48c"), Ink.Rgb("127a5e"), Ink.Rgb("04382e")),
        _ => Shades.Of(Tone.Gold),
    };
}
