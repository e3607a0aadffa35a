namespace Pelmora.Server.Web;

using System.Net;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

/// <summary>
/// The web server without the usual host around it, which would answer the signals that are meant for the game and take its
/// time to start.
/// </summary>
sealed class Listener(Func<HttpContext, Task> serve) : IHttpApplication<HttpContext>, IAsyncDisposable
{
    KestrelServer? server;

    /// <param name="port">0 takes any that is free.</param>
    /// <returns>Where it listens, on this machine only.</returns>
    public async Task<string> Start(int port)
    {
        KestrelServerOptions options = new() { AddServerHeader = false };
        options.Limits.MaxRequestBodySize = null;
        options.Listen(IPAddress.Loopback, port);
        SocketTransportFactory sockets = new(Options.Create(new SocketTransportOptions()), NullLoggerFactory.Instance);
        server = new KestrelServer(Options.Create(options), sockets, NullLoggerFactory.Instance);
        await server.StartAsync(this, CancellationToken.None).ConfigureAwait(false);
        return server.Features.Get<IServerAddressesFeature>()!.Addresses.First();
    }

    public async ValueTask DisposeAsync()
    {
        if (server is null)
            return;
        using CancellationTokenSource atOnce = new(TimeSpan.FromSeconds(1));
        await server.StopAsync(atOnce.Token).ConfigureAwait(false);
        server.Dispose();
    }

    HttpContext IHttpApplication<HttpContext>.CreateContext(IFeatureCollection features) => new DefaultHttpContext(features);

    Task IHttpApplication<HttpContext>.ProcessRequestAsync(HttpContext context) => serve(context);

    void IHttpApplication<HttpContext>.DisposeContext(HttpContext context, Exception? exception)
    {
    }
}
