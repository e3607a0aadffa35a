namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;

/// <summary>A coat of glossy paint in a full colour, with a pinstripe, on the body of a cabinet with drums.</summary>
static class Paintwork
{
    /// <summary>What the body reaches beyond the window, and what its rim and the window's moulding take of that.</summary>
    const float Beside = 54, Above = 114, Below = 44, Rim = 15, Moulding = 21;

    public static void AddPaintwork<T>(this Cabinet<T> cabinet, Shades paint) where T : SlotMachine, new()
    {
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        cabinet.Body.Sprite(Coat(window, paint), SortingOrders.Frame, "paintwork").At(0, (Above - Below) / 2);
    }

    static Sprite Coat(Vector2 window, Shades paint) =>
        Art.Draw(new Picture($"paintwork-{paint.Main}-{window.X}x{window.Y}", window.X + 2 * Beside, window.Y + Above + Below, c =>
        {
            float x = window.X / 2 + Beside - Rim, foot = window.Y + Below;
            c.Translate(window.X / 2 + Beside, Above);
            using SKPath opening = Shapes.Rounded(new SKRect(-window.X / 2, 0, window.X / 2, window.Y).Grown(Moulding), 24);
            using SKPath body = Shapes.Traced($"M{-x} {foot} V-48 Q{-x} -111 {112 - x} -111 H{x - 112} Q{x} -111 {x} -48 V{foot} Z");
            using SKPath stripe = Shapes.Traced($"M{7 - x} {foot} V-46 Q{7 - x} -103 {114 - x} -103 H{x - 114} Q{x - 7} -103 {x - 7} -46 V{foot}");
            c.ClipPath(opening, SKClipOperation.Difference, true);
            c.Draw(body, Ink.Down(-Above, window.Y, paint.Light, paint.Main, paint.Dark, paint.Main));
            c.Within(body, () => c.Oval(0, -Above, x * 0.95f, 46, Ink.Down(-Above, -66, SKColors.White.Fade(0.5f), SKColors.White.Fade(0.05f))));
            c.Draw(stripe, Ink.Line(Ink.Rgb("ffe9c0", 0.9f), 2));
        }));
}
