/*
 * Shows an offer with its extra percentage and a countdown that follows the shop's offer event
 * while the view is enabled. Reaching zero is reported through the showing's onTimeOut.
 */
namespace Keltro.Popup;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>An offer in the shop, and the time that it has left.</summary>
public class ShopOfferItem : BaseShopProductItem
{
    public Text timeText;
    public SceneObject moreObject;
    public Text moreText;

    ShopOfferItemInfo? offerItemInfo;
    MyShopOffer? heard;

    public void UpdateContent(ShopOfferItemInfo itemInfo, ShopProductShowing showing)
    {
        UpdateProduct(itemInfo, showing);
        offerItemInfo = itemInfo;
        UpdateTimeTag();
        moreObject.SetActive(itemInfo.more != "");
        moreText.Content = itemInfo.more + "%";
    }

    protected override void OnEnable()
    {
        // Keeps the very object subscribed to, so that OnDisable unsubscribes from it even if
        // MyInfo.Shop.Offer has become another one.
        heard = MyInfo.Shop.Offer;
        heard.onOfferRemainingSec += UpdateTimeTag;
    }

    protected override void OnDisable() => heard!.onOfferRemainingSec -= UpdateTimeTag;

    void UpdateTimeTag()
    {
        // The event can come between OnEnable and the first UpdateContent, when there is no offer
        // yet.
        if (offerItemInfo is null)
            return;
        timeText.Content = offerItemInfo.endRemainingSec.ToSummaryDHMS("");
        if (offerItemInfo.endRemainingSec == 0)
            Showing!.onTimeOut();
    }
}
