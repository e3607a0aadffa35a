namespace Keltro.User;

using Nibo;

/// <summary>The coins that the shop gives away from time to time.</summary>
public class MyShopBonus : IDisposable
{
    readonly GlobalTime globalTime = GlobalTime.Instance;
    long endTs;
    long rewardCoin;

    public event RemainingSecEvent? onRemainingSec;

    /// <summary>What the next bonus holds.</summary>
    public long Coin { get; private set; }

    /// <summary>-1 while it isn't known.</summary>
    public long RemainingSec { get; private set; } = -1;

    public bool IsReady { get; private set; }

    public void Update(FreeCoinsData? data)
    {
        if (data is null)
            return;
        endTs = data.end_ts;
        Coin = data.coin;
        UpdateRemainingSec();
    }

    public void UpdateRemainingSec()
    {
        if (endTs < 1)
            return;
        RemainingSec = globalTime.SecondDiff(endTs);
        onRemainingSec.Tell(listener => listener(RemainingSec));
        IsReady = RemainingSec == 0;
    }

    /// <summary>Keeps the coins just taken, until they have been shown.</summary>
    public void UpdateReward(long rewardCoin) => this.rewardCoin = rewardCoin;

    public long ConsumeRewardCoin()
    {
        long consumed = rewardCoin;
        rewardCoin = 0;
        return consumed;
    }

    public void Dispose() => onRemainingSec = null;
}
