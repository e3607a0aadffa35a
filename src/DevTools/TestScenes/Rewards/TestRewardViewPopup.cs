/*
 * Shows the reward popup for pearls, VIP points, chests and fish. Start puts the player into
 * vipClassType and prepares the fake user and profile answers before loading. Each button builds
 * one RewardData and passes it to Show, which keeps it in a one-element array. For the gold fish,
 * Reopen later changes that same element and hands the array to the popup again.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

public sealed class TestRewardViewPopup : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestRewardViewPopup>("Rewards as a gold VIP gets them", (scene, desk) =>
    {
        // Start reads this class, so it has to be set before Start runs.
        scene.vipClassType = VipClassType.gold;
        desk.Button("PEARLS", scene.GetPearl);
        desk.Button("VIP POINTS", scene.GetVipPoint);
        desk.Button("GOLD CHESTS", scene.GetGolden);
        desk.Button("EPIC CHESTS", scene.GetObsidian);
        desk.Button("GOLD FISH", scene.GetGoldenFish);
        desk.Button("EPIC FISH", scene.GetObsidianFish);
    });

    const int goldenOpenCount = 3, NextClassPoints = 500;
    const long CoinsWithFish = 1_000_000;

    public VipClassType vipClassType;
    public List<VipResetData> vipResetDatas = [];

    readonly RewardData[] rewardDatas = new RewardData[1];
    PopupObject<RewardViewPopup>? popupObject;

    public void GetPearl() => Show(Plain(RewardData.PEARL, 3000));

    public void GetGolden() => Show(Plain(RewardData.GOLDEN, Chance.Range(1, 4)));

    public void GetObsidian() => Show(Plain(RewardData.OBSIDIAN, Chance.Range(1, 4)));

    /// <summary>
    /// Keeps the popup object because Reopen needs it. The other buttons pass no reopen callback
    /// and leave the field alone.
    /// </summary>
    public void GetGoldenFish() => popupObject = Show(AnyFish(), RewardViewPopup.OpenType.GoldenChest, Reopen);

    public void GetObsidianFish() => Show(AnyFish(), RewardViewPopup.OpenType.ObsidianChest);

    public void GetVipPoint()
    {
        // The callback captures this variable and dereferences it, so it must not run before the
        // assignment is done.
        PopupObject<RewardViewPopup>? popup = null;
        popup = Show(Plain(RewardData.VIP_POINT, 1000), onInit: () => popup!.GetPopup()!.RunAsFake = true).Async();
    }

    protected override void Start()
    {
        MyInfo.VipClass.Update(new VipData { vip_class = (int)vipClassType, next_xp = NextClassPoints }, null, null);
        // Runs when the user core is asked for, and then replaces the profile answer too, this
        // time with a copy of vipResetDatas as it stands at that moment.
        Fake.LoadedUserCore = () =>
        {
            FakeProfileDataLoader.Instance.SetupProfileResponse(0, NextClassPoints, vipClassType, [.. vipResetDatas]);
            return new UserCoreResponse { user = new UserData { vip_class = (int)vipClassType } };
        };
        FakeProfileDataLoader.Instance.SetupProfileResponse(0, NextClassPoints, vipClassType, null);
        StartRoutine(SetupAndLoad(
            new LoginLoadingItem(), TestSteps.FakeUserCore(), LoadingRequests.FishBookList(), LoadingRequests.CasinoBonus(), LoadingRequests.SeaList(), LoadingRequests.SeaMine(),
            TestSteps.FakeProfile(), new ABFishLoadingItem(), TestSteps.Effects(), new TopUILoadingItem(), new VipBonusBadgeLoadingItem(), new GameBottomUILoadingItem()));
    }

    static RewardData Plain(string type, long value) => new() { typeStr = type, value = value };

    static RewardData AnyFish() => new()
    {
        typeStr = RewardData.FISH,
        value = FakeRewardDataMaker.Instance.GetFishData().value,
        additionalCoin = CoinsWithFish,
        additionalVipCoin = (long)(MyInfo.VipClass.GetVipBenefitTableItemInfo(VipBenefitTableItemType.Sea).bonusRate * CoinsWithFish),
        openCount = goldenOpenCount,
    };

    PopupObject<RewardViewPopup> Show(RewardData reward, RewardViewPopup.OpenType openType = RewardViewPopup.OpenType.Normal, Action? onReopen = null, Action? onInit = null)
    {
        // The single slot is reused, so Reopen finds the reward that was shown last.
        rewardDatas[0] = reward;
        return Popups.RewardView(rewardDatas, openType, RewardViewPopup.Location.Normal, onReopen, onInit, null);
    }

    void Reopen()
    {
        // Counts down before the popup gets the array, so a fish shown with 3 openings comes back
        // with 2.
        rewardDatas[0].openCount--;
        popupObject!.GetPopup()!.Reopen(rewardDatas);
    }
}
