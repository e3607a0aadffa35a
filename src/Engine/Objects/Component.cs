namespace Pelmora.Engine;

using System.Collections;

/// <summary>Behaviour or data attached to a scene object. The engine calls only those callbacks that a type overrides.</summary>
public abstract class Component : EngineObject
{
    internal bool awoken;
    internal bool enableCalled;
    internal bool started;
    internal List<Routine>? routines;
    internal ComponentType componentType = null!;
    internal Component? copy;
    internal int trackedIndex;
    bool enabled = true;

    public SceneObject SceneObject { get; internal set; } = null!;

    public Transform Transform => SceneObject.Transform;

    /// <summary>The object's transform as a rectangle. Only objects of a user interface have one.</summary>
    public RectTransform RectTransform => (RectTransform)SceneObject.Transform;

    /// <summary>The name of the object that carries the component.</summary>
    public override string Name
    {
        get => SceneObject?.Name ?? "";
        set => SceneObject.Name = value;
    }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            SceneObject?.EnabledChanged(this);
        }
    }

    public bool IsActiveAndEnabled => enabled && SceneObject is { ActiveInHierarchy: true, IsDestroyed: false };

    /// <summary>Once, when the object is active for the first time.</summary>
    protected internal virtual void Awake() { }

    protected internal virtual void OnEnable() { }

    /// <summary>Once, before the first <see cref="Update"/>.</summary>
    protected internal virtual void Start() { }

    protected internal virtual void Update() { }

    /// <summary>After every Update, routine, tween and animator of the frame.</summary>
    protected internal virtual void LateUpdate() { }

    protected internal virtual void OnDisable() { }

    protected internal virtual void OnDestroy() { }

    protected internal virtual void OnApplicationPause(bool paused) { }

    protected internal virtual void OnApplicationFocus(bool focused) { }

    protected internal virtual void OnApplicationQuit() { }

    public T? GetComponent<T>() where T : class => SceneObject.GetComponent<T>();

    public T? GetComponentInParent<T>() where T : class => SceneObject.GetComponentInParent<T>();

    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class =>
        SceneObject.GetComponentInChildren<T>(includeInactive);

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class =>
        SceneObject.GetComponentsInChildren<T>(includeInactive);

    /// <summary>Runs the routine up to its first wait before returning. On an inactive object nothing runs.</summary>
    public Routine StartRoutine(IEnumerator steps) => RoutineRunner.Start(this, steps, null);

    /// <summary>Starts the own method of that name, private and inherited ones included.</summary>
    public Routine StartRoutine(string method, object? argument = null)
    {
        if (!SceneObject.ActiveInHierarchy)
            return Routine.Ended;
        IEnumerator? steps = Members.CreateRoutine(this, method, argument);
        if (steps is null)
        {
            Log.Error($"{SceneObject.Path}: {GetType().Name} has no routine \"{method}\"");
            return Routine.Ended;
        }
        return RoutineRunner.Start(this, steps, method);
    }

    /// <summary>The routine never resumes. Stopped from inside itself, it runs on to its next wait.</summary>
    public void StopRoutine(Routine? routine) => routine?.Stop();

    /// <summary>Stops every routine that was started under this method name.</summary>
    public void StopRoutine(string method)
    {
        if (routines is null)
            return;
        foreach (Routine routine in routines.ToArray())
            if (routine.MethodName == method)
                routine.Stop();
    }

    public void StopAllRoutines()
    {
        if (routines is null)
            return;
        while (routines.Count > 0)
            routines[^1].Stop();
    }

    /// <summary>Calls the own method of that name once, after scaled seconds, whether the object is active or not.</summary>
    public void CallLater(string method, float seconds) => SceneObject.World?.Delayed.Add(this, method, seconds);

    public void CancelCalls(string? method = null) => SceneObject.World?.Delayed.Cancel(this, method);

    /// <summary>Removes this component at the end of the frame; its object stays.</summary>
    public void DestroyComponent()
    {
        if (SceneObject.World is { } world)
            world.DestroyLater(this);
        else
            DestroyComponentNow();
    }

    /// <summary>Removes this component before returning; its object stays.</summary>
    public void DestroyComponentNow() => SceneObject.Remove(this);

    public override string ToString() => $"{SceneObject?.Path} ({GetType().Name})";
}

public static class ComponentCopies
{
    /// <summary>Copies the component's whole object and returns the copy's component.</summary>
    public static T CopyObject<T>(this T source, Transform? parent = null, bool keepWorld = false) where T : Component
    {
        int index = source.SceneObject.IndexOf(source);
        SceneObject copy = source.SceneObject.Copy(parent, keepWorld);
        return (T)copy.Components[index];
    }
}
