/*
 * Shows what the VIP class adds to a daily bonus, a sea story effect, coin bubbles, an
 * accomplishment and a chest. The Layout callback builds uiRoot and the effect, which the buttons
 * later rely on. The figures come from BonusOn, directly or through SeaBonus and GetFishData: it
 * puts the player into vipClassType, reads the benefit table and returns the extra coins with the
 * table cell. The badge alone uses a fixed cell with a rate of 1.5.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Lobby;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

public sealed class TestVipBonusBadge : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestVipBonusBadge>("What the VIP class adds to each kind of bonus", (scene, desk) =>
    {
        desk.Button("SHOW BADGE", scene.ShowVipBonusBadge);
        desk.Button("HIDE BADGE", scene.HideVipBonusBadge);
        desk.Button("DAILY BONUS", scene.OpenDailyBonusPopup);
        desk.Button("SEA STORY", scene.OpenSeaStoryBonusEffect);
        desk.Button("COIN BUBBLE", scene.OpenCoinBubblePopup);
        desk.Button("ACCOMPLISHED", scene.OpenAccomplishedPopup);
        desk.Button("CHEST", scene.OpenRewardViewPopup);
        // The badge, the top bar and the effect are placed under this root, so it has to exist
        // before the first press.
        scene.uiRoot = desk.Board.Parent!.Box("above the buttons").Filling();
        scene.seaStoryBonusEffect = StoryBars.BonusEffect(scene.uiRoot);
    }) with
    { OpensPopups = false, Shows = typeof(SeaStoryBonusEffect) };

    const long SeaReward = 1_000_000, DailyBonus = 600_000, StreakBonus = 600_000, FishBonus = 36_000;

    public VipClassType vipClassType = VipClassType.gold;
    public RectTransform uiRoot;
    public SeaStoryBonusEffect seaStoryBonusEffect;
    public long coinPerStreak = 24_000_000;

    TopUI? topUI;
    VipBonusBadge? vipBonusBadge;

    public void ShowVipBonusBadge()
    {
        // Created at the first press and reused after that, so the position is set just once.
        vipBonusBadge ??= VipBonusBadgeSystem.Instance.Get(uiRoot).At(450, 0);
        vipBonusBadge.Setup(null, 0, new VipBenefitTableItemInfo(1.5f, VipBenefitTableItemDisplayType.per));
        vipBonusBadge.Show(0.35f, null, null);
    }

    /// <summary>
    /// Does nothing until the badge has been shown once.
    /// </summary>
    public void HideVipBonusBadge() => vipBonusBadge?.Hide();

    public void OpenDailyBonusPopup()
    {
        (long vipBonus, VipBenefitTableItemInfo cell) = BonusOn(DailyBonus + StreakBonus + FishBonus, VipBenefitTableItemType.DailyBonus);
        // The bonus is worked out on the three parts together: 600,000 + 600,000 + 36,000 =
        // 1,236,000, which at a rate of 1.5 gives 618,000 extra.
        Fake.LoadedDailyBonusClaimResponse = new DailyBonusClaimResponse
        {
            daily_bonus = DailyBonus,
            coin_per_streak = coinPerStreak,
            streak_max = 7,
            streak_day = 1,
            streak_bonus = StreakBonus,
            starting_coin = 1000,
            fish_cnt = 36,
            fish_bonus = FishBonus,
            limit_fish_cnt = 1000,
            vip_bonus = vipBonus,
            vip_rate = cell.bonusRate,
            vip_rate_type = $"{cell.displayType}",
            reward = [new DailyBonusRewardData { rwd = RewardData.SILVER_PICKAXE, val = 1 }],
        };
        PopupObject<DailyBonusPopup>? popup = null;
        popup = Popups.DailyBonus(() => popup!.GetPopup()!.RunAsFake = true).Async().Cache();
    }

    public void OpenSeaStoryBonusEffect() => StartRoutine(PlaySeaStoryBonus());

    /// <summary>With a single bubble, at the highest speed.</summary>
    public void OpenCoinBubblePopup()
    {
        (long vipBonus, VipBenefitTableItemInfo cell) = SeaBonus();
        PopupObject<CoinBubblePopup>? opened = null;
        // The popup opens in the None state, so the callback can set the speed and the bubble
        // count before it sets Start. The callback reads the captured variable, and so must run
        // after this assignment.
        opened = Popups.CoinBubble(SeaReward, vipBonus, cell, CoinBubblePopupState.None, () =>
        {
            CoinBubblePopup popup = opened!.GetPopup()!;
            popup.yVelocityRange = new RangeValue(popup.yVelocityRange.max, popup.yVelocityRange.max);
            popup.ResetBubbles(1);
            popup.SetState(CoinBubblePopupState.Start);
        });
    }

    public void OpenAccomplishedPopup()
    {
        (long vipBonus, VipBenefitTableItemInfo cell) = SeaBonus();
        Popups.Accomplished(SeaReward, vipBonus, cell);
    }

    public void OpenRewardViewPopup()
    {
        RewardViewPopup.OpenType chest = Chance.Pick([RewardViewPopup.OpenType.GoldenChest, RewardViewPopup.OpenType.ObsidianChest]);
        Popups.RewardView([GetFishData()], chest, RewardViewPopup.Location.Normal, null, null, null);
    }

    protected override void Start() => StartRoutine(SetupAndLoad(
        new LoginLoadingItem(), LoadingRequests.UserCore(), LoadingRequests.FishBookList(), LoadingRequests.Mission(), LoadingRequests.Profile(),
        new ABFishLoadingItem(), new ProfileIconLoadingItem(), TestSteps.Effects(), new TopUILoadingItem(), new GameBottomUILoadingItem(), new VipBonusBadgeLoadingItem()));

    /// <summary>Puts the player into the scene's class first.</summary>
    (long VipBonus, VipBenefitTableItemInfo Cell) BonusOn(long reward, VipBenefitTableItemType row)
    {
        // Without this the rate would belong to the class the player already has. It also makes a
        // changed vipClassType count at the next press.
        MyInfo.VipClass.Update((int)vipClassType);
        VipBenefitTableItemInfo cell = MyInfo.VipClass.GetVipBenefitTableItemInfo(row);
        // The rate multiplies the whole reward, so the reward is taken off again to leave the
        // extra: at 1.5, 1,000,000 becomes 1,500,000 and the bonus is 500,000. The cast drops a
        // fraction before the subtraction, and a rate of 1 gives 0.
        return ((long)(cell.bonusRate * reward) - reward, cell);
    }

    (long VipBonus, VipBenefitTableItemInfo Cell) SeaBonus() => BonusOn(SeaReward, VipBenefitTableItemType.Sea);

    RewardData GetFishData()
    {
        (long vipBonus, VipBenefitTableItemInfo cell) = SeaBonus();
        long fish = FakeRewardDataMaker.Instance.GetFishData().value;
        return new RewardData { typeStr = RewardData.FISH, value = fish, additionalCoin = SeaReward, additionalVipCoin = vipBonus, tableItemInfo = cell };
    }

    TopUI SetupTopUI()
    {
        if (topUI is null)
        {
            topUI = TopUISystem.Instance.Get(uiRoot, isLandscape: true, bgVisible: false);
            topUI.Use([TopUiItem.Home, TopUiItem.Coin, TopUiItem.Shop, TopUiItem.Profile, TopUiItem.PearlAndTicket, TopUiItem.Setting]);
            topUI.OrderAsDefault();
        }
        // Puts a bar left visible by an earlier run back to hidden, so that each run shows it
        // again.
        topUI.Hide(false);
        return topUI;
    }

    IEnumerator PlaySeaStoryBonus()
    {
        TopUI bar = SetupTopUI();
        bar.Show(true);
        yield return Wait.Seconds(0.5f);
        (long vipBonus, VipBenefitTableItemInfo cell) = SeaBonus();
        seaStoryBonusEffect.SceneObject.SetActive(true);
        // The callback starts the coins at the place it is given, with the reward and the bonus in
        // one sum: 1,500,000 at a rate of 1.5.
        yield return seaStoryBonusEffect.Play(SeaReward, vipBonus, cell, place => StartRoutine(HideAfter(CoinFlight.Start(bar, place, SeaReward + vipBonus))));

        // A routine of its own, so the bar stays until the flight has ended, whether or not Play
        // is done by then.
        IEnumerator HideAfter(IWaitable flight)
        {
            yield return flight;
            bar.Hide(true);
        }
    }
}
