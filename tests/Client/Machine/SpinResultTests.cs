/*
 * Checks how the record of a spin becomes wins: first the static conversions between cell numbers,
 * bit masks and reel/row positions, then the SpinResult that is filled from a record. A cell
 * number counts along the rows from the top left, while a main row counts from the bottom, so
 * expected positions turn on that flip. The sums are tested on records built with Pay and passed
 * through Take at a bet of 100.
 */
namespace Pelmora.Tests;

using SlotGame;
using SlotGame.Machine;

public class SpinResultTests : GameTest
{
    /// <summary>
    /// A grade starts exactly at its multiple of the bet: 500 on 100 is already Mini, but 9999 is
    /// still Mega. Without a bet there is no ratio, so a win is Normal and no win is None. In the
    /// last case, multiplying the bet by 30 to test for Huge would overflow a long.
    /// </summary>
    [Theory]
    [InlineData(0, 100, WinGrade.None)]
    [InlineData(499, 100, WinGrade.Normal)]
    [InlineData(500, 100, WinGrade.Mini)]
    [InlineData(1000, 100, WinGrade.Big)]
    [InlineData(3000, 100, WinGrade.Huge)]
    [InlineData(5000, 100, WinGrade.Mega)]
    [InlineData(10000, 100, WinGrade.Epic)]
    [InlineData(9999, 100, WinGrade.Mega)]
    [InlineData(0, 0, WinGrade.None)]
    [InlineData(50, 0, WinGrade.Normal)]
    [InlineData(long.MaxValue, long.MaxValue / 10, WinGrade.Big)]
    public void GradesAWinByItsBet(long win, long bet, WinGrade grade) => Assert.Equal(grade, SlotMachineUtils.GetWinGrade(win, bet));

    /// <summary>The list begins with the top row, and main row 0 is the bottom row: everything else relies on it.</summary>
    [Theory]
    [InlineData(0, 0, 2)]
    [InlineData(4, 4, 2)]
    [InlineData(5, 0, 1)]
    [InlineData(11, 1, 0)]
    [InlineData(14, 4, 0)]
    public void GridsBeginWithTheTopRow(int cell, int reel, int row)
    {
        // Each symbol is 100 plus its cell number, so a wrong cell shows in the value: reel 1, row
        // 0 is cell (2 - 0) * 5 + 1 = 11 and holds 111.
        int[] syms = [.. Enumerable.Range(100, 15)];
        SymbolPosition position = new(reel, row);
        Assert.Equal(position, SlotMachineUtils.ConvertIndexToSymbolPosition(cell, 5, 3));
        Assert.Equal(cell, SlotMachineUtils.ConvertSymbolPositionToIndex(position, 5, 3));
        Assert.Equal($"{100 + cell}", SlotMachineUtils.ConvertSymbolIDFromSyms(syms, 5, 3, reel, row));
        Assert.Equal($"{100 + cell}", SlotMachineUtils.ConvertSymsToList(syms, 5, 3)[reel][2 - row]);
        SlotMachineUtils.ConvertIndexToSymbolPositionIndexes(cell, 5, 3, out int reelIndex, out int mainIndex);
        Assert.Equal((reel, row), (reelIndex, mainIndex));
        SlotMachineUtils.ConvertBinaryIndexToSymbolPositionIndexes(1L << cell, cell, 5, 3, out reelIndex, out mainIndex);
        Assert.Equal((reel, row), (reelIndex, mainIndex));
        SlotMachineUtils.ConvertBinaryIndexToSymbolPositionIndexes(~(1L << cell), cell, 5, 3, out reelIndex, out mainIndex);
        Assert.Equal((-1, -1), (reelIndex, mainIndex));
    }

    [Fact]
    public void MasksNameCells()
    {
        // The stale 9 x 9 must be gone afterwards. With three columns, bits 0, 2 and 5 are reels 0
        // and 2 in the top row and reel 2 in the bottom one.
        List<SymbolPosition> cells = [new(9, 9)];
        SlotMachineUtils.ConvertBinaryPosAsSymbolPos(3, 2, 0b100101, cells);
        Assert.Equal("0 x 1, 2 x 1, 2 x 0", string.Join(", ", cells));
        Assert.Equal(0b1101, SlotMachineUtils.ConvertSymbolIndexesToBinaryPos([1, 0, -3, 7]));
        Assert.Equal(15, SlotMachineUtils.ConvertBinaryPosAsSymbolPos(5, 3, -1).Count);
    }

    /// <summary>
    /// Each reel lists its lowest symbol first here, the reverse of the lists that
    /// ConvertSymsToList returns, so the two don't undo each other.
    /// </summary>
    [Fact]
    public void GridsCanBeMadeFromReels() =>
        Assert.Equal(["3", "6", "2", "5", "1", "4"], SlotMachineUtils.ConvertListToSyms([["1", "2", "3"], ["4", "5", "6"]]));

    [Fact]
    public void AddsUpLinesAndFeatures()
    {
        // The factor 3 applies to the lines only: (40 + 60) * 3 = 300, and the feature adds a
        // plain 100. The original total leaves the factor out: 100 + 100.
        SpinResult result = Take(JackpotWinType.Normal, false, 3, Pay(40), Pay(60), Pay(100, feature: 2));
        Assert.Equal((300, 100, 400, 200), (result.WinCoinsHit, result.WinCoinsFeature, result.WinCoinsTotal, result.WinCoinsTotalOriginal));
        Assert.Equal(WinGrade.Normal, result.WinGrade);
        Assert.Equal(100, result.GetFeatureWinInfo(2)!.winCoins);
        Assert.Null(result.GetFeatureWinInfoList(1));

        result = Take(JackpotWinType.Normal, true, 1, Pay(40), Pay(960, feature: 2));
        Assert.Equal((1000, 0, WinGrade.Big), (result.WinCoinsHit, result.WinCoinsFeature, result.WinGrade));
    }

    [Theory]
    [InlineData(JackpotWinType.Normal, 5100, 0)]
    [InlineData(JackpotWinType.Feature, 100, 5000)]
    [InlineData(JackpotWinType.ExcludeHitWin, 100, 0)]
    public void JackpotsCountAsTheMachineWants(JackpotWinType type, long hit, long feature)
    {
        // A factor of 0 leaves the wins as they are. The total holds the jackpot, whichever of the
        // two sums takes it or leaves it out.
        SpinResult result = Take(type, false, 0, Pay(5000, jackpot: 2), Pay(100));
        Assert.Equal((hit, feature, 5100), (result.WinCoinsHit, result.WinCoinsFeature, result.WinCoinsTotal));
        Assert.Equal((5000, 2, true), (result.WinCoinsJackpot, result.JackpotGrade, result.IsJackpot()));
    }

    [Theory]
    [InlineData(2, 15_000)]
    [InlineData(3, 800)]
    [InlineData(0, 0)]
    public void A_jackpots_own_sum_leaves_out_what_else_was_won(int grade, long coins)
    {
        // Grade 2 is won on a line and takes the factor, 5000 * 3. Grade 3 is won twice in a
        // feature, a plain 300 + 500.
        SpinResult result = Take(JackpotWinType.Normal, false, 3, Pay(5000, jackpot: 2), Pay(100), Pay(300, feature: 1, jackpot: 3), Pay(500, feature: 1, jackpot: 3));
        Assert.Equal(coins, result.GetJackpotCoins(grade));
    }

    [Fact]
    public void TellsWhichSymbolsWereHit()
    {
        SpinResult result = new(JackpotWinType.Normal);
        // Five bits make a row, the lowest five being the top one, so the line hits reels 0 to 2
        // in the middle row and reel 0 in the bottom row. Line numbers start at 1: 3 becomes
        // payline index 2, and the scatter's 0 becomes -1.
        SpinData.Pay line = Pay(50), scatter = Pay(10);
        (line.line, line.pos, scatter.line) = (3, 0b00001_00111_00000, 0);
        result.SetData(new SpinData { syms = [.. Enumerable.Repeat(7, 14), 9], pays = [line, scatter] }, 100, 1, 5, 3, false);

        SpinResult.WinInfo first = result.GetWinInfo(0, 0)!;
        IEnumerable<string> rowsByReel = first.hitSymbolPositions.Select(rows => rows.Count == 0 ? "-" : string.Join(',', rows.Order()));
        Assert.Equal("0,1 1 1 - -", string.Join(' ', rowsByReel));
        Assert.Equal((4, 4, 2), (first.paylineHitLength, first.hitSymbolIdList["7"], first.paylineIndex));
        Assert.Equal((0, -1), (result.GetWinInfo(0, 1)!.paylineHitLength, result.GetWinInfo(0, 1)!.paylineIndex));
        Assert.Equal((2, -1), (result.GetWinInfoGroup(0)!.highestPaylineIndex, result.GetWinInfoGroup(0)!.lowestPaylineIndex));
    }

    [Fact]
    public void EachRecordReplacesTheLast()
    {
        SpinResult result = Take(JackpotWinType.Normal, false, 0, Pay(5000, jackpot: 1), Pay(7, feature: 1));
        result.AddStopInfo(new ReelStopInfo(0, 2, 8, 0));
        result.SetStopInfo(new ReelStopInfo(0, 2, 5, 1));
        Assert.Equal("[ReelStopInfo] reelIndex: 2, stopIndex: 5, nudgeCount: 1", result.GetStopInfo(2, 0).ToString());
        Assert.Equal(default, result.GetStopInfo(2, 1));

        // A record without pays must still clear what the last one left, stop infos included. The
        // jackpot grade returns to -1, which Pay also uses for no jackpot.
        result.SetData(new SpinData { syms = new int[15] }, 100, 2, 5, 3, false);
        Assert.Equal((0, 0, -1, WinGrade.None), (result.WinCoinsTotal, result.WinCoinsJackpot, result.JackpotGrade, result.WinGrade));
        Assert.Equal((0, 0, 0), (result.GetWinInfoCountOfAllMachines(), result.GetFeatureWinInfoCount(), result.ReelStopInfoList.Count));
        Assert.Equal(2, result.UpdatedCount);
        Assert.Null(result.GetWinInfoGroup(2));
    }

    static SpinResult Take(JackpotWinType type, bool includeFeature, int allWins, params SpinData.Pay[] pays)
    {
        SpinResult result = new(type);
        result.SetData(new SpinData { syms = new int[15], pays = pays, allwins_mul = allWins }, 100, 1, 5, 3, includeFeature);
        return result;
    }

    static SpinData.Pay Pay(long coins, int feature = 0, int jackpot = -1) =>
        new() { line = 1, ori = coins, pay = coins, mul = 1, feature = feature, jp = jackpot };
}
