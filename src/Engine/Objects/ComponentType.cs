namespace Pelmora.Engine;

using System.Collections.Concurrent;
using System.Reflection;

[Flags]
enum Callbacks
{
    None = 0,
    Start = 1,
    Update = 2,
    LateUpdate = 4,
    ApplicationPause = 8,
    ApplicationFocus = 16,
    ApplicationQuit = 32,
}

/// <summary>What the engine knows about a component class: which callbacks it overrides, so that the others cost nothing.</summary>
sealed class ComponentType
{
    static readonly ConcurrentDictionary<Type, ComponentType> known = new();

    public Callbacks Callbacks { get; }
    public bool NeedsRect { get; }
    public AuthoredFields Fields { get; }

    /// <summary>The tracked kind that the class belongs to, if any.</summary>
    public Type? TrackedAs { get; }

    ComponentType(Type type)
    {
        Fields = AuthoredFields.Of(type);
        for (Type? t = type; t is not null && TrackedAs is null; t = t.BaseType)
            if (t.IsDefined(typeof(TrackedAttribute), false))
                TrackedAs = t;
        NeedsRect = type.IsDefined(typeof(NeedsRectTransformAttribute), true);
        Callbacks = Flag(type, nameof(Component.Start), Callbacks.Start)
            | Flag(type, nameof(Component.Update), Callbacks.Update)
            | Flag(type, nameof(Component.LateUpdate), Callbacks.LateUpdate)
            | Flag(type, nameof(Component.OnApplicationPause), Callbacks.ApplicationPause)
            | Flag(type, nameof(Component.OnApplicationFocus), Callbacks.ApplicationFocus)
            | Flag(type, nameof(Component.OnApplicationQuit), Callbacks.ApplicationQuit);
    }

    public static ComponentType Of(Type type) => known.GetOrAdd(type, static t => new ComponentType(t));

    public bool Has(Callbacks callback) => (Callbacks & callback) != 0;

    static Callbacks Flag(Type type, string method, Callbacks callback)
    {
        for (Type? t = type; t is not null && t != typeof(Component); t = t.BaseType)
            foreach (MemberInfo member in t.GetMember(method, MemberTypes.Method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (((MethodInfo)member).GetBaseDefinition().DeclaringType == typeof(Component))
                    return callback;
        return Callbacks.None;
    }
}

/// <summary>Components of a user interface lie in a rectangle; adding one gives its object a <see cref="RectTransform"/>.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NeedsRectTransformAttribute : Attribute;
