namespace SlotGame.Machine.S1062;

using Pelmora.Engine;

public sealed class CandyPot1062 : Component
{
    public const string STEP_POT_INT_NAME = "Step";

    [Plays(STEP_POT_INT_NAME, "Idle", "Upgrade", "Save", "Hit", "Fake")] public Animator animator;

    public void SetPot(int step) => Show(step, "Idle");

    public void UpgradePot(int step) => Show(step, "Upgrade");

    public void SavePot() => animator.SetTrigger("Save");

    public void HitPot() => animator.SetTrigger("Hit");

    public void FakePot() => animator.SetTrigger("Fake");

    void Show(int step, string trigger)
    {
        animator.SetInt(STEP_POT_INT_NAME, step);
        animator.SetTrigger(trigger);
    }
}
