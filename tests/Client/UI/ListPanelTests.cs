/*
 * Drives the control panels of a list view and a scroll view through their buttons, and checks
 * where each press leads and which buttons stay open. SetUp gives a panel one button per behaviour
 * and keeps them in a dictionary that Press and Open read afterwards, so a test that builds
 * several panels empties it in between. NewList builds the list, its items and the panel, and lets
 * a frame pass before the test acts. The last tests turn to RectOverride and RectSnapshot, which
 * change a rect when their object is switched on or their state changes.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;
using Behaviour = SlotGame.UI.ButtonBehaviour;

public sealed class ListPanelTests : InterfaceTest
{
    /// <summary>
    /// Filled in the order of the enum's values, which is also the order of the signs that Open
    /// returns.
    /// </summary>
    readonly Dictionary<Behaviour, Button> buttons = [];

    /// <summary>
    /// Both callers run this while the panel's object is inactive, so the panel finds its buttons
    /// complete when it is switched on.
    /// </summary>
    void SetUp<T>(BaseListViewControlPanel<T> panel, ButtonDisableType type = ButtonDisableType.Noninteractive) where T : Component
    {
        foreach (Behaviour behaviour in Enum.GetValues<Behaviour>())
        {
            buttons[behaviour] = NewUi<Button>(10, 10);
            panel.buttonInfoList.Add(new ButtonInfo { button = buttons[behaviour], behaviour = behaviour, disableType = type, overrideMoveDuration = true });
        }
    }

    /// <summary>Which buttons can be pressed: previous, next, first, last.</summary>
    string Open() => string.Concat(buttons.Values.Select(b => b.IsInteractable && b.SceneObject.ActiveSelf ? '+' : '-'));

    (ListView, ListViewControlPanel) NewList(int count, Action<ListView>? set = null, Action<ListViewControlPanel>? setPanel = null)
    {
        ListView list = NewUi<ListView>(400, 400);
        // The settings come before the items, because the width of an item depends on the
        // movement.
        set?.Invoke(list);
        // An item of a paged list is as wide as the list itself, so one fills the view; otherwise
        // four items of 100 fit into the 400.
        for (int i = 0; i < count; i++)
            list.AddItem(NewRect(list.movement == BaseListView.Movement.Page ? 400 : 100, 100, name: $"{i}"));
        SceneObject holder = new("panel", list.Transform, rect: true);
        // The component is added to an inactive object, so the buttons and the test's own settings
        // are in place before it wakes.
        holder.SetActive(false);
        ListViewControlPanel panel = holder.AddComponent<ListViewControlPanel>();
        SetUp(panel);
        setPanel?.Invoke(panel);
        holder.SetActive(true);
        Host.Step();
        return (list, panel);
    }

    /// <summary>
    /// Invokes the click event itself, without asking whether the button is open. The result is the
    /// index the list is heading for after one frame, which it need not have reached yet.
    /// </summary>
    int Press(ListView list, Behaviour behaviour)
    {
        buttons[behaviour].clicked.Invoke();
        Host.Step();
        return list.TargetIndex;
    }

    [Fact]
    public void Paging_begins_with_the_page_that_is_in_sight()
    {
        (ListView list, _) = NewList(10, null, panel => panel.pageCount = 3);
        list.GoTo(4);
        // Forward, pages begin at multiples of 3: from 4 the next one is 6, then 9, and the last
        // of the ten items is never passed.
        Assert.Equal([6, 9, 9], Enumerable.Range(0, 3).Select(_ => Press(list, Behaviour.Next)));
        // The way back is not the way forward reversed: from 9 it leads to 7, 4 and 1, and the
        // last step, shorter than a page, ends at 0.
        Assert.Equal([7, 4, 1, 0], Enumerable.Range(0, 4).Select(_ => Press(list, Behaviour.Prev)));
        Assert.Equal((9, 0), (Press(list, Behaviour.Last), Press(list, Behaviour.First)));
    }

    [Fact]
    public void Paging_goes_on_from_where_the_list_was_moved_to_by_others()
    {
        (ListView list, _) = NewList(60, null, panel => panel.pageCount = 3);
        // The tuple is evaluated from left to right, so the second press starts from the 3 of the
        // first.
        Assert.Equal((3, 6), (Press(list, Behaviour.Next), Press(list, Behaviour.Next)));
        list.GoToFirst();
        Host.Step();
        // The panel must not go on from the 6 it last aimed for, which would give 9.
        Assert.Equal(3, Press(list, Behaviour.Next));
        Host.Input.MoveMouse(Pixel(0, 0));
        Host.Input.TurnWheel(-4);
        Host.Run(3);
        int first = list.GetFirstActiveItemIndex();
        Assert.InRange(first, 6, 40);
        // Integer division finds the start of the page in sight: with 7 as first item, 7 / 3 * 3
        // is 6, and the next page begins at 9.
        Assert.Equal(first / 3 * 3 + 3, Press(list, Behaviour.Next));
    }

    [Fact]
    public void No_page_is_passed_after_a_tap_has_stopped_the_list_on_its_way()
    {
        (ListView list, ListViewControlPanel panel) = NewList(60, null, panel => panel.pageCount = 3);
        panel.GoToNext(0.6f);
        Host.Step(3);
        // The tap lands while the list is still on its way to 3 and stops it at item 1. The next
        // press has to count from there and give 3; counting from the old target would skip to 6.
        Tap(-150);
        Host.Run(1);
        Assert.Equal((1, 3), (list.GetFirstActiveItemIndex(), Press(list, Behaviour.Next)));
    }

    /// <summary>What lies before the place where items come to rest isn't on the page, though it can be seen.</summary>
    [Fact]
    public void A_button_always_leads_on_in_a_list_that_begins_further_in()
    {
        (ListView list, _) = NewList(40, l => l.margin = new BaseListView.Margin(0, 0, 90, 0), panel => panel.pageCount = 3);
        list.GoTo(6);
        Host.Step();
        // Item 5 is still seen within the margin of 90 while 6 is at rest behind it. Counted from
        // 5, the next page would be 6, where the list already stands, and the button would do
        // nothing.
        Assert.Equal((5, 9), (list.GetFirstActiveItemIndex(), Press(list, Behaviour.Next)));
    }

    [Fact]
    public void A_page_can_be_what_is_in_sight()
    {
        (ListView list, _) = NewList(40, null, panel => (panel.autoPageCount, panel.autoPageCountOffset) = (true, 1));
        // Four items are in sight and the offset adds one, so pages are five long going forward:
        // 0, 5, 10. Going back from 10 leads to 7, not to 5.
        Assert.Equal((5, 10, 7), (Press(list, Behaviour.Next), Press(list, Behaviour.Next), Press(list, Behaviour.Prev)));
    }

    [Theory]
    [InlineData(4, 0, "----")]
    [InlineData(9, 0, "-+-+")]
    [InlineData(9, 2, "++++")]
    [InlineData(9, 8, "+-+-")]
    public void Buttons_lead_only_where_there_is_something(int count, int index, string open)
    {
        // The signs must be the same for each direction, as the buttons stand for an order of
        // items and not for a side of the screen.
        foreach (BaseListView.Direction direction in Enum.GetValues<BaseListView.Direction>())
        {
            buttons.Clear();
            (ListView list, _) = NewList(count, l => l.direction = direction);
            list.GoTo(index);
            Host.Step();
            Assert.Equal(open, Open());
        }
    }

    [Fact]
    public void Pages_and_endless_lists_have_rules_of_their_own()
    {
        (ListView pages, _) = NewList(3, l => l.movement = BaseListView.Movement.Page);
        Assert.Equal("-+-+", Open());
        pages.GoTo(2);
        Host.Step();
        Assert.Equal("+-+-", Open());
        buttons.Clear();
        // An endless list has no end on either side, so even at its start the buttons for previous
        // and first stay open.
        NewList(9, l => l.bounce = BaseListView.Bounce.Infinity);
        Assert.Equal("++++", Open());
    }

    /// <summary>
    /// Each type closes a button by one means at most: Noninteractive leaves the object active,
    /// InactiveObject leaves Interactable true, and None changes neither. The last row shows that
    /// an open direction is left visible.
    /// </summary>
    [Theory]
    [InlineData(ButtonDisableType.None, false, true, true)]
    [InlineData(ButtonDisableType.Noninteractive, false, false, true)]
    [InlineData(ButtonDisableType.InactiveObject, false, true, false)]
    [InlineData(ButtonDisableType.InactiveObject, true, true, true)]
    public void A_closed_direction_shows_as_authored(ButtonDisableType type, bool isOn, bool interactable, bool active)
    {
        Button button = NewUi<Button>(10, 10);
        ListViewControlPanel.SetActiveButton(button, type, isOn);
        Assert.Equal((interactable, active), (button.Interactable, button.SceneObject.ActiveSelf));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_scroll_view_goes_from_child_to_child(bool horizontal)
    {
        ScrollView view = NewUi<ScrollView>(400, 400);
        (view.horizontal, view.vertical) = (horizontal, !horizontal);
        // Ten children of 100 and a padding of 10 at both ends make 1020, which leaves 1020 - 400
        // = 620 to scroll.
        view.content = NewRect(horizontal ? 1020 : 400, horizontal ? 400 : 1020, parent: view.Transform);
        // With anchors and pivot in the upper left corner, a position of zero is the start of the
        // content in both directions.
        view.content.AnchorMin = view.content.AnchorMax = view.content.Pivot = new Vector2(0, 1);
        view.content.AnchoredPosition = Vector2.Zero;
        LineLayout layout = horizontal ? view.content.SceneObject.AddComponent<HorizontalLayout>() : view.content.SceneObject.AddComponent<VerticalLayout>();
        layout.padding = new Vector4(10);
        for (int i = 0; i < 10; i++)
            NewRect(100, 100, parent: view.content);
        SceneObject holder = new("panel", view.Transform, rect: true);
        holder.SetActive(false);
        ScrollViewControlPanel panel = holder.AddComponent<ScrollViewControlPanel>();
        panel.pageCount = 2;
        SetUp(panel);
        // The layout gets a frame to place the children before the panel is switched on.
        Host.Step();
        holder.SetActive(true);
        Host.Step();
        Assert.Equal("-+-+", Open());
        panel.GoToNext(0.1f);
        Host.Run(0.2);
        // A page of two children leads to the third, which begins at 10 + 2 * 100 = 210; less the
        // padding, that is a scroll of 200.
        Assert.Equal(("++++", 200), (Open(), Scrolled()));
        panel.GoToLast(0.1f);
        Host.Run(0.2);
        // The last child begins far beyond 620, so the scroll ends at its limit.
        Assert.Equal(("+-+-", 620), (Open(), Scrolled()));
        panel.GoToPrev(0.1f);
        // Called while the step back has only just begun, this has to replace it, and the view
        // ends at 0.
        panel.GoToFirst(0.1f);
        Host.Run(0.2);
        Assert.Equal(("-+-+", 0), (Open(), Scrolled()));

        // Going on moves the content to the left or upwards, so X is negated and Y is not; both
        // give a positive distance.
        int Scrolled() => (int)MathF.Round(horizontal ? -view.content.AnchoredPosition.X : view.content.AnchoredPosition.Y);
    }

    [Theory]
    [InlineData(RectOverrideType.Position, "<30, 7> <100, 50> 1")]
    [InlineData(RectOverrideType.Size, "<5, 5> <30, 7> 1")]
    [InlineData(RectOverrideType.Scale, "<5, 5> <100, 50> 30")]
    public void A_platform_can_have_its_own_layout(RectOverrideType type, string expected)
    {
        RectTransform rect = NewRect(100, 50, 5, 5);
        rect.SceneObject.SetActive(false);
        RectOverride change = rect.SceneObject.AddComponent<RectOverride>();
        (change.overrideType, change.currentOs) = (type, RectOverrideOS.MS);
        // This entry names no system and is not taken for MS, so the rect keeps its own values
        // below.
        change.overrideValues.Add(new RectOverrideValue { value = new Vector2(1) });
        rect.SceneObject.SetActive(true);
        Assert.Equal("<5, 5> <100, 50> 1", Look());
        rect.SceneObject.SetActive(false);
        // Added while the object is off and applied when it is switched on again. Scale takes 30,
        // the X of the value, for the X that Look prints.
        change.overrideValues.Add(new RectOverrideValue { os = RectOverrideOS.MS, value = new Vector2(30, 7) });
        rect.SceneObject.SetActive(true);
        Assert.Equal(expected, Look());

        string Look() => $"{rect.AnchoredPosition} {rect.SizeDelta} {rect.LocalScale.X}";
    }

    [Fact]
    public void Sides_and_snapshots()
    {
        RectTransform rect = NewRect(0, 0);
        rect.Stretch(1, 2, 3, 4);
        rect.SceneObject.SetActive(false);
        RectOverride change = rect.SceneObject.AddComponent<RectOverride>();
        (change.overrideType, change.currentOs) = (RectOverrideType.LeftAndRight, RectOverrideOS.iOS);
        change.overrideValues.Add(new RectOverrideValue { value = new Vector2(40, 60) });
        rect.SceneObject.SetActive(true);
        // Left and right are replaced by 40 and 60, while the 2 and 4 from Stretch stay. The far
        // sides are negative because OffsetMax counts inwards from the upper right corner. The
        // entry names no system here either, yet it applies under iOS.
        Assert.Equal((new Vector2(40, 2), new Vector2(-60, -4)), (rect.OffsetMin, rect.OffsetMax));

        RectSnapshot snapshot = NewUi<RectSnapshot>(1, 1);
        snapshot.IsOn = true;
        snapshot.snapshotValue = new RectSnapshotValue { on = new Vector2(8), off = new Vector2(3) };
        // IsOn was set before the values existed, so they have to be applied by hand. The later
        // change of IsOn applies its value by itself.
        snapshot.UpdateSnapshot();
        Assert.Equal(8, snapshot.RectTransform.Size.X);
        snapshot.IsOn = false;
        Assert.Equal(3, snapshot.RectTransform.Size.X);
    }
}
