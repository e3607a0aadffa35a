namespace Pelmora.Tests;

using System.Text;
using Pelmora.Engine;

/// <summary>A way to the server on which one request always gets the same reply.</summary>
sealed class Altered(IWebTransport way, string name, string reply) : IWebTransport
{
    public async Task<WebReply> Send(WebRequest request, Action<float> progress, CancellationToken stopped)
    {
        WebReply real = await way.Send(request, progress, stopped);
        return Encoding.UTF8.GetString(request.Body ?? []).Contains($"\"req\":\"{name}\"") ? new WebReply(200, Encoding.UTF8.GetBytes(reply)) : real;
    }
}
