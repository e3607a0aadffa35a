/*
 * Flies copies of a reference sprite along Bezier paths, one effect at a time. A key, or a direct
 * call, runs a ShowEffect method, which builds the path and hands Launch a recipe for the
 * followers and a step for their flight. Launch removes the previous sprites and starts Fly, which
 * moves each follower once a frame: first KeepSpreading until its delay has run out, then the
 * effect's own step. The three effects share effect1_followers, so starting one ends the other.
 */
namespace Pelmora.DevTools;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Three ways for a handful of sprites to fly from a start to an end: V, B and N.</summary>
public sealed class BezierEffectTest : Component
{
    public Transform effect_1_startPos;
    public Transform effect_1_endPos;
    public Transform effect_1_follower_ref;

    readonly List<Follower> effect1_followers = [];

    Vector2 From => Flat(effect_1_startPos.Position);

    Vector2 To => Flat(effect_1_endPos.Position);

    Vector2 Middle => (From + To) / 2;

    /// <summary>They burst apart, and are then drawn along an S.</summary>
    public void ShowEffect1()
    {
        float rise = To.Y - From.Y;
        // The second and fourth anchors lie straight above the start and below the end, which
        // bends the S. From (0, 0) to (4, 8) the anchors are (0, 0), (0, 2), (2, 4), (4, 6) and
        // (4, 8).
        BezierPath path = Through(From, From + new Vector2(0, rise / 4), Middle, To - new Vector2(0, rise / 4), To);
        // The delays run from 0.13 to 0.13 + 0.07 * 14 = 1.11 seconds, so most sprites leave
        // before their 1.1 seconds of spreading are over.
        Launch(15, i => new Follower(Spawn(true), path, Spread(1.4f, 2), 1.1f, 0.13f + 0.07f * i, 1), follower => follower.Approach(Ease.InCirc));
    }

    /// <summary>One after the other hesitates, and then darts.</summary>
    public void ShowEffect2()
    {
        const float Hesitation = 0.2f, SlowedTo = 0.13f;
        BezierPath path = Through(From, From + new Vector2(-1, 0.3f), Middle + new Vector2(0, (To.Y - Middle.Y) * 0.3f), To);
        // With no spread a sprite rests at the start until its delay ends, after 0.13 seconds for
        // the first and 1.21 for the last.
        Launch(10, i => new Follower(Spawn(false), path, Vector2.Zero, 1.1f, 0.13f + 0.12f * i, 0.5f), follower =>
        {
            // The first fifth of the 0.5 second flight is 0.1 seconds, which at a pace of 0.13
            // takes about 0.77; the remaining 0.4 seconds run at full pace.
            if (follower.Progress < Hesitation)
                follower.Approach(Ease.OutQuad, SlowedTo);
            else
                follower.Approach(Ease.InCirc);
        });
    }

    /// <summary>They take three ways, and swell on them.</summary>
    public void ShowEffect3()
    {
        const int Count = 15;
        BezierPath[] paths = [Through(From, Middle, To), Through(From, Middle with { X = From.X }, To), Through(From, Middle with { X = To.X }, To)];
        // Taken from the reference rather than the sprite, so that the swelling doesn't add up
        // from frame to frame.
        float usual = effect_1_follower_ref.LocalScale.X;
        // The last sprite takes the straight path, whatever the others draw.
        Launch(Count, i => new Follower(Spawn(true), i == Count - 1 ? paths[0] : Chance.Pick(paths), Spread(0.6f, 1.4f), 0.8f, 0.065f * i, 1.1f), follower =>
        {
            follower.Approach(Ease.InExpo);
            float along = follower.Progress;
            // With a usual scale and a ratio of 1, the scale is 1.15 at progress 0.55 and 1.1 at
            // 0.9, and returns to 1 at the end. From 0.7 to 0.8 it is left alone.
            if (along is >= 0.4f and < 0.7f or >= 0.8f)
                follower.Obj.LocalScale = new Vector3(new Vector2(usual + (along < 0.7f ? along - 0.4f : 1 - along) * follower.ScaleRatio), 1);
        });
    }

    protected override void Update()
    {
        if (Input.WasPressed(Key.V))
            ShowEffect1();
        if (Input.WasPressed(Key.B))
            ShowEffect2();
        if (Input.WasPressed(Key.N))
            ShowEffect3();
    }

    static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    static BezierPath Through(params Vector2[] anchors) => new(Array.ConvertAll(anchors, anchor => new Vector3(anchor, 0)));

    /// <summary>
    /// A random direction with a length between the two bounds.
    /// </summary>
    static Vector2 Spread(float least, float most)
    {
        (float sin, float cos) = MathF.SinCos(Chance.Range(0, MathF.Tau));
        return new Vector2(cos, sin) * Chance.Range(least, most);
    }

    Transform Spawn(bool variesSpeed)
    {
        Transform sprite = effect_1_follower_ref.CopyObject(effect_1_follower_ref.Parent);
        sprite.Position = effect_1_startPos.Position;
        // Switched on explicitly, so the reference itself may be switched off.
        sprite.SceneObject.SetActive(true);
        sprite.Euler = new Vector3(0, 0, Chance.Range(0f, 360f));
        // Without an Animator the assignment is skipped.
        if (variesSpeed)
            sprite.GetComponent<Animator>()?.speed = Chance.Range(0.8f, 1.2f);
        return sprite;
    }

    void Launch(int count, Func<int, Follower> make, Action<Follower> stepOnPath)
    {
        // Fly never ends by itself. Without this stop, the old loop would go on over the shared
        // list and step the new followers a second time each frame.
        StopAllRoutines();
        effect1_followers.ForEach(follower => follower.Obj.SceneObject.Destroy());
        effect1_followers.Clear();
        effect1_followers.AddRange(Enumerable.Range(0, count).Select(make));
        StartRoutine(Fly(stepOnPath));
    }

    IEnumerator Fly(Action<Follower> stepOnPath)
    {
        while (true)
        {
            // Sprites that have arrived stay in the list and are stepped on at the end point until
            // the next launch.
            foreach (Follower follower in effect1_followers)
                if (!follower.KeepSpreading())
                    stepOnPath(follower);
            yield return null;
        }
    }

    /// <summary>Moves out by its spread until its delay is over, and then chases a point that runs along its path.</summary>
    sealed class Follower(Transform obj, BezierPath path, Vector2 spread, float spreadDurationTime, float spreadDelay, float durationTime)
    {
        /// <summary>
        /// Read when the follower is made, so the sprite must already stand at its start, as Spawn
        /// leaves it.
        /// </summary>
        readonly Vector3 spreadStartPos = obj.Position;
        /// <summary>
        /// Counts the spreading first and is then set back to 0 to count the flight.
        /// </summary>
        float currentTime;

        public Transform Obj => obj;

        public float ScaleRatio { get; } = Chance.Range(0.6f, 1.2f);

        /// <summary>
        /// Held at 1, since currentTime goes on growing after arrival.
        /// </summary>
        public float Progress => Math.Min(1, currentTime / durationTime);

        public bool KeepSpreading()
        {
            if (spreadDelay < 0)
                return false;
            currentTime += Clock.Delta;
            obj.Position = spreadStartPos + new Vector3(spread, 0) * Easing.Evaluate(Ease.OutExpo, Math.Min(1, currentTime / spreadDurationTime));
            spreadDelay -= Clock.Delta;
            // With a delay of 0.13 and frames of 0.05 the rest is 0.08, 0.03, -0.02: the third
            // frame resets the clock, and the flight begins in the fourth.
            if (spreadDelay <= 0)
                currentTime = 0;
            return true;
        }

        public void Approach(Ease share, float pace = 1)
        {
            currentTime += Clock.Delta * pace;
            // Moves from wherever the sprite is, not from the path's start, so the spread melts
            // away gradually. With InCirc the share at progress 0.6 is 0.2, a fifth of the
            // remaining gap in that frame; at 1 it is the whole gap, so the sprite lands on the
            // end.
            obj.Position = Vector3.Lerp(obj.Position, path.PointAt(Progress), Easing.Evaluate(share, Progress));
        }
    }
}
