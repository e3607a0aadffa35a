/*
 * Checks how a ListView keeps its order, its target and its visible items while items are added,
 * moved and removed. Order reads the items by index and InSight reads the active ones by their
 * place on the screen, so the two together show whether the data and the display agree. Most
 * changes become visible in the next frame, hence the Host.Step() calls before InSight.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.UI;

public sealed class ListItemTests : InterfaceTest
{
    ListView NewList(int count)
    {
        // The view is 400 wide and the items 100, so four of them fill it.
        ListView list = NewUi<ListView>(400, 400);
        for (int i = 0; i < count; i++)
            list.AddItem(NewRect(100, 100, name: $"{i}"));
        Host.Step();
        return list;
    }

    static string Order(ListView list) => string.Concat(Enumerable.Range(0, list.GetCount()).Select(i => list.GetItem(i)!.Name));

    static string InSight(ListView list) => string.Concat(list.Content.Children.Where(c => c.SceneObject.ActiveSelf).OrderBy(c => c.LocalPosition.X).Select(c => c.Name));

    [Theory]
    [InlineData(2, 0, "20134")]
    [InlineData(3, 1, "03124")]
    [InlineData(0, 3, "12034")]
    [InlineData(1, int.MaxValue, "02341")]
    public void An_item_added_again_moves(int item, int index, string order)
    {
        ListView list = NewList(5);
        list.AddItem(list.GetItem(item)!, index);
        Assert.Equal(order, Order(list));
        list.GoToFirst();
        Host.Step();
        Assert.Equal(order[..4], InSight(list));
    }

    [Fact]
    public void What_comes_before_the_items_in_sight_leaves_them_where_they_are()
    {
        ListView list = NewList(8);
        list.GoTo(3);
        Host.Step();
        // The new item goes in before the visible ones. Their indices rise by one, but the same
        // items must stay in sight.
        list.AddItem(NewRect(100, 100, name: "x"), 1);
        Host.Step();
        Assert.Equal(("0x1234567", "3456"), (Order(list), InSight(list)));
        list.RemoveItem(0, true);
        Host.Step();
        Assert.Equal(("x1234567", "3456"), (Order(list), InSight(list)));
    }

    [Fact]
    public void Removing_items_keeps_the_target_and_closes_the_gap()
    {
        ListView list = NewList(6);
        list.GoTo(2);
        RectTransform gone = list.GetItem(1)!;
        Assert.Equal(1, list.RemoveItem(gone, false));
        // The target falls from 2 to 1 because an item before it has gone; it still means item 2.
        // Removing the same item again finds nothing and returns -1.
        Assert.Equal((1, -1), (list.TargetIndex, list.RemoveItem(gone, false)));
        Assert.False(gone.IsDestroyed);
        // An index past the end removes the last item, here 5. The four that remain then move up
        // to fill the view.
        list.RemoveItem(99, true);
        Host.Run(1);
        Assert.Equal(("0234", "0234"), (Order(list), InSight(list)));
        while (list.GetCount() > 1)
            list.RemoveItem(1, true);
        Assert.Equal(0, list.TargetIndex);
        list.RemoveAllItems(true);
        list.RemoveItem(0, true);
        Assert.Equal((0, -1, -1, -1), (list.GetCount(), list.TargetIndex, list.GetFirstActiveItemIndex(), list.GetLastActiveItemIndex()));
        Host.Step();
        list.AddItem(NewRect(100, 100, name: "new"));
        // No frame runs after the addition: the first item of an emptied list is shown and made
        // the target at once.
        Assert.Equal(("new", 0), (InSight(list), list.TargetIndex));
    }

    [Fact]
    public void A_sleeping_list_can_be_filled()
    {
        SceneObject holder = new("holder", Canvas.Transform, rect: true);
        holder.SetActive(false);
        ListView list = NewUi<ListView>(400, 400, parent: holder.Transform);
        list.AddItem(NewRect(100, 100, name: "a"));
        list.AddItem(NewRect(100, 100, name: "b"));
        // Two items don't fill the view, so going to the last one still leaves both in sight from
        // the start.
        list.GoToLast();
        holder.SetActive(true);
        Host.Step();
        Assert.Equal("ab", InSight(list));
    }
}
