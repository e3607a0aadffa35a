/*
 * Sends requests to the test server's Server.Send: Backend writes a call as the body of a POST,
 * passes it through Web and reads the reply as T.
 */
namespace Pelmora.Server.Tests;

using System.Text;
using Pelmora.Contract;
using Pelmora.Engine;

static class BackendAccess
{
    public static T Backend<T>(this TestServer server, string call, BackendCall sent)
        where T : BackendReply =>
        Wire.Read<T>(Encoding.UTF8.GetString(server.Web("POST", BackendRoutes.PathOf("title", call), Wire.Write(sent)).Body));

    public static WebReply Web(this TestServer server, string method, string path, string body = "")
    {
        WebRequest request = new($"http://127.0.0.1{path}") { Method = method, Body = Encoding.UTF8.GetBytes(body) };
        // Blocks until the reply is there.
        return server.Server.Send(request, _ => { }, CancellationToken.None).GetAwaiter().GetResult();
    }
}
