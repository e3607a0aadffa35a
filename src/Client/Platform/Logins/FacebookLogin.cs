/*
 * Wraps the Facebook client for signing in and out, invites, shares and app links. LogIn passes
 * through Initialize, so it also works before the client has started, and each finished attempt is
 * remembered in local preferences. IsLoggedIn falls back on that memory while the client reports
 * no session. The client's answers come through callbacks, and the cached profile and friends live
 * until LogOut clears them.
 */
namespace Keltro.Platform;

using orvane.Client;
using Pelmora.Engine;
using SlotGame;

/// <summary>Facebook: the sign-in, the profile, friends and their requests.</summary>
public partial class FacebookLogin : Singleton<FacebookLogin>, IPlatformLogin
{
    /// <summary>What the requests of invited friends carry.</summary>
    public const string REQUEST_DATA_INVITE = "invite";

    /// <summary>
    /// Holds 1 after a sign-in and 0 after a sign-out; a missing key reads as signed out.
    /// </summary>
    const string LOGGEDIN_STATE_KEY = "fbloggedinstate";

    static readonly string[] PERMISSIONS = ["public_profile", "email"];

    /// <summary>Every log asks for it, and it lies enciphered.</summary>
    bool? wasLoggedIn;

    /// <summary>Also after a start, before the client has its session back.</summary>
    public bool IsLoggedIn => Facebook.IsLoggedIn || (wasLoggedIn ??= KeltroPrefs.ContainsLocalValue(LOGGEDIN_STATE_KEY) && KeltroPrefs.GetLocalValue(LOGGEDIN_STATE_KEY, 0) == 1);

    /// <summary>Whether the player has closed the last sign-in himself.</summary>
    public bool WasCancelled { get; private set; }

    public string IdentityToken => Facebook.Token;

    public string Error => "Facebook connection failed.";

    /// <summary>As errors name it.</summary>
    public override string ToString() => "The sign-in with Facebook";

    public FacebookToken? AccessToken => Client.AccessToken;

    static IFacebookClient Client => Facebook.Client;

    /// <summary>
    /// Calls back with the client's real state after the attempt, so false means that it did not
    /// start. A client already running is not started again, only activated. The game's clock
    /// stands still while the client hides the game.
    /// </summary>
    public void Initialize(Action<bool>? onComplete)
    {
        void finish()
        {
            if (Client.IsInitialized)
                Client.ActivateApp();
            onComplete?.Invoke(Client.IsInitialized);
        }
        if (Client.IsInitialized)
            finish();
        else
            Client.Init(new(SDKConfig.GetCurrentSdkInfo?.facebookAppID ?? "", OnHide: isShown => Clock.Scale = isShown ? 1 : 0), finish);
    }

    public void LogIn(Action<PlatformLoginResult>? onComplete) => Initialize(isReady =>
    {
        // Cleared up front, because the path for a client that is not ready skips finish and would
        // keep an old cancel.
        WasCancelled = false;
        void finish(bool isCancelled)
        {
            WasCancelled = isCancelled;
            Remember(Facebook.IsLoggedIn);
            // The session decides before the answer does: a cancel with a live session is still
            // Success, and Canceled is told only without one.
            onComplete?.Invoke(Facebook.IsLoggedIn ? PlatformLoginResult.Success : isCancelled ? PlatformLoginResult.Canceled : PlatformLoginResult.Failed);
        }
        // The remembered state is left alone here, so a failed start does not sign the player out.
        if (!isReady)
            onComplete?.Invoke(PlatformLoginResult.Failed);
        else if (Facebook.IsLoggedIn)
            finish(isCancelled: false);
        else
            Client.LogInWithReadPermissions(PERMISSIONS, answer => finish(answer.Cancelled));
    });

    public void LogOut()
    {
        // Profile and friends are dropped with the session, or the next player could be given them
        // from the cache.
        me = null;
        friendsList = null;
        Client.LogOut();
        Remember(false);
    }

    /// <summary>Answers with null before the client has started.</summary>
    public void SendAppInvite(string title, string message, IEnumerable<object>? filters, string data, Action<FacebookResult?>? onComplete)
    {
        if (Client.IsInitialized)
            Client.AppRequest(message, filters, data, title, answer => onComplete?.Invoke(answer));
        else
            onComplete?.Invoke(null);
    }

    /// <inheritdoc cref="SendAppInvite"/>
    public void FeedShare(string link, string linkName, string linkCaption, string linkDescription, Action<FacebookResult?>? onComplete)
    {
        // The link must be an absolute address; otherwise nothing is shared and the answer is
        // null.
        if (Client.IsInitialized && Uri.TryCreate(link, UriKind.Absolute, out Uri? address))
            Client.FeedShare(address, linkName, linkCaption, linkDescription, answer => onComplete?.Invoke(answer));
        else
            onComplete?.Invoke(null);
    }

    /// <summary>The link that the game was opened with; null after an error.</summary>
    public void GetAppLink(Action<string?>? complete) => Client.GetAppLink(isDeferred: false, answer => complete?.Invoke(LinkOf(answer)));

    /// <summary>The link that led to the game's installation.</summary>
    public void GetDeferredAppLink(Action<string?>? complete)
    {
        // Other devices get null at once, without asking the client.
        if (Nibo.Device.GetDeviceType() == Nibo.Device.DeviceType.Mobile)
            Client.GetAppLink(isDeferred: true, answer => complete?.Invoke(LinkOf(answer)));
        else
            complete?.Invoke(null);
    }

    /// <summary>
    /// Prefers "url" and takes "target_url" only when the first is missing; null when there is
    /// neither or no dictionary at all.
    /// </summary>
    static string? LinkOf(FacebookResult answer) =>
        answer.ResultDictionary is { } link ? link.GetValueOrDefault("url") ?? link.GetValueOrDefault("target_url") : null;

    void Remember(bool isLoggedIn)
    {
        // The field and the preference change together, because IsLoggedIn reads the preference
        // only while the field is null.
        wasLoggedIn = isLoggedIn;
        KeltroPrefs.SetLocalValue(LOGGEDIN_STATE_KEY, isLoggedIn ? 1 : 0);
    }
}
