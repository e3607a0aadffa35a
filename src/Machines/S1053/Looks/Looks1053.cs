/*
 * Describes the bingo machine to the cabinet and builds its scene. Bundle holds the theme and the
 * cell sizes, and a callback that wraps a cabinet in a Looks1053 and calls Build. Build hangs the
 * managers on the machine and then runs the Add methods, which pass objects to each other through
 * the machine's fields, so their order matters: AddTrails fills the trail manager, and AddBase
 * hands on the HUD that AddGauge made. Parts for later moments, such as free spins and trails, are
 * made ahead and left hidden, and named clips show and move many of them.
 */
namespace Pelmora.Content.S1053;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1053;
using SlotGame.Sound;

using static Pelmora.Contract.Sheet1053;

/// <summary>One wide window: the gauge on top, and under it the reels on the left and the card on the right.</summary>
public sealed partial class Looks1053
{
    /// <summary>
    /// The reels stand at -Aside and the card at Aside, both at GridY, with the gauge's strip above
    /// them at StripY. MiniScale enlarges the cells of the mini games.
    /// </summary>
    const float Aside = 232, GridY = -58, StripY = 143, RuleY = 256, MiniScale = 1.5f;
    const int Above = SortingOrders.Frame + 10;

    /// <summary>
    /// Initializers run in the order they are written, so cell must stay before grid, which is
    /// computed from it.
    /// </summary>
    static readonly Vector2 cell = new(88, 70), grid = cell * Side, window = new(920, 404), middle = new(0, -33);

    /// <summary>
    /// Sets 1 and 2, which the mini games spin, get cells of 132 by 105, that is 88 by 70 times
    /// 1.5. Music is among the things left out under Without, and AddSounds makes the tunes
    /// instead.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1053>(Sheet, new Theme("Bingo Boom")
    {
        Scenery = Scenery.Fairground,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Plain,
        Frame = FrameStyle.Candy,
        Typeface = Typeface.Rounded,
        Letters = LetterSet.Jewels,
        HasLargeSymbols = true,
        Mood = Mood.Bright,
        Main = Color.Hex("1490d0"),
        Accent = Color.Hex("ffe23a"),
        Hero = "bomb + party-popper@right",
        Without = Unasked.Music | Unasked.ReelSounds | Unasked.ScatterSounds | Unasked.Anticipation | Unasked.Signal | Unasked.Wipe | Unasked.SecondLook | Unasked.LineAmounts,
        Icons = ListIcons(),

        Stones = ListStones(),
    }, cabinet => new Looks1053(cabinet).Build(), layout => layout.WithCell(Sheet.Sets[1], cell.X * MiniScale, cell.Y * MiniScale)
        .WithCell(Sheet.Sets[2], cell.X * MiniScale, cell.Y * MiniScale) with
    { Cell = cell, Center = new(0, -5) });

    readonly Cabinet<SlotMachine1053> cabinet;

    Looks1053(Cabinet<SlotMachine1053> cabinet) => this.cabinet = cabinet;

    SlotMachine1053 Machine => cabinet.Machine;
    Theme Theme => cabinet.Theme;

    static Dictionary<string, string> ListIcons()
    {
        Dictionary<string, string> icons = new()
        {
            ["Carousel Horse"] = "carousel-horse",
            ["Circus Tent"] = "circus-tent",
            ["Teddy"] = "teddy-bear",
            ["Popcorn"] = "popcorn",
            ["Balloon"] = "balloon",
            ["Scatter"] = "party-popper",
            ["Wild"] = "clown-face",
            ["Game Wild"] = "clown-face",
            ["Cherries"] = "cherries",
            ["Lemon"] = "lemon",
            ["Grapes"] = "grapes",
            ["Melon"] = "watermelon",
            ["Candy"] = "candy",
            ["Doughnut"] = "doughnut",
            ["Ice Cream"] = "soft-ice-cream",
            ["Star"] = "glowing-star",
            ["Gem"] = "gem-stone",
            ["Crown"] = "crown",
        };
        // Zip stops at the shorter list, so a title without an icon would be left out silently.
        foreach ((string game, string icon) in GameTitles.Zip(Art1053.GameIcons))
            icons[game] = icon;
        // The names count from 1 up to and including the number of pays, while AddSymbols counts
        // its offsets from 0.
        for (int i = 1; i <= BombPays.Length; i++)
        {
            icons[$"Bomb {i}"] = "bomb";
            icons[$"Coin {i}"] = "coin";
        }

        return icons;
    }

    /// <summary>Neighbors differ, and bombs have a color of their own, so that they are found at a glance.</summary>
    static Dictionary<string, Tone> ListStones()
    {
        Dictionary<string, Tone> stones = new()
        {
            ["Teddy"] = Tone.Pink,
            ["Lemon"] = Tone.Pink,
            ["Doughnut"] = Tone.Green,
            ["Ice Cream"] = Tone.Purple,
        };
        for (int i = 1; i <= BombPays.Length; i++)
            stones[$"Bomb {i}"] = Tone.Coral;
        return stones;
    }

    /// <summary>
    /// The box grows with the size of the letters: 25 gives 77.5 by 30, which fits a cell 88 wide.
    /// The big kind is red with a light outline and starts hidden. The result is an array of one,
    /// since the fields it fills hold arrays.
    /// </summary>
    static WorldText[] Amount(Component parent, float size, int order, float y, bool isBig)
    {
        TextStyle style = Fonts.White;
        if (isBig)
            style.outline = Color.Hex("fff2d0");
        WorldText text = parent.Letters("9.99M", size, order, style).At(0, y, size * 3.1f, size * 1.2f);
        if (isBig)
            text.Hidden().Color = Color.Hex("e81c1c");
        return [text];
    }

    /// <summary>
    /// Writes the amount twice in the same spot, white and visible, red and hidden, so that the
    /// colour can change by switching texts.
    /// </summary>
    static DirectPaySymbol1053 AddCoins(Symbol symbol, float size, float y)
    {
        const int Order = SortingOrders.WinningSymbol + 8;
        DirectPaySymbol1053 coins = symbol.Add<DirectPaySymbol1053>();
        coins.trailStartPosition = symbol.Transform;
        coins.whiteTexts = Amount(symbol, size, Order, y, false);
        coins.redTexts = Amount(symbol, size, Order, y, true);
        return coins;
    }

    /// <summary>A reel of its own kind, whose symbols are drawn by the caller and have one look for everything.</summary>
    static ReelGroup AddDrum(Component parent, string strip, Vector2 size, Action<Symbol, Transform, int> draw)
    {
        SymbolPool pool = parent.Child<SymbolPool>("segments");
        Transform templates = pool.Child<Transform>("templates").Hidden();
        // A strip may name a segment more than once, but each id gets one template: 1,2,1,3 makes
        // three. Every entry must be a whole number, or int.Parse throws. The templates stay out
        // of sight under their hidden parent.
        pool.symbolPoolInfoList = [.. strip.Split(',').Distinct().Select(id =>
        {
            Symbol symbol = templates.Child<Symbol>(id);
            Transform look = symbol.Child<Transform>("look");
            symbol.id = id;
            draw(symbol, look, int.Parse(id));
            foreach (SymbolVisualType type in (SymbolVisualType[])[SymbolVisualType.Idle, SymbolVisualType.Spin, SymbolVisualType.Hit])
                symbol.Look(type, look);
            return new SymbolPoolInfo { id = id, referenceObject = symbol };
        })];
        ReelGroup drum = parent.MakeReels(new ReelSetSheet { Name = "drum", Columns = 1, Rows = 1, SingleCells = true, Strips = [strip] }, pool, size);
        drum.reelInfoList[0].stopIntervalDefault = 0;
        drum.GetReel(0)!.autoInitialize = BaseReel.InitializeType.None;
        return drum;
    }

    void Build()
    {
        Machine.jackpotWinType = JackpotWinType.Feature;
        Machine.saveSymbolsBeforeFreespins = false;
        // Each symbol id is one bit of the mask, so an id of 3 would give the value 8. Ids must
        // stay below 32, where the shift wraps around.
        Machine.paylineIgnoreType = (SlotMachine.PaylineIgnoreType)(1 << DirectPay | 1 << JackpotPay | 1 << BingoTotalPay);
        Machine.extraManager = Machine.Add<ExtraManager1053>();
        Machine.popupManager = Machine.Add<PopupManager1053>();
        Machine.directdPayManager = Machine.Add<DirectPayManager1053>();
        Machine.trailManager = Machine.Add<TrailManager1053>();
        AddSounds();
        AddSymbols();
        AddGauge();
        AddBase();
        AddBoard();
        AddTrails();
        AddMiniGames();
        AddPopups();
        cabinet.AddMascot("bomb + party-popper@right", false, 130);
        Machine.Transform.FindChild("mascot")!.At(-556, -170);
        cabinet.Title.Scaled(0.82f);

        // Clear of the bar above, and over the reels as the rule is over the card.
        cabinet.BoxTitle(cabinet.Canvas).At(-Aside, -7);
    }

    void AddSounds()
    {
        // By index, 0 is the base game, 1 to 3 are the free spins in the order of freeKinds, and 4
        // to 6 are the bonus tunes. One more kind of free spins would push the bonus tunes along.
        Machine.bgms =
        [
            Tune(Theme, Arrangement.Regular),
            .. freeKinds.Select(kind => Tune(kind.World(Theme), Arrangement.Feature)),
            Tune(Theme, Arrangement.Bonus), Tune(Theme with { Mood = Mood.Sweet }, Arrangement.Bonus), Tune(Theme with { Mood = Mood.Mysterious }, Arrangement.Bonus),
        ];
        Machine.intros = [Machine.Sound(Sounds.LevelUp), Machine.Sound(Sounds.Magic)];
        Machine.sfxScatterTrail = Machine.Sound(Sounds.Fly);
        cabinet.WhenState(SlotMachineState.SPIN_START, Machine.Sound(Sounds.SpinStart(Theme)).Play);
        // Add appends, so the jukebox below is the second only while this player already holds
        // exactly one. Its coin shower of 2.7 carries the multiple 5, and the short jingle leaves
        // multiple at its default. AddMiniGames gives the same player to the win panel.
        WinSoundPlayer jingles = Machine.GetComponentInChildren<WinSoundPlayer>(true)!;

        // The mini games count with the second of them.
        jingles.jukeboxes.Add(new()
        {
            infos =
            [
                new() { duration = 1, sound = jingles.Jingle(Sounds.SmallWin(Theme)) },
                new() { multiple = 5, duration = 2.7f, sound = jingles.Sound(Sounds.CoinShower) },
            ],
        });

        SoundPlayer Tune(Theme theme, Arrangement arrangement) => Machine.MachineMusic(Sounds.Music(theme, arrangement));
    }

    void AddSymbols()
    {
        // There is one bomb and one coin for each pay, so their ids must run without gaps from
        // FirstBomb and FirstCoin. A bomb's amount lies 20 below the centre, and a coin's in the
        // middle.
        for (int i = 0; i < BombPays.Length; i++)
        {
            AddCoins(cabinet.Symbol(FirstBomb + i), 25, -20);
            cabinet.AddLook(FirstBomb + i, SymbolVisualType.Etc1, Pose.Shake);
            AddCoins(cabinet.Symbol(FirstCoin + i), 24, 0);
            cabinet.AddLook(FirstCoin + i, SymbolVisualType.Etc1, Pose.Appear);
            cabinet.AddLook(FirstCoin + i, SymbolVisualType.Etc2, Pose.Glow);
        }

        cabinet.Symbol(Scatter).Add<ScatterSymbol1053>();
        cabinet.AddLook(Scatter, SymbolVisualType.Etc1, Pose.Win);
        cabinet.AddLook(Scatter, SymbolVisualType.Etc2, Pose.Glow);
        cabinet.AddLook(Scatter, SymbolVisualType.Etc3, Pose.Appear);
        cabinet.AddLook(MiniWild, SymbolVisualType.Etc1, Pose.Appear);
        cabinet.AddLook(MiniWild, SymbolVisualType.Etc2, Pose.Still);

        BaseWildSymbol1053 wild = cabinet.Symbol(Wild).Add<BaseWildSymbol1053>();
        // A badge is found at its multiple less one. X1 gets an empty badge, which keeps the
        // others in place while nothing is drawn for it.
        wild.multipleArr = [.. Enumerable.Range(1, 5).Select(multiple =>
        {
            Transform badge = wild.Child<Transform>($"x{multiple}").At(24, 16).Hidden();
            if (multiple == 1)
                return badge.SceneObject;
            badge.Sprite(Art1053.Ball(Tone.Red, 40), SortingOrders.Frame - 4);
            badge.Letters($"X{multiple}", 22, SortingOrders.Frame - 3, Fonts.White);
            badge.Scaled(1.1f).Animate(new Clip("Show", 0.4f).Scale(badge, 2, 1, Ease.OutBack));
            return badge.SceneObject;
        })];

        // The symbols of the mini games rest on a tile of the game's colour.
        for (int id = FirstLow; id <= FirstHigh + 2; id++)
        {
            // The usual looks are taken off first, or they would remain beside the new ones. Then
            // one hidden Idle look is added for each tone, in the order of GameTones.
            Symbol symbol = cabinet.Symbol(id).WithoutLook(SymbolVisualType.Idle).WithoutLook(SymbolVisualType.Stop);
            foreach (Tone tone in Art1053.GameTones)
            {
                Transform look = symbol.Child<Transform>($"{tone}").Hidden();
                // In the blue game the high symbols get gold tiles, the same three that its
                // display lists as sticking. A tile is 2 smaller than the cell, which leaves a gap
                // between neighbours.
                look.Sprite(Art1053.Tile(tone == Tone.Blue && id >= FirstHigh ? Tone.Gold : tone, cell.X - 2, cell.Y - 2), SortingOrders.Symbol - 1);
                look.Sprite(Art.Symbol(Theme, Sheet.FindSymbol(id)!, cell).Idle, SortingOrders.Symbol, "picture");
                symbol.Look(SymbolVisualType.Idle, look);
            }
        }
    }

    void AddBase()
    {
        MachineItem item = cabinet.Item.At(-Aside, GridY);
        ReelGroup reels = Machine.reelGroup;
        cabinet.Body.Hidden();
        cabinet.AddBody(Machine, window).At(middle.X, middle.Y);
        Machine.Sprite(Art1053.Ring(window.X + 90), SortingOrders.Frame - 1, "ring").At(middle.X, middle.Y - window.Y / 2 - 109);
        Machine.Sprite(Art.White(), SortingOrders.ReelGround - 2, "backing").At(middle.X, middle.Y, window.X, window.Y).Tinted(Theme.Dark);

        // Every cell clips its own reel; the mask only has to let the mini games' symbols show as well.
        item.GetComponentInChildren<SpriteMask>(true)!.Transform.LocalScale *= new Vector3(3.4f, 1.4f, 1);
        Machine.basePaylines = item.GetComponentInChildren<Paylines>(true)!;
        Machine.basePaylines.lineType = Paylines.LineType.BoxAndCenterLineOnlyHit;
        Machine.miniGamePaylines = item.Paylines(reels, Paylines.LineType.BoxAndCenterLineOnlyHit).Hidden();

        BaseFeature1053 feature = Machine.baseFeature = item.Child<BaseFeature1053>("base");
        // As children of the feature, the ground and the dim panel are shown and hidden with it.
        // The false keeps their local positions, so they are now placed relative to the feature.
        item.Transform.FindChild("ground")!.SetParent(feature.Transform, false);
        item.dimPanel!.Transform.SetParent(feature.Transform, false);
        feature.reelGroup = reels;
        feature.wildReel = reels.GetReel(Centre)!;
        feature.superBonusHUD = Machine.superBonusHUD;
        AddFrame(feature);
        feature.Sprite(Art1053.Tile(Tone.Gold, cell.X, cell.Y), SortingOrders.Symbol + 10);
        feature.sfxBombAppear = feature.Sound(Sounds.Pop);
        feature.sfxBaseFreeAppeardScatters = [.. Enumerable.Range(1, Side).Select(count => feature.Sound(Sounds.ScatterLand(count)))];
        foreach (ReelGroup.ReelInfo info in reels.reelInfoList)
        {
            info.reel.autoInitialize = BaseReel.InitializeType.None;
            info.stopIntervalDefault = 0;

            // Only a scatter switches it on: at rest the dim panel must lie between a reel's symbols.
            info.reel.Add<SortingGroup>().Enabled = false;
        }

        AddMachineMoves(feature);
        AddLongSpin(item.Child<LongSpin1053>("long spin"), reels);

        AddFreeWorlds(feature);
    }

    void AddFreeWorlds(BaseFeature1053 feature)
    {
        Transform root = Machine.Child<Transform>("free scenery"), worlds = root.Child<Transform>("worlds").Hidden();
        // Both clips exist before the worlds, so that each world can add the fade of its own sky.
        // All skies fade together, whichever world is shown, and a hidden one fades unseen.
        Clip come = new Clip("Free", 0.8f).Show(worlds), go = new("Normal", 0.8f);
        feature.freeWorlds = [.. freeKinds.Select(kind =>
        {
            Theme theme = kind.World(Theme);
            Transform world = worlds.Child<Transform>(kind.Title).Hidden();
            SpriteRenderer sky = world.Sprite(Art.Background(theme), SortingOrders.Background + 1).Tinted(kind.Sky);
            sky.Add<Backdrop>();
            world.AddWeather(theme, cabinet.Layout.Screen);
            come.Fade(sky, 0, 1);
            go.Fade(sky, 1, 0);
            return world.SceneObject;
        })];
        // Normal fades the skies out and only then goes on to Day, which hides the worlds. Hiding
        // them at once would cut the fade off.
        feature.bgAnimator = root.Animate(new Clip("Day").Hide(worlds), come, go.Then("Day"));
    }

    /// <summary>Around the reels, and around the card. A single picture would cost more, since most of it is empty.</summary>
    static void AddFrame(Component parent)
    {
        const int Thick = 9, Order = SortingOrders.ReelGround + 1;
        // This local hides the field of the same name. A rail's centre lies 3.5 outside the grid,
        // half of 9 - 2, so a rail 9 thick reaches 1 into the grid and 8 beyond it, and no seam
        // shows between them.
        Vector2 middle = (grid + new Vector2(Thick - 2)) / 2;
        foreach (int side in (int[])[-1, 1])
        {
            parent.Sprite(Art1053.Rail(grid.X + 2 * Thick), Order).At(0, side * middle.Y);
            parent.Sprite(Art1053.Rail(grid.Y + 2 * Thick), Order).At(side * middle.X, 0).Turned(90);
        }
    }

    /// <summary>In free spins a sign takes the gauge's place, and one light joins reels and card.</summary>
    void AddMachineMoves(BaseFeature1053 feature)
    {
        Transform root = Machine.Child<Transform>("machine moves"), free = root.Child<Transform>("free").Hidden();
        Transform sign = free.Child<Transform>("sign").At(0, StripY);
        feature.freeSigns = [.. freeKinds.Select(kind =>
        {
            Transform look = sign.Child<Transform>(kind.Title).Hidden();
            look.Sprite(Art1053.Tile(kind.Tone, window.X - 12, 44), Above);
            look.Letters($"{kind.Title}: {kind.Rule}!", 30, Above + 1).At(0, 0, window.X - 60, 38);
            // The outline hangs from the sign, so its height is counted from there: -58 - 143
            // gives -201, the centre of reels and card. It therefore grows and shrinks with the
            // sign in Merge and ToDrop.
            look.Sprite(Art1053.Outline(kind.Tone, window.X - 8, grid.Y + 4), Above).At(0, GridY - StripY).Twinkling();
            return look.SceneObject;
        })];
        SpriteRenderer flash = root.Sprite(Art1053.Outline(Tone.Gold, window.X, window.Y), Above + 2).At(middle.X, middle.Y).Hidden();
        feature.machineAnimator = root.AnimateFromRest(
            new Clip("Idle"), new Clip("SkipMerge").Show(free), Hit(new("NormalBingoHit", 2)), Hit(new("FreeBingoHit", 2)).Show(free),
            new Clip("Merge", 0.8f).Show(free).Scale(sign, 0, 1, Ease.OutBack), new Clip("ToDrop", 0.5f).Hide(free, 0.48f).Scale(sign, 1, 0, Ease.InBack));

        // Eleven keys 0.2 apart switch between 0 and 1, which makes five flashes with peaks from
        // 0.2 to 1.8 and ends dark at 2. The hiding at 1.98 still falls inside the clip.
        Clip Hit(Clip clip) => clip.Hide(flash, 1.98f).Along(flash, AnimatedProperty.Alpha, [.. Enumerable.Range(0, 11).Select(i => (i * 0.2f, i % 2 * 1f))]);
    }

    void AddLongSpin(LongSpin1053 longSpin, ReelGroup reels)
    {
        // The light is centred two cells below the effect's own place, so an effect put on the top
        // cell of a column of five lights the whole column.
        Transform effect = longSpin.Child<Transform>("light").Hidden(), column = effect.Child<Transform>("column").At(0, -2 * cell.Y);
        column.Sprite(Art1053.Outline(Tone.Gold, cell.X, grid.Y), Above).Twinkling(0.4f, 0.4f);
        column.Sparkles(cell.X, grid.Y, 40).SortingOrder = Above;
        longSpin.effect = effect.SceneObject;
        longSpin.reelGroup = reels;
        longSpin.targetSymbolID = $"{Scatter}";
        longSpin.inputReelSetIndex = [.. BingoLines[..Side].Select(line => string.Join(',', line))];
    }

    void AddTrails()
    {
        TrailManager1053 trails = Machine.trailManager;
        Transform root = Machine.Child<Transform>("trails");
        trails.trailRoot = root.SceneObject;
        trails.scatterTrail = Trail(Art.Icon("party-popper", 56), Tone.Pink);
        trails.bombSymbolTrail = Trail(Art.Icon("bomb", 60), Tone.Coral);
        trails.extraBombSymbolTrail = Trail(Art.Icon("bomb", 40), Tone.Coral);
        trails.rewardTrail = Trail(Art.Coin(48), Tone.Gold);
        trails.randomBingoSymbolTrail = Trail(Art1053.Ball(Tone.Pink, 48), Tone.Pink);
        trails.redRewardTrail = Trail(Art.Icon("rocket", 56), Tone.Red);
        trails.purpleRewardTrail = Trail(Art.Coin(56), Tone.Purple);
        trails.sfxBombArrive = trails.Sound(Sounds.Boom);
        trails.sfxExtraArrive = trails.Sound(Sounds.Boom);

        // Makes one kind of trail, hidden under the common root. The sparks live in world space,
        // so they stay behind along the path instead of moving with the picture, which is drawn
        // one layer above them.
        CurveMovement Trail(Sprite picture, Tone tone)
        {
            CurveMovement trail = root.Child<CurveMovement>("trail").Hidden();
            Particles sparks = trail.Sparkles(20, 20, 50);
            sparks.useWorldSpace = true;
            sparks.startColor = Art1053.ColorOf(tone);
            sparks.SortingOrder = SortingOrders.Effect;
            trail.Light(Art.Glow(), Art1053.ColorOf(tone), 110, SortingOrders.Effect);
            trail.Sprite(picture, SortingOrders.Effect + 1, "body").Turning(0.9f);
            trail.min = 0.5f;
            trail.max = 0.8f;
            return trail;
        }
    }

    void AddGauge()
    {
        const float First = -424, Gap = 54.5f, BoxRoom = 18;
        SuperBonusHUD1053 hud = Machine.superBonusHUD = Machine.Child<SuperBonusHUD1053>("super bonus").At(0, StripY);
        Transform body = hud.Child<Transform>("body");
        body.Sprite(Art.Track(), SortingOrders.ReelGround).Sized(880, 16);
        hud.gauge = body.Child<Gauge1053>("gauge");
        Step1053[] steps = [.. Enumerable.Range(1, SuperStep).Select(value =>
        {
            Step1053 step = hud.gauge.Child<Step1053>($"step {value}");
            step.step = value;
            step.type = value == SuperStep ? StepType.Super : MegaSteps.Contains(value) ? StepType.Mega : StepType.Normal;
            step.isMakeExpect = value + 1 == SuperStep || MegaSteps.Contains(value + 1);
            // For each Mega step, Sign + 1 gives 0 before it, 1 on it and 2 after it, so halving
            // adds none, half or all of the 18. A step past one Mega moves 18 to the right, and
            // the second Mega itself 27. The Super step gets a full share more. The room is needed
            // because a box is 80 wide and a lamp 30: half of each makes 55, more than the gap of
            // 54.5.
            step.At(First + (value - 1) * Gap + BoxRoom * (MegaSteps.Sum(mega => Math.Sign(value - mega) + 1) / 2f + (value == SuperStep ? 1 : 0)), 0);
            step.target = step.trailTarget = step.Transform;
            DrawStep(step);
            return step;
        })];
        // The last step is put in front as well, so that index and step number agree and index 0
        // gives the Super step.
        hud.gauge.stepArr = [steps[^1], .. steps];

        Arrow1053 arrow = hud.arrow = body.Child<Arrow1053>("arrow").Hidden();
        SpriteRenderer tip = arrow.Sprite(Art.RoundButton(Tone.Red, "next", 30), SortingOrders.Display + 2, "tip").At(0, 24).Turned(-90);
        arrow.tip = tip.SceneObject;
        arrow.animator = arrow.Animate(
            new Clip("Idle", 1).Along(tip, AnimatedProperty.PositionY, (0, 0.22f), (0.5f, 0.27f), (1, 0.22f)).Scale(tip, 1, 1).Loops(),
            Jump("Jump_Basic", 0.55f), Jump("Jump_Mega", 0.75f), Jump("Jump_Super", 0.95f),
            new Clip("Jump_Intro", 1.6f).Along(tip, AnimatedProperty.PositionY, (0, 1.4f), (0.8f, 0.22f), (1.2f, 0.5f), (1.6f, 0.22f)).Scale(tip, 2.5f, 1).Then("Idle"));

        GaugeLock cover = new(cabinet.AddCanvas(hud, Above + 4), window.X - 12, 46, "SUPER BONUS AT A BET OF");
        cover.Button.Click(Machine.ChangeTotalBetForUnlock);

        // Side by side in the middle of the long bar.
        cover.Words.At(-53, 0);
        cover.Bet.At(147, 0);
        hud.lockObject = cover.Root.Hidden().SceneObject;
        hud.lockAnimator = cover.Animate("Appear", "Disappear");
        hud.unlockBet = cover.Bet;

        // It shrinks away instead of being hidden, so that its lamps keep their states.
        // On entering it rests in full size, since the arrow is placed before anything else plays.
        hud.animator = hud.Animate(
            new Clip("Rest"), new Clip("Appear", 0.5f).Scale(body, 0, 1, Ease.OutBack), new Clip("Disappear", 0.4f).Scale(body, 1, 0, Ease.InBack),
            new Clip("Lock").Scale(body, 1, 0.97f), new Clip("Unlock", 0.5f).Pulse(body, 1.03f));

        // StartJump is called at 0.2, when the tip has dipped to its lowest, and the tip peaks at
        // 0.45. The clip moves it only up and down within the arrow, and ends at the height of
        // 0.22 where Idle begins, so there is no jerk between them.
        Clip Jump(string name, float height) =>
            new Clip(name, 0.7f).Along(tip, AnimatedProperty.PositionY, (0, 0.22f), (0.2f, 0.14f), (0.45f, height), (0.7f, 0.22f)).Call(0.2f, arrow.StartJump).Then("Idle");
    }

    /// <summary>
    /// The type must be set before this call, since it decides the clips as well as the picture.
    /// Lamps know LightOff and LightOn, while boxes know Idle, Expect, JumpReaction, Down and
    /// EnterDown, so a caller must play what fits the type.
    /// </summary>
    static void DrawStep(Step1053 step)
    {
        const int Order = SortingOrders.Symbol + 2;
        if (step.type == StepType.Normal)
        {
            step.Sprite(Art1053.Ball(Tone.Grey, 30), Order);
            SpriteRenderer lit = step.Sprite(Art1053.Ball(Tone.Gold, 34), Order + 1).Hidden();
            step.animator = step.Animate(new Clip("LightOff").Hide(lit), new Clip("LightOn", 0.4f).Show(lit).Scale(lit, 1.8f, 1, Ease.OutBack));
            return;
        }

        Transform box = step.Child<Transform>("box");
        // The label is the name of the enum member in capitals, so renaming the member changes
        // what players read.
        SpriteRenderer tile = box.Sprite(Art1053.Tile(step.type == StepType.Mega ? Tone.Purple : Tone.Red, 80, 38, $"{step.type}".ToUpperInvariant()), Order);
        // EnterDown holds the end state of Down, 0.8 in size and 0.35 in alpha, without moving
        // there.
        step.animator = step.AnimateFromRest(
            new Clip("Idle"), new Clip("Expect", 0.8f).Pulse(box).Loops(), new Clip("JumpReaction", 0.8f).Pulse(box, 1.6f),
            new Clip("Down").Scale(box, 1, 0.8f).Fade(tile, 1, 0.35f), new Clip("EnterDown").Scale(box, 0.8f, 0.8f).Fade(tile, 0.35f, 0.35f));
    }
}
