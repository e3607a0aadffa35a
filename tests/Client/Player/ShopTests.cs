/*
 * Checks the shop's packs, offers, sales and coupons, along with the deal, the offer system and
 * the piggy bank. Data goes in through the Update methods, and Wait lets end times pass so that
 * objects change without any further data. Times are set relative to Now, and waits run past them
 * by a second or more where the end itself is tested. Coupon builds single coupons from a target
 * text for the tests of prices.
 */
namespace Pelmora.Tests;

using System.Globalization;
using Keltro;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

public class ShopTests : PlayerTest
{
    static MyShop Shop => MyInfo.Shop;

    [Fact]
    public void CoinPacksArePraisedAndComeWithVipPoints()
    {
        // Only the first pack is praised. The unknown benefit "bogus" is left out, and VIP points
        // follow the other rewards, even when they are 0. Two packs share the id "a", so the
        // second argument of GetItemInfo picks among equal ids, and a third doesn't exist.
        Shop.Coin.Update([new() { itemid = "a", vip_point = 9, benefit = [new("bogus", 1), new("pearl", 2)] }, new() { itemid = "a" }, new()], 0, 0);
        Assert.Equal("BestValue None None", string.Join(' ', Enumerable.Range(0, 3).Select(i => Shop.Coin.GetItemInfo(i)!.nameTag)));
        Assert.Equal("pearl:2 vip_point:9", string.Join(' ', Shop.Coin.GetItemInfo("a", 0)!.rewardInfos));
        Assert.Equal("vip_point:0", string.Join(' ', Shop.Coin.GetItemInfo("a", 1)!.rewardInfos));
        Assert.Null(Shop.Coin.GetItemInfo("a", 2));
    }

    [Fact]
    public void AReplyWithoutOffersKeepsTheOldOnes()
    {
        Shop.Offer.Update([new() { id = 4, type = "today", coin = 5, end_ts = Now + 9 }]);
        Shop.Booster.Update([new() { type = "sea", val = 30 }]);
        Shop.Coin.Update([new()], 0, 0);
        // Offers and boosters survive a reply without a list, but coin packs don't: their count
        // drops to 0.
        Shop.Offer.Update(null);
        Shop.Booster.Update(null);
        Shop.Coin.Update(null, 0, 0);
        Assert.Equal((1, 1, 0), (Shop.Offer.ItemCount, Shop.Booster.ItemCount, Shop.Coin.ItemCount));
        // The offer's end was 9 seconds away, and 7 must remain. This shows that the offer kept
        // from before still counts down.
        Wait(2);
        ShopOfferItemInfo offer = Shop.Offer.GetItemInfo(0)!;
        Assert.Equal((ShopOfferItemType.today, 4, 5, 7), (offer.type, offer.shopOfferID, offer.coinVip, offer.endRemainingSec));
        Assert.Equal(ShopBoosterItemType.sea, Shop.Booster.GetItemInfo(0)!.type);
    }

    [Fact]
    public void ASaleIsAnnouncedRunsAndEnds()
    {
        MyShopCoinSale sale = Shop.CoinSale;
        sale.onSaleDataUpdated += () => Story.Add("data");
        sale.onSaleStateChanged += () => Story.Add($"{sale.IsInSale}x{sale.Multiplier}");
        // The sale starts after 2 seconds and ends after 5, so waiting 8 covers both changes.
        // Outside the sale the multiplier is back at 1.
        sale.Update(new ShopSaleData { sale = 1.5f, start_dt = Now + 2, end_dt = Now + 5 });
        Assert.False(sale.IsInSale);
        Wait(8);
        Assert.Equal("data Truex1.5 Falsex1", Story.Take());
    }

    [Fact]
    public void CouponPricesAreThoseOfPacks()
    {
        for (int price = 1; price < 1000; price++)
        {
            // "above5" stands for 4.99. The expected price is parsed from text, as subtracting
            // 0.01 from a float could miss the nearest value by a last digit and fail the exact
            // comparison.
            float pack = float.Parse($"{price - 1}.99", CultureInfo.InvariantCulture);
            Assert.Equal(pack, Coupon($"above{price}").targetValue);
        }
        Assert.Equal("$4.99", Coupon("above5").targetValueCurrency);
        // A target without a number, with other text after the word, or without the word gives a
        // price of 0 and no currency text.
        Assert.All(
            (string[])["above", "aboveall", "5", ""],
            target => Assert.Equal((0f, null), (Coupon(target).targetValue, Coupon(target).targetValueCurrency)));
    }

    /// <summary>
    /// The price that a coupon starts from is included: 4.99 qualifies at 4.99, while 1.99 gets no
    /// coins. A start of 0 holds for each price.
    /// </summary>
    [Theory]
    [InlineData(4.99f, 4.99f, 200, true)]
    [InlineData(1.99f, 4.99f, 0, false)]
    [InlineData(1.99f, 0, 200, true)]
    public void ACouponHoldsFromItsPriceOn(float price, float from, long coins, bool isActive)
    {
        Shop.Coin.Update([new() { itemid = "a", price = price }], 0, 0);
        // isActivated starts as the opposite of what is expected, so the test fails if
        // ApplySaleOrCoupon doesn't write it.
        MultiplierAppliedCoinInfo applied = new() { itemid = "a", coin = 200, isActivated = !isActive };
        ShopCoinItemInfo pack = Shop.Coin.GetItemInfo(0)!;
        // The coupon's coins are the 200 of CouponPurple, neither the 100 of the CouponRed listed
        // before it nor the 300 of the sale.
        pack.ApplySaleOrCoupon(
            [
                new() { tag = ShopCoinMultiplierTag.CouponRed, appliedCoins = [new() { itemid = "a", coin = 100 }] },
                new() { tag = ShopCoinMultiplierTag.CouponPurple, appliedCoins = [applied] },
                new() { tag = ShopCoinMultiplierTag.Sale, appliedCoins = [new() { itemid = "a", coin = 300 }] },
            ],
            from);
        Assert.Equal((coins, isActive), (pack.coinCoupon, applied.isActivated));
    }

    /// <summary>
    /// Coupons share a slot only if both target and rate are equal. "above9:10" and "above9:20"
    /// thus need two, and with "above5:10" that makes three, which is too many. Held coupons
    /// offered again need no new slot, in whatever order they come.
    /// </summary>
    [Theory]
    [InlineData("", "above5:10 above9:10", true)]
    [InlineData("", "above5:10 above9:10 above9:20", false)]
    [InlineData("above1:10 above2:10", "above3:10", false)]
    [InlineData("above1:10 above2:10", "above2:10 above1:10", true)]
    [InlineData("above1:10", "above1:20", true)]
    public void ACouponNeedsOneOfTwoSlots(string held, string offered, bool fits)
    {
        Shop.CoinCoupon.Update([.. Coupons(held).Select((coupon, i) =>
            new ShopCouponItemData { index = i, coupon_target = coupon.coupon_target, bonus_rate = coupon.bonus_rate, expire_time = Now + 9 })]);
        Assert.Equal(fits, Shop.CoinCoupon.CanMerge(new CouponInfo(new CouponData { coupon = Coupons(offered) })));

        static CouponItemData[] Coupons(string coupons) =>
            [.. coupons.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(coupon => coupon.Split(':')).Select(parts =>
                new CouponItemData { coupon_target = parts[0], bonus_rate = int.Parse(parts[1]) })];
    }

    [Fact]
    public void ASlotOfCouponsLastsAsLongAsItsFirstOne()
    {
        MyShopCoinCoupon coupons = Shop.CoinCoupon;
        coupons.onTimesUp += () => Story.Add($"left:{coupons.InfoCount}");
        coupons.onCouponClaimed += () => Story.Add("claimed");
        coupons.onCouponCountChanged += () => Story.Add("count");
        ShopCouponItemData[] datas =
        [
            new() { coupon_id = 1, index = 1, expire_time = Now + 2, cnt = 2 },
            new() { coupon_id = 2, index = 1, expire_time = Now + 90, cnt = 1 },
            new() { coupon_id = 3, index = 0, expire_time = Now + 90, cnt = 1 },
        ];
        // The flag is set before the update, which then tells of the claim once. The second, equal
        // update tells neither the claim nor a count.
        coupons.IsCouponClaimed = true;
        coupons.Update(datas);
        coupons.Update(datas);
        Assert.Equal(("claimed count", 1), (Story.Take(), coupons.GetOne()!.id));
        Wait(3);
        Assert.Equal(("left:1", 3), (Story.Take(), coupons.GetOne()!.id));
    }

    [Fact]
    public void ADealIsGoneWhenItsTimeIsUpOrTheServerHasNone()
    {
        MyInfo.Deal.Update(new OfferData { offer_id = 3, end_ts = Now + 2 });
        Assert.True(MyInfo.Deal.HasDeal);
        Wait(3);
        Assert.False(MyInfo.Deal.HasDeal);
        // Without an offer_id the data means that there is no deal, even though its end lies in
        // the future.
        MyInfo.Deal.Update(new OfferData { end_ts = Now + 90 });
        Assert.Null(MyInfo.Deal.CurrentInfo);
    }

    /// <summary>
    /// Purchases are remembered until the intro scene loads, where another player may come in. The
    /// same offer has to be valid again after that.
    /// </summary>
    [Fact]
    public void AnotherPlayersOffersHaveTheSameNumbers()
    {
        OfferSystem offers = OfferSystem.Instance;
        offers.Initialize();
        OfferInfo first = new(new OfferData { offer_id = 1, end_ts = Now + 90 });
        offers.SetAsPurchased(first);
        Assert.False(offers.IsValidInfo(first));
        BuiltIn.Add(SceneSystem.IntroScene, SceneObject.Blueprint("intro"));
        Scenes.Load(SceneSystem.IntroScene);
        Host.Run(1);
        Assert.True(offers.IsValidInfo(first));
    }

    [Fact]
    public void ThePiggyBankTellsWhenItIsFullOrOnSale()
    {
        MyPiggyBank bank = MyInfo.PiggyBank;
        bank.OnMaxChanged += value => Story.Add($"full:{value}");
        bank.OnSaleChanged += value => Story.Add($"sale:{value}");
        bank.Update(new PiggyBankStateData { max = 1, sale = Now + 2 });
        // Equal data tells nothing new. The sale then ends by the clock alone, and the empty
        // update at the end tells only that the bank is no longer full, not a second end of the
        // sale.
        bank.Update(new PiggyBankStateData { max = 1, sale = Now + 2 });
        Wait(4);
        bank.Update(new PiggyBankStateData());
        Assert.Equal("full:True sale:True sale:False full:False", Story.Take());
    }

    /// <summary>
    /// Coupons made here differ in nothing but their target, so differing prices can come only from
    /// that text.
    /// </summary>
    static CouponItemInfo Coupon(string target) => new(1, 0, 10, target, 0, 1, null, null);
}
