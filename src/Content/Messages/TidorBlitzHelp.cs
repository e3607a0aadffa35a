/*
 * Builds the help popup of the point event: three numbered cards in a row, arrows between them, a
 * line about the time limit and a button. Make sets the order of the steps by the index it passes
 * to AddStep, which derives the card's place and number from it. The popup waits until it is
 * closed.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Pelmora.Engine;

/// <summary>How the point event goes, in three pictures.</summary>
static class TidorBlitzHelp
{
    const float Width = 276;
    const float Height = 300;
    const float Gap = 16;

    public static InstantMessagePopup Make()
    {
        InstantMessagePopup popup = MessagePopups.Make("TidorBlitzInfoPopup", 0);
        Image window = popup.Board("TIDOR BLITZ", 960, 600);
        RectTransform steps = window.Box("steps", 3 * Width, Height).At(0, 50);
        AddStep(steps, 0, "slot-machine", "PICK A MISSION", "Each one sends you to a slot machine.");
        AddStep(steps, 1, "high-voltage", "GET POINTS", "Complete the mission there and collect them.");
        AddStep(steps, 2, "wrapped-gift", "WIN REWARDS", "Fill the gauge for one prize after another.");
        // Two arrows serve three cards. They stand at -146 and 146, the middles of the gaps, and
        // being 56 wide in a gap of 16 they must come after the cards to lie over their edges.
        for (int i = 0; i < 2; i++)
            steps.Picture(Art.RoundButton(Tone.Gold, "next", 56), 56, 56).At((i - 0.5f) * (Width + Gap), 20).Breathing(0.08f, 1.6f);

        RectTransform hurry = window.Box("hurry", 700, 50).At(0, -136);
        hurry.Picture(Art.Icon("stopwatch", 48), 46, 46).At(-276, 0).Swaying(8, 1.2f);
        hurry.Centred("Missions and points last until their time runs out.", 540, 40, 25).At(20, 0);
        popup.okButton = window.Button("GOT IT!", Tone.Green, 240).At(0, -214);
        return popup;
    }

    static void AddStep(Component steps, int index, string picture, string title, string words)
    {
        // Index 1 is the middle card, so the three stand at -292, 0 and 292.
        Image card = steps.Picture(Art.Panel(Tone.Purple), Width, Height).Named(title).At((index - 1) * (Width + Gap), 0);
        card.Glow(Color.Hex("ffd98a90"), 260).At(0, 42);
        // The period grows with the index, so the pictures do not float in step.
        card.Picture(Art.Icon(picture, 130), 124, 124).At(0, 46).Floating(6, 2.6f + index * 0.4f);
        card.Picture(Art.Knob(Tone.Gold), 54, 56).At(-Width / 2 + 22, Height / 2 - 20).Label($"{index + 1}", 28).At(0, 2);
        card.Label(title, 29).At(0, -50, Width - 28, 38);
        card.Centred(words, Width - 20, 68, 23).At(0, -101);
    }
}
