namespace Keltro.User;

using Nibo;

/// <summary>The two boosters that run for a time: one for experience, one for pearls and tickets.</summary>
public class MyBooster : IDisposable
{
    readonly GlobalTime globalTime = GlobalTime.Instance;
    long xpTimestamp;
    long secondaryCurrenciesTimeStamp;

    public MyBooster() => globalTime.onUpdate += OnServerTimeStampUpdate;

    /// <summary>Every second, also while the booster is off.</summary>
    public event Action<long>? onXpRemainSeconds;

    /// <summary>Every second, also while the booster is off.</summary>
    public event Action<long>? onSecondaryCurrenciesRemainSeconds;

    public long XPRemainSec { get; private set; }

    public long SecondaryCurrenciesRemainSec { get; private set; }

    public void Update(UserData? data)
    {
        if (data is null)
            return;
        if (data.level is { } level)
            xpTimestamp = level.booster_end_ts;
        secondaryCurrenciesTimeStamp = data.pearl_booster_end_ts;
        OnServerTimeStampUpdate(globalTime.GetTimeStamp());
    }

    public void OnServerTimeStampUpdate(long ts)
    {
        XPRemainSec = Math.Max(0, xpTimestamp - ts);
        onXpRemainSeconds.Tell(listener => listener(XPRemainSec));
        SecondaryCurrenciesRemainSec = Math.Max(0, secondaryCurrenciesTimeStamp - ts);
        onSecondaryCurrenciesRemainSeconds.Tell(listener => listener(SecondaryCurrenciesRemainSec));
    }

    public void Dispose()
    {
        globalTime.onUpdate -= OnServerTimeStampUpdate;
        onXpRemainSeconds = null;
        onSecondaryCurrenciesRemainSeconds = null;
    }
}
