/*
 * Keeps the point event as the server last told it: the rewards of the steps in one list, the slot
 * missions in another. A full word replaces both lists, while a slot's reply moves only the one
 * mission that LatestMissionSpinIndex points at. Points flying in move Curr and Step ahead,
 * without raising an event, until the next full word overwrites them. The clock drives the
 * remaining seconds from the constructor until Dispose. Clicks, a step reached and an opened
 * reward are flags that their Consume methods read once and clear.
 */
namespace Keltro.User;

using System.Globalization;
using Nibo;

/// <summary>The point event: steps that collected points reach, and missions on single slots.</summary>
public class MyTidorBlitz : IDisposable
{
    const int None = -1;

    readonly GlobalTime globalTime = GlobalTime.Instance;
    readonly List<TidorBlitzPointRewardInfo> pointRewardInfos = [];
    readonly List<TidorBlitzMissionInfo> missionInfos = [];
    long pointEndTs;
    long missionEndTs;
    long missionUpdateTs;
    bool isMissionClicked;
    bool isStepUpInProgress;
    bool isPointRewardOpened;

    public MyTidorBlitz() => globalTime.onUpdate += UpdateRemainingSec;

    public event Action? onDisplayInfoUpdate;

    public event Action? onTimeUpdate;

    public int Season { get; private set; }

    public int Day { get; private set; }

    /// <summary>From 1.</summary>
    public int Step { get; private set; }

    public int StepIndex => Step - 1;

    public long Curr { get; private set; }

    public long All { get; private set; }

    /// <summary>-1 while it isn't known.</summary>
    public long PointEndRemainingSec { get; private set; } = -1;

    /// <summary>-1 while it isn't known.</summary>
    public long MissionEndRemainingSec { get; private set; } = -1;

    /// <summary>The mission of the slot being played; -1 when it has none.</summary>
    public int LatestMissionSpinIndex { get; private set; } = None;

    public int MissionInfoCount => missionInfos.Count;

    public int PointRewardInfoCount => pointRewardInfos.Count;

    /// <summary>How many steps are reached and not collected.</summary>
    public int PointRewardCount
    {
        get
        {
            // Counts from the first uncollected step up to the current one. On step 4, StepIndex
            // is 3: a first Done step at index 1 makes 2, while none Done and index 3 in progress
            // makes 0. When neither is found the list's length stands in, and the result never
            // falls below 0.
            int next = FindNextPointRewardIndex();
            return Math.Max(0, StepIndex - (next < 0 ? PointRewardInfoCount : next));
        }
    }

    public int TotalRewardCount => PointRewardCount + missionInfos.Count(mission => mission.IsReached);

    /// <summary>A word that a later one has overtaken doesn't count.</summary>
    public void Update(long missionUpdateTs, TidorBlitzData? data)
    {
        if (data is null || !MissionWords.IsNews(missionUpdateTs, this.missionUpdateTs))
            return;
        this.missionUpdateTs = missionUpdateTs;
        isStepUpInProgress = false;
        Season = data.season;
        Day = data.day;
        Step = data.step;
        pointEndTs = data.end_ts;
        missionEndTs = data.mission_end_ts;
        Curr = data.curr;
        All = data.all;
        UpdatePointRewards(data);
        missionInfos.Clear();
        missionInfos.AddRange((data.mission ?? []).Select(MakeMission));
        // Needs the two end times set above. It runs before the display event, so that its
        // listeners find the new remaining seconds without waiting for the clock.
        UpdateRemainingSec(globalTime.GetTimeStamp());
        onDisplayInfoUpdate.Tell(listener => listener());
    }

    /// <summary>How far the mission of the slot being played is, as the slot's own replies tell it.</summary>
    public void Update(bool checkUpdateTs, long spinUpdateTs, TidorBlitzMissionSpinData? spinData)
    {
        if (spinData is null)
            return;
        // Set even when the reply proves too old below. A goal of 0 or an index outside the list
        // means that the slot has no mission.
        LatestMissionSpinIndex = spinData.all > 0 && spinData.index >= 0 && spinData.index < missionInfos.Count ? spinData.index : None;
        // With the check on, a reply no newer than the last full word can't set the mission back:
        // against 100, a reply of 100 is dropped and 101 counts.
        if (GetCurrentMissionInfo() is not { } mission || (checkUpdateTs && spinUpdateTs <= missionUpdateTs))
            return;
        mission.curr = spinData.curr;
        onDisplayInfoUpdate.Tell(listener => listener());
    }

    public void UpdateRemainingSec(long serverTs)
    {
        // An end time that isn't above 0 leaves its seconds as they were, so they stay -1 until a
        // first one comes.
        if (pointEndTs > 0)
            PointEndRemainingSec = globalTime.SecondDiff(pointEndTs);
        if (missionEndTs > 0)
            MissionEndRemainingSec = globalTime.SecondDiff(missionEndTs);
        if (pointEndTs > 0 || missionEndTs > 0)
            onTimeUpdate.Tell(listener => listener());
    }

    /// <summary>
    /// Goes by the id of the current slot, compared as text. FindIndex gives -1, the same as None,
    /// when no mission is on that slot.
    /// </summary>
    public void FindLatestMissionSpinIndex() => LatestMissionSpinIndex = missionInfos.FindIndex(
        mission => mission.slotID.ToString(CultureInfo.InvariantCulture) == MyInfo.SlotGame.currentSlotID);

    public void UpdateLatestMissionSpinIndex(int index) => LatestMissionSpinIndex = index;

    public TidorBlitzMissionInfo? GetCurrentMissionInfo() => GetMissionInfo(LatestMissionSpinIndex);

    public TidorBlitzMissionInfo? GetMissionInfo(int index) => missionInfos.ElementAtOrDefault(index);

    public TidorBlitzPointRewardInfo? GetPointRewardInfo(int index) => pointRewardInfos.ElementAtOrDefault(index);

    /// <summary>The first step to collect, else the one the player is working on.</summary>
    public int GetNextPointRewardIndex() => Math.Max(0, FindNextPointRewardIndex());

    /// <summary>-1 when nothing has been collected yet.</summary>
    public int GetCollectedPointRewardIndex() =>
        pointRewardInfos.FindLastIndex(info => info.status == TidorBlitzPointRewardStatus.Collected);

    /// <summary>While points fly in, ahead of the server's next word.</summary>
    public void UpdateCurr(long nextCurr)
    {
        Curr = nextCurr;
        // Judged anew on each call, so a lower value takes back a step up that nobody has
        // consumed.
        isStepUpInProgress = nextCurr >= All;
    }

    public void UpdateStepAndCurr(int nextStep, long nextCurr)
    {
        Step = nextStep;
        Curr = nextCurr;
    }

    /// <summary>The player enters a slot for its mission.</summary>
    public void UpdateMissionClicked(bool value) => isMissionClicked = value;

    public void UpdatePointRewardOpened(bool value) => isPointRewardOpened = value;

    public bool ConsumeMissionClicked() => Consume(ref isMissionClicked);

    public bool ConsumeStepUpInProgress() => Consume(ref isStepUpInProgress);

    public bool ConsumePointRewardOpened() => Consume(ref isPointRewardOpened);

    public List<RewardInfo> AsRewardInfos(CommonRewardData[]? rewards) =>
        [.. (rewards ?? []).Select(reward => RewardInfo.New(RewardTypes.FromName(reward.rwd), reward.val))];

    public void Dispose()
    {
        globalTime.onUpdate -= UpdateRemainingSec;
        onDisplayInfoUpdate = null;
        onTimeUpdate = null;
    }

    static bool Consume(ref bool flag)
    {
        bool consumed = flag;
        flag = false;
        return consumed;
    }

    static TidorBlitzMissionInfo MakeMission(TidorBlitzMissionData data) => new(
        data.slotid,
        data.mission,
        data.curr,
        data.all,
        data.requirement,
        data.status,
        data.reward is { } rewards ? RewardInfos.FromMission([.. rewards.Select(reward => new CommonRewardData(reward.rwd, reward.val))]) : null,
        data.difficulty);

    int FindNextPointRewardIndex()
    {
        // A Done step goes before the one in progress: statuses 2, 1, 0 give index 1, and 2, 2, 0
        // give index 2. When all are collected the result is -1.
        int done = pointRewardInfos.FindIndex(info => info.status == TidorBlitzPointRewardStatus.Done);
        return done >= 0 ? done : pointRewardInfos.FindIndex(info => info.status == TidorBlitzPointRewardStatus.InProgress);
    }

    /// <summary>A step without a reward keeps its place; a kind that this client doesn't know loses it.</summary>
    void UpdatePointRewards(TidorBlitzData data)
    {
        pointRewardInfos.Clear();
        for (int i = 0; i < data.types?.Length; i++)
        {
            string? name = data.types[i];
            RewardType type = RewardTypes.FromName(name);
            // A name is known here only if it survives the way to a kind and back; an empty one is
            // let through before that test.
            if (!string.IsNullOrEmpty(name) && name != type.ToString())
                continue;
            // Here i still counts the server's steps, so value, status and big stay matched to
            // their kind after one was left out, though the list's own index is then lower.
            pointRewardInfos.Add(new TidorBlitzPointRewardInfo(
                type, data.values.At(i), (TidorBlitzPointRewardStatus)data.status.At(i), data.big?.Contains(i) == true));
        }
    }
}
