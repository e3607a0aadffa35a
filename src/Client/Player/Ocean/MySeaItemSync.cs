namespace Keltro.User;

/// <summary>What the server has already granted and its next list of items will show.</summary>
public class MySeaItemSync
{
    readonly Dictionary<string, SeaItemInfo> syncs = [];

    public void Add(SeaItemType type, int id, int count)
    {
        string key = SeaItemInfo.MakeKey(type, id);
        if (!syncs.TryGetValue(key, out SeaItemInfo? info))
            syncs[key] = info = new SeaItemInfo(type, id, 0, 0, isNew: false);
        info.Add(count);
    }

    public int Count(SeaItemType type, int id) => syncs.GetValueOrDefault(SeaItemInfo.MakeKey(type, id))?.Count ?? 0;

    public bool Exists(SeaItemType type, int id) => syncs.ContainsKey(SeaItemInfo.MakeKey(type, id));

    /// <summary>Forgets everything, and tells whether there was anything.</summary>
    public bool Consume()
    {
        bool consumed = syncs.Count > 0;
        syncs.Clear();
        return consumed;
    }

    public void Clear() => syncs.Clear();
}
