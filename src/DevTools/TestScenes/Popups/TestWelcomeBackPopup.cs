/*
 * Opens the welcome back popup with made-up gifts. Start loads the player, the sea and fish lists
 * and the top and bottom bars. Each button then goes through Make, which gives a reward kind a
 * fitting value, to OpenWelcomeBack, which shows the result.
 */
namespace Pelmora.DevTools;

using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;

public sealed class TestWelcomeBackPopup : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestWelcomeBackPopup>("Gifts for somebody who comes back", (scene, desk) =>
    {
        desk.Button("COINS", scene.GetCoin);
        desk.Button("PEARLS", scene.GetPearl);
        desk.Button("TICKETS", scene.GetTicket);
        desk.Button("GOLDEN CHEST", scene.GetGolden);
        desk.Button("OBSIDIAN CHEST", scene.GetObsidian);
        desk.Button("XP BOOSTER", scene.GetXpBooster);
        desk.Button("PEARL BOOSTER", scene.GetPearlTicketBooster);
        desk.Button("FISH", scene.GetFish);
        desk.Button("SEVERAL", scene.GetMultiple);
    });

    /// <summary>What several gifts are drawn from: everything but fish.</summary>
    static readonly RewardType[] mixed =
        [RewardType.coin, RewardType.pearl, RewardType.ticket, RewardType.golden, RewardType.obsidian, RewardType.xp_booster, RewardType.pearl_booster];

    public static RewardInfo GetRandomRewardInfo() => Make(Chance.Pick(mixed));

    /// <summary>
    /// Takes one reward or several, and hands the popup a new collection instead of the caller's
    /// array.
    /// </summary>
    public static void OpenWelcomeBack(params RewardInfo[] rewards) => Popups.WelcomeBack([.. rewards]);

    public void GetCoin() => OpenWelcomeBack(Make(RewardType.coin));

    public void GetPearl() => OpenWelcomeBack(Make(RewardType.pearl));

    public void GetTicket() => OpenWelcomeBack(Make(RewardType.ticket));

    public void GetGolden() => OpenWelcomeBack(Make(RewardType.golden));

    public void GetObsidian() => OpenWelcomeBack(Make(RewardType.obsidian));

    public void GetXpBooster() => OpenWelcomeBack(Make(RewardType.xp_booster));

    public void GetPearlTicketBooster() => OpenWelcomeBack(Make(RewardType.pearl_booster));

    public void GetFish() => OpenWelcomeBack(Make(RewardType.fish));

    /// <summary>
    /// The count is drawn once, and each gift is then a separate draw from the whole list, so the
    /// same kind can come up twice.
    /// </summary>
    public void GetMultiple() => OpenWelcomeBack([.. Enumerable.Range(0, Chance.Range(2, 4)).Select(_ => GetRandomRewardInfo())]);

    protected override void Start() => StartRoutine(SetupAndLoad(
        new LoginLoadingItem(), LoadingRequests.UserCoreWithAlarms(), LoadingRequests.RewardCenter(), LoadingRequests.SeaList(), LoadingRequests.SeaMine(),
        LoadingRequests.FishBookList(), new ABFishLoadingItem(), TestSteps.Effects(), new TopUILoadingItem(), new GameBottomUILoadingItem()));

    /// <summary>
    /// A fish takes its value from the fake fish data instead of a random amount. Coins, pearls and
    /// tickets share the last arm, so a coin gift draws from 10,000 upwards, while a golden chest
    /// draws from 1 and a booster from 60.
    /// </summary>
    static RewardInfo Make(RewardType kind) => RewardInfo.New(kind, kind switch
    {
        RewardType.fish => FakeRewardDataMaker.Instance.GetFishData().value,
        RewardType.golden or RewardType.obsidian => Chance.Range(1, 4),
        RewardType.xp_booster or RewardType.pearl_booster => Chance.Range(60, 2401),
        _ => Chance.Range(10_000, 1_000_001),
    });
}
