/*
 * Keeps on the device what a purchase was made for, so that PendingPurchase can send the server
 * the same offer, coupon and pass after a restart. StorePurchase writes the memo before paying,
 * and Exchange clears it once the server has accepted.
 */
namespace Keltro;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>The memo of each item lasts from before the payment until the server has accepted it.</summary>
partial class PurchaseSystem
{
    const string MemoKey = "key_lpi_info_";

    /// <summary>Older versions kept one memo for all items.</summary>
    const string SingleMemoKey = "key_latest_purchase_item_info";

    static void ResetLatestPurchaseItemInfo(string itemID) => KeltroPrefs.SetLocalValue(MemoKey + itemID, "");

    void WriteLatestPurchaseItemInfo(string itemID) => KeltroPrefs.SetLocalValue(MemoKey + itemID, Wire.Write(new LatestPurchaseItemInfo
    {
        itemID = itemID,
        offerID = offerID ?? LatestPurchaseItemInfo.None,
        shopOfferID = shopOfferID ?? LatestPurchaseItemInfo.None,
        couponIndex = couponIndex,
        passType = passType,
    }));

    void ReadLatestPurchaseItemInfo(string itemID)
    {
        // Moved to its item's own key before the lookup below, so that this same call can already
        // find it.
        if (ReadMemo(SingleMemoKey) is { } single)
        {
            KeltroPrefs.SetLocalValue(MemoKey + single.itemID, Wire.Write(single));
            KeltroPrefs.SetLocalValue(SingleMemoKey, "");
        }
        // A memo that names another item is ignored; the ids then become null and the coupon -1.
        LatestPurchaseItemInfo? memo = ReadMemo(MemoKey + itemID) is { } found && found.itemID == itemID ? found : null;
        offerID = memo?.offerID;
        shopOfferID = memo?.shopOfferID;
        couponIndex = memo?.couponIndex ?? LatestPurchaseItemInfo.None;
        passType = memo?.passType ?? "";
    }

    static LatestPurchaseItemInfo? ReadMemo(string key)
    {
        string text = KeltroPrefs.GetLocalValue(key);
        try
        {
            return text == "" ? null : Wire.Read<LatestPurchaseItemInfo>(text);
        }
        catch (WireException e)
        {
            // An unreadable memo counts as none, so the paid transaction can still be finished.
            Log.Warning($"The memo of a purchase can't be read: {e.Message}");
            return null;
        }
    }
}
