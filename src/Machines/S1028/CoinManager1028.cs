namespace SlotGame.Machine.S1028;

using Pelmora.Contract;

/// <summary>The symbols of a spin's link, and the values on the coins that pass by.</summary>
public sealed class CoinManager1028(SlotMachineInfo info, ReelGroup reelGroup)
{
    readonly List<CoinInfo> coinInfoList = [];
    readonly WeightedRandom<double> weightedRandom = new(Sheet1028.Sheet.Link!.Values);

    /// <summary>By which the amounts on the coins are reckoned.</summary>
    long shownBet;

    /// <param name="spin">The respin in which it lands; 0 on the grid that starts the link.</param>
    public sealed record CoinInfo(int spin, string id, int pos, long value, int reelIndex, int mainSymbolIndex)
    {
        public string valueString => $"{value}";

        public override string ToString() => $"LinkData. spin: {spin} symbol: '{id}' ({value}) at {pos}";
    }

    public IReadOnlyList<CoinInfo> Coins => coinInfoList;

    public void AddLinkData(int spin, string symbolID, int symbolPos, long value) =>
        coinInfoList.Add(new(spin, symbolID, symbolPos, value, symbolPos % reelGroup.Column, reelGroup.Row - 1 - symbolPos / reelGroup.Column));

    public CoinInfo? GetCoinInfoByPos(int pos) => coinInfoList.Find(coin => coin.pos == pos);

    public int GetCount() => coinInfoList.Count;

    public void Clear() => coinInfoList.Clear();

    public void SetCoinValueOnMainReelStopped()
    {
        foreach (CoinInfo coin in coinInfoList.Where(coin => coin.spin == 0))
            CoinTexts.WriteAtStop(reelGroup.GetReel(coin.reelIndex)!, info.SpinResult.ReelStopInfoList[coin.reelIndex], coin.mainSymbolIndex, coin.valueString);
    }

    public void UpdateLinkSymbolValue(ReelGroup reels)
    {
        shownBet = info.CurrentTotalBet;
        CoinTexts.Dress(reels, LinkFeature1028.BN1, GetRandomCoinValue);
        CoinTexts.Dress(reels, LinkFeature1028.BN2, () => "");
        CoinTexts.Dress(reels, LinkFeature1028.BN3, () => "");
    }

    /// <summary>The coins that lie on the reels are worth as many bets as before.</summary>
    public void ShowBet()
    {
        foreach (BaseReel reel in reelGroup.reelInfoList.Select(info => info.reel))
            for (int i = 0; i < reel.AllSymbolsLength; i++)
                if (reel.GetSymbol(i) is { id: LinkFeature1028.BN1 } coin && long.TryParse(coin.Value, out long coins))
                    coin.Value = $"{(long)((decimal)coins * info.CurrentTotalBet / shownBet)}";
        shownBet = info.CurrentTotalBet;
    }

    string GetRandomCoinValue() => $"{(long)(weightedRandom.GetRandom() * info.CurrentTotalBet)}";
}
