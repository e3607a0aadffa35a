namespace Pelmora.Engine;

using System.Numerics;

public enum TouchPhase
{
    Began,
    Moved,
    Still,
    Ended,
    Cancelled,
}

/// <summary>A finger on the screen in this frame. The mouse is finger 0 while its left button is down. Pixels from the lower left.</summary>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position, Vector2 Delta);

public enum MouseButton
{
    Left,
    Right,
    Middle,
}

public enum Key
{
    None, Escape, Enter, Backspace, Tab, Space, Left, Right, Up, Down, Home, End, Delete, Insert, PageUp, PageDown,
    LeftShift, LeftControl, LeftAlt, BackQuote, Comma, Period, Minus, Equal,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11,
}

/// <summary>What fingers, mouse and keys do in this frame.</summary>
public static class Input
{
    static readonly InputState none = new();

    /// <summary>For what plays in the player's place from inside the world.</summary>
    public static InputState State => Own;

    static InputState Own => World.Current?.Input ?? none;

    public static IReadOnlyList<Touch> Touches => Own.Touches;

    /// <summary>In pixels from the lower left, whether a button is down or not; on a touch screen the first finger's.</summary>
    public static Vector2 MousePosition => Own.MousePosition;

    /// <summary>Pixels moved since the last frame.</summary>
    public static Vector2 MouseDelta => Own.MouseDelta;

    /// <summary>Steps turned in this frame, away from the user counting up.</summary>
    public static float Wheel => Own.Wheel;

    /// <summary>Pixels by which two fingers moved apart in this frame; each step of the wheel counts as 60.</summary>
    public static float Pinch => Own.Pinch;

    public static bool IsDown(MouseButton button) => Own.Buttons.Contains(button);

    public static bool IsDown(Key key) => Own.Down.Contains(key);

    /// <summary>The key went down in this frame.</summary>
    public static bool WasPressed(Key key) => Own.Pressed.Contains(key);

    /// <summary>The device's back key; on a desktop that is Escape.</summary>
    public static bool WasBackPressed => WasPressed(Key.Escape);
}
