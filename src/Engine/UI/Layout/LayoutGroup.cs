namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Places the active children of its object, and tells how large they need it to be.</summary>
public abstract class LayoutGroup : LayoutController
{
    /// <summary>Left, bottom, right, top.</summary>
    public Vector4 padding;
    public TextAlign childAlign;

    readonly List<RectTransform> children = [];

    /// <summary>How large the children make it, padding included.</summary>
    public virtual Vector2 PreferredSize => new(LayoutPass.Measure(RectTransform, 0, true).Preferred, LayoutPass.Measure(RectTransform, 1, true).Preferred);

    /// <summary>The children that take part, as they were when the layout began.</summary>
    private protected List<RectTransform> Children => children;

    /// <summary>Places the children now instead of at the end of the frame.</summary>
    public void Rebuild() => LayoutPass.Run(RectTransform);

    /// <summary>Places all children. Kinds that set them apart by axis do without it.</summary>
    protected abstract void Place();

    internal void FindChildren()
    {
        children.Clear();
        foreach (Transform child in Transform.Children)
            if (child is RectTransform rect && LayoutPass.TakesPart(rect))
                children.Add(rect);
    }

    internal IReadOnlyList<RectTransform> Taking => children;

    /// <summary>Whether it sets the children's size along this axis.</summary>
    internal virtual bool Controls(int axis) => false;

    /// <summary>Takes in what the children wish along an axis, in their order, and says what that makes of itself.</summary>
    internal virtual LayoutWish Gather(int axis, ReadOnlySpan<LayoutWish> wishes) => LayoutWish.Fixed(RectTransform.Size.Along(axis));

    internal virtual void Arrange(int axis)
    {
        if (axis == 1)
            Place();
    }

    internal override void Describe(ref LayoutMark mark)
    {
        mark.Add(new Vector2(padding.X, padding.Y));
        mark.Add(new Vector2(padding.Z, padding.W));
        mark.Add((ulong)childAlign);
    }

    /// <summary>Padding before the first child: left or top.</summary>
    private protected float Before(int axis) => axis == 0 ? padding.X : padding.W;

    /// <summary>Padding on both sides.</summary>
    private protected float Around(int axis) => axis == 0 ? padding.X + padding.Z : padding.Y + padding.W;

    /// <summary>Where something of that length begins when it is aligned as the children are.</summary>
    private protected float StartFor(int axis, float length)
    {
        float spare = RectTransform.Size.Along(axis) - length - Around(axis);
        return Before(axis) + spare * (axis == 0 ? childAlign.Across() : childAlign.Down());
    }

    /// <summary>Puts a child this far from the left or top edge, with a new size or the one it has.</summary>
    private protected static void Put(RectTransform child, int axis, float start, float? length = null)
    {
        float size = length ?? child.Size.Along(axis);
        Vector2 pivot = child.Pivot, position = child.AnchoredPosition;
        if (axis == 0)
        {
            child.AnchorMin = child.AnchorMin with { X = 0 };
            child.AnchorMax = child.AnchorMax with { X = 0 };
            child.SizeDelta = child.SizeDelta with { X = size };
            child.AnchoredPosition = position with { X = start + size * pivot.X };
        }
        else
        {
            child.AnchorMin = child.AnchorMin with { Y = 1 };
            child.AnchorMax = child.AnchorMax with { Y = 1 };
            child.SizeDelta = child.SizeDelta with { Y = size };
            child.AnchoredPosition = position with { Y = -(start + size * (1 - pivot.Y)) };
        }
    }
}

static class LayoutAxes
{
    /// <summary>The x for axis 0, the y for axis 1.</summary>
    public static float Along(this Vector2 value, int axis) => axis == 0 ? value.X : value.Y;
}
