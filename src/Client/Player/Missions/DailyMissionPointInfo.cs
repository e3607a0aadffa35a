namespace Keltro.User;

/// <summary>The points of the week, which finished missions fill up.</summary>
public class DailyMissionPointInfo
{
    bool initOnce;

    public long curr { get; private set; }

    public long all { get; private set; }

    public DailyMissionPointState state { get; private set; }

    public DailyMissionPointInfoCache prevCache { get; private set; }

    public DailyMissionPointInfoCache nextCache { get; private set; }

    public void Update(long curr, long all, DailyMissionPointState state)
    {
        SaveCache(curr, all);
        LoadNextCache();
        this.state = state;
        if (!initOnce)
            prevCache = nextCache;
        initOnce = true;
    }

    /// <summary>Keeps the present values and those to come, for a view that moves from one to the other.</summary>
    public void SaveCache(long nextCurr, long nextAll)
    {
        prevCache = new DailyMissionPointInfoCache(curr, all);
        nextCache = new DailyMissionPointInfoCache(nextCurr, nextAll);
    }

    public void LoadPrevCache() => (curr, all) = prevCache;

    public void LoadNextCache() => (curr, all) = nextCache;
}

public readonly record struct DailyMissionPointInfoCache(long curr, long all);

/// <summary>Whether the reward of the week can be had.</summary>
public enum DailyMissionPointState
{
    InProgress = 0,
    Collect = 1,
    Complete = 2,
}
