/*
 * Turns the server's figures for chests, bonus games and free coins into counts of what can be
 * collected, and tells listeners when they change. The Update methods take new figures; GlobalTime
 * calls OnServerTimeUpdate, which counts down to the free gold chest and the free coins and makes
 * them collectable at zero. UpdateTotalCount adds up the four counts and must run after any of
 * them has changed. MyInfo.CasinoBonus is asked for presents not yet shown, which are held back
 * from the chest keys.
 */
namespace Keltro.User;

using Nibo;

public delegate void RewardRemainingSecEvent(long seconds);

public delegate void RewardCountChangedEvent();

/// <summary>
/// What can be collected in the rewards center. Opened gold chests add up to epic chests, and those to games of the
/// top-dollar bonus.
/// </summary>
public class MyRewardsCenter : IDisposable
{
    /// <summary>Epic chests for one game.</summary>
    public const int STACK_COUNT_OF_TOP_DOLLAR_BONUS = 3;

    /// <summary>Gold chests for one epic chest.</summary>
    public const int STACK_COUNT_OF_EPIC_CHEST = 5;

    readonly GlobalTime globalTime = GlobalTime.Instance;
    long goldChestFreeTs;
    long freeCoinsEndTs;
    long rewardCoins;

    public MyRewardsCenter() => globalTime.onUpdate += OnServerTimeUpdate;

    /// <summary>
    /// Told at every time update once the free time is known, even if the seconds are the same.
    /// </summary>
    public event RewardRemainingSecEvent? onGoldChestRemainingSec;

    public event RewardRemainingSecEvent? onFreeCoinsRemainingSec;

    public event RewardCountChangedEvent? onTotalCountChanged;

    /// <summary>The games or the chests opened towards the next one have changed.</summary>
    public event RewardCountChangedEvent? onTopDollarBonusCountChanged;

    /// <summary>The chests or those opened towards the next one have changed.</summary>
    public event RewardCountChangedEvent? onEpicChestCountChanged;

    public event RewardCountChangedEvent? onGoldChestCountChanged;

    /// <summary>Everything that can be collected now.</summary>
    public long TotalCount { get; private set; }

    /// <summary>
    /// Epic chests opened, as the server counts them; it isn't reduced to the remainder here.
    /// </summary>
    public int TopDollarBonusStack { get; private set; }

    public long TopDollarBonusCount { get; private set; }

    public int EpicChestStack { get; private set; }

    /// <summary>
    /// Keys held, without those that come from opened gold chests; EpicChestCount has both.
    /// </summary>
    public long EpicChestKey { get; private set; }

    public long EpicChestCount { get; private set; }

    /// <summary>-1 while it isn't known.</summary>
    public long GoldChestRemainingSec { get; private set; } = -1;

    public long GoldChestKey { get; private set; }

    public long GoldChestCount { get; private set; }

    public long FreeCoinsCount { get; private set; }

    /// <summary>-1 while it isn't known.</summary>
    public long FreeCoinsRemainingSec { get; private set; } = -1;

    public long FreeCoins { get; private set; }

    /// <summary>Free coins were taken that haven't been shown yet.</summary>
    public bool HasRewardCoins => rewardCoins > 0;

    /// <summary>
    /// A missing section leaves its part as it was. The sections are applied one after the other,
    /// so onTotalCountChanged can be told several times in one call, with totals in between.
    /// </summary>
    public void Update(RewardsCenterData? data)
    {
        UpdateTopDollarBonus(data?.topdollar);
        UpdateEpicChest(data?.epic_chest);
        UpdateGoldChest(data?.gold_chest);
        UpdateFreeCoins(data?.free);
    }

    /// <summary>After an epic chest was opened.</summary>
    public void Update(ObsidianRewardData? data)
    {
        if (data is not null)
            SetEpicChest(data.key, data.gold_chest_open_cnt);
    }

    /// <summary>After a gold chest was opened.</summary>
    public void Update(GoldenRewardData? data)
    {
        if (data is not null)
            SetGoldChest(data.free_ts, data.key);
    }

    public void UpdateTopDollarBonus(TopDollarBonusData? data)
    {
        if (data is null)
            return;
        (long count, int stack) = (TopDollarBonusCount, TopDollarBonusStack);
        TopDollarBonusStack = data.epic_chest_open_cnt;
        // Whole division: 7 opened epic chests make 2 games, and the seventh counts towards the
        // next one.
        TopDollarBonusCount = TopDollarBonusStack / STACK_COUNT_OF_TOP_DOLLAR_BONUS;
        // The total is brought up to date first, so that listeners of the count event read a
        // matching TotalCount.
        if (TopDollarBonusCount != count)
            UpdateTotalCount();
        if (TopDollarBonusCount != count || TopDollarBonusStack != stack)
            onTopDollarBonusCountChanged.Tell(listener => listener());
    }

    public void UpdateEpicChest(EpicChestData? data)
    {
        if (data is not null)
            SetEpicChest(data.key, data.gold_chest_open_cnt);
    }

    public void UpdateGoldChest(GoldChestData? data)
    {
        if (data is not null)
            SetGoldChest(data.free_ts, data.key);
    }

    public void UpdateFreeCoins(FreeCoinsData? data)
    {
        if (data is null)
            return;
        freeCoinsEndTs = data.end_ts;
        FreeCoins = data.coin;
        // Counts at once instead of waiting for the next time update.
        OnServerTimeUpdate(globalTime.GetTimeStamp());
    }

    /// <summary>
    /// Takes the value as it is, without holding back unseen presents as SetEpicChest does, and
    /// keeps the stack. A value of 2 with a stack of 6 gives 2 + 1 = 3 chests.
    /// </summary>
    public void UpdateEpicChestKey(long value)
    {
        long count = EpicChestCount;
        EpicChestKey = value;
        EpicChestCount = value + EpicChestStack / STACK_COUNT_OF_EPIC_CHEST;
        if (EpicChestCount == count)
            return;
        UpdateTotalCount();
        onEpicChestCountChanged.Tell(listener => listener());
    }

    public void UpdateGoldChestKey(long value)
    {
        // GoldChestCount follows in OnServerTimeUpdate, and only if the free time is known; until
        // then the key is just kept.
        GoldChestKey = value;
        OnServerTimeUpdate(globalTime.GetTimeStamp());
    }

    /// <summary>Keeps the free coins just taken, until they have been shown.</summary>
    public void UpdateRewardCoins(long coins) => rewardCoins = coins;

    /// <summary>
    /// Clears the amount as it hands it over, so the same coins aren't shown twice.
    /// </summary>
    public long ConsumeRewardCoins()
    {
        long coins = rewardCoins;
        rewardCoins = 0;
        return coins;
    }

    /// <summary>
    /// Runs on each update of GlobalTime and is also called directly after new figures have come
    /// in, so it must bear being called at any moment.
    /// </summary>
    public void OnServerTimeUpdate(long serverTs)
    {
        // A time of 0 or less means not known: seconds and count then keep their last values.
        if (goldChestFreeTs > 0)
        {
            GoldChestRemainingSec = globalTime.SecondDiff(goldChestFreeTs);
            // Told before the count is worked out, so a listener here may still read the old
            // GoldChestCount; use onGoldChestCountChanged for the count.
            onGoldChestRemainingSec.Tell(listener => listener(GoldChestRemainingSec));
            long count = GoldChestCount;
            // The free chest counts as one more once its time has come: 2 keys and 0 seconds left
            // give 3, with 10 seconds left 2.
            GoldChestCount = GoldChestKey + (GoldChestRemainingSec == 0 ? 1 : 0);
            if (GoldChestCount != count)
            {
                UpdateTotalCount();
                onGoldChestCountChanged.Tell(listener => listener());
            }
        }
        if (freeCoinsEndTs > 0)
        {
            FreeCoinsRemainingSec = globalTime.SecondDiff(freeCoinsEndTs);
            onFreeCoinsRemainingSec.Tell(listener => listener(FreeCoinsRemainingSec));
            // There is at most one portion of free coins to collect. UpdateTotalCount compares for
            // itself, so it needs no check here.
            FreeCoinsCount = FreeCoinsRemainingSec == 0 ? 1 : 0;
            UpdateTotalCount();
        }
    }

    public void Dispose()
    {
        // GlobalTime is shared and would otherwise go on calling this object and keep it alive.
        globalTime.onUpdate -= OnServerTimeUpdate;
        onGoldChestRemainingSec = onFreeCoinsRemainingSec = null;
        onTotalCountChanged = onTopDollarBonusCountChanged = onEpicChestCountChanged = onGoldChestCountChanged = null;
    }

    void SetEpicChest(long key, int stack)
    {
        // The server's number includes presents the player hasn't been shown yet. With 5 keys and
        // 2 unseen, 3 are counted, so the chests don't appear before their presentation. The
        // presents must therefore be in CasinoBonus before this runs.
        key -= MyInfo.CasinoBonus.UnseenPresents(RewardType.obsidian);
        (long oldCount, int oldStack) = (EpicChestCount, EpicChestStack);
        EpicChestStack = stack;
        EpicChestKey = key;
        EpicChestCount = key + stack / STACK_COUNT_OF_EPIC_CHEST;
        // A stack going from 3 to 4 leaves the count and the total alone but still tells the
        // event, as the progress towards the next chest has moved. From 4 to 5 the count rises by
        // one too.
        if (EpicChestCount != oldCount)
            UpdateTotalCount();
        if (EpicChestCount != oldCount || stack != oldStack)
            onEpicChestCountChanged.Tell(listener => listener());
    }

    void SetGoldChest(long freeTs, long key)
    {
        goldChestFreeTs = freeTs;
        // Held back for unseen presents as with the epic chests. Both fields must be set before
        // the call below, which works out the count from them.
        GoldChestKey = key - MyInfo.CasinoBonus.UnseenPresents(RewardType.golden);
        OnServerTimeUpdate(globalTime.GetTimeStamp());
    }

    void UpdateTotalCount()
    {
        long total = TopDollarBonusCount + EpicChestCount + GoldChestCount + FreeCoinsCount;
        // Tells only a real change, so callers may run this freely; one count up and another down
        // by the same amount tells nothing.
        if (total == TotalCount)
            return;
        TotalCount = total;
        onTotalCountChanged.Tell(listener => listener());
    }
}
