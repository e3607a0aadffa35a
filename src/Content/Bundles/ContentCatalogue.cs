namespace Pelmora.Content;

using System.Reflection;

/// <summary>Finds bundles, so that no list has to know them.</summary>
static class ContentCatalogue
{
    /// <summary>Every bundle of the game.</summary>
    public static IReadOnlyList<ContentBundle> All { get; } = In(typeof(ContentCatalogue).Assembly);

    public static IReadOnlyList<ContentBundle> In(Assembly assembly) => [.. assembly.GetTypes()
        .Where(type => !type.ContainsGenericParameters)
        .SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly))
        .Where(field => field.FieldType.IsAssignableTo(typeof(ContentBundle)) || field.FieldType.IsAssignableTo(typeof(IEnumerable<ContentBundle>)))
        .SelectMany(field => field.GetValue(null) is ContentBundle one ? [one] : (IEnumerable<ContentBundle>)field.GetValue(null)!)
        .OrderBy(bundle => bundle.Name, StringComparer.Ordinal)];
}
