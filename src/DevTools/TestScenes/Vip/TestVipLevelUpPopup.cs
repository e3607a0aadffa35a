/*
 * Shows the VIP level-up and benefit popups from buttons, on made-up profile data. Start runs the
 * loading steps; the buttons then either open a popup directly or set up a fake shop whose
 * purchase answer raises the class. MakeProfile supplies the profile for both the benefit and the
 * purchase path, from the same two xp fields.
 */
namespace Pelmora.DevTools;

using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Keltro.User;

public sealed class TestVipLevelUpPopup : BaseTestScene
{
    public static readonly TestScene Layout = TestScene.Of<TestVipLevelUpPopup>("Rising in VIP class, and the benefits of each", (scene, desk) =>
    {
        desk.Button("LEVEL UP", scene.VipLevelUpPopup);
        desk.Button("BUY TO RISE", scene.PurchaseToVipLevelUpPopup);
        // Both ends are included, so this relies on the enum's values running without gaps from
        // bronze to black_diamond.
        for (int vipClass = (int)VipClassType.bronze; vipClass <= (int)VipClassType.black_diamond; vipClass++)
            desk.Button($"BENEFITS OF {vipClass}", scene.OpenVipBenefitPopup, vipClass);
    });

    const int CouponSeconds = 15;

    public VipClassType beginningVipClass = VipClassType.bronze;
    public long beginningXp = 100;
    public long beginningNextXp = 500;

    public void VipLevelUpPopup() => StartRoutine(Popups.VipLevelUpRoutine(false, false));

    public void OpenVipBenefitPopup(int vipClass)
    {
        MakeProfile((VipClassType)vipClass);
        MyInfo.VipClass.Update(vipClass);
        StartRoutine(Popups.VipBenefitRoutine(true));
    }

    public void PurchaseToVipLevelUpPopup()
    {
        FakeShopDataLoader shop = FakeShopDataLoader.Instance;
        MakeProfile(beginningVipClass);
        shop.ResetShopMultiplierDatas();
        shop.MakeShopCoinDatas(beginningVipClass);
        shop.MakeShopCouponDatas(CouponSeconds, "");
        shop.SetupShopResponse(beginningVipClass);
        // Captured by the answer below, so it lives on between purchases: each calls Next on what
        // the last one left. Pressing the button again starts over from beginningVipClass.
        VipClassType next = beginningVipClass;
        // After the shop, which brings an answer of its own.
        Fake.LoadedPurchaseCoinResponse = product =>
        {
            next = next.Next();
            MakeProfile(next);
            float rate = MyInfo.VipClass.GetVipBenefitTableItemInfo(VipBenefitTableItemType.DailyBonus).bonusRate;
            // The cast drops the fraction: 1001 coins at a rate of 1.5 give 1501.
            return new PurchaseResponse { coin = (long)(product.coin * rate), vip_class = (int)next, vip_point = product.vipPoint };
        };
        StartRoutine(ShopSteps.OpenAsFake(ShopProductItemType.Coin));
    }

    protected override void Start() => StartRoutine(SetupAndLoad(
        new LoginLoadingItem(), new PurchaseInitLoadingItem(), LoadingRequests.UserCore(), LoadingRequests.Profile(), TestSteps.Effects(),
        new TopUILoadingItem(), new GameBottomUILoadingItem()));

    void MakeProfile(VipClassType vipClass) => FakeProfileDataLoader.Instance.SetupProfileResponse(beginningXp, beginningNextXp, vipClass, null);
}
