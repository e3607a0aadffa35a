namespace Pelmora.Server;

using Microsoft.AspNetCore.Http;
using Pelmora.Engine;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;
using Pelmora.Server.Web;

/// <summary>
/// Everything beyond the network: the game's requests, its content and the services of its maker. It listens on this machine
/// only. A program that holds it can do without the network and put it in the place of <see cref="Web.Transport"/>.
/// </summary>
public sealed class GameServer : IWebTransport, IAsyncDisposable
{
    /// <summary>The header that stays the same when a request is sent again.</summary>
    public const string RequestIdHeader = "X-Request-Id";

    const int MaxBody = 4 << 20;

    readonly ServerContext context;
    readonly Routes routes;
    readonly HttpTransport files = new();
    Listener? listener;
    WebReply last = new(200, []);

    public GameServer(ServerOptions options)
    {
        context = new ServerContext(options);
        routes = new Routes(context);
    }

    /// <summary>What goes wrong on the way to and from this server.</summary>
    public Faults Faults { get; } = new();

    /// <summary>Where it can be reached, such as "http://127.0.0.1:8123"; empty while it doesn't listen.</summary>
    public string Address { get; private set; } = "";

    /// <summary>Answers a game request without any network.</summary>
    /// <inheritdoc cref="RequestDesk.Handle"/>
    public string Handle(string json, string requestId = "") => routes.Game.Handle(json, requestId);

    /// <summary>Lets its host read or change a player between two requests. The client isn't told.</summary>
    public T WithPlayer<T>(long id, Func<Player, T> use)
    {
        lock (context.Gate)
            return use(context.Players.Find(id) ?? throw new ArgumentException($"There is no player {id}"));
    }

    /// <inheritdoc cref="WithPlayer"/>
    public void ChangePlayer(long id, Action<Player> change) => WithPlayer(id, player =>
    {
        change(player);
        context.Players.Save(player);
        return player;
    });

    /// <summary>Begins to listen.</summary>
    public async Task Start()
    {
        listener = new Listener(Serve);
        Address = await listener.Start(context.Options.Port).ConfigureAwait(false);
        Log.Info($"The server listens at {Address}");
    }

    public async Task Stop()
    {
        if (listener is null)
            return;
        await listener.DisposeAsync().ConfigureAwait(false);
        listener = null;
        Address = "";
    }

    async ValueTask IAsyncDisposable.DisposeAsync() => await Stop().ConfigureAwait(false);

    /// <summary>
    /// Answers whatever the address leads to, as if it had come through the network. Built-in files don't lie on any server.
    /// </summary>
    public async Task<WebReply> Send(WebRequest request, Action<float> progress, CancellationToken stopped)
    {
        await Task.Yield();
        Uri address = new(request.Url);
        if (address.IsFile)
            return await files.Send(request, progress, stopped).ConfigureAwait(false);
        using CancellationTokenSource limit = CancellationTokenSource.CreateLinkedTokenSource(stopped);
        if (request.Timeout > 0)
            limit.CancelAfter(TimeSpan.FromSeconds(request.Timeout));
        string header(string name) => request.Headers.GetValueOrDefault(name, "");
        return await Exchange(request.Method, address, request.Body ?? [], header, limit.Token).ConfigureAwait(false)
            ?? throw new HttpRequestException("The connection was lost");
    }

    async Task Serve(HttpContext exchange)
    {
        HttpRequest request = exchange.Request;
        if (IsFromWebPage(request))
        {
            exchange.Response.StatusCode = StatusCodes.Status403Forbidden;
            return;
        }
        byte[] body = await ReadBody(request.Body, exchange.RequestAborted).ConfigureAwait(false);
        Uri address = new(Address + request.Path + request.QueryString);
        WebReply? reply = await Exchange(request.Method, address, body, name => request.Headers[name].ToString(), exchange.RequestAborted).ConfigureAwait(false);
        if (reply is null)
        {
            exchange.Abort();
            return;
        }
        exchange.Response.StatusCode = reply.StatusCode;
        if (reply.ContentType != "")
            exchange.Response.ContentType = reply.ContentType;
        exchange.Response.ContentLength = reply.Body.Length;
        await exchange.Response.Body.WriteAsync(reply.Body, exchange.RequestAborted).ConfigureAwait(false);
    }

    /// <summary>Any page in the player's browser can send to this machine. It then names its origin, or a host of its own that it has pointed here.</summary>
    static bool IsFromWebPage(HttpRequest request) =>
        request.Headers.Origin.Count > 0 || request.Host.Host.ToLowerInvariant() is not ("127.0.0.1" or "localhost" or "[::1]");

    /// <summary>The reply, or null when the connection breaks.</summary>
    async Task<WebReply?> Exchange(string method, Uri address, byte[] body, Func<string, string> header, CancellationToken stopped)
    {
        Fault? fault = Faults.IsEmpty ? null : Faults.Take(address.AbsolutePath, NameOf(body));
        switch (fault?.Kind)
        {
            case FaultKind.Delay:
                await Task.Delay(fault.Delay, stopped).ConfigureAwait(false);
                break;
            case FaultKind.LoseRequest:
                return null;
            case FaultKind.Repeat:
                return last;
            case FaultKind.HttpError:
                return new WebReply(503, []);
            case FaultKind.Refuse:
                return routes.Refuse(new Refusal(fault.Code, fault.Error));
        }
        WebReply reply = body.Length > MaxBody ? routes.Refuse(Refusal.BadRequest("too large")) : routes.Answer(method, address, body, header);
        last = reply;
        return fault?.Kind switch
        {
            FaultKind.LoseAnswer => null,
            FaultKind.Garble => reply with { Body = reply.Body[..(reply.Body.Length / 2)] },
            _ => reply,
        };
    }

    /// <summary>Stops one byte beyond what is accepted.</summary>
    static async Task<byte[]> ReadBody(Stream stream, CancellationToken stopped)
    {
        using MemoryStream body = new();
        byte[] piece = new byte[1 << 14];
        for (int read; body.Length <= MaxBody && (read = await stream.ReadAsync(piece, stopped).ConfigureAwait(false)) > 0;)
            body.Write(piece, 0, read);
        return body.ToArray();
    }

    static string NameOf(byte[] body)
    {
        try
        {
            using Request request = Request.Read(System.Text.Encoding.UTF8.GetString(body));
            return request.Name;
        }
        catch (Refusal)
        {
            return "";
        }
    }
}
