/*
 * Pins down when components get their callbacks, and in which order, as objects are made,
 * switched, copied, destroyed and carried across scenes. Teller adds its object's name and the
 * callback to the static Story, and TakeStory returns and empties it, so each comparison covers
 * what happened since the last one. HidesItself and Broken disturb the waking on purpose. Logged
 * errors have to be fetched with TakeErrors, or the base class fails the test when it is disposed.
 */
namespace Pelmora.Engine.Tests;

public class LifecycleTests : EngineTest
{
    [Fact]
    public void Callbacks_come_in_order()
    {
        // Awake and OnEnable run inside AddComponent when the object is active; Start waits for
        // the next step.
        Teller a = new SceneObject("a").AddComponent<Teller>();
        Assert.Equal("a.Awake a.OnEnable", TakeStory());
        new SceneObject("b", a.Transform).AddComponent<Teller>();
        Assert.Equal("b.Awake b.OnEnable", TakeStory());
        Host.Step();
        // Each phase goes through both objects before the next begins, parent before child.
        Assert.Equal("a.Start b.Start a.Update b.Update a.LateUpdate b.LateUpdate", TakeStory());
        a.Enabled = false;
        Host.Step();
        // Disabling a component leaves the children alone, whereas switching its object off, as
        // below, reaches them too.
        Assert.Equal("a.OnDisable b.Update b.LateUpdate", TakeStory());
        a.Enabled = true;
        a.SceneObject.SetActive(false);
        a.SceneObject.SetActive(true);
        Assert.Equal("a.OnEnable a.OnDisable b.OnDisable a.OnEnable b.OnEnable", TakeStory());
        // Destroy takes effect at the end of the next step, so both objects still get their
        // updates. DestroyNow, used further down, acts at once.
        a.SceneObject.Destroy();
        Assert.True(a.Exists());
        Host.Step();
        Assert.Equal("a.Update b.Update a.LateUpdate b.LateUpdate a.OnDisable b.OnDisable a.OnDestroy b.OnDestroy", TakeStory());
        Assert.False(a.Exists());
        // The variable still holds the destroyed component; OrNull turns that into a real null.
        Assert.Null(a.OrNull());
    }

    [Fact]
    public void An_inactive_object_wakes_with_its_first_activation()
    {
        SceneObject parent = new("parent");
        parent.SetActive(false);
        Teller child = new SceneObject("child", parent.Transform).AddComponent<Teller>();
        Host.Step();
        Assert.Equal("", TakeStory());
        parent.SetActive(true);
        Assert.Equal("child.Awake child.OnEnable", TakeStory());
        child.SceneObject.DestroyNow();
        Assert.Equal("child.OnDisable child.OnDestroy", TakeStory());

        SceneObject never = new("never");
        never.SetActive(false);
        never.AddComponent<Teller>();
        // What never woke isn't told of its end either.
        never.DestroyNow();
        Assert.Equal("", TakeStory());
    }

    [Fact]
    public void A_copied_tree_wakes_inside_the_copy_call_and_templates_never_do()
    {
        SceneObject template = SceneObject.Blueprint("t");
        template.AddComponent<Teller>();
        SceneObject shy = SceneObject.Blueprint("shy");
        shy.Transform.SetParent(template.Transform, false);
        shy.AddComponent<Teller>();
        // Added after the Teller, so shy's Teller has already told of its Awake when the object
        // switches itself off.
        shy.AddComponent<HidesItself>();
        template.SetActive(false);
        template.SetActive(true);
        Assert.Equal("", TakeStory());
        SceneObject copy = template.Copy();
        // The whole tree gets Awake before OnEnable begins. By then shy has hidden itself, so its
        // OnEnable is missing.
        Assert.Equal("t(Clone).Awake shy.Awake t(Clone).OnEnable", TakeStory());
        Host.Step();
        Assert.Equal("t(Clone).Start t(Clone).Update t(Clone).LateUpdate", TakeStory());
        copy.Transform.GetChild(0).SceneObject.SetActive(true);
        // No second Awake, since shy already had it inside the copy call.
        Assert.Equal("shy.OnEnable", TakeStory());

        // A copy takes over the template's inactive state and wakes with its own first activation.
        template.SetActive(false);
        SceneObject asleep = template.Copy();
        Assert.Equal("", TakeStory());
        asleep.SetActive(true);
        Assert.Equal("t(Clone).Awake shy.Awake t(Clone).OnEnable", TakeStory());
    }

    [Fact]
    public void Kept_objects_outlive_scenes_and_the_old_scene_ends_before_the_new_one_begins()
    {
        Dictionary<string, SceneObject> scenes = [];
        foreach (string name in new[] { "First", "Second" })
        {
            scenes[name] = SceneObject.Blueprint(name);
            scenes[name].AddComponent<Teller>();
        }
        // A name without a blueprint gives null, which makes the load of "Nowhere" fail below.
        Scenes.Source = name => scenes.GetValueOrDefault(name);
        Scenes.Loaded += name => Story.Add("loaded:" + name);
        // Its parent isn't kept, so this also covers an object that was a child when it was
        // marked.
        SceneObject kept = new("kept", new SceneObject("parent").Transform);
        kept.KeepAcrossScenes();

        SceneLoad first = Scenes.Load("First");
        Assert.False(first.IsDone);
        Assert.True(Host.RunUntil(() => first.IsDone));
        // Only the beginning is compared, because the same steps may add Start and Update behind
        // it.
        Assert.StartsWith("First.Awake First.OnEnable loaded:First", TakeStory());

        SceneLoad second = Scenes.Load("Second", activate: false);
        Host.Run(0.5);
        // A load that may not activate waits at 0.9 while the old scene stays active.
        Assert.Equal(0.9f, second.Progress);
        Assert.Equal("First", Scenes.Active);
        // Drops the first scene's updates, so that the next story begins with the change of
        // scenes.
        TakeStory();
        second.MayActivate = true;
        Assert.True(Host.RunUntil(() => second.IsDone));
        Assert.StartsWith("First.OnDisable First.OnDestroy Second.Awake Second.OnEnable loaded:Second", TakeStory());
        Assert.True(kept.Exists());
        Assert.Same(kept, SceneObject.Find("kept"));

        SceneLoad missing = Scenes.Load("Nowhere");
        Assert.True(Host.RunUntil(() => missing.IsDone));
        Assert.False(missing.IsSuccess);
        Assert.Contains("Nowhere", Assert.Single(TakeErrors()));
        // A failed load is done but leaves the active scene as it was.
        Assert.Equal("Second", Scenes.Active);
    }

    [Fact]
    public void Pausing_and_quitting_reach_everybody_who_has_woken()
    {
        Teller awake = new SceneObject("a").AddComponent<Teller>();
        // Woken and then switched off, "a" still hears of pausing and quitting; "b" never woke and
        // hears nothing.
        awake.SceneObject.SetActive(false);
        SceneObject asleep = new("b");
        asleep.SetActive(false);
        asleep.AddComponent<Teller>();
        TakeStory();
        Host.Pause(true);
        Host.Pause(true);
        Host.Pause(false);
        Host.Quit();
        Host.Quit();
        // The repeated pause and the repeated quit are ignored. The second Pause:True comes from
        // Quit, which pauses before it ends.
        Assert.Equal("a.Pause:True a.Pause:False a.Pause:True a.Quit", TakeStory());
        Assert.True(Host.World.IsQuitting);
    }

    [Fact]
    public void A_broken_callback_is_logged_and_the_others_go_on()
    {
        SceneObject both = new("both");
        both.AddComponent<Broken>();
        both.AddComponent<Teller>();
        Host.Step();
        Assert.Equal("both.Awake both.OnEnable both.Start both.Update both.LateUpdate", TakeStory());
        // One error from Awake and one from Start: a failed Awake doesn't keep the same component
        // from its Start.
        Assert.Equal(2, TakeErrors().Length);
        both.DestroyNow();
    }

    [Fact]
    public void Objects_are_found_by_name_kind_and_place()
    {
        SceneObject root = new("root"), hidden = new("hidden", root.Transform), leaf = new("leaf", hidden.Transform);
        Teller teller = leaf.AddComponent<Teller>();
        hidden.SetActive(false);
        TakeStory();
        // The leaf itself is switched on, but its parent isn't, and that hides it from searches
        // that don't ask for inactive objects.
        Assert.Null(SceneObject.Find("leaf"));
        Assert.Null(SceneObject.FindFirst<Teller>());
        Assert.Same(teller, SceneObject.FindFirst<Teller>(true));
        Assert.Same(teller, root.GetComponentInChildren<ITell>(true));
        Assert.Empty(root.GetComponentsInChildren<ITell>());
        Assert.Same(leaf.Transform, root.Transform.FindChild("hidden/leaf"));
        Assert.Same(root.Transform, leaf.GetComponentInParent<Transform>()!.Root);
        // Finds the method by its name, though it is private and its object inactive. A name that
        // nobody has passes without an error.
        root.Broadcast("OnHello", "you");
        root.Broadcast("NobodyHasThis");
        Assert.Equal("leaf.hello:you", TakeStory());
    }

    /// <summary>
    /// Empty, as it serves only to show that components are found by an interface too.
    /// </summary>
    interface ITell;

    class Teller : Component, ITell
    {
        protected override void Awake() => Tell();
        protected override void OnEnable() => Tell();
        protected override void Start() => Tell();
        protected override void Update() => Tell();
        protected override void LateUpdate() => Tell();
        protected override void OnDisable() => Tell();
        protected override void OnDestroy() => Tell();
        protected override void OnApplicationPause(bool paused) => Tell("Pause:" + paused);
        protected override void OnApplicationQuit() => Tell("Quit");
        void OnHello(string whom) => Tell("hello:" + whom);

        /// <summary>
        /// The compiler fills in the calling method's name, so renaming a callback would change the
        /// story. An Awake on object "a" gives "a.Awake".
        /// </summary>
        void Tell([global::System.Runtime.CompilerServices.CallerMemberName] string what = "") => Story.Add($"{Name}.{what}");
    }

    class HidesItself : Component
    {
        protected override void Awake() => SceneObject.SetActive(false);
    }

    class Broken : Component
    {
        protected override void Awake() => throw new InvalidOperationException("awake");
        protected override void Start() => throw new InvalidOperationException("start");
    }
}
