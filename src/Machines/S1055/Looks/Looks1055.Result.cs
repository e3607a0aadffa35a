/*
 * Builds the three overlays of the feature: the card pick, the multiplier wheel and the result
 * popup. Each method fills the fields of a component and then makes clips that call back into it,
 * so the timing here decides when sounds play, when the wheel may spin and when an overlay closes.
 * Cards and result belong to the feature's box, while the wheel is made of sprites under the
 * machine and is layered by sorting orders that count up from OverBoard.
 */
namespace Pelmora.Content.S1055;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1055;

/// <summary>What lies over the board once an offer is taken.</summary>
partial class Looks1055
{
    /// <summary>
    /// The dimmed ground takes this order, the wheel starts one above, and the trail's glow,
    /// sparkles and letters follow at 2, 3 and 4 above.
    /// </summary>
    const int OverBoard = SortingOrders.Effect + 30;
    static readonly Color night = Color.Hex("020a14").WithAlpha(0.86f);

    static void AddCards(Cabinet<SlotMachine1055> cabinet, TopDollarFeature1055 feature)
    {
        const float Length = 3.2f, Others = 1.3f;
        CardPick1055 pick = feature.cardPickPopup = feature.Box("card pick").Hidden().Add<CardPick1055>();
        pick.Picture(Art.White(), 1800, 1000).Tinted(night);
        InnerCard.Headline(pick, cabinet.Theme, "PICK A CARD").At(0, 205);
        List<(RectTransform Card, Image Face, Image Glow)> cards = [];
        // The list of cards is filled as a side effect while this spread runs, so it must come
        // before the clips that loop over it.
        pick.cardInfo = [.. Enumerable.Range(0, Sheet1055.Cards.Length).Select(i =>
        {
            RectTransform card = pick.Box($"card {i}").At((i - 1) * 260, -50);
            Image glow = card.Glow(cabinet.Theme.Accent.WithAlpha(0), 480);
            Button button = card.PictureButton(CardPicture(false)).Click(pick.OnClickedBtn, i);
            button.transition = ControlTransition.None;
            Image face = card.Picture(CardPicture(true), "face").Hidden();
            face.Label("LINE BETS", 24).At(0, -56);
            cards.Add((card, face, glow));
            return new CardPick1055.CardInfo { button = button, value = face.Number("150", 92).At(0, 8, 170, 100) };
        })];

        Clip deal = new Clip("Deal", 0.7f).Fade(pick, 0, 1, end: 0.2f).Call(0.01f, pick.OnSoundCardIntro).Call(0.4f, pick.OnSoundCardShow).Then("Wait"), wait = new Clip("Wait", 1.8f).Loops();
        foreach ((int i, (RectTransform card, _, _)) in cards.Index())
        {
            // The offset cancels each card's own x: card 0 rests at -260 and starts 260 to the
            // right, so all are dealt from the middle. Each starts 0.1 seconds later, and the
            // third lands at 0.7, exactly the clip's length; a fourth would need a longer clip.
            deal.Move(card, new((1 - i) * 260, -400), default, Ease.OutBack, 0.1f * i, 0.5f + 0.1f * i);
            wait.Pulse(card, 1.07f, 0.3f * i, 0.3f * i + 0.6f);
        }
        pick.anim = pick.AnimateFromRest([deal, wait, .. cards.Select((_, chosen) => Reveal(chosen))]);
        // The numbers start at 1, as OnClickedBtn sends the index plus one.
        for (int i = 1; i <= cards.Count; i++)
            pick.anim.Leads("", $"Card {i}", "Pick", i);

        Clip Reveal(int chosen)
        {
            // The fade starts at 2.9 seconds and OnClosed comes at 3.18, just before the end,
            // which releases the wait in OnPlay.
            Clip clip = new Clip($"Card {chosen + 1}", Length).Fade(pick, 1, 0, start: Length - 0.3f)
                .Call(Others, pick.OnSoundCardAllOpen).Call(Length - 0.3f, pick.OnSoundCardOutro).Call(Length - 0.02f, pick.OnClosed);
            foreach ((int i, (RectTransform card, Image face, Image glow)) in cards.Index())
            {
                // The chosen card turns at 0.16 seconds and grows to 1.15; the others follow at
                // 1.46 and shrink to 0.85.
                float turn = i == chosen ? 0.16f : Others + 0.16f, size = i == chosen ? 1.15f : 0.85f;
                // The width shrinks to 0 at the turn, and the face appears at that very moment, so
                // the change of picture isn't seen. Width and height then reach the final size
                // together 0.2 seconds later.
                clip.During(face, turn).Along(card, AnimatedProperty.ScaleX, (turn - 0.16f, 1), (turn, 0), (turn + 0.2f, size)).Along(card, AnimatedProperty.ScaleY, (turn, 1), (turn + 0.2f, size));
                if (i == chosen)
                    clip.Fade(glow, 0, 1, end: 0.4f);
            }
            return clip;
        }
    }

    static Sprite CardPicture(bool isFace) => Art.Draw(new Picture($"offer-card-{isFace}", 216, 300, c =>
    {
        Shades s = Shades.Of(isFace ? Tone.Green : Tone.Purple), gold = Shades.Of(Tone.Gold);
        SKRect edge = new(4, 4, 212, 296), face = edge.Grown(-12);
        c.Box(edge, 20, Ink.Fill(gold.Edge));
        c.Box(edge.Grown(-2), 18, Ink.Down(0, 300, SKColors.White, gold.Light, gold.Main));
        c.Box(face, 10, Ink.Round(108, 150, 170, s.Main, s.Dark, s.Edge));
        using SKPath inside = Shapes.Rounded(face, 10), rosette = Shapes.Star(108, 150, 90, 24, 0.88f), sign = Lettering.Fit("?", new SKRect(60, 100, 156, 200));
        c.Within(inside, () =>
        {
            // Starts 300 to the left because each line slants by the full height of 300; from 0,
            // corners would stay bare. The clip path cuts off what sticks out.
            for (int x = -300; x < 216; x += 22)
            {
                c.DrawLine(x, 0, x + 300, 300, Ink.Line(s.Light.Fade(0.3f), 1.5f));
                c.DrawLine(x + 300, 0, x, 300, Ink.Line(s.Light.Fade(0.3f), 1.5f));
            }
        });
        c.Draw(rosette, Ink.Fill(s.Edge));
        c.Draw(rosette, Ink.Line(gold.Light, 3));
        // Only the back bears the sign; the face leaves its middle free for the value.
        if (!isFace)
            CardLetters.Jewel(c, sign, gold, gold);
    }));

    static void AddWheel(Cabinet<SlotMachine1055> cabinet, TopDollarFeature1055 feature)
    {
        Tone[] tones = [Tone.Green, Tone.Purple, Tone.Teal, Tone.Red, Tone.Blue, Tone.Coral];
        Wheel1055 bonus = feature.wheelPopup = cabinet.Machine.Child<Wheel1055>("multiplier wheel").Hidden();
        SpriteRenderer dim = bonus.Sprite(Art.White(), OverBoard, "dim").Sized(1800, 1000).Tinted(night);
        // The tones are taken by index, so there can be no more wedges than the six tones. The
        // wedges get no words here, since the factors are lettered on below.
        PrizeWheel wheel = new(bonus, 470, [.. Sheet1055.Wedges.Select((wedge, i) => new Wedge("", tones[i]))], Briefcase, order: OverBoard + 1);
        foreach ((int i, SpriteRenderer wedge) in wheel.Outer.Wedges.Index())
            wedge.Letters($"X{Sheet1055.Wedges[i].Factor}", 78, wedge.SortingOrder + 1).At(0, 146);
        bonus.wheel = wheel.Outer.Wheel;
        // Keeps the factors in wedge order, so that a position in this list is also a place on the
        // wheel.
        bonus.multiOrders = [.. Sheet1055.Wedges.Select(wedge => wedge.Factor)];
        // The wheel grows out of its own tile's place towards the centre. It is in place by 0.6
        // seconds, and OnReadyToSpin follows at 0.85.
        bonus.anim = bonus.AnimateFromRest(
            new Clip("Open", 0.9f).Fade(dim, 0, night.A, end: 0.3f).Scale(wheel.Root, 0.1f, 1, Ease.OutBack, end: 0.6f)
                .Move(wheel.Root, PlaceOf(TopDollar1055.Kind.Wheel), default, end: 0.5f).Call(0.01f, bonus.OnSoundIntro).Call(0.85f, bonus.OnReadyToSpin),
            wheel.Result("Stopped"),
            new Clip("Close", 0.4f).Fade(dim, night.A, 0).Scale(wheel.Root, 1, 0, Ease.InBack));

        bonus.winRoot = bonus.Child<Transform>("trails").SceneObject;
        WheelWin1055 trail = bonus.wheelWinTemplate = bonus.Child<WheelWin1055>("trail").Hidden();
        Transform body = trail.Child<Transform>("body");
        body.Light(Art.Glow(), cabinet.Theme.Accent, 220, OverBoard + 2);
        body.Sparkles(110, 80, 40).SortingOrder = OverBoard + 3;
        trail.mulObjects = [.. trail.mulIndexes.Select(factor => body.Letters($"X{factor}", 78, OverBoard + 4).Hidden().SceneObject)];
        TopDollar1055.Kind[] kinds = Enum.GetValues<TopDollar1055.Kind>();
        Vector2 pointer = new(0, 146);
        // One clip per tile carries the factor from the top of the wheel to that tile. It rests
        // for 0.35 seconds, swells to 1.4 and shrinks on the way; wheelUpgradeTime sets the length
        // and must exceed 0.4.
        trail.anim = trail.AnimateFromRest(
        [
            new Clip("Rest"),
            .. kinds.Select(kind => new Clip($"{kind}", bonus.wheelUpgradeTime).Move(body, pointer, PlaceOf(kind), Ease.InOutSine, 0.35f)
                .Along(body, AnimatedProperty.Scale, (0, 1), (0.4f, 1.4f), (bonus.wheelUpgradeTime, 0.6f))),
        ]);
        foreach (TopDollar1055.Kind kind in kinds)
            trail.anim.Leads("Rest", $"{kind}", "Trail", (int)kind, -1);
    }

    static void AddResult(Cabinet<SlotMachine1055> cabinet, TopDollarFeature1055 feature)
    {
        const float Stay = 7;
        TopDollarResultPopup1055 popup = feature.resultPopup = feature.Box("result").Add<TopDollarResultPopup1055>();
        popup.Picture(Art.White(), 1800, 1000).Tinted(night);
        InnerCard card = new(popup, cabinet.Theme, "IT'S A DEAL", "COLLECT");
        card.Button.Click(popup.OnClose);
        popup.winCoinText = InnerCard.Sum(card.Body).ShowsTotal();
        card.Body.Label("LINE BETS, WHICH PAY", 24).At(0, -22);
        RectTransform row = card.Body.Box("bills").At(0, 56);
        Component bills = row.Row(6);
        // Needs the tiles that AddBoard has made: one bill for each dollar tile, in the same
        // order, with the card's bill added last.
        popup.dollars = [.. feature.topDollarObjects.Where(tile => tile.IsDollar).Select(tile => Bill(tile.kind))];
        popup.card = Bill(TopDollar1055.Kind.CardPick);

        // The fewer bills, the larger.
        int[] counts = [.. Enumerable.Range(0, Sheet1055.Picks.Length + 1)];
        // Without a click the popup closes itself, as OnClose is called at 6.95 of the 7 seconds.
        // The bills grow to 1.2, but at the highest count only to 0.92, so that the row still
        // fits.
        popup.anim = popup.Animate(
        [
            new Clip("Rest"),
            new Clip("Close", popup.closeTime).Fade(popup, 1, 0, start: 0.15f),
            .. counts.Select(count => card.Open($"{count} bills", Stay).Fade(popup, 0, 1, end: 0.2f)
                .Scale(row, 0, count < counts[^1] ? 1.2f : 0.92f, Ease.OutBack, 0.2f, 0.6f).Call(Stay - 0.05f, popup.OnClose)),
        ]);
        // Includes 0, so a result without any bills has a clip to open with as well.
        foreach (int count in counts)
            popup.anim.Leads("Rest", $"{count} bills", "BonusCount", count, -1);

        TopDollarResultPopup1055.Bonus Bill(TopDollar1055.Kind kind)
        {
            Image note = bills.Picture(ClassicParts.Banknote(ToneOf(kind), TileWidth, TileHeight));
            return new() { bonusObject = note.SceneObject, valueText = note.Number("500", 48).At(0, 2, 112, 56) };
        }
    }
}
