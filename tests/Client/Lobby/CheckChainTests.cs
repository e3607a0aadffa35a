namespace Pelmora.Tests;

using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>What comes up by itself while the player looks at the lobby.</summary>
public class CheckChainTests : LobbyTest
{
    /// <summary>In the order in which they come up.</summary>
    static readonly (string Name, Action<CheckChainTests> Arrange, string Shown)[] reasons =
    [
        ("purchase", t => t.LeavePurchase(), "VipLevelUpPopup"),
        ("update", _ => MyInfo.UpdateInfo.Update(new VersionData { ver = "99.0", img = "picture", is_popup_visible = true }, null), "AppUpdatePopup"),
        ("daily bonus", _ => MyInfo.CasinoBonus.Update(ReadyBonus), "DailyBonusPopup"),
        ("coupon", _ => CouponSystem.Instance.UpdateCoupon(new CouponResponse { data = [Coupon] }), "CouponPopup_1 ShopPopup"),
        ("mission pass", _ => SetQuests(Now + 1, 0, 10, FeatureDisplayUnlockState.JustUnlock), "MissionPassOpenPopup MissionPassPopup"),
        ("new quests", _ => ReplaceQuests(), "WarningPopup"),
        ("clams", _ => BeginHarvest(), "MissionPassPopup"),
    ];

    static CasinoBonusData ReadyBonus => new() { daily = new DailyBonusData { available = 1, claim_ts = Now - 1 } };

    static CouponData Coupon => new() { coupon_id = 1, coupon = [new CouponItemData { bonus_rate = 50, coupon_target = "all", expire_time = Now + 3600, cnt = 1 }] };

    public static TheoryData<string> Reasons => [.. reasons.Select(reason => reason.Name)];

    [Theory, MemberData(nameof(Reasons))]
    public void Each_reason_alone_shows_its_popups_once(string name)
    {
        (_, Action<CheckChainTests> arrange, string shown) = Array.Find(reasons, reason => reason.Name == name);
        arrange(this);
        Open();
        Assert.Equal(shown, CloseAll(6));
        Assert.Equal("", CloseAll());
    }

    [Fact]
    public void All_at_once_come_one_after_another()
    {
        ArrangeAll();
        Open();
        Host.Run(3);
        Assert.Equal(1, PopupSystem.Instance.Count);
        Assert.Equal(string.Join(' ', reasons.Select(reason => reason.Shown)), CloseAll(12));
    }

    /// <summary>The day of the visit is noted as well.</summary>
    [Fact]
    public void A_quiet_lobby_asks_for_nothing_but_offers_and_the_bonus()
    {
        Requests.Asked.Clear();
        Open();
        Assert.Equal("", CloseAll(20));
        Assert.Equal([nameof(IGameRequests.UserSet), nameof(IGameRequests.Offer), nameof(IGameRequests.CasinoBonus)], Requests.Asked);
    }

    [Fact]
    public void Offers_and_the_reset_of_the_VIP_classes_get_their_turn()
    {
        MyInfo.VipClass.UpdateIsReseted(true);
        Open();
        CloseAll(1);
        Assert.Equal((true, false), (OfferSystem.Instance.GameLobbyOpened, MyInfo.VipClass.ConsumeIsReseted()));
    }

    [Fact]
    public void A_bonus_that_gets_ready_meanwhile_shows_in_the_same_visit()
    {
        Open();
        Host.Run(1);
        MyInfo.CasinoBonus.Update(ReadyBonus);
        Assert.Equal("DailyBonusPopup", CloseAll());
    }

    /// <summary>Behind the loading screen the popups close, and the lobby is still there for a moment.</summary>
    [Fact]
    public void Nothing_more_is_due_in_a_lobby_that_is_being_left()
    {
        Open();
        Popups.MissionPass(MissionPassPopupTab.MissionPass, false, true);
        Assert.True(Host.RunUntil(PopupSystem.Instance.IsOpen<MissionPassPopup>, 5));
        MyInfo.CasinoBonus.Update(ReadyBonus);
        Host.Run(1);
        SceneSystem.LoadGame("1012", null);
        Host.Step(5);
        Assert.Equal((SceneSystem.LobbyScene, 0), (Scenes.Active, PopupSystem.Instance.Count));
        Assert.True(MyInfo.CasinoBonus.ConsumeDailyBonusReady());
    }

    /// <summary>The scene that goes takes the pictures with it, and an offer that waits for its own can't be closed.</summary>
    [Fact]
    public void Offers_that_are_answered_while_the_player_leaves_stay_away()
    {
        Open();
        CloseAll();
        Server.Replies[nameof(IGameRequests.Offer)] = new OfferResponse { offer = [new OfferData { type = "event", is_popup_visible = true }] };
        int opened = 0;
        PopupSystem.Instance.onCountChanged += count => opened += count;
        SceneSystem.LoadGame("1012", null);
        OfferSystem.WaitForOffer offer = OfferSystem.Instance.OpenShop(null);
        Host.Run(0.1);
        Assert.Equal((false, 0), (offer.KeepWaiting, opened));
    }

    /// <summary>Popups would lie over that screen. What waits isn't forgotten, also when the lobby is left unseen.</summary>
    [Fact]
    public void What_is_due_behind_a_loading_screen_comes_once_the_lobby_is_seen()
    {
        ArrangeAll();
        LoadingScreenSystem.Instance.Show<LobbyLoadingScreen, LoadingResult>(LoadingScreenSystem.SCREEN_OBJECT_LOBBY, _ => { }, null, null, null);
        Open();
        Assert.Equal("", CloseAll());
        Open();
        Assert.Equal("", CloseAll());
        LoadingScreenSystem.Instance.Hide();
        Assert.Equal(string.Join(' ', reasons.Select(reason => reason.Shown)), CloseAll(12));
    }

    /// <summary>The store tells what it still keeps open some time after the start.</summary>
    [Fact]
    public void Goods_that_the_store_delivers_late_come_in_the_same_visit()
    {
        Open();
        Host.Run(1);
        LeavePurchase();
        Assert.Equal("VipLevelUpPopup", CloseAll());
    }

    [Fact]
    public void A_refused_bonus_is_not_asked_for_again()
    {
        Requests.Refused.Add(nameof(IGameRequests.CasinoBonus));
        Open();
        Assert.Equal("", CloseAll());
        Assert.Single(Requests.Asked, nameof(IGameRequests.CasinoBonus));
    }

    [Fact]
    public void Clams_invite_only_once_in_a_run_of_the_program()
    {
        Array.Find(reasons, reason => reason.Name == "clams").Arrange(this);
        Open();
        Assert.Equal("MissionPassPopup", CloseAll());
        Open();
        Assert.Equal("", CloseAll());
    }

    /// <summary>What was passed over for the chapter comes afterwards; only the invitation to the clams is lost.</summary>
    [Fact]
    public void While_a_chapter_plays_only_purchases_and_openings_go_on()
    {
        ArrangeAll();
        TutorialSystem.Instance.Play(TutorialChapter.Welcome, null);
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<EndlessChapter>() is not null));
        Open();
        Assert.Equal("VipLevelUpPopup MissionPassOpenPopup MissionPassPopup", CloseAll(6));
        TutorialSystem.Instance.Clear();
        Assert.Equal("AppUpdatePopup DailyBonusPopup CouponPopup_1 ShopPopup WarningPopup", CloseAll(6));
    }

    void ArrangeAll()
    {
        foreach ((_, Action<CheckChainTests> arrange, _) in reasons)
            arrange(this);
    }

    /// <summary>A purchase that was paid before the program ended, and raises the VIP class.</summary>
    void LeavePurchase()
    {
        MyInfo.VipClass.Update(1);
        MyInfo.VipClass.Update(2);
        PurchaseSystem.Instance.GetPendingPurchases().Enqueue(new PurchaseInfo());
    }

    /// <summary>All quests were done; the new ones are done as well, but count less.</summary>
    static void ReplaceQuests()
    {
        SetQuests(Now + 2, 10, 10);
        MyInfo.DailyMission.DisplayInfo!.ConsumeCurrChange();
        SetQuests(Now + 3, 3, 3);
    }

    /// <summary>For somebody who knows the missions, unless they are still to be announced.</summary>
    static void BeginHarvest()
    {
        DailyMissionDisplayInfo mission = MyInfo.DailyMission.DisplayInfo!;
        bool isAnnounced = mission.unlockState == FeatureDisplayUnlockState.Lock;
        SetQuests(Now + 4, 3, 3, FeatureDisplayUnlockState.Unlock);
        if (isAnnounced)
            mission.ConsumeJustUnlockState();
        MyInfo.ClamHarvest.Update(new ClamHarvestData { start_ts = Now - 10, end_ts = Now + 3600 }, null);
    }
}
