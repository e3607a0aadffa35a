/*
 * Carries a value from start to end through delegates, so one class serves every type that has a
 * mix function. Tween calls Capture once, then Show at each step. Mix supplies the functions for
 * the common types.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Moves one value of its owner.</summary>
sealed class ValueTween<TOwner, T>(TOwner owner, Func<TOwner, T> get, Action<TOwner, T> set, Func<T, T, float, T> mix, T goal, float duration, object? target)
    : Tween(target, duration)
{
    T start = goal;
    T end = goal;

    /// <summary>
    /// Not repeated by Restart, which therefore returns to the first value read.
    /// </summary>
    private protected override void Capture() => start = get(owner);

    /// <summary>
    /// Serves From: with 3 read and a goal of 10, it runs from 10 to 3.
    /// </summary>
    private protected override void Turn() => (start, end) = (end, start);

    private protected override void Show(float share) => set(owner, mix(start, end, Eased(share)));
}

/// <summary>The ways between two values. Shares beyond 0 and 1 go on in the same direction, as overshooting eases need it.</summary>
static class Mix
{
    /// <summary>
    /// At 1 it returns b itself, since a + (b - a) can miss it by rounding.
    /// </summary>
    public static readonly Func<float, float, float, float> Float = static (a, b, t) => t == 1 ? b : a + (b - a) * t;
    public static readonly Func<Vector2, Vector2, float, Vector2> Vector2 = static (a, b, t) => t == 1 ? b : a + (b - a) * t;
    public static readonly Func<Vector3, Vector3, float, Vector3> Vector3 = static (a, b, t) => t == 1 ? b : a + (b - a) * t;
    /// <summary>
    /// Subtracts in double, so distant values don't overflow.
    /// </summary>
    public static readonly Func<long, long, float, long> Long = static (a, b, t) => t == 1 ? b : a + (long)Math.Round((b - (double)a) * t);
    public static readonly Func<Quaternion, Quaternion, float, Quaternion> Rotation = static (a, b, t) => t == 1 ? b : Quaternion.Slerp(a, b, t);

    public static readonly Func<Color, Color, float, Color> Color = static (a, b, t) => t == 1 ? b
        : new Color(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);
}
