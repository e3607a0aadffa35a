namespace Pelmora.Play.Tests;

using System.Collections.Concurrent;
using Pelmora.Desktop;
using Pelmora.Engine;
using Raylib_cs;

public sealed class RequirementsTests
{
    /// <summary>The log goes on without a console, where an exception would have to pass through the library and end the game.</summary>
    [Fact]
    public void What_the_window_library_complains_of_goes_into_the_log()
    {
        const string Complaint = "GLFW: the cursor has no such shape";
        ConcurrentQueue<LogEntry> heard = [];
        Requirements.Check(forWindow: true);
        Log.Written += heard.Enqueue;
        try { Raylib.TraceLog(TraceLogLevel.Warning, Complaint); }
        finally { Log.Written -= heard.Enqueue; }
        Assert.Contains(new LogEntry(LogLevel.Warning, Complaint), heard);
    }
}
