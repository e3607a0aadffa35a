/*
 * Builds the blue and the red pole, the flying sparks and the looks of the wilds, and connects
 * them to the machine, TotemController1018 and WildParticle1018. MakePole stacks the heads from
 * the foot up and puts the score above them. AddFigure makes each head and the score button from a
 * sleeping and a lit picture, with clips named by the controller's constants, so a clip played by
 * such a name wakes the figure or darkens it. The poles start hidden.
 */
namespace Pelmora.Content.S1018;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1018;
using static SlotGame.Machine.S1018.TotemController1018;

/// <summary>The two poles of free spins, and the birds that wake them.</summary>
partial class Looks1018
{
    /// <summary>
    /// Head i stands at PoleFoot + i * 84, so the third is at -38. The blue pole takes -PoleX.
    /// </summary>
    const float PoleX = 398, PoleFoot = -206;

    static void AddTotems(Cabinet<SlotMachine1018> cabinet)
    {
        SlotMachine1018 machine = cabinet.Machine;
        TotemController1018 totems = machine.totemCtrl = cabinet.Canvas.Child<TotemController1018>("totems");
        RectTransform poles = totems.Box("poles").Hidden();
        totems.totemObject = poles.SceneObject;
        totems.blue = MakePole(poles.Box("blue").At(-PoleX, 0), Tone.Blue, "EXTRA SPINS", "+");
        totems.red = MakePole(poles.Box("red").At(PoleX, 0), Tone.Red, "ALL WINS", "X");
        WildParticle1018 sparks = machine.wildParticle = machine.Child<WildParticle1018>("sparks");
        machine.mainWildSymbolID = $"{Sheet1018.Wild}";
        // The machine and the sparks get the same text, so that both know a wild by the same ID.
        machine.blueWildSymbolID = sparks.blueWildSymbolID = $"{Sheet1018.BlueWild}";
        machine.redWildSymbolID = sparks.redWildSymbolID = $"{Sheet1018.RedWild}";
        sparks.wildParticleRoot = sparks.Transform;
        sparks.wildParticlePool = sparks.Child<Transform>("spare").SceneObject;
        // The flight takes particleLiftTime. The sparkle added next is one order above the trail
        // that MakeFlyer gives, so the head stays in front.
        sparks.wildParticleReference = MakeFlyer(sparks, sparks.particleLiftTime);
        Particles head = sparks.wildParticleReference.Sparkles(4, 4, 40);
        head.startSize = new FloatRange(90, 130);
        head.startLifetime = 0.2f;
        head.SortingOrder = SortingOrders.Effect + 1;
        sparks.blue_particle_sound = sparks.Sound(Sounds.Fly);
        sparks.red_particle_sound = sparks.Sound(Sounds.Whoosh);
        foreach ((int wild, string ground) in (ReadOnlySpan<(int, string)>)[(Sheet1018.Wild, "0c4210"), (Sheet1018.BlueWild, "0a2468"), (Sheet1018.RedWild, "4c0420")])
        {
            cabinet.AddLook(wild, SymbolVisualType.Etc1, Pose.Glow, seconds: 2);
            cabinet.AddLook(wild, SymbolVisualType.Etc2, Pose.Appear, seconds: machine.stickyWildLockTime);
            cabinet.AddLook(wild, SymbolVisualType.Etc4, Pose.Win);
            cabinet.AddStickyGround(wild, Color.Hex(ground));
        }
    }

    static Pole MakePole(RectTransform place, Tone tone, string name, string sign)
    {
        Color color = Shades.Of(tone).Main.ToColor();
        Pole pole = new()
        {
            lightBG = place.Glow(color).At(0, -40, 300, 620).Twinkling(0.6f).SceneObject,
            totems = [.. Enumerable.Range(0, Sheet1018.Totems).Select(i =>
                AddFigure(place, Art1018.Head(tone, i, false), Art1018.Head(tone, i, true), color, i).At(0, PoleFoot + i * Art1018.HeadHeight))],
            explo_sound = place.Sound(Sounds.Lightning),
            light_sound = place.Sound(Sounds.Collect),
        };
        // Set after the initializer, since it reads pole.totems. Target i belongs to head i.
        pole.totemParticleTargets = [.. pole.totems.Select(totem => totem.Transform)];
        // A head's height above the top head's place, and 18 more: three heads would give 64.
        RectTransform score = place.Box("score").At(0, PoleFoot + Sheet1018.Totems * Art1018.HeadHeight + 18);
        pole.lightObject = score.Rays(color, 280).SceneObject;
        pole.scoreLight = AddFigure(score, Art.RoundButton(tone, "", 124, Press.Disabled), Art.RoundButton(tone, "", 124), color, 0);
        score.Title(sign, 44).At(-20, 4);
        pole.scoreText = score.Title("0", 62).At(16, 4, 50, 72);
        score.Label(name, 22).At(0, 68);
        return pole;
    }

    /// <summary>Something that falls into its place, sleeps, and wakes with a flash.</summary>
    /// <param name="turn">How many fall before it.</param>
    static SkeletonGraphic AddFigure(Component parent, Sprite asleep, Sprite awake, Color color, int turn)
    {
        Transform parts = SceneObject.Blueprint("totem").Transform, body = parts.Child<Transform>("body");
        SpriteRenderer glow = body.Sprite(Art.Glow(), 0, "glow").Tinted(color).Scaled(2.2f);
        body.Sprite(asleep, 1, "asleep");
        // Lies over the sleeping picture, so fading its alpha alone carries the figure from asleep
        // to awake.
        SpriteRenderer lit = body.Sprite(awake, 2, "awake");
        glow.SharedMaterial = LightParts.Shining();
        // A figure with turn 2 grows from 0.3 to 0.7 seconds; turn 3 ends at 0.85 and is the last
        // to fit into the 0.9 of the start clip. Collect leaves the glow at 0.6, where the collect
        // idle clip begins and ends, so no jump shows.
        return (SkeletonGraphic)new Figure("totem", parts).Moves(
            Dark(ANIMATION_IDLE, 1).Scale(body, 1, 1),
            Dark(ANIMATION_START, 0.9f).Scale(body, 0, 1, Ease.OutBack, turn * 0.15f, turn * 0.15f + 0.4f),
            Dark(ANIMATION_END, 0.5f).Scale(body, 1, 0, Ease.InBack),
            new Clip(ANIMATION_COLLECT, 0.45f).Fade(lit, 0, 1, end: 0.1f).Fade(glow, 1, 0.6f).Pulse(body, 1.35f),
            new Clip(ANIMATION_COLLECT_IDLE, 1.4f).Fade(lit, 1, 1).Along(glow, AnimatedProperty.Alpha, (0, 0.6f), (0.7f, 0.25f), (1.4f, 0.6f)).Scale(body, 1, 1))
            .PutInto(parent);

        // Holds the lit picture and the glow at 0, which also wipes out what a collect clip left
        // behind.
        Clip Dark(string name, float seconds) => new Clip(name, seconds).Fade(lit, 0, 0).Fade(glow, 0, 0);
    }
}
