/*
 * Drives the candy pot's animator: a new step goes through Show with either the idle or the
 * upgrade trigger, while the save, hit and fake triggers leave the step as last set.
 */
namespace SlotGame.Machine.S1062;

using Pelmora.Engine;

public sealed class CandyPot1062 : Component
{
    public const string STEP_POT_INT_NAME = "Step";
    public const string IDLE_POT_TRIGGER_NAME = "Idle", UPGRADE_POT_TRIGGER_NAME = "Upgrade", SAVE_POT_TRIGGER_NAME = "Save", HIT_POT_TRIGGER_NAME = "Hit", FAKE_POT_TRIGGER_NAME = "Fake";

    [Plays(STEP_POT_INT_NAME, IDLE_POT_TRIGGER_NAME, UPGRADE_POT_TRIGGER_NAME, SAVE_POT_TRIGGER_NAME, HIT_POT_TRIGGER_NAME, FAKE_POT_TRIGGER_NAME)]
    public Animator animator;

    public void SetPot(int step) => Show(step, IDLE_POT_TRIGGER_NAME);

    public void UpgradePot(int step) => Show(step, UPGRADE_POT_TRIGGER_NAME);

    public void SavePot() => animator.SetTrigger(SAVE_POT_TRIGGER_NAME);

    public void HitPot() => animator.SetTrigger(HIT_POT_TRIGGER_NAME);

    public void FakePot() => animator.SetTrigger(FAKE_POT_TRIGGER_NAME);

    void Show(int step, string trigger)
    {
        // The step goes in before the trigger, so that a transition which reads both finds the new
        // step.
        animator.SetInt(STEP_POT_INT_NAME, step);
        animator.SetTrigger(trigger);
    }
}
