/*
 * Makes lightning from a few still pictures that take turns. Lightning builds a hidden bolt with a
 * flash at its start and one on its flare object, and puts all movement into one clip, Strike.
 * DrawFork draws the jagged shapes and can also make a repeating picture for a line.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;

public static class BoltParts
{
    const float Length = 300, Width = 90, FrameTime = 0.06f;
    const int Frames = 3;

    /// <summary>The hidden template of lightning that flickers, flares where it strikes, and dies down.</summary>
    public static TBolt Lightning<TBolt>(this Component parent, Color light, float seconds = 0.7f) where TBolt : Bolt, new()
    {
        TBolt bolt = parent.Child<TBolt>("bolt").Hidden();
        // The drawn length in the units of the scene. It has to follow Length, which also places
        // the forks.
        bolt.size = Length * Placing.Unit;
        bolt.thunder = bolt.Child<Transform>("thunder");
        Transform end = bolt.Child<Transform>("flare");
        bolt.targetflareEffect = end.SceneObject;
        Clip strike = new("Strike", seconds);
        foreach (Component place in (ReadOnlySpan<Component>)[bolt, end])
        {
            SpriteRenderer flash = place.Sprite(Art.Glow(), SortingOrders.Effect + 1, "flash").Tinted(light);
            flash.SharedMaterial = LightParts.Shining();
            strike.Scale(flash, 0.8f, 2, Ease.OutCubic).Fade(flash, 1, 0, Ease.InQuad);
        }
        for (int frame = 0; frame < Frames; frame++)
        {
            // Moved by half its length, so that the left end of the fork lies at the origin of the
            // bolt.
            SpriteRenderer fork = bolt.thunder.Sprite(DrawFork(frame, light), SortingOrders.Effect).At(Length / 2, 0);
            int steps = (int)(seconds / FrameTime);
            // Each fork is lit at every third step. At 0.7 seconds there are 11 steps: the
            // strength is 1 up to step 7, then 0.82, 0.55 and 0.27, and 0 at step 11.
            strike.Along(fork, AnimatedProperty.Alpha, [.. Enumerable.Range(0, steps + 1).Select(step =>
                (step * FrameTime, step % Frames == frame ? MathF.Min(1, 3f * (steps - step) / steps) : 0))]);
        }
        bolt.Animate(strike);
        return bolt;
    }

    /// <summary>One of several shapes, 300 long from left to right.</summary>
    /// <param name="repeats">For a line, which takes a whole texture.</param>
    public static Sprite DrawFork(int shape, Color light, bool repeats = false) => Art.Draw(new Picture($"bolt-{shape}-{Ink.Rgb(light)}-{repeats}", Length, Width, c =>
    {
        const int Kinks = 14;
        // The seed depends on the shape alone, so a shape looks the same each time. Both passes
        // draw from the same sequence, which gives the thin first fork other kinks than the thick
        // one over it.
        Random chance = new(shape + 1);
        foreach (float thickness in (ReadOnlySpan<float>)[0.45f, 1])
        {
            // Whole numbers throughout: 13 kinks about 21 apart, with heights from 21 to 69, since
            // the upper bound of Next is excluded.
            string kinks = string.Concat(Enumerable.Range(1, Kinks - 1).Select(i => $" L{(int)Length * i / Kinks} {(int)Width / 2 + chance.Next(-24, 25)}"));
            using SKPath path = Shapes.Traced($"M4 {Width / 2}{kinks} L{Length - 4} {Width / 2}");
            c.Draw(path, Ink.Line(Ink.Rgb(light, 0.85f), 16 * thickness).Soft(6));
            c.Draw(path, Ink.Line(Ink.Rgb(light), 7 * thickness));
            c.Draw(path, Ink.Line(SKColors.White, 3.5f * thickness));
        }
    })
    { Repeats = repeats });
}
