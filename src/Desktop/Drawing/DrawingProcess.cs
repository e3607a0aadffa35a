namespace Pelmora.Desktop;

using System.Diagnostics;
using Pelmora.Content;
using Pelmora.Engine;

/// <summary>
/// Has content drawn by a second process of this program. All the memory that drawing takes goes when that ends, and the game's own
/// frames aren't held up meanwhile. It begins with the first thing to draw, and ends when there has been nothing for a while.
/// </summary>
sealed class DrawingProcess(string folder) : IDisposable
{
    /// <summary>The word that makes the program one of these.</summary>
    public const string Option = "--draw-content";

    /// <summary>Said before the name of what is done, or couldn't be.</summary>
    public const char Done = '+', Failed = '-';

    /// <summary>Longer than a player looks around between two machines, since a new process begins slowly.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    /// <summary>The most bytes that one of these has held until now.</summary>
    public static long PeakMemory { get; private set; }

    /// <summary>The processor time that the last one has taken.</summary>
    public static TimeSpan Work { get; private set; }

    readonly Lock gate = new();
    readonly Dictionary<string, TaskCompletionSource<bool>> orders = [];

    /// <summary>Told to the process and not yet done.</summary>
    readonly HashSet<string> ahead = [];
    Process? process;
    Timer? end;
    bool isGivenUp;

    bool IsIdle => orders.Count + ahead.Count == 0;

    /// <summary>Starts the process before it is known what to draw, if nothing has been drawn yet: it takes a second to get ready.</summary>
    public void Prepare()
    {
        lock (gate)
            if (!Directory.Exists(folder) || !Directory.EnumerateFileSystemEntries(folder).Any())
                TryStart();
    }

    /// <summary>Draws a bundle into the folder and returns when it is there; false when that has to be done here.</summary>
    public bool Draw(string bundle)
    {
        TaskCompletionSource<bool> order = new(TaskCreationOptions.RunContinuationsAsynchronously);
        lock (gate)
        {
            if (isGivenUp)
                return false;
            orders[bundle] = order;
            Send(Haste.Now, bundle);
        }
        return order.Task.GetAwaiter().GetResult();
    }

    /// <summary>Draws bundles one after the other whenever nothing more urgent is to be done, and returns at once.</summary>
    public void DrawAhead(IEnumerable<string> bundles, Haste haste)
    {
        lock (gate)
            foreach (string bundle in bundles)
                if (!isGivenUp && ahead.Add(bundle))
                    Send(haste, bundle);
    }

    public void Dispose()
    {
        lock (gate)
        {
            isGivenUp = true;
            Stop();
            Answer(false);
        }
    }

    void Send(Haste haste, string bundle)
    {
        end?.Dispose();
        end = null;
        TryStart($"{haste:D}{bundle}");
    }

    /// <param name="line">What to tell it.</param>
    void TryStart(string? line = null)
    {
        try
        {
            process ??= Start();
            if (line is not null)
                process.StandardInput.WriteLine(line);
        }
        catch (Exception e) when (e is IOException or InvalidOperationException or System.ComponentModel.Win32Exception)
        {
            GiveUp(e.Message);
        }
    }

    Process Start()
    {
        string program = Environment.ProcessPath!;
        string assembly = Path.Combine(AppContext.BaseDirectory, $"{typeof(DrawingProcess).Assembly.GetName().Name}.dll");
        string[] words = Path.GetFileNameWithoutExtension(program) == "dotnet" ? [assembly, Option] : [Option];
        ProcessStartInfo start = new(program, words) { RedirectStandardInput = true, RedirectStandardOutput = true, CreateNoWindow = true };
        start.Environment[ContentStore.FolderVariable] = folder;
        // In so short a life its code has to become fast at once, and watching it first costs more than it gains.
        start.Environment["DOTNET_TC_CallCountingDelayMs"] = "0";
        start.Environment["DOTNET_TieredPGO"] = "0";
        Process next = new() { StartInfo = start, EnableRaisingEvents = true };
        next.OutputDataReceived += (_, line) => Take(next, line.Data);
        next.Start();
        next.BeginOutputReadLine();
        return next;
    }

    /// <param name="line">Null when the process has ended.</param>
    void Take(Process from, string? line)
    {
        lock (gate)
        {
            if (from != process)
                return;
            if (line is null)
            {
                GiveUp("it has ended");
                return;
            }
            Weigh(from);
            string bundle = line.Length > 1 ? line[1..] : "";
            ahead.Remove(bundle);
            if (orders.Remove(bundle, out TaskCompletionSource<bool>? order))
                order.SetResult(line[0] == Done);
            if (IsIdle)
                end = new Timer(_ => Rest(), null, patience, Timeout.InfiniteTimeSpan);
        }
    }

    static void Weigh(Process running)
    {
        try
        {
            running.Refresh();
            PeakMemory = Math.Max(PeakMemory, running.PeakWorkingSet64);
            Work = running.TotalProcessorTime;
        }
        catch (Exception e) when (e is InvalidOperationException or System.ComponentModel.Win32Exception)
        {
            // It has just ended, which is told next.
        }
    }

    void Rest()
    {
        lock (gate)
            if (IsIdle)
                Stop();
    }

    /// <summary>It ends by itself when it hears nothing more, also when this program is killed.</summary>
    void Stop()
    {
        Process? last = process;
        process = null;
        try { last?.StandardInput.Close(); }
        catch (IOException) { }
    }

    void GiveUp(string reason)
    {
        Log.Warning($"The game draws its content itself, since the process for that doesn't work: {reason}");
        isGivenUp = true;
        Stop();
        Answer(false);
    }

    void Answer(bool isDone)
    {
        foreach (TaskCompletionSource<bool> order in orders.Values)
            order.TrySetResult(isDone);
        orders.Clear();
        ahead.Clear();
    }
}
