namespace Pelmora.Server.Features.Social;

using Keltro;
using Keltro.Net.Client;
using Pelmora.Contract;
using Pelmora.Server.Data.Accounts;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Players;
using Pelmora.Server.Requests;

/// <summary>
/// Ties sign-ins to players. No account can get lost by that: each one belongs to the device or the test profile that it began with,
/// and a sign-in only leads past it for as long as it holds.
/// </summary>
static class Connections
{
    public static PlatformConnectResponse ConnectFacebook(Call call) => Connect(call, IdentityKinds.FaceBook, call.Body.Text("access_token"));

    public static PlatformConnectResponse ConnectApple(Call call) => Connect(call, IdentityKinds.Apple, call.Body.Text("token"));

    /// <summary>Only the device that the account began on takes it off the sign-in. Any other just stops being led to it.</summary>
    public static PlatformConnectResponse DisconnectFacebook(Call call)
    {
        SocialBook book = call.Server.Social;
        if (!IsOnOwnDevice(call.Player))
        {
            book.Devices.Remove(call.Player.Device);
            book.Save();
            return new PlatformConnectResponse { userid = $"{call.Player.Id}" };
        }
        foreach (TestProfiles.Row profile in TestProfiles.All)
        {
            string signIn = KeyOf(IdentityKinds.FaceBook, profile);
            if (book.Owners.GetValueOrDefault(signIn) != call.Player.Id)
                continue;
            book.Owners.Remove(signIn);
            foreach ((long device, _) in book.Devices.Where(used => used.Value == signIn).ToArray())
                book.Devices.Remove(device);
        }
        book.Save();
        return new PlatformConnectResponse { userid = $"{call.Player.Id}" };
    }

    /// <summary>The player that a device starts with: the one that its sign-in leads to, or its own.</summary>
    public static long PlayerOfDevice(ServerContext server, long own) =>
        server.Social.Devices.TryGetValue(own, out string? signIn) && server.Players.Find(server.Social.Owners.GetValueOrDefault(signIn)) is { } owner
            ? owner.Id
            : own;

    public static Player? FindOwner(ServerContext server, string provider, TestProfiles.Row profile) =>
        server.Players.Find(profile.Level > 0 ? OwnIdOf(profile) : server.Social.Owners.GetValueOrDefault(KeyOf(provider, profile)));

    /// <summary>Who the player is at the social network; null while the account isn't connected.</summary>
    public static TestProfiles.Row? ProfileOf(Call call) =>
        Array.Find(TestProfiles.All, profile => call.Server.Social.Owners.GetValueOrDefault(KeyOf(IdentityKinds.FaceBook, profile)) == call.Player.Id);

    static PlatformConnectResponse Connect(Call call, string provider, string token)
    {
        ServerContext server = call.Server;
        TestProfiles.Row profile = TestProfiles.Find(server.Tokens.SubjectOf(provider, token) ?? "") ?? throw Refusal.InvalidToken;
        long device = StartRequests.IdFor(call.Body.Text("device_id"));
        Player owner = FindOwner(server, provider, profile) ?? (profile.Level > 0 ? CreateOwnPlayer(server, profile) : call.Player);
        server.Social.Owners[KeyOf(provider, profile)] = owner.Id;
        server.Social.Devices[device] = KeyOf(provider, profile);
        server.Social.Save();
        if (provider == IdentityKinds.FaceBook && !owner.Social.HasLoginBonus)
            Welcome(call with { Player = owner }, profile);
        return new PlatformConnectResponse { userid = $"{owner.Id}", pwd = owner.Id == call.Player.Id ? null : server.Key.PasswordOf(owner.Id) };
    }

    /// <summary>The first sign-in brings a bonus, and a gift from each friend.</summary>
    static void Welcome(Call call, TestProfiles.Row profile)
    {
        call.Player.Social.HasLoginBonus = true;
        Inbox.Send(call, InboxItemType.FacebookLoginBonus, FriendTable.LoginBonus, "Thank you for signing in!", FriendTable.Keeps);
        foreach (TestProfiles.Row friend in TestProfiles.All.Where(row => row != profile))
            FriendMessages.Give(call, friend);
        call.Server.Players.Save(call.Player);
    }

    static Player CreateOwnPlayer(ServerContext server, TestProfiles.Row profile)
    {
        Player player = new() { Id = OwnIdOf(profile), RegisteredAt = server.Now, Nick = profile.Name };
        Data.Welcome.SkipLessons(player);
        server.Options.Newcomer?.Invoke(player);
        Progress.Raise(player, profile.Level);
        player.Coins = profile.Coins;
        server.Players.Save(player);
        return player;
    }

    /// <summary>Whether the session runs on the device that the account began on. An unknown one is taken for that.</summary>
    static bool IsOnOwnDevice(Player player) => player.Device == 0 || player.Device == player.Id;

    /// <summary>Far below the ids of devices.</summary>
    static long OwnIdOf(TestProfiles.Row profile) => long.Parse(profile.Id);

    static string KeyOf(string provider, TestProfiles.Row profile) => $"{provider} {profile.Id}";
}
