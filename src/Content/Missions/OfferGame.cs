/*
 * Builds the popup in which the offers game is played, as a content bundle whose delegate puts the
 * popup together. It lays two sceneries behind a table, asks Board for the card grid and
 * OfferDisplay for the panel beside it, then takes the views that open over them from OfferViews.
 * The popup and its feature are given the same display, card pick and wheel objects, so both act
 * on one instance. Timed calls inside the clips hand control back to the popup, the board and the
 * cards, so clip lengths and call times belong together.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The game of offers: twelve cards in a vault, beside the display that adds them up.</summary>
public static class OfferGame
{
    internal const string Title = "CAPTAIN'S OFFER";
    /// <summary>
    /// The board, the logo's resting place and the wheel and result views in OfferViews share this
    /// centre, so a change here moves them together.
    /// </summary>
    internal const float BoardX = -236;
    const float Width = 1180;
    const float Height = 660;

    public static readonly ContentBundle Bundle = new("popup_topdollarbonus", bundle =>
    {
        TopDollarBonusPopup popup = Template.Ui<TopDollarBonusPopup>();
        RectTransform root = popup.Box("root").Filling();
        root.Shade();
        RectTransform window = root.Box("window").At(0, -8);
        Image normal = window.Scenic("", Scenery.Vault, Width, Height);
        Image deluxe = window.Scenic("", Scenery.Palace, Width, Height);
        RectTransform table = window.Box("table");
        RectTransform logo = window.Box("logo").At(0, 0);
        logo.Headline(Title, "ffd04a", "146a4a", 520, 100);
        Image seal = logo.Picture(Art.Plate(Tone.Purple), 170, 50).At(250, -34).Turned(8);
        seal.Title("DELUXE", 32);

        // The board must be assigned first, because the next lines set the display and two views
        // on popup.feature.
        popup.feature = Board(table);
        // The out array is read by position below: entry 0 goes with the normal look and entry 1
        // with the deluxe look.
        popup.ui = popup.feature.infoUI = OfferDisplay.Add(table, out Component[] vipRates).At(346, -4);
        popup.cardPickView = popup.feature.cardPickPopup = OfferViews.CardPick(window);
        popup.wheelView = popup.feature.wheelPopup = OfferViews.Wheel(window);
        // Result also takes the root, because it builds its reward collector on the whole screen
        // and not inside the window.
        popup.rewardView = OfferViews.Result(window, root);
        popup.firstPurchaseView = OfferViews.Purchase(window, "GO DELUXE!", "Play again, with cards worth ten times as much or more.");
        popup.secondPurchaseView = OfferViews.Purchase(window, "LAST CHANCE!", "The deluxe table closes when you leave it.");

        // These are the pieces that differ between the normal and the deluxe look. Each main clip
        // names the ones it shows and Only puts the others away, so a new piece that belongs to
        // one look has to be listed here or it stays on in both.
        Component[] looks = [normal, deluxe, seal, .. vipRates];
        Vector2 corner = new(BoardX, 272);
        // ChangeDeluxe keeps the normal scenery on because the deluxe one fades in over it during
        // the first 0.6 seconds. It also puts the logo straight into its corner, whatever the clip
        // before it left. Its last call comes at 1.9 of 2 seconds, so a shorter clip would have to
        // bring that call forward.
        popup.mainAnimation = popup.Animate(
            new Clip("Wait", 0.1f).Only(looks, normal, vipRates[0]).Hide(table).Scale(logo, 1.6f, 1.6f),
            Intro("IntroNormal", normal, vipRates[0]),
            Intro("IntroDeluxe", deluxe, seal, vipRates[1]),
            new Clip("ChangeDeluxe", 2).Only(looks, normal, deluxe, seal, vipRates[1]).Show(table).Move(logo, corner, corner).Scale(logo, 1, 1)
                .Fade(deluxe, 0, 1, end: 0.6f).Scale(seal, 4, 1, Ease.OutBack, 0, 0.6f).Pulse(table, 1.04f, 0.3f, 0.9f)
                .Call(0.05f, popup.PlayDeluxeChangeSound).Call(0.5f, popup.PlayDeluxeFeature).Call(1.9f, popup.EndDeluxeChangeAnimation));
        // Opening and closing run on an animator of their own at the root, apart from
        // mainAnimation, and move the window while the shade behind it stays still.
        popup.Add<PopupAnimator>().animator = root.Animate(new Clip("Open", 0.4f).PopsIn(window), new Clip("Close", 0.25f).PopsOut(window));
        popup.bgmNormal = popup.Music(Sounds.Music(Mood.Funky)).With(music => music.triggerType = default);
        popup.bgmDeluxe = popup.Music(Sounds.Music(Mood.Heroic)).With(music => music.triggerType = default);
        popup.sfxIntro = popup.Sound(Sounds.FreeSpinsStart);
        popup.sfxOutro = popup.Sound(Sounds.PopupClose);
        popup.sfxDeluxeIntro = popup.Sound(Sounds.Magic);
        bundle.Add(popup);

        // The logo waits in the middle at 1.6 times its size, travels to the corner from 0.6 to
        // 1.1 seconds, and the table appears at 1, just before it lands. The local function reads
        // looks, logo, corner and table, so it can be called only after they are set.
        Clip Intro(string name, params Component[] shown) => new Clip(name, 1.5f).Only(looks, shown)
            .Move(logo, Vector2.Zero, corner, Ease.InOutQuad, 0.6f, 1.1f).Scale(logo, 1.6f, 1, Ease.InOutQuad, 0.6f, 1.1f).Show(table, 1).PopsIn(table, 1);
    });

    /// <summary>Where a card lies, from the middle of the board.</summary>
    internal static Vector2 PlaceOf(int kind) => new((kind % 3 - 1) * 206, 154 - kind / 3 * 126);

    /// <summary>
    /// Makes the grid of cards with its light and sounds. The glass and the light are made before
    /// the cards and so lie beneath them, and the cards are children of the board, which makes the
    /// places from PlaceOf relative to its middle.
    /// </summary>
    static TopDollarBonusFeature Board(Component table)
    {
        TopDollarBonusFeature board = table.Child<TopDollarBonusFeature>("board").At(BoardX, 0);
        board.Glass(650, 530).At(0, -36);
        Image light = board.Glow(MissionParts.Warm, 760).At(0, -36);
        // GetValues returns the kinds in ascending order of value. A card's index in the array
        // equals its kind as long as the values run from zero without gaps.
        board.topDollarObjects = [.. Enum.GetValues<TopDollarBonusItem.Kind>().Select(kind => Card(board, kind))];
        // The light fades out in Shuffle, pulses in the looping Shuffle_Last, and goes dark in
        // BonusOutro, which has the board restore the credit value shortly before it ends.
        board.anim = board.Animate(
            new Clip("BonusIntro", 0.1f).Fade(light, 0, 0), new Clip("Shuffle", 2.4f).Fade(light, 0.6f, 0.1f),
            new Clip("Shuffle_Last", 0.6f).Along(light, AnimatedProperty.Alpha, (0, 0.2f), (0.3f, 0.9f), (0.6f, 0.2f)).Loops(),
            new Clip("BonusOutro", 0.5f).Fade(light, 0.6f, 0).Call(0.45f, board.RestoreCreditValue)).Knowing("Pick");
        board.suffleResultSound = board.Sound(Sounds.Coin);
        board.bestPlaySound = board.Sound(Sounds.Magic);
        board.takeOfferSound = board.Sound(Sounds.CoinShower);
        board.wheelResultSound = board.Sound(Sounds.Fly);
        board.bestPlayOfferSounds = [board.Sound(Sounds.LevelUp), board.Sound(Sounds.CountEnd)];
        board.waitSounds = [board.Sound(Sounds.Bubbles), board.Sound(Sounds.Pop)];
        // Two sounds for each possible offer, each 0.04 higher in pitch than the one before: index
        // 0 plays at 1 and index 5 at 1.2. The length follows the constant, so it grows with the
        // number of offers.
        board.offerSounds = [.. Enumerable.Range(0, 2 * TopDollarBonusInfoUI.MAX_OFFER_COUNT)
            .Select(i => board.Sound(Sounds.Anticipation).With(sound => sound.pitch = 1 + i * 0.04f))];
        return board;
    }

    static TopDollarBonusItem Card(Component board, TopDollarBonusItem.Kind kind)
    {
        // PlaceOf fills rows of three from the top left. Kind 5 gives column 5 % 3 - 1 = 1 and row
        // 5 / 3 = 1, so the card lies at (206, 28).
        Vector2 place = PlaceOf((int)kind);
        bool isSpecial = kind is TopDollarBonusItem.Kind.CardPick or TopDollarBonusItem.Kind.Wheel;
        TopDollarBonusItem card = board.Child<TopDollarBonusItem>($"{kind}").Sized(194, 114).At(place.X, place.Y);
        card.kind = kind;
        RectTransform body = card.Box("body");
        body.Picture(Art.Panel(isSpecial ? Tone.Purple : kind == TopDollarBonusItem.Kind.Dollar_0 ? Tone.Coral : Tone.Teal), 194, 114);
        // The gold panel is 6 units larger each way than the plain one beneath it, so it shows a
        // rim of 3 around the card. Its alpha is the highlight that the clips fade.
        Image lit = body.Picture(Art.Panel(Tone.Gold), 200, 120);
        // Both boxes are made for every kind, since Face lists both; on a plain card the cover
        // simply stays empty.
        RectTransform cover = body.Box("cover");
        RectTransform value = body.Box("value");
        if (isSpecial)
        {
            cover.Icon(kind == TopDollarBonusItem.Kind.Wheel ? "ferris-wheel" : "joker", 70).At(-50, 2);
            cover.Label(kind == TopDollarBonusItem.Kind.Wheel ? "WHEEL" : "PICK", 28).At(36, 2);
        }
        else
        {
            value.Icon("money-bag", 54).At(-62, 2);
        }
        // A plain card shifts its number right to make room for the money bag, while a special
        // card has no bag and centres it.
        card.valueText = value.Styled("1000", 54, Fonts.Title, Fonts.White).At(isSpecial ? 0 : 26, 2, 118, 66);
        card.takeFX = card.Box("take").With(burst => burst.Burst(10, 500)).Hidden().SceneObject;

        // The last argument of Face tells whether a special card has been played, and so whether
        // it shows its number or its cover. Select leaves the card lit and at 1.03 times its size,
        // which is why Idle sets both light and scale back. Take calls OnReset at 1.15 of 1.2
        // seconds, when its effects are over.
        card.anim = card.Animate(
            Face("Idle", 0.1f, false).Fade(lit, 0, 0).Scale(body, 1, 1),
            Face("Flash", 0.3f, false).Fade(lit, 1, 0).Pulse(body, 1.06f),
            Face("FlashIntro", 0.3f, false).Fade(lit, 0.8f, 0),
            Face("Select", 0.45f, false).Fade(lit, 1, 1).Scale(body, 1.35f, 1.03f, Ease.OutBack),
            Face("Result", 0.45f, true).Fade(lit, 1, 1).Pulse(body, 1.3f),
            Face("Upgrade", 0.5f, true).Fade(lit, 1, 1).Pulse(body, 1.3f).Shakes(body, 6),
            Face("Take", 1.2f, true).Fade(lit, 1, 1).Pulse(body, 1.15f, 0, 0.5f).Call(1.15f, card.OnReset));
        return card;

        // The two special cards hide their number until they have been played.
        Clip Face(string name, float seconds, bool isPlayed) => new Clip(name, seconds).Only([cover, value], isSpecial && !isPlayed ? cover : value);
    }
}
