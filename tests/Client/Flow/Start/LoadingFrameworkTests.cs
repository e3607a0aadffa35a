/*
 * Tests the base classes of loading screens with small screens and steps that succeed, fail or
 * throw as told. MakeScreen ties the events of a PlainScreen to Story, RunThrough prepares and
 * runs it, and the order of what happened comes back as one line of words. A failed run halts at
 * an ErrorPopup and goes on to its end when Close answers that, so the constructor sets up the
 * popup system and the popup's template first.
 */
namespace Pelmora.Tests;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>How loading screens do their steps, whatever these are.</summary>
public class LoadingFrameworkTests : GameTest
{
    public LoadingFrameworkTests()
    {
        PopupSystem.Instance.Initialize("S_Popup", 1280, 720, ScreenMatchMode.Expand, 100, 50);
        BuiltIn.Add(nameof(ErrorPopup), Wired.Template<ErrorPopup>(nameof(ErrorPopup)).SceneObject);
    }

    /// <summary>
    /// Zero and negative weights are raised to 1; others stay as given.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(-5, 1)]
    [InlineData(3, 3)]
    public void Every_step_weighs_something(int given, int weight) => Assert.Equal(weight, new Step([], weight: given).Weight);

    [Fact]
    public void Each_step_moves_the_progress_by_its_weight()
    {
        PlainScreen screen = MakeScreen();
        // The weights add up to 4. The first step brings 1/4, which is 25; half of the second adds
        // 37.5, told as 62. Its 150 percent is held at 100, and the end of the step tells 100 once
        // more.
        screen.Steps = [new Step([], weight: 1), new Step([50, 150], weight: 3)];
        Assert.Equal("enter begin step 25 step 62 100 100 complete:True: exit end", RunThrough(screen));
    }

    [Fact]
    public void What_fails_first_ends_the_run()
    {
        PlainScreen screen = MakeScreen();
        // An empty error is still a failure, since a Step succeeds only with null, and the popup
        // then says "Load Failed". The second step is never begun, so "step" appears once.
        screen.Steps = [new Step([], error: ""), new Step([])];
        Assert.Equal("enter begin step", RunThrough(screen));
        Assert.Contains("(Load Failed)", Close());
        // The result is told after the popup has been closed, not when the step fails.
        Assert.Equal("complete:False:Load Failed exit end", Take());

        // The same screen runs again after a failure. With a single step, its 40 percent are also
        // 40 of the whole.
        screen.Steps = [new Step([40], error: "no luck")];
        Assert.Equal("enter begin step 40", RunThrough(screen));
        Assert.Contains("(no luck)", Close());
        Assert.Equal("complete:False:no luck exit end", Take());
    }

    [Fact]
    public void A_step_that_breaks_off_has_failed()
    {
        PlainScreen screen = MakeScreen();
        // The exception is reported as an error, and the run ends like one with a failed step that
        // gave no text.
        screen.Steps = [new Step([], breaks: true)];
        Assert.Equal("enter begin step", RunThrough(screen));
        Assert.Contains("broken", Assert.Single(TakeErrors()));
        Assert.Contains("(Load Failed)", Close());
        Assert.Equal("complete:False:Load Failed exit end", Take());
    }

    [Fact]
    public void A_screen_shows_only_when_it_is_prepared()
    {
        PlainScreen screen = MakeScreen();
        // Run comes too early here, and again after the failed preparation. Neither may show
        // "enter", and neither is made up for once the preparation succeeds at the end.
        screen.Run("");
        screen.First = [new Step([], error: "closed")];
        screen.Initialize(() => Story.Add("prepared"));
        Assert.Equal("step", Take());
        Close();
        screen.Run("");
        Assert.Equal("", Take());

        screen.First = [new Step([])];
        screen.Initialize(() => Story.Add("prepared"));
        Assert.Equal("step prepared", Take());
    }

    [Fact]
    public void A_gauge_is_seen_to_get_full()
    {
        GaugeScreen screen = New<GaugeScreen>();
        screen.OnLoadComplete += _ => Story.Add("complete");
        (screen.gauge, screen.gaugeText) = (New<Slider>("gauge"), New<Text>("text"));
        screen.Initialize(() => screen.Run(""));
        // The only step is done almost at once, but the gauge fills at its own pace: about half
        // after 0.75 seconds, full by 1.55. "complete" has to wait for it.
        Host.Run(0.75);
        Assert.InRange(screen.gauge.Value, 0.48f, 0.52f);
        Assert.Matches("^(4[89]|50)%$", screen.gaugeText.Content);
        Assert.Equal("", Story.Take());
        Host.Run(0.8);
        Assert.Equal(("complete", 1f, "100%"), (Story.Take(), screen.gauge.Value, screen.gaugeText.Content));
    }

    /// <summary>A reply that can't be used must not count as one that was.</summary>
    [Fact]
    public void A_reply_that_nobody_can_take_has_failed()
    {
        // The request itself succeeds; it is the handler that throws. The item must catch that,
        // report it and end without success.
        ScriptedServer.Install().Replies["OceanBonus"] = new OceanBonusResponse();
        Assert.False(Run(new HTTPLoadingItem<OceanBonusResponse>(() => NetworkSystem.HTTPRequester.OceanBonus(), _ => throw new InvalidOperationException("odd"))).success);
        Assert.Contains("odd", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void Steps_tell_what_they_are()
    {
        Assert.Equal("ShopLoadingItem", new ShopLoadingItem().Name);
        Assert.Equal("ABLoadingItem (effect)", new ABLoadingItem("effect").Name);
        // The functions can be null because nothing is loaded here; the name is made from the type
        // of the response.
        Assert.Equal("HTTPLoadingItem (ShopResponse)", new HTTPLoadingItem<ShopResponse>(null, null).Name);
        Assert.Equal("PopupPreloadingItem 'ErrorPopup' from 'errors' bundle", new PopupPreloadingItem<ErrorPopup>("errors", "ErrorPopup").Name);
    }

    /// <summary>A screen that tells everything that it does.</summary>
    PlainScreen MakeScreen()
    {
        PlainScreen screen = New<PlainScreen>();
        screen.Tell = Story.Add;
        screen.OnEnter += () => Story.Add("enter");
        screen.OnLoadBegin += () => Story.Add("begin");
        screen.OnLoadComplete += result => Story.Add($"complete:{result.isSuccess}:{result.error}");
        screen.OnExit += () => Story.Add("end");
        return screen;
    }

    /// <summary>
    /// The run is started from the callback of Initialize, because a screen that isn't prepared
    /// ignores it.
    /// </summary>
    string RunThrough(PlainScreen screen)
    {
        screen.Initialize(() => screen.Run(""));
        return Take();
    }

    string Take()
    {
        Host.Run(1);
        return Story.Take();
    }

    /// <summary>
    /// The camera serves only as a component that can carry the routine. An item that has not
    /// finished within three steps leaves the result null.
    /// </summary>
    Result Run(BaseLoadingItem item)
    {
        Result? result = null;
        New<Camera>().StartRoutine(item.Load(null, r => result = r));
        Host.Step(3);
        return result!;
    }

    /// <summary>Answers the error that shows, and tells what it said.</summary>
    string Close()
    {
        ErrorPopup popup = SceneObject.FindFirst<ErrorPopup>()!;
        // Read before Initialize, which gives the popup an empty text.
        string message = popup.messageText.Content;
        popup.Initialize("", ErrorPopup.ActionType.None, null);
        popup.Close();
        return message;
    }

    /// <summary>Reports these percents and then succeeds, fails or breaks off.</summary>
    sealed class Step(int[] progress, int weight = 1, string? error = null, bool breaks = false) : BaseLoadingItem(weight)
    {
        public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
        {
            // All percents are reported before the first yield, so they fall into the same step.
            // The result is filled in when the routine goes on, and a step that breaks off never
            // fills it in.
            foreach (int percent in progress)
                onProgress?.Invoke(percent);
            yield return null;
            if (breaks)
                throw new InvalidOperationException("broken");
            result.success = error is null;
            result.error = error;
        }
    }

    sealed class PlainScreen : BaseLoadingScreen<LoadingResult>
    {
        /// <summary>
        /// Read anew at each preparation and each run, so a test can change them between two runs
        /// of one screen.
        /// </summary>
        public BaseLoadingItem[] First = [], Steps = [];

        public Action<object> Tell { get; set; } = _ => { };

        protected override IEnumerable<BaseLoadingItem> SetupPreLoadingItems() => First;

        protected override IEnumerable<BaseLoadingItem> SetupLoadingItems(LoadingResult result) => Steps;

        protected override void OnProgress(int progress) => Tell(progress);

        protected override void OnLoading(BaseLoadingItem item) => Tell("step");

        protected override IEnumerator Enter()
        {
            yield return null;
        }

        protected override IEnumerator Exit()
        {
            Tell("exit");
            yield return null;
        }
    }

    sealed class GaugeScreen : GaugeLoadingScreen<LoadingResult>
    {
        protected override IEnumerable<BaseLoadingItem> SetupLoadingItems(LoadingResult result) => [new Step([])];

        protected override IEnumerator Enter()
        {
            yield return null;
        }

        protected override IEnumerator Exit()
        {
            yield return null;
        }
    }
}
