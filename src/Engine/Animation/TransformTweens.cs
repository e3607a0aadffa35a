/*
 * Builds the tweens that move, turn, scale, shake and punch a Transform, or change the layout
 * values of a RectTransform. Those that head for a given value go through New, which pairs a
 * getter and a setter with a function from Mix in a ValueTween. Shakes and punches swing around
 * the state they find and return to it, and TweenPath follows points. Creating a tween also
 * registers it with the current tween system, so no call is needed to start it. The start value is
 * read when the delay is over, not when the method is called, unless From asks for it earlier.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>
/// Decides what is mixed: Shortest blends two quaternions, FullTurns blends the three angles as
/// plain numbers. From 350 to 10 degrees about one axis, Shortest turns 20 degrees forwards, while
/// FullTurns goes 340 degrees back.
/// </summary>
public enum RotationWay
{
    /// <summary>The nearest way to the new rotation.</summary>
    Shortest,

    /// <summary>Every angle counts as it stands: from 0 to 720 are two whole turns.</summary>
    FullTurns,
}

/// <summary>Tweens of place, turn and size.</summary>
public static class TransformTweens
{
    /// <summary>
    /// Writes all three axes at each step, so whatever else moved the object since the last step is
    /// overwritten. Of two such tweens running side by side, the one created later writes last and
    /// wins the frame.
    /// </summary>
    public static Tween TweenMove(this Transform target, Vector3 end, float duration) =>
        New(target, static t => t.Position, static (t, value) => t.Position = value, Mix.Vector3, end, duration);

    /// <summary>
    /// The setter reads the position afresh and replaces only X. That lets it run beside TweenMoveY
    /// with another ease or duration, where a remembered vector would put the old Y back.
    /// </summary>
    public static Tween TweenMoveX(this Transform target, float end, float duration) =>
        New(target, static t => t.Position.X, static (t, value) => t.Position = t.Position with { X = value }, Mix.Float, end, duration);

    public static Tween TweenMoveY(this Transform target, float end, float duration) =>
        New(target, static t => t.Position.Y, static (t, value) => t.Position = t.Position with { Y = value }, Mix.Float, end, duration);

    /// <summary>
    /// Start and end are both read in the parent's space, so the object goes on following a parent
    /// that moves meanwhile.
    /// </summary>
    public static Tween TweenLocalMove(this Transform target, Vector3 end, float duration) =>
        New(target, static t => t.LocalPosition, static (t, value) => t.LocalPosition = value, Mix.Vector3, end, duration);

    public static Tween TweenLocalMoveX(this Transform target, float end, float duration) =>
        New(target, static t => t.LocalPosition.X, static (t, value) => t.LocalPosition = t.LocalPosition with { X = value }, Mix.Float, end, duration);

    public static Tween TweenLocalMoveY(this Transform target, float end, float duration) =>
        New(target, static t => t.LocalPosition.Y, static (t, value) => t.LocalPosition = t.LocalPosition with { Y = value }, Mix.Float, end, duration);

    public static Tween TweenLocalMoveZ(this Transform target, float end, float duration) =>
        New(target, static t => t.LocalPosition.Z, static (t, value) => t.LocalPosition = t.LocalPosition with { Z = value }, Mix.Float, end, duration);

    public static Tween TweenScale(this Transform target, Vector3 end, float duration) =>
        New(target, static t => t.LocalScale, static (t, value) => t.LocalScale = value, Mix.Vector3, end, duration);

    /// <summary>
    /// Gives the same end to all three axes, but each still starts from its own value: from (1, 2,
    /// 1) to 2, only X and Z grow.
    /// </summary>
    public static Tween TweenScale(this Transform target, float end, float duration) => target.TweenScale(new Vector3(end), duration);

    /// <summary>
    /// Going from 1 to -1 mirrors the object and passes through a width of 0 on the way.
    /// </summary>
    public static Tween TweenScaleX(this Transform target, float end, float duration) =>
        New(target, static t => t.LocalScale.X, static (t, value) => t.LocalScale = t.LocalScale with { X = value }, Mix.Float, end, duration);

    /// <summary>To a rotation in the world, in degrees.</summary>
    public static Tween TweenRotate(this Transform target, Vector3 end, float duration, RotationWay way = RotationWay.Shortest) => way == RotationWay.Shortest
        ? New(target, static t => t.Rotation, static (t, value) => t.Rotation = value, Mix.Rotation, Angles.FromEuler(end), duration)
        : New(target, static t => t.Euler, static (t, value) => t.Euler = value, Mix.Vector3, end, duration);

    /// <summary>To a rotation in the parent, in degrees.</summary>
    public static Tween TweenLocalRotate(this Transform target, Vector3 end, float duration, RotationWay way = RotationWay.Shortest) => way == RotationWay.Shortest
        ? New(target, static t => t.LocalRotation, static (t, value) => t.LocalRotation = value, Mix.Rotation, Angles.FromEuler(end), duration)
        : New(target, static t => t.LocalEuler, static (t, value) => t.LocalEuler = value, Mix.Vector3, end, duration);

    /// <summary>From where the object is through these places in the world.</summary>
    /// <param name="resolution">Into how many pieces the way between two points is cut for measuring.</param>
    public static Tween TweenPath(this Transform target, IReadOnlyList<Vector3> points, float duration, PathKind kind = PathKind.CatmullRom, int resolution = 10) =>
        new PathTween(target, points, duration, kind, resolution);

    /// <param name="strength">How far it swings at most along each axis of the parent.</param>
    /// <param name="vibrato">Swings a second.</param>
    /// <param name="randomness">By how many degrees a swing may miss the opposite direction of the one before.</param>
    /// <param name="snapping">Only whole numbers.</param>
    /// <param name="fadeOut">The swings get weaker.</param>
    public static Tween TweenShakePosition(this Transform target, float duration, Vector3 strength, int vibrato = 10, float randomness = 90, bool snapping = false, bool fadeOut = true) =>
        new ShakeTween(target, SwingKind.Position, duration, strength, vibrato, randomness, snapping, fadeOut);

    /// <summary>Shakes along x and y.</summary>
    public static Tween TweenShakePosition(this Transform target, float duration, float strength, int vibrato = 10, float randomness = 90, bool snapping = false, bool fadeOut = true) =>
        target.TweenShakePosition(duration, new Vector3(strength, strength, 0), vibrato, randomness, snapping, fadeOut);

    /// <param name="strength">In degrees about each axis.</param>
    public static Tween TweenShakeRotation(this Transform target, float duration, Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        new ShakeTween(target, SwingKind.Rotation, duration, strength, vibrato, randomness, false, fadeOut);

    /// <summary>Shakes about the axis that points at the viewer.</summary>
    public static Tween TweenShakeRotation(this Transform target, float duration, float strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        target.TweenShakeRotation(duration, new Vector3(0, 0, strength), vibrato, randomness, fadeOut);

    /// <summary>
    /// The offsets are added to the scale found at the start: a strength of 0.5 on a scale of 1
    /// swings between about 0.5 and 1.5. Half a second at 10 swings a second makes 5 swings, the
    /// last of which leads back. If strength is 0 in X or Y, the axes no longer turn in a plane but
    /// grow and shrink together.
    /// </summary>
    public static Tween TweenShakeScale(this Transform target, float duration, Vector3 strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        new ShakeTween(target, SwingKind.Scale, duration, strength, vibrato, randomness, false, fadeOut);

    /// <summary>Shakes width and height.</summary>
    public static Tween TweenShakeScale(this Transform target, float duration, float strength, int vibrato = 10, float randomness = 90, bool fadeOut = true) =>
        target.TweenShakeScale(duration, new Vector3(strength, strength, 0), vibrato, randomness, fadeOut);

    /// <param name="elasticity">How far it springs back over its place, as a share of the way out.</param>
    public static Tween TweenPunchPosition(this Transform target, Vector3 punch, float duration, int vibrato = 10, float elasticity = 1) =>
        new PunchTween(target, SwingKind.Position, duration, punch, vibrato, elasticity);

    /// <summary>
    /// Adds to the scale found at the start, with weaker swings to alternating sides. A punch of
    /// 0.3 on a scale of 1 over 0.4 seconds, with the default settings, makes 4 swings: to 1.3,
    /// 0.8, 1.1 and back to 1.
    /// </summary>
    public static Tween TweenPunchScale(this Transform target, Vector3 punch, float duration, int vibrato = 10, float elasticity = 1) =>
        new PunchTween(target, SwingKind.Scale, duration, punch, vibrato, elasticity);

    public static Tween TweenAnchored(this RectTransform target, Vector2 end, float duration) =>
        New(target, static t => t.AnchoredPosition, static (t, value) => t.AnchoredPosition = value, Mix.Vector2, end, duration);

    public static Tween TweenAnchoredX(this RectTransform target, float end, float duration) =>
        New(target, static t => t.AnchoredPosition.X, static (t, value) => t.AnchoredPosition = t.AnchoredPosition with { X = value }, Mix.Float, end, duration);

    public static Tween TweenAnchoredY(this RectTransform target, float end, float duration) =>
        New(target, static t => t.AnchoredPosition.Y, static (t, value) => t.AnchoredPosition = t.AnchoredPosition with { Y = value }, Mix.Float, end, duration);

    /// <summary>
    /// An ease that overshoots carries the size past its end for a while: from 100 to 200, an eased
    /// share of 1.1 gives 210.
    /// </summary>
    public static Tween TweenSize(this RectTransform target, Vector2 end, float duration) =>
        New(target, static t => t.SizeDelta, static (t, value) => t.SizeDelta = value, Mix.Vector2, end, duration);

    public static Tween TweenOffsetMin(this RectTransform target, Vector2 end, float duration) =>
        New(target, static t => t.OffsetMin, static (t, value) => t.OffsetMin = value, Mix.Vector2, end, duration);

    /// <summary>
    /// Moving both offsets takes two tweens, this one and TweenOffsetMin. They share the target, so
    /// one Tweens.Kill with it ends both.
    /// </summary>
    public static Tween TweenOffsetMax(this RectTransform target, Vector2 end, float duration) =>
        New(target, static t => t.OffsetMax, static (t, value) => t.OffsetMax = value, Mix.Vector2, end, duration);

    /// <summary>
    /// The owner is passed twice: as what the getter and setter work on, and as the target by which
    /// Tweens.Kill finds the tween and by which it ends once the object is destroyed. Targets are
    /// compared by reference, which a boxed struct would never pass, hence the class constraint.
    /// The static lambdas get the owner as an argument and so capture nothing.
    /// </summary>
    internal static Tween New<TOwner, T>(TOwner owner, Func<TOwner, T> get, Action<TOwner, T> set, Func<T, T, float, T> mix, T end, float duration) where TOwner : class =>
        new ValueTween<TOwner, T>(owner, get, set, mix, end, duration, owner);
}
