namespace SlotGame.Machine.S1045;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Also locks the gauge while the bet is too low for it.</summary>
public sealed class SlotUI1045 : FreeRespinDisplay
{
    const string BET_LOCK = "lock", BET_UNLOCK = "unlock";

    [Plays(BET_LOCK, BET_UNLOCK)] public Animator epicgaugelockAnimator;
    public SoundPlayer lockSound;

    protected override int[] FREESPIN_COUNT { get; } = [8, 12, 20];

    /// <summary>The lock has been away with the gauge, and has forgotten its state.</summary>
    public void RestoreLockFreespinEnd() => InitLock();

    protected override void OnSlotMachineStart()
    {
        base.OnSlotMachineStart();
        InitLock();
    }

    protected override void OnTotalBetChange(long totalBet)
    {
        int before = currentBetIndex;
        base.OnTotalBetChange(totalBet);
        if (currentBetIndex < before && IsLock())
            Turn(BET_UNLOCK, BET_LOCK, lockSound);
        else if (currentBetIndex > before && !IsLock())
            Turn(BET_LOCK, BET_UNLOCK, unlockSound);
    }

    void InitLock()
    {
        if (IsLock())
            epicgaugelockAnimator.SetTrigger(BET_LOCK);
    }

    void Turn(string from, string to, SoundPlayer sound)
    {
        epicgaugelockAnimator.ResetTrigger(from);
        epicgaugelockAnimator.SetTrigger(to);
        sound.Play();
    }
}
