namespace Pelmora.Engine;

using System.Reflection;

/// <summary>An authored listener: a method of a component or object, called by name with a fixed argument or the event's own.</summary>
[AuthoredRecord]
public sealed class Binding
{
    [Authored] EngineObject? target;
    [Authored] string method = "";
    [Authored] bool passesOn;
    [Authored] object? argument;

    public Binding() { }

    public Binding(EngineObject target, string method, bool passesOn, object? argument)
    {
        this.target = target;
        this.method = method;
        this.passesOn = passesOn;
        this.argument = argument;
    }

    public EngineObject? Target => target;

    public string Method => method;

    /// <summary>Why the binding can't work, or null when it can.</summary>
    public string? Problem =>
        !target.Exists() ? $"\"{method}\" has no target"
        : Members.Find(target.GetType(), method, passesOn || argument is not null) is null ? $"{target} has no method \"{method}\""
        : null;

    internal void Invoke(object? eventArgument)
    {
        if (Problem is { } problem)
        {
            Log.Error("An event is bound to nothing: " + problem);
            return;
        }
        Members.Call(target!, method, passesOn ? eventArgument : argument);
    }
}

/// <summary>The authored half of every event: bindings come with the template, are copied with it, and are called first.</summary>
public abstract class BoundEventBase
{
    [Authored] List<Binding> bindings = [];

    public IReadOnlyList<Binding> Bindings => bindings;

    /// <summary>Calls the method with a fixed argument, or none.</summary>
    public void Bind(EngineObject target, string method, object? argument = null) =>
        bindings.Add(new Binding(target, method, false, argument));

    private protected void AddPassing(EngineObject target, string method) => bindings.Add(new Binding(target, method, true, null));

    private protected void InvokeBindings(object? argument)
    {
        for (int i = 0; i < bindings.Count; i++)
            bindings[i].Invoke(argument);
    }

    private protected static void Guard(Exception e) => Log.Exception(e, null, "a listener of an event");
}

/// <summary>An event that can be bound in authored content as well as listened to from code.</summary>
public sealed class BoundEvent : BoundEventBase
{
    Action[] listeners = [];

    public void Add(Action listener) => listeners = [.. listeners, listener];

    public void Remove(Action listener) => listeners = Without(listeners, listener);

    /// <summary>Drops the listeners added in code; authored bindings stay.</summary>
    public void RemoveAll() => listeners = [];

    public void Invoke()
    {
        InvokeBindings(null);
        foreach (Action listener in listeners)
        {
            try { listener(); }
            catch (Exception e) { Guard(e); }
        }
    }

    internal static T[] Without<T>(T[] listeners, T listener) where T : Delegate
    {
        int index = Array.LastIndexOf(listeners, listener);
        return index < 0 ? listeners : [.. listeners[..index], .. listeners[(index + 1)..]];
    }
}

/// <summary>An event with a value, which a binding can pass on to its method.</summary>
public sealed class BoundEvent<T> : BoundEventBase
{
    Action<T>[] listeners = [];

    public void Add(Action<T> listener) => listeners = [.. listeners, listener];

    public void Remove(Action<T> listener) => listeners = BoundEvent.Without(listeners, listener);

    /// <summary>Drops the listeners added in code; authored bindings stay.</summary>
    public void RemoveAll() => listeners = [];

    /// <summary>Calls the method with the event's own value.</summary>
    public void BindValue(EngineObject target, string method) => AddPassing(target, method);

    public void Invoke(T value)
    {
        if (Bindings.Count > 0)
            InvokeBindings(value);
        foreach (Action<T> listener in listeners)
        {
            try { listener(value); }
            catch (Exception e) { Guard(e); }
        }
    }
}
