namespace Pelmora.Engine;

/// <summary>What happens in a frame, in this order, beside the callbacks of components.</summary>
public enum FramePhase
{
    /// <summary>Touches and keys are taken over.</summary>
    Input,

    /// <summary>Clocks that the game keeps itself.</summary>
    Clock,

    /// <summary>After Update and the routines.</summary>
    Tweens,

    /// <summary>Animation states, with the events of their clips.</summary>
    Animators,

    /// <summary>After LateUpdate.</summary>
    Layout,

    Draw,
}

/// <summary>
/// All that lives in one run of the game: objects, scenes, routines, time and chance. A host makes one and drives it
/// frame by frame; it belongs to the thread that made it.
/// </summary>
public sealed class World
{
    [ThreadStatic] static World? current;

    readonly List<Transform> roots = [];
    readonly List<Transform> keptRoots = [];
    List<Transform>[]? topLevels;
    readonly List<EngineObject> doomed = [];
    readonly Dictionary<Type, TrackedList> tracked = [];
    readonly List<Action>[] systems = new List<Action>[Enum.GetValues<FramePhase>().Length];

    internal World(int seed)
    {
        current = this;
        Random = new Random(seed);
        Routines = new RoutineRunner(this);
        Delayed = new DelayedCalls(this);
        for (int i = 0; i < systems.Length; i++)
            systems[i] = [];
        Beginning?.Invoke();
    }

    /// <summary>The world of the calling thread, if one runs on it.</summary>
    public static World? Current => current;

    /// <summary>A new world begins: whoever keeps state in statics forgets what belonged to the last one.</summary>
    public static event Action? Beginning;

    public bool IsQuitting { get; private set; }

    /// <summary>Changes whenever objects are added, moved or removed.</summary>
    public int HierarchyVersion { get; internal set; }

    /// <summary>Set by a host that has a sound device; without one the world is silent.</summary>
    public ISoundOutput? SoundOutput { get; set; }

    /// <summary>Set by a host that has a window; without it nothing is drawn.</summary>
    public IGraphics? Graphics { get; set; }

    public HostServices Services { get; set; } = new();

    /// <summary>How often the last frame handed something over to be drawn.</summary>
    public int DrawCalls { get; internal set; }

    internal FrameTime Time { get; } = new();
    internal Random Random { get; }
    internal RoutineRunner Routines { get; }
    internal DelayedCalls Delayed { get; }
    internal CallbackList Callbacks { get; } = new();
    internal Screen.State Screen { get; } = new();
    internal InputState Input { get; } = new();

    /// <summary>The objects without a parent: those that outlive scenes, then the others.</summary>
    internal List<Transform>[] TopLevels => topLevels ??= [keptRoots, roots];

    /// <summary>The enabled components of a kind marked with <see cref="TrackedAttribute"/>.</summary>
    internal TrackedList Tracked(Type kind)
    {
        if (!tracked.TryGetValue(kind, out TrackedList? list))
            tracked[kind] = list = new TrackedList();
        return list;
    }

    /// <summary>Runs something in this phase of every frame.</summary>
    public void On(FramePhase phase, Action action) => systems[(int)phase].Add(action);

    public SceneObject? Find(string name)
    {
        return Search(keptRoots) ?? Search(roots);

        SceneObject? Search(IReadOnlyList<Transform> siblings)
        {
            foreach (Transform t in siblings)
            {
                if (!t.SceneObject.ActiveInHierarchy)
                    continue;
                if (t.SceneObject.Name == name)
                    return t.SceneObject;
                if (Search(t.Children) is { } found)
                    return found;
            }
            return null;
        }
    }

    public T? FindFirst<T>(bool includeInactive = false) where T : class
    {
        foreach (List<Transform> top in (ReadOnlySpan<List<Transform>>)[keptRoots, roots])
            foreach (Transform root in top)
                if (root.SceneObject.GetComponentInChildren<T>(includeInactive) is { } found)
                    return found;
        return null;
    }

    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        List<T> found = [];
        foreach (List<Transform> top in (ReadOnlySpan<List<Transform>>)[keptRoots, roots])
            foreach (Transform root in top)
                if (includeInactive || root.SceneObject.ActiveInHierarchy)
                    root.SceneObject.Collect(found, includeInactive);
        return found;
    }

    internal void AddRoot(SceneObject root)
    {
        roots.Add(root.Transform);
        HierarchyVersion++;
    }

    internal void RemoveRoot(SceneObject root)
    {
        if (!roots.Remove(root.Transform))
            keptRoots.Remove(root.Transform);
        HierarchyVersion++;
    }

    internal void ReplaceRoot(Transform old, Transform replacement)
    {
        foreach (List<Transform> top in (ReadOnlySpan<List<Transform>>)[keptRoots, roots])
            if (top.IndexOf(old) is >= 0 and int index)
                top[index] = replacement;
    }

    internal List<Transform> RootsWith(Transform root) => keptRoots.Contains(root) ? keptRoots : roots;

    internal void Keep(SceneObject root)
    {
        if (roots.Remove(root.Transform))
            keptRoots.Add(root.Transform);
    }

    /// <summary>Destroys every object of the loaded scene; kept ones stay.</summary>
    internal void ClearScene()
    {
        foreach (Transform root in roots.ToArray())
            root.SceneObject.DestroyNow();
    }

    internal void DestroyLater(EngineObject target) => doomed.Add(target);

    internal void Forget(SceneObject _) => HierarchyVersion++;

    internal void Frame(double seconds, DateTimeOffset utcNow)
    {
        Time.Advance(seconds, utcNow);
        MainThread.Deliver();
        Run(FramePhase.Input);
        Run(FramePhase.Clock);
        Callbacks.RunStart();
        Callbacks.RunUpdate();
        Delayed.Run();
        Routines.RunFrame();
        Run(FramePhase.Tweens);
        Run(FramePhase.Animators);
        Callbacks.RunLateUpdate();
        Run(FramePhase.Layout);
        Run(FramePhase.Draw);
        Routines.RunEndOfFrame();
        DestroyDoomed();
    }

    internal void Pause(bool paused) => Tell(Engine.Callbacks.ApplicationPause, c => c.OnApplicationPause(paused));

    internal void Focus(bool focused) => Tell(Engine.Callbacks.ApplicationFocus, c => c.OnApplicationFocus(focused));

    internal void Quit()
    {
        if (IsQuitting)
            return;
        IsQuitting = true;
        Tell(Engine.Callbacks.ApplicationQuit, c => c.OnApplicationQuit());
    }

    internal void End()
    {
        Quit();
        ClearScene();
        foreach (Transform root in keptRoots.ToArray())
            root.SceneObject.DestroyNow();
        if (current == this)
            current = null;
    }

    void Tell(Callbacks callback, Action<Component> tell)
    {
        foreach (Component component in FindAll<Component>(true))
        {
            if (!component.awoken || component.IsDestroyed || !component.componentType.Has(callback))
                continue;
            try { tell(component); }
            catch (Exception e) { Log.Exception(e, component, callback.ToString()); }
        }
    }

    void Run(FramePhase phase)
    {
        List<Action> actions = systems[(int)phase];
        for (int i = 0; i < actions.Count; i++)
        {
            try { actions[i](); }
            catch (Exception e) { Log.Exception(e, null, $"the {phase} phase"); }
        }
    }

    void DestroyDoomed()
    {
        for (int i = 0; i < doomed.Count; i++)
        {
            if (doomed[i] is SceneObject root)
                root.DestroyNow();
            else if (doomed[i] is Component { IsDestroyed: false } component)
                component.DestroyComponentNow();
        }
        doomed.Clear();
    }
}
