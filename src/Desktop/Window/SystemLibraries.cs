namespace Pelmora.Desktop;

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

/// <summary>What has to be settled with the system before the window library starts.</summary>
static unsafe partial class SystemLibraries
{
    const int TrimThreshold = -1, LeastOwnPages = -3, MostArenas = -8;
    const int OneThread = 0, Niceness = 10;

    /// <summary>Whether a window can open. The window library ends the whole process when it can't.</summary>
    public static bool HasDisplay()
    {
        if (!OperatingSystem.IsLinux())
            return true;
        try
        {
            nint display = XOpenDisplay(0);
            if (display == 0)
                return false;
            bool canDraw = XQueryExtension(display, "GLX", out _, out _, out _) != 0;
            XCloseDisplay(display);
            return canDraw && NativeLibrary.TryLoad("libGL.so.1", out _);
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    /// <summary>To be called before other threads begin to work.</summary>
    public static void ArrangeMemory()
    {
        if (!OperatingSystem.IsLinux())
            return;
        IfThere(static () =>
        {
            // Software drawing takes memory and gives it back with every call. Letting the process keep it makes frames many times faster.
            mallopt(TrimThreshold, 64 << 20);

            // Else each of the many threads that draw content keeps some megabytes for itself.
            mallopt(MostArenas, 4);
        });
    }

    /// <summary>Each layer of a drawing is a large block of memory. By default the system would hand out and clear its pages anew every time.</summary>
    public static void KeepLargeBlocks()
    {
        if (OperatingSystem.IsLinux())
            IfThere(static () => mallopt(LeastOwnPages, 32 << 20));
    }

    /// <summary>Gives the system what libraries have freed and the process has kept. Takes some milliseconds, so nothing should move meanwhile.</summary>
    public static void GiveBackFreedMemory()
    {
        if (OperatingSystem.IsLinux())
            IfThere(() => malloc_trim(0));
    }

    /// <summary>From now on the calling thread works only when the game's threads leave a processor free.</summary>
    public static void GiveWay()
    {
        Thread.CurrentThread.Priority = ThreadPriority.Lowest;

        // There it has no effect, but each thread has a niceness of its own.
        if (OperatingSystem.IsLinux())
            IfThere(() => setpriority(OneThread, 0, Niceness));
    }

    /// <summary>Ends the process without unloading its libraries: other threads may still be drawing with them.</summary>
    public static void EndAtOnce()
    {
        if (!OperatingSystem.IsWindows())
            IfThere(() => _exit(0));
    }

    /// <summary>On a machine without a sound card the sound library would fill the terminal with complaints.</summary>
    public static void QuietSoundLibrary()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out nint library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint setHandler))
            ((delegate* unmanaged<nint, int>)setHandler)((nint)(delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void>)&Ignore);
    }

    /// <summary>Not every system has every call, and the game does without it.</summary>
    public static void IfThere(Action call)
    {
        try { call(); }
        catch (EntryPointNotFoundException) { }
        catch (DllNotFoundException) { }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(nint file, int line, nint function, int error, nint text) { }

    [LibraryImport("libc")]
    private static partial int mallopt(int what, int value);

    [LibraryImport("libc")]
    private static partial int malloc_trim(nuint kept);

    [LibraryImport("libc")]
    private static partial int setpriority(int which, int who, int niceness);

    [LibraryImport("libc")]
    private static partial void _exit(int code);

    [LibraryImport("libX11.so.6")]
    internal static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    internal static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    internal static partial int XFlush(nint display);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    internal static partial int XQueryExtension(nint display, string name, out int code, out int firstEvent, out int firstError);
}
