/*
 * Checks how a ListView moves: under a finger, gliding after a flick, springing back at its ends,
 * turning pages, and going to an item at once or over time. NewList builds a list with its
 * settings, Swipe and the inherited finger helpers move it frame by frame, and Shown and StartOf
 * turn the result into places measured from the start of the view. The expected values rest on a
 * view of 400 units. Since the helpers run frames themselves, the number of calls also decides how
 * fast a finger moves and how much time passes.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;
using Align = SlotGame.UI.BaseListView.Align;
using Bounce = SlotGame.UI.BaseListView.Bounce;
using Direction = SlotGame.UI.BaseListView.Direction;
using Movement = SlotGame.UI.BaseListView.Movement;
using SiblingOrder = SlotGame.UI.BaseListView.SiblingOrder;

public sealed class ListMotionTests : InterfaceTest
{
    /// <summary>A view of 400 units with items of 100, or pages as large as the view.</summary>
    ListView NewList(int count, float itemLength = 100, Action<ListView>? set = null)
    {
        ListView list = NewUi<ListView>(400, 400);
        // The settings are applied before the first frame and before there are items, so the list
        // is laid out with them from the beginning.
        set?.Invoke(list);
        Host.Step();
        for (int i = 0; i < count; i++)
            list.AddItem(NewRect(itemLength, itemLength, name: $"{i}"));
        Host.Step();
        return list;
    }

    /// <summary>Items in sight with the places where they begin, counted from the list's start.</summary>
    static string Shown(ListView list) => string.Join(' ', Enumerable.Range(0, list.GetCount()).Where(list.IsItemActive).Select(i =>
    {
        RectTransform item = list.GetActiveItem(i)!;
        // Vertical places are negated so that they grow downwards as horizontal ones grow to the
        // right. The 200 added below is half the view, since positions count from its middle.
        float start = list.direction == Direction.Horizontal ? item.LocalPosition.X + item.Rect.XMin : -item.LocalPosition.Y - item.Rect.YMax;
        // Adding 0f turns a negative zero into a plain one, which would otherwise be printed as -0
        // and fail the comparison.
        return FormattableString.Invariant($"{item.Name}@{MathF.Round(start + 200) + 0f}");
    }));

    /// <summary>
    /// Works for horizontal lists. An item out of sight gives NaN, which fails the range checks
    /// instead of passing for a place.
    /// </summary>
    static float StartOf(ListView list, int index) => list.GetActiveItem(index) is { } item ? item.LocalPosition.X + item.Rect.XMin + 200 : float.NaN;

    /// <summary>Moves the finger from one place to another in so many frames, as a hand does.</summary>
    void Swipe(float from, float to, int frames, bool letGo = true)
    {
        Press(from);
        // From 100 to 0 in five frames the finger stands at 80, 60, 40, 20 and 0. The release
        // happens at the last place and adds no movement.
        for (int i = 1; i <= frames; i++)
            Drag(from + (to - from) * i / frames);
        if (letGo)
            Release(to);
    }

    [Theory]
    [InlineData(Direction.Horizontal, 0, "0@0 1@100 2@200 3@300")]
    [InlineData(Direction.Vertical, 0, "0@0 1@100 2@200 3@300")]
    [InlineData(Direction.Horizontal, 10, "0@0 1@110 2@220 3@330")]
    [InlineData(Direction.Vertical, 34, "0@0 1@134 2@268")]
    public void Only_items_in_sight_are_active(Direction direction, float space, string shown)
    {
        ListView list = NewList(8, 100, l => (l.direction, l.space) = (direction, space));
        Assert.Equal(shown, Shown(list));
        Assert.Equal(list.GetActiveCount(), list.Content.Children.Count(c => c.SceneObject.ActiveSelf));
    }

    /// <summary>A list that seems to rest beyond its end springs back under the finger, and the tap is lost.</summary>
    [Theory, InlineData(12), InlineData(20), InlineData(63)]
    public void A_rush_to_one_of_the_last_items_ends_with_the_list(int count)
    {
        ListView list = NewList(count);
        foreach (float time in new[] { 0.01f, 0.05f, 0.2f, 0.6f })
            for (int target = count - 4; target < count; target++)
            {
                list.GoToFirst();
                list.GoTo(target, time);
                Assert.True(Host.RunUntil(() => list.IsStop() && !list.IsEnabledMoveWithTime()));
                // None of the last four items can bring the list further than its end, so the last
                // item has to begin at 300 for all of them. Time and target stand on both sides so
                // that a failure names the case.
                Assert.Equal((time, target, 300), (time, target, (int)MathF.Round(StartOf(list, count - 1))));
            }
    }

    [Fact]
    public void Margins_set_the_ends_apart()
    {
        // The third value moves the first item to 30. The fourth keeps 50 free after the last one,
        // which ends at 350.
        ListView list = NewList(6, 100, l => l.margin = new BaseListView.Margin(0, 0, 30, 50));
        Assert.Equal("0@30 1@130 2@230 3@330", Shown(list));
        list.GoToLast();
        Assert.Equal("2@-50 3@50 4@150 5@250", Shown(list));
    }

    [Fact]
    public void A_list_keeps_its_place_when_its_size_changes()
    {
        ListView list = NewList(20);
        foreach (float width in new[] { 600f, 250, 1000, 400 })
        {
            list.RectTransform.SetWidth(width);
            Host.Step(2);
            // StartOf adds 200 for a view of 400. With another width that is taken off again and
            // half the real width is added, so 0 means the edge of the view.
            Assert.Equal(0, StartOf(list, 0) - 200 + width / 2, 0.01f);
        }
        list.GoTo(5);
        list.RectTransform.SetWidth(300);
        Host.Step(2);
        Assert.Equal(0, StartOf(list, 5) - 200 + 150, 0.01f);
    }

    [Theory]
    [InlineData(Direction.Horizontal, -1)]
    [InlineData(Direction.Vertical, 1)]
    public void A_flick_follows_the_finger_glides_on_and_comes_to_rest(Direction direction, int sign)
    {
        ListView list = NewList(50, 100, l => l.direction = direction);
        Move(150, true);
        for (int i = 1; i <= 10; i++)
        {
            // The finger covers 20 units a frame. Place turns this upwards for vertical lists,
            // where the content's velocity is positive, hence the sign.
            Host.Input.MoveFinger(1, Place(150 - i * 20));
            Host.Step();
        }
        Assert.True(list.IsDragging);
        Assert.Equal(-1, list.LatestDragDirection);
        Assert.InRange(list.Velocity * sign, 30, 70);
        // Read before the release, so that the count below covers the last 20 units of the finger
        // together with the glide.
        int atRelease = list.GetFirstActiveItemIndex();
        Move(-70, false);
        Assert.False(list.IsDragging);
        float last = MathF.Abs(list.Velocity);
        Assert.InRange(last, 15, 25);
        while (!list.IsStop())
        {
            Host.Step();
            Assert.True(MathF.Abs(list.Velocity) <= last + 0.001f, "it gathers speed by itself");
            last = MathF.Abs(list.Velocity);
            // Makes the loop end with a failure if the list never stops.
            Assert.True(Clock.Now < 4, "it never comes to rest");
        }
        Assert.InRange(list.GetFirstActiveItemIndex() - atRelease, 2, 8);

        void Move(float along, bool down)
        {
            Host.Input.SetFinger(1, down, Place(along));
            Host.Step();
        }

        Vector2 Place(float along) => direction == Direction.Horizontal ? Pixel(along, 0) : Pixel(0, -along);
    }

    [Fact]
    public void A_finger_that_rests_before_it_lets_go_leaves_no_speed()
    {
        ListView list = NewList(50);
        Swipe(100, 0, 5, false);
        Host.Step(60);
        float place = StartOf(list, 1);
        // Item 1 began at 100 and the finger moved by 100, but the list followed by 80, which
        // leaves the item at 20.
        Near(20, place);
        Release(0);
        Host.Step(10);
        Near(place, StartOf(list, 1));
    }

    [Fact]
    public void A_tap_stops_the_list_without_reaching_an_item()
    {
        ListView list = NewList(50);
        for (int i = 0; i < 50; i++)
        {
            RectTransform item = list.GetItem(i)!;
            item.SceneObject.AddComponent<Image>();
            item.SceneObject.AddComponent<Button>().clicked.Add(() => Story.Add(item.Name));
        }
        Host.Step();
        // The place -150 lies 50 units into the view, on item 0. This first tap proves that the
        // buttons work while the list is at rest.
        Tap(-150);
        Assert.Equal("0", Story.Take());
        Swipe(150, -150, 6);
        Host.Step(5);
        Assert.False(list.IsStop());
        // This tap is used up by stopping the list. The same tap on the resting list further down
        // does click an item.
        Tap(0);
        Assert.True(list.IsStop());
        string shown = Shown(list);
        Host.Step(10);
        Assert.Equal((shown, ""), (Shown(list), Story.Take()));
        Tap(0);
        Assert.NotEqual("", Story.Take());
    }

    /// <summary>
    /// It stops them where the player can move them on; pages go on to theirs. These are always on their way to the page in sight, and
    /// take touches there.
    /// </summary>
    [Theory]
    [InlineData(Movement.Default, 100, true, false)]
    [InlineData(Movement.Default, 100, false, true)]
    [InlineData(Movement.Page, 400, true, true)]
    public void A_tap_on_items_that_are_led_somewhere_reaches_none(Movement movement, float length, bool canDrag, bool arrives)
    {
        ListView list = NewList(50, length, l => (l.movement, l.enableDrag) = (movement, canDrag));
        for (int i = 0; i < 50; i++)
        {
            RectTransform item = list.GetItem(i)!;
            item.SceneObject.AddComponent<Image>();
            item.SceneObject.AddComponent<Button>().clicked.Add(() => Story.Add(item.Name));
        }
        Host.Step();
        list.GoTo(20, 0.6f);
        Host.Step(6);
        Tap(0);
        Assert.Equal("", Story.Take());
        Host.Run(1);
        // A tap stops a default list that can be dragged, so it doesn't get to 20. With dragging
        // off, or with pages, the movement goes on to its target.
        Assert.Equal(arrives, list.GetFirstActiveItemIndex() == 20);
        list.GoTo(30, 0.6f);
        // The tap comes 0.55 s into a movement of 0.6 s. By then item 30 is almost in place at the
        // start of the view, and the tap reaches it.
        Host.Run(0.55);
        Tap(-150);
        Assert.Equal("30", Story.Take());
    }

    [Theory]
    [InlineData(Bounce.Elastic, 40, 120)]
    [InlineData(Bounce.Clamped, 0, 0)]
    public void Beyond_its_ends_a_list_gives_way_or_not_and_comes_back(Bounce bounce, float least, float most)
    {
        ListView list = NewList(8, 100, l => l.bounce = bounce);
        // The finger pulls 300 units beyond the start. An elastic list yields by 40 to 120 of
        // them, a clamped one not at all.
        Swipe(-150, 150, 15, false);
        Assert.InRange(StartOf(list, 0), least, most);
        Release(150);
        // This place just after the release is not updated in the loop. It raises the upper limit
        // in case the list is still further out than the range above; the lower limit forbids
        // swinging past the start.
        float last = StartOf(list, 0);
        for (int i = 0; i < 60; i++)
        {
            Host.Step();
            Assert.InRange(StartOf(list, 0), -0.01f, MathF.Max(most, last) + 0.01f);
        }
        Assert.Equal("0@0 1@100 2@200 3@300", Shown(list));
        Assert.True(list.IsStop());

        list.GoToLast();
        Swipe(150, -150, 3);
        Host.Step(90);
        Assert.Equal("4@0 5@100 6@200 7@300", Shown(list));
    }

    [Fact]
    public void A_huge_pull_beyond_the_end_stays_in_proportion()
    {
        ListView list = NewList(8);
        Press(-190);
        Drag(-180);
        for (int i = 0; i < 20; i++)
        {
            // The finger leaps 340 units back and forth in single frames. If a part of each leap
            // were left over, the start would drift out of the range.
            Drag(i % 2 == 0 ? 190 : -150);
            Assert.InRange(StartOf(list, 0), -500, 500);
        }
    }

    [Fact]
    public void A_list_that_fits_can_be_pulled_but_not_moved()
    {
        // Two items take up 200 of 400 units, so there is nowhere to scroll to and both directions
        // must end at the same place.
        ListView list = NewList(2);
        Swipe(-150, 100, 8, false);
        Assert.True(StartOf(list, 0) > 20);
        Release(100);
        Host.Step(60);
        Assert.Equal("0@0 1@100", Shown(list));
        Swipe(150, -100, 8);
        Host.Step(60);
        Assert.Equal("0@0 1@100", Shown(list));
    }

    [Fact]
    public void A_finger_that_leaves_the_list_lets_go_there()
    {
        ListView list = NewList(50);
        Swipe(100, -190, 6, false);
        Assert.True(list.IsDragging);
        // The list reaches to -200, so -190 is still on it and -250 is not. The drag ends there
        // though the finger stays down, and coming back to 100 does not take it up again.
        Drag(-250);
        Assert.False(list.IsDragging);
        Host.Step(120);
        string shown = Shown(list);
        Drag(100);
        Host.Step(10);
        Assert.Equal(shown, Shown(list));
        Release(100);
    }

    [Fact]
    public void An_endless_list_begins_again_after_its_last_item()
    {
        ListView list = NewList(6, 100, l => l.bounce = Bounce.Infinity);
        list.GoTo(-1);
        // The index -1 wraps round to the last of six items, which then stands before item 0.
        Assert.Equal(5, list.TargetIndex);
        Assert.Equal("0@100 1@200 2@300 5@0", Shown(list));
        for (int i = 0; i < 30; i++)
        {
            Swipe(-150, 180, 4);
            Host.Step(20);
            // Four items fill the view exactly. Between two resting places a fifth shows, as the
            // outer two are cut off.
            Assert.InRange(list.GetActiveCount(), 4, 5);
        }
        while (!list.IsStop())
            Host.Step();
        float[] starts = [.. Enumerable.Range(0, 6).Where(list.IsItemActive).Select(i => StartOf(list, i)).Order()];
        // Sorted by place instead of index, neighbours must be 100 apart, also where item 5 is
        // followed by item 0.
        Assert.All(starts.Zip(starts.Skip(1)), pair => Near(100, pair.Second - pair.First));
    }

    /// <summary>A page that is switched off and on again would begin all its animations anew.</summary>
    [Fact]
    public void Of_two_endless_pages_neither_flickers_while_they_move()
    {
        ListView list = NewList(2, 400, l => (l.bounce, l.movement) = (Bounce.Infinity, Movement.Page));
        for (int i = 0; i < 2; i++)
            list.GetItem(i)!.SceneObject.AddComponent<Witness>().story = Story;
        Host.Step();
        // Clears what the witnesses wrote while they were being set up, so that just the page turn
        // is recorded.
        Story.Take();
        list.GoToPrev(0.4f);
        Host.Run(0.3);
        // Going back from page 0 leads to page 1. It is switched on once as it comes in, and page
        // 0 is switched off once, after it has left.
        Assert.Equal("+1", Story.Take());
        Host.Run(0.3);
        Assert.Equal("-0", Story.Take());
        Assert.Equal("1@0", Shown(list));
    }

    sealed class Witness : Component
    {
        [NotAuthored] public Story story = null!;

        /// <summary>
        /// The field is assigned after AddComponent has returned, so a call that comes before that
        /// would find it null.
        /// </summary>
        protected override void OnEnable() => story?.Add($"+{Name}");

        protected override void OnDisable() => story?.Add($"-{Name}");
    }

    [Theory]
    [InlineData(3f, 1)]
    [InlineData(2.9f, 0)]
    [InlineData(-3f, 0)]
    public void The_last_movement_of_the_finger_turns_the_page(float lastMove, int page)
    {
        ListView list = NewList(4, 400, l => l.movement = Movement.Page);
        Press(100);
        Drag(60);
        // Staying at 60 for two frames ends the first movement of 40, so the small last one
        // decides alone: 3 units turn the page and 2.9 do not. Moving 3 the other way points
        // before page 0, where the list stays.
        Drag(60);
        Drag(60);
        Drag(60 - lastMove);
        Release(60 - lastMove);
        Host.Run(1);
        Assert.Equal((page, $"{page}@0"), (list.TargetIndex, Shown(list)));
    }

    [Fact]
    public void Between_two_pages_the_nearer_one_comes()
    {
        ListView list = NewList(4, 400, l => (l.movement, l.bounce) = (Movement.Page, Bounce.Elastic));
        list.onTargetIndexChanged += index => Story.Add(index);
        Swipe(190, -120, 5, false);
        // The finger rests until its movement no longer counts. The pull of 310 is more than half
        // a page of 400, so page 1 is nearer, and the target changes once.
        Host.Step(60);
        Release(-120);
        Host.Run(1.5);
        Assert.Equal(("1", "1@0"), (Story.Take(), Shown(list)));
    }

    [Fact]
    public void A_page_pulled_beyond_the_end_comes_back_without_a_leap()
    {
        ListView list = NewList(3, 400, l => l.movement = Movement.Page);
        Swipe(-150, 150, 15);
        float last = StartOf(list, 0);
        Assert.True(last > 30);
        for (int i = 0; i < 60; i++)
        {
            Host.Step();
            // The page may return by at most 25 units a frame and, apart from 0.1 for rounding,
            // must not move outwards again.
            Assert.InRange(last - StartOf(list, 0), -0.1f, 25);
            last = StartOf(list, 0);
        }
        Assert.Equal("0@0", Shown(list));
    }

    [Theory]
    [InlineData(0f, 20, "20@0 21@100 22@200 23@300")]
    [InlineData(0.4f, 20, "20@0 21@100 22@200 23@300")]
    [InlineData(0.05f, 3, "3@0 4@100 5@200 6@300")]
    [InlineData(0.4f, 29, "26@0 27@100 28@200 29@300")]
    [InlineData(0.4f, -7, "0@0 1@100 2@200 3@300")]
    [InlineData(0f, 99, "26@0 27@100 28@200 29@300")]
    public void It_goes_to_an_item_and_ends_exactly_there(float time, int index, string shown)
    {
        ListView list = NewList(30);
        list.GoTo(12);
        Host.Step();
        list.GoTo(index, time);
        Assert.Equal(time > 0, list.IsEnabledMoveWithTime());
        // A little more than the given time is run, so that the movement has ended. The later
        // check after another 0.5 s proves that nothing moves on.
        Host.Run(time + 0.05);
        Assert.Equal(shown, Shown(list));
        Assert.Equal(Math.Clamp(index, 0, 29), list.TargetIndex);
        Host.Run(0.5);
        Assert.Equal((shown, true), (Shown(list), list.IsStop()));
    }

    [Fact]
    public void The_way_to_a_far_item_is_one_smooth_movement()
    {
        ListView list = NewList(40, 100, l => l.space = 12);
        float way = 0, last = 0;
        // Offsets are negative when the list moves forward, so subtracting them gives the distance
        // covered.
        list.onMoveItems += (offset, _, _) => way -= offset;
        list.GoTo(25, 0.5f);
        List<float> steps = [];
        for (int i = 0; i < 30; i++)
        {
            Host.Step();
            steps.Add(way - last);
            last = way;
        }
        // Items of 100 with a space of 12 begin 112 apart, so item 25 lies 2800 units away. Thirty
        // frames cover the 0.5 s.
        Near(25 * 112, way, 0.1f);
        Assert.All(steps.Zip(steps.Skip(1)), pair => Assert.True(pair.Second <= pair.First + 0.1f, "it speeds up again on its way"));
    }

    [Fact]
    public void A_curve_can_lead_the_way()
    {
        ListView list = NewList(30, 100, l => (l.useAnimationCurve, l.animationCurve) = (true, Curve.Linear()));
        list.GoTo(4, 1);
        Host.Run(0.5);
        // Half the time on a straight curve is half the way to item 4, or 200 units, which puts
        // item 2 at the start.
        Near(0, StartOf(list, 2), 0.1f);
        Host.Run(0.6);
        Assert.Equal("4@0 5@100 6@200 7@300", Shown(list));
    }

    [Fact]
    public void Next_and_previous_count_from_the_target()
    {
        ListView list = NewList(5, 400, l => l.align = Align.Center);
        // No frame runs between the first three calls, so they count from the target 0 to 1, 2 and
        // back to 1, wherever the items stand at that moment.
        list.GoToNext();
        list.GoToNext();
        list.GoToPrev(0.2f);
        Host.Run(0.3);
        Assert.Equal("1@0", Shown(list));
        list.GoToLast();
        // There is nothing after the last item, so the list stays at 4.
        list.GoToNext();
        Assert.Equal("4@0", Shown(list));
        list.GoToFirst(0.2f);
        Host.Run(0.1);
        list.Stop();
        Assert.True(list.IsStop());
    }

    [Fact]
    public void Centered_items_rest_in_the_middle()
    {
        ListView list = NewList(5, 100, l => l.align = Align.Center);
        // A centred item of 100 in a view of 400 begins at (400 - 100) / 2 = 150. The first and
        // last items can rest there too, with empty space beside them.
        Assert.Equal("0@150 1@250 2@350", Shown(list));
        list.GoToLast();
        Host.Step();
        Assert.Equal("2@-50 3@50 4@150", Shown(list));
    }

    [Fact]
    public void It_turns_from_a_row_into_a_column()
    {
        ListView list = NewList(8);
        list.GoTo(3);
        list.direction = Direction.Vertical;
        Host.Step();
        // Changing the direction brings the list back to its first item, although it had gone to
        // 3.
        Assert.Equal("0@0 1@100 2@200 3@300", Shown(list));
        Near(0, list.GetActiveItem(2)!.LocalPosition.X);
    }

    [Theory]
    [InlineData(SiblingOrder.First, "3 2 1 0")]
    [InlineData(SiblingOrder.Last, "0 1 2 3")]
    public void Items_cover_each_other_as_asked(SiblingOrder order, string siblings)
    {
        ListView list = NewList(8, 100, l => l.forceSiblingOrder = order);
        // Going away and back switches items off and on again, so the sibling order has to be
        // restored and can't just be left over from their creation.
        list.GoTo(4);
        list.GoTo(0);
        Host.Step();
        Assert.Equal(siblings, string.Join(' ', list.Content.Children.Where(c => c.SceneObject.ActiveSelf).Select(c => c.Name)));
    }

    [Fact]
    public void A_list_switched_off_in_the_player_s_hand_is_free_afterwards()
    {
        ListView list = NewList(20);
        Swipe(100, 0, 5, false);
        // The list is switched off in the middle of a drag, and the finger is lifted after it is
        // on again. It must not go on dragging, nor resist the next GoTo.
        list.SceneObject.SetActive(false);
        Host.Step();
        list.SceneObject.SetActive(true);
        Release(0);
        Assert.False(list.IsDragging);
        list.GoTo(3);
        Host.Step(10);
        Assert.Equal("3@0 4@100 5@200 6@300", Shown(list));
    }
}
