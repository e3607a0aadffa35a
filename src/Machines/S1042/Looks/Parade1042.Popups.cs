/*
 * Makes the cards that open over the machine: the starts of the plain and the super link, its end,
 * the free spins, the retrigger, the result and the jackpot. Each is added to the cabinet under a
 * POPUP_ constant of SlotMachine1042, mostly with a lambda that fills the popup from the card's
 * parts. Announce does what both link starts have in common.
 */
namespace Pelmora.Content.S1042;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1042;
using SlotGame.Popup;

/// <summary>The cards of the link, the free spins and the jackpots.</summary>
partial class Parade1042
{
    /// <summary>Seconds until a card takes a press.</summary>
    const float IntroTime = 0.9f;

    void AddPopups()
    {
        Cards night = new(Theme.InFeature, false, Sheet);
        cabinet.AddStartPopup<LinkStartPopup1042>(SlotMachine1042.POPUP_LINK_START, "FIESTA!", card =>
        {
            Announce(card, "SPINS: PIÑATAS STAY AND GROW");
            // SetIdle runs when the intro is over; the super card below calls SetLinkInit at that
            // moment instead.
            card.Open.Call(IntroTime, card.Popup.SetIdle);
            // A state so short that it serves only as a step from the click to Close.
            card.States.Add(new Clip(LinkStartPopup1042.ON_CLICK_TRIGGER, 0.01f).Then("Close"));
        }, Sheet1042.Pinata);
        cabinet.AddStartPopup<LinkSuperStartPopup1042>(SlotMachine1042.POPUP_SUPER_LINK_START, "SUPER FIESTA!", card =>
        {
            Announce(card, $"SPINS + {Sheet1042.SuperRespins} EXTRA, AND A GOLDEN X{Sheet1042.SuperMultiplier} BLOCK");
            card.Front.Rain(1400, 800, 16, Art.TurningCoin(1), Art.Star());
            card.Open.Call(IntroTime, card.Popup.SetLinkInit);
        }, Sheet1042.Pinata);
        cabinet.AddPopup(night.Result<LinkEndPopup1042>(SlotMachine1042.POPUP_LINK_END, "FIESTA WIN", card =>
        {
            card.Popup.winText = card.Number;

            // There is no button to leave room for.
            card.Front.At(0, -60);
            // Shorter by 0.7 seconds than linkEndAfterTime, which is read as the card is built: 3
            // would give 2.3.
            card.AutoCloser.duration = Machine.linkEndAfterTime - 0.7f;
            card.Close.Call(0.01f, card.Popup.PlayBGM);
        }));
        cabinet.AddStartPopup<FreeSpinPopup>(SlotMachine1042.POPUP_FREE_START, "FREE SPINS", card => card.Caption.Content = "MORE WILDS, MORE PIÑATAS");
        cabinet.AddPopup(new Cards(Theme, false, Sheet).ExtraSpins(SlotMachine1042.POPUP_RETRIGGER));
        cabinet.AddPopup(night.Result<FreespinResultPopup1042>(SlotMachine1042.POPUP_RESULT_WIN, "TOTAL WIN", card =>
            card.Popup.coinCountTime = card.Popup.countingDuration));
        cabinet.AddJackpotPopup<JackpotPopup1042>(SlotMachine1042.POPUP_JACKPOT, card =>
        {
            JackpotPopup1042 popup = card.Popup;
            popup.jackpotCoin = card.Number;
            popup.button = card.Button;
            popup.shareButton = card.Share;
            popup.buttonSound = popup.Sound(Sounds.Pop);
            popup.lineBetText = card.Front.Label("LINE WINS INCLUDED", 26).At(0, -196).SceneObject;
            popup.jackpotGrade = [.. card.Grades.targets];
            // One rain for each entry of gradeTones, so the index in particles is the grade.
            popup.particles = [.. gradeTones.Select(tone => card.Front.Rain(1400, 800, 10, Art.Icon("candy", 44), Art.Star(tone)).SceneObject)];
            card.Open.Call(0.05f, popup.StartWinCoin).Call(IntroTime, popup.OnAppearBttuon);
        });
    }

    void Announce<T>(Card<T> card, string caption) where T : IntroGuardedPopup, new()
    {
        card.Popup.button = card.Button;
        card.Popup.animator = card.Animator;
        // The number is that of the usual spins alone; the super card names its extra ones in the
        // caption. Sheet.Link must be set, or this throws.
        card.Number.Content = $"{Sheet.Link!.Spins}";
        card.Caption.Content = caption;
    }
}
