namespace Pelmora.Desktop;

using System.Runtime.InteropServices;

/// <summary>
/// Clicks that begin and end between two looks at the window, which only says whether a button is down now. The X server is asked
/// for every press instead, over a connection of its own; other systems have nothing like it.
/// </summary>
sealed unsafe partial class ShortClicks : IDisposable
{
    const int GenericEvent = 35, RawPress = 15, RawRelease = 16, EventLength = 192;
    const int LeftButton = 1, AllMasterDevices = 1;

    /// <summary>Where an event says these, in bytes, and where the rest of it says the button.</summary>
    const int ExtensionAt = 32, KindAt = 36, RestAt = 48, ButtonAt = 56;

    readonly nint display = OperatingSystem.IsLinux() ? SystemLibraries.XOpenDisplay(0) : 0;
    readonly int extension;
    readonly MissedClicks missed = new();
    readonly List<bool> told = [];

    struct Mask
    {
        public int Device, Length;
        public uint* Bits;
    }

    public ShortClicks()
    {
        // From this version on presses are told of wherever they go.
        int major = 2, minor = 1;
        if (display == 0 || !NativeLibrary.TryLoad("libXi.so.6", out _)
            || SystemLibraries.XQueryExtension(display, "XInputExtension", out int code, out _, out _) == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
            return;
        extension = code;
        uint kinds = 1u << RawPress | 1u << RawRelease;
        Mask mask = new() { Device = AllMasterDevices, Length = sizeof(uint), Bits = &kinds };
        _ = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        _ = XFlush(display);
    }

    /// <param name="isDown">Whether the window has the left button down now.</param>
    /// <returns>How many clicks it hasn't shown.</returns>
    public int Count(bool isDown)
    {
        told.Clear();
        byte* next = stackalloc byte[EventLength];
        while (extension != 0 && XPending(display) > 0)
        {
            _ = XNextEvent(display, next);
            if (*(int*)next != GenericEvent || *(int*)(next + ExtensionAt) != extension || XGetEventData(display, next) == 0)
                continue;
            if (*(int*)(*(byte**)(next + RestAt) + ButtonAt) == LeftButton)
                told.Add(*(int*)(next + KindAt) == RawPress);
            XFreeEventData(display, next);
        }
        return missed.Look(isDown, told);
    }

    public void Dispose()
    {
        if (display != 0)
            _ = SystemLibraries.XCloseDisplay(display);
    }

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nint window, Mask* masks, int count);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, byte* next);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, byte* next);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, byte* next);
}
