/*
 * Turns touch events into small changes of OceanCamera's rotation, height and distance. The touch
 * handlers only write axis; Update lets targetAxis follow it and passes the result on as relative
 * moves. When the touch ends axis falls to zero and targetAxis dies away, which is the run-out.
 */
namespace Keltro.Lobby;

using System.Numerics;
using Nibo.Interaction;
using Pelmora.Engine;
using SlotGame;

/// <summary>Lets fingers turn, raise and zoom the circling camera. The motion runs out after they have left.</summary>
public sealed class OceanCameraController : Component
{
    public bool interactable = true;
    public float rotationSpeed = 4;
    public float heightSpeed = 1;
    public float disantceSpeed = 1;
    public float inertia = 3;
    /// <summary>
    /// In both ranges min must not exceed max, or Math.Clamp throws in UpdateOceanCam.
    /// </summary>
    public RangeValue heightRange = new(-2, 3);
    public RangeValue distanceRange = new(5, 10);
    public TouchInput touchInput;

    /// <summary>Rotation, height and distance: what the fingers ask for, and what follows that with inertia.</summary>
    Vector3 axis, targetAxis;

    bool isTouched, isEnabled;

    public OceanCamera OceanCam => field ??= GetComponent<OceanCamera>()!;

    public void OnTouchBegin()
    {
        if (!interactable)
            return;
        isTouched = true;
        // Ends moves begun elsewhere, so that the finger takes over from where the camera is now.
        OceanCam.StopRotate();
        OceanCam.StopHeight();
    }

    public void OnSingleTouchMove(Vector2 deltaPosition)
    {
        if (!interactable)
            return;
        // The minus makes the camera turn against the drag. The value is replaced, not summed, and
        // stays in force until the next move or the end of the touch.
        axis.X = rotationSpeed * -deltaPosition.X * Clock.Delta;
        axis.Y = heightSpeed * -deltaPosition.Y * Clock.Delta;
    }

    public void OnMultiTouchMove(Vector2 touchZero, Vector2 touchOne, float touchDeltaDiff)
    {
        if (interactable)
            axis.Z = disantceSpeed * -touchDeltaDiff * Clock.Delta;
    }

    /// <summary>
    /// Doesn't ask for interactable, so a touch that ends while input is off is still noted as
    /// over.
    /// </summary>
    public void OnTouchEnd()
    {
        isTouched = false;
        axis = Vector3.Zero;
    }

    public void UpdateOceanCam()
    {
        // With an inertia of 3 and a frame of 0.02 s, 6% of the gap closes per call. The clamp
        // keeps a long frame from overshooting.
        targetAxis = Vector3.Lerp(targetAxis, axis, Math.Clamp(inertia * Clock.Delta, 0, 1));
        // Limits the change, not the height: at 2.8 with a maximum of 3, at most 0.2 is left. As
        // the result is stored back, no speed builds up against the limit.
        targetAxis.Y = Math.Clamp(targetAxis.Y, heightRange.min - OceanCam.Height, heightRange.max - OceanCam.Height);
        targetAxis.Z = Math.Clamp(targetAxis.Z, distanceRange.min - OceanCam.Distance, distanceRange.max - OceanCam.Distance);
        // Hands the running move's own duration and curve back, so a turn in progress keeps its
        // timing; with none running the duration is 0 and the change applies at once.
        OceanCam.MoveRotationByRelative(targetAxis.X, OceanCam.GetRotateDuration(), OceanCam.GetRotateEase(), false);
        OceanCam.SetHeightByRelative(targetAxis.Y);
        OceanCam.SetDistanceByRelative(targetAxis.Z);
    }

    protected override void Awake()
    {
        touchInput.onTouchBegin.Add(OnTouchBegin);
        touchInput.onSingleTouchMove.Add(OnSingleTouchMove);
        touchInput.onMultiTouchMove.Add(move => OnMultiTouchMove(move.first, move.second, move.touchDelta));
        touchInput.onTouchEnd.Add(OnTouchEnd);
    }

    protected override void Update()
    {
        // Stays off until the first touch, so the camera can be moved from elsewhere before. Once
        // on, it outlasts the touch for the run-out and ends only when interactable is switched
        // off.
        isEnabled = interactable && (isEnabled || isTouched);
        if (!interactable)
            axis = targetAxis = Vector3.Zero;
        if (isEnabled)
            UpdateOceanCam();
    }
}
