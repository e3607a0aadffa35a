namespace Pelmora.Engine;

using System.Collections.Concurrent;

/// <summary>
/// A named node of the scene tree with components. Made while a world runs on the calling thread, it lives there;
/// made anywhere else it is a blueprint: plain data that can be read and copied, whose components never wake.
/// </summary>
public sealed class SceneObject : EngineObject
{
    internal List<Component> components = [];
    internal SceneObject? copy;
    internal bool activeInHierarchy;
    string name;
    int layer;
    bool activeSelf = true;

    public SceneObject(string name = "Object", Transform? parent = null, bool rect = false)
        : this(name, parent is null ? World.Current : parent.SceneObject.World, rect)
    {
        if (parent is not null)
            Transform.SetParent(parent, false);
        else
            World?.AddRoot(this);
        if (World is not null && ActiveInHierarchyNow())
            activeInHierarchy = true;
    }

    SceneObject(string name, World? world, bool rect)
    {
        this.name = name;
        World = world;
        Attach(rect ? new RectTransform() : new Transform());
    }

    /// <summary>The world the object lives in; none for a blueprint.</summary>
    public World? World { get; }

    public bool IsBlueprint => World is null;

    public Transform Transform { get; private set; } = null!;

    public IReadOnlyList<Component> Components => components;

    public override string Name
    {
        get => name;
        set => name = value;
    }

    /// <summary>The drawing and hit-test layer, 0 to 31. An unknown layer's index of -1 is layer 31.</summary>
    public int Layer
    {
        get => layer;
        set => layer = value & 31;
    }

    /// <summary>The object's own flag; it is active only when all its parents are as well.</summary>
    public bool ActiveSelf => activeSelf;

    public bool ActiveInHierarchy => activeInHierarchy;

    /// <summary>Names from the root down, for messages.</summary>
    public string Path => Transform.Parent is { } parent ? $"{parent.SceneObject.Path}/{name}" : name;

    /// <summary>An empty object outside every world, even while one runs.</summary>
    public static SceneObject Blueprint(string name, bool rect = false) => new(name, (World?)null, rect);

    public void SetActive(bool active)
    {
        if (activeSelf == active)
            return;
        activeSelf = active;
        if (World is null || IsDestroyed)
            return;
        RefreshActivity();
    }

    public T AddComponent<T>() where T : Component, new() => (T)Add(new T());

    public Component AddComponent(Type type) => Add((Component)Activator.CreateInstance(type)!);

    public T? GetComponent<T>() where T : class
    {
        foreach (Component component in components)
            if (component is T found)
                return found;
        return null;
    }

    /// <summary>The component of that kind, added when the object has none yet.</summary>
    public T GetOrAddComponent<T>() where T : Component, new() => GetComponent<T>() ?? AddComponent<T>();

    public T[] GetComponents<T>() where T : class => [.. components.OfType<T>()];

    /// <summary>The nearest component of that kind on this object or its parents.</summary>
    public T? GetComponentInParent<T>() where T : class
    {
        for (Transform? t = Transform; t is not null; t = t.Parent)
            if (t.SceneObject.GetComponent<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>The first component of that kind in this object's tree, parents before children.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !activeInHierarchy && World is not null)
            return null;
        if (GetComponent<T>() is { } own)
            return own;
        foreach (Transform child in Transform.ChildList)
            if ((includeInactive || child.SceneObject.activeSelf) && child.SceneObject.GetComponentInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>Every component of that kind in this object's tree, parents before children.</summary>
    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        if (includeInactive || activeInHierarchy || World is null)
            Collect(found, includeInactive);
        return found;
    }

    internal void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        foreach (Component component in components)
            if (component is T match)
                found.Add(match);
        foreach (Transform child in Transform.ChildList)
            if (includeInactive || child.SceneObject.activeSelf)
                child.SceneObject.Collect(found, includeInactive);
    }

    /// <summary>The first active object of that name in the loaded scenes.</summary>
    public static SceneObject? Find(string name) => World.Current?.Find(name);

    /// <summary>The first component of that kind in the loaded scenes; only active ones unless asked otherwise.</summary>
    public static T? FindFirst<T>(bool includeInactive = false) where T : class => World.Current?.FindFirst<T>(includeInactive);

    public static List<T> FindAll<T>(bool includeInactive = false) where T : class => World.Current?.FindAll<T>(includeInactive) ?? [];

    /// <summary>Moves the object to the root of its world and keeps it, with its children, when scenes change.</summary>
    public void KeepAcrossScenes()
    {
        if (Transform.Parent is not null)
            Transform.SetParent(null, true);
        World?.Keep(this);
    }

    /// <summary>
    /// Copies the tree: authored fields only, with references inside the tree pointing into the copy.
    /// The copy's components wake before this returns, unless the copy is inactive.
    /// </summary>
    public SceneObject Copy(Transform? parent = null, bool keepWorld = false) => TreeCopier.Copy(this, parent, keepWorld);

    /// <summary>Removes the object and its children at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        if (World is null)
            DestroyNow();
        else
            World.DestroyLater(this);
    }

    /// <summary>Removes the object and its children before returning.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        if (World is not null)
        {
            activeSelf = false;
            RefreshActivity();
            using Snapshot snapshot = Snapshot.Take(this);
            foreach (Component component in snapshot.Components)
                EndOfLife(component);
        }
        Transform.Detach();
        World?.Forget(this);
        MarkDestroyed();
    }

    /// <summary>Calls the method on every component of the tree that has it, inactive objects included.</summary>
    public void Broadcast(string method, object? argument = null)
    {
        using Snapshot snapshot = Snapshot.Take(this);
        foreach (Component component in snapshot.Components)
            if (!component.IsDestroyed)
                Members.Call(component, method, argument);
    }

    /// <summary>Calls the method on every component of this object that has it.</summary>
    public void Send(string method, object? argument = null)
    {
        foreach (Component component in components.ToArray())
            if (!component.IsDestroyed)
                Members.Call(component, method, argument);
    }

    internal int IndexOf(Component component) => components.IndexOf(component);

    Component Add(Component component)
    {
        component.componentType = ComponentType.Of(component.GetType());
        if (component is Transform transform)
        {
            Replace(transform);
            return transform;
        }
        if (component.componentType.NeedsRect && Transform is not RectTransform)
            Replace(new RectTransform());
        component.SceneObject = this;
        components.Add(component);
        if (activeInHierarchy)
        {
            WakeUp(component);
            SwitchOn(component);
        }
        return component;
    }

    /// <summary>Adds a component that sleeps until the tree that is being built is activated as a whole.</summary>
    internal void AddSleeping(Component component)
    {
        component.componentType = ComponentType.Of(component.GetType());
        component.SceneObject = this;
        components.Add(component);
    }

    /// <summary>An object of a tree under construction: in the world already, but inactive and without a parent.</summary>
    internal static SceneObject Shell(string name, World? world, bool rect) => new(name, world, rect);

    internal void SetActiveFlag(bool active) => activeSelf = active;

    void Attach(Transform transform)
    {
        transform.componentType = ComponentType.Of(transform.GetType());
        transform.SceneObject = this;
        Transform = transform;
        components.Insert(0, transform);
    }

    void Replace(Transform transform)
    {
        Transform old = Transform;
        if (old.GetType() == transform.GetType())
            throw new InvalidOperationException($"{Path} already has a {transform.GetType().Name}");
        components.RemoveAt(0);
        Attach(transform);
        transform.TakeOver(old);
        old.IsDestroyed = true;
    }

    internal void Remove(Component component)
    {
        if (component.IsDestroyed)
            return;
        if (component is Transform)
            throw new InvalidOperationException($"{Path}: an object keeps its transform");
        SwitchOff(component);
        EndOfLife(component);
        components.Remove(component);
        component.IsDestroyed = true;
    }

    bool ActiveInHierarchyNow() => activeSelf && (Transform.Parent is null || Transform.Parent.SceneObject.activeInHierarchy);

    /// <summary>Brings the tree's activity in line with its flags and parents, and runs the callbacks that follow from it.</summary>
    internal void RefreshActivity()
    {
        if (World is null)
            return;
        bool active = ActiveInHierarchyNow();
        if (active == activeInHierarchy)
            return;
        using Snapshot snapshot = Snapshot.TakeChanging(this, active);
        if (active)
        {
            foreach (Component component in snapshot.Components)
                if (component.SceneObject.activeInHierarchy)
                    WakeUp(component);
            foreach (Component component in snapshot.Components)
                if (component.SceneObject.activeInHierarchy)
                    SwitchOn(component);
        }
        else
        {
            foreach (Component component in snapshot.Components)
                component.StopAllRoutines();
            foreach (Component component in snapshot.Components)
                if (!component.SceneObject.activeInHierarchy)
                    SwitchOff(component);
        }
    }

    internal void EnabledChanged(Component component)
    {
        if (!activeInHierarchy)
            return;
        if (component.Enabled)
            SwitchOn(component);
        else
            SwitchOff(component);
    }

    void WakeUp(Component component)
    {
        if (component.awoken || component.IsDestroyed)
            return;
        component.awoken = true;
        try { component.Awake(); }
        catch (Exception e) { Log.Exception(e, component, nameof(Component.Awake)); }
    }

    void SwitchOn(Component component)
    {
        if (component.enableCalled || !component.Enabled || !component.awoken || component.IsDestroyed)
            return;
        component.enableCalled = true;
        World!.Callbacks.Add(component);
        if (component.componentType.TrackedAs is { } kind)
            World.Tracked(kind).Add(component);
        try { component.OnEnable(); }
        catch (Exception e) { Log.Exception(e, component, nameof(Component.OnEnable)); }
    }

    void SwitchOff(Component component)
    {
        if (!component.enableCalled)
            return;
        component.enableCalled = false;
        World!.Callbacks.Remove(component);
        if (component.componentType.TrackedAs is { } kind)
            World.Tracked(kind).Remove(component);
        try { component.OnDisable(); }
        catch (Exception e) { Log.Exception(e, component, nameof(Component.OnDisable)); }
    }

    static void EndOfLife(Component component)
    {
        component.StopAllRoutines();
        component.CancelCalls();
        if (!component.awoken || component.IsDestroyed)
            return;
        try { component.OnDestroy(); }
        catch (Exception e) { Log.Exception(e, component, nameof(Component.OnDestroy)); }
    }

    void MarkDestroyed()
    {
        IsDestroyed = true;
        activeInHierarchy = false;
        foreach (Component component in components)
            component.IsDestroyed = true;
        foreach (Transform child in Transform.ChildList)
            child.SceneObject.MarkDestroyed();
        Transform.LetGo();
        components = [Transform];
    }

    /// <summary>The components of a tree as they were, since callbacks may change it while we walk.</summary>
    internal readonly struct Snapshot : IDisposable
    {
        static readonly ConcurrentBag<List<Component>> spare = [];

        public List<Component> Components { get; }

        Snapshot(List<Component> components) => Components = components;

        public static Snapshot Take(SceneObject root)
        {
            List<Component> list = spare.TryTake(out List<Component>? used) ? used : [];
            Fill(root, list);
            return new Snapshot(list);
        }

        /// <summary>Takes only the part of the tree whose activity changes, and changes it.</summary>
        public static Snapshot TakeChanging(SceneObject root, bool active)
        {
            List<Component> list = spare.TryTake(out List<Component>? used) ? used : [];
            Change(root, active, list);
            return new Snapshot(list);
        }

        static void Fill(SceneObject node, List<Component> list)
        {
            list.AddRange(node.components);
            foreach (Transform child in node.Transform.ChildList)
                Fill(child.SceneObject, list);
        }

        static void Change(SceneObject node, bool active, List<Component> list)
        {
            node.activeInHierarchy = active;
            list.AddRange(node.components);
            for (int i = 0; i < node.Transform.ChildCount; i++)
                if (node.Transform.GetChild(i).SceneObject is { activeSelf: true } child)
                    Change(child, active, list);
        }

        public void Dispose()
        {
            Components.Clear();
            spare.Add(Components);
        }
    }
}
