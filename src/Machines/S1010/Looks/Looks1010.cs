/*
 * Puts the machine's content together from its sheet, a theme, a build step and a layout. The
 * build step fills in the machine's own fields and calls the Add methods, each of which builds one
 * group of objects and hands it to the machine or to one of its components. Their order matters:
 * the clock needs goldenTime, the flights need the clock, and the banner reads
 * goldenStartDuration. Clips and parameters are tied by strings, such as "In", which have to match
 * those the components use.
 */
namespace Pelmora.Content.S1010;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1010;
using static Pelmora.Content.S1010.Art1010;

/// <summary>Golden Hour Owl: watches fly to a tall clock, and in its golden minutes a light runs on rails over the reels.</summary>
public static class Looks1010
{
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1010>(Sheet1010.Sheet, new Theme("Golden Hour Owl")
    {
        Scenery = Scenery.Village,
        Time = TimeOfDay.Dusk,
        Shape = CabinetShape.Towers,
        Frame = FrameStyle.Brass,
        Ground = ReelGround.Velvet,
        Typeface = Typeface.Script,
        Letters = LetterSet.Gilded,
        Weather = Weather.Fireflies,
        Mood = Mood.Mysterious,
        Main = Color.Hex("5a3a8e"),
        Accent = Gold,
        Seed = 10,
        Hero = "owl + mantelpiece-clock:gold@right",
        OwnScenery = Town1010.Paint,
        FeatureTint = Color.Clear,
        Without = Unasked.ScatterSounds,
        Icons = new()
        {
            ["Clockmaker"] = "old-man-medium-light-skin-tone + top-hat@hat",
            ["Cat"] = "cat-face",
            ["Hourglass"] = "hourglass-not-done",
            ["Candle"] = "candle",
            ["Key"] = "old-key:gold",
            ["Owl"] = "owl",
            ["Watch"] = Watch,
            ["Bell"] = "bell",
        },
    }, cabinet =>
    {
        SlotMachine1010 machine = cabinet.Machine;
        machine.goldenTime = machine.Child<GoldenTime1010>("time");
        // Comes after goldenTime, which the clock takes over while it is built, and before
        // AddFlights, which aims at the clock.
        machine.clock = Clock1010.Add(cabinet);
        // AddBanner makes both banner clips this long, so it must be set before that call.
        machine.goldenStartDuration = 1.8f;
        (machine.jackpotDelayTime, machine.jackpotHitDelayTime) = (0.3f, 1.7f);
        cabinet.AddLook(Sheet1010.Scatter, SymbolVisualType.Etc1, Pose.Appear);
        cabinet.AddLook(Sheet1010.Wild, SymbolVisualType.Wild, Pose.Appear);

        machine.reelEffect = machine.GetComponentInChildren<ReelEffect>(true)!;
        machine.jackpotID = $"{Sheet1010.Bell}";
        machine.scatterID = $"{Sheet1010.Scatter}";
        machine.Add<ReelEffectSymbolTrigger>().onSymbolAppeared.BindValue(machine, nameof(machine.OnReelEffectSymbolTrigger));

        // The better the time, the longer each reel is awaited.
        foreach (ReelGroup.ReelInfo info in machine.reelGroup.reelInfoList)
        {
            // Added to each reel's own default, so differences between the reels remain.
            info.stopIntervalExtra1 = info.stopIntervalDefault + 0.05f;
            info.stopIntervalExtra2 = info.stopIntervalDefault + 0.1f;
        }
        AddNameBoard(cabinet);
        AddReelLight(cabinet);
        AddGoldenWorld(cabinet);
        AddFlights(machine);
        AddBanner(cabinet);
        AddPeal(cabinet);

        // Over the reels it would cover a jackpot; the clock rests in free spins, and has room for it.
        cabinet.Canvas.GetComponentInChildren<FreeSpinSign>(true)!.At(Clock1010.X, -190).Scaled(0.76f).Transform.SetAsLastSibling();
    }, layout => layout with { Cell = new(126, 120), Center = new(-104, -50) });

    /// <summary>Before the battlements alone, the name would be hard to read.</summary>
    static void AddNameBoard(Cabinet<SlotMachine1010> cabinet)
    {
        Vector2 place = cabinet.Title.RectTransform.AnchoredPosition;
        // As first sibling the plaque is drawn before the rest of its box and stays behind it.
        cabinet.BoxTitle(cabinet.Canvas).Picture(ThemeArt.Plaque(cabinet.Theme), 400, 76).At(place.X, place.Y).Transform.SetAsFirstSibling();
    }

    static void AddReelLight(Cabinet<SlotMachine1010> cabinet)
    {
        // Puts rails and halo above winning symbols; the stars go one higher still.
        const int Order = SortingOrders.WinningSymbol + 6;
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        float width = cabinet.Layout.Cell.X;
        GoldenReelEffect1010 effect = cabinet.Machine.goldenReelEffect = cabinet.Machine.reelGroup.Child<GoldenReelEffect1010>("golden light");
        // The rails stay fixed to the reel group, while the car is the container that the effect
        // moves. Marks, light and stars are its children and travel along.
        Transform rails = effect.Child<Transform>("rails").Hidden(), car = effect.container = effect.Child<Transform>("car"), marks = car.Child<Transform>("marks").Hidden();
        rails.Sprite(GoldenGround(cabinet.Sheet.MainSet.Columns, window), SortingOrders.ReelGround + 2, "ground");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            rails.Sprite(Art.White(), Order, "rail").At(0, side * (window.Y / 2 - 3), window.X, 6).Tinted(Gold).Twinkling(0.6f, 0.8f);
            marks.Sprite(Art.Icon("sun", 48), SortingOrders.Frame + 3).At(0, side * (window.Y / 2 + 11)).Turning(side * 8);
        }
        // Rails and marks show while the bool "In" is true, which the effect's In and Out methods
        // set.
        effect.animatorTomBottom = effect.AnimateFromRest(new Clip("Out"), new Clip("Shown", 0.4f).Show(rails).Show(marks).Scale(marks, 1.2f, 1).While("In"));

        // The effect activates and deactivates the light, and the clips scale the beam below it.
        // Both dresses hang from the beam, so the same two clips serve either colour.
        Transform light = car.Child<Transform>("light"), beam = light.Child<Transform>("beam");
        // The tinted sheet lies two orders above the golden ground and has the size of the reel.
        // The halo lies at the higher order and reaches 38 beyond the reel at each side and 35
        // above and below.
        SceneObject Dress(Color color)
        {
            Transform dress = beam.Child<Transform>("dress");
            dress.Sprite(Art.White(), SortingOrders.ReelGround + 4).Sized(width, window.Y).Tinted(color);
            dress.Halo(Order).Sized(width + 76, window.Y + 70).Tinted(color).Twinkling(0.6f, 0.4f);
            return dress.SceneObject;
        }
        effect.goldenEffect = Dress(Gold);
        effect.superGoldenEffect = Dress(Rose);
        // The clip lengths are the times the effect's routines wait, so both change together. With
        // a stopDuration of 1 the beam keeps its full width until 0.75 and is gone at 1. On entry
        // it overshoots to 1.1 at 0.2 and settles at 0.3; an effectDuration of 0.2 or less would
        // put these keys out of order.
        effect.animatorLight = light.Animate(
            new Clip("Gone", effect.stopDuration).Along(beam, AnimatedProperty.ScaleX, (0, 1), (effect.stopDuration - 0.25f, 1), (effect.stopDuration, 0)),
            new Clip("In", effect.effectDuration).Along(beam, AnimatedProperty.ScaleX, (0, 0), (0.2f, 1.1f), (effect.effectDuration, 1)));
        // "In" names both a clip and a bool, so the list is emptied before the next line ties the
        // name to the way out. No transition leads in, because LightInRoutine plays the clip
        // directly.
        effect.animatorLight.Controller!.parameters.Clear();
        effect.animatorLight.Leads("In", "Gone", "In", false);

        // Zero seconds means an endless loop, with the duration held at 0.1; any other value plays
        // once for that time. World space lets the stars stay behind while the car moves on, which
        // draws the trail. They wait for the effect's routines to play them.
        Particles Stars(float x, float rate, float seconds) => car.Sparkles(width * 0.7f, window.Y, rate).At(x, 0).With(stars =>
        {
            stars.playOnAwake = false;
            stars.useWorldSpace = true;
            stars.loop = seconds == 0;
            stars.duration = Math.Max(seconds, 0.1f);
            stars.SortingOrder = Order + 1;
        });
        // Each trail starts at the edge that faces away from the journey: the right one when the
        // light moves left, and the other way round.
        effect.moveLeftParticles = [Stars(width / 2, 90, effect.moveDuration)];
        effect.moveRightParticles = [Stars(-width / 2, 90, effect.moveDuration)];
        effect.lightParticles = [Stars(0, 26, 0)];
        effect.shotParticles = [Stars(0, 220, 0.15f)];
        effect.goldenSFX = effect.Sound(Sounds.Magic);
        effect.superGoldenSFX = effect.Sound(Sounds.LevelUp);
    }

    /// <summary>It lies on the scenery of the day, and gives way to the night with it.</summary>
    static void AddGoldenWorld(Cabinet<SlotMachine1010> cabinet)
    {
        const float Dawn = 0.8f;
        Vector2 screen = cabinet.Layout.Screen;
        // The cabinet's own theme painted again by day, one order above the evening, so that
        // fading it in turns the scene golden.
        SpriteRenderer world = cabinet.Background.Sprite(Art.Background(cabinet.Theme with { Time = TimeOfDay.Day }, screen.X, screen.Y), SortingOrders.Background + 1, "golden hour");
        // Hidden at first; the clip "Golden" below shows it, fades it in over 0.8 seconds and
        // takes the evening away in the last hundredth.
        world.Hidden();

        // Once it is covered, the evening needn't be drawn.
        cabinet.Machine.worldAnim = cabinet.Background.AnimateFromRest(new Clip("Evening"), new Clip("Golden", Dawn).Show(world).Fade(world, 0, 1)
            .Along(cabinet.Background, AnimatedProperty.Alpha, (0, 1), (Dawn - 0.01f, 1), (Dawn, 0)).While("isGolden"));
        cabinet.Machine.worldAnim.keepsState = true;
    }

    static void AddFlights(SlotMachine1010 machine)
    {
        ScatterTimeEffect1010 effect = machine.scatterEffect = machine.Child<ScatterTimeEffect1010>("scatter flights");
        effect.poolRoot = effect.Child<Transform>("idle").SceneObject;
        effect.burstRoot = effect.Child<Transform>("sparks");
        // Requires the clock to have been built already.
        effect.destination = machine.clock.Transform;
        effect.collectSFX = effect.Sound(Sounds.Fly);

        // Hidden since it serves only as a template, like the spark below.
        FlyingScatter1010 watch = effect.flyingTemplate = effect.Child<FlyingScatter1010>("watch").Hidden();
        watch.curve = watch.Add<CurveMovement>();
        watch.scatterSprite = watch.Sprite(Art.Icon(Watch, 100), SortingOrders.Effect + 2);
        watch.scatterTransform = watch.scatterSprite.Transform;
        watch.ptc = watch.Sparkles(40, 40, 36);
        // In world space the sparkles stay where they were shed, so with a lifetime of 0.4 they
        // mark the last 0.4 seconds of the flight.
        watch.ptc.useWorldSpace = true;
        watch.ptc.startLifetime = 0.4f;
        watch.ptc.SortingOrder = SortingOrders.Effect;
        watch.ptc.playOnAwake = false;
        watch.initScale = 1;
        watch.endScale = 0.5f;
        watch.disappearColor = Color.Clear;

        BurstScatter1010 spark = effect.burstTemplate = effect.Child<BurstScatter1010>("spark").Hidden();
        spark.curve = spark.Add<CurveMovement>();
        spark.Sprite(Art.Star(Tone.Gold, 26), SortingOrders.Effect + 1);
        spark.trail = spark.Streak(16);
        // Each gradient ends in its own colour at alpha 0, so the tail thins out without a change
        // of hue.
        spark.trailColors = [.. new[] { Gold, Rose, Color.Hex("7de8ff") }.Select(color => new Gradient(color, color.WithAlpha(0)))];
    }

    static void AddBanner(Cabinet<SlotMachine1010> cabinet)
    {
        SlotMachine1010 machine = cabinet.Machine;
        float end = machine.goldenStartDuration;
        RectTransform root = cabinet.Stages.Box("banner").At(cabinet.Layout.Center.X, cabinet.Layout.Center.Y);
        // The trigger names both the box and its clip. With an end of 1.8 the sign springs to 1.12
        // at 0.2, settles to 1 at 0.32, creeps to 1.03 by 1.6 and shrinks to nothing at 1.8. The
        // keys keep their order only while end is above 0.52.
        Clip Banner(string trigger, string title, string promise, Color color)
        {
            RectTransform sign = root.Box(trigger).Hidden();
            sign.Rays(color, 560);
            sign.Picture(ThemeArt.Plaque(cabinet.Theme), 640, 200);
            sign.Picture(Art.Icon("owl:gold", 130)).At(0, 140);
            sign.Word(title, color, 72, 560).At(0, 22);
            sign.Label(promise, 30).At(0, -50, 560, 38);
            return new Clip(trigger, end).During(sign, 0, end - 0.02f).Along(sign, AnimatedProperty.Scale, (0, 0), (0.2f, 1.12f), (0.32f, 1), (end - 0.2f, 1.03f), (end, 0));
        }
        // "Idle" is empty and both signs start hidden, so nothing shows at rest.
        machine.goldenTextAnim = root.AnimateFromRest(
            new Clip("Idle"), Banner("golden", "GOLDEN TIME", "THE LIGHT TURNS REELS WILD", Gold), Banner("supergolden", "SUPER GOLDEN TIME", "EVEN MORE WILD REELS", Rose));
        machine.golden1TextSFX = machine.Sound(Sounds.LevelUp);
        machine.superGoldenTextSFX = machine.Sound(Sounds.FreeSpinsStart);
    }

    /// <summary>Two bells swing beside the jackpots.</summary>
    static void AddPeal(Cabinet<SlotMachine1010> cabinet)
    {
        RectTransform peal = cabinet.Canvas.Box("peal").At(cabinet.Layout.Center.X, cabinet.Top + 16);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            peal.Picture(Art.Icon("bell", 76)).At(side * 270, 24).Swaying(28, 0.6f);
        peal.Sparkles(640, 110, 20);
        // The whole box is handed over, so the machine holds bells and sparkles as one object.
        cabinet.Machine.jackpotAnim = peal.SceneObject;
        // The position of a plate is taken as its grade, so the plates must stand in the order of
        // the sheet's jackpots and not outnumber them.
        foreach ((int grade, Image plate) in cabinet.JackpotPlates.Index())
        {
            plate.Label($"{cabinet.Sheet.Jackpots[grade].Symbols}", 20).At(46, 14);
            plate.Picture(Art.Icon("bell", 24)).At(66, 15);
        }
    }
}
