/*
 * Asks Windows for the work area of the monitor nearest to the window and shrinks it by the
 * window's title bar and frame. Find returns the corner and size of the space that is left for the
 * picture itself, worked out from the frame's and the picture's present positions.
 */
namespace Pelmora.Desktop;

using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

/// <summary>What Windows leaves of the window's monitor beside the taskbar.</summary>
static unsafe partial class WorkArea
{
    const uint NearestMonitor = 2;

    struct Edges
    {
        public int Left, Top, Right, Bottom;

        public readonly Vector2 Corner => new(Left, Top);

        public readonly Vector2 End => new(Right, Bottom);
    }

    struct MonitorInfo
    {
        /// <summary>
        /// Windows wants the structure's size here before the call, and fills the fields in the
        /// order in which they are declared.
        /// </summary>
        public int Length;
        public Edges Whole, Work;
        public uint Flags;
    }

    /// <summary>Where the window's picture can be while its title bar and its frame are in sight too.</summary>
    public static (Vector2 Corner, Vector2 Size) Find()
    {
        nint window = (nint)Raylib.GetWindowHandle();
        MonitorInfo monitor = new() { Length = sizeof(MonitorInfo) };
        _ = GetMonitorInfoW(MonitorFromWindow(window, NearestMonitor), ref monitor);
        _ = GetWindowRect(window, out Edges frame);
        Vector2 picture = Raylib.GetWindowPosition();
        // Picture minus frame corner is the thickness at the left and top. With the work area at
        // (0, 0), the frame at (100, 100) and the picture at (108, 131), the result is (8, 31).
        Vector2 corner = monitor.Work.Corner + picture - frame.Corner;
        Vector2 end = monitor.Work.End + picture + WindowSizes.Current - frame.End;
        return (corner, end - corner);
    }

    [LibraryImport("user32")]
    private static partial nint MonitorFromWindow(nint window, uint otherwise);

    [LibraryImport("user32")]
    private static partial int GetMonitorInfoW(nint monitor, ref MonitorInfo info);

    [LibraryImport("user32")]
    private static partial int GetWindowRect(nint window, out Edges frame);
}
