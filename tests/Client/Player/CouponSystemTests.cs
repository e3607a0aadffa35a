/*
 * Checks when the coupon popup opens and that opening it loads the shop again. Play runs the popup
 * routine to its end, after which the flags of CouponSystem and the item count in MyInfo.Shop tell
 * what happened. Both are singletons or static state, so the steps of the test build on each
 * other.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

public class CouponSystemTests : PlayerTest
{
    public CouponSystemTests()
    {
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, ScreenMatchMode.Expand, 100, 50);
        CouponSystem.Instance.Initialize();
    }

    [Fact]
    public void CouponsAreOfferedOnceAVisitAndTheShopIsReloaded()
    {
        // The reply holds one item, so an item count that goes from 0 to 1 proves the reload.
        Server.Replies["Shop"] = new ShopResponse { coin = [new ShopCoinItemData()] };
        CouponSystem coupons = CouponSystem.Instance;
        coupons.UpdateCoupon(new CouponResponse { data = [Campaign(3)] });
        Play();
        Assert.Equal((true, false, 0), (coupons.CheckOnce, coupons.IsOpened, MyInfo.Shop.Coin.ItemCount));

        // One campaign was checked without opening anything; these three open the popup.
        coupons.UpdateCoupon(new CouponResponse { data = [Campaign(3), Campaign(2), Campaign(1)] });
        Play();
        Assert.Equal((true, true, 1), (coupons.CheckOnce, coupons.IsOpened, MyInfo.Shop.Coin.ItemCount));

        BuiltIn.Add("LobbyScene", SceneObject.Blueprint("lobby"));
        Scenes.Load("LobbyScene");
        Host.Run(1);
        // Entering the lobby clears the mark, so the next visit checks again.
        Assert.False(coupons.CheckOnce);
    }

    static CouponData Campaign(int coupons) => new()
    {
        coupon = [.. Enumerable.Range(0, coupons).Select(_ => new CouponItemData { coupon_target = "above5", bonus_rate = 10 })],
    };

    void Play()
    {
        Routine routine = New<Player>().StartRoutine(CouponSystem.Instance.OpenCouponPopup());
        Assert.True(Host.RunUntil(() => routine.IsDone));
    }

    public override void Dispose()
    {
        BuiltIn.Clear();
        base.Dispose();
    }

    class Player : Component;
}
