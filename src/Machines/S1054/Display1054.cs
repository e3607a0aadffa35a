namespace SlotGame.Machine.S1054;

using Pelmora.Engine;

/// <summary>A board beside the reels that comes and goes with the slot type.</summary>
public abstract class Display1054 : Component
{
    public const string ANIM_TRIGGER_APPEAR = "Appear", ANIM_TRIGGER_DISAPPEAR = "Disappear";

    [Plays(ANIM_TRIGGER_APPEAR, ANIM_TRIGGER_DISAPPEAR)] public Animator animator;
    public bool isAppear = true;

    public void Show(bool isShown)
    {
        if (isShown == isAppear)
            return;
        isAppear = isShown;
        animator.ResetAllTriggers();
        animator.SetTrigger(isShown ? ANIM_TRIGGER_APPEAR : ANIM_TRIGGER_DISAPPEAR);
    }

    /// <summary>No effect brings back a board that has gone.</summary>
    protected void TriggerAnimator(string trigger)
    {
        if (isAppear)
            animator.SetTrigger(trigger);
    }
}
