/*
 * Makes sure that code waiting for a popup is not stuck when the popup can't be loaded. The
 * constructor swaps the web transport for one that answers 404 to all requests, so no bundle
 * arrives. Each test starts a number of waiting routines through Watch, and AllEnd checks that
 * they are still waiting at first, have ended after ten seconds and leave no popup in the system.
 */
namespace Pelmora.Tests;

using System.Collections;
using Keltro;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Whoever opens a popup goes on when the popup can't be had.</summary>
public class OpenerTests : GameTest
{
    readonly List<Routine> waits = [];
    /// <summary>
    /// Taken before the constructor body replaces the transport, so that Dispose can put it back.
    /// </summary>
    readonly IWebTransport network = Web.Transport;

    public OpenerTests()
    {
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, ScreenMatchMode.Expand, 100, 50);
        Web.Transport = new NothingThere();
    }

    public override void Dispose()
    {
        base.Dispose();
        Web.Transport = network;
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// The arguments are mostly null or empty, because the popups don't load; what counts is that
    /// the wait for their closing ends. An opener added to Popups can be checked by one more line
    /// here.
    /// </summary>
    [Fact]
    public void PopupsWithoutABundleReportThatTheyHaveClosed()
    {
        Watch(Popups.AdminEvent(new AdminEventData(), null, null));
        Watch(Popups.AdminNotice(new AdminNoticeData(), null, null));
        Watch(Popups.AdminSale(null));
        Watch(Popups.AppUpdate(true, "picture"));
        Watch(Popups.BackToLobby());
        Watch(Popups.BackToLobby("A new sea", 2));
        Watch(Popups.BlockedUser());
        Watch(Popups.Coupon1(new CouponInfo(new CouponData())));
        Watch(Popups.Coupon2(new CouponInfo(new CouponData())));
        Watch(Popups.DailyBonus());
        Watch(Popups.ExitApp());
        Watch(Popups.FishStore(FishStorePopupTabIndex.Fish, false));
        Watch(Popups.GameChallengeComplete(MyChallenge.ChallengeType.Sea));
        Watch(Popups.GameProfile(2));
        Watch(Popups.GameSetting(0));
        Watch(Popups.Maintenance(null));
        Watch(Popups.MissionPass(MissionPassPopupTab.MissionPass, true, true));
        Watch(Popups.MissionPassOpen());
        Watch(Popups.NotiSetting());
        Watch(Popups.Offer(new OfferInfo(new OfferData { type = "bigwin" })));
        // A type that isn't known has to end just like the known "bigwin" above.
        Watch(Popups.Offer(new OfferInfo(new OfferData { type = "unheard of" })));
        Watch(Popups.Paytable("1020", true));
        Watch(Popups.PiggyBank());
        Watch(Popups.PurchaseFail("7"));
        Watch(Popups.QuestClam(MyQuestClam.MissionType.Wins, 5));
        Watch(Popups.Rateus());
        Watch(Popups.RestoreAccount(null));
        Watch(Popups.RewardView("coin", 5, RewardViewPopup.OpenType.Normal, RewardViewPopup.Location.Normal));
        Watch(Popups.RewardsCenter());
        Watch(Popups.Shop(ShopProductItemType.Coin));
        Watch(Popups.ShopGrowth(25, null));
        Watch(Popups.StoryMap(null, null, null, null));
        Watch(Popups.TotalGrowth(2, 100, 1, 2, 3, 4, 5, 6));
        Watch(Popups.UnlockSea(null));
        Watch(Popups.VipBenefit());
        Watch(Popups.VipResetKickOff());
        Watch(Popups.WelcomeBack([]));

        AllEnd();
    }

    [Fact]
    public void RoutinesOverPopupsEnd()
    {
        // These are routines already, so they go to the overload that takes an IEnumerator and
        // have to end by themselves.
        Watch(Popups.VipLevelUpRoutine(false, false));
        Watch(Popups.VipOpenRoutine());
        Watch(Popups.VipResetNoticeRoutine());

        AllEnd();
    }

    /// <summary>
    /// Turns the request into a routine that lasts until the popup reports its closing, and hands
    /// it to the overload below.
    /// </summary>
    void Watch<T>(PopupObject<T> popup) where T : PopupBehaviour => Watch(popup.Async().Cache().WaitForClose());

    /// <summary>
    /// Each routine runs on a Waiter of its own, so all of them wait side by side and none depends
    /// on another's component.
    /// </summary>
    void Watch(IEnumerator wait) => waits.Add(New<Waiter>().StartRoutine(wait));

    void AllEnd()
    {
        // Without this check, a routine that ended at once without waiting would pass as well. No
        // time may pass between Watch and here.
        Assert.All(waits, wait => Assert.False(wait.IsDone));
        Host.Run(10);
        Assert.All(waits, wait => Assert.True(wait.IsDone));
        Assert.Equal(0, PopupSystem.Instance.Count);
    }

    class Waiter : Component;

    sealed class NothingThere : IWebTransport
    {
        /// <summary>
        /// The reply is complete at once and has an empty body, so a failed download costs no
        /// simulated waiting for the network.
        /// </summary>
        public Task<WebReply> Send(WebRequest request, Action<float> progress, CancellationToken stopped) => Task.FromResult(new WebReply(404, []));
    }
}
