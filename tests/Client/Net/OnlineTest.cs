/*
 * Base for tests that play against a real `GameServer` in the same process. The constructor
 * creates the server, makes the test the static transport and runs `Begin`; from then on each
 * request is noted in `Sent` and passed to `Way`. A test changes `Way` to alter replies and sets
 * it back to `Server` to end that. `LogIn` runs a whole login and returns its notes, and `Dispose`
 * restores the statics.
 */
namespace Pelmora.Tests;

using Keltro.Auth;
using Keltro.Net;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame;
using SlotGame.Popup;

/// <summary>A client with a server of its own, which it reaches without a network unless a test lets the server listen.</summary>
public abstract class OnlineTest : GameTest, IWebTransport
{
    readonly IWebTransport network = Web.Transport;
    readonly ServerSettings settings = ServerSettings.Current;

    protected OnlineTest()
    {
        // The clock follows the host, so server time moves only as the test's time does, and the
        // fixed seed makes chance repeatable. The data lies in the test's own folder.
        Server = new GameServer(new ServerOptions
        {
            DataFolder = Path.Combine(Folders.Root, "server"),
            Clock = () => Host.UtcNow,
            Seed = 1,
            PasswordRounds = 1,
            Newcomer = Pelmora.Server.Data.Welcome.SkipLessons,
        });
        // Has to be set before the test becomes the transport, as `Send` passes requests on to it.
        Way = Server;
        Web.Transport = this;
        ServerSettings.Current = new ServerSettings { TitleId = "title" };
        ServerSettings.Current.MoveTo(new Uri("http://127.0.0.1"));
        Begin();
    }

    protected GameServer Server { get; }

    /// <summary>By which requests travel.</summary>
    protected IWebTransport Way { get; set; }

    protected List<WebRequest> Sent { get; } = [];

    /// <summary>Sets up what the program sets up before its first scene.</summary>
    protected static void Begin()
    {
        // A test that calls `Restart` has to call this again before it logs in.
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, ScreenMatchMode.Expand, 100, 50);
        AccountSystem.Initialize();
        MyInfo.Initialize();
        NetworkSystem.Initialize();
    }

    /// <summary>What the login tells until it has ended.</summary>
    protected string LogIn()
    {
        bool isDone = false;
        // The tuples let one expression set the flag and add the note. A login that succeeds
        // gives, for example, "0.2 0.6 1 done", and one that fails ends in "error:" and the
        // message.
        AccountSystem.Login(
            () => (isDone, _) = (true, Note("done")),
            progress => Note($"{progress}"),
            error => (isDone, _) = (true, Note($"error:{error}")));
        // Fails if neither ending comes in time. Taking the story also empties it, so that the
        // next login starts a new text.
        Assert.True(Host.RunUntil(() => isDone, 60));
        return Story.Take();
    }

    protected bool Note(FormattableString word)
    {
        Story.Add(FormattableString.Invariant(word));
        return true;
    }

    protected bool Note(string word)
    {
        Story.Add(word);
        return true;
    }

    public override void Dispose()
    {
        base.Dispose();
        Web.Transport = network;
        ServerSettings.Current = settings;
    }

    async Task<WebReply> IWebTransport.Send(WebRequest request, Action<float> progress, CancellationToken stopped)
    {
        lock (Sent)
            Sent.Add(request);
        // `Way` is read anew for each request, so a change takes effect in the middle of a run.
        return await Way.Send(request, progress, stopped);
    }
}
