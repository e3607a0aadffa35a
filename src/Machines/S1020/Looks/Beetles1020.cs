/*
 * Gives SlotMachine1020 the parts for its scarabs: their home and the places where they appear, a
 * hidden scarab as the reference, the sounds and the light on the crest. Looks1020.AddRoot has to
 * run first, since the home hangs under machine.root. The clips are played by name, so "idle",
 * "lose" and "hit" can't be renamed here alone.
 */
namespace Pelmora.Content.S1020;

using Pelmora.Engine;
using SlotGame.Machine.S1020;

/// <summary>The scarabs, and the light on the crest that they come out of.</summary>
static class Beetles1020
{
    public static void Add(Cabinet<SlotMachine1020> cabinet)
    {
        SlotMachine1020 machine = cabinet.Machine;
        machine.beetleStartPos = machine.root.Child<Transform>("scarabs' home").At(0, cabinet.Top);
        // Three places, as many as Sheet1020.BeetleCells has entries.
        machine.beetleAppearPostionList = [new(-2.3f, -0.2f, 0), new(0, 0.3f, 0), new(2.3f, -0.2f, 0)];
        machine.beetleMaxRadius = 1.9f;
        machine.beetleReference = MakeBeetle(machine).SceneObject;
        machine.beetleToCoinSfx = machine.Sound(Sounds.WildLand);
        machine.beetleDestroySfx = machine.Sound(Sounds.Pop);

        Transform parts = SceneObject.Blueprint("crest light").Transform;
        // Starts at alpha 0, and both clips end there, so the light is unseen unless one of them
        // plays.
        SpriteRenderer light = parts.Sprite(Art.Rays(), 0, "rays").Tinted(cabinet.Theme.Accent.WithAlpha(0)).Scaled(0.6f);
        light.SharedMaterial = LightParts.Shining();
        machine.beetleLightSkeleton = (SkeletonAnimation)new Figure("crest light", parts).Moves(
            new Clip("idle", 1.6f).Along(light, AnimatedProperty.Alpha, (0, 0), (0.8f, 0.5f), (1.6f, 0)).Turn(light, 0, 25, Ease.Linear),
            new Clip("hit", 0.4f).Fade(light, 1, 0).Scale(light, 0.7f, 1.7f)).PutInto(machine.beetleStartPos, SortingOrders.Display + 1);
        machine.beetleLightSkeleton.initialLoop = false;
    }

    static Transform MakeBeetle(Component machine)
    {
        const float Beat = 0.16f, Fall = 0.6f;
        Transform beetle = machine.Child<Transform>("scarab").Hidden();
        Particles dust = beetle.Sparkles(50, 50, 40);
        // In world space the dust stays where it was shed and trails behind the flying scarab.
        dust.useWorldSpace = true;
        dust.startColor = Color.Hex("ffe27a");
        dust.SortingOrder = SortingOrders.Effect;

        Transform parts = SceneObject.Blueprint("figure").Transform, whole = parts.Child<Transform>("whole");
        whole.Sprite(Art.Glow(), 0, "glow").Tinted(Color.Hex("4ac8ff")).Scaled(1.9f).SharedMaterial = LightParts.Shining();
        // Scale 1 and turn 0 are written out because "lose" ends at scale 0 and 200 degrees, which
        // a scarab that flies again would otherwise keep.
        Clip idle = new Clip("idle", Beat).Scale(whole, 1, 1).Turn(whole, 0, 0).Loops();
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Transform hinge = whole.Child<Transform>("hinge");
            hinge.Sprite(Art.Icon("wing:sapphire", 90), 1, "wing").At(side * 56, 14).FlipX = side < 0;
            // The right wing swings from 16 to -22 degrees and back in 0.16 seconds, the left one
            // mirrored. The first and last keys are equal, so the loop doesn't jump.
            idle.Along(hinge, AnimatedProperty.RotationZ, (0, side * 16), (Beat / 2, side * -22), (Beat, side * 16));
        }
        whole.Sprite(Art.Icon("beetle:gold", 104), 2, "body");
        Clip lose = new Clip("lose", Fall).Scale(whole, 1, 0, Ease.InBack).Turn(whole, 0, 200, Ease.InQuad);
        new Figure("figure", parts).Moves(idle, lose).PutInto(beetle, SortingOrders.Effect + 1);
        return beetle;
    }
}
