/*
 * Checks what signing in and having friends bring into a player's inbox, and which account a
 * sign-in leads to. The tests start a TestServer, log players in by device and join them to a
 * profile: TokenOf fetches the profile's token over the web route, and Connect hands it to
 * fb_connect. After that Letters reads the inbox and Claim collects from it, so results are judged
 * by what the server answers and not by its inner state. Time moves only when a test changes
 * server.Time.
 */
namespace Pelmora.Server.Tests;

using System.Text;
using System.Text.Json;
using Keltro;
using Keltro.Net.Client;
using Pelmora.Contract;

/// <summary>What friends bring each other through the inbox.</summary>
public class FriendTests
{
    /// <summary>
    /// Profile ids for the sign-in route. The gift test looks for the name "Finn" in a letter's
    /// text, so the profile 1002 has to bear that name on the server.
    /// </summary>
    const string Marina = "1001", Finn = "1002";

    [Fact]
    public void TheOfferToSignInPaysOnlyBySigningIn()
    {
        using TestServer server = new();
        TestPlayer player = server.LogIn();
        // Read before the first connect, so that the sum at the end would also show coins paid too
        // early or twice.
        long coins = player.Coins;
        InboxItemData offer = Assert.Single(Letters(player, InboxItemType.FacebookLogin));
        Assert.Equal("There is nothing to collect here.", Claim<InboxClaimRespnose>(player, offer).error);

        // The second connect must change nothing: the bonus letter below is still a single one,
        // and the coins grow by one million, not two.
        Connect(server, player, Marina);
        Connect(server, player, Marina);
        Assert.Empty(Letters(player, InboxItemType.FacebookLogin));
        Assert.Equal("There is nothing to collect here.", Claim<InboxClaimRespnose>(player, Assert.Single(Letters(player, InboxItemType.InviteFriends))).error);
        Claim<InboxClaimRespnose>(player, Assert.Single(Letters(player, InboxItemType.FacebookLoginBonus)));
        Assert.Equal(coins + 1_000_000, player.Coins);
    }

    [Fact]
    public void AGiftReachesTheFriendOnceAWeekAndBringsTheSenderNothing()
    {
        using TestServer server = new();
        TestPlayer marina = server.LogIn("one");
        TestPlayer finn = server.LogIn("two");
        Connect(server, marina, Marina);
        Connect(server, finn, Finn);
        long coins = marina.Coins;
        int gifts = Letters(finn, InboxItemType.CollectGift).Length;
        // Asks for the inbox again at each call, because claims and time change it. Letters to
        // other friends are left out by the name in the text.
        InboxItemData[] forFinn() => [.. Letters(marina, InboxItemType.SendGift1Week).Where(letter => letter.msg!.Contains("Finn", StringComparison.Ordinal))];

        InboxItemData letter = Assert.Single(forFinn());
        // The reply to a claim carries the letters that are left, and the claimed one is gone from
        // them. A second claim with the same id is refused, so Finn's count below grows by one and
        // not by two.
        Assert.DoesNotContain(Claim<InboxRespnose>(marina, letter).data!, left => left.id == letter.id);
        Assert.Equal("There is nothing to collect here.", Claim<InboxRespnose>(marina, letter).error);
        Assert.Equal(gifts + 1, Letters(finn, InboxItemType.CollectGift).Length);
        Assert.Equal(coins, marina.Coins);
        Assert.Empty(forFinn());
        // Seven days after the gift the letter to Finn is there again.
        server.Time += TimeSpan.FromDays(7);
        Assert.Single(forFinn());
    }

    [Fact]
    public void LettersToFriendsRestWhileNobodyIsSignedIn()
    {
        using TestServer server = new();
        TestPlayer marina = server.LogIn();
        Connect(server, marina, Marina);
        int letters = Letters(marina, InboxItemType.SendGift1Week).Length;
        marina.Ask<PlatformConnectResponse>("fb_disconnect");
        Assert.Empty(Letters(marina, InboxItemType.SendGift1Week));
        Connect(server, marina, Marina);
        // The first half of the pair guards the second: if there had been no letters at the start,
        // 0 would equal 0 and the test would prove nothing.
        Assert.Equal((true, letters), (letters > 0, Letters(marina, InboxItemType.SendGift1Week).Length));
    }

    [Fact]
    public void AnInvitationRewardsItsSenderOnceTheFriendHasCome()
    {
        using TestServer server = new();
        TestPlayer marina = server.LogIn("one");
        TestPlayer finn = server.LogIn("two");
        string token = Connect(server, marina, Marina);
        // Marina sends the invitation through the graph route with her own token. The reply's
        // result is JSON inside a string, so it is parsed once more to get the request's id.
        GraphReply sent = SignIn<GraphReply>(server, SignInRoutes.Graph, new GraphCall { token = token, method = "POST", path = $"me/apprequests?to={Finn}&data=invite" });
        using JsonDocument result = JsonDocument.Parse(sent.result);
        string id = result.RootElement.GetProperty("request").GetString()!;
        Assert.Equal(0, marina.Ask<ClientResponse>("fb_request", new() { ["type"] = "invite", ["request"] = id }).ret);
        // Reports that a player came by this invitation. It can be called for anyone and
        // repeatedly, which the steps below use.
        void follow(TestPlayer player) => player.Ask<FBRequestResponse>("fb_response", new() { ["requests"] = new[] { id } });

        // Neither the sender herself nor a friend who hasn't signed in makes the invitation count.
        // Once Finn is connected, two reports still leave a single reward letter.
        follow(marina);
        follow(finn);
        Assert.Empty(Letters(marina, InboxItemType.InviteReward));
        Connect(server, finn, Finn);
        follow(finn);
        follow(finn);
        Assert.Equal(2_000_000, Claim<InboxClaimRespnose>(marina, Assert.Single(Letters(marina, InboxItemType.InviteReward))).data!.val);
    }

    /// <summary>An account stays with its sign-in, and with the device that it began on.</summary>
    [Fact]
    public void SigningOutOnAnotherDeviceTakesNoAccountAway()
    {
        using TestServer server = new();
        // Returns the account that the server answers with, which may be another than the one the
        // device was logged in to.
        long connect(string device) => long.Parse(server.LogIn(device).Ask<PlatformConnectResponse>(
            "fb_connect", new() { ["device_id"] = device, ["access_token"] = TokenOf(server, Marina) }).userid!);
        // The first account takes Marina's profile. The second belongs to device two and has no
        // profile yet.
        long first = connect("one"), second = server.LogIn("two").Id;
        Assert.Equal(first, connect("two"));
        // The answer still names the account that is being left. Afterwards device two is back at
        // its own account, while device one keeps the first.
        Assert.Equal($"{first}", server.LogIn("two").Ask<PlatformConnectResponse>("fb_disconnect").userid);
        Assert.Equal((first, second), (server.LogIn("one").Id, server.LogIn("two").Id));
        Assert.Equal(first, connect("two"));

        // This time the sign-out happens on the device where the account began, and that sets the
        // profile free: the connect on device two below joins it to the second account.
        server.LogIn("one").Ask<PlatformConnectResponse>("fb_disconnect");
        Assert.Equal((first, second), (server.LogIn("one").Id, server.LogIn("two").Id));
        Assert.Equal(second, connect("two"));
    }

    static InboxItemData[] Letters(TestPlayer player, InboxItemType type) => [.. player.Ask<InboxRespnose>("inbox").data!.Where(letter => letter.type == (int)type)];

    /// <summary>
    /// T is chosen by the letter, as gifts answer with the remaining inbox and others with a value.
    /// A refusal can be read from either through error.
    /// </summary>
    static T Claim<T>(TestPlayer player, InboxItemData letter) where T : ClientResponse => player.Ask<T>("inbox_claim", new() { ["id"] = letter.id });

    static T SignIn<T>(TestServer server, string route, BackendCall call) where T : BackendReply =>
        Wire.Read<T>(Encoding.UTF8.GetString(server.Web("POST", $"/signin/{route}", Wire.Write(call)).Body));

    static string TokenOf(TestServer server, string profile) =>
        SignIn<TokenReply>(server, SignInRoutes.Token, new SignInCall { provider = IdentityKinds.FaceBook, profile = profile }).token;

    /// <returns>The profile's token.</returns>
    static string Connect(TestServer server, TestPlayer player, string profile)
    {
        string token = TokenOf(server, profile);
        // The player's id serves as the device's id. The check makes this helper fit only profiles
        // that are free or already this player's, since otherwise another account's id would come
        // back.
        Assert.Equal($"{player.Id}", player.Ask<PlatformConnectResponse>("fb_connect", new() { ["device_id"] = $"{player.Id}", ["access_token"] = token }).userid);
        return token;
    }
}
