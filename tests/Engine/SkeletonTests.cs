/*
 * Tests animated figures with a small fish made in code. NewFish builds the parts, three
 * animations and two skins, NewFigure puts them into a scene, and Part finds the copies that the
 * component keeps below itself. Tests set or queue animations on numbered tracks, let time pass
 * with Host.Run or Advance, and compare positions, colours and the events written to the Story.
 * Each animation lasts half a second along a straight line, so expected values can be worked out
 * by hand.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

public class SkeletonTests : EngineTest
{
    /// <summary>
    /// The value at time t is from + (to - from) * t / length. The part's path counts from the root
    /// of the parts.
    /// </summary>
    static AnimationClip Move(string name, float length, AnimatedProperty property, float from, float to, string part = "body")
    {
        AnimationTrack track = new() { path = part, property = property, curve = Curve.Linear(0, from, length, to) };
        return new AnimationClip { Name = name, length = length, tracks = [track] };
    }

    static SkeletonData NewFish()
    {
        SceneObject parts = SceneObject.Blueprint("fish");
        Transform body = new SceneObject("body", parts.Transform).Transform;
        body.SceneObject.AddComponent<SpriteRenderer>().Color = new Color(1, 0.5f, 0);
        // The curves begin at 0 and the rest position is 1, so a test can tell a part at rest from
        // one held at the start of an animation.
        body.LocalPosition = new Vector3(1, 1, 0);
        new SceneObject("hat", body).AddComponent<SpriteRenderer>();
        new SceneObject("crown", body).AddComponent<SpriteRenderer>();
        AnimationClip appear = Move("appear", 0.5f, AnimatedProperty.PositionX, 0, 5);
        appear.events.Add(new AnimationEvent { time = 0.25f, method = "splash" });
        return new SkeletonData
        {
            Name = "fish",
            parts = parts,
            animations = [appear, Move("idle", 0.5f, AnimatedProperty.PositionY, 0, 4), Move("fade", 0.5f, AnimatedProperty.Alpha, 1, 0)],
            skins = [new() { name = "plain", parts = ["hat"] }, new() { name = "royal", parts = ["crown"] }],
        };
    }

    static SkeletonAnimation NewFigure(SkeletonData data)
    {
        SceneObject holder = new("holder");
        // The component builds its figure when its object becomes active, so the data has to be
        // there first. Without data it has no State.
        holder.SetActive(false);
        SkeletonAnimation figure = holder.AddComponent<SkeletonAnimation>();
        figure.data = data;
        holder.SetActive(true);
        return figure;
    }

    static Transform Part(SkeletonPlayback figure, string path) => figure.Transform.FindChild("Figure/fish/" + path)!;

    [Fact]
    public void The_figure_exists_as_soon_as_its_object_is_active_and_shows_a_pose_at_once()
    {
        SkeletonAnimation figure = NewFigure(NewFish());
        Assert.NotNull(figure.State);
        Assert.Null(figure.Current(0));
        figure.SetAnimation(0, "appear", false);
        // Advancing by 0 applies the pose without moving time: X takes the first value of its
        // curve, 0, and Y keeps its rest of 1.
        figure.Advance(0);
        Assert.Equal(new Vector3(0, 1, 0), Part(figure, "body").LocalPosition);
        Assert.Null(new SceneObject().AddComponent<SkeletonAnimation>().State);
    }

    [Fact]
    public void Animations_follow_each_other_and_leave_nothing_behind()
    {
        SkeletonAnimation figure = NewFigure(NewFish());
        figure.EventRaised += Story.Add;
        Transform body = Part(figure, "body");
        TrackEntry appear = figure.SetAnimation(0, "appear", false);
        appear.Completed += () => Story.Add("end");
        TrackEntry idle = figure.AddAnimation(0, "idle", true);
        // The delay counts from the end of the first round of the loop. idle starts at 0.5 and its
        // round ends at 1, so this entry starts at 1.25 and ends at 1.75.
        figure.AddAnimation(0, "appear", false, 0.25f).Completed += () => Story.Add("again");
        Host.Run(0.4);
        Assert.Equal((4f, 1f), (MathF.Round(body.LocalPosition.X, 2), body.LocalPosition.Y));
        Assert.False(appear.IsComplete);
        Host.Run(0.3);
        Assert.Equal("splash end", TakeStory());
        // At 0.7 seconds idle has run for 0.2, so Y is 0.2 / 0.5 * 4 = 1.6. idle does not move X,
        // which has to return to its rest of 1.
        Assert.Equal(("idle", 0.2f), (figure.Current(0)!.Name, MathF.Round(idle.Time, 2)));
        Assert.Equal((1f, 1.6f), (body.LocalPosition.X, MathF.Round(body.LocalPosition.Y, 2)));
        Host.Run(0.5);
        // A loop counts as complete after its first round, though it plays on.
        Assert.True(idle.IsComplete);
        Assert.Equal("idle", figure.Current(0)!.Name);
        Host.Run(0.6);
        Assert.Equal("splash again", TakeStory());
        // With nothing queued behind it, the last animation holds its final pose and tells nothing
        // more.
        Host.Run(1);
        Assert.Equal((5f, 1f), (body.LocalPosition.X, body.LocalPosition.Y));
        Assert.Equal("", TakeStory());
    }

    /// <summary>
    /// The two scales multiply: 0.25 seconds at 1 and 0.5 give 0.125.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 0.25f)]
    [InlineData(2, 1, 0.5f)]
    [InlineData(0, 1, 0)]
    [InlineData(1, 0.5f, 0.125f)]
    public void Time_runs_by_the_scale_of_figure_and_entry(float figureScale, float entryScale, float time)
    {
        SkeletonAnimation figure = NewFigure(NewFish());
        figure.timeScale = figureScale;
        TrackEntry entry = figure.SetAnimation(0, "appear", false);
        entry.TimeScale = entryScale;
        Host.Run(0.25);
        Assert.Equal(time, entry.AnimationTime, 0.001f);
    }

    [Fact]
    public void Tracks_play_side_by_side_and_the_later_one_wins()
    {
        SkeletonAnimation figure = NewFigure(NewFish());
        figure.SetAnimation(0, "appear", true);
        figure.SetAnimation(1, "idle", true);
        figure.SetAnimation(2, "appear", false);
        // The loops are 0.1 seconds into their second round. Track 0 alone would put X at 1, but
        // track 2 holds its end at 5 and is applied later. Y is 0.1 / 0.5 * 4 = 0.8.
        Host.Run(0.6);
        Vector3 body = Part(figure, "body").LocalPosition;
        Assert.Equal((5f, 0.8f), (body.X, MathF.Round(body.Y, 2)));
        // Clearing leaves the parts in their last pose, and the tracks remain as null entries.
        figure.ClearTracks();
        Host.Run(0.2);
        Assert.Equal(body, Part(figure, "body").LocalPosition);
        Assert.All(figure.State!, Assert.Null);
    }

    [Fact]
    public void Listeners_may_change_what_plays()
    {
        SkeletonAnimation figure = NewFigure(NewFish());
        // This listener is called during an advance and advances again itself. That must not raise
        // the same event twice, so the story holds a single splash.
        figure.EventRaised += name =>
        {
            Story.Add(name);
            figure.SetAnimation(1, "idle", true);
            figure.Advance(0);
        };
        figure.SetAnimation(0, "appear", false).Completed += () => figure.SetAnimation(0, "fade", false);
        Host.Run(0.6);
        Assert.Equal("splash", TakeStory());
        Assert.Equal(["fade", "idle"], figure.State!.Select(e => e!.Name));
        Host.Run(1);
        Assert.Equal(0, Part(figure, "body").GetComponent<SpriteRenderer>()!.Color.A);
    }

    [Fact]
    public void Initializing_anew_puts_everything_back()
    {
        SkeletonAnimation figure = NewFigure(NewFish());
        figure.initialAnimation = "idle";
        figure.initialSkin = "royal";
        figure.SetAnimation(0, "appear", false);
        figure.AddAnimation(0, "fade", false);
        Host.Run(2);
        Assert.Equal(0, Part(figure, "body").GetComponent<SpriteRenderer>()!.Color.A);
        Transform body = Part(figure, "body");
        // With false an existing figure stays as it is. With true, tracks and pose are reset and
        // the initial animation and skin set since the start are taken up. The parts are reused,
        // so references to them stay valid.
        figure.Initialize(false);
        Assert.Equal("fade", figure.Current(0)!.Name);
        figure.Initialize(true);
        figure.Advance(0);
        Assert.Same(body, Part(figure, "body"));
        Assert.Equal(("idle", new Vector3(1, 0, 0), 1f), (figure.Current(0)!.Name, body.LocalPosition, body.GetComponent<SpriteRenderer>()!.Color.A));
        Assert.Equal((false, true), (Part(figure, "body/hat").SceneObject.ActiveSelf, Part(figure, "body/crown").SceneObject.ActiveSelf));
    }

    /// <summary>
    /// An unknown name gives an entry that is already complete, so code waiting for its end is not
    /// held up, and the running animation goes on. Two requests for the same name give one warning.
    /// </summary>
    [Fact]
    public void An_unknown_animation_is_noted_once_and_nobody_waits_for_it()
    {
        List<string> warnings = [];
        void Note(LogEntry entry)
        {
            if (entry.Level == LogLevel.Warning)
                warnings.Add(entry.Text);
        }
        SkeletonAnimation figure = NewFigure(NewFish());
        figure.SetAnimation(0, "idle", true);
        Log.Written += Note;
        Assert.True(figure.SetAnimation(0, "dance", true).IsComplete);
        Assert.True(figure.AddAnimation(0, "dance", true).IsComplete);
        Log.Written -= Note;
        Assert.Equal("idle", figure.Current(0)!.Name);
        Assert.Single(warnings);
    }

    [Fact]
    public void Tint_alpha_and_mirroring_cover_all_parts()
    {
        SkeletonAnimation figure = NewFigure(NewFish());
        SpriteRenderer body = Part(figure, "body").GetComponent<SpriteRenderer>()!, hat = Part(figure, "body/hat").GetComponent<SpriteRenderer>()!;
        figure.color = new Color(0.5f, 1, 1, 0.5f);
        figure.scaleX = -1;
        figure.SetAnimation(0, "fade", false);
        Host.Run(0.25);
        // Tint and animation multiply: red is 1 * 0.5, and alpha is 0.5 from the half-finished
        // fade times 0.5. The fade acts on body alone, so its child hat shows just the tint's 0.5.
        Assert.Equal((0.5f, 0.5f, 0.25f), (body.Color.R, body.Color.G, MathF.Round(body.Color.A, 3)));
        Assert.Equal(0.5f, hat.Color.A);
        Assert.Equal(-1, Part(figure, "body").Position.X);
        // A white tint has to bring back the part's own colour, so the tinted result must not
        // replace it.
        figure.color = Color.White;
        figure.SetAnimation(0, "idle", false);
        Host.Step();
        Assert.Equal(new Color(1, 0.5f, 0), body.Color);
    }

    [Fact]
    public void Copies_and_interfaces_get_figures_of_their_own()
    {
        SkeletonAnimation first = NewFigure(NewFish());
        first.SetAnimation(0, "appear", false);
        Host.Run(0.5);
        // The source already has its figure as a child. The copy must still end up with one child,
        // not two, and begin at rest.
        SkeletonAnimation second = first.CopyObject();
        Assert.Equal(1, second.Transform.ChildCount);
        Assert.Equal((5f, 1f), (Part(first, "body").LocalPosition.X, Part(second, "body").LocalPosition.X));

        SceneObject panel = new("panel", null, true);
        SkeletonGraphic graphic = panel.AddComponent<SkeletonGraphic>();
        graphic.data = first.data;
        graphic.SetAnimation(0, "appear", false);
        Host.Run(0.5);
        // In an interface one unit of the parts becomes 100, so (5, 1) turns into (500, 100), and
        // a Graphic of the same colour takes the place of the sprite.
        Assert.Equal(new Vector3(500, 100, 0), Part(graphic, "body").Position);
        Assert.Equal(new Color(1, 0.5f, 0), Part(graphic, "body").GetComponent<Graphic>()!.Color);
        Assert.Null(Part(graphic, "body").GetComponent<SpriteRenderer>());
    }

    [Fact]
    public void Bundles_hold_a_figure_with_its_parts_and_animations()
    {
        SkeletonData fish = NewFish();
        // Both states share one clip, which must be read back as one object and not as two equal
        // ones.
        AnimatorController controller = new() { states = [new() { name = "Swim", clip = fish.animations[0] }, new() { name = "Again", clip = fish.animations[0] }] };
        SceneObject template = SceneObject.Blueprint("pond");
        template.AddComponent<Animator>().Controller = controller;
        template.AddComponent<SkeletonAnimation>().data = fish;
        BundleWriter writer = new("fish", new ContentHash(1, 2));
        writer.Add("fish", fish);
        writer.Add("pond", template);
        BundleFile bundle = BundleFile.Open(writer.ToArray())!;
        SkeletonAnimation figure = NewFigure(bundle.Load<SkeletonData>("fish")!);
        figure.SetAnimation(0, "appear", false);
        Host.Run(0.5);
        Assert.Equal(new Vector3(5, 1, 0), Part(figure, "body").LocalPosition);
        AnimatorController read = bundle.Load<SceneObject>("pond")!.GetComponent<Animator>()!.Controller!;
        Assert.Equal(0.5f, read.states[0].clip!.length);
        Assert.Same(read.states[0].clip, read.states[1].clip);
        Assert.Equal("fish", bundle.Load<SkeletonAnimation>("pond")!.data!.parts!.Name);
    }
}
