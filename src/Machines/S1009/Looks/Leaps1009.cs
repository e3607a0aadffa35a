/*
 * Builds the leaping dolphin and the splash for machine 1009, and a small pod that leaps in the
 * background. Add stores both figures on the machine as hidden templates. Dolphin and Splash make
 * one clip for each entry of SlotMachine1009.jumpAnimations, named by its length, so a new length
 * there gets its clips here too. RiseTime ties the two together, as it sets when the dolphin lands
 * and when the water answers.
 */
namespace Pelmora.Content.S1009;

using Pelmora.Engine;
using SkiaSharp;
using SlotGame;
using SlotGame.Machine.S1009;

/// <summary>The dolphin in the air, and the water that it leaves and meets.</summary>
static class Leaps1009
{
    public const float RiseTime = 0.1f;

    const float SplashTime = 0.55f;

    public static void Add(Cabinet<SlotMachine1009> cabinet)
    {
        cabinet.Machine.dolphinRef = Template(cabinet, Dolphin(cabinet), SortingOrders.Effect);
        cabinet.Machine.splashRef = Template(cabinet, Splash(), SortingOrders.Effect + 2);
    }

    /// <summary>Dolphins far out in the bay, which leap one after another.</summary>
    public static void AddPod(SpriteRenderer bay)
    {
        // A round lasts 6.5 s, but the leaps start at 0.5, 0.95 and 1.4 s and last 1.3 s each, so
        // the bay is calm for the rest of it.
        const float Leap = 1.3f, Round = 6.5f, Pause = 0.45f, Width = 70, Height = 56;
        float[] places = [-505, -470, -535];
        foreach ((int i, float x) in places.Index())
        {
            float start = 0.5f + i * Pause, end = start + Leap, top = (start + end) / 2;
            Transform leap = bay.Child<Transform>("leap").At(x, -20 - i * 14);
            SpriteRenderer dolphin = leap.Sprite(Art.Icon("dolphin:flip", 54), SortingOrders.Background + 1);
            // One ring lies where the dolphin leaves the water and one where it meets it again,
            // half a Width to either side.
            SpriteRenderer[] rings = [.. new[] { -Width / 2, Width / 2 }.Select(at => leap.Sprite(Ripple(), SortingOrders.Background + 1).At(at, -8))];
            // The height keys follow a parabola: a fifth of the leap away from the top it would
            // stand at 0.84 of the height, close to the 0.85 used. Outside the leap the scale is
            // 0, which hides the dolphin.
            Clip clip = new Clip("Leap", Round)
                .Along(dolphin, AnimatedProperty.AnchoredX, (start, -Width / 2 * Placing.Unit), (end, Width / 2 * Placing.Unit))
                .Along(dolphin, AnimatedProperty.AnchoredY, (start, 0), (top - Leap / 5, Height * 0.85f * Placing.Unit), (top, Height * Placing.Unit), (top + Leap / 5, Height * 0.85f * Placing.Unit), (end, 0))
                .Along(dolphin, AnimatedProperty.Scale, (0, 0), (start, 0), (start + 0.2f, 1), (end - 0.2f, 1), (end, 0), (Round, 0)).Turn(dolphin, 55, -75, Ease.Linear, start, end);
            // The second ring opens 0.15 s before the landing. The alpha keys at 0 and at the end
            // of the round keep both rings unseen in between.
            foreach ((SpriteRenderer ring, float from) in rings.Zip([start, end - 0.15f]))
                clip.Along(ring, AnimatedProperty.Scale, (from, 0.2f), (from + 0.7f, 0.6f)).Along(ring, AnimatedProperty.Alpha, (0, 0), (from, 0), (from + 0.1f, 0.9f), (from + 0.7f, 0), (Round, 0));
            leap.Animate(clip.Loops());
        }
    }

    static SceneObject Template(Cabinet<SlotMachine1009> cabinet, Figure figure, int order)
    {
        SkeletonObject holder = cabinet.Machine.Child<SkeletonObject>("template").Hidden();
        figure.PutInto(holder, order).initialAnimation = "";
        return holder.SceneObject;
    }

    /// <summary>Code moves it forward; its clips add the arc, and the nose that follows it.</summary>
    static Figure Dolphin(Cabinet<SlotMachine1009> cabinet)
    {
        const int Steps = 10;
        Transform parts = SceneObject.Blueprint("dolphin").Transform, body = parts.Child<Transform>("body");
        body.Light(Art.Glow(), Color.Hex("bff4ff"), 240, 0);
        body.Sprite(Art.Icon("dolphin:flip", 190), 1);
        Figure figure = new("dolphin", parts);
        foreach ((int reels, float seconds) in SlotMachine1009.jumpAnimations)
        {
            // Longer leaps go higher: 0.74 for one reel, 1.3 for five. The landing comes RiseTime
            // before the clip ends, which leaves time to dive.
            float height = 0.6f + 0.14f * reels, landing = seconds - RiseTime;
            // The arc is sampled at eleven points of a parabola that is 0 at both ends and reaches
            // the full height at step 5; step 2 gives 0.64 of it.
            Clip clip = new Clip($"jump{reels}", seconds)
                .Along(body, AnimatedProperty.AnchoredY, [.. Enumerable.Range(0, Steps + 1).Select(i => (seconds * i / Steps, height * 4 * i * (Steps - i) / (Steps * Steps)))])
                .Turn(body, 55, -75, Ease.Linear)
                .Along(body, AnimatedProperty.Scale, (0, 0.2f), (0.2f, 1), (seconds - 0.2f, 1), (seconds, 0));
            // Up to LongestTweenedJump the clip adds no forward way, as that movement comes from
            // code. Beyond it the clip itself carries the body, for five reels by four cells plus
            // ExitDistance.
            float way = reels > SlotMachine1009.LongestTweenedJump ? (reels - 1 + SlotMachine1009.ExitDistance) * cabinet.Layout.Cell.X * Placing.Unit : 0;
            // Half the way falls on the middle of the time between rise and landing, so the speed
            // is the same in both halves.
            figure.Moves(clip.Along(body, AnimatedProperty.AnchoredX, (RiseTime, 0), (seconds / 2, way / 2), (landing, way)));
        }
        return figure;
    }

    static Figure Splash()
    {
        const int Drops = 7;
        Transform parts = SceneObject.Blueprint("splash").Transform, water = parts.Child<Transform>("water");
        SpriteRenderer ripple = water.Sprite(Ripple(), 0), crown = water.Sprite(Crown(), 1);
        SpriteRenderer[] drops = [.. Enumerable.Range(0, Drops).Select(_ => water.Sprite(Art.Icon("droplet", 26), 2))];
        // The "out" clips wait for the duration less twice RiseTime, which is the span from the
        // end of the rise to the landing in Dolphin. A leap of 1 s gives a wait of 0.8 s.
        return new Figure("splash", parts).Moves([Splashing("in", 0), .. SlotMachine1009.jumpAnimations.Select(jump => Splashing($"out{jump.Count}", jump.Duration - 2 * RiseTime))]);

        Clip Splashing(string name, float start)
        {
            // For a start at 0 the water peaks at 0.22 s and is gone at 0.55 s; the clip runs 0.05
            // s longer.
            float end = start + SplashTime, top = start + SplashTime * 0.4f;
            Clip clip = new Clip(name, end + 0.05f).During(water, start, end)
                .Scale(ripple, 0.3f, 1.3f, Ease.OutCubic, start, end).Fade(ripple, 1, 0, Ease.InQuad, start, end)
                .Along(crown, AnimatedProperty.ScaleY, (start, 0.1f), (top, 1.1f), (end, 0.2f)).Fade(crown, 1, 0, Ease.InQuad, top, end);
            // The seven drops fan out evenly from -0.9 to 0.9, as the whole-number half of 7 is 3.
            // Odd ones rise to 1.15 and even ones to 0.8, so the spray looks uneven.
            foreach ((int i, SpriteRenderer drop) in drops.Index())
                clip.Along(drop, AnimatedProperty.AnchoredX, (start, 0), (end, (i - Drops / 2) * 0.3f))
                    .Along(drop, AnimatedProperty.AnchoredY, (start, 0), (top, 0.8f + i % 2 * 0.35f), (end, 0.3f)).Fade(drop, 1, 0, Ease.InQuad, top, end);
            return clip;
        }
    }

    static Sprite Ripple() => Art.Draw(new Picture("ripple", 170, 60, c =>
    {
        // The outer oval spans 7 to 163 of the 170 wide picture, which leaves room for its line of
        // 5.
        c.Oval(85, 30, 78, 24, Ink.Fill(Ink.Rgb("5ad8ff", 0.55f)));
        c.Oval(85, 30, 78, 24, Ink.Line(SKColors.White, 5));
        c.Oval(85, 30, 52, 14, Ink.Line(SKColors.White, 3));
    }));

    /// <summary>Its foot is the middle of the picture, so that it grows upward.</summary>
    static Sprite Crown() => Art.Draw(new Picture("watercrown", 160, 190, c =>
    {
        using SKPath water = Shapes.Svg("M40,98 Q34,62 8,40 Q36,42 48,66 Q50,36 40,14 Q64,30 68,58 Q72,24 82,4 Q92,26 94,58 Q100,30 122,14 Q110,38 112,66 Q126,42 152,40 Q126,62 120,98 Q80,112 40,98 Z");
        c.Draw(water, Ink.Around(SKColors.White, 5));
        c.Draw(water, Ink.Down(4, 108, SKColors.White, Ink.Rgb("9aecff"), Ink.Rgb("1aa8e8")));
    }));
}
