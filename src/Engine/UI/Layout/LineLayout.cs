/*
 * Places children in a row or column, with separate rules along the line and across it. For each
 * axis Gather combines the children's wishes and keeps them together with their total, and Arrange
 * uses both to hand out lengths and positions. The two calls must follow each other for the same
 * axis, because the next Gather overwrites what was kept.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Places children one after the other.</summary>
public abstract class LineLayout : LayoutGroup
{
    public float spacing;

    /// <summary>Whether children get the size they prefer instead of keeping their own.</summary>
    public bool controlWidth;
    public bool controlHeight;

    /// <summary>Whether children share what room is left.</summary>
    public bool expandWidth;
    public bool expandHeight;
    /// <summary>
    /// Turns round only the order along the line; alignment stays the same.
    /// </summary>
    public bool reverse;

    /// <summary>
    /// Runs parallel to Children, index by index, for the axis gathered last.
    /// </summary>
    readonly List<LayoutWish> wishes = [];
    LayoutWish total;

    /// <summary>0 when the line runs to the right, 1 when it runs down.</summary>
    private protected abstract int Direction { get; }

    internal override bool Controls(int axis) => axis == 0 ? controlWidth : controlHeight;

    /// <summary>
    /// Arrange is overridden to work axis by axis, so nothing is left to do here.
    /// </summary>
    protected override void Place() { }

    internal override LayoutWish Gather(int axis, ReadOnlySpan<LayoutWish> children)
    {
        bool expand = axis == 0 ? expandWidth : expandHeight, isAlong = axis == Direction;
        float min = 0, preferred = 0, flexible = 0;
        wishes.Clear();
        foreach (LayoutWish child in children)
        {
            // Expanding gives a child at least one share; a larger share of its own is kept.
            LayoutWish wish = expand ? child with { Flexible = MathF.Max(1, child.Flexible) } : child;
            wishes.Add(wish);
            min = isAlong ? min + wish.Min + spacing : MathF.Max(min, wish.Min);
            preferred = isAlong ? preferred + wish.Preferred + spacing : MathF.Max(preferred, wish.Preferred);
            flexible = isAlong ? flexible + wish.Flexible : MathF.Max(flexible, wish.Flexible);
        }
        // The loop added a gap after each child, one more than lies between them. Three children
        // of 100 with gaps of 10 come to 330, less 10 is 320. Without children there is none to
        // take back.
        float gapTooMany = isAlong && children.Length > 0 ? spacing : 0;
        min += Around(axis) - gapTooMany;
        return total = new LayoutWish(min, MathF.Max(min, preferred + Around(axis) - gapTooMany), flexible);
    }

    internal override void Arrange(int axis)
    {
        if (axis == Direction)
            ArrangeAlong(axis);
        else
            ArrangeAcross(axis);
    }

    void ArrangeAcross(int axis)
    {
        float room = RectTransform.Size.Along(axis) - Around(axis);
        for (int i = 0; i < Children.Count; i++)
        {
            LayoutWish wish = wishes[i];
            if (Controls(axis))
            {
                // In a room of 200, a wish of 50 to 120 gets 120, or all 200 if it is flexible. In
                // a room of 30 it gets 50 and sticks out. The inner maximum keeps the upper bound
                // from falling below the lower, which Clamp rejects.
                float length = Math.Clamp(room, wish.Min, MathF.Max(wish.Min, wish.Flexible > 0 ? room : wish.Preferred));
                Put(Children[i], axis, StartFor(axis, length), length);
            }
            else
            {
                Put(Children[i], axis, StartFor(axis, Children[i].Size.Along(axis)));
            }
        }
    }

    void ArrangeAlong(int axis)
    {
        float size = RectTransform.Size.Along(axis), spare = size - total.Preferred;
        float at = Before(axis), perShare = 0;
        // At size 400 and a preferred 320, shares of 1, 1 and 2 divide the spare 80 into 20, 20
        // and 40. Without shares the whole line is aligned instead.
        if (spare > 0 && total.Flexible > 0)
            perShare = spare / total.Flexible;
        else if (spare > 0)
            at = StartFor(axis, total.Preferred - Around(axis));
        // Too little room shrinks each child by the same part of its way to the minimum: size 245
        // between 170 and 320 gives 0.5. Below the minimum it stays 0 and the line overflows.
        float squeeze = total.Preferred > total.Min ? Math.Clamp((size - total.Min) / (total.Preferred - total.Min), 0, 1) : 1;
        float align = axis == 0 ? childAlign.Across() : childAlign.Down();
        for (int n = 0; n < Children.Count; n++)
        {
            int i = reverse ? Children.Count - 1 - n : n;
            LayoutWish wish = wishes[i];
            float length = wish.Min + (wish.Preferred - wish.Min) * squeeze + wish.Flexible * perShare;
            if (Controls(axis))
                Put(Children[i], axis, at, length);
            else
                Put(Children[i], axis, at + (length - Children[i].Size.Along(axis)) * align);
            at += length + spacing;
        }
    }

    internal override void Describe(ref LayoutMark mark)
    {
        base.Describe(ref mark);
        mark.Add(spacing);
        // One bit per switch, so that different combinations give different numbers.
        mark.Add((controlWidth ? 1ul : 0) | (controlHeight ? 2ul : 0) | (expandWidth ? 4ul : 0) | (expandHeight ? 8ul : 0) | (reverse ? 16ul : 0));
    }
}

/// <summary>Children from left to right.</summary>
public class HorizontalLayout : LineLayout
{
    private protected override int Direction => 0;
}

/// <summary>Children from top to bottom.</summary>
public class VerticalLayout : LineLayout
{
    private protected override int Direction => 1;
}
