/*
 * Runs a game server inside the test process and plays on it through the same written requests and
 * replies that a client exchanges. TestServer owns the temporary folder, the clock and the
 * options, while TestPlayer registers, logs in and then adds its session to its requests. Players
 * hold the TestServer and not the GameServer behind it, so they can go on asking after a restart.
 * Dispose the TestServer at the end, since that deletes the folder.
 */
namespace Pelmora.Server.Tests;

using Keltro.Net.Client;
using Pelmora.Contract;
using Pelmora.Server.Data;

/// <summary>A server with a folder and a clock of its own.</summary>
public sealed class TestServer : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("server-test-").FullName;

    public TestServer(params MachineSheet[] machines)
    {
        // The clock reads Time at each call, so a test moves the running server's time by setting
        // the property. The fixed seed is there to make chance repeatable, and naming no machines
        // gives all those of the game.
        Options = new ServerOptions
        {
            DataFolder = Directory.CreateDirectory(Path.Combine(folder, "server")).FullName,
            Clock = () => Time,
            Seed = 1,
            Newcomer = Pelmora.Server.Data.Welcome.SkipLessons,
            RationsHeadlines = false,
            IsForDevelopers = true,
            Machines = machines.Length > 0 ? machines : MachineSheets.All,
        };
        Server = new GameServer(Options);
    }

    public DateTimeOffset Time { get; set; } = DateTimeOffset.FromUnixTimeSeconds(1_800_000_000);

    public ServerOptions Options { get; private set; }

    public GameServer Server { get; private set; }

    /// <summary>Ends the server without a word and starts another on the same data.</summary>
    public void Restart(Func<ServerOptions, ServerOptions>? change = null)
    {
        // Changes add up: a later restart without an argument keeps the options of the one before.
        // What the old server held only in memory is lost.
        Options = change is null ? Options : change(Options);
        Server = new GameServer(Options);
    }

    public T Ask<T>(string request, Dictionary<string, object>? keys = null, string requestId = "")
        where T : ClientResponse
    {
        // Copies the caller's keys, then sets these three, which win over entries of the same
        // name.
        Dictionary<string, object> body = new(keys ?? []) { ["req"] = request, ["pos"] = 2, ["store"] = 1 };
        return Wire.Read<T>(Server.Handle(Wire.Write(body), requestId));
    }

    /// <summary>Goes through the start of the game on a device.</summary>
    public TestPlayer LogIn(string device = "device") => new(this, device);

    /// <summary>Replaces a player's file by one from the time before lines had a digest and files a copy.</summary>
    public static void WriteAsOlderVersion(string file, System.Text.Json.Nodes.JsonObject state)
    {
        // Removes the digest from the caller's own object and fails the test if there was none, as
        // the file would then prove nothing about older versions.
        Assert.True(state.Remove("Digest"));
        File.WriteAllText(file, state.ToJsonString() + "\n");
        // A copy left behind would still be in the newer form. Deleting one that does not exist is
        // no error.
        File.Delete(file + Engine.KeptFile.CopyEnding);
    }

    public void Dispose() => Directory.Delete(folder, true);
}

/// <summary>A player who is logged in.</summary>
public sealed class TestPlayer
{
    readonly TestServer server;
    readonly Dictionary<string, object> session;

    /// <summary>
    /// The order is fixed, as each step feeds the next: the device gives a name and password, these
    /// give a ticket, and the ticket gives the session.
    /// </summary>
    public TestPlayer(TestServer server, string device)
    {
        this.server = server;
        RegisterResponse account = server.Ask<RegisterResponse>("register", new() { ["device_id"] = device });
        LoginCall credentials = new() { name = account.userid!, password = account.pwd! };
        SessionReply proof = server.Backend<SessionReply>(BackendRoutes.Login, credentials);
        // A device seen for the first time has no backend account yet, so one is made with the
        // same name and password; a later login skips this.
        if (proof.code == BackendCodes.UserNotFound)
            proof = server.Backend<SessionReply>(BackendRoutes.Register, new RegisterCall { name = credentials.name, password = credentials.password });
        Login = server.Ask<LoginResponse>("login", new() { ["device_id"] = device, ["pf_sess"] = proof.ticket });
        Id = long.Parse(account.userid!);
        session = new() { ["userid"] = Id, ["sessid"] = Login.sessid ?? "" };
    }

    public long Id { get; }

    public LoginResponse Login { get; }

    public string Session => (string)session["sessid"];

    /// <summary>
    /// Sends a request at each read, so it shows the server's current balance; keep the value in a
    /// variable to compare before and after.
    /// </summary>
    public long Coins => Ask<UserCoreResponse>("user_core").user!.coin;

    public T Ask<T>(string request, Dictionary<string, object>? keys = null, string requestId = "")
        where T : ClientResponse
    {
        // Works on a copy so that one request's keys do not stay in the session. They may replace
        // userid or sessid for that request alone.
        Dictionary<string, object> body = new(session);
        foreach ((string key, object value) in keys ?? [])
            body[key] = value;
        return server.Ask<T>(request, body, requestId);
    }

    public GameEnterResponse Enter(int machine) => Ask<GameEnterResponse>("enter", new() { ["slotid"] = machine });

    public GameBetResponse Bet(int machine, long bet) => Ask<GameBetResponse>("bet", new() { ["slotid"] = machine, ["bet"] = bet });

    public GameSpinResponse Spin(int machine, int cheat = -1, string requestId = "")
    {
        Dictionary<string, object> keys = new() { ["slotid"] = machine };
        // Zero counts as a cheat and is sent; only a negative number, such as the default -1,
        // leaves the key out.
        if (cheat >= 0)
            keys["cheat"] = cheat;
        return Ask<GameSpinResponse>("spin", keys, requestId);
    }
}
