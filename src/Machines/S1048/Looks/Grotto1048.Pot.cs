/*
 * Builds the glass pot above the reels, its rising brew, the places for bubbles and one template
 * bubble for each star grade. AddPot lays the pieces in layers and fills TopBubble1048 and the
 * machine's pot fields. AnimatePot then makes the states for each level of the brew, up to the
 * shot that opens the pick, and AddPotBubble makes a single template. The spots' offsets and the
 * bubble references are used again by the pick, so AddPot has to run before AddPick.
 */
namespace Pelmora.Content.S1048;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1048;
using SkiaSharp;

/// <summary>The glass pot, its brew, and the five bubbles in and beside it.</summary>
partial class Grotto1048
{
    const float PotWidth = 330, PotHeight = 74, SpotStep = 60, ShotTime = 2;
    /// <summary>
    /// The back glass takes this order, the brew the next, the front glass the one after and the
    /// flash the fourth, so the brew is seen between the two glasses.
    /// </summary>
    const int PotOrder = SortingOrders.Display - 12;

    /// <summary>
    /// The inner pair comes first and then the outer, so places nearer the middle have the lower
    /// index: -60, 60, -120, 120.
    /// </summary>
    static readonly float[] spotsInPot = [-SpotStep, SpotStep, -2 * SpotStep, 2 * SpotStep];

    /// <summary>
    /// Draws one half of the bowl: the back is a dark filled box, the front only rim, lip and
    /// gleam, so that the brew shows through. The flag is part of the picture's name, which keeps
    /// the two apart.
    /// </summary>
    static Sprite Glass(bool isFront) => Art.Draw(new Picture($"brew-glass-{isFront}", PotWidth + 20, PotHeight + 8, c =>
    {
        Shades rim = Shades.Of(Tone.Gold);
        SKRect bowl = new(10, 8, PotWidth + 10, PotHeight + 4);
        if (!isFront)
        {
            c.Box(bowl, 26, Ink.Down(0, PotHeight, Ink.Rgb("140838"), Ink.Rgb("2c1878")));
            return;
        }

        c.Box(bowl, 26, Ink.Line(rim.Edge, 8));
        c.Box(bowl, 26, Ink.Line(rim.Main, 4));
        c.Box(new SKRect(2, 1, PotWidth + 18, 12), 6, Ink.Down(1, 12, rim.Shine, rim.Main, rim.Dark));
        c.Box(new SKRect(20, 20, 27, PotHeight - 18), 4, Ink.Fill(SKColors.White.Fade(0.35f)));
    }));

    static Sprite Brew => Art.Draw(new Picture("brew", PotWidth - 10, PotHeight - 12, c =>
        c.Box(new SKRect(0, 0, PotWidth - 10, PotHeight - 12), 20, Ink.Down(0, PotHeight, Ink.Rgb("b8ffe8"), Ink.Rgb("1cd8b0"), Ink.Rgb("0c7aa0")))));

    static Transform[] Spots(Component parent, IEnumerable<float> places) => [.. places.Select(x => parent.Child<Transform>("spot").At(x, -2))];

    void AddPot(Transform normal)
    {
        TopBubble1048 pot = Machine.topBubble = normal.Child<TopBubble1048>("pot").At(0, PotRow - Middle);
        // The brew's origin is its floor. It lies at 4 - 37 = -33, and the sprite, 62 high, is
        // centred 31 above it, so scaling the brew in height lifts its surface while the bottom
        // stays put.
        Transform frame = pot.Child<Transform>("frame").At(0, 4), brew = frame.Child<Transform>("brew").At(0, 4 - PotHeight / 2);
        frame.Sprite(Glass(false), PotOrder);
        brew.Sprite(Brew, PotOrder + 1).At(0, PotHeight / 2 - 6);
        frame.Sprite(Glass(true), PotOrder + 2);
        pot.topUIAnim = frame.Animate(new Clip("Rest"), new Clip(TopBubble1048.TRIGGER_SHAKE, 0.35f).Rocking(frame, 1.5f, 1.04f));
        pot.mainCenterArea = Spots(pot, [0])[0];
        // Room 0 is the pot itself, then come the left and the right side. The side places start
        // at 207, beyond the pot's half width of 165, with the nearer place first.
        pot.bubbleRooms = [new() { totalRoom = Spots(pot, spotsInPot) }, .. ((int[])[-1, 1]).Select(side => new TopBubble1048.Rooms { totalRoom = Spots(pot, [side * 207, side * 268]) })];
        pot.bubblePool = pot.Child<Transform>("bubbles").SceneObject;
        // The templates run from the highest star grade down to grade 1, so an index here is not a
        // grade.
        pot.bubbleReference = [.. StarGrades.Reverse().Select(grade => AddPotBubble(pot, grade))];
        pot.shakeDuration = pot.hitDuration = 0.3f;
        pot.shotDuration = ShotTime;
        AnimatePot(pot, brew);

        Machine.pickEndBubbleResetTime = 0.8f;
        Machine.potCoinMoveTarget = pot.Transform;
        Machine.potCoinRoot = Machine.Child<Transform>("sparks for the pot");
        Transform spark = Machine.Child<Transform>("spark").Hidden();
        spark.Wake(Theme.Accent);
        // The star swells, shrinks and reaches size 0 at 0.7 seconds, just as the clip ends, so
        // nothing is left standing at the pot.
        Machine.potCoinReference = spark.Animate(new Clip("Fly", 0.7f)
            .Along(spark.Sprite(Art.Star(Tone.Teal, 56), SortingOrders.Effect + 1), AnimatedProperty.Scale, (0, 0.4f), (0.15f, 1.1f), (0.5f, 0.9f), (0.7f, 0)));
    }

    void AnimatePot(TopBubble1048 pot, Transform brew)
    {
        const string Brim = "Brim";
        SpriteRenderer flash = pot.Light(Art.Glow(), Theme.Accent.WithAlpha(0), 420, PotOrder + 3);
        Particles geyser = pot.Bubbles(PotWidth, 2000, 70).Hidden();
        // The geyser is meant to start empty and rise when the shot shows it, not to appear with
        // its bubbles already in the air.
        geyser.prewarm = false;
        geyser.spread = 70;
        geyser.startSize = new FloatRange(24, 70);
        geyser.startLifetime = new FloatRange(1.2f, 1.8f);
        geyser.gravity = new Vector3(0, -900, 0);
        geyser.SortingOrder = SortingOrders.Effect;
        Transition1048 shot = pot.Add<Transition1048>();
        shot.onPlay.Bind(Machine, nameof(Machine.PickTransitionOn));
        // The levels include 0 and the full pot, so there is one more of them than FullPot.
        int[] levels = [.. Enumerable.Range(0, Sheet1048.FullPot + 1)];
        // Each level has a resting loop, a direct set (Lv), a rise and a hit, and the last three
        // return to that level's rest. A rise starts one level lower, whatever level was shown
        // before; Math.Max keeps level 0 from starting below the floor. The shot calls OnPlay at 2
        // - Wipe.Shut - 0.1 seconds, so a wipe started then is shut at 1.9, just before
        // shotDuration ends.
        pot.bubbleAnim = pot.AnimateFromRest(
        [
            .. levels.SelectMany(level => (Clip[])
            [
                Standing($"Rest {level}", 1.6f, level, level).Call(0.05f, pot.TriggerIdle).Loops(),
                Standing($"Lv{level}", 0.1f, level, level).Then($"Rest {level}"),
                Standing($"Rise {level}", 0.5f, Math.Max(0, level - 1), level).Flaring(flash).Then($"Rest {level}"),
                Standing($"hit{level}", 0.35f, level, level).Flaring(flash, 0.5f).Then($"Rest {level}"),
            ]),
            Standing(TopBubble1048.TRIGGER_UP, 0.6f, 2, Sheet1048.FullPot).Flaring(flash).Then(Brim),
            Standing(Brim, 0.4f, Sheet1048.FullPot, Sheet1048.FullPot).Flaring(flash, 0.6f).Call(0.05f, pot.TriggerIdle).Loops(),
            Standing(TopBubble1048.TRIGGER_SHOT, ShotTime + 0.2f, Sheet1048.FullPot, Sheet1048.FullPot).Show(geyser).Flaring(flash).Call(ShotTime - Wipe.Shut - 0.1f, shot.OnPlay),
        ]);
        // A new count is taken up only from a resting state, so a rise or hit that is under way
        // ends first. Levels may be skipped in both directions, but no level leads to its own
        // rise.
        foreach (int from in levels)
            foreach (int to in levels.Where(level => level != from))
                pot.bubbleAnim.Leads($"Rest {from}", $"Rise {to}", TopBubble1048.TRIGGER_COUNT, to);

        // The surface swings 0.03 above its goal halfway and then settles. When from and to are
        // equal, the clip starts and ends at the same height, so it can loop without a jump.
        Clip Standing(string name, float seconds, int from, int to) =>
            new Clip(name, seconds).Along(brew, AnimatedProperty.ScaleY, (0, Height(from)), (seconds / 2, Height(to) + 0.03f), (seconds, Height(to)));

        // An empty pot still shows a quarter of the brew: level 0 gives 0.25, half of FullPot
        // 0.625 and FullPot 1. The float factor comes first, so the division doesn't drop the
        // fraction.
        static float Height(int level) => 0.25f + 0.75f * level / Sheet1048.FullPot;
    }

    /// <summary>
    /// Makes the hidden template for one grade. Its figure has two balls, of which the skin chooses
    /// one, and a dark shade on top that starts out clear and is faded in by the dimmed states.
    /// </summary>
    BubblePath1048 AddPotBubble(TopBubble1048 pot, int grade)
    {
        const float Size = 56, Dark = 0.8f;
        BubblePath1048 path = Machine.Child<BubblePath1048>($"bubble {grade}").Hidden();
        Transform parts = SceneObject.Blueprint("bubble").Transform, body = parts.Child<Transform>("body");
        SpriteRenderer pale = body.Sprite(Orb(gradeTones[grade], Size, 0.55f), 0, "pale");
        SpriteRenderer full = body.Sprite(Orb(gradeTones[grade], Size), 0, "full");
        body.Sprite(LinkEffects.Words($"{Sheet1048.NumberAndGrade - grade}", 32, 38), 1).At(0, 7);
        body.Sprite(LinkEffects.Words(NameOfJackpot(grade), 50, 18, Tone.White), 1).At(0, -15);
        SpriteRenderer shade = body.Sprite(Orb(Tone.Deep, Size), 2, "shade").Tinted(Color.Hex("202038").WithAlpha(0));
        // The idle time grows with the grade, from 1.93 seconds for grade 1 to 2.45 for grade 5,
        // so that the bubbles don't rock in step. The change clip ends at the same darkness that
        // the dimmed clips hold, so passing from one to the other shows no jump.
        Figure figure = new Figure("bubble", parts).Wears(BubblePath1048.BaseSkin, pale).Moves(
            new Clip("idle", 1.8f + 0.13f * grade).Rocking(body, 5, 1.04f), new Clip("hit").Pulse(body, 1.35f),
            new Clip("dimd", 1).Fade(shade, Dark, Dark), new Clip("dimd_base", 1).Fade(shade, Dark, Dark).Scale(body, 0.85f, 0.85f),
            new Clip("shake1").Rocking(body, 10), new Clip("shake2").Rocking(body, 6), new Clip("shake3").Rocking(body, 22, 1.15f), new Clip("shake4").Rocking(body, 22).Fade(shade, Dark, Dark),
            new Clip("change", BubblePath1048.changeTime).Pulse(body, 1.5f).Fade(shade, 0, Dark), new Clip("reset2", 0.6f).Pulse(body, 1.4f));
        // The skins are named after the enum's members and all wear the full ball; only BaseSkin
        // wears the pale one.
        foreach (PICK_HIT_KIND place in Enum.GetValues<PICK_HIT_KIND>())
            figure.Wears($"{place}", full);
        path.skeleton = (SkeletonAnimation)figure.PutInto(path, SortingOrders.Effect - 5);
        path.removeText = path.Sprite(LinkEffects.Words("WON!", 96, 40, Tone.Teal), SortingOrders.Effect).At(0, -40).Hidden().SceneObject;
        path.dimdSound = path.Sound(Sounds.Flip);
        path.curve = path.Add<CurveMovement>();
        path.curve.min = -0.6f;
        path.curve.max = -0.4f;
        path.pot = pot.Transform;
        // Half the pot's width, turned from layout pixels into the engine's units.
        path.potReach = PotWidth / 2 * Placing.Unit;
        return path;
    }
}
