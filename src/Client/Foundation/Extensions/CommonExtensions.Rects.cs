/*
 * Sizes and measures rectangles, in their own unscaled units except for GetWorldRect.
 */
namespace SlotGame;

using System.Numerics;
using Pelmora.Engine;

partial class CommonExtensions
{
    /// <summary>Makes the rectangle this large around its pivot, whatever its anchors.</summary>
    public static void SetSizeDelta(this RectTransform rect, Vector2 newSize) => rect.SetSize(newSize);

    public static float GetWidth(this RectTransform rect) => rect.Size.X;

    public static float GetHeight(this RectTransform rect) => rect.Size.Y;

    /// <summary>Fills the parent.</summary>
    public static void FullArea(this RectTransform rect)
    {
        rect.Pivot = new Vector2(0.5f);
        rect.Stretch();
    }

    public static Rect GetWorldRect(this RectTransform rect)
    {
        // Only the minimum corner is transformed and the size is multiplied by the scale, which
        // presumes a rectangle without rotation: 100 by 50 at scale 0.01 becomes 1 by 0.5.
        Vector3 corner = rect.TransformPoint(new Vector3(rect.Rect.Min, 0)), scale = rect.LossyScale;
        return new Rect(new Vector2(corner.X, corner.Y), rect.Size * new Vector2(scale.X, scale.Y));
    }
}
