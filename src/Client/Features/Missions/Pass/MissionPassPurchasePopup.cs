/*
 * Offers the passes that are visible to the player and starts the purchase of the one that is
 * pressed. Open hides all cards, then finds the card for each visible product by its object name
 * and fills it. A press runs the inherited Buy routine, which reports back through the callback
 * given to Open only if the purchase succeeds.
 */
namespace Keltro.Popup;

using Keltro.Net;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The passes that are on sale.</summary>
public class MissionPassPurchasePopup : MissionPassSellingPopup
{
    /// <summary>
    /// Goes to the log through the same call as a pressed pass, in place of a product's number.
    /// </summary>
    const int CloseButtonLog = 4;
    const int FullRow = 3;

    /// <summary>Each is named after the product that it sells.</summary>
    public List<MissionPassPurchaseItem> items = [];
    public List<SceneObject> decoItems = [];

    Action<MissionPassProductType>? onPurchsed;

    public void Open(Action<MissionPassProductType>? onPurchsed)
    {
        this.onPurchsed = onPurchsed;
        allowBackButton = true;
        foreach (MissionPassPurchaseItem item in items)
        {
            item.Init(OnBuyClick, OnInfoClick);
            item.SceneObject.SetActive(false);
        }

        MyMissionPassProduct product = MyInfo.MissionPassProduct;
        foreach (MissionPassProductInfo info in product.VisibleInfos)
        {
            // Owners of the boost pass get another super pass card: the key becomes
            // "SuperPassExceptBoost" instead of "SuperPass". A product with no card of that name
            // is skipped.
            bool hasBoost = info.productType == MissionPassProductType.SuperPass && product.PurchasedPass.Contains(MissionPassProductType.BoostPass);
            string key = info.productType + (hasBoost ? "ExceptBoost" : "");
            MissionPassPurchaseItem? item = items.Find(item => item.Name == key);
            item?.SceneObject.SetActive(true);
            item?.UpdateContent(info);
        }
        // Decoration fills the row when fewer than three passes are visible.
        decoItems.ForEach(deco => deco.SetActive(product.VisibleInfos.Count < FullRow));
    }

    public void OnBuyClick(MissionPassProductType productType, MissionPassProductInfo productInfo)
    {
        // Buy keeps this flag false while a purchase runs, so a second press can't start another.
        if (!allowBackButton)
            return;
        KeltroGameLog.Quenlo.ButtonMissionPassBuy((int)productType);
        string passType = productType == MissionPassProductType.FreePass ? "" : productType.ToString().ToLowerInvariant();
        StartRoutine(Buy(productInfo.itemID, passType,
            () => FakeHttpRequester.Instance.PurchaseMissionPass(productType, productInfo.itemID), () => onPurchsed?.Invoke(productType)));
    }

    public void OnInfoClick(MissionPassProductType productType) => Popups.MissionPassIncludes(productType).Async();

    public void OnCloseButtonClicked()
    {
        KeltroGameLog.Quenlo.ButtonMissionPassBuy(CloseButtonLog);
        Close();
    }
}
