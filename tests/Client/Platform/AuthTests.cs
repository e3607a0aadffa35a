/*
 * Runs the platform's account calls against a GameServer in the same process, which the
 * constructor connects by making it the Answer to each request. Tests about odd replies replace
 * Answer and so bypass that server. Await turns a callback into a returned value, and Tell
 * flattens a result into one line of code, detail code and message. Login state lives in the
 * static Util and in Preferences, so the order of Register, LogIn and LogOut within a test
 * matters.
 */
namespace Pelmora.Tests;

using System.Text.Json;
using orvane.Client;
using orvane.Client.Auth;
using orvane.Client.Info;
using orvane.Client.Util;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server;

/// <summary>The ways to log in to the platform, with the backend that the game's own server brings.</summary>
public class AuthTests : PlatformTest
{
    readonly GameServer server;

    public AuthTests()
    {
        // The server takes its time from the host and uses a set seed, so its clock agrees with
        // the client's and runs can be repeated. Its data lies below the test's own folder.
        server = new GameServer(new ServerOptions { DataFolder = Path.Combine(Folders.Root, "server"), Clock = () => Host.UtcNow, Seed = 1 });
        // Waits for the server within the call, and GetResult passes on an exception as it was
        // thrown, not wrapped in an AggregateException.
        Answer = request => server.Send(request, _ => { }, CancellationToken.None).GetAwaiter().GetResult();
    }

    AuthResult LogIn(string name, string password) => Await<AuthResult>(done => Auth.LoginPlatform(Platform.UserID, result => done(result), name, password));

    CreateAccountResult Register(string name, string password) =>
        Await<CreateAccountResult>(done => Auth.RegisterAccount(Platform.UserID, name, password, result => done(result)));

    static string Tell(Result result) => $"{result.Code} {result.DetailCode} {result.Message}";

    [Fact]
    public void Names_and_passwords_open_accounts()
    {
        TellsEvents = true;
        // The result carries 201001 where the event for the same failure carries 1001: the result
        // adds 200000 to the backend's code.
        Assert.Equal("Fail 201001 User not found", Tell(LogIn("7", "secret")));
        Assert.Contains("orvane_account_login_fail[code=1001,message=User not found,gamecode=title]", Story.Take());

        CreateAccountResult account = Register("7", "secret");
        Assert.Equal("Success 100000 Create UserID Account Success", Tell(account));
        Assert.EndsWith("orvane_account_check[check_type=1]", Story.Take());
        Assert.Equal("Fail 201009 Username not available", Tell(Register("7", "other")));
        Assert.Equal("Fail 201003 Invalid username or password", Tell(LogIn("7", "other")));
        // Drops the events of the failed calls, so that the full comparison below starts with the
        // successful login.
        Story.Take();

        // Has to be set before the login, which appends the player and the title to it for
        // SetSelfAuth.
        Util.OrvaneURLS.OringCertURL = "https://cert.test?PID=";
        TellsNative = true;
        AuthResult login = LogIn("7", "secret");
        string player = account.BackendPlayerId!;
        Assert.Equal("Success 100000 Login Backend with 7 Success", Tell(login));
        Assert.Equal((player, player, Platform.UserID, "7"), (login.BackendPlayerId, Util.BackendPlayerID, Util.LoginPlatform, Util.PlayerCIDInfo.UserID));
        Assert.NotEqual("", login.SessionTicket);
        Assert.NotNull(login.LastLoginTime);
        // Events and native calls land in one Story, so their order is checked as well: the player
        // id and title are passed on before the login event, the web addresses after it.
        Assert.Equal(
            "orvane_util_getkit[kitName=Core_AuthKit,version=1.5.2,gamecode=title] " +
            $"SetPID({player}) SetTitleID(title) " +
            $"orvane_account_login[channel_type=UserID,channel_userid=7,userid={player},gamecode=title] " +
            $"SetSelfAuth(https://cert.test?PID={player}&TitleID=title) SetCouponURL() SetNoticeURL() SetSetLimitLose() SetLimitLose() " +
            "SetCustomerService() SetUPPTest() SetCustomerInquiry() SetGameGuide()",
            Story.Take());
        Assert.Equal(("1", player), (Preferences.Get("GetTermsInfo+" + player), Preferences.Get("LPID")));

        Assert.Equal("Success 100000 Set Display Name Success", Tell(
            Await<SetDisplayResult>(done => Auth.SetDisplayName(Platform.UserID, "Zoë", result => done(result)))));
        Util.LogOut([Platform.UserID]);
        // Logging out clears the player id, and a call that worked a moment ago is now refused.
        Assert.Null(Util.BackendPlayerID);
        Assert.Equal("Fail 201074 Not logged in", Tell(
            Await<SetDisplayResult>(done => Auth.SetDisplayName(Platform.UserID, "Zoë", result => done(result)))));
    }

    [Fact]
    public void A_choice_about_notifications_waits_for_the_login()
    {
        Register("7", "secret");
        // Saved after the registration, so it must be LogIn that picks the choice up and empties
        // the slot.
        OrvaneHost.SaveTempNotificationInfo("DayOnly");
        Assert.True(LogIn("7", "secret").IsSuccess());
        Assert.Equal("", OrvaneHost.GetTempNotificationInfo());
    }

    /// <summary>What is asked after the login must not undo it.</summary>
    [Fact]
    public void A_login_holds_without_the_accounts_links()
    {
        Register("7", "secret");
        server.Faults.Add(new Fault(FaultKind.HttpError, "/backend/title/account"));
        // The name in the message comes from the account's links. That request fails here, so the
        // name is missing and two spaces remain, yet the login counts as successful.
        Assert.Equal("Success 100000 Login Backend with  Success", Tell(LogIn("7", "secret")));
    }

    [Fact]
    public void Ways_that_are_missing_say_so_at_once()
    {
        // The list is compared without running the host, so each callback has to be called before
        // its method returns. The null callback and Platform.None add no answer; they just must
        // not throw.
        List<string> answers = [];
        Auth.LoginPlatform(Platform.TZPCAuth, result => answers.Add(Tell(result)), "7", "secret");
        Auth.LoginPlatform(Platform.Google, result => answers.Add(Tell(result)), loginToken: "token");
        Auth.LinkPlatform(Platform.UserID, result => answers.Add(Tell(result)), loginToken: "token");
        Auth.UnlinkPlatform(Platform.UserID, result => answers.Add(Tell(result)));
        Auth.UnlinkPlatform(Platform.UserID, null);
        Auth.LogOutPlatform(Platform.None);
        Assert.Equal(
            [
                "AuthClassLoaderNotFindTargetClass 100000 AuthClassLoaderNotFindTargetClass",
                "ThisAPINotSupportOnTargetPlatform 101012 ThisAPINotSupportOnTargetPlatform",
                "ThisAPINotSupportOnTargetPlatform 101012 ThisAPINotSupportOnTargetPlatform",
                "Fail 100000 Fail",
            ],
            answers);
    }

    /// <summary>Its device could enter the account before; now a name can.</summary>
    [Fact]
    public void A_guest_gets_a_name_and_is_answered_once()
    {
        // Creates the guest directly at the backend, then hands the session to OnLoginLogAuth, as
        // no device login is offered here.
        SessionReply guest = Await<SessionReply>(done => BackendService.Call(
            BackendRoutes.LoginWith, new IdentityCall { kind = IdentityKinds.AndroidDevice, id = "phone", create = true }, done));
        Await<AuthResult>(done => Auth.OnLoginLogAuth(Platform.Device, guest, result => done(result), false));
        Assert.Equal("phone", Util.PlayerCIDInfo.DeviceID);
        Assert.NotNull(Await<DataReply>(done => BackendService.Call(BackendRoutes.ReadData, new DataCall { keys = ["FirstLogin"] }, done)).values.Single());

        Assert.Equal("Success 100000 Link Account Success", Tell(
            Await<LinkResult>(done => Auth.LinkPlatform(Platform.UserID, result => done(result), "8", "secret"))));
        PlayerCIDInfo after = Await<PlayerCIDInfo>(Util.GetPlayerCIDInfo);
        // Linking a name removes the device from the account, and the account gets a mail address
        // that the caller didn't supply.
        Assert.Equal(("8", null), (after.UserID, after.DeviceID));
        Assert.EndsWith("@mail.test", after.EmailID);
        Assert.Equal(("US", "NA"), (Await<CountryInfo>(Util.GetCountry).CountryCode, Await<CountryInfo>(Util.GetCountry).ContinentCode));
    }

    [Fact]
    public void Another_address_is_tried_a_few_times()
    {
        Answer = _ => Json("""{"code":1006,"message":"Email address not available"}""");
        Assert.Equal("Fail 201006 1006: Email address not available", Tell(
            Await<LinkResult>(done => Auth.LinkPlatform(Platform.UserID, result => done(result), "8", "secret"))));
        // Each try made up a different address. After the third refusal the caller gets the
        // backend's 1006 as 201006.
        Assert.Equal(3, Sent.Select(request => BodyOf(request).GetProperty("email").GetString()).Distinct().Count());
    }

    [Theory]
    [InlineData("""{"error":{"code":"EmailAddressNotAvailable","message":"taken"}}""", "EmailAddressNotAvailable 101275 taken")]
    [InlineData("""{"error":{"code":1271,"message":"who?"}}""", "AuthError 101271 who?")]
    [InlineData("""{"error":{"code":"Unheard","message":"odd"}}""", "Fail 100001 odd")]
    [InlineData("""{"error":{"code":"","message":"odd"}}""", "Fail 100001 odd")]
    [InlineData("""{"error":{"code":0,"message":"odd"}}""", "Fail 100001 odd")]
    [InlineData("""{"pid":"P1"}""", "Success 100000 Create Auccount Success")]
    [InlineData("{}", "Fail 100001 The reply names no account")]
    public void Mail_accounts_are_answered_whatever_the_service_says(string reply, string told)
    {
        // The error code may come as a name or a number: 1271 becomes 100000 + 1271 = 101271. An
        // unknown name, an empty one and 0 all end as 100001 with the service's message. A reply
        // with neither error nor pid is a failure too.
        Util.OrvaneURLS.VardelURL = "https://mail.test";
        Answer = _ => Json(reply);
        Assert.Equal(told, Tell(Await<CreateAccountResult>(done => Auth.RegisterEmailAccount("a@b", "secret", result => done(result)))));
        Assert.Equal(("PUT", "https://mail.test/Auth/title/RegisterEmailUser"), (Sent[0].Method, Sent[0].Url));
    }

    [Fact]
    public void Numbers_about_a_player_need_a_player()
    {
        // Empty data is refused before the login is looked at: nobody is logged in here, but the
        // answer is about the data, and nothing is sent.
        Assert.Equal("ParametersCanNotBeZero 100002 Parameter can not be zero", Tell(Await<Result>(done => Util.SetSegmentData([], done))));
        Assert.Empty(Sent);
        Assert.Equal("Fail 101074 Not logged in", Tell(Await<Result>(done => Util.SetSegmentData(new() { ["a"] = 1 }, done))));
        Register("7", "secret");
        // Register alone is enough for this call; no LogIn is needed in between.
        Assert.Equal("Success 100000 Set Segment Success", Tell(Await<Result>(done => Util.SetSegmentData(new() { ["a"] = 1 }, done))));
        Assert.False(Await<DeviceLoginInfo>(Util.LoginToDevicePlatform).IsLoginSuccess);
    }
}
