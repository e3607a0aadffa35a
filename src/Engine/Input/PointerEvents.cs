namespace Pelmora.Engine;

using System.Numerics;

/// <summary>What a pointer does to an object, passed to every handler.</summary>
public sealed class PointerEvent
{
    /// <summary>The finger; 0 is the mouse.</summary>
    public int PointerId { get; internal set; }

    public MouseButton Button { get; internal set; }

    /// <summary>Pixels from the lower left.</summary>
    public Vector2 Position { get; internal set; }

    public Vector2 Delta { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>The camera that drew what was hit when the finger went down.</summary>
    public Camera? PressCamera { get; internal set; }

    public Camera? Camera { get; internal set; }

    /// <summary>Where the pointer meets the plane of what it hit.</summary>
    public Vector3 WorldPosition { get; internal set; }

    /// <summary>The object that took the press.</summary>
    public SceneObject? Pressed { get; set; }

    /// <summary>The object that takes the drag. Setting it to none ends the drag for its handlers.</summary>
    public SceneObject? Dragged { get; set; }

    public bool IsDragging { get; internal set; }

    /// <summary>Cleared by whoever takes a drag over, so that the pressed button isn't clicked at the end.</summary>
    public bool MayClick { get; set; }
}

public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }

public interface IPointerExit { void OnPointerExit(PointerEvent e); }

public interface IPointerDown { void OnPointerDown(PointerEvent e); }

public interface IPointerUp { void OnPointerUp(PointerEvent e); }

public interface IPointerClick { void OnPointerClick(PointerEvent e); }

public interface IDragBegin { void OnDragBegin(PointerEvent e); }

public interface IDrag { void OnDrag(PointerEvent e); }

public interface IDragEnd { void OnDragEnd(PointerEvent e); }

/// <summary>Pressed by other means than a pointer.</summary>
public interface ISubmit { void OnSubmit(); }

/// <summary>One thing under a point.</summary>
public readonly record struct PointerHit(SceneObject Object, Camera? Camera, Vector3 WorldPosition);

/// <summary>Finds what lies under the pointers and tells it what they do.</summary>
public static partial class Pointers
{
    /// <summary>Everything at a place in pixels, topmost first: by camera, sorting and hierarchy.</summary>
    public static int HitsAt(Vector2 pixel, List<PointerHit> hits)
    {
        hits.Clear();
        FindHits(pixel, hits);
        return hits.Count;
    }

    /// <summary>Whether a user interface lies under that finger.</summary>
    public static bool IsOverInterface(int pointerId = 0) => Input.Touches.Any(t => t.Id == pointerId && HitsAt(t.Position, []) > 0);

    /// <summary>Calls the handlers of this kind on the object, or on its nearest parent that has some; returns who took it.</summary>
    public static SceneObject? Deliver<T>(SceneObject? target, Action<T> call) where T : class
    {
        for (Transform? t = target.OrNull()?.Transform; t is not null; t = t.Parent)
        {
            bool taken = false;
            foreach (Component component in t.SceneObject.Components.ToArray())
            {
                if (component is not T handler || !component.IsActiveAndEnabled)
                    continue;
                taken = true;
                try { call(handler); }
                catch (Exception e) { Log.Exception(e, component, typeof(T).Name); }
            }
            if (taken)
                return t.SceneObject;
        }
        return null;
    }

    static partial void FindHits(Vector2 pixel, List<PointerHit> hits);
}
