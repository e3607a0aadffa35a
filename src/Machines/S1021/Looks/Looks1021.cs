/*
 * Builds the content bundle of the machine: a theme, a callback that fills the cabinet, and a
 * change of layout. The callback hands the symbol ids to the machine, gives symbols their extra
 * looks, and lets helpers add the night scene, the herd and the sounds. Much of this is stored in
 * public fields of the machine, whose routines later play it by visual type or clip name. Ids,
 * clip names and times therefore have to agree on both sides.
 */
namespace Pelmora.Content.S1021;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1021;

/// <summary>Golden Herd: a stampede crosses the prairie, and a totem of four animals stands beside the free spins.</summary>
public static partial class Looks1021
{
    const string Bull = "bison:bust", GoldenBull = "bison:bust:gold";

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1021>(Sheet1021.Sheet, new Theme("Golden Herd")
    {
        Scenery = Scenery.West,
        Time = TimeOfDay.Dusk,
        Shape = CabinetShape.Boulders,
        Frame = FrameStyle.Stone,
        Ground = ReelGround.Dark,
        Letters = LetterSet.Jewels,
        Typeface = Typeface.Regal,
        HasLargeSymbols = true,
        Mood = Mood.Heroic,
        Main = Color.Hex("a8481c"),
        Accent = Color.Hex("ffd86a"),
        Hero = "Buffalo",

        // The usual light would stay behind when the reels step aside.
        Without = Unasked.SecondLook,
        Icons = new() { ["Buffalo"] = Bull, ["Golden Buffalo"] = GoldenBull, ["Sunset"] = "sun", ["Gold Coin"] = "coin", ["Deer"] = "deer:bust" },
        Stones = new() { ["Sunset"] = Tone.Red, ["Gold Coin"] = Tone.Blue, ["Golden Buffalo"] = Tone.Gold },
    }, cabinet =>
    {
        SlotMachine1021 machine = cabinet.Machine;
        // The machine compares ids as text, so the sheet's numbers become strings here: Golden,
        // 14, becomes "14", which CellsOf looks for among the landed symbols.
        machine.goldenBuffaloSymbolID = $"{Sheet1021.Golden}";
        machine.buffaloSymbolID = $"{Sheet1021.Buffalo}";
        machine.subSymbolID = $"{Sheet1021.Filler}";
        // GoldenBuffaloEntrance shows this look on a golden buffalo before its trail sets off. The
        // buffalo's look under the same visual type is for cells that ChangeBuffaloSymbol has just
        // turned.
        cabinet.AddLook(Sheet1021.Golden, SymbolVisualType.Etc1, Pose.Win);
        cabinet.AddLook(Sheet1021.Buffalo, SymbolVisualType.Etc1, Pose.Appear);

        // The herd stands golden before the free spins. It pays nothing, so it doesn't look like what is collected.
        SymbolSheet buffalo = cabinet.Sheet.FindSymbol(Sheet1021.Buffalo)!;
        // The changed symbol is a copy, so the sheet's own golden buffalo keeps its kind.
        // FreeBuffaloIntro shows this look while the id stays that of the buffalo.
        cabinet.AddLook(Sheet1021.Buffalo, SymbolVisualType.Etc2, Pose.Appear, shows: cabinet.Sheet.FindSymbol(Sheet1021.Golden)! with { Kinds = buffalo.Kinds, Pays = buffalo.Pays });
        foreach (ReelGroup.ReelInfo info in machine.reelGroup.reelInfoList)
            info.stopIntervalExtra1 = info.stopIntervalDefault + 0.05f;
        machine.Child<ReelEffectSymbolTrigger>("scatter shake").onSymbolAppeared.Bind(machine, nameof(machine.ShakeScatterAppear));
        // ShowShop fades and locks this group as a whole, so whatever belongs to the shop has to
        // hang below it.
        machine.buyFeatureRoot = cabinet.Canvas.Box("shop").Add<CanvasGroup>();
        cabinet.AddShop(GoldenBull).Transform.SetParent(machine.buyFeatureRoot.Transform, false);
        cabinet.AddStartPopup<SlotGame.Popup.FreeSpinPopup>(SlotMachine.POPUP_NAME_FREE, "FREE SPINS", card => card.Caption.Content = "COLLECT GOLDEN BUFFALOS", Sheet1021.Golden);

        AddGauge(cabinet);
        AddAnnouncement(cabinet);
        AddEffects(cabinet);
        AddStampede(machine);
        AddNight(cabinet);
        AddSounds(cabinet);
        Transform group = cabinet.HangOnReelGroup();
        cabinet.Title.Hidden();
        group.Sprite(Art.Crest(cabinet.Theme, 500, 96), SortingOrders.Display, "name").At(0, 276).Floating(3);
        machine.cabinetLeftAnimation = Eagle().PutInto(group, SortingOrders.Frame + 4).At(-325, 255);
    }, layout => layout with { Cell = new(124, 102), Center = new(0, -44) });

    /// <summary>It sits on the cabinet's corner, and is startled when that comes down.</summary>
    static Figure Eagle()
    {
        Transform parts = SceneObject.Blueprint("eagle").Transform;
        SpriteRenderer bird = parts.Sprite(Art.Icon("eagle:flip", 120), 0, "bird");
        // Idle starts and ends at angle 0, so its loop has no jump. Intro lasts 1 second, as long
        // as cabinetIntroTime, after which CabinetLeftPannelControll goes back to Idle.
        return new Figure("eagle", parts).Moves(
            new Clip(SlotMachine1021.Idle, 3).Along(bird, AnimatedProperty.RotationZ, (0, 0), (1, 5), (2, -4), (3, 0)).Loops(),
            new Clip(SlotMachine1021.Intro, 1).Along(bird, AnimatedProperty.PositionY, (0, 0), (0.3f, 0.5f), (0.7f, 0.35f), (1, 0)).Pulse(bird, 1.35f));
    }

    static void AddNight(Cabinet<SlotMachine1021> cabinet)
    {
        Sprite prairie = Art.Background(cabinet.Theme.InFeature, cabinet.Layout.Screen.X, cabinet.Layout.Screen.Y);
        cabinet.RegularParts.Add(cabinet.Background.SceneObject);
        cabinet.FeatureParts.Add(cabinet.Machine.Sprite(prairie, SortingOrders.Background, "night").Add<Backdrop>().Hidden().SceneObject);
        cabinet.FeatureParts.Add(cabinet.AddFeatureGround(cabinet.Item).Hidden().SceneObject);
        Cards cards = new(cabinet.Theme.InFeature, false, cabinet.Sheet);
        cabinet.AddPopup(cards.ExtraSpins(SlotMachine.POPUP_NAME_EXTRA).CameUnasked());
        cabinet.AddPopup(cards.Result<SlotGame.Popup.ResultWinPopup>(SlotMachine.POPUP_NAME_RESULT_WIN, "TOTAL WIN").CameUnasked());
    }

    static void AddStampede(SlotMachine1021 machine)
    {
        const int Animals = 16, Leaps = 16;
        // The last animal starts at 3.3 - 1.7 = 1.6 and is across at 3.3. FreeBuffaloIntro hides
        // the herd after about 0.7 + 2.2 + 0.35 = 3.25 seconds, when that animal is nearly at the
        // edge, so these times have to change together.
        const float Seconds = 3.3f, Crossing = 1.7f, Edge = 9.5f;
        Transform parts = SceneObject.Blueprint("herd").Transform;
        Clip run = new(SlotMachine1021.Intro, Seconds);
        for (int i = 0; i < Animals; i++)
        {
            // Three lanes, the nearest the largest; a golden bull closes the herd.
            int lane = i == Animals - 1 ? 2 : i % 3;
            // Starts are spread evenly: animal 0 sets off at 0, animal 15 at 1.6. Lanes 0, 1 and 2
            // run at -0.2, -0.7 and -1.2.
            float start = (Seconds - Crossing) * i / (Animals - 1), ground = -0.2f - 0.5f * lane;
            // Animals 0, 5, 10 and 15 are golden. The last is among them because 15 divides by 5;
            // another number of animals may lose that.
            SpriteRenderer bison = parts.Sprite(Art.Icon(i % 5 == 0 ? "bison:gold" : "bison", 190 + 70 * lane), lane, $"bison {i}").At(Edge / Placing.Unit, 0);
            // Adding i to the leap makes neighbours bounce in turn: the height changes between 0
            // and 0.28 above the lane, the tilt between 6 and -6. The keys are built at once,
            // while i still has this animal's value.
            run.Move(bison, Vector2.Zero, new Vector2(-2 * Edge / Placing.Unit, 0), Ease.Linear, start, start + Crossing)
                .Along(bison, AnimatedProperty.PositionY, [.. Enumerable.Range(0, Leaps).Select(leap => (Seconds * leap / Leaps, ground + (leap + i) % 2 * 0.28f))])
                .Along(bison, AnimatedProperty.RotationZ, [.. Enumerable.Range(0, Leaps).Select(leap => (Seconds * leap / Leaps, (leap + i) % 2 * -12 + 6f))]);
        }
        Transform stampede = machine.Child<Transform>("stampede").Hidden();
        machine.freeBuffaloIntro = stampede.SceneObject;
        machine.freeBuffaloSkeleton = new Figure("herd", parts).Moves(run).PutInto(stampede, SortingOrders.ReelGround - 10);
        Particles dust = stampede.Bubbles(1300, 300, 14).At(0, -240);
        dust.sprites = [Art.Cloud()];
        dust.prewarm = false;
        dust.startColor = dust.otherStartColor = Color.Hex("f0b878");
        dust.startSize = new FloatRange(110, 190);
        dust.startLifetime = new FloatRange(0.7f, 1.1f);
        dust.SortingOrder = SortingOrders.ReelGround - 6;
        Transform plants = machine.Child<Transform>("plants");
        plants.Add<BottomAnchor>();
        // ShakeAll moves each of these transforms, so the plants are listed one by one. The herd's
        // clip moves the animals below the stampede, not the stampede itself, so running and
        // shaking don't disturb each other.
        machine.bgObjectlist = [Plant("cactus", -590, -170, 170), Plant("rock", -500, -245, 110), Plant("cactus:flip", 570, -90, 200), stampede];

        Transform Plant(string icon, float x, float y, float size) => plants.Sprite(Art.Icon(icon, size), SortingOrders.Background + 5).At(x, y).Transform;
    }

    static void AddSounds(Cabinet<SlotMachine1021> cabinet)
    {
        SlotMachine1021 machine = cabinet.Machine;
        MachineMusic music = machine.Child<MachineMusic>("music");
        music.regular = machine.regularBGM = machine.MachineMusic(Sounds.Music(cabinet.Theme));
        music.free = machine.MachineMusic(Sounds.Music(cabinet.Theme, Arrangement.Feature));
        machine.free_intro1_sound = machine.Sound(Sounds.Lightning).With(sound => sound.pitch = 0.55f);
        // It is started with the fall and delayed by the fall's length, so the slam comes as the
        // reels land. The time is read here once; a later change of freeReelMoveDownTime wouldn't
        // reach the sound.
        machine.free_intro2_sound = machine.Sound(Sounds.Slam).With(sound => sound.delay = machine.freeReelMoveDownTime);
        // The sounds count reels from 1, the array from 0; FreeBuffaloIntro picks from it by
        // info.index, so each reel needs its entry.
        machine.free_intro3_sound = [.. Enumerable.Range(1, cabinet.Sheet.MainSet.Columns).Select(reel => machine.Sound(Sounds.ScatterLand(reel)))];
        machine.free_intro4_sound = machine.Sound(Sounds.Whoosh);
        machine.free_h1g_fire_sound = machine.Sound(Sounds.Fly);
        machine.free_buffalorized_sound = machine.Sound(Sounds.LevelUp);
        machine.free_buffalo_change_sound = machine.Sound(Sounds.Magic);
        machine.buffalo_win_sound = machine.Sound(Sounds.Boom).With(sound => sound.pitch = 0.7f);

        // A hoof beat under each reel's own stop, timed from the moment at which the reel begins to slow down.
        machine.spinStopSound = machine.Sound(Sounds.Slam).With(sound => sound.volume = 0.25f);
        ReelStateConditionTrigger slowing = machine.Child<ReelStateConditionTrigger>("hooves");
        slowing.slotMachine = machine;
        slowing.reelGroup = machine.reelGroup;
        slowing.targetReelState = ReelState.Spin;
        // Each reel gets a condition of its own. The wait from there to the beat is the sound's
        // delay, which the machine sets to 0.35 for regular and 0.4 for free spins.
        slowing.conditions = [.. machine.reelGroup.reelInfoList.Select((_, reel) => new ReelStateConditionTrigger.ReelCondition { reelIndex = reel })];
        slowing.OnReelStateMatched.Bind(machine.spinStopSound, nameof(machine.spinStopSound.Play));
    }
}
