/*
 * Adds the cards that open and close the link and those that announce jackpots. AddPopups
 * registers each under the name that SlotMachine1048 gives it and fills the popup's fields from
 * the card's ready parts. WireCount and StarScenes hold the wiring that several cards share, and
 * the local AddJackpotPopup builds the two cards of type JackpotPopup1048.
 */
namespace Pelmora.Content.S1048;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1048;
using SlotGame.Popup;
using SlotGame;

/// <summary>The cards of the link and of the jackpots.</summary>
partial class Grotto1048
{
    /// <summary>Seconds until a jackpot's card counts, and until it takes a press.</summary>
    const float CountStart = 0.05f, IntroTime = 0.9f;

    /// <summary>The classes' own word for the card's closing.</summary>
    static Clip Closing(string trigger) => new Clip(trigger, 0.01f).Then("Close");

    /// <summary>
    /// Joins the parts that the winning popups have in common. The constraint to WinSharePopup is
    /// what gives each card these three fields.
    /// </summary>
    static void WireCount<T>(Card<T> card) where T : WinSharePopup, new()
    {
        card.Popup.jackpotCoin = card.Number;
        card.Popup.button = card.Button;
        card.Popup.shareButton = card.Share;
    }

    /// <summary>All grades but the magic one, which the card then never shows.</summary>
    static SceneObject[] StarScenes(VisibleToggle grades)
    {
        // Grade 0 is switched off and left out of the result, so index 0 of the returned array is
        // grade 1. An empty list of targets would throw here.
        grades.targets[0].SetActive(false);
        return [.. grades.targets.Skip(1)];
    }

    void AddPopups()
    {
        cabinet.AddStartPopup<LinkStartPopup1048>(SlotMachine1048.LINK_START_POPUP_1048, "BUBBLE DROP", card =>
        {
            card.IsBeforeWipe = true;
            card.Popup.button = card.Button;
            card.Popup.animator = card.Animator;
            // The number is written once, while the machine is built, and needs a sheet that has a
            // link.
            card.Number.Content = $"{Sheet.Link!.Spins}";
            card.Caption.Content = "SPINS: FILL A ROW TO WIN IT";
            // The popup's trigger and the card's closing state have different names; this very
            // short state passes from one to the other.
            card.States.Add(Closing(LinkStartPopup1048.TRIGGER_CLOSE));
        }, Sheet1048.LeastCoin);
        cabinet.AddResultPopup<LinkResultWinPopup1048>(SlotMachine1048.LINK_RESULT_POPUP_1048, "DROP WIN", card =>
        {
            card.Popup.anim = card.Animator;
            card.Popup.GetComponent<SingleCount>()!.wasCounted = true;
        });
        AddJackpotPopup(SlotMachine1048.JACKPOT_POPUP_1048, card => card.Popup.jackpotGrade = StarScenes(card.Grades));
        AddJackpotPopup(SlotMachine1048.MAGIC_JACKPOT_POPUP_1048, card =>
        {
            card.Popup.LeaveOut(nameof(card.Popup.jackpotGrade)).autoCloseDuration = 10;
            card.Front.Rain(1400, 800, 6, Art.Icon("crystal-ball", 60));
        });
        // One card for each member of the enum, so a new member gets its card here, under the name
        // that PickPopupOf returns for it.
        foreach (PICK_HIT_KIND colour in Enum.GetValues<PICK_HIT_KIND>())
            cabinet.AddJackpotPopup<PickHitPopup1048>(SlotMachine1048.PickPopupOf(colour), card =>
            {
                WireCount(card);
                card.Number.ShowsTotal();
                card.Popup.animator = card.Animator;
                card.Popup.jackpotGrade = StarScenes(card.Grades);
                foreach (int side in (int[])[-1, 1])
                    card.Front.Picture(Orb(Tone.White, 150)).At(side * 520, -110).Floating(14, 1.4f).Picture(Art.Icon("glowing-star", 90));
                // The count starts almost with the card, and only at 0.9 seconds does the popup go
                // idle.
                card.Open.Call(CountStart, card.Popup.SetCoinCounting).Call(IntroTime, card.Popup.SetIdle);
                // The fade lasts as long as the popup's own closeTime, so a change of that value
                // keeps the two together.
                card.States.Add(new Clip(PickHitPopup1048.CLOSE_TRIGGER, card.Popup.closeTime).Fade(card.Show.Stage, 1, 0));
            });
    }

    /// <summary>
    /// The given action runs last, after the shared wiring, so it can replace or leave out what was
    /// set before it.
    /// </summary>
    void AddJackpotPopup(string name, Action<Card<JackpotPopup1048>> more) => cabinet.AddJackpotPopup<JackpotPopup1048>(name, card =>
    {
        WireCount(card);
        card.Popup.includeLineBet = card.Front.Label("LINE WINS INCLUDED", 26).At(0, -196).SceneObject;
        card.Open.Call(CountStart, card.Popup.SetCoinCounting).Call(IntroTime, card.Popup.OnIdle);
        more(card);
    });
}
