namespace Keltro.Popup;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Holds the handle of a scroll bar at one share of its way, however long the list is.</summary>
public class FixedScrollbarSize : Component
{
    public float fixedSize = 0.2f;
    public Slider? scrollbar;

    protected override void Update()
    {
        if (!scrollbar.Exists() || scrollbar.handle.OrNull() is not { } handle)
            return;
        Vector2 way = scrollbar.RectTransform.Size;
        bool isUpright = way.Y > way.X;
        Vector2 size = isUpright ? handle.Size with { Y = way.Y * fixedSize } : handle.Size with { X = way.X * fixedSize };
        if (handle.Size != size)
            handle.SetSize(size);
    }
}
