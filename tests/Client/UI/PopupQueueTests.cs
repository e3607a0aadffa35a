/*
 * Checks the popup queue by the order in which it tells things. Open returns a handle at once,
 * while the popup itself is made only as frames run, so a test sets up the handle first, then
 * calls Run and compares the words in Story. Closing a popup without an animation tells its whole
 * end inside the call. Many tests finish by checking that the count is back to 0 and that neither
 * the dim background nor the indicator holds off touches.
 */
namespace Pelmora.Tests;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;

public class PopupQueueTests : PopupTest
{
    /// <summary>
    /// The queue's own events are noted beside those Watch notes for the handle, so "open:A
    /// opened:A" says that the handle was told before the queue's listeners.
    /// </summary>
    public PopupQueueTests()
    {
        foreach (string name in (string[])["A", "B", "C"])
            Template<PopupBehaviour>(name);
        Queue.onPopupOpen += popup => Story.Add($"opened:{Short(popup)}");
        Queue.onPopupStartClosing += popup => Story.Add($"starts:{Short(popup)}");
        Queue.onPopupClose += popup => Story.Add($"closed:{Short(popup)}");
        Queue.onSequeneceAllComplete += () => Story.Add("all");
    }

    /// <summary>
    /// Keeps the first letter only: a popup "Own" is told as "opened:O" here but as "open:Own" by
    /// its handle.
    /// </summary>
    static string Short(PopupBehaviour popup) => popup.Name[..1];

    /// <summary>
    /// Needs a popup that exists, so enough frames must have run since Open.
    /// </summary>
    void Close(PopupObject<PopupBehaviour> popup) => popup.GetPopup()!.Close();

    [Fact]
    public void A_popup_is_heard_of_from_its_opening_to_its_end()
    {
        PopupObject<PopupBehaviour> popup = Open("A");
        Assert.Null(popup.GetPopup());
        Assert.Equal("init:A open:A opened:A", Run());
        Assert.Equal((1, true, 0.5f, true), (Queue.Count, Queue.IsOpen<PopupBehaviour>(), Dim.Color.A, Dim.HitTarget));

        // Takes the place of the callback set by Watch, which is why "close:A" is missing below.
        // The count is still 1 while the handle is told and drops afterwards.
        popup.OnClose(() => Story.Add($"count:{Queue.Count}"));
        Close(popup);
        Assert.Equal("closing:A starts:A count:1 closed:A", Run());
        Assert.Equal((0, true), (Queue.Count, IsInputFree));
        Assert.Null(popup.GetPopup());
    }

    /// <summary>
    /// The highest order lies on top, and equal orders keep the order of opening. With 0, 5, 0 the
    /// popups lie as A, C, B; the background takes place 2, just under the top one, and pushes that
    /// to 3.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, "BackgroundPanel:2 A:0 B:1 C:3")]
    [InlineData(0, 5, 0, "BackgroundPanel:2 A:0 C:1 B:3")]
    [InlineData(9, 5, 1, "BackgroundPanel:2 C:0 B:1 A:3")]
    public void Popups_lie_in_their_order_with_the_dim_background_under_the_top_one(int a, int b, int c, string stack)
    {
        Open("A").SetOrder(a);
        Open("B").SetOrder(b);
        Open("C").SetOrder(c);
        Run();
        // Both sides are sorted because the cases name the background first and not in its place.
        Assert.Equal(stack.Split(' ').Order(), Stack().Split(' ').Order());
    }

    [Fact]
    public void Sequenced_popups_wait_for_each_other_and_for_nobody_else()
    {
        // Sequence(0) puts B in front of A, which joined earlier. C is in no sequence and opens
        // without waiting, ahead of both.
        PopupObject<PopupBehaviour> a = Open("A").Sequence(), c = Open("C"), b = Open("B").Sequence(0);
        Assert.Equal(2, Queue.GetSequceCount());
        Assert.Equal("init:C open:C opened:C init:B open:B opened:B", Run());
        Close(c);
        Run();
        Close(b);
        // Taken without a frame in between, as the close is over when the call returns. The dim
        // background stays because A is still to come, and "all" is told only when A closes.
        Assert.Equal("closing:B starts:B close:B closed:B", Story.Take());
        Assert.True(Dim.IsActiveAndEnabled);
        Assert.Equal("init:A open:A opened:A", Run());
        Close(a);
        Assert.Equal("closing:A starts:A all close:A closed:A", Run());
        Assert.True(IsInputFree);
    }

    [Theory]
    [InlineData("failure")]
    [InlineData("cleared sequence")]
    [InlineData("cleared queue")]
    public void A_sequence_goes_on_whatever_becomes_of_its_members(string fate)
    {
        PopupObject<PopupBehaviour> first = Open(fate == "failure" ? "missing" : "A").Sequence();
        PopupObject<PopupBehaviour> second = Open("B").Sequence();
        // Three frames let the first member open while the second still waits. ClearSequence then
        // drops only the waiting one, so the open popup has to be closed by hand.
        Host.Step(3);
        if (fate == "cleared sequence")
        {
            Queue.ClearSequence();
            Close(first);
        }
        if (fate == "cleared queue")
            Queue.Clear(false, true);
        string story = Run();
        // Only a failed first member lets the second one through; both ways of clearing drop it.
        Assert.Equal(fate == "failure", second.GetPopup().Exists());
        if (fate == "failure")
        {
            Assert.StartsWith("error:missing closing:missing close:missing init:B", story);
            Close(second);
            Run();
        }
        Assert.True(IsInputFree);
        // This opens only if the sequence isn't stuck behind its earlier members.
        Open("C").Sequence();
        Assert.Equal("init:C open:C opened:C", Run());
    }

    [Fact]
    public void A_delayed_popup_counts_and_holds_off_touches_at_once()
    {
        Open("A");
        Run();
        Open("B").SetDelay(1);
        // Half of the 1 s delay is over. The background has already moved above A and takes
        // touches, though its alpha is 0 until B comes; the next 0.7 s carry past the delay.
        Assert.Equal("", Run());
        Assert.Equal((2, 0f, true), (Queue.Count, Dim.Color.A, Dim.HitTarget));
        Assert.Equal("A:0 BackgroundPanel:1", Stack());
        Assert.Equal("init:B open:B opened:B", Run(0.7));
        Assert.Equal("A:0 BackgroundPanel:1 B:2", Stack());
    }

    [Fact]
    public void The_count_leaves_out_who_asks_for_it_and_is_told_each_time()
    {
        Queue.onCountChanged += count => Story.Add(count);
        Open("A").SetIgnoreCount(true);
        Open("B");
        // A is told with a count of 0, as it isn't counted, and B then with 1.
        Assert.StartsWith("0 init:A open:A opened:A 1 init:B", Run());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_its_template_a_popup_reports_its_end(bool isAsync)
    {
        // A template that loads but carries no popup component. It ends with the same words as a
        // missing one, but is the only one of the two to log an error.
        SceneObject noPopup = SceneObject.Blueprint("thing");
        BuiltIn.Add("thing", noPopup);
        foreach (string name in (string[])["missing", "thing"])
        {
            PopupObject<PopupBehaviour> popup = Open(name);
            if (isAsync)
                popup.Async();
            // The queue's "starts" and "closed" are missing, as there is no popup to hand to those
            // listeners.
            Assert.Equal($"error:{name} closing:{name} close:{name}", Run());
        }
        Assert.Contains("no popup", Assert.Single(TakeErrors()));
        Watch(Queue.Open<PopupBehaviour>("bundle that nobody has loaded", "Popup")!, "B");
        Assert.Equal("error:B closing:B close:B", Run());
        Assert.Equal((0, true), (Queue.Count, IsInputFree));
    }

    /// <summary>
    /// Each action runs inside OnInitialize, when the popup exists but hasn't opened yet.
    /// </summary>
    public static TheoryData<string, Action<PopupSystem, PopupBehaviour>> Troubles => new()
    {
        { "throws", (_, _) => throw new InvalidOperationException("trouble") },
        { "closes itself", (_, popup) => popup.Close() },
        { "closes itself and throws", (_, popup) => { popup.Close(); throw new InvalidOperationException("trouble"); } },
        { "destroys itself", (_, popup) => popup.SceneObject.Destroy() },
        { "clears the queue", (queue, _) => queue.Clear(true, true) },
    };

    [Theory]
    [MemberData(nameof(Troubles), DisableDiscoveryEnumeration = true)]
    public void No_popup_holds_up_the_next_one(string name, Action<PopupSystem, PopupBehaviour> trouble)
    {
        // The first round leaves a kept A behind through next, so the second round strikes a popup
        // that comes from the cache.
        foreach (bool isCached in (bool[])[false, true])
        {
            PopupObject<PopupBehaviour> bad = Open("A").OnInitialize(popup => trouble(Queue, popup));
            if (isCached)
                bad.Cache();
            string story = Run();
            Assert.DoesNotContain("open:A", story);
            // Clearing the queue drops the popup without telling OnClose; the other troubles end
            // in a regular close.
            Assert.Equal(name != "clears the queue", story.Contains("close:A"));
            Assert.Equal((0, true), (Queue.Count, IsInputFree));
            Assert.Equal(name.Contains("throws"), TakeErrors().Length == 1);
            PopupObject<PopupBehaviour> next = Open("A").Cache();
            Assert.Equal("init:A open:A opened:A", Run());
            Close(next);
            Run();
        }
    }

    [Fact]
    public void Trouble_in_callbacks_stops_nothing()
    {
        Queue.onCountChanged += _ => throw new InvalidOperationException();
        Queue.onPopupOpen += _ => throw new InvalidOperationException();
        PopupObject<PopupBehaviour> popup = Open("A");
        // These replace the callbacks of Watch, so only the queue's words and "again" are left.
        // "again" comes once although the callback asks for another close, which shows that a
        // popup already closing isn't closed anew.
        popup.OnOpen(() => throw new InvalidOperationException()).OnStartClosing(() => throw new InvalidOperationException()).OnClose(() =>
        {
            Story.Add("again");
            Queue.Close(popup.GetPopup()!);
            throw new InvalidOperationException();
        });
        Queue.Camera.StartRoutine(Wait());
        Run();
        Close(popup);
        Assert.Equal("starts:A again closed:A end", Run());
        Assert.Equal((0, true), (Queue.Count, IsInputFree));
        Assert.NotEmpty(TakeErrors());

        IEnumerator Wait()
        {
            yield return popup.WaitForClose();
            Story.Add("end");
        }
    }

    [Fact]
    public void What_loads_while_the_scene_changes_is_forgotten()
    {
        // Null means not answered yet: Assert.False fails on null, so the clearing must itself
        // have answered with false.
        bool? cached = null;
        PopupObject<PopupBehaviour> open = Open("A");
        Run();
        Open("B").Async();
        Open("C");
        Host.Step();
        Queue.AddCachedPopupAsync<PopupBehaviour>("B", success => cached = success);
        Assert.True(Indicator.IsActiveAndEnabled);
        Assert.True(Queue.IsPeek<PopupBehaviour>());

        // With true as the second argument nothing is told of the open popup; with false, further
        // down, C goes through its whole regular close.
        Queue.Clear(true, true);
        Assert.False(cached);
        Assert.Equal("", Run());
        Assert.Equal((0, true, 0), (Queue.Count, IsInputFree, SceneObject.FindAll<PopupBehaviour>(true).Count));
        Assert.Null(open.GetPopup());
        Open("C");
        Assert.Equal("init:C open:C opened:C", Run());
        Queue.Clear(true, false);
        Assert.Equal("closing:C starts:C close:C closed:C", Run());
    }

    [Fact]
    public void Who_holds_a_popup_hears_when_it_is_dropped()
    {
        foreach (string name in (string[])["A", "B", "C"])
            Open(name).OnDropped(() => Story.Add($"dropped:{name}"));
        Run(0.05);
        Story.Take();
        Queue.Clear(true, true);
        // Sorted because the order of dropping isn't part of what is checked.
        Assert.Equal("dropped:A dropped:B dropped:C", string.Join(' ', Run().Split(' ').Order()));

        Open("A").Sequence().OnDropped(() => Story.Add("dropped:A"));
        Queue.ClearSequence();
        PopupObject<PopupBehaviour> closed = Open("B").OnDropped(() => Story.Add("dropped:B"));
        Assert.Equal("dropped:A init:B open:B opened:B", Run());
        Close(closed);
        // B has already closed, so it must not be told as dropped as well.
        Queue.Clear(true, true);
        Assert.Equal("closing:B starts:B close:B closed:B", Run());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_opens_another_popup_because_his_was_dropped_gets_it(bool inSequence)
    {
        PopupObject<PopupBehaviour> waiting = Open("A").OnDropped(() => Open("B"));
        if (inSequence)
            waiting.Sequence();
        // B is asked for while the queue is being cleared, and this same clearing must not sweep
        // it away. The second clearing drops B before it opens.
        Queue.Clear(true, true);
        Assert.Equal("init:B open:B opened:B", Run());
        Queue.Clear(true, true);
        Assert.Equal("", Run());
    }

    [Fact]
    public void A_kept_popup_serves_one_request_after_the_other()
    {
        PopupObject<PopupBehaviour> first = Open("A").Cache(), second = Open("A").Cache();
        // Both requests share one object, so the second ends the first. This handover tells close
        // and closed but neither closing nor starts.
        Assert.Equal("init:A open:A opened:A close:A closed:A init:A open:A opened:A", Run());
        PopupBehaviour popup = second.GetPopup()!;
        Assert.Same(popup, first.GetPopup());
        Assert.True(Queue.IsCachedPopupOpen("A"));
        Close(second);
        // A second close of the kept popup must do no harm: it stays alive, merely inactive.
        popup.Close();
        Run();
        Assert.Equal((true, false, false), (popup.Exists(), popup.SceneObject.ActiveInHierarchy, Queue.IsCachedPopupOpen("A")));

        PopupObject<PopupBehaviour> third = Open("A").Cache();
        Run();
        Assert.Same(popup, third.GetPopup());
        // Leaving the cache doesn't destroy a popup on the screen; it lives until its close and is
        // then destroyed instead of kept.
        Queue.RemoveCachedPopup("A");
        Assert.True(popup.Exists());
        Close(third);
        Run();
        Assert.False(popup.Exists());
    }

    [Fact]
    public void A_scene_may_change_while_one_request_takes_over_from_another()
    {
        // Runs in the middle of the handover, when the second request has A on its way. The
        // clearing must stop that request too, so no init follows.
        Open("A").Cache().OnClose(() =>
        {
            Queue.RemoveCachedPopup("A");
            Queue.Clear(true, true);
        });
        Run();
        Open("A").Cache();
        Assert.Equal("closed:A", Run());
        Assert.Equal((0, true), (Queue.Count, IsInputFree));
    }

    [Fact]
    public void Popups_can_be_fetched_ahead()
    {
        Queue.AddCachedPopup<PopupBehaviour>("A", success => Story.Add(success));
        Queue.AddCachedPopup<PopupBehaviour>("A", success => Story.Add(success));
        Queue.AddCachedPopupAsync<PopupBehaviour>("B", success => Story.Add(success));
        Queue.AddCachedPopup<PopupBehaviour>("missing", success => Story.Add(success));
        Queue.AddCachedPopup<PopupBehaviour>("", success => Story.Add(success));
        // The answer for B comes last because it is fetched asynchronously. Fetching A twice
        // succeeds both times; a missing or empty name gives False.
        Assert.Equal("True True False False True", Run());
        Assert.True(Queue.ContainsCachedPopup("B"));
        PopupBehaviour kept = Queue.GetCachedPopup("A")!;
        PopupObject<PopupBehaviour> popup = Open("A").Cache();
        Run();
        Assert.Same(kept, popup.GetPopup());
        Queue.RemoveAllCachedPopups();
        Run();
        // Only the open popup is left: the kept but unused B is destroyed.
        Assert.Equal([kept], SceneObject.FindAll<PopupBehaviour>(true));
    }

    [Fact]
    public void Who_waits_for_a_popup_goes_on_when_it_has_closed()
    {
        PopupObject<PopupBehaviour> popup = Open("A"), missing = Open("missing");
        Queue.Camera.StartRoutine(Wait());
        Run();
        Close(popup);
        // Waits for something already over go on as well: "missing" failed long before, and "late"
        // waits for the same close again. The routine's words follow the others because it goes on
        // only after Close has returned.
        Assert.Equal("closing:A starts:A close:A closed:A starting end missing late", Run());

        IEnumerator Wait()
        {
            yield return popup.WaitForStartClosing();
            Story.Add("starting");
            yield return popup.WaitForClose();
            Story.Add("end");
            yield return missing.WaitForClose();
            Story.Add("missing");
            yield return popup.WaitForClose();
            Story.Add("late");
        }
    }

    [Fact]
    public void A_popup_that_exists_already_shows_at_once()
    {
        PopupBehaviour popup = New<PopupBehaviour>("Own");
        PopupObject<PopupBehaviour> handle = Watch(Queue.Open(popup)!, "Own").SetLayer("Elsewhere");
        // Checked before any frame runs. The queue has put the popup under a parent named after
        // it; the callbacks still come with the next frames.
        Assert.Equal((true, "Own"), (popup.SceneObject.ActiveInHierarchy, popup.Transform.Parent!.Name));
        Assert.Equal("init:Own open:Own opened:O", Run());
        Assert.Same(popup, handle.GetPopup());
        Queue.Open(New<PopupBehaviour>("dropped"));
        // Popups handed over as objects belong to the queue too and are destroyed with it.
        Queue.Clear(true, true);
        Run();
        Assert.Empty(SceneObject.FindAll<PopupBehaviour>(true));
    }

    [Fact]
    public void The_back_key_closes_the_newest_popup_that_allows_it()
    {
        Template<PopupBackable>("Old");
        Template<PopupBackable>("New");
        Template<PopupBackable>("Fixed").allowBackButton = false;
        PopupObject<PopupBehaviour> stubborn = Open("Old");
        Open("New");
        Run();
        Back("closing:New starts:N close:New closed:N");
        PopupObject<PopupBehaviour> fixedPopup = Open("Fixed");
        Run();
        // Fixed is on top and refuses the key, and the key isn't passed on to Old beneath it.
        Back("");
        Close(fixedPopup);
        Run();
        Back("closing:Old starts:O close:Old closed:O");
        Back("");

        void Back(string story)
        {
            SlotGame.BackButtonSystem.Instance.Back();
            Assert.Equal(story, Run());
        }
    }
}
