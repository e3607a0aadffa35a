/*
 * Builds the bingo card with what plays on it and beside it, and puts the made objects into the
 * fields of the machine's features. AddBoard is the way in: it makes the card, the cells and the
 * effects, then the reward panel, the wheel and the jackpot hits. It needs the machine's reel
 * group, base feature, trail manager and pay manager to be there already, because it reads reels
 * from the first and writes to the others. Arrays are filled by cell index, jackpot grade or game
 * colour, so their order matters as much as their contents. Clips get their names here and are
 * fired by name, so a new name has to be changed on both sides.
 */
namespace Pelmora.Content.S1053;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1053;

using static Pelmora.Contract.Sheet1053;

partial class Looks1053
{
    /// <summary>
    /// Symbol ids in the order of the strip. AddWheel turns ids from FirstJackpot up into jackpots
    /// and the lower ones into coin segments.
    /// </summary>
    const string WheelStrip = "6,7,8,9,21,0,1,25,2,22,3,24,4,5,23";

    /// <summary>
    /// Turns a cell index into an offset from the middle of the card, with row 0 on top as in
    /// Art1053.Card. With five to a side, index 7 gives (0, 1), one cell above the centre, and 12
    /// gives (0, 0).
    /// </summary>
    static Vector2 PlaceOf(int index) => new Vector2(index % Side - 2, 2 - index / Side) * cell;

    static string JackpotName(int grade) => Sheet.Jackpots[grade].Name.ToUpperInvariant();

    /// <summary>
    /// Makes one hidden star for each tone and returns them by grade, so Sheet.Jackpots needs a
    /// name for each entry of JackpotTones.
    /// </summary>
    static SceneObject[] AddJackpotBalls(Component body) => [.. Art1053.JackpotTones.Select((tone, grade) =>
    {
        Transform ball = body.Child<Transform>(JackpotName(grade)).Hidden();
        ball.Sprite(Art.Star(tone, 78), 2);
        ball.Letters(JackpotName(grade), 22, 3).At(0, 9, 80, 26);
        return ball.SceneObject;
    })];

    /// <summary>
    /// Makes what the gold, game and wheel symbols have in common and returns the body, to which
    /// the caller adds the pictures. The light and the blast hang on the symbol and not on the
    /// body, so clips can grow or fade them without the ball.
    /// </summary>
    static Transform AddBody(BingoSymbol1053 symbol, float amountY)
    {
        Transform body = symbol.Child<Transform>("body");
        SpriteRenderer light = symbol.Light(Art.Glow(), Color.White.WithAlpha(0), 150, 6);
        SpriteRenderer blast = symbol.Sprite(Art.Icon("collision", 110), 7, "blast").Hidden();
        symbol.whiteTexts = Amount(body, 24, 5, amountY, false);
        // Both sets of texts stand on the same spot, so one has to be hidden; the red ones show at
        // first.
        symbol.whiteTexts[0].Hidden();
        symbol.redTexts = Amount(body, 24, 5, amountY, true);
        // In Show the blast grows for 0.3 seconds and is hidden at that moment, while the body
        // takes the full 0.45. Intro ends at the scale of 1.5 from which Outro starts, so a change
        // to one needs the same change to the other.
        symbol.animator = symbol.AnimateFromRest(
            new Clip("Idle"),
            new Clip("Show", 0.45f).Scale(body, 0.3f, 1, Ease.OutBack).Hide(blast, 0.3f).Scale(blast, 0.5f, 1.2f, end: 0.3f),
            new Clip("StrongShow", 0.5f).Scale(body, 1.8f, 1, Ease.OutBack).Fade(light, 1, 0),
            new Clip("Bingo", 0.7f).Pulse(body).Loops(),
            new Clip("Reward", 0.4f).Pulse(body, 1.35f).Fade(light, 1, 0),
            new Clip("Intro", 0.4f).Scale(body, 1, 1.5f, Ease.OutBack).Fade(light, 0, 0.4f),
            new Clip("Outro", 0.4f).Scale(body, 1.5f, 1),
            new Clip("DPPlus", 0.45f).Scale(body, 1.6f, 1, Ease.OutBack).Fade(light, 1, 0));
        return body;
    }

    void AddBoard()
    {
        BingoFeature1053 board = Machine.bingoFeature = Machine.Child<BingoFeature1053>("card").At(Aside, GridY);
        board.Sprite(Art1053.Card(cell, CardFace.Own), SortingOrders.ReelGround);
        // Mega comes before Super. Both lie one order above the own card, so showing one covers
        // it.
        Machine.baseFeature.freeCards =
            [.. ((CardFace[])[CardFace.Mega, CardFace.Super]).Select(face => board.Sprite(Art1053.Card(cell, face), SortingOrders.ReelGround + 1).Hidden().SceneObject)];
        AddFrame(board);
        AddRunningLight(board);
        AddRule(board);
        board.cellGroup = Machine.trailManager.cellGroup = board.Child<CellGroup1053>("cells");
        // AddCell looks up a reel for each index, so the reels must exist by now. The two arrays
        // of the pay manager below are taken from this list, which makes the position in all three
        // the cell index.
        board.cellGroup.cellList = [.. Enumerable.Range(0, CellCount).Select(index => AddCell(board.cellGroup, index))];
        Machine.directdPayManager.goldSymbolArr = [.. board.cellGroup.cellList.Select(each => each.goldSymbol)];
        Machine.directdPayManager.miniGameSymbolArr = [.. board.cellGroup.cellList.Select(each => each.miniGameSymbol)];
        // A line is marked at its third cell, the middle of five.
        board.bingoLineIndexPositions = [.. BingoLines.Select(line => board.Child<Transform>("line").At(PlaceOf(line[2]).X, PlaceOf(line[2]).Y))];
        // CellOrderType.Wheel + 1 is 17: the panel covers cells at 15 and 16, while those raised
        // to 18 or 19 stay bright above it.
        board.bingoBoardDimmedPanel = board.Sprite(Art.White(), (int)CellOrderType.Wheel + 1, "dim").Sized(grid.X, grid.Y).Tinted(Theme.Dark.WithAlpha(0.65f)).Hidden().SceneObject;
        board.sfxBingoBoardHit = board.Sound(Sounds.Alarm);
        board.sfxBingoBoardClear = board.Sound(Sounds.Boom);
        board.sfxLineExpect = board.Sound(Sounds.Magic);
        board.sfxRandomBingoSymbolNormal = board.Sound(Sounds.Pop);
        board.sfxRandomBingoSymbolJackpot = board.Sound(Sounds.WildLand);

        Transform clear = board.Child<Transform>("clear").Hidden();
        SpriteRenderer blast = clear.Sprite(Art.Icon("collision", 300), Above, "blast");
        clear.Sparkles(grid.X, grid.Y, 60).SortingOrder = Above;
        clear.Animate(new Clip("Clear", 1.2f).Scale(blast, 0.3f, 1.5f, Ease.OutCubic).Fade(blast, 1, 0, Ease.InQuad));
        board.bingoBoardClearEffect = clear.SceneObject;

        // Measured from the card, which itself stands at Aside, so -Aside comes out at the middle
        // of the machine.
        Machine.trailManager.randomBingoSymbolTrailStartPosition = board.Child<Transform>("launcher").At(-Aside, 0);
        Transform shower = board.Child<Transform>("shower").Hidden();
        shower.Sparkles(grid.X, grid.Y, 80).SortingOrder = Above;
        shower.Sprite(Art1053.Outline(Tone.Pink, grid.X, grid.Y), Above);
        board.bingoBoardRandomEffect = shower.SceneObject;

        board.bingoEffectManager = AddEffects();
        BingoReward1053 reward = board.bingoReward = board.Add<BingoReward1053>();
        reward.rewardPanel = AddRewardPanel(board);
        reward.wheelFeature = AddWheel();
        reward.jackpotHUD = AddJackpotHits();
        // One sound for each game colour, each higher than the last: pitches 1, 1.12, 1.24 and
        // 1.36.
        reward.sfxMiniGameIntroArray = [.. Art1053.GameTones.Select((_, i) => reward.Sound(Sounds.LevelUp).With(sound => sound.pitch = 1 + i * 0.12f))];
    }

    static void AddRule(Component board)
    {
        // The card already stands at GridY, so that is taken off to bring the sign to RuleY on the
        // machine.
        Transform rule = board.Child<Transform>("rule").At(0, RuleY - GridY);
        rule.Sprite(Art1053.Tile(Tone.Red, 330, 42), Above);
        // Shifted by 16 to make room for the bomb: the text spans -116 to 148, and the icon, 50
        // wide around -142, ends at -117.
        rule.Letters("BOMBS MARK YOUR CARD", 24, Above + 1).At(16, 1, 264, 30);
        rule.Sprite(Art.Icon("bomb", 50), Above + 1).At(-142, 4).Breathing(0.1f, 1.2f);
    }

    /// <summary>While nothing happens, a light runs over the letters of the word.</summary>
    static void AddRunningLight(Component board)
    {
        const float Step = 0.16f, Glow = 0.7f;
        Transform lights = board.Child<Transform>("running light");
        // All columns share one clip, so the distance between them stays the same on each round.
        Clip run = new Clip("Run", 5).Loops();
        for (int column = 0; column < Side; column++)
        {
            SpriteRenderer light = lights.Sprite(Art1053.LitColumn(cell, column), SortingOrders.ReelGround + 2).At(PlaceOf(column).X, 0);
            // Column 0 starts at 0.5, is brightest at 0.85 and dark at 1.2; column 4 starts at
            // 1.14 and is dark at 1.84. As Step is shorter than Glow, neighbours overlap. The last
            // key is dark like the first, so the loop closes without a jump.
            float start = 0.5f + column * Step;
            run.Along(light, AnimatedProperty.Alpha, (0, 0), (start, 0), (start + Glow / 2, 1), (start + Glow, 0), (5, 0));
        }

        lights.Animate(run);
    }

    Cell1053 AddCell(Component parent, int index)
    {
        Cell1053 made = parent.Child<Cell1053>($"cell {index}").At(PlaceOf(index).X, PlaceOf(index).Y);
        made.cellIndex = index;
        made.sortingGroup = made.Add<SortingGroup>();
        made.sortingGroup.sortingOrder = (int)CellOrderType.Normal;
        // Ties the cell to the reel of the same index, so cells and reels must be numbered alike.
        made.connectedReelTransform = Machine.reelGroup.GetReel(index)!.Transform;

        GoldSymbol1053 gold = made.goldSymbol = made.Child<GoldSymbol1053>("gold").Hidden();
        Transform body = AddBody(gold, -12);
        // The single ball and the dual tile are two looks on the same layer. The dual's strip at
        // order 4 lies over the jackpot star at 2 and its letters at 3, but under the amount,
        // which AddBody puts at 5.
        gold.singleRoot = body.Sprite(Art1053.Ball(Tone.Gold), 0, "single").SceneObject;
        SpriteRenderer dual = body.Sprite(Art1053.Tile(Tone.Gold, cell.X - 8, cell.Y - 6), 0, "dual");
        dual.Sprite(Art1053.Tile(Tone.Deep, cell.X - 12, 28), 4, "amount").At(0, -15);
        gold.dualRoot = dual.SceneObject;
        gold.jackpotList = AddJackpotBalls(body);

        MiniGameSymbol1053 game = made.miniGameSymbol = made.Child<MiniGameSymbol1053>("game").Hidden();
        Transform gameBody = AddBody(game, -20);
        game.miniGameTexts = [gameBody.Letters("GAME", 19, 5, Fonts.White).At(0, -21)];
        // Filled in the order of GameTones, with the icon of the same index, and all hidden until
        // one colour is chosen.
        game.colorObjects = [.. Art1053.GameTones.Select((tone, i) =>
        {
            SpriteRenderer ball = gameBody.Sprite(Art1053.Ball(tone), 0).Hidden();
            ball.Sprite(Art.Icon(Art1053.GameIcons[i], 42), 1).At(0, 6);
            return ball.SceneObject;
        })];
        // Only the centre cell goes on to get a wheel symbol; the others end here with that field
        // left out.
        if (index != Centre)
            return made.LeaveOut(nameof(made.wheelSymbol));

        // The cell and the pay manager hold the same object. Unlike the gold and game symbols it
        // isn't hidden when made.
        WheelSymbol1053 wheel = made.wheelSymbol = Machine.directdPayManager.wheelSymbol = made.Child<WheelSymbol1053>("wheel");
        Transform wheelBody = AddBody(wheel, 0);
        wheelBody.Sprite(Art1053.Ball(Tone.Gold), 0);
        wheel.wheelObject = wheelBody.Sprite(Art1053.Wheel, 1).Turning(6).SceneObject;
        wheel.jackpotObjects = AddJackpotBalls(wheelBody);
        return made;
    }

    BingoEffectManager1053 AddEffects()
    {
        // Below the base reels, so that the marks go with them during a mini game.
        BingoEffectManager1053 effects = Machine.baseFeature.Child<BingoEffectManager1053>("card effects");
        effects.bingoExpectEffect = Effect(Tone.Red, cell - new Vector2(10), 0, 1.2f);
        effects.bingoExpectEffect.Sprite(Art.Icon("bomb", 44), Above).Tinted(Color.White.WithAlpha(0.5f)).Breathing(0.15f, 1.2f);
        effects.reelExpectEffect = Effect(Tone.Red, cell - new Vector2(6), 0, 1.2f);
        effects.machineHitEffect = Effect(Tone.Gold, grid, 0, 0.3f);
        effects.machineHitEffect.CoinFountain(30, 800).SortingOrder = Above;
        // Both arrays follow the order of BingoEffectType: vertical, horizontal, down diagonal, up
        // diagonal.
        effects.lineExpectEffects = Lines(Tone.Coral, 0.5f);
        effects.lineHitEffects = Lines(Tone.Gold, 0.25f);
        return effects;

        ExpectEffect1053[] Lines(Tone tone, float beat)
        {
            // The grid has as many rows as columns, so a single cell has the slope of the whole
            // diagonal: a cell of 80 by 60 gives about 36.9 degrees. The negative tilt makes the
            // line that falls to the right.
            float tilt = float.RadiansToDegrees(MathF.Atan2(cell.Y, cell.X));
            // The diagonal frame ends 20 short of the grid's corner on either side.
            Vector2 diagonal = new(grid.Length() - 40, cell.Y);
            return [Effect(tone, grid with { X = cell.X }, 0, beat), Effect(tone, grid with { Y = cell.Y }, 0, beat), Effect(tone, diagonal, -tilt, beat), Effect(tone, diagonal, tilt, beat)];
        }

        ExpectEffect1053 Effect(Tone tone, Vector2 size, float tilt, float beat)
        {
            ExpectEffect1053 effect = effects.Child<ExpectEffect1053>("effect").Hidden();
            // The length of a diagonal is seldom a whole number, and it goes into both the name
            // and the size of the picture, so it is rounded first.
            effect.Sprite(Art1053.Outline(tone, MathF.Round(size.X), size.Y), Above).Turned(tilt).Twinkling(0.35f, beat);
            return effect;
        }
    }

    BingoRewardPanel1053 AddRewardPanel(Component board)
    {
        // The canvas hangs on the card at Aside, so -2 * Aside puts the panel at -Aside on the
        // machine, the same place that AddWheel gives the wheel.
        BingoRewardPanel1053 panel = cabinet.AddCanvas(board, Above + 6).Child<BingoRewardPanel1053>("reward").At(-2 * Aside, 0).Hidden();
        panel.Picture(Art1053.Booth(Tone.Deep, grid));
        panel.Rays(Theme.Accent.WithAlpha(0.5f), 340);
        RectTransform body = panel.Box("body");
        foreach ((int i, char letter) in "BINGO".Index())
        {
            // The centres run from -156 to 156 in steps of 78, which leaves 2 between balls 76
            // wide. Periods from 1 to 1.52 let the balls drift out of step.
            Image ball = body.Picture(Art1053.Ball(Art1053.JackpotTones[i], 76)).At((i - 2) * 78, 76).Floating(6, 1 + i * 0.13f);
            ball.Label($"{letter}", 44);
        }

        body.Picture(ThemeArt.Plaque(Theme), 400, 130).At(0, -48);
        body.Label("BINGO WIN", 24).At(0, -14);
        Text sum = body.Number("1,000,000,000", 56).At(0, -60, 330, 62);
        sum.ShowsTotal();
        panel.coinTextArray = [sum];
        panel.coinDuration = 0.5f;
        panel.target = sum.Transform;
        // In Close the body has shrunk to nothing at 1.4, when CloseAsync is called, and Unactive
        // follows at 1.45, still within the clip's 1.5. If the timing changes, keep both calls
        // after the shrinking and before the end.
        panel.animator = panel.Animate(
            new Clip("Open", 0.4f).Scale(body, 0.2f, 1, Ease.OutBack), new Clip("Hit", 0.3f).Pulse(body, 1.08f),
            new Clip("Close", 1.5f).Along(body, AnimatedProperty.Scale, (0, 1), (0.5f, 1.1f), (1.1f, 1.1f), (1.4f, 0)).Call(1.4f, panel.CloseAsync).Call(1.45f, panel.Unactive));
        return panel;
    }

    WheelFeature1053 AddWheel()
    {
        const int Hidden = 10;
        Vector2 segment = new(320, 70);
        WheelFeature1053 feature = Machine.Child<WheelFeature1053>("wheel feature").At(-Aside, GridY);
        // Only the wheel starts hidden; the feature that holds it stays active.
        Transform wheel = feature.Child<Transform>("upright wheel").Hidden(), body = wheel.Child<Transform>("body");
        wheel.Add<SortingGroup>().sortingOrder = Above + 10;
        body.Sprite(Art1053.Booth(Tone.Purple, grid), -2);
        ReelGroup drum = feature.reelGroup = AddDrum(body, WheelStrip, segment, (symbol, look, id) =>
        {
            bool isJackpot = id >= FirstJackpot;
            // The tone is looked up by id less FirstJackpot, so jackpot ids must be consecutive
            // and no more than JackpotTones has entries. Coin segments take their tone from an
            // even or odd id, not from their place on the strip.
            look.Sprite(Art1053.Tile(isJackpot ? Art1053.JackpotTones[id - FirstJackpot] : id % 2 == 0 ? Tone.Deep : Tone.Pink, segment.X, segment.Y));
            if (isJackpot)
                look.Letters(JackpotName(id - FirstJackpot), 50, 2);
            else
                AddCoins(symbol, 44, 0);
            foreach (int side in (int[])[-1, 1])
                look.Sprite(isJackpot ? Art.Star(Tone.Gold, 44) : Art.Coin(40), 1).At(side * 122, 0);
        });
        var reel = (VerticalReel)drum.GetReel(0)!;
        reel.subSymbolsLength = Hidden;
        reel.spinSpeed = 14;
        reel.slowdownDuration = 2;
        reel.slowdownAnimationCurve = Curves.Ease(Ease.OutCubic);
        // The window is as high as the grid and not just one segment, so the neighbours of the
        // middle segment can be seen passing.
        drum.GetComponentInChildren<ClipRect>(true)!.RectTransform.SizeDelta = new Vector2(segment.X, grid.Y) * Placing.Unit;
        feature.reelStripFeed = drum.GetComponent<ReelStripFeed>()!;
        foreach (int side in (int[])[-1, 1])
        {
            // The two shades leave the middle segment clear. With a grid 390 high, each is 160
            // high and centred 115 from the middle, so it covers 35 to 195, and the segment takes
            // up the 35 on either side.
            body.Sprite(Art.White(), 50, "shade").At(0, side * (grid.Y + segment.Y) / 4, segment.X, (grid.Y - segment.Y) / 2).Tinted(Theme.Dark.WithAlpha(0.3f));
            // 186 is half the segment, 160, plus half the button, 26, so the pointers just touch
            // its ends.
            body.Sprite(Art.RoundButton(Tone.Gold, side < 0 ? "next" : "back", 52), 52, "pointer").At(side * 186, 0).Breathing(0.1f, 0.8f);
        }

        // Order 51 lies between the shades at 50 and the pointers at 52.
        SpriteRenderer mark = body.Sprite(Art1053.Outline(Tone.Gold, segment.X, segment.Y), 51);
        feature.wheel = wheel.SceneObject;
        feature.animator = wheel.AnimateFromRest(
            new Clip("Open", 0.4f).Scale(body, 0.2f, 1, Ease.OutBack), new Clip("Spin", 0.3f).Fade(mark, 0.5f, 1).Loops(),
            new Clip("Hit", 0.45f).Pulse(mark, 1.15f).Loops(), new Clip("Close", 0.5f).Scale(body, 1, 0, Ease.InBack));
        feature.sfxSpinStart = feature.Sound(Sounds.Anticipation);
        feature.sfxWheelClose = feature.Sound(Sounds.PopupClose);
        return feature;
    }

    JackpotHUD1053 AddJackpotHits()
    {
        JackpotHUD1053 hud = Machine.Child<JackpotHUD1053>("jackpot hits").At(0, cabinet.Top - 34);
        // JackpotHUD1053.Hit picks an animator by grade, so the plates must come in that order.
        // The plate swells twice, at 0.3 and at 0.9, and ends at its normal size.
        hud.animators = [.. cabinet.JackpotPlates.Select(plate => plate.Animate(new Clip("Rest"), new Clip("Hit", 1.2f).Along(plate, AnimatedProperty.Scale, (0, 1), (0.3f, 1.3f), (0.6f, 1), (0.9f, 1.3f), (1.2f, 1))))];
        SpriteRenderer light = hud.Light(Art.Rays(), Theme.Accent.WithAlpha(0), 900, SortingOrders.Background + 5);
        // Hit shows the rays and fades them out over two seconds while they turn by 60 degrees,
        // then goes to Rest, which hides them until the next hit.
        hud.backgroundAnimator = hud.Animate(new Clip("Rest").Hide(light), new Clip("Hit", 2).Show(light).Fade(light, 1, 0).Turn(light, 0, 60).Then("Rest"));
        return hud;
    }
}
