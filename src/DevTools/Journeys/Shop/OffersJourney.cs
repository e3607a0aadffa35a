/*
 * Asks OfferSystem for the offers of six moments, one after another, and closes each popup that
 * comes. It then restarts the game to find the closed offers in the lobby's banner, and ends with
 * a coupon popup, a failed purchase and a lack of coins and pearls. The See overload here ties a
 * request to the views it must bring, in order and in number. The server's list of offers is
 * emptied once, before the first request.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.Lobby;
using Keltro.Popup;
using Pelmora.Engine;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Players;

/// <summary>The offers of every moment, and what else the shop has to say, each asked for as the game would.</summary>
sealed class OffersJourney(Traveller player) : Shopper(player)
{
    public override void Run()
    {
        LogInAsGuest();
        OfferSystem offers = OfferSystem.Instance;
        // The lobby asks for offers by itself. Until that is over, its popups could be mistaken
        // for the ones requested below.
        Player.Await("the lobby has asked for its own offers", () => offers.GameLobbyOpened && !Popups.IsLoading(), Soon);
        ChangeOnServer(books => books.Store.Offers.Clear());
        See(offers.OpenGameLobby(null), "OfferStarterPopup", "OfferEventPopup");
        See(offers.OpenAllin(null), "OfferAllinPopup");
        See(offers.OpenBigwin(100, null), "OfferBigwinPopup");
        See(offers.OpenNewOcean(null), "OfferOceanPopup");
        See(offers.OpenUniqueSwimmer(null), "OfferSwimmerPopup");
        See(offers.OpenShop(null), "OfferEventPopup");

        FindAgain();
        // Each row of the table lends the percent and target of its first coupon, and each is
        // given twice.
        Popups.Coupon2(new CouponInfo(new CouponData
        {
            coupon = [.. CouponTable.All.Select(row => new CouponItemData { bonus_rate = row.Coupons[0].Percent, coupon_target = row.Coupons[0].Target, cnt = 2 })],
        }));
        Leave(See<CouponPopup>("two coupons whose picture didn't come"));
        Popups.PurchaseFail("1234");
        Leave(See<PurchaseFailPopup>("a purchase that failed"));
        // The two flags together must make one title that names both.
        Popups.NeedMore(NeedMorePopup.ResourceType.Coin | NeedMorePopup.ResourceType.Pearl);
        Player.Check("what is lacking", "NEED MORE COINS & PEARLS", See<NeedMorePopup>("need more").titleText.Content);
        Player.Press("BUY COINS", Soon);
        Leave(See<ShopPopup>("the shop on a plain day", 2));
    }

    /// <summary>The lobby's banner has all that were closed.</summary>
    void FindAgain()
    {
        StartAgain();
        Leave(See<OfferPopup>("the first offer of the next visit"));
        Leave(See<OfferPopup>("the second offer of the next visit"));
        AwaitLobby();
        LobbyRollingBanner banner = SceneObject.FindFirst<LobbyRollingBanner>()!;
        List<LobbyRollingBannerOfferItem> offers = [.. banner.Pages.OfType<LobbyRollingBannerOfferItem>()];
        // Rows without a moment are left out of the count, as the banner isn't expected to show
        // them.
        Player.Check("the offers in the banner", OfferTable.All.Count(row => row.Moment != ""), offers.Count);
        // The list is moved by the place among all pages, not among the offers, since the banner
        // may hold other pages too.
        banner.listView.GoTo(banner.Pages.ToList().IndexOf(offers[^1]));
        Player.Look("banner", 0.6);
        Player.Press("an offer that was closed", offers[^1], Soon);
        Leave(See<OfferPopup>("the offer once more"));
    }

    /// <summary>
    /// Takes the views in the order given and closes each, because the next comes after it. Names
    /// are compared by their beginning, so a suffix does no harm. Once the request stops waiting,
    /// its own count must equal the number of views: with two names given, a third offer would
    /// fail.
    /// </summary>
    void See(OfferSystem.WaitForOffer opening, params string[] views)
    {
        foreach (string view in views)
        {
            OfferPopup popup = See<OfferPopup>(view);
            Player.Check("the offer's view", true, popup.Name.StartsWith(view, StringComparison.Ordinal));
            Player.Check("the offer has its picture", true, popup.loader.sprite is not null);
            Leave(popup);
        }
        Player.Await("the offers end", () => !opening.KeepWaiting, Soon);
        Player.Check("the offers shown", views.Length, opening.OfferedCount);
    }
}
