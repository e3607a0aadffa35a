namespace Pelmora.Desktop;

using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Pelmora.Engine;
using Raylib_cs;
using SkiaSharp;

/// <summary>Tells in a sentence what this machine lacks, where a library would end the program without one.</summary>
public static unsafe class Requirements
{
    /// <summary>The ways to OpenGL, by which the window library begins its complaints about them.</summary>
    static readonly string[] drivers = ["GLX: ", "WGL: ", "NSGL: ", "EGL: "];

    /// <exception cref="NotSupportedException">With words for the player.</exception>
    public static void Check(bool forWindow)
    {
        Load("libSkiaSharp", typeof(SKPath).Assembly);
        if (!forWindow)
            return;
        Load("raylib", typeof(Raylib).Assembly);
        Raylib.SetTraceLogCallback(&Hear);
    }

    static void Load(string library, Assembly user)
    {
        if (!NativeLibrary.TryLoad(library, user, null, out _))
            throw new NotSupportedException($"The library {library} doesn't run on this system ({RuntimeInformation.RuntimeIdentifier}): the game needs Windows or Linux on an Intel or AMD processor with 64 bits, or a Mac. Linux has to have glibc 2.35 or later.");
    }

    /// <summary>Without a picture to draw on, the window library crashes right after it has said so.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* format, sbyte* values)
    {
        string complaint = Logging.GetLogMessage((nint)format, (nint)values);
        if (!drivers.Any(complaint.Contains))
        {
            Log.Warning(complaint);
            return;
        }
        try { Console.Error.WriteLine($"The graphics driver has no OpenGL 3.3, which the game draws with. A newer driver may help. ({complaint})"); }
        catch (Exception e) when (StorageException.IsCause(e)) { }
        Environment.Exit(1);
    }
}
