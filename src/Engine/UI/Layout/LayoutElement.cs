namespace Pelmora.Engine;

using System.Numerics;

/// <summary>What a layout should know about one child.</summary>
[NeedsRectTransform]
public sealed class LayoutElement : Component
{
    public bool ignoreLayout;

    /// <summary>Below 0 the child's own wish counts.</summary>
    public Vector2 minSize = new(-1);
    public Vector2 preferredSize = new(-1);

    /// <summary>The share of room left over that the child takes.</summary>
    public Vector2 flexibleSize = new(-1);
}

/// <summary>How long something wants to be along one axis.</summary>
readonly record struct LayoutWish(float Min, float Preferred, float Flexible)
{
    public static LayoutWish Fixed(float size) => new(size, size, 0);
}
