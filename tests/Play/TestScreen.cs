/*
 * Starts an Xvfb server and acts on it through an Xlib connection of its own, beside the program
 * under test, which finds the screen by Name. Mouse events go through the XTest extension, windows
 * are handled by plain X requests, and colours are read back from the root window. Xlib collects
 * requests in a buffer, so the methods that act end with a flush or a sync. Dispose ends both the
 * connection and the server.
 */
namespace Pelmora.Play.Tests;

using System.Diagnostics;
using System.Runtime.InteropServices;

/// <summary>A virtual screen with a mouse that a test moves. Needs an X server, as continuous integration has one.</summary>
sealed partial class TestScreen : IDisposable
{
    /// <summary>
    /// Xlib's ZPixmap, which keeps the bits of a pixel together.
    /// </summary>
    const int ByPixel = 2;

    readonly Process server;
    readonly nint display;

    public TestScreen(int width, int height)
    {
        server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", $"{width}x{height}x24"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        // With -displayfd 1 the server picks a free display number and writes it to its standard
        // output when it is ready. Reading the line therefore also waits for the start; "99"
        // becomes ":99".
        Name = $":{server.StandardOutput.ReadLine()}";
        display = XOpenDisplay(Name);
        Assert.NotEqual(0, display);
    }

    /// <summary>For the variable DISPLAY.</summary>
    public string Name { get; }

    /// <summary>Goes there, presses and lets go, all in one moment.</summary>
    public void Click(int x, int y)
    {
        // Screen -1 is the one that the pointer is on, and the last 0 means no delay. In the
        // button calls 1 is the left button, followed by 1 for down or 0 for up.
        _ = XTestFakeMotionEvent(display, -1, x, y, 0);
        _ = XTestFakeButtonEvent(display, 1, 1, 0);
        _ = XTestFakeButtonEvent(display, 1, 0, 0);
        _ = XFlush(display);
    }

    /// <summary>Clicks a small window that lies over the place, as a menu does, and goes with the click.</summary>
    public void ClickWindowAbove(int x, int y, TimeSpan press)
    {
        const uint Size = 40;
        // Centred on the place: for x = 100 it covers 80 to 119. Its parent is the root, so a
        // press that it doesn't take goes up there and not to the window beneath.
        nuint window = XCreateSimpleWindow(display, XDefaultRootWindow(display), x - (int)Size / 2, y - (int)Size / 2, Size, Size, 0, 0, 0);
        _ = XMapRaised(display, window);
        _ = XTestFakeMotionEvent(display, -1, x, y, 0);
        _ = XTestFakeButtonEvent(display, 1, 1, 0);
        // Waits until the server has dealt with the press, so that the pause is counted from
        // there. The release comes before the window goes, or the window beneath would be under
        // the pointer by then.
        _ = XSync(display, 0);
        Thread.Sleep(press);
        _ = XTestFakeButtonEvent(display, 1, 0, 0);
        _ = XDestroyWindow(display, window);
        _ = XFlush(display);
    }

    /// <summary>Asks the window at that place to close, as the button in its title bar does.</summary>
    public unsafe void CloseWindowAt(int x, int y)
    {
        // An XEvent is as large as 24 longs, and Xlib may read all of it, so the whole is set
        // aside and cleared.
        const int ClientMessage = 33, LongsOfAnEvent = 24;
        nint root = XDefaultRootWindow(display);
        // From root to root the coordinates stay the same; what counts is the child returned, the
        // top window at that place.
        _ = XTranslateCoordinates(display, root, root, x, y, out _, out _, out nuint window);
        nuint* message = stackalloc nuint[LongsOfAnEvent];
        new Span<nuint>(message, LongsOfAnEvent).Clear();
        // The fields of an XClientMessageEvent on a 64-bit system, where each takes one long: type
        // at 0, window at 4, message type at 5, format at 6 and data from 7. Format 32 says that
        // the data are longs.
        message[0] = ClientMessage;
        message[4] = window;
        message[5] = XInternAtom(display, "WM_PROTOCOLS", 0);
        message[6] = 32;
        message[7] = XInternAtom(display, "WM_DELETE_WINDOW", 0);
        // With an empty event mask the message goes to the client that created the window.
        _ = XSendEvent(display, window, 0, 0, message);
        _ = XFlush(display);
    }

    /// <summary>From now on no window gets the size that it asks for, as on a desktop of tiles. It appears with <see cref="ShowWindows"/>.</summary>
    public void HoldSizes()
    {
        // SubstructureRedirectMask on the root makes this connection the window manager: the
        // server passes other clients' requests to map or resize top windows to it instead of
        // carrying them out. Nobody answers them here, so those windows stay hidden.
        const nint WindowManager = 1 << 20;
        _ = XSelectInput(display, XDefaultRootWindow(display), WindowManager);
        _ = XSync(display, 0);
    }

    public unsafe void ShowWindows()
    {
        // Requests of the connection that holds the redirection are carried out, so mapping works
        // from here. Xlib allocates the list, and the caller has to free it.
        _ = XQueryTree(display, XDefaultRootWindow(display), out _, out _, out nuint* windows, out uint count);
        for (uint i = 0; i < count; i++)
            _ = XMapWindow(display, windows[i]);
        _ = XFree(windows);
        _ = XFlush(display);
    }

    /// <summary>As 0xrrggbb.</summary>
    public int ColourAt(int x, int y)
    {
        // The place must lie on the screen, or the server reports an error, for which Xlib's
        // default handler ends the whole test process.
        nint picture = XGetImage(display, XDefaultRootWindow(display), x, y, 1, 1, nuint.MaxValue, ByPixel);
        int colour = (int)XGetPixel(picture, 0, 0) & 0xffffff;
        _ = XDestroyImage(picture);
        return colour;
    }

    public void Dispose()
    {
        // Closed while the server still runs, since Xlib ends the process when it finds its
        // connection broken.
        _ = XCloseDisplay(display);
        server.Kill();
        server.Dispose();
    }

    /// <summary>
    /// In these imports nint and nuint stand for pointers, C longs and X ids, which are all as wide
    /// as a pointer on Linux.
    /// </summary>
    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XCreateSimpleWindow(nint display, nint parent, int x, int y, uint width, uint height, uint border, nuint borderColour, nuint ground);

    [LibraryImport("libX11.so.6")]
    private static partial int XMapRaised(nint display, nuint window);

    [LibraryImport("libX11.so.6")]
    private static partial int XMapWindow(nint display, nuint window);

    [LibraryImport("libX11.so.6")]
    private static partial int XSelectInput(nint display, nint window, nint events);

    [LibraryImport("libX11.so.6")]
    private static unsafe partial int XQueryTree(nint display, nint window, out nuint root, out nuint parent, out nuint* children, out uint count);

    [LibraryImport("libX11.so.6")]
    private static unsafe partial int XFree(void* data);

    [LibraryImport("libX11.so.6")]
    private static partial int XDestroyWindow(nint display, nuint window);

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discards);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nint XGetImage(nint display, nint window, int x, int y, uint width, uint height, nuint planes, int format);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XGetPixel(nint image, int x, int y);

    [LibraryImport("libX11.so.6")]
    private static partial int XDestroyImage(nint image);

    [LibraryImport("libX11.so.6")]
    private static partial int XTranslateCoordinates(nint display, nint from, nint to, int x, int y, out int atX, out int atY, out nuint child);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint XInternAtom(nint display, string name, int mustExist);

    [LibraryImport("libX11.so.6")]
    private static unsafe partial int XSendEvent(nint display, nuint window, int goesUp, nint kinds, nuint* message);

    /// <summary>
    /// The server treats XTest events like those of a real mouse, whereas events from XSendEvent
    /// are marked as sent.
    /// </summary>
    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeButtonEvent(nint display, uint button, int isDown, nuint delay);
}
