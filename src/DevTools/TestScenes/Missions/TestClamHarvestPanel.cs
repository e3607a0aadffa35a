/*
 * Opens the clam harvest in a chosen phase and answers its requests. Start and end times set the
 * phase, and the pickaxes decide whether a clam can be opened. Each harvest button builds one
 * ClamHarvestData and passes it to OpenClamHarvestPopup, which stages the answers for missions,
 * purchases and harvests before it opens the hub. Those answers share that one object, so a
 * purchase changes what the next harvest finds. The daily bonus has its own answer and popup and
 * takes no part in this.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Ocean;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame.Popup;

public sealed class TestClamHarvestPanel : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestClamHarvestPanel>("The clam harvest in each of its phases", (scene, desk) =>
    {
        scene.runAsFake = true;
        desk.Button("WAITING", scene.OpenClamHarvestPopup_Wait);
        desk.Button("BEGINS NOW", scene.OpenClamHarvestPopup_WaitToInProgress);
        desk.Button("RUNNING", scene.OpenClamHarvestPopup_InProgress);
        desk.Button("ENDED", scene.OpenClamHarvestPopup_End);
        desk.Button("ALL PICKAXES", scene.OpenClamHarvestPopup_Reward);
        desk.Button("NO PICKAXES", scene.OpenClamHarvestPopup_Purchase);
        desk.Button("DAILY BONUS", scene.OpenDailyBonusPopup);
    });

    /// <summary>
    /// Times are in seconds from now, so Begun means that the harvest started 15 seconds ago.
    /// </summary>
    const long Begun = -15, Hour = 3600, Day = 86_400, CoinsPerPickaxe = 10_000;
    /// <summary>
    /// One bit for each clam: (1 &lt;&lt; 7) - 1 is 127, which has the lowest seven bits set.
    /// </summary>
    const int Clams = 7, AllOpen = (1 << Clams) - 1, MostRewards = 5;

    /// <summary>For the daily bonus.</summary>
    public bool runAsFake;

    /// <summary>By the device's clock.</summary>
    public static long RemainingSeconds(long remainingSeconds) => Clock.UtcNow.ToUnixTimeSeconds() + remainingSeconds;

    /// <summary>Start and end in seconds from now.</summary>
    public static ClamHarvestData MakeClamHarvestData(long startTs, long endTs) =>
        new() { start_ts = RemainingSeconds(startTs), end_ts = RemainingSeconds(endTs), gold = MakeClamData(), silver = MakeClamData() };

    /// <summary>The clams that are still shut.</summary>
    public static int ReadRemainingCount(ClamHarvestClamData clamData) => clamData.max_pickaxe - int.PopCount(clamData.clam_index & (1 << clamData.max_pickaxe) - 1);

    /// <summary>
    /// The two metals are counted apart. With 5 gold and 0 silver clams shut, the result is both
    /// gold packs and nothing in silver.
    /// </summary>
    public static PickaxPurchaseItemData[] MakePickaxPurchaseItemData(int goldRemainingCount, int silverRemainingCount) =>
        [.. ProductsFor("g", goldRemainingCount), .. ProductsFor("s", silverRemainingCount)];

    /// <summary>Opens a clam; null without a pickaxe. The last one has the pearl, and any other has it once in seven times.</summary>
    public static HarvestData? MakeHarvestData(ClamHarvestClamType type, int index, ClamHarvestClamData clamData)
    {
        // Leaves the data untouched, so an attempt without a pickaxe opens nothing.
        if (clamData.pickaxe < 1)
            return null;
        // Bit number index marks the clam as open. Opening index 2 when clam_index is 3 gives 7,
        // and with a max_pickaxe of 7 that leaves 4 shut.
        clamData.clam_index |= 1 << index;
        clamData.pickaxe--;
        // Has to be counted after the bit is set, otherwise the last clam would still count as
        // shut and the pearl would not be certain.
        int remaining = ReadRemainingCount(clamData);
        // The pearl ends the round: the answer reports all seven clams as open and turns the
        // pickaxes left over into coins, so 3 of them bring 30,000.
        if (remaining == 0 || Chance.Range(0, Clams) == 0)
            return new()
            {
                type = $"{type}",
                clam_index = AllOpen,
                use_pickaxe = clamData.pickaxe,
                remaining_bonus = clamData.pickaxe * CoinsPerPickaxe,
                reward = FakeRewardData.ToWire(FakeRewardDataMaker.Instance.GetHarvestRewards(MostRewards)),
            };
        HarvestData harvest = new() { type = $"{type}", clam_index = clamData.clam_index, pickaxe = clamData.pickaxe };
        // The last pickaxe is gone while clams are still shut, so the answer brings offers along,
        // for the metal in use and for no more pickaxes than there are shut clams.
        if (clamData.pickaxe == 0)
            harvest.item = type == ClamHarvestClamType.gold ? MakePickaxPurchaseItemData(remaining, 0) : MakePickaxPurchaseItemData(0, remaining);
        return harvest;
    }

    public void OpenClamHarvestPopup_Wait() => OpenClamHarvestPopup(MakeClamHarvestData(Hour, Day));

    /// <summary>
    /// A start 0 seconds from now lets the harvest begin just as the popup opens.
    /// </summary>
    public void OpenClamHarvestPopup_WaitToInProgress() => OpenClamHarvestPopup(MakeClamHarvestData(0, Hour));

    public void OpenClamHarvestPopup_InProgress() => OpenClamHarvestPopup(MakeClamHarvestData(Begun, Hour));

    public void OpenClamHarvestPopup_End() => OpenClamHarvestPopup(MakeClamHarvestData(Begun, 0));

    /// <summary>
    /// Seven pickaxes of both metals, one for each of the seven clams.
    /// </summary>
    public void OpenClamHarvestPopup_Reward() => OpenClamHarvestPopup(RunningWith(Clams));

    public void OpenClamHarvestPopup_Purchase()
    {
        ClamHarvestData clams = RunningWith(0);
        // Without a pickaxe no harvest can succeed, so the offers that normally come with the last
        // harvest have to be there from the start.
        clams.item = MakePickaxPurchaseItemData(ReadRemainingCount(clams.gold!), ReadRemainingCount(clams.silver!));
        OpenClamHarvestPopup(clams);
    }

    public void OpenDailyBonusPopup()
    {
        Fake.LoadedDailyBonusClaimResponse = new DailyBonusClaimResponse
        {
            daily_bonus = 600_000,
            coin_per_streak = 100_000,
            streak_max = 7,
            streak_day = 1,
            streak_bonus = 600_000,
            starting_coin = 1000,
            fish_cnt = 36,
            fish_bonus = 36_000,
            limit_fish_cnt = 1000,
            reward = [new DailyBonusRewardData { rwd = RewardData.SILVER_PICKAXE, val = 1 }],
        };
        PopupObject<DailyBonusPopup>? popup = null;
        // The callback needs the popup that this very call returns, hence the captured variable.
        // It is read when the callback runs, which must be after the assignment.
        popup = Popups.DailyBonus(() => popup!.GetPopup()!.RunAsFake = runAsFake).Async().Cache();
    }

    protected override void Start()
    {
        FishIconSystem.Instance.Initialize();
        StartRoutine(SetupAndLoad(
            new LoginLoadingItem(), LoadingRequests.UserCoreWithAlarms(), LoadingRequests.FishBookList(), LoadingRequests.CasinoBonus(), new ABFishLoadingItem(),
            new ABFishIconLoadingItem(), new ABLoadingItem(Keltro.Util.AssetBundleName.SLOT_POSTERS), TestSteps.Effects(), new TopUILoadingItem(), new GameBottomUILoadingItem()));
    }

    static ClamHarvestClamData MakeClamData() => MissionDataMaker.Instance.MakeClamData(FakeRewardDataMaker.Instance.GetClamHarvestRewards(MostRewards));

    static ClamHarvestData RunningWith(int pickaxes)
    {
        ClamHarvestData clams = MakeClamHarvestData(Begun, Hour);
        clams.gold!.pickaxe = clams.silver!.pickaxe = pickaxes;
        return clams;
    }

    /// <summary>
    /// Leaves out packs larger than the number of shut clams: 0 gives no offer, 2 gives the single
    /// pickaxe, 3 or more gives both. For "g" and the larger pack the names are g_pickaxe and
    /// g.pickaxe3.
    /// </summary>
    static IEnumerable<PickaxPurchaseItemData> ProductsFor(string metal, int remaining) =>
        from pack in ((int Count, float Price)[])[(1, 1.99f), (3, 2.99f)]
        where pack.Count <= remaining
        select new PickaxPurchaseItemData { rwd = $"{metal}_pickaxe", val = pack.Count, price = pack.Price, itemid = $"{metal}.pickaxe{pack.Count}" };

    static void OpenClamHarvestPopup(ClamHarvestData clams)
    {
        MissionData data = new() { clam_harvest = clams, ocean_pass = MissionDataMaker.Instance.NewMissionPass(1, 100, 500, 300) };
        // Made anew at each request from the shared data, so asking again tells the pickaxes and
        // clams as they are by then.
        Fake.LoadedMissionResponse = () => MissionDataMaker.NewMissionResponse(data);
        Fake.LoadedPurchasePickaxResponse = (type, count) =>
        {
            if (type is RewardType.g_pickaxe or RewardType.s_pickaxe)
            {
                // The count replaces what was there and the other metal drops to 0: buying 3 gold
                // pickaxes leaves 3 gold and 0 silver. Other reward types change nothing.
                clams.gold!.pickaxe = type == RewardType.g_pickaxe ? count : 0;
                clams.silver!.pickaxe = type == RewardType.s_pickaxe ? count : 0;
            }
            return new PurchaseResponse();
        };
        Fake.LoadedHarvestResponse = (type, index) =>
        {
            HarvestData? harvest = MakeHarvestData(type, index, type == ClamHarvestClamType.gold ? clams.gold! : clams.silver!);
            // Skipped when there was no pickaxe. The answer then goes out with null as its data.
            harvest?.mission_pass_step = 1;
            return new HarvestResponse { data = harvest };
        };
        MissionHub.OpenAsFake(MissionPassPopupTab.ClamHarvest);
    }
}
