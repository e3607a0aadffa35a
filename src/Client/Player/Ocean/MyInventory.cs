/*
 * Keeps the unplaced items in the server's order, one entry per row, with two running totals.
 * MyOcean.UpdateSeaItemList hands over each new list, and UpdateSeaItems then builds everything
 * anew, taking each item's points from the book. Those points are fixed at that moment, so the
 * book has to be filled first.
 */
namespace Keltro.User;

/// <summary>What the player owns and has not put into any sea.</summary>
public class MyInventory
{
    readonly List<SeaItemInfo> manageableItemInfos = [];
    bool hasRecentlyBought;

    /// <summary>Stands for an empty place.</summary>
    public SeaItemInfo emptyInfo { get; } = new(SeaItemType.n, -1, 0, 0, isNew: false);

    /// <summary>All items, swimmers included.</summary>
    public long ManageableItemCount { get; private set; }

    public int SwimmerItemCount { get; private set; }

    public int ManageableItemInfoCount => manageableItemInfos.Count;

    /// <summary>Tells once that something was bought.</summary>
    public bool HasRecentlyBought
    {
        // Reading clears the flag, so a second read gives false until something sets it again.
        get
        {
            bool consumed = hasRecentlyBought;
            hasRecentlyBought = false;
            return consumed;
        }
        set => hasRecentlyBought = value;
    }

    public void UpdateSeaItems(SeaItemListItemsData unplaced, MyOceanBook book)
    {
        manageableItemInfos.Clear();
        ManageableItemCount = 0;
        SwimmerItemCount = 0;
        // Null ids make the comparison false, which leaves the inventory empty with both totals at
        // 0.
        for (int i = 0; i < unplaced.ids?.Length; i++)
        {
            SeaItemType type = SeaItemTypes.FromName(unplaced.types.At(i));
            int id = unplaced.ids[i];
            int count = unplaced.cnts.At(i);
            manageableItemInfos.Add(new SeaItemInfo(type, id, count, book.GetPoint(type, id), unplaced.news.At(i) == 1));
            ManageableItemCount += count;
            // Three f and two s give totals of 5 and 2.
            if (type == SeaItemType.s)
                SwimmerItemCount += count;
        }
    }

    public SeaItemInfo? GetItemInfo(int index) => manageableItemInfos.ElementAtOrDefault(index);

    /// <summary>The player has looked at everything.</summary>
    public void ConsumeSeaItemNews()
    {
        foreach (SeaItemInfo info in manageableItemInfos)
            info.UpdateNew(false);
    }
}
