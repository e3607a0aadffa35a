namespace SlotGame.Machine;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Tells on a lock which bet opens it, for machines that are told so in their extras.</summary>
public sealed class UnlockBetLabel : Component
{
    /// <summary>Where the index of that bet stands.</summary>
    public int extraIndex;
    public Text text;

    /// <summary>Follows the bet, where the machine's own code doesn't play it.</summary>
    [Plays("lock", "unlock")] public Animator? animator;

    SlotMachineInfo info;
    int unlockIndex;
    bool isLocked;

    void OnSlotMachineStart()
    {
        SlotMachine machine = GetComponentInParent<SlotMachine>()!;
        info = machine.Info;
        unlockIndex = info.IsValidExtra(extraIndex) ? (int)Math.Clamp(info.GetExtraValue(extraIndex), 0, info.GetTotalBetCount() - 1) : 0;
        text.SetNumber(info.GetTotalBet(unlockIndex), true);
        machine.OnTotalBetChange.Add(_ => Follow());
        Follow();
    }

    void Follow()
    {
        bool isBetTooLow = info.TotalBetIndex < unlockIndex;
        if (isBetTooLow == isLocked)
            return;
        isLocked = isBetTooLow;
        animator.OrNull()?.SetTrigger(isLocked ? "lock" : "unlock");
    }
}
