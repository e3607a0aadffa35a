/*
 * Copies the numbered extras of a record into the named fields of Extra, using the slot positions
 * of Sheet1053. Initialize must run first: it stores the info and subscribes UpdateExtraData,
 * which then refreshes everything whenever the info invokes its delegate. FindFault is separate
 * and static, and checks raw extras without touching this state.
 */
namespace SlotGame.Machine.S1053;

using Pelmora.Contract;
using Pelmora.Engine;

using static Pelmora.Contract.Sheet1053;

/// <summary>The machine's only reader of the extras.</summary>
public sealed class ExtraManager1053 : Component
{
    SlotMachineInfo1053 info1053;

    public Extra extra { get; private set; } = new();

    /// <summary>Why the extras of a record can't be shown, or null.</summary>
    public static string? FindFault(long[]? extras)
    {
        // The checks run in turn and the first fault found is returned. Cell numbers run from 0 to
        // CellCount - 1.
        if (DropCells.AllIn(extras).Concat(RefreshCells.AllIn(extras)).Any(cell => cell is < 0 or >= CellCount))
            return "a random symbol outside the card";
        // The recorded step is one higher than superBonusStep, hence the + 1 in the limit.
        if (Game.In(extras) > Green || Step.In(extras) > SuperStep + 1)
            return "an unknown mini game or gauge step";
        // Total less remaining is the number of spins used, which must fit the results just as the
        // played count must. With 10 results, a total of 15 with 4 remaining is refused, as 11
        // were used.
        if (RedPlayed.In(extras) is < 0 or > RedSpins || RedTotal.In(extras) - RedRemain.In(extras) > RedSpins)
            return "more red spins than results";
        // Values of 0 and below pass as no symbol. Others must lie from FirstLow to FirstHigh + 2,
        // both included.
        return BlueHeld.AllIn(extras).Any(id => id is > 0 and (< FirstLow or > FirstHigh + 2)) ? "an unknown symbol in the blue game" : null;
    }

    public void Initialize(SlotMachineInfo1053 info)
    {
        // Starts from empty extras, so readers find zeros and a wild multiple of 1 until the first
        // update. Other classes should go through this property, as the object changes here.
        extra = new();
        info1053 = info;
        info.setExtraEndDelegate += UpdateExtraData;
    }

    void UpdateExtraData()
    {
        extra.bingoStart = Small(BingoStart);
        extra.standardRewardBingoBoard2D = SetupBoard(extra.standardRewardBingoBoard, CardGames);
        extra.randomBingoSymbolID2D = SetupBoard(extra.randomBingoSymbolID, CardIds);
        extra.directPayMultiple2D = SetupBoard(extra.directPayMultiple, CardMultiples);
        SetupExtras(extra.freeEndRestoreBingoBoard1, RestoredIds);
        SetupExtras(extra.freeEndRestoreBingoBoard2, RestoredMultiples);
        SetupExtras(extra.afterRandomBingoReelIndex, RefreshCells);
        SetupExtras(extra.afterRandomBingoSymbolID, RefreshIds);
        extra.totalWinBingoFeature = Large(BingoWin);
        SetupExtras(extra.wheelResultSymbolIDs, WheelResults);
        SetupExtras(extra.wheelDirectPayResults, WheelMultiples);
        extra.averageBet = Large(AverageBet);
        extra.superBonusStep = Small(Step) - 1;
        extra.wildMultiple = Small(WildMultiple);
        extra.winMiniGameCoins = Large(GameWin);
        extra.winMiniGame = Small(Game);
        extra.randomBingoSymbolCount = Small(DropCount);
        SetupExtras(extra.randomBingoSymbolReelIndexes, DropCells);
        SetupExtras(extra.redMultiples, RedMultiples);
        SetupExtras(extra.redCoins, RedCoins);
        extra.miniGameFinalEnd = Small(FinalEnd);
        extra.miniGameNext = Small(NextGame);
        extra.redFreeRemain = Small(RedRemain);
        extra.redFreeAdd = Small(RedAdded);
        extra.redFreeTotal = Small(RedTotal);
        extra.redFreeSpinCount = Small(RedPlayed);
        SetupExtras(extra.purpleAppearedLinkSymbolReels, PurpleHeld);
        SetupExtras(extra.purpleReelMultiples, PurpleMultiples);
        SetupExtras(extra.blueAppearedHighSymbolReels, BlueHeld);
        extra.greenRespinCount = Small(GreenPlayed);
        extra.greenTotalWin = Large(GreenWin);
        SetupExtras(extra.progressiveJackpotCoinsArray, WonJackpots);
    }

    long Large(ExtraSlot slot) => info1053.GetExtra(slot.Index);

    /// <summary>
    /// The cast keeps only the low 32 bits, so this is for counts and numbers; amounts of coins go
    /// through Large.
    /// </summary>
    int Small(ExtraSlot slot) => (int)Large(slot);

    void SetupExtras<T>(T[] values, ExtraSlot slot) where T : global::System.Numerics.INumber<T>
    {
        // The target's length sets how many slots are read: an array of 3 at index 40 takes 40, 41
        // and 42. CreateTruncating cuts a value too large for T instead of throwing.
        for (int i = 0; i < values.Length; i++)
            values[i] = T.CreateTruncating(info1053.GetExtra(slot.Index + i));
    }

    long[,] SetupBoard(long[] values, ExtraSlot slot)
    {
        // The flat array has to be filled first, as the board is built from it.
        SetupExtras(values, slot);
        return SlotMachineUtil1053.ConvertArray1DTo2D(values, BingoFeature1053.ROWS, BingoFeature1053.COLS)!;
    }
}
