namespace Pelmora.Engine;

public enum LogLevel
{
    Debug,
    Info,
    Warning,
    Error,
}

public readonly record struct LogEntry(LogLevel Level, string Text);

/// <summary>The one door for messages. Secrets never pass through it.</summary>
public static class Log
{
    static readonly Lock gate = new();
    static int errors;

    /// <summary>Raised for every entry at or above <see cref="Level"/>, on the thread that logged.</summary>
    public static event Action<LogEntry>? Written;

    public static LogLevel Level { get; set; } = LogLevel.Info;

    /// <summary>Whether entries go to the console as well.</summary>
    public static bool ToConsole { get; set; } = true;

    /// <summary>How many errors there have been in this process.</summary>
    public static int ErrorCount => errors;

    public static void Debug(string text) => Write(LogLevel.Debug, text);

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>Something failed and the program goes on without it.</summary>
    public static void Exception(Exception exception, Component? source, string doing) =>
        Error($"{(source is null ? "" : source + ", ")}{doing}: {exception}");

    static void Write(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            Interlocked.Increment(ref errors);
        if (level < Level)
            return;
        lock (gate)
        {
            if (ToConsole)
                TryPrint(level >= LogLevel.Warning ? Console.Error : Console.Out, $"[{level.ToString().ToLowerInvariant()}] {text}");
        }
        Written?.Invoke(new LogEntry(level, text));
    }

    /// <summary>The console may be a file on a full disk, or a terminal that has been closed. The game goes on without it.</summary>
    static void TryPrint(TextWriter console, string line)
    {
        try { console.WriteLine(line); }
        catch (Exception e) when (StorageException.IsCause(e)) { }
    }
}
