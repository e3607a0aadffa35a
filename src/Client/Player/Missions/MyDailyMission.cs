namespace Keltro.User;

using Nibo;

/// <summary>The chain of daily missions, and the points of the week that they fill.</summary>
public class MyDailyMission : IDisposable
{
    readonly GlobalTime globalTime = GlobalTime.Instance;
    long missionEndTs;
    long pointEndTs;
    long updateTs;
    List<RewardInfo>? missionRewardInfos;
    List<RewardInfo>? pointRewardInfos;

    public MyDailyMission() => globalTime.onUpdate += UpdateRemainingSec;

    public event Action? onDisplayInfoUpdate;

    public event Action<DailyMissionRemainingTime>? onTimeUpdate;

    /// <summary>Every second from the end on, until the server gives a new one.</summary>
    public event Action<DailyMissionRemainingTime>? onTimesUp;

    /// <summary>Null before the server's first word.</summary>
    public DailyMissionInfo? Info { get; private set; }

    /// <summary>Null before the server's first word.</summary>
    public DailyMissionDisplayInfo? DisplayInfo { get; private set; }

    /// <summary>Null before the server's first word.</summary>
    public DailyMissionPointInfo? PointInfo { get; private set; }

    /// <summary>The step whose reward was claimed last.</summary>
    public int PrevStep { get; private set; }

    /// <summary>-1 while it isn't known.</summary>
    public long MissionEndRemainingSec { get; private set; } = -1;

    /// <summary>-1 while it isn't known.</summary>
    public long PointEndRemainingSec { get; private set; } = -1;

    /// <summary>Several replies tell of the missions. A word that a later one has overtaken doesn't count.</summary>
    public void Update(long updateTs, DailyMissionData? data)
    {
        if (data is null || !MissionWords.IsNews(updateTs, this.updateTs))
            return;
        this.updateTs = updateTs;
        Info = new DailyMissionInfo(
            data.step, data.curr, data.all, data.require, data.mission, MakeRewards(data.mp_point) ?? Info?.rewardInfos);
        missionEndTs = data.daily_end_ts;

        PointInfo ??= new DailyMissionPointInfo();
        PointInfo.Update(data.weekly_curr, data.weekly_all, (DailyMissionPointState)data.n);
        pointEndTs = data.weekly_end_ts;
        UpdateRemainingSec(globalTime.GetTimeStamp());

        DisplayInfo ??= new DailyMissionDisplayInfo();
        DisplayInfo.Update(
            (FeatureDisplayUnlockState)data.is_unlock,
            data.unlock,
            data.step,
            data.mission,
            data.curr,
            data.all,
            data.require,
            (DailyMissionPointState)data.n);
        onDisplayInfoUpdate.Tell(listener => listener());
    }

    /// <summary>After the reward of a mission was claimed. Points are not worth showing once the week's reward was claimed too.</summary>
    public void Update(long updateTs, CommonRewardData[]? reward, DailyMissionData? data)
    {
        bool isWeekFull = DisplayInfo?.PointState == DailyMissionPointState.Complete;
        if (data is not null)
            PrevStep = data.prev_step;
        Update(updateTs, data);
        missionRewardInfos = RewardInfos.From(reward);
        if (isWeekFull)
            missionRewardInfos.RemoveAll(info => info.type == RewardType.weekly_point);
    }

    /// <summary>After the reward of the week was claimed.</summary>
    public void Update(DailyMissionPointClaimData? data) => pointRewardInfos = RewardInfos.From(data?.reward);

    public void Update(int prevStep) => PrevStep = prevStep;

    public List<RewardInfo>? ConsumeMissionRewardInfos()
    {
        List<RewardInfo>? consumed = missionRewardInfos;
        missionRewardInfos = null;
        return consumed;
    }

    public List<RewardInfo>? ConsumePointRewardInfos()
    {
        List<RewardInfo>? consumed = pointRewardInfos;
        pointRewardInfos = null;
        return consumed;
    }

    public void UpdateRemainingSec(long serverTs)
    {
        if (missionEndTs > 0)
        {
            MissionEndRemainingSec = globalTime.SecondDiff(missionEndTs);
            TellTime(DailyMissionRemainingTime.Mission, MissionEndRemainingSec);
        }
        if (pointEndTs > 0)
        {
            PointEndRemainingSec = globalTime.SecondDiff(pointEndTs);
            TellTime(DailyMissionRemainingTime.Point, PointEndRemainingSec);
        }
    }

    public void Dispose()
    {
        globalTime.onUpdate -= UpdateRemainingSec;
        onDisplayInfoUpdate = null;
        onTimeUpdate = onTimesUp = null;
    }

    static List<RewardInfo>? MakeRewards(long[]? points)
    {
        RewardType type = MyInfo.MissionPassProduct.RewardFilter(RewardType.mp_point);
        return points?.Select(value => RewardInfo.New(type, value)).ToList();
    }

    void TellTime(DailyMissionRemainingTime time, long seconds)
    {
        onTimeUpdate.Tell(listener => listener(time));
        if (seconds == 0)
            onTimesUp.Tell(listener => listener(time));
    }
}

/// <summary>What a time of the daily missions is about.</summary>
public enum DailyMissionRemainingTime
{
    Mission = 0,
    Point = 1,
}
