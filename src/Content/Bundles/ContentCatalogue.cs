namespace Pelmora.Content;

using System.Reflection;

/// <summary>Every bundle that this assembly can build.</summary>
static class ContentCatalogue
{
    public static IReadOnlyList<ContentBundle> All { get; } = [.. typeof(ContentCatalogue).Assembly.GetTypes()
        .Where(type => !type.ContainsGenericParameters)
        .SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly))
        .Where(field => field.FieldType.IsAssignableTo(typeof(ContentBundle)) || field.FieldType.IsAssignableTo(typeof(IEnumerable<ContentBundle>)))
        .SelectMany(field => field.GetValue(null) is ContentBundle one ? [one] : (IEnumerable<ContentBundle>)field.GetValue(null)!)
        .OrderBy(bundle => bundle.Name, StringComparer.Ordinal)];
}
