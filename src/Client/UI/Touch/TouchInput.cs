namespace Nibo.Interaction;

using global::System.Numerics;
using Pelmora.Engine;

public enum TouchMode
{
    None = 0,
    Single = 1,
    Multi = 2,
}

/// <summary>Tells authored listeners what one or two fingers do, as long as they aren't over the interface.</summary>
public sealed class TouchInput : Component
{
    public BoundEvent onTouchBegin = new();
    public BoundEvent onTouchEnd = new();

    /// <summary>With the way of this frame in pixels.</summary>
    public BoundEvent<Vector2> onSingleTouchMove = new();

    /// <summary>Where both fingers are, and how much further apart than in the last frame.</summary>
    public BoundEvent<(Vector2 first, Vector2 second, float touchDelta)> onMultiTouchMove = new();
    public BoundEvent<TouchMode> onTouchModeChanged = new();

    TouchMode modeBefore;

    protected override void Update()
    {
        if (Interaction.IsPointerOverUIObject())
            return;
        IReadOnlyList<Touch> touches = Input.Touches;
        if (WheelPinch.Read() is { } wheel && !Interaction.IsInterfaceAt(Input.MousePosition))
        {
            Enter(TouchMode.Multi);
            TellPinch(wheel.First.position, wheel.Second.position, wheel.First.deltaPosition, wheel.Second.deltaPosition);
            return;
        }
        Enter((TouchMode)Math.Min(touches.Count, 2));
        if (touches.Count == 1)
            onSingleTouchMove.Invoke(touches[0].Delta);
        else if (touches.Count > 1)
            TellPinch(touches[0].Position, touches[1].Position, touches[0].Delta, touches[1].Delta);
    }

    void Enter(TouchMode mode)
    {
        if (mode == modeBefore)
            return;
        if (modeBefore == TouchMode.None)
            onTouchBegin.Invoke();
        else if (mode == TouchMode.None)
            onTouchEnd.Invoke();
        modeBefore = mode;
        onTouchModeChanged.Invoke(mode);
    }

    void TellPinch(Vector2 first, Vector2 second, Vector2 firstDelta, Vector2 secondDelta) => onMultiTouchMove.Invoke(
        (first, second, Vector2.Distance(first, second) - Vector2.Distance(first - firstDelta, second - secondDelta)));
}
