namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Lets its object fly to a place, along an arc that is never quite the same.</summary>
public class CurveMovement : Component
{
    public enum MovementType
    {
        Curve = 0,
        Linear = 1,
    }

    public const float MIN_CURVE = -1;
    public const float MAX_CURVE = 1;

    /// <summary>How far the middle of the arc's circle lies away at most.</summary>
    const float CurveRange = 10;

    /// <summary>Half circles too need to know their side.</summary>
    const float Nearest = 0.001f;

    public float duration = 0.6f;
    public MovementType movementType;

    /// <summary>Between these the arc's bend is drawn: flat near 0, a half circle at -1 and 1, to one side or the other.</summary>
    public float min = -0.5f;
    public float max = 0.5f;

    /// <summary>How far on its way the object is, from 0 to 1.</summary>
    public Curve animationCurve = Curve.Linear();

    /// <summary>Grows or shrinks on the way.</summary>
    public bool useScale;
    public Vector3 startScale = Vector3.One;
    public Vector3 endScale = Vector3.One;

    Routine? moving;

    public Transform CachedTransfom => Transform;

    public Vector3 CurrentTargetPosition { get; private set; }

    public Vector3 CurrentStartPosition { get; private set; }

    public bool IsLocalPosition { get; private set; }

    Vector3 Place
    {
        get => IsLocalPosition ? Transform.LocalPosition : Transform.Position;
        set
        {
            if (IsLocalPosition)
                Transform.LocalPosition = value;
            else
                Transform.Position = value;
        }
    }

    public void Move(Vector3 position, Action? onComplete = null) => Move(position, false, onComplete);

    public void LocalMove(Vector3 localPosition, Action? onComplete = null) => Move(localPosition, true, onComplete);

    /// <param name="position">The object keeps its own depth.</param>
    /// <param name="onComplete">Not told when the object is stopped or sent elsewhere on its way.</param>
    public void Move(Vector3 position, bool isLocalPosition, Action? onComplete)
    {
        Stop();
        IsLocalPosition = isLocalPosition;
        CurrentStartPosition = Place;
        CurrentTargetPosition = position with { Z = CurrentStartPosition.Z };
        moving = StartRoutine(Fly(onComplete));
    }

    public void Stop() => moving?.Stop();

    public IEnumerator WaitForMoveComplete(Vector3 position) => WaitForMoveComplete(position, false);

    public IEnumerator WaitForLocalMoveComplete(Vector3 position) => WaitForMoveComplete(position, true);

    public IEnumerator WaitForMoveComplete(Vector3 position, bool isLocalPosition)
    {
        Move(position, isLocalPosition, null);
        Routine current = moving!;
        while (!current.IsDone)
            yield return null;
    }

    IEnumerator Fly(Action? onComplete)
    {
        Vector3 start = CurrentStartPosition, end = CurrentTargetPosition;
        Vector3 center = (start + end) / 2 - new Vector3(0, movementType == MovementType.Curve ? DrawBend() : 0, 0);
        for (float t = 0; ; t += Clock.SmoothDelta)
        {
            float progress = animationCurve.Evaluate(duration > 0 ? t / duration : 1);
            Place = center + (movementType == MovementType.Curve
                ? Motion.Slerp(start - center, end - center, progress)
                : Vector3.Lerp(start - center, end - center, Math.Clamp(progress, 0, 1)));
            if (useScale)
                Transform.LocalScale = Vector3.Lerp(startScale, endScale, Math.Clamp(progress, 0, 1));
            if (t > duration)
                break;
            yield return null;
        }
        onComplete?.Invoke();
    }

    float DrawBend()
    {
        float low = Math.Clamp(min, MIN_CURVE, MAX_CURVE), high = Math.Clamp(max, MIN_CURVE, MAX_CURVE);
        float bend = high >= low ? Chance.Range(low, high) : low;
        return bend < 0 ? Math.Min((MIN_CURVE - bend) * CurveRange, -Nearest) : Math.Max((MAX_CURVE - bend) * CurveRange, Nearest);
    }
}
