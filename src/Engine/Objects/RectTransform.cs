namespace Pelmora.Engine;

using System.Numerics;

/// <summary>
/// A rectangle of a user interface. Anchors tie its edges to fractions of the parent's rectangle, the pivot is the
/// point that its position means. Sizes are in the units of its canvas, which are pixels of the reference screen.
/// </summary>
public sealed class RectTransform : Transform
{
    [Authored] Vector2 anchorMin = new(0.5f);
    [Authored] Vector2 anchorMax = new(0.5f);
    [Authored] Vector2 pivot = new(0.5f);
    [Authored] Vector2 anchoredPosition;
    [Authored] Vector2 sizeDelta = new(100);
    [Authored] float depth;
    Vector2 size;
    Vector3 placed;
    bool rectDirty = true;

    /// <summary>Counts every change of the rectangle's size.</summary>
    public int SizeVersion { get; private set; }

    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }

    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>The pivot's distance from the anchors.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Set(ref anchoredPosition, value); }

    /// <summary>The size beyond that of the anchored part of the parent.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    /// <summary>The lower left corner's distance from its anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            Vector2 change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>The upper right corner's distance from its anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            Vector2 change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    public Vector2 Size
    {
        get
        {
            Place();
            return size;
        }
    }

    /// <summary>The rectangle in its own space, whose origin is the pivot.</summary>
    public Rect Rect => new(-pivot * Size, Size);

    public override Vector3 LocalPosition
    {
        get
        {
            Place();
            return placed;
        }
        set
        {
            Vector3 now = LocalPosition;
            depth = value.Z;
            anchoredPosition += new Vector2(value.X - now.X, value.Y - now.Y);
            MarkRectDirty();
        }
    }

    /// <summary>Anchors, offsets and pivot such that the rectangle always fills its parent.</summary>
    public RectTransform Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new Vector2(left, bottom);
        OffsetMax = new Vector2(-right, -top);
        return this;
    }

    /// <summary>Makes the rectangle this large, whatever its anchors, around its pivot.</summary>
    public void SetSize(Vector2 value) => SizeDelta = value - ParentSize * (anchorMax - anchorMin);

    public void SetWidth(float value) => SetSize(new Vector2(value, Size.Y));

    public void SetHeight(float value) => SetSize(new Vector2(Size.X, value));

    /// <summary>Moves the pivot within the rectangle without moving the rectangle.</summary>
    public void MovePivot(Vector2 value)
    {
        Vector2 shift = (value - pivot) * Size;
        Vector3 turned = Vector3.Transform(new Vector3(shift, 0) * LocalScale, LocalRotation);
        Pivot = value;
        AnchoredPosition += new Vector2(turned.X, turned.Y);
    }

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        Rect r = Rect;
        corners[0] = TransformPoint(new Vector3(r.XMin, r.YMin, 0));
        corners[1] = TransformPoint(new Vector3(r.XMin, r.YMax, 0));
        corners[2] = TransformPoint(new Vector3(r.XMax, r.YMax, 0));
        corners[3] = TransformPoint(new Vector3(r.XMax, r.YMin, 0));
    }

    Vector2 ParentSize => (Parent as RectTransform)?.Size ?? Vector2.Zero;

    Vector2 ParentPivot => (Parent as RectTransform)?.pivot ?? Vector2.Zero;

    void Place()
    {
        if (!rectDirty)
            return;
        rectDirty = false;
        Vector2 outer = ParentSize;
        Vector2 now = sizeDelta + outer * (anchorMax - anchorMin);
        if (now != size)
        {
            size = now;
            SizeVersion++;
        }
        Vector2 anchor = anchorMin + (anchorMax - anchorMin) * pivot;
        placed = new Vector3((anchor - ParentPivot) * outer + anchoredPosition, depth);
    }

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        MarkRectDirty();
    }

    void MarkRectDirty()
    {
        MarkWorldDirty();
        if (rectDirty)
            return;
        rectDirty = true;
        for (int i = 0; i < ChildCount; i++)
            (GetChild(i) as RectTransform)?.MarkRectDirty();
    }

    private protected override void MarkAllDirty()
    {
        rectDirty = true;
        base.MarkAllDirty();
    }
}
