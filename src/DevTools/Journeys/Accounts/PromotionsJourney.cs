/*
 * Follows each promotion to the place where it can be bought: first the sale and coupon popups
 * that come by themselves after the login, then the banner's pages. Sale and coupon lead to the
 * shop, an offer to its own popup. The wallet is checked at the end, after everything has been
 * opened and closed.
 */
namespace Pelmora.DevTools;

using Keltro.Lobby;
using Keltro.Popup;
using Pelmora.Server;
using Pelmora.Server.Players;

/// <summary>On a day with a sale, the announcement and the banner's pages lead to what there is to buy.</summary>
sealed class PromotionsJourney(Traveller player) : NewsReader(player)
{
    protected override bool MeetsOffers => true;

    public override ServerOptions Arrange(ServerOptions usual) => usual with { Features = usual.Features with { DailyBonus = false, WelcomeBack = false } };

    public override void Prepare(Player newcomer)
    {
        base.Prepare(newcomer);
        Progress.Raise(newcomer, 5);
    }

    public override void Run()
    {
        // The clock is moved before the login, because the popups of the start depend on the day,
        // and the sale is expected on this one.
        Now = Beginning.AddDays(2);
        Player.Press("PLAY AS GUEST", LoadingTime);
        AwaitPopup<AdminSalePopup>("sale");
        Player.Press("GO TO SHOP", 5);
        AwaitPopup<ShopPopup>().Close();
        AwaitPopup<CouponPopup>();
        Player.Press("REDEEM", 5);
        AwaitPopup<ShopPopup>();
        CloseAll();

        foreach (LobbyRollingBannerType type in (ReadOnlySpan<LobbyRollingBannerType>)[LobbyRollingBannerType.Sale, LobbyRollingBannerType.Coupon])
        {
            PressPage($"{type}", page => page.type == type);
            AwaitPopup<ShopPopup>();
            CloseAll();
        }
        PressPage("offer", page => page.type == LobbyRollingBannerType.Offer);
        AwaitPopup<OfferPopup>();
        CloseAll();
        CheckWallet();
    }
}
