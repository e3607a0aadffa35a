/*
 * Turns sorted keys into values at any time: Curve for numbers, with slopes, and Gradient for
 * colours, in straight lines. Both look for the first key at or after the time and blend from the
 * one before it, holding the end values outside. The constructors that take keys sort them, since
 * the search relies on ascending times.
 */
namespace Pelmora.Engine;

/// <summary>A moment of a curve, with the slopes at which the curve comes and goes.</summary>
public record struct CurveKey(float Time, float Value, float InSlope = 0, float OutSlope = 0);

/// <summary>A value over time through authored keys; before the first and after the last key it keeps their values.</summary>
[AuthoredRecord]
public sealed class Curve
{
    [Authored] List<CurveKey> keys = [];

    public Curve() { }

    public Curve(params IEnumerable<CurveKey> keys) => this.keys.AddRange(keys.OrderBy(k => k.Time));

    public IReadOnlyList<CurveKey> Keys => keys;

    /// <summary>
    /// Counted from 0, not from the first key: keys at 1 and 3 give 3.
    /// </summary>
    public float Length => keys.Count == 0 ? 0 : keys[^1].Time;

    public static Curve Linear(float fromTime = 0, float fromValue = 0, float toTime = 1, float toValue = 1)
    {
        // Two keys at the same time would divide by zero, so they get level slopes.
        float slope = toTime == fromTime ? 0 : (toValue - fromValue) / (toTime - fromTime);
        return new Curve(new CurveKey(fromTime, fromValue, slope, slope), new CurveKey(toTime, toValue, slope, slope));
    }

    /// <summary>Starts and ends level.</summary>
    public static Curve EaseInOut(float fromTime = 0, float fromValue = 0, float toTime = 1, float toValue = 1) =>
        new(new CurveKey(fromTime, fromValue), new CurveKey(toTime, toValue));

    public static Curve Constant(float value) => new(new CurveKey(0, value));

    public float Evaluate(float time)
    {
        if (keys.Count == 0)
            return 0;
        if (time <= keys[0].Time)
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;
        // The checks above leave a time strictly between the first and last key, so the search
        // stays within the list. It also makes the span positive: of two keys at time 1, the first
        // counts at 1 and the second just after, which gives a jump.
        int next = 1;
        while (keys[next].Time < time)
            next++;
        CurveKey a = keys[next - 1], b = keys[next];
        float span = b.Time - a.Time, t = (time - a.Time) / span, t2 = t * t, t3 = t2 * t;
        // A cubic Hermite blend. Slopes are per unit of time while t runs from 0 to 1, hence the
        // factor span. With level slopes from 0 to 1, t = 0.25 gives 3 * 0.0625 - 2 * 0.015625 =
        // 0.15625.
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * a.OutSlope
            + (-2 * t3 + 3 * t2) * b.Value + (t3 - t2) * span * b.InSlope;
    }
}

public record struct ColorKey(Color Color, float Time);

public record struct AlphaKey(float Alpha, float Time);

/// <summary>Colours and opacity along 0 to 1, each with its own keys.</summary>
[AuthoredRecord]
public sealed class Gradient
{
    [Authored] List<ColorKey> colorKeys = [new(Color.White, 0)];
    [Authored] List<AlphaKey> alphaKeys = [new(1, 0)];

    public Gradient() { }

    public Gradient(Color from, Color to)
    {
        colorKeys = [new(from, 0), new(to, 1)];
        alphaKeys = [new(from.A, 0), new(to.A, 1)];
    }

    public Gradient(IEnumerable<ColorKey> colors, IEnumerable<AlphaKey> alphas)
    {
        colorKeys = [.. colors.OrderBy(k => k.Time)];
        alphaKeys = [.. alphas.OrderBy(k => k.Time)];
    }

    public IReadOnlyList<ColorKey> ColorKeys => colorKeys;

    public IReadOnlyList<AlphaKey> AlphaKeys => alphaKeys;

    public Color Evaluate(float time)
    {
        // An index of 0 means at or before the first key, and Count means past the last. Each list
        // needs at least one key.
        int c = 0, a = 0;
        while (c < colorKeys.Count && colorKeys[c].Time < time)
            c++;
        while (a < alphaKeys.Count && alphaKeys[a].Time < time)
            a++;
        Color color = c == 0 ? colorKeys[0].Color : c == colorKeys.Count ? colorKeys[^1].Color
            : Color.Lerp(colorKeys[c - 1].Color, colorKeys[c].Color, Share(colorKeys[c - 1].Time, colorKeys[c].Time, time));
        // Alpha 1 at 0 and 0 at 1 give 1 - 1 * 0.25 = 0.75 at 0.25.
        float alpha = a == 0 ? alphaKeys[0].Alpha : a == alphaKeys.Count ? alphaKeys[^1].Alpha
            : alphaKeys[a - 1].Alpha + (alphaKeys[a].Alpha - alphaKeys[a - 1].Alpha) * Share(alphaKeys[a - 1].Time, alphaKeys[a].Time, time);
        return color.WithAlpha(alpha);
    }

    static float Share(float from, float to, float at) => to == from ? 1 : (at - from) / (to - from);
}
