namespace SlotGame.Machine.S1062;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The sugar that whirls around a whole sweet. The sweet's looks tell it when.</summary>
public sealed class MatchSymbol1062 : Component
{
    public const string IDLE_TRIGGER = "Idle", HIT_TRIGGER = "Hit";

    [Plays(IDLE_TRIGGER, HIT_TRIGGER)] public Animator animator;
    public Transform root;

    public void SetIdle() => animator.SetTrigger(IDLE_TRIGGER);

    public void SetHit() => animator.SetTrigger(HIT_TRIGGER);

    public void SetParent(Transform parent) => root.SetParent(parent, true);

    public void SetPosition() => root.LocalPosition = Vector3.Zero;
}
