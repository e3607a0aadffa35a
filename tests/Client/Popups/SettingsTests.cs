/*
 * Uses the settings popup as a player would, and follows an account through deletion and return.
 * The constructor puts a GameServer in the way of the network, registers the class as receiver of
 * attribution events and starts the game. Open brings up the popup and empties Story, Press
 * touches a control, and Look names the visible page and the lit tab. Changed options reach Story
 * through SendEvent as "type:value". Tests that call Restart must call StartGame again before they
 * open anything.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Keltro.Auth;
using Keltro.Net;
using Keltro.Popup;
using Keltro.User;
using orvane.Client;
using Pelmora.Content;
using Pelmora.Engine;
using Pelmora.Server;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The settings as players get them, used with a finger, and the way of an account out of the game and back.</summary>
public class SettingsTests : OnlineTest, IAttribution
{
    /// <summary>
    /// SameTab asks for no tab in particular, and the popup then shows the page it was left on.
    /// </summary>
    const int SettingsTab = 0, HelpTab = 1, SameTab = -1;

    /// <summary>Drawn pictures stay from run to run.</summary>
    static readonly ContentStore content = new(
        Checkout.ContentFolder("settings"),
        [SharedBundle.Bundle, SettingsPopups.Settings, SettingsPopups.Account],
        $"{typeof(SettingsPopups).Module.ModuleVersionId} {typeof(Popups).Module.ModuleVersionId}");

    static SettingsTests() => Layers.Define(5, "S_Popup");

    public SettingsTests()
    {
        AuthoredTypes.Register(typeof(Popups).Assembly);
        // Server and event receiver must be in place before StartGame, which already asks the
        // server for the bundle manifest.
        Way = new GameServer(new ServerOptions { DataFolder = Path.Combine(Folders.Root, "server"), Clock = () => Host.UtcNow, Seed = 1, Newcomer = Pelmora.Server.Data.Welcome.SkipLessons, Bundles = content });
        Attribution.Current = this;
        StartGame();
    }

    public override void Dispose()
    {
        base.Dispose();
        BuiltIn.Clear();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// The volume 0.555 shows as 55, so it is cut and not rounded. It is told as "1:1" when there
    /// is sound and as "1:0" at zero. One case closes the popup first, which adds "-1:0"; the other
    /// restarts with it open, and the volume must be told and stored all the same.
    /// </summary>
    [Theory]
    [InlineData(0.555f, "55", "1:1", true)]
    [InlineData(0, "0", "1:0", false)]
    public void A_volume_is_heard_at_once_and_kept(float volume, string shown, string told, bool isClosedFirst)
    {
        GameSettingPopup popup = Open(SettingsTab);
        popup.System.bgmSlider.Value = volume;
        Assert.Equal((volume, 1, shown), (SoundSystem.Instance.BgmVolumeLimit, SoundSystem.Instance.SfxVolumeLimit, popup.System.bgmText.Content));
        if (isClosedFirst)
            Press("close");
        Restart();
        Assert.Equal(isClosedFirst ? "-1:0 " + told : told, Story.Take());

        // The game begins anew here, so the values below come from what was stored and not from
        // the sound system's memory.
        StartGame();
        Assert.Equal((volume, 1), (MyInfo.Settings.BgmVolume, MyInfo.Settings.SoundVolume));
        Assert.Equal(shown, Open(SettingsTab).System.bgmText.Content);
    }

    [Fact]
    public void Only_what_has_changed_is_stored_and_told()
    {
        GameSettingPopup popup = Open(SettingsTab);
        Press("slide", popup.System.broadcastAlarmToggle);
        Assert.True(MyInfo.Settings.BroadcastAlarm);
        // Leaving the page stores the switch: BroadcastAlarm is still true right after the slide
        // and false once HELP is pressed, told as "5:0".
        Press("HELP");
        Assert.Equal((false, "5:0"), (MyInfo.Settings.BroadcastAlarm, Story.Take()));
        Press("SETTINGS");
        Press("close");
        // Nothing changed since the last store, so closing adds just its own entry and doesn't
        // tell the alarm again.
        Assert.Equal("-1:0", Story.Take());
    }

    [Fact]
    public void Vibration_stays_as_its_switch_was_left()
    {
        // The switch starts off. The first round turns it on, the second off again, and each
        // reopens the popup to see that the switch shows the stored value.
        foreach (bool wanted in (ReadOnlySpan<bool>)[true, false])
        {
            Press("slide", Open(SettingsTab).System.vibrateToggle);
            Press("close");
            Assert.Equal(wanted, MyInfo.Settings.Vibrate);
            Assert.Equal(wanted, Open(SettingsTab).System.vibrateToggle!.IsOn);
            Press("close");
        }
    }

    [Fact]
    public void The_screen_obeys_its_switch_at_once()
    {
        HostServices services = World.Current!.Services;
        // Set by hand so that the first slide, which turns the option off, makes a visible
        // difference.
        services.KeepsAwake = true;
        GameSettingPopup popup = Open(SettingsTab);
        Press("slide", popup.System.alwaysScreenOnToggle);
        Assert.False(services.KeepsAwake);
        Press("slide", popup.System.alwaysScreenOnToggle);
        Assert.True(services.KeepsAwake);
    }

    [Fact]
    public void Each_tab_shows_its_page_whoever_chose_it()
    {
        GameSettingPopup popup = Open(HelpTab);
        Assert.Equal("Help HELP", Look(popup));
        Press("SETTINGS");
        Assert.Equal("System SETTINGS", Look(popup));
        // Pressing the tab that is already chosen must change nothing.
        Press("SETTINGS");
        Assert.Equal("System SETTINGS", Look(popup));
        Press("HELP");
        Press("close");

        // Reopening gives the same popup object, so the local variable stays usable for the rest
        // of the test.
        Assert.Same(popup, Open(SameTab));
        Assert.Equal("Help HELP", Look(popup));
        Press("close");
        Open(SettingsTab);
        Assert.Equal("System SETTINGS", Look(popup));
    }

    [Fact]
    public void The_back_key_leads_from_the_licences_to_the_help_and_then_out()
    {
        GameSettingPopup popup = Open(HelpTab);
        Press("LICENSES");
        Assert.Equal("License HELP", Look(popup));
        // Splitting gives one part more than there are separators, so the subtraction leaves the
        // number of headings, which is 8.
        Assert.Equal(8, popup.licenseText.Content.Split("<size=32>").Length - 1);
        Assert.Contains("SIL Open Font License", popup.licenseText.Content);
        BackButtonSystem.Instance.Back();
        // The first back key stays inside the popup: the help page returns and no closing is told.
        // The second one closes it.
        Assert.Equal(("Help HELP", ""), (Look(popup), Story.Take()));
        BackButtonSystem.Instance.Back();
        Host.Run(1);
        Assert.Equal((0, "-1:0"), (PopupSystem.Instance.Count, Story.Take()));
    }

    [Fact]
    public void Support_gets_the_version_and_the_player()
    {
        // The copied text holds the player's id, so somebody has to be logged in before the popup
        // opens.
        LogIn();
        GameSettingPopup popup = Open(HelpTab);
        Press("COPY");
        string copied = World.Current!.Services.Clipboard;
        Assert.Equal(popup.help.userIdText.Content, copied);
        // The pattern is anchored at both ends: one line with the version, then one line with the
        // id.
        Assert.Matches($@"^VERSION: 1\.0\.0.*\nUSER ID: {MyInfo.ID}$", copied);
    }

    [Fact]
    public void An_account_can_be_deleted_and_had_back()
    {
        LogIn();
        string account = MyInfo.ID;
        Open(HelpTab).help.DeleteAccount();
        Host.Run(2);
        Press("DELETE");
        // After the deletion is confirmed, the back key answers the popup that follows, and that
        // leads to the request to quit.
        BackButtonSystem.Instance.Back();
        Assert.True(Host.RunUntil(() => World.Current!.Services.IsQuitRequested, 20));

        Restart();
        StartGame();
        Story.Take();
        AccountSystem.Login(() => Story.Add("in"), null, Story.Add);
        Host.Run(5);
        // The question whether to keep the account must not be passed over by the back key: Story
        // stays empty, so the login has neither succeeded nor failed.
        BackButtonSystem.Instance.Back();
        Host.Run(1);
        Assert.Equal("", Story.Take());
        Press("KEEP IT");
        Host.Run(5);
        // The login goes through just after KEEP IT, and the id is the one from before the
        // deletion.
        Assert.Equal(("in", account), (Story.Take(), MyInfo.ID));
    }

    [Fact]
    public void An_account_stays_when_the_server_says_so()
    {
        LogIn();
        Open(HelpTab).help.DeleteAccount();
        // The refusal is set up after this, when login and popup are done, and names
        // "user_delete", so that the request sent by DELETE meets it.
        Host.Run(2);
        ((GameServer)Way).Faults.Add(new Fault(FaultKind.Refuse, "user_delete") { Error = "not now" });
        Press("DELETE");
        Host.Run(2);
        // One popup remains open and the game doesn't quit, since the account still exists.
        Assert.Equal((1, false), (PopupSystem.Instance.Count, World.Current!.Services.IsQuitRequested));
    }

    void IAttribution.SendEvent(string name, IReadOnlyDictionary<string, object> attributes)
    {
        // Other events are passed over, so that they don't mix with the option entries that the
        // tests compare word for word.
        if (name == "system_option")
            Story.Add($"{attributes["option_type"]}:{attributes["option_value"]}");
    }

    /// <summary>
    /// Serves the constructor and the tests that restart. Built-in content is cleared before it is
    /// mounted again, and the manifest must have arrived before this returns, because Open loads
    /// its popup through it.
    /// </summary>
    void StartGame()
    {
        BuiltIn.Clear();
        content.MountBuiltIns();
        Begin();
        SoundSystem.Instance.Initialize();
        AssetBundleSystem.Instance.Initialize(false, "android", null, new NetConfig(0, 1, 0), AssetBundleSystem.VersionManagementType.Hash);
        bool isReady = false;
        AssetBundleSystem.Instance.SetupRemoteManifest(Address.CDN_ASSETBUNDLES, "any", "", content.Version, success => isReady = success);
        Assert.True(Host.RunUntil(() => isReady));
    }

    GameSettingPopup Open(int tab)
    {
        PopupObject<GameSettingPopup> request = Popups.GameSetting(tab).Async().Cache();
        Assert.True(Host.RunUntil(() => request.GetPopup() is { IsActiveAndEnabled: true }, 20), "The popup doesn't open");
        // A second lets the opening finish, and what was told meanwhile is dropped, so tests
        // compare just the entries that follow from their own actions.
        Host.Run(1);
        Story.Take();
        return request.GetPopup()!;
    }

    /// <summary>The page, and the tab that looks chosen.</summary>
    static string Look(GameSettingPopup popup) =>
        string.Join(' ', popup.layerVisibleToggle.targets.Where(page => page.ActiveSelf).Select(page => page.Name)
            .Concat(popup.tabVisibleToggles.Where(tab => tab.onTarget!.ActiveInHierarchy).Select(tab => tab.Name)));

    /// <summary>Puts a finger on what has these words or this name, in the popup that opened last.</summary>
    void Press(string words, Component? part = null)
    {
        // A given part is used as it is, and the words then serve the reader alone. Otherwise the
        // popup whose canvas has the highest sorting order is searched, and exactly one control
        // must match by name or text, as Single throws on none or several.
        part ??= SceneObject.FindAll<PopupBehaviour>().OrderBy(popup => popup.GetComponentInParent<Canvas>()!.sortingOrder).Last()
            .GetComponentsInChildren<Control>().Single(control => control.Name == words || control.GetComponentInChildren<Text>()?.Content == words);
        RectTransform rect = part.RectTransform;
        Vector3 seen = PopupSystem.Instance.Camera.WorldToScreen(rect.TransformPoint(new Vector3(rect.Rect.Center, 0)));
        // Down and up happen at the same spot with two steps for each, so the game sees a tap and
        // not a drag.
        foreach (bool isDown in (ReadOnlySpan<bool>)[true, false])
        {
            Host.Input.SetFinger(1, isDown, new Vector2(seen.X, seen.Y));
            Host.Step(2);
        }
        // Gives pages, popups and requests a second to react, so callers can check the result
        // right away.
        Host.Run(1);
    }
}
