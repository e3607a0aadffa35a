/*
 * Drives tweens and sequences frame by frame through Host and checks where values end, in which
 * frame, and which callbacks run. Callbacks append words to Story, and TakeStory returns them
 * joined by spaces, so one string shows both what ran and in what order. Host.Step advances by
 * frames and Host.Run by seconds, at 60 frames to the second unless a step is given its own
 * length. The tests go from single tweens over ending, killing and pausing them to sequences,
 * easing curves and memory use.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

public class TweenTests : EngineTest
{
    static readonly Vector3 Far = new(10, 0, 0);

    static Transform NewObject(string name = "moved") => new SceneObject(name).Transform;

    /// <summary>
    /// The condition is tested before each step, so one that already holds gives 0. The limit of
    /// 1000 turns a tween that never ends into a wrong count instead of a hang.
    /// </summary>
    int FramesUntil(Func<bool> condition)
    {
        int frames = 0;
        while (!condition() && frames < 1000)
        {
            Host.Step();
            frames++;
        }
        return frames;
    }

    /// <summary>
    /// The frames are (delay + duration * loops) * 60, with the delay counted once: 0.5 + 0.5 * 2
    /// seconds give 90. A tween without length still takes one frame, even when it is set to repeat
    /// endlessly, as it would otherwise never get past its end.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, 1)]
    [InlineData(0.5f, 0, 1, 30)]
    [InlineData(0.5f, 0.25f, 1, 45)]
    [InlineData(0.5f, 0, 3, 90)]
    [InlineData(0.5f, 0.5f, 2, 90)]
    [InlineData(0, 0.5f, 1, 30)]
    [InlineData(0, 0, -1, 1)]
    public void It_reaches_its_end_in_the_frame_in_which_its_time_is_over(float duration, float delay, int loops, int frames)
    {
        Transform moved = NewObject();
        Tween tween = moved.TweenMove(Far, duration).SetDelay(delay).SetLoops(loops).OnComplete(() => Story.Add("done")).OnKill(() => Story.Add("over"));
        Assert.Equal(frames, FramesUntil(() => tween.IsComplete));
        Assert.Equal(Far, moved.Position);
        Assert.True(tween.IsOver);
        // Completion is told before the end, and both exactly once whatever the number of loops.
        Assert.Equal("done over", TakeStory());
    }

    [Fact]
    public void A_wait_as_long_as_the_tween_finds_it_at_its_end()
    {
        Transform moved = NewObject();
        System.Collections.IEnumerator Go()
        {
            // Lets a frame pass, so that the tween and the wait start together inside a running
            // frame. Both last 0.5 seconds, and the routine must not resume before the tween has
            // written its last value.
            yield return null;
            moved.TweenMove(Far, 0.5f);
            yield return Wait.Seconds(0.5f);
            Story.Add($"{moved.Position.X}");
            // A tween can be yielded itself, and the routine then resumes with the end value in
            // place.
            yield return moved.TweenMove(Vector3.Zero, 0.5f);
            Story.Add($"{moved.Position.X}");
        }
        Routine routine = NewActor().StartRoutine(Go());
        Host.Run(2);
        Assert.True(routine.IsDone);
        Assert.Equal("10 0", TakeStory());
    }

    /// <summary>
    /// Each row gives a way to start a tween, the value to watch and its value at the end, for an
    /// object that begins at (1, 2, 3). Punches, shakes, the returning curve and an even number of
    /// swings end where they began. From() swaps the ends, so the scale runs from 3 to the 1 it
    /// had. Three swings stop at the far end.
    /// </summary>
    public static TheoryData<string, Func<Transform, Tween>, Func<Transform, object>, object> Kinds => new()
    {
        { "move x", t => t.TweenMoveX(4, 1), t => t.Position, new Vector3(4, 2, 3) },
        { "local y", t => t.TweenLocalMoveY(4, 1), t => t.LocalPosition, new Vector3(1, 4, 3) },
        { "scale", t => t.TweenScale(3, 1), t => t.LocalScale, new Vector3(3) },
        { "punch", t => t.TweenPunchPosition(Far, 1), t => t.LocalPosition, new Vector3(1, 2, 3) },
        { "shake position", t => t.TweenShakePosition(1, 5), t => t.LocalPosition, new Vector3(1, 2, 3) },
        { "shake scale", t => t.TweenShakeScale(1, 5), t => t.LocalScale, Vector3.One },
        { "shake rotation", t => t.TweenShakeRotation(1, 50), t => t.LocalRotation, Quaternion.Identity },
        { "path", t => t.TweenPath([new(5, 5, 0), new(9, 9, 9)], 1), t => t.Position, new Vector3(9, 9, 9) },
        { "curve that comes back", t => t.TweenMove(Far, 1).SetEase(new Curve(new(0, 0), new(0.5f, 1), new(1, 0))), t => t.Position, new Vector3(1, 2, 3) },
        { "from", t => t.TweenScale(3, 1).From(), t => t.LocalScale, Vector3.One },
        { "there and back", t => t.TweenMove(Far, 0.5f).SetLoops(2, true), t => t.Position, new Vector3(1, 2, 3) },
        { "three times there and back", t => t.TweenMove(Far, 0.25f).SetLoops(3, true), t => t.Position, Far },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void What_moves_ends_exactly_where_it_should(string what, Func<Transform, Tween> start, Func<Transform, object> read, object end)
    {
        Transform moved = NewObject(what);
        moved.LocalPosition = new Vector3(1, 2, 3);
        object before = read(moved);
        Tween tween = start(moved);
        Host.Run(0.3);
        // At 0.3 seconds every row is under way, so the value has to differ from both ends. This
        // keeps rows that finish where they started from passing without any movement.
        Assert.NotEqual(before, read(moved));
        Assert.NotEqual(end, read(moved));
        FramesUntil(() => tween.IsOver);
        // Compared without tolerance: the last frame has to set the end value itself and not a
        // rounded sum of steps.
        Assert.Equal(end, read(moved));
    }

    /// <summary>
    /// The last number is the angle at half time. From 10 to 350 the short way passes 0, where the
    /// long way would pass 180. With full turns, 0 to 720 is at 360 by then, which is 0, and 0 to
    /// -180 is at -90, which is 270.
    /// </summary>
    [Theory]
    [InlineData(350, 10, RotationWay.Shortest, 0)]
    [InlineData(10, 350, RotationWay.Shortest, 0)]
    [InlineData(0, 720, RotationWay.FullTurns, 0)]
    [InlineData(0, -180, RotationWay.FullTurns, 270)]
    public void Turning_takes_the_shortest_way_or_every_turn(float from, float to, RotationWay way, float half)
    {
        Transform turned = NewObject();
        turned.LocalEuler = new Vector3(0, 0, from);
        turned.TweenLocalRotate(new Vector3(0, 0, to), 1, way).SetEase(Ease.Linear);
        Host.Run(0.5);
        // Goes through Angles.Difference so that 359.95 and 0 count as close.
        Assert.Equal(0, Angles.Difference(half, turned.LocalEuler.Z), 0.1f);
        Host.Run(0.5);
        Assert.Equal(0, Angles.Difference(to, turned.LocalEuler.Z), 0.1f);
    }

    [Fact]
    public void Everything_visible_can_be_tweened()
    {
        SceneObject shown = new("shown", null, true);
        Image image = shown.AddComponent<Image>();
        CanvasGroup group = shown.AddComponent<CanvasGroup>();
        Slider slider = shown.AddComponent<Slider>();
        SpriteRenderer sprite = new SceneObject().AddComponent<SpriteRenderer>();
        long coins = 5;
        image.TweenFade(0.25f, 0.1f);
        image.TweenFill(0.5f, 0.1f);
        group.TweenFade(0, 0.1f);
        slider.TweenValue(1, 0.1f);
        sprite.TweenColor(Color.Black, 0.1f);
        shown.Transform.GetComponent<RectTransform>()!.TweenSize(new Vector2(7, 8), 0.1f);
        // The target is 2 to the power of 53 plus 1, which a double can't hold, so the test fails
        // if the final value has passed through one.
        Tweens.To(() => coins, value => coins = value, 9_007_199_254_740_993, 0.1f);
        Host.Run(0.1);
        Assert.Equal((0.25f, 0.5f, 0f, 1f, Color.Black, new Vector2(7, 8), 9_007_199_254_740_993),
            (image.Color.A, image.FillAmount, group.alpha, slider.Value, sprite.Color, image.RectTransform.SizeDelta, coins));
    }

    [Fact]
    public void It_goes_on_while_its_object_is_inactive_and_ends_silently_when_it_is_destroyed()
    {
        Transform hidden = NewObject(), gone = NewObject();
        hidden.SceneObject.SetActive(false);
        hidden.TweenMove(Far, 0.2f).OnComplete(() => Story.Add("hidden"));
        Tween ended = gone.TweenMove(Far, 0.2f).OnUpdate(() => Story.Add("gone")).OnComplete(() => Story.Add("gone")).OnKill(() => Story.Add("gone"));
        // The sequence lives only through a tween of the object that is destroyed, and has to end
        // along with it without running its callback.
        Tween sequence = new Sequence().Append(gone.TweenScale(2, 1)).AppendCallback(() => Story.Add("gone"));
        gone.SceneObject.DestroyNow();
        Host.Run(0.5);
        Assert.Equal("hidden", TakeStory());
        // KeepWaiting has to turn false as well, or a routine that yields the tween would wait for
        // ever.
        Assert.True(ended.IsOver && sequence.IsOver && !ended.KeepWaiting);
    }

    /// <summary>
    /// After half of a linear second, a plain kill leaves 0.5 and tells only of the end. With
    /// complete, the value jumps to 1 and completion is told first.
    /// </summary>
    [Theory]
    [InlineData(false, "over", 0.5f)]
    [InlineData(true, "done over", 1f)]
    public void Killing_leaves_the_value_where_it_is_or_at_its_end(bool complete, string story, float place)
    {
        Transform moved = NewObject(), other = NewObject();
        moved.TweenMoveX(1, 1).SetEase(Ease.Linear).OnComplete(() => Story.Add("done")).OnKill(() => Story.Add("over"));
        other.TweenMoveX(1, 1).SetId("by id");
        Host.Run(0.5);
        Assert.True(Tweens.IsTweening(moved) && Tweens.IsTweening("by id"));
        Tweens.Kill(moved, complete);
        Tweens.Kill("by id");
        Assert.Equal(story, TakeStory());
        // Runs past the time at which both tweens would have ended, to show that nothing moves
        // them any more.
        Host.Run(1);
        Assert.Equal(place, moved.Position.X, 0.001f);
        Assert.NotEqual(1, other.Position.X);
        Assert.False(Tweens.IsTweening(moved) || Tweens.IsTweening("by id"));
    }

    [Fact]
    public void Completing_an_endless_swing_brings_it_back_to_rest()
    {
        Transform moved = NewObject();
        moved.TweenMoveX(1, 0.3f).SetLoops(-1, true);
        Host.Run(1);
        // Rest is the start of the swing, so 0 is expected and not 1. The tween was started on the
        // transform but is found through its object as well.
        Tweens.Complete(moved.SceneObject);
        Assert.Equal(0, moved.Position.X);
        Assert.False(Tweens.IsTweening(moved));
    }

    [Fact]
    public void A_halted_clock_holds_all_but_those_in_real_time()
    {
        Transform game = NewObject(), real = NewObject();
        game.TweenMove(Far, 0.2f);
        real.TweenMove(Far, 0.2f).InRealTime();
        Clock.Scale = 0;
        Host.Run(1);
        Assert.Equal((0f, 10f), (game.Position.X, real.Position.X));
    }

    [Fact]
    public void An_error_in_a_callback_ends_that_tween_only()
    {
        Transform bad = NewObject("bad"), good = NewObject();
        bad.TweenMove(Far, 0.5f).OnUpdate(() => throw new InvalidOperationException("broken"));
        good.TweenMove(Far, 0.5f);
        Host.Run(0.5);
        Assert.Equal(10, good.Position.X);
        // The callback would throw in each of 30 frames. A single error shows that the tween was
        // ended at the first one, and the message names the object.
        Assert.Contains("bad", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_sequence_keeps_its_order_even_in_one_long_frame()
    {
        Transform moved = NewObject();
        // In seconds, the first move takes 0 to 0.05, the joined one 0.01 to 0.03 beside it, the
        // interval lasts until 0.10 and the last move until 0.15. The inserted callback lies at
        // 0.08, within the interval.
        Sequence sequence = new Sequence()
            .AppendCallback(() => Story.Add("begin"))
            .Append(moved.TweenMoveX(1, 0.05f).OnStart(() => Story.Add("a")).OnComplete(() => Story.Add("A")))
            .Join(moved.TweenMoveY(1, 0.02f).SetDelay(0.01f).OnStart(() => Story.Add("b")).OnComplete(() => Story.Add("B")))
            .AppendInterval(0.05f)
            .Append(moved.TweenMoveX(5, 0.05f).OnStart(() => Story.Add($"from{moved.Position.X}")))
            .InsertCallback(0.08f, () => Story.Add("between"))
            .AppendCallback(() => Story.Add("end"));
        sequence.OnComplete(() => Story.Add("done"));
        Assert.Equal(0.15f, sequence.Duration, 0.001f);
        Host.Step(1, 0.2);
        // One frame of 0.2 seconds covers everything, so the parts are played to their ends one
        // after another by their starting times: A comes before b, though b would begin first in
        // short frames. The text from1 shows that the first move had ended before the last one
        // began.
        Assert.Equal("begin a A b B between from1 end done", TakeStory());
        Assert.Equal(new Vector3(5, 1, 0), moved.Position);
    }

    [Fact]
    public void A_kept_sequence_starts_paused_and_plays_the_same_again_and_again()
    {
        Transform pressed = NewObject();
        Sequence bounce = new Sequence().Append(pressed.TweenScale(0.5f, 0.1f)).Append(pressed.TweenScale(2, 0.1f));
        // Keep lets the sequence outlive its end so that it can be restarted, and Pause holds it
        // back until the first Restart.
        bounce.OnStart(() => Story.Add("start")).OnComplete(() => Story.Add("done")).Keep().Pause();
        Host.Run(0.3);
        Assert.Equal(Vector3.One, pressed.LocalScale);
        for (int i = 0; i < 3; i++)
        {
            bounce.Restart();
            Assert.True(bounce.IsPlaying);
            Host.Run(0.1);
            Assert.Equal(0.5f, pressed.LocalScale.X, 0.01f);
            // In the second round it starts over halfway, which tells "start" again without
            // "done". The following 0.2 seconds are just long enough for a whole run.
            if (i == 1)
                bounce.Restart();
            Host.Run(0.2);
            Assert.Equal(2, pressed.LocalScale.X);
            Assert.False(bounce.IsPlaying);
        }
        Assert.Equal("start done start start done start done", TakeStory());
        // Killing by target doesn't end the kept sequence, only its own Kill does, and after that
        // Restart has no effect.
        Tweens.Kill(pressed);
        Assert.False(bounce.IsOver);
        bounce.Kill();
        Assert.True(bounce.Restart().IsOver);
    }

    [Fact]
    public void Sequences_nest_repeat_and_go_backwards()
    {
        Transform moved = NewObject();
        Sequence inner = new Sequence().Append(moved.TweenMoveX(1, 0.1f)).AppendCallback(() => Story.Add("inner"));
        inner.SetLoops(2);
        Sequence outer = new Sequence().Append(inner).Append(moved.TweenMoveY(1, 0.1f)).AppendCallback(() => Story.Add("outer"));
        outer.SetLoops(2, true);
        // One pass lasts 0.3 seconds: the inner sequence twice 0.1, then y. On the way back y is
        // undone first, so after another 0.1 the object is at (1, 0, 0), and after 0.2 more at the
        // origin.
        Host.Run(0.3);
        Assert.Equal("inner inner outer", TakeStory());
        Assert.Equal(new Vector3(1, 1, 0), moved.Position);
        Host.Run(0.1);
        Assert.Equal(new Vector3(1, 0, 0), moved.Position);
        Host.Run(0.2);
        Assert.Equal(Vector3.Zero, moved.Position);
        Assert.True(outer.IsComplete);
    }

    [Fact]
    public void A_callback_may_start_its_own_sequence_anew()
    {
        int rounds = 0;
        Sequence sequence = new();
        sequence.AppendInterval(0.1f).AppendCallback(() =>
        {
            // Restarting from its last callback must win over completion. Three rounds of 0.1
            // seconds are 6 frames each, 18 together, and only the third lets the sequence
            // complete.
            if (++rounds < 3)
                sequence.Restart();
        });
        Assert.Equal(18, FramesUntil(() => sequence.IsComplete));
        Assert.Equal(3, rounds);
    }

    [Fact]
    public void Every_ease_leads_from_0_to_1_and_back_eases_overshoot()
    {
        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((0f, 1f), (Easing.Evaluate(ease, 0), Easing.Evaluate(ease, 1)));
            // Close to the ends the value may be off by 0.02 at most, so a curve can't meet the
            // exact ends by a jump.
            Assert.Equal(0, Easing.Evaluate(ease, 0.0001f), 0.02f);
            Assert.Equal(1, Easing.Evaluate(ease, 0.9999f), 0.02f);
            if (ease.ToString().StartsWith("InOut"))
                Assert.Equal(0.5f, Easing.Evaluate(ease, 0.5f), 0.001f);
        }
        (Ease, float, float)[] known =
        [
            (Ease.InSine, 0.5f, 0.292893f), (Ease.OutQuad, 0.5f, 0.75f), (Ease.InOutCubic, 0.25f, 0.0625f), (Ease.InQuart, 0.5f, 0.0625f),
            (Ease.OutQuint, 0.5f, 0.96875f), (Ease.InExpo, 0.5f, 0.03125f), (Ease.OutCirc, 0.5f, 0.866025f), (Ease.OutBack, 0.5f, 1.0876975f),
            (Ease.InOutBack, 0.25f, -0.0996818f), (Ease.OutElastic, 0.5f, 1.015625f), (Ease.OutBounce, 0.5f, 0.765625f),
        ];
        // These values tell the curves apart, since the checks above would accept one in place of
        // another. OutQuad at 0.5 is 1 - 0.25 = 0.75, and InOutCubic at 0.25 is 4 * 0.25 cubed =
        // 0.0625. The two back eases leave the range, one above 1 and one below 0.
        foreach ((Ease ease, float time, float value) in known)
            Assert.Equal(value, Easing.Evaluate(ease, time), 0.0001f);
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        for (int i = 0; i < 100; i++)
        {
            Transform moved = NewObject();
            moved.TweenLocalMove(Far, 100).SetLoops(-1, true);
            moved.TweenLocalRotate(Far, 100);
        }
        // Gets the start of all 200 tweens out of the way. With a length of 100 seconds none ends
        // during the measurement, where a single unit per tween and frame would already add up to
        // 4000.
        Host.Run(0.5);
        Yardstick.AssertAllocates(2000, () => Host.Step(20));
    }
}
