/*
 * Plays clips made in code through Animator and ClipPlayer and checks the state, the pose and the
 * events after set amounts of time. Clip, Track, With and Controller put the data together, and
 * NewAnimator sets an animator beside a Teller, whose methods the clips' events call by name.
 * These write words to Story, and TakeStory hands them over as one line and empties it. Time moves
 * only when a test calls `Host.Step` or `Host.Run`, so the order of calls in a test is the order
 * of its frames.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

public class AnimatorTests : EngineTest
{
    static AnimationClip Clip(string name, float length, bool loop = false, params AnimationTrack[] tracks) =>
        new() { Name = name, length = length, loop = loop, tracks = [.. tracks] };

    /// <summary>
    /// An empty path means the animator's own object. A relative track adds to the value found
    /// there: from 0 to 10 on an object at 5 ends at 15.
    /// </summary>
    static AnimationTrack Track(AnimatedProperty property, float from, float to, float length = 1, string path = "", bool relative = false) =>
        new() { property = property, path = path, curve = Curve.Linear(0, from, length, to), relative = relative };

    /// <summary>
    /// Adds to the clip it is given and returns that same clip. Events stay in the order of
    /// writing, which need not be that of their times.
    /// </summary>
    static AnimationClip With(AnimationClip clip, params (float Time, string Method, object? Argument)[] events)
    {
        clip.events.AddRange(events.Select(e => new AnimationEvent { time = e.Time, method = e.Method, argument = e.Argument }));
        return clip;
    }

    /// <summary>States of these clips, and a trigger for each by the same name.</summary>
    static AnimatorController Controller(params AnimationClip[] clips) => new()
    {
        states = [.. clips.Select(c => new AnimatorState { name = c.Name, clip = c })],
        parameters = [.. clips.Select(c => new AnimatorParameter { name = c.Name })],
    };

    /// <summary>
    /// Setting the controller enters its first state at once, so tests may read State before any
    /// frame has run.
    /// </summary>
    static Animator NewAnimator(AnimatorController controller, SceneObject? at = null)
    {
        SceneObject animated = at ?? new SceneObject("animated");
        animated.AddComponent<Teller>();
        Animator animator = animated.AddComponent<Animator>();
        animator.Controller = controller;
        return animator;
    }

    /// <summary>
    /// Receives the events, with one method for each kind of argument: text, number or none. The
    /// float in an event reaches Count as an int. Fire and Hide act back on the animator while it
    /// is still raising events.
    /// </summary>
    class Teller : Component
    {
        void Say(string word) => Story.Add(word);

        void Count(int number) => Story.Add($"#{number}");

        void Bell() => Story.Add("bell");

        void Fire(string trigger) => GetComponent<Animator>()!.SetTrigger(trigger);

        void Hide() => SceneObject.SetActive(false);
    }

    [Fact]
    public void A_trigger_leads_from_any_state_to_the_state_of_its_name_in_the_same_frame()
    {
        Animator animator = NewAnimator(Controller(Clip("Idle", 1, true), Clip("Open", 0.5f), Clip("Close", 0.5f)));
        Assert.Equal("Idle", animator.State);
        // The frame that takes a trigger shows the new state at time 0; after 0.25 s a clip of 0.5
        // s is half done. The last two entries are the same, so a state can also start over from
        // itself.
        foreach (string trigger in (string[])["Open", "Close", "Open", "Open"])
        {
            animator.SetTrigger(trigger);
            Host.Step();
            Assert.Equal((trigger, 0f), (animator.State, animator.NormalizedTime));
            Host.Run(0.25);
            Assert.Equal(0.5f, animator.NormalizedTime, 0.01f);
        }
        Host.Run(1);
        Assert.Equal(("Open", 1f), (animator.State, animator.NormalizedTime));
        // Names the controller doesn't know are passed over without an exception, and reading one
        // gives false.
        animator.SetTrigger("Missing");
        animator.SetBool("Missing", true);
        animator.SetInt("Open", 5);
        Host.Step();
        Assert.Equal("Open", animator.State);
        Assert.False(animator.GetBool("Missing"));
    }

    [Fact]
    public void Triggers_of_one_frame_are_taken_in_their_order()
    {
        Animator animator = NewAnimator(Controller(With(Clip("A", 1), (0, "Say", "a")), With(Clip("B", 1), (0, "Say", "b")), With(Clip("C", 1), (0, "Say", "c"))));
        // This frame raises the "a" of the first state, so that the story then shows only what the
        // triggers add.
        Host.Step();
        animator.SetTrigger("C");
        animator.SetTrigger("B");
        animator.SetTrigger("A");
        // Takes back A alone. C and B remain in the order they were set, and C raises its event at
        // 0 although B replaces it within the same frame.
        animator.ResetTrigger("A");
        Host.Step();
        Assert.Equal("a c b", TakeStory());
        Assert.Equal("B", animator.State);
    }

    /// <summary>
    /// Each row has a name, a change, the seconds to run and the state expected then. Intro has an
    /// exit time of 1 and lasts 1 s, so it is still there at 0.9 s and gone at 1.1 s. A count of 2
    /// isn't greater than 2 and changes nothing.
    /// </summary>
    public static TheoryData<string, Action<Animator>, double, string> Ways => new()
    {
        { "nothing set", a => { }, 0.5, "Idle" },
        { "a bool", a => a.SetBool("isOpen", true), 0.1, "Opened" },
        { "an int that is too small", a => a.SetInt("count", 2), 0.1, "Idle" },
        { "an int above the limit", a => a.SetInt("count", 3), 0.1, "Many" },
        { "a float below zero", a => a.SetFloat("heat", -0.5f), 0.1, "Cold" },
        { "the end of the clip", a => a.Play("Intro"), 0.9, "Intro" },
        { "past the end of the clip", a => a.Play("Intro"), 1.1, "Idle" },
        { "a trigger with a way of its own, elsewhere", a => a.SetTrigger("Leave"), 0.1, "Idle" },
        { "a trigger that waits for its way to open", a => { a.SetTrigger("Leave"); a.SetBool("isOpen", true); }, 0.1, "Leave" },
    };

    [Theory]
    [MemberData(nameof(Ways))]
    public void Transitions_ask_for_their_conditions(string what, Action<Animator> change, double seconds, string state)
    {
        AnimatorController controller = Controller(Clip("Idle", 1, true), Clip("Opened", 1), Clip("Many", 1), Clip("Cold", 1), Clip("Intro", 1), Clip("Leave", 1));
        controller.parameters.AddRange([new() { name = "isOpen", kind = ParameterKind.Bool }, new() { name = "count", kind = ParameterKind.Int }, new() { name = "heat", kind = ParameterKind.Float }]);
        // A transition without `from` starts from any state. Leave has a transition that asks for
        // its trigger, so the trigger no longer leads there from everywhere: it stays set until
        // isOpen has led to Opened and then takes effect.
        controller.transitions.AddRange([
            new() { from = "Idle", to = "Opened", conditions = [new() { parameter = "isOpen" }] },
            new() { to = "Many", conditions = [new() { parameter = "count", mode = ConditionMode.Greater, value = 2 }] },
            new() { to = "Cold", conditions = [new() { parameter = "heat", mode = ConditionMode.Less }] },
            new() { from = "Intro", to = "Idle", exitTime = 1 },
            new() { from = "Opened", to = "Leave", conditions = [new() { parameter = "Leave" }] },
        ]);
        // The object bears the name of the case, which is the only use of `what`.
        Animator animator = NewAnimator(controller, new SceneObject(what));
        change(animator);
        Host.Run(seconds);
        Assert.Equal(state, animator.State);
    }

    [Theory]
    [InlineData(1 / 60.0)]
    [InlineData(1 / 25.0)]
    [InlineData(0.25)]
    public void Events_come_once_a_round_however_long_the_frames_are(double frame)
    {
        // Events come by time, not as written, and those of equal time keep their written order:
        // "#7" before "too". One set at 9 s, past the end of the clip, comes at the end, after
        // "end".
        AnimationClip once = With(Clip("Once", 0.5f), (0.5f, "Say", "end"), (0, "Bell", null), (0.2f, "Count", 7f), (0.2f, "Say", "too"), (9, "Say", "late"));
        AnimationClip round = With(Clip("Round", 0.1f, true), (0, "Say", "("), (0.1f, "Say", ")"));
        Animator animator = NewAnimator(Controller(once, round));
        // One second in each case: 60, 25 or 4 frames.
        Host.Step((int)(1 / frame), frame);
        Assert.Equal("bell #7 too end late", TakeStory());
        animator.SetTrigger("Round");
        Host.Step();
        Host.Step((int)Math.Round(1 / frame), frame);
        string[] rounds = TakeStory().Split(' ');
        // Ten rounds of 0.1 s with two events each make 20, and the "(" of the next round may just
        // be in. A frame of 0.25 s spans two and a half rounds, so the rounds it jumps over must
        // raise their events as well.
        Assert.InRange(rounds.Length, 20, 21);
        // Strict turns of "(" and ")" show that no event is lost or comes twice at the edge
        // between rounds.
        Assert.All(rounds.Index(), r => Assert.Equal(r.Index % 2 == 0 ? "(" : ")", r.Item));
    }

    [Fact]
    public void A_clip_without_length_sets_its_picture_and_raises_its_events_once()
    {
        // With no length to divide by, the clip counts as finished at once, and its pose is set
        // before any frame. It is marked as a loop, yet its events must not repeat, and the one at
        // 1 s still comes.
        Animator animator = NewAnimator(Controller(With(Clip("Set", 0, true, Track(AnimatedProperty.PositionX, 7, 7)), (0, "Bell", null), (1, "Bell", null))));
        Assert.Equal((7f, 1f), (animator.Transform.LocalPosition.X, animator.NormalizedTime));
        Host.Run(0.5);
        Assert.Equal("bell bell", TakeStory());
    }

    [Fact]
    public void Events_may_fire_triggers_and_switch_their_own_object_off()
    {
        // The trigger that Fire sets waits until the other event of that time is told. Hide works
        // at once: the object is off, so "never" is not raised.
        Animator animator = NewAnimator(Controller(
            With(Clip("A", 0.1f), (0.05f, "Fire", "B"), (0.05f, "Say", "still a")),
            With(Clip("B", 0.1f), (0, "Say", "b"), (0.1f, "Hide", null), (0.1f, "Say", "never"))));
        Host.Run(1);
        Assert.Equal("still a b", TakeStory());
        Assert.False(animator.SceneObject.ActiveSelf);
        // Switched on again, it begins with the first state, not with B, where it stopped.
        animator.SceneObject.SetActive(true);
        Assert.Equal("A", animator.State);
    }

    [Fact]
    public void Tracks_change_children_and_the_object_itself()
    {
        SceneObject root = new("root", null, true), child = new("icon", new SceneObject("holder", root.Transform, true).Transform, true), sprite = new("sprite", root.Transform);
        Image image = child.AddComponent<Image>();
        CanvasGroup group = root.AddComponent<CanvasGroup>();
        SpriteRenderer renderer = sprite.AddComponent<SpriteRenderer>();
        root.Transform.LocalPosition = new Vector3(5, 5, 5);
        // PositionX is relative and ends at 5 + 10 = 15, PositionY is absolute and ends at 10, and
        // Z has no track and stays 5. The path "nowhere" finds no object and is passed over.
        Animator animator = NewAnimator(Controller(Clip("Idle", 1), Clip("Move", 1, false,
            Track(AnimatedProperty.PositionX, 0, 10, relative: true),
            Track(AnimatedProperty.PositionY, 0, 10),
            Track(AnimatedProperty.RotationZ, 0, 720),
            Track(AnimatedProperty.Alpha, 0, 1),
            Track(AnimatedProperty.FillAmount, 0, 1, path: "holder/icon"),
            Track(AnimatedProperty.Width, 0, 200, path: "holder/icon"),
            Track(AnimatedProperty.Scale, 0, 3, path: "holder"),
            Track(AnimatedProperty.Red, 1, 0, path: "sprite"),
            Track(AnimatedProperty.Active, 1, -1, path: "sprite"),
            Track(AnimatedProperty.Alpha, 0, 1, path: "nowhere"))), root);
        // Play shows the first pose without waiting for a frame.
        animator.Play("Move");
        Assert.Equal((new Vector3(5, 0, 5), 0f, 0f), (root.Transform.LocalPosition, group.alpha, image.FillAmount));
        // This frame is spent at time 0, so 0.4 s later the turn stands at 0.4 * 720 = 288
        // degrees.
        Host.Step();
        Host.Run(0.4);
        Assert.True(sprite.ActiveSelf);
        Assert.Equal(0.6f, renderer.Color.R, 0.01f);
        Assert.Equal(288, root.Transform.LocalEuler.Z, 0.1f);
        // The Active track runs from 1 to -1: it is 0.2 at 0.4 s, still on, and -1 at the end,
        // off. Scale changes x and y and leaves z at 1.
        Host.Run(0.6);
        Assert.False(sprite.ActiveSelf);
        Assert.Equal((new Vector3(15, 10, 5), 1f, 1f, 200f, new Vector3(3, 3, 1)),
            (root.Transform.LocalPosition, group.alpha, image.FillAmount, image.RectTransform.SizeDelta.X, child.Transform.Parent!.LocalScale));
    }

    [Fact]
    public void A_state_blends_into_the_next_and_leaves_nothing_half_done()
    {
        AnimatorController controller = Controller(
            Clip("Low", 1, false, Track(AnimatedProperty.PositionX, 0, 0), Track(AnimatedProperty.PositionY, 0, 8)),
            Clip("High", 1, false, Track(AnimatedProperty.PositionX, 10, 10)));
        // The trigger takes half a second to blend into High, where a trigger without a transition
        // of its own would cut.
        controller.transitions.Add(new() { to = "High", duration = 0.5f, conditions = [new() { parameter = "High" }] });
        Animator animator = NewAnimator(controller);
        Host.Step();
        Host.Run(0.5);
        animator.SetTrigger("High");
        Host.Step();
        // The state counts as High from the first frame of the blend, while the pose is still
        // Low's, with Y at 4.
        Assert.Equal(("High", true), (animator.State, animator.IsInTransition));
        Assert.Equal(4, animator.Transform.LocalPosition.Y, 0.01f);
        Host.Run(0.25);
        // Halfway, X is the mean of 0 and 10. Y shows that Low plays on meanwhile: 0.75 s of its
        // climb to 8 make 6. High has no track for Y, so nothing pulls it away.
        Assert.Equal(5, animator.Transform.LocalPosition.X, 0.01f);
        Assert.Equal(6, animator.Transform.LocalPosition.Y, 0.01f);
        Host.Run(0.25);
        Assert.Equal((new Vector3(10, 8, 0), false), (animator.Transform.LocalPosition, animator.IsInTransition));
        // No blend leads to Low, so the next frame has its first pose in full, with Y back at 0.
        animator.SetTrigger("Low");
        Host.Step();
        Assert.Equal(Vector3.Zero, animator.Transform.LocalPosition);
    }

    [Fact]
    public void Off_and_on_again_starts_anew_with_the_authored_picture()
    {
        SceneObject shown = new("shown");
        SpriteRenderer sprite = shown.AddComponent<SpriteRenderer>();
        AnimatorController controller = Controller(Clip("Idle", 1), Clip("Vanish", 0.2f, false, Track(AnimatedProperty.Alpha, 1, 0, 0.2f), Track(AnimatedProperty.PositionX, 0, 3, 0.2f)));
        controller.parameters.Add(new() { name = "isReady", kind = ParameterKind.Bool, initial = 1 });
        // Two animators share the controller but not their parameters or state; one of them is
        // told to keep its state.
        Animator animator = NewAnimator(controller, shown), keeping = NewAnimator(controller);
        keeping.keepsState = true;
        animator.SetTrigger("Vanish");
        animator.SetBool("isReady", false);
        keeping.SetTrigger("Vanish");
        Host.Run(0.5);
        Assert.Equal(0, sprite.Color.A);
        shown.SetActive(false);
        keeping.SceneObject.SetActive(false);
        // Set while the object is off, and still 7 afterwards. The authored pose must therefore
        // come back when the object goes off, since putting it back on enabling would overwrite
        // this.
        shown.Transform.LocalPosition = new Vector3(7, 0, 0);
        shown.SetActive(true);
        keeping.SceneObject.SetActive(true);
        Assert.Equal(("Idle", true, 1f, 7f), (animator.State, animator.GetBool("isReady"), sprite.Color.A, shown.Transform.LocalPosition.X));
        Assert.Equal("Vanish", keeping.State);
    }

    [Fact]
    public void One_that_keeps_its_state_hears_what_is_set_while_it_is_off()
    {
        AnimatorController controller = Controller(Clip("Low", 1), Clip("High", 1));
        controller.parameters.Add(new() { name = "level", kind = ParameterKind.Int });
        controller.transitions.Add(new() { from = "Low", to = "High", conditions = [new() { parameter = "level", mode = ConditionMode.Greater, value = 2 }] });
        SceneObject asleep = new("asleep");
        asleep.SetActive(false);
        // The second animator is added to an object that is already off, so it must take values
        // before it has ever been enabled.
        Animator[] animators = [NewAnimator(controller), NewAnimator(controller, asleep)];
        Host.Step();
        foreach (Animator animator in animators)
        {
            animator.keepsState = true;
            animator.SceneObject.SetActive(false);
            // 3 is above the limit of 2, so the way to High opens, but it is taken only in the
            // first frame after the object is on again.
            animator.SetInt("level", 3);
            animator.SceneObject.SetActive(true);
            Host.Step();
            Assert.Equal("High", animator.State);
            // Rebind clears even an animator that keeps its state: back to the first state and to
            // the initial parameters.
            animator.Rebind();
            Assert.Equal(("Low", 0), (animator.State, animator.GetInt("level")));
        }
    }

    [Fact]
    public void The_state_can_be_read_and_triggers_set_while_the_object_is_being_enabled()
    {
        SceneObject popup = new("popup");
        popup.SetActive(false);
        // Added before the Animator, so that its OnEnable can come before the animator's own.
        // State has to answer even then.
        popup.AddComponent<Early>();
        NewAnimator(Controller(Clip("Open", 1), Clip("Quick", 1)), popup);
        popup.SetActive(true);
        Assert.Equal("Open", TakeStory());
        // The trigger set during enabling must not be lost when the animator starts; the first
        // frame follows it.
        Host.Step();
        Assert.Equal("Quick", popup.GetComponent<Animator>()!.State);
    }

    class Early : Component
    {
        protected override void OnEnable()
        {
            Story.Add(GetComponent<Animator>()!.State);
            GetComponent<Animator>()!.SetTrigger("Quick");
        }
    }

    [Fact]
    public void Speed_0_holds_the_pose_and_real_time_goes_on_while_game_time_stands()
    {
        Animator held = NewAnimator(Controller(Clip("A", 1))), real = NewAnimator(Controller(Clip("A", 1))), game = NewAnimator(Controller(Clip("A", 1)));
        held.speed = 0;
        real.useRealTime = true;
        Host.Step();
        Host.Run(0.25);
        // Stops game time only: the real-time animator gains another 0.25 s and reaches 0.5, the
        // ordinary one stays at 0.25.
        Clock.Scale = 0;
        Host.Run(0.25);
        Assert.Equal(0, held.NormalizedTime);
        Assert.Equal(0.5f, real.NormalizedTime, 0.01f);
        Assert.Equal(0.25f, game.NormalizedTime, 0.01f);
    }

    [Fact]
    public void A_clip_player_fades_from_clip_to_clip_at_a_speed_for_each()
    {
        ClipPlayer player = new SceneObject("fish").AddComponent<ClipPlayer>();
        player.clips = [Clip("Swim", 1, true, Track(AnimatedProperty.PositionX, 0, 0)), Clip("Turn", 1, false, Track(AnimatedProperty.PositionX, 10, 10))];
        // A fade of 0 starts the clip at full weight. Its time can then be set by hand, and 0.1 s
        // takes it from 0.5 to 0.6.
        player.CrossFade("Swim", 0);
        player["Swim"]!.Time = 0.5f;
        player["Turn"]!.Speed = 2;
        Host.Run(0.1);
        Assert.Equal(0.6f, player["Swim"]!.Time, 0.001f);
        Assert.True(player.IsPlaying("Swim"));
        // No fade time is given. X is 5 after 0.15 s, halfway from 0 to 10, so the default fade
        // lasts 0.3 s.
        player.CrossFade("Turn");
        Host.Run(0.15);
        Assert.Equal(5, player.Transform.LocalPosition.X, 0.01f);
        // At double speed the clip of 1 s lasts 0.5 s: after 0.45 s it still plays, after 0.55 s
        // it is over.
        Host.Run(0.3);
        Assert.True(player.IsPlaying("Turn"));
        Host.Run(0.1);
        Assert.False(player.IsPlaying("Turn"));
        Assert.Null(player["Dance"]);
    }

    [Fact]
    public void A_clip_that_runs_back_and_forth_never_jumps()
    {
        AnimationClip swing = Clip("Swing", 0.5f, true, Track(AnimatedProperty.PositionX, 0, 10, 0.5f));
        swing.backAndForth = true;
        Animator animator = NewAnimator(Controller(swing));
        float last = 0;
        for (int i = 0; i < 120; i++)
        {
            Host.Step();
            // The swing covers 10 in 0.5 s, so a frame of 1/60 s moves it by 0.333. Starting each
            // round from 0 again would show as a jump of nearly 10.
            Assert.InRange(MathF.Abs(animator.Transform.LocalPosition.X - last), 0, 0.35f);
            last = animator.Transform.LocalPosition.X;
        }
    }
}
