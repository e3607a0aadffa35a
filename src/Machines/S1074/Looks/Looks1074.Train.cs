/*
 * Builds the train with its row of bottles, and the comet that carries the multiplier. AddTrain
 * hands the machine its main animator and its MultipleFeature1074, filling in the bottles, delays,
 * sound and verdict signs which that component plays with. AddTrail hands it the
 * BottleTrailEffect1074, with a clip timed to the effect's own fields. Clips are named by the
 * constants that the machine and the feature use as triggers, so both sides must keep the same
 * names. Cracking and Shards also serve the bottles of the popup.
 */
namespace Pelmora.Content.S1074;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1074;
using static SlotGame.Machine.S1074.MultipleFeature1074;
using static SlotGame.Machine.S1074.SlotMachine1074;

/// <summary>The train, its bottles, and the flight of the multiplier.</summary>
partial class Looks1074
{
    /// <summary>
    /// The base of the train's layers: light at -1, words at +1, bottles at +3, and verdict signs
    /// and gunsights above them.
    /// </summary>
    const int TrainOrder = SortingOrders.Frame + 12;

    static void AddTrain(Cabinet<SlotMachine1074> cabinet)
    {
        SlotMachine1074 machine = cabinet.Machine;
        Transform train = machine.Child<Transform>("train").At(0, 134), wagon = train.Signboard(cabinet.Theme, 540, 46, TrainOrder).At(80, 0);
        SpriteRenderer engine = train.Sprite(Art.Icon("locomotive", 176), TrainOrder, "engine").At(-278, 52).Breathing(0.015f, 0.5f);
        Particles steam = train.Bubbles(10, 500, 4).At(-322, 112);
        steam.sprites = [Art.Cloud()];
        steam.startSize = new FloatRange(30, 60);
        steam.startLifetime = new FloatRange(0.7f, 1.1f);
        steam.SortingOrder = engine.SortingOrder - 1;
        wagon.Signboard(cabinet.Theme, 520, 96, TrainOrder - 2).At(0, 62);
        foreach (float x in (ReadOnlySpan<float>)[-246, 246])
            wagon.Sprite(Art1074.Wheel(), TrainOrder + 2).At(x, -12).Turning(2);

        // Two groups take turns: Calm clips show the standing words, Alert clips the call and the
        // light. Each clip sets all three, so it does not matter which one played before.
        Transform standing = wagon.Child<Transform>("standing"), calling = wagon.Child<Transform>("calling").Hidden();
        WorldText usual = Words(standing, "BOTTLES CAN MULTIPLY ANY WIN"), free = Words(standing, "A BOTTLE FOR EVERY WIN").Hidden();
        WorldText shooting = Words(calling, "THE LAST BOTTLE COUNTS!");
        SpriteRenderer light = wagon.Light(Art.Glow(), Color.Hex("ffe9a0"), 330, TrainOrder - 1).At(0, 80).Hidden();
        // Stretches the round glow to 2.2 times its width and 0.8 times its height, to suit the
        // long row.
        light.Transform.LocalScale *= new Vector3(2.2f, 0.8f, 1);
        // The skip clip starts where the slow one ends, with the light full and the words at scale
        // 1, so that skipping lands on the same picture. The result clip fades the light and moves
        // on to the idle clip by itself.
        machine.mainAnim = train.Animate(
            Calm(MAIN_ANIM_TRIGGER_NORMAL).Show(usual).Hide(free),
            Calm(MAIN_ANIM_TRIGGER_FREESPIN).Hide(usual).Show(free),
            Alert(MAIN_ANIM_TRIGGER_MULTIPLE, 0.8f).Fade(light, 0, 1).Scale(shooting, 1.8f, 1, Ease.OutBack, 0, 0.4f),
            Alert(MAIN_ANIM_TRIGGER_MULTIPLE_SKIP, 0.1f).Fade(light, 1, 1).Scale(shooting, 1, 1),
            Alert(MAIN_ANIM_TRIGGER_MULTIPLERESULT, 1.2f).Fade(light, 1, 0).Then(MAIN_ANIM_TRIGGER_FREESPINIDLE_SKIP),
            Calm(MAIN_ANIM_TRIGGER_FREESPINIDLE_SKIP));

        MultipleFeature1074 row = machine.multipleFeature = wagon.Child<MultipleFeature1074>("bottles").At(0, 80);
        // Subtracting 2 centres a row of five: -204, -102, 0, 102 and 204.
        row.bottleInfos = [.. Sheet1074.Bottles.Select((multiply, i) => Bottle(row.Child<Transform>("bottle").At((i - 2) * 102, 0), multiply))];
        // One delay for each bottle: four before the shots and the last before the choice, 1.75 s
        // in all at full pace. The longest, 0.8 s, comes before the last shot. A sixth bottle
        // would need a sixth delay, or Play would index past the end.
        row.bottleOpenDelayList = [0, 0.3f, 0.3f, 0.8f, 0.35f];
        row.selectBottomDelayOnSkip = 0.4f;
        row.bottleSFX = Shot(row);
        row.verdict = wagon.Child<MultiplyView1074>("verdict");
        // The first bottle gets no sign; the others each get one, hidden until the verdict calls
        // for it.
        row.verdict.InfoList = [.. Sheet1074.Bottles.Skip(1).Select(multiply => new MultiplyView1074.Info { multiply = multiply, target = Verdict(cabinet.Theme, row.verdict, multiply) })];
        // The verdict and the broken bottles stay on view after Play, so a new spin or a change of
        // reel mode has to clear them.
        cabinet.WhenState(SlotMachineState.SPIN_START, row.Reset);
        cabinet.Events.OnChangeReelMode.Bind(row, nameof(row.Reset));

        Clip Calm(string name) => new Clip(name).Show(standing).Hide(calling).Hide(light);
        Clip Alert(string name, float seconds) => new Clip(name, seconds).Hide(standing).Show(calling).Show(light);
        static WorldText Words(Component parent, string words) => parent.Letters(words, 24, TrainOrder + 1).Sized(420, 30);
    }

    static SceneObject Verdict(Theme theme, Component parent, int multiply)
    {
        Transform sign = parent.Signboard(theme, 440, 46, TrainOrder + 4).Hidden();
        WorldText words = sign.Letters($"ALL WINS X{multiply}!", 30, TrainOrder + 5).Sized(400, 36);
        sign.Animate(new Clip("Show", 0.4f).Scale(words, 1.8f, 1, Ease.OutBack));
        return sign.SceneObject;
    }

    /// <summary>
    /// The animator sits on the bottle's own place, so Reset can switch the whole bottle off and
    /// on. "Idle" is empty and comes first, as the state to start from.
    /// </summary>
    static BottleInfo Bottle(Transform place, int multiply)
    {
        SpriteRenderer rays = place.Light(Art.Rays(), Color.Hex("ffe27a"), 260, TrainOrder + 2).Turning(5).Hidden();
        SpriteRenderer whole = place.Sprite(Art1074.Bottle(multiply), TrainOrder + 3, "whole");
        Particles shards = Shards(place, multiply).With(burst => burst.SortingOrder = SortingOrders.Effect);
        return new()
        {
            multiply = multiply,
            target = place,
            anim = place.Animate(
                new Clip("Idle"),
                Cracking(whole, place.Sprite(Art1074.Bottle(multiply, true), TrainOrder + 3, "foot"), place.Sprite(Art1074.Sight(), TrainOrder + 5, "sight"), shards),
                new Clip(BOTTLE_ANIM_TRIGGER_SELECT, 0.6f).Show(rays).Fade(rays, 0, 1).Along(whole, AnimatedProperty.Scale, (0, 1), (0.2f, 1.45f), (0.6f, 1.2f)),
                new Clip(BOTTLE_ANIM_TRIGGER_SELECT_X1, 0.9f).Turn(whole, 18, 0, Ease.OutElastic)),
        };
    }

    /// <summary>
    /// The sight closes in from 1.8 to 1 within 0.08 s; at that moment the whole bottle gives way
    /// to the foot and the shards, and the sight goes at 0.3 s. Foot, sight and shards are hidden
    /// here at once, so callers can pass them in as they were made.
    /// </summary>
    static Clip Cracking(Component whole, Component foot, Component sight, Component shards)
    {
        const float Hit = 0.08f;
        return new Clip(BOTTLE_ANIM_TRIGGER_CRACK, 0.4f)
            .During(sight.Hidden(), 0, 0.3f).Scale(sight, 1.8f, 1, Ease.OutQuad, 0, Hit).Hide(whole, Hit).Show(foot.Hidden(), Hit).Show(shards.Hidden(), Hit);
    }

    static Particles Shards(Component place, int multiply) => place.Burst(22, 420, Art1074.Shard(multiply)).With(burst =>
    {
        burst.shapeSize = new Vector3(25);
        burst.startLifetime = new FloatRange(0.4f, 0.8f);
    });

    static void AddTrail(Cabinet<SlotMachine1074> cabinet)
    {
        // Starts hidden, since BottleTrailEffect1074.Play switches it on.
        BottleTrailEffect1074 trail = cabinet.Machine.bottleTrailEffect = cabinet.Machine.Child<BottleTrailEffect1074>("trail").Hidden();
        Transform body = trail.Child<Transform>("comet");
        body.Light(Art.Glow(), cabinet.Theme.Accent, 150, SortingOrders.Effect);
        Particles sparks = trail.Sparkles(50, 50, 80).With(tail => tail.useWorldSpace = true);
        sparks.SortingOrder = SortingOrders.Effect;
        trail.multiplyView = Badges(body, SortingOrders.Effect + 1);
        trail.bottleTrailAnimCurve = Curves.Ease(Ease.InOutCubic);
        // Taken from the effect's fields as they are now: landing is 0.8 and gone is 0.8 + 0.3 =
        // 1.1. A later change to those times would not reach the clip.
        float landing = trail.bottleTrailTime, gone = landing + trail.bottleTrailAfterDelay;
        // Scales the body and not the trail, whose position the tween moves. The badge swells
        // again at 1.0 s, after landing, and shrinks to nothing at 1.1 s.
        trail.Animate(new Clip("Fly", gone + 0.1f).Along(body, AnimatedProperty.Scale, (0, 0.8f), (0.3f, 1.9f), (landing, 1.4f), (gone - 0.1f, 1.9f), (gone, 0)).Hide(sparks, gone));
        cabinet.WhenState(SlotMachineState.SPIN_START, trail.Stop);
    }
}
