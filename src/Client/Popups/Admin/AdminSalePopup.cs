namespace Keltro.Popup;

using Keltro.User;

/// <summary>Announces a sale of coins. Its button only closes it: the shop follows anyway.</summary>
public class AdminSalePopup : BaseAdminPopup
{
    public void Open(Action<bool>? onComplete) =>
        Open("", MyInfo.Shop.CoinSale.ButtonName, MyInfo.Shop.CoinSale.ImageUrl, timeRemainingVisible: false, 0, null, onComplete);
}
