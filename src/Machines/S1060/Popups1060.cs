/*
 * Holds popups for free spins, for added spins and for the flying multiplier. SetData and
 * Initialize take the popup's data and start the matching clip. For the multiplier,
 * MoveMultiEffect then sends the effect on its way and has the popup close at the end.
 */
namespace SlotGame.Machine.S1060;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Popup;

public sealed class FreeSpin1060 : FreeSpinPopup;

/// <summary>Tells that spins are added, and whether the multiplier rises with them.</summary>
public sealed class Retrigger1060 : FeaturePopup
{
    public const string MULTI_TRIGGER_NAME = "SpinMulti", MAX_MULTI_TRIGGER_NAME = "Spin";

    [Plays(MULTI_TRIGGER_NAME, MAX_MULTI_TRIGGER_NAME)] public Animator ani;

    public void SetData(bool isMaxMulti) => ani.SetTrigger(isMaxMulti ? MAX_MULTI_TRIGGER_NAME : MULTI_TRIGGER_NAME);
}

/// <summary>Carries the multiplier from its rung to the win, and closes there.</summary>
public sealed class Multiple1060 : KenoMultiplePopup
{
    public const string MULTI_INT_NAME = "Multiple", TRAIL_TRIGGER_NAME = "Trail";

    [Plays(MULTI_INT_NAME, TRAIL_TRIGGER_NAME)] public Animator multiAni;
    public CurveMovement multiEffect;

    public override void Initialize(long multiple)
    {
        base.Initialize(multiple);
        // The number is set before the trigger, so it is in place when the trail clip starts.
        multiAni.SetInt(MULTI_INT_NAME, (int)multiple);
        multiAni.SetTrigger(TRAIL_TRIGGER_NAME);
    }

    public void MoveMultiEffect(Vector3 startPos, Vector3 endPos)
    {
        // Only x and y come from the start position; the effect keeps its own depth.
        multiEffect.Transform.Position = startPos with { Z = multiEffect.Transform.Position.Z };
        // Close is handed on as the callback of the move, so the popup stays open during the
        // flight.
        multiEffect.Move(endPos, Close);
    }
}
