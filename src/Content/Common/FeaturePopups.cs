/*
 * Builds the popups that open free spins, add more of them and tell their result. Each method
 * makes its popup from a template and passes it to Begin, which adds the timer for closing and the
 * Celebration with its light. The method then hangs pictures on the Back and Front of that
 * Celebration, stores texts, buttons and sounds in the popup's fields, and ends with Play, which
 * gets the clips for coming and going.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The beginning and the end of free spins.</summary>
static class FeaturePopups
{
    /// <summary>A clam opens on the pearl that carries the number of spins.</summary>
    public static FreeSpinPopup FreeSpins()
    {
        FreeSpinPopup popup = Template.Ui<FreeSpinPopup>("CommonFreeSpinPopup");
        // This popup has no upright form, so Begin always gets false here; the two result popups
        // pass on what their caller asks for.
        Celebration show = Begin(popup, false, 8, "2ee6ff", "04285e");
        AddShoal(show.Back, show.Width);
        show.Back.Bubbles(show.Width, show.Height, 9).At(0, -show.Height / 2);
        (RectTransform clam, RectTransform pearl) = show.Front.AddClam();
        clam.At(0, -42);
        // Raised by 20 within the pearl, since the clam's lower shell is drawn over the pearl's
        // lower part.
        popup.freeSpinCountText = pearl.Number("100", 118).At(0, 20, 196, 130);
        show.Front.Word("FREE SPINS", Tone.Gold, Tone.Purple, 112, 2600).At(0, 248);
        popup.start = show.AddMainButton("START");
        popup.beginSound = popup.Sound(Sounds.FreeSpinsStart);
        show.Play(new Clip("Climb", 1.3f).Blows(show.Flash, show.Wave, show.Stage, 6, 0.25f), new Clip("Close", 0.7f), 0.9f);
        return popup;
    }

    /// <summary>Short, since the spins go on.</summary>
    public static ExtraSpinPopup ExtraSpins()
    {
        // The count is put together from single characters. Four of them at a width of 130 take
        // 520 and fit into the box of 600; a longer count would need a wider box or narrower
        // characters.
        const int MostCharacters = 4;
        ExtraSpinPopup popup = Template.Ui<ExtraSpinPopup>("CommonExtraSpinPopup");
        Celebration show = Begin(popup, false, 2.6f, "5cffc0", "04443e");
        show.Back.Bubbles(show.Width, show.Height, 9).At(0, -show.Height / 2);
        RectTransform count = show.Front.Box("count", 600, 240).At(0, -70);
        count.Burst(40, 1000, Art.Pearl(), Art.TurningCoin(1));
        (popup.freeSpinTextType, popup.freespinTextRoot, popup.freespinTextWidth) = (FreeSpinPopup.FreeSpinTextType.TextList, count.SceneObject, 130);
        popup.freespinTextList = [.. Enumerable.Range(0, MostCharacters).Select(_ => count.Number("0", 230).Sized(150, 250))];
        // In ends at scale 1, where Rest begins, so the number goes over into its beat without a
        // jump.
        count.Animate(new Clip("In", 0.5f).Scale(count, 0.1f, 1, Ease.OutBack).Then("Rest"), new Clip("Rest", 1.2f).Along(count, AnimatedProperty.Scale, (0, 1), (0.6f, 1.06f), (1.2f, 1)).Loops());
        show.Front.Word("EXTRA SPINS", Tone.Gold, Tone.Teal, 104, 2600).At(0, 168);
        popup.beginSound = popup.Sound(Sounds.LevelUp);
        show.Play(new Clip("Climb", 0.8f).Blows(show.Flash, show.Wave, show.Stage, 8, 0), new Clip("Close", 0.6f), 0);
        return popup;
    }

    /// <summary>What all spins have won together pours out of a chest.</summary>
    public static ResultWinPopup ResultWin(bool upright)
    {
        ResultWinPopup popup = Template.Ui<ResultWinPopup>(WinPopups.Name("CommonResultWinPopup", upright));
        Celebration show = Begin(popup, upright, 9, "46cdff", "06307a");
        show.Back.CoinFountain(34, 980).At(0, show.TitleY + 40);
        RectTransform title = show.AddTitle("TOTAL WIN", Tone.Gold, Tone.Blue, 138);
        title.Picture(Art.Chest(true, size: 164)).At(0, show.AboveTitle + 10).Breathing(0.04f, 1);
        // Set before the next line reads it, so that the popup's counting and what AddNumber
        // builds share one length of time.
        popup.countingDuration = 2.4f;
        popup.coinsText = show.AddNumber(popup.countingDuration).Number;
        (popup.confirm, popup.share) = (show.AddMainButton("COLLECT"), show.AddShareButton());
        popup.beginSound = popup.Sound(Sounds.FreeSpinsEnd);
        show.Play(new Clip("Climb", 0.8f).Blows(show.Flash, show.Wave, show.Stage, 10, 0), new Clip("Close", 0.7f), 0.5f);
        return popup;
    }

    public static ResultLosePopup ResultLose(bool upright)
    {
        ResultLosePopup popup = Template.Ui<ResultLosePopup>(WinPopups.Name("CommonResultLosePopup", upright));
        Celebration show = Begin(popup, upright, 5, "5aa8ff", "051c4c");
        show.Back.Bubbles(show.Width, show.Height, 8).At(0, -show.Height / 2);
        show.AddTitle("NO WIN", Tone.White, Tone.Blue, 120);
        show.Front.Picture(Art.Icon("octopus", 180)).At(0, show.TitleY + (upright ? 260 : 158)).Swaying(7, 2.4f);
        show.Front.Label("Better luck on the next dive!", 40).At(0, show.NumberY + 24);
        popup.confirm = show.AddMainButton("CONTINUE", Tone.Blue);
        popup.soundPlayer = popup.Sound(Sounds.FreeSpinsEnd);
        // Climb has no Blows here, so a loss comes without the flash, wave and shaken stage that
        // the other popups get.
        show.Play(new Clip("Climb", 0.8f), new Clip("Close", 0.6f), 0.3f);
        return popup;
    }

    /// <param name="seconds">After them the popup goes on by itself.</param>
    static Celebration Begin(FeaturePopup popup, bool upright, float seconds, string light, string night)
    {
        // The closer has to be added before the next line can set its type and time.
        popup.popupAutoCloser = popup.Add<PopupAutoCloser>();
        (popup.popupAutoCloser.type, popup.popupAutoCloser.duration) = (PopupClosingType.External, seconds);
        Celebration show = new(popup, upright);
        show.AddLight(show.Back, light, night);
        return show;
    }

    /// <summary>Fish that pass behind it all.</summary>
    static void AddShoal(Component parent, float width)
    {
        // Sizes repeat after three fish (64, 90, 116, 64, 90), while each lane lies 118 below the
        // last, from 240 down to -232. The times differ, from 6 to 11.2 seconds, so the fish don't
        // swim in step.
        for (int i = 0; i < 5; i++)
        {
            // The extra 100 starts and ends the swim outside the width, as half of the largest
            // size is 58. A width of 1200 gives an edge of 700 and a way of 1400.
            float size = 64 + i % 3 * 26, y = 240 - i * 118, time = 6 + i * 1.3f, edge = width / 2 + 100;
            int way = i % 2 == 0 ? 1 : -1;
            Image fish = parent.Picture(Art.Fish(i * 3 + 1, size)).At(-edge * way, y);
            // A fish that swims right (way 1) is mirrored, one that swims left is not. The tilt
            // below starts and ends at -4, which keeps the loop smooth.
            fish.Transform.LocalScale = new(-way, 1, 1);
            fish.Animate(new Clip("Swim", time).Move(fish, new(0, 0), new(2 * edge * way, 0), Ease.Linear)
                .Along(fish, AnimatedProperty.RotationZ, (0, -4), (time / 4, 4), (time / 2, -4), (time * 0.75f, 4), (time, -4)).Loops());
        }
    }
}
