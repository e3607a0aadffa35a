/*
 * Turns the coin records in a spin's extras into CoinInfo entries and writes the texts on coin
 * symbols. SetCoinInfo refills the one list that the lookups, SetReelStripStopCoinValue and
 * LinkFeature1023 read, so it has to run before them for every spin. Start texts are random
 * dressing drawn from two weighted tables, while stop texts come from the records. In free mode
 * the coins of the three middle reels are handed to the big reel.
 */
namespace SlotGame.Machine.S1023;

using System.Globalization;
using Pelmora.Contract;

/// <summary>The coins of the last spin and of its link, and the texts on all coins.</summary>
public sealed class CoinManager1023(SlotMachineInfo info, ReelGroup reelGroup, BaseReel bigReel)
{
    public const string coinSymbolID = "10", bigCoinSymbolID = "10_1";

    /// <summary>The big reel's number among the stops.</summary>
    public const int BigReelIndex = 5;

    static readonly string[] coinValues = ["1", "2", "3", "4", "5", "6", "7", "8", CoinTexts.Mini, "13", "15", "20", "25", CoinTexts.Minor, CoinTexts.Major];
    /// <summary>
    /// Weights pair with coinValues by position and add up to 430, so a 1 is drawn 55 times in 430.
    /// The draw dresses strips and decides no win.
    /// </summary>
    static readonly WeightedRandom<string> weights = new(coinValues.Zip([55, 50, 50, 45, 40, 35, 30, 25, 20, 15, 15, 15, 15, 10, 10]));
    /// <summary>
    /// The three zeros keep 1, 2 and 3 off big coins; the other weights add up to 275.
    /// </summary>
    static readonly WeightedRandom<string> weights_big = new(coinValues.Zip([0, 0, 0, 45, 40, 35, 30, 25, 20, 15, 15, 15, 15, 10, 10]));

    readonly List<CoinInfo> coinInfoList = [];

    public IReadOnlyList<CoinInfo> Coins => coinInfoList;

    public static bool IsContainFreeHideReel(int reelIndex) => reelIndex is >= 1 and <= 3;

    public static bool IsCoinSymbol(string id) => id is coinSymbolID or bigCoinSymbolID;

    public void SetCoinInfo(ReelMode mode)
    {
        coinInfoList.Clear();
        foreach (CoinRecord record in CoinRecord.ListIn(info.extras))
        {
            SlotMachineUtils.ConvertIndexToSymbolPositionIndexes((int)record.Cell, reelGroup.Column, reelGroup.Row, out int reel, out int row);
            // In free mode a coin in cell 2 lies on reel 2, so it is filed under reel 5, row 0,
            // because the big reel shows a single symbol.
            bool isBig = mode == ReelMode.Free && IsContainFreeHideReel(reel);
            coinInfoList.Add(new CoinInfo(
                record.IsGrand ? -1 : (int)record.Order, (int)record.Cell, GetCoinValue(record.Value, record.Jackpot), (int)record.Jackpot,
                isBig ? BigReelIndex : reel, isBig ? 0 : row, record.CoinsAt(info.CurrentTotalBet)));
        }
    }

    /// <summary>
    /// The kind sets the unit of the first argument: total bets for -1, finished coins for the
    /// grand, and ignored for the other jackpots.
    /// </summary>
    public string GetCoinValue(long coin, long kind) => kind switch
    {
        -1 => CoinTexts.Amount(coin * info.CurrentTotalBet),
        CoinRecord.Grand => Shorten(coin),
        > 0 and < CoinRecord.Grades => CoinTexts.Jackpot(kind),
        _ => "",
    };

    public string GetRandomCoinValue(bool isBigSymbol)
    {
        string drawn = (isBigSymbol ? weights_big : weights).GetRandom()!;
        // A drawn 13 at a total bet of 10,000 becomes 130,000, shortened. A jackpot's text doesn't
        // parse as a number and is returned as drawn.
        return long.TryParse(drawn, CultureInfo.InvariantCulture, out long bets) ? Shorten(bets * info.CurrentTotalBet) : drawn;
    }

    public void SetReelStripStartCoinValue(ReelMode mode)
    {
        SetReelStripStartCoinValue(reelGroup);
        if (mode == ReelMode.Free)
            CoinTexts.Dress(bigReel.reelStrip, bigCoinSymbolID, () => GetRandomCoinValue(true));
    }

    public void SetReelStripStartCoinValue(ReelGroup reels)
    {
        CoinTexts.Dress(reels, coinSymbolID, () => GetRandomCoinValue(false));
        CoinTexts.Dress(reels, bigCoinSymbolID, () => GetRandomCoinValue(true));
    }

    /// <summary>The big reel's stop has to be among the result's by now.</summary>
    public void SetReelStripStopCoinValue()
    {
        // Coins of later respins, and the grand with its -1, have no stop on this grid.
        foreach (CoinInfo coin in coinInfoList.Where(coin => coin.RespinCount == 0))
        {
            BaseReel reel = coin.ReelIndex == BigReelIndex ? bigReel : reelGroup.GetReel(coin.ReelIndex)!;
            CoinTexts.WriteAtStop(reel, info.SpinResult.GetStopInfo(coin.ReelIndex, 0), coin.MainSymbolIndex, coin.CoinValueString);
        }
    }

    /// <summary>The grand lies in no cell.</summary>
    public CoinInfo? GetCoinInfoByPos(int pos) => coinInfoList.Find(coin => coin.CoinPos == pos && !coin.IsGrand);

    /// <summary>
    /// LinkFeature1023 checks this one entry for the grand, so the grand's record has to come last.
    /// </summary>
    public CoinInfo? GetLastCoinInfo() => coinInfoList.LastOrDefault();

    public List<CoinInfo> GetJackpotCoinInfoList() => [.. coinInfoList.Where(coin => coin.JackpotKind >= 0).OrderBy(coin => coin.JackpotKind)];

    static string Shorten(long coins) => coins.ToKMB(kiloStartingPoint: 0, space: false, minLength: 1, ignoreDecimalPointUnderKilos: true);

    /// <param name="RespinCount">The respin in which it lands: 0 on the spin's own grid, -1 for the grand.</param>
    /// <param name="CoinValueLong">In coins.</param>
    public sealed record CoinInfo(int RespinCount, int CoinPos, string CoinValueString, int JackpotKind, int ReelIndex, int MainSymbolIndex, long CoinValueLong)
    {
        public bool IsGrand => JackpotKind == CoinRecord.Grand;
    }
}
