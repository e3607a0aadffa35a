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

    /// <summary>The back order itself is not cut, the front order is.</summary>
    internal bool Covers(ulong place) => !customRange
        || DrawOrder.Sorting(place) > DrawOrder.Sorting(DrawOrder.Place(backLayer, backOrder, 0))
        && DrawOrder.Sorting(place) <= DrawOrder.Sorting(DrawOrder.Place(frontLayer, frontOrder, 0));

    internal void Draw(QuadBatch batch)
    {
        batch.Begin(sprite!.Texture);
        batch.AddSprite(sprite, Transform.LocalToWorld, Geometry.White);
        batch.End();
    }
}

/// <summary>Draws everything below its object as one, at one place in the drawing order.</summary>
[Tracked]
public sealed class SortingGroup : Component
{
    public string sortingLayer = "Default";
    public int sortingOrder;
}
