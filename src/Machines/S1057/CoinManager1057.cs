namespace SlotGame.Machine.S1057;

using System.Globalization;
using Pelmora.Contract;

/// <summary>The orbs of the last spin and of its link, and the texts on all orbs.</summary>
public sealed class CoinManager1057(SlotMachineInfo info, ReelGroup reelGroup)
{
    /// <summary>The spin of the grand, which lies in no cell.</summary>
    public const int GrandSpin = -1;

    readonly List<CoinInfo> coinInfoList = [];
    readonly WeightedRandom<string> weightedRandom = new(
        (CoinTexts.Major, 10), (CoinTexts.Minor, 20), (CoinTexts.Mini, 30), ("5", 40), ("4", 45), ("3", 50), ("2", 50), ("1", 55));

    public IReadOnlyList<CoinInfo> Coins => coinInfoList;

    public static bool IsJackpotValue(string text) => CoinTexts.IsJackpot(text);

    public static string CoinValueToKMB(long coins) => CoinTexts.Amount(coins);

    /// <param name="value">In total bets, but a jackpot in coins.</param>
    public void AddLinkData(int spin, int symbolPos, long value, int jackpot)
    {
        SlotMachineUtils.ConvertIndexToSymbolPositionIndexes(symbolPos, reelGroup.Column, reelGroup.Row, out int reelIndex, out int mainSymbolIndex);
        long coins = jackpot < 0 ? value * info.CurrentTotalBet : value;
        coinInfoList.Add(new CoinInfo(spin, jackpot, symbolPos, coins, reelIndex, mainSymbolIndex, jackpot < 0 ? TextOf(value) : CoinTexts.Jackpot(jackpot)));
    }

    public CoinInfo GetCoinInfoAt(int index) => coinInfoList[index];

    public int GetCount() => coinInfoList.Count;

    public CoinInfo? GetCoinInfoBySpin(int spin) => coinInfoList.Find(coin => coin.spin == spin);

    public CoinInfo? GetCoinInfoByPos(int pos) => coinInfoList.Find(coin => coin.spin != GrandSpin && coin.pos == pos);

    public CoinInfo? GetCoinInfoBySymbolPos(int reelIndex, int mainSymbolIndex) =>
        coinInfoList.Find(coin => coin.spin != GrandSpin && coin.reelIndex == reelIndex && coin.mainSymbolIndex == mainSymbolIndex);

    public bool IsGrandJackpot() => coinInfoList.Exists(coin => coin.jackpot == CoinRecord.Grand);

    /// <summary>The spin itself has filled the grid.</summary>
    public bool IsBaseGrandJackpot() => IsGrandJackpot() && coinInfoList.TrueForAll(coin => coin.jackpot == CoinRecord.Grand || coin.spin == 0);

    public void Clear() => coinInfoList.Clear();

    public void SetCoinValueOnMainReelStopped()
    {
        foreach (CoinInfo coin in coinInfoList.Where(coin => coin.spin == 0))
            CoinTexts.WriteAtStop(reelGroup.GetReel(coin.reelIndex)!, info.SpinResult.ReelStopInfoList[coin.reelIndex], coin.mainSymbolIndex, coin.valueString);
    }

    public void UpdateLinkSymbolValueToRandom(ReelGroup targetReelGroup) => CoinTexts.Dress(targetReelGroup, SlotMachine1057.SYMBOL_COIN, GetRandomCoinValueString);

    /// <summary>The orbs that lie on the reels are worth as many bets as before.</summary>
    public void ShowBet()
    {
        foreach (BaseReel reel in reelGroup.reelInfoList.Select(info => info.reel))
            foreach (Symbol orb in Enumerable.Range(0, reel.AllSymbolsLength).Select(index => reel.GetSymbol(index)).Where(symbol => symbol.id == SlotMachine1057.SYMBOL_COIN))
                if (orb.Value.Split(CoinVisual1057.SPLIT) is [_, var bets])
                    orb.Value = TextOf(long.Parse(bets, CultureInfo.InvariantCulture));
    }

    string GetRandomCoinValueString()
    {
        string drawn = weightedRandom.GetRandom()!;
        return long.TryParse(drawn, CultureInfo.InvariantCulture, out long bets) ? TextOf(bets) : drawn;
    }

    /// <summary>The label chooses its style by the number of bets behind the amount.</summary>
    string TextOf(long bets) => $"{CoinValueToKMB(bets * info.CurrentTotalBet)}{CoinVisual1057.SPLIT}{bets}";

    /// <param name="spin">The respin in which it lands; 0 on the spin's own grid.</param>
    /// <param name="jackpot">Its grade, or -1.</param>
    /// <param name="value">In coins.</param>
    public sealed record CoinInfo(int spin, int jackpot, int pos, long value, int reelIndex, int mainSymbolIndex, string valueString)
    {
        public bool IsJackpot => jackpot >= 0;

        public override string ToString() =>
            $"LinkData. spin: {spin} jackpot: {jackpot} ({value}) at ({reelIndex},{mainSymbolIndex}) pos: {pos} valueStr: {valueString}";
    }
}
