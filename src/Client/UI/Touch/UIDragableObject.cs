namespace Nibo.UI;

using global::System.Collections;
using global::System.Numerics;
using Pelmora.Engine;

/// <summary>Lets the player drag an object of the interface around.</summary>
[NeedsRectTransform]
public sealed class UIDragableObject : Component, IPointerDown, IDragBegin, IDrag, IDragEnd
{
    public BoundEvent OnDragStart = new();
    public BoundEvent OnDragMove = new();
    public BoundEvent OnDragEnd = new();

    /// <summary>Whose camera shows the object. Without one it stays where it is.</summary>
    public Canvas? rootCanvas;

    /// <summary>In whose space the pointer is measured.</summary>
    public RectTransform? parentRect;

    /// <summary>Takes the canvas that the object lies in.</summary>
    public bool autoFindCanvasWhenStart;

    /// <summary>Holds still while more than one finger touches the screen.</summary>
    public bool singleTouchOnly;

    /// <summary>Follows the finger softly.</summary>
    public bool useSmooth;
    public float smoothTime = 0.05f;

    bool draging;
    Vector2 vel;
    Vector2 diffPos;
    Routine? routine;

    /// <summary>The player can't move it.</summary>
    public bool Lock { get; set; }

    public bool CanDrag => rootCanvas.Exists() && !Lock;

    public void SetRootCanvas(Canvas? canvas) => rootCanvas = canvas;

    public void SetParent(RectTransform? rect) => parentRect = rect;

    /// <summary>Lets go without a word.</summary>
    public void StopDrag()
    {
        StopRoutine(routine);
        draging = false;
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (CanDrag && FindPointer() is { } pointer)
            diffPos = pointer - RectTransform.AnchoredPosition;
    }

    void IDragBegin.OnDragBegin(PointerEvent e)
    {
        if (!CanDrag)
            return;
        draging = true;
        vel = Vector2.Zero;
        if (FindPointer() is not { } pointer)
            return;
        StopRoutine(routine);
        RectTransform.AnchoredPosition = pointer - diffPos;
        routine = StartRoutine(Follow());
    }

    void IDrag.OnDrag(PointerEvent e) => OnDragMove.Invoke();

    void IDragEnd.OnDragEnd(PointerEvent e) => draging = false;

    protected override void Start()
    {
        if (autoFindCanvasWhenStart)
            rootCanvas = GetComponentInParent<Canvas>();
    }

    IEnumerator Follow()
    {
        OnDragStart.Invoke();
        while (draging)
        {
            if ((!singleTouchOnly || Input.Touches.Count <= 1) && FindPointer() is { } pointer)
            {
                Vector2 goal = pointer - diffPos;
                RectTransform.AnchoredPosition = useSmooth ? Motion.SmoothDamp(RectTransform.AnchoredPosition, goal, ref vel, smoothTime, Clock.Delta) : goal;
            }
            yield return null;
        }
        OnDragEnd.Invoke();
    }

    Vector2? FindPointer() =>
        parentRect.Exists() && Pointers.ToLocal(parentRect, Input.MousePosition, rootCanvas.OrNull()?.camera, out Vector2 place) ? place : null;
}
