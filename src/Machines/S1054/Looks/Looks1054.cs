/*
 * Puts the whole machine together: Bundle pairs the sheet and the theme with Build, which creates
 * the parts and wires them to the machine. Build makes the managers first and then calls one
 * method for each area, from symbols and frames to trails and popups. These methods share their
 * results through the fields of cabinet.Machine, so a step that reads a field must come after the
 * step that sets it. Most movement is given as named clips, whose names the game classes use as
 * triggers.
 */
namespace Pelmora.Content.S1054;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1054;
using SlotGame.Popup;

/// <summary>Clover Hearts: frames of gold and leaves on a meadow at dusk, between a board of hearts and a spin counter.</summary>
public static class Looks1054
{
    internal const string Clover = "four-leaf-clover", GoldClover = "four-leaf-clover:gold";

    /// <summary>What spins in the frames covers the reels' own symbols, winning ones included.</summary>
    const int FrameReelOrder = SortingOrders.WinningSymbol + 8;

    internal static readonly Color Gold = Color.Hex("ffd84a");
    /// <summary>
    /// Range takes a count, hence the minus 1: a top multiple of 5 would give X2, X3, X4 and X5. X1
    /// is left out, and the boards that need it put it in front.
    /// </summary>
    internal static readonly string[] Multiples = [.. Enumerable.Range(2, Sheet1054.TopMultiple - 1).Select(multiple => $"X{multiple}")];

    /// <summary>
    /// Static fields are set in the order of the text, and the accent reads Gold, so Gold has to
    /// stay above this one.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1054>(Sheet1054.Sheet, new Theme("Clover Hearts")
    {
        Scenery = Scenery.Farm,
        Time = TimeOfDay.Dusk,
        Shape = CabinetShape.Boulders,
        Frame = FrameStyle.Gold,
        OwnGround = Art1054.PaintVelvet,
        Typeface = Typeface.Regal,
        Letters = LetterSet.Jewels,
        Weather = Weather.Fireflies,
        Mood = Mood.Bright,
        Main = Color.Hex("168a38"),
        Accent = Gold,
        Seed = 54,
        Hero = "four-leaf-clover + red-heart@right",
        Without = Unasked.SecondLook | Unasked.Anticipation | Unasked.ScatterSounds,
        Drawings = new() { ["Lucky Lad"] = Lad1054.Draw },
        Banners = new() { ["Clover"] = "FRAME", ["Gold Clover"] = "FRAME" },
        Icons = new()
        {
            ["Pot of Gold"] = "pot-of-gold",
            ["Rainbow"] = "rainbow",
            ["Horseshoe"] = "horseshoe",
            ["Ladybug"] = "lady-beetle",
            ["Toadstool"] = "mushroom",
            ["Wild"] = "top-hat:jade",
            ["Scatter"] = "red-heart",
            ["Clover"] = Clover,
            ["Gold Clover"] = GoldClover,
        },
    }, Build);

    static void Build(Cabinet<SlotMachine1054> cabinet)
    {
        SlotMachine1054 machine = cabinet.Machine;
        machine.baseReelGroup = machine.reelGroup;
        machine.paylineIgnoreType = SlotMachine.PaylineIgnoreType.Feature1 | SlotMachine.PaylineIgnoreType.Feature2;
        machine.extraDataManager = machine.Child<ExtraDataManager1054>("extras");
        machine.coinManager = machine.Child<CoinManager1054>("coins").With(coins => coins.extraDataManager = machine.extraDataManager);
        machine.popupManager = machine.Child<PopupManager1054>("popups").With(popups => popups.slotMachine = machine);
        // Four entries, and the order counts, as the machine gets them as a plain array. The last
        // two share one arrangement.
        machine.bgmArray = [.. ((Arrangement[])[Arrangement.Regular, Arrangement.Bonus, Arrangement.Feature, Arrangement.Feature])
            .Select(arrangement => machine.MachineMusic(Sounds.Music(cabinet.Theme, arrangement)))];
        // The raised pitch is what tells the last piece from the one before it.
        machine.bgmArray[^1].pitch = 1.06f;
        // The argument true finds the player even on an inactive object.
        WinSoundPlayer jingles = machine.GetComponentInChildren<WinSoundPlayer>(true)!;
        // Goes to the end of the list, so the jukeboxes already there keep their places.
        jingles.jukeboxes.Add(new() { infos = [new() { duration = 1.1f, sound = jingles.Sound(Sounds.Win(Content.WinGrade.Mini)) }] });

        // Only the first, third and fifth columns take part in the wait for scatters.
        cabinet.AddAnticipation(SymbolKinds.Scatter, 3).enabledColumns = [true, false, true, false, true];
        ReelEffect anticipation = machine.GetComponentInChildren<ReelEffect>(true)!;
        // The effect still runs, because the machine listens to its appear and disappear events
        // below, but it makes no sound.
        anticipation.GetComponent<ReelEffectSoundPlayer>()!.soundPlayer.volume = 0;

        // The machine lets the hearts glow itself.
        anticipation.GetComponent<ReelEffectSymbolLoop>()!.items = [];
        anticipation.onReelEffecAppear.Bind(machine, nameof(machine.OnReelEffectAppear));
        anticipation.onReelEffecDisappear.Bind(machine, nameof(machine.OnReelEffectDisappear));

        // The rocks are as gold as the name.
        cabinet.Canvas.Board(cabinet.Theme, 262, 118).At(0, cabinet.Top - 8);
        // Moved behind its siblings in the list, so that it is drawn over the board of rocks added
        // just before.
        cabinet.Title.Scaled(0.86f).Transform.SetAsLastSibling();
        Symbols1054.Add(cabinet);
        AddFrames(cabinet);
        AddLink(cabinet);
        AddModes(cabinet);
        Boards1054.Add(cabinet);
        AddTrails(cabinet);
        AddPopups(cabinet);
    }

    static void AddFrames(Cabinet<SlotMachine1054> cabinet)
    {
        SlotMachine1054 machine = cabinet.Machine;
        FrameholdFeature1054 feature = machine.frameholdFeature = cabinet.Item.Child<FrameholdFeature1054>("frame spin");
        // The group lifts the frame reels as one layer, over the symbols of the base reels.
        feature.Add<SortingGroup>().sortingOrder = FrameReelOrder;
        feature.slotMachine = machine;
        // One reel group serves both the feature and the machine, so a change made through either
        // field reaches the other.
        feature.frameholdReelGroup = machine.frameholdReelGroup = cabinet.AddReels(feature, cabinet.Sheet.Sets[2]);
        feature.reelStripFeed = feature.frameholdReelGroup.GetComponent<ReelStripFeed>()!;
        feature.sfxFrameSpin = feature.Sound(Sounds.Anticipation);
        // One player for each link coin, with the pitch rising by 0.12: 1, 1.12, 1.24 and so on.
        feature.sfxAppearDirectPaySymbol = [.. Enumerable.Range(0, Sheet1054.LinkCoins).Select(i => feature.Sound(Sounds.Coin).With(sound => sound.pitch = 1 + i * 0.12f))];
        foreach (ReelGroup.ReelInfo info in feature.frameholdReelGroup.reelInfoList)
            info.stopIntervalDefault = 0.14f;

        // A long symbol's lowest cell draws it, also from two cells below the window.
        foreach (ReelGroup.ReelInfo info in machine.reelGroup.reelInfoList)
            info.reel.subSymbolsLength = 4;
        feature.reelConverter = machine.reelGroup.Add<ReelConverter>();
        feature.reelConverter.useVisualDelegate = true;
        // All five reels may hold the long symbol. The count of 3 fits the three cells over which
        // Lad1054 draws its figure.
        feature.reelConverter.converter = new()
        {
            convertType = ReelConverter.ConvertType.Long,
            longSymbolID = SlotMachine1054.LONG_SYMBOL_ID,
            emptySymbolID = $"{Sheet1054.LongRest}",
            reelIndexes = [0, 1, 2, 3, 4],
            count = 3,
            randomIds = "1,2,3,4,5,6",
        };

        FrameholdManager1054 frames = machine.frameholdManager = cabinet.Item.Child<FrameholdManager1054>("frames");
        frames.slotMachine = machine;
        frames.pool = frames.Child<Transform>("idle frames").SceneObject;
        // A hidden pattern for the frames that are used in play, so what is built on it here
        // decides how they look.
        Framehold1054 frame = frames.reference = frames.Child<Framehold1054>("frame").Hidden();
        Transform body = frame.Child<Transform>("body");
        body.Sprite(Art1054.Frame(Tone.Green, cabinet.Layout.Cell), SortingOrders.Frame + 2, "green");
        // Lies one step above the green frame, so the gold clips only have to show it and need not
        // hide the green one.
        SpriteRenderer gold = body.Sprite(Art1054.Frame(Tone.Gold, cabinet.Layout.Cell), SortingOrders.Frame + 3, "gold").Hidden();
        SpriteRenderer flash = frame.Light(Art.Glow(), Gold.WithAlpha(0), 240, SortingOrders.Frame + 4);
        // Four clips share the slam: the plain pair drops straight, the mystery pair turns by 90
        // degrees on the way. Close gives the frame back at 0.24, just before its 0.25 seconds are
        // over.
        frame.animator = frame.AnimateFromRest(
            new Clip("Rest"), new Clip("Enter", 0.25f).Scale(body, 0.8f, 1, Ease.OutBack), Slam("Normal", 0), Slam("Gold", 0).Show(gold), Slam("Mystery", 90), Slam("MysteryGold", 90).Show(gold),
            new Clip("Close", 0.25f).Scale(body, 1, 0, Ease.InBack).Call(0.24f, frame.ReturnPool));

        // Shrinks the frame from 1.7 to its own size while a flash fades out. It returns a new
        // clip on each call, so the gold clips can add their own step.
        Clip Slam(string name, float turn) => new Clip(name, 0.45f).Scale(body, 1.7f, 1, Ease.OutBack).Turn(body, turn, 0).Fade(flash, 1, 0);
    }

    static void AddLink(Cabinet<SlotMachine1054> cabinet)
    {
        LinkFeature1054 link = cabinet.Machine.linkFeature = cabinet.Item.Child<LinkFeature1054>("link");
        link.slotMachine = cabinet.Machine;
        link.linkReelGroup = cabinet.AddLinkCells(link, cabinet.Sheet.Sets[3]);
        link.reelStripFeed = link.linkReelGroup.GetComponent<ReelStripFeed>()!;
        // Comes from the same set as the link reels, so the default strip and the reels stay
        // matched.
        link.defaultStripChunk = cabinet.Sheet.Sets[3].Strips[0];
        link.stickySymbolContainer = link.Child<Transform>("held");
        link.coinFlights = cabinet.AddCoinFlights(0.3f);
        link.flightTarget = link.Child<Transform>("flight target").At(0, cabinet.Top - 70 - cabinet.Layout.Center.Y);
        // Leaves out the symbols that count as link or blank; the rest are the ids that
        // InitializeFeature gives their link look.
        link.linkSubstitutableIds = [.. cabinet.Sheet.Symbols.Where(symbol => !symbol.Is(SymbolKinds.Link | SymbolKinds.Blank)).Select(symbol => symbol.Key)];
        link.sfxIntroArray = [link.Sound(Sounds.FreeSpinsStart), link.Sound(Sounds.Alarm)];
        link.bgmLinkFin = link.MachineMusic(Sounds.Music(cabinet.Theme, Arrangement.Bonus)).With(music => music.pitch = 1.15f);

        NumberBoard sum = cabinet.AddSumPanel(cabinet.Canvas, "LINK WIN", 260);
        // Hidden until the first payment; the panel's Appear switches the object on.
        link.linkWinPannel = sum.Root.At(0, cabinet.Top - 8).Hidden().Add<LinkWinPannel1054>();
        link.linkWinPannel.numberPlayer = sum.Number.Counting(1);
        link.linkWinPannel.animator = sum.Root.Animate(new Clip("Open", 0.3f).Scale(sum.Root, 0.4f, 1, Ease.OutBack), new Clip("Hit", 0.3f).Pulse(sum.Root, 1.08f));

        Image[] plates = cabinet.JackpotPlates;
        // The jackpot clip is only a short passage to one of the looping clips, which pulses its
        // plate until the ready trigger ends it.
        link.jackpotHUDAnimator = plates[0].Transform.Parent!.AnimateFromRest(
            [new Clip(LinkFeature1054.Ready), new Clip(LinkFeature1054.Jackpot, 0.01f), .. plates.Select((plate, grade) => new Clip($"won {grade}", 0.4f).Pulse(plate, 1.2f).Loops())]);
        // Ties each grade to the plate with the same index, so the order of the plates is the
        // order of the grades, with the grand jackpot at 0.
        for (int grade = 0; grade < plates.Length; grade++)
            link.jackpotHUDAnimator.Leads(LinkFeature1054.Jackpot, $"won {grade}", LinkFeature1054.JackpotGrade, grade);
    }

    /// <summary>Free spins are played by day, super ones under a rainbow, and the link at night.</summary>
    static void AddModes(Cabinet<SlotMachine1054> cabinet)
    {
        Transform skies = cabinet.Machine.Child<Transform>("skies");
        Vector2 screen = cabinet.Layout.Screen, window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        // The clips below refer to these by place: 0 is day and 1 is night.
        SpriteRenderer[] hours = [.. ((TimeOfDay[])[TimeOfDay.Day, TimeOfDay.Night]).Select(time =>
            skies.Sprite(Art.Background(cabinet.Theme with { Time = time }, screen.X, screen.Y), SortingOrders.Background + 1, $"{time}").Hidden().With(sky => sky.Add<Backdrop>()))];
        SpriteRenderer rainbow = skies.Sprite(Art1054.Rainbow(), SortingOrders.Background + 3, "rainbow").At(0, 70).Hidden();
        SpriteRenderer[] shown = [.. hours, rainbow];

        // Night falls in full view, whatever hour it was.
        cabinet.Machine.bgAnimator = skies.Animate(
            new Clip(SlotMachine1054.ANIM_TRIGGER_BASE).ShowOnly(shown), new Clip(SlotMachine1054.ANIM_TRIGGER_FREE).ShowOnly(shown, hours[0]),
            new Clip(SlotMachine1054.ANIM_TRIGGER_SUPER).ShowOnly(shown, hours[0], rainbow).Fade(rainbow, 1, 1),
            new Clip(SlotMachine1054.ANIM_TRIGGER_LINK, 0.6f).Show(hours[1]).Fade(hours[1], 0, 1).Fade(rainbow, 1, 0));

        RectTransform signs = cabinet.Canvas.Box("signs");
        // The rule board stands at 384 and 66, the place of the two counters in Boards1054, so it
        // must not be shown together with them. If the counters move, these numbers have to
        // follow.
        Image banner = signs.Board(cabinet.Theme, 560, 124).At(0, cabinet.Top - 14).Hidden(), rule = signs.Board(cabinet.Theme, 164, 170).At(384, 66).Hidden();
        banner.Title("CLOVER LINK", 66).Sized(480, 76).Breathing(0.05f, 0.6f);
        // Four lines, 28 apart, at 42, 14, -14 and -42, which centres them on the board.
        foreach ((int line, string words) in ((string[])["FRAMES", "STAY AND", "SPIN EVERY", "TIME"]).Index())
            rule.Label(words, 22).At(0, 42 - line * 28, 122, 26);
        // The base clip shows neither sign. The link banner is gone at 2.35, just before its clip
        // ends at 2.4.
        cabinet.Machine.machineAnimator = signs.AnimateFromRest(
            new Clip(SlotMachine1054.ANIM_TRIGGER_BASE), new Clip(SlotMachine1054.ANIM_TRIGGER_FREE).Show(rule), new Clip(SlotMachine1054.ANIM_TRIGGER_SUPER).Show(rule),
            new Clip(SlotMachine1054.ANIM_TRIGGER_LINK, 2.4f).During(banner, 0, 2.35f).Along(banner, AnimatedProperty.Scale, (0, 0), (0.25f, 1.1f), (0.4f, 1), (2.1f, 1), (2.35f, 0)));
    }

    static void AddTrails(Cabinet<SlotMachine1054> cabinet)
    {
        SlotMachine1054 machine = cabinet.Machine;
        TrailManager1054 trails = machine.trailManager = machine.Child<TrailManager1054>("trails");
        trails.baseReelGroup = machine.reelGroup;
        // Set by Boards1054.Add; called any earlier, this would store null.
        trails.superBonusHUD = machine.superBonusHUD;
        trails.scatterTrailReference = Trail("red-heart");
        trails.goldCloverTrailReference = Trail(GoldClover);

        MysteryFeature1054 mystery = machine.mysteryFeature = machine.Child<MysteryFeature1054>("mystery");
        mystery.slotMachine = machine;
        mystery.trailReference = Trail(Clover);
        // Both features use the same gold pattern, so a change to it shows in both.
        mystery.goldTrailReference = trails.goldCloverTrailReference;
        mystery.minDuration = 0.45f;
        mystery.maxDuration = 0.8f;
        // All four pools are one object, so idle trails of different kinds lie together in it.
        trails.scatterTrailPool = trails.goldCloverTrailPool = mystery.trailPool = mystery.goldTrailPool = trails.Child<Transform>("idle trails").SceneObject;
        Transform great = mystery.Child<Transform>("great clover").At(0, cabinet.Top - 30).Hidden(), body = great.Child<Transform>("body");
        body.Light(Art.Rays(), Gold, 420, SortingOrders.Effect - 2).Turning(3);
        body.Sprite(Art.Icon(Clover, 190), SortingOrders.Effect - 1).Swaying(12, 0.4f);
        // The keys run to 1.7 seconds, so a shorter delay would cut the clover off before it has
        // shrunk to nothing.
        great.Animate(new Clip("Throw", mystery.mysteryCloverUnactiveDelayTime).Along(body, AnimatedProperty.Scale, (0, 0), (0.3f, 1), (0.6f, 0.85f), (0.75f, 1.25f), (1.4f, 1), (1.7f, 0)));
        mystery.mysteryClover = great.SceneObject;

        // Makes a hidden pattern for one kind of trail. The sparks live in world space, so they
        // stay behind along the path and do not travel with the icon.
        CurveMovement Trail(string icon)
        {
            CurveMovement trail = trails.Child<CurveMovement>(icon).Hidden();
            trail.animationCurve = Curves.Ease(Ease.InOutQuad);
            trail.Sprite(Art.Icon(icon, 64), SortingOrders.Effect + 1).Turning(0.9f);
            trail.Sparkles(24, 24, 60).With(sparks => sparks.useWorldSpace = true).SortingOrder = SortingOrders.Effect;
            return trail;
        }
    }

    static void AddPopups(Cabinet<SlotMachine1054> cabinet)
    {
        // The name given here is the key under which the popup is added, so it has to be the
        // constant of PopupManager1054.
        cabinet.AddStartPopup<FreeSpinPopup>(PopupManager1054.POPUP_FREESPIN, "FREE SPINS", card => card.Caption.Content = "THE FRAMES SPIN EVERY TIME");
        cabinet.AddStartPopup<SuperFreeSpinPopup1054>(PopupManager1054.POPUP_SUPER_FREESPIN_RESULT, "SUPER FREE SPINS", card =>
        {
            card.Caption.Content = "GOLD CLOVERS MULTIPLY ALL WINS";
            card.Popup.sfxIntroArray = [card.Popup.Sound(Sounds.Magic), card.Popup.Sound(Sounds.LevelUp)];
        }, Sheet1054.GoldClover);
        cabinet.AddResultPopup<ResultWinPopup>(PopupManager1054.POPUP_FREESPIN_RESULT, "TOTAL WIN");
        cabinet.AddJackpotPopup<JackpotPopup1054>(PopupManager1054.POPUP_JACKPOT, card =>
        {
            JackpotPopup1054 popup = card.Popup;
            Image badge = card.Front.Picture(Art.Icon("red-heart", 160)).At(450, -104).Breathing(0.08f, 0.7f);
            // Uses the same integer name as the jackpot plates, so one grade means the same in
            // both places.
            popup.animator = card.Grades.Switching(LinkFeature1054.JackpotGrade);
            // The numbers are children of the badge, so hiding it hides them all.
            popup.multipleObject = badge.SceneObject;
            // X2 is at 0, so a multiple is found at its value minus 2.
            popup.multipleNumArray = [.. Multiples.Select(words => badge.Title(words, 70).At(0, 8, 110, 76).SceneObject)];
            // The alarm sounds lower as the grade number rises: 1.3 for grade 0, 1.2 for grade 1.
            popup.sfxIntroArray = [.. card.Grades.targets.Select((_, grade) => popup.Sound(Sounds.Alarm).With(sound => sound.pitch = 1.3f - grade * 0.1f))];
        });
    }
}
