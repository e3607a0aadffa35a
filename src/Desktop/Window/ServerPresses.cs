namespace Pelmora.Desktop;

using System.Runtime.InteropServices;

/// <summary>What the X server tells of the left button, over a connection of its own: also of presses in other windows.</summary>
sealed unsafe partial class ServerPresses : IDisposable
{
    const int GenericEvent = 35, RawPress = 15, RawRelease = 16, EventLength = 192;
    const int LeftButton = 1, AllMasterDevices = 1;

    /// <summary>Where an event says these, in bytes, and where the rest of it says the button.</summary>
    const int ExtensionAt = 32, KindAt = 36, RestAt = 48, ButtonAt = 56;

    readonly nint display = SystemLibraries.XOpenDisplay(0);
    readonly int extension;

    struct Mask
    {
        public int Device, Length;
        public uint* Bits;
    }

    public ServerPresses()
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
        _ = SystemLibraries.XFlush(display);
    }

    /// <summary>Adds presses (true) and releases since the last call.</summary>
    public void TellTo(List<bool> told)
    {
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
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, byte* next);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, byte* next);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, byte* next);
}
