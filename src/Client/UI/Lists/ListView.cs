namespace SlotGame.UI;

using Pelmora.Engine;

/// <summary>A list of item objects that its owner makes and hands over.</summary>
public sealed class ListView : BaseListView
{
    readonly Dictionary<RectTransform, ListItemInfo> itemDictionary = [];
    readonly ObjectPool<ListItemInfo> itemInfoPool = new(10, static () => new ListItemInfo(), true);

    /// <summary>Adds the item at the end. One that is listed already moves there.</summary>
    public void AddItem(RectTransform item) => AddItem(item, int.MaxValue);

    /// <summary>Adds the item before the one at that place. One that is listed already moves there.</summary>
    public void AddItem(RectTransform item, int index)
    {
        Initialize();
        if (RemoveItem(item, false) is >= 0 and int before && before < index)
            index--;
        ListItemInfo info = itemInfoPool.Get();
        info.rt = item;
        item.SetParent(Content, false);
        index = Math.Clamp(index, 0, GetCount());
        info.SetActive(false, index);
        SetDrivenRect(item);
        itemInfoList.Insert(index, info);
        itemDictionary[item] = info;
        ShiftActiveItems(index, 1);
        if (GetCount() == 1)
            GoToFirst();
    }

    /// <returns>Where the item was; -1 when it isn't listed.</returns>
    public int RemoveItem(RectTransform item, bool destroy)
    {
        if (!itemDictionary.Remove(item, out ListItemInfo? info))
            return -1;
        int index = itemInfoList.IndexOf(info);
        RemoveActiveItem(index);
        ShiftActiveItems(index, -1);
        itemInfoList.RemoveAt(index);
        TargetIndex = Math.Min(index < TargetIndex ? TargetIndex - 1 : TargetIndex, GetCount() - 1);
        info.rt = null;
        itemInfoPool.Return(info);
        if (destroy)
            item.SceneObject.Destroy();
        return index;
    }

    public void RemoveItem(int index, bool destroy)
    {
        if (GetItem(Math.Clamp(index, 0, Math.Max(0, GetCount() - 1))) is { } item)
            RemoveItem(item, destroy);
    }

    public void RemoveAllItems(bool destroy)
    {
        while (GetCount() > 0)
            RemoveItem(0, destroy);
    }

    public RectTransform? GetItem(int index) => GetItemInfo(index)?.rt;

    sealed class ListItemInfo : BaseListItemInfo
    {
        public override void SetActive(bool isOn, int index) => rt.OrNull()?.SceneObject.SetActive(isOn);
    }
}
