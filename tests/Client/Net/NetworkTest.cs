/*
 * Base for tests that need requests but no server. The constructor puts the test itself in place
 * of the static transport and sets up settings with a made-up address; `Send` then notes each
 * request in `Sent` and returns what `Answer` makes of it. `Dispose` restores both statics, so
 * that the next test starts from the usual ones.
 */
namespace Pelmora.Tests;

using System.Text;
using System.Text.Json;
using Keltro.Net;
using Keltro.User;
using Pelmora.Engine;

/// <summary>A client with a made-up network: each request is noted, and answered by <see cref="Answer"/>.</summary>
public abstract class NetworkTest : GameTest, IWebTransport
{
    readonly IWebTransport transport = Web.Transport;
    readonly ServerSettings settings = ServerSettings.Current;

    protected NetworkTest()
    {
        Web.Transport = this;
        ServerSettings.Current = new ServerSettings { TitleId = "title", LinkMailDomain = "mail.test" };
        // The address has to be set before `MyInfo` starts up, so that nothing there sees the
        // former settings.
        ServerSettings.Current.MoveTo(new Uri("https://server.test"));
        MyInfo.Initialize();
    }

    /// <summary>What has been sent.</summary>
    protected List<WebRequest> Sent { get; } = [];

    /// <summary>What an exchange brings; an exception stands for a lost connection.</summary>
    protected Func<WebRequest, WebReply> Answer { get; set; } = _ => Json("{}");

    protected static WebReply Json(string text, int status = 200) => new(status, Encoding.UTF8.GetBytes(text));

    protected static string TextOf(WebRequest request) => Encoding.UTF8.GetString(request.Body ?? []);

    protected static JsonElement BodyOf(WebRequest request) => JsonDocument.Parse(TextOf(request)).RootElement;

    public override void Dispose()
    {
        base.Dispose();
        Web.Transport = transport;
        ServerSettings.Current = settings;
    }

    async Task<WebReply> IWebTransport.Send(WebRequest request, Action<float> progress, CancellationToken stopped)
    {
        lock (Sent)
            Sent.Add(request);
        // Makes the reply arrive later even though it is ready, as with a real connection; callers
        // that count on an immediate answer would show up here.
        await Task.Yield();
        return Answer(request);
    }
}
