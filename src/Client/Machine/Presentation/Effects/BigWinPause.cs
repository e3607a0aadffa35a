namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>
/// Lets the symbols of a big win or a jackpot be seen before its popup covers them. What a feature has won was seen already, and a link has
/// added it up, so that popup comes at once.
/// </summary>
public sealed class BigWinPause : Component
{
    /// <summary>0 leaves it to the machine.</summary>
    public float bigWin;

    /// <summary>0 leaves it to the machine.</summary>
    public float jackpot;

    void OnSlotMachineAwake()
    {
        SlotMachine machine = GetComponentInParent<SlotMachine>()!;
        machine.OnStateChange.Add(state =>
        {
            if (bigWin > 0)
                machine.bigwinHitDelayTime = state == SlotMachineState.HIT_BIGWIN && machine.CurrentReelMode != ReelMode.LinkRespin ? bigWin : 0;
            if (jackpot > 0)
                machine.jackpotHitDelayTime = state == SlotMachineState.HIT_JACKPOT ? jackpot : 0;
        });
    }
}
