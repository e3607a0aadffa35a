/*
 * Fills a banner from the coin sale it is given, a Multiplier of 3 reading "3X", but asks MyInfo
 * afresh whether a sale is on; a click opens the coin shop.
 */
namespace Keltro.Lobby;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;

public sealed class LobbyRollingBannerSaleItem : LobbyRollingBannerBaseItem
{
    public Text multipleText;

    public void Initialize(MyShopCoinSale sale)
    {
        Initialize(sale.BannerImgUrl, sale.ButtonName);
        multipleText.Content = FormattableString.Invariant($"{sale.Multiplier}X");
    }

    public override void OnClick()
    {
        base.OnClick();
        Popups.Shop(ShopProductItemType.Coin).Cache();
    }

    public override bool IsValid() => MyInfo.Shop.CoinSale.IsInSale;
}
