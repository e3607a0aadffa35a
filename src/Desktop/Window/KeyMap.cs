/*
 * Pairs the window library's keys with the engine's in one flat table, built once from single
 * pairs, runs of neighbouring keys and the Mac's command keys. Several keys may lead to the same
 * engine key, so the table can't be inverted one to one.
 */
namespace Pelmora.Desktop;

using Pelmora.Engine;
using Raylib_cs;

/// <summary>Which key of the keyboard is which of the engine's.</summary>
static class KeyMap
{
    /// <summary>
    /// CommandKeys has to stay a property: a static field declared below this one would still be
    /// null while this one is filled.
    /// </summary>
    public static readonly (KeyboardKey From, Key To)[] All =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Backspace, Key.Backspace),
        (KeyboardKey.Tab, Key.Tab), (KeyboardKey.Space, Key.Space), (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right),
        (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down), (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End),
        (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Insert, Key.Insert), (KeyboardKey.PageUp, Key.PageUp), (KeyboardKey.PageDown, Key.PageDown),
        (KeyboardKey.LeftShift, Key.LeftShift), (KeyboardKey.RightShift, Key.LeftShift), (KeyboardKey.LeftControl, Key.LeftControl),
        (KeyboardKey.RightControl, Key.LeftControl), (KeyboardKey.LeftAlt, Key.LeftAlt), (KeyboardKey.Grave, Key.BackQuote),
        (KeyboardKey.Comma, Key.Comma), (KeyboardKey.Period, Key.Period), (KeyboardKey.Minus, Key.Minus), (KeyboardKey.Equal, Key.Equal),
        .. CommandKeys,
        .. Run(KeyboardKey.A, Key.A, 26), .. Run(KeyboardKey.Zero, Key.Digit0, 10), .. Run(KeyboardKey.Kp0, Key.Digit0, 10), .. Run(KeyboardKey.F1, Key.F1, 11),
    ];

    /// <summary>On a Mac they do what the control key does elsewhere.</summary>
    static (KeyboardKey, Key)[] CommandKeys =>
        OperatingSystem.IsMacOS() ? [(KeyboardKey.LeftSuper, Key.LeftControl), (KeyboardKey.RightSuper, Key.LeftControl)] : [];

    /// <summary>
    /// Counts up both enums in step, so both must number these keys without gaps and in the same
    /// order: a count of 11 from F1 ends at F1 + 10, which is F11.
    /// </summary>
    static IEnumerable<(KeyboardKey, Key)> Run(KeyboardKey from, Key to, int count) =>
        Enumerable.Range(0, count).Select(i => (from + i, to + i));
}
