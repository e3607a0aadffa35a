/*
 * Polls the input once per Update and raises the events that listeners bind to. A mobile device
 * goes through ReadTouches alone, any other through ReadMouse and then ReadWheel. The mouse button
 * and the wheel each have a FakeTouch, whose InUse tells from frame to frame whether a gesture is
 * still running. Mode changes are raised only for real fingers, and OnEnable resets the state that
 * the readers compare against.
 */
namespace SlotGame.Machine.S1017;

using System.Numerics;
using Nibo;
using Pelmora.Engine;

public enum TouchMode
{
    None = 0,
    Single = 1,
    Multi = 2,
}

/// <summary>Turns fingers, or the mouse and its wheel, into events. What touches any other user interface than its own object is ignored.</summary>
public sealed class TouchInput1017 : Component
{
    const float WheelDistance = 60;

    /// <summary>Two places, and by how much they have moved apart.</summary>
    public BoundEvent<(Vector2 first, Vector2 second, float change)> onMultiTouchMove = new();
    public BoundEvent<Vector2> onSingleTouchMove = new();
    public BoundEvent<TouchMode> onTouchModeChanged = new();
    public BoundEvent onTouchBegin = new();
    public BoundEvent onTouchEnd = new();

    /// <summary>A desktop has a mouse and no fingers.</summary>
    public Device.DeviceType DeviceType { get; set; } = Device.GetDeviceType();

    readonly FakeTouch mouseAsTouch = new(), wheelAsTouch = new();
    readonly List<PointerHit> hits = [];
    Vector2 mousePositionBefore;
    TouchMode modeBefore;
    bool wasMouseDown;

    protected override void OnEnable()
    {
        mouseAsTouch.Clear();
        wheelAsTouch.Clear();
        modeBefore = TouchMode.None;
        // Takes over the present state, so that a button already held on enabling is not mistaken
        // for a new press.
        wasMouseDown = Input.IsDown(MouseButton.Left);
    }

    protected override void Update()
    {
        if (DeviceType == Device.DeviceType.Mobile)
        {
            ReadTouches();
            return;
        }
        ReadMouse();
        ReadWheel();
    }

    bool IsOverOtherInterface(Vector2 pixel) => Pointers.HitsAt(pixel, hits) > 0 && hits[0].Object != SceneObject;

    void ReadTouches()
    {
        IReadOnlyList<Touch> touches = Input.Touches;
        TouchMode mode = (TouchMode)Math.Min(touches.Count, (int)TouchMode.Multi);
        // Only the first finger is tested. modeBefore stays as it was, so a touch that begins on
        // another interface and is lifted there raises neither begin nor end.
        if (mode != TouchMode.None && IsOverOtherInterface(touches[0].Position))
            return;
        if (mode != modeBefore)
        {
            if (modeBefore == TouchMode.None)
                onTouchBegin.Invoke();
            else if (mode == TouchMode.None)
                onTouchEnd.Invoke();
            onTouchModeChanged.Invoke(mode);
            modeBefore = mode;
        }
        if (touches is [var only])
        {
            onSingleTouchMove.Invoke(only.Delta);
        }
        else if (touches is [var first, var second, ..])
        {
            // Taking off each delta gives the places of the frame before: 80 apart then and 100
            // apart now is a change of 20.
            float before = Vector2.Distance(first.Position - first.Delta, second.Position - second.Delta);
            onMultiTouchMove.Invoke((first.Position, second.Position, Vector2.Distance(first.Position, second.Position) - before));
        }
    }

    void ReadMouse()
    {
        bool isDown = Input.IsDown(MouseButton.Left);
        Vector2 position = Input.MousePosition;
        if (isDown && !wasMouseDown && !IsOverOtherInterface(position))
        {
            mouseAsTouch.Setup();
            onTouchBegin.Invoke();
            mousePositionBefore = position;
        }
        // Kept even when the press was refused, so that dragging in from another interface starts
        // no gesture.
        wasMouseDown = isDown;
        if (!mouseAsTouch.InUse)
            return;
        mouseAsTouch.UpdateValue(0, position, position - mousePositionBefore);
        onSingleTouchMove.Invoke(mouseAsTouch.deltaPosition);
        mousePositionBefore = position;
        // Checked after the move, so the last stretch is reported before onTouchEnd.
        if (!isDown)
            End(mouseAsTouch);
    }

    void ReadWheel()
    {
        // A wheel value of -2 gives a change of -120. The first frame without wheel movement ends
        // the gesture.
        if (Input.Wheel != 0)
        {
            wheelAsTouch.Setup();
            onMultiTouchMove.Invoke((Vector2.Zero, Vector2.Zero, Input.Wheel * WheelDistance));
        }
        else if (wheelAsTouch.InUse)
        {
            End(wheelAsTouch);
        }
    }

    void End(FakeTouch touch)
    {
        touch.Clear();
        onTouchEnd.Invoke();
    }
}
