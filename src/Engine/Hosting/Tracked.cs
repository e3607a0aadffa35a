namespace Pelmora.Engine;

/// <summary>Marks a kind of component that parts of the engine go through every frame, so that the world keeps a list of the enabled ones.</summary>
[AttributeUsage(AttributeTargets.Class)]
sealed class TrackedAttribute : Attribute;

/// <summary>The enabled components of one tracked kind, in no order.</summary>
sealed class TrackedList
{
    readonly List<Component> items = [];

    public int Count => items.Count;

    public Component this[int index] => items[index];

    /// <summary>Counts every arrival and departure.</summary>
    public int Version { get; private set; }

    public void Add(Component component)
    {
        component.trackedIndex = items.Count;
        items.Add(component);
        Version++;
    }

    public void Remove(Component component)
    {
        int index = component.trackedIndex;
        Component last = items[^1];
        items[index] = last;
        last.trackedIndex = index;
        items.RemoveAt(items.Count - 1);
        Version++;
    }
}
