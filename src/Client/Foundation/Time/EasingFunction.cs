/*
 * Gives the value between a start and an end for a progress, along a chosen curve. Evaluate uses
 * the number of the Ease as the index into curves and lets the engine compute the share of the
 * way; only Spring is computed here. Progress is clamped for Spring alone and otherwise reaches
 * the engine as it is.
 */
namespace SlotGame;

using Pelmora.Engine;
using EngineEase = Pelmora.Engine.Ease;

/// <summary>The curves by which numbers and movements can gather speed and lose it.</summary>
public static class EasingFunction
{
    /// <summary>The engine's curves by our numbers. It has no spring, so the place of that one is never read.</summary>
    static readonly EngineEase[] curves =
    [
        EngineEase.InQuad, EngineEase.OutQuad, EngineEase.InOutQuad,
        EngineEase.InCubic, EngineEase.OutCubic, EngineEase.InOutCubic,
        EngineEase.InQuart, EngineEase.OutQuart, EngineEase.InOutQuart,
        EngineEase.InQuint, EngineEase.OutQuint, EngineEase.InOutQuint,
        EngineEase.InSine, EngineEase.OutSine, EngineEase.InOutSine,
        EngineEase.InExpo, EngineEase.OutExpo, EngineEase.InOutExpo,
        EngineEase.InCirc, EngineEase.OutCirc, EngineEase.InOutCirc,
        EngineEase.Linear, default,
        EngineEase.InBounce, EngineEase.OutBounce, EngineEase.InOutBounce,
        EngineEase.InBack, EngineEase.OutBack, EngineEase.InOutBack,
        EngineEase.InElastic, EngineEase.OutElastic, EngineEase.InOutElastic,
    ];

    /// <summary>
    /// Each number is a position in curves, so a new or moved member needs the same change there; a
    /// number beyond the table makes Evaluate throw.
    /// </summary>
    public enum Ease
    {
        EaseInQuad = 0,
        EaseOutQuad = 1,
        EaseInOutQuad = 2,
        EaseInCubic = 3,
        EaseOutCubic = 4,
        EaseInOutCubic = 5,
        EaseInQuart = 6,
        EaseOutQuart = 7,
        EaseInOutQuart = 8,
        EaseInQuint = 9,
        EaseOutQuint = 10,
        EaseInOutQuint = 11,
        EaseInSine = 12,
        EaseOutSine = 13,
        EaseInOutSine = 14,
        EaseInExpo = 15,
        EaseOutExpo = 16,
        EaseInOutExpo = 17,
        EaseInCirc = 18,
        EaseOutCirc = 19,
        EaseInOutCirc = 20,
        Linear = 21,
        /// <summary>
        /// Its unused place in curves keeps the bounce, back and elastic entries at their numbers.
        /// </summary>
        Spring = 22,
        EaseInBounce = 23,
        EaseOutBounce = 24,
        EaseInOutBounce = 25,
        EaseInBack = 26,
        EaseOutBack = 27,
        EaseInOutBack = 28,
        EaseInElastic = 29,
        EaseOutElastic = 30,
        EaseInOutElastic = 31,
    }

    /// <param name="progress">From 0 (start) to 1 (end).</param>
    public static float Evaluate(Ease ease, float start, float end, float progress) =>
        start + (end - start) * (ease == Ease.Spring ? Spring(Math.Clamp(progress, 0, 1)) : Easing.Evaluate(curves[(int)ease], progress));

    /// <summary>
    /// Needs x from 0 to 1, since a negative base in Pow would give NaN. It returns 0 at 0 and 1 at
    /// 1 but overshoots between: 0.5 gives about 1.05, so a move from 0 to 200 is near 210 halfway.
    /// </summary>
    static float Spring(float x) =>
        (MathF.Sin(x * MathF.PI * (0.2f + 2.5f * x * x * x)) * MathF.Pow(1 - x, 2.2f) + x) * (1 + 1.2f * (1 - x));
}
