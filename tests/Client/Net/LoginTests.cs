/*
 * Follows the login from a device's first start to its repetition after failures. `LogIn` returns
 * the progress notes and the ending as one text, so each expected string shows which steps ran and
 * where the login stopped. Faults in `Server` or an `Altered` reply disturb a single service, and
 * the next login shows what the failed one has kept. The last test listens to the log and reads
 * the client's files, to make sure that no secret has got there.
 */
namespace Pelmora.Tests;

using System.Text.Json;
using Keltro.Auth;
using Keltro.Net;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;

public class LoginTests : OnlineTest
{
    /// <summary>
    /// The 0.4 step belongs to the first start on a device; a later start leaves it out. A login in
    /// the same run begins at 0.6, since what comes before is already done.
    /// </summary>
    const string FIRST_START = "0.2 0.4 0.6 1 done", LATER_START = "0.2 0.6 1 done", SAME_RUN = "0.6 1 done";

    [Fact]
    public void A_device_finds_its_account_again()
    {
        Assert.True(AccountSystem.IsFirstLaunch());
        Assert.Equal(FIRST_START, LogIn());
        Assert.False(AccountSystem.IsFirstLaunch());
        string first = MyInfo.ID;
        Assert.NotEqual(0, MyInfo.registedTimeStmap);

        // `Restart` drops what is in memory, so the set-up has to run again before the login. The
        // same ID then comes from the device's own files.
        Restart();
        Begin();
        Assert.Equal("", MyInfo.ID);
        Assert.Equal(LATER_START, LogIn());
        Assert.Equal(first, MyInfo.ID);
        Assert.Equal(SAME_RUN, LogIn());

        // Without this file the device no longer knows its account and gets a new one.
        SlotGame.IO.FileIO.DeleteFile("di.sav");
        Restart();
        Begin();
        Assert.Equal(FIRST_START, LogIn());
        Assert.NotEqual(first, MyInfo.ID);
    }

    /// <summary>Each service that fails ends the login with words, and the next try works.</summary>
    [Theory]
    [InlineData("/orvane-client-config-url-list", FaultKind.LoseRequest, 1, "error:Failed to create the platform's host.", FIRST_START)]
    [InlineData("/orvane-client-config-url-list", FaultKind.Garble, 1, "error:Failed to create the platform's host.", FIRST_START)]
    [InlineData("register", FaultKind.LoseRequest, 4, "error:No connection to the server", FIRST_START)]
    [InlineData("register", FaultKind.Garble, 4, "error:Json parsing error (200)", FIRST_START)]
    [InlineData("register", FaultKind.Refuse, 1, "error:blocked", FIRST_START)]
    [InlineData("/backend", FaultKind.LoseRequest, 2, "0.2 error:No connection to the server", "0.4 0.6 1 done")]
    [InlineData("login", FaultKind.HttpError, 4, "0.2 0.4 0.6 error:HTTP 503", SAME_RUN)]
    [InlineData("login", FaultKind.Refuse, 1, "0.2 0.4 0.6 error:blocked", SAME_RUN)]
    [InlineData("login", FaultKind.LoseAnswer, 1, FIRST_START, SAME_RUN)]
    public void A_service_that_is_down_is_told_and_tried_again(string target, FaultKind kind, int times, string told, string retried)
    {
        // `times` says how many requests go wrong. Four bad tries exhaust the repetitions of a
        // game request, while one lost answer is made up for unseen, so that row tells a normal
        // first start. A refusal is final at once and is not repeated.
        Server.Faults.Add(new Fault(kind, target, times) { Error = "blocked" });
        Assert.Equal(told, LogIn());
        // The second login goes on from where the first one stopped: after a failed registration
        // it tells all steps, after a failed login only those from 0.6.
        Assert.Equal(retried, LogIn());
        // The exact balance shows that repeated requests have neither doubled the coins nor lost
        // them.
        Assert.Equal(3_000_000, CoinsAtServer());
    }

    [Theory]
    [InlineData("""{"ret":0}""", "error:The game server named no account.")]
    [InlineData("""{"ret":0,"userid":"12"}""", "error:The game server named no account.")]
    public void An_account_without_its_parts_is_none(string reply, string told)
    {
        // One reply lacks the ID, the other has nothing beside it. Neither may be kept as an
        // account, so the next login has to go through a whole first start.
        Way = new Altered(Server, "register", reply);
        Assert.Equal(told, LogIn());
        Way = Server;
        Assert.Equal(FIRST_START, LogIn());
    }

    /// <summary>The server may have forgotten the account, but it can't forget it again and again.</summary>
    [Theory]
    [InlineData("no uid", "0.2 0.4 0.6 0.2 0.6 error:no uid")]
    [InlineData("removed", "0.2 0.4 0.6 0.2 0.6 error:removed")]
    public void A_forgotten_account_is_registered_once_more(string error, string told)
    {
        // Here each login is refused. The second "0.2 0.6" is the one new registration, and after
        // it the error ends the login instead of starting another round.
        Way = new Altered(Server, "login", $$"""{"ret":5,"error":"{{error}}"}""");
        Assert.Equal(told, LogIn());

        DeleteAccount();
        // Now a single login is refused: 0.6 is the try with the known account, and the rest is
        // the new registration, which succeeds.
        Server.Faults.Add(new Fault(FaultKind.Refuse, "login") { Error = error });
        Assert.Equal("0.6 0.2 0.6 1 done", LogIn());
    }

    /// <summary>
    /// Gives the test a fresh account on the real server. The login also empties `Story`, so its
    /// notes don't run into the next comparison.
    /// </summary>
    void DeleteAccount()
    {
        Way = Server;
        AccountSystem.DeleteOrvaneAccount();
        LogIn();
    }

    /// <summary>The popup isn't there to ask with, so the login has to end by itself.</summary>
    [Fact]
    public void A_deletion_that_nobody_can_take_back_ends_the_login()
    {
        Server.Faults.Add(new Fault(FaultKind.Refuse, "login") { Error = "revoke" });
        // No second 0.2 follows, so this refusal, unlike "removed", doesn't lead to a new
        // registration.
        Assert.Equal("0.2 0.4 0.6 error:revoke", LogIn());
    }

    [Fact]
    public void No_secret_is_logged_or_stored()
    {
        List<string> logged = [];
        LogLevel level = Log.Level;
        void note(LogEntry entry) => logged.Add(entry.Text);
        // At this level the log should hold as much as possible. Level and handler are static, so
        // the `finally` block has to restore both for other tests.
        Log.Level = LogLevel.Debug;
        Log.Written += note;
        try
        {
            Recorder replies = new(Server);
            Way = replies;
            LogIn();
            // Garbled replies are the likeliest to be quoted in an error message, secrets
            // included. Four of them make the whole login fail.
            Server.Faults.Add(new Fault(FaultKind.Garble, "login", 4));
            LogIn();
            Server.Faults.Add(new Fault(FaultKind.Garble, "/backend", 1));
            LogIn();
            Host.Step();

            string[] secrets = [.. replies.Secrets.Distinct()];
            // Without enough secrets and files to compare, the test would pass without having
            // checked anything.
            Assert.True(secrets.Length >= 5, string.Join(' ', secrets));
            // The server keeps its data under the same root and may store what the client must
            // not, so its folder is left out.
            string[] files = [.. Directory.GetFiles(Folders.Root, "*", SearchOption.AllDirectories)
                .Where(file => !file.StartsWith(Path.Combine(Folders.Root, "server"))).Select(file => File.ReadAllText(file))];
            Assert.True(files.Length >= 3);
            foreach (string secret in secrets)
                Assert.DoesNotContain(files.Concat(logged), text => text.Contains(secret));
            Assert.DoesNotContain(logged, text => text.Contains(MyInfo.UUID));
        }
        finally
        {
            Log.Written -= note;
            Log.Level = level;
        }
    }

    long CoinsAtServer()
    {
        // Asks the server itself, since `MyInfo` would only tell what the client believes.
        var request = NetworkSystem.HTTPRequester.UserCore();
        Host.RunUntil(() => request.isDone);
        return request.data!.user!.coin;
    }

    /// <summary>Remembers the tickets, passwords and sessions that come by.</summary>
    sealed class Recorder(IWebTransport server) : IWebTransport
    {
        public List<string> Secrets { get; } = [];

        public async Task<WebReply> Send(WebRequest request, Action<float> progress, CancellationToken stopped)
        {
            // The reply goes on to the client unchanged, and one that isn't JSON is only skipped
            // by the search.
            WebReply reply = await server.Send(request, progress, stopped);
            try
            {
                using JsonDocument document = JsonDocument.Parse(reply.Body);
                // Replies can finish on several threads at once, hence the lock. Only properties
                // at the top level are searched. Empty values are left out because each text
                // contains the empty string, and the check would then fail for no reason.
                lock (Secrets)
                    foreach (JsonProperty property in document.RootElement.EnumerateObject())
                        if (property.Name is "pwd" or "ticket" or "sessid" && property.Value.ToString() is { Length: > 0 } secret)
                            Secrets.Add(secret);
            }
            catch (JsonException)
            {
            }
            return reply;
        }
    }
}
