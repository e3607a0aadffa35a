/*
 * Builds the display of the offer game: a headline picture, the current offer with two choices, a
 * PLAY button and a strip with the value of a point. Add creates the parts and stores them in the
 * fields of TopDollarBonusInfoUI, whose methods receive the clicks. Choice makes the two offer
 * buttons, which start disabled and with their hints hidden.
 */
namespace Pelmora.Content;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;

/// <summary>The display of the game of offers.</summary>
static class OfferDisplay
{
    /// <summary>
    /// The order matters: textSprite gets one picture per entry at the same index, and the display
    /// starts with the first.
    /// </summary>
    static readonly string[] states = ["GET READY", "FIRST OFFER", "SECOND OFFER", "THIRD OFFER", "FOURTH OFFER", "FINAL OFFER", "IT'S A DEAL", "GOOD LUCK", "BONUS"];

    /// <param name="vipRates">The rate as the normal and as the deluxe game show it.</param>
    public static TopDollarBonusInfoUI Add(Component table, out Component[] vipRates)
    {
        TopDollarBonusInfoUI ui = table.Child<TopDollarBonusInfoUI>("display");
        ui.Picture(Art.Panel(), 430, 590);
        ui.textSprite = [.. states.Select(words => Art.Logo(new Theme(words) { Accent = Color.Hex("ffd04a"), Main = Color.Hex("c9233a") }, 380, 80))];
        ui.infoImage = ui.Picture(ui.textSprite[0], 380, 80).At(0, 236);

        RectTransform offer = ui.Box("offer");
        ui.infoCanvasGroup = offer.Group();
        offer.Picture(Art.Well(), 380, 130).At(0, 122).Icon("money-bag", 84).At(-136, 2);
        ui.currentOffer = offer.Styled("9999", 88, Fonts.Title, Fonts.Gold).At(8, 124, 200, 108);
        ui.topDollarPos = ui.currentOffer.RectTransform;
        // "U" gets the arrow alone. "C" and "W" share the joker, which moves from 10 to -30 for
        // "W" to make room for the wheel at 70.
        ui.markView = offer.Choice(["U", "C", "W"], (box, mark) =>
        {
            if (mark == "U")
                box.Picture(Art.RoundButton(Tone.Green, "up", 64), 64, 64).At(144, 0).Floating(5, 0.9f);
            else
                box.Icon("joker", 92).At(mark == "W" ? -30 : 10, 0);
            if (mark == "W")
                box.Icon("ferris-wheel", 92).At(70, 0);
        }).At(0, 122);
        offer.Label("OFFERS LEFT", 26).At(-24, 30);
        ui.leftOffer = offer.Number("4", 38).At(82, 30);
        ui.takeButton = Choice(offer, "TAKE IT", Tone.Green, -44, ui.OnClickedTakeOffer, out ui.bestPlayTakeOffer);
        ui.tryButton = Choice(offer, "TRY AGAIN", Tone.Coral, -130, ui.OnClickedTryAgain, out ui.bestPlayTryAgain);
        // A child of ui and not of offer, so fading the offer's group leaves it alone. The hoard
        // and the words are its children and are hidden and shown with it.
        ui.playButton = ui.Button("PLAY", Tone.Green, 300).At(0, -110).Click(ui.OnClickedPlay).Hidden();
        ui.playButton.Picture(RewardArt.Hoard(200), 170, 170).At(0, 222).Breathing();
        ui.playButton.Centred("Five offers, one deal.\nTake it, or try for more!", 380, 70, 26).At(0, 96);

        ui.Glass(396, 90).At(0, -232);
        ui.Label("EACH POINT PAYS", 18).At(-74, -208);
        ui.Picture(Art.Coin(), 36, 36).At(-168, -246);
        ui.baseValueText = ui.Number("10,000,000", 30).At(-62, -246);
        ui.baseValuePos = ui.baseValueText.RectTransform;
        ui.vipIconView = ui.VipEmblems(64).At(72, -232);
        ui.vipPos = ui.vipIconView.RectTransform;
        ui.vipNormalPointText = ui.Label("x1.25", 30).At(148, -232);
        ui.vipDeluxePointText = ui.Number("x1.25", 30).At(148, -232);
        // Both texts stand on the same spot, so the caller gets the pair to choose between them.
        vipRates = [ui.vipNormalPointText, ui.vipDeluxePointText];
        ui.anim = ui.Animate(new Clip("BonusIntro", 0.4f).PopsIn(ui.infoImage), new Clip("Shuffle", 0.4f).PopsIn(ui.infoImage)).Knowing("ShuffleType");
        return ui;
    }

    static Button Choice(Component offer, string words, Tone tone, float y, Action press, out SceneObject hint)
    {
        RectTransform holder = offer.Box(words).At(0, y);
        Button button = holder.Button(words, tone, 340).Click(press);
        button.Interactable = false;
        Image tag = holder.Picture(Art.Plate(Tone.Purple), 130, 36).At(140, 30).Turned(-8).Breathing(0.08f, 1).Hidden();
        tag.Label("BEST PLAY", 20);
        hint = tag.SceneObject;
        // The clips scale the holder, so the button and its tag grow together, and Idle sets the
        // scale back to 1.
        holder.Animate(new Clip("Idle", 0.1f).Scale(holder, 1, 1), new Clip("Selectable", 1.2f).Pulse(holder, 1.04f).Loops().While("Select"));
        return button;
    }
}
