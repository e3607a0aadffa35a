/*
 * Describes how the cabinet looks and sounds: the bundle holds the theme, the layout and a
 * callback that fits out the machine. The callback places the title, then calls one method for
 * each group of looks, and these give the machine its animators, sounds and lists. AddPot returns
 * the pot's mouth, which AddFlames aims at, so the pot is built first. Clip and trigger names are
 * shared with the machine's code, and the symbol names in the theme have to match those in the
 * sheet.
 */
namespace Pelmora.Content.S1056;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1056;
using SlotGame.Sound;
using static Pelmora.Contract.Sheet1056;

/// <summary>Sizzling Peppers: a brass stove on a volcano, with a pot of chilies on top.</summary>
public static partial class Looks1056
{
    const float LeftX = -342, RightX = 416;

    static readonly Color fire = Color.Hex("ff7a1a"), blueFire = Color.Hex("1a6aff");

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1056>(Sheet, new Theme("Sizzling Peppers")
    {
        Scenery = Scenery.Volcano,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Drums,
        Frame = FrameStyle.Brass,
        Mood = Mood.Funky,
        Typeface = Typeface.Comic,
        Plate = PlateShape.None,
        Wild = Badge.Burst,
        Main = Color.Hex("c8280c"),
        Accent = Color.Hex("ffc82a"),
        Hero = "hot-pepper + fire@behind",
        Icons = new()
        {
            ["Green Chili"] = "hot-pepper:jade",
            ["Yellow Chili"] = "hot-pepper:gold",
            ["Purple Chili"] = "hot-pepper:amethyst",
            ["Red Pepper"] = "hot-pepper",
            ["Hot Pepper"] = "hot-pepper + fire:sapphire@behind",
        },
        Stones = new() { ["Green Chili"] = Tone.Green, ["Yellow Chili"] = Tone.Teal, ["Purple Chili"] = Tone.Purple, ["Red Pepper"] = Tone.Gold, ["Hot Pepper"] = Tone.Blue },
    }, cabinet =>
    {
        SlotMachine1056 machine = cabinet.Machine;
        // The bar keeps the place that the game gives it, which follows the shape of the window.
        machine.LeaveOut(nameof(machine.bottomUI));
        machine.jackpotHitDelayTime = 1.5f;
        machine.jackpotDelayTime = 0.5f;
        machine.reelGroup.reelInfoList[0].stopIntervalExtra1 = 1;
        // Between the cabinet and the banners, on a board of its own: neither moon nor embers shine through the letters.
        float height = cabinet.Title.RectTransform.AnchoredPosition.Y;
        cabinet.BoxTitle(cabinet.Canvas.Picture(ThemeArt.Plaque(cabinet.Theme), 216, 122).At(364, 164)).At(0, -height);
        cabinet.Title.At(0, height, 184, 92).Sprite = Art.Logo(cabinet.Theme, 184, 92);
        AddSymbolLooks(cabinet);
        AddSounds(machine, cabinet.Theme);
        AddAnticipation(cabinet);
        AddFlames(cabinet, AddPot(cabinet));
        AddLights(cabinet);
        AddJackpots(cabinet);
        AddRules(cabinet);
        AddTopScreen(cabinet);
        AddJackpotPopup(cabinet);
    }, layout => layout with { Cell = new(124, 108), Center = new(0, -76) });

    static void AddSymbolLooks(Cabinet<SlotMachine1056> cabinet)
    {
        // The peppers and the burning chilies count as wilds too, since a burning copy keeps the
        // kind of its plain symbol.
        SymbolSheet[] wilds = [.. Sheet.Symbols.Where(symbol => symbol.Is(SymbolKinds.Wild))];
        cabinet.Machine.wildSymbolIDList = [.. wilds.Select(wild => wild.Key)];
        foreach (SymbolSheet wild in wilds)
        {
            // The machine itself says which of them flare up.
            cabinet.Symbol(wild.Id).WithoutLook(SymbolVisualType.Appear);
            cabinet.AddLook(wild.Id, SymbolVisualType.Etc2, Pose.Appear, seconds: 0.5f);
        }
        cabinet.AddLook(HotPepper, SymbolVisualType.Etc1, Pose.Appear, shows: Sheet.FindSymbol(Pepper));
        cabinet.AddLook(HotPepper, SymbolVisualType.Etc3, Pose.Still, shows: Sheet.FindSymbol(Pepper));
        // Numbers above 30 belong to the burning copies, so 41 gets a flame and 11 doesn't. Etc1
        // is the glow that the machine switches on when the flame leaves.
        foreach (SymbolSheet burning in Sheet.Symbols.Where(symbol => symbol.Id > Burning))
        {
            cabinet.AddLook(burning.Id, SymbolVisualType.Etc1, Pose.Glow);
            // The flame sits at (38, 27) from the middle of the cell, the same offset from which
            // AddFlames starts the flight. It is drawn only inside the mask, so it doesn't stick
            // out of the window as the reels turn.
            cabinet.Symbol(burning.Id).Sprite(Art.Icon("fire", 50), SortingOrders.WinningSymbol + 6, "flame").At(38, 27).Breathing(0.1f, 0.6f).MaskInteraction = MaskInteraction.VisibleInside;
        }
    }

    static void AddSounds(SlotMachine1056 machine, Theme theme)
    {
        machine.AddFreeJingles();
        machine.spinSFXList = [machine.Sound(Sounds.Whoosh), machine.Sound(Sounds.Flip)];
        machine.mode5xSpinSFXList = [machine.Sound(Sounds.Fly), machine.Sound(Sounds.Magic)];
        machine.mode5xBGM = machine.MachineMusic(Sounds.Music(theme, Arrangement.Feature));
        machine.baseFlameGetSFX = machine.Sound(Sounds.Collect);
        machine.basePotUpgradeSFX = machine.Sound(Sounds.LevelUp);
        machine.baseReelBackSFX = machine.Sound(Sounds.Transition);
        (machine.baseWildNormalSFX, machine.baseWildNormal3SFX, machine.baseWildNormal5SFX) = Wilds(1);
        (machine.respinWildNormalSFX, machine.respinWildNormal3SFX, machine.respinWildNormal5SFX) = Wilds(1.12f);
        (machine.mode5xWildNormalSFX, machine.mode5xWildNormal3SFX, machine.mode5xWildNormal5SFX) = Wilds(1.26f);

        (SoundPlayer, SoundPlayer, SoundPlayer) Wilds(float pitch) => (Wild(pitch), Wild(pitch * 1.26f), Wild(pitch * 1.5f));

        // Within this method, Wild means this function and not the number from the sheet. The
        // pitch rises with the multiplier and the mode: 1 for a plain chili in the base game, 1.26
        // * 1.5 = 1.89 for an X5 chili in the X5 mode.
        SoundPlayer Wild(float pitch) => machine.Sound(Sounds.WildLand).With(sound => sound.pitch = pitch);
    }

    static void AddAnticipation(Cabinet<SlotMachine1056> cabinet)
    {
        SlotMachine1056 machine = cabinet.Machine;
        // A burning chili has a number of its own, so both forms are listed: 11 and 41, 13 and 43,
        // 15 and 45.
        int[] chilies = [Wild, Wild3, Wild5, Wild + Burning, Wild3 + Burning, Wild5 + Burning];
        cabinet.AddLineAnticipation(1.6f, [Pepper, .. chilies]);
        // This effect, for the hot pepper, is the one handed to the machine. The machine also
        // plays its sound, so its own is taken off and the two events are bound instead.
        machine.reelEffect = cabinet.AddLineAnticipation(2.4f, [HotPepper, .. chilies]);
        machine.reelEffect.WithoutSound();
        machine.reelEffect.onReelEffecAppear.Bind(machine, nameof(machine.PlayReelEffectSound));
        machine.reelEffect.onReelEffecDisappear.Bind(machine, nameof(machine.StopReelEffectSound));
    }

    /// <returns>Where its opening is on the screen.</returns>
    static Vector2 AddPot(Cabinet<SlotMachine1056> cabinet)
    {
        const int Order = SortingOrders.Display - 20;
        const string Choose = "Choose";
        Transform stove = cabinet.Machine.Child<Transform>("stove").At(0, 168);
        PotLook pot = new(stove, PotArt.Cauldron(Color.Hex("4a3a3a"), "hot-pepper"), fire, "hot-pepper");
        pot.Root.Scaled(0.66f);
        SpriteRenderer aura = stove.Light(Art.Rays(), fire, 340, Order - 2).Turning(8).Hidden(), hotAura = stove.Light(Art.Rays(), blueFire, 340, Order - 2).Turning(5).Hidden();
        SpriteRenderer five = stove.Sprite(Art.Logo(cabinet.Theme with { Name = "X5" }, 110, 70), Order + 8, "five").At(0, -14).Hidden();
        // Only the flames on top are lit and put out, while the dark ones stay. There have to be
        // at least TopStep burners, as the last step takes the first four.
        SpriteRenderer[] burners = [.. ((float[])[-168, -108, 108, 168]).Select(x =>
        {
            SpriteRenderer dark = stove.Sprite(Art.Icon("fire:onyx", 54), Order).At(x, -26);
            return dark.Sprite(Art.Icon("fire", 70), Order + 1, "lit").At(0, 7).Breathing(0.1f, 0.7f).Hidden();
        })];
        // Step n lights the first n burners and heaps the chilies to 0.2 + 0.2 * n, from 0.2 up to
        // 1. Holding the flash and the turn at 0 clears what an interrupted clip left behind.
        Clip[] steps = [.. Enumerable.Range(0, TopStep + 1).Select(step => pot.Holding(pot.Rest($"Step {step}"), Heap(step), Heap(step)).ShowOnly(burners, burners[..step]).Fade(pot.Flash, 0, 0).Turn(pot.Body, 0, 0))];
        Component[] signs = [aura, hotAura, five];
        // Choose is the hub: passing clips such as a catch or a hit end there, and the number in
        // Upgrade then picks the step to rest in. The machine therefore sets Upgrade before it
        // fires a trigger that belongs to a new step.
        Animator animator = cabinet.Machine.uiPotSizzlingAnimator = stove.Animate(
        [
            new Clip(Choose, 0.01f), .. steps,
            pot.Catch(SlotMachine1056.ANIM_CLIP_POT_SAVE).Then(Choose),
            new Clip("UpgradeTrigger", 0.4f).Pulse(pot.Body, 1.35f).Fade(pot.Flash, 1, 0).Then(Choose),
            new Clip("Hit", 1).Along(pot.Body, AnimatedProperty.RotationZ, (0, 0), (0.15f, 14), (0.4f, -12), (0.7f, 7), (1, 0)).Then(Choose),
            Mode("Idle"), Mode("Respin", aura), Mode("Mode5x", hotAura, five), Mode("Respin5x", aura, hotAura, five),
        ]).OnTrigger("PotSave", "", SlotMachine1056.ANIM_CLIP_POT_SAVE);
        // Links Choose to all five steps, and each step to the other four, so that a change of
        // Upgrade alone moves the pot as well. A step isn't linked to itself, since that condition
        // would hold the whole time it rests.
        foreach (string from in steps.Select(step => step.Name).Append(Choose))
            foreach ((int step, Clip to) in steps.Index().Where(step => step.Item.Name != from))
                animator.Leads(from, to.Name, "Upgrade", step);
        return new(0, 218);

        static float Heap(int step) => 0.2f + 0.2f * step;

        // Only these clips switch the signs. The step that follows doesn't touch them, so they
        // stay until the next mode.
        Clip Mode(string name, params Component[] shown) => new Clip(name, 0.4f).ShowOnly(signs, shown).Pulse(pot.Body, 1.2f).Then(Choose);
    }

    static void AddFlames(Cabinet<SlotMachine1056> cabinet, Vector2 mouth)
    {
        SlotMachine1056 machine = cabinet.Machine;
        machine.sizzlingPotMoveList = [.. Enumerable.Range(0, 9).Select(index =>
        {
            // Flames are numbered reel by reel from the bottom: 0 is at the lower left, 5 at the
            // top of the middle reel. Flame 0 starts at (0 - 124 + 38, -76 - 108 + 27) = (-86,
            // -157), and its way to the mouth at (0, 218) is (86, 375).
            Vector2 cell = cabinet.Layout.Center + cabinet.Layout.Cell * new Vector2(index / 3 - 1, index % 3 - 1) + new Vector2(38, 27), way = mouth - cell;
            Transform start = machine.Child<Transform>($"flame {index}").At(cell.X, cell.Y).Hidden(), flame = start.Child<Transform>("flight");
            flame.Light(Art.Glow(), fire, 130, SortingOrders.Effect);
            flame.Sprite(Art.Icon("fire", 64), SortingOrders.Effect + 1);
            flame.Sparkles(30, 30, 40).SortingOrder = SortingOrders.Effect;
            // The clip lasts as long as the machine waits before it hides the flame. Moving across
            // and up with different easing bends the path.
            start.Animate(new Clip("Fly", machine.potSaveDelayTimeValue).Move(flame, default, way with { Y = 0 }, Ease.InQuad).Move(flame, default, way with { X = 0 }, Ease.OutBack).Pulse(flame, 1.5f));
            return start.SceneObject;
        })];
    }

    static void AddLights(Cabinet<SlotMachine1056> cabinet)
    {
        Vector2 window = cabinet.Layout.SizeOf(Sheet.MainSet);
        Transform frame = cabinet.Item.Child<Transform>("frame"), lights = cabinet.Item.Child<Transform>("lights");
        Transform held = frame.HeldLight(cabinet.Theme, window with { X = cabinet.Layout.Cell.X }).Hidden();
        SpriteRenderer warm = Tube(fire), hot = Tube(blueFire), won = Tube(cabinet.Theme.Accent);
        SpriteRenderer[] bulbs = cabinet.BulbsAround(lights, cabinet.Theme.Accent);
        // The won tube is listed too, so that a return to rest puts it out. The hit clips only add
        // it and leave the lights of the mode on.
        Component[] modes = [held, warm, hot, won];
        (string Name, float Seconds)[] hits = [("Hit", 0.7f), ("Hit_Big", 0.45f), ("Hit_Mega", 0.3f), ("Jackpot", 0.2f)];
        (string Name, float Seconds, Component[] Shown)[] rests = [("Idle", 1.8f, []), ("Respin", 0.5f, [held, warm]), ("Mode5x", 0.9f, [hot]), ("Respin5x", 0.3f, [held, hot])];
        cabinet.Machine.machineAnimator = frame.Animate(
            [.. rests.Select(rest => new Clip(rest.Name).ShowOnly(modes, rest.Shown)), .. hits.Select(hit => new Clip(hit.Name, hit.Seconds).Show(won).Beating(won, 0.5f).Loops())]);
        cabinet.Machine.machineLightAnimator = lights.Animate(
            [.. rests.Select(rest => new Clip(rest.Name, rest.Seconds).Chasing(bulbs)), .. hits.Select(hit => new Clip(hit.Name, hit.Seconds).Flashing(bulbs))]);
        // In both animators, the rest clips also answer to a second trigger, such as AnyRespin for
        // Respin.
        foreach (Animator animator in (Animator[])[cabinet.Machine.machineAnimator, cabinet.Machine.machineLightAnimator])
            foreach ((string name, _, _) in rests)
                animator.OnTrigger($"Any{name}", "", name);

        SpriteRenderer Tube(Color color) => frame.Halo(SortingOrders.Frame + 1).Sized(window.X + 80, window.Y + 80).Tinted(color.WithAlpha(0.7f)).Hidden();
    }
}
