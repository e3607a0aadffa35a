/*
 * Carries the findings of one check from BingoChecker1053 to the effects and the reward. The
 * checker fills the lists, Inspect adds the line bet, and jackpot coins can be entered by grade.
 */
namespace SlotGame.Machine.S1053;

/// <summary>What a check of the card has found. Lines are lists of their cells.</summary>
public sealed class BingoResult
{
    public readonly bool[] finalBingoBoard = new bool[BingoFeature1053.BOARD_SIZE];
    public readonly SortedDictionary<int, int[]> matchedBingoBoardInfo = [];
    public readonly List<Cell1053> expectCellList = [];
    public readonly List<int> expectBingoLineIndexList = [];
    public long lineBet;

    readonly Dictionary<int, long> jackpotPayInfo = [];

    public enum ResultType { None, Expect, Bingo }

    public int bingoLineCount => matchedBingoBoardInfo.Count;
    public ResultType resultType => bingoLineCount > 0 ? ResultType.Bingo : expectBingoLineIndexList.Count > 0 ? ResultType.Expect : ResultType.None;

    /// <summary>
    /// The first entry of a grade wins: adding 500 and then 700 leaves 500, and SetJackpotPayInfo
    /// is what changes it.
    /// </summary>
    public void AddJackpotPayInfo(int jackpotGrade, long jackpotCoins) => jackpotPayInfo.TryAdd(jackpotGrade, jackpotCoins);

    /// <summary>
    /// A grade that hasn't been added is ignored, so GetJackpotCoins still gives 0 for it.
    /// </summary>
    public void SetJackpotPayInfo(int jackpotGrade, long jackpotCoins)
    {
        if (jackpotPayInfo.ContainsKey(jackpotGrade))
            jackpotPayInfo[jackpotGrade] = jackpotCoins;
    }

    public long GetJackpotCoins(int jackpotGrade) => jackpotPayInfo.GetValueOrDefault(jackpotGrade);
}
