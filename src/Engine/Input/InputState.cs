namespace Pelmora.Engine;

using System.Numerics;

/// <summary>
/// Collects what a host reports and hands it over at the start of a frame. A press and its release in one frame are
/// spread over two, so that no tap is lost.
/// </summary>
public sealed class InputState
{
    readonly Queue<(int Finger, bool Down, Vector2 Position)> fingerEvents = new();
    readonly List<Touch> touches = [];
    readonly HashSet<Key> pressedNext = [];
    Vector2 mouseNext;
    float wheelNext;
    string typedNext = "";
    bool cancelNext;

    internal IReadOnlyList<Touch> Touches => touches;
    internal HashSet<Key> Down { get; } = [];
    internal HashSet<Key> Pressed { get; } = [];
    internal HashSet<MouseButton> Buttons { get; } = [];
    internal Vector2 MousePosition { get; private set; }
    internal Vector2 MouseDelta { get; private set; }
    internal float Wheel { get; private set; }
    internal string Typed { get; private set; } = "";

    /// <summary>Reports where the mouse is; with the left button down that moves finger 0.</summary>
    public void MoveMouse(Vector2 position) => mouseNext = position;

    public void SetButton(MouseButton button, bool down)
    {
        if (down ? !Buttons.Add(button) : !Buttons.Remove(button))
            return;
        if (button == MouseButton.Left)
            fingerEvents.Enqueue((0, down, mouseNext));
    }

    public void TurnWheel(float steps) => wheelNext += steps;

    public void SetKey(Key key, bool down)
    {
        if (!down)
            Down.Remove(key);
        else if (Down.Add(key))
            pressedNext.Add(key);
    }

    public void Type(string text) => typedNext += text;

    /// <summary>Ends all touches without a click, as when the window loses the mouse.</summary>
    public void CancelTouches() => cancelNext = true;

    internal void BeginFrame()
    {
        MouseDelta = mouseNext - MousePosition;
        MousePosition = mouseNext;
        Wheel = wheelNext;
        wheelNext = 0;
        Typed = typedNext;
        typedNext = "";
        Pressed.Clear();
        foreach (Key key in pressedNext)
            Pressed.Add(key);
        pressedNext.Clear();
        UpdateTouches();
    }

    void UpdateTouches()
    {
        touches.RemoveAll(static t => t.Phase is TouchPhase.Ended or TouchPhase.Cancelled);
        for (int i = 0; i < touches.Count; i++)
        {
            Touch t = touches[i];
            Vector2 delta = MousePosition - t.Position;
            touches[i] = t with { Phase = cancelNext ? TouchPhase.Cancelled : delta == Vector2.Zero ? TouchPhase.Still : TouchPhase.Moved, Position = MousePosition, Delta = delta };
        }
        if (cancelNext)
        {
            fingerEvents.Clear();
            cancelNext = false;
            return;
        }
        if (!fingerEvents.TryDequeue(out (int Finger, bool Down, Vector2 Position) next))
            return;
        int index = touches.Count - 1;
        while (index >= 0 && touches[index].Id != next.Finger)
            index--;
        if (next.Down && index < 0)
            touches.Add(new Touch(next.Finger, TouchPhase.Began, next.Position, Vector2.Zero));
        else if (!next.Down && index >= 0)
            touches[index] = touches[index] with { Phase = TouchPhase.Ended };
    }
}
