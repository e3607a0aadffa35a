namespace SlotGame.Machine.S1064;

using Pelmora.Engine;

/// <summary>Lets the machine's animations tell the jackpots' plates which arrangement has come.</summary>
public sealed class JackpotHUD1064 : Component
{
    [Plays("Idle", "Free", "Pick")] public Animator animator;

    public void OnAnimatorStateNormal() => animator.SetTrigger("Idle");

    public void OnAnimatorStateFree() => animator.SetTrigger("Free");

    public void OnAnimatorStatePick() => animator.SetTrigger("Pick");
}
