/*
 * Adds to the machine's data for a spin whether any reel expands, which ExpandingPay asks before
 * it does anything.
 */
namespace SlotGame.Machine.S1075;

/// <summary>Knows whether the last spin expands any reel.</summary>
public sealed class SlotMachineInfo1075(int reelColumn, int reelRow, SlotOrientationType orientation, JackpotWinType jackpotWinType)
    : SlotMachineInfo(reelColumn, reelRow, orientation, jackpotWinType)
{
    /// <summary>Where the reels' flags stand among the extras.</summary>
    public static readonly int[] EXPAND_REEL_INDICES = [1, 2, 3, 4, 5];

    public bool IsExpandPay { get; private set; }

    public override void SetData(SpinData spinData, int machineCount, int reelColumn, int reelRow, bool includeFeatureToLineWin)
    {
        base.SetData(spinData, machineCount, reelColumn, reelRow, includeFeatureToLineWin);
        // Judged after the base has taken in the spin, since the flags are read from the inherited
        // extras.
        IsExpandPay = JudgementExpandPay();
    }

    /// <summary>
    /// An index beyond the end gives 0, so extras that are too short mean no expansion.
    /// </summary>
    bool JudgementExpandPay() => EXPAND_REEL_INDICES.Any(index => extras.ElementAtOrDefault(index) == 1);
}
