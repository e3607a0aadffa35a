namespace Keltro.User;

using System.Collections;
using Nibo;
using Pelmora.Engine;

/// <summary>The daily bonus, and the presents for players who come back.</summary>
public class MyCasinoBonus : IDisposable
{
    readonly GlobalTime globalTime = GlobalTime.Instance;
    readonly HashSet<int> timeUpdateWaiters = [];
    bool dailyBonusAvailable;
    long dailyBonusTs = -1;
    bool isDailyBonusReady;
    List<RewardInfo> welcomeBackPushes = [];

    public MyCasinoBonus() => globalTime.onUpdate += UpdateRemainingSec;

    /// <summary>Seconds until the daily bonus can be had; -1 while that isn't known.</summary>
    public long DailyBonusRemainingSec { get; private set; } = -1;

    public bool HasWelcomeBackPush => welcomeBackPushes.Count > 0;

    public void Update(CasinoBonusData? data)
    {
        if (data?.daily is { } daily)
        {
            dailyBonusAvailable = daily.available == 1;
            dailyBonusTs = daily.claim_ts;
        }
        UpdateRemainingSec(globalTime.GetTimeStamp());
    }

    /// <summary>Adds presents for coming back, by the numbers of their kinds, to those that weren't shown yet.</summary>
    public void Update(int[]? types, long[]? values)
    {
        for (int i = 0; i < Math.Min(types?.Length ?? 0, values?.Length ?? 0); i++)
            if (Enum.IsDefined((RewardType)types![i]))
                welcomeBackPushes.Add(RewardInfo.New((RewardType)types[i], values![i]));
    }

    public void UpdateRemainingSec(long serverTs)
    {
        if (dailyBonusTs > 0)
        {
            DailyBonusRemainingSec = globalTime.SecondDiff(dailyBonusTs);
            isDailyBonusReady = DailyBonusRemainingSec == 0 && dailyBonusAvailable;
        }
        timeUpdateWaiters.Clear();
    }

    /// <summary>Tells once that the bonus can be had; it then counts as taken until the server offers the next one.</summary>
    public bool ConsumeDailyBonusReady()
    {
        if (!isDailyBonusReady)
            return false;
        isDailyBonusReady = false;
        dailyBonusAvailable = false;
        return true;
    }

    /// <summary>Ends when the seconds left have been counted anew.</summary>
    public IEnumerator WaitForTimeUpdate(Component host)
    {
        timeUpdateWaiters.Add(host.InstanceId);
        while (timeUpdateWaiters.Contains(host.InstanceId))
            yield return null;
    }

    /// <summary>How much of a kind is among the presents that weren't shown yet. The server's sums have it; the purse gets it when it is shown.</summary>
    public long UnseenPresents(RewardType type) => welcomeBackPushes.Where(present => present.type == type).Sum(present => present.value);

    public List<RewardInfo> ConsumeWelcomeBackPushes()
    {
        List<RewardInfo> pushes = welcomeBackPushes;
        welcomeBackPushes = [];
        return pushes;
    }

    public void Dispose() => globalTime.onUpdate -= UpdateRemainingSec;
}
