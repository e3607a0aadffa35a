/*
 * Turns the flat extras of the last record into symbols, pays, modes and counters that the rest of
 * the machine asks for. FindFault checks length, candy positions, features and symbol ids, and
 * returns a text on the first fault or null. The readers look at Info.extras anew on each call, so
 * their answers change as soon as a new record arrives. Many of them also depend on slotMode and
 * exSlotMode, which choose between the base grid and the free grid.
 */
namespace SlotGame.Machine.S1062;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1062;

/// <summary>What the last record tells about the two grids of candies and the small games.</summary>
partial class SlotMachine1062
{
    /// <summary>
    /// Compared with the feature of each win, so these must match the ids in the record.
    /// </summary>
    const int NORMAL_PAY_FEATURE_ID = 0, CANDY_FREE_PAY_FEATURE_ID = 1, SPIN_MATCH_PAY_FEATURE_ID = 2, MAJOR_WIN_PAY_FEATURE_ID = 3;

    /// <summary>Also while a small game interrupts free games.</summary>
    bool UsesFreeGrid => IsNowFreeGame() || IsMiniGame(slotMode) && IsFreeGame(exSlotMode);

    /// <summary>
    /// Modes are recorded as symbol ids. The free test comes first because a whole group of ids
    /// stands for Free; unknown values become Normal, and Scatter is never returned.
    /// </summary>
    public static SlotMode GetSlotMode(long gameMode) => gameMode switch
    {
        _ when IsFree(gameMode) => SlotMode.Free,
        SpinMatch => SlotMode.SpinMatch,
        CollectWin => SlotMode.CollectWin,
        UpgradeWin => SlotMode.UpgradeWin,
        MajorWin => SlotMode.MajorWin,
        _ => SlotMode.Normal,
    };

    /// <summary>
    /// The extras are looked at only if the base finds no fault, so a null spinData has to be
    /// reported there.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? FindExtrasFault(spinData!.extras);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? FindExtrasFault(enterData.extras);

    /// <summary>Whoever comes back to a small game may be sent its board.</summary>
    protected override int CountNeededCells(ReelGroup group, int[] grid) => Info is null && grid.Length == BoardCells ? BoardCells : base.CountNeededCells(group, grid);

    static string? FindExtrasFault(long[]? extras)
    {
        // Must stay first, because the checks below read fixed places in the array.
        if (extras is null || extras.Length < Sheet.ExtrasLength)
            return "too few extras";
        // -1 means no candy, so the valid range is -1 to Cells - 1.
        if (BaseCandy.In(extras) is < -1 or >= Cells || FreeCandy.In(extras) is < -1 or >= Cells)
            return "a candy outside of the grid";
        // CheckStartMiniGame needs an index of 0 or more, so a feature without a candy on either
        // grid could never start.
        if (GetSlotMode(NextMode.In(extras)) != SlotMode.Normal && BaseCandy.In(extras) < 0 && FreeCandy.In(extras) < 0)
            return "a feature without its candy";
        // An id of 0 passes as an empty cell; any other must be known to the sheet.
        return BaseIds.AllIn(extras).Concat(FreeIds.AllIn(extras)).Concat(BoardIds.AllIn(extras)).Any(id => id != 0 && Sheet.FindSymbol((int)id) is null) ? "an unknown symbol in the extras" : null;
    }

    /// <summary>
    /// Throws if the id isn't a whole number in text form.
    /// </summary>
    static int IdOf(Symbol symbol) => int.Parse(symbol.id, global::System.Globalization.CultureInfo.InvariantCulture);

    static bool IsNormalSymbol(Symbol symbol) => IdOf(symbol) <= Wild;

    static bool IsCandySymbol(Symbol symbol) => IsCandy(IdOf(symbol));

    static bool IsDirectPaySymbol(Symbol symbol) => IdOf(symbol) is >= FirstDirect and <= LastCandy;

    static bool IsJackpotSymbol(Symbol symbol) => IdOf(symbol) is >= FirstJackpot and < FirstFree;

    static bool IsFreeSymbol(Symbol symbol) => IsFree(IdOf(symbol));

    static bool IsMiniGameSymbol(Symbol symbol) => IsGame(IdOf(symbol));

    int Read(ExtraSlot slot) => (int)slot.In(Info.extras);

    /// <summary>
    /// forceFree wins over forceBase; with neither, the grid follows UsesFreeGrid.
    /// </summary>
    long[] GetSymbolIDList(bool forceBase = false, bool forceFree = false) => (forceFree || !forceBase && UsesFreeGrid ? FreeIds : BaseIds).AllIn(Info.extras);

    /// <summary>
    /// Chooses the grid by the same rule as GetSymbolIDList, so equal indexes mean the same cell.
    /// Negative pays become 0 and can't lower a sum.
    /// </summary>
    long[] GetCandySymbolPayList(bool forceBase = false, bool forceFree = false) =>
        [.. (forceFree || !forceBase && UsesFreeGrid ? FreePays : BasePays).AllIn(Info.extras).Select(pay => Math.Max(0, pay))];

    /// <summary>
    /// An index outside of the list, also a negative one, gives 0.
    /// </summary>
    long GetCandySymbolPay(int index) => GetCandySymbolPayList().ElementAtOrDefault(index);

    long GetCandySymbolPay(Symbol symbol) => GetCandySymbolPay(GetSymbolIndex(symbol));

    long GetCandySymbolAllPay() => GetCandySymbolPayList().Sum();

    /// <summary>
    /// Reads the base grid whatever the mode, because the candy that started the free games lies
    /// there.
    /// </summary>
    long GetCadnyFreeTotalPay(int index) => index < 0 ? 0 : BasePays.In(Info.extras, index);

    /// <summary>
    /// The counts are listed from FirstFree on, so the first free id reads entry 0. Call it only
    /// for free symbols.
    /// </summary>
    int GetCandySymbolFreeNum(Symbol symbol) => (int)FreeCountList.In(Info.extras, IdOf(symbol) - FirstFree);

    List<string> GetLinkSymbolList() => [.. BoardIds.AllIn(Info.extras).Select(id => $"{id}")];

    List<long> GetLinkPayList() => [.. BoardPays.AllIn(Info.extras)];

    int GetCurrentCandyIndex() => Read(UsesFreeGrid ? FreeCandy : BaseCandy);

    int GetPotStep() => Read(PotStep);

    bool IsMistery() => Read(IsMystery) == 1;

    int GetSpinMatchLeftSpinNum() => Read(MatchSpinsLeft);

    SlotMode GetNextSlotMode() => GetSlotMode(Read(NextMode));

    void SetMiniGamePay()
    {
        collectWinMiniGame.SetDirectPay([.. DropPayList.AllIn(Info.extras)]);
        upgradeWinMiniGame.SetDirectPay([.. DropPayList.AllIn(Info.extras)], [.. UpgradePayList.AllIn(Info.extras)]);
    }

    /// <summary>
    /// Pairs each symbol with the pay of its cell and adds up only free and SpinMatch candies: pays
    /// of 50 on a free candy and 20 on a plain one give 50.
    /// </summary>
    long GetExTotalFreeCoin() => GetSymbolIDList().Zip(GetCandySymbolPayList()).Where(cell => IsFree(cell.First) || cell.First == SpinMatch).Sum(cell => cell.Second);

    /// <summary>
    /// SpinMatch sums the original coins of all its wins. The other features sum the paid coins and
    /// leave out jackpots and wins whose oriPos is 0.
    /// </summary>
    long GetTotalWinCoin(int featureId) => featureId == SPIN_MATCH_PAY_FEATURE_ID
        ? info1062.Wins.Where(win => win.feature == featureId).Sum(win => win.oriCoins)
        : info1062.Wins.Where(win => win.feature == featureId && win is { jackpot: < 0, oriPos: > 0 }).Sum(win => win.winCoins);

    long GetSpinMatchFeatureTotalWinCoin() => GetTotalWinCoin(SPIN_MATCH_PAY_FEATURE_ID);

    /// <summary>
    /// Scatter games count under the normal id; only Free has an id of its own.
    /// </summary>
    long GetLineTotalWinCoin() => IsMiniGame(slotMode) ? 0 : GetTotalWinCoin(slotMode == SlotMode.Free ? CANDY_FREE_PAY_FEATURE_ID : NORMAL_PAY_FEATURE_ID);

    /// <summary>The lines and all candies of the grid in use.</summary>
    long GetGridWin() => GetCandySymbolAllPay() + GetLineTotalWinCoin();
}
