namespace SlotGame;

/// <summary>Whatever is added here gets a button in the overlay.</summary>
public sealed class TestActionSystem : Singleton<TestActionSystem>
{
    readonly OrderedDictionary<string, TestActionInfo> infos = [];

    public delegate void ActionDelegate(TestActionInfo info);

    public event ActionDelegate? OnAdd;

    public event ActionDelegate? OnRemove;

    /// <summary>The first action of an id stays.</summary>
    public void Add(TestActionInfo info)
    {
        if (infos.TryAdd(info.ID, info))
            OnAdd?.Invoke(info);
    }

    public void Remove(TestActionInfo info) => Remove(info.ID);

    public void Remove(string id)
    {
        if (infos.Remove(id, out TestActionInfo? info))
            OnRemove?.Invoke(info);
    }

    public TestActionInfo[] GetInfoList() => [.. infos.Values];
}
