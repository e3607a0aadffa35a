namespace Pelmora.Server.Features.Store;

using System.Globalization;
using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>Gives out coupons, keeps those that were taken, and puts them to use with coin packages.</summary>
static class Coupons
{
    /// <summary>The coupons that can be taken now.</summary>
    public static CouponResponse Answer(Call call) => new()
    {
        data =
        [
            .. Headlines.Choose(call, Headline.Coupon, FindDue(call)).Select(row => new CouponData
            {
                coupon_id = row.Id,
                img_url = call.Server.PictureUrl("coupon"),
                coupon = [.. row.Coupons.Select(coupon => new CouponItemData
                {
                    bonus_rate = coupon.Percent,
                    coupon_target = coupon.Target,
                    expire_time = EndOf(call, row),
                    cnt = coupon.Count,
                })],
            }),
        ],
    };

    public static ClientResponse Take(Call call)
    {
        int id = call.Body.Int("coupon_id");
        CouponTable.Row row = Array.Find(CouponTable.All, row => row.Id == id && IsDue(call, row)) ?? throw Refusal.NothingToClaim;
        foreach (CouponTable.Coupon coupon in row.Coupons)
            call.Player.Store.Coupons.Add(new HeldCoupon
            {
                Id = row.Id,
                Place = FindPlace(call, coupon) ?? throw Refusal.NothingToClaim,
                Percent = coupon.Percent,
                Target = coupon.Target,
                Count = coupon.Count,
                Ends = EndOf(call, row),
            });
        call.Player.Store.CouponDays[row.Id] = GameDay.Of(call.Now);
        return new ClientResponse();
    }

    /// <summary>What the player holds, and what each would make of the coin packages.</summary>
    public static ShopCouponItemData[] List(Call call, ShopCoinItemData[] packages) => !call.Server.Options.Features.Coupons ? [] :
    [
        .. Valid(call.Player, call.Now).Select(coupon => new ShopCouponItemData
        {
            coupon_id = coupon.Id,
            index = coupon.Place,
            bonus_rate = coupon.Percent,
            coupon_target = coupon.Target,
            expire_time = coupon.Ends,
            cnt = coupon.Count,
            apply = [.. packages.Select(package => new ShopCouponAppliedCoinData { itemid = package.itemid, coin = Apply(coupon.Percent, package.coin) })],
            rolling_banner_img = call.Server.PictureUrl("coupon-banner"),
        }),
    ];

    public static long Apply(int percent, long coins) => coins * (100 + percent) / 100;

    /// <summary>
    /// Uses up the coupon that the player chose for a package. One that doesn't hold for it is left out: what was paid for is
    /// handed out in any case.
    /// </summary>
    public static HeldCoupon? Use(Order order, decimal price)
    {
        Player player = order.Call.Player;
        int place = order.Call.Body.Int("coupon_index", -1);
        IEnumerable<HeldCoupon> held = Valid(player, order.PaidAt).Concat(Valid(player, order.OpenedAt));
        if (held.FirstOrDefault(coupon => coupon.Place == place) is not { } coupon || price < LowestPrice(coupon.Target))
            return null;
        if (--coupon.Count == 0)
            player.Store.Coupons.Remove(coupon);
        return coupon;
    }

    /// <summary>The one that ends first stands first: the client shows its time for the whole place.</summary>
    static IEnumerable<HeldCoupon> Valid(Player player, long time) => player.Store.Coupons.Where(coupon => coupon.Ends > time).OrderBy(coupon => coupon.Ends);

    /// <summary>The one that he has waited for longest stands first.</summary>
    static IEnumerable<CouponTable.Row> FindDue(Call call) =>
        CouponTable.All.Where(row => IsDue(call, row)).OrderBy(row => call.Player.Store.CouponDays.GetValueOrDefault(row.Id));

    static bool IsDue(Call call, CouponTable.Row row)
    {
        bool wasGiven = call.Player.Store.CouponDays.TryGetValue(row.Id, out long day);
        return call.Player.Level >= row.FromLevel && (!wasGiven || GameDay.Of(call.Now) >= day + row.Every)
            && row.Coupons.All(coupon => FindPlace(call, coupon) is not null);
    }

    static long EndOf(Call call, CouponTable.Row row) => call.Now + row.Hours * 3600;

    /// <summary>Null when all places are taken by coupons that do something else.</summary>
    static int? FindPlace(Call call, CouponTable.Coupon coupon)
    {
        HeldCoupon[] held = [.. Valid(call.Player, call.Now)];
        if (Array.Find(held, other => other.Target == coupon.Target && other.Percent == coupon.Percent) is { } same)
            return same.Place;
        int place = Enumerable.Range(0, CouponTable.Places).FirstOrDefault(place => !Array.Exists(held, other => other.Place == place), -1);
        return place < 0 ? null : place;
    }

    static decimal LowestPrice(string target) =>
        target.StartsWith(CouponTable.Above, StringComparison.Ordinal) ? int.Parse(target[CouponTable.Above.Length..], CultureInfo.InvariantCulture) - 0.01m : 0;
}
