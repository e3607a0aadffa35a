namespace Pelmora.Content;

using System.Reflection;

/// <summary>Finds bundles, so that no list has to know them.</summary>
static class ContentCatalogue
{
    /// <summary>Every bundle of the game.</summary>
    public static IReadOnlyList<ContentBundle> All { get; } = In(typeof(ContentCatalogue).Assembly);

    public static IReadOnlyList<ContentBundle> In(Assembly assembly) =>
        [.. Declared<ContentBundle>(assembly).OrderBy(bundle => bundle.Name, StringComparer.Ordinal)];

    /// <summary>What public static fields hold of a kind, one by one or in lists.</summary>
    public static IEnumerable<T> Declared<T>(Assembly assembly) => assembly.GetTypes()
        .Where(type => !type.ContainsGenericParameters)
        .SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly))
        .Where(field => field.FieldType.IsAssignableTo(typeof(T)) || field.FieldType.IsAssignableTo(typeof(IEnumerable<T>)))
        .SelectMany(field => field.GetValue(null) is T one ? [one] : (IEnumerable<T>)field.GetValue(null)!);
}
