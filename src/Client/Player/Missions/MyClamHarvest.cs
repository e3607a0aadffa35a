namespace Keltro.User;

using Nibo;
using Pelmora.Engine;

/// <summary>Two beds of clams, to be opened with pickaxes while the event lasts.</summary>
public class MyClamHarvest : IDisposable
{
    const long FakeHeadStart = 15;
    const long FakeDuration = 3600;

    /// <summary>The bed that the player is looking at.</summary>
    public ClamHarvestClamType selectedClamType;

    readonly GlobalTime globalTime = GlobalTime.Instance;
    long startTs;
    long endTs;

    public MyClamHarvest() => globalTime.onUpdate += UpdateRemainingSec;

    public event Action? onDisplayInfoUpdate;

    public event Action? onTimeUpdate;

    /// <summary>Null before anything was shown.</summary>
    public ClamHarvestDisplayInfo? DisplayInfo { get; private set; }

    /// <summary>Null before the server's first word.</summary>
    public ClamHarvestClamInfo? SilverClamInfo { get; private set; }

    /// <summary>Null before the server's first word.</summary>
    public ClamHarvestClamInfo? GoldClamInfo { get; private set; }

    public ClamHarvestClamInfo? SelectedClamInfo => GetClamInfo(selectedClamType);

    /// <summary>-1 while it isn't known.</summary>
    public long StartRemainingSec { get; private set; } = -1;

    /// <summary>-1 while it isn't known.</summary>
    public long EndRemainingSec { get; private set; } = -1;

    /// <summary>Set by test scenes: the event then runs for the next hour by the device's clock.</summary>
    public bool RunAsFake { get; set; }

    /// <summary>The clam that the player picked last, from 0.</summary>
    public int SelectedClamIndex { get; private set; }

    public void Update(ClamHarvestData? data, PickaxPurchaseItemData[]? purchaseItems)
    {
        if (data is null)
            return;
        SilverClamInfo = MakeClamInfo(ClamHarvestClamType.silver, data.silver, purchaseItems);
        GoldClamInfo = MakeClamInfo(ClamHarvestClamType.gold, data.gold, purchaseItems);
        startTs = RunAsFake ? RemainingSeconds(-FakeHeadStart) : data.start_ts;
        endTs = RunAsFake ? startTs + FakeDuration : data.end_ts;
        UpdateRemainingSec(globalTime.GetTimeStamp());
        UpdateClamHarvestDisplayInfo();
    }

    /// <summary>After a clam was opened.</summary>
    public void Update(HarvestData? data)
    {
        if (data is null)
            return;
        ClamHarvestClamType type = data.type == nameof(ClamHarvestClamType.gold) ? ClamHarvestClamType.gold : ClamHarvestClamType.silver;
        GetClamInfo(type)?.Update(
            data.pickaxe,
            data.clam_index,
            1 << SelectedClamIndex,
            data.reward is null ? null : MakeRewardedInfos(type, data),
            MakePurchaseItemInfos(type, data.item));
    }

    public void UpdateRemainingSec(long serverTs)
    {
        if (startTs > 0)
            StartRemainingSec = globalTime.SecondDiff(startTs);
        if (endTs > 0)
            EndRemainingSec = globalTime.SecondDiff(endTs);
        if (startTs > 0 || endTs > 0)
            onTimeUpdate.Tell(listener => listener());
    }

    public ClamHarvestTimeState ReadDayState() =>
        StartRemainingSec > 0 ? ClamHarvestTimeState.Wait
        : EndRemainingSec > 0 ? ClamHarvestTimeState.InProgress
        : ClamHarvestTimeState.TimesUp;

    /// <summary>Shows the pickaxes that can be used in both beds together.</summary>
    public void UpdateClamHarvestDisplayInfo() =>
        UpdateClamHarvestDisplayInfo((SilverClamInfo?.useablePickaxe ?? 0) + (GoldClamInfo?.useablePickaxe ?? 0));

    public void UpdateClamHarvestDisplayInfo(int pickax)
    {
        DisplayInfo ??= new ClamHarvestDisplayInfo();
        DisplayInfo.pickax = pickax;
        onDisplayInfoUpdate.Tell(listener => listener());
    }

    public void UpdateSelectedClamInfo(ClamHarvestClamType clamType) => selectedClamType = clamType;

    public void UpdateSelectedClamIndex(int index) => SelectedClamIndex = index;

    /// <summary>The time so many seconds from now by the device's clock.</summary>
    public long RemainingSeconds(long seconds) => Clock.UtcNow.ToUnixTimeSeconds() + seconds;

    public void Dispose()
    {
        globalTime.onUpdate -= UpdateRemainingSec;
        onDisplayInfoUpdate = null;
        onTimeUpdate = null;
    }

    static ClamHarvestClamInfo MakeClamInfo(ClamHarvestClamType type, ClamHarvestClamData? data, PickaxPurchaseItemData[]? items)
    {
        List<RewardInfo> rewards = RewardInfos.FromMission(data?.reward);
        RewardInfoOrder.SortByRewardOrder(rewards);
        return new ClamHarvestClamInfo(
            type, data?.clam_index ?? 0, data?.pickaxe ?? 0, data?.max_pickaxe ?? 0, rewards, MakePurchaseItemInfos(type, items));
    }

    /// <summary>The packs for the pickaxes of that bed.</summary>
    static List<ClamHarvestPurchaseItemInfo>? MakePurchaseItemInfos(ClamHarvestClamType type, PickaxPurchaseItemData[]? items)
    {
        RewardType pickaxe = type == ClamHarvestClamType.gold ? RewardType.g_pickaxe : RewardType.s_pickaxe;
        return items?.Select(item => new ClamHarvestPurchaseItemInfo(item)).Where(info => info.rewardType == pickaxe).ToList();
    }

    /// <summary>The pickaxes left over from a finished bed are paid out first.</summary>
    static List<RewardInfo> MakeRewardedInfos(ClamHarvestClamType type, HarvestData data)
    {
        List<RewardInfo> infos = RewardInfos.From(data.reward);
        foreach (RewardInfo info in infos)
            info.skipEffect = info.type == RewardType.coin;
        if (data.remaining_bonus > 0)
        {
            RewardType bonus = type == ClamHarvestClamType.gold ? RewardType.coin_g_pickaxe : RewardType.coin_s_pickaxe;
            infos.Insert(0, RewardInfo.New(bonus, data.remaining_bonus, data.use_pickaxe, skipEffect: true));
        }
        return infos;
    }

    ClamHarvestClamInfo? GetClamInfo(ClamHarvestClamType type) => type == ClamHarvestClamType.gold ? GoldClamInfo : SilverClamInfo;
}
