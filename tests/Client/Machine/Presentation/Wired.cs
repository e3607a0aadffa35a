namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.AssetBundle;

/// <summary>Templates for tests that only care for what a class does with its parts, not for how these look.</summary>
static class Wired
{
    /// <summary>A template of the component with something in every place that refers to an object.</summary>
    public static T Template<T>(string name, Action<T>? author = null) where T : Component, new()
    {
        SceneObject template = SceneObject.Blueprint(name, rect: true);
        T component = template.AddComponent<T>();
        author?.Invoke(component);
        Fill(component, template.Transform);
        return component;
    }

    /// <summary>The templates as they come from the server.</summary>
    public static AssetBundle Bundle(params Component[] templates)
    {
        AuthoredTypes.Register(typeof(AssetBundle).Assembly);
        BundleWriter writer = new("test", default);
        foreach (Component template in templates)
            writer.Add($"templates/{template.Name}", template.SceneObject);
        return new AssetBundle("test", default, BundleFile.Open(writer.ToArray())!);
    }

    /// <summary>Puts something into every open place of a component or one of its records.</summary>
    public static void Fill(object holder, Transform parent)
    {
        foreach (AuthoredField field in AuthoredFields.Of(holder.GetType()).All)
        {
            object? value = field.Info.GetValue(holder);
            if (field.Shape.Kind == ValueKind.Record && value is not (null or BoundEventBase))
                Fill(value, parent);
            else if (field.Shape.Kind == ValueKind.Link && value is null)
                field.Info.SetValue(holder, Make(field.Info.FieldType, field.Name, parent));
        }
    }

    /// <summary>Something for a place of that type; pictures and sounds stay open.</summary>
    public static object? Make(Type type, string name, Transform parent)
    {
        if (type.IsSubclassOf(typeof(Asset)))
            return null;
        SceneObject made = new(name, parent, rect: true);
        return type == typeof(SceneObject) ? made : type.IsAssignableFrom(typeof(RectTransform)) ? made.Transform : made.AddComponent(type);
    }
}
