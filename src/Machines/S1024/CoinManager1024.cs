namespace SlotGame.Machine.S1024;

using Pelmora.Contract;

/// <summary>The coins of a bingo, cut from the spin's extras.</summary>
public sealed class CoinManager1024(SlotMachineInfo info, ReelGroup reelGroup)
{
    const string coinSymbolID = "300";

    readonly WeightedRandom<double> betRates = new(Sheet1024.CoinValues);
    readonly List<CoinInfo> coinInfoList = [];

    /// <param name="RespinCount">0 for a coin that is there from the start.</param>
    /// <param name="CoinPos">Also the number of its one-cell reel.</param>
    public sealed record CoinInfo(int RespinCount, int CoinPos, long CoinValue, long BingoLinePos, long BingoCount)
    {
        public string CoinValueString => CoinTexts.Amount(CoinValue);

        public override string ToString() =>
            $"RespinCount {RespinCount} / CoinPos {CoinPos} / CoinValueString {CoinValueString} / BingoLinePos {BingoLinePos} / ReelIndex {CoinPos} / MainSymbolIndex 0 / CoinValue {CoinValue} / BingoCount {BingoCount}";
    }

    public void SetCoinInfo()
    {
        coinInfoList.Clear();
        coinInfoList.AddRange(Sheet1024.Coins.RecordsIn(info.extras).Select(x => new CoinInfo((int)x[0], (int)x[1], x[2], x[3], x[4])));
    }

    public void SetReelStripStartCoinValue() => CoinTexts.Dress(reelGroup, coinSymbolID, GetRandomCoinValue);

    public List<CoinInfo> GetCoinInfoList(int respinCount) => coinInfoList.FindAll(coin => coin.RespinCount == respinCount);

    /// <summary>What has landed by then.</summary>
    public long SumUntil(int respinCount) => coinInfoList.Where(coin => coin.RespinCount <= respinCount).Sum(coin => coin.CoinValue);

    public CoinInfo? GetCoinInfoByPos(int pos) => coinInfoList.Find(coin => coin.CoinPos == pos);

    string GetRandomCoinValue() => CoinTexts.Amount((long)Math.Round(betRates.GetRandom() * info.CurrentTotalBet));
}
