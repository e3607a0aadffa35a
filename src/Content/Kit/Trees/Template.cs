namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>
/// The beginning of a template. What follows is made with the operations of this folder, which every component has: those that
/// make something put it below the component and return it, the others return the component itself.
/// </summary>
public static class Template
{
    /// <summary>Part of a user interface, as large as what it is put into.</summary>
    /// <param name="name">The component's by default.</param>
    public static T Ui<T>(string? name = null) where T : Component, new()
    {
        T root = SceneObject.Blueprint(name ?? typeof(T).Name, true).AddComponent<T>();
        root.RectTransform.Stretch();
        return root;
    }

    /// <summary>Part of a user interface with a size of its own, such as an item of a list.</summary>
    public static T Ui<T>(float width, float height, string? name = null) where T : Component, new()
    {
        T root = SceneObject.Blueprint(name ?? typeof(T).Name, true).AddComponent<T>();
        root.RectTransform.SizeDelta = new(width, height);
        return root;
    }

    /// <summary>Something that stands in the world.</summary>
    public static T World<T>(string? name = null) where T : Component, new() =>
        SceneObject.Blueprint(name ?? typeof(T).Name).AddComponent<T>();

    /// <summary>Puts a finished template into the bundle under its own name.</summary>
    public static void Add(this BundleBuild build, Component template)
    {
        build.Gaps.AddRange(AutoWire.Complete(template.SceneObject));
        SoundParts.KeepHeard(template);
        build.Add(template.Name, template.SceneObject);
    }
}
