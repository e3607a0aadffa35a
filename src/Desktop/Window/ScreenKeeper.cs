namespace Pelmora.Desktop;

using System.Runtime.InteropServices;

/// <summary>
/// Keeps the screen from going dark by telling the system now and then that somebody is there. When the game ends or crashes,
/// the system's own time simply runs on.
/// </summary>
sealed partial class ScreenKeeper : IDisposable
{
    const string PowerLibrary = "/System/Library/Frameworks/IOKit.framework/IOKit";
    const string GraphicsLibrary = "/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics";
    const string TextLibrary = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";
    const uint DisplayRequired = 2, Utf8 = 0x08000100;
    const int AtThisMachine = 0;

    /// <summary>Screens go dark after a minute at the earliest.</summary>
    static readonly TimeSpan interval = TimeSpan.FromSeconds(20);

    readonly nint display = OperatingSystem.IsLinux() ? SystemLibraries.XOpenDisplay(0) : 0;
    TimeSpan next;

    /// <summary>By which a Mac knows that it was told before.</summary>
    uint activity;

    public void Update(TimeSpan now)
    {
        if (now < next)
            return;
        next = now + interval;
        if (OperatingSystem.IsWindows())
            _ = SetThreadExecutionState(DisplayRequired);
        else if (OperatingSystem.IsMacOS())
            SystemLibraries.IfThere(TellMac);
        if (display == 0)
            return;
        _ = XResetScreenSaver(display);
        _ = SystemLibraries.XFlush(display);
    }

    public void Dispose()
    {
        if (display != 0)
            _ = SystemLibraries.XCloseDisplay(display);
    }

    void TellMac()
    {
        // A dark screen would light up, and the player may have turned it off.
        if (CGDisplayIsAsleep(CGMainDisplayID()) != 0)
            return;
        nint name = CFStringCreateWithCString(0, Program.Title, Utf8);
        _ = IOPMAssertionDeclareUserActivity(name, AtThisMachine, ref activity);
        CFRelease(name);
    }

    [LibraryImport(PowerLibrary)]
    private static partial int IOPMAssertionDeclareUserActivity(nint name, int place, ref uint activity);

    [LibraryImport(GraphicsLibrary)]
    private static partial uint CGMainDisplayID();

    [LibraryImport(GraphicsLibrary)]
    private static partial int CGDisplayIsAsleep(uint display);

    [LibraryImport(TextLibrary, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint CFStringCreateWithCString(nint allocator, string text, uint encoding);

    [LibraryImport(TextLibrary)]
    private static partial void CFRelease(nint text);

    [LibraryImport("kernel32")]
    private static partial uint SetThreadExecutionState(uint state);

    [LibraryImport("libX11.so.6")]
    private static partial int XResetScreenSaver(nint display);
}
