/*
 * Carries out one web request and returns its reply, either over HTTP or, for file addresses, from
 * the folder of built-in bundles. Send picks the way by the address, sets the time limits and
 * hands the open reply to ReadBody, which collects it in pieces under a size limit. Any status
 * code comes back as a normal reply; bad addresses, lost connections, oversized bodies and expired
 * limits surface as exceptions, which WebExchange turns into texts.
 */
namespace Pelmora.Engine;

using System.Net.Http.Headers;

/// <summary>Exchanges over HTTP, and files of this program's own built-in folder.</summary>
public sealed class HttpTransport : IWebTransport
{
    /// <summary>
    /// Shared by all requests so that connections are reused. Its own timeout is off because Send
    /// sets limits for each request.
    /// </summary>
    static readonly HttpClient client = new(new SocketsHttpHandler
    {
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        ConnectTimeout = TimeSpan.FromSeconds(10),
        Proxy = new ProxyForOthers(),
    })
    { Timeout = System.Threading.Timeout.InfiniteTimeSpan };

    public async Task<WebReply> Send(WebRequest request, Action<float> progress, CancellationToken stopped)
    {
        if (!Uri.TryCreate(request.Url, UriKind.Absolute, out Uri? address))
            throw new HttpRequestException($"\"{request.Url}\" is no address");
        // Built-in files skip the time limits, the size limit and the progress reports below.
        if (address.IsFile)
            return await ReadBuiltIn(address.LocalPath, stopped).ConfigureAwait(false);
        if (address.Scheme is not ("http" or "https"))
            throw new HttpRequestException($"Addresses that begin with {address.Scheme} are not served");

        using CancellationTokenSource limit = CancellationTokenSource.CreateLinkedTokenSource(stopped);
        // The tokens form a chain: stopping the exchange or reaching this limit also cancels the
        // silence token, which is the one handed to the calls below.
        if (request.Timeout > 0)
            limit.CancelAfter(TimeSpan.FromSeconds(request.Timeout));
        using CancellationTokenSource silence = CancellationTokenSource.CreateLinkedTokenSource(limit.Token);
        // Each call starts the countdown afresh. The first covers connecting and waiting for the
        // headers, later ones the gap between two pieces.
        void wait() => silence.CancelAfter(TimeSpan.FromSeconds(request.Patience));
        wait();
        using HttpRequestMessage message = new(new HttpMethod(request.Method), address);
        if (request.Body is not null)
            message.Content = new ByteArrayContent(request.Body);
        foreach ((string name, string value) in request.Headers)
        {
            // HttpClient keeps this header with the content and refuses it among the request's
            // own, so it is dropped when there is no body.
            if (name.Equals("Content-Type", StringComparison.OrdinalIgnoreCase))
            {
                if (message.Content is not null)
                    message.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(value);
            }
            else
            {
                message.Headers.TryAddWithoutValidation(name, value);
            }
        }
        using HttpResponseMessage reply = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, silence.Token).ConfigureAwait(false);
        byte[] body = await ReadBody(reply, request.MaxBytes, progress, wait, silence.Token).ConfigureAwait(false);
        return new WebReply((int)reply.StatusCode, body, reply.Content.Headers.ContentType?.MediaType ?? "");
    }

    /// <param name="onArrival">Called with every piece.</param>
    static async Task<byte[]> ReadBody(HttpResponseMessage reply, long maxBytes, Action<float> progress, Action onArrival, CancellationToken stopped)
    {
        long? length = reply.Content.Headers.ContentLength;
        // An unannounced length is null, which makes this comparison false; the count inside the
        // loop then enforces the limit.
        if (length > maxBytes)
            throw new InvalidDataException("The reply is too large");
        using Stream stream = await reply.Content.ReadAsStreamAsync(stopped).ConfigureAwait(false);
        using MemoryStream body = new(length is > 0 and < 1 << 28 ? (int)length : 4096);
        byte[] piece = new byte[1 << 16];
        for (int read; (read = await stream.ReadAsync(piece, stopped).ConfigureAwait(false)) > 0;)
        {
            onArrival();
            body.Write(piece, 0, read);
            if (body.Length > maxBytes)
                throw new InvalidDataException("The reply is too large");
            // Without an announced length no share can be worked out, so progress isn't reported.
            if (length > 0)
                progress(Math.Min(1, body.Length / (float)length));
        }
        // When the announced length was exact, the buffer is full to its end and can be handed out
        // without a copy.
        return body.Length == body.Capacity ? body.GetBuffer() : body.ToArray();
    }

    static async Task<WebReply> ReadBuiltIn(string path, CancellationToken stopped)
    {
        // Resolving the path first removes any ".." parts, and the trailing separator keeps out
        // sibling folders whose names merely begin the same way.
        string full = Path.GetFullPath(path), folder = Path.GetFullPath(Folders.BuiltInBundles) + Path.DirectorySeparatorChar;
        if (!full.StartsWith(folder, StringComparison.Ordinal) || !File.Exists(full))
            return new WebReply(404, []);
        return new WebReply(200, await File.ReadAllBytesAsync(full, stopped).ConfigureAwait(false));
    }
}
