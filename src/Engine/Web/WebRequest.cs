namespace Pelmora.Engine;

/// <summary>One exchange over the network, to be sent with <see cref="Web.Send"/>.</summary>
public sealed class WebRequest(string url)
{
    public string Url => url;

    public string Method { get; init; } = "GET";

    public byte[]? Body { get; init; }

    public Dictionary<string, string> Headers { get; } = [];

    /// <summary>Seconds for the whole exchange; 0 means no limit.</summary>
    public int Timeout { get; init; }

    /// <summary>Seconds without a single byte after which the server is given up.</summary>
    public double Patience { get; init; } = 30;

    /// <summary>Bytes after which a reply is given up.</summary>
    public long MaxBytes { get; init; } = 16 << 20;
}

public sealed record WebReply(int StatusCode, byte[] Body, string ContentType = "");

/// <summary>An exchange under way. It ends on the main thread, in a later frame than the one that sent it.</summary>
public sealed class WebExchange : IWaitable
{
    readonly CancellationTokenSource stop = new();

    internal Action<WebExchange>? whenDone;

    public bool IsDone { get; private set; }

    public bool KeepWaiting => !IsDone;

    /// <summary>The share of the reply that has arrived, 0 to 1.</summary>
    public float Progress { get; internal set; }

    /// <summary>0 when no reply came.</summary>
    public int StatusCode { get; private set; }

    public byte[] Body { get; private set; } = [];

    public string ContentType { get; private set; } = "";

    /// <summary>Why there is no good reply; empty after a success.</summary>
    public string Error { get; private set; } = "";

    public bool IsSuccess => IsDone && Error.Length == 0;

    internal CancellationToken Stopped => stop.Token;

    public void Abort() => stop.Cancel();

    internal void Complete(WebReply? reply, Exception? failure)
    {
        if (reply is not null)
        {
            StatusCode = reply.StatusCode;
            Body = reply.Body;
            ContentType = reply.ContentType;
        }
        Error = failure is not null ? Describe(failure)
            : reply!.StatusCode is >= 200 and < 300 ? ""
            : $"HTTP {reply.StatusCode}";
        Progress = 1;
        IsDone = true;
        whenDone?.Invoke(this);
    }

    string Describe(Exception failure) => failure switch
    {
        OperationCanceledException => stop.IsCancellationRequested ? "Aborted" : "The server doesn't answer",
        HttpRequestException => "No connection to the server",
        _ => failure.Message,
    };
}

/// <summary>How exchanges travel. Tests put their own in place to answer without a network.</summary>
public interface IWebTransport
{
    Task<WebReply> Send(WebRequest request, Action<float> progress, CancellationToken stopped);
}

public static class Web
{
    public static IWebTransport Transport { get; set; } = new HttpTransport();

    /// <param name="whenDone">Called before anything that waits for the exchange goes on.</param>
    public static WebExchange Send(WebRequest request, Action<WebExchange>? whenDone = null)
    {
        WebExchange exchange = new() { whenDone = whenDone };
        MainThread.Run(() => Transport.Send(request, p => exchange.Progress = p, exchange.Stopped), exchange.Complete);
        return exchange;
    }
}
