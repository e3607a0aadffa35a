namespace Keltro.User;

using Nibo;

/// <summary>The coins for cleaning the sea and for feeding its fish.</summary>
public class MyOceanBonus : IDisposable
{
    readonly GlobalTime globalTime = GlobalTime.Instance;
    long cleanTs = -1;
    long feedTs = -1;

    public MyOceanBonus() => globalTime.onUpdate += UpdateRemainingSec;

    public event Action<bool>? OnFeedReady;

    public long Clean { get; private set; }

    /// <summary>0 when the sea can be cleaned, or that isn't known.</summary>
    public long CleanRemainingSec => cleanTs < 1 ? 0 : globalTime.SecondDiff(cleanTs);

    public bool IsFeedReady { get; private set; }

    public long Feed { get; private set; }

    public long FeedMax { get; private set; }

    /// <summary>What the last feeding has brought.</summary>
    public long FeedClaimed { get; private set; }

    /// <summary>-1 while it isn't known.</summary>
    public long FeedRemainingSec { get; private set; } = -1;

    public void Update(OceanBonusData? data)
    {
        if (data is null)
            return;
        Clean = data.clean;
        cleanTs = data.clean_ts;
        Feed = data.feed;
        FeedMax = data.max_feed;
        SetFeedReady(data.feed > 0);
        feedTs = data.feed_ts;
        UpdateRemainingSec(globalTime.GetTimeStamp());
    }

    public void Update(OceanBonusClaimData? data) => FeedClaimed = data?.bonus ?? 0;

    /// <summary>While a time is known, it alone decides whether the fish can be fed.</summary>
    public void UpdateRemainingSec(long serverTs)
    {
        if (feedTs < 1)
            return;
        FeedRemainingSec = globalTime.SecondDiff(feedTs);
        SetFeedReady(FeedRemainingSec == 0);
    }

    public void Dispose()
    {
        globalTime.onUpdate -= UpdateRemainingSec;
        OnFeedReady = null;
    }

    void SetFeedReady(bool value)
    {
        if (IsFeedReady == value)
            return;
        IsFeedReady = value;
        OnFeedReady.Tell(listener => listener(value));
    }
}
