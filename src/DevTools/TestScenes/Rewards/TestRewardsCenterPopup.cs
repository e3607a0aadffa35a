/*
 * Runs the rewards centre on a small imitation of the server. Open first builds one
 * RewardsCenterData and the fake answers that capture it, then requests the centre and opens the
 * popup. Opening chests and claiming coins change that one object, so a later request for the
 * centre gives the new state. Gold chests count towards an epic chest, and epic chests towards the
 * top dollar bonus.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using SlotGame.Popup;

public sealed class TestRewardsCenterPopup : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestRewardsCenterPopup>(
        "Free coins and chests that are ready every 15 seconds", (scene, desk) => desk.Button("OPEN", scene.Open)) with
    { Watch = 17, Rounds = 2 };

    const int GoldForEpic = 5, EpicForTopDollar = 3, ChestFish = 5;
    const long FirstCoins = 1_000_000, NextCoins = 2_000_000, ChestCoins = 100_000;

    public long endRemainingTime = 15;
    public long vipBonus = 10_000;
    public float vipRate = 1.3f;
    public long goldChestKey = 1;
    public int adsCount = 3;
    public long epicChestKey;
    public int epicChestStack = 4;
    public int topDollarBonusStack = 2;

    /// <summary>
    /// Reckoned from the moment of each read, so every use starts a full wait of endRemainingTime.
    /// </summary>
    long NextFreeTime => FakeTime.Now + endRemainingTime;

    public void Open()
    {
        LoadRewardsCenterResponse();
        StartRoutine(OpenRewardsCenter());
    }

    /// <summary>Makes the counters anew, and the answers that change them.</summary>
    public void LoadRewardsCenterResponse()
    {
        RewardsCenterData center = new()
        {
            free = FreeCoins(FirstCoins),
            gold_chest = new GoldChestData { free_ts = NextFreeTime, key = goldChestKey },
            epic_chest = new EpicChestData { key = epicChestKey, gold_chest_open_cnt = epicChestStack },
            topdollar = new TopDollarBonusData { epic_chest_open_cnt = topDollarBonusStack },
        };
        Fake.LoadedRewardsCenterResponse = () => new RewardsCenterResponse { data = center };
        Fake.LoadedGoldenRewardResponse = _ => new GoldenRewardResponse { data = OpenGoldChest(center.gold_chest, center.epic_chest) };
        Fake.LoadedObsidianRewardResponse = () => new ObsidianRewardResponse { data = OpenEpicChest(center.epic_chest, center.topdollar) };
        // Takes off 3 and keeps the rest, so a count of 4 leaves 1. A count below 3 is left alone.
        Fake.LoadedTopDollarBonusResponse = () =>
        {
            if (center.topdollar.epic_chest_open_cnt >= EpicForTopDollar)
                center.topdollar.epic_chest_open_cnt -= EpicForTopDollar;
            return new TopDollarBonusResponse();
        };
        Fake.LoadedFreeCoinsClaimResponse = () =>
        {
            // The stored state and the next field of the answer both move on to the coming round,
            // so a fresh request for the centre agrees with the claim.
            center.free = FreeCoins(NextCoins);
            return new FreeBonusClaimResponse { data = new FreeBonusClaimData { coin = FirstCoins, next = FreeCoins(NextCoins) } };
        };
    }

    protected override void Start() => StartRoutine(Begin());

    static IEnumerator OpenRewardsCenter()
    {
        FakeRequest<RewardsCenterResponse> request = Fake.RewardCenter();
        yield return request.WaitForResponse();
        // After a failed request the handler is skipped, but the popup opens all the same.
        if (request.isSuccess)
            NetworkSystem.HTTPHandler.Do(request.data!);
        PopupObject<RewardsCenterPopup>? popup = null;
        popup = Popups.RewardsCenter(() => popup!.GetPopup()!.RunAsFake = true).Async().Cache();
    }

    IEnumerator Begin()
    {
        yield return SetupAndLoad(new LoginLoadingItem(), new AdsInitializingLoadingItem(), LoadingRequests.UserCoreWithAlarms(), LoadingRequests.FishBookList());
        yield return JustLoad(
            new ABFishLoadingItem(), new ABFishIconLoadingItem(), TestSteps.Effects(), new TopUILoadingItem(), new GameBottomUILoadingItem(), new VipBonusBadgeLoadingItem(),
            new PurchaseInitLoadingItem());
        AdsSystem.Instance.Load();
    }

    FreeCoinsData FreeCoins(long coin) => new() { coin = coin, end_ts = NextFreeTime };

    GoldenRewardData OpenGoldChest(GoldChestData gold, EpicChestData epic)
    {
        // An elapsed free time is used before a key, and starts the next wait. With neither, time
        // and key stay as they are, and the opening still counts towards the epic chest.
        if (gold.free_ts < FakeTime.Now)
            gold.free_ts = NextFreeTime;
        else if (gold.key > 0)
            gold.key--;
        // The order matters: adsCount drops only when the first two tests hold. If the first
        // opening comes before the free time, the key goes from 1 to 0, a film is offered and
        // adsCount goes from 3 to 2.
        bool offersFilm = gold.key == 0 && gold.free_ts >= FakeTime.Now && adsCount-- > 0;
        epic.gold_chest_open_cnt++;
        return new() { fish = ChestFish, free_ts = gold.free_ts, key = gold.key, bonus_coin = ChestCoins, ads = offersFilm ? 1 : 0, vip_bonus = vipBonus, vip_rate = vipRate };
    }

    ObsidianRewardData OpenEpicChest(EpicChestData epic, TopDollarBonusData topDollar)
    {
        // Counted gold chests pay before a key does. The starting 4 and one more gold chest make
        // 5, which drops to 0 here; the key is 0 as well, so the answer has buy set.
        if (epic.gold_chest_open_cnt >= GoldForEpic)
            epic.gold_chest_open_cnt -= GoldForEpic;
        else if (epic.key > 0)
            epic.key--;
        topDollar.epic_chest_open_cnt++;
        return new()
        {
            fish = ChestFish,
            gold_chest_open_cnt = epic.gold_chest_open_cnt,
            key = epic.key,
            bonus_coin = ChestCoins,
            vip_bonus = vipBonus,
            vip_rate = vipRate,
            buy = epic is { key: 0, gold_chest_open_cnt: < GoldForEpic },
            price = 2.99f,
        };
    }
}
