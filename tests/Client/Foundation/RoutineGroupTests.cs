/*
 * Tests groups of routines that run on a host object, one after another or side by side, and what
 * happens to those who wait for them. Routines write short marks into Story, and each test
 * compares the collected marks after stepping the frames, so order and timing show in one line.
 * Later tests cut runs short in several ways and check that waiters are let go, and a last one
 * covers the end states of a single wait.
 */
namespace Pelmora.Tests;

using System.Collections;
using Pelmora.Engine;
using SlotGame;
using SlotGame.CustomYield;

public class RoutineGroupTests : GameTest
{
    readonly Actor host;
    readonly Actor watcher;

    public RoutineGroupTests()
    {
        host = New<Actor>("host");
        watcher = New<Actor>("watcher");
    }

    /// <summary>
    /// In turn, b starts only after a2. Side by side, the first frame gives a1 b1 c, the second a2
    /// b2 and the third b3. A second run in turn gives just done, because Sequence uses up its
    /// steps, while Parallel keeps them and repeats the whole trace.
    /// </summary>
    [Theory]
    [InlineData(false, "a1 a2 b1 b2 b3 c done", "done")]
    [InlineData(true, "a1 b1 c a2 b2 b3 done", "a1 b1 c a2 b2 b3 done")]
    public void RunsInTurnOrSideBySide(bool parallel, string first, string second)
    {
        // Adding factories instead of finished enumerators gives each run a fresh one; an iterator
        // that has ended cannot start over.
        RoutineGroup group = RoutineGroup.Create(host).Add(() => Count("a", 2)).Add(() => Count("b", 3)).Add(() => Story.Add("c"));
        foreach (string expected in (string[])[first, second])
        {
            if (parallel)
                group.Parallel(() => Story.Add("done"));
            else
                group.OnComplete(() => Story.Add("done")).Sequence().Sequence();
            // Six frames cover the longest run, and the doubled Sequence call must not start a
            // second pass or repeat done.
            Host.Step(6);
            Assert.Equal(expected, Story.Take());
            Assert.False(group.IsRunning || group.KeepWaiting);
        }
    }

    /// <summary>Whatever ends a run early, whoever waits for the group goes on, and the group can run again.</summary>
    [Theory]
    [InlineData("cleared", "a1 a2 free")]
    [InlineData("cleared from inside", "a1 a2 clear free")]
    [InlineData("host off", "a1 a2 free")]
    [InlineData("host destroyed", "a1 a2 free")]
    [InlineData("restarted", "a1 a2 b1 b2 done free")]
    public void NobodyWaitsForEver(string end, string expected)
    {
        RoutineGroup group = RoutineGroup.Create(host, Count("a", 9)).Cache();
        if (end == "cleared from inside")
            group.Add(ClearLater(group, 1));
        group.Parallel(() => Story.Add("done"));
        // The waiter runs on another object, so switching off or destroying the host cannot stop
        // the waiter itself.
        watcher.StartRoutine(WaitFor(group));
        Host.Step();
        switch (end)
        {
            case "cleared":
                group.Clear();
                break;
            case "host off":
                host.SceneObject.SetActive(false);
                break;
            case "host destroyed":
                host.SceneObject.DestroyNow();
                break;
            case "restarted":
                // A new group on the same host stops a, yet the callback given before still runs
                // after b2, and only then is the waiter freed.
                RoutineGroup.Create(host, Count("b", 2)).Sequence();
                break;
        }
        Host.Step(4);
        Assert.Equal(expected, Story.Take());
        if (!host.Exists())
            return;
        host.SceneObject.SetActive(true);
        RoutineGroup.Create(host, () => Count("c", 1)).Parallel(() => Story.Add("again"));
        // No frame is stepped here: Count with a single mark never yields, so the run completes
        // inside Parallel.
        Assert.Equal("c1 again", Story.Take());
    }

    [Fact]
    public void AGroupThatCannotRunLetsItsWaitersGo()
    {
        RoutineGroup clearing = RoutineGroup.Create(host);
        // With zero frames to wait, the clearing happens while Sequence is still starting up, so
        // a1 is never written.
        clearing.Add(() => ClearLater(clearing, 0)).Add(() => Count("a", 1)).Sequence();
        Assert.False(clearing.KeepWaiting);

        host.SceneObject.SetActive(false);
        RoutineGroup idle = RoutineGroup.Create(host).Add(Count("b", 1));
        // A group that has not started keeps its waiters waiting; Sequence on an inactive host
        // lets them go without running b.
        Assert.True(idle.KeepWaiting);
        Assert.False(idle.Sequence().KeepWaiting);
        host.SceneObject.SetActive(true);
        Host.Step(2);
        Assert.Equal("clear", Story.Take());
    }

    [Fact]
    public void AWaitTellsHowItEnded()
    {
        WaitForComplete wait = new();
        wait.OnCompleteEvent += w => Story.Add(w.ErrorMessage + w.ErrorCode);
        // The first ending wins: the event fires once with code 0, and Fail(5) changes nothing.
        // Ready makes it wait again, but the earlier failure still counts, so Done brings no
        // success.
        wait.Fail();
        wait.Fail(5);
        Assert.Equal(("Failed0", true, false), (Story.Take(), wait.HasError, wait.IsSuccess));
        wait.Ready();
        Assert.True(wait.KeepWaiting);
        wait.Done();
        Assert.False(wait.IsSuccess);

        wait = new();
        wait.Done();
        Assert.True(wait.IsSuccess);
        wait.Cancel();
        Assert.False(wait.IsSuccess);
    }

    IEnumerator WaitFor(IWaitable wait)
    {
        yield return wait;
        Story.Add("free");
    }

    IEnumerator Count(string name, int to)
    {
        for (int i = 1; i <= to; i++)
        {
            Story.Add(name + i);
            // The last mark is not followed by a yield, so the next routine or callback can write
            // within the same frame.
            if (i < to)
                yield return null;
        }
    }

    IEnumerator ClearLater(RoutineGroup group, int frames)
    {
        for (; frames > 0; frames--)
            yield return null;
        Story.Add("clear");
        group.Clear();
        yield return null;
        // Clear stops this routine too, so it must not get past the yield above.
        Story.Add("never");
    }

    public class Actor : Component;
}
