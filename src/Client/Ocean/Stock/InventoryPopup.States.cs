/*
 * Does the popup's work in steps, with a routine named after each state but None. Moves are sent
 * before the list is read, because the answer decides whether the list has to be read at all, and
 * the list is read before UpdateContent draws both rows from it. The routines share isUnsure and
 * the two diffs with the rest of the class. Some of them queue further states, so that leaving the
 * popup can take another round of sending first.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Globalization;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Keltro.Util;
using Pelmora.Engine;

public enum InventoryPopupState
{
    None = 0,
    Reset = 1,
    UpdateContent = 2,
    OpenDetail = 3,
    OpenGrow = 4,
    LoadSeaItemMove = 5,
    LoadSeaItemList = 6,
    LoadSeaItemListUnlock = 7,
    Release = 8,
}

partial class InventoryPopup
{
    static IEnumerable<ManageItemCount> Records(int count, Func<int, SeaItemInfo?> at) => Enumerable.Range(0, count).Select(index => ManageItemCount.Create(at(index)!));

    IEnumerator ResetRoutine()
    {
        Ocean.SeaItemDiff.End(this);
        SeaRequests.BeginChanges(this);
        // A change of scene took the popup away before these were sent.
        isUnsure |= HasMoved;
        // Emptied only after HasMoved was read above, since it looks at these two. Moves that were
        // never sent thus survive as isUnsure, which makes LoadSeaItemListRoutine ask the server.
        fishCountDiff.Clear();
        swimmerCountDiff.Clear();
        BackFromDetail();
        yield break;
    }

    IEnumerator UpdateContentRoutine()
    {
        MySea sea = Ocean.GetCurrentSea()!;
        SetCapacity(Ocean.CurrentFishCount, Ocean.MaxCapacity);
        myInventory.Clear();
        // The sort is stable: new kinds come first, and within both groups the order of the stock
        // is kept. Only this row gets the callbacks for a full sea, as only moves out of it can
        // fill the sea.
        myInventory.UpdateItems(
            inventoryItemPool, Records(Ocean.Inventory.ManageableItemInfoCount, Ocean.Inventory.GetItemInfo).OrderByDescending(record => record.isNew),
            capacity: int.MaxValue, opponent: seaInventory, onFullOfSea: () => OnFullOfSea(), onFullOfUniqueSwimmer: OnFullOfUniqueSwimmer,
            onItemRemove: OnPlaced, onItemDetail: OpenItemDetail, newFishes: MyInfo.Alarms.InventoryNewFishes);
        seaInventory.Clear();
        seaInventory.UpdateItems(
            inventoryItemPool, Records(sea.ManageableItemInfoCount, sea.GetManageableItemInfo),
            capacity: sea.MaxCapacity, opponent: myInventory, onFullOfSea: null, onFullOfUniqueSwimmer: null,
            onItemRemove: OnTakenBack, onItemDetail: OpenItemDetail, newFishes: null);
        OnFullOfSea(msgTooltipDelay);
        // A missing, unreadable or non-positive value counts as not yet shown. Once 1 is stored,
        // the guide no longer opens by itself.
        if (!int.TryParse(KeltroPrefs.GetRemoteValue(KEY_HOWTO_OPEN_COUNT, "0"), CultureInfo.InvariantCulture, out int shown) || shown <= 0)
        {
            Popups.InventoryHowto().Async();
            KeltroPrefs.SetRemoteValue(KEY_HOWTO_OPEN_COUNT, "1");
        }
        yield break;
    }

    IEnumerator OpenDetailRoutine(BaseBookInfo entry)
    {
        fishDetailPage.SceneObject.SetActive(true);
        fishDetailPage.OpenInManage(entry, ScreenshotLogoAlign.LeftBottom, BackFromDetail);
        yield break;
    }

    IEnumerator OpenGrowRoutine()
    {
        yield return Popups.FishStore(FishStorePopupTabIndex.None, false).Async().Cache().WaitForClose();
        // What was bought swims in when no popup is open, and until then the lists would show the sea without it.
        if (Ocean.CurrentSeaStory.HasCollection)
            Queue(InventoryPopupState.Release);
        else
            Queue(InventoryPopupState.Reset, InventoryPopupState.UpdateContent);
    }

    IEnumerator LoadSeaItemMoveRoutine()
    {
        bool isDone = false;
        // LoadSeaItemMove calls onComplete when there is nothing to send, when the server agrees
        // and when it refuses, so the wait ends in all three cases and the queue goes on.
        LoadSeaItemMove(SeaRequests.ShowLoading, OpenErrorPopup, () => isDone = true);
        while (!isDone)
            yield return null;
    }

    IEnumerator LoadSeaItemListRoutine()
    {
        // Consume stands first so that it runs even when isUnsure is set; the other way round, &&
        // would skip it.
        if (!Ocean.SeaItemSync.Consume() && !isUnsure)
            yield break;
        myInventory.Clear();
        seaInventory.Clear();
        IRequest<SeaItemListResponse> list = NetworkSystem.HTTPRequester.SeaItemList(Ocean.CurrentSeaID, true);
        yield return list.Take(NetworkSystem.HTTPHandler.Do);
        if (!list.isSuccess)
        {
            // The fish have moved, and the sea can't show it without the list: it is asked for once more.
            yield return Popups.Error(list.ErrorText(), ErrorPopup.ActionType.None).WaitForClose();
            list = NetworkSystem.HTTPRequester.SeaItemList(Ocean.CurrentSeaID, true);
            yield return list.Take(NetworkSystem.HTTPHandler.Do, OpenErrorPopup);
        }
        // If the second try fails too, the flag stays set and the next run of this step asks
        // again, even when no move was sent in between.
        isUnsure = !list.isSuccess;
        yield return NetworkSystem.HTTPRequester.SeaMine().Take(NetworkSystem.HTTPHandler.Do, OpenErrorPopup);
    }

    IEnumerator LoadSeaItemListUnlockRoutine()
    {
        // Without news there is nothing to tell the server, and the request is saved.
        if (!MyInfo.Alarms.ConsumeInventoryNewFishes())
            yield break;
        Ocean.Inventory.ConsumeSeaItemNews();
        yield return NetworkSystem.HTTPRequester.SeaItemListUnlock(Ocean.CurrentSeaID).WaitBehindIndicator(blocksTouches: false);
    }

    IEnumerator ReleaseRoutine()
    {
        // Release is queued again behind the sending instead of closing now. This can't go round
        // for ever on a failing request, because LoadSeaItemMove empties the diffs before it sends
        // them.
        if (HasMoved)
        {
            // The last request before this one left touches free.
            Queue(InventoryPopupState.LoadSeaItemMove, InventoryPopupState.LoadSeaItemList, InventoryPopupState.Release);
            yield break;
        }
        Ocean.SeaItemDiff.End(this);
        base.Close();
        yield break;
    }

    void OpenErrorPopup(string error) => Popups.Error(error, ErrorPopup.ActionType.None, () => Queue(InventoryPopupState.Release));
}
