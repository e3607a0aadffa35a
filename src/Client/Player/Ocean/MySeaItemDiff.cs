namespace Keltro.User;

using Pelmora.Engine;

/// <summary>Finds what has moved into or out of the current sea while a popup was open, so that the sea can show it.</summary>
public class MySeaItemDiff : IDisposable
{
    Dictionary<string, SeaItemInfo> cachedInfos = [];
    EngineObject? mainHost;

    public event Action? OnUpdate;

    /// <summary>What the last look has found.</summary>
    public List<SeaItemDifference> Diffs { get; } = [];

    static Dictionary<string, SeaItemInfo> CurrentInfos => MyInfo.Ocean.GetCurrentSea()?.ItemInfoDict ?? [];

    /// <summary>Remembers the sea as it is. Only one host can do so at a time.</summary>
    public void Begin(EngineObject host)
    {
        if (mainHost.Exists() && mainHost != host)
            return;
        mainHost = host;
        cachedInfos = new(CurrentInfos);
    }

    /// <summary>Whoever has begun is gone with the sea that he watched.</summary>
    public void Cancel() => mainHost = null;

    /// <summary>Tells what has changed since the same host began.</summary>
    public void End(EngineObject host)
    {
        if (mainHost != host)
            return;
        mainHost = null;
        Diffs.Clear();
        Dictionary<string, SeaItemInfo> current = CurrentInfos;
        foreach ((string key, SeaItemInfo info) in cachedInfos)
            AddDifference(info, (current.GetValueOrDefault(key)?.Count ?? 0) - info.Count);
        foreach ((string key, SeaItemInfo info) in current)
            if (!cachedInfos.ContainsKey(key))
                AddDifference(info, info.Count);
        if (Diffs.Count > 0)
            OnUpdate.Tell(listener => listener());
    }

    public bool Contains(SeaItemType type) => Diffs.Exists(diff => diff.type == type);

    public void Dispose() => OnUpdate = null;

    void AddDifference(SeaItemInfo info, int count)
    {
        if (count != 0)
            Diffs.Add(new SeaItemDifference(info.Type, info.ID, count));
    }
}

/// <summary>How many of one kind have come; below 0 they have left.</summary>
public readonly record struct SeaItemDifference(SeaItemType type, int id, int count);
