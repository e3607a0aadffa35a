/*
 * Tests the components that start skeleton and animator animations: a player with delay, loop and
 * rest settings, a bridge called from animation events, a helper that plays listed steps, and a
 * parser that works out durations. Figures are prepared as blueprints and copied, and the tests
 * then step or run the host's clock and read which animation is on track 0. Several cases leave
 * out a figure, animator or target, to show that the calls then do nothing harmful.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;
using SlotGame.Skeleton;
using static SlotGame.AnimationEventHelper;

public class SkeletonPlayerTests : GameTest
{
    /// <summary>
    /// Shared by the tests here. The length of swim, 1.5 seconds, is part of the timing worked out
    /// in the loop test.
    /// </summary>
    static readonly SkeletonData fish = new()
    {
        Name = "fish",
        parts = SceneObject.Blueprint("fish"),
        animations = [new() { Name = "swim", length = 1.5f, loop = true }, new() { Name = "turn", length = 0.5f }],
    };

    /// <summary>
    /// The settings go onto the blueprint before it is copied, because the copy starts playing by
    /// them as soon as it is switched on.
    /// </summary>
    static SkeletonPlayer Make(Action<SkeletonPlayer> setUp)
    {
        SceneObject template = SceneObject.Blueprint("fish");
        template.AddComponent<SkeletonAnimation>().data = fish;
        SkeletonPlayer player = template.AddComponent<SkeletonPlayer>();
        player.animationName = "swim";
        setUp(player);
        return player.CopyObject();
    }

    static string Playing(SkeletonPlayer player) => player.GetComponent<SkeletonAnimation>()!.Current(0)?.Name ?? "";

    [Fact]
    public void A_figure_plays_when_it_is_switched_on()
    {
        SkeletonPlayer always = Make(p => p.loop = true), once = Make(p => p.resetOnEnable = false);
        Assert.Equal(("swim", "swim"), (Playing(always), Playing(once)));
        foreach (SkeletonPlayer player in new[] { always, once })
        {
            // Replacing swim by hand makes a restart visible: after going off and on, the default
            // player is back at swim, while the one without reset keeps turn.
            player.GetComponent<SkeletonAnimation>()!.SetAnimation(0, "turn", false);
            player.SceneObject.SetActive(false);
            player.SceneObject.SetActive(true);
        }
        Assert.Equal(("swim", "turn"), (Playing(always), Playing(once)));
        always.Play("");
        Assert.Equal("", Playing(always));
        // This player has no figure beside it, and Play must accept that.
        New<SkeletonPlayer>().Play("swim");
    }

    [Fact]
    public void A_figure_that_comes_later_is_waited_for()
    {
        SceneObject template = SceneObject.Blueprint("fish");
        template.AddComponent<SkeletonAnimation>();
        template.AddComponent<SkeletonPlayer>().animationName = "swim";
        SkeletonPlayer player = template.Copy().GetComponent<SkeletonPlayer>()!;
        Host.Step(3);
        SkeletonAnimation figure = player.GetComponent<SkeletonAnimation>()!;
        // Without data the figure has no state, so the player keeps waiting over frames and starts
        // in the frame after Initialize.
        Assert.Null(figure.State);
        figure.data = fish;
        figure.Initialize(false);
        Host.Step();
        Assert.Equal("swim", Playing(player));
    }

    [Fact]
    public void A_new_play_takes_the_place_of_a_delayed_one()
    {
        SkeletonPlayer player = Make(p => p.delay = 0.5f);
        Host.Run(0.4);
        Assert.Equal("", Playing(player));
        // The new play begins its own 0.5 second delay at 0.4. At 0.7 the first would have been
        // due but is gone, and by 1.0 turn is on.
        player.Play("turn");
        Host.Run(0.3);
        Assert.Equal("", Playing(player));
        Host.Run(0.3);
        Assert.Equal("turn", Playing(player));
    }

    [Fact]
    public void A_loop_can_rest_between_its_rounds()
    {
        SkeletonPlayer player = Make(p => (p.loop, p.loopInterval, p.delay) = (true, 2, 1));
        SkeletonAnimation figure = player.GetComponent<SkeletonAnimation>()!;
        // Each round gets a new track entry, so adding to the set succeeds only in the frame where
        // a round is first seen.
        HashSet<TrackEntry> rounds = [];
        for (int i = 0; i < 60 * 9; i++, Host.Step())
            if (figure.Current(0) is { } entry && rounds.Add(entry))
            {
                Story.Add(Math.Round(Clock.RealNow, 1));
                // The player repeats the animation itself; a looping entry would leave no room for
                // the rest.
                Assert.False(entry.Loop);
            }
        // The first round starts after the delay of 1, and each later one after 1.5 of swim and 2
        // of rest, so 3.5 apart.
        Assert.Equal("1 4.5 8", Story.Take());
    }

    [Fact]
    public void Events_of_an_animation_play_a_figure_after_the_frame()
    {
        SkeletonPlayer player = Make(_ => { });
        AnimatorSkeletonPlayer bridge = New<AnimatorSkeletonPlayer>();
        // No player is linked yet, so this call has nothing to play.
        bridge.PlaySkeletonAnimation("turn");
        bridge.skeletonPlayer = player;
        // This only changes the stored name; the figure goes on with swim.
        bridge.SetSkeletonAnimation("turn");
        Assert.Equal(("swim", "turn"), (Playing(player), player.animationName));
        bridge.PlaySkeletonAnimation("turn");
        // The request waits for the end of the frame, so nothing has changed until the step below.
        Assert.Equal("swim", Playing(player));
        Host.Step();
        Assert.Equal("turn", Playing(player));
    }

    [Fact]
    public void Steps_show_and_play_their_targets()
    {
        // Steps switch this figure on again, and a restart on enabling could put swim in place of
        // turn.
        SkeletonPlayer figure = Make(p => p.resetOnEnable = false);
        Animator animator = New<Animator>("animator");
        animator.Controller = new AnimatorController { states = [new() { name = "Idle" }, new() { name = "Go" }] };
        SceneObject lamp = new("lamp");
        SceneObject template = SceneObject.Blueprint("helper");
        AnimationEventHelper original = template.AddComponent<AnimationEventHelper>();
        original.activeOffWhenAwake = true;
        original.steps =
        [
            new() { activeObject = lamp, activate = true },
            new() { type = AnimationStepType.Animator, animator = animator, animationName = "Go" },
            new() { type = AnimationStepType.Skeleton, isUI = true },
            new() { type = AnimationStepType.Skeleton, skeleton = figure.GetComponent<SkeletonAnimation>(), skeletonAnimName = "turn" },
        ];
        original.customs = [new() { id = "a" }, new() { id = "b" }];
        AnimationEventHelper helper = original.CopyObject();
        bool[] Shown() => [lamp.ActiveSelf, animator.SceneObject.ActiveSelf, figure.SceneObject.ActiveSelf];

        // The copy has woken with activeOffWhenAwake set, so the targets of its steps are hidden
        // before any step is played.
        Assert.Equal([false, false, false], Shown());
        // Numbers out of range go to the nearest step: -5 lights the lamp of step 0 and 99 plays
        // the last one. Step 2 has no target and passes quietly.
        foreach (int step in new[] { -5, 1, 2, 99 })
            helper.PlayStep(step);
        Assert.Equal([true, true, true], Shown());
        Assert.Equal(("Go", "turn"), (animator.State, Playing(figure)));
        helper.DeactivateStepAt(1);
        Assert.Equal([true, false, true], Shown());

        foreach (AnimationCustom custom in helper.customs)
            custom.action.Add(() => Story.Add(custom.id));
        for (int i = 0; i < 3; i++)
            helper.InvokeNextCustomEvent();
        helper.SceneObject.SetActive(false);
        helper.SceneObject.SetActive(true);
        // The three calls above gave a b a, starting over after the last. Going off and on keeps
        // the place, so b comes next.
        helper.InvokeNextCustomEvent();
        // Unlike steps, a custom event number out of range is ignored, as is an unknown id; only
        // the trigger a adds the final mark.
        helper.InvokeCustomEvent(7);
        helper.InvokeCustomEventTrigger("a");
        helper.InvokeCustomEventTrigger("none");
        Assert.Equal("a b a b a", Story.Take());
        helper.DeactivateSelf();
        New<AnimationEventHelper>().PlayStep(0);
    }

    [Fact]
    public void An_animation_is_named_by_trigger_and_clip()
    {
        Animator animator = New<Animator>();
        AnimationClip clip = new() { Name = "open", length = 2 };
        animator.Controller = new AnimatorController
        {
            parameters = [new() { name = "Open" }, new() { name = "Fast", kind = ParameterKind.Bool }],
            states = [new() { name = "Idle" }, new() { name = "Open", clip = clip }],
            transitions = [new() { to = "Open", conditions = [new() { parameter = "Open" }] }],
        };
        AnimatorParser parser = New<AnimatorParser>();
        Host.Step();
        Assert.Equal((0, null, ""), (parser.Duration, parser.WaitForDuration(0), parser.Trigger));
        parser.animator = animator;
        parser.trigger = "Open";
        // Two frames are added to the clip's length, and with no clip they are the whole duration;
        // with the 2 second clip it becomes 2 plus two frames.
        Assert.Equal((2 * Clock.Delta, ""), (parser.Duration, parser.Trigger));
        parser.animation = clip;
        Assert.Equal(2 + 2 * Clock.Delta, parser.Duration);
        // Asking twice with the same number gives the same wait object, not a new one each time.
        Assert.Same(parser.WaitForDuration(1), parser.WaitForDuration(1));
        // ContainsParameter goes by name alone, while HasParameter also wants the right kind, and
        // Fast is a Bool.
        Assert.Equal((true, true, false), (parser.ContainsParameter("Fast"), animator.HasParameter("Fast", ParameterKind.Bool), animator.HasParameter("Fast", ParameterKind.Trigger)));

        parser.SetTrigger();
        Host.Step();
        Assert.True(animator.IsStateName("Open"));
        Host.Run(0.5);
        float before = animator.NormalizedTime;
        // Open is already playing, so the distinct trigger must not start it over. After half a
        // second of a 2 second clip, a restart would drop the time back towards zero, below the
        // value read before.
        animator.SetTriggerDistinct("Open");
        Host.Step();
        Assert.True(animator.NormalizedTime > before);
    }
}
