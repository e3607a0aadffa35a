/*
 * Carries the replies about packages, sales, coupons, purchases, offers and the piggy bank.
 * OfferData serves several of them as the deal, whereas the shop's own offers use
 * ShopOfferItemData.
 */
namespace Keltro.Net.Client;

/// <summary>Answers "shop".</summary>
public class ShopResponse : GameResponse
{
    public ShopCoinItemData[]? coin;
    public ShopSaleData? sale;
    public ShopCouponItemData[]? coupon;
    /// <summary>
    /// Being a plain int, it is 0 when unset, which is also the index of a first entry.
    /// </summary>
    public int best_index;
    public int most_index;
    /// <summary>
    /// Its vip_class is a string, unlike the int of the same name in PurchaseResponse.
    /// </summary>
    public VipBenefitTableItemData? vip;
    /// <summary>
    /// An entry with id 0 counts as no offer; ask IsValid before using one.
    /// </summary>
    public ShopOfferItemData[]? offer;
    public ShopBoosterItemData[]? boost;
    public FreeCoinsData? bonus;
}

/// <summary>Answers "shop_bonus_claim".</summary>
public class ShopBonusClaimResponse : ClientResponse
{
    public long coin;
    public FreeCoinsData? next;
}

/// <summary>Answers "purchase".</summary>
public class PurchaseResponse : ClientResponse
{
    /// <summary>
    /// The fields from here to fish bear the names of RewardType members 1 to 8, in the same order.
    /// </summary>
    public long coin;
    public long pearl;
    public long ticket;
    public long golden;
    public long obsidian;
    public long xp_booster;
    public long pearl_booster;
    public int fish;
    public long bonus_coin;
    public int cnt;
    public OfferData? deal;
    public int vip_class;
    public long vip_point;
}

/// <summary>Answers "piggy_bank".</summary>
public class PiggyBankResponse : ClientResponse
{
    public PiggyBankData? data;
    /// <summary>
    /// Read it through IsMax, true only when max is exactly 1, and IsSale, true when sale is above
    /// 0.
    /// </summary>
    public PiggyBankStateData? state;
}

/// <summary>Answers "offer" and "offer_buy".</summary>
public class OfferResponse : ClientResponse
{
    public OfferData[]? offer;
    public OfferData? deal;
}

/// <summary>Answers "deal".</summary>
public class DealResponse : ClientResponse
{
    public OfferData? deal;
}

/// <summary>Answers "coupon".</summary>
public class CouponResponse : ClientResponse
{
    public CouponData[]? data;
}
