namespace Pelmora.Engine;

/// <summary>A shape that sprites with a <see cref="MaskInteraction"/> are cut by, within a range of the drawing order.</summary>
[Tracked]
public sealed class SpriteMask : Component
{
    public Sprite? sprite;

    /// <summary>Below this opacity the shape counts as open.</summary>
    public float alphaCutoff = 0.5f;

    /// <summary>Whether only drawings between the back and the front order are cut.</summary>
    public bool customRange;
    public string backLayer = "Default";
    public int backOrder;
    public string frontLayer = "Default";
    public int frontOrder;
}

/// <summary>Draws everything below its object as one, at one place in the drawing order.</summary>
[Tracked]
public sealed class SortingGroup : Component
{
    public string sortingLayer = "Default";
    public int sortingOrder;
}
