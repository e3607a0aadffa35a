/*
 * Holds two rules for the size of a rectangle. ContentFitter only tells which axes follow the
 * content, while AspectFitter sets sizes itself, called for one axis at a time. Both add their
 * settings to a LayoutMark in Describe.
 */
namespace Pelmora.Engine;

using System.Numerics;

public enum FitMode
{
    Unconstrained,
    Preferred,
}

/// <summary>Makes its rectangle as large as what it shows: a text, a picture, or the children of a layout.</summary>
public sealed class ContentFitter : LayoutController
{
    public FitMode horizontal;
    public FitMode vertical;

    internal bool Fits(int axis) => (axis == 0 ? horizontal : vertical) == FitMode.Preferred;

    /// <summary>
    /// One bit for each axis, which is enough while FitMode has two values: Preferred across and
    /// Unconstrained down give 2.
    /// </summary>
    internal override void Describe(ref LayoutMark mark) => mark.Add((ulong)horizontal << 1 | (ulong)vertical);
}

public enum AspectMode
{
    None,
    WidthControlsHeight,
    HeightControlsWidth,
    FitInParent,
    EnvelopeParent,
}

/// <summary>Keeps the width and height of its rectangle in proportion.</summary>
public sealed class AspectFitter : LayoutController
{
    public AspectMode mode;

    /// <summary>Width over height.</summary>
    public float ratio = 1;

    internal void Fit(int axis)
    {
        RectTransform rect = RectTransform;
        if (ratio <= 0 || !float.IsFinite(ratio))
            return;
        if (axis == 1 && mode == AspectMode.WidthControlsHeight)
            rect.SetHeight(rect.Size.X / ratio);
        else if (axis == 0 && mode == AspectMode.HeightControlsWidth)
            rect.SetWidth(rect.Size.Y * ratio);
        else if (axis == 0 && mode is AspectMode.FitInParent or AspectMode.EnvelopeParent && rect.Parent is RectTransform parent)
            Fill(rect, parent.Size);
    }

    void Fill(RectTransform rect, Vector2 room)
    {
        // Fitting takes the side that runs out first, enveloping the other. In a room of 400 by
        // 300 with ratio 2, fitting gives 400 by 200, enveloping 600 by 300.
        bool byWidth = room.X / ratio <= room.Y == (mode == AspectMode.FitInParent);
        rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f);
        // Centres the rectangle whatever its pivot: with pivot 0 and width 400 it moves by -200.
        rect.AnchoredPosition = (rect.Pivot - new Vector2(0.5f)) * (byWidth ? new Vector2(room.X, room.X / ratio) : new Vector2(room.Y * ratio, room.Y));
        rect.SizeDelta = byWidth ? new Vector2(room.X, room.X / ratio) : new Vector2(room.Y * ratio, room.Y);
    }

    internal override void Describe(ref LayoutMark mark)
    {
        mark.Add((ulong)mode);
        mark.Add(ratio);
        // Relies on the two modes that go by the parent being the last in AspectMode.
        if (mode >= AspectMode.FitInParent && Transform.Parent is RectTransform parent)
            mark.Add(parent.Size);
    }
}
