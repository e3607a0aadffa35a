/*
 * Tests linking a game account to an outside platform. Two `SignIn` stubs are registered for
 * Facebook and Apple, and `Connect` drives one link to its end. `Way` decides what the server
 * replies, by wrapping `Server` in an `Altered` reply for a single request name. The tests then
 * compare the outcome, the sign-in flags, the active scene and the `account_link` events, which
 * the class collects in `Story` as the current attribution receiver. A second login often follows,
 * because what the link has left behind shows only there.
 */
namespace Pelmora.Tests;

using Keltro.Auth;
using Keltro.LoadingScreen;
using Keltro.Platform;
using Keltro.Scene;
using Keltro.User;
using orvane.Client;
using Pelmora.Engine;
using Pelmora.Server;

using Outcome = Keltro.Auth.AccountSystem.PlatformConnectionResult;

/// <summary>Accounts that other platforms lead to.</summary>
public class ConnectingTests : OnlineTest, IAttribution
{
    /// <summary>
    /// Taken by the field initialiser, so before the constructor replaces the static source;
    /// `Dispose` puts it back.
    /// </summary>
    readonly Func<string, SceneObject?> source = Scenes.Source;
    /// <summary>
    /// Apple starts signed in, so a plain `LogIn` in these tests meets a device that already
    /// belongs to somebody.
    /// </summary>
    readonly SignIn facebook = new(), apple = new() { IsLoggedIn = true };

    public ConnectingTests()
    {
        Scenes.Source = name => SceneObject.Blueprint(name);
        AccountSystem.AddPlatformLogin(new(PlatformLoginType.Facebook, facebook, "fb_connect", "access_token"));
        AccountSystem.AddPlatformLogin(new(PlatformLoginType.Apple, apple, "apple_connect", "token"));
    }

    /// <summary>
    /// Runs the host until the callback has come, then half a second more, so that what follows the
    /// callback, such as a change of scene, has happened before the caller looks. If the callback
    /// doesn't come, the result stays null, which equals no expected outcome.
    /// </summary>
    Outcome? Connect(PlatformLoginType type)
    {
        Outcome? outcome = null;
        Attribution.Current = this;
        AccountSystem.ConnectToPlatform(type, result => outcome = result);
        Host.RunUntil(() => outcome is not null);
        Host.Run(0.5);
        return outcome;
    }

    /// <summary>
    /// A request without a body gives an empty text, so the searches below need no null check.
    /// </summary>
    static string TextOf(WebRequest request) => System.Text.Encoding.UTF8.GetString(request.Body ?? []);

    [Theory]
    [InlineData("""{"ret":0}""", Outcome.Success, true, "")]
    [InlineData("""{"ret":9}""", Outcome.Failed, false, "")]
    [InlineData("""{"ret":0,"userid":"12","required":"register"}""", Outcome.FailedAndRestart, true, SceneSystem.IntroScene)]
    [InlineData("""{"ret":0,"userid":"12","pwd":"secret"}""", Outcome.SuccessAndRestart, true, SceneSystem.IntroScene)]
    public void The_server_decides_whose_account_it_is(string reply, Outcome outcome, bool staysIn, string scene)
    {
        // Apple is signed out for the first login, which would otherwise try to link the new
        // account to it. It is signed in again afterwards, so that the check below can see whether
        // a restart signs it out.
        apple.IsLoggedIn = false;
        LogIn();
        apple.IsLoggedIn = true;
        Way = new Altered(Server, "fb_connect", reply);

        Assert.Equal(outcome, Connect(PlatformLoginType.Facebook));
        Assert.Equal((staysIn, scene == "", scene), (facebook.IsLoggedIn, apple.IsLoggedIn, Scenes.Active));
        // The event follows the sign-in and not the outcome: `FailedAndRestart` keeps Facebook
        // signed in and is noted as 1, while ret 9 signs it out and is noted as 3.
        Assert.Contains($"account_link:{(staysIn ? 1 : 3)}", Story.Take());

        // From here on only the requests of the second login count. Facebook is signed out so that
        // this login shows just the account that the link has left on the device.
        Sent.Clear();
        Way = Server;
        facebook.IsLoggedIn = false;
        LogIn();
        // A reply with `pwd` hands over account 12, and the next login has to use that name and
        // password. With `required` the old account is dropped instead, so the first request to
        // the API registers a new one.
        Assert.Equal(outcome == Outcome.SuccessAndRestart, Sent.Exists(request => TextOf(request).Contains("\"name\":\"12\",\"password\":\"secret\"")));
        Assert.Equal(outcome == Outcome.FailedAndRestart, TextOf(Sent.First(request => request.Url.EndsWith("/api"))).Contains("\"register\""));
    }

    [Theory]
    [InlineData(PlatformLoginResult.Canceled, 2)]
    [InlineData(PlatformLoginResult.Failed, 3)]
    public void A_sign_in_that_does_not_work_connects_nothing(PlatformLoginResult result, int noted)
    {
        // The second call, with `None`, fails as well but adds no event, so `Story` holds a single
        // entry for two failures. `Sent` stays empty because the server is asked only after the
        // platform has signed the player in.
        facebook.Result = result;
        Assert.Equal(Outcome.Failed, Connect(PlatformLoginType.Facebook));
        Assert.Equal(Outcome.Failed, Connect(PlatformLoginType.None));
        Assert.Equal($"account_link:{noted}", Story.Take());
        Assert.Empty(Sent);
        TakeErrors();
    }

    /// <summary>The next way through the intro makes up for a request that has failed.</summary>
    [Fact]
    public void The_name_of_a_sign_in_outlasts_a_failed_request()
    {
        LogIn();
        PlatformLoginSystem.Instance.SaveFacebookProfileInfo(new FBUser { name = "Marlo", pic_url = "http://pictures.example/1" });
        Server.Faults.Add(new Fault(FaultKind.Refuse, "profile_set"));
        // The refused request must leave the saved name in place, as the second load has nothing
        // else to take it from. Only the load that succeeds uses it up, hence the null at the end.
        Assert.False(TryLoad(new ProfileFirstPicLoadingItem()).success);
        Load(new ProfileFirstPicLoadingItem());
        Assert.Equal(("Marlo", "http://pictures.example/1"), (MyInfo.Profile.Nick, MyInfo.Profile.PicUrl));
        Assert.Null(PlatformLoginSystem.Instance.ConsumeFacebookProfileInfo());
    }

    /// <summary>The first start of a device whose player has signed in already.</summary>
    [Fact]
    public void A_new_account_belongs_to_who_is_signed_in()
    {
        // No account exists yet, but the Apple sign-in alone keeps this from counting as a first
        // launch.
        Assert.False(AccountSystem.IsFirstLaunch());
        Way = new Altered(Server, "apple_connect", """{"ret":0}""");
        Assert.Equal("0.2 0.4 0.6 1 done", LogIn());
        // The count has to be 2 by now, one call more than a single sign-in.
        Assert.Equal(1, apple.LogIns - 1);

        // With the account gone the login links to Apple again, and a refusal there ends it with
        // an error after progress 1, in place of "done".
        AccountSystem.DeleteOrvaneAccount();
        Way = new Altered(Server, "apple_connect", """{"ret":1}""");
        Assert.Equal("0.2 0.6 1 error:Apple failed.", LogIn());
    }

    [Fact]
    public void Only_the_own_account_is_disconnected()
    {
        LogIn();
        facebook.IsLoggedIn = true;
        List<bool> answers = [];
        // The array is built after the login, since its second entry needs the ID that the login
        // brings. A reply that names user 12 is not about this player and gives false; the own ID
        // gives true.
        foreach (string user in new[] { "12", MyInfo.ID })
        {
            Way = new Altered(Server, "fb_disconnect", $$"""{"ret":0,"userid":"{{user}}"}""");
            AccountSystem.DisconnectToPlatform(PlatformLoginType.Facebook, answers.Add);
            Host.Run(0.5);
        }
        // The host doesn't run after these three calls, so their answers have to arrive at once.
        // Facebook is false this time, its link having just been removed.
        AccountSystem.DisconnectToPlatform(PlatformLoginType.Facebook, answers.Add);
        AccountSystem.DisconnectToPlatform(PlatformLoginType.Apple, answers.Add);
        AccountSystem.DisconnectToPlatform(PlatformLoginType.None, answers.Add);
        Assert.Equal([false, true, false, false], answers);
        Assert.False(AccountSystem.IsAnyPlatformLoggedIn(PlatformLoginType.None));
    }

    public override void Dispose()
    {
        Scenes.Source = source;
        base.Dispose();
    }

    /// <summary>
    /// Lets only `account_link` through: `LogIn` compares the whole of `Story`, and other events
    /// would mix with its progress notes.
    /// </summary>
    void IAttribution.SendEvent(string name, IReadOnlyDictionary<string, object> attributes)
    {
        if (name == "account_link")
            Story.Add($"{name}:{attributes["end_result"]}");
    }

    /// <summary>
    /// A platform whose answer the test chooses. `Result` starts at the enum's zero value, and
    /// tests that don't set it count on that being a success.
    /// </summary>
    sealed class SignIn : IPlatformLogin
    {
        public PlatformLoginResult Result { get; set; }

        public int LogIns { get; private set; }

        public bool IsLoggedIn { get; set; }

        public string IdentityToken => "proof";

        public string Error => "no";

        public void LogIn(Action<PlatformLoginResult>? onComplete)
        {
            LogIns++;
            // A sign-in that is cancelled or fails leaves an earlier one standing, because the
            // flag is only ever added to here.
            IsLoggedIn |= Result == PlatformLoginResult.Success;
            // The answer is posted rather than called directly, so the caller has returned from
            // `LogIn` before it hears the result.
            MainThread.Post(() => onComplete?.Invoke(Result));
        }

        public void LogOut() => IsLoggedIn = false;

        public override string ToString() => "Apple";
    }
}
