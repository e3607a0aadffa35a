namespace SlotGame;

using Pelmora.Engine;

/// <summary>Hands the back key to whatever was shown last. Only that one is asked, even if it refuses.</summary>
public sealed class BackButtonSystem : Singleton<BackButtonSystem>
{
    readonly List<IBackable> backableList = [];

    BackButtonSystem() { }

    public int Count => backableList.Count;

    public void Add(IBackable? item)
    {
        if (item.Exists() && !backableList.Contains(item))
            backableList.Add(item);
    }

    /// <summary>For a scene, which lies below every popup, even below those that opened before it was entered.</summary>
    public void AddFirst(IBackable item)
    {
        if (!backableList.Contains(item))
            backableList.Insert(0, item);
    }

    public void Remove(IBackable? item)
    {
        if (item is not null)
            backableList.Remove(item);
    }

    /// <summary>Asks whatever belongs to an object before all others, in the order that it had.</summary>
    public void Raise(Transform root)
    {
        List<IBackable> raised = backableList.FindAll(item => item is Component part && part.Transform.IsChildOf(root));
        backableList.RemoveAll(raised.Contains);
        backableList.AddRange(raised);
    }

    public bool Contains(IBackable item) => backableList.Contains(item);

    /// <summary>The latest target, which stays where it is.</summary>
    public IBackable? Pop() => backableList.LastOrDefault();

    public void Back()
    {
        if (Pop() is { } target && target.CanBack())
            target.GoBack();
    }

    /// <summary>The targets as they are now, the oldest first.</summary>
    public IEnumerable<IBackable> GetEnumerable() => [.. backableList];
}
