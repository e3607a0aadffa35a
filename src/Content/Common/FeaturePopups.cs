namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The beginning and the end of free spins and other features.</summary>
public static class FeaturePopups
{
    public static FreeSpinPopup FreeSpins()
    {
        FreeSpinPopup popup = Template.Ui<FreeSpinPopup>("CommonFreeSpinPopup");
        RectTransform stage = Stage(popup, "FREE SPINS", "ffd23f", "7a3dff", 760);
        Count(popup, stage);
        popup.start = stage.Button("START", Tone.Green, 240).At(0, -190).Breathing();
        popup.beginSound = popup.Sound(Sounds.FreeSpinsStart);
        popup.Add<Soundproof>().Enabled = false;
        return popup;
    }

    public static ExtraSpinPopup ExtraSpins()
    {
        ExtraSpinPopup popup = Template.Ui<ExtraSpinPopup>("CommonExtraSpinPopup");
        RectTransform stage = Stage(popup, "EXTRA SPINS", "7dff9a", "0f8f7a", 760);
        Count(popup, stage);
        stage.Label("+", 90).At(-130, -50);
        popup.beginSound = popup.Sound(Sounds.FreeSpinsStart);
        popup.Add<Soundproof>().Enabled = false;
        popup.popupAutoCloser.duration = 2.5f;
        return popup;
    }

    public static ResultWinPopup ResultWin(bool upright)
    {
        ResultWinPopup popup = Template.Ui<ResultWinPopup>(WinPopups.Name("CommonResultWinPopup", upright));
        RectTransform stage = Stage(popup, "YOU WON", "ffd23f", "1b7fd6", upright ? 620 : 760, upright);
        Image plate = stage.Picture(Art.Plate(Tone.Gold), upright ? 560 : 640, 112).At(0, -50);
        popup.coinsText = plate.Number("1,000,000,000", 66).At(0, 2, upright ? 500 : 580, 84);
        popup.confirm = stage.Button("COLLECT", Tone.Green, 240).At(0, -190);
        popup.share = stage.RoundButton("share", Tone.Blue).At(190, -188);
        popup.beginSound = popup.Sound(Sounds.FreeSpinsEnd);
        stage.CoinFountain(12).At(0, -330);
        return popup;
    }

    public static ResultLosePopup ResultLose(bool upright)
    {
        ResultLosePopup popup = Template.Ui<ResultLosePopup>(WinPopups.Name("CommonResultLosePopup", upright));
        RectTransform stage = Stage(popup, "SO CLOSE", "9fd8ff", "1156c2", upright ? 620 : 760, upright);
        stage.Label("BETTER LUCK NEXT TIME", 40).At(0, -50);
        popup.confirm = stage.Button("CONTINUE", Tone.Blue, 240).At(0, -180);
        popup.soundPlayer = popup.Sound(Sounds.FreeSpinsEnd);
        return popup;
    }

    static void Count(FreeSpinPopup popup, Component stage)
    {
        stage.Glow(Color.Hex("fff2b0"), 300).At(0, -50);
        popup.freeSpinCountText = stage.Number("100", 130).At(0, -50, 260, 140);
    }

    /// <summary>A headline over rays, and the time after which the popup goes on by itself.</summary>
    static RectTransform Stage(FeaturePopup popup, string title, string accent, string main, float width, bool upright = false)
    {
        popup.orientation = upright ? PopupOrientationType.PortraitOnly : PopupOrientationType.Universal;
        popup.popupAutoCloser = popup.Add<PopupAutoCloser>();
        popup.popupAutoCloser.type = PopupClosingType.External;
        RectTransform stage = popup.Box("stage", width, 560);
        stage.Rays(Color.Hex(accent).WithAlpha(0.6f), 900).At(0, 40);
        stage.Glow(Color.Hex(main), 820).At(0, 40);
        stage.Headline(title, accent, main, width, 180).At(0, 130).Breathing(0.03f, 1.6f);
        stage.Sparkles(width, 300).At(0, 60);
        popup.Opening(stage);
        return stage;
    }
}
