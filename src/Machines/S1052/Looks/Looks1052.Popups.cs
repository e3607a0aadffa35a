/*
 * Builds the popups of the machine and adds them to the cabinet under the names that
 * SlotMachine1052 holds. The callbacks get a card and connect its texts, buttons and timers to the
 * popup's own fields. Result and extra-spin cards are drawn in one of three variants of the
 * cabinet's theme, made by At: dusk, night, and night with a violet light.
 */
namespace Pelmora.Content.S1052;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1052;
using SlotGame.Popup;
using SlotGame.UI;
using FeatureKind = SlotGame.Machine.S1052.SlotMachine1052.FeatureKind;

partial class Looks1052
{
    static void AddPopups(Cabinet<SlotMachine1052> cabinet)
    {
        Cards dusk = At(TimeOfDay.Dusk), night = At(TimeOfDay.Night), summit = At(TimeOfDay.Night, violet);
        cabinet.AddStartPopup<IntroPopup1052>(SlotMachine1052.INTRO_POPUP, "EAGLE SUMMIT", card =>
        {
            card.Number.Content = "6";
            card.Caption.Content = "MEDALS START THE LINK. BADGED ONES STAY";
            card.Button.Click(card.Popup.Close);
            card.AutoCloser.duration = 3;
        }, Sheet1052.CoinMedal + Sheet1052.Badged);
        cabinet.AddStartPopup<LinkStartPopup1052>(SlotMachine1052.LINK_START_POPUP, "MEDAL LINK", card =>
        {
            card.Popup.count = card.Number;
            card.Popup.caption = card.Caption;
            // Writes into the two texts, so they have to be set first. With 0 full cells it shows
            // the number of spins.
            card.Popup.Announce(cabinet.Sheet.Link!.Spins, 0);
            card.Button.Click(card.Popup.Close);
            // The board is changed 0.4 seconds into the opening. If the player closes sooner,
            // Close makes the same call, and the popup drops its callback after use, so it runs
            // once.
            card.Open.Call(0.4f, card.Popup.OnTranstion);
            card.AutoCloser.duration = 4;
        }, Sheet1052.Retrigger);
        cabinet.AddPopup(night.Result<FeaturePopup>(SlotMachine1052.LINK_END_POPUP, "LINK COMPLETE", card =>
        {
            // The board before it has said it all: only its scenery stays, until the machine behind it has changed.
            card.Front.Hidden();
            card.Fanfare.volume = 0;
            card.HasAfterglow = false;
            card.AutoCloser.duration = 0.25f;
        }));
        cabinet.AddPopup(night.Result<LinkResultPopup1052>(SlotMachine1052.LINK_RESULT_POPUP, "LINK WIN", card =>
        {
            card.Popup.anim = card.Animator;
            card.Popup.GetComponent<SingleCount>()!.wasCounted = true;
        }));
        cabinet.AddStartPopup<FreeSpinPopup>(SlotMachine1052.FREESPIN_START_POPUP, "FREE SPINS", card =>
        {
            card.Caption.Content = "EVERY MEDAL STAYS AND GROWS";
            card.IsBeforeWipe = true;
        });
        cabinet.AddStartPopup<SuperFreespinStartPopup1052>(SlotMachine1052.SUPER_FREESPIN_START_POPUP, "SUPER FREE SPINS", card =>
        {
            card.Caption.Content = "THE GOLDEN CELLS STAY WILD";
            card.IsBeforeWipe = true;
            // The pictures start out hidden, one for each pattern in the sheet's order.
            card.Popup.superReels = AddPatterns(card.Front.Box("wilds").At(390, -206), 170);
        }, Sheet1052.Wild);
        cabinet.AddPopup(dusk.ExtraSpins(SlotMachine1052.FREESPIN_EXTRA_POPUP));
        cabinet.AddPopup(summit.ExtraSpins(SlotMachine1052.SUPER_FREESPIN_EXTRA_POPUP));
        cabinet.AddPopup(dusk.Result<ResultWinPopup>(SlotMachine1052.FREESPIN_RESULT_POPUP, "TOTAL WIN"));
        cabinet.AddPopup(summit.Result<ResultWinPopup>(SlotMachine1052.SUPER_FREESPIN_RESULT_POPUP, "SUPER WIN"));
        cabinet.AddJackpotPopup<JackpotPopup1052>(SlotMachine1052.JACKPOT_POPUP, card =>
        {
            card.Popup.jackpotObjects = [.. card.Grades.targets];
            card.Popup.jackpotCoin = card.Number;
            card.Popup.autoCloseDuration = 5;
            // One entry for each grade, so the array is as long as jackpotObjects, though all play
            // the same fanfare.
            card.Popup.jackpotSounds = [.. card.Grades.targets.Select(_ => card.Fanfare)];
            card.Button.Click(card.Popup.Close);
            card.Open.Call(0.3f, card.Popup.SetCoinCounting);
        });

        // Works on a copy of the theme, so the cabinet's own stays unchanged; without a light, the
        // copy has none.
        Cards At(TimeOfDay time, Color? light = null) => new(cabinet.Theme with { Time = time, Light = light }, false, cabinet.Sheet);
    }
}
