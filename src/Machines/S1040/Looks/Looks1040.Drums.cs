/*
 * Builds the drums and the effects over them in code. AddDrums sets up each reel with its motion,
 * its shaker and, through AddLights, three animators for light, rims and gleam, whose clips are
 * chosen by integer parameters. AddReelEffects makes hidden templates for the shower, the star
 * flash and the wild burst and hands them to the effect player. Their clips come from ByReel,
 * which gives each reel its own variant.
 */
namespace Pelmora.Content.S1040;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1040;

/// <summary>The drums with their lights, and the effects that are laid over one of them.</summary>
partial class Looks1040
{
    static readonly Tone[] starTones = [Tone.Red, Tone.Gold, Tone.Green, Tone.Blue, Tone.Purple];
    /// <summary>
    /// Added to ReelColor.Red by position in the lights table, so the order has to follow the
    /// enum's members from Red on. The star flash takes its colours from here too.
    /// </summary>
    static readonly string[] starColors = ["ff4a4a", "ffa030", "40e070", "40a8ff", "c060ff"];

    /// <summary>Each light goes from its first colour to its second in so many seconds; one that beats comes back, over and over.</summary>
    static readonly (ReelColor Light, string From, string To, float Seconds, bool Beats)[] lights =
    [
        (ReelColor.Idle, "f4ecff", "f4ecff", 0.1f, false),
        .. starColors.Select((color, star) => (ReelColor.Red + star, "ffffff", color, 0.12f, false)),
        (ReelColor.FreeStop, "ffffff", "a8b8ff", 0.3f, false),
        (ReelColor.LightOff, "585078", "201a38", 0.25f, false),
        (ReelColor.ReadyToFreeSpin, "201a38", "90a0ff", 0.7f, false),
        (ReelColor.HitSymbol, "a898d0", "c8a8d8", 1, true),
        (ReelColor.ReadyToStarSpin, "40a8ff", "e0f8ff", 0.3f, true),
        (ReelColor.Spin, "f4ecff", "c8b8f0", 0.3f, false),
        (ReelColor.FreeSpin, "8090f0", "4858d0", 0.3f, false),
        (ReelColor.WaitScatter, "4858d0", "8090f0", 0.8f, true),
        (ReelColor.ACCScatter, "ffb020", "fff4c0", 0.25f, true),
        (ReelColor.HITScatter, "381868", "b040c0", 0.5f, true),
        (ReelColor.ReadyStar, "ffd04a", "ff80c0", 0.4f, true),
        (ReelColor.Stop, "c8b8f0", "f4ecff", LandingTime, false),
        (ReelColor.BlinkA, "ffffff", "ffd04a", 0.2f, false),
        (ReelColor.BlinkB, "303070", "182058", 0.2f, false),
        (ReelColor.PreB, "ffffff", "ff4fc0", 0.4f, false),
        (ReelColor.PreF, "30c8ff", "2060e0", 0.5f, true),
    ];

    static void AddDrums(Cabinet<SlotMachine1040> cabinet)
    {
        SlotMachine1040 machine = cabinet.Machine;
        Vector2 size = ReelSize(cabinet), window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        cabinet.Item.Transform.FindChild("ground")!.Hidden();
        // The shade is 54 high, so its centre sits 27 inside the window's edge. It is drawn
        // darkest at the top and flipped for the lower edge.
        foreach (int side in (int[])[-1, 1])
            cabinet.Item.Sprite(Art1040.Shade(window.X), SortingOrders.Dim - 4).At(0, side * (window.Y / 2 - 27)).FlipY = side < 0;
        machine.reels = [.. machine.reelGroup.reelInfoList.Select((info, index) =>
        {
            VerticalReel1040 reel = (VerticalReel1040)info.reel;
            // The first reel gets longer intervals than the others, except for the last kind,
            // which is equal for all.
            info.stopIntervalDefault = index == 0 ? 0.6f : 0.2f;
            info.stopIntervalExtra1 = index == 0 ? 0.7f : 0.28f;
            info.stopIntervalExtra2 = 0.07f;
            // curveType picks the rims in AddLights, so it has to be the reel's place from the
            // left.
            reel.reelIndex = reel.curveType = index;
            // The player is copied at this moment, so AddReelEffects has to have made it before
            // for the reel to get it.
            reel.reelEffectPlayer = machine.reelEffectPlayer;
            reel.shaker = reel.Add<ReelShaker1040>();
            reel.shaker.target = reel.Transform;
            SetMotion(reel);
            // Counting from index 2 puts that drum at x = 0, with its neighbours one reel width
            // apart.
            AddLights(reel, cabinet.Item.Child<Transform>("drum").At((index - 2) * size.X, 0), size);
            return reel;
        })];
    }

    static void SetMotion(VerticalReel1040 reel)
    {
        // Three rows and a sliver of their neighbours fill the window.
        reel.radius = 2.3f;
        reel.symbolSize.Y = 1.26f;
        reel.subSymbolsLength = 8;
        reel.spinSpeed = 28;
        reel.swapVisualOnSlowdown = reel.swapVisualOnBounce = SymbolVisualType.Stop;
        // The Stop light and the stop gleams last LandingTime as well, so they end together with
        // the slowdown.
        reel.slowdownDuration = LandingTime;
        reel.slowdownAnimationCurve = new Curve(new CurveKey(0, 0, 0, 1.15f), new CurveKey(1, 1, 0.35f));
        reel.bounceDurationList = [0.2f, 0.26f, 0.34f];
        reel.bounceFreeDurationList = [0.08f, 0.12f];
        reel.bounceAnimationCurveList = [Curves.Ease(Ease.OutQuad), Curves.Ease(Ease.OutBack)];
        reel.bounceFreeAnimationCurveList = [Curves.Ease(Ease.OutQuad)];
    }

    static void AddLights(VerticalReel1040 reel, Transform drum, Vector2 size)
    {
        // The sprite is white, and the clips tint it by animating its colour channels.
        SpriteRenderer light = drum.Sprite(Art1040.Drum(size), SortingOrders.ReelGround + 2, "light");
        reel.reelAnim = light.Animate([.. lights.Select(row => Colored(light, row.Light, Color.Hex(row.From), Color.Hex(row.To), row.Seconds, row.Beats))]);

        Transform rims = drum.Child<Transform>("rims");
        // Sides run from -2 to 2 and clip types from 0 to 4, so type 0 shows the leftmost bulge
        // and type 2 the straight rims.
        Component[] curves = [.. Enumerable.Range(-2, 5).Select(side => rims.Sprite(Art1040.Rims(size, side), SortingOrders.Dim - 5))];
        reel.curveAnim = rims.Animate([.. curves.Select((shown, type) => new Clip($"curve {type}").ShowOnly(curves, shown).When("curveType", type))]);

        // The gleam on the drum's glass.
        SpriteRenderer gleam = drum.Sprite(Art.Glow(), SortingOrders.Dim - 6, "gleam").At(0, 50).Scaled(1.1f);
        // The looping gleams start and end at the same strength, so that they repeat without a
        // jump.
        reel.visualAnim = gleam.Animate(
            Gleam(ReelVisual.Idle, 0.1f, 0, 0), Gleam(ReelVisual.Spin, 0.14f, 0.2f, 0.36f, 0.2f).Loops(), Gleam(ReelVisual.Stop, LandingTime, 0.3f, 0),
            Gleam(ReelVisual.Hit, 0.3f, 0.5f, 0), Gleam(ReelVisual.Shake, 0.2f, 0, 0.5f, 0).Loops(), Gleam(ReelVisual.ReadyToFreeSpin, 0.7f, 0, 0.9f, 0),
            Gleam(ReelVisual.StopFree, LandingTime, 0.2f, 0.6f, 0));

        // Strengths are spread evenly over the clip: 0.2, 0.36, 0.2 in 0.14 seconds fall at 0,
        // 0.07 and 0.14. At least two are needed, as the spacing divides by their count less one.
        Clip Gleam(ReelVisual visual, float seconds, params float[] strengths) => new Clip($"{visual}", seconds).When("visual", (int)visual)
            .Along(gleam, AnimatedProperty.Alpha, [.. strengths.Select((strength, i) => (seconds * i / (strengths.Length - 1), strength))]);
    }

    static Clip Colored(Component light, ReelColor name, Color from, Color to, float seconds, bool beats)
    {
        Clip clip = new Clip($"{name}", seconds).When("color", (int)name);
        // Red, green and blue get a curve each and alpha is left alone. A beating light reaches
        // its second colour halfway and is back at the first by the end: at one second long, it
        // peaks at 0.5.
        foreach ((AnimatedProperty channel, float first, float second) in ((AnimatedProperty, float, float)[])
            [(AnimatedProperty.Red, from.R, to.R), (AnimatedProperty.Green, from.G, to.G), (AnimatedProperty.Blue, from.B, to.B)])
            clip.Along(light, channel, beats ? [(0, first), (seconds / 2, second), (seconds, first)] : [(0, first), (seconds, second)]);
        return beats ? clip.Loops() : clip;
    }

    static void AddReelEffects(Cabinet<SlotMachine1040> cabinet)
    {
        Vector2 size = ReelSize(cabinet);
        ReelEffectPlayer1040 player = cabinet.Machine.reelEffectPlayer = cabinet.Item.Child<ReelEffectPlayer1040>("reel effects");
        // The templates are hidden, so nothing shows until one is put to use.
        player.reelEffectRef = Shower(cabinet.Machine.Child<Transform>("shower").Hidden(), size);

        StarSpinTriggerEffect1040 trigger = player.starEffectRef = cabinet.Machine.Child<StarSpinTriggerEffect1040>("star flash").Hidden();
        // The halo is 60 larger than the reel each way, which lets 30 stand out on every side.
        SpriteRenderer halo = trigger.Halo(SortingOrders.Frame + 2).Sized(size.X + 60, size.Y + 60);
        trigger.colors = [.. starColors.Select(Color.Hex)];
        trigger.colorTargets = [trigger.Sprite(Art.White(), SortingOrders.Frame - 1).Sized(size.X, size.Y), halo];
        // The halo starts tilted by 4 - 2 * reel, so reel 0 begins at 4, reel 2 upright and reel 4
        // at -4, and it straightens while it shrinks into place in 0.3 seconds.
        trigger.anim = ByReel(trigger, (clip, reel) => clip.Scale(halo, 1.3f, 1, Ease.OutBack, 0, 0.3f).Turn(halo, 4 - 2 * reel, 0, Ease.OutBack, 0, 0.3f));

        StarSpinStopEffect1040 stop = player.stackedWildRef = cabinet.Machine.Child<StarSpinStopEffect1040>("wild burst").Hidden();
        SpriteRenderer claws = stop.Sprite(Art1040.Claws(), SortingOrders.Effect).Scaled(0.6f), flash = stop.Light(Art.Glow(), cabinet.Theme.Accent, 380, SortingOrders.Effect - 1);
        stop.Burst(18, 600, Art.Star(), Art.Sparkle()).SortingOrder = SortingOrders.Effect;
        // Start and end angle are equal, which holds the claws still at a slant of their own per
        // reel, 10 for reel 0 and 34 for reel 2. The call at the clip's end tells the effect that
        // it has finished.
        stop.anim = ByReel(stop, (clip, reel) => clip.Turn(claws, 10 + 12 * reel, 10 + 12 * reel).Scale(claws, 0.3f, 1, Ease.OutCubic, 0, 0.15f)
            .Fade(claws, 1, 0, Ease.InQuad, 0.2f, 0.6f).Fade(flash, 1, 0, Ease.OutQuad, 0, 0.6f).Call(clip.Seconds, stop.AnimationEnded));
    }

    /// <summary>An animator that waits to be told its reel, and then plays that reel's clip.</summary>
    static Animator ByReel(Component root, Func<Clip, int, Clip> fill, float seconds = 1.2f, params Clip[] more)
    {
        int[] reels = [.. Enumerable.Range(0, Contract.Sheet1040.Reels)];
        // The waiting clip comes first, and the extra clips are added without any link to them; a
        // caller that passes some has to connect them itself.
        Animator animator = root.Animate([new Clip("wait"), .. reels.Select(reel => fill(new Clip($"reel {reel}", seconds), reel)), .. more]);
        // The animator leaves the waiting clip once the reel parameter equals a reel's index.
        foreach (int reel in reels)
            animator.Leads("wait", $"reel {reel}", ReelEffectPlayer1040.INTEGER_REELINDEX, reel, -1);
        return animator;
    }

    /// <summary>What rushes up a reel: stars in a star spin, jewels and coins in teasers, a faint glitter in free spins.</summary>
    static Animator Shower(Transform root, Vector2 size)
    {
        Transform lean = root.Child<Transform>("lean");
        // The position in this list is the value of the Type parameter, so reordering it changes
        // which shower a number brings.
        Component[] kinds =
        [
            Rising(30, 46, Art.Star()), Rising(18, 50, [.. starTones.Select(tone => Art.Gem(tone))]),
            Rising(18, 54, Art.TurningCoin(0), Art.TurningCoin(1)), Rising(9, 30, Art.Sparkle()),
        ];
        Clip[] types = [.. kinds.Select((shown, type) => new Clip($"type {type}").ShowOnly(kinds, shown))];
        // The shower narrows to nothing in the first quarter second and is then hidden. No
        // transition made here leads to this clip.
        Clip end = new Clip("End", 0.5f).Along(lean, AnimatedProperty.ScaleX, (0, 1), (0.25f, 0)).Hide(lean, 0.25f);
        // The reel clip lasts only 0.1 seconds, since it just sets the lean: 2 for reel 0, -2 for
        // reel 4.
        Animator animator = ByReel(root, (clip, reel) => clip.Turn(lean, 2 - reel, 2 - reel), 0.1f, [.. types, end]);
        // Every reel clip and every type can go to any type but itself, which keeps a running
        // shower from being led into its own clip again. With five reels that makes 5 * 4 + 4 * 3
        // = 32 transitions.
        foreach (string from in Enumerable.Range(0, Contract.Sheet1040.Reels).Select(reel => $"reel {reel}").Concat(types.Select(clip => clip.Name)))
            foreach ((int type, Clip to) in types.Index().Where(pair => pair.Item.Name != from))
                animator.Leads(from, to.Name, "Type", type, -1);
        return animator;

        Particles Rising(float rate, float largest, params Sprite[] sprites)
        {
            // The source sits 20 above the reel's lower edge and starts hidden; the type clips
            // show one kind at a time.
            Particles things = lean.Bubbles(size.X - 40, size.Y, rate).At(0, 20 - size.Y / 2).Hidden();
            things.sprites = [.. sprites];
            // Without prewarming the reel starts empty and fills from below.
            things.prewarm = false;
            things.spread = 2;
            things.spin = new FloatRange(-200, 200);
            things.startSize = new FloatRange(largest / 2, largest);
            things.startSpeed = new FloatRange(520, 680);
            // Together with the speed this sets the height: from 520 * 0.5 = 260 up to 680 * 0.56,
            // about 380.
            things.startLifetime = new FloatRange(0.5f, 0.56f);
            things.SortingOrder = SortingOrders.Frame - 2;
            return things;
        }
    }
}
