namespace SlotGame.Machine.S1054;

using Pelmora.Contract;

/// <summary>Free spins count as ended as soon as a link that has waited for them is due.</summary>
public sealed class SlotMachineInfo1054(int reelColumn, int reelRow, SlotOrientationType slotOrientationType, JackpotWinType jackpotWinType)
    : SlotMachineInfo(reelColumn, reelRow, slotOrientationType, jackpotWinType)
{
    public bool IsFrameholdFeature { get; set; }

    public bool IsTodoLinkFreespinEnd { get; set; }

    /// <summary>-1 beyond the end.</summary>
    public long GetExtra(int index) => IsValidExtra(index) ? GetExtraValue(index) : -1;

    public int[] GetBaseSyms(int startIndex, int listSize) => [.. Enumerable.Range(startIndex, listSize).Select(index => (int)GetExtra(index))];

    public void ExtSetSyms(int[]? syms) => SetSyms(syms, null);

    /// <summary>The reels show what lies under the frames.</summary>
    public void SetupExtSyms() => ExtSetSyms(GetBaseSyms(Sheet1054.BaseGrid.Index, Sheet1054.BaseGrid.Length));

    public override void SetExtras(long[]? data)
    {
        base.SetExtras(data);
        IsFrameholdFeature = !IsLinkRespin && !IsLinkRespinEnd && (IsFreespin || IsFreespinEnd || GetExtra(Sheet1054.SpinCount.Index) == Sheet1054.FrameSpin);
    }

    /// <summary>Free spins that start together with a link don't wait for it.</summary>
    public override void SetFreespins(bool freeStart, int freeRemained, int freeTotal, bool isRespin, bool isLinkRespin)
    {
        base.SetFreespins(freeStart, freeRemained, freeTotal, isRespin, isLinkRespin && !(freeStart && freeRemained == freeTotal));
        IsTodoLinkFreespinEnd = GetExtra(Sheet1054.LinkIsDue.Index) == 1;
        IsFreespinEnd |= IsTodoLinkFreespinEnd;
        IsFreespin &= !IsTodoLinkFreespinEnd;
    }
}
