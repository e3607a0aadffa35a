/*
 * Adds the keno bar, the win popup and the multiplier popup to the shared bundle. AddTo collects
 * them; MakeBar puts the erase and quick pick buttons on a standard machine bar, and
 * MakeMultiplePopup makes a popup that closes itself at the end of its only clip.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>What keno machines take from the bundle that all machines share.</summary>
static class KenoCommon
{
    public static void AddTo(BundleBuild bundle, Theme theme)
    {
        bundle.Add(MakeBar());
        bundle.Add(new Cards(theme, false).KenoWin());
        bundle.Add(MakeMultiplePopup());
    }

    static KenoBottomUI MakeBar()
    {
        MachineBar<KenoBottomUI> made = new(MachineUiType.Keno, false, Tone.Deep);
        KenoBottomUI bar = made.Bar;
        // Each draw alone takes some five seconds.
        bar.spinButton.GetComponent<LockShade>()!.patience = 7;
        bar.eraseButton = AddButton("ERASE", Tone.Red, 302).Click(bar.OnEraseButtonClick);
        bar.quickPickButton = AddButton("QUICK\nPICK", Tone.Gold, 400).Click(bar.OnQuickPickButtonClick);
        return bar;

        Button AddButton(string words, Tone tone, float x)
        {
            Button button = made.Root.Button("", tone, 98).At(x, 46);
            // Takes the place of the bet buttons among their siblings, which moves those one
            // further, so they are drawn over the new button.
            button.Transform.SiblingIndex = bar.betButtonsRoot!.Transform.SiblingIndex;
            button.Label(words, 20).At(0, 4, 76, 52);
            return button;
        }
    }

    static KenoMultiplePopup MakeMultiplePopup()
    {
        const float Seconds = 1.3f;
        KenoMultiplePopup popup = Template.Ui<KenoMultiplePopup>(SlotMachine.POPUP_NAME_KENO_MULTIPLE);
        RectTransform badge = popup.Multiplier("16X", 260, out Text text);
        popup.multipleText = text;
        popup.openSound = popup.Sound(Sounds.LevelUp);
        // The badge holds its size until 1.1 seconds and has shrunk to nothing when Close is
        // called. Seconds must stay above 1.1; a longer time only slows the shrinking.
        popup.Animate(new Clip("Show", Seconds).Along(badge, AnimatedProperty.Scale, (0, 0), (0.2f, 1.2f), (0.35f, 1), (1.1f, 1), (Seconds, 0)).Call(Seconds, popup.Close));
        return popup;
    }
}
