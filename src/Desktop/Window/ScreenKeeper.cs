namespace Pelmora.Desktop;

using System.Runtime.InteropServices;

/// <summary>
/// Keeps the screen from going dark by telling the system now and then that somebody is there. When the game ends or crashes,
/// the system's own time simply runs on.
/// </summary>
sealed partial class ScreenKeeper : IDisposable
{
    const uint DisplayRequired = 2;

    /// <summary>Screens go dark after a minute at the earliest.</summary>
    static readonly TimeSpan interval = TimeSpan.FromSeconds(20);

    readonly nint display = OperatingSystem.IsLinux() ? SystemLibraries.XOpenDisplay(0) : 0;
    TimeSpan next;

    public void Update(TimeSpan now)
    {
        if (now < next)
            return;
        next = now + interval;
        if (OperatingSystem.IsWindows())
            _ = SetThreadExecutionState(DisplayRequired);
        if (display == 0)
            return;
        _ = XResetScreenSaver(display);
        _ = XFlush(display);
    }

    public void Dispose()
    {
        if (display != 0)
            _ = SystemLibraries.XCloseDisplay(display);
    }

    [LibraryImport("kernel32")]
    private static partial uint SetThreadExecutionState(uint state);

    [LibraryImport("libX11.so.6")]
    private static partial int XResetScreenSaver(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);
}
