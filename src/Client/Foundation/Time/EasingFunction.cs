namespace SlotGame;

/// <summary>The curves by which numbers and movements can gather speed and lose it.</summary>
public static class EasingFunction
{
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
    public static float Evaluate(Ease ease, float start, float end, float progress) => start + (end - start) * At(ease, progress);

    static float At(Ease ease, float x)
    {
        if (x <= 0 || x >= 1 || ease == Ease.Linear)
            return Math.Clamp(x, 0, 1);
        if (ease == Ease.Spring)
            return (MathF.Sin(x * MathF.PI * (0.2f + 2.5f * x * x * x)) * MathF.Pow(1 - x, 2.2f) + x) * (1 + 1.2f * (1 - x));
        int number = (int)(ease < Ease.Linear ? ease : ease - 2);
        Ease family = ease - number % 3;
        return (number % 3) switch
        {
            0 => In(family, x),
            1 => 1 - In(family, 1 - x),
            _ when x < 0.5f => In(family, 2 * x, true) / 2,
            _ => 1 - In(family, 2 - 2 * x, true) / 2,
        };
    }

    /// <summary>The first, slow half of each family, from which the others follow.</summary>
    static float In(Ease family, float x, bool isHalf = false)
    {
        switch (family)
        {
            case Ease.EaseInQuad:
                return x * x;
            case Ease.EaseInCubic:
                return x * x * x;
            case Ease.EaseInQuart:
                return x * x * x * x;
            case Ease.EaseInQuint:
                return x * x * x * x * x;
            case Ease.EaseInSine:
                return 1 - MathF.Cos(x * MathF.PI / 2);
            case Ease.EaseInExpo:
                return MathF.Pow(2, 10 * (x - 1));
            case Ease.EaseInCirc:
                return 1 - MathF.Sqrt(1 - x * x);
            case Ease.EaseInBack:
                float overshoot = isHalf ? 1.70158f * 1.525f : 1.70158f;
                return x * x * ((overshoot + 1) * x - overshoot);
            case Ease.EaseInElastic:
                float period = isHalf ? 0.45f : 0.3f;
                return MathF.Pow(2, 10 * (x - 1)) * MathF.Cos((x - 1) * MathF.Tau / period);
            default:
                return 1 - Bounce(1 - x);
        }
    }

    static float Bounce(float x)
    {
        (float middle, float floor) = x switch
        {
            < 1 / 2.75f => (0f, 0f),
            < 2 / 2.75f => (1.5f, 0.75f),
            < 2.5f / 2.75f => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        x -= middle / 2.75f;
        return 7.5625f * x * x + floor;
    }
}
