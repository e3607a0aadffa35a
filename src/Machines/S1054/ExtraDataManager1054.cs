/*
 * Gives names to the numbered extras of the slot machine, read from a snapshot. OnSlotMachineAwake
 * finds the machine and listens to its states; on ENTER and SPIN_PRESTOP, while autoUpdate is on,
 * SetupExtras copies the extras into values, which the properties read. Between those moments the
 * properties stay as they are, even if the machine's own extras move on. FindFault stands apart:
 * it checks a raw array and touches no state.
 */
namespace SlotGame.Machine.S1054;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>The extras under their names, as they were when the reels last began to stop or the bet changed.</summary>
public sealed class ExtraDataManager1054 : Component
{
    /// <summary>
    /// While false, the snapshot changes only when SetupExtras is called directly.
    /// </summary>
    public bool autoUpdate = true;

    /// <summary>
    /// Refilled in place, so a caller that keeps one of these lists sees it change with a later
    /// snapshot.
    /// </summary>
    public readonly List<SymbolPosition> normalFrameHoldPositionList = [], freespinFrameHoldPositionList = [], mysteryPositionList = [];

    SlotMachineInfo1054 info;
    long[] values = [];

    public long SpinCount => Read(Sheet1054.SpinCount);

    public long FrameHoldCount => Read(Sheet1054.FrameCount);

    public long AddedLinkSymbolCount => Read(Sheet1054.AddedCoins);

    public long TotalLinkspinCoins => Read(Sheet1054.LinkSum);

    public long NormalFrameHoldPosition => Read(Sheet1054.BaseFrames);

    public long FreespinFrameHoldPosition => Read(Sheet1054.FreeFrames);

    /// <summary>
    /// Capped at SuperEntry, so a higher count reads the same as the one that just reaches it.
    /// </summary>
    public long FreespinEntryCount => Math.Min(Read(Sheet1054.Entries), Sheet1054.SuperEntry);

    public long SuperFreespinMultiple => Read(Sheet1054.Multiple);

    public long MysteryPosition => Read(Sheet1054.MysteryFrames);

    public long SuperBonusGauge => Read(Sheet1054.Clovers);

    public long SuperBonusTotalGauge => Read(Sheet1054.CloverGoal);

    public long AverageBet => Read(Sheet1054.AverageBet);

    public long CurrentNormalspinCount => Read(Sheet1054.CurrentCount);

    public long CurrentTotalBet => Read(Sheet1054.CurrentBet);

    public long AccumulateAverageBet => Read(Sheet1054.BetSum);

    public bool IsTodoLinkFreespinEndTrigger => Read(Sheet1054.LinkIsDue) == 1;

    public long[] framespinResultAtNormal => Sheet1054.BaseResults.AllIn(values);

    public long[] framespinResultAtFreespin => Sheet1054.FreeResults.AllIn(values);

    /// <summary>-1 for each cell that the link holds.</summary>
    public long[] appearedLinkSymbolList => Sheet1054.HeldCells.AllIn(values);

    public long[] frameReelsRawData => Sheet1054.FrameStrip.AllIn(values);

    public long[] dpCoinsBySymbol { get; private set; } = [];

    /// <summary>
    /// Returns null when the extras pass, or else the first fault found.
    /// </summary>
    public static string? FindFault(long[]? extras)
    {
        // Checked first, because the slots read below need an array that reaches FrameStrip.End.
        if (extras is null || extras.Length < Sheet1054.FrameStrip.End)
            return "too few extras";
        if (Sheet1054.Multiple.In(extras) is < 0 or > Sheet1054.TopMultiple)
            return "no such multiplier";
        int[] strip = [.. Sheet1054.Unpack(Sheet1054.FrameStrip.AllIn(extras))];
        // A 0 passes in the frame results without a lookup; FrameholdFeature1054 stops such a cell
        // at a random place.
        bool areFramesKnown = strip.Length > 0 && Sheet1054.BaseResults.AllIn(extras).Concat(Sheet1054.FreeResults.AllIn(extras)).All(id => id == 0 || IsKnown(id));
        return areFramesKnown && strip.All(id => IsKnown(id)) && Sheet1054.BaseGrid.AllIn(extras).All(IsKnown) ? null : "an unknown symbol in or under the frames";

        // The cast drops the high bits, so without the comparison 4294967297 would be looked up as
        // symbol 1.
        static bool IsKnown(long id) => id == (int)id && Sheet1054.Sheet.FindSymbol((int)id) is not null;
    }

    /// <summary>
    /// Asks the machine directly, so it can be ahead of FrameHoldCount, which comes from the
    /// snapshot.
    /// </summary>
    public long GetFrameHoldCount() => info.GetExtra(Sheet1054.FrameCount.Index);

    public long GetBaseSpinCount() => info.GetExtra(Sheet1054.SpinCount.Index);

    public void SetupExtras()
    {
        values = [.. Enumerable.Range(0, Sheet1054.FrameStrip.End).Select(info.GetExtra)];
        dpCoinsBySymbol = Sheet1054.CoinValues.AllIn(values);
        ReadMask(NormalFrameHoldPosition, normalFrameHoldPositionList);
        ReadMask(FreespinFrameHoldPosition, freespinFrameHoldPositionList);
        ReadMask(MysteryPosition, mysteryPositionList);
    }

    long Read(ExtraSlot slot) => slot.In(values);

    void ReadMask(long mask, List<SymbolPosition> positions)
    {
        // -1 leaves the positions of the last mask in place; any other mask replaces them.
        if (mask == -1)
            return;
        positions.Clear();
        positions.AddRange(SlotMachineUtils.ConvertBinaryPosAsSymbolPos(Sheet1054.Columns, Sheet1054.Rows, (int)mask));
    }

    void OnSlotMachineAwake()
    {
        SlotMachine machine = GetComponentInParent<SlotMachine>()!;
        info = (SlotMachineInfo1054)machine.Info;
        machine.OnStateChange.Add(OnStateChangeHandler);
    }

    void OnStateChangeHandler(string state)
    {
        if (autoUpdate && state is SlotMachineState.ENTER or SlotMachineState.SPIN_PRESTOP)
            SetupExtras();
    }
}
