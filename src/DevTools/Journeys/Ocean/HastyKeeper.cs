/*
 * Presses a second button right after FEED or REPLAY and checks that the client still agrees with
 * the server afterwards. Run is one chain on the same books: each step starts in the lobby and
 * leads back there, except the last, and the fish taken out by one step are missing in the next.
 * Changes to the books are made in the lobby, so that the next visit to the sea starts with them.
 */
namespace Pelmora.DevTools;

using Keltro.Lobby;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server.Data.Seas;

/// <summary>A keeper who opens the next window before the sea has answered the press before.</summary>
sealed class HastyKeeper(Traveller player) : SeaKeeper(player)
{
    const double SeaChange = 8;

    static FeedViewState Meal => Manager.OceanLobby.FeedView.CurrentState;

    public override void Prepare(Pelmora.Server.Players.Player newcomer)
    {
        base.Prepare(newcomer);
        newcomer.Settings[InventoryPopup.KEY_HOWTO_OPEN_COUNT] = "1";
        // Run goes straight to the feeding and has no step that wipes the glass.
        newcomer.Seas.CleanedAt = Now.ToUnixTimeSeconds();
        // Run takes out both small fish and then the one swimmer, so none of these is left when it
        // waits for the call for fish.
        newcomer.Seas.At(1).Life.Change(Small, 2);
        newcomer.Seas.At(1).Life.Change(Swimmer, 1);
    }

    public override void Run()
    {
        LogInAsGuest();
        FeedAndShop();
        FeedAndTakeOut(SeaItemType.f, Small, 2);
        Player.Await("the meal without small fish", () => Meal == FeedViewState.Wait, 60);
        LeaveFedSea();
        FeedAndTakeOut(SeaItemType.s, Swimmer, 1);
        Player.Await("the call for fish", () => Manager.OceanLobby.FeedView.feedNotiNeedFishAnim.IsActiveAndEnabled, Patience);
        LeaveFedSea();
        TakeOutWhileClosing();
        ReplayAndMove();
    }

    void PressAtOnce(string first, string second)
    {
        GoToSea();
        // With isThere the wait ends at the first free moment, without the second of calm that
        // AwaitSea otherwise asks for.
        AwaitSea(isThere: () => IsFree);
        Player.Press(first, Patience);
        Player.Press(second, Patience);
    }

    void FeedAndShop()
    {
        PressAtOnce("FEED", "STORE");
        AwaitPopup<FishStorePopup>();
        Player.Pass(5);
        Player.Check("the meal behind the store", FeedViewState.Ready, Meal);
        PressStoreCross();
        Player.Await("the meal", () => Meal == FeedViewState.Wait, 60);
        LeaveFedSea();
    }

    void FeedAndTakeOut(SeaItemType type, int id, int count)
    {
        // An earlier step has already fed this sea, so its time of feeding is reset before FEED is
        // pressed again.
        ChangeOnServer(books => books.Seas.FedAt = 0);
        PressAtOnce("FEED", "MY FISH");
        InventoryPopup inventory = AwaitPopup<InventoryPopup>();
        Player.Pass(1);
        for (int i = 0; i < count; i++)
            Move(inventory.seaInventory, type, id);
        PressCross<InventoryPopup>();
    }

    /// <summary>The stock's last request leaves touches free.</summary>
    void TakeOutWhileClosing()
    {
        ChangeOnServer(books =>
        {
            // The fish is both in stock and marked as new: without the mark the wait for an empty
            // list of new fish could end at once, before any request.
            books.Seas.Stock.Change(Small + 1, 1);
            books.Seas.NewInStock.Add(Small + 1);
        });
        GoToSea();
        AwaitSea();
        InventoryPopup inventory = Open<InventoryPopup>("MY FISH");
        inventory.Close();
        Player.Await("the last request", () => MyInfo.Alarms.InventoryNewFishes.Count == 0, Patience);
        // The click is called on the popup kept from before Close, since no finger has to find the
        // icon.
        inventory.myInventory.Find(SeaItemType.f, Small + 1)!.OnIconClick();
        Player.Await("the sea", () => IsFree, Patience);
        // This counts kinds, not fish: 1 means that the sea has an entry for fish 2.
        Player.Check("the fish", 1, ReadOnServer(books => books.Seas.At(1).Life.Count(kind => kind.Key == Small + 1)));
        LeaveFedSea();
    }

    void LeaveFedSea()
    {
        AwaitSea();
        CheckSea();
        GoToLobby();
    }

    void ReplayAndMove()
    {
        ChangeOnServer(books => books.Seas.At(1).StoryPoints = SeaStoryTable.PointsOf(1)[^1]);
        GoToSea();
        AwaitSea();
        // If the finished story brings up the map, AwaitSea answers it with the next sea, so the
        // way back to the first is made explicit before the replay.
        MoveTo(1);
        AwaitSea();
        GoToLobby();
        PressAtOnce("REPLAY", "MAP");
        Press(ChooseSea(AwaitPopup<StoryMapPopup>(), 2));
        Player.Await("the second sea", () => Ocean.CurrentSeaID == 2, SeaChange);
        AwaitSea();
        CheckSea();
    }

    void MoveTo(int sea)
    {
        Press(ChooseSea(Open<StoryMapPopup>("MAP"), sea));
        Player.Await($"sea {sea}", () => Ocean.CurrentSeaID == sea, Patience);
    }
}
