/*
 * Checks how routines, enumerators that an Actor runs step by step, wait, stop, fail and are found
 * by name. Small enumerators such as Frames and Around write to the shared Story as they run, and
 * a test steps the Host and then compares the story or counts the frames passed. StartRoutine runs
 * the first step at once, so a story begins before the first Host.Step. A frame lasts a sixtieth
 * of a second.
 */
namespace Pelmora.Engine.Tests;

using System.Collections;

public class RoutineTests : EngineTest
{
    /// <summary>
    /// Writes one entry before each wait and the closing mark after the last: with "a" and 2, a0
    /// comes at the start, a1 after one step and a! after two.
    /// </summary>
    static IEnumerator Frames(string name, int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            Story.Add(name + i);
            yield return null;
        }
        Story.Add(name + "!");
    }

    /// <summary>
    /// The closing bracket shows when the routine went on after its wait.
    /// </summary>
    static IEnumerator Around(object inner)
    {
        Story.Add("(");
        yield return inner;
        Story.Add(")");
    }

    [Fact]
    public void Starting_runs_the_first_step_at_once()
    {
        Actor actor = NewActor();
        Routine routine = actor.StartRoutine(Frames("a", 1));
        Assert.Equal("a0", TakeStory());
        Assert.False(routine.IsDone);
        Host.Step();
        Assert.Equal("a!", TakeStory());
        Assert.True(actor.StartRoutine(actor.Say("b")).IsDone);
    }

    /// <summary>
    /// A function builds the wait inside the test, because some waits need the actor or the current
    /// frame. The number is how many steps pass until the waiting routine is done: half a second
    /// takes 30, a condition that already holds takes none.
    /// </summary>
    public static TheoryData<string, Func<Actor, object?>, int> Waits => new()
    {
        { "a frame", _ => null, 1 },
        { "no time", _ => Wait.Seconds(0), 1 },
        { "half a second", _ => Wait.Seconds(0.5f), 30 },
        { "half a real second", _ => Wait.RealSeconds(0.5f), 30 },
        { "an inner routine that never waits", a => a.Say("in"), 0 },
        { "a routine that has ended", a => a.StartRoutine(a.Say("in")), 0 },
        { "an inner routine of two frames", _ => Frames("in", 2), 2 },
        { "a routine of two frames", a => a.StartRoutine(Frames("in", 2)), 2 },
        { "a condition that holds", _ => Wait.Until(() => true), 0 },
        { "a condition of the third frame", _ => { long frame = Clock.Frame; return Wait.Until(() => Clock.Frame >= frame + 3); }, 3 },
    };

    [Theory]
    [MemberData(nameof(Waits))]
    public void A_routine_waits_for(string what, Func<Actor, object?> wait, int frames)
    {
        Host.Step();
        Actor actor = NewActor(what);
        Routine routine = actor.StartRoutine(Around(wait(actor)!));
        int passed = 0;
        // The limit of 100 keeps a routine that does not end from hanging the test.
        for (; !routine.IsDone && passed < 100; passed++)
            Host.Step();
        Assert.Equal(frames, passed);
    }

    [Fact]
    public void A_halted_clock_holds_game_time_only()
    {
        Actor actor = NewActor();
        Routine game = actor.StartRoutine(Around(Wait.Seconds(0.1f))), real = actor.StartRoutine(Around(Wait.RealSeconds(0.1f)));
        // At a scale of 0 the whole second below passes for the real wait alone, and the game wait
        // still has its full 0.1 seconds to go.
        Clock.Scale = 0;
        Host.Run(1);
        Assert.True(real.IsDone);
        Assert.False(game.IsDone);
        Clock.Scale = 1;
        Host.Run(0.2);
        Assert.True(game.IsDone);
    }

    [Fact]
    public void One_wait_object_serves_several_routines_again_and_again()
    {
        Wait second = Wait.Seconds(1);
        Actor actor = NewActor();
        // The first routine runs from 0 to 2, the second from 0.5 to about 2.5, printed as 3. The
        // shared wait must therefore keep no end time that a second user could overwrite.
        IEnumerator Twice()
        {
            yield return second;
            yield return second;
            Story.Add($"{Clock.Now:0}");
        }
        actor.StartRoutine(Twice());
        Host.Run(0.5);
        actor.StartRoutine(Twice());
        Host.Run(3);
        Assert.Equal("2 3", TakeStory());
    }

    [Fact]
    public void The_end_of_the_frame_comes_after_the_drawing()
    {
        Host.World.On(FramePhase.Draw, () => Story.Add("draw"));
        NewActor().StartRoutine(Around(Wait.EndOfFrame));
        Host.Step();
        Assert.Equal("( draw )", TakeStory());
    }

    [Fact]
    public void Inner_routines_end_with_their_parent_and_separate_ones_go_on()
    {
        Actor actor = NewActor();
        // a is yielded as a bare enumerator and ends with its parent. b was started as a routine
        // of its own, so stopping the one that waits for it leaves it running.
        Routine inline = actor.StartRoutine(Around(Frames("a", 2)));
        Routine separate = actor.StartRoutine(Frames("b", 2));
        Routine parent = actor.StartRoutine(Around(separate));
        TakeStory();
        inline.Stop();
        parent.Stop();
        Host.Step(3);
        Assert.Equal("b1 b!", TakeStory());
    }

    [Fact]
    public void Whoever_waits_for_a_routine_goes_on_when_it_is_stopped()
    {
        Actor actor = NewActor();
        Routine inner = actor.StartRoutine(Frames("a", 9));
        actor.StartRoutine(Around(inner));
        TakeStory();
        inner.Stop();
        Host.Step();
        Assert.Equal(")", TakeStory());
    }

    /// <summary>
    /// Stopping cannot break into a body that is running: it goes on to its next yield and is not
    /// resumed from there. A routine started after the stop is untouched by it.
    /// </summary>
    [Fact]
    public void Stopped_from_inside_it_runs_on_to_its_next_wait()
    {
        Actor actor = NewActor();
        IEnumerator StopsItself()
        {
            yield return null;
            actor.StopAllRoutines();
            Story.Add("still here");
            actor.StartRoutine(actor.Say("and able"));
            yield return null;
            Story.Add("never");
        }
        actor.StartRoutine(StopsItself());
        Host.Step(3);
        Assert.Equal("still here and able", TakeStory());
    }

    [Fact]
    public void An_inactive_object_ends_its_routines_and_a_disabled_component_does_not()
    {
        Actor disabled = NewActor(), hidden = NewActor("child", NewActor("parent").Transform);
        disabled.StartRoutine(Frames("a", 2));
        hidden.StartRoutine(Frames("b", 2));
        TakeStory();
        disabled.Enabled = false;
        // Switching the parent off ends the child's routines, and switching it on again before the
        // next frame does not bring them back.
        hidden.Transform.Parent!.SceneObject.SetActive(false);
        hidden.Transform.Parent.SceneObject.SetActive(true);
        Host.Step(3);
        Assert.Equal("a1 a!", TakeStory());

        hidden.SceneObject.SetActive(false);
        // On an inactive object a start returns a finished routine without running even the first
        // step.
        Assert.True(hidden.StartRoutine(Frames("c", 1)).IsDone);
        Assert.True(hidden.StartRoutine("Nothing").IsDone);
        Assert.Equal("", TakeStory());
    }

    [Fact]
    public void An_error_ends_the_routine_it_happens_in_and_its_waiters_go_on()
    {
        Actor actor = NewActor("unlucky");
        IEnumerator Fails()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }
        // The failing enumerator is waited for both directly and as a routine of its own. Either
        // way the waiter goes on to its closing bracket.
        actor.StartRoutine(Around(Fails()));
        actor.StartRoutine(Around(actor.StartRoutine(Fails())));
        Host.Step(2);
        Assert.Equal("( ( ) )", TakeStory());
        Assert.All(TakeErrors(), e => Assert.Contains("unlucky", e));
    }

    [Fact]
    public void A_routine_that_never_waits_gets_a_pause_instead_of_freezing_the_game()
    {
        Actor actor = NewActor();
        IEnumerator Restless()
        {
            while (true)
                yield return Wait.Until(() => true);
        }
        // The condition takes no time, so this call would not return if the engine did not force a
        // pause. The error is there before any frame has passed.
        actor.StartRoutine(Restless());
        Assert.Single(TakeErrors());
        actor.StopAllRoutines();
    }

    [Fact]
    public void Routines_and_calls_by_name_find_private_and_inherited_methods()
    {
        Derived actor = new SceneObject().AddComponent<Derived>();
        actor.StartRoutine("Hidden");
        actor.StartRoutine("Greeting", "you");
        actor.CallLater("Ring", 0.5f);
        // A missing method is reported when the call is due, not when it is asked for, so the
        // first errors taken hold Nowhere alone.
        actor.CallLater("Missing", 0.1f);
        Assert.Equal("hidden hello you", TakeStory());
        actor.StartRoutine("Nowhere");
        Assert.Contains("Nowhere", Assert.Single(TakeErrors()));
        Host.Run(1);
        Assert.Equal("ring", TakeStory());
        Assert.Contains("Missing", Assert.Single(TakeErrors()));

        actor.CallLater("Ring", 0.5f);
        actor.CancelCalls("Ring");
        actor.StartRoutine("Hidden");
        // The first step already ran inside the start, so its word stays in the story.
        actor.StopRoutine("Hidden");
        Host.Run(1);
        Assert.Equal("hidden", TakeStory());
        // A state's name finds the method called that plus Routine, even an inherited one. Ring
        // has no such method and gives null.
        Assert.Equal("FallRoutine", Members.FindStateRoutine(typeof(Derived), "Fall"));
        Assert.Null(Members.FindStateRoutine(typeof(Derived), "Ring"));
    }

    /// <summary>
    /// These methods are reached through their names as text, so renaming one means changing the
    /// strings in the test too.
    /// </summary>
    class Base : Actor
    {
        IEnumerator Hidden()
        {
            Story.Add("hidden");
            yield return null;
        }

        void Ring() => Story.Add("ring");

        protected virtual IEnumerator FallRoutine() { yield break; }
    }

    class Derived : Base
    {
        IEnumerator Greeting(string whom)
        {
            Story.Add("hello " + whom);
            yield break;
        }
    }
}
