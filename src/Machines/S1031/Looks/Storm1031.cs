/*
 * Draws the lightning, sparks, reel grounds and dimming layers of the machine, and gives their
 * animators and objects to it. Weathers drives most of this: each entry yields one storm, one set
 * of sparks and one ground, and ShowOnly clips make the storms, and likewise the sparks, exclude
 * one another. Bolts makes the lightning both for the weathers and for the two hidden effects, the
 * last thunder and the signal. Skull1031 takes its glow colours and clip names from the same
 * table, and its sparks from Sparks.
 */
namespace Pelmora.Content.S1031;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine.S1031;
using static SlotGame.Machine.S1031.SlotMachine1031;

/// <summary>The weather of the base game, of free spins and of the link, and what darkens it.</summary>
static class Storm1031
{
    public static readonly Color Lightning = Color.Hex("6af0ff");

    /// <summary>By <see cref="ReelType"/>.</summary>
    public static readonly (string Trigger, Color Light, float Pause)[] Weathers =
        [(ANIMATOR_TRIGGER_NORMAL, Lightning, 7), (ANIMATOR_TRIGGER_FREE, Color.Hex("4affa0"), 4), (ANIMATOR_TRIGGER_LINK, Color.Hex("c05aff"), 2.2f)];

    public static void Add(Cabinet<SlotMachine1031> cabinet)
    {
        SlotMachine1031 machine = cabinet.Machine;
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        Transform sky = machine.Child<Transform>("sky"), air = machine.Child<Transform>("air");
        // The index is cast to ReelType for the name, so Weathers must keep the order of that
        // enum. These clips bear the enum's names, while those of the sparks below bear the
        // triggers.
        Transform[] storms = [.. Weathers.Select((weather, i) => Bolts(sky, $"{(ReelType)i}", weather.Light, weather.Pause, 540, SortingOrders.Background + 3))];
        machine.mainBGAnimator = sky.Animate([.. storms.Select(storm => new Clip(storm.Name).ShowOnly(storms, storm))]);
        // The rate rises with the index: 6, 16, then 26.
        Particles[] sparks = [.. Weathers.Select((weather, i) => air.Sparkles(1280, 720, 6 + 10 * i).Named(weather.Trigger).With(made =>
        {
            made.startColor = made.otherStartColor = weather.Light;
            made.SortingOrder = SortingOrders.Background + 4;
        }))];
        machine.particle = air.Animate([.. sparks.Select(shown => new Clip(shown.Name).ShowOnly(sparks, shown))]);
        // One hidden ground for each weather, in the order of Weathers. Its tint gains strength
        // downwards, from alpha 0 over 0.06 to 0.36.
        machine.reelBG = [.. Weathers.Select((weather, i) => cabinet.Item.Sprite(Art.Draw(new Picture($"skull-ground-{i}", 64, 64, c =>
            c.Box(new(0, 0, 64, 64), 0, Ink.Down(0, 64, Ink.Rgb(weather.Light, 0), Ink.Rgb(weather.Light, 0.06f), Ink.Rgb(weather.Light, 0.36f))))
        { Border = new Vector4(1) }), SortingOrders.ReelGround + 1, $"ground {i}").Sized(window.X, window.Y).Hidden().SceneObject)];

        Transform reelDim = cabinet.Item.Child<Transform>("line dim"), skyDim = machine.Child<Transform>("sky dim");
        // One order below the symbols, so the veil darkens the ground and leaves the symbols
        // bright.
        SpriteRenderer veil = reelDim.Sprite(Art.White(), SortingOrders.Symbol - 1).Sized(window.X, window.Y).Tinted(Color.Hex("08031c"));
        machine.dimdReelAnimator = reelDim.Animate(new Clip(DIMD_TRIGGER_IDLE).Hide(veil), Dim(DIMD_TRIGGER_NORMAL, 0.3f), Dim(DIMD_TRIGGER_FREE, 0.45f));
        SpriteRenderer night = skyDim.Sprite(Art.White(), SortingOrders.Background + 2).Sized(1700, 1100).Tinted(Color.Hex("04020f"));
        // Dark holds while the bool SCATTER_TRIGGER_BG_DIMD is set, which the machine does when a
        // reel effect appears. The night then fades in to 0.6 within 0.4 seconds.
        machine.dimdBGAnimator = skyDim.Animate(new Clip("Clear").Hide(night), new Clip("Dark", 0.4f).Show(night).Fade(night, 0, 0.6f).While(SCATTER_TRIGGER_BG_DIMD));

        machine.BGEffect = Bolts(machine, "last thunder", Lightning, 0.5f, 470, SortingOrders.Effect).Hidden().SceneObject;
        // Two levels: the machine switches the outer signal on, while the clip scales the inner
        // omen.
        Transform signal = machine.Child<Transform>("signal").Hidden(), omen = signal.Child<Transform>("omen").At(0, cabinet.Layout.Center.Y);
        Bolts(omen, "bolts", Weathers[1].Light, 0.4f, 300, SortingOrders.Effect);
        omen.Light(Art.Glow(), Weathers[1].Light, 620, SortingOrders.Effect + 1);
        omen.Sprite(Art.Icon(Looks1031.Skull, 340), SortingOrders.Effect + 2).Swaying(8, 0.4f);
        // Grows to full size in 0.3 seconds, swells slowly to 1.15, and is back at 0 after 1.9, so
        // the omen vanishes even while the signal object stays active.
        omen.Animate(new Clip("Loom", 1.9f).Along(omen, AnimatedProperty.Scale, (0, 0), (0.3f, 1), (1.6f, 1.15f), (1.9f, 0)));
        machine.signalObject = signal.SceneObject;

        // Fading from alpha to the same alpha holds the veil at a constant strength.
        Clip Dim(string name, float alpha) => new Clip(name).Show(veil).Fade(veil, alpha, alpha);
    }

    public static Particles Sparks(Component parent, float size, float rate, int order) => parent.Sparkles(size, size, rate).With(sparks =>
    {
        sparks.startColor = Lightning;
        sparks.SortingOrder = order;
    });

    /// <summary>Lightning that strikes on the left and on the right in turns.</summary>
    static Transform Bolts(Component parent, string name, Color light, float pause, float x, int order)
    {
        Transform bolts = parent.Child<Transform>(name);
        Clip clip = new Clip("Strike", 2 * pause).Loops();
        for (int i = 0; i < 2; i++)
        {
            int side = 2 * i - 1;
            // The second fork strikes one pause after the first. With a pause of 7 the clip lasts
            // 14 seconds, with strikes at 0.02 on the left and 7.02 on the right; each flares,
            // dips to 0.3, flares again and is gone 0.42 seconds after it began.
            float at = i * pause + 0.02f;
            SpriteRenderer fork = bolts.Sprite(BoltParts.DrawFork(i, light), order, $"fork {i}").At(side * x, 80).Turned(90 + side * 9).Scaled(2.1f);
            clip.Along(fork, AnimatedProperty.Alpha, (0, 0), (at, 0), (at + 0.04f, 1), (at + 0.1f, 0.3f), (at + 0.16f, 1), (at + 0.42f, 0), (2 * pause, 0));
        }
        bolts.Animate(clip);
        return bolts;
    }
}
