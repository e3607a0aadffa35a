namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Cuts everything below its object at the edges of its rectangle; nested ones cut at both. Touches end there too.</summary>
[NeedsRectTransform, Tracked]
public sealed class ClipRect : Component
{
    /// <summary>How far inside the rectangle the cut lies: left, bottom, right, top.</summary>
    public Vector4 padding;

    /// <summary>What stays visible, in the space of the object.</summary>
    public Rect Area
    {
        get
        {
            Rect whole = RectTransform.Rect;
            return Rect.FromEdges(whole.XMin + padding.X, whole.YMin + padding.Y,
                MathF.Max(whole.XMin + padding.X, whole.XMax - padding.Z), MathF.Max(whole.YMin + padding.Y, whole.YMax - padding.W));
        }
    }
}
