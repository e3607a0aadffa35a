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

    readonly Type type;

    public Callbacks Callbacks { get; }
    public bool NeedsRect { get; }
    public AuthoredFields Fields { get; }

    ComponentType(Type type)
    {
        this.type = type;
        Fields = AuthoredFields.Of(type);
        NeedsRect = type.IsDefined(typeof(NeedsRectTransformAttribute), true);
        Callbacks = Flag(nameof(Component.Start), Callbacks.Start)
            | Flag(nameof(Component.Update), Callbacks.Update)
            | Flag(nameof(Component.LateUpdate), Callbacks.LateUpdate)
            | Flag(nameof(Component.OnApplicationPause), Callbacks.ApplicationPause)
            | Flag(nameof(Component.OnApplicationFocus), Callbacks.ApplicationFocus)
            | Flag(nameof(Component.OnApplicationQuit), Callbacks.ApplicationQuit);
    }

    public static ComponentType Of(Type type) => known.GetOrAdd(type, static t => new ComponentType(t));

    public bool Has(Callbacks callback) => (Callbacks & callback) != 0;

    Callbacks Flag(string method, Callbacks callback)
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
