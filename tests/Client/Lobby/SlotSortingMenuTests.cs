/*
 * Opens the lobby's sorting menu against scripted replies and checks which order is marked, which
 * is stored, what is requested and which of the menu's objects stay active. The tests start with
 * OpenMenu, which fills the shared `menu` field and then empties the log of requests, so that
 * Requests.Asked holds only what came after it. How long Host.Run lets time pass decides whether a
 * check falls into the closing of the menu or after it.
 */
namespace Pelmora.Tests;

using Keltro.Lobby;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.User;
using Pelmora.Engine;

/// <summary>Choosing by what the lobby's cards are sorted.</summary>
public class SlotSortingMenuTests : LobbyTest
{
    SlotSortingMenu menu = null!;

    void OpenMenu()
    {
        Server.Replies[nameof(IGameRequests.SlotList)] = new SlotListResponse { data = new SlotListData { list = [Slot("5"), Slot("6")] } };
        Open();
        Host.Run(0.5);
        menu = Lobby.GameLobby.SortingMenu;
        menu.Toggle();
        Host.Run(0.5);
        Requests.Asked.Clear();
    }

    /// <summary>The entry that the menu marks.</summary>
    string Marked => Assert.Single(menu.items, item => item.onObject.SceneObject.ActiveSelf && item.selector.SceneObject.ActiveSelf).sort;

    string FirstCard => Cards.listView.GetActiveItem(0) is { } item ? Cards.GetItemContainer(item).SlotCard.ID : "";

    [Fact]
    public void The_list_follows_the_choice_and_the_menu_closes()
    {
        OpenMenu();
        Assert.Equal("default", Marked);
        menu.OnItemClickHandler("latest");
        Host.Run(0.1);
        Assert.Equal(("latest", "latest", "5", false), (Marked, MyInfo.SlotGame.LatestSort, FirstCard, menu.IsOpened));
        Assert.Single(Requests.Asked, nameof(IGameRequests.SlotList));
        // Now 0.4 seconds after the choice: IsOpened turned false long before the widget is
        // hidden, which is checked at 0.7 seconds.
        Host.Run(0.3);
        Assert.True(menu.menuWidget.SceneObject.ActiveSelf);
        Host.Run(0.3);
        Assert.False(menu.menuWidget.SceneObject.ActiveSelf || menu.closeButton.ActiveSelf || menu.graphicsRaycaster!.Enabled);
    }

    [Fact]
    public void After_a_refusal_the_old_order_stays_marked_and_the_new_one_can_be_tried_again()
    {
        OpenMenu();
        Requests.Refused.Add(nameof(IGameRequests.SlotList));
        menu.OnItemClickHandler("latest");
        Host.Run(1);
        // The scripted reply lists only 5 and 6, so finding card 1012 proves that the earlier list
        // outlived the refusal.
        Assert.Equal(("default", "1012"), (MyInfo.SlotGame.LatestSort, Cards.GetSlotCard("1012")?.ID));
        Requests.Refused.Clear();
        menu.Open();
        Assert.Equal("default", Marked);
        menu.OnItemClickHandler("latest");
        Host.Run(1);
        Assert.Equal("latest", MyInfo.SlotGame.LatestSort);
    }

    [Fact]
    public void The_menu_keeps_its_place_when_the_window_changes()
    {
        OpenMenu();
        RectTransform widget = (RectTransform)menu.menuWidget;
        float place = widget.AnchoredPosition.X;
        menu.Toggle();
        Host.Run(1);
        // The size changes while the menu is closed, so the place must be worked out anew on
        // opening.
        Host.SetScreenSize(1500, 720);
        Host.Run(0.5);
        menu.Toggle();
        Host.Run(1);
        Assert.Equal(place, widget.AnchoredPosition.X, 0.5f);
    }

    [Theory]
    [InlineData("the order is in use already")]
    [InlineData("the menu is closed")]
    [InlineData("another choice is on its way")]
    public void A_choice_is_passed_over_when(string reason)
    {
        OpenMenu();
        if (reason == "the menu is closed")
            menu.Close();
        if (reason == "another choice is on its way")
            menu.loadingPanel.SetActive(true);
        menu.OnItemClickHandler(reason == "the order is in use already" ? "default" : "latest");
        Host.Run(1);
        Assert.DoesNotContain(nameof(IGameRequests.SlotList), Requests.Asked);
    }

    [Fact]
    public void Opened_again_while_it_closes_the_menu_stays()
    {
        OpenMenu();
        menu.Toggle();
        // Shorter than the closing takes, so the second toggle meets a menu that is still visible;
        // the full second afterwards would let a leftover closing hide it.
        Host.Run(0.1);
        menu.Toggle();
        Host.Run(1);
        Assert.True(menu.IsOpened && menu.menuWidget.SceneObject.ActiveSelf && menu.closeButton.ActiveSelf);
    }
}
