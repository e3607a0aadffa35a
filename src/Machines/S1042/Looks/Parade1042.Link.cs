/*
 * Builds the link feature: its reels, the respin counter, the board for a block's sum, the prize
 * reels inside large blocks, and the golden piñata's fall. AddLink is the way in and fills the
 * fields of LinkFeature1042 and LinkMerge1042 with what the other methods return. The prize pool
 * is made before the reels that draw from it, and AddGoldenFall comes last because it binds to
 * link.spinUI.
 */
namespace Pelmora.Content.S1042;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1042;

/// <summary>The link's cells and counters, the reels in its blocks, and the golden piñata's fall.</summary>
partial class Parade1042
{
    const int PrizeOrder = SortingOrders.WinningSymbol;

    /// <summary>The window of a reel of prizes in the smallest block that has one.</summary>
    Vector2 PrizeWindow => Cell * 2 - new Vector2(34);

    void AddLink()
    {
        LinkFeature1042 link = Machine.linkFeature = cabinet.Item.Child<LinkFeature1042>("link").Hidden();
        link.reelGroup = cabinet.AddReels(link, Sheet.Sets[1]);
        foreach (ReelGroup.ReelInfo info in link.reelGroup.reelInfoList)
            info.reel.Transform.Parent!.Sprite(Art.Well(Tone.Purple), SortingOrders.ReelGround + 2).Sized(Cell.X - 6, Cell.Y - 6);
        link.feed = link.reelGroup.GetComponent<ReelStripFeed>()!;
        link.stickyRoots = link.Child<Transform>("held pinatas");
        link.defaultStripChunk = Sheet.Sets[1].Strips[0];
        // Takes the keys of the sheet's symbols whose Kinds is None, so a symbol that is given a
        // kind drops out of this list.
        link.linkSubstitutableIds = [.. Sheet.Symbols.Where(symbol => symbol.Kinds == SymbolKinds.None).Select(symbol => symbol.Key)];
        link.defaultIntervalTime = 0.13f;
        // These two waits equal the lengths of the blocks' change and merge clips, and changeTime
        // and idleAfterMergeDelay below repeat them. Change the constants rather than one field,
        // or the feature and its animation fall out of step.
        link.transitionTime = ShakeTime;
        link.mergeTime = GrowTime;
        link.resultStartDelayTime = 0.6f;
        link.spinUI = AddSpinCounter();

        LinkMerge1042 merge = link.linkMerge = link.Child<LinkMerge1042>("blocks");
        merge.stickyRoots = link.stickyRoots;
        merge.idleAfterMergeDelay = GrowTime;
        merge.changeTime = ShakeTime;
        merge.normalResultDelayTime = 0.3f;
        merge.onDispatchGetCoin.BindValue(Machine, nameof(Machine.OnDispatchGetCoinToLinkResult));
        merge.resultReelRoots = merge.Child<Transform>("reels of prizes");
        merge.coinRoot = merge.Child<Transform>("numbers in the air");
        merge.coinTextReference = merge.Letters("9.99M", 68, SortingOrders.Effect, Fonts.White).Hidden();
        merge.coinText5xReference = merge.Letters("9.99M", 84, SortingOrders.Effect).Hidden();
        merge.bottomUI = AddBlockSum();
        merge.resultMoveTarget = merge.bottomUI.bottomText.Transform;
        SymbolPool prizes = AddPrizeSymbols(merge);
        // Blocks smaller than LeastWithReel get no reel. The others share one pool, and the array
        // follows the order of PinataBlocks.Kinds.
        merge.linkResultReels = [.. PinataBlocks.Kinds.Where(kind => kind.Cells >= PinataBlocks.LeastWithReel).Select(kind => AddPrizeReel(merge, kind, prizes))];
        AddGoldenFall(link);
    }

    LinkSpinUI1042 AddSpinCounter()
    {
        // The pot's place mirrored: beside is (452, -120), so the counter stands at (-452, -120).
        // The words of the golden fall fly to this same point.
        LinkSpinUI1042 ui = cabinet.Canvas.Child<LinkSpinUI1042>("spins").At(-beside.X, beside.Y).Hidden();
        RectTransform sign = ui.Box("sign");
        sign.Picture(Fringes(new Vector2(196, 150), Paper.Opened));
        sign.Picture(Art.Icon("sombrero", 130)).At(0, 92).Swaying(5, 1.6f);
        ui.respinText = sign.Number("10", 72).At(0, 12, 120, 78);
        // The two captions share one place, and lastSpin covers that of the number too, so
        // LinkSpinUI1042.Show never has more than one of the three on. spinsLeft alone starts
        // visible.
        ui.spinLeft = sign.Label("SPIN LEFT", 23).At(0, -38, 150, 28).Hidden().SceneObject;
        ui.spinsLeft = sign.Label("SPINS LEFT", 23).At(0, -38, 150, 28).SceneObject;
        ui.lastSpin = sign.Title("LAST\nSPIN", 42).At(0, -4, 150, 104).Hidden().SceneObject;
        RectTransform result = sign.Box("result").Hidden();
        result.Label("FIESTA WIN", 23).At(0, 22, 150, 28);
        ui.sumText = result.Number("1,000,000", 36).At(0, -16, 156, 42).ShowsTotal();
        ui.resultTitle = result.SceneObject;
        ui.animator = ui.Animate(new Clip("Show", 0.4f).Scale(sign, 0, 1, Ease.OutBack), new Clip(LinkSpinUI1042.HIT_TRIGGER).Pulse(sign, 1.1f));
        return ui;
    }

    /// <summary>It lies over the name and the gauge.</summary>
    BottomUI1042 AddBlockSum()
    {
        BottomUI1042 ui = cabinet.Canvas.Child<BottomUI1042>("block sum").At(0, Crest).Hidden();
        RectTransform board = ui.Box("board");
        board.Board(Theme, 920, 72);
        board.Label("THIS BLOCK PAYS", 26).At(-315, 1, 220, 32);
        ui.bottomText = board.Number("100,000,000", 50).At(0, 1, 340, 56);
        ui.titleObject = board.Label("JACKPOTS UP TO", 19).At(255, 1, 160, 24).SceneObject;
        // Grades run from the last down to 1, and grade 0 is left out: six jackpots give 5, 4, 3,
        // 2, 1. The pictures lie on one spot, so they can be read only one at a time.
        ui.nums = [.. Enumerable.Range(1, Sheet.Jackpots.Length - 1).Reverse().Select(grade =>
            board.Picture(LinkEffects.Words(NameOfJackpot(grade), 110, 44, gradeTones[grade])).At(388, 1).SceneObject)];
        // The length of the out clip is read from the component now, so a later change of
        // bottomOutTime does not reach it.
        ui.animator = ui.Animate(
            new Clip("Show").Scale(board, 0.4f, 1, Ease.OutBack).Call(0.05f, ui.PlayAppearSound),
            new Clip(BottomUI1042.BOTTOM_HIT_TRIGGER).Pulse(ui.bottomText, 1.25f),
            new Clip(BottomUI1042.BOTTOM_OUT_TRIGGER, ui.bottomOutTime).Fade(board, 1, 0));
        return ui;
    }

    SymbolPool AddPrizeSymbols(Component parent)
    {
        SymbolPool pool = parent.Child<SymbolPool>("prizes");
        Transform templates = pool.Child<Transform>("templates").Hidden();

        Symbol words = NewSymbol("words");
        words.Look(SymbolVisualType.Idle, words.Child<Transform>("nothing"))
            .Look(LinkResultReel1042.textIntroVisual, Saying(words, "TAP TO", "WHACK!", "cricket-game", Tone.Teal))
            .Look(LinkResultReel1042.subtitleVisual, Saying(words, "HERE COMES", "THE CANDY", "candy", Tone.Pink), Saying(words, "ALL COINS", "PAY X5", "paper-donkey:gold", Tone.Gold));

        Symbol coin = NewSymbol("coin");
        // One wrapper in three looks: bare while idle, with a spray for the hit, and with rays and
        // a larger spray for the sum. playOnAwake starts a spray as its look appears, without a
        // call.
        Transform sweet = Sweet(coin, "sweet"), burst = Sweet(coin, "burst"), sum = Sweet(coin, "sum");
        burst.Spray(10, 620, Sweets).playOnAwake = true;
        sum.Spray(24, 800, Sweets).playOnAwake = true;
        sum.Light(Art.Rays(256), gold, 300, PrizeOrder - 1).Turning(8);
        coin.Look(SymbolVisualType.Idle, sweet).Look(LinkResultReel1042.startVisual, sweet).Look(LinkResultReel1042.coinVisual, sweet)
            .Look(SymbolVisualType.Hit, burst).Look(LinkMerge1042.coinHitVisual, sum).Look(LinkResultReel1042.emptyVisual, coin.Child<Transform>("nothing"));
        CoinVisual visual = coin.Add<CoinVisual>();
        visual.sortingGroup = coin.Child<SortingGroup>("amount");
        visual.idleOrder = visual.hitOrder = PrizeOrder + 2;
        visual.coinText = visual.sortingGroup.Letters("9.99M", 58, 0, Fonts.White).Sized(150, 66).Hidden();

        Symbol jackpot = NewSymbol("jackpot");
        Transform rest = jackpot.Child<Transform>("rest");
        jackpot.Look(SymbolVisualType.Idle, rest).Look(LinkResultReel1042.startVisual, rest).Look(SymbolVisualType.Hit, jackpot.Light(Art.Rays(256), gold, 340, PrizeOrder - 1).Turning(3));
        // One picture for each tone, under an id counted up from FirstJackpotId: were that 10,
        // grade 2 would have the id "12".
        jackpot.Add<JackpotSymbol1042>().jackpotKind = [.. gradeTones.Select((tone, grade) =>
        {
            Transform shown = Saying(jackpot, NameOfJackpot(grade), "JACKPOT", "glowing-star", tone);
            return new JackpotSymbol1042.JackpotKind
            {
                id = $"{PinataPrize.FirstJackpotId + grade}", activeObj = shown.SceneObject, particle = shown.Sparkles(200, 160).With(stars => stars.SortingOrder = PrizeOrder + 2).SceneObject,
            };
        })];

        // The jackpot ids lead to one and the same template; it holds the pictures of all grades,
        // and the id tells them apart.
        pool.symbolPoolInfoList =
        [
            new() { id = LinkResultReel1042.SUBTITLE_SYMBOL_ID, referenceObject = words }, new() { id = LinkResultReel1042.DEFAULT_SYMBOL_ID, referenceObject = coin },
            .. jackpot.GetComponent<JackpotSymbol1042>()!.jackpotKind.Select(kind => new SymbolPoolInfo { id = kind.id, referenceObject = jackpot }),
        ];
        return pool;

        Symbol NewSymbol(string name) => templates.Child<Symbol>(name);

        static Transform Saying(Component symbol, string first, string second, string icon, Tone tone) => symbol.Child<Transform>("saying").With(saying =>
        {
            saying.Sprite(Art.Icon(icon, 90), PrizeOrder).At(0, 52).Swaying(14, 0.7f);
            saying.Sprite(LinkEffects.Words(first, 216, 50, tone), PrizeOrder + 1).At(0, -20);
            saying.Sprite(LinkEffects.Words(second, 216, 50, tone), PrizeOrder + 1).At(0, -66);
        });

        static Transform Sweet(Component symbol, string name) => symbol.Child<Transform>(name).With(look => look.Sprite(Wrapper, PrizeOrder));
    }

    /// <summary>A sweet in its paper, with room for a number.</summary>
    static Sprite Wrapper => Art.Draw(new Picture("sweet-wrapper", 236, 130, c =>
    {
        Shades paper = Shades.Of(Tone.Pink), twist = Shades.Of(Tone.Teal);
        using SkiaSharp.SKPath ends = Shapes.Svg("M60 65 L6 22 L16 50 L4 65 L16 80 L6 108 Z M176 65 L230 22 L220 50 L232 65 L220 80 L230 108 Z");
        // The twisted ends go first, since the ovals must cover their inner edges at 60 and 176;
        // the outer oval reaches from 30 to 206.
        c.Draw(ends, Ink.Around(twist.Edge, 6));
        c.Draw(ends, Ink.Down(22, 108, twist.Shine, twist.Light, twist.Main));
        c.Oval(118, 65, 88, 60, Ink.Fill(Shades.Of(Tone.Gold).Light));
        c.Oval(118, 65, 83, 55, Ink.Round(118, 45, 100, paper.Light, paper.Main, paper.Dark));
        c.Oval(118, 28, 46, 12, Ink.Fill(SkiaSharp.SKColors.White.Fade(0.45f)).Soft(3));
    }));

    LinkResultReel1042 AddPrizeReel(Component parent, PinataKind kind, SymbolPool prizes)
    {
        LinkResultReel1042 result = parent.Child<LinkResultReel1042>($"reel {kind.Name}").Hidden();
        Vector2 size = SizeOf(kind), inside = size - new Vector2(34);
        // How far the smallest window grows to fit this block, by the tighter side. PrizeWindow is
        // 238 by 210; three by two cells leave 374 by 210 inside and a scale of 1, three by three
        // leave 374 by 332 and a scale of about 1.57.
        float scale = MathF.Min(inside.X / PrizeWindow.X, inside.Y / PrizeWindow.Y);
        Transform middle = result.Child<Transform>("middle").At(MiddleOf(kind).X, MiddleOf(kind).Y);
        result.reelName = kind.Name;
        result.autoCloseDuration = 3;
        result.pressDelayTime = 0.2f;
        result.pressOnTime = 0.5f;
        result.jackpotHitTime = 1.4f;

        // The window has the block's true inner size and only the reel within it is scaled, so
        // symbols are cut off at the block's border.
        SceneObject window = new("window", middle, true);
        ((RectTransform)window.Transform).SizeDelta = inside * Placing.Unit;
        window.AddComponent<ClipRect>();
        VerticalReel1042 reel = result.reel = new SceneObject("reel", window.Transform).AddComponent<VerticalReel1042>().Scaled(scale);
        reel.autoInitialize = BaseReel.InitializeType.None;
        reel.symbolPool = prizes;
        // Divided by scale because the reel itself is scaled: one symbol then fills the window, as
        // 238 by 211 at 1.57 comes to 374 by 332.
        reel.symbolSize = inside / scale * Placing.Unit;
        reel.moveTime = 0.75f;
        reel.slowdownAnimationCurve = new Curve(new CurveKey(0, 0), new CurveKey(0.55f, 1), new CurveKey(1, 1));

        Symbol frame = result.frameSymbol = middle.Child<Symbol>("frame");
        frame.Look(SymbolVisualType.Idle, frame.Child<Transform>("plain")).Look(LinkResultReel1042.superTextOutVisual, Lit(gold, false))
            .Look(LinkResultReel1042.superTextInVisual, Lit(gold, true)).Look(LinkResultReel1042.superFrameHitVisual, Lit(Theme.Accent, false), Lit(gold, true));

        // An unseen picture over the whole block takes the press: alpha 0 hides it, HitTarget lets
        // it be touched, and ControlTransition.None keeps the button from changing its look.
        Image area = cabinet.AddCanvas(middle, SortingOrders.Display).Picture(Art.White(), size.X, size.Y).Tinted(Color.White.WithAlpha(0)).Hidden();
        area.HitTarget = true;
        result.touchArea = area.Add<Button>().Click(result.OnTouched);
        result.touchArea.transition = ControlTransition.None;
        return result;

        Transform Lit(Color color, bool showsFactor)
        {
            Transform look = frame.Child<Transform>("lit");
            SpriteRenderer halo = look.Halo(PrizeOrder + 3).Tinted(color).Sized(size.X + 46, size.Y + 46);
            Clip flash = new Clip("Flash", 0.5f).Fade(halo, 1, 0.3f);
            if (showsFactor)
                flash.Scale(look.Sprite(LinkEffects.Words($"X{Sheet1042.SuperMultiplier}", 110, 80, Tone.Red), PrizeOrder + 4).At(size.X / 2 - 60, size.Y / 2 - 44), 1.7f, 1, Ease.OutBack);
            look.Animate(flash);
            return look;
        }
    }

    void AddGoldenFall(LinkFeature1042 link)
    {
        // Seconds into the clip. The piñata falls from 0.8 to 1.4; the words show from 1.7, set
        // off at 2.45 and reach the counter at 2.9, just when SetSpinCountAdd is called.
        const float Start = 0.8f, Landing = 1.4f, Spins = 2.9f, End = 3.1f;
        LinkMultiplePinata1042 fall = cabinet.Item.Child<LinkMultiplePinata1042>("golden fall").Hidden();
        Transform place = fall.Child<Transform>("place");
        SpriteRenderer pinata = place.Sprite(Art.Icon(GoldenBeast, 300), SortingOrders.Effect, "pinata").Hidden();
        Particles burst = place.Spray(40, 1100, Art.Star(), Art.TurningCoin(1)).Hidden();
        burst.playOnAwake = true;
        SpriteRenderer more = fall.Sprite(LinkEffects.Words($"+{Sheet1042.SuperRespins} SPINS", 340, 96, Tone.Teal), SortingOrders.Effect, "more").Hidden();
        fall.onAppearMerge.Bind(fall.Sound(Sounds.Whoosh), nameof(SlotGame.Sound.SoundPlayer.Play));
        fall.onSetMergeSymbol.Bind(link, nameof(link.SetSuperBonusMerge));
        fall.onSetMergeSymbol.Bind(fall.Sound(Sounds.Boom), nameof(SlotGame.Sound.SoundPlayer.Play));
        fall.onSpinCountAdd.Bind(link.spinUI, nameof(link.spinUI.SuperRespinCountAdd));
        fall.onEnd.Bind(Machine, nameof(Machine.HideSuperBonus));

        // Finds where the smallest block with a reel can lie. A place is a bit mask of cells, and
        // its lowest set bit is the block's top left cell: on five columns, cells 6, 7, 11 and 12
        // make 6336, which gives 6. First throws if no kind has exactly LeastWithReel cells.
        int[] corners = [.. PinataBlocks.Kinds.First(kind => kind.Cells == PinataBlocks.LeastWithReel).Places.Select(BitOperations.TrailingZeroCount)];
        Machine.superBonusPopup = fall.Animate([new Clip("Waiting"), .. corners.Select(Falling)]);
        // A way leads from Waiting to each corner's clip, taken by the number of that cell, so a
        // number that is not among the corners has no fall to play.
        foreach (int cell in corners)
            Machine.superBonusPopup.Leads("Waiting", $"To {cell}", SlotMachine1042.SUPER_BONUS_POS_TRIGGER, cell, -1);

        Clip Falling(int cell)
        {
            // The middle of a two by two block, counted from the centre of a field five wide and
            // three high. Cell 6 is column 1, row 1, which gives (-0.5, -0.5) cells or (-68, -61).
            // The division must stay one of integers to yield the row.
            Vector2 goal = new Vector2(cell % PinataBlocks.Columns - 1.5f, 0.5f - cell / PinataBlocks.Columns) * Cell;
            // The counter's place is given on the canvas, so the layout's centre is taken off for
            // the words' goal: -120 + 44 = -76. OnEnd is called 0.01 before the end, to fall
            // inside the clip.
            return new Clip($"To {cell}", End).Move(place, new Vector2(0.01f, 560), goal, Ease.InCubic, Start, Landing).During(pinata, Start, Landing).Scale(pinata, 1.6f, 0.75f, start: Start, end: Landing)
                .Show(burst, Landing).During(more, Landing + 0.3f, Spins).Along(more, AnimatedProperty.Scale, (Landing + 0.3f, 0), (Landing + 0.55f, 1.1f), (Spins - 0.45f, 1), (Spins, 0.3f))
                .Move(more, Vector2.Zero, new Vector2(-beside.X, beside.Y - cabinet.Layout.Center.Y), Ease.InQuad, Spins - 0.45f, Spins)
                .Call(Start, fall.AppearMerge).Call(Landing, fall.SetMergeSymbol).Call(Spins, fall.SetSpinCountAdd).Call(End - 0.01f, fall.OnEnd);
        }
    }
}
