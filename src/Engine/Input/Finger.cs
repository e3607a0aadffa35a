/*
 * Turns the positions and hits of one finger into enter, exit, press, click and drag calls on
 * scene objects. Press settles who takes the press, the click and the drag, and Move and Release
 * work from those choices. Press and Move go through Hover first, so their handlers find the new
 * position in Event. That one object is handed to the handlers and changed in place, so a handler
 * that keeps it sees later values.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Follows one finger from object to object and tells each what it does there.</summary>
sealed class Finger(int id)
{
    /// <summary>How far a finger may wander before its press becomes a drag, in inches.</summary>
    const float DragInches = 0.07f;

    readonly List<SceneObject> under = [];
    readonly List<SceneObject> before = [];
    SceneObject? top;
    SceneObject? clicked;

    public PointerEvent Event { get; } = new() { PointerId = id };

    public void Press(Vector2 position, in PointerHit hit)
    {
        Event.PressPosition = position;
        Event.PressCamera = hit.Camera;
        Event.MayClick = true;
        Event.IsDragging = false;
        Event.Pressed = Event.Dragged = null;
        Hover(position, Vector2.Zero, hit);
        SceneObject? target = hit.Object;
        Event.Dragged = Pointers.FindTaker<IDrag>(target);
        clicked = Pointers.FindTaker<IPointerClick>(target);
        // Something that takes clicks but not presses still becomes the pressed object, which
        // BeginDrag compares with the dragged one.
        Event.Pressed = Pointers.FindTaker<IPointerDown>(target) ?? clicked;
        Pointers.Tell<IDragPossible, PointerEvent>(Event.Dragged, Event, static (handler, e) => handler.OnDragPossible(e));
        Pointers.Tell<IPointerDown, PointerEvent>(Event.Pressed, Event, static (handler, e) => handler.OnPointerDown(e));
    }

    public void Move(Vector2 position, Vector2 delta, in PointerHit hit)
    {
        Hover(position, delta, hit);
        if (!Event.Dragged.Exists() || delta == Vector2.Zero)
            return;
        if (!Event.IsDragging)
        {
            // Measured straight from where the press began, not along the path: at 96 dots per
            // inch a drag starts at 6.72 pixels. Once dragging, moving back doesn't stop it.
            if (Vector2.Distance(position, Event.PressPosition) < DragInches * Screen.Dpi)
                return;
            BeginDrag();
        }
        Pointers.Tell<IDrag, PointerEvent>(Event.Dragged, Event, static (handler, e) => handler.OnDrag(e));
    }

    /// <summary>Whoever takes the drag ends the press of another: a button in a list isn't clicked when the list was moved.</summary>
    void BeginDrag()
    {
        Event.IsDragging = true;
        Pointers.Tell<IDragBegin, PointerEvent>(Event.Dragged, Event, static (handler, e) => handler.OnDragBegin(e));
        // An object that takes both drag and click keeps its click, even after it was dragged.
        if (clicked != Event.Dragged)
            Event.MayClick = false;
        if (Event.Pressed != Event.Dragged)
            EndPress();
    }

    void EndPress()
    {
        Pointers.Tell<IPointerUp, PointerEvent>(Event.Pressed, Event, static (handler, e) => handler.OnPointerUp(e));
        Event.Pressed = null;
    }

    /// <param name="hit">What lies under the finger now; none when the touch was cancelled.</param>
    public void Release(PointerHit? hit)
    {
        EndPress();
        // The object hit now may differ from the pressed one, as long as both lead to the same
        // taker of clicks.
        if (Event.MayClick && clicked.Exists() && hit is { } now && Pointers.FindTaker<IPointerClick>(now.Object) == clicked)
            Pointers.Tell<IPointerClick, PointerEvent>(clicked, Event, static (handler, e) => handler.OnPointerClick(e));
        if (Event.IsDragging)
            Pointers.Tell<IDragEnd, PointerEvent>(Event.Dragged, Event, static (handler, e) => handler.OnDragEnd(e));
        Event.Dragged = null;
        Event.IsDragging = false;
    }

    /// <summary>Tells objects, with everything around them, that the finger came or went.</summary>
    public void Hover(Vector2 position, Vector2 delta, in PointerHit hit)
    {
        Event.Position = position;
        Event.Delta = delta;
        Event.Camera = hit.Camera;
        Event.WorldPosition = hit.WorldPosition;
        // A destroyed top counts as a change, so that the chain is built anew.
        if (hit.Object == top && top.Exists())
            return;
        top = hit.Object;
        before.Clear();
        before.AddRange(under);
        under.Clear();
        for (Transform? t = top.OrNull()?.Transform; t is not null; t = t.Parent)
            under.Add(t.SceneObject);
        // Objects in both chains hear nothing: between two buttons of one panel, the first gets
        // its exit, then the second its enter, and the panel neither.
        for (int i = 0; i < before.Count; i++)
            if (!under.Contains(before[i]))
                Pointers.Tell<IPointerExit, PointerEvent>(before[i], Event, static (handler, e) => handler.OnPointerExit(e));
        for (int i = 0; i < under.Count; i++)
            if (!before.Contains(under[i]))
                Pointers.Tell<IPointerEnter, PointerEvent>(under[i], Event, static (handler, e) => handler.OnPointerEnter(e));
    }

    /// <summary>
    /// An empty hit leaves no chain, so what was under the finger gets its exit.
    /// </summary>
    public void Leave() => Hover(Event.Position, Vector2.Zero, default);
}
