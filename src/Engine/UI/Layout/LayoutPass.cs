/*
 * Runs the two layout passes, one per axis, and computes the mark by which LayoutSystem tells
 * whether they are needed. Measure and Gather call each other down the tree and return wishes
 * upwards; Arrange then walks down the same groups and hands out places. Gather refreshes each
 * group's child list, which Arrange reads, so an axis must be measured before it is arranged.
 */
namespace Pelmora.Engine;

using System.Buffers;
using System.Numerics;

/// <summary>
/// Carries out the layout of one rectangle and all groups directly inside each other below it. Sizes are found from the
/// inside out, places from the outside in; widths first, since the height of a text follows from its width.
/// </summary>
static class LayoutPass
{
    public static void Run(RectTransform root)
    {
        for (int axis = 0; axis < 2; axis++)
        {
            // Nothing controls the root here, so its own ContentFitter may set its length before
            // the children are placed.
            Measure(root, axis, false);
            Arrange(root, axis);
        }
    }

    /// <summary>
    /// Only an enabled element can take a child out; a disabled one is ignored.
    /// </summary>
    public static bool TakesPart(RectTransform child) =>
        child.SceneObject.ActiveSelf && child.SceneObject.GetComponent<LayoutElement>() is not { Enabled: true, ignoreLayout: true };

    /// <summary>How long the rectangle wants to be. It also gets that length when it fits itself and nobody else controls it.</summary>
    public static LayoutWish Measure(RectTransform rect, int axis, bool isControlled)
    {
        SceneObject node = rect.SceneObject;
        LayoutWish wish = default;
        bool isGroup = false;
        LayoutElement? element = null;
        ContentFitter? fitter = null;
        AspectFitter? aspect = null;
        for (int i = 1; i < node.Components.Count; i++)
        {
            if (!node.Components[i].Enabled)
                continue;
            switch (node.Components[i])
            {
                case LayoutGroup group:
                    wish = Gather(group, axis);
                    isGroup = true;
                    break;
                // A group's wish wins over a graphic's, whichever comes first among the
                // components. The minimum of 0 lets a graphic be squeezed below its preferred
                // size.
                case Graphic graphic when !isGroup: wish = new LayoutWish(0, graphic.PreferredSize.Along(axis), 0); break;
                case LayoutElement found: element = found; break;
                case ContentFitter found: fitter = found; break;
                case AspectFitter found: aspect = found; break;
            }
        }
        // Applied after the loop, so the order of components doesn't matter and the fitter below
        // uses the overridden length.
        if (element is not null)
            wish = Override(wish, element, axis);
        if (!isControlled && fitter?.Fits(axis) == true)
            SetLength(rect, axis, wish.Preferred);
        // Comes after the fitter, which may just have changed the length. The wish returned stays
        // as it was.
        aspect?.Fit(axis);
        return wish;
    }

    static LayoutWish Gather(LayoutGroup group, int axis)
    {
        group.FindChildren();
        IReadOnlyList<RectTransform> children = group.Taking;
        // The rented array may be longer than asked for and hold old values, hence the slice
        // handed to the group below.
        LayoutWish[] wishes = ArrayPool<LayoutWish>.Shared.Rent(Math.Max(1, children.Count));
        bool controls = group.Controls(axis);
        for (int i = 0; i < children.Count; i++)
        {
            // Children that keep their own size are measured too: this fills the lists of nested
            // groups and lets a fitter set the size that the next line reads.
            LayoutWish wish = Measure(children[i], axis, controls);
            wishes[i] = controls ? wish : LayoutWish.Fixed(children[i].Size.Along(axis));
        }
        LayoutWish total = group.Gather(axis, wishes.AsSpan(0, children.Count));
        ArrayPool<LayoutWish>.Shared.Return(wishes);
        return total;
    }

    static void Arrange(RectTransform rect, int axis)
    {
        if (rect.SceneObject.GetComponent<LayoutGroup>() is not { Enabled: true } group)
            return;
        // The group goes first, because nested groups divide the size it gives them. The walk ends
        // at a child without an enabled group.
        group.Arrange(axis);
        for (int i = 0; i < group.Taking.Count; i++)
            Arrange(group.Taking[i], axis);
    }

    static LayoutWish Override(LayoutWish own, LayoutElement element, int axis)
    {
        float min = element.minSize.Along(axis), preferred = element.preferredSize.Along(axis), flexible = element.flexibleSize.Along(axis);
        // 0 is a real setting, only negative values fall back. A wish of 0 to 120 with a minimum
        // of 150 and no preferred size becomes 150 to 150, as preferred never lies below the
        // minimum.
        min = min >= 0 ? min : own.Min;
        return new LayoutWish(min, MathF.Max(min, preferred >= 0 ? preferred : own.Preferred), flexible >= 0 ? flexible : own.Flexible);
    }

    static void SetLength(RectTransform rect, int axis, float length)
    {
        if (axis == 0)
            rect.SetWidth(length);
        else
            rect.SetHeight(length);
    }

    /// <summary>One number for everything that the layout from here on follows from.</summary>
    public static ulong Mark(RectTransform root)
    {
        LayoutMark mark = default;
        Describe(root, ref mark);
        // The lowest bit keeps the mark from being 0, which in Settled asks for a new layout.
        return mark.Value | 1;
    }

    static void Describe(RectTransform rect, ref LayoutMark mark)
    {
        SceneObject node = rect.SceneObject;
        // Ids enter in child order, so swapping two otherwise equal children changes the mark.
        mark.Add((ulong)node.InstanceId);
        mark.Add(rect.Size);
        bool isGroup = false;
        for (int i = 1; i < node.Components.Count; i++)
        {
            Component component = node.Components[i];
            if (!component.Enabled)
                continue;
            if (component is Graphic graphic)
            {
                // Nothing else of the graphic's content enters, so a new wish has to show in this
                // number to cause a layout.
                mark.Add((ulong)graphic.WishVersion);
            }
            else if (component is LayoutElement element)
            {
                mark.Add(element.ignoreLayout ? 2u : 1u);
                mark.Add(element.minSize);
                mark.Add(element.preferredSize);
                mark.Add(element.flexibleSize);
            }
            else if (component is LayoutController controller)
            {
                controller.Describe(ref mark);
                isGroup |= controller is LayoutGroup;
            }
        }
        if (!isGroup)
            return;
        // Goes no deeper than groups reach, as in Measure. Children that ignore the layout enter
        // too, so the mark can change without anything being moved.
        for (int i = 0; i < rect.ChildCount; i++)
            if (rect.GetChild(i) is RectTransform child && child.SceneObject.ActiveSelf)
                Describe(child, ref mark);
    }
}
