namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Places the active children of its object, and tells how large they need it to be.</summary>
[NeedsRectTransform, Tracked]
public abstract class LayoutGroup : Component
{
    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 padding;
    public TextAlign childAlign;

    public virtual Vector2 PreferredSize => Vector2.Zero;

    /// <summary>Places the children now instead of at the end of the frame.</summary>
    public void Rebuild() => Place();

    protected abstract void Place();
}

public abstract class LineLayout : LayoutGroup
{
    public float spacing;

    /// <summary>Whether children get the size they prefer instead of keeping their own.</summary>
    public bool controlWidth;
    public bool controlHeight;

    /// <summary>Whether children share what room is left.</summary>
    public bool expandWidth;
    public bool expandHeight;
    public bool reverse;
}

public enum GridConstraint
{
    Flexible,
    FixedColumns,
    FixedRows,
}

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

public enum FitMode
{
    Unconstrained,
    Preferred,
}

public enum AspectMode
{
    None,
    WidthControlsHeight,
    HeightControlsWidth,
    FitInParent,
    EnvelopeParent,
}
