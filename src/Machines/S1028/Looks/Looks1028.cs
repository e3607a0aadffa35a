/*
 * Sets up how the cabinet looks and moves: Bundle pairs the machine's sheet with a theme, and its
 * callback dresses the cabinet handed to it. The callback adds the wilds, the anticipation and the
 * festival lights, then passes the same cabinet to PotLooks1028 and LinkLooks1028. What is built
 * goes into fields of the SlotMachine1028, so many parts start hidden, transparent or silent until
 * the machine wants them. Sparks, Swarm, Dim and Lights are shared builders, and PotLooks1028
 * draws on Sparks and Lights too.
 */
namespace Pelmora.Content.S1028;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1028;
using SlotGame.Popup;

/// <summary>Lantern Night: a temple's festival, with a pot of gold on the roof.</summary>
public static class Looks1028
{
    public const string Lantern = "red-paper-lantern", GoldLantern = Lantern + ":gold", JadeLantern = Lantern + ":jade", Ingot = "ingot";

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1028>(Sheet1028.Sheet, new Theme("Lantern Night")
    {
        Scenery = Scenery.DragonTemple,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Scroll,
        Frame = FrameStyle.Gold,
        Mood = Mood.Eastern,
        Main = Color.Hex("b01824"),
        Accent = Color.Hex("ffd84a"),
        Hero = Lantern + " + cherry-blossom@right",
        Without = Unasked.Anticipation | Unasked.ScatterSounds,
        Stones = new() { ["Coin"] = Tone.Red, ["Gold Lantern"] = Tone.Gold, ["Jade Lantern"] = Tone.Green, ["Wild Temple"] = Tone.Green, ["Firecracker Temple"] = Tone.Purple },
        Motions = new() { ["Wild Temple"] = WinMotion.Swing, ["Firecracker Temple"] = WinMotion.Swing, ["Ingot"] = WinMotion.Pounce },
        Icons = new()
        {
            ["Dragon"] = "dragon-face",
            ["Koi"] = "fish:gold",
            ["Fan"] = "folding-hand-fan",
            ["Teapot"] = "teapot",
            ["Moon Cake"] = "moon-cake",
            ["Temple"] = "shinto-shrine",
            ["Wild Temple"] = "shinto-shrine",
            ["Firecracker Temple"] = "shinto-shrine + firecracker@right",
            ["Gold Lantern"] = GoldLantern,
            ["Jade Lantern"] = JadeLantern,
            ["Ingot"] = Ingot,
        },
        Banners = new() { ["Gold Lantern"] = "ALL", ["Jade Lantern"] = "ALL" },
        Drawings = new() { ["Long Dragon"] = Dragon1028.DrawOnSquare },
    }, cabinet =>
    {
        AddWilds(cabinet);
        AddAnticipation(cabinet);
        AddFestival(cabinet);
        cabinet.SplitTitle();
        cabinet.Machine.AddFreeJingles();
        PotLooks1028.Add(cabinet);
        LinkLooks1028.Add(cabinet);
        cabinet.AddStartPopup<FreeSpinPopup>(SlotMachine1028.POPUP_NAME_FREE_1028, "FREE SPINS", card => card.Caption.Content = "WITH MORE WILDS");
        cabinet.AddPopup(new Cards(cabinet.Theme, false, cabinet.Sheet).ExtraSpins(SlotMachine1028.POPUP_NAME_EXTRA_1028));
    });

    /// <summary>Sparks that wait until code plays them.</summary>
    internal static Particles Sparks(Component parent, float size, int order = SortingOrders.Effect) => parent.Sparkles(size, size, 40).With(sparks =>
    {
        sparks.startColor = Color.Hex("ffc850");
        sparks.startSize = new FloatRange(10, 28);
        // One short burst is the rule here, and a caller that needs a steady stream switches loop
        // back on, as the trail of the wilds' flight does.
        sparks.playOnAwake = sparks.prewarm = sparks.loop = false;
        sparks.duration = 0.3f;
        sparks.SortingOrder = order;
    });

    /// <summary>Things that rise over the whole screen, once code plays them.</summary>
    internal static Particles Swarm(Component parent, string icon, float rate, float size, float speed, int order) => parent.Bubbles(1280, 720, rate).With(swarm =>
    {
        swarm.sprites = [Art.Icon(icon, 120)];
        swarm.playOnAwake = swarm.prewarm = false;
        swarm.startSize = new FloatRange(size * 0.6f, size);
        swarm.startSpeed = new FloatRange(speed * 0.7f, speed);
        // The lifetime follows from the speed: at full speed a piece covers 900 units, at the
        // slowest start 630. The lanterns' speed of 130 gives about 6.9 seconds, the blossoms' 500
        // gives 1.8.
        swarm.startLifetime = new FloatRange(900 / speed);
        swarm.SortingOrder = order;
    });

    /// <summary>
    /// A single white sprite as large as the whole grid is the panel's one target, so the reels
    /// darken together. The last two digits of the tint are its opacity, 0x70 of 0xff or about 44
    /// percent.
    /// </summary>
    internal static DimPanel Dim(Cabinet<SlotMachine1028> cabinet, string name) => cabinet.Item.Child<DimPanel>(name).With(dim => dim.targetList =
        [dim.Sprite(Art.White(), SortingOrders.Dim).Sized(cabinet.Layout.Cell.X * Sheet1028.Columns, cabinet.Layout.Cell.Y * Sheet1028.Rows).Tinted(Color.Hex("10031c70"))]);

    static void AddWilds(Cabinet<SlotMachine1028> cabinet)
    {
        SlotMachine1028 machine = cabinet.Machine;
        foreach (ReelGroup.ReelInfo info in machine.reelGroup.reelInfoList)
        {
            // A long wild's lowest cell draws it, also from two cells below the window.
            info.reel.subSymbolsLength = 4;
            // Taken from the reel's own default, so a change to that interval carries over at a
            // ratio of 1.3.
            info.stopIntervalExtra1 = info.stopIntervalDefault * 1.3f;
        }
        machine.longWilds = machine.reelGroup.Add<ReelConverter>();
        machine.longWilds.useVisualDelegate = true;
        // The ids go in as text, so the sheet's numbers are formatted here, while randomIds is
        // typed by hand and has to follow the sheet if its ids change. Index 0 is missing from
        // reelIndexes, which leaves that reel out of the conversion.
        machine.longWilds.converter = new()
        {
            convertType = ReelConverter.ConvertType.Long,
            longSymbolID = $"{Sheet1028.LongWild}",
            emptySymbolID = $"{Sheet1028.Empty}",
            reelIndexes = [1, 2, 3, 4],
            count = Sheet1028.Rows,
            randomIds = "6,7,8,9,10",
        };
        Symbol tall = cabinet.Symbol(Sheet1028.LongWild).WithoutLook(SymbolVisualType.Appear), empty = cabinet.Symbol(Sheet1028.Empty);
        Sprite dragon = Dragon1028.Draw(cabinet.Layout.Cell with { Y = cabinet.Layout.Cell.Y * Sheet1028.Rows });
        tall.Wears(dragon);
        // The lit copy sits one cell up because the lowest cell draws the wild: that is the middle
        // of a picture three cells high. The offset is fixed and does not follow Sheet1028.Rows.
        SpriteRenderer lit = tall.Sprite(dragon, SortingOrders.Symbol, "lit").At(0, cabinet.Layout.Cell.Y), flash = lit.Sprite(dragon, SortingOrders.Symbol + 1, "flash");
        flash.SharedMaterial = LightParts.Shining();
        // Both are clipped to the mask, since a long wild that is partly out of the window would
        // otherwise be drawn over the frame.
        lit.MaskInteraction = flash.MaskInteraction = MaskInteraction.VisibleInside;
        lit.Animate(new Clip("Flash", 0.6f).Fade(flash, 0.8f, 0));
        // The Stop look reuses the renderer under the child "Idle", so that child has to exist by
        // now; the lookup has no fallback.
        tall.Look(SymbolVisualType.Etc4, lit).Look(SymbolVisualType.Stop, tall.Transform.FindChild("Idle")!.GetComponent<SpriteRenderer>()!);
        // A bare transform serves as the spin look, so an empty cell draws nothing while the reel
        // turns.
        empty.Look(SymbolVisualType.Spin, empty.Child<Transform>("Spin"));

        foreach (int id in (ReadOnlySpan<int>)[Sheet1028.Scatter, Sheet1028.ScatterWild, Sheet1028.Expander])
        {
            cabinet.AddLooks(id, SymbolVisualType.Etc1, Pose.Appear);
            cabinet.AddLooks(id, SymbolVisualType.Etc3, Pose.Win);
        }
        // ScatterWild and Expander are in both lists and so get Etc1, Etc3 and Etc4. Etc2 differs
        // by symbol: the expander shakes, the plain wild glows.
        foreach (int id in (ReadOnlySpan<int>)[Sheet1028.Wild, Sheet1028.ScatterWild, Sheet1028.Expander])
            cabinet.AddLooks(id, SymbolVisualType.Etc4, Pose.Appear);
        cabinet.AddLooks(Sheet1028.Expander, SymbolVisualType.Etc2, Pose.Shake);
        cabinet.AddLooks(Sheet1028.Wild, SymbolVisualType.Etc2, Pose.Glow);

        machine.nudgeCurve = machine.expandMoveCurve = Curve.EaseInOut();
        // The duration is copied from the machine at this moment, so a later change of
        // nudgeDuration does not reach the spawner.
        machine.nudgeStartEffectSpawner = Spawner("nudge start", machine.nudgeDuration);
        machine.nudgeEndEffectSpawner = Spawner("nudge end", 0.7f);

        RectTransform sign = cabinet.Stages.Box("more wilds").At(0, cabinet.Layout.Center.Y).Hidden(), body = sign.Box("body");
        body.Rays(cabinet.Theme.Accent, 800);
        body.CoinFountain(24, 1000).At(0, -150).sprites = [Art.Icon(Ingot, 120)];
        body.Picture(ThemeArt.Plaque(cabinet.Theme), 560, 140).Title("MORE WILDS", 72);
        // The keys are in seconds: the sign overshoots to 1.1 at 0.25, rests at 1 from 0.4 to 1.75
        // and is gone at 2. The clip's length comes from the machine instead, so the two have to
        // be changed together.
        body.Animate(new Clip("Show", machine.addWilsAnimDuration).Along(body, AnimatedProperty.Scale, (0, 0), (0.25f, 1.1f), (0.4f, 1), (1.75f, 1), (2, 0)));
        machine.addWilsAnim = sign.SceneObject;

        ReelTemplateSpawner Spawner(string name, float seconds) => cabinet.Item.Child<ReelTemplateSpawner>(name).With(spawner =>
        {
            spawner.duration = seconds;
            // The height from the first reel's origin to the middle of the window, in world units;
            // Placing.Unit converts the layout's measure. One offset serves the spawner as a
            // whole, which relies on the reels standing at the same height.
            spawner.offsetPosition = new(0, cabinet.Layout.Center.Y * Placing.Unit - machine.reelGroup.reelInfoList[0].reel.Transform.Position.Y, 0);
            spawner.template = spawner.HeldLight(cabinet.Theme, cabinet.Layout.Cell with { Y = cabinet.Layout.Cell.Y * Sheet1028.Rows }).Hidden().SceneObject;
        });
    }

    static void AddAnticipation(Cabinet<SlotMachine1028> cabinet)
    {
        SlotMachine1028 machine = cabinet.Machine;
        cabinet.AddAnticipation(SymbolKinds.Link, cabinet.Sheet.Link!.Needed, false);
        // Scatters are watched for on the first three columns, and the last two are switched off.
        cabinet.AddAnticipation(SymbolKinds.Scatter, 3).enabledColumns = [true, true, true, false, false];
        ReelEffect effect = machine.GetComponentInChildren<ReelEffect>(true)!;
        effect.WithoutSound();
        // The handlers are bound by name, and nameof makes the compiler catch a renamed one.
        effect.onReelEffecAppear.BindValue(machine, nameof(machine.ReelEffectStarted));
        effect.onReelEffecDisappearDetail.BindValue(machine, nameof(machine.ReelEffectStopped));
        effect.Add<ReelEffectSymbolTrigger>().onSymbolAppeared.BindValue(machine, nameof(machine.OnSymbolAppearedHander));
        machine.dimScatter = Dim(cabinet, "scatter dim");
        machine.dimWaitLink = Dim(cabinet, "waiting dim");
        machine.dimLink = Dim(cabinet, "link dim");
    }

    /// <summary>A light that is pink in free spins and orange in the link.</summary>
    internal static Animator Lights(Component parent, float width, int order, float strength = 0.7f)
    {
        Transform lights = parent.Child<Transform>("lights");
        SpriteRenderer free = lights.Light(Art.Glow(), Color.Hex("ff6ab800"), width, order), link = lights.Light(Art.Glow(), Color.Hex("ff8a2a00"), width, order);
        // The link beats free spins: with both flags set, Unless keeps "Freed" out and the light
        // is orange. Both colours start with an opacity of 00, so nothing shows at rest and the
        // clips fade up to strength.
        return lights.AnimateFromRest(new Clip("Rest"), new Clip("Linked", 0.6f).Fade(link, 0, strength).While("Link"), new Clip("Freed", 0.6f).Fade(free, 0, strength).While("Free").Unless("Link"));
    }

    static void AddFestival(Cabinet<SlotMachine1028> cabinet)
    {
        SlotMachine1028 machine = cabinet.Machine;
        machine.bgAnimator = Lights(machine, 1500, SortingOrders.Background + 2, 0.5f);
        machine.machineAnimator = Lights(cabinet.Item, 560, SortingOrders.ReelGround + 1, 0.2f);
        machine.bgLinkPtcs = [Swarm(machine, Lantern, 5, 70, 130, SortingOrders.Background + 3)];
        // A single shower: emission stops after one second, and as a blossom lives 1.8 seconds the
        // screen is clear about 2.8 seconds after the start.
        machine.freeLeaf = Swarm(machine, "cherry-blossom", 50, 60, 500, SortingOrders.Effect).With(blossoms => blossoms.loop = false);
        machine.freeLeaf.duration = 1;
        machine.lanterns = [.. new[] { -1, 1 }.Select(side =>
        {
            // Glow and lantern hang below the hook, and it is the hook that turns, so they swing
            // like a pendulum instead of spinning on the spot.
            Transform parts = SceneObject.Blueprint("lantern").Transform, hook = parts.Child<Transform>("hook");
            SpriteRenderer glow = hook.Light(Art.Glow(), Color.Hex("ffa030"), 260, 0).At(0, -56);
            hook.Sprite(Art.Icon(Lantern, 110), 1).At(0, -52);
            return new Figure("lantern", parts).Moves(Swing("idle", 3, 4, 0.2f).Loops(), Swing("transition", 0.6f, 18, 1), Swing("link", 1.4f, 9, 0.8f).Loops())
                .PutInto(machine, SortingOrders.Frame + 4).At(side * 436, 110);

            // A swing starts and ends upright, so the looped ones repeat without a jump. "link"
            // reaches 9 degrees at 0.35 seconds, -9 at 1.05 and 0 at 1.4. The glow is held at one
            // strength throughout.
            Clip Swing(string name, float seconds, float angle, float light) =>
                new Clip(name, seconds).Fade(glow, light, light).Along(hook, AnimatedProperty.RotationZ, (0, 0), (seconds / 4, angle), (seconds * 0.75f, -angle), (seconds, 0));
        })];
        // Built in the order of machine.lanterns, so an index means the same side in both arrays.
        // The lantern's position is in world units, and dividing by Placing.Unit turns it back
        // into the measure that At takes. Height 50 lies on the lantern itself, which hangs about
        // 52 below its hook at 110.
        machine.lanternsPtcs = [.. machine.lanterns.Select(lantern =>
            machine.Sparkles(90, 120, 10).At(lantern.Transform.LocalPosition.X / Placing.Unit, 50).With(sparks => sparks.SortingOrder = SortingOrders.Frame + 8).SceneObject)];
    }
}
