namespace Pelmora.Engine;

using System.Numerics;

/// <summary>
/// Collects what a host reports and hands it over at the start of a frame. A press and its release in one frame are
/// spread over two, so that no tap is lost.
/// </summary>
public sealed class InputState
{
    /// <summary>How much further apart one step of the wheel moves the two fingers of a pinch.</summary>
    const float PinchPerStep = 60;

    readonly record struct FingerEvent(int Finger, bool IsDown, Vector2 Position);

    readonly List<FingerEvent> waiting = [];
    readonly Dictionary<int, Vector2> places = [];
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
    internal float Pinch { get; private set; }
    internal string Typed { get; private set; } = "";

    /// <summary>Whether a mouse was ever moved here, so that it can be over something without being pressed.</summary>
    internal bool HasMouse { get; private set; }

    /// <summary>Reports where the mouse is; with the left button down that moves finger 0.</summary>
    public void MoveMouse(Vector2 position)
    {
        HasMouse |= position != mouseNext;
        mouseNext = position;
        MoveFinger(0, position);
    }

    public void SetButton(MouseButton button, bool down)
    {
        if (down ? !Buttons.Add(button) : !Buttons.Remove(button))
            return;
        if (button == MouseButton.Left)
            SetFinger(0, down, mouseNext);
    }

    /// <summary>Reports a finger that touches the screen or leaves it; the mouse is finger 0.</summary>
    public void SetFinger(int finger, bool down, Vector2 position)
    {
        places[finger] = position;
        waiting.Add(new FingerEvent(finger, down, position));
    }

    public void MoveFinger(int finger, Vector2 position) => places[finger] = position;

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
    public void CancelTouches()
    {
        cancelNext = true;
        waiting.Clear();
        Buttons.Clear();
    }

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
        FollowFirstFinger();
        Pinch = Wheel * PinchPerStep + FingersApart();
    }

    void UpdateTouches()
    {
        touches.RemoveAll(static t => t.Phase is TouchPhase.Ended or TouchPhase.Cancelled);
        for (int i = 0; i < touches.Count; i++)
        {
            Touch t = touches[i];
            Vector2 position = places[t.Id], delta = position - t.Position;
            TouchPhase phase = cancelNext ? TouchPhase.Cancelled : delta == Vector2.Zero ? TouchPhase.Still : TouchPhase.Moved;
            touches[i] = t with { Phase = phase, Position = position, Delta = delta };
        }
        cancelNext = false;
        for (int i = 0; i < waiting.Count; i++)
            if (Apply(waiting[i]))
                waiting.RemoveAt(i--);
    }

    /// <summary>Whoever asks for the mouse on a touch screen means the first finger.</summary>
    void FollowFirstFinger()
    {
        if (touches.Count == 0 || touches[0].Id == 0)
            return;
        MousePosition = mouseNext = touches[0].Position;
        MouseDelta = touches[0].Delta;
    }

    /// <summary>False when the finger has already touched or left the screen in this frame and has to wait for the next.</summary>
    bool Apply(FingerEvent next)
    {
        int index = touches.Count - 1;
        while (index >= 0 && touches[index].Id != next.Finger)
            index--;
        if (index >= 0 && touches[index].Phase is TouchPhase.Began or TouchPhase.Ended or TouchPhase.Cancelled)
            return false;
        if (next.IsDown && index < 0)
            touches.Add(new Touch(next.Finger, TouchPhase.Began, next.Position, Vector2.Zero));
        else if (!next.IsDown && index >= 0)
            touches[index] = touches[index] with { Phase = TouchPhase.Ended };
        return true;
    }

    /// <summary>How much further apart the first two fingers are than a frame ago.</summary>
    float FingersApart()
    {
        if (touches.Count < 2)
            return 0;
        Touch a = touches[0], b = touches[1];
        return Vector2.Distance(a.Position, b.Position) - Vector2.Distance(a.Position - a.Delta, b.Position - b.Delta);
    }
}
