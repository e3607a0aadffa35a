/*
 * Turns the raw extras into bonus points, wheel wedges, an average bet and one RespinInfo per
 * cell. Initialize must run first, since it fetches the machine and its info. After that
 * ExtraInfoUpdate rereads the extras, and OnChangeFeatureState sets the feature that decides how
 * cells are looked up and which grid is tested for being full. The jackpot queue has its own
 * cycle: SetOverlapLinkJackpotList fills it and GetOverlapLinkJackpot empties it. The static
 * FindFault checks an array without needing an instance.
 */
namespace SlotGame.Machine.S1052;

using Pelmora.Contract;
using Pelmora.Engine;
using FeatureKind = SlotMachine1052.FeatureKind;

/// <summary>The one reader of the machine's extras. Its records are made anew with every array.</summary>
public sealed class ExtraInfo1052 : Component
{
    /// <summary>
    /// In both lists the entry at i has LinkIndex i; GetLinkInfo and ExceptUpdateFullLink count on
    /// that order.
    /// </summary>
    readonly List<RespinInfo> baseRespinInfos = [], linkRespinInfos = [];
    readonly Dictionary<int, Queue<long>> jackpotQueue = [];
    readonly List<int> restoreSymbols = [];
    readonly WedgeInfo[][] wildWedgeInfos = [.. Sheet1052.Patterns.Select(pattern => pattern.Select(cell => new WedgeInfo(cell.Reel, cell.Row)).ToArray())];
    SlotMachine1052 slotMachine;
    SlotMachineInfo info;
    FeatureKind currentFeature;

    public int PrevBonusPoint { get; set; }
    public int CurrentBonusPoint { get; set; }
    public int SuperFreeBonusPoint { get; set; }
    /// <summary>
    /// Both wheel indexes count from 0, with -1 while no wedge is chosen.
    /// </summary>
    public int WheelInnerIndex { get; set; }
    public int WheelOuterIndex { get; set; }
    /// <summary>
    /// Lasts until the next UpdateRespinInfo clears it.
    /// </summary>
    public bool IsLinkNextFree { get; set; }
    public long AvarageBet { get; set; }

    public IReadOnlyList<int> RestoreSymbols => restoreSymbols;

    public bool IsBonusPointIncreased => PrevBonusPoint < CurrentBonusPoint;

    /// <summary>
    /// Either the points have reached a goal above 0, or they are 0 while the grid has the super
    /// size. With a goal of 50, 50 points qualify and 49 don't. Before Initialize info is null, and
    /// the second test then fails.
    /// </summary>
    public bool IsSuperFreeFeature =>
        SuperFreeBonusPoint > 0 && CurrentBonusPoint >= SuperFreeBonusPoint || CurrentBonusPoint == 0 && info?.GetSyms()?.Length == Sheet1052.SuperCells;

    /// <summary>Why these extras can't be shown, or null.</summary>
    public static string? FindFault(long[]? extras)
    {
        if (extras is null || extras.Length < Sheet1052.Restore.End)
            return "too few extras";
        // 0 means no wedge and 1 to 8 name one; UpdateBonusPoints turns them into -1 and 0 to 7.
        if (Sheet1052.InnerWheel.In(extras) is < 0 or > 8 || Sheet1052.OuterWheel.In(extras) is < 0 or > 8)
            return "no such wedge";
        // The comparison with the cast refuses ids too large for an int, because SetRestoreSymbol
        // casts them without another check.
        if (Sheet1052.Restore.AllIn(extras).Any(id => id != (int)id || Sheet1052.Sheet.FindSymbol((int)id) is null))
            return "an unknown symbol to restore";
        // A pay may equal WheelPay but not lie below it, while a wheel's own value must lie above
        // it.
        bool isUnknown = Sheet1052.BasePays.AllIn(extras).Concat(Sheet1052.LinkPays.AllIn(extras)).Any(pay => pay < Sheet1052.WheelPay)
            || Sheet1052.LinkWheels.AllIn(extras).Any(wheel => wheel <= Sheet1052.WheelPay);
        return isUnknown ? "no such jackpot" : null;
    }

    public void Initialize()
    {
        slotMachine = GetComponent<SlotMachine1052>()!;
        info = slotMachine.Info;
        // UpdateBonusPoints takes -1 as points not read yet, so this has to come before
        // ExtraInfoUpdate.
        PrevBonusPoint = WheelInnerIndex = WheelOuterIndex = -1;
        ExtraInfoUpdate();
    }

    public void ExtraInfoUpdate()
    {
        UpdateBonusPoints();
        UpdateRespinInfo();
        UpdateAvarageBet();
    }

    /// <summary>
    /// Cells already read aren't rebuilt here; the new feature affects their full-grid test only at
    /// the next ExtraInfoUpdate.
    /// </summary>
    public void OnChangeFeatureState(FeatureKind kind)
    {
        currentFeature = kind;
        SetRestoreSymbol();
    }

    public void ClearBonusPoints()
    {
        CurrentBonusPoint = 0;
        ResetWheelIndex();
    }

    public void ResetWheelIndex() => WheelInnerIndex = WheelOuterIndex = -1;

    public void SetLinkNextFreeFlag() => IsLinkNextFree = true;

    public int GetRemainRespinCount() => info.LinkRespinRemainCount;

    /// <param name="reelIndex">In a link, the cell.</param>
    public RespinInfo? GetRespinInfo(int reelIndex, int mainSymbolIndex) => currentFeature switch
    {
        FeatureKind.Link or FeatureKind.SuperLink => GetLinkInfo(reelIndex),
        FeatureKind.Free or FeatureKind.SuperFree => GetFreeInfo(reelIndex, mainSymbolIndex, currentFeature == FeatureKind.SuperFree),
        _ => GetBaseInfo(reelIndex, mainSymbolIndex),
    };

    public RespinInfo? GetBaseInfo(int reelIndex, int mainSymbolIndex) => baseRespinInfos.Find(cell => cell.MatchedRespinInfo(reelIndex, mainSymbolIndex));

    /// <summary>Three rows lie on the upper three of the four.</summary>
    public RespinInfo? GetFreeInfo(int reelIndex, int mainSymbolIndex, bool isSuper) =>
        linkRespinInfos.Find(cell => cell.MatchedRespinInfo(reelIndex, mainSymbolIndex + (isSuper ? 0 : 1)));

    /// <summary>
    /// Falls back to the base cell when the link list has no such index, and gives null when
    /// neither list has it.
    /// </summary>
    public RespinInfo? GetLinkInfo(int linkIndex) => linkRespinInfos.ElementAtOrDefault(linkIndex) ?? baseRespinInfos.ElementAtOrDefault(linkIndex);

    /// <summary>
    /// Queues the coins by their negative pay value, in cell order. Two cells that pay -5 with 100
    /// and 200 coins make GetOverlapLinkJackpot(-5) return 100, then 200, then 0.
    /// </summary>
    public void SetOverlapLinkJackpotList()
    {
        jackpotQueue.Clear();
        foreach (IGrouping<long, RespinInfo> cells in linkRespinInfos.Where(cell => cell.PayValue < 0).GroupBy(cell => cell.PayValue))
            jackpotQueue[(int)cells.Key] = new(cells.Select(cell => cell.JackpotValue));
    }

    /// <summary>
    /// Each call uses up one entry, so asking twice for the same jackpot gives different coins.
    /// </summary>
    public long GetOverlapLinkJackpot(int jackpotIndex) => jackpotQueue.TryGetValue(jackpotIndex, out Queue<long>? queue) && queue.TryDequeue(out long coins) ? coins : 0;

    /// <summary>The most that the link wins of each grade.</summary>
    public long[] GetJackpotList(int length) => [.. Enumerable.Range(1, length).Select(type => linkRespinInfos
        .Where(cell => cell.PayValue < 0 && (cell.PayValue == -type || cell.WheelValue == -type)).Select(cell => cell.JackpotValue).DefaultIfEmpty().Max())];

    /// <summary>
    /// An outer index of -1 is outside the array and gives an empty list, so no cell combines with
    /// a wild.
    /// </summary>
    public IReadOnlyList<WedgeInfo> GetCurrentWedgeInfo() => wildWedgeInfos.ElementAtOrDefault(WheelOuterIndex) ?? [];

    /// <summary>
    /// In the super link reelIndex is a cell number, so the wedge's reel and row are turned into
    /// one before comparing, and mainSymbolIndex is ignored.
    /// </summary>
    public bool IsLinkSymbolCombineWild(int reelIndex, int mainSymbolIndex) => GetCurrentWedgeInfo().Any(wedge =>
        currentFeature == FeatureKind.SuperLink ? reelIndex == Sheet1052.CellOf(wedge.reelIndex, wedge.mainIndex) : wedge == new WedgeInfo(reelIndex, mainSymbolIndex));

    void UpdateBonusPoints()
    {
        int points = (int)Sheet1052.Points.In(info.extras);
        // The first read sets both counts alike, so entering shows no increase. Entering with 12
        // points gives 12 and 12; an update to 15 then gives 12 and 15.
        PrevBonusPoint = PrevBonusPoint == -1 ? points : CurrentBonusPoint;
        CurrentBonusPoint = points;
        SuperFreeBonusPoint = (int)Sheet1052.PointGoal.In(info.extras);
        // An extra of 3 becomes index 2. An extra of 0 becomes -1, except in the super features,
        // where the known index stays.
        WheelInnerIndex = Wedge(Sheet1052.InnerWheel, WheelInnerIndex);
        WheelOuterIndex = Wedge(Sheet1052.OuterWheel, WheelOuterIndex);

        // The wheel's choice outlasts records of the super features that don't repeat it.
        int Wedge(ExtraSlot slot, int known) =>
            slot.In(info.extras) == 0 && currentFeature is FeatureKind.SuperFree or FeatureKind.SuperLink ? known : (int)slot.In(info.extras) - 1;
    }

    void UpdateRespinInfo()
    {
        List<long> extras = info.extras;
        IsLinkNextFree = false;
        baseRespinInfos.Clear();
        linkRespinInfos.Clear();
        for (int i = 0; i < Sheet1052.Cells; i++)
            baseRespinInfos.Add(new(i, Sheet1052.Rows, (int)Sheet1052.Badges.In(extras, i), Sheet1052.BasePays.In(extras, i), 0, 0));
        for (int i = 0; i < Sheet1052.SuperCells; i++)
            linkRespinInfos.Add(new(i, Sheet1052.SuperRows, 0, Sheet1052.LinkPays.In(extras, i), Sheet1052.LinkJackpots.In(extras, i), Sheet1052.LinkWheels.In(extras, i)));
        // The link features count over an empty list, so they get 0 and stop at the test below.
        // The others go on only when every cell of their grid has a pay.
        List<RespinInfo> counted = currentFeature switch { FeatureKind.Normal => baseRespinInfos, FeatureKind.Free or FeatureKind.SuperFree => linkRespinInfos, _ => [] };
        if (counted.Count(cell => cell.PayValue != 0) != (currentFeature == FeatureKind.SuperFree ? Sheet1052.SuperCells : Sheet1052.Cells))
            return;
        slotMachine.AllLinkAppear();
        ExceptUpdateFullLink();
    }

    /// <summary>
    /// In the base game the link cells take over the pays of the base cells with the same index.
    /// Their jackpot and wheel values stay as read from the extras.
    /// </summary>
    void ExceptUpdateFullLink()
    {
        if (currentFeature == FeatureKind.Normal)
            foreach (RespinInfo cell in baseRespinInfos)
                linkRespinInfos[cell.LinkIndex] = linkRespinInfos[cell.LinkIndex] with { PayValue = cell.PayValue };
    }

    void UpdateAvarageBet()
    {
        // Whole division drops the rest: 1000 over 3 bets gives 333. When the sum or the count
        // isn't positive, the last average stays.
        if (Sheet1052.BetSum.In(info.extras) is > 0 and long sum && Sheet1052.BetCount.In(info.extras) is > 0 and long count)
            AvarageBet = sum / count;
    }

    void SetRestoreSymbol()
    {
        // At the end of the link's respins the list from before is kept rather than read again.
        if (info.IsLinkRespinEnd)
            return;
        restoreSymbols.Clear();
        // The list ends at the first 0: 7, 9, 0, 4 gives 7 and 9.
        restoreSymbols.AddRange(Sheet1052.Restore.AllIn(info.extras).TakeWhile(id => id != 0).Select(id => (int)id));
    }

    /// <summary>A wild cell of a pattern, with rows counted from the bottom.</summary>
    public readonly record struct WedgeInfo(int reelIndex, int mainIndex);

    /// <param name="PayValue">Coins, a jackpot type, or 0 for a cell without a link symbol.</param>
    public sealed record RespinInfo(int LinkIndex, int Rows, int BedgeCount, long PayValue, long JackpotValue, long WheelValue)
    {
        public int ReelIndex => LinkIndex % Sheet1052.Columns;

        /// <summary>
        /// Cells are numbered row by row from the top, but rows count from the bottom. With three
        /// rows the first row of cells gets 2 and the last gets 0.
        /// </summary>
        public int MainSymbolIndex => Rows - 1 - LinkIndex / Sheet1052.Columns;

        public bool MatchedRespinInfo(int reelIndex, int mainSymbolIndex) => ReelIndex == reelIndex && MainSymbolIndex == mainSymbolIndex;

        public override string ToString() =>
            $"Reel {ReelIndex} Main {MainSymbolIndex} Link {LinkIndex} Count {BedgeCount} Pay {PayValue} Jackpot {JackpotValue} Wheel {WheelValue}";
    }
}
