/*
 * Fills the settings tab and the help tab with rows in a scrolling list. FillSystem and FillHelp
 * each put a component on the page they are given, get a column from AddList, fill it from top to
 * bottom and return the component with its controls in its fields. AddRow draws the panel, knob,
 * sign and title of a row; AddVolume, AddSignIn and AddTopic add what differs. The order of the
 * calls is the order of the rows.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Pelmora.Engine;
using SlotGame;

/// <summary>What the two tabs hold.</summary>
partial class SettingsPopups
{
    /// <summary>
    /// 720 - 40 = 680. AddList gives the scroll area the same width, so the two have to change
    /// together.
    /// </summary>
    const float RowWidth = PageWidth - 40;
    const float SettingHeight = 100;
    const float TopicHeight = 124;

    /// <summary>Where the words of a row begin.</summary>
    const float WordsX = -216;

    static GameSettingPopupSystem FillSystem(RectTransform page)
    {
        GameSettingPopupSystem tab = page.Add<GameSettingPopupSystem>();
        // The scroll view goes straight into the tab's field, which is why the tab is made before
        // the list.
        VerticalLayout rows = AddList(page, PageHeight - 24, out tab.scrollRect);
        tab.scrollRectContentSizeFitter = rows.GetComponent<ContentFitter>()!;
        (tab.bgmSlider, tab.bgmText) = AddVolume(rows, "MUSIC", "music");
        (tab.soundSlider, tab.soundText) = AddVolume(rows, "SOUND", "sound");

        tab.facebookLoginToggle = AddSignIn(rows, "PROFILE", "Your account on any device.");

        // Two cells of (680 - 4) / 2 = 338 and the gap of 4 fill a row's 680 exactly.
        GridLayout switches = rows.Grid((RowWidth - 4) / 2, 70, 2, 4);
        tab.broadcastAlarmToggle = AddSwitch(switches, "BIG WIN NEWS");
        tab.notificationsToggle = AddSwitch(switches, "NOTIFICATIONS");
        tab.alwaysScreenOnToggle = AddSwitch(switches, "KEEP SCREEN ON");
        tab.vibrateToggle = AddSwitch(switches, "VIBRATION");
        // Ties the switch to the tab's Vibrate by name; nameof keeps the two together when it is
        // renamed. The other switches get no such tie here.
        tab.vibrateToggle.OnValueChanged.BindValue(tab, nameof(tab.Vibrate));
        tab.appleLoginToggle = AddSignIn(rows, "DEVICE ACCOUNT", "The account on this device.");
        return tab;
    }

    static SliderToggle AddSwitch(Component grid, string words)
    {
        Image cell = grid.Picture(Art.Panel(Tone.Blue), words);
        cell.Label(words, 23).Left().At(-148, 2, 196, 32);
        // The words run from -148 to 48 and the slide, 92 wide, from 58 to 150, which leaves 10
        // between them.
        Slider slide = cell.Slide(92, Tone.Green).At(104, 2);
        slide.Clicking();
        return slide.Add<SliderToggle>();
    }

    /// <summary>
    /// Both buttons lie on the same spot, and the row's VisibleToggle holds one as its target for
    /// on and the other for off. SIGN OUT starts hidden, so the two don't overlap before the first
    /// change.
    /// </summary>
    static ButtonToggle AddSignIn(Component rows, string title, string words)
    {
        Image row = AddRow(rows, title, "people", SettingHeight);
        row.Words(words, 330, 30, 21).Left().At(WordsX, -16);
        ButtonToggleItem add(string label, Tone tone)
        {
            Image face = row.Picture(Art.Button(tone), 190, 70).Named(label).At(228, 2);
            face.HitTarget = true;
            face.Label(label, 27).At(0, 4);
            face.Clicking();
            return face.Add<ButtonToggleItem>();
        }
        ButtonToggle toggle = row.Add<ButtonToggle>();
        toggle.onButton = add("SIGN OUT", Tone.Coral).Hidden();
        toggle.offButton = add("SIGN IN", Tone.Green);
        toggle.visibleToggle = row.Add<VisibleToggle>();
        toggle.visibleToggle.onTarget = toggle.onButton.SceneObject;
        toggle.visibleToggle.offTarget = toggle.offButton.SceneObject;
        return toggle;
    }

    static GameSettingPopupHelp FillHelp(RectTransform page)
    {
        const float Foot = 88;
        GameSettingPopupHelp tab = page.Add<GameSettingPopupHelp>();
        // The foot stays put while the topics scroll. A gap of 12, a list of 496 - 88 - 12 = 396
        // and a foot of 88 make up the page's 496.
        VerticalLayout rows = AddList(page, PageHeight - Foot - 12, out ScrollView scroll);
        scroll.Pinned(Side.Top, 0, -12);
        GridLayout pages = rows.Grid(220, 68, 3, 4);
        (string Words, Action Open)[] links =
        [
            ("FAQ", tab.OpenFAQ), ("SUPPORT", tab.AskDonar), ("FAN PAGE", tab.GoToFanpage),
            ("TERMS", tab.OpenTermsOfService), ("PRIVACY", tab.OpenPrivacyPolicy), ("YOUR DATA", tab.OpenGDPR),
        ];
        foreach ((string words, Action open) in links)
            pages.Button(words, Tone.Teal, 220).Click(open);
        AddTopic(rows, "SPIN", "play", "Press the big green button to spin. Hold it down to choose a number of auto spins.");
        AddTopic(rows, "BET", "plus", "Plus and minus set what a spin costs. The higher the bet, the more you can win.");
        AddTopic(rows, "PAY TABLE", "info", "The menu in the upper right corner of a machine has it. It tells what the symbols pay.");
        AddTopic(rows, "LEVEL", "star", "Every spin fills the bar beside the star. New levels bring coins, higher bets and more machines.");
        AddTopic(rows, "COINS", "heart", "They are for fun only and can't be turned into money.");
        // Narrower words than in other topics: they end at -216 + 360 = 144, and the DELETE button
        // begins at 238 - 85 = 153.
        Image account = AddTopic(rows, "ACCOUNT", "lock", "You can have it deleted, along with everything in it.", 360);
        account.Button("DELETE", Tone.Red, 170).At(238, 0).Click(tab.DeleteAccount);

        RectTransform foot = page.Box("foot", RowWidth, Foot).Pinned(Side.Bottom);
        tab.userIdText = foot.Words("VERSION: 1.0.0-r1-000000000000\nUSER ID: 000000000000000", 310, 56, 20).Left().At(-RowWidth / 2 + 8, 2);
        foot.Button("COPY", Tone.Blue, 140).At(70, 2).Scaled(0.86f).ClickToCopy(tab.Copy);
        foot.Button("LICENSES", Tone.Blue, 200).At(240, 2).Scaled(0.86f).Click(tab.OpenLicense);
        return tab;
    }

    /// <summary>
    /// Relies on the scroll view's content having a VerticalLayout; without one, setting the
    /// spacing fails.
    /// </summary>
    static VerticalLayout AddList(Component page, float height, out ScrollView scroll)
    {
        scroll = page.Scroll(RowWidth, height);
        VerticalLayout rows = scroll.content.GetComponent<VerticalLayout>()!;
        rows.spacing = 6;
        return rows;
    }

    static (Slider, Text) AddVolume(Component rows, string words, string sign)
    {
        Image row = AddRow(rows, words, sign, SettingHeight);
        // The slide is placed by its middle: WordsX + 200 puts its left end at -216, right under
        // the title.
        return (row.Slide(400).At(WordsX + 200, -16), row.Number("100", 42).At(256, 0, 96, 52));
    }

    static Image AddTopic(Component rows, string title, string sign, string words, float width = 540)
    {
        Image row = AddRow(rows, title, sign, TopicHeight);
        row.Words(words, width, 56, 21).Left().At(WordsX, -17);
        return row;
    }

    static Image AddRow(Component rows, string title, string sign, float height)
    {
        Image row = rows.Picture(Art.Panel(Tone.Blue), RowWidth, height).Named(title);
        row.Picture(Art.Knob(Tone.Gold), 80, 82).At(-282, 0);
        row.Picture(Art.Sign(sign), 42, 42).At(-282, 4);
        // A share of the height, so the title climbs in taller rows: 24 above the middle at 100,
        // about 30 at 124. The words below keep their fixed place.
        row.Label(title, 29).Left().At(WordsX, height * 0.24f);
        return row;
    }
}
