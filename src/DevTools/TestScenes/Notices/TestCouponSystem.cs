/*
 * Plays the coupon popup and then the shop, once, straight after loading and without a button.
 * Begin first installs the fake answers, because the loading already asks for the coupons, and
 * UpdateCoupon takes them in as part of that loading. The popup opens if there are coupons, and
 * the shop follows if the coupon system then counts as opened. The two JSON texts are public for
 * editing; Read fills in their placeholders each time an answer is made.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Contract;
using SlotGame.Popup;

/// <summary>In its two texts, PICTURE stands for the address of the coupon's picture, and TOMORROW for this time tomorrow.</summary>
public sealed class TestCouponSystem : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestCouponSystem>("A single coupon, a double one, and then the shop");

    const long Day = 86_400;

    /// <summary>
    /// The first entry holds one coupon and the second holds two, which gives the single and the
    /// double case.
    /// </summary>
    public string couponResponseText = """
        {"data": [
          {"coupon_id": 1, "img_url": "PICTURE", "coupon": [{"bonus_rate": 100, "coupon_target": "above20", "expire_time": TOMORROW, "cnt": 1}]},
          {"coupon_id": 2, "img_url": "PICTURE", "coupon": [
            {"bonus_rate": 100, "coupon_target": "above20", "expire_time": TOMORROW, "cnt": 1},
            {"bonus_rate": 50, "coupon_target": "all", "expire_time": TOMORROW, "cnt": 3}]}]}
        """;

    /// <summary>
    /// Nothing in this scene computes the amounts under "apply", so they have to be changed along
    /// with the coins or the rates. For 300000000 coins, a rate of 100 gives 600000000 and a rate
    /// of 50 gives 450000000.
    /// </summary>
    public string shopResponseText = """
        {"best_index": 0, "most_index": 2, "vip": {"vip_class": "bronze", "bonus_rate": 1}, "bonus": {"coin": 2200000, "end_ts": TOMORROW},
         "coin": [
          {"itemid": "shop.coins.50", "vip_point": 2400, "price": 49.99, "coin_ori": 300000000, "coin_vip": 300000000, "coin": 300000000},
          {"itemid": "shop.coins.20", "vip_point": 840, "price": 19.99, "coin_ori": 100000000, "coin_vip": 100000000, "coin": 100000000},
          {"itemid": "shop.coins.10", "vip_point": 360, "price": 9.99, "coin_ori": 40000000, "coin_vip": 40000000, "coin": 40000000},
          {"itemid": "shop.coins.5", "vip_point": 150, "price": 4.99, "coin_ori": 16000000, "coin_vip": 16000000, "coin": 16000000}],
         "coupon": [
          {"coupon_id": 1, "index": 0, "bonus_rate": 100, "coupon_target": "above20", "expire_time": TOMORROW, "cnt": 2, "apply": [
            {"itemid": "shop.coins.50", "coin": 600000000}, {"itemid": "shop.coins.20", "coin": 200000000},
            {"itemid": "shop.coins.10", "coin": 80000000}, {"itemid": "shop.coins.5", "coin": 32000000}]},
          {"coupon_id": 2, "index": 1, "bonus_rate": 50, "coupon_target": "all", "expire_time": TOMORROW, "cnt": 3, "apply": [
            {"itemid": "shop.coins.50", "coin": 450000000}, {"itemid": "shop.coins.20", "coin": 150000000},
            {"itemid": "shop.coins.10", "coin": 60000000}, {"itemid": "shop.coins.5", "coin": 24000000}]}]}
        """;

    protected override void Start() => StartRoutine(Begin());

    /// <summary>
    /// TOMORROW stands without quotes in the texts, so that it turns into a JSON number. With
    /// FakeTime.Now at 1000 it becomes 87400. As the lambdas in Begin call this for each answer,
    /// the time runs from that answer and not from the start of the scene.
    /// </summary>
    static T Read<T>(string text) where T : ClientResponse, new() => Wire.Read<T>(text
        .Replace("PICTURE", TestPictures.Url("coupon"), StringComparison.Ordinal)
        .Replace("TOMORROW", $"{FakeTime.Now + Day}", StringComparison.Ordinal));

    IEnumerator Begin()
    {
        CouponSystem coupons = CouponSystem.Instance;
        Fake.LoadedCoupon = () => Read<CouponResponse>(couponResponseText);
        Fake.LoadedCouponClaim = new ClientResponse();
        Fake.LoadedShop = () => Read<ShopResponse>(shopResponseText);
        Fake.LoadedPurchaseCoinResponse = FakeShopDataLoader.Sell;
        FakeProfileDataLoader.Instance.SetupProfileResponse(100, 500, VipClassType.bronze, null);
        coupons.RunAsFake = true;
        // The coupon request is one of the loading items, so UpdateCoupon has had its answer
        // before HasData is asked below.
        yield return SetupAndLoad(
            new LoginLoadingItem(), new PurchaseInitLoadingItem(), LoadingRequests.Profile(), new HTTPLoadingItem<CouponResponse>(() => Fake.Coupon(), coupons.UpdateCoupon));
        if (coupons.HasData)
            yield return coupons.OpenCouponPopup();
        // Reached without a popup too, when there are no coupons; the shop is then left out unless
        // the system counts as opened.
        if (!coupons.IsOpened)
            yield break;
        // Declared apart from its assignment because the callback refers to it. The callback has
        // to run after Async has returned, since shop is still null until then.
        PopupObject<ShopPopup>? shop = null;
        shop = Popups.Shop(ShopProductItemType.Coin, () => shop!.GetPopup()!.RunAsFake = true).Async();
        yield return shop.WaitForClose();
    }
}
