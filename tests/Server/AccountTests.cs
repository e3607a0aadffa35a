/*
 * Checks who a request is taken for, and what of an account survives a restart, a second login,
 * deletion or a damaged file. Each test has a TestServer of its own and reaches it as the game
 * does, through requests such as register and login, or through the backend calls, which hand out
 * tickets. TicketOf joins the two by registering a device and logging in with the name and
 * password it gets; Login then offers a ticket to the game. Restart makes later answers depend on
 * what was stored, and server.Time is moved forward to let deadlines pass.
 */
namespace Pelmora.Server.Tests;

using System.Text;
using System.Text.Json.Nodes;
using Keltro;
using Keltro.Net.Client;
using Pelmora.Contract;
using Pelmora.Server.Data;

public class AccountTests
{
    [Fact]
    public void ADeviceKeepsItsPlayer()
    {
        using TestServer server = new();
        TestPlayer first = server.LogIn("phone");
        first.Ask<ClientResponse>("user_set", new() { ["key"] = "sea_visit", ["value"] = "3" });
        server.Restart();

        TestPlayer again = server.LogIn("phone"), other = server.LogIn("tablet");
        // The key unknown is left out of both lists instead of coming back without a value, so
        // keys and values still pair up by position. The value of tutorial is one this test never
        // set.
        GetSettingResponse settings = again.Ask<GetSettingResponse>("user_get", new() { ["keys"] = new[] { "sea_visit", "unknown", "tutorial" } });

        Assert.Equal(first.Id, again.Id);
        Assert.NotEqual(first.Id, other.Id);
        Assert.Equal(["sea_visit", "tutorial"], settings.keys!);
        Assert.Equal(["3", "1,3,6,200"], settings.values!);
        Assert.Equal(first.Login.reg_ts, again.Login.reg_ts);
    }

    [Fact]
    public void ANewSessionEndsTheOldOneAndNobodyElses()
    {
        using TestServer server = new();
        // The order matters: the second phone login has to come after the first to end it, while
        // the tablet belongs to another player.
        TestPlayer old = server.LogIn("phone"), other = server.LogIn("tablet"), now = server.LogIn("phone");

        Assert.Equal("invalid sessid", old.Ask<UserCoreResponse>("user_core").error);
        Assert.Equal(0, now.Ask<UserCoreResponse>("user_core").ret);
        Assert.Equal(0, other.Ask<UserCoreResponse>("user_core").ret);
        // A valid session counts only with its own player: the tablet's session with the phone's
        // userid is refused.
        Assert.Equal("invalid sessid", other.Ask<UserCoreResponse>("user_core", new() { ["userid"] = now.Id }).error);
    }

    /// <summary>A game that runs on while the server starts anew asks with what it was given, in the game and in the store.</summary>
    [Fact]
    public void WhoIsLoggedInStaysSoWhenTheServerStartsAnew()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        string ticket = TicketOf(server);
        server.Restart();

        Assert.Equal(0, player.Ask<UserCoreResponse>("user_core").ret);
        Assert.Equal(BackendCodes.Success, server.Backend<ReceiptReply>(BackendRoutes.Pay, new PayCall { ticket = ticket, item = "shop.coins.2" }).code);
        Assert.Equal(BackendCodes.NotLoggedIn, server.Backend<AccountReply>(BackendRoutes.Account, new BackendCall { ticket = ticket + "0" }).code);
    }

    [Fact]
    public void AnEMailLoginAlsoOutlivesTheServer()
    {
        const string Credentials = """{"email":"diver@sea.example","password":"secret"}""";
        using TestServer server = new();
        server.Web("PUT", "/mail/Auth/title/RegisterEmailUser", Credentials);
        string reply = Encoding.UTF8.GetString(server.Web("POST", "/mail/Auth/title/LoginWithEmailAddress", Credentials).Body);
        string ticket = JsonNode.Parse(reply)!["accessToken"]!.GetValue<string>();
        server.Restart();
        Assert.Equal(BackendCodes.Success, server.Backend<AccountReply>(BackendRoutes.Account, new BackendCall { ticket = ticket }).code);
    }

    [Fact]
    public void APlayerHasOnePicture()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        (string Key, object Value, (int, string) Picture)[] table =
        [
            ("pic_num", 3, (3, "")),
            ("pic_url", "http://pictures.example/me.png", (-1, "http://pictures.example/me.png")),
            ("pic_num", 5, (5, "")),
        ];
        // The profile is kept from row to row, so each shows what replaces what: first 3, then an
        // address that turns the number to -1, then 5, which drops the address.
        foreach ((string key, object value, (int, string) picture) in table)
        {
            player.Ask<ClientResponse>("profile_set", new() { [key] = value });
            ProfileData profile = player.Ask<ProfileResponse>("profile").data!;
            Assert.Equal(picture, (profile.pic_num, profile.pic_url));
        }
    }

    [Fact]
    public void RequestsBeforeTheLoginCarryAnySession()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        // A client may still send a stale session and a foreign userid here; checking them would
        // lock it out before it can log in.
        foreach (string request in new[] { "target", "get_asset_file", "noti_check", "version", "server_info", "register" })
            Assert.Equal(0, player.Ask<ClientResponse>(request, new() { ["sessid"] = "old", ["userid"] = 5, ["device_id"] = "device" }).ret);
    }

    [Fact]
    public void AnotherAccountUnderThePlayersNameIsNoProof()
    {
        using TestServer server = new();
        RegisterResponse victim = server.Ask<RegisterResponse>("register", new() { ["device_id"] = "device" });
        // The second account has the player's userid for a name but a password of its own, so its
        // ticket stands for somebody else.
        SessionReply account = server.Backend<SessionReply>(BackendRoutes.Register, new RegisterCall { name = victim.userid!, password = "mine" });
        Assert.Equal("invalid ticket", Login(server, account.ticket).error);
    }

    /// <summary>The client compares these texts.</summary>
    [Fact]
    public void ADeletedAccountCanBeTakenBackForAWhile()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        // The spin moves the coins away from the welcome sum; otherwise an account taken back
        // couldn't be told from a new one.
        player.Spin(1012, cheat: 6);
        long coins = player.Coins;
        player.Ask<UserDeleteResponse>("user_delete");
        string ticket = TicketOf(server);

        Assert.Equal("revoke", Login(server, ticket).error);
        Assert.Equal(0, Login(server, ticket, revoke: true).ret);
        Assert.Equal(coins, server.LogIn().Coins);

        server.LogIn().Ask<UserDeleteResponse>("user_delete");
        // After 31 days the first login reports the removal and the next finds nobody behind the
        // same ticket, so the order of these two checks counts.
        server.Time += TimeSpan.FromDays(31);
        Assert.Equal("removed", Login(server, ticket).error);
        Assert.Equal("no uid", Login(server, ticket).error);
        Assert.Equal(Welcome.Coins, server.LogIn().Coins);
    }

    [Fact]
    public void AReceiptThatWasUsedBeforeTheAccountWasDeletedBringsNothing()
    {
        using TestServer server = new();
        server.LogIn();
        // Both receipts are paid for before the deletion but only one is redeemed, so the end can
        // tell a spent receipt from an open one.
        ReceiptReply used = server.Pay("shop.coins.2"), open = server.Pay("shop.coins.5");
        Assert.Equal(0, server.LogIn().Redeem("shop.coins.2", used).ret);
        server.LogIn().Ask<UserDeleteResponse>("user_delete");
        server.Time += TimeSpan.FromDays(31);
        Assert.Equal("removed", Login(server, TicketOf(server)).error);

        // After the restart only stored data can tell that the first receipt is spent, though its
        // account is gone.
        server.Restart();
        TestPlayer player = server.LogIn();
        Assert.Equal("1022", player.Redeem("shop.coins.2", used).error);
        Assert.Equal(Welcome.Coins, player.Coins);
        Assert.Equal(0, player.Redeem("shop.coins.5", open).ret);
    }

    /// <summary>The copy is written first, so a server that is killed leaves a file that is sound, but one version behind.</summary>
    [Fact]
    public void AnAccountFileThatIsBehindItsCopyIsNoDamage()
    {
        using TestServer server = new();
        server.LogIn();
        string folder = Path.Combine(server.Options.DataFolder, "accounts");
        string file = Assert.Single(Directory.GetFiles(folder, "*.json"));
        // The file is read before and after TicketOf, whose login changes it. Without a difference
        // the rest would prove nothing, hence the check below.
        byte[] before = File.ReadAllBytes(file);
        string ticket = TicketOf(server);
        byte[] latest = File.ReadAllBytes(file);
        Assert.NotEqual(before, latest);

        // An older but readable file gives way to its copy: the newer ticket still works, and the
        // folder holds no file marked as damaged.
        File.WriteAllBytes(file, before);
        server.Restart();
        Assert.Equal(BackendCodes.Success, server.Backend<AccountReply>(BackendRoutes.Account, new BackendCall { ticket = ticket }).code);
        Assert.Equal(latest, File.ReadAllBytes(file));
        Assert.Equal([file, file + Engine.KeptFile.CopyEnding], Directory.GetFiles(folder).Order());

        // Without its last 20 bytes the file no longer reads, so it is set aside under another
        // name and written anew from the copy.
        File.WriteAllBytes(file, before[..^20]);
        server.Restart();
        Assert.Contains(file + ".damaged", Directory.GetFiles(folder));
        Assert.Equal(latest, File.ReadAllBytes(file));
    }

    [Fact]
    public void TheMakersAccountsTellWhatIsWrong()
    {
        using TestServer server = new();
        LoginCall login(string name, string password) => new() { name = name, password = password };
        RegisterCall register(string name, string password) => new() { name = name, password = password };
        SessionReply ask(string call, BackendCall sent) => server.Backend<SessionReply>(call, sent);

        // Logging in under an unknown name doesn't create the account: the register call after it
        // still finds the name free and reports is_new.
        SessionReply unknown = ask(BackendRoutes.Login, login("7", "secret"));
        Assert.Equal((1001, "User not found"), (unknown.code, unknown.message));
        SessionReply made = ask(BackendRoutes.Register, register("7", "secret"));
        Assert.Equal((BackendCodes.Success, true), (made.code, made.is_new));
        Assert.Equal(BackendCodes.NameNotAvailable, ask(BackendRoutes.Register, register("7", "other")).code);
        Assert.Equal(BackendCodes.WrongPassword, ask(BackendRoutes.Login, login("7", "other")).code);
        Assert.Equal(BackendCodes.NotLoggedIn, ask(BackendRoutes.Account, new BackendCall { ticket = "guessed" }).code);
        Assert.Equal(BackendCodes.InvalidParameters, ask(BackendRoutes.Register, register("", "")).code);

        server.Restart();
        SessionReply back = ask(BackendRoutes.Login, login("7", "secret"));
        Assert.Equal((made.player_id, false), (back.player_id, back.is_new));

        // With create the device gets an account, without it the same one is found again. Linking
        // that device to a second account is then refused.
        SessionReply guest = ask(BackendRoutes.LoginWith, new IdentityCall { kind = "Device", id = "d", create = true });
        Assert.Equal(guest.player_id, ask(BackendRoutes.LoginWith, new IdentityCall { kind = "Device", id = "d" }).player_id);
        Assert.Equal(BackendCodes.AlreadyLinked, ask(BackendRoutes.Link, new IdentityCall { ticket = back.ticket, kind = "Device", id = "d" }).code);
        // The refused address leaves the name free: the same call with x@y succeeds, and name 8
        // then leads to the guest's player.
        Assert.Equal(BackendCodes.InvalidEmail, ask(BackendRoutes.LinkName, new LinkNameCall { ticket = guest.ticket, name = "8", password = "p", email = "x" }).code);
        Assert.Equal(BackendCodes.Success, ask(BackendRoutes.LinkName, new LinkNameCall { ticket = guest.ticket, name = "8", password = "p", email = "x@y" }).code);
        Assert.Equal(guest.player_id, ask(BackendRoutes.Login, login("8", "p")).player_id);

        // Writes merge by key: the second call names only a, and b outlives it.
        server.Backend<BackendReply>(BackendRoutes.WriteData, new DataCall { ticket = back.ticket, keys = ["a", "b"], values = ["1", "2"] });
        server.Backend<BackendReply>(BackendRoutes.WriteData, new DataCall { ticket = back.ticket, keys = ["a"], values = [""] });
        Assert.Equal(["b"], server.Backend<DataReply>(BackendRoutes.ReadData, new DataCall { ticket = back.ticket }).keys);
    }

    [Fact]
    public void NoSecretIsKeptInTheClear()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        string ticket = TicketOf(server);
        string password = server.Ask<RegisterResponse>("register", new() { ["device_id"] = "device" }).pwd!;
        string[] files = Directory.GetFiles(server.Options.DataFolder, "*", SearchOption.AllDirectories);

        // Copies are searched as well, but not counted. The count also keeps the search below from
        // passing on an empty folder, where Assert.All has nothing to fail on.
        Assert.Equal(3, files.Count(file => !file.EndsWith(Engine.KeptFile.CopyEnding)));
        Assert.All(files, file =>
        {
            string text = File.ReadAllText(file);
            Assert.DoesNotContain(player.Session, text);
            Assert.DoesNotContain(ticket, text);
            Assert.DoesNotContain(password, text);
        });
        // File.GetUnixFileMode isn't supported on Windows. Elsewhere the key file must be open to
        // its owner alone.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path.Combine(server.Options.DataFolder, "server.key")));
    }

    /// <summary>
    /// Each call logs in anew for the device named device and so changes the account file, which
    /// the test of the kept copy relies on.
    /// </summary>
    static string TicketOf(TestServer server)
    {
        RegisterResponse account = server.Ask<RegisterResponse>("register", new() { ["device_id"] = "device" });
        return server.Backend<SessionReply>(BackendRoutes.Login, new LoginCall { name = account.userid!, password = account.pwd! }).ticket;
    }

    static LoginResponse Login(TestServer server, string ticket, bool revoke = false) =>
        server.Ask<LoginResponse>("login", new() { ["device_id"] = "device", ["pf_sess"] = ticket, ["revoke"] = revoke });
}
