namespace SlotGame.UI;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>A list of any number of entries with only as many item objects as are in sight.</summary>
public sealed partial class RecyclerListView : BaseListView
{
    /// <summary>An item was placed: which, where in the content, and how large it is.</summary>
    public BoundEvent<(int index, Vector2 position, Vector2 size)> onListItemPositionChanged = new();
    public BoundEvent<(int index, SiblingOrder order)> onListItemSiblingOrderChanged = new();

    readonly ObjectPool<RecyclerListItemInfo> itemInfoPool = new(10, static () => new RecyclerListItemInfo(), true);
    RecyclerListViewItemPool listViewItemPool;
    IRecyclingItemProvider? itemProvider;

    public enum RemoveType
    {
        None = 0,
        ScaleDown = 1,
    }

    /// <summary>The size and pivot of an item.</summary>
    public readonly record struct InitializationItemInfo(Vector2 size, Vector2 pivot)
    {
        public InitializationItemInfo(Vector2 size) : this(size, new Vector2(0.5f)) { }

        public InitializationItemInfo(RectTransform rect) : this(rect.Size, rect.Pivot) { }
    }

    /// <summary>Another owner of the data starts the list anew.</summary>
    public IRecyclingItemProvider? ItemProvider
    {
        get => itemProvider;
        set
        {
            if (itemProvider == value)
                return;
            Initialize();
            ReturnAllItems();
            itemProvider = value;
            if (value is not null)
                StartAnew();
        }
    }

    /// <summary>Forgets everything measured so far and starts from the first entry.</summary>
    public void ResetAllItems()
    {
        ReturnAllItems();
        if (itemProvider is not null)
            StartAnew();
    }

    public void UpdateCount() => UpdateCount(itemProvider?.GetItemsCount() ?? 0);

    /// <summary>Each new entry is shown once for a moment, so that its size is known before it comes into sight.</summary>
    public void UpdateCount(int count)
    {
        while (GetCount() > Math.Max(0, count))
        {
            int last = GetCount() - 1;
            itemInfoList[last].SetActive(false, last);
            activeItemIndexList.Remove(last);
            Forget(last);
        }
        bool wasEmpty = GetCount() == 0;
        while (GetCount() < count)
        {
            int index = GetCount();
            RecyclerListItemInfo info = itemInfoPool.Get();
            info.Initialize(this, index);
            itemInfoList.Add(info);
            info.SetActive(true, index);
            info.SetActive(false, index);
        }
        if (wasEmpty)
            GoToFirst();
    }

    /// <summary>Drops an entry from the data and the list.</summary>
    public void RemoveItem(int itemIndex)
    {
        itemProvider?.RemoveItem(itemIndex);
        RemoveItemInfo(itemIndex);
    }

    /// <param name="duration">How long the item shrinks before it goes.</param>
    public void RemoveItem(int itemIndex, RemoveType removeType, float duration, EasingFunction.Ease ease)
    {
        if (removeType == RemoveType.ScaleDown && GetItemInfo(itemIndex) is RecyclerListItemInfo { rt: not null } info)
            StartRoutine(ScaleDown(info, duration, ease));
        else
            RemoveItem(itemIndex);
    }

    /// <summary>Stops the list and shows the entries in sight anew.</summary>
    public void ReactivateAllItems()
    {
        Stop();
        for (int i = 0; i < activeItemIndexList.Count; i++)
        {
            int index = activeItemIndexList[i];
            itemInfoList[index].SetActive(false, index);
            itemInfoList[index].SetActive(true, index);
        }
        LateUpdate();
    }

    /// <summary>Drops only what the list knows of an entry. The others are shown anew, since their places have changed.</summary>
    public void RemoveItemInfo(int index)
    {
        if (GetItemInfo(index) is null)
            return;
        RemoveActiveItem(index);
        ShiftActiveItems(index, -1);
        Forget(index);
        ReactivateAllItems();
    }

    protected override void AddActiveItem(int index)
    {
        if (IsItemActive(index) || GetItemInfo(index) is not { } item)
            return;
        base.AddActiveItem(index);
        if (index < activeItemIndexList[0])
            item.SetAsFirstSibling();
        else
            item.SetAsLastSibling();
    }

    protected override void LateUpdate()
    {
        if (itemProvider is null)
            return;
        UpdateCount();
        base.LateUpdate();
    }

    void StartAnew()
    {
        listViewItemPool?.Release();
        listViewItemPool = new RecyclerListViewItemPool(itemProvider!, Transform);
        UpdateCount();
    }

    void ReturnAllItems()
    {
        RemoveAllActiveItems();
        while (GetCount() > 0)
            Forget(GetCount() - 1);
    }

    void Forget(int index)
    {
        itemInfoPool.Return((RecyclerListItemInfo)itemInfoList[index]);
        itemInfoList.RemoveAt(index);
        for (int i = index; i < GetCount(); i++)
            ((RecyclerListItemInfo)itemInfoList[i]).index = i;
    }

    IEnumerator ScaleDown(RecyclerListItemInfo info, float duration, EasingFunction.Ease ease)
    {
        Vector3 start = info.rt!.LocalScale;
        float length = IsHorizontal ? start.X : start.Y;
        for (float time = 0; time < duration && info.rt.Exists(); time += Clock.Delta)
        {
            SetLength(EasingFunction.Evaluate(ease, length, 0, time / duration));
            yield return null;
        }
        SetLength(0);
        if (GetItemInfo(info.index) == info)
            RemoveItem(info.index);

        void SetLength(float value)
        {
            if (info.rt.Exists())
                info.rt.LocalScale = IsHorizontal ? start with { X = value } : start with { Y = value };
        }
    }
}
