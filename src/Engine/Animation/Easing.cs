namespace Pelmora.Engine;

/// <summary>The curves behind <see cref="Ease"/>, for motion that code works out by itself.</summary>
public static class Easing
{
    public const float DefaultOvershoot = 1.70158f;

    /// <summary>How far a motion is after a share of its time; exactly 0 and 1 at its ends.</summary>
    /// <param name="overshoot">How far the back eases swing out.</param>
    public static float Evaluate(Ease ease, float t, float overshoot = DefaultOvershoot)
    {
        if (t <= 0)
            return 0;
        if (t >= 1)
            return 1;
        if (ease == Ease.Linear)
            return t;
        int kind = ((int)ease - 1) / 3;
        switch (((int)ease - 1) % 3)
        {
            case 0: return In(kind, t, overshoot, ElasticPeriod);
            case 1: return 1 - In(kind, 1 - t, overshoot, ElasticPeriod);
            default:
                overshoot *= BackWidening;
                const float Period = ElasticPeriod * 1.5f;
                return t < 0.5f ? In(kind, 2 * t, overshoot, Period) / 2 : 1 - In(kind, 2 - 2 * t, overshoot, Period) / 2;
        }
    }

    /// <summary>Each half of a two-sided back ease covers only half of the way; this keeps its swing as large as that of the others.</summary>
    const float BackWidening = 1.525f;
    const float ElasticPeriod = 0.3f;

    static float In(int kind, float t, float overshoot, float period) => kind switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => MathF.Pow(2, 10 * (t - 1)),
        6 => 1 - MathF.Sqrt(1 - t * t),
        7 => t * t * ((overshoot + 1) * t - overshoot),
        8 => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - period / 4) * MathF.Tau / period),
        _ => 1 - Bounce(1 - t),
    };

    static float Bounce(float t)
    {
        const float Height = 7.5625f, Width = 2.75f;
        float from = t < 1 / Width ? 0 : t < 2 / Width ? 1.5f / Width : t < 2.5f / Width ? 2.25f / Width : 2.625f / Width;
        float ground = t < 1 / Width ? 0 : t < 2 / Width ? 0.75f : t < 2.5f / Width ? 0.9375f : 0.984375f;
        return Height * (t - from) * (t - from) + ground;
    }
}
