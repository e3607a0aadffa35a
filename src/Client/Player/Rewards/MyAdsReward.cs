namespace Keltro.User;

/// <summary>What the server has said about ads that are watched for a reward.</summary>
public class MyAdsReward : IDisposable
{
    public bool Available { get; private set; }

    /// <summary>What the last ad brought.</summary>
    public long Reward { get; private set; }

    /// <summary>The balance after it.</summary>
    public long Coin { get; private set; }

    /// <summary>The wheel that the next ad turns.</summary>
    public List<long> wheelValues { get; } = [];

    public void Update(AdsCheckData? data) => Available = data?.avail == true;

    public void Update(AdsNextData? data)
    {
        wheelValues.Clear();
        wheelValues.AddRange(data?.wheel ?? []);
        Available = wheelValues.Count > 0;
    }

    public void Update(AdsClaimData? data)
    {
        if (data is null)
            return;
        Reward = data.reward;
        Coin = data.coin;
    }

    public void Dispose()
    {
    }
}
