/*
 * Builds the four popups of the machine and wires their parts to the popup classes. AddPopups
 * registers them on the cabinet under the names that SlotMachine1060 holds. The Wire methods
 * complete a ready-made card, while MakeMultiplePopup puts its popup together itself. The trigger
 * names come from the popup classes, so a clip and the call that starts it share one constant.
 */
namespace Pelmora.Content.S1060;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1060;

partial class Looks1060
{
    static void AddPopups(Cabinet<SlotMachine1060> cabinet)
    {
        cabinet.AddStartPopup<FreeSpin1060>(SlotMachine1060.POPUP_FREE_START, "FREE GAMES",
            card => card.Caption.Content = $"ALL WINS X{Sheet1060.Multipliers[0]}", KenoSheet.SpecialBall);
        cabinet.AddStartPopup<Retrigger1060>(SlotMachine1060.POPUP_RETRIGGER, "EXTRA GAMES", WireRetrigger, KenoSheet.SpecialBall);
        cabinet.AddResultPopup<ResultWin1060>(SlotMachine1060.POPUP_FREE_RESULT, "RA BONUS", card => WireResult(cabinet.Theme, card));
        cabinet.AddPopup(MakeMultiplePopup(cabinet.Machine.multipleEffectDelay));
    }

    static void WireRetrigger(Card<Retrigger1060> card)
    {
        card.Number.Content = $"+{Sheet1060.MoreSpins}";
        card.Button.Click(card.Popup.Close);
        card.AutoCloser.duration = 3;
        RectTransform captions = card.Front.Box("captions").At(0, -180);
        Text rises = captions.Label("AND THE MULTIPLIER RISES", 38), stays = captions.Label("AT THE HIGHEST MULTIPLIER", 38).Hidden();
        // Both captions lie at the same place, so each clip shows one and hides the other,
        // whichever was left from the last time.
        card.Popup.ani = captions.Animate(
            new Clip(Retrigger1060.MULTI_TRIGGER_NAME).Show(rises).Hide(stays),
            new Clip(Retrigger1060.MAX_MULTI_TRIGGER_NAME).Show(stays).Hide(rises));
    }

    static void WireResult(Theme theme, Card<ResultWin1060> card)
    {
        const float Closing = 0.25f;
        ResultWin1060 popup = card.Popup;
        popup.totalWinText = card.Number.Counting(popup.winTextDuration);
        popup.skipButton = card.Button;
        card.AutoCloser.duration = 8;
        popup.freeSpinNum = card.AddCountSign(theme, "FREE GAMES");
        // The closing clip pulses the number for 0.25 seconds and calls popup.Close at its end, so
        // a popup closed directly would skip the pulse.
        popup.ani = popup.Animate(new Clip("Rest"), new Clip(ResultWin1060.CLOSE_TRIGGER_NAME, Closing).Pulse(card.Number, 1.2f).Call(Closing, popup.Close));
    }

    static Multiple1060 MakeMultiplePopup(float seconds)
    {
        Multiple1060 popup = Template.Ui<Multiple1060>(SlotMachine1060.POPUP_MULTI);
        popup.multiEffect = popup.Comet(seconds);
        RectTransform badge = popup.multiEffect.Multiplier("15X", 120, out Text text);
        popup.multipleText = text;
        popup.openSound = popup.Sound(Sounds.Fly);
        // The same seconds time the comet and this scaling, so the badge reaches its last size,
        // 0.8, as the flight ends. The keys stand at 0, 0.3 and seconds, which has to be above 0.3
        // to keep them in order.
        popup.multiAni = popup.Animate(new Clip(Multiple1060.TRAIL_TRIGGER_NAME, seconds).Along(badge, AnimatedProperty.Scale, (0, 0.4f), (0.3f, 1.25f), (seconds, 0.8f)))
            .Knowing(Multiple1060.MULTI_INT_NAME);
        return popup;
    }
}
