/*
 * Shows a fake coin sale together with the shop data it belongs to. Begin puts AdminSaleSystem in
 * fake mode and loads what the scene needs. A button passes its multiplier to LoadAdminSale, which
 * fills the fake profile, offer and shop loaders and starts Show. Show loads the profile, requests
 * the shop, gives the answer to the HTTP handler and opens the sale if the system then has data.
 */
namespace Pelmora.DevTools;

using System.Collections;
using Keltro;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;

public sealed class TestAdminSaleSystem : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestAdminSaleSystem>("A coin sale of 15 seconds, and the shop behind it", (scene, desk) =>
    {
        desk.Button("SALE X 1.5", scene.LoadAdminSale, 1.5f);
        desk.Button("SALE X 2", scene.LoadAdminSale, 2f);
        desk.Button("SALE X 3.25", scene.LoadAdminSale, 3.25f);
    }) with
    { Rest = 30 };

    const int SaleID = 6, OfferSeconds = 15;

    public bool useFakeData = true;
    /// <summary>
    /// Goes into the profile, the coin products and the shop answer alike, so that they agree on
    /// the player's class.
    /// </summary>
    public VipClassType beginningVipClass = VipClassType.silver;
    /// <summary>
    /// Ends both the sale and the shop's bonus. The offers run on OfferSeconds instead, so changing
    /// this value alone makes them end at different times.
    /// </summary>
    public long endRemainingSec = 15;
    public long startRemainingSec;
    public int dontShowCoolTime = 30;

    public void LoadAdminSale(float sale)
    {
        FakeProfileDataLoader.Instance.SetupProfileResponse(100, 500, beginningVipClass, null);
        FakeOfferDataLoader.Instance.SetupRandomOffers(OfferSeconds, offerPopupVisible: true);
        FakeShopDataLoader shop = FakeShopDataLoader.Instance;
        // The loader is a shared instance, so what an earlier press made is reset before the new
        // data goes in. SetupShopResponse comes last, once all the parts are made.
        shop.ResetShopMultiplierDatas();
        shop.ResetShopOffersAndBoosters();
        shop.MakeShopSaleData(sale, endRemainingSec, SaleID, TestPictures.Url("notice-sale"), "let's get it!", startRemainingSec, salePopupVisible: true);
        shop.MakeShopCoinDatas(beginningVipClass);
        shop.MakeShopOfferDatas(-1);
        shop.MakeShopBoosterDatas(1, 1);
        shop.MakeShopBonusData(endRemainingSec);
        shop.SetupShopResponse(beginningVipClass);
        StartRoutine(Show());
    }

    protected override void Start() => StartRoutine(Begin());

    IEnumerator Begin()
    {
        AdminSaleSystem.Instance.Initialize();
        AdminSaleSystem.Instance.RunAsFake = true;
        FakeOfferDataLoader.Instance.InitUsualOffers(100, "", "", "", "", "", "");
        yield return SetupAndLoad(new LoginLoadingItem(), LoadingRequests.FishBookList(), LoadingRequests.Profile(), new TopUILoadingItem(), TestSteps.Effects());
        AdminSaleSystem.Instance.DontShowSetting.CoolTime = dontShowCoolTime;
    }

    IEnumerator Show()
    {
        yield return FakeProfileDataLoader.Instance.LoadProfile();
        // Only the shop request follows useFakeData; the profile above comes from the fake loader
        // either way.
        IRequest<ShopResponse> request = useFakeData ? Fake.Shop() : NetworkSystem.HTTPRequester.Shop();
        yield return request.WaitForResponse();
        // Nothing here hands the sale to AdminSaleSystem directly. The handler takes the shop
        // answer, so HasData is asked only after this.
        NetworkSystem.HTTPHandler.Do(request.data!);
        if (AdminSaleSystem.Instance.HasData)
            yield return AdminSaleSystem.Instance.Show();
    }
}
