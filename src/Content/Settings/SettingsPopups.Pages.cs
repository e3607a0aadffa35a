namespace Pelmora.Content;

using Keltro.Popup;
using Pelmora.Engine;
using SlotGame;

/// <summary>What the two tabs hold. A desktop has neither vibration nor notifications, and no pages outside the game to lead to.</summary>
partial class SettingsPopups
{
    const float RowWidth = PageWidth - 40;
    const float SettingHeight = 150;
    const float TopicHeight = 124;

    /// <summary>Where the words of a row begin.</summary>
    const float WordsX = -216;

    static GameSettingPopupSystem FillSystem(RectTransform page)
    {
        GameSettingPopupSystem tab = page.Add<GameSettingPopupSystem>();
        VerticalLayout rows = AddList(page, PageHeight - 24, out tab.scrollRect);
        tab.scrollRectContentSizeFitter = rows.GetComponent<ContentFitter>()!;
        (tab.bgmSlider, tab.bgmText) = AddVolume(rows, "MUSIC", "music");
        (tab.soundSlider, tab.soundText) = AddVolume(rows, "SOUND", "sound");

        Image news = AddRow(rows, "BIG WIN NEWS", "star", SettingHeight);
        news.Words("Tells you when others win big.", 400, 32, 23).Left().At(WordsX, -22);
        Slider slide = news.Slide(100, Tone.Green).At(256, 0);
        slide.Clicking();
        tab.broadcastAlarmToggle = slide.Add<SliderToggle>();
        return tab;
    }

    static GameSettingPopupHelp FillHelp(RectTransform page)
    {
        const float Foot = 88;
        GameSettingPopupHelp tab = page.Add<GameSettingPopupHelp>();
        VerticalLayout rows = AddList(page, PageHeight - Foot - 12, out ScrollView scroll);
        scroll.Pinned(Side.Top, 0, -12);
        AddTopic(rows, "SPIN", "play", "Press the big green button to spin. Hold it down, and the reels spin on by themselves.");
        AddTopic(rows, "BET", "plus", "Plus and minus set what a spin costs. The higher the bet, the more you can win.");
        AddTopic(rows, "PAY TABLE", "info", "The round info button of a machine shows what its symbols pay.");
        AddTopic(rows, "LEVEL", "star", "Every spin fills the bar beside the star. New levels bring coins, higher bets and more machines.");
        AddTopic(rows, "COINS", "heart", "They are for fun only and can't be turned into money.");
        Image account = AddTopic(rows, "ACCOUNT", "lock", "You can have it deleted, with everything in it.", 360);
        account.Button("DELETE", Tone.Red, 170).At(238, 0).Click(tab.DeleteAccount);

        RectTransform foot = page.Box("foot", RowWidth, Foot).Pinned(Side.Bottom);
        tab.userIdText = foot.Words("VERSION: 1.0.0-r1-000000000000\nUSER ID: 000000000000000", 310, 56, 20).Left().At(-RowWidth / 2 + 8, 2);
        foot.Button("COPY", Tone.Blue, 140).At(70, 2).Scaled(0.86f).Click(tab.Copy);
        foot.Button("LICENSES", Tone.Blue, 200).At(240, 2).Scaled(0.86f).Click(tab.OpenLicense);
        return tab;
    }

    static VerticalLayout AddList(Component page, float height, out ScrollView scroll)
    {
        scroll = page.Scroll(RowWidth, height);
        VerticalLayout rows = scroll.content.GetComponent<VerticalLayout>()!;
        rows.spacing = 8;
        return rows;
    }

    static (Slider, Text) AddVolume(Component rows, string words, string sign)
    {
        Image row = AddRow(rows, words, sign, SettingHeight);
        return (row.Slide(400).At(WordsX + 200, -22), row.Number("100", 42).At(256, -18, 96, 52));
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
        row.Label(title, 29).Left().At(WordsX, 30);
        return row;
    }
}
