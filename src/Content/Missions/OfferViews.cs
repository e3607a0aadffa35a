/*
 * Builds the views that open over the offers board: a choice of three cards, a multiplier wheel,
 * the result and the purchase offer. Each public method makes a hidden view under the window it is
 * given, fills the view's fields and returns it for the caller to store. Clicks and timed calls in
 * the clips lead back to the view's own methods, so the view moves on as its animation plays. The
 * wheel and the result stand at the board's centre, and the wheel's prizes fly to the places of
 * the cards. Result and Purchase share their opening and closing through Doors.
 */
namespace Pelmora.Content;

using System.Numerics;
using Keltro.LoadingScreen;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>What the game of offers shows over its board.</summary>
static class OfferViews
{
    /// <summary>
    /// Builds three face-down cards and one clip for each possible choice. In whichever clip plays,
    /// the chosen card turns first and the other two follow.
    /// </summary>
    public static TopDollarBonusCardPick CardPick(Component window)
    {
        TopDollarBonusCardPick view = window.Child<TopDollarBonusCardPick>("card pick").Hidden();
        RectTransform content = view.Box("content");
        content.Box("dark", 2400, 2400).Shade().Tinted(Color.Hex("030a2890"));
        Image board = content.Scenic("PICK A CARD", Scenery.CasinoNight, 860, 480);
        // Filled as a side effect of the Select below. The spread into cardInfo runs that Select
        // at once, so the list is complete when the clips are built from it; a lazy sequence would
        // leave it empty there.
        List<(RectTransform Card, Component Back, Component Front)> cards = [];
        view.cardInfo = [.. Enumerable.Range(0, 3).Select(index =>
        {
            // The three cards stand at -256, 0 and 256, so the index also gives their order from
            // left to right.
            RectTransform card = board.Box("card").At((index - 1) * 256, -20);
            Image back = card.Picture(Art.Panel(Tone.Purple), 220, 310);
            // The second value differs for each card, 2, 2.3 and 2.6, which keeps the icons from
            // swaying in step.
            back.Icon("anchor", 130).Swaying(6, 2 + index * 0.3f);
            Image front = card.Picture(Art.Panel(Tone.Gold), 220, 310).Hidden();
            front.Icon("money-bag", 110).At(0, 64);
            cards.Add((card, back, front));
            return new TopDollarBonusCardPick.CardInfo
            {
                value = front.Label("1000", 76).At(0, -60),
                button = card.TouchArea("touch", 220, 310).Click(view.OnClickedBtn, index),
            };
        })];

        // A finished pick leaves the cards face up and the two others dimmed, so Intro also turns
        // them back and restores their alpha before the next use.
        Clip intro = new Clip("Intro", 0.6f).PopsIn(content).Call(0.02f, view.OnSoundCardIntro).Call(0.4f, view.OnSoundCardShow);
        cards.ForEach(card => intro.Show(card.Back).Hide(card.Front).Fade(card.Card, 1, 1));
        view.anim = view.Animate([intro, .. Enumerable.Range(0, 3).Select(Picked)]);
        view.cardClickedSound = view.Sound(Sounds.Flip);
        view.cardAllOpenSound = view.Sound(Sounds.Flip);
        view.cardIntroSound = view.Sound(Sounds.PopupOpen);
        view.cardShowSound = view.Sound(Sounds.Magic);
        view.cardOutroSound = view.Sound(Sounds.PopupClose);
        return view;

        Clip Picked(int chosen)
        {
            // The click passes an index from zero but the condition counts from one: index 0 plays
            // Pick1 when Pick is 1. The content leaves at 2.7 seconds and OnClosed is called at
            // 2.95, just inside the clip's 3 seconds.
            Clip clip = new Clip($"Pick{chosen + 1}", 3).When("Pick", chosen + 1).PopsOut(content, 2.7f)
                .Call(1.1f, view.OnSoundCardAllOpen).Call(2.7f, view.OnSoundCardOutro).Call(2.95f, view.OnClosed);
            foreach ((int index, (RectTransform card, Component back, Component front)) in cards.Index())
            {
                // The chosen card turns almost at once and the others at 1.2 seconds, just after
                // the sound at 1.1. The turn begins 0.17 seconds earlier, so a value below 0.17
                // would put its first key before the clip starts.
                float turn = index == chosen ? 0.18f : 1.2f;
                // The card narrows to a sliver, swaps back for front at that moment and widens
                // again, which looks like a flip. For the chosen card this runs from 0.01 to 0.35
                // seconds; the others also fade to 0.55.
                clip.Along(card, AnimatedProperty.ScaleX, (turn - 0.17f, 1), (turn, 0.02f), (turn + 0.17f, 1)).Hide(back, turn).Show(front, turn)
                    .Fade(card, 1, index == chosen ? 1 : 0.55f, start: turn, end: turn + 0.3f);
            }
            return clip;
        }
    }

    public static TopDollarBonusWheelView Wheel(Component window)
    {
        const float Size = 460;
        TopDollarBonusWheelView view = window.Child<TopDollarBonusWheelView>("wheel").At(OfferGame.BoardX, 0).Hidden();
        // The wedges in order around the disc, with 2 and 3 there twice. The wheel's items, the
        // disc and the labels are all made from this array, so a change of order or length is made
        // here alone.
        view.multiOrders = [2, 5, 3, 6, 2, 4, 3, 7];
        RectTransform stand = view.Box("stand").At(0, -40);
        stand.Glow(Color.Hex("020a2a"), Size * 1.9f);
        view.wheel = stand.Child<Wheel>("disc");
        view.wheel.items = [.. view.multiOrders.Select(_ => new Wheel.WheelItem())];
        // The items must already be in place here, because Weigh is given nothing but the wheel.
        WheelParts.Weigh(view.wheel);
        view.wheel.Picture(WheelParts.Disc(Size, [Tone.Coral, Tone.Teal, Tone.Purple, Tone.Blue], view.multiOrders.Length));
        // Each label hangs in a box turned about the disc's centre, so moving it up by 0.32 of the
        // size puts it inside its wedge. With eight wedges, index 1 is turned by -45 degrees and
        // its label sits 147.2 units out.
        foreach ((int index, int times) in view.multiOrders.Index())
            view.wheel.Box("wedge").Turned(-index * 360f / view.multiOrders.Length).Title($"x{times}", 62).At(0, Size * 0.32f);
        stand.Picture(WheelParts.Rim(Size));
        // The disc's radius is half its size, 230, and the pointer's centre lies at 236.9, so it
        // straddles the edge.
        WheelPointer pointer = stand.Child<WheelPointer>("pointer").At(0, Size * 0.515f);
        pointer.Picture(WheelParts.Arrow(Size));
        pointer.wheel = view.wheel;
        pointer.tick = pointer.Sound(Sounds.WheelTick);
        // OnReadyToSpin comes at 0.8 of 0.9 seconds, when the wheel has all but finished popping
        // in.
        view.anim = view.Animate(
            new Clip("Open", 0.9f).PopsIn(stand).Call(0.02f, view.OnSoundIntro).Call(0.8f, view.OnReadyToSpin), new Clip("Close", 0.3f).PopsOut(stand));
        view.wheelOpenSound = view.Sound(Sounds.PopupOpen);
        view.wheelSpinSound = view.Sound(Sounds.Whoosh);
        view.WheelShowSound = view.Sound(Sounds.Magic);

        view.winRoot = view.Box("wins");
        TopDollarBonusWheelWin win = view.winRef = view.Item<TopDollarBonusWheelWin>("win", 0, 0);
        RectTransform ball = win.Box("ball");
        ball.Glow(MissionParts.Warm, 220);
        // One label for each entry of mulIndexes, in the same order, so an index into one fits the
        // other. They all lie on the same spot of the ball.
        win.mulObjects = [.. TopDollarBonusWheelWin.mulIndexes.Select(times => ball.Title($"x{times}", 72).SceneObject)];
        // There is one clip for each card kind, chosen by the kind's number in Trail. The view
        // stands at BoardX just as the board does, so PlaceOf can be used unchanged: kind 4 sends
        // the ball to (0, 28). The length is read from wheelUpgradeTime once, while the clips are
        // built.
        win.anim = win.Animate([
            new Clip("Wait", 0.1f),
            .. Enum.GetValues<TopDollarBonusItem.Kind>().Select(kind => new Clip($"{kind}", view.wheelUpgradeTime).When("Trail", (int)kind)
                .Move(ball, Vector2.Zero, OfferGame.PlaceOf((int)kind), Ease.InBack, 0.1f).Pulse(ball, 1.5f))]);
        return view;
    }

    /// <summary>
    /// Builds the final account: three factor lines, the total beneath them and the button that
    /// collects it.
    /// </summary>
    public static TopDollarBonusRewardView Result(Component window, RectTransform screen)
    {
        TopDollarBonusRewardView view = window.Child<TopDollarBonusRewardView>("result").Hidden();
        RectTransform content = view.Box("content").At(OfferGame.BoardX, -52);
        Image board = content.Picture(Art.Popup(), 670, 530);
        // The two headings share one place on the board, and the deluxe list has sparkles as well.
        // Being separate lists, they can be switched as groups.
        view.normalDisplayList = [Heading("YOUR DEAL", Tone.Coral)];
        view.deluxeDisplayList = [Heading("DELUXE DEAL", Tone.Purple), board.Sparkles(600, 440, 20).SceneObject];
        // The lines are 68 apart and 60 high, which leaves a gap of 8. Each call returns the
        // number's text and hands out the effect that belongs to it.
        view.baseValueText = Line("EACH POINT PAYS", 160, out view.baseValueEffect);
        view.topDollarText = Line("x  POINTS TAKEN", 92, out view.topDollarEffect);
        view.vipText = Line("x  VIP BONUS", 24, out view.vipEffect);
        board.Picture(Art.Plate(), 590, 104).At(0, -76).Picture(Art.Coin(), 76, 76).At(-240, 0);
        view.rewardText = board.Styled("9,999,999,999", 58, Fonts.Title, Fonts.White).At(36, -74, 460, 72);
        view.resultTextEffectEndDelay = 0.4f;

        // The coins fly from the total; the collector's own item stays unseen.
        RectTransform unseen = board.Box("coins").At(0, -76);
        // Zero alpha hides the item but leaves the box active and in its place, so it can still
        // serve as the point the coins start from.
        unseen.Group().alpha = 0;
        view.rewardItemCollector = screen.Collector(unseen, view.RewardItem(opens: false));
        RectTransform holder = board.Box("button").At(0, -190);
        view.collectButton = holder.Button("COLLECT", Tone.Green, 300).Click(view.Collect);
        // The clip scales the holder and not the button, so the button's own scale is left alone.
        view.collectReadyAnimatorParser = holder.Animate(new Clip("Ready", 0.3f).Scale(holder, 0.3f, 1, Ease.OutBack)).Playing("Ready");
        (view.openAnimatorParser, view.closeAnimatorParser) = Doors(view, content);
        view.sfxResult = view.Sound(Sounds.FreeSpinsEnd);
        return view;

        // Lower than usual, since the game's name stands right above.
        SceneObject Heading(string words, Tone tone) => board.Ribbon(words, 480, tone).Pinned(Side.Top, 0, 36).SceneObject;

        Text Line(string name, float y, out MovableEffect flight)
        {
            board.Picture(Art.Well(), 590, 60).At(0, y).Label(name, 26).Left().At(-270, 1);
            flight = view.Child<MovableEffect>("flight");
            // The spark's sound plays whenever the spark is enabled. It therefore starts hidden,
            // and the preset disables it after the flight; left enabled, it would be silent the
            // next time.
            CurveMovement spark = flight.Child<CurveMovement>("spark").Hidden();
            spark.Glow(MissionParts.Warm, 170);
            spark.Picture(Art.Star(), 56, 56).Turning(1);
            spark.Sound(Sounds.Fly).triggerType = AudioTriggerType.OnEnable;
            flight.presets = [new() { movableEffect = spark, movableEffectAutoDisable = true, endDuration = 0.1f }];
            return board.Number("10,000,000", 40).At(160, y + 1);
        }
    }

    /// <summary>
    /// Builds an offer to play the deluxe game. The caller makes two of them, which differ only in
    /// title and words.
    /// </summary>
    public static TopDollarBonusPurchaseView Purchase(Component window, string title, string words)
    {
        TopDollarBonusPurchaseView view = window.Child<TopDollarBonusPurchaseView>("purchase").Hidden();
        view.Box("dark", 2400, 2400).Shade().Tinted(Color.Hex("030a2890"));
        RectTransform content = view.Box("content").At(0, -14);
        Image board = content.Scenic(title, Scenery.Palace, 820, 520);
        board.Rays(MissionParts.Warm, 340).At(0, 110);
        board.Picture(RewardArt.Hoard(200), 170, 170).At(0, 116).Breathing();
        board.Label("WIN UP TO", 30).At(0, 18);
        view.maxWinText = board.Number("9,999,999,999", 72).At(0, -38);
        board.Glass(740, 50).At(0, -108).Centred(words, 710, 40, 24);
        // The format takes the price as its one argument and writes two decimals, so 5 becomes
        // PLAY FOR $5.00.
        view.priceFormat = "PLAY FOR ${0:0.00}";
        view.priceText = board.Button("PLAY FOR $9.99", Tone.Green, 380).At(0, -182).Click(view.Purchase).Caption();
        // The corner button and the back key both run Close, so the two ways out behave alike.
        board.RoundButton("close", Tone.Red, 64).Pinned(Side.TopRight, 14, 14).Click(view.Close).OnBackKey(view.Close);
        (view.openAnimatorParser, view.closeAnimatorParser) = Doors(view, content);
        view.openSFX = view.Sound(Sounds.PopupOpen);
        return view;
    }

    /// <summary>
    /// Returns two handles on one animator. The clips move the content and not the view, so in
    /// Purchase the dark ground, a child of the view, does not shrink or grow with the board.
    /// </summary>
    static (AnimatorParser Open, AnimatorParser Close) Doors(Component view, RectTransform content)
    {
        Animator animator = view.Animate(new Clip("Open", 0.4f).PopsIn(content), new Clip("Close", 0.25f).PopsOut(content));
        return (animator.Playing("Open"), animator.Playing("Close"));
    }
}
