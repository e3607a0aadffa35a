/*
 * Builds a paged list of three pay table pages with its title text and page dots, then moves
 * through it by tapping a dot and by dragging. The local Shown puts the title and the state of the
 * dots into one string, so a single comparison checks that both changed together.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>The pages of a pay table with their dots.</summary>
public class PaytableListTests : InterfaceTest
{
    [Fact]
    public void DotsAndTitleFollowThePages()
    {
        RectTransform holder = NewRect(600, 400);
        // The holder stays inactive while the fields are assigned, so the list becomes active with
        // its references in place.
        holder.SceneObject.SetActive(false);
        PaytableList pages = NewUi<PaytableList>(600, 400, parent: holder);
        pages.listView = NewUi<ListView>(600, 400, parent: pages.Transform);
        pages.listView.movement = BaseListView.Movement.Page;
        pages.titleText = NewUi<Text>(300, 40, parent: pages.Transform);
        pages.pageIndicatorRoot = NewRect(300, 20, 0, -250, pages.Transform);
        pages.pageIndicatorReference = NewUi<VisibleToggle>(20, 20, parent: pages.Transform);
        pages.pageIndicatorReference.onTarget = new SceneObject("on", pages.pageIndicatorReference.Transform, rect: true);
        pages.pageIndicatorReference.SceneObject.AddComponent<Button>();
        pages.pageIndicatorReference.SceneObject.SetActive(false);
        holder.SceneObject.SetActive(true);
        foreach (string title in (string[])["Wild", "Free spins", "Lines"])
            pages.Add(title, NewRect(600, 400));
        Assert.Equal("Wild x--", Shown());

        // Taps the third dot. Title and dots have followed after 0.3 seconds, and the list itself
        // is asked for its active item 0.35 seconds later.
        pages.pageIndicatorRoot.Children[2].SceneObject.GetComponent<Button>()!.clicked.Invoke();
        Host.Run(0.3);
        Assert.Equal("Lines --x", Shown());
        Host.Run(0.35);
        Assert.True(pages.listView.IsItemActive(2));

        // The finger travels 350 to the right on a page 600 wide, which leads one page back, from
        // the third to the second.
        Press(-200);
        Drag(0);
        Drag(150);
        Release(150);
        Host.Run(1);
        Assert.Equal("Free spins -x-", Shown());

        string Shown() => $"{pages.titleText.Content} {string.Concat(pages.pageIndicatorRoot.Children.Select(dot => dot.SceneObject.GetComponent<VisibleToggle>()!.onTarget!.ActiveSelf ? 'x' : '-'))}";
    }
}
