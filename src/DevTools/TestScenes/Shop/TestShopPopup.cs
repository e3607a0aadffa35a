/*
 * Opens the shop on queued fake answers. A button prepares the profile, offers, coins, boosters
 * and bonus through _OpenShopPopup, which queues them as the first answer and starts the opening.
 * Some buttons then build and queue the states that the shop is to meet next. All of them work on
 * one shared data loader, so the data for an answer has to be made before Queue is called.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;

/// <summary>The shop asks again after each purchase and each countdown, and so goes through the answers that a button has queued.</summary>
public sealed class TestShopPopup : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestShopPopup>("The shop with its tabs, coupons and sales", (scene, desk) =>
    {
        desk.Button("COINS", scene.OpenShopPopup);
        desk.Button("OFFERS", scene.OpenShopOffer);
        desk.Button("BOOSTERS", scene.OpenShopBooster);
        desk.Button("NO OFFERS", scene.OpenShopOffer0);
        desk.Button("OFFER BOUGHT", scene.OpenShopOfferPurchased);
        desk.Button("BOOSTER BOUGHT", scene.OpenShopBoosterPurchased);
        desk.Button("COUPONS", scene.OpenShopPopup_Coupon);
        desk.Button("COUPONS, SALE", scene.OpenShopPopup_Coupon_Sale);
        desk.Button("SALE X2", scene.OpenShopPopup_Sale, 2f);
        desk.Button("SALE X3.5", scene.OpenShopPopup_Sale, 3.5f);
    });

    const int OfferSeconds = 15, NoneLeftOut = -1;

    /// <summary>Rises with each purchase.</summary>
    public VipClassType beginningVipClass = VipClassType.bronze;
    public long bonusEndRemainingSec = 15;
    public long saleStartRemainingSec = 15;
    public long saleEndRemainingSec = 15;
    public long couponEndRemainingSec = 30;

    static FakeShopDataLoader Shop => FakeShopDataLoader.Instance;

    public void OpenShopPopup() => _OpenShopPopup(ShopProductItemType.Coin, ShopProductItemType.None);

    public void OpenShopOffer() => _OpenShopPopup(ShopProductItemType.Offer, ShopProductItemType.None);

    public void OpenShopBooster() => _OpenShopPopup(ShopProductItemType.Booster, ShopProductItemType.None);

    public void OpenShopOffer0() => _OpenShopPopup(ShopProductItemType.Offer, ShopProductItemType.Offer);

    public void OpenShopOfferPurchased()
    {
        OpenShopOffer();
        // The answer with all the offers is queued by now. For the next one the offers are made
        // again, with 0 in place of NoneLeftOut.
        Shop.ResetShopOffersAndBoosters();
        Shop.MakeShopOfferDatas(0);
        Queue();
    }

    public void OpenShopBoosterPurchased()
    {
        OpenShopBooster();
        // The second answer makes the boosters with 0 as the first argument, where _OpenShopPopup
        // passes 1.
        Shop.ResetShopOffersAndBoosters();
        Shop.MakeShopBoosterDatas(0, 1);
        Queue();
    }

    public void OpenShopPopup_Coupon() => _OpenShopPopup(ShopProductItemType.Coin, ShopProductItemType.None, () => MakeCoins(withCoupons: true));

    public void OpenShopPopup_Coupon_Sale()
    {
        // The sale goes in as a callback because _OpenShopPopup resets the multipliers before it
        // makes the coins; a sale made ahead of the call would be lost.
        _OpenShopPopup(ShopProductItemType.Coin, ShopProductItemType.None, () => MakeSale(3, saleEndRemainingSec, withCoupons: true));
        // The answer for when the sale is over: multiplier 1, no time left, and the coupons still
        // there.
        MakeSale(1, 0, withCoupons: true);
        Queue();
    }

    public void OpenShopPopup_Sale(float sale)
    {
        _OpenShopPopup(ShopProductItemType.Coin, ShopProductItemType.None, () => MakeSale(sale, saleEndRemainingSec, saleStartRemainingSec));
        // With a start in 15 seconds there are three answers: the sale to come, the sale running,
        // and no sale. With a start of 0 the first answer is already the running sale, so this
        // step is skipped and two remain.
        if (saleStartRemainingSec > 0)
        {
            MakeSale(sale, saleEndRemainingSec);
            Queue();
        }
        MakeSale(1, 0);
        Queue();
    }

    protected override void Start()
    {
        MyInfo.Initialize();
        FakeOfferDataLoader.Instance.InitUsualOffers(100, "", "", "", "", "", "");
        Fake.LoadedUserCore = () =>
        {
            // The raised class is written back to the field, so later openings and answers use it
            // too. The first request answers with the class after bronze.
            beginningVipClass = beginningVipClass.Next();
            return new UserCoreResponse { user = new UserData { vip_class = (int)beginningVipClass } };
        };
        Fake.LoadedRewardsCenterResponse = () => new RewardsCenterResponse { data = new RewardsCenterData() };
        StartRoutine(SetupAndLoad(
            new LoginLoadingItem(), new PurchaseInitLoadingItem(), LoadingRequests.UserCore(), LoadingRequests.FishBookList(), LoadingRequests.Profile(),
            TestSteps.Effects(), new TopUILoadingItem(), new GameBottomUILoadingItem()));
    }

    /// <summary>The shop only asks in a later frame, so further answers may still be queued after this.</summary>
    /// <param name="makeCoins">For coins that aren't the plain ones.</param>
    void _OpenShopPopup(ShopProductItemType typeToOpen, ShopProductItemType typeToExcept, Action? makeCoins = null)
    {
        // OpenAsFake loads the profile before it creates the shop, so this has to be set by then.
        FakeProfileDataLoader.Instance.SetupProfileResponse(100, 500, beginningVipClass, null);
        FakeOfferDataLoader.Instance.SetupRandomOffers(OfferSeconds, true);
        Shop.ResetShopMultiplierDatas();
        Shop.ResetShopOffersAndBoosters();
        // None matches none of the three tests, so coins, offers and boosters are all made. With
        // Offer, the offers stay as the reset left them.
        if (typeToExcept != ShopProductItemType.Coin)
            (makeCoins ?? (() => MakeCoins(withCoupons: false)))();
        if (typeToExcept != ShopProductItemType.Offer)
            Shop.MakeShopOfferDatas(NoneLeftOut);
        if (typeToExcept != ShopProductItemType.Booster)
            Shop.MakeShopBoosterDatas(1, 1);
        Shop.MakeShopBonusData(bonusEndRemainingSec);
        // Clears what an earlier button queued, and so has to come before Queue.
        Shop.ResetShopResponse();
        Queue();
        StartRoutine(ShopSteps.OpenAsFake(typeToOpen));
    }

    void MakeSale(float multiplier, long endsIn, long startsIn = 0, bool withCoupons = false)
    {
        Shop.MakeSale(multiplier, endsIn, startsIn);
        MakeCoins(withCoupons);
    }

    void MakeCoins(bool withCoupons)
    {
        Shop.MakeShopCoinDatas(beginningVipClass);
        if (withCoupons)
            Shop.MakeShopCouponDatas(couponEndRemainingSec, "");
    }

    void Queue() => Shop.SetupShopResponse(beginningVipClass);
}
