namespace Keltro.User;

/// <summary>The daily mission as the screen's edge shows it, with what has changed since it last showed a change.</summary>
public class DailyMissionDisplayInfo
{
    int stepChange;
    long currChange;
    bool initOnce;

    /// <summary>The mission has just been reached and its reward is due.</summary>
    public bool RewardInProgress { get; private set; }

    public int StepChange => stepChange;

    public long CurrChange => currChange;

    public FeatureDisplayUnlockState unlockState { get; private set; }

    public int unlockLevel { get; private set; }

    /// <summary>0 when no mission is left.</summary>
    public int step { get; private set; }

    public long curr { get; private set; }

    public long all { get; private set; }

    public long ceiledAll { get; private set; }

    public MissionFormatInfo? missionFormatInfo { get; private set; }

    public DailyMissionPointState PointState { get; private set; }

    public DailyMissionDisplayInfoCache prevCache { get; private set; }

    public DailyMissionDisplayInfoCache nextCache { get; private set; }

    public float Progress => all < 1 ? 0 : (float)curr / all;

    public int BadgeCount => PointState == DailyMissionPointState.Collect ? 1 : 0;

    /// <summary>
    /// A change that nobody has shown yet stays as it is. The server says in one answer only that the missions have just opened, and the
    /// next answer may take its place; so whoever knew them as locked hasn't been told yet.
    /// </summary>
    public void Update(
        FeatureDisplayUnlockState unlockState,
        int unlockLevel,
        int step,
        string? mission,
        long curr,
        long all,
        long requirement,
        DailyMissionPointState pointState)
    {
        prevCache = new DailyMissionDisplayInfoCache(this.step, this.curr, PointState);
        nextCache = new DailyMissionDisplayInfoCache(step, curr, pointState);
        bool isFirst = !initOnce;
        if (isFirst)
            prevCache = nextCache;
        initOnce = true;
        if (stepChange == 0)
            stepChange = nextCache.step - prevCache.step;
        if (currChange == 0)
            currChange = nextCache.curr - prevCache.curr;

        if (this.unlockState == FeatureDisplayUnlockState.Lock)
            this.unlockState = unlockState == FeatureDisplayUnlockState.Unlock && !isFirst ? FeatureDisplayUnlockState.JustUnlock : unlockState;
        if (unlockLevel > 0)
            this.unlockLevel = unlockLevel;
        this.all = all;
        ceiledAll = MissionNumbers.Ceil(all);
        missionFormatInfo = MissionNumbers.Describe(mission, all, requirement) ?? missionFormatInfo;
        LoadNextCache();
    }

    public void Update(bool rewardInProgress) => RewardInProgress = rewardInProgress;

    public bool ConsumeRewardInProgress()
    {
        bool consumed = RewardInProgress;
        RewardInProgress = false;
        return consumed;
    }

    public int ConsumeStepChange()
    {
        int consumed = stepChange;
        stepChange = 0;
        return consumed;
    }

    public long ConsumeCurrChange()
    {
        long consumed = currChange;
        currChange = 0;
        return consumed;
    }

    /// <summary>Tells once that the missions have just opened.</summary>
    public bool ConsumeJustUnlockState()
    {
        if (unlockState != FeatureDisplayUnlockState.JustUnlock)
            return false;
        unlockState = FeatureDisplayUnlockState.Unlock;
        return true;
    }

    public void LoadPrevCache() => (step, curr, PointState) = prevCache;

    public void LoadNextCache() => (step, curr, PointState) = nextCache;
}

public readonly record struct DailyMissionDisplayInfoCache(int step, long curr, DailyMissionPointState pointState);

/// <summary>Whether the player's level has opened a feature.</summary>
public enum FeatureDisplayUnlockState
{
    Lock = 0,

    /// <summary>Open, and the player hasn't been told yet.</summary>
    JustUnlock = 1,
    Unlock = 2,
}
