namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>Curves for animations, reels and flights.</summary>
public static class Curves
{
    const int Pieces = 8;
    const float Near = 0.01f;

    /// <summary>From one value to another as the ease goes, between two moments.</summary>
    public static Curve Ease(Ease ease, float from = 0, float to = 1, float start = 0, float end = 1)
    {
        if (end <= start)
            return Curve.Constant(to);
        int pieces = ease == Engine.Ease.Linear ? 1 : Pieces;
        return new Curve(Enumerable.Range(0, pieces + 1).Select(i =>
        {
            float t = (float)i / pieces, rise = (to - from) / (end - start);
            return new CurveKey(start + t * (end - start), from + Easing.Evaluate(ease, t) * (to - from), Slope(t, -Near) * rise, Slope(t, Near) * rise);
        }));

        float Slope(float t, float step) => t + step is < 0 or > 1 ? 0 : (Easing.Evaluate(ease, t + step) - Easing.Evaluate(ease, t)) / step;
    }

    /// <summary>Comes to rest for a moment at each of these values.</summary>
    public static Curve Through(params ReadOnlySpan<(float Time, float Value)> points)
    {
        List<CurveKey> keys = [];
        foreach ((float time, float value) in points)
            keys.Add(new CurveKey(time, value));
        return new Curve(keys);
    }
}
