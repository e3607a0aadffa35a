/*
 * Shows the player's messages in a list whose views are used again for other rows. UpdateContent
 * borrows the coin display, asks the server and passes the answer to UpdateListView, which fills
 * itemList and shows either the list or the sign for an empty inbox. The list view then calls back
 * through IRecyclingItemProvider for the count, the views and their content. Reset gives the coin
 * display back, and Unload reports the number of collectable messages and fetches the story if a
 * fish was collected.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Auth;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The player's messages, each with one thing to do.</summary>
public partial class GameProfilePopupInbox : BaseGameProfilePopupLayer, IRecyclingItemProvider
{
    public SceneObject inboxIsEmpty;
    public RecyclerListView itemListView;
    public InboxPopupItem itemReference;

    /// <summary>
    /// The list view knows its rows only by their transform, so this leads from there to the view.
    /// The views are kept when the layer is disabled.
    /// </summary>
    readonly Dictionary<RectTransform, InboxPopupItem> cacheItems = [];
    readonly List<InboxItemData> itemList = [];

    /// <summary>Without the messages nobody knows how many there are: the player may have looked at another page only.</summary>
    bool isFilled;

    /// <summary>A fish was collected.</summary>
    bool dirtyStorySync;
    int claims;
    TopUI? topUI;

    public Action<string>? OnError { get; set; }

    /// <summary>Whoever closed the inbox now would miss the reward.</summary>
    public override bool CanBack() => claims == 0;

    public override void Init() => inboxIsEmpty.SetActive(false);

    public override void ResetOnce() => dirtyStorySync = false;

    public override void Reset() => BorrowedParts.Return(ref topUI);

    public override IEnumerator UpdateContent()
    {
        // A display that is still borrowed is kept, so two updates without a Reset between them
        // don't take a second one.
        topUI ??= TopUISetup.CoinBonusStyle(RootTransform);
        yield return null;
        // Reset may have given the display back during the frame that was waited for.
        topUI?.Show(true);
        IRequest<InboxRespnose> request = NetworkSystem.HTTPRequester.Inbox();
        yield return request.WaitBehindIndicator();
        InboxItemData[]? items = request.isSuccess ? request.data!.data : null;
        if (request.isSuccess && RunAsFake)
            items = InboxDataDummyCreator.AddDummyItems(items);
        // Null goes to OnError and leaves the shown list as it was. An empty answer isn't null and
        // shows the sign for an empty inbox.
        if (items is null)
            OnError?.Invoke(request.ErrorText());
        else
            UpdateListView(items);
    }

    public override IEnumerator Unload()
    {
        BorrowedParts.Return(ref topUI);
        if (isFilled)
            MyInfo.Alarms.UpdateInbox(GetCollectableItemCounts());
        if (!dirtyStorySync)
            yield break;
        // The mark is cleared before the wait, so a second Unload doesn't fetch the story again.
        dirtyStorySync = false;
        yield return NetworkSystem.HTTPRequester.SeaStory(MyInfo.Ocean.CurrentSeaID).Take(NetworkSystem.HTTPHandler.Do, blocksTouches: false);
    }

    public void UpdateListView(InboxItemData[]? data)
    {
        if (data is null)
            return;
        isFilled = true;
        itemList.Clear();
        // The list holds only what can be shown, so its indices are those of the rows and not
        // those of the server's answer.
        itemList.AddRange(data.Where(item => IsListed((InboxItemType)item.type)));
        if (IsItemEmpty())
            DisplayEmpty();
        else
            DisplayItemListView();
    }

    public bool IsItemEmpty() => itemList.Count == 0;

    public int GetCollectableItemCounts() => itemList.Count(item => InboxItemData.IsCollectableItem(item.type));

    public void GoToFanpage() => AppService.GoToFanpage();

    public int GetItemsCount() => itemList.Count;

    public RectTransform CreateItem()
    {
        InboxPopupItem item = itemReference.CopyObject(itemListView.Transform);
        item.Init();
        // The handlers are added once, when the view is made. They stay with it whichever message
        // it shows, which is why they get the view and read its message themselves.
        item.OnExecute += OnExecuteItem;
        item.OnDelete += OnDeleteItem;
        item.SceneObject.SetActive(true);
        cacheItems[item.RectTransform] = item;
        return item.RectTransform;
    }

    public void RemoveItem(int index)
    {
        if (index >= itemList.Count)
            return;
        itemList.RemoveAt(index);
        // The count is reported after the removal, so the alarm no longer includes this message.
        MyInfo.Alarms.UpdateInbox(GetCollectableItemCounts());
    }

    public RecyclerListView.InitializationItemInfo OnItemInitialize(int index, RectTransform item) => new(itemReference.RectTransform);

    public void OnItemEnable(int index, RectTransform item)
    {
        if (!cacheItems.TryGetValue(item, out InboxPopupItem? view))
            cacheItems[item] = view = item.GetComponent<InboxPopupItem>()!;
        view.ItemIndex = index;
        if (index < itemList.Count)
            view.SetUp(itemList[index], MyInfo.VipClass.Type);
    }

    public void OnItemDisable(int index, RectTransform item)
    {
    }

    protected override void OnDisable()
    {
        // The list is emptied below, so an Unload after this must not report its count as 0. The
        // mark for a fish is kept, so the story is still fetched if the player has gone to another
        // tab.
        isFilled = false;
        claims = 0;
        itemList.Clear();
        inboxIsEmpty.SetActive(false);
        itemListView.SceneObject.SetActive(false);
    }

    /// <summary>
    /// A number that the enum doesn't know is left out, as is the login message of an account that
    /// is already connected.
    /// </summary>
    static bool IsListed(InboxItemType type) =>
        Enum.IsDefined(type) && type != InboxItemType.None && !(type == InboxItemType.FacebookLogin && AccountSystem.IsFacebookConnected);

    void DisplayEmpty()
    {
        inboxIsEmpty.SetActive(true);
        itemListView.Stop();
        itemListView.SceneObject.SetActive(false);
    }

    void DisplayItemListView()
    {
        inboxIsEmpty.SetActive(false);
        itemListView.SceneObject.SetActive(true);
        itemListView.Enabled = true;
        // The count comes from the provider, so the provider is set before UpdateCount.
        itemListView.ItemProvider = this;
        itemListView.UpdateCount();
        // Rows that are already there may still show messages of the former list, so they are set
        // up again even if the count is the same.
        itemListView.ReactivateAllItems();
        itemListView.GoToFirst();
    }
}
