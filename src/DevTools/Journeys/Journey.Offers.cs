namespace Pelmora.DevTools;

using Keltro.Popup;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Players;

/// <summary>Offers, coupons and the VIP club's welcome come unasked, and would get in the way of journeys that are about something else.</summary>
partial class Journey
{
    protected virtual bool MeetsOffers => false;

    /// <summary>The player comes as a real one does, with nothing seen and nothing spared.</summary>
    protected virtual bool IsTaught => false;

    /// <summary>Makes a new player the one of this journey.</summary>
    public void Receive(Player newcomer)
    {
        if (IsTaught)
            return;
        Pelmora.Server.Data.Welcome.SkipLessons(newcomer);
        if (!MeetsOffers)
            SpareOffers(newcomer);

        // The daily bonus stays out of the way, unless Prepare asks for it.
        newcomer.Bonuses.DailyBonusDay = Pelmora.Server.Data.Bonuses.GameDay.Of(Now.AddYears(1).ToUnixTimeSeconds());
        Prepare(newcomer);
    }

    /// <summary>As if he had had them all.</summary>
    public static void SpareOffers(Player newcomer)
    {
        newcomer.Settings[VipOpenPopup.KEY_IS_VIP_OPENED] = "1";
        foreach (OfferTable.Row offer in OfferTable.All)
            newcomer.Store.Offers[offer.Item] = new OfferRun { Ends = int.MaxValue, IsBought = true };
        foreach (CouponTable.Row coupon in CouponTable.All)
            newcomer.Store.CouponDays[coupon.Id] = int.MaxValue;
    }
}
