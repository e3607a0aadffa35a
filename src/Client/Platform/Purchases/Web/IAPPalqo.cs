namespace orvane.Client.IAP;

using orvane.Client.Util;
using orvane.Client.WebView;

/// <summary>The portal's page for topping up its coins. The player chooses there.</summary>
public sealed class IAPPalqo() : WebStore("Palqo")
{
    public override void BuyProductID(string productID, int productPrice, WebViewSettings Settings, IAP.IAPPurchaseCallBack? callback) =>
        OpenForm(Util.OrvaneURLS.PalqoCoinAuthURL, PortalForm(Util.OrvaneURLS.PalqoCoinURL), Settings, "palqo", WebState.Success, null, null, callback);
}
