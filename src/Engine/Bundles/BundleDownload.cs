namespace Pelmora.Engine;

/// <summary>What a cached bundle is filed under: its address, with the content hash or a version number.</summary>
public readonly record struct BundleKey(ContentHash Hash, uint Version = 0);

/// <summary>
/// Gets a bundle from the cache or the network and opens it. Whatever arrives is checked before it is kept, and a
/// damaged file in the cache is fetched anew.
/// </summary>
public sealed class BundleDownload : IWaitable
{
    const long LargestBundle = 256 << 20;

    /// <summary>Seconds. The server may have to draw the bundle first.</summary>
    const double Patience = 120;

    readonly CancellationTokenSource stop = new();

    BundleDownload() { }

    public bool IsDone { get; private set; }

    public bool KeepWaiting => !IsDone;

    public float Progress { get; private set; }

    public string Error { get; private set; } = "";

    /// <summary>Nothing came in all the time that a bundle may take.</summary>
    public bool HasTimedOut { get; private set; }

    /// <summary>None until the download has ended well.</summary>
    public BundleFile? Bundle { get; private set; }

    public bool IsFromCache { get; private set; }

    /// <param name="key">Null passes the cache by.</param>
    /// <param name="timeout">Seconds; 0 means no limit.</param>
    public static BundleDownload Start(string url, BundleKey? key, int timeout = 0)
    {
        BundleDownload download = new();
        MainThread.Run(() => download.Fetch(url, key, timeout), (bundle, failure) =>
        {
            download.Bundle = bundle;
            download.HasTimedOut = failure is OperationCanceledException && !download.stop.IsCancellationRequested;
            download.Error = failure switch
            {
                null => "",
                OperationCanceledException => download.HasTimedOut ? "The server doesn't answer" : "Aborted",
                _ => failure.Message,
            };
            download.Progress = 1;
            download.IsDone = true;
        });
        return download;
    }

    public void Abort() => stop.Cancel();

    async Task<BundleFile?> Fetch(string url, BundleKey? key, int timeout)
    {
        if (key is { } filed && BundleCache.Open(url, filed) is { } known)
        {
            IsFromCache = true;
            return known;
        }
        WebRequest request = new(url) { Timeout = timeout, Patience = Patience, MaxBytes = LargestBundle };
        WebReply reply = await Web.Transport.Send(request, p => Progress = p, stop.Token).ConfigureAwait(false);
        if (reply.StatusCode is < 200 or >= 300)
            throw new InvalidDataException($"HTTP {reply.StatusCode}");
        if (!BundleFile.IsSound(reply.Body, key?.Hash ?? default))
        {
            Log.Warning($"What came from {url} is damaged or not the bundle that was meant");
            throw new InvalidDataException("Damaged bundle");
        }
        return (key is { } file ? BundleCache.Keep(url, file, reply.Body) : BundleFile.OpenSound(reply.Body)) ?? throw new InvalidDataException("Unreadable bundle");
    }
}
