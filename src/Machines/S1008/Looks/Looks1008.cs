/*
 * Describes how machine 1008 looks and fills in fields that its SlotMachine1008 needs. The
 * callback in Bundle sets the scatter row and the sounds, then calls AddLights and AddInnerReels,
 * which put their parts into the machine, and AddMultiplier, which returns the finished sign.
 * Several parts come in pairs, one in Calm and one in Hot, and the machine is given both. Clips
 * and skins are known by their names, so a renamed one must be renamed wherever it's played or
 * worn.
 */
namespace Pelmora.Content.S1008;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1008;

/// <summary>Neon Sevens: a night on the boulevard, with bulbs all around the reels and a sign that counts the multiplier.</summary>
public static class Looks1008
{
    /// <summary>
    /// Calm colours ordinary play; Hot colours free spins and the multiplier.
    /// </summary>
    const string Calm = "38d6ff", Hot = "ff3fb4";
    /// <summary>
    /// How far right of the middle the multiplier sign stands. AddRule mirrors it to the left.
    /// </summary>
    const float SignX = 422;

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1008>(Sheet1008.Sheet, new Theme("Neon Sevens")
    {
        Scenery = Scenery.CasinoNight,
        Frame = FrameStyle.Silver,
        Plate = PlateShape.None,
        Wild = Badge.Diamond,
        Scatter = Badge.Burst,
        Setting = LogoSetting.Rising,
        Mood = Mood.Funky,
        Main = Color.Hex("4a22b8"),
        Accent = Color.Hex("ff4fc0"),
        Hero = "seven",
        Icons = new() { ["Clover"] = "four-leaf-clover", ["Cherry"] = "cherries", ["Star"] = "glowing-star", ["Diamond"] = "gem-stone" },
    }, cabinet =>
    {
        SlotMachine1008 machine = cabinet.Machine;
        (machine.enableScatterOnRow, machine.scatterRowIndex) = (true, 1);
        machine.reelEffect = machine.GetComponentInChildren<ReelEffect>(true)!;
        // Index 1 is the middle row, the same as scatterRowIndex above. The rule texts on the
        // signs name that row as well, so these change together.
        machine.reelEffect.presets[0].enabledRows = [false, true, false];
        machine.GetComponentInChildren<ReelSoundPlayer>(true)!.symbolID = [];
        // Index 0 holds the landing sound for a count of 1, and index 2 that for 3.
        machine.scatterSfxList = [.. Enumerable.Range(1, 3).Select(count => machine.Sound(Sounds.ScatterLand(count)))];
        machine.spinSoundList = [machine.Sound(Sounds.Whoosh), machine.Sound(Sounds.Flip), machine.Sound(Sounds.Fly)];
        cabinet.AddPaintwork(Shades.Of(Ink.Rgb("5a1cd0")));
        AddLights(cabinet);
        AddInnerReels(cabinet);
        machine.multipleHUD = AddMultiplier(cabinet.Canvas);
        cabinet.FreeOpening = ($"{cabinet.Sheet.FreeSpins!.Counts.Max()} FREE SPINS", "STARS RAISE THE MULTIPLIER");
    });

    /// <summary>Bulbs around the reels, and light behind and below them.</summary>
    static void AddLights(Cabinet<SlotMachine1008> cabinet)
    {
        SlotMachine1008 machine = cabinet.Machine;
        // The window is the area of the main reels without any rim. The two grounds fill it
        // exactly, while the two halos are stretched with its width and height and lie further
        // back, just above the background.
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet), cell = cabinet.Layout.Cell;
        (machine.freeReel0, machine.freeReel1) = (Ground("calm ground", Calm, 0.06f), Ground("hot ground", Hot, 0.3f));
        (machine.reelLightNormal, machine.reelLightMultiple) = (Halo("calm light", Calm, 0.5f), Halo("hot light", Hot, 0.95f));

        Transform below = cabinet.Item.Child<Transform>("bottom lights");
        machine.reelBottomLight = below.SceneObject;
        machine.reelBottomLights = [.. Enumerable.Range(0, 3).Select(reel =>
        {
            // Reels 0, 1 and 2 give offsets of -1, 0 and 1 cells, and the lights sit 8 below the
            // lower edge of the window.
            SpriteRenderer light = below.Sprite(Art.Glow(), SortingOrders.Frame + 1, $"light {reel}").At((reel - 1) * cell.X, -window.Y / 2 - 8);
            light.Transform.LocalScale = new Vector3(1.5f, 0.75f, 1);
            light.SharedMaterial = LightParts.Shining();
            return light;
        })];
        machine.reelBottomLightColors = [.. new[] { "ff3fb4", "ffd23f", "38d6ff", "7dff6a", "c98bff" }.Select(Color.Hex)];

        // The bulbs get a transform of their own because it's the shake target: they move while
        // the reels stay put. The shake is mostly up and down, 0.03 against 0.005.
        Transform dots = cabinet.Item.Child<Transform>("dots");
        (machine.shakeTarget, machine.shakeStrength) = (dots, new Vector3(0.005f, 0.03f, 0));
        // The 44 is shared by two opposite sides, so the bulbs run 22 outside the window.
        machine.reelDotAnimator = AddDots(dots, window + new Vector2(44));

        SceneObject Ground(string name, string color, float strength) => cabinet.Item.Sprite(Art.White(), SortingOrders.ReelGround + 1, name)
            .Sized(window.X, window.Y).Tinted(Color.Hex(color).WithAlpha(strength)).SceneObject;

        SceneObject Halo(string name, string color, float strength)
        {
            SpriteRenderer halo = cabinet.Item.Sprite(Art.Glow(), SortingOrders.Background + 4, name).Tinted(Color.Hex(color).WithAlpha(strength));
            halo.Transform.LocalScale = new Vector3(window.X / 58, window.Y / 58, 1);
            halo.SharedMaterial = LightParts.Shining();
            return halo.SceneObject;
        }
    }

    static Animator AddDots(Transform dots, Vector2 size)
    {
        // Counts for the top and the right side. Each loop stops one short of its far corner,
        // which the next side supplies, so no corner gets two bulbs. With their mirror images they
        // make 2 * (11 + 9) = 40.
        const int Across = 11, Down = 9;
        List<Vector2> places = [];
        for (int i = 0; i < Across; i++)
            places.Add(new((i / (float)Across - 0.5f) * size.X, size.Y / 2));
        for (int i = 0; i < Down; i++)
            places.Add(new(size.X / 2, (0.5f - i / (float)Down) * size.Y));
        // Negating a place moves it to the opposite side, so the top becomes the bottom from right
        // to left, and the right side the left from bottom to top. The order thus runs clockwise
        // all around. The inner list is a copy, because adding to places while reading from it
        // would throw.
        places.AddRange([.. places.Select(place => -place)]);

        Clip idle = new Clip("Idle", 1.6f).Loops(), spin = new Clip("Spin", 0.48f).Loops(), hit = new Clip("Hit", 0.36f).Loops();
        for (int i = 0; i < places.Count; i++)
        {
            // The dark socket isn't part of any clip, so it stays visible where its bulb fades
            // out.
            dots.Sprite(Art.Knob(Tone.Deep), SortingOrders.Frame + 2, $"socket {i}").Scaled(0.46f).At(places[i].X, places[i].Y);
            SpriteRenderer bulb = dots.Sprite(Art.Knob(i % 2 == 0 ? Tone.Gold : Tone.Pink), SortingOrders.Frame + 3, $"bulb {i}").Scaled(0.46f).At(places[i].X, places[i].Y);
            SpriteRenderer shine = bulb.Sprite(Art.Glow(), SortingOrders.Frame + 4, "shine").Tinted(Color.Hex(i % 2 == 0 ? "ffca4a" : "ff6fd0"));
            shine.SharedMaterial = LightParts.Shining();
            // In Idle, first makes neighbours opposites. In Spin, step gives bulbs four apart the
            // same delay; 40 divides by 4, so the pattern closes around the ring without a seam.
            float first = i % 2, step = i % 4 * 0.12f;
            // Neighbours swap within 0.05 s, from 0.75 and again from 1.55, and the last key
            // equals the first, so the loop has no jump.
            Light(idle, (0, first), (0.75f, first), (0.8f, 1 - first), (1.55f, 1 - first), (1.6f, first));
            // Thirteen keys, 0.04 apart, cover the 0.48 s. A bulb is lit at keys less than 0.1
            // from its step: for 0.12 those are keys 1 to 5. Step 0 also takes keys 11 and 12,
            // because the end of the loop lies just before its next start.
            Light(spin, [.. Enumerable.Range(0, 13).Select(k => (k * 0.04f, MathF.Abs(k * 0.04f - step) < 0.1f || step == 0 && k > 10 ? 1f : 0))]);
            Light(hit, (0, 1), (0.17f, 1), (0.18f, 0.1f), (0.35f, 0.1f), (0.36f, 1));

            void Light(Clip clip, params (float, float)[] points) =>
                clip.Along(bulb, AnimatedProperty.Alpha, points).Along(shine, AnimatedProperty.Alpha, points);
        }
        return dots.Animate(idle, spin, hit);
    }

    /// <summary>Bars of light that run down behind the symbols.</summary>
    static void AddInnerReels(Cabinet<SlotMachine1008> cabinet)
    {
        const int Bars = 5;
        Vector2 cell = cabinet.Layout.Cell;
        cabinet.Machine.innerReelSkeletons = [.. Enumerable.Range(0, 3).Select(reel =>
        {
            Transform parts = SceneObject.Blueprint($"inner reel {reel}").Transform;
            Clip first = new Clip("idle1", 0.9f).Loops(), second = new Clip("idle2", 0.9f).Loops();
            // Building the lights also adds their movement to both clips, so ToArray makes that
            // happen here, before Moves takes the clips. Index 0 is the Calm skin and index 1 the
            // Hot one.
            SpriteRenderer[][] skins = [.. new[] { Calm, Hot }.Select(color => Enumerable.Range(0, Bars).Select(bar =>
            {
                SpriteRenderer light = parts.Sprite(Art.Glow(), 0, $"{color} {bar}").Tinted(Color.Hex(color).WithAlpha(0.3f));
                light.Transform.LocalScale = new Vector3(cell.X / 110, 0.5f, 1);
                (light.SharedMaterial, light.MaskInteraction) = (LightParts.Shining(), MaskInteraction.VisibleInside);
                // The bars start at -1.5, -0.5, 0.5, 1.5 and 2.5 cells. Within 0.9 s each falls by
                // one cell, to where the bar below it began, so the loop looks endless.
                float y = (bar - 1.5f) * cell.Y * Placing.Unit;
                first.Along(light, AnimatedProperty.PositionY, (0, y), (0.9f, y - cell.Y * Placing.Unit));
                // Runs half a cell below idle1, so a reel that plays idle2 shows its bars between
                // those of a reel that plays idle1.
                second.Along(light, AnimatedProperty.PositionY, (0, y - 0.5f * cell.Y * Placing.Unit), (0.9f, y - 1.5f * cell.Y * Placing.Unit));
                return light;
            }).ToArray())];
            return (SkeletonAnimation)new Figure($"inner reel {reel}", parts).Moves(first, second)
                .Wears("Reel_bg_light", skins[0]).Wears("Reel_bg_light_freespin", skins[1])
                .PutInto(cabinet.Item, SortingOrders.ReelGround + 3).At((reel - 1) * cell.X, 0);
        })];
    }

    /// <summary>A round sign beside the reels: dark as a rule, and lit in free spins.</summary>
    static MultipleHUD AddMultiplier(Component canvas)
    {
        MultipleHUD hud = canvas.Box("multiplier", 290, 320).At(SignX, -100).Add<MultipleHUD>();
        hud.animationSpeed = 4;
        RectTransform off = hud.Box("off", 290, 290), on = hud.Box("on", 290, 290);
        // The rules are children of off and on, so they are shown and hidden with them: how to
        // start free spins goes with the dark sign, and how the multiplier grows with the lit one.
        AddStartRule(off);
        AddGrowthRule(on);
        off.Picture(Ring("off", "7a50c8", 0.3f));
        off.Label("FREE SPINS", 26).At(0, 34, 190, 36).Tinted(Color.Hex("c4b4ff"));
        off.Label("MULTIPLIER", 26).At(0, -2, 190, 36).Tinted(Color.Hex("c4b4ff"));
        off.Label("UP TO X10", 22).At(0, -40, 170, 30).Tinted(Color.Hex("a890e8"));

        RectTransform body = on.Box("body", 290, 290);
        Image flames = body.Rays(Color.Hex(Hot), 460).Named("flames");
        body.Picture(Ring("on", Hot, 1));
        hud.highlightBg = body.Glow(Color.Hex("fff2a0"), 360).Named("highlight");
        RectTransform number = body.Box("number", 220, 130).At(0, 8);
        hud.multipleText = number.Title("X10", 104).At(0, 0, 210, 130);
        body.Label("ALL WINS", 28).At(0, -72, 170, 36);
        (hud.onRoot, hud.offRoot, hud.multipleObject, hud.multipleTextRoot) = (on.SceneObject, off.SceneObject, body, number);
        // Multiple plays once and hands over to Rest. It ends at scale 1 and alpha 0.4; Rest
        // starts from that alpha and doesn't touch the scale, so any other final scale would
        // remain.
        hud.multipleAnimator = flames.Animate(new Clip("Rest", 2).Along(flames, AnimatedProperty.Alpha, (0, 0.4f), (1, 0.65f), (2, 0.4f)).Loops(),
            new Clip("Multiple", 0.9f).Along(flames, AnimatedProperty.Scale, (0, 1), (0.2f, 1.5f), (0.9f, 1)).Along(flames, AnimatedProperty.Alpha, (0, 1), (0.9f, 0.4f)).Then("Rest"));
        hud.multipleSFX = hud.Sound(Sounds.LevelUp);
        return hud;
    }

    /// <summary>What the stars are good for, on the other side of the reels.</summary>
    static RectTransform AddRule(Component sign)
    {
        // The parent stands at SignX, so going -2 * SignX from there gives 422 - 844 = -422, the
        // mirrored place.
        RectTransform rule = sign.Box("rule", 290, 290).At(-2 * SignX, 0);
        rule.Picture(Ring("rule", "ffca4a", 0.8f));
        return rule;
    }

    static void AddStartRule(Component sign)
    {
        RectTransform rule = AddRule(sign);
        // The three stars get different values, 1.2, 1.4 and 1.6, so that they don't breathe in
        // step.
        for (int i = 0; i < 3; i++)
            rule.Picture(Art.Icon("glowing-star", 62)).At((i - 1) * 58, 42).Breathing(0.08f, 1.2f + i * 0.2f);
        rule.Label("ON THE MIDDLE ROW", 20).At(0, -8, 188, 28);
        // The 8 is written by hand, as it is in AddGrowthRule, while FreeOpening takes its number
        // from the sheet. A new count there means changing both texts.
        rule.Title("8 FREE SPINS", 31).At(0, -44, 166, 40);
    }

    static void AddGrowthRule(Component sign)
    {
        RectTransform rule = AddRule(sign);
        rule.Picture(Art.Icon("glowing-star", 74)).At(0, 62).Breathing(0.1f, 0.8f);
        rule.Label("ON THE MIDDLE ROW", 20).At(0, 8, 188, 28);
        rule.Title("MULTIPLIER +1", 30).At(0, -26, 192, 40);
        rule.Label("3 ADD 8 SPINS", 18).At(0, -64, 150, 26);
    }

    /// <summary>A dark disc in a tube of light.</summary>
    static Sprite Ring(string name, string color, float strength) => Art.Draw(new Picture($"neon-ring-{name}-{color}", 290, 290, c =>
    {
        SKColor light = Ink.Rgb(color);
        c.Disc(145, 145, 122, Ink.Round(145, 120, 130, Ink.Rgb("2a1660"), Ink.Rgb("120636")));
        // Three lines on the same circle, from wide to narrow: a soft glow of 20, the colour
        // itself at 8 and a lighter core of 3, which together look like a lit tube. A lower
        // strength weakens the glow and the core, but not the line between them.
        c.Disc(145, 145, 122, Ink.Line(light.Fade(0.75f * strength), 20).Soft(9));
        c.Disc(145, 145, 122, Ink.Line(light, 8));
        c.Disc(145, 145, 122, Ink.Line(light.Lighter(0.75f * strength), 3));
        c.Disc(145, 145, 106, Ink.Line(light.Fade(0.35f), 2));
    }));
}
