/*
 * Builds the roof's pots, the panda and the sign for a multiple burst, and hands them to the
 * machine's own components. Add is the entry: it creates the progress and trail components, fills
 * both from AddPot, makes a group of light beams for each combination of pots, then puts in the
 * panda and the sign. A pot is known either by its index, which picks place, colour, text and
 * emblem, or by a bit in a set, which In turns back into indexes. The machine's linkSymbolManager
 * has to be set before Add runs, because its reference is taken here.
 */
namespace Pelmora.Content.S1061;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1061;

/// <summary>The three pots on the roof, and the panda behind them.</summary>
static class Pots1061
{
    /// <summary>
    /// Places are counted from the middle pot, so the pots stand at x = -226, 0 and 226;
    /// AddFollower uses the same numbers to keep the beams over them.
    /// </summary>
    const float PotY = 196, Apart = 226;
    /// <summary>
    /// Base for the layers here: the panda lies 8 below it, the beams 1 below, the plates and their
    /// letters 8 and 9 above.
    /// </summary>
    const int Order = SortingOrders.Display - 20;

    /// <summary>Purple, red, blue.</summary>
    public static readonly Tone[] Tones = [Tone.Purple, Tone.Red, Tone.Blue];
    public static readonly string[] Powers = ["4 SPINS", "UPGRADES", "8 ROWS"];

    /// <summary>
    /// Shares its index with Tones and Powers, so a new order has to be made in the three arrays
    /// together.
    /// </summary>
    static readonly string[] emblems = ["hourglass-done", "firecracker:gold", "old-key:gold"];

    public static Sprite Vessel(int pot) => PotArt.Cauldron(ColorOf(pot), emblems[pot]);

    /// <summary>The pots of a set of bits.</summary>
    public static int[] In(int pots) => [.. Enumerable.Range(0, Sheet1061.PotCount).Where(pot => (pots >> pot & 1) != 0)];

    public static void Add(Cabinet<SlotMachine1061> cabinet, Transform stage)
    {
        SlotMachine1061 machine = cabinet.Machine;
        PotProgress1061 progress = machine.potProgress = machine.Add<PotProgress1061>();
        PotTrail1061 trail = machine.potTrail = machine.Add<PotTrail1061>();
        trail.potProgress = progress;
        trail.linkSymbolManager = machine.linkSymbolManager;
        trail.movableEffectRoot = machine.Child<Transform>("trails");
        trail.commonPoolRoot = machine.Child<Transform>("idle trails").SceneObject;
        (progress.PurplePot, trail.purplePotTr, trail.purplePotEffectRef) = AddPot(machine, stage, 0);
        (progress.RedPot, trail.redPotTr, trail.redPotEffectRef) = AddPot(machine, stage, 1);
        (progress.BluePot, trail.bluePotTr, trail.bluePotEffectRef) = AddPot(machine, stage, 2);
        // One follower for each non-empty set of pots, with the set's bits as its type. The sort
        // is stable, so three pots give 1, 2, 4, 3, 5, 6, 7: single pots come before pairs.
        progress.pandaFollow = [.. Enumerable.Range(1, Sheet1061.AllPots).OrderBy(int.PopCount)
            .Select(pots => new PotProgress1061.PandaFollow { type = (PotFeatureType)pots, obj = AddFollower(stage, pots) })];
        machine.pandaSpine = (SkeletonAnimation)MakePanda().PutInto(stage.Child<Transform>("panda").At(0, 300), Order - 8);
        cabinet.WhenState(SlotMachineState.LINK_RESPIN_SCATTER, progress.OnHitAction);
        cabinet.WhenState(SlotMachineState.LINK_RESPIN_SCATTER, machine.OnHitPotPanda);
        AddMixSignal(cabinet);
    }

    static Color ColorOf(int pot) => Shades.Of(Tones[pot]).Main.ToColor();

    static (Animator, Transform, MovableEffect) AddPot(SlotMachine1061 machine, Transform stage, int index)
    {
        Transform place = stage.Child<Transform>($"place {index}").At((index - 1) * Apart, PotY);
        PotLook pot = new(place, Vessel(index), ColorOf(index));
        pot.Root.Scaled(0.62f);
        place.Sprite(Art.Plate(Tones[index]), Order + 8).At(0, -52, 260, 68).Scaled(0.5f);
        place.Letters(Powers[index], 21, Order + 9, Fonts.White).At(0, -51, 112, 26);

        // There is one step more than the top level, and Height turns the steps into fractions
        // that end at 1. With a top level of 3, steps 1 to 4 would stand at 0.25, 0.5, 0.75 and 1.
        int[] steps = [.. Enumerable.Range(1, Sheet1061.TopPotLevel + 1)];
        Animator animator = pot.Root.Animate(
        [
            new Clip(PotProgress1061.Idle, 0.01f).Hide(pot.Fountain).Fade(pot.Flash, 0, 0).Turn(pot.Body, 0, 0),
            .. steps.Select(step => pot.Holding(pot.Rest($"rest {step}"), Height(step), Height(step))),
            .. steps.Select(step => pot.Holding(new Clip($"rise {step}", 0.4f), Height(step - 1), Height(step)).Then($"rest {step}")),
            pot.Catch(PotProgress1061.Collect).Then(PotProgress1061.Idle),
            new Clip(PotProgress1061.Upgrade, 0.4f).Pulse(pot.Body, 1.25f).Fade(pot.Flash, 1, 0).Then(PotProgress1061.Idle),
            pot.Holding(pot.Burst(PotProgress1061.Hit, 2.4f), 1, 1).Then(PotProgress1061.Idle),
        ]);
        foreach (int step in steps)
        {
            // Idle leads straight to the rest that matches Step. Collect, Upgrade and Hit end in
            // Idle, so after them the pot settles at its level without a rise.
            animator.Leads(PotProgress1061.Idle, $"rest {step}", PotProgress1061.Step, step);
            // A change of Step at rest plays the rise into the new step, which starts one step
            // below its target. A rest has no lead for its own step, or it would rise again and
            // again.
            foreach (int before in steps.Where(before => before != step))
                animator.Leads($"rest {before}", $"rise {step}", PotProgress1061.Step, step);
        }
        return (animator, pot.Mouth, machine.Flight(Art1061.Coin(Tones[index]), ColorOf(index), 54, 0.55f).Named($"flight {index}").Hidden());

        static float Height(int step) => step / (Sheet1061.TopPotLevel + 1f);
    }

    /// <summary>Beams of light stand over the pots that have burst.</summary>
    static SceneObject AddFollower(Transform stage, int pots)
    {
        Transform follower = stage.Child<Transform>($"follower {pots}").Hidden();
        Clip rise = new("Rise", 1.4f);
        foreach (int pot in In(pots))
        {
            Transform beams = follower.Child<Transform>($"beams {pot}").At((pot - 1) * Apart, PotY + 30);
            beams.Light(Art.Rays(), Color.Lerp(ColorOf(pot), Color.White, 0.3f), 460, Order - 1).Turning(4);
            rise.Along(beams, AnimatedProperty.Scale, (0, 0), (1, 0), (1.4f, 1));
        }
        follower.Animate(rise);
        return follower.SceneObject;
    }

    static Figure MakePanda()
    {
        Transform parts = SceneObject.Blueprint("panda").Transform, body = parts.Child<Transform>("body");
        body.Sprite(Art1061.Belly(), 1, "belly").At(0, -56);
        SpriteRenderer head = body.Sprite(Art.Icon("panda", 128), 2, "head").At(0, 14);
        Transform left = AddArm("left", -1), right = AddArm("right", 1);
        right.Sprite(Art.Icon("ingot", 56), 3, "ingot").At(0, 76);
        return new Figure("panda", parts).Moves(
            Move("idle", 2.4f, 4, 6, 0), Move("idle2", 2.4f, -10, 2, 0), Move("idle3", 1.8f, 2, 30, 0.03f),
            Move(SlotMachine1061.PANDA_HIT, 1.6f, 12, 50, 0.2f), Move(SlotMachine1061.PANDA_HIT_POT, 2.8f, 8, -55, 0.14f));

        Transform AddArm(string name, int side) => body.Child<Transform>(name).At(side * 52, -52).With(arm => arm.Sprite(Art1061.Arm(), 0, "arm").At(0, 34));

        // Head, arms and body swing to and fro twice.
        Clip Move(string name, float seconds, float nod, float wave, float hop)
        {
            const float ArmAtRest = 62;
            // Swing sets five keys a quarter of the clip apart and displaces the odd ones, so
            // start and end match. In "idle", with a wave of 6, the left arm goes 62, 56, 62, 56,
            // 62 degrees and the right arm mirrors it. The head has its own keys: once to one
            // side, once to the other.
            return new Clip(name, seconds).Along(head, AnimatedProperty.RotationZ, (0, 0), (seconds / 4, nod), (seconds * 0.75f, -nod), (seconds, 0))
                .Along(left, AnimatedProperty.RotationZ, Swing(ArmAtRest, -wave)).Along(right, AnimatedProperty.RotationZ, Swing(-ArmAtRest, wave))
                .Along(body, AnimatedProperty.PositionY, Swing(0, hop));

            (float, float)[] Swing(float rest, float way) => [.. Enumerable.Range(0, 5).Select(i => (seconds * i / 4, rest + i % 2 * way))];
        }
    }

    /// <summary>Three coins whirl into each other: more than one pot is going to burst.</summary>
    static void AddMixSignal(Cabinet<SlotMachine1061> cabinet)
    {
        const float Seconds = 1.9f;
        // The search takes in inactive children. A SignalEffect must already be in the machine,
        // since its spinList is extended below.
        SignalEffect signals = cabinet.Machine.GetComponentInChildren<SignalEffect>(true)!;
        Transform sign = signals.Child<Transform>("pot mix").At(0, cabinet.Layout.Center.Y).Hidden(), whirl = sign.Child<Transform>("whirl");
        whirl.Light(Art.Rays(), Looks1061.Gold, 640, SortingOrders.Effect);
        foreach ((int pot, Tone tone) in Tones.Index())
            whirl.Child<Transform>($"arm {pot}").Turned(pot * 120).Sprite(Art1061.Coin(tone), SortingOrders.Effect + 1).At(0, 120).Scaled(1.5f);
        // The whirl makes two and a half turns, faster towards the end, and has shrunk to nothing
        // when the clip stops.
        sign.Animate(new Clip("Mix", Seconds).Turn(whirl, 0, -900, Ease.InQuad).Along(whirl, AnimatedProperty.Scale, (0, 0), (0.3f, 1.1f), (1.4f, 0.9f), (Seconds, 0)));
        signals.spinList.Add(new()
        {
            id = SlotMachine1061.SIGNAL_NAME_POT_MIX,
            duration = Seconds,
            lifeTime = Seconds - 0.2f,
            target = sign.SceneObject,
            sound = signals.Sound(Sounds.Magic),
            conditions = [new()],
        });
    }
}
