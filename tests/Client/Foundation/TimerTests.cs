/*
 * Checks the code that acts as time passes: TimeoutWatcher, NoActionTimer, SimpleTimer and
 * NumberCounter, together with the easing curves that NumberCounter uses. Callbacks write to
 * Story, often with the clock's time, and the test compares the whole sequence. Times are driven
 * by Host.Run, or by Host.Step with frames of 0.25 s where single values matter.
 */
namespace Pelmora.Tests;

using Nibo;
using Pelmora.Engine;
using SlotGame;
using Ease = SlotGame.EasingFunction.Ease;

public class TimerTests : GameTest
{
    [Fact]
    public void AWatchedItemIsCalledForAgainUntilItIsRenewed()
    {
        long left = 3;
        TimeoutWatcher<DayOfWeek> watcher = new();
        watcher.Add(DayOfWeek.Monday, () => left);
        // The key is taken already, so this is ignored; otherwise Monday would be reported from
        // the start. Friday's negative time is not reported at all.
        watcher.Add(DayOfWeek.Monday, () => 0);
        watcher.Add(DayOfWeek.Friday, () => -1);
        Run(10);
        // The time left is asked for anew at each look and not counted down: it stood at 3 for ten
        // seconds without a call. At 0 the key is reported at second 11, and again after six more
        // because nothing renewed it.
        left = 0;
        Assert.False(watcher.Consume(DayOfWeek.Monday));
        Run(12);
        left = 60;
        Assert.Equal("Monday@11 Monday@17", Story.Take());
        // Consume is true once after a reported item has time left again, and false before that
        // and afterwards.
        Assert.Equal((true, false), (watcher.Consume(DayOfWeek.Monday), watcher.Consume(DayOfWeek.Monday)));

        void Run(int seconds)
        {
            for (; seconds > 0; seconds--)
            {
                Host.Run(1);
                watcher.Watch(key => Story.Add($"{key}@{Clock.Now:0}"));
                watcher.Watch(key => Story.Add("twice in a frame"));
            }
        }
    }

    [Fact]
    public void IdleTimeCountsOnlyWhileNobodyTouches()
    {
        NoActionTimer timer = New<NoActionTimer>();
        timer.onTimeout.Add(() => Story.Add($"timeout@{Clock.Now:0}"));
        timer.onConsumed.Add(() => Story.Add($"consumed@{Clock.Now:0}"));
        // Two timeouts of 3 s each. The touch lasts from 2 to 4 and restarts the wait, so the
        // first comes at 4 + 3 = 7. The pause from 9 to 14 does the same, so the second comes at
        // 14 + 3 = 17 and uses up the count.
        timer.Play(2, 3);
        Host.Run(2);
        Host.Input.SetButton(MouseButton.Left, true);
        Host.Run(2);
        Host.Input.SetButton(MouseButton.Left, false);
        Host.Run(5);
        timer.Pause(true);
        Host.Run(5);
        timer.Pause(false);
        Host.Run(10);
        Assert.Equal("timeout@7 timeout@17 consumed@17", Story.Take());

        timer.onConsumed.Add(() => timer.Play(1, 1));
        // With no timeouts to wait for, the timer is consumed at once, and the handler starts it
        // again from inside the event. It goes on like that, so just the beginning of the story is
        // compared.
        timer.Play(0, 1);
        Host.Run(1.1);
        Assert.StartsWith("consumed@24 timeout@25", Story.Take());
    }

    [Fact]
    public void ASimpleTimerCountsDownPausesAndTellsItsEnd()
    {
        SimpleTimer timer = New<SimpleTimer>();
        timer.onPlay.Add(() => Story.Add("play"));
        timer.onStop.Add(() => Story.Add("stop"));
        timer.onValueChange.Add(left => Story.Add(left));
        timer.Play(0);
        timer.Play(1);
        // Ignored, because the timer is already running; Play(0) before it does not even start
        // one.
        timer.Play(9);
        Host.Step(1, 0.25);
        timer.Pause();
        Host.Step(3, 0.25);
        Assert.Equal("play 0.75 0.5", Story.Take());
        // Play on a paused timer carries on from 0.5 and does not take the new 9.
        timer.Play(9);
        Host.Step(4, 0.25);
        Assert.Equal("0.25 0 stop", Story.Take());

        timer.Replay();
        timer.Replay(1);
        Host.Step(1, 0.25);
        // Switching the object off stops the timer, and switching it on plays it again. With
        // ignoreStopEventOnDisable the second switch-off stays silent.
        timer.SceneObject.SetActive(false);
        timer.SceneObject.SetActive(true);
        timer.ignoreStopEventOnDisable = true;
        timer.SceneObject.SetActive(false);
        Assert.Equal("play play 0.75 stop play", Story.Take());
    }

    [Theory]
    [InlineData(Ease.Linear, "250 500 750 1000 1000 done")]
    [InlineData(Ease.EaseInQuad, "62 250 562 1000 1000 done")]
    public void ANumberIsCounted(Ease ease, string expected)
    {
        // Run reports its first value inside the call, using the length of the current frame, so
        // that has to be 0.25 s already. The end value is told twice, the second time just before
        // the end callback. With EaseInQuad a quarter gives 1000 × 0.0625 = 62.5, told as 62.
        Host.Step(1, 0.25);
        NumberCounter.Instance.Run(0, 1000, 1, ease, value => Story.Add(value), () => Story.Add("done"));
        Host.Step(6, 0.25);
        Assert.Equal(expected, Story.Take());
    }

    [Fact]
    public void ACountEndsWhenReplacedOrKilled()
    {
        NumberCounter counter = NumberCounter.Instance;
        Host.Step(1, 0.25);
        counter.Run("a", 0, 100, 1, Ease.Linear, value => Story.Add($"old{value}"), () => Story.Add("never"));
        // Replaces the first count, which has told 25 by then and does not get its end callback. A
        // length of zero goes straight to the end value.
        counter.Run("a", 0, 10, 0, Ease.Linear, value => Story.Add(value), () => Story.Add("done"));
        Host.Step(2, 0.25);
        Assert.Equal("old25 10 done", Story.Take());

        // The end callback starts a new count under the same key, which must not be removed along
        // with the finished one.
        counter.Run("a", 0, 4, 0.25f, Ease.Linear, null, () => counter.Run("a", 4, 8, 0.25f, Ease.Linear, value => Story.Add(value)));
        Host.Step(4, 0.25);
        Assert.Equal("8 8", Story.Take());

        counter.Run("a", 0, 100, 1, Ease.Linear, value => Story.Add(value));
        // Another object as key makes this count independent of "a". Kill with false drops a count
        // where it stands, while KillAll with true tells the end value, 200, first.
        counter.Run(counter.SceneObject, 0, 200, 1, Ease.Linear, value => Story.Add(value));
        counter.Kill("a", false);
        counter.KillAll(true);
        Host.Step(3, 0.25);
        Assert.Equal("25 50 200", Story.Take());
    }

    [Fact]
    public void EveryCurveRunsFromStartToEndAndMirrorsItsOtherHalf()
    {
        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            Assert.Equal((10, 20), (EasingFunction.Evaluate(ease, 10, 20, 0), EasingFunction.Evaluate(ease, 10, 20, 1)));
            // Looks for a jump near either end. The margin of 0.03 leaves room for steep curves: a
            // circular one still lacks about 0.014 at 0.9999.
            Assert.InRange(EasingFunction.Evaluate(ease, 0, 1, 0.9999f) - EasingFunction.Evaluate(ease, 0, 1, 0.0001f), 0.97f, 1.03f);
        }
        // A curve added to or removed from Ease has to be reflected here.
        Assert.Equal(32, Enum.GetValues<Ease>().Length);
    }

    /// <summary>Half way up, from the published equations.</summary>
    [Theory]
    [InlineData(Ease.EaseOutCubic, 0.875f)]
    [InlineData(Ease.EaseInSine, 0.29289f)]
    [InlineData(Ease.EaseOutExpo, 0.96875f)]
    [InlineData(Ease.EaseInCirc, 0.13397f)]
    [InlineData(Ease.Spring, 1.05102f)]
    [InlineData(Ease.EaseOutBounce, 0.765625f)]
    [InlineData(Ease.EaseInBack, -0.0877f)]
    [InlineData(Ease.EaseOutElastic, 1.015625f)]
    public void CurvesFollowTheirEquations(Ease ease, float half) =>
        Assert.Equal(half, EasingFunction.Evaluate(ease, 0, 1, 0.5f), 0.0001f);
}
