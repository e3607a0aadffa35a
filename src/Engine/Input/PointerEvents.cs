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

    /// <summary>Steps that the wheel turned in this frame.</summary>
    public float Wheel { get; internal set; }

    /// <summary>Cleared by whoever takes a drag over, so that the pressed button isn't clicked at the end.</summary>
    public bool MayClick { get; set; }
}

public interface IPointerEnter { void OnPointerEnter(PointerEvent e); }

public interface IPointerExit { void OnPointerExit(PointerEvent e); }

public interface IPointerDown { void OnPointerDown(PointerEvent e); }

public interface IPointerUp { void OnPointerUp(PointerEvent e); }

public interface IPointerClick { void OnPointerClick(PointerEvent e); }

/// <summary>Pressed where a drag of this object could begin; what still moves can stop here.</summary>
public interface IDragPossible { void OnDragPossible(PointerEvent e); }

public interface IDragBegin { void OnDragBegin(PointerEvent e); }

public interface IDrag { void OnDrag(PointerEvent e); }

public interface IDragEnd { void OnDragEnd(PointerEvent e); }

public interface IWheel { void OnWheel(PointerEvent e); }

/// <summary>Pressed by other means than a pointer.</summary>
public interface ISubmit { void OnSubmit(); }
