/*
 * Leads the player from the title picture through sign-in to the end of loading. Initialize hides
 * everything and takes back isReady; Enter shows the title and waits for isReady, which is set at
 * once on later launches and by a sign-in method on the first. Then the gauge replaces the
 * buttons, and Exit fades the content out. OnError has its own popup for blocked players and
 * leaves other errors to the base class.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using System.Globalization;
using Keltro.Auth;
using Keltro.Notification;
using Keltro.Platform;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The game's title. On the first start the player chooses here how to sign in; then everything is loaded.</summary>
public sealed partial class IntroLoadingScreen : GaugeLoadingScreen<LoadingResult>
{
    const float EXIT_DELAY = 0.5f;

    /// <summary>What a player says to whom the game is closed for good.</summary>
    const string ERROR_BLOCKED = "blocked";

    public CanvasGroup content;
    public float fadeInDuration = 0.1f;
    public float fadeOutDuration = 0.5f;
    public SceneObject gaugeRoot;
    public CanvasGroup gaugeGroup;

    /// <summary>The ways to sign in.</summary>
    public SceneObject buttonRoot;
    public SceneObject iosButton;

    /// <summary>The player may go on.</summary>
    bool isReady;

    /// <summary>A button that is no longer, or not yet, on the screen does nothing.</summary>
    bool CanChoose => buttonRoot.ActiveInHierarchy;

    public override void Initialize(Action? onComplete)
    {
        // Has to be reset before Enter, or a screen used again would pass the sign-in choice
        // without waiting.
        isReady = false;
        MyInfo.Position = MyInfo.POSITION_LOBBY_OCEAN;
        message.Content = "";
        Tweens.Kill(content);
        content.alpha = 0;
        content.SceneObject.SetActive(false);
        buttonRoot.SetActive(false);
        gaugeRoot.SetActive(false);
        base.Initialize(onComplete);
    }

    public void GuestLogin()
    {
        if (CanChoose)
            isReady = true;
    }

    public void FBLogin()
    {
        if (!CanChoose)
            return;
        FacebookLogin.Instance.LogIn(result =>
        {
            // Any other outcome changes nothing: isReady stays false, and the buttons remain for
            // another try.
            if (result == PlatformLoginResult.Success)
                FacebookLogin.Instance.GetMe(TakeFacebookUser, useCachedData: true);
        });
    }

    public void AppleLogin()
    {
        // The |= keeps a choice already made: if the player goes on as a guest meanwhile, a failed
        // Apple login doesn't set isReady back to false.
        if (CanChoose)
            Platform.AppleLogin.Instance.LogIn(result => isReady |= result == PlatformLoginResult.Success);
    }

    public void OpenTermsOfService() => AppService.OpenTermsOfService();

    public void OpenPrivacyPolicy() => AppService.OpenPrivacyPolicy();

    protected override IEnumerator Enter()
    {
        ScreenSystem.Instance.SetLandscape();
        if (AccountSystem.IsFirstLaunch())
            ShowLoginButttons();
        else
            isReady = true;
        SetupTitleView();
        content.SceneObject.SetActive(true);
        yield return content.TweenFade(1, fadeInDuration);
        while (!isReady)
            yield return null;
        // Also turns CanChoose false, so a late press on a sign-in button has no effect.
        buttonRoot.SetActive(false);
        gaugeRoot.SetActive(true);
    }

    protected override IEnumerator Exit()
    {
        KeltroNotifications.ReleaseNotificationLog();
        yield return Wait.Seconds(EXIT_DELAY);
        yield return content.TweenFade(0, fadeOutDuration);
    }

    protected override IEnumerator OnError(string error, BaseLoadingItem loadingItem)
    {
        if (error == ERROR_BLOCKED)
        {
            bool isMissing = false;
            // If the popup reports an error, the base class handles this error like any other;
            // once it has been shown and closed, nothing more is done here.
            yield return Popups.BlockedUser().OnError(() => isMissing = true).Async().WaitForClose();
            if (!isMissing)
                yield break;
        }
        yield return base.OnError(error, loadingItem);
    }

    void ShowLoginButttons()
    {
        buttonRoot.SetActive(true);
        gaugeRoot.SetActive(false);
        iosButton.SetActive(AppService.Store == Store.iOS);
    }

    void TakeFacebookUser(FBUser? user)
    {
        // Without a profile the player still goes on, since the login itself has succeeded; there
        // is just nothing to save.
        if (user is not null)
            PlatformLoginSystem.Instance.SaveFacebookProfileInfo(user);
        isReady = true;
    }
}
