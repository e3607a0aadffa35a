/*
 * Sells one product by posting the portal's form to the coin payment page, whose redirect is the
 * shop address with the product and price.
 */
namespace orvane.Client.IAP;

using orvane.Client.Util;
using orvane.Client.WebView;

/// <summary>The PC shop, which is paid with the portal's coins.</summary>
public sealed class IAPDeskora() : WebStore("Deskora")
{
    /// <summary>
    /// This page tells of payment with WebPurchaseSuccess, so Success ends nothing here.
    /// </summary>
    public override void BuyProductID(string productID, int productPrice, WebViewSettings Settings, IAP.IAPPurchaseCallBack? callback) => OpenForm(
        Util.OrvaneURLS.PalqoCoinAuthURL,
        PortalForm(WithProduct(Util.OrvaneURLS.DeskoraShopURL + "nositegood=", productID, productPrice)),
        Settings, "deskora", WebState.WebPurchaseSuccess, (productID, productPrice),
        (result, orderID) => result.DeskoraPurchaseData = new() { ProductID = productID, ProductPrice = productPrice, OrderID = orderID },
        callback);
}
