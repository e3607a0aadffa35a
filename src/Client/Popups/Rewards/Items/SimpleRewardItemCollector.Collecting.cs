/*
 * Flies the rewards of the laid-out items into the borrowed bars and books them as they land.
 * CollectRoutine is the main path: it closes the items, shows the bars, throws, refreshes the
 * reward center where needed, hides the bars, shows a VIP level-up and gives the bars back.
 * BookAtOnce is the short path, which runs the same landing callbacks without a flight. Both build
 * their flights through FlightOf and set areBooked, which HasUnbookedReward reads. Both need the
 * bars and items from Setup, and Release takes the bars away again.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.Effect;
using Keltro.Scene;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.CustomYield;
using SlotGame.UI;

/// <summary>How the rewards fly into the bars. Listeners last for one throw.</summary>
partial class SimpleRewardItemCollector
{
    /// <summary>
    /// Overrides the items' own start positions, by type. Reset and Release leave the entries in
    /// place, so they hold for later showings too.
    /// </summary>
    readonly Dictionary<RewardType, Vector2> startPositions = [];
    readonly Dictionary<RewardType, Vector2> endPositions = [];

    public BoundEvent<RewardType> OnEffectShow { get; } = new();

    public BoundEvent OnEffectBegin { get; } = new();

    public BoundEvent<RewardType> OnEffectFirstArrived { get; } = new();

    public BoundEvent<RewardType> OnEffectArrived { get; } = new();

    public BoundEvent OnEffectComplete { get; } = new();

    /// <summary>
    /// A live query over allItems: it is empty after Reset, and relies on Setup having given each
    /// item its RewardInfo.
    /// </summary>
    IEnumerable<RewardInfo> Rewards => allItems.Select(item => item.RewardInfo!);

    public void RegisterAllStartPosition(Vector2 position)
    {
        foreach (RewardType type in Enum.GetValues<RewardType>())
            startPositions[type] = position;
    }

    /// <summary>For the points of missions, which have no place in the bars.</summary>
    public void RegisterEndPosition(RewardType type, Vector2 position) => endPositions[type] = position;

    /// <summary>
    /// A type without a registered end yields the zero vector.
    /// </summary>
    public Vector2 GetEndPosition(RewardType type) => endPositions.GetValueOrDefault(type);

    public IEnumerator CollectRoutine(float throwDelay = 0)
    {
        CloseItems();
        if (throwDelay > 0)
            yield return Wait.Seconds(throwDelay);
        yield return ShowUI();
        yield return ThrowItems();
        yield return Sync();
        yield return HideUI();
        yield return ShowVipLevelUp();
        Release();
    }

    /// <summary>Books the rewards without any flight, for a player who leaves what the server has already given.</summary>
    public void BookAtOnce()
    {
        // Set here and in ThrowItems, so that HasUnbookedReward turns false. This method doesn't
        // test the flag itself; calling it after a throw would book the same rewards twice.
        areBooked = true;
        RewardThrow rewardThrow = NewThrow();
        foreach (RewardInfo info in Rewards.Where(info => !info.skipEffect))
            FlightOf(rewardThrow, info.type, info.value)?.OnFirstArrived?.Invoke();
    }

    public bool RewardContains(RewardType type) => Rewards.Any(info => info.type == type);

    bool ContainsAdditionalCoin() => Rewards.Any(info => info.additionalValue >= 1);

    RewardThrow NewThrow() => new(TopUI!, BottomUI!, MyInfo.VipClass.Type, RunAsFake);

    void CloseItems()
    {
        foreach (SimpleRewardItem item in allItems)
            item.SetCloseTrigger(TRIGGER_COLLECT);
    }

    /// <summary>
    /// Counts rewards that skip the effect too, so their bars also come up. An additional value of
    /// 1 or more brings in the coin bar, even if no reward is of type coin.
    /// </summary>
    void SetupTopUI()
    {
        List<RewardType> kinds = [.. Rewards.Select(info => info.type)];
        if (ContainsAdditionalCoin())
            kinds.Add(RewardType.coin);
        List<TopUiItem> topUiItems = RewardThrow.TopUiItemsFor(kinds);
        TopUI!.Use(topUiItems);
        if (topUiItems.Count > 0)
            TopUI.Show(true);
    }

    IEnumerator ShowUI()
    {
        SetupTopUI();
        if (BottomUI!.IsActive)
            BottomUI.Show();
        foreach (RewardInfo info in Rewards)
        {
            // Pairs with LoadNextCache in FlightOf, which runs from the flight's callback. The
            // earlier state has to be loaded before the throw.
            if (info.type == RewardType.weekly_point)
                MyInfo.DailyMission.PointInfo?.LoadPrevCache();
            // Runs once per reward, skipped effects included, whereas the arrival events run per
            // flight: three coin rewards from one place give three calls here but a single flight.
            OnEffectShow.Invoke(info.type);
        }
        yield return Wait.Seconds(showDelay);
    }

    /// <summary>Rewards of a kind that leave from the same place fly as one: a whole season's would drown each other.</summary>
    IEnumerator ThrowItems()
    {
        // Set before the first flight, so a popup closed in mid-flight no longer counts as
        // unbooked.
        areBooked = true;
        OnEffectBegin.Invoke();
        RewardThrow rewardThrow = NewThrow();
        List<WaitForComplete> effectYields = [];
        IEnumerable<SimpleRewardItem> flying = allItems.Where(item => !item.RewardInfo!.skipEffect);
        // Two coin rewards of 100 and 250 from one position make one flight of 350; from different
        // positions they make two. After RegisterAllStartPosition a type has just one position, so
        // it flies once.
        foreach (IGrouping<(RewardType, Vector2), SimpleRewardItem> alike in flying.GroupBy(item => (item.RewardInfo!.type, StartOf(item))))
        {
            (RewardType type, Vector2 start) = alike.Key;
            // A type without a flight is passed over and raises no arrival event.
            if (FlightOf(rewardThrow, type, alike.Sum(item => item.RewardInfo!.value)) is not { } flight)
                continue;
            // The flight's own callbacks stay first in the chain, so listeners find the reward
            // already booked when they hear of its arrival.
            RewardFlight announced = flight with
            {
                OnFirstArrived = flight.OnFirstArrived + (() => OnEffectFirstArrived.Invoke(type)),
                OnArrived = flight.OnArrived + (() => OnEffectArrived.Invoke(type)),
            };
            effectYields.Add(announced.InvokeEffect(start));
        }
        // With no flights the condition is false from the start, and OnEffectComplete still
        // follows.
        yield return Wait.While(() => effectYields.Exists(wait => wait.KeepWaiting));

        OnEffectComplete.Invoke();
        // Removal waits until OnEffectComplete has been raised. Whoever wants the events of
        // another throw must subscribe again.
        OnEffectShow.RemoveAll();
        OnEffectBegin.RemoveAll();
        OnEffectFirstArrived.RemoveAll();
        OnEffectArrived.RemoveAll();
        OnEffectComplete.RemoveAll();
    }

    Vector2 StartOf(SimpleRewardItem item) => startPositions.GetValueOrDefault(item.RewardInfo!.type, item.EffectStartPosition);

    /// <summary>
    /// The callbacks add to the value found when they run, not the one at the throw, so changes
    /// made in between are kept. Coins from pickaxes fly as plain coins, yet ThrowItems announces
    /// them under their own type.
    /// </summary>
    RewardFlight? FlightOf(RewardThrow rewardThrow, RewardType type, long value)
    {
        EffectSystem effects = EffectSystem.Instance;
        Vector2 end = GetEndPosition(type);
        return type switch
        {
            RewardType.weekly_point => new(effects.DailyMissionPoint, value, end, () => MyInfo.DailyMission.PointInfo?.LoadNextCache()),
            RewardType.mp_point => new(effects.MissionPassPoint, value, end, () => AddPassPoints(value)),
            RewardType.blitz_point => new(effects.BlitzPoint, value, end, () => MyInfo.TidorBlitz.UpdateCurr(MyInfo.TidorBlitz.Curr + value)),
            RewardType.vip_point => Gain(rewardThrow.FlightOf(type, value)!, value),
            RewardType.coin_g_pickaxe or RewardType.coin_s_pickaxe => rewardThrow.FlightOf(RewardType.coin, value),
            _ => rewardThrow.FlightOf(type, value),
        };
    }

    static RewardFlight Gain(RewardFlight vipPoints, long value) =>
        vipPoints with { OnFirstArrived = vipPoints.OnFirstArrived + (() => MyInfo.VipClass.Gain(value)) };

    static void AddPassPoints(long points) => MyInfo.MissionPass.UpdateCurr(MyInfo.MissionPass.CurrentMissionValue + points);

    /// <summary>
    /// Only chest keys won in the lobby need this. It passes runAsFake as false whatever RunAsFake
    /// says.
    /// </summary>
    IEnumerator Sync()
    {
        if (SceneSystem.ActiveScene == SceneSystem.LobbyScene && (RewardContains(RewardType.golden) || RewardContains(RewardType.obsidian)))
            yield return RewardThrow.LoadRewardCenter(runAsFake: false);
    }

    IEnumerator HideUI()
    {
        TopUI!.Hide(true);
        BottomUI!.Hide();
        // The wait lets the bars leave before CollectRoutine releases them.
        yield return Wait.Seconds(hideDelay);
    }

    IEnumerator ShowVipLevelUp()
    {
        // Asked after the throw, because Gain runs only when the VIP points land.
        if (MyInfo.VipClass.ConsumeLevelUp())
            yield return Popups.VipLevelUpRoutine(RunAsFake, gameBottomUiVipIcon: false);
    }
}
