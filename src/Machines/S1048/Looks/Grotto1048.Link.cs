/*
 * Builds the link's part of the cabinet in code and hands each piece to the component that drives
 * it. AddLink makes the cells and effects and calls the other methods for the frames, the riddle
 * reel, the HUD, the notice and the jackpot popup. Clip names and flags must match the trigger
 * constants of those components, and arrays must follow the index that LinkFeature1048 uses. Some
 * clips also call back into their popup, so their times belong to the game's flow and not only to
 * its look.
 */
namespace Pelmora.Content.S1048;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1048;
using SlotGame.Sound;

/// <summary>The link's cells, frames, counters and jackpots.</summary>
partial class Grotto1048
{
    /// <summary>
    /// Both the width of a jackpot plate and the distance to the next, so the plates stand edge to
    /// edge.
    /// </summary>
    const float PlateStep = 183;

    void AddLink()
    {
        LinkFeature1048 link = Machine.linkFeature = cabinet.Item.Child<LinkFeature1048>("link").Hidden();

        // The cabinet is heard a moment before.
        link.spinStartSound = link.Child<FakeSoundPlayer>("spin start");
        link.reelGroup = cabinet.AddReels(link, Sheet.Sets[1]);
        foreach (ReelGroup.ReelInfo info in link.reelGroup.reelInfoList)
        {
            // Six units smaller than the cell each way, which leaves a gap between neighbouring
            // wells.
            info.reel.Transform.Parent!.Sprite(Art.Well(), SortingOrders.ReelGround + 2).Sized(Cell.X - 6, Cell.Y - 6);
            info.stopIntervalDefault = 0.14f;
        }

        link.feed = link.reelGroup.GetComponent<ReelStripFeed>()!;
        link.stickyRoots = [.. Enumerable.Range(0, BubbleRows.Rows).Select(row => link.Child<Transform>($"row {row}"))];
        // Starts at 1 because OnDropLink takes the frame for n rows from index n - 1.
        link.dropHitAnims = [.. Enumerable.Range(1, BubbleRows.Rows).Select(rows => AddRowFrame(link, rows))];
        link.linkRandomReelRoot = link.Child<Transform>("riddle reels");
        link.linkRandomReel = AddRiddleReel(link);
        link.moveEffectRoot = link.Child<Transform>("coins in the air").SceneObject;
        Transform trail = link.Child<Transform>("coin").Hidden();
        trail.Wake(gold);
        SpriteRenderer coin = trail.Sprite(Art.Coin(64), SortingOrders.Effect + 1);
        // The pattern that the pool copies. Its hit clip shrinks the coin to nothing once it has
        // reached the total.
        link.moveEffectReference = trail.Animate(new Clip("Fly", 0.2f).Scale(coin, 1.5f, 1), new Clip(LinkFeature1048.TRIGGER_HIT, 0.15f).Scale(coin, 1, 0));

        // Must run before the next line, since it creates Machine.linkBottomUI, whose text is
        // where the coins fly to.
        link.linkHUD = AddLinkHud();
        link.moveTarget = Machine.linkBottomUI.coinText.Transform;
        link.multiplierPopup = AddMultiplierNotice();
        Machine.quickHitLinkPopup = AddLinkJackpot();
    }

    /// <summary>Full rows are always the lowest.</summary>
    Animator AddRowFrame(Component link, int rows)
    {
        const string Off = "Off", On = "On";
        // Puts the frame's lower edge at that of the window. In a window three cells high, one row
        // is centred a full cell below the middle, two rows half a cell, and three rows on it.
        Transform frame = link.Child<Transform>($"{rows} rows").At(0, (Cell.Y * rows - Window.Y) / 2);
        SpriteRenderer halo = frame.Halo(SortingOrders.Frame + 2).Tinted(gold).Sized(Window.X + 56, Cell.Y * rows + 56).Hidden();
        // The hit clip loops until the flag is cleared, and the way back to Off starts from it;
        // OnDropLink therefore sets the flag, then the hit, and clears the flag last.
        return frame.Animate(new Clip(Off).Hide(halo), new Clip(On).Show(halo).Fade(halo, 0, 1).Scale(halo, 1.15f, 1),
                new Clip(LinkFeature1048.TRIGGER_HIT, 0.4f).Along(halo, AnimatedProperty.Alpha, (0, 1), (0.2f, 0.5f), (0.4f, 1)).Loops())
            .OnFlag(LinkFeature1048.DROPHIT_TRIGGER_ONOFF, true, Off, On).OnFlag(LinkFeature1048.DROPHIT_TRIGGER_ONOFF, false, LinkFeature1048.TRIGGER_HIT, Off);
    }

    /// <summary>
    /// Makes the hidden pattern that OnRandomReel copies for each riddle bubble: a group of one
    /// cell, with the jackpot bubbles as its strip.
    /// </summary>
    LinkRandomReel1048 AddRiddleReel(Component link)
    {
        LinkRandomReel1048 riddle = link.Child<LinkRandomReel1048>("riddle reel").Hidden();
        riddle.reelStripSymbols = [.. StarGrades.Select(grade => $"{Sheet1048.JackpotBubble + grade}")];
        ReelSetSheet single = new() { Name = "riddle", Columns = 1, Rows = 1, SingleCells = true, Strips = [string.Join(',', riddle.reelStripSymbols)] };
        riddle.reelGroup = riddle.MakeReels(single, cabinet.Symbols, Cell, (parent, name) => parent.Child<VerticalReel1048>(name));
        riddle.reelGroup.reelInfoList[0].stopIntervalDefault = 1.6f;
        // The cast holds because the factory passed to MakeReels makes this type.
        riddle.reel = (VerticalReel1048)riddle.reelGroup.reelInfoList[0].reel;
        // SetupReelStrip fills the strip and initializes the reel itself, at the start of each
        // run.
        riddle.reel.autoInitialize = BaseReel.InitializeType.None;
        riddle.reel.spinSpeed = 9;
        riddle.reel.slowdownDuration = 0.9f;
        riddle.reelEffect = riddle.PulsingFrame(Color.Hex("ff7ad8"), Cell, SortingOrders.Frame + 3, halo => new Clip(LinkRandomReel1048.TRIGGER_OFF).Fade(halo, 1, 0));
        Particles sparks = riddle.Sparkles(Cell.X, Cell.Y, 24).Hidden();
        sparks.SortingOrder = SortingOrders.Frame + 3;
        // The sparks show only while the flag is set, which OnStart does from the opening until
        // the reel has stopped.
        riddle.anim = riddle.Animate(new Clip("Rest").Hide(sparks), new Clip("Spin").Show(sparks).While(LinkRandomReel1048.TRIGGER_ONOFF));
        return riddle;
    }

    LinkHUD1048 AddLinkHud()
    {
        LinkHUD1048 hud = cabinet.Canvas.Child<LinkHUD1048>("link display").Hidden();
        Machine.linkProgressHUD = hud.SceneObject;
        // Centred on grade 3: grade 1 stands at -366 and grade 5 at 366. The arrays below are made
        // from these plates, so all of them share one index.
        Image[] plates = [.. StarGrades.Select(grade => hud.Picture(Art.JackpotPlate(Theme, grade), PlateStep, 62).At((grade - 3) * PlateStep, PlateRow))];
        foreach ((Image plate, int grade) in plates.Zip(StarGrades))
            plate.Label(NameOfJackpot(grade), 15).At(0, 13);
        hud.jackpotText = [.. plates.Select(plate => plate.Number("100,000,000", 25).At(0, -7, PlateStep - 36, 29))];
        hud.jackpotUI = hud.Add<JackpotUI1048>();
        hud.jackpotUI.jackpotHitAnim = [.. plates.Select(AddPlateLight)];
        hud.multiplierAnim = [.. plates.Select(plate =>
        {
            RectTransform badge = plate.Box("factor").At(62, 20);
            Image[] factors = [.. ((int[])[2, 3]).Select(factor => badge.Picture(LinkEffects.Words($"X{factor}", 60, 44, Tone.Pink)))];
            // The names come from the place in the array: 0 gives "2x" and 1 gives "3x", the
            // triggers that OnMultiplier forms. The close clip names no picture to show, so both
            // factors are hidden.
            return badge.Animate([new Clip(LinkHUD1048.TRIGGER_CLOSE).ShowOnly(factors), .. factors.Select((factor, i) => new Clip($"{i + 2}x").ShowOnly(factors, factor).Scale(factor, 2.5f, 1, Ease.OutBack))]);
        })];

        RectTransform counter = hud.Box("spins").At(-160, PotRow);
        counter.Board(Theme, 250, 76);
        counter.Label("SPINS", 22).At(-78, 0, 66, 28);
        // Each lamp is a teal orb on a white one, and the array holds the teal ones. Hiding a lamp
        // leaves the white orb as an unlit place; the three stand at -16, 34 and 84.
        Image[] lamps = [.. Enumerable.Range(0, LinkFeature1048.MAX_RESPIN_COUNT).Select(i => counter.Picture(Orb(Tone.White, 48)).At(50 * i - 16, 0).Picture(Orb(Tone.Teal, 48)))];
        foreach ((int i, Image lamp) in lamps.Index())
            lamp.Number($"{i + 1}", 28);
        hud.respinAnim = counter.Animate(
            [Counting(LinkHUD1048.TRIGGER_ON, lamps.Length), .. Enumerable.Range(0, lamps.Length + 1).Select(count => Counting($"{count}", count))]);
        // Each count from 0 to 3 has a state named after it, entered when the animator's count
        // equals that number.
        for (int count = 0; count <= lamps.Length; count++)
            hud.respinAnim.Leads("", $"{count}", LinkHUD1048.TRIGGER_COUNT, count, -1);

        // A child of the HUD, so it is shown and hidden with it.
        LinkBottomUI1048 sum = Machine.linkBottomUI = hud.Child<LinkBottomUI1048>("sum").At(215, PotRow);
        RectTransform board = sum.Box("board");
        board.Board(Theme, 480, 76);
        board.Label("DROP WIN", 24).At(-160, 0, 116, 30);
        sum.coinText = board.Number("100,000,000", 48).At(60, 1, 310, 54).ShowsTotal();
        // After a hit the clip returns to On, the state from which clearing the flag leads to Off.
        sum.anim = sum.Animate(new Clip("Off").Fade(board, 1, 0), new Clip("On").Fade(board, 1, 1), new Clip(LinkBottomUI1048.TRIGGER_HIT, 0.2f).Pulse(board, 1.06f).Then("On"))
            .OnFlag(LinkBottomUI1048.TRIGGER_ONOFF, true, "Off", "On").OnFlag(LinkBottomUI1048.TRIGGER_ONOFF, false, "On", "Off");
        return hud;

        // Lights the first lamps up to the count; at 0 none is lit. A full counter pulses more
        // strongly than the others.
        Clip Counting(string state, int count) => new Clip(state, 0.35f).ShowOnly(lamps, lamps[..count]).Pulse(counter, count == lamps.Length ? 1.15f : 1.03f);
    }

    LinkMultiplierPopup1048 AddMultiplierNotice()
    {
        const float Seconds = 1.6f;
        LinkMultiplierPopup1048 notice = cabinet.Canvas.Child<LinkMultiplierPopup1048>("full rows").At(0, Middle + Cell.Y).Hidden();
        RectTransform board = notice.Box("board");
        board.Board(Theme, 600, 116);
        notice.num2 = board.Picture(LinkEffects.Words("2 ROWS PAY X2", 540, 88, Tone.Pink)).SceneObject;
        notice.num3 = board.Picture(LinkEffects.Words("3 ROWS PAY X3", 540, 88, Tone.Pink)).SceneObject;
        // The call comes just before the clip's end and hides the notice at 1.59 seconds. With its
        // default times Multiply waits 1.7 seconds after opening it, so the notice is gone before
        // the bubbles change.
        notice.Animate(new Clip("Show", Seconds).Popping(board).Call(Seconds - 0.01f, notice.CloseAction));
        return notice;
    }

    QuickHitLinkPopup1048 AddLinkJackpot()
    {
        // The moment the factor appears. The popup's clip and the factor's own clip both count
        // from it, so a change here keeps picture, sound and counting together.
        const float Multiplying = 1.6f;
        QuickHitLinkPopup1048 popup = cabinet.Canvas.Child<QuickHitLinkPopup1048>("link jackpot").At(0, Middle).Hidden();
        RectTransform board = popup.Box("board");
        board.Board(Theme, 600, 250);
        board.Burst(40, 1100, Art.TurningCoin(1), Art.Bubble(), Art.Star());
        popup.jackpotGrade = [.. StarGrades.Select(grade => board.Picture(LinkEffects.Words($"{NameOfJackpot(grade)} JACKPOT", 540, 92, gradeTones[grade])).At(0, 52).SceneObject)];
        popup.jackpotCoin = board.Number("1,000,000,000", 80).At(0, -44, 520, 90).ShowsTotal();
        RectTransform tag = board.Box("factor").At(280, -96), factors = tag.Box("words");
        popup.multiplier2x = factors.Picture(LinkEffects.Words("X2", 150, 110, Tone.Pink)).SceneObject;
        popup.multiplier3x = factors.Picture(LinkEffects.Words("X3", 150, 110, Tone.Pink)).SceneObject;
        // The factor lands over 0.3 seconds, from 1.6 to 1.9, and the multiplied count starts at
        // 1.9.
        popup.multiplier = tag.Animate(
            new Clip("Show", Multiplying + 0.3f).During(factors, Multiplying).Scale(factors, 3, 1, Ease.OutBack, Multiplying), new Clip(QuickHitLinkPopup1048.TRIGGER_CLOSE).Fade(factors, 1, 0));
        // The plain amount starts counting at 0.3 seconds, the tag's sound plays at 1.6 and the
        // multiplied count begins at 1.9. The clip lasts 2 seconds, so all three calls fall within
        // it.
        popup.anim = popup.Animate(
            new Clip("Show", Multiplying + 0.4f).Scale(board, 0.2f, 1, Ease.OutBack, 0, 0.35f)
                .Call(0.3f, popup.SetCoinCounting).Call(Multiplying, popup.PlaySoundMultiTag).Call(Multiplying + 0.3f, popup.SetCoinMultiCounting),
            new Clip(QuickHitLinkPopup1048.TRIGGER_CLOSE, popup.closeTime).Scale(board, 1, 0, Ease.InBack));
        return popup;
    }
}
