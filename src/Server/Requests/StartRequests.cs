namespace Pelmora.Server.Requests;

using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using Keltro;
using Keltro.Net.Client;
using Pelmora.Server.Backend;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Features.Social;
using Pelmora.Server.Players;

/// <summary>What is asked before there is a session. Whatever session such a request carries is an old one.</summary>
static class StartRequests
{
    const long DeletionGrace = 30 * 24 * 3600;

    /// <summary>Anybody may register, so there has to be an end to what that puts on the disk.</summary>
    const int MostPlayers = 500;

    public static TargetResponse Target(ServerContext server, Request request) => new() { address = "", type = "dev" };

    public static GetAssetFileResponse AssetFile(ServerContext server, Request request) =>
        new() { data = new GetAssetFileData { asset_file = server.Options.Bundles.Version } };

    public static NotiCheckResponse Maintenance(ServerContext server, Request request) =>
        new() { check = [.. Announcements.Read(server).maintenance.Where(pause => pause.end > server.Now)] };

    public static VersionResponse Version(ServerContext server, Request request)
    {
        Announcements told = Announcements.Read(server);
        return new VersionResponse { latest = Describe(server, told.latest_version), min = Describe(server, told.lowest_version) };
    }

    public static ServerInfoResponse Info(ServerContext server, Request request) => new() { data = new ServerInfoData { tz = "+00:00" } };

    /// <summary>A device asks at every start, and gets the same player unless it has signed in as another.</summary>
    public static RegisterResponse Register(ServerContext server, Request request)
    {
        string device = request.Text("device_id");
        if (device == "")
            throw Refusal.BadRequest("no \"device_id\"");
        long id = Connections.PlayerOfDevice(server, IdFor(device));
        Player player = server.Players.Find(id) ?? Admit(server, id);
        string password = server.Key.PasswordOf(id);
        if (server.Accounts.FindByName($"{id}") is { } account && !server.Accounts.HasPassword(account, password))
            Reclaim(server.Accounts, account, player, password);
        return new RegisterResponse { userid = id.ToString(), pwd = password, lost = server.Players.TakeLoss(id) };
    }

    /// <summary>Begins a session, which ends the one before.</summary>
    public static LoginResponse Login(ServerContext server, Request request)
    {
        Account account = server.Accounts.FindByTicket(request.Text("pf_sess", "")) ?? throw Refusal.InvalidTicket;
        if (!long.TryParse(account.Name, out long id) || server.Players.Find(id) is not { } player)
            throw Refusal.NoPlayer;
        // Anybody can open an account under a player's name, but not with the password that the player was given.
        if (!server.Accounts.HasPassword(account, server.Key.PasswordOf(id)))
            throw Refusal.InvalidTicket;
        if (Announcements.Read(server).blocked.Contains(id))
            return new LoginResponse { userid = $"{id}", ret = Refusal.Blocked.Code, error = Refusal.Blocked.Message };
        if (player.DeletionAskedAt > 0 && server.Now - player.DeletionAskedAt > DeletionGrace)
        {
            // The account stays, and with it the receipts of the past.
            account.FormerOrders.UnionWith(player.Store.Orders);
            server.Accounts.Save(account);
            server.Players.Delete(player);
            throw Refusal.Removed;
        }
        if (player.DeletionAskedAt > 0 && !request.Flag("revoke"))
            throw Refusal.DeletionAsked;
        string session = Convert.ToHexStringLower(server.Options.Secrets(24));
        player.DeletionAskedAt = 0;
        player.AccountId = account.PlayerId;
        player.SessionDigest = SecretDigest.Of(session);
        player.Device = IdFor(request.Text("device_id", ""));
        server.Players.Save(player);
        return new LoginResponse
        {
            userid = player.Id.ToString(),
            sessid = session,
            reg_ts = player.RegisteredAt,
            time = new TimeData { poll = server.Options.Features.WinNews ? 30 : 0, check_poll = 0 },
        };
    }

    /// <exception cref="Refusal">The session isn't the player's present one.</exception>
    public static Player FindPlayer(ServerContext server, Request request)
    {
        if (server.Players.Find(request.Long("userid", 0)) is { } player && player.SessionDigest != ""
            && player.SessionDigest == SecretDigest.Of(request.Text("sessid", "")))
            return player;
        throw Refusal.InvalidSession;
    }

    static VersionData? Describe(ServerContext server, string version) => version == "" ? null : new VersionData
    {
        ver = version,
        img = server.PictureUrl(NoticeTable.UpdatePicture),
        rolling_banner_img = server.PictureUrl(NoticeTable.BannerOf(NoticeTable.UpdatePicture)),
        is_popup_visible = true,
    };

    static Player Admit(ServerContext server, long id)
    {
        if (server.Players.Count >= MostPlayers)
            throw Refusal.Full;
        Player player = new() { Id = id, RegisteredAt = server.Now, Nick = $"Diver{id % 10_000:0000}" };
        server.Options.Newcomer?.Invoke(player);
        server.Players.Save(player);
        return player;
    }

    /// <summary>
    /// The account under the player's name has another password. Either the server's key was lost, and the account is the player's own,
    /// or somebody else has opened it, who must not get the player's password with it.
    /// </summary>
    static void Reclaim(AccountBook accounts, Account account, Player player, string password)
    {
        if (account.PlayerId == player.AccountId)
            accounts.SetPassword(account, password);
        else
            account.Name = "";
        accounts.Save(account);
    }

    /// <summary>Fifteen digits, so that every reader of numbers keeps them all.</summary>
    public static long IdFor(string device)
    {
        byte[] digest = SHA256.HashData(Encoding.UTF8.GetBytes(device));
        return 100_000_000_000_000 + (long)(BinaryPrimitives.ReadUInt64BigEndian(digest) % 900_000_000_000_000);
    }
}
