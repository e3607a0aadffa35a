namespace Pelmora.Content;

using System.Runtime.CompilerServices;
using Pelmora.Engine;

/// <summary>How a template says that it does without something on purpose. Whatever else it lacks fails its check or a journey.</summary>
public static class Omissions
{
    static readonly ConditionalWeakTable<Component, HashSet<string>> leftOut = new();

    /// <summary>These fields stay open; where the code needs something in them, it gets what can't be seen or heard.</summary>
    /// <param name="fields">By their <c>nameof</c>. That of a list or record holds for all that is open in it.</param>
    public static T LeaveOut<T>(this T part, params ReadOnlySpan<string> fields) where T : Component
    {
        foreach (string field in fields)
            leftOut.GetOrCreateValue(part).Add(field);
        return part;
    }

    /// <summary>Code may ask in vain for these triggers, animations or symbol looks, here and below; on a machine also for these popups.</summary>
    public static T MayLack<T>(this T part, params ReadOnlySpan<string> names) where T : Component
    {
        MeantMisses meant = part.GetComponent<MeantMisses>() ?? part.Add<MeantMisses>();
        meant.names = [.. meant.names, .. names];
        return part;
    }

    /// <param name="path">Such as "items[2].label", which both "items" and "label" stand for.</param>
    internal static bool IsLeftOut(Component owner, string path) =>
        leftOut.TryGetValue(owner, out HashSet<string>? fields) && (fields.Contains(path) || path.Split('.', '[').Any(fields.Contains));
}
