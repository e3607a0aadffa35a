/*
 * Holds the fish's area, facing, tilt and speed, and the tools its states move it with. Enabling
 * the fish calls Play, which faces it at random and starts the single FSM routine; disabling calls
 * Stop. Setup gives the area in local coordinates and has to come before the fish swims, or all
 * four bounds are zero. The sign of the root's X scale shows the facing, so a fish's random size
 * is set on the separate visual.
 */
namespace SlotGame.Machine.S1013;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A fish that rests, drifts and darts about within a rectangle.</summary>
public sealed partial class FishAI1013 : Component
{
    public const string Swim = "Swim";
    const float TurnTime = 0.1f, ScaleBonus = 0.1f;

    /// <summary>The share of the way to its heading and speed that the fish makes in a frame.</summary>
    const float Agility = 0.02f;

    public Transform visual;
    [Plays(Swim)] public SkeletonAnimation skeleton;
    public float visualScaleMin = 0.7f;
    public float visualScaleMax = 1;
    public TransitionWeight[] startTransitionWeightList = [];

    Routine? machine;
    State currentState;
    float areaLeft, areaRight, areaTop, areaBottom;
    /// <summary>
    /// Distance covered along X in a frame, without a sign; CurrentDirection supplies the side.
    /// </summary>
    float currentSpeed;
    float currentAngle;

    public enum State
    {
        WaitState = 0,
        SlowSwimState = 1,
        FastSwimState = 2,
    }

    public enum Direction
    {
        LEFT = -1,
        Right = 1,
    }

    public Direction CurrentDirection { get; private set; } = Direction.Right;

    /// <summary>Degrees from 0 to 360.</summary>
    public static float GetAngle(Vector2 start, Vector2 end) => (float.RadiansToDegrees(MathF.Atan2(end.Y - start.Y, end.X - start.X)) + 360) % 360;

    /// <summary>Without weights the fish rests.</summary>
    public static State GetState(TransitionWeight[] transitionWeights)
    {
        // At least 1, so that an empty list still gives the draw a range.
        int left = Chance.Range(0, Math.Max(1, transitionWeights.Sum(entry => entry.weight)));
        // Each entry takes its weight off the draw, and the one that brings it below zero wins.
        // With weights 1 and 3, a draw of 2 becomes 1 and then -2, so the second is chosen. If all
        // weights are zero, none gets there and the last entry is taken.
        return (Array.Find(transitionWeights, entry => (left -= entry.weight) < 0) ?? transitionWeights.LastOrDefault())?.state ?? State.WaitState;
    }

    public void Setup(float areaLeft, float areaRight, float areaTop, float areaBottom)
    {
        this.areaLeft = areaLeft;
        this.areaRight = areaRight;
        this.areaTop = areaTop;
        this.areaBottom = areaBottom;
    }

    public void Play()
    {
        // One machine at a time: two would both move the fish. Stop clears the field, which is
        // what allows a new start.
        if (machine is not null)
            return;
        Face(Chance.Value < 0.5f ? Direction.LEFT : Direction.Right);
        machine = StartRoutine(FSM());
    }

    public void Stop()
    {
        machine?.Stop();
        machine = null;
    }

    public void SetDirection(Direction dir)
    {
        if (dir != CurrentDirection)
            Face(dir);
    }

    public void ChangeDirection() => Face(CurrentDirection == Direction.Right ? Direction.LEFT : Direction.Right);

    /// <summary>
    /// Starts from the current pace; the longer overload starts from a given one, whatever the
    /// skeleton is doing.
    /// </summary>
    public void SetAnimationTimeScale(float endValue, float duration, Ease ease) => SetAnimationTimeScale(skeleton.timeScale, endValue, duration, ease);

    public void SetAnimationTimeScale(float startValue, float endValue, float duration, Ease ease) =>
        Tweens.To(() => startValue, value => skeleton.timeScale = value, endValue, duration).SetEase(ease).SetTarget(skeleton);

    public Vector2 GetLocalPosition() => new(Transform.LocalPosition.X, Transform.LocalPosition.Y);

    /// <summary>Turns a little towards the direction of a step.</summary>
    public void Head(Vector2 from, Vector2 to)
    {
        // A fish facing left is mirrored, so its heading is measured from 180 degrees. A step
        // straight to the left then gives a tilt of 0.
        float angle = GetAngle(from, to) - (CurrentDirection == Direction.LEFT ? 180 : 0);
        // Angles above 180 become negative so that the tilt takes the short way. Facing right and
        // slightly down, 354 becomes -6, and a level fish tilts by -0.12 in the first frame.
        currentAngle += ((angle > 180 ? angle - 360 : angle) - currentAngle) * Agility;
        Transform.LocalEuler = Vector3.UnitZ * currentAngle;
    }

    protected override void Awake()
    {
        float scale = Chance.Range(visualScaleMin, visualScaleMax + ScaleBonus);
        visual.LocalScale = new(scale, scale, 1);
    }

    protected override void Start() => skeleton.SetAnimation(0, Swim, true);

    protected override void OnEnable() => Play();

    protected override void OnDisable() => Stop();

    void Face(Direction direction)
    {
        // The new direction counts at once for movement and edge checks, while the visible flip
        // takes TurnTime.
        CurrentDirection = direction;
        Transform.TweenScaleX((int)direction, TurnTime);
    }

    [AuthoredRecord]
    public sealed class TransitionWeight
    {
        public State state;
        public int weight;
    }
}
