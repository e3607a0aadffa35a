namespace Keltro.User;

using Nibo;

/// <summary>The season's steps: how far the player has come, and what each step brings.</summary>
public class MyMissionPass : IDisposable
{
    public const string KEY_POPUP_FIRST_OPEN = "mpp_first";

    readonly GlobalTime globalTime = GlobalTime.Instance;
    readonly MissionPassTrack free = new();
    readonly MissionPassTrack bonus = new();
    readonly MissionPassTrack super = new();
    long endTimeStamp;

    /// <summary>Whether the latest claim has brought a step. Without one more to reach, points go on beyond the goal.</summary>
    bool hasRisen;

    public MyMissionPass() => globalTime.onUpdate += OnServerTimeUpdate;

    public event Action<long>? onEndRemainingSec;

    public event Action? onDisplayInfoUpdate;

    public enum Status
    {
        Lock = -1,
        Idle = 0,

        /// <summary>Reached and not collected.</summary>
        Reward = 1,
        Complete = 2,
    }

    public long EndRemainingSec { get; private set; }

    public int Season { get; private set; }

    public int ClearedStep { get; private set; }

    public int CurrentStep => Math.Min(ClearedStep + 1, MaxStep);

    public int MaxStep => bonus.Count - 1;

    public bool AllCleared { get; private set; }

    public bool CollectEnabled => CollectFreeEnabled || CollectBonusEnabled;

    public bool CollectFreeEnabled { get; private set; }

    /// <summary>Also for a player who has yet to buy the pass.</summary>
    public bool CollectBonusEnabled { get; private set; }

    public long CurrentMissionValue { get; private set; }

    public long GoalMissionValue { get; private set; }

    public bool IsStepUpInProgress { get; private set; }

    public int SuperItemCount => super.Count;

    /// <summary>What can be collected now. The free lane's last step is the vault, which nobody collects there.</summary>
    public int TotalRewardCount =>
        free.Statuses.SkipLast(1).Count(IsReward) +
        (MyInfo.MissionPassProduct.HasPurchasedPass ? bonus.Statuses.Count(IsReward) : 0);

    /// <summary>Whether the player has yet to see the pass.</summary>
    public bool IsMissionPassPopupFirstOpen
    {
        get => KeltroPrefs.GetRemoteValue(KEY_POPUP_FIRST_OPEN, "1") == "1";
        set => KeltroPrefs.SetRemoteValue(KEY_POPUP_FIRST_OPEN, value ? "1" : "0");
    }

    public void Update(MissionPassData? data)
    {
        if (data is null)
            return;
        endTimeStamp = data.end_ts;
        Season = data.season;
        ClearedStep = data.step;
        GoalMissionValue = data.all;
        CurrentMissionValue = Math.Min(data.curr, data.all);
        CollectFreeEnabled = HasReward(data.free);
        CollectBonusEnabled = HasReward(data.buy);
        free.Update(data.free, locked: false);
        bonus.Update(data.buy, locked: !MyInfo.MissionPassProduct.HasPurchasedPass);
        super.SetItems(data.super?.types, data.super?.values);
        AllCleared = CurrentStep == free.Count;
        OnServerTimeUpdate(globalTime.GetTimeStamp());
        onDisplayInfoUpdate.Tell(listener => listener());
    }

    /// <summary>While mission points fly in, ahead of the server's next word.</summary>
    public void UpdateCurr(long nextCurr)
    {
        CurrentMissionValue = nextCurr;
        IsStepUpInProgress = hasRisen && nextCurr >= GoalMissionValue;
    }

    public void UpdateStep(int nextStep)
    {
        hasRisen = nextStep > ClearedStep;
        ClearedStep = nextStep;
    }

    /// <summary>Tells once that the points have reached the next step.</summary>
    public bool ConsumeStepUpInProgress()
    {
        bool consumed = IsStepUpInProgress;
        IsStepUpInProgress = false;
        return consumed;
    }

    public int GetItemCount() => Math.Max(free.Count, bonus.Count);

    public ItemInfo GetFreeInfo(int index) => free.Get(index);

    public ItemInfo GetBonusInfo(int index) => bonus.Get(index);

    public ItemInfo GetSuperInfo(int index) => super.Get(index);

    /// <summary>Adds up rewards of the same kind. Fish are told apart by their value and counted, and come last.</summary>
    public void MergeItemInfo(List<ItemInfo> list)
    {
        ILookup<bool, ItemInfo> items = list.ToLookup(info => info.type == RewardType.fish);
        List<ItemInfo> merged =
        [
            .. items[false].GroupBy(info => info.type).Select(group => group.First() with { value = group.Sum(info => info.value) }),
            .. items[true].GroupBy(info => info.value).Select(group => group.First() with { extraValue = group.Count() }),
        ];
        list.Clear();
        list.AddRange(merged);
    }

    /// <summary>What stands on a step: its number, or the vault at the end.</summary>
    public MissionPassLevelType GetLevelType(int level) =>
        level != MaxStep ? MissionPassLevelType.LevelText
        : MyInfo.MissionPassProduct.IsState(MissionPassProductType.SuperPass) ? MissionPassLevelType.SuperVault
        : MissionPassLevelType.MissionVault;

    public void Dispose()
    {
        globalTime.onUpdate -= OnServerTimeUpdate;
        onEndRemainingSec = null;
        onDisplayInfoUpdate = null;
    }

    static bool IsReward(Status status) => status == Status.Reward;

    static bool HasReward(MissionPassItemData? track) => track?.status?.Contains((int)Status.Reward) == true;

    void OnServerTimeUpdate(long serverTs)
    {
        EndRemainingSec = Math.Max(0, endTimeStamp - serverTs);
        onEndRemainingSec.Tell(listener => listener(EndRemainingSec));
    }

    /// <summary>One reward of a step.</summary>
    public struct ItemInfo
    {
        public RewardType type;
        public long value;

        /// <summary>How many, for fish.</summary>
        public long extraValue;
        public Status status;
        public Status prevStatus;
    }
}

public enum MissionPassLevelType
{
    LevelText = 0,
    MissionVault = 1,
    SuperVault = 2,
}
