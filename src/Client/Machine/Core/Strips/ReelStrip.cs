namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>
/// The endless ribbon of symbols that a reel shows. Its indexes grow upward on the reel; any index is taken round the
/// ribbon.
/// </summary>
public sealed class ReelStrip
{
    public readonly record struct Info(string id, string? value);

    readonly List<string> originalItems = [];
    readonly List<ReelStripItem> currentItems = [];
    readonly ObjectPool<ReelStripItem> itemPool = new(1, () => new ReelStripItem(), true);
    string[]? nextData;

    /// <summary>The entry on the bottom main row.</summary>
    public int CurrentIndex { get; private set; }

    public int Length => currentItems.Count;

    /// <summary>Other ids wait to take over.</summary>
    public bool HasNextData => nextData is not null;

    /// <summary>How often waiting ids have taken over.</summary>
    public int ChangedCount { get; private set; }

    /// <summary>Fills the strip. Empty ids are left out.</summary>
    public void Setup(string[] ids)
    {
        originalItems.Clear();
        foreach (string id in ids)
            if (!string.IsNullOrEmpty(id))
                originalItems.Add(id);
        Reset();
    }

    /// <summary>Back to the ids it was set up with; values and tags are gone.</summary>
    public void Reset()
    {
        RemoveAllIds();
        foreach (string id in originalItems)
            AddID(id);
    }

    /// <summary>Keeps ids back until the reel can change over to them.</summary>
    public void SetNextData(string[] ids) => nextData = ids;

    public void ConsumeNextData()
    {
        if (nextData is null)
            return;
        Setup(nextData);
        nextData = null;
        ChangedCount++;
    }

    /// <summary>Any index taken round the strip; 0 on an empty one.</summary>
    public int GetValidIndex(int index)
    {
        if (Length == 0)
            return 0;
        int rest = index % Length;
        return rest < 0 ? rest + Length : rest;
    }

    public void Next() => Jump(CurrentIndex + 1);

    public void Prev() => Jump(CurrentIndex - 1);

    public void Jump(int index) => CurrentIndex = GetValidIndex(index);

    public Info GetInfo(int index)
    {
        ReelStripItem item = ItemAt(index);
        return new Info(item.id, item.value);
    }

    public string GetID(int index) => ItemAt(index).id;

    public string GetCurrentID() => GetID(CurrentIndex);

    public string? GetValue(int index) => ItemAt(index).value;

    public string? GetTag(int index) => ItemAt(index).tag;

    public void SetID(int index, string id) => ItemAt(index).id = id;

    /// <summary>Gives the id to every entry with the tag.</summary>
    public void SetID(string tag, string id)
    {
        foreach (ReelStripItem item in currentItems)
            if (item.tag == tag)
                item.id = id;
    }

    public void SetValue(int index, string? value) => ItemAt(index).value = value;

    public void SetTag(int index, string tag) => ItemAt(index).tag = tag;

    public void RemoveTag(int index) => ItemAt(index).tag = null;

    /// <summary>Tags every entry of the id.</summary>
    public void SetAllTags(string id, string tag)
    {
        foreach (ReelStripItem item in currentItems)
            if (item.id == id)
                item.tag = tag;
    }

    public ReelStripItem AddID(string id) => InsertID(Length, id, null);

    /// <summary>Here the index isn't taken round the strip.</summary>
    public ReelStripItem InsertID(int index, string id, string? value)
    {
        ReelStripItem item = itemPool.Get();
        item.id = id;
        item.value = value;
        item.tag = null;
        currentItems.Insert(index, item);
        return item;
    }

    public void RemoveAllIds()
    {
        foreach (ReelStripItem item in currentItems)
            itemPool.Return(item);
        currentItems.Clear();
    }

    public string GetStripString() => string.Join(", ", currentItems);

    public override string ToString() => GetStripString();

    ReelStripItem ItemAt(int index) =>
        Length > 0 ? currentItems[GetValidIndex(index)] : throw new InvalidOperationException("A reel strip without symbols has nothing to show");
}
