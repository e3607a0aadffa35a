/*
 * Builds the popup in which the player picks one of the machine's kinds of free spins. Popup sets
 * up a Celebration as the stage, adds light and titles, computes a place for each choice and lets
 * Card build the button there. The cards go into popup.choices in the order of the sheet. Play
 * comes last and makes the clips that fade the stage, and the cards with it.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Lets the player choose between kinds of free spins.</summary>
static class ChoiceParts
{
    /// <summary>
    /// Given out in turn: a fifth card would be blue again.
    /// </summary>
    static readonly Tone[] tones = [Tone.Blue, Tone.Purple, Tone.Coral, Tone.Teal];

    /// <summary>A card for each choice, side by side or one above the other. Belongs into the machine's own bundle.</summary>
    public static ChoicePopup Popup(MachineSheet sheet, Theme theme)
    {
        ChoicePopup popup = Template.Ui<ChoicePopup>("ChoicePopup");
        popup.popupAutoCloser = popup.Add<PopupAutoCloser>();
        (popup.popupAutoCloser.type, popup.popupAutoCloser.duration) = (PopupClosingType.External, 15);
        Celebration show = new(popup, sheet.Portrait);
        show.AddLight(show.Back, theme.Accent, Color.Lerp(theme.Main, Color.Black, 0.5f));
        show.Front.Word("FREE SPINS", Tone.Gold, Tone.Purple, sheet.Portrait ? 92 : 104, 2600).At(0, sheet.Portrait ? 460 : 268);
        show.Front.Label("CHOOSE!", 44).At(0, sheet.Portrait ? 372 : 186);

        // The sheet must have free spins; without them this throws.
        FreeSpinChoice[] choices = sheet.FreeSpins!.Choices;
        Vector2 size = sheet.Portrait ? new(600, 212) : new(300, 380), step = sheet.Portrait ? new(0, -236) : new(336, 0);
        // Centres the row 50 below the middle. Three cards on a wide screen stand at x -336, 0 and
        // 336; on an upright one at y 186, -50 and -286, the first on top.
        Vector2 first = -step * ((choices.Length - 1) / 2f) - new Vector2(0, 50);
        popup.choices = [.. choices.Select((choice, i) =>
        {
            Vector2 place = first + i * step;
            return Card(show.Front, choice, Art.Icon(theme.IconOf(choice.Name), 150), tones[i % tones.Length], size, sheet.Portrait).At(place.X, place.Y);
        })];
        // A choice is bound to two things, the sound and the closing of the popup.
        popup.onChoiceClicked.Bind(popup.Sound(Sounds.Magic), nameof(SoundPlayer.Play));
        popup.onChoiceClicked.Bind(popup, nameof(popup.Close));
        // The 0.3 is for Celebration's own row of buttons, which is empty here; the cards come
        // with the stage.
        show.Play(new Clip("Climb", 0.8f), new Clip("Close", 0.7f), 0.3f);
        return popup;
    }

    /// <summary>
    /// Flat cards are those of the upright screen, 600 by 212, with picture, spins and multiplier
    /// side by side. Otherwise the card is 300 by 380 and stacks them.
    /// </summary>
    static Button Card(Component parent, FreeSpinChoice choice, Sprite picture, Tone tone, Vector2 size, bool isFlat)
    {
        Button card = parent.Button("", tone, size.X).Sized(size.X, size.Y);
        card.Picture(picture).At(isFlat ? -196 : 0, isFlat ? 4 : 70).Floating(5);
        card.Label(choice.Name.ToUpperInvariant(), isFlat ? 46 : 36).At(isFlat ? 84 : 0, isFlat ? 56 : 158, isFlat ? 390 : 270, 54);
        card.Number($"{choice.Spins}", isFlat ? 92 : 88).At(isFlat ? -56 : 0, isFlat ? -24 : -34);
        card.Label("SPINS", isFlat ? 34 : 28).At(isFlat ? 56 : 0, isFlat ? -28 : -86);
        // Precedes the label that shares its place, as the words belong on the plate.
        card.Picture(Art.Plate(Tone.Gold), 168, 74).At(isFlat ? 196 : 0, isFlat ? -26 : -136);
        card.Label($"WINS X{choice.Multiplier}", 34).At(isFlat ? 196 : 0, isFlat ? -24 : -134, 148, 44);
        return card;
    }
}
