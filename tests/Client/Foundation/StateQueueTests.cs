/*
 * Checks StateQueue, which runs one coroutine per queued state on a host component, and the small
 * holders EnumState and CountState. Screen is that host: its coroutines write to Story as they
 * start and end, so the order of the words shows the order of the steps. The queue finds a
 * coroutine by the state's name followed by "Coroutine", so the names in State and in Screen must
 * match. Adding to an idle queue runs the first step inside the call, and Host.Step drives the
 * rest.
 */
namespace Pelmora.Tests;

using System.Collections;
using Nibo.System;
using Pelmora.Engine;

public class StateQueueTests : GameTest
{
    readonly Screen screen;
    readonly StateQueue<State> queue;

    /// <summary>
    /// Runs before each test, so queues and words do not carry over. Screen gets the queue as well,
    /// because its jumping coroutines call Set on it.
    /// </summary>
    public StateQueueTests()
    {
        screen = New<Screen>();
        screen.story = Story;
        screen.queue = queue = new StateQueue<State>(screen);
    }

    [Fact]
    public void StatesRunInTurnAndEndWithNone()
    {
        // Before anything is added, the current state is the enum's first value, not None.
        Assert.Equal(State.Load, queue.CurrentState);
        queue.Add(State.Load, "shop");
        queue.Add(State.Show);
        Assert.Equal("load:shop", Story.Take());
        Assert.Equal((true, true, false), (queue.Contains(State.Load), queue.Contains(State.Show), queue.Contains(State.None)));
        // One step ends Load and starts Show, with no idle frame between them.
        Host.Step();
        Assert.Equal("loaded show", Story.Take());
        Assert.Equal(State.Show, queue.CurrentState);
        Host.Step();
        Assert.Equal(("shown", State.None), (Story.Take(), queue.CurrentState));
    }

    [Fact]
    public void SettingAStateReplacesAllOthers()
    {
        queue.Add(State.Load);
        queue.Add(State.Load);
        // The running Load is cut off at its wait, so "loaded" is missing, and the waiting one is
        // dropped.
        queue.Set(State.Show);
        Host.Step(5);
        Assert.Equal("load: show shown", Story.Take());
    }

    /// <summary>Each of these states jumps from inside itself: in its first step, or after a wait.</summary>
    [Theory]
    [InlineData(State.JumpAtOnce, "jump show on shown load: loaded")]
    [InlineData(State.JumpLater, "jump show on shown")]
    public void AStateThatJumpsRunsOnlyToItsNextWait(State jump, string expected)
    {
        queue.Add(jump);
        // Whether this survives depends on when the jump comes. JumpAtOnce has already called Set
        // inside Add, so Load queues up behind Show; JumpLater calls Set a step later and throws
        // Load out.
        queue.Add(State.Load);
        Host.Step(5);
        Assert.Equal(expected, Story.Take());
        Assert.Equal(State.None, queue.CurrentState);
        queue.Add(State.Show);
        Host.Step(5);
        Assert.Equal("show shown", Story.Take());
    }

    [Fact]
    public void AStateWithoutRoutineIsReportedAndSkipped()
    {
        queue.Add(State.Missing);
        // A missing coroutine, like one that throws in its first step, is reported as an error and
        // not thrown at the caller of Add. The queue is then free for the next state.
        Assert.Contains("MissingCoroutine", Assert.Single(TakeErrors()));
        queue.Add(State.Broken);
        Assert.Contains("out of order", Assert.Single(TakeErrors()));
        queue.Add(State.Show);
        Assert.Equal("show", Story.Take());
    }

    [Fact]
    public void ASubstituteStandsInOnce()
    {
        // The substitute is used up by the first Load; the second runs as itself.
        queue.AddSubstitute(State.Load, State.Show);
        queue.Add(State.Load);
        queue.Add(State.Load);
        Host.Step(3);
        Assert.Equal("show shown load: loaded", Story.Take());
    }

    [Fact]
    public void AHostThatIsSwitchedOffHaltsTheQueueUntilItIsReset()
    {
        queue.Add(State.Load);
        screen.SceneObject.SetActive(false);
        // The host's coroutine died with the switch-off, but the queue still takes Load for
        // running. States added now wait behind it, until Set clears them all away.
        queue.Add(State.Show);
        screen.SceneObject.SetActive(true);
        Host.Step(2);
        queue.Add(State.Show);
        Assert.Equal("load:", Story.Take());

        queue.Set(State.Show);
        Host.Step(2);
        Assert.Equal("show shown", Story.Take());

        screen.SceneObject.DestroyNow();
        queue.Add(State.Show);
        Assert.Equal("", Story.Take());
    }

    [Fact]
    public void TheLastStateStaysWhenAskedTo()
    {
        StateQueue<State> keeping = new(screen, keepLatestState: true);
        keeping.Add(State.Show);
        Host.Step(2);
        Assert.Equal((State.Show, true), (keeping.CurrentState, keeping.Contains(State.Show)));
    }

    /// <summary>
    /// A fresh EnumState holds the first enum value, so setting Load is no change. Setting an equal
    /// value also takes back an earlier change, as the last check shows.
    /// </summary>
    [Fact]
    public void HoldersTellChanges()
    {
        EnumState<State> state = new();
        state.Set(State.Load);
        Assert.False(state.IsStateChanged);
        state.Set(State.Show);
        Assert.Equal((true, State.Load, "Show"), (state.IsStateChanged, state.PrevState, state.CurrStateStr));

        CountState count = new(-1);
        count.Set(3);
        Assert.Equal((true, 3, -1), (count.IsStateChanged, count.CurrValue, count.PrevValue));
        count.Set(3);
        Assert.False(count.IsStateChanged);
    }

    /// <summary>
    /// Missing has no coroutine on purpose. The queue reports None once it has run dry.
    /// </summary>
    public enum State { Load, Show, JumpAtOnce, JumpLater, Missing, Broken, None }

    public class Screen : Component
    {
        public Story story;
        public StateQueue<State> queue;

        IEnumerator LoadCoroutine(string? what)
        {
            story.Add("load:" + what);
            yield return null;
            story.Add("loaded");
        }

        IEnumerator ShowCoroutine()
        {
            story.Add("show");
            yield return null;
            story.Add("shown");
        }

        IEnumerator JumpAtOnceCoroutine()
        {
            story.Add("jump");
            queue.Set(State.Show);
            story.Add("on");
            yield return null;
            story.Add("never");
        }

        /// <summary>
        /// Jumps from within a nested coroutine, so Set has to end the outer one along with the
        /// inner.
        /// </summary>
        IEnumerator JumpLaterCoroutine()
        {
            yield return null;
            yield return JumpAtOnceCoroutine();
        }

        IEnumerator BrokenCoroutine()
        {
            if (story is not null)
                throw new InvalidOperationException("out of order");
            yield break;
        }
    }
}
