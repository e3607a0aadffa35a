/*
 * Places a camera on a circle round Point from three eased values: rotation in degrees, height and
 * distance. The Set and Move methods all end in SetInfo, which only writes a new goal and its
 * timing into a CameraPosInfo; LateUpdate then advances the three values and places the camera. So
 * Rotation, Height and Distance still give the old values right after a call, while the End
 * properties already give the new goals.
 */
namespace Keltro.Lobby;

using System.Numerics;
using Ease = SlotGame.EasingFunction.Ease;

/// <summary>A camera that circles the point it looks at; rotation, height and distance ease to their goals.</summary>
public sealed partial class OceanCamera : BaseOceanCamera
{
    /// <summary>
    /// A jump has a duration of 0, so its goal is taken over without evaluating this curve. The
    /// curve is stored all the same, and GetRotateEase returns it afterwards.
    /// </summary>
    const Ease JumpEase = Ease.EaseOutQuint;

    readonly CameraPosRotationInfo rotationInfo = new();
    readonly CameraPosInfo heightInfo = new(), distanceInfo = new();

    public float Rotation => rotationInfo.currentValue;
    public float Height => heightInfo.currentValue;
    public float Distance => distanceInfo.currentValue;
    /// <summary>
    /// Can lie beyond a whole turn, as absolute goals are counted on from the current angle and
    /// relative ones add up. StopRotate folds it.
    /// </summary>
    public float RotationEnd => rotationInfo.endValue;
    public float HeightEnd => heightInfo.endValue;
    public float DistanceEnd => distanceInfo.endValue;

    /// <summary>Folds an angle to less than a whole turn, keeping its sign.</summary>
    public static float AbsoluteRotation(float rotation) => rotation % 360;

    /// <summary>
    /// Gives 0 once the rotation has arrived or was stopped. A caller that passes it on thus keeps
    /// the time of a running move, and jumps if there is none.
    /// </summary>
    public float GetRotateDuration() => rotationInfo.targetDuration;

    public Ease GetRotateEase() => rotationInfo.ease;

    /// <summary>Rotation, height and distance; not a place in the world.</summary>
    public override Vector3 GetEndPosition() => new(RotationEnd, HeightEnd, DistanceEnd);

    public void SetRotation(float value) => MoveRotation(value, 0, JumpEase, true);

    public void SetHeight(float value) => MoveHeight(value, 0, JumpEase, true);

    public void SetDistance(float value) => MoveDistance(value, 0, JumpEase, true);

    public void SetRotationByRelative(float change) => MoveRotationByRelative(change, 0, JumpEase, true);

    /// <summary>
    /// Cuts a running move short at its goal plus the change: with the height at 1 on its way to 3,
    /// a change of 0.5 gives 3.5 at the next LateUpdate.
    /// </summary>
    public void SetHeightByRelative(float change) => MoveHeightByRelative(change, 0, JumpEase, true);

    public void SetDistanceByRelative(float change) => MoveDistanceByRelative(change, 0, JumpEase, true);

    public void SetAll(float rotation, float height, float distance) => MoveAll(rotation, height, distance, 0, JumpEase, true);

    public void SetAllByRelative(float rotation, float height, float distance) => MoveAllByRelative(rotation, height, distance, 0, JumpEase, true);

    /// <summary>
    /// Can't make a full circle, since the goal is reached by the shorter way;
    /// MoveRotationByRelative with 360 does.
    /// </summary>
    public void MoveRotation(float value, float duration, Ease ease, bool clearBeforeMove) => SetInfo(rotationInfo, value, false, clearBeforeMove, duration, ease);

    public void MoveHeight(float value, float duration, Ease ease, bool clearBeforeMove) => SetInfo(heightInfo, value, false, clearBeforeMove, duration, ease);

    public void MoveDistance(float value, float duration, Ease ease, bool clearBeforeMove) => SetInfo(distanceInfo, value, false, clearBeforeMove, duration, ease);

    public void MoveRotationByRelative(float change, float duration, Ease ease, bool clearBeforeMove) => SetInfo(rotationInfo, change, true, clearBeforeMove, duration, ease);

    public void MoveHeightByRelative(float change, float duration, Ease ease, bool clearBeforeMove) => SetInfo(heightInfo, change, true, clearBeforeMove, duration, ease);

    public void MoveDistanceByRelative(float change, float duration, Ease ease, bool clearBeforeMove) => SetInfo(distanceInfo, change, true, clearBeforeMove, duration, ease);

    public void MoveAll(float rotation, float height, float distance, float duration, Ease ease, bool clearBeforeMove) =>
        SetAll(rotation, height, distance, false, clearBeforeMove, duration, ease);

    public void MoveAllByRelative(float rotation, float height, float distance, float duration, Ease ease, bool clearBeforeMove) =>
        SetAll(rotation, height, distance, true, clearBeforeMove, duration, ease);

    /// <summary>
    /// With clearBeforeMove the three start together and, sharing duration and curve, arrive
    /// together. Without it each goes on from its own elapsed time, so one that is further along
    /// arrives earlier.
    /// </summary>
    public void SetAll(float rotation, float height, float distance, bool relative, bool clearBeforeMove, float duration, Ease ease)
    {
        SetInfo(rotationInfo, rotation, relative, clearBeforeMove, duration, ease);
        SetInfo(heightInfo, height, relative, clearBeforeMove, duration, ease);
        SetInfo(distanceInfo, distance, relative, clearBeforeMove, duration, ease);
    }

    public void StopAll()
    {
        StopRotate();
        StopHeight();
        StopDistance();
    }

    /// <summary>
    /// Unlike the other two stops this also folds the angle, so RotationEnd may differ from
    /// Rotation by whole turns until the next LateUpdate.
    /// </summary>
    public void StopRotate() => rotationInfo.Stop();

    public void StopHeight() => heightInfo.Stop();

    public void StopDistance() => distanceInfo.Stop();

    protected override void LateUpdate()
    {
        // The values advance before the position is worked out, else the camera would show those
        // of the frame before.
        rotationInfo.Update();
        heightInfo.Update();
        distanceInfo.Update();
        (float sin, float cos) = float.SinCosPi(Rotation / 180);
        // At rotation 0 the camera stands on the negative Z side of Point, at 90 on the positive X
        // side: rotation 90, distance 5 and height 2 give Point + (5, 2, 0). A negative distance
        // counts as 0, so the camera never crosses to the far side.
        CamTransform.Position = Point + new Vector3(sin, 0, -cos) * MathF.Max(0, Distance) + Vector3.UnitY * Height;
        // Comes after the move, because the direction depends on the new position.
        CamTransform.LookAt(Point);
    }

    /// <param name="clearBeforeMove">Else the move goes on from the time that the one before had reached.</param>
    static void SetInfo(CameraPosInfo info, float value, bool relative, bool clearBeforeMove, float duration, Ease ease) =>
        info.Set(value, relative, clearBeforeMove ? 0 : info.currentDuration, duration, ease);
}
