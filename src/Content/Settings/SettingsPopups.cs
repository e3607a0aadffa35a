/*
 * Builds the settings window and the two popups for deleting an account and for taking it back.
 * Each bundle holds a delegate that makes a popup from its template, draws the window, ties the
 * buttons to the popup's own methods and adds it to the bundle. The settings window has three
 * pages but tab buttons for two of them; the licence page has a back button instead, which calls
 * the popup's Close. Clicking gives a control its sound, here and in the rows of the tabs.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>Settings and help, and what becomes of an account.</summary>
public static partial class SettingsPopups
{
    const float Width = 800;
    const float Height = 640;

    /// <summary>Of what lies on a page.</summary>
    const float PageWidth = 720;
    const float PageHeight = 496;

    public static readonly ContentBundle Settings = new("popup_game_setting", bundle =>
    {
        GameSettingPopup popup = Template.Ui<GameSettingPopup>();
        Image window = popup.Window("", Width, Height);
        // The root is the window's parent, not the window, so the window has to be made first.
        popup.root = window.Transform.Parent!.SceneObject;
        AddTabs(popup, window);
        // The names are matched as strings in the switch below. One that is added here without a
        // case there gets the ground picture and nothing else, with no error.
        popup.layerVisibleToggle = window.Choice(["System", "Help", "License"], (page, name) =>
        {
            // The page reaches from 208 down to -288. The tabs end at 216, so 8 stay free between
            // them.
            page.Sized(PageWidth, PageHeight).At(0, -40);
            page.Picture(Art.Well(), "ground").Filling();
            switch (name)
            {
                case "System": popup.system = FillSystem(page); break;
                case "Help": popup.help = FillHelp(page); break;
                case "License": popup.licenseText = FillLicense(page, popup); break;
            }
        });
        bundle.Add(popup);
    });

    public static readonly ContentBundle Account = new("popup_delete_account", bundle =>
    {
        DeleteAccountPopup delete = Template.Ui<DeleteAccountPopup>();
        // Neither window here can be closed by a button of its own, which leaves the two choices
        // below as the buttons that lead out.
        Image window = delete.Window("DELETE ACCOUNT?", 760, 460, canClose: false);
        Dialogs.Message(window, 640, 190).At(0, 26).Content =
            "Your coins, your levels and everything you have won will be gone, and the game closes.\n\nIf you change your mind,\nstart the game again within 30 days.";
        window.Button("DELETE", Tone.Red, 240).At(-140, -150).Click(delete.Delete);
        window.Button("KEEP IT", Tone.Green, 240).At(140, -150).Click(delete.Close);
        bundle.Add(delete);

        RestoreAccountPopup restore = Template.Ui<RestoreAccountPopup>();
        // The game waits for the answer, so there has to be one.
        restore.allowBackButton = false;
        window = restore.Window("WELCOME BACK!", 760, 420, canClose: false);
        Dialogs.Message(window, 640, 140).At(0, 34).Content = "You asked us to delete this account.\nWould you like to keep it after all?";
        window.Button("LEAVE", Tone.Coral, 240).At(-140, -130).Click(restore.Cancel);
        window.Button("KEEP IT", Tone.Green, 240).At(140, -130).Click(restore.Restore);
        bundle.Add(restore);
    });

    /// <summary>
    /// Fills tabToggles and tabVisibleToggles in step, so one index means the same tab in both. The
    /// tabs come in the order of the first two pages.
    /// </summary>
    static void AddTabs(GameSettingPopup popup, Component window)
    {
        ToggleGroup group = window.Box("tabs", PageWidth, 64).At(0, Height / 2 - 72).Add<ToggleGroup>();
        foreach ((string words, string sign, float x) in (ReadOnlySpan<(string, string, float)>)[("SETTINGS", "settings", -155), ("HELP", "help", 155)])
        {
            Image tab = group.Picture(Art.Tab(false), 300, 64).Named(words).At(x, 0);
            tab.HitTarget = true;
            // Added before the sign and the words so that it lies under them. It is the
            // VisibleToggle's target for on, and the toggle's own transition is turned off.
            Image chosen = tab.Picture(Art.Tab(true), 300, 64).Named("chosen").Hidden();
            tab.Picture(Art.Sign(sign), 34, 34).At(-96, 0);
            tab.Label(words, 30).At(20, 0, 190, 40);
            Toggle toggle = tab.Add<Toggle>();
            (toggle.transition, toggle.group) = (ControlTransition.None, group);
            tab.Clicking();
            popup.tabToggles.Add(toggle);
            popup.tabVisibleToggles.Add(tab.Add<VisibleToggle>().With(look => look.onTarget = chosen.SceneObject));
        }
    }

    static Text FillLicense(RectTransform page, GameSettingPopup popup)
    {
        ScrollView scroll = page.Scroll(PageWidth - 40, PageHeight - 30);
        VerticalLayout column = scroll.content.GetComponent<VerticalLayout>()!;
        column.padding = new(10);
        // The text starts out empty, so its height is left to the column, not fixed at the 100
        // given below.
        column.controlHeight = true;
        Text text = column.Words("", PageWidth - 80, 100, 20);
        (text.Align, text.Fit) = (TextAlign.UpperLeft, false);
        page.RoundButton("back", Tone.Blue, 60).Pinned(Side.TopLeft, -24, 20).Click(popup.Close);
        return text;
    }

    /// <summary>
    /// Sounds on the press, not on the release. It writes to the first audio item, so a new
    /// SoundPlayer has to come with at least one.
    /// </summary>
    internal static void Clicking(this Component part)
    {
        SoundPlayer sound = part.Add<SoundPlayer>();
        (sound.audioItems[0].value, sound.triggerType) = (Sounds.Toggle, AudioTriggerType.MouseDown);
    }
}
