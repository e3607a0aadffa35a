namespace Pelmora.Desktop;

using Raylib_cs;

/// <summary>
/// Clicks that begin and end between two looks at the window, which only says whether a button is down now. Each system has
/// a way of its own to hear of every press instead.
/// </summary>
sealed class ShortClicks : IDisposable
{
    readonly ServerPresses? server;
    readonly MissedClicks missed = new();

    /// <summary>Presses (true) and releases since the last look.</summary>
    readonly List<bool> told = [];

    public ShortClicks()
    {
        if (OperatingSystem.IsWindows())
            MessagePresses.TellTo(told);
        else if (OperatingSystem.IsMacOS())
            SystemLibraries.IfThere(() => ViewPresses.TellTo(told));
        else
            server = new ServerPresses();
    }

    /// <param name="isDown">Whether the window has the left button down now.</param>
    /// <returns>How many clicks it hasn't shown.</returns>
    public int Count(bool isDown)
    {
        server?.TellTo(told);
        int count = missed.Look(isDown, told);
        told.Clear();
        return server is null || Raylib.IsCursorOnScreen() ? count : 0;
    }

    public void Dispose() => server?.Dispose();
}
