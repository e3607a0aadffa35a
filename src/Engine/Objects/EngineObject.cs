namespace Pelmora.Engine;

using System.Diagnostics.CodeAnalysis;

/// <summary>Anything the engine can destroy: scene objects, components and assets.</summary>
public abstract class EngineObject
{
    static int lastId;

    /// <summary>Unique among all objects of the process, and never given out twice.</summary>
    public int InstanceId { get; } = Interlocked.Increment(ref lastId);

    public virtual string Name { get; set; } = "";

    public bool IsDestroyed { get; internal set; }

    public override string ToString() => $"{Name} ({GetType().Name})";
}

/// <summary>The one way to ask whether something is still there: a destroyed object counts as missing.</summary>
public static class Existence
{
    public static bool Exists<T>([NotNullWhen(true)] this T? candidate) where T : class =>
        candidate is not null && candidate is not EngineObject { IsDestroyed: true };

    /// <summary>The object itself, or null once it is destroyed: <c>label.OrNull()?.Show()</c>.</summary>
    public static T? OrNull<T>(this T? candidate) where T : class => candidate.Exists() ? candidate : null;
}
