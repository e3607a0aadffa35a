/*
 * Plays the life of an account across two devices: a guest links the profile MARINA, finds the
 * same account on a second device, signs out and into OTTO, and finally returns to the first
 * device. Run holds the order, and each step relies on the screen and account that the last one
 * left. Steps wait with Player.Await under a time limit and compare results with Player.Check. A
 * change of device is played by StartOn, which resets the local account state and loads the intro
 * again.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.Auth;
using Keltro.Platform;
using Keltro.Popup;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server.Players;
using SlotGame;
using SlotGame.Popup;

/// <summary>A guest links a profile and finds his coins on another device; neither signing out nor another's profile loses an account.</summary>
sealed class AccountsJourney(Traveller player) : Journey(player)
{
    const long Savings = 7_654_321;

    /// <summary>
    /// Searched anew at each use and null while no settings are open, which lets OpenSettings wait
    /// for it.
    /// </summary>
    static GameSettingPopup? Settings => SceneObject.FindFirst<GameSettingPopup>();

    public override void Run()
    {
        Player.Await("the title", () => Player.CanPress("PLAY AS GUEST"), LoadingTime);
        Player.Look("title", 1);
        ReadTerms();
        LogInAsGuest();
        (string guest, string firstDevice) = (MyInfo.ID, Nibo.Device.GetUUID());
        // The coins are changed on the server, so a device that later shows them must have fetched
        // this very account.
        ChangeOnServer(books => books.Coins = Savings);

        OpenSettings();
        Player.Look("settings", 1);
        PressSignIn();
        Player.Await("the profiles", () => Player.CanPress("MARINA"), 10);
        Player.Look("profiles", 1);
        // Leaving the list without a choice must not link anything; the check that follows holds
        // the game to that.
        CloseTop<TestProfilePopup>();
        Player.Check("signed in after cancelling", false, AccountSystem.IsFacebookConnected);
        PressSignIn();
        Player.Press("MARINA", 10);
        Player.Await("the profile's name", () => MyInfo.Profile.Nick == "Marina Reef", 10);
        Player.Look("signed-in", 1);
        // Linking must keep the guest's id instead of moving him to a new account.
        Player.Check("the linked account", guest, MyInfo.ID);
        ReadHelp();

        StartOn("second device", isNew: true);
        Player.Press("SIGN IN", LoadingTime);
        Player.Press("MARINA", 10);
        AwaitAccount(guest);
        Player.Look("second-device", 1);

        OpenSettings();
        // The switch is on here, so this press signs out; the next one finds it off and opens the
        // profiles again.
        PressSignIn();
        Player.Await("signed out", () => !AccountSystem.IsFacebookConnected, 10);
        PressSignIn();
        Player.Press("OTTO", 10);
        // Otto's id is not known beforehand, so level 30 tells that his account has replaced the
        // guest's.
        Player.Await("the profile's own account", () => MyInfo.Level == 30, LoadingTime);
        AwaitLobby();
        Player.Look("other-account", 1);
        Player.Check("its name", "Otto Deep", MyInfo.Profile.Nick);
        CheckCoins();

        // No sign-in is pressed this time: the first device's id alone has to lead back to the
        // guest's account.
        StartOn(firstDevice, isNew: false);
        AwaitAccount(guest);
    }

    void ReadTerms()
    {
        Player.Press("TERMS", 5);
        AwaitPage("TERMS OF SERVICE");
        Player.Look("terms", 1);
        Player.Press("PRIVACY", 5);
        AwaitPage("PRIVACY POLICY");
        // The first back key must return from the privacy page to the terms, and only the second
        // closes the page.
        Player.PressBackKey();
        AwaitPage("TERMS OF SERVICE");
        Player.PressBackKey();
        Player.Await("the page to close", () => SceneObject.FindFirst<WebPagePopup>() is null, 5);
    }

    /// <summary>
    /// Needs the settings still open from the sign-in and leaves them closed.
    /// </summary>
    void ReadHelp()
    {
        Player.Press("the help tab", Settings!.tabToggles[1], 5);
        Player.Look("help", 1);
        foreach ((string button, string title) in (ReadOnlySpan<(string, string)>)[("FAQ", "QUESTIONS & ANSWERS"), ("SUPPORT", "SUPPORT"), ("YOUR DATA", "YOUR DATA")])
        {
            Player.Press(button, 5);
            AwaitPage(title);
            Player.Look(button.Replace(' ', '-').ToLowerInvariant(), 0.6);
            CloseTop<WebPagePopup>();
        }
        Player.Press("LICENSES", 5);
        Player.Look("licenses", 0.5);
        ScrollView licenses = Settings.licenseText.GetComponentInParent<ScrollView>()!;
        Player.Check("the licences can be scrolled", true, licenses.content.Size.Y > 2 * licenses.RectTransform.Size.Y);
        Settings.Close();
        CloseTop<GameSettingPopup>();
    }

    /// <summary>
    /// While no page is open the title is null and equals no text, so the wait simply goes on.
    /// </summary>
    void AwaitPage(string title) => Player.Await($"the page {title}", () => SceneObject.FindFirst<WebPagePopup>()?.title.Content == title, 10);

    void AwaitAccount(string id)
    {
        // Id and coins must both match, so an account whose id is there before its coins does not
        // pass yet.
        Player.Await($"the account {id}", () => MyInfo.ID == id && MyInfo.Coin == Savings, LoadingTime);
        AwaitLobby();
        CheckCoins();
    }

    void OpenSettings()
    {
        Popups.GameSetting(0);
        Player.Await("the settings", () => Settings is not null, 10);
        Player.Pass(1);
    }

    void PressSignIn()
    {
        // Serves both directions: IsOn is read only after the switch is free again, and it decides
        // which of the two buttons is pressed.
        ButtonToggle toggle = Settings!.system.facebookLoginToggle!;
        Player.Await("the switch is free", () => toggle.Enabled, 10);
        Player.Pass(0.5);
        Player.Press("the sign-in switch", toggle.IsOn ? toggle.onButton : toggle.offButton, 5);
    }

    /// <summary>
    /// The popup must be open when this is called. Waiting until it is gone keeps the next step
    /// from meeting one that is still closing.
    /// </summary>
    void CloseTop<T>() where T : PopupBehaviour
    {
        SceneObject.FindFirst<T>()!.Close();
        Player.Await($"{typeof(T).Name} closes", () => SceneObject.FindFirst<T>() is null, 5);
    }

    /// <summary>The game begins anew with nothing but that device's id.</summary>
    static void StartOn(string device, bool isNew)
    {
        // The old sign-in and account go before the new device id is set, and the intro loads last
        // so that it starts from the new state.
        FacebookLogin.Instance.LogOut();
        AccountSystem.DeleteOrvaneAccount();
        AccountSystem.SetFirstLaunchValue(isNew);
        Nibo.Device.SetDeviceInfo(new() { uuid = device });
        MyInfo.Initialize();
        MyInfo.UpdateUuid();
        SceneSystem.LoadIntro();
    }
}
