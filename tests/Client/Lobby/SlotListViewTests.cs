/*
 * Checks the lobby's list of cards: order and divider, opening a slot, the cards' entrance and
 * exit, and moving through the list by wheel, arrows and finger. List sets up the slots of an
 * order; the lobby then builds its cards when opened, or a test hands them over through Cards.Set.
 * Order is read by building the items one by one through the list's own callbacks, and movement by
 * real input or calls followed by time to settle. Positions are compared with ones measured
 * earlier in the same test wherever the layout decides them.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.Lobby;
using Keltro.Scene;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Which cards the lobby shows in which order, and what a press on them does.</summary>
public class SlotListViewTests : LobbyTest
{
    /// <summary>A bar stands for the divider.</summary>
    string Items()
    {
        // Walks through all items, not just those in sight, by doing for each what the list does:
        // create, enable, read, disable, destroy. Each item is gone before the next is made, so
        // none of them stays in the scene.
        List<string> found = [];
        for (int i = 0; i < Cards.GetItemsCount(); i++)
        {
            RectTransform item = Cards.CreateItem();
            item.SceneObject.SetActive(true);
            Cards.OnItemEnable(i, item);
            SlotItemContainer container = Cards.GetItemContainer(item);
            found.Add(container.slotDivider.SceneObject.ActiveSelf ? "|" : container.SlotCard.ID);
            Cards.OnItemDisable(i, item);
            item.SceneObject.DestroyNow();
        }
        return string.Join(' ', found);
    }

    /// <summary>
    /// In the orders default, video and classic the bar closes the special group: "1:featured",
    /// "2:new", "3", "4" gives "1 2 | 3 4". It stays when a group is empty, leading before "3 4",
    /// trailing after "1 2", or alone with no slots. The orders popular, latest and recent have no
    /// bar, even with special slots among them.
    /// </summary>
    [Theory]
    [InlineData("default", "1 2 | 3 4", "1:featured", "2:new", "3", "4")]
    [InlineData("video", "1 2 | 3 4", "1:christmas", "2:new", "3", "4")]
    [InlineData("classic", "1 | 3", "1:new", "3")]
    [InlineData("default", "| 3 4", "3", "4")]
    [InlineData("default", "1 2 |", "1:new", "2:new")]
    [InlineData("default", "|")]
    [InlineData("popular", "3 1 2", "3", "1:featured", "2:new")]
    [InlineData("latest", "1 3", "1:new", "3")]
    [InlineData("recent", "3", "3")]
    public void Special_slots_are_divided_from_the_others_where_they_come_first(string order, string items, params string[] slots)
    {
        Open();
        List(order, slots);
        Cards.Set(MyInfo.SlotGame.GetSlotDatas(order), false);
        Assert.Equal(items, Items());
    }

    /// <summary>A slot that isn't released has no card, and doesn't move the divider.</summary>
    [Fact]
    public void Hidden_slots_have_no_place()
    {
        Open();
        List("default", "1:new", "2:new", "3");
        // With slot 1 hidden, the bar follows one card. Counting the hidden one would put it after
        // slot 3.
        MyInfo.SlotGame.SlotPresetList!.Find(1)!.show = false;
        Cards.Set(MyInfo.SlotGame.GetSlotDatas("default"), false);
        Assert.Equal("2 | 3", Items());
    }

    /// <summary>
    /// The slot being taught, 6, moves to the front of the ordinary ones: from last place it comes
    /// right behind the bar, before 3. Among the special slots, or when already first, it keeps its
    /// place.
    /// </summary>
    [Theory]
    [InlineData("1 2 | 6 3 4 5", "1:new", "2:new", "3", "4", "5", "6")]
    [InlineData("1 6 | 3 4", "1:new", "6:new", "3", "4")]
    [InlineData("| 6 3", "6", "3")]
    public void Newcomers_find_the_slot_they_are_taught_on_first(string items, params string[] slots)
    {
        Open();
        // The tutorial has to be set before Cards.Set, which works out the order.
        MyInfo.Tutorial.tutorialSlotID = "6";
        MyInfo.Tutorial.SetTutorial(TutorialChapter.PlaySlot, false);
        List("default", slots);
        Cards.Set(MyInfo.SlotGame.GetSlotDatas("default"), false);
        Assert.Equal(items, Items());
    }

    /// <summary>Marked slots are stored under a name of their own, and must open all the same.</summary>
    [Theory]
    [InlineData("1012")]
    [InlineData("1012:new")]
    [InlineData("1012:featured")]
    [InlineData("1012:christmas")]
    public void Every_slot_opens_with_its_poster(string slot)
    {
        List("default", slot, "1014");
        Open();
        // Found by the plain id, whatever mark the slot carries.
        SlotCard card = Cards.GetSlotCard("1012")!;
        Assert.Equal(slot.EndsWith("christmas"), card.CurrentSkin != card.defaultSkin);
        card.CurrentSkin!.OnPointerClick(new PointerEvent());
        // The result isn't checked here, since the next line compares the active scene anyway and
        // shows more when it fails.
        Host.RunUntil(() => SceneSystem.ActiveScene != SceneSystem.LobbyScene, 5);
        Assert.Equal((SceneSystem.LoadingScene, "1012", ""), (SceneSystem.ActiveScene, MyInfo.SlotGame.currentSlotID, Story.Take()));
        // The loading scene shows a single skin, that of the chosen slot, with its poster and
        // closed to further presses.
        SlotCardSkin poster = Assert.Single(SceneObject.FindAll<SlotCardSkin>(), skin => skin.SceneObject.ActiveInHierarchy);
        Assert.Equal(("1012", false, true), (poster.ID, poster.Interactable, poster.CurrentPoster.Exists()));
    }

    [Fact]
    public void A_slot_that_is_gone_leads_back_to_the_intro()
    {
        Open();
        // No slot 7 was set up, so the attempt ends in an error that names the id, and the lobby
        // stays closed to input.
        Lobby.PlayGame("7");
        Assert.True(Host.RunUntil(() => TopPopup is not null, 5));
        Assert.Equal(("ErrorPopup", "Invalid slot.(7)"), (Story.Take(), ((Keltro.Popup.ErrorPopup)TopPopup!).messageText.Content));
        Assert.False(Lobby.Interactable);
    }

    [Fact]
    public void A_locked_slot_stays_closed_unless_it_is_being_taught()
    {
        List("default", "1012:normal:99");
        Open();
        SlotCard card = Cards.GetSlotCard("1012")!;
        card.CurrentSkin!.OnPointerClick(new PointerEvent());
        // Still in Execute: the press on the locked card was ignored.
        Assert.Equal(LobbyManager.State.Execute, Lobby.CurrentState);

        MyInfo.Tutorial.tutorialSlotID = "1012";
        // The same card opens once the tutorial for this very slot is running, though its lock
        // hasn't changed.
        TutorialSystem.Instance.Play(TutorialChapter.PlaySlot, null);
        card.CurrentSkin.OnPointerClick(new PointerEvent());
        Assert.Equal(LobbyManager.State.PlayGame, Lobby.CurrentState);
    }

    [Fact]
    public void Cards_come_in_one_after_another()
    {
        List("popular", "1", "2", "3", "4", "5");
        Open();
        float[] homes = Places();
        bool isDone = false;
        Cards.Show(true, () => isDone = true);
        Assert.False(Cards.GetInteraction());
        // A card takes 0.9 seconds and starts 0.15 after the one before it, so five cards need 0.9
        // + 4 × 0.15 = 1.5 seconds. The checks fall 0.05 before and after the end.
        float length = 0.9f + 0.15f * (homes.Length - 1);
        Host.Run(length - 0.05);
        Assert.False(isDone);
        Host.Run(0.1);
        Assert.Equal((true, true), (isDone, Cards.GetInteraction()));
        Assert.Equal(homes, Places());

        // Sorted, so that the comparison doesn't depend on the order in which the cards are found.
        static float[] Places() => [.. SceneObject.FindAll<SlotCard>().Select(card => card.CachedRect.Position.X).Order()];
    }

    /// <summary>Called back on their way, the cards move as from rest, and nobody can press them meanwhile.</summary>
    [Fact]
    public void Cards_can_turn_back()
    {
        List("popular", "1", "2", "3", "4", "5");
        Open();
        float home = First();
        Cards.Show(true, () => Story.Add("shown"));
        Host.Run(0.3);
        // Called 0.3 seconds into the entrance. The callback of Show runs all the same, so whoever
        // waits for it isn't left hanging, and that of Hide follows when the cards are gone.
        Cards.Hide(true, () => Story.Add("hidden"));
        Host.Run(0.3);
        Assert.Equal(("shown", false, false), (Story.Take(), Cards.GetInteraction(), Cards.listView.Enabled));
        Host.Run(2);
        // Back at their old places although hidden: a turn halfway must not leave the cards
        // shifted for the next entrance.
        Assert.Equal(("hidden", true, false, home), (Story.Take(), Cards.GetInteraction(), Cards.IsShow(), First()));

        // Now the other way round, starting from cards shown without animation. The story must
        // read "hidden shown", both callbacks in the order of their calls.
        Cards.Show(false);
        Cards.Hide(true, () => Story.Add("hidden"));
        Host.Run(0.3);
        Cards.Show(true, () => Story.Add("shown"));
        Host.Run(2);
        Assert.Equal(("hidden shown", true, true, home), (Story.Take(), Cards.GetInteraction(), Cards.IsShow(), First()));

        static float First() => SceneObject.FindAll<SlotCard>(true).Select(card => card.CachedRect.LocalPosition.X).Min();
    }

    [Fact]
    public void The_wheel_scrolls_the_cards_both_ways()
    {
        List("popular", [.. Enumerable.Range(1, 20).Select(id => $"{id}")]);
        Open();
        Host.Run(0.5);
        // Of twenty cards just a handful have items at a time, those near the visible part.
        Assert.InRange(Cards.listView.GetActiveCount(), 5, 7);
        // The wheel acts on what lies under the pointer, so the mouse goes to the middle of the
        // screen first.
        Host.Input.MoveMouse(new(Screen.Width / 2f, Screen.Height / 2f));
        Host.Input.TurnWheel(-4);
        Host.Run(3);
        Assert.InRange(Cards.listView.GetFirstActiveItemIndex(), 2, 6);
        // Turns back further than it went forward, and the list must stop at the first card.
        Host.Input.TurnWheel(6);
        Host.Run(3);
        Assert.Equal(0, Cards.listView.GetFirstActiveItemIndex());
    }

    [Fact]
    public void The_arrows_lead_past_every_card_both_ways()
    {
        List("popular", [.. Enumerable.Range(1, 20).Select(id => $"{id}")]);
        Open();
        Host.Run(0.5);
        ListViewControlPanel arrows = SceneObject.FindFirst<ListViewControlPanel>()!;
        // Select runs lazily, so each turn is made, given a second and read before the next one.
        // The arrows move by four cards: up to 12 and back to 0.
        Assert.Equal([4, 8, 12, 8, 4, 0], ((Action[])[arrows.GoToNext, arrows.GoToNext, arrows.GoToNext, arrows.GoToPrev, arrows.GoToPrev, arrows.GoToPrev]).Select(turn =>
        {
            turn();
            Host.Run(1);
            return Cards.listView.TargetIndex;
        }));
        // A step of four passes over no card only if four fit, so the right edge of the fourth
        // must lie within the visible width.
        float right = Cards.GetSlotCard("4")!.CachedRect.LocalPosition.X + Cards.GetSlotCard("4")!.CachedRect.Rect.XMax;
        Assert.True(right <= Cards.listView.Content.Rect.XMax, "the fourth card isn't all in sight");
    }

    /// <summary>The button for sorting comes meanwhile, and must not take the arrow's place.</summary>
    [Fact]
    public void Whoever_presses_the_way_back_again_and_again_gets_back()
    {
        List(MySlotGame.DEFAULT_ORDER, [.. Enumerable.Range(1, 20).Select(id => $"{id}")]);
        Open();
        Host.Run(1.5);
        ListViewControlPanel arrows = SceneObject.FindFirst<ListViewControlPanel>()!;
        for (int i = 0; i < 3; i++)
        {
            arrows.GoToNext();
            Host.Run(1);
        }
        Button back = arrows.buttonInfoList.Single(info => info.behaviour == ButtonBehaviour.Prev).button!;
        // The screen position is taken once, before the first press back. If the sort button moved
        // the arrow or covered this spot, later presses would miss and the index would stop
        // falling.
        System.Numerics.Vector3 seen = back.SceneObject.GetComponentInParent<Canvas>()!.camera!.WorldToScreen(back.Transform.Position);
        System.Numerics.Vector2 place = new(seen.X, seen.Y);
        List<int> reached = [];
        for (int i = 0; i < 3; i++)
        {
            // Down for one step and up at the same place, which makes a press and not a swipe.
            Host.Input.SetFinger(1, true, place);
            Host.Step();
            Host.Input.SetFinger(1, false, place);
            Host.Run(1);
            reached.Add(Cards.listView.TargetIndex);
        }
        // Starts from 12, where three steps forward have led.
        Assert.Equal([8, 4, 0], reached);
    }

    /// <summary>The button for sorting comes when the player turns back, and leaves the way free when he goes on.</summary>
    [Fact]
    public void The_sort_button_follows_the_list()
    {
        List(MySlotGame.DEFAULT_ORDER, [.. Enumerable.Range(1, 20).Select(id => $"{id}")]);
        Open();
        Host.Run(0.5);
        float home = Place();
        Swipe(-300);
        Host.Run(1);
        // Exact, without tolerance: going on from the beginning must not move the button at all.
        Assert.Equal(home, Place());
        Swipe(200);
        Host.Run(1);
        float shown = Place();
        // Turning back brings the button 100 units out, and the swipes that follow hide it and
        // bring it to the same place again.
        Assert.Equal(home + 100, shown, 0.01);
        Swipe(-300);
        Host.Run(1);
        Assert.Equal(home, Place(), 0.01);
        Swipe(300);
        Host.Run(1);
        Assert.Equal(shown, Place(), 0.01);

        // The open menu pushes the button to its own distance, and closing it returns the button
        // to where the list had it, not to its hidden place.
        Lobby.GameLobby.SortingMenu.Toggle();
        Host.Run(0.4);
        Assert.Equal(Lobby.GameLobby.SortingMenu.menuWidgetMoveDistance, Place(), 0.01);
        Lobby.GameLobby.SortingMenu.Toggle();
        Host.Run(0.4);
        Assert.Equal(shown, Place(), 0.01);

        static float Place() => Cards.sortButtonTransform.AnchoredPosition.X;
    }

    [Theory]
    [InlineData(SlotSortingMenu.SlotSortingType_Default, false)]
    [InlineData(SlotSortingMenu.SlotSortingType_Recent, true)]
    public void In_another_order_the_button_for_sorting_shows_from_the_beginning(string order, bool isShown)
    {
        List(order, "1012", "1014", "1020");
        Open();
        // Nobody touches the list here; in the recent order the button comes out by itself, in the
        // default order it stays away.
        Host.Run(1.5);
        Assert.Equal(isShown, Cards.sortButtonTransform.AnchoredPosition.X > 0);
    }

    /// <summary>
    /// Moves in ten equal parts with a step before each, so the list sees a drag and not a jump:
    /// for -300 the finger goes from 640 to 610, 580 and on to 340. A negative way moves on through
    /// the list, a positive one back.
    /// </summary>
    void Swipe(float way)
    {
        System.Numerics.Vector2 start = new(640, 360);
        Host.Input.SetFinger(1, true, start);
        for (int i = 1; i <= 10; i++)
        {
            Host.Step();
            Host.Input.MoveFinger(1, start + new System.Numerics.Vector2(way * i / 10, 0));
        }
        // Gives the last move a step of its own before the finger lifts at the same point.
        Host.Step();
        Host.Input.SetFinger(1, false, start + new System.Numerics.Vector2(way, 0));
        Host.Step();
    }
}
