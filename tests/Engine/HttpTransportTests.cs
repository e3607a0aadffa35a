/*
 * Checks over real local sockets how web requests deal with silent servers and with a system
 * proxy. Serve plays the other side: it accepts one connection, sends a prepared answer, perhaps a
 * few more bytes, and then holds the connection open until it is cancelled. The tests drive the
 * engine with Host.RunUntil while Serve runs beside it, then cancel and await Serve so that no
 * task outlives the test.
 */
namespace Pelmora.Engine.Tests;

using System.Net.Sockets;
using System.Text;
using IPAddress = System.Net.IPAddress;
using WebProxy = System.Net.WebProxy;

public sealed class HttpTransportTests : EngineTest
{
    /// <summary>A server that takes the request and then falls silent is given up, but one that is only slow isn't.</summary>
    [Theory]
    [InlineData("", 0, 0.5, "The server doesn't answer")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nhal", 0, 0.5, "The server doesn't answer")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nhal", 6, 3, "")]
    public async Task A_silent_server_is_given_up(string beginning, int furtherBytes, double patience, string error)
    {
        using TcpListener listener = new(IPAddress.Loopback, 0);
        // Port 0 lets the system choose a free one, which LocalEndpoint names only after the
        // start.
        listener.Start();
        using CancellationTokenSource end = new();
        // In the slow case six pauses of 3 / 5 = 0.6 s take 3.6 s, longer than the patience of 3
        // s, yet no single gap reaches it. The 3 + 6 bytes fill the promised length of 9.
        Task serving = Serve(listener, beginning, furtherBytes, patience / 5, end.Token);
        WebExchange exchange = Web.Send(new WebRequest($"http://{listener.LocalEndpoint}/") { Patience = patience });
        Assert.True(Host.RunUntil(() => exchange.IsDone));
        Assert.Equal(error, exchange.Error);
        await end.CancelAsync();
        await serving;
    }

    /// <summary>Many systems name a proxy for all addresses, which then looks for this machine's servers on its own.</summary>
    [Fact]
    public async Task A_proxy_is_not_asked_for_servers_on_this_machine()
    {
        // The default proxy holds for the whole process, so it is put back in the end even if the
        // test fails.
        System.Net.IWebProxy before = HttpClient.DefaultProxy;
        using TcpListener proxy = new(IPAddress.Loopback, 0), server = new(IPAddress.Loopback, 0);
        proxy.Start();
        server.Start();
        HttpClient.DefaultProxy = new WebProxy($"http://{proxy.LocalEndpoint}");
        using CancellationTokenSource end = new();
        try
        {
            Task serving = Task.WhenAll(Serve(proxy, "HTTP/1.1 204 No Content\r\n\r\n", 0, 0, end.Token), Serve(server, "HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nhi", 0, 0, end.Token));
            WebExchange near = Web.Send(new WebRequest($"http://{server.LocalEndpoint}/") { Patience = 5 }), far = Web.Send(new WebRequest("http://far.test/") { Patience = 5 });
            Assert.True(Host.RunUntil(() => near.IsDone && far.IsDone));
            // The two status codes tell who answered: 200 comes from the server itself, 204 from
            // the proxy.
            Assert.Equal((200, 204), (near.StatusCode, far.StatusCode));
            await end.CancelAsync();
            await serving;
        }
        finally
        {
            HttpClient.DefaultProxy = before;
        }
    }

    /// <summary>Sends the rest byte by byte, which takes longer than the client would wait in silence.</summary>
    static async Task Serve(TcpListener listener, string beginning, int furtherBytes, double pause, CancellationToken end)
    {
        using TcpClient client = await listener.AcceptTcpClientAsync(end);
        NetworkStream stream = client.GetStream();
        await stream.WriteAsync(Encoding.ASCII.GetBytes(beginning), end);
        for (int i = 0; i < furtherBytes; i++)
        {
            await Task.Delay(TimeSpan.FromSeconds(pause), end);
            await stream.WriteAsync("."u8.ToArray(), end);
        }
        // Keeps the connection open, since closing it would look like an end and not like silence.
        // The continuation swallows the cancellation, so that awaiting Serve doesn't throw.
        await Task.Delay(Timeout.Infinite, end).ContinueWith(_ => { }, TaskScheduler.Default);
    }
}
