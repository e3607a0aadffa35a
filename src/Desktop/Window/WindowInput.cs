/*
 * Polls the window library and passes what it finds to an InputState. Report does one round: mouse
 * position, replayed short clicks, button states, wheel, keys, then typed characters. Mouse
 * buttons go through a table in this class and keys through KeyMap.All, which turn the library's
 * names into the engine's. Dispose gives up the ShortClicks that the object owns.
 */
namespace Pelmora.Desktop;

using System.Numerics;
using Pelmora.Engine;
using Raylib_cs;
using Key = Pelmora.Engine.Key;
using MouseButton = Pelmora.Engine.MouseButton;

/// <summary>Passes on what mouse and keys have done since the system was last asked.</summary>
sealed class WindowInput(InputState target) : IDisposable
{
    static readonly (Raylib_cs.MouseButton From, MouseButton To)[] buttons =
    [
        (Raylib_cs.MouseButton.Left, MouseButton.Left), (Raylib_cs.MouseButton.Right, MouseButton.Right), (Raylib_cs.MouseButton.Middle, MouseButton.Middle),
    ];

    readonly ShortClicks shortClicks = new();
    readonly bool[] keysDown = new bool[Enum.GetValues<Key>().Length];

    public void Dispose() => shortClicks.Dispose();

    public void Report()
    {
        // The position becomes a fraction of the window. A size below one point counts as one, so
        // a window without size causes no division by zero.
        Vector2 mouse = Raylib.GetMousePosition() / Vector2.Max(Vector2.One, WindowSizes.Current);
        // The library measures from the top and the target from the bottom, so a mouse a quarter
        // of the way down arrives at 0.75 of the height.
        target.MoveMouse(new Vector2(mouse.X, 1 - mouse.Y) * Screen.Size);
        // Goes before the loop below, so that the button's real state has the last word after the
        // replayed clicks.
        ReportShortClicks();
        foreach ((Raylib_cs.MouseButton from, MouseButton to) in buttons)
            target.SetButton(to, Raylib.IsMouseButtonDown(from));
        if (Raylib.GetMouseWheelMove() is not 0 and float steps)
            target.TurnWheel(steps);
        ReportKeys();
        for (int letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            target.Type(char.ConvertFromUtf32(letter));
    }

    void ReportShortClicks()
    {
        for (int clicks = shortClicks.Count(Raylib.IsMouseButtonDown(Raylib_cs.MouseButton.Left)); clicks > 0; clicks--)
        {
            target.SetButton(MouseButton.Left, true);
            target.SetButton(MouseButton.Left, false);
        }
    }

    void ReportKeys()
    {
        // Built up afresh in each round and sent at the end, because several keyboard keys may
        // stand for one Key and one that is up mustn't cancel another that is down.
        Array.Clear(keysDown);
        foreach ((KeyboardKey from, Key to) in KeyMap.All)
        {
            // Whoever holds the back key a moment too long wants to go back once.
            if (to != Key.Escape && Raylib.IsKeyPressedRepeat(from))
                target.SetKey(to, false);
            keysDown[(int)to] |= Raylib.IsKeyDown(from);
        }
        // A key can be up again already when a frame took long.
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
            foreach ((KeyboardKey from, Key to) in KeyMap.All)
                keysDown[(int)to] |= (int)from == pressed;
        // Starts at 1, so the Key with value 0 is never reported.
        for (int key = 1; key < keysDown.Length; key++)
            target.SetKey((Key)key, keysDown[key]);
    }
}
