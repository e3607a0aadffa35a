/*
 * Builds the two popups in which the player decides something: which free spins to play, and
 * whether to buy a feature. Choice has AddChoice draw a board for each entry and then hands all
 * the buttons to AnswerChoice, which needs the whole set because each answer also fades the other
 * boards. A board's index in that array ties its button to its animation. Choice builds on a Card
 * and ends with its Finish, while Buy fills the fields of a template directly.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>What a machine asks the player.</summary>
partial class Cards
{
    /// <summary>A board for each kind of free spins, side by side or one above the other.</summary>
    public ChoicePopup Choice(FreeSpinChoice[] choices)
    {
        Card<ChoicePopup> card = new("ChoicePopup", upright, 15, Opening);
        AddWorld(card.Show, theme);
        card.Front.Word("FREE SPINS", theme.Bright, upright ? 92 : 100, 660).At(0, upright ? 470 : 276);
        card.Front.Label("CHOOSE YOURS!", 40).At(0, upright ? 380 : 196);
        // Side by side, the boards share a width of 1200 with gaps of 20, but none grows wider
        // than 300: three choices get 300 each, four get 280, five get 220. Upright, the size is
        // fixed whatever the number of choices.
        Vector2 size = upright ? new(650, 276) : new(MathF.Min(300, 1200f / choices.Length - 20), 440);
        Vector2 step = upright ? new(0, -size.Y - 24) : new(size.X + 20, 0);
        // Half the way from the first to the last board is taken back, so that the row is centred,
        // and then all of it is lowered to leave room for the titles. Three upright boards, 300
        // apart, stand at 160, -140 and -440.
        Vector2 first = -step * ((choices.Length - 1) / 2f) - new Vector2(0, upright ? 140 : 76);
        card.Front.At(0, upright ? 40 : 0);
        ChoicePopup popup = card.Popup;
        RectTransform boards = card.Front.Box("boards");
        // The spread runs the lambda right here, once for each choice and in order. That matters,
        // as the lambda also builds the boards and adds to the opening, each board starting 0.12
        // seconds after the one before.
        popup.choices = [.. choices.Select((choice, i) =>
        {
            Vector2 at = first + i * step;
            RectTransform place = boards.Box(choice.Name).At(at.X, at.Y);

            // The last choice may have moved it.
            card.Open.Scale(place, 0, 1, Ease.OutBack, i * 0.12f, 0.4f + i * 0.12f).Along(place, AnimatedProperty.AnchoredX, (0, at.X));
            HideUntilOpen(card, place);
            return AddChoice(place, choice, size);
        })];
        AnswerChoice(boards, popup.choices);
        popup.onChoiceClicked.Bind(popup.Sound(Sounds.Magic), nameof(SoundPlayer.Play));
        popup.onChoiceClicked.Bind(popup, nameof(popup.Close));
        return card.Finish(null);
    }

    /// <summary>Asks again before a feature is bought.</summary>
    /// <param name="promise">What the player gets for the price.</param>
    public BuyFeaturePopup Buy(string feature, Sprite picture, string promise)
    {
        const float Width = 640, Height = 520;
        BuyFeaturePopup popup = Template.Ui<BuyFeaturePopup>("BuyFeaturePopup");
        RectTransform content = popup.Box("content", Width, Height);
        // The rest of the popup hangs on this window, so making it larger for upright screens
        // enlarges words, picture and buttons along with it.
        Image window = content.Picture(ThemeArt.Plaque(theme), Width, Height).Named("window").At(0, -20).LargerIfUpright(1.75f);
        popup.Opening(content);
        window.Rays(theme.Accent.WithAlpha(0.7f), 420).At(0, 92);
        window.Picture(picture, 190, 190).At(0, 96).Floating().Breathing();
        window.Word(feature, theme.Bright, 76, Width).At(0, Height / 2);
        window.Sparkles(420, 220).At(0, 60);
        window.Label(promise, 28).At(0, -26, 560, 36);
        Image plate = window.Picture(ThemeArt.Plaque(theme), 340, 80).At(0, -92).With(board => board.PixelsPerUnitMultiplier = 1.5f);
        popup.coinIcon = plate.Picture(Art.Coin(), 50, 50).At(-122, 2);
        popup.priceText = plate.Number("999.9M", 44).At(22, 3, 220, 54);
        popup.cancelButton = window.Button("NOT NOW", Tone.Grey, 230).At(-130, -186);
        popup.purchaseButton = window.Button("BUY", Tone.Green, 230).At(130, -186).Breathing();
        popup.purchaseSfxList = [popup.Sound(Sounds.Unlock), popup.Sound(Sounds.Magic)];
        return popup;
    }

    /// <summary>The chosen board lights up, and the others make way for it.</summary>
    void AnswerChoice(RectTransform boards, Button[] choices)
    {
        // Added after the boards, so that it lies over them. It is invisible, but takes the clicks
        // once an answer shows it, so that no second board can be chosen while the first one
        // lights up.
        Image shield = boards.Picture(Art.White()).Tinted(Color.White.WithAlpha(0)).Filling(-1000).Named("shield");
        shield.HitTarget = true;
        shield.Hidden();
        // The first clip does nothing, so that the boards rest until a trigger comes.
        List<Clip> answers = [new("Wait")];
        foreach ((int index, Button chosen) in choices.Index())
        {
            Image flash = chosen.Picture(ThemeArt.Plaque(theme)).Filling().Named("flash").Tinted(Color.White.WithAlpha(0));
            flash.Material = LightParts.Shining();
            // The flash starts at 0.4, peaks after 0.08 seconds and is gone at 0.45, just when the
            // clip ends.
            Clip answer = new Clip($"Take {index}", 0.45f).Show(shield).Pulse(chosen, 1.05f).Along(flash, AnimatedProperty.Alpha, (0, 0.4f), (0.08f, 1), (0.45f, 0));
            foreach (Button other in choices.Where(other => other != chosen))
                answer.Fade(other.Transform.Parent!, 1, 0, Ease.OutQuad, 0, 0.2f);
            answers.Add(answer);
        }
        Animator animator = boards.Animate([.. answers]);
        // The trigger must be spelled exactly like the name of the clip above, and both loops must
        // count the same array.
        foreach ((int index, Button choice) in choices.Index())
            choice.clicked.Bind(animator, nameof(Animator.SetTrigger), $"Take {index}");
    }

    /// <summary>
    /// Upright, the board is wide and reads as a row, with the picture on the left and the words on
    /// the right. Otherwise it is a column: name, picture, number, word and prize from top to
    /// bottom. The button sits inside the place and isn't the place itself, so the opening can
    /// scale the place while an answer pulses the button.
    /// </summary>
    Button AddChoice(Component place, FreeSpinChoice choice, Vector2 size)
    {
        Button board = place.PictureButton(ThemeArt.Plaque(theme)).Sized(size.X, size.Y);
        RectTransform picture = board.Box("picture").At(upright ? -216 : 0, upright ? 2 : 68);
        picture.Glow(theme.Accent.WithAlpha(0.6f), upright ? 300 : 260).Twinkling(0.5f, 1.4f);
        picture.Picture(Art.Icon(theme.IconOf(choice.Name), upright ? 176 : 150)).Floating(5);
        board.Label(choice.Name.ToUpperInvariant(), upright ? 54 : 36).At(upright ? 96 : 0, upright ? 66 : 170, upright ? 400 : size.X - 50, upright ? 62 : 52);
        Text spins = board.Number($"{choice.Spins}", upright ? 108 : 88);

        // Upright, the word follows the number in the same line.
        (upright ? spins.Right() : spins).At(upright ? 14 : 0, upright ? -40 : -48);
        board.Label("SPINS", upright ? 36 : 28).At(upright ? 72 : 0, upright ? -44 : -102);
        Image worth = board.Picture(Art.Plate(Tone.Gold), 168, 66).At(upright ? 214 : 0, upright ? -42 : -160);
        worth.Label($"WINS X{choice.Multiplier}", 32).At(0, 2, 148, 42);
        return board;
    }
}
