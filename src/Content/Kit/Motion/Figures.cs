namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>A figure of parts, with animations that code plays by their names.</summary>
/// <param name="parts">What it is made of: sprites below one object, which stay with the figure.</param>
public sealed class Figure(string name, Component parts)
{
    readonly SkeletonData data = new() { Name = name, parts = parts.SceneObject };

    /// <summary>An animation; what it calls reaches code as an event of that name.</summary>
    public Figure Moves(params ReadOnlySpan<Clip> clips)
    {
        foreach (Clip clip in clips)
            data.animations.Add(Animating.MakeClip(parts, clip));
        return this;
    }

    /// <summary>Parts that only show with this skin.</summary>
    public Figure Wears(string skin, params ReadOnlySpan<Component> worn)
    {
        SkeletonSkin made = new() { name = skin };
        foreach (Component part in worn)
            made.parts.Add(part.Name);
        data.skins.Add(made);
        return this;
    }

    /// <summary>Puts the figure somewhere, where it plays its first animation until told otherwise.</summary>
    public SkeletonPlayback PutInto(Component parent, int order = 0)
    {
        SkeletonPlayback figure = parent.Transform is RectTransform ? parent.Child<SkeletonGraphic>(data.Name) : parent.Child<SkeletonAnimation>(data.Name);
        if (figure is SkeletonAnimation drawn)
            drawn.sortingOrder = order;
        (figure.data, figure.initialAnimation) = (data, data.animations.FirstOrDefault()?.Name ?? "");
        return figure;
    }
}
