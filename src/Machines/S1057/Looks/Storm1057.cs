/*
 * Adds what flashes, glows and covers the screen. Add first builds the skies, then the strikes for
 * spins and good signals, then the two transitions and the shake, and hands them to the machine.
 * The machine's animator picks the sky by the SlotState number, while the transitions react to the
 * IsIn flag that FreeTransition1057 sets. Their clips call ExecuteTransition when the wipe has
 * shut, so what the action changes is hidden from view.
 */
namespace Pelmora.Content.S1057;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1057;

/// <summary>The weather: lightning in the sky, the light of each feature, and the transitions between them.</summary>
static class Storm1057
{
    /// <summary>
    /// Room for the wipe to shut, hold and open again, with 0.1 to spare.
    /// </summary>
    const float Hold = 0.3f, TransitionTime = 2 * Wipe.Shut + Hold + 0.1f;

    public static void Add(Cabinet<SlotMachine1057> cabinet)
    {
        SlotMachine1057 machine = cabinet.Machine;
        AddSkies(cabinet);

        machine.spinEffects = [AddStrikes(cabinet, SortingOrders.Background + 5, -500), AddStrikes(cabinet, SortingOrders.Background + 5, 500)];
        cabinet.WhenState(SlotMachineState.SPIN_START, machine.ShowRandomSpinEffect);
        machine.goodSignalAnim = AddStrikes(cabinet, SortingOrders.Effect, -300, 150, -150, 300, 0);
        machine.goodSignalStartDelay = new MinMaxFloat(0.1f, 0.4f);
        machine.goodSignalDuration = 1.4f;
        machine.goodSignalSFX = machine.Sound(Sounds.Lightning);

        machine.freeTransition = AddTransition<FreeTransition1057>(cabinet, "free transition");
        // The free transition goes straight between its two ends, from In to Out and back.
        machine.freeTransition.anim.OnFlag("IsIn", true, "Out", "In").OnFlag("IsIn", false, "In", "Out");
        machine.linkTransition = AddTransition<LinkTransition1057>(cabinet, "link transition").Hidden();
        // Out starts from Idle here, not from In; the object is switched off by Close between
        // uses.
        machine.linkTransition.anim.OnFlag("IsIn", false, "Idle", "Out");
        machine.freeTransitionInDuration = machine.freeTransitionOutDuration = machine.linkTransitionOutDuration = TransitionTime;
        machine.linkTransitionInDuration = TransitionTime + 0.4f;

        Transform ground = machine.Child<Transform>("shaken");
        // From here on the shake moves the cabinet's item with its children. AddSkies has already
        // moved the halo out to the machine, so that stays still.
        cabinet.Item.Transform.SetParent(ground, false);
        machine.shakeAnim = ground.Animate(new Clip("Rest"), Shake("TransitionIn"), Shake("TransitionOut"));

        // Eleven keys: the first and last are 0, so the ground ends where it began; odd ones
        // between are 0.08 and even ones -0.08.
        Clip Shake(string name) => new Clip(name, Wipe.Shut)
            .Along(ground, AnimatedProperty.PositionX, [.. Enumerable.Range(0, 11).Select(i => (i * Wipe.Shut / 10, i % 10 == 0 ? 0 : i % 2 * 0.16f - 0.08f))]).Then("Rest");
    }

    static T AddTransition<T>(Cabinet<SlotMachine1057> cabinet, string name) where T : FreeTransition1057, new()
    {
        Wipe wipe = cabinet.AddWipe(name);
        T transition = wipe.Root.Add<T>();
        // The transition has to exist by now, because Pass binds its ExecuteTransition.
        transition.anim = wipe.Animate(Pass("In"), Pass("Out")).OnFlag("IsIn", true, "Idle", "In");
        return transition;

        // It stays at its end, since the flag decides on the way from there.
        Clip Pass(string state) => wipe.Pass(state, Hold).Call(Wipe.Shut, transition.ExecuteTransition).Then("");
    }

    /// <summary>Free spins are played in golden light, the link in the thick of the storm.</summary>
    static void AddSkies(Cabinet<SlotMachine1057> cabinet)
    {
        SlotMachine1057 machine = cabinet.Machine;
        Vector2 screen = cabinet.Layout.Screen, window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        SpriteRenderer golden = machine.Sprite(Art.Background(cabinet.Theme with { Time = TimeOfDay.Dusk, OwnScenery = Art1057.GoldenSky }, screen.X, screen.Y), SortingOrders.Background, "golden").Hidden();
        golden.Add<Backdrop>();
        SpriteRenderer far = AddSheetLightning(machine);
        SpriteRenderer halo = cabinet.Item.Halo(SortingOrders.Frame + 1).Sized(window.X + 84, window.Y + 84).Tinted(cabinet.Theme.Accent).Twinkling(0.45f, 1.4f).Hidden();
        halo.Transform.SetParent(machine.Transform, true);
        Transform storm = AddStrikes(cabinet, SortingOrders.Background + 5, -530, 540).Transform;
        // AddStrikes makes a clip that plays once, but the storm lasts as long as the link.
        storm.GetComponent<Animator>()!.Controller!.states[0].clip!.loop = true;
        // ShowOnly hides what a clip doesn't name from this list, so something new that depends on
        // the state belongs in it.
        Component[] all = [cabinet.Background, golden, far, halo, storm, cabinet.Logo];
        machine.machineAnimator = machine.Animate(
            new Clip("Regular").ShowOnly(all, cabinet.Background, far, cabinet.Logo).When("SlotState", 0),
            new Clip("Free").ShowOnly(all, golden, halo, cabinet.Logo).When("SlotState", 1),
            new Clip("Link").ShowOnly(all, cabinet.Background, storm, halo).When("SlotState", 2));
    }

    /// <summary>A far light over the temple, twice in a short while and then not for some time.</summary>
    static SpriteRenderer AddSheetLightning(Component sky)
    {
        // The peaks come 2.05 and 2.24 seconds into the loop. It is dark from 2.7 to the end at
        // 6.5 and for the first 2 seconds of the next round.
        const float Start = 2, Pause = 6.5f;
        SpriteRenderer light = sky.Light(Art.Glow(), Color.Hex("c8f4ff"), 300, SortingOrders.Background + 1).At(530, 200);
        light.Animate(new Clip("Flash", Pause).Along(light, AnimatedProperty.Alpha,
            (0, 0), (Start, 0), (Start + 0.05f, 0.9f), (Start + 0.18f, 0.2f), (Start + 0.24f, 0.8f), (Start + 0.7f, 0), (Pause, 0)).Loops());
        return light;
    }

    /// <summary>Hidden bolts from the top of the sky, one after the other.</summary>
    static SceneObject AddStrikes(Cabinet<SlotMachine1057> cabinet, int order, params float[] places)
    {
        const float Gap = 0.22f;
        Transform strikes = cabinet.Machine.Child<Transform>("lightning").Hidden();
        // Two bolts make a clip of 2.04 seconds, the second starting at 0.27 and out at 0.82.
        Clip clip = new("Strike", places.Length * Gap + 1.6f);
        foreach ((int i, float x) in places.Index())
        {
            // Three shapes in turn, leaning by 7 degrees to either side of -90.
            SpriteRenderer bolt = strikes.Sprite(BoltParts.DrawFork(i % 3, Color.Hex("3aa8ff")), order).At(x, 40).Turned(i % 2 * 14 - 97).Scaled(2.1f);
            float start = 0.05f + i * Gap;
            clip.Along(bolt, AnimatedProperty.Alpha, (0, 0), (start, 0), (start + 0.03f, 1), (start + 0.12f, 0.3f), (start + 0.18f, 1), (start + 0.55f, 0));
        }
        strikes.Animate(clip);
        return strikes.SceneObject;
    }
}
