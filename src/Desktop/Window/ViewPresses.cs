namespace Pelmora.Desktop;

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

/// <summary>What a Mac tells the window's view of the left button: the two methods that it calls are heard along.</summary>
static unsafe partial class ViewPresses
{
    const string ObjectiveC = "/usr/lib/libobjc.dylib";

    static List<bool> told = [];
    static delegate* unmanaged[Cdecl]<nint, nint, nint, void> usualDown, usualUp;

    /// <summary>From now on adds presses (true) and releases.</summary>
    public static void TellTo(List<bool> list)
    {
        told = list;
        // The methods are those of all windows, so they are exchanged once.
        if (usualDown is not null)
            return;
        nint view = objc_msgSend((nint)Raylib.GetWindowHandle(), sel_registerName("contentView"));
        usualDown = Exchange(view, "mouseDown:", &HearDown);
        usualUp = Exchange(view, "mouseUp:", &HearUp);
    }

    /// <returns>What the method did before.</returns>
    static delegate* unmanaged[Cdecl]<nint, nint, nint, void> Exchange(nint view, string method, delegate* unmanaged[Cdecl]<nint, nint, nint, void> with) =>
        (delegate* unmanaged[Cdecl]<nint, nint, nint, void>)method_setImplementation(class_getInstanceMethod(object_getClass(view), sel_registerName(method)), (nint)with);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void HearDown(nint view, nint method, nint press)
    {
        told.Add(true);
        usualDown(view, method, press);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void HearUp(nint view, nint method, nint release)
    {
        told.Add(false);
        usualUp(view, method, release);
    }

    [LibraryImport(ObjectiveC)]
    private static partial nint objc_msgSend(nint target, nint method);

    [LibraryImport(ObjectiveC, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint sel_registerName(string name);

    [LibraryImport(ObjectiveC)]
    private static partial nint object_getClass(nint target);

    [LibraryImport(ObjectiveC)]
    private static partial nint class_getInstanceMethod(nint kind, nint name);

    [LibraryImport(ObjectiveC)]
    private static partial nint method_setImplementation(nint method, nint implementation);
}
