namespace Pelmora.Play.Tests;

using System.Diagnostics;
using System.Runtime.InteropServices;

/// <summary>A virtual screen with a mouse that a test moves. Needs an X server, as continuous integration has one.</summary>
sealed partial class TestScreen : IDisposable
{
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
        Name = $":{server.StandardOutput.ReadLine()}";
        display = XOpenDisplay(Name);
        Assert.NotEqual(0, display);
    }

    /// <summary>For the variable DISPLAY.</summary>
    public string Name { get; }

    /// <summary>Goes there, presses and lets go, all in one moment.</summary>
    public void Click(int x, int y)
    {
        _ = XTestFakeMotionEvent(display, -1, x, y, 0);
        _ = XTestFakeButtonEvent(display, 1, 1, 0);
        _ = XTestFakeButtonEvent(display, 1, 0, 0);
        _ = XFlush(display);
    }

    /// <summary>As 0xrrggbb.</summary>
    public int ColourAt(int x, int y)
    {
        nint picture = XGetImage(display, XDefaultRootWindow(display), x, y, 1, 1, nuint.MaxValue, ByPixel);
        int colour = (int)XGetPixel(picture, 0, 0) & 0xffffff;
        _ = XDestroyImage(picture);
        return colour;
    }

    public void Dispose()
    {
        _ = XCloseDisplay(display);
        server.Kill();
        server.Dispose();
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nint XGetImage(nint display, nint window, int x, int y, uint width, uint height, nuint planes, int format);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XGetPixel(nint image, int x, int y);

    [LibraryImport("libX11.so.6")]
    private static partial int XDestroyImage(nint image);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeButtonEvent(nint display, uint button, int isDown, nuint delay);
}
