namespace Pelmora.Server.Web;

using System.Text;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Backend;
using Pelmora.Server.Data;
using Pelmora.Server.Requests;

/// <summary>Which address leads where. It doesn't matter here how a request came in.</summary>
public sealed class Routes(ServerContext server)
{
    const string Json = "application/json", Text = "text/plain", Page = "text/html";

    readonly BackendDesk backend = new(server.Accounts, new StoreDesk(server), () => server.Now);
    readonly EmailDesk email = new(server.Accounts);

    public RequestDesk Game { get; } = new(server);

    public WebReply Answer(string method, Uri address, byte[] body, string requestId)
    {
        string[] path = [.. address.AbsolutePath.Split('/', StringSplitOptions.RemoveEmptyEntries).Select(Uri.UnescapeDataString)];
        server.Root = address.GetLeftPart(UriPartial.Authority);
        return (method, path) switch
        {
            ("POST", ["api"]) => Reply(Json, Game.Handle(Encoding.UTF8.GetString(body), requestId)),
            ("GET", ["assetbundles", string platform, string directory, string file]) => Bundle(platform, directory, file),
            ("GET", ["orvane-client-config-url-list", string title, "Urlist"]) => Reply(Json, Wire.Write(AddressTable.For(address, title))),
            ("GET", ["pictures", string file]) => Picture(Path.GetFileNameWithoutExtension(file)),
            ("GET", ["address"]) => Reply(Text, "127.0.0.1"),
            ("GET", ["pages", string page]) => Reply(Page, AddressTable.PageOf(page)),
            ("POST", ["backend", _, string call]) => Locked(() => backend.Answer(call, Encoding.UTF8.GetString(body))),
            ("POST" or "PUT", ["mail", "Auth", _, string call]) => Locked(() => email.Answer(call, Encoding.UTF8.GetString(body))),
            _ => NotFound,
        };
    }

    /// <summary>An answer to a game request that isn't carried out.</summary>
    public WebReply Refuse(Refusal refusal) => Reply(Json, Game.Refuse(refusal));

    static WebReply NotFound => new(404, []);

    WebReply Bundle(string platform, string directory, string file) =>
        Array.Exists([platform, directory, file], name => name is "." or ".." || name.AsSpan().ContainsAny("/\\:"))
            || server.Options.Bundles.Read(platform, directory, file) is not { } content
            ? NotFound : new WebReply(200, content, "application/octet-stream");

    WebReply Picture(string name) => server.Options.Bundles.ReadPicture(name) is { } png ? new WebReply(200, png, "image/png") : NotFound;

    WebReply Locked(Func<object?> answer)
    {
        lock (server.Gate)
            try
            {
                return answer() is { } reply ? Reply(Json, Wire.Write(reply)) : NotFound;
            }
            catch (Refusal refusal)
            {
                return Failure(refusal);
            }
            catch (StorageException e)
            {
                Log.Error(e.Message);
                return Failure(Refusal.Storage(e.Message));
            }
            catch (Exception e)
            {
                Log.Exception(e, null, "answering a call");
                return Failure(Refusal.ServerError);
            }
    }

    static WebReply Failure(Refusal refusal) => Reply(Json, Wire.Write(new BackendReply { code = refusal.Code, message = refusal.Message }));

    static WebReply Reply(string type, string text) => new(200, Encoding.UTF8.GetBytes(text), type);
}
