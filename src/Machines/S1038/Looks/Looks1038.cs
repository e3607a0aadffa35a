/*
 * Describes the cabinet's theme and turns the standard cabinet into a stepped tower with windows
 * of different heights. Bundle hands the builder a cabinet whose parts are partly removed, then
 * calls the Add methods in order. AddPyramid comes first, because it makes the window in which the
 * statue is put, and AddWheels precedes AddHud, which uses its stage. WindowOf is the one source
 * of each reel's place and size, shared by ground, rims, dimming, tower and effects. Fireworks
 * makes the rockets for signal, wheels and popups.
 */
namespace Pelmora.Content.S1038;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1038;
using SlotGame.UI;

/// <summary>Liberty Lights: a stepped tower on the harbour at dusk, whose five reels rise to the statue in the middle.</summary>
public static partial class Looks1038
{
    const string Liberty = "statue-of-liberty";
    /// <summary>
    /// Width and height of one symbol cell, used by the layout and by WindowOf. Keep it above
    /// Bundle: static fields are initialised in textual order, so a layout function run at once
    /// would otherwise see a cell of zero size.
    /// </summary>
    static readonly Vector2 cell = new(132, 92);

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1038>(Sheet1038.Sheet, new Theme("Liberty Lights")
    {
        Scenery = Scenery.Harbour,
        Time = TimeOfDay.Dusk,
        Shape = CabinetShape.Wings,
        Frame = FrameStyle.Silver,
        Entrance = Entrance.Curtain,
        Ground = ReelGround.Stars,
        Letters = LetterSet.Jewels,
        Typeface = Typeface.Future,
        HasLargeSymbols = true,
        OwnScenery = Harbour1038.Paint,
        Mood = Mood.Heroic,
        Main = Color.Hex("1c3c9a"),
        Accent = Color.Hex("ff5a5a"),
        Seed = 38,
        Hero = Liberty,
        Without = Unasked.Anticipation | Unasked.Signal,
        Icons = new() { ["Statue"] = Liberty, ["Star"] = "glowing-star", ["Fireworks"] = "party-popper", ["Turn"] = "ferris-wheel:gold" },
        Stones = new() { ["Statue"] = Tone.Teal, ["Fireworks"] = Tone.Red, ["Turn"] = Tone.Gold },
    }, cabinet =>
    {
        SlotMachine1038 machine = cabinet.Machine;
        // The wheel's jackpots have popups of their own, and its wins no cells.
        machine.enabledJackpotGrade = -1;
        machine.paylineIgnoreType = SlotMachine.PaylineIgnoreType.Feature1;
        machine.scatterHitAnimationTime = 1.2f;
        machine.cloneInterval = 0.4f;
        // Long enough to see the statue win before a popup covers it.
        machine.bigwinHitDelayTime = 1.4f;
        cabinet.Logo.Hidden();
        // Removed because AddHud builds boards of its own. The search includes inactive objects,
        // and a cabinet without a JackpotHUD would fail here.
        machine.GetComponentInChildren<JackpotHUD>(true)!.SceneObject.DestroyNow();
        cabinet.Canvas.Picture(Art.Logo(cabinet.Theme with { Accent = Color.Hex("ffd24a") }, 400, 64)).At(0, 254).Floating(2);
        // The inner call runs first: it builds the windows and returns the middle one, which
        // becomes the statue's parent.
        AddStatue(cabinet, AddPyramid(cabinet));
        AddScatters(cabinet);
        AddSignal(cabinet);
        AddWheels(cabinet);
        AddHud(cabinet);
        AddPopups(cabinet);
    }, layout => layout with { Cell = cell, Center = new(0, -22) });

    /// <summary>The middle of what a reel shows, and its size. All reels stand on one line, so their unused rows lie below it.</summary>
    static (Vector2 Place, Vector2 Size) WindowOf(int reel)
    {
        // One unused row lowers the centre by 46, half a cell. A window that is one cell shorter
        // for it thus keeps its lower edge level with a full one, and the steps show at the top.
        int unused = SlotMachine1038.GetStartIndex(reel);
        return (new((reel - Sheet1038.MiddleReel) * cell.X, -unused * cell.Y / 2), cell with { Y = Sheet1038.Sheet.MainSet.RowsOf(reel) * cell.Y });
    }

    /// <returns>The inside of the middle reel's window.</returns>
    static Transform AddPyramid(Cabinet<SlotMachine1038> cabinet)
    {
        // The standard body and ground are rectangles behind the whole grid and would show beside
        // the steps. Later code must not use cabinet.Body again.
        cabinet.Body.SceneObject.DestroyNow();
        cabinet.Item.Transform.FindChild("ground")!.SceneObject.DestroyNow();
        cabinet.Item.Sprite(Tower(cabinet.Theme), SortingOrders.ReelGround - 2, "tower");
        cabinet.Item.Sprite(Quay(cabinet.Theme), SortingOrders.ReelGround - 3, "quay").At(0, -366);
        DimPanel dim = cabinet.Item.dimPanel!;
        // Fetched before the loop adds further renderers to the panel, and destroyed only after
        // it, since each pass copies its colour. One dim per window replaces it, so that the
        // darkening follows the steps.
        SpriteRenderer whole = dim.GetComponentInChildren<SpriteRenderer>(true)!;
        List<SpriteRenderer> dims = [];
        List<Transform> windows = [];
        foreach ((int i, ReelGroup.ReelInfo info) in cabinet.Machine.reelGroup.reelInfoList.Index())
        {
            (Vector2 place, Vector2 size) = WindowOf(i);
            cabinet.Item.Sprite(Art.ReelGround(cabinet.Theme, size), SortingOrders.ReelGround).At(place.X, place.Y);
            cabinet.AddRim(cabinet.Item, size - new Vector2(10, 4)).At(place.X, place.Y);
            dims.Add(dim.Sprite(Art.White(), SortingOrders.Dim).At(place.X, place.Y, size.X, size.Y).Tinted(whole.Color));
            windows.Add(ReelParts.Window(cabinet.Machine.reelGroup, place, size));
            // Each pass has just added one window, so windows[i] belongs to this reel.
            info.reel.Transform.SetParent(windows[i], false);
            // The window itself is already lowered by place.Y, so this lowers the reel a second
            // time: with one unused row the window sits 46 down and the reel 92, one whole cell.
            // That pushes the unused row below the window, where it can't be seen.
            info.reel.At(0, place.Y);
            info.stopIntervalExtra1 = i == 0 ? 3.4f : 0.5f;
        }
        whole.SceneObject.DestroyNow();
        dim.targetList = [.. dims];

        Transform lights = cabinet.Item.Child<Transform>("lights");
        lights.Animate(new Clip("Run", 1.5f).Chasing(lights.Bulbs(ListBulbs(), Color.Hex("ffe9a8"), SortingOrders.Frame + 1)));
        return windows[Sheet1038.MiddleReel];
    }

    /// <summary>Up the steps on both sides.</summary>
    static IEnumerable<Vector2> ListBulbs() =>
        from side in new[] { -1, 1 }
        from step in new (float X, float Y)[] { (2.5f, -2.3f), (2.5f, -1.75f), (2.5f, -1.2f), (2.5f, -0.65f), (2.5f, -0.1f), (2.5f, 0.5f), (2, 0.5f), (1.5f, 0.5f), (1.5f, 1), (1.5f, 1.5f), (1, 1.5f), (0.5f, 1.5f), (0.5f, 2) }
        select new Vector2(side * (step.X * cell.X + 19), step.Y * cell.Y + 19);

    /// <summary>
    /// Four silhouettes are painted over one another with shrinking margins, so each leaves a ring
    /// of the one before: 3 of edge, 6 of metal and 3 of accent around the wall. With five reels
    /// the widest is 5 × 132 + 2 × 42 = 744, which fits the 780 of the picture.
    /// </summary>
    static Sprite Tower(Theme theme) => Art.Draw(new Picture("liberty-tower", 780, 560, c =>
    {
        Shades metal = theme.Metal, wall = Shades.Of(Ink.Rgb(theme.Main));
        c.Translate(390, 280);
        Steps(42, Ink.Fill(metal.Edge));
        Steps(39, Ink.Down(-270, 270, metal.Shine, metal.Light, metal.Main, metal.Dark));
        Steps(33, Ink.Fill(Ink.Rgb(theme.Accent)));
        Steps(30, Ink.Down(-270, 270, wall.Main, wall.Dark));

        void Steps(float margin, SKPaint paint)
        {
            using SKPathBuilder outline = new();
            // The boxes overlap once grown by the margin. Gathered in one path they fill as a
            // single stepped shape, with one gradient running through it and no seams.
            for (int reel = 0; reel < Sheet1038.Sheet.MainSet.Columns; reel++)
            {
                (Vector2 place, Vector2 size) = WindowOf(reel);
                // The y is negated because the scene counts upwards and the picture downwards.
                outline.AddRoundRect(SKRect.Create(place.X - size.X / 2, -place.Y - size.Y / 2, size.X, size.Y).Grown(margin), 18, 18);
            }
            using SKPath path = outline.Detach();
            c.Draw(path, paint);
        }
    }));

    /// <summary>The steps below the tower, which only tall windows show.</summary>
    static Sprite Quay(Theme theme) => Art.Draw(new Picture("liberty-quay", 900, 200, c =>
    {
        const int Steps = 3;
        const float Width = 900, Height = 50;
        // Painted from the top step down, each over the one before. The boxes start at 2, 52 and
        // 102 with insets of 48, 32 and 16, and run on to 260, past the picture's height of 200,
        // so their lower edges never show.
        for (int step = 0; step < Steps; step++)
        {
            Shades stone = step == 1 ? Shades.Of(Ink.Rgb(theme.Main)) : theme.Metal;
            float inset = (Steps - step) * 16;
            SKRect box = new(inset, step * Height + 2, Width - inset, 260);
            c.Box(box, 6, Ink.Fill(stone.Edge));
            c.Box(box.Grown(-3), 4, Ink.Down(box.Top, box.Top + Height, stone.Light, stone.Main, stone.Dark));
        }
    }));

    static void AddScatters(Cabinet<SlotMachine1038> cabinet)
    {
        const int Scatter = Sheet1038.Scatter;
        SlotMachine1038 machine = cabinet.Machine;
        // A second sheet under the scatter's own id. Its name picks the icon and stone listed
        // under "Turn" in the theme, so Etc3 and Hit show a wheel while the symbol stays a
        // scatter.
        SymbolSheet turn = new(Scatter, "Turn", SymbolKinds.Bonus) { Text = "SPIN" };
        cabinet.AddLook(Scatter, SymbolVisualType.Etc1, Pose.Appear, seconds: 0.5f);
        cabinet.AddLook(Scatter, SymbolVisualType.Etc2, Pose.Glow, seconds: 0.4f);
        cabinet.AddLook(Scatter, SymbolVisualType.Etc3, Pose.Appear, seconds: 0.4f, shows: turn);
        cabinet.AddLook(Scatter, SymbolVisualType.Etc4, Pose.Appear, seconds: 0.4f);
        cabinet.AddLook(Scatter, SymbolVisualType.Hit, Pose.Win, seconds: 0.6f, shows: turn);

        // The first preset only counts the scatters; the machine shows the second itself.
        ReelEffectPreset counting = cabinet.AddAnticipation(SymbolKinds.Scatter, 3), shown = cabinet.AddAnticipation(SymbolKinds.None, int.MaxValue);
        counting.duration = 0;
        // One entry per reel; the second and fourth are left out.
        counting.enabledColumns = [true, false, true, false, true];
        ReelEffect effect = machine.reelEffect = machine.GetComponentInChildren<ReelEffect>(true)!;
        // The loop component gives way to a trigger that reports appearing symbols to the machine.
        // Methods are bound by name, and nameof makes the compiler notice when one is renamed.
        effect.GetComponent<ReelEffectSymbolLoop>()!.DestroyComponentNow();
        effect.WithoutSound();
        effect.Add<ReelEffectSymbolTrigger>().onSymbolAppeared.BindValue(machine, nameof(machine.ScatterSymbolAppear));
        effect.onReelEffecDisappearDetail.BindValue(machine, nameof(machine.OnReelEffectDisapperDetail));

        (Vector2 place, Vector2 size) = WindowOf(Sheet1038.Sheet.MainSet.Columns - 1);
        // Only the height comes from WindowOf; x stays 0, relative to the effect. The size is that
        // of the last reel, so the light fits a window as tall as that one.
        Transform light = effect.Child<Transform>("last reel").At(0, place.Y).Hidden();
        SpriteRenderer halo = light.Halo(SortingOrders.Frame + 3).Sized(size.X + 60, size.Y + 60).Tinted(Color.Hex("ffd24a"));
        SpriteRenderer wash = light.Sprite(Art.White(), SortingOrders.ReelGround + 2).Sized(size.X, size.Y).Tinted(cabinet.Theme.Accent);
        light.Sparkles(size.X, size.Y, 24).SortingOrder = SortingOrders.Frame + 4;
        light.Animate(new Clip("run").Beating(halo).Beating(wash, 0.7f).Loops(), new Clip("out").Fade(halo, 1, 0).Fade(wash, 0.5f, 0));
        shown.template = light.SceneObject;
    }

    /// <summary>Searchlights sweep the sky before a good result.</summary>
    static void AddSignal(Cabinet<SlotMachine1038> cabinet)
    {
        SlotMachine1038 machine = cabinet.Machine;
        Transform signal = machine.Child<Transform>("signal").Hidden();
        machine.signalObject = signal.SceneObject;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The beam is shifted by 390 from its pivot, so swaying the pivot sweeps it like a
            // lamp on the ground. The sides differ in pace, 1.1 on the left and 1.5 on the right,
            // and so do not move in step.
            signal.Child<Transform>("searchlight").At(side * 480, -330).Swaying(22, 1.3f + side * 0.2f)
                .Light(Art.Shaft(), Color.Hex(side < 0 ? "ff8a8a" : "9ac8ff"), 300, SortingOrders.Frame + 8).At(0, 390).Turned(180);
            // The left side fires every 0.75 seconds, the right every 1.05, for as long as the
            // signal is shown.
            Fireworks(signal, side * 470, 130, SortingOrders.Frame + 9, 0.9f + side * 0.15f);
        }
        machine.normalBGFX = machine.Sparkles(1200, 240, 5).At(0, 170).With(sparks => sparks.SortingOrder = SortingOrders.Background + 5).SceneObject;
    }

    /// <param name="every">Seconds from one rocket to the next; 0 for a single one that code sets off.</param>
    static Particles Fireworks(Component parent, float x, float y, int order, float every = 0)
    {
        Particles sparks = parent.Burst(46, 420, Art.Star(Tone.Red, 32), Art.Star(Tone.White, 32), Art.Star(Tone.Blue, 32), Art.Sparkle()).At(x, y);
        sparks.SortingOrder = order;
        sparks.shapeSize = new Vector3(10);
        sparks.gravity = new Vector3(0, -220, 0);
        sparks.startLifetime = new FloatRange(0.6f, 1);
        sparks.startSize = new FloatRange(18, 38);
        sparks.sizeOverLife = Curves.Through((0, 1), (0.6f, 1), (1, 0));
        // One number decides three things. With 0.7 the burst starts by itself and repeats every
        // 0.7 seconds; with 0 it waits for code to play it, runs once and lasts 1 second.
        sparks.playOnAwake = sparks.loop = every > 0;
        sparks.duration = every > 0 ? every : 1;
        return sparks;
    }
}
