/*
 * Converts the size of the reference transform to a width at a height of 720 and, when that width
 * changes, applies its share of the way from low to high to both item lists.
 */
namespace Keltro.Popup;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Widens parts of a view as the screen gets wider.</summary>
public class WidthChangeFallback : Component
{
    const float ReferenceHeight = 720;

    public RectTransform referenceTransform;
    public float referenceWidthLow = 1280;
    public float referenceWidthHigh = 1560;
    public List<WidthChangeFallBackItem> items1 = [];
    public List<WidthChangeFallBackItem> items2 = [];

    float prevWidth;

    protected override void Update()
    {
        Vector2 size = referenceTransform.Size;
        // Guards the division below.
        if (size.Y <= 0)
            return;
        // With the default widths, 1920x1080 gives 1280 and a share of 0, 2340x1080 gives 1560 and
        // a share of 1. 1024x768 would give 960 and is raised to 1280, so the share doesn't fall
        // below 0.
        float width = MathF.Max(MathF.Ceiling(size.X * ReferenceHeight / size.Y), referenceWidthLow);
        if (width == prevWidth)
            return;
        prevWidth = width;
        float span = referenceWidthHigh - referenceWidthLow;
        float share = span == 0 ? 0 : (width - referenceWidthLow) / span;
        foreach (WidthChangeFallBackItem item in items1.Concat(items2))
            item.Apply(share);
    }
}
