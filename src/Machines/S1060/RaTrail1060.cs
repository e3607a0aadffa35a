/*
 * Drives the animations of one sun sprite: Appear puts it on a spot, StartTrail sends it flying,
 * Disappear plays its closing. Appear must come first, since it sets the place the flight leaves
 * from.
 */
namespace SlotGame.Machine.S1060;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The sun on the last drawn number, which flies to the ladder when it raises the multiplier.</summary>
public sealed class RaTrail1060 : Component
{
    public const string RA_TRAIL_TRIGGER_NAME = "Trail", RA_HIT_TRIGGER_NAME = "Hit", RA_NO_HIT_TRIGGER_NAME = "NoHit", RA_DISAPPEAR_TRIGGER_NAME = "Close";

    public CurveMovement curveMovement;
    [Plays(RA_TRAIL_TRIGGER_NAME, RA_HIT_TRIGGER_NAME, RA_NO_HIT_TRIGGER_NAME, RA_DISAPPEAR_TRIGGER_NAME)] public Animator ani;
    public Transform trans;

    public void Appear(Vector2 pos, bool hit)
    {
        trans.Position = new Vector3(pos, trans.Position.Z);
        // Copies come from a pool, so the offset left by an earlier flight is cleared before the
        // sun shows again.
        curveMovement.Transform.LocalPosition = Vector3.Zero;
        ani.SetTrigger(hit ? RA_HIT_TRIGGER_NAME : RA_NO_HIT_TRIGGER_NAME);
    }

    public void StartTrail(Vector3 pos, Action callback)
    {
        curveMovement.Move(pos, callback);
        ani.SetTrigger(RA_TRAIL_TRIGGER_NAME);
    }

    public void Disappear() => ani.SetTrigger(RA_DISAPPEAR_TRIGGER_NAME);
}
