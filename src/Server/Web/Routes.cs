/*
 * Turns a method, an address and a body into a reply by matching the parts of the path; the first
 * pattern that fits wins, and what fits none gets a 404. Calls to the sign-in, transfer,
 * publisher, backend and mail desks run through Locked, which holds the server's gate and turns
 * exceptions into replies. The game's own requests go straight to Game. Pages, pictures and
 * bundles are read without the gate.
 */
namespace Pelmora.Server.Web;

using System.Text;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Backend;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Accounts;
using Pelmora.Server.Features.Seas;
using Pelmora.Server.Requests;

/// <summary>Which address leads where. It doesn't matter here how a request came in.</summary>
public sealed class Routes(ServerContext server)
{
    const string Json = "application/json", Text = "text/plain", Page = "text/html";

    readonly BackendDesk backend = new(server, new StoreDesk(server));
    readonly SignInDesk signIn = new(server);
    readonly TransferDesk transfer = new(server);
    readonly FormerPublisherDesk formerPublisher = new(server);
    readonly EmailDesk email = new(server.Accounts);

    /// <summary>
    /// Answer hands it the game's requests, and Refuse uses it as well, so that a refusal has the
    /// form of a game reply.
    /// </summary>
    public RequestDesk Game { get; } = new(server);

    /// <param name="header">Gives the value of a header, or the empty text.</param>
    public WebReply Answer(string method, Uri address, byte[] body, Func<string, string> header)
    {
        // The path is split before it is unescaped, so an escaped slash stays inside its part and
        // doesn't add another. Empty parts vanish: "/pages//FAQ" becomes "pages" and "FAQ".
        string[] path = [.. address.AbsolutePath.Split('/', StringSplitOptions.RemoveEmptyEntries).Select(Uri.UnescapeDataString)];
        // Keeps scheme, host and port of the latest request, without path or query. It is set
        // before the switch, so that a handler finds it filled in.
        server.Root = address.GetLeftPart(UriPartial.Authority);
        // Two dots in a pattern stand for any number of parts, even none. Both "pages/FAQ" and
        // "hc/en-us/categories/FAQ" therefore ask for "FAQ", whereas "pages" alone fits nothing,
        // because the name needs a part of its own.
        return (method, path) switch
        {
            ("POST", ["api"]) => Reply(Json, Game.Handle(Encoding.UTF8.GetString(body), header(GameServer.RequestIdHeader))),
            ("GET", ["assetbundles", string platform, string directory, string file]) => Bundle(platform, directory, file),
            ("GET", ["orvane-client-config-url-list", string title, "Urlist"]) => Reply(Json, Wire.Write(AddressTable.For(address, title))),
            ("GET", ["pictures", string file]) => Picture(Path.GetFileNameWithoutExtension(file)),
            ("GET", ["address"]) => Reply(Text, "127.0.0.1"),
            ("GET", ["pages" or "hc" or "orvane" or "v8.0", .., string page]) => ShowPage(page, PageLinks.ReadQuery(address.Query)),
            ("GET", ["graph", string user, "picture"]) => Picture(TestProfiles.Find(user)?.Picture ?? ""),
            ("POST", ["signin", string call]) => Locked(() => signIn.Answer(call, Encoding.UTF8.GetString(body))),
            ("POST", ["transfer", "api", string call]) => Locked(() => transfer.Answer(call, Encoding.UTF8.GetString(body))),
            ("GET", ["transfer", "api", "PIDCoverter", string to, _, string id]) => Locked(() => transfer.Convert(to, id)),
            ("GET", ["tansoro", .. var rest]) => Locked(() => formerPublisher.Answer(rest, PageLinks.ReadQuery(address.Query), header("AccessToken"))),
            ("POST", ["backend", _, string call]) => Locked(() => backend.Answer(call, Encoding.UTF8.GetString(body))),
            ("POST" or "PUT", ["mail", "Auth", _, string call]) => Locked(() => email.Answer(call, Encoding.UTF8.GetString(body))),
            _ => NotFound,
        };
    }

    /// <summary>An answer to a game request that isn't carried out.</summary>
    public WebReply Refuse(Refusal refusal) => Reply(Json, Game.Refuse(refusal));

    static WebReply NotFound => new(404, []);

    WebReply Bundle(string platform, string directory, string file)
    {
        // The parts are already unescaped, so one may contain a slash by now. Names with
        // separators or a colon, and the two dot names, are turned down before they reach the
        // bundle reader.
        if (Array.Exists([platform, directory, file], name => name is "." or ".." || name.AsSpan().ContainsAny("/\\:")))
            return NotFound;
        try
        {
            return server.Options.Bundles.Read(platform, directory, file) is { } content ? new WebReply(200, content, "application/octet-stream") : NotFound;
        }
        catch (Exception e)
        {
            // Whoever is at work on its content reads here what is wrong.
            Log.Error($"The bundle {file} can't be built: {e.Message}");
            // A 500 tells a bundle that failed to build from one that doesn't exist, which gets a
            // 404.
            return new WebReply(500, []);
        }
    }

    /// <summary>
    /// Help pages are asked first, so a name used in both classes would show the help page.
    /// </summary>
    WebReply ShowPage(string name, Dictionary<string, string> query) =>
        (HelpPages.Find(name, query) ?? AccountPages.Find(server, name, query)) is { } page ? Reply(Page, page.ToString()) : NotFound;

    WebReply Picture(string name) =>
        server.Options.Bundles.ReadPicture(name) is { } png ? new WebReply(200, png, "image/png") : SeaPictures.Serve(server.Options.DataFolder, name) ?? NotFound;

    /// <summary>
    /// Runs one desk call at a time with the others that come through here. Null from the desk
    /// becomes a 404.
    /// </summary>
    WebReply Locked(Func<object?> answer)
    {
        lock (server.Gate)
            try
            {
                // The reply is written as JSON while the gate is still held, so no other locked
                // call can change the objects it refers to halfway through.
                return answer() is { } reply ? Reply(Json, Wire.Write(reply)) : NotFound;
            }
            catch (Refusal refusal)
            {
                // A refusal is an expected answer: it keeps its own code and isn't logged, unlike
                // the two cases below.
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

    /// <summary>
    /// The HTTP status stays 200 even here; the client has to read the failure from the code in the
    /// body.
    /// </summary>
    static WebReply Failure(Refusal refusal) => Reply(Json, Wire.Write(new BackendReply { code = refusal.Code, message = refusal.Message }));

    static WebReply Reply(string type, string text) => new(200, Encoding.UTF8.GetBytes(text), type);
}
