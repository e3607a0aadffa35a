namespace SlotGame.UI;

using Pelmora.Engine;

/// <summary>Owns the data of a <see cref="RecyclerListView"/> and shows entries of it on the list's few item objects.</summary>
public interface IRecyclingItemProvider
{
    int GetItemsCount();

    RectTransform CreateItem();

    /// <summary>Drops the entry from the data.</summary>
    void RemoveItem(int index);

    /// <summary>Gives the object the size and pivot that the entry needs; the list measures it afterwards.</summary>
    RecyclerListView.InitializationItemInfo OnItemInitialize(int index, RectTransform item);

    /// <summary>From now on the object shows the entry.</summary>
    void OnItemEnable(int index, RectTransform item);

    void OnItemDisable(int index, RectTransform item);
}
