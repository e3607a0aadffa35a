namespace Pelmora.Content;

using System.Runtime.CompilerServices;
using Pelmora.Engine;

/// <summary>How a template says that it does without something on purpose. Whatever else it lacks fails its check or a journey.</summary>
public static class Omissions
{
    static readonly ConditionalWeakTable<Component, HashSet<string>> leftOut = new();
    static readonly ConditionalWeakTable<SceneObject, object?> unasked = new();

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

    /// <summary>Whether every machine gets this template from the kit, so that no scenario has to reach it.</summary>
    public static bool IsUnasked(SceneObject template) => unasked.TryGetValue(template, out _);

    internal static T CameUnasked<T>(this T template) where T : Component
    {
        unasked.Add(template.SceneObject, null);
        return template;
    }

    /// <param name="path">Such as "items[2].label", which both "items" and "label" stand for.</param>
    internal static bool IsLeftOut(Component owner, string path) =>
        leftOut.TryGetValue(owner, out HashSet<string>? fields) && (fields.Contains(path) || path.Split('.', '[').Any(fields.Contains));
}
