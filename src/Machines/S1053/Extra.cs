/*
 * Plain storage for the values that ExtraManager1053 copies out of each record, so that other
 * classes can read them by name. The arrays have fixed lengths, and those lengths decide how many
 * slots are read into them.
 */
namespace SlotGame.Machine.S1053;

/// <summary>The extras of the last record, by name.</summary>
public sealed class Extra
{
    public const int RANDOM_BINGO_SYMBOL_MAX_COUNT = 3, BINGO_WHEEL_MAX_SPIN_COUNT = 4, BINGO_WHEEL_DP_KINDS = 10, MINIGAME_REEL_COUNT = 9;
    const int Cells = BingoFeature1053.BOARD_SIZE, Side = BingoFeature1053.ROWS;

    /// <summary>
    /// superBonusStep is the recorded step less 1, so it is -1 when the record holds 0. winMiniGame
    /// is kept as recorded and counts from 1.
    /// </summary>
    public int superBonusStep, bingoStart, randomBingoSymbolCount, winMiniGame, miniGameFinalEnd, miniGameNext;
    public int wildMultiple = 1;
    public int redFreeRemain, redFreeAdd, redFreeTotal, redFreeSpinCount, greenRespinCount;
    public long averageBet, totalWinBingoFeature, winMiniGameCoins, greenTotalWin;

    public readonly int[] randomBingoSymbolReelIndexes = new int[RANDOM_BINGO_SYMBOL_MAX_COUNT];
    public readonly int[] afterRandomBingoReelIndex = new int[RANDOM_BINGO_SYMBOL_MAX_COUNT], afterRandomBingoSymbolID = new int[RANDOM_BINGO_SYMBOL_MAX_COUNT];
    /// <summary>
    /// Read in order while lines are paid: each line through the middle takes the next wheel
    /// result.
    /// </summary>
    public readonly long[] wheelResultSymbolIDs = new long[BINGO_WHEEL_MAX_SPIN_COUNT], wheelDirectPayResults = new long[BINGO_WHEEL_DP_KINDS];
    public readonly long[] standardRewardBingoBoard = new long[Cells], randomBingoSymbolID = new long[Cells], directPayMultiple = new long[Cells];
    public readonly long[] freeEndRestoreBingoBoard1 = new long[Cells], freeEndRestoreBingoBoard2 = new long[Cells];
    /// <summary>
    /// Replaced by new arrays on each update, while the flat ones are refilled in place. Read them
    /// through Extra each time, as a kept reference goes stale.
    /// </summary>
    public long[,] standardRewardBingoBoard2D = new long[Side, Side], randomBingoSymbolID2D = new long[Side, Side], directPayMultiple2D = new long[Side, Side];
    public readonly int[] redMultiples = new int[MiniGameRed1053.RESULT_COUNT];
    public readonly long[] redCoins = new long[MiniGameRed1053.RESULT_COUNT];
    public readonly int[] purpleAppearedLinkSymbolReels = new int[MINIGAME_REEL_COUNT], purpleReelMultiples = new int[MINIGAME_REEL_COUNT];
    public readonly int[] blueAppearedHighSymbolReels = new int[MINIGAME_REEL_COUNT];
    public readonly long[] progressiveJackpotCoinsArray = new long[5];
}
