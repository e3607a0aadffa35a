namespace Pelmora.Desktop;

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

/// <summary>What Windows tells the window of the left button, and of a finger or a pen in its place: its messages are read on their way.</summary>
static unsafe partial class MessagePresses
{
    const int WindowProcedure = -4;
    const uint LeftDown = 0x201, LeftUp = 0x202;

    static List<bool> told = [];
    static nint usualProcedure;

    /// <summary>From now on adds presses (true) and releases. The window keeps that to its end, and the method lasts as long as the program.</summary>
    public static void TellTo(List<bool> list)
    {
        told = list;
        usualProcedure = SetWindowLongPtrW((nint)Raylib.GetWindowHandle(), WindowProcedure, (nint)(delegate* unmanaged[Stdcall]<nint, uint, nint, nint, nint>)&Hear);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    static nint Hear(nint window, uint message, nint word, nint rest)
    {
        if (message is LeftDown or LeftUp)
            told.Add(message == LeftDown);
        return CallWindowProcW(usualProcedure, window, message, word, rest);
    }

    [LibraryImport("user32")]
    private static partial nint SetWindowLongPtrW(nint window, int what, nint value);

    [LibraryImport("user32")]
    private static partial nint CallWindowProcW(nint procedure, nint window, uint message, nint word, nint rest);
}
