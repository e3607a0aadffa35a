/*
 * Puts the whole cabinet together: the theme and layout go into Bundle, and Build wires the
 * machine's features, sounds, skies and transitions to the objects it makes. Build works in a
 * fixed order, because later steps read what earlier ones left on the machine: the managers come
 * first, then the symbols, then the anticipation, whose presets the super free spins copy. At the
 * end it fills a table with one entry for each kind of feature, and the reel groups and holders of
 * held symbols follow that table by index.
 */
namespace Pelmora.Content.S1052;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1052;
using SlotGame.Sound;
using SlotGame.UI;
using FeatureKind = SlotGame.Machine.S1052.SlotMachine1052.FeatureKind;

/// <summary>Eagle Summit: medals on a mountain top, a gauge above the reels, and a wheel of two rings.</summary>
public static partial class Looks1052
{
    const string Eagle = "eagle";

    /// <summary>The height of the row between reels and jackpots, which gauge, counter and sum share.</summary>
    const float SignY = 150;

    /// <summary>Held symbols cover the reels' own, winning ones included.</summary>
    const int HeldOrder = SortingOrders.WinningSymbol + 10;

    /// <summary>
    /// The height of a row on the boards of four rows, as a share of the normal one: 114 * 0.75 =
    /// 85.5, and four such rows are as high as three of 114, namely 342. AddRowRoot works out its
    /// scale from the row counts instead, so the two must agree.
    /// </summary>
    const float FourRows = 0.75f;

    /// <summary>
    /// Static fields are set in the order they are written, so the cell, the medals and the colours
    /// have to stay above Bundle, whose initializer reads them.
    /// </summary>
    static readonly Vector2 cell = new(140, 114), window = cell * new Vector2(Sheet1052.Columns, Sheet1052.Rows);
    /// <summary>
    /// Picked once from the sheet, in its order. The theme's drawings are keyed by the medals'
    /// names, so two medals of one name would throw while the class is set up.
    /// </summary>
    static readonly SymbolSheet[] medals = Array.FindAll(Sheet1052.Sheet.Symbols, symbol => symbol.Is(SymbolKinds.Link));
    static readonly Color sunlight = Color.Hex("ffe07a"), violet = Color.Hex("c070ff");

    /// <summary>
    /// Sets 1 and 3, the boards of the super free spins and the super link, get lower cells of the
    /// same width, so they fill the same window as the other boards. Drawings hands every medal to
    /// DrawMedal, which draws it by the sheet's data and needs no picture of its own.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1052>(Sheet1052.Sheet, new Theme("Eagle Summit")
    {
        Scenery = Scenery.Olympus,
        OwnScenery = Summit1052.Paint,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Wings,
        Frame = FrameStyle.Gold,
        OwnGround = PaintRidges,
        Mood = Mood.Heroic,
        Main = Color.Hex("1c6ac8"),
        Accent = sunlight,
        Seed = 52,
        Hero = "eagle + sports-medal@right",
        Without = Unasked.Music | Unasked.SecondLook | Unasked.RisingAnticipation,
        Icons = new()
        {
            ["Summit"] = "snow-capped-mountain",
            ["Ram"] = "ram:bust",
            ["Wolf"] = "wolf",
            ["Trophy"] = "trophy",
            ["Feather"] = "feather",
            ["Wild"] = Eagle,
            ["Scatter"] = "classical-building",
            ["Extra Spin"] = "high-voltage",
        },
        Drawings = medals.ToDictionary(medal => medal.Name, medal => (Action<SKCanvas>)(c => DrawMedal(c, medal))),
        Banners = new() { ["Extra Spin"] = "+1 SPIN" },
    }, Build, layout => layout.WithCell(Sheet1052.Sheet.Sets[1], cell.X, cell.Y * FourRows).WithCell(Sheet1052.Sheet.Sets[3], cell.X, cell.Y * FourRows) with
    {
        Cell = cell,
        Center = new(0, -58),
    });

    /// <summary>
    /// The order of the calls matters. AddSymbols needs the link manager, AddAnticipation needs the
    /// list AddSymbols fills, and AddSuperFree copies the reel effect that AddAnticipation sets up.
    /// The table of features comes after all of these, since it refers to the objects they return.
    /// </summary>
    static void Build(Cabinet<SlotMachine1052> cabinet)
    {
        SlotMachine1052 machine = cabinet.Machine;
        machine.Add<ExtraInfo1052>();
        machine.saveSymbolsBeforeFreespins = false;
        machine.feed = machine.reelGroup.GetComponent<ReelStripFeed>()!;
        machine.stickyManager = machine.Child<StickyManager1052>("held symbols");
        machine.linkSymbolManager = machine.Child<LinkSymbolManager1052>("link symbols");
        SceneObject title = cabinet.BoxTitle(cabinet.Canvas).At(0, 88).Scaled(0.8f).SceneObject;
        cabinet.JackpotPlates[0].Transform.Parent!.At(0, 206).Scaled(0.91f);
        AddSymbols(cabinet);
        AddAnticipation(cabinet);
        SceneObject gauge = AddGauge(cabinet, out SceneObject hint, out SceneObject superHint), freeSign = AddFreeSign(cabinet);
        LinkHUD1052 counter = AddCounter(cabinet);
        AddSum(cabinet);
        CoinFlights flights = cabinet.AddCoinFlights(machine.linkResultCoinIntervalTime);
        // Both link features share the counter and the coin flights; only the reel set and the
        // board differ.
        machine.linkFeature = AddLink(cabinet, cabinet.Sheet.Sets[2], counter, flights, out Transform link);
        machine.superLinkFeature = AddLink(cabinet, cabinet.Sheet.Sets[3], counter, flights, out Transform superLink);
        // Held symbols of the normal game, the free spins and the wheel all hang on main, as these
        // three play on the machine's own reels.
        Transform superFree = AddSuperFree(cabinet), main = cabinet.Item.Child<Transform>("held");
        AddWheel(cabinet);
        AddLights(cabinet);
        AddTransitions(cabinet);
        AddPopups(cabinet);

        SoundPlayer Music(Arrangement arrangement) => machine.MachineMusic(Sounds.Music(cabinet.Theme, arrangement));
        SoundPlayer regular = Music(Arrangement.Regular), free = Music(Arrangement.Feature), bonus = Music(Arrangement.Bonus);
        // The order of these entries is a contract: groups and holders below are matched to them
        // by index, so an entry that is added or moved here must be added or moved there too.
        machine.featureObject =
        [
            new() { kind = FeatureKind.Normal, main = main.SceneObject, spinPanel = gauge, bgmSound = regular },
            new() { kind = FeatureKind.Link, main = link.SceneObject, spinPanel = counter.SceneObject, bgmSound = bonus },
            new() { kind = FeatureKind.Free, main = main.SceneObject, spinPanel = freeSign, bgmSound = free },
            new() { kind = FeatureKind.Wheel, main = main.SceneObject, spinPanel = gauge, bgmSound = bonus },
            new() { kind = FeatureKind.SuperLink, main = superLink.SceneObject, spinPanel = counter.SceneObject, bgmSound = bonus },
            new() { kind = FeatureKind.SuperFree, main = superFree.SceneObject, spinPanel = gauge, bgmSound = free },
        ];
        machine.AddFreeJingles();

        // The popups have fanfares of their own, and the doors shut while these still keep long pieces down.
        machine.freeStartPopupSound = machine.superFreeStartPopupSound = machine.freeEndPopupSound = machine.superFreeEndPopupSound
            = machine.linkEndPopupSound = machine.superLinkEndPopupSound = machine.Sound(Sounds.PopupOpen);
        machine.freeIntroSound = machine.superFreeIntroSound = machine.Sound(Sounds.Transition);
        foreach (SlotMachine1052.FeatureObject feature in machine.featureObject)
        {
            // The normal game uses the win sounds at index 0, and all features share those at
            // index 1.
            feature.winSoundIndex = feature.kind == FeatureKind.Normal ? 0 : 1;
            // Only the normal game and the super free spins show a hint, each its own. The wheel
            // shows nothing from this list, not even the title.
            feature.HUD = feature.kind switch { FeatureKind.Normal => [title, hint], FeatureKind.SuperFree => [title, superHint], FeatureKind.Wheel => [], _ => [title] };
        }

        // In step with featureObject: normal, link, free, wheel, super link, super free. The
        // machine's own reel group stands at the first, third and fourth places, just where
        // holders has main.
        ReelGroup[] groups = [machine.reelGroup, machine.linkFeature.reelGroup, machine.reelGroup, machine.reelGroup, machine.superLinkFeature.reelGroup, machine.superFreeFeature.reelGroup];
        Transform[] holders = [main, link, main, main, superLink, superFree];
        machine.linkSymbolManager.featureReelGroups = groups;
        machine.stickyManager.stickyFeatureInfos = [.. machine.featureObject.Select((feature, i) =>
        {
            // Must match the rows of the feature's reel group, as one root is made for each row.
            int rows = feature.kind is FeatureKind.SuperLink or FeatureKind.SuperFree ? Sheet1052.SuperRows : Sheet1052.Rows;
            Transform[] roots = [.. Enumerable.Range(0, rows).Select(row => AddRowRoot(holders[i], row, rows))];
            // Wheels and other held symbols share the same roots, so both have the same scale and
            // order within a row.
            return new StickyManager1052.StickyFeatureInfo { featureKind = feature.kind, reelGroup = groups[i], stickyRoots = roots, stickyWheelRoots = roots };
        })];
    }

    static Transform AddRowRoot(Component holder, int row, int rows)
    {
        // A symbol is made for a normal cell, so on a higher board it is scaled down by the ratio
        // of the row counts, and on a normal board the scale is 1. Without the cast the division
        // would be one of integers, and give 0 on the higher boards.
        Transform root = holder.Child<Transform>("row").Scaled((float)Sheet1052.Rows / rows);
        // Each row is sorted as a whole and lies over the row before it, so a symbol that swells
        // is not cut into by single parts of its neighbours.
        root.Add<SortingGroup>().sortingOrder = HeldOrder + row;
        return root;
    }

    /// <summary>
    /// Runs after AddSymbols, whose list names the medals to listen for, and before AddSuperFree,
    /// which copies the presets changed here.
    /// </summary>
    static void AddAnticipation(Cabinet<SlotMachine1052> cabinet)
    {
        SlotMachine1052 machine = cabinet.Machine;
        ReelEffect effect = machine.reelEffect = machine.GetComponentInChildren<ReelEffect>(true)!;
        effect.includeStickySymbols = true;
        effect.presets[1].durationType = ReelEffectDurationType.Reel;
        // One duration for each column, all of them the machine's default, to go with the duration
        // type Reel set above.
        effect.presets[1].reelDuration = [.. Enumerable.Repeat(machine.defaultReelEffectDuration, Sheet1052.Columns)];
        // Mutes the effect's own sound player but leaves the component in place.
        effect.GetComponent<ReelEffectSoundPlayer>()!.soundPlayer.volume = 0;
        machine.reelEffectShakeSound = machine.Sound(Sounds.Boom);
        machine.reelEffectHitSound = machine.Sound(Sounds.WildLand);

        Transform shake = cabinet.Item.Child<Transform>("shake").Hidden();
        SpriteRenderer halo = shake.Halo(SortingOrders.Frame + 1).Sized(window.X + 84, window.Y + 84).Tinted(sunlight);
        // There are 33 keys, 0.05 seconds apart, so the last falls on 1.6, the end of the clip.
        // The place flips between -0.05 for even keys and 0.05 for odd ones, while the halo fades
        // to nothing, so the clip ends unseen.
        shake.Animate(new Clip("Shake", 1.6f).Fade(halo, 1, 0, Ease.InQuad)
            .Along(halo, AnimatedProperty.PositionX, [.. Enumerable.Range(0, 33).Select(i => (i * 0.05f, i % 2 * 0.1f - 0.05f))]));
        machine.shakeObject = shake.SceneObject;

        // One for the base game and one for free spins; medals are heard in both.
        ReelSoundPlayer scatters = machine.GetComponentInChildren<ReelSoundPlayer>(true)!;
        // In this method medals is a sound player and hides the field of that name. Landing reads
        // scatters, so that has to be found first.
        ReelSoundPlayer freeScatters = Landing("free scatter sounds"), medals = Landing("medal sounds");
        freeScatters.symbolID = scatters.symbolID;
        freeScatters.soundBySymbolCount = scatters.soundBySymbolCount;
        medals.symbolID = [.. machine.linkSymbolManager.linkSymbolInfoList.Select(info => info.id)];
        // One entry for each count from 1 to 5, each with a landing sound of its own.
        medals.soundBySymbolCount = [.. Enumerable.Range(1, 5).Select(count =>
            new ReelSoundPlayer.SoundBySymbolCount { SymbolAppearCount = count, AppearedSound = medals.Sound(Sounds.Land(cabinet.Theme)) })];
        machine.reelSoundPlayers = [scatters, freeScatters];

        SignalEffect signals = machine.GetComponentInChildren<SignalEffect>(true)!;
        // The entry already there becomes "normal". The one added as "super" takes its times,
        // target and sound from it, but has a condition of its own: a big win, with a probability
        // of 0.3.
        var surge = signals.spinList[0];
        surge.id = "normal";
        signals.spinList.Add(new()
        {
            id = "super",
            duration = surge.duration,
            lifeTime = surge.lifeTime,
            target = surge.target,
            sound = surge.sound,
            conditions = [new() { condition = SignalEffect.SpinCondition.Bigwin, probability = 0.3f }],
        });

        ReelSoundPlayer Landing(string name) => machine.Child<ReelSoundPlayer>(name).With(player =>
        {
            player.useReelEffect = false;
            player.reelGroup = machine.reelGroup;
            player.soundTriggerType = scatters.soundTriggerType;
        });
    }

    /// <summary>
    /// Builds one link feature on the given reel set. The board starts hidden and is handed out
    /// through holder, which Build puts into the table of features as the object to show; the
    /// feature component sits on the parent, outside the hidden part.
    /// </summary>
    static LinkFeature1052 AddLink(Cabinet<SlotMachine1052> cabinet, ReelSetSheet set, LinkHUD1052 counter, CoinFlights flights, out Transform holder)
    {
        LinkFeature1052 link = cabinet.Item.Child<LinkFeature1052>(set.Name);
        holder = link.Child<Transform>("board").Hidden();
        link.slotMachine = cabinet.Machine;
        link.stickyManager = cabinet.Machine.stickyManager;
        link.reelGroup = cabinet.AddLinkCells(holder, set);
        link.feed = link.reelGroup.GetComponent<ReelStripFeed>()!;
        link.linkHUD = counter;
        link.coinFlights = flights;
        link.resultSounds = link.Sound(Sounds.Fly);
        // Lists the cells sorted by the remainder of their index. OrderBy keeps equal keys in
        // their order, so with 5 columns and 3 rows it reads 0,5,10,1,6,11 and so on: if cells are
        // numbered row by row, that is one column after another.
        link.spin_orders = string.Join(',', Enumerable.Range(0, set.Columns * set.Rows).OrderBy(index => index % set.Columns));

        Transform opening = holder.Child<Transform>("opening").Hidden(), sign = opening.Child<Transform>("sign");
        sign.Sprite(ThemeArt.Plaque(cabinet.Theme), SortingOrders.Effect).Sized(600, 130);
        sign.Letters("EVERY +1 ADDS A SPIN", 46, SortingOrders.Effect + 1).Sized(520, 60);
        // The sign pops up, beats twice and closes at appearFxTime. The key before the last is at
        // 1.7 seconds, so appearFxTime must be longer than that.
        opening.Animate(new Clip("Show", link.appearFxTime).Along(sign, AnimatedProperty.Scale, (0, 0), (0.2f, 1.1f), (0.35f, 1), (0.7f, 1.05f), (1.05f, 1), (1.4f, 1.05f), (1.7f, 1), (link.appearFxTime, 0)));
        link.reelAppearFx = opening.SceneObject;

        Transform light = holder.Child<Transform>("light");
        SpriteRenderer rays = light.Light(Art.Rays(), sunlight.WithAlpha(0.4f), 1500, SortingOrders.ReelGround - 3);
        rays.Turning(20);
        // ReelAppear lasts as long as the sign does, and brings the rays from full light back to
        // the 0.4 they were made with.
        link.bgLinkLinkFxAnim = light.Animate(
            new Clip("Rest"), new Clip("LinkStart", 1).Scale(rays, 0.2f, 1), new Clip("ReelAppear", link.appearFxTime).Fade(rays, 1, 0.4f));
        return link;
    }

    /// <summary>
    /// Reads stickyManager, reelEffect and reelEffectHitSound from the machine, so all three must
    /// be set before. Returns the hidden board, which serves as the feature's main object and as
    /// the holder of its held symbols.
    /// </summary>
    static Transform AddSuperFree(Cabinet<SlotMachine1052> cabinet)
    {
        SlotMachine1052 machine = cabinet.Machine;
        SuperFreeFeature1052 feature = machine.superFreeFeature = cabinet.Item.Child<SuperFreeFeature1052>("super free");
        Transform holder = feature.Child<Transform>("board").Hidden();
        feature.slotMachine = machine;
        feature.stickyManager = machine.stickyManager;
        feature.reelGroup = cabinet.AddReels(holder, cabinet.Sheet.Sets[1]);
        feature.feed = feature.reelGroup.GetComponent<ReelStripFeed>()!;
        feature.spinEndDelayTime = 0.2f;
        feature.wildToOhterSymbols = ["1", "2", "3", "4", "5", "6"];
        feature.reelEffectHitSound = machine.reelEffectHitSound;
        cabinet.AddLandingSounds(feature.reelGroup);

        ReelEffect effect = feature.reelEffect = holder.Child<ReelEffect>("anticipation");
        effect.reelGroup = feature.reelGroup;
        effect.includeStickySymbols = true;
        SceneObject light = effect.AnticipationLight(cabinet.Theme, window with { X = cell.X }, window.X);
        // Builds new presets instead of using the machine's, because some values must differ: the
        // light is the one made for this board, every row of the higher board is enabled, and
        // overPaylineOnly is off. The rest is taken over, with new lists, so a later change to
        // this board's lists leaves the machine's alone.
        effect.presets = [.. machine.reelEffect.presets.Select(preset => new ReelEffectPreset
        {
            template = light,
            duration = preset.duration,
            durationType = preset.durationType,
            reelDuration = [.. preset.reelDuration],
            hideDelay = preset.hideDelay,
            startCount = preset.startCount,
            enoughCount = preset.enoughCount,
            overPaylineOnly = false,
            oncePerColumn = preset.oncePerColumn,
            triggerSymbols = [.. preset.triggerSymbols.Select(symbol => new TriggerSymbol { id = symbol.id })],
            enabledColumns = [.. preset.enabledColumns],
            enabledRows = [.. Enumerable.Repeat(true, Sheet1052.SuperRows)],
        })];

        Transform block = holder.Child<Transform>("clouds").Hidden();
        Clip unblock = new("unblock", feature.unblockTime);
        // Nine clouds in three rows cover the reels. They stand 220 apart across and 120 down,
        // less than their 360 by 210, so they overlap. The middle one is added last in each row.
        foreach (int y in (ReadOnlySpan<int>)[110, -10, -130])
            foreach (int side in (ReadOnlySpan<int>)[-1, 1, 0])
            {
                // y is an integer, so y / 8 drops the fraction and shifts the rows by 13, -1 and
                // -16, which keeps the clouds out of straight columns.
                SpriteRenderer cloud = block.Sprite(Cloud(), SortingOrders.Frame + 2).At(side * 220 + y / 8, y);
                // The outer clouds part to the sides by 340. The middle one has no side to go to
                // and moves by its own y instead: 110 up in the top row, 130 down in the bottom
                // row.
                unblock.Move(cloud, Vector2.Zero, new Vector2(side * 340, side == 0 ? y : 0), Ease.InQuad).Fade(cloud, 1, 0, Ease.InQuad);
            }

        feature.reelBlock = block.AnimateFromRest(new Clip("Rest"), unblock);
        return holder;
    }

    /// <summary>Every feature has an hour of its own, and colours the reels.</summary>
    static void AddLights(Cabinet<SlotMachine1052> cabinet)
    {
        SlotMachine1052 machine = cabinet.Machine;
        Transform skies = machine.Child<Transform>("skies"), lights = cabinet.Item.Child<Transform>("lights");
        // The cabinet's own background joins the other skies under one parent, so that a single
        // animator can switch between them. False keeps its local place.
        cabinet.Background.Transform.SetParent(skies, false);
        Component day = cabinet.Background, dusk = Sky(TimeOfDay.Dusk), night = Sky(TimeOfDay.Night), summit = Sky(TimeOfDay.Night, violet);
        Component free = Light(Color.Hex("ff5ab0")), link = Light(Color.Hex("3ad0ff")), super = Light(violet);
        // Both animators get one clip for each kind, named after it. A kind that the switches do
        // not name falls back to the day sky and no coloured light.
        FeatureKind[] kinds = Enum.GetValues<FeatureKind>();
        machine.bgAnim = skies.Animate([.. kinds.Select(kind => new Clip($"{kind}").ShowOnly([day, dusk, night, summit], kind switch
        {
            FeatureKind.Free => dusk,
            FeatureKind.Link => night,
            FeatureKind.SuperFree or FeatureKind.SuperLink => summit,
            _ => day,
        }))]);
        // The normal game and the wheel match no case and get an empty list, which turns all three
        // lights off.
        machine.machineBGAnim = lights.Animate([.. kinds.Select(kind => new Clip($"{kind}").ShowOnly([free, link, super], kind switch
        {
            FeatureKind.Free => [free],
            FeatureKind.Link => [link],
            FeatureKind.SuperFree or FeatureKind.SuperLink => [super],
            _ => [],
        }))]);

        SpriteRenderer Sky(TimeOfDay time, Color? light = null) =>
            skies.Sprite(Art.Background(cabinet.Theme with { Time = time, Light = light }), SortingOrders.Background, $"{time}").Hidden().With(sky => sky.Add<Backdrop>());

        // A halo around the window, a dark tint of the same colour over the ground of the reels,
        // and sparkles above the tint. It starts hidden, and the clips of machineBGAnim choose
        // when it shows.
        Transform Light(Color color)
        {
            Transform light = lights.Child<Transform>("light").Hidden();
            light.Halo(SortingOrders.Frame + 1).Sized(window.X + 84, window.Y + 84).Tinted(color).Twinkling(0.45f, 1.4f);
            light.Sprite(Art.White(), SortingOrders.ReelGround + 1, "ground").Sized(window.X, window.Y).Tinted(Color.Lerp(color, Color.Hex("10063c"), 0.45f).WithAlpha(0.6f));
            light.Sparkles(window.X + 160, window.Y + 120, 12).SortingOrder = SortingOrders.ReelGround + 3;
            return light;
        }
    }

    static void AddTransitions(Cabinet<SlotMachine1052> cabinet)
    {
        SlotMachine1052 machine = cabinet.Machine;
        machine.freeIntroTime = 0.75f;
        machine.freeIntro = Add("free intro");
        machine.superFreeIntro = Add("super free intro");
        machine.freeOutro = Add("free outro");
        machine.superFreeOutro = Add("super free outro");
        // Only this wipe carries logic. The change to the wheel is called at the moment the wipe
        // is shut, so it happens out of sight, and the game starts at 1.2 seconds.
        machine.wheelIntro = Add("wheel intro", "SUMMIT WHEEL", "SPIN FOR YOUR WILDS AND SPINS", (root, clip) =>
        {
            WheelIntro1052 intro = root.Add<WheelIntro1052>();
            intro.slotMachine = machine;
            clip.Call(Wipe.Shut, intro.OnWheelFeatureChange).Call(1.2f, intro.OnWheelGameStart);
        });

        SceneObject Add(string name, string title = "", string caption = "", Action<Transform, Clip>? more = null)
        {
            Wipe wipe = cabinet.AddWipe(name);
            // A wipe with a title is given 0.95 instead of 0.3, which leaves time to read it.
            Clip pass = wipe.Pass("Pass", title == "" ? 0.3f : 0.95f, title, caption);
            // Has to come before Animate, so that the calls it adds are in the clip when the
            // animator is built.
            more?.Invoke(wipe.Root, pass);
            wipe.Root.Animate(pass, wipe.Rest());
            return wipe.Root.Hidden().SceneObject;
        }
    }
}
