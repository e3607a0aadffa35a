/*
 * Plays tutorial chapters from a small bundle and checks the order of what happens. The system's
 * start and complete events, the callbacks given to Play and the steps of TestChapter all write to
 * Story, and each test compares that text after a stretch of simulated time. LoadChapters has to
 * run before Play for a chapter to be found; one test leaves it out on purpose. TestChapter gets
 * its settings through static members, because the system makes its instances from the bundle's
 * template.
 */
namespace Pelmora.Tests;

using System.Collections;
using Keltro.Tutorial;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;

public sealed class TutorialTests : HudTest
{
    readonly BundleShelf shelf = new();
    readonly TutorialSystem tutorial;

    public TutorialTests()
    {
        tutorial = TutorialSystem.Instance;
        tutorial.Initialize("", 1280, 720, ScreenMatchMode.Expand, 100, 100);
        TestChapter.Told = Story.Add;
        tutorial.onStart += chapter => Story.Add($"begin:{chapter}");
        tutorial.onComplete += chapter => Story.Add($"end:{chapter}");
    }

    static TestChapter? Chapter => SceneObject.FindFirst<TestChapter>();

    /// <summary>
    /// The search includes inactive objects; otherwise the catcher couldn't be found while the
    /// screen is free.
    /// </summary>
    bool IsBlocked => SceneObject.FindFirst<TouchCatcher>(true)!.SceneObject.ActiveSelf;

    public override void Dispose()
    {
        base.Dispose();
        shelf.Dispose();
    }

    /// <summary>
    /// Both chapters share one template with three steps. The bundle must be loaded before
    /// LoadAssets can read the info from it, and taking "True" here leaves Story empty for the
    /// test.
    /// </summary>
    void LoadChapters()
    {
        SceneObject template = SceneObject.Blueprint("chapter", rect: true);
        TestChapter chapter = template.AddComponent<TestChapter>();
        for (int i = 0; i < 3; i++)
            chapter.stepList.Add(new SceneObject($"step {i}", template.Transform, rect: true));
        BundleWriter writer = new("tutorial", default);
        writer.Add("chapter", template);
        writer.Add(TutorialSystem.INFO_NAME, new TutorialInfo
        {
            items = [new() { chapter = TutorialChapter.Welcome, tutorial = template }, new() { chapter = TutorialChapter.PlaySlot, tutorial = template }],
        });
        shelf.Add("http://cdn/tutorial", writer);
        AssetBundleSystem.Instance.Load(AssetBundleLoadType.Load, "http://cdn/tutorial", "tutorial", null, null, AssetBundleSystem.VersionManagementType.None);
        Host.Run(0.3);
        tutorial.LoadAssets(success => Story.Add(success));
        Assert.Equal("True", Story.Take());
    }

    [Fact]
    public void Chapters_play_one_after_another_behind_a_blocked_screen()
    {
        LoadChapters();
        tutorial.Play(TutorialChapter.Welcome, () => Story.Add($"playing:{tutorial.CurrPlayingChapter}"));
        // Welcome is still playing, so this one waits and no second "begin" is noted yet.
        tutorial.Play(TutorialChapter.PlaySlot, null);
        Assert.Equal(("begin:Welcome", true, true), (Story.Take(), tutorial.IsInPlay, IsBlocked));

        // Too early: the first step is still being shown for 0.1 seconds. The empty Story after
        // the next 0.5 seconds proves that this call was dropped and not saved up.
        Chapter!.NextStep();
        Host.Run(0.2);
        Assert.Equal("step:0", Story.Take());
        Host.Run(0.5);
        Assert.Equal("", Story.Take());
        Chapter.NextStep();
        Host.Run(0.8);
        // Step 1 skips itself and has no action for leaving, so it leaves no trace between 0 and
        // 2.
        Assert.Equal("left:0 step:2", Story.Take());
        Chapter.NextStep();
        Host.Run(0.4);
        // The callback comes after the complete event, when no chapter is current any more, and
        // before the waiting chapter begins.
        Assert.Equal(("left:2 end:Welcome playing:None begin:PlaySlot step:0", true), (Story.Take(), tutorial.IsInPlay));

        tutorial.Clear();
        Host.Run(0.5);
        // Clear removes the chapter without an "end" note.
        Assert.Equal(("", false, false, null), (Story.Take(), tutorial.IsInPlay, IsBlocked, Chapter));
    }

    [Fact]
    public void What_waits_when_the_game_starts_anew_is_forgotten()
    {
        LoadChapters();
        tutorial.Play(TutorialChapter.Welcome, null);
        tutorial.Play(TutorialChapter.PlaySlot, null);
        tutorial.Clear();
        // Begins at once, as neither the chapter that played nor the one that waited is left in
        // front of it.
        tutorial.Play(TutorialChapter.PlaySlot, null);
        Assert.Equal("begin:Welcome begin:PlaySlot", Story.Take());
    }

    [Fact]
    public void A_chapter_that_breaks_off_lets_the_player_go()
    {
        LoadChapters();
        TestChapter.Breaks = true;
        try
        {
            tutorial.Play(TutorialChapter.Welcome, () => Story.Add("called"));
            // The chapter fails at its first step, yet the complete event and the callback still
            // come, so whoever waits for it can go on.
            Host.Run(0.3);
        }
        finally { TestChapter.Breaks = false; }
        Assert.Equal(("begin:Welcome end:Welcome called", false), (Story.Take(), tutorial.IsInPlay));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void Without_its_bundle_a_chapter_ends_at_once_and_does_not_count()
    {
        // Only the callback comes; neither event is raised for a chapter that can't be found.
        tutorial.Play(TutorialChapter.Welcome, () => Story.Add("called"));
        Host.Run(2);
        Assert.Equal(("called", false, false), (Story.Take(), tutorial.IsInPlay, IsBlocked));
    }

    /// <summary>The second of its three steps has nothing for the player to do.</summary>
    public sealed class TestChapter : BaseTutorial
    {
        /// <summary>
        /// Shared by all instances, so a test that sets it must reset it even when it fails.
        /// </summary>
        public static bool Breaks { get; set; }

        public static Action<string>? Told { get; set; }

        protected override IEnumerator PlaySteps()
        {
            // In an iterator this throws when the steps are first advanced, not when PlaySteps is
            // called.
            if (Breaks)
                throw new InvalidOperationException("broken");
            for (int i = 0; i < 3; i++)
            {
                // A for loop has one variable for all its rounds; the lambda needs a copy of its
                // own to name the right step.
                int step = i;
                yield return PlayStep(ShowStep(step), step == 1 ? null : () => Told?.Invoke($"left:{step}"));
            }
        }

        IEnumerator ShowStep(int step)
        {
            Assert.True(Show(step));
            yield return Pelmora.Engine.Wait.Seconds(0.1f);
            // Goes on without the player, whereas steps 0 and 2 wait for NextStep.
            if (step == 1)
                SkipStep();
            else
                Told?.Invoke($"step:{step}");
        }
    }
}
