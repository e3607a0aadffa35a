/*
 * Fills the store's lists with cards for fish and swimmers. FishStoreInventoryRoot builds one card
 * pool and hands it to the list of every tab, so Init must run before a list is given entries. The
 * popup then calls Select and UpdateBookInfoProvider. From there the RecyclerListView drives the
 * inventory: it reports which columns come into view or leave it, and the inventory takes cards
 * from the pool or gives them back.
 */
namespace Keltro.Lobby;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>The lists of the store's tabs, which share their cards.</summary>
public class FishStoreInventoryRoot : Component
{
    public List<FishStoreInventory> inventories = [];
    public VisibleToggle inventoryVisibleToggle;
    public RectTransform inventoryItemGroupRef;
    public List<FishStoreInventoryItem> inventoryItemRefs = [];

    public void Init(Action<BaseBookInfo> onItemDetail)
    {
        InventoryItemPool<FishStoreInventoryItem> pool = new("InventoryItemPool", Transform, inventoryItemRefs);
        foreach (FishStoreInventory inventory in inventories)
            inventory.Init(inventoryItemGroupRef, pool, onItemDetail);
    }

    /// <summary>
    /// The index picks both the toggle and the list, so the inventories must stand in the order of
    /// the tabs; an index outside the list throws.
    /// </summary>
    public FishStoreInventory Select(int tabIndex)
    {
        inventoryVisibleToggle.TurnOnByIndexInMultiple(tabIndex);
        return inventories[tabIndex];
    }
}

/// <summary>A book of fish as a list that scrolls sideways, two cards above each other.</summary>
public class FishStoreInventory : Component, IRecyclingItemProvider
{
    const int PerRow = 2;

    public RecyclerListView listView;

    /// <summary>
    /// The cards in view, kept so that new entries can be drawn into them where they are.
    /// </summary>
    readonly List<FishStoreInventoryItem> activeItems = [];
    RectTransform inventoryItemGroupRef;
    InventoryItemPool<FishStoreInventoryItem> inventoryItemPool;
    Action<BaseBookInfo> onItemDetail;
    BookInfoProvider? bookInfoProvider;
    HashSet<int> newFishes = [];

    public void Init(RectTransform inventoryItemGroupRef, InventoryItemPool<FishStoreInventoryItem> inventoryItemPool, Action<BaseBookInfo> onItemDetail)
    {
        this.inventoryItemGroupRef = inventoryItemGroupRef;
        this.inventoryItemPool = inventoryItemPool;
        this.onItemDetail = onItemDetail;
    }

    public void UpdateBookInfoProvider(BookInfoProvider provider, HashSet<int> newFishes)
    {
        bookInfoProvider = provider;
        this.newFishes = newFishes;
        listView.ItemProvider = this;
        listView.Stop();
        // Cards whose index lies past the end of a shorter book are passed over, as there is no
        // entry to draw.
        foreach (FishStoreInventoryItem item in activeItems.Where(item => item.Index < provider.ItemCount))
            Fill(item, item.Index);
    }

    public void GoTo(int fishID, float duration)
    {
        // Falls back to -1 because 0 is the first entry, so an unknown ID or a missing provider
        // moves nothing. Entry 5 lies in column 5 / 2 = 2.
        int index = Enumerable.Range(0, bookInfoProvider?.ItemCount ?? 0).FirstOrDefault(i => bookInfoProvider!.GetBookInfo(i).ID == fishID, -1);
        if (index >= 0)
            listView.GoTo(index / PerRow, duration);
    }

    /// <summary>
    /// Rounds up so that an odd last card still gets a column: 5 entries give (5 + 1) / 2 = 3, and
    /// 0 entries give 0.
    /// </summary>
    public int GetItemsCount() => ((bookInfoProvider?.ItemCount ?? 0) + PerRow - 1) / PerRow;

    public RectTransform CreateItem() => inventoryItemGroupRef.CopyObject();

    public RecyclerListView.InitializationItemInfo OnItemInitialize(int index, RectTransform item) => new(item);

    public void OnItemEnable(int index, RectTransform item)
    {
        // Column 2 takes entries 4 and 5, or just 4 in a book of five. Without a provider the
        // comparison with null is false and the column stays empty.
        for (int i = index * PerRow; i < (index + 1) * PerRow && i < bookInfoProvider?.ItemCount; i++)
        {
            BaseBookInfo entry = bookInfoProvider.GetBookInfo(i);
            FishStoreInventoryItem card = inventoryItemPool.Get(entry.Type, entry.ID, entry.SizeGrade);
            card.Transform.SetParent(item, false);
            Fill(card, i);
            item.SetWidth(card.Width);
            activeItems.Add(card);
        }
    }

    public void OnItemDisable(int index, RectTransform item)
    {
        foreach (FishStoreInventoryItem card in item.GetComponentsInChildren<FishStoreInventoryItem>(true))
        {
            // BookInfo is set here, since OnItemEnable fills a card as soon as it hangs it into a
            // column.
            inventoryItemPool.Return(card.BookInfo!.SizeGrade, card);
            activeItems.Remove(card);
        }
    }

    public void RemoveItem(int index) { }

    void Fill(FishStoreInventoryItem card, int index)
    {
        BaseBookInfo entry = bookInfoProvider!.GetBookInfo(index);
        card.Setup(index, entry, onItemDetail, newFishes.Contains(entry.ID) && !card.WasOpened(entry));
    }
}
