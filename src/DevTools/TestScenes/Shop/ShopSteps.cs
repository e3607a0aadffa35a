namespace Pelmora.DevTools;

using System.Collections;
using Keltro.Net;
using Keltro.Popup;
using Keltro.User;
using SlotGame.Popup;

static class ShopSteps
{
    /// <summary>Gives the player the made-up VIP standing, and opens the shop with the answers that the fake requester holds.</summary>
    public static IEnumerator OpenAsFake(ShopProductItemType tab)
    {
        yield return FakeProfileDataLoader.Instance.LoadProfile();
        PopupObject<ShopPopup>? shop = null;
        shop = Popups.Shop(tab, () => shop!.GetPopup()!.RunAsFake = true).Async().Cache();
    }

    /// <summary>A sale without pictures. It prices the coins that are made after it.</summary>
    public static void MakeSale(this FakeShopDataLoader shop, float multiplier, long endsIn, long startsIn = 0) => shop.MakeShopSaleData(multiplier, endsIn, 0, "", "", startsIn, true);

    /// <summary>The highest class stays.</summary>
    public static VipClassType Next(this VipClassType vipClass) => vipClass < VipClassType.black_diamond ? vipClass + 1 : VipClassType.black_diamond;
}
