/*
 * Drives login, link and unlink through the sign-in channels and checks result codes, accounts and
 * what reaches logs and files. Run picks the Auth call for a channel and operation and hands back
 * its Result, while BeginWithoutName first puts the e-mail channel on a device account. Order
 * matters: Cancels, Intercept, Profile and the store are set before the call they are meant to
 * affect.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Platform;
using orvane.Client;
using orvane.Client.Auth;
using orvane.Client.Util;
using Pelmora.Contract;
using Pelmora.Engine;

using Code = orvane.Client.Result.ErrorCode;
using Platform = orvane.Client.Util.Platform;

public sealed class ChannelTests : StandInTest
{
    const string Mail = "diver@mail.test", Password = "a-secret-of-the-deep";

    static readonly Platform[] working = [Platform.Device, Platform.EMail, Platform.FaceBook, Platform.Google, Platform.Palqo];

    /// <summary>
    /// Success is tried on all eight channels, 8 × 3 = 24 cases. Refusal and lost network need a
    /// working channel, 5 × 3 = 15 each. Cancel also leaves out unlink, Device and EMail, so 3 × 2
    /// = 6. Together that makes 60.
    /// </summary>
    public static TheoryData<Platform, string, string> Cases =>
    [
        .. from channel in (Platform[])[.. working, Platform.IosApple, Platform.IosGameCenter, Platform.IosGoogle]
            from operation in (string[])["login", "link", "unlink"]
            from outcome in (string[])["success", "cancel", "refusal", "no network"]
            where outcome == "success" || working.Contains(channel)
            where outcome != "cancel" || (operation != "unlink" && channel is not (Platform.Device or Platform.EMail))
            select (channel, operation, outcome),
    ];

    [Theory]
    [MemberData(nameof(Cases))]
    public void Every_operation_answers_once_and_keeps_its_secrets(Platform channel, string operation, string outcome)
    {
        List<string> lines = [];
        void note(LogEntry entry) => lines.Add($"{entry}");
        // Listening starts before the preparation below, so text logged by the first login and
        // link is searched for secrets too.
        Log.Written += note;
        BeginWithoutName(channel);
        // An unlink needs a link to undo, and a mail login needs an account that has the address.
        // Both are prepared before the outcome is staged, so a cancel or refusal hits only the
        // operation under test.
        if (operation == "unlink" || (operation, channel) is ("login", Platform.EMail))
            Run(channel, "link");
        Cancels = outcome == "cancel";
        // A login by mail is refused at another path than the rest. The body carries both a number
        // and an error name; the number 1013 comes back below as detail code 201013.
        if (outcome == "refusal")
            Intercept(channel == Platform.EMail && operation == "login" ? "/mail/" : "/backend/", """{"code":1013,"message":"no","error":{"code":"InvalidToken"}}""");
        if (outcome == "no network")
            Intercept("/");

        Result result = Run(channel, operation);
        Log.Written -= note;

        // Two groups are expected to fail even when nothing is staged: the three iOS channels and
        // the unlinking of an e-mail address.
        bool canWork = working.Contains(channel) && (operation, channel) is not ("unlink", Platform.EMail);
        Assert.Equal(canWork && outcome == "success", result.IsSuccess());
        if (canWork && outcome == "refusal")
            Assert.Equal(201013, result.DetailCode);
        // Only a cancelled login has its codes compared; a cancelled link merely has to fail. The
        // default arm serves Palqo, since Device and EMail have no cancel cases.
        if ((operation, outcome) is ("login", "cancel"))
            Assert.Equal((Code.LoginUserCancelled, channel switch { Platform.FaceBook => 201143, Platform.Google => 201332, _ => 101011 }), (result.Code, result.DetailCode));

        Preferences.Save();
        string written = string.Join('\n', [.. lines, .. Events, .. Directory.GetFiles(Folders.Root, "*", SearchOption.AllDirectories).Select(File.ReadAllText)]);
        // Missing secrets are skipped, because the empty string is contained in every text and
        // would fail the check.
        foreach (string? secret in (string?[])[Password, Facebook.Token, PlayGames.Client.ServerAuthCode, Util.PalqoToken, Util.PalqoIDToken, (result as AuthResult)?.SessionTicket])
            if (!string.IsNullOrEmpty(secret))
                Assert.DoesNotContain(secret, written, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(Platform.Device)]
    [InlineData(Platform.EMail)]
    [InlineData(Platform.FaceBook)]
    [InlineData(Platform.Google)]
    [InlineData(Platform.Palqo)]
    public void A_linked_channel_leads_to_the_same_account(Platform channel)
    {
        BeginWithoutName(channel);
        string? account = Util.BackendPlayerID;
        Run(channel, "link");
        Util.LogOut([channel]);

        Assert.Equal(account, ((AuthResult)Run(channel, "login")).BackendPlayerId);
    }

    [Fact]
    public void A_token_counts_only_at_the_service_that_has_issued_it()
    {
        Run(Platform.FaceBook, "login");
        // The token of the Facebook login is offered as a Google and as a portal identity, then a
        // made-up one as Facebook's own. Each must come back as InvalidToken.
        foreach (IdentityCall forged in (IdentityCall[])[Identities.Google(Facebook.Token), Identities.Portal(Facebook.Token), new() { kind = IdentityKinds.FaceBook, id = "1001", token = "1001" }])
            Assert.Equal(BackendCodes.InvalidToken, Await<SessionReply>(done => BackendService.Call(BackendRoutes.LoginWith, forged, done)).code);
    }

    [Fact]
    public void The_portal_renews_its_stored_token_and_shows_its_page_again_when_that_is_refused()
    {
        Run(Platform.Palqo, "login");
        Assert.True(Await<Result>(done => Auth.LoginPlatform(Platform.Palqo, result => done(result), "at=other&it=other")).IsSuccess());
        Assert.Single(Pages);

        KeltroPrefs.SetLocalValue(OrvaneHost.PORTAL_TOKEN_KEY, "stale");
        // The refused token costs one failed login; the next login succeeds, and the two together
        // add one page.
        Assert.Equal(Code.CanNotGetPalqoToken, Run(Platform.Palqo, "login").Code);
        Assert.True(Run(Platform.Palqo, "login").IsSuccess());
        Assert.Equal(2, Pages.Count);

        Auth.LogOutPlatform(Platform.Palqo);
        Assert.False(KeltroPrefs.ContainsLocalValue(OrvaneHost.PORTAL_TOKEN_KEY) || KeltroPrefs.ContainsLocalValue(OrvaneHost.PORTAL_PLAYER_KEY));
    }

    [Fact]
    public void The_social_network_tells_of_profile_friends_and_invitations()
    {
        FacebookLogin facebook = FacebookLogin.Instance;
        Assert.Equal(PlatformLoginResult.Success, Await<PlatformLoginResult>(facebook.LogIn));
        FBUser me = Await<FBUser?>(done => facebook.GetMe(done, true))!;
        Assert.Equal(("Marina Reef", ""), (me.name, me.email));
        // The player reads it when the sign-in fails at the first start.
        Assert.Equal("The sign-in with Facebook", facebook.ToString());
        Assert.Equal(["1002", "1003", "1004"], Await<FBFriend[]?>(done => facebook.GetFriends(done, true))!.Select(friend => friend.uid));
        Profile = "Finn";
        // The first sign-in still stands here although Profile has changed, which is why the
        // request read after the next sign-in names Marina Reef as sender.
        Assert.Equal(["1002"], Await<FacebookResult?>(done => facebook.SendAppInvite("", "", null, "invite", done))!.To);

        facebook.LogOut();
        Assert.Equal((false, 0), (facebook.IsLoggedIn, facebook.GetFriendsCount()));
        Await<PlatformLoginResult>(facebook.LogIn);
        FBRequest request = Assert.Single(Await<List<FBRequest>?>(facebook.GetRequests)!);
        Assert.Equal(("invite", "Marina Reef"), (request.data, request.from_name));
    }

    [Theory]
    [InlineData(Store.Android, false, PlatformLoginResult.Failed)]
    [InlineData(Store.iOS, true, PlatformLoginResult.Failed)]
    [InlineData(Store.iOS, false, PlatformLoginResult.Success)]
    public void The_other_phones_sign_in_works_only_there(Store store, bool cancels, PlatformLoginResult expected)
    {
        AppService.Store = store;
        Cancels = cancels;
        Assert.Equal(expected, Await<PlatformLoginResult>(AppleLogin.Instance.LogIn));
        Assert.Equal(expected == PlatformLoginResult.Success, AppleLogin.Instance.IsLoggedIn);

        // With a stored user nobody is asked.
        Cancels = true;
        Assert.Equal(expected, Await<PlatformLoginResult>(AppleLogin.Instance.LogIn));
    }

    [Fact]
    public void A_consent_that_is_taken_back_signs_the_player_out()
    {
        AppService.Store = Store.iOS;
        AppleLogin apple = AppleLogin.Instance;
        Assert.Equal(PlatformLoginResult.Success, Await<PlatformLoginResult>(apple.LogIn));

        // There is no title screen here to go back to.
        Keltro.Scene.SceneSystem.Hold();
        apple.Client.CredentialsRevoked!();
        Assert.False(apple.IsLoggedIn);
    }

    /// <summary>Only an account without a password can be given an address and one.</summary>
    void BeginWithoutName(Platform channel)
    {
        if (channel == Platform.EMail)
            Run(Platform.Device, "login");
    }

    /// <summary>
    /// The arms are tried from the top, so unlink is settled before Palqo is told apart. Palqo gets
    /// one empty text in place of mail and password, and an operation that is neither link nor
    /// unlink counts as a login.
    /// </summary>
    Result Run(Platform channel, string operation) => Await<Result>(done =>
    {
        switch (operation, channel)
        {
            case ("unlink", _): Auth.UnlinkPlatform(channel, result => done(result)); break;
            case ("link", Platform.Palqo): Auth.LinkPlatform(channel, result => done(result), ""); break;
            case ("link", _): Auth.LinkPlatform(channel, result => done(result), Mail, Password); break;
            case (_, Platform.Palqo): Auth.LoginPlatform(channel, result => done(result), ""); break;
            default: Auth.LoginPlatform(channel, result => done(result), Mail, Password); break;
        }
    });
}
