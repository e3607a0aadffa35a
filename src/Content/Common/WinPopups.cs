namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>The celebrations of big wins and jackpots.</summary>
public static class WinPopups
{
    public static BigWinPopup BigWin(string title, string name, WinGrade grade, bool upright)
    {
        BigWinPopup popup = Template.Ui<BigWinPopup>(Name(name, upright));
        float seconds = grade switch { WinGrade.Huge => 8.3f, WinGrade.Mega => 11.7f, WinGrade.Epic => 15.2f, _ => 5 };
        Fill(popup, title, seconds, grade switch
        {
            WinGrade.Huge => ("ff9b3d", "ff4f7d"),
            WinGrade.Mega => ("ff6fd0", "7a3dff"),
            WinGrade.Epic => ("ff5b45", "c91d5a"),
            _ => ("ffd23f", "1b7fd6"),
        }, Sounds.Win(grade), upright, 14 + 6 * (int)grade);
        return popup;
    }

    public static JackpotPopup Jackpot(bool upright)
    {
        JackpotPopup popup = Template.Ui<JackpotPopup>(Name("CommonJackpotPopup", upright));
        Fill(popup, "JACKPOT", 8.4f, ("ffe052", "c9233a"), Sounds.Jackpot, upright, 40);
        return popup;
    }

    internal static string Name(string name, bool upright) => upright ? name + "_Portrait" : name;

    /// <param name="seconds">How long the sound lasts, and so the count-up.</param>
    /// <param name="colors">Of the letters, and of what stands around them.</param>
    /// <param name="coins">Thrown up each second.</param>
    static void Fill(BigWinPopup popup, string title, float seconds, (string Accent, string Main) colors, SoundClip sound, bool upright, float coins)
    {
        popup.orientation = upright ? PopupOrientationType.PortraitOnly : PopupOrientationType.Universal;
        float width = upright ? 640 : 860;
        RectTransform stage = popup.Box("stage", width, 600);
        stage.Rays(Color.Hex(colors.Accent).WithAlpha(0.8f), upright ? 1100 : 1000).At(0, 60);
        stage.Glow(Color.Hex(colors.Main), 900).At(0, 60).Twinkling(0.5f, 1.2f);
        stage.CoinFountain(coins).At(-width * 0.36f, -330).Turned(-8);
        stage.CoinFountain(coins).At(width * 0.36f, -330).Turned(8);
        Image letters = stage.Headline(title, colors.Accent, colors.Main, width, 230).At(0, 110).Breathing(0.05f, 1.1f);
        stage.Sparkles(width, 260).At(0, 110);

        Image plate = stage.Picture(Art.Plate(Tone.Gold), width * 0.8f, 112).At(0, -80);
        Text number = plate.Number("1,000,000,000", 70).At(0, 2, width * 0.72f, 84);
        popup.coinsText = number.Add<SetNumberPlayer>();
        (popup.coinsText.text, popup.coinsText.duration, popup.autoCloseTime) = (number, seconds * 0.85f, seconds + 1.5f);
        popup.confirm = stage.Button("COLLECT", Tone.Green, 240).At(0, -215);
        popup.share = stage.RoundButton("share", Tone.Blue).At(190, -213);

        popup.winSoundOrigin = popup.Sound(sound);
        popup.winSoundNew = popup.Sound(Sounds.CoinShower);
        popup.skipSound = popup.Sound(Sounds.CountEnd);
        popup.Opening(stage);
    }
}
