namespace Pelmora.DevTools;

using System.Reflection;
using Pelmora.Engine;

/// <summary>All scenes for developers.</summary>
public static class DeveloperScenes
{
    const BindingFlags Offered = BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly;

    static readonly Assembly own = typeof(DeveloperScenes).Assembly;

    /// <summary>Lazily, so that looking for one scene doesn't list those that come after it.</summary>
    static IEnumerable<DeveloperScene> All => own.GetTypes()
        .Where(type => !type.ContainsGenericParameters)
        .SelectMany(type => type.GetMembers(Offered))
        .SelectMany(ScenesIn);

    public static IEnumerable<string> Names => All.Select(scene => scene.Name).Order(StringComparer.Ordinal).Concat(TestScenes.Names).Concat(Showroom.Names);

    /// <summary>The template of the scene; null when there is none of that name.</summary>
    public static SceneObject? Find(string name) => Showroom.Find(name) ?? All.FirstOrDefault(scene => scene.Name == name)?.Build();

    static IEnumerable<DeveloperScene> ScenesIn(MemberInfo member) => member switch
    {
        FieldInfo field when HoldsScenes(field.FieldType) => AsList(field.GetValue(null)!),
        PropertyInfo property when HoldsScenes(property.PropertyType) => AsList(property.GetValue(null)!),
        _ => [],
    };

    static bool HoldsScenes(Type type) => type == typeof(DeveloperScene) || type.IsAssignableTo(typeof(IEnumerable<DeveloperScene>));

    static IEnumerable<DeveloperScene> AsList(object value) => value is DeveloperScene one ? [one] : (IEnumerable<DeveloperScene>)value;
}
