/*
 * Plays a guest through the sea while chosen requests to the server fail, and compares what the
 * server has booked before and after. Run goes through the rows of Table twice, once with refused
 * and once with lost requests, and Meet handles each row: arm the fault, act, dismiss the error,
 * tidy up, compare. Three failures that need steps of their own follow in each round. The scenes
 * after the loop each set up their own lost requests and lean on one another, since the contest
 * that LoseVoteBetweenTabs leaves open is the one HurryAwayAfterVoting goes on with.
 */
namespace Pelmora.DevTools;

using Keltro.Lobby;
using Keltro.Net;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Data.Seas;
using SlotGame;
using SlotGame.Popup;

/// <summary>Each request of the aquarium is refused and is lost: nothing is gained or lost by it, and the player can go on.</summary>
sealed class AquariumMishaps(Traveller player) : SeaKeeper(player)
{
    /// <summary>
    /// Given with each fault as its number. Whatever is left of it is cleared by hand before the
    /// next step, or a later request of the same name would fail too.
    /// </summary>
    const int AllTries = 9;

    public override void Prepare(Pelmora.Server.Players.Player newcomer)
    {
        base.Prepare(newcomer);
        newcomer.Settings[InventoryPopup.KEY_HOWTO_OPEN_COUNT] = "1";
        // TakeOneOut is reached from four rows in each of the two rounds, so sea 1 needs a supply
        // of small fish to move.
        newcomer.Seas.At(1).Life.Change(Small, 12);
    }

    public override void Run()
    {
        LogInAsGuest();
        foreach (FaultKind fault in (FaultKind[])[FaultKind.Refuse, FaultKind.LoseRequest])
        {
            // The second round needs glass to wipe and fish to feed once more, so both times go
            // back to zero before the sea is entered. FailToMove has ended the first round in the
            // lobby, where GoToSea starts.
            ChangeOnServer(books => books.Seas.CleanedAt = books.Seas.FedAt = 0);
            GoToSea();
            foreach (Mishap mishap in Table())
                Meet(fault, mishap);
            FailToFindFood(fault);
            FailToClaim(fault);
            FailToMove(fault);
        }
        LoseVoteBetweenTabs();
        HurryAwayAfterVoting();
        LoseFirstVisit();
    }

    /// <summary>
    /// The order of the rows counts. WipeGlass comes first, while the glass is still waiting, and
    /// ComeBack comes last, because it leaves the glass due for FailToClaim. A row with Changes
    /// lets its deed through and fails a request beside it: with "ocean_bonus", FEED is booked and
    /// only the question after it gets no answer.
    /// </summary>
    Mishap[] Table() =>
    [
        new("ocean_bonus_claim", WipeGlass),
        new("ocean_bonus_claim", () => Press("FEED")),
        new("ocean_bonus", () => Press("FEED"), Changes: true),
        new("fish_list", () => Press("STORE")),
        new("swimmer_list", () => Press("STORE")),
        new("fish_info", () => Shop(Small, 0), IsTold: false, Then: PressStoreCross),
        new("fish_buy", () => Shop(Small, 3), Then: () =>
        {
            PressStoreCross();
            // A purchase that failed must not count as a recent one in the inventory.
            Player.Check("something was bought", false, Ocean.Inventory.HasRecentlyBought);
        }),
        new("fish_buy", BuyAndPause, IsTold: false, Then: LeaveFishAndStore),
        new("swimmer_buy", () => Shop(Swimmer, 1), Then: PressStoreCross),
        new("item_move", TakeOneOut),
        new("item_list", TakeOneOut, Changes: true),
        new("sea_mine", TakeOneOut, Changes: true),
        new("fish_list_unlock", SeeNewFishInStore, IsTold: false),
        new("item_list_unlock", SeeNewFishInStock, IsTold: false, Changes: true),
        new("sea_list", () => Press("MAP")),
        new("vote_open", () => Press("CONTEST")),
        new("vote", () => Vote(Open<SocialPopup>("CONTEST"))),
        new("vote_score", () => AskInContest("MY SCORE")),
        new("vote_capture", SubmitPicture, Then: LeaveCamera),
        new("sea_story", BuyAndLeave, Changes: true),
        new("ads_check", ComeBack, IsTold: false, Changes: true),
    ];

    /// <summary>
    /// The act must end with the named request being sent, as the wait for the fault would
    /// otherwise run out. Then brings the player back to the open sea for the next row.
    /// </summary>
    void Meet(FaultKind fault, Mishap mishap)
    {
        Doing = $"{mishap.Request}, {fault}";
        // Delegates made from the same method on the same object are equal, so this finds the row
        // that names WipeGlass itself; a lambda around it would not match.
        if (mishap.Act == WipeGlass)
            Player.Await("the sea", () => SceneObject.FindFirst<CleanBonusView>() is not null, LoadingTime);
        string before = Books();
        Server.Faults.Add(new(fault, mishap.Request, AllTries));
        // Read before the act, so that a higher count proves that this very request was hit, and
        // not one of an earlier row.
        int faultsBefore = Server.Faults.Happened;
        mishap.Act();
        Player.Await("the request", () => Server.Faults.Happened > faultsBefore, LoadingTime);
        if (mishap.IsTold)
            Dismiss();
        // Dismiss has cleared the faults already, but rows that tell the player nothing skip it.
        // Then and the checks need a server that answers.
        Server.Faults.Clear();
        mishap.Then?.Invoke();
        AwaitSea();
        if (!mishap.Changes)
            Player.Check("the books", before, Books());
        CheckSea();
    }

    /// <summary>The server isn't asked again before the player has read that it gave no answer.</summary>
    void FailToFindFood(FaultKind fault)
    {
        Doing = $"ocean_bonus before a meal, {fault}";
        FeedView view = Manager.OceanLobby.FeedView;
        Server.Faults.Add(new(fault, "ocean_bonus", AllTries));
        // Setting Check makes the view ask for "ocean_bonus" at once. The state then goes to None
        // while the error stands, and to Wait only after it is dismissed.
        view.SetState(FeedViewState.Check);
        Player.Await("an error", () => SceneObject.FindFirst<ErrorPopup>() is not null, 60);
        Player.Check("the feeding behind the error", FeedViewState.None, view.CurrentState);
        Dismiss();
        Player.Check("the feeding after the error", FeedViewState.Wait, view.CurrentState);
    }

    /// <summary>
    /// The purchase leads to the claim, and its failure sends the player to the lobby. Dismiss has
    /// cleared the fault by then, so the second visit can claim what the first could not, and no
    /// fish may be left in the catch.
    /// </summary>
    void FailToClaim(FaultKind fault)
    {
        Doing = $"sea_story_claim, {fault}";
        Server.Faults.Add(new(fault, "sea_story_claim", AllTries));
        BuyAndLeave();
        Dismiss();
        AwaitLobby();
        GoToSea();
        // The glass is due because ComeBack, the last row of the table, set CleanedAt to zero.
        WipeGlass();
        AwaitSea();
        CheckSea();
        Player.Check("the fish that waits", 0, ReadOnServer(books => books.Seas.Catch.Total));
    }

    void FailToMove(FaultKind fault)
    {
        Doing = $"sea_move, {fault}";
        string before = Books();
        Server.Faults.Add(new(fault, "sea_move", AllTries));
        Manager.ChangeSea(2);
        AwaitLobby();
        // No error is dismissed here, so the fault has to be cleared by hand.
        Server.Faults.Clear();
        Player.Check("the books", before, Books());
        Player.Check("the sea", 1, Ocean.CurrentSeaID);
    }

    /// <summary>Nobody hears that the vote was lost, and the same pair comes again.</summary>
    void LoseVoteBetweenTabs()
    {
        Doing = "a lost vote";
        GoToSea();
        AwaitSea();
        SocialPopup contest = Open<SocialPopup>("CONTEST");
        // The counter's text serves as the mark of a pair: it moves on only when a vote has
        // counted.
        string pair = contest.content.dailyCountText.Content;
        Server.Faults.Add(new(FaultKind.LoseRequest, "vote", AllTries));
        int faultsBefore = Server.Faults.Happened;
        Vote(contest);
        // Leaves the voting tab while the vote is still on its way.
        Press("RANK");
        Player.Await("the vote gets lost", () => Server.Faults.Happened > faultsBefore, LoadingTime);
        Player.Pass(2);
        Server.Faults.Clear();
        Press("VOTE");
        Player.Await("the same pair", () => contest.content.contentVote.ActiveInHierarchy && contest.content.dailyCountText.Content == pair, LoadingTime);
        // The same pair now takes a vote that counts. The contest stays open for
        // HurryAwayAfterVoting.
        VoteOnPair(contest);
    }

    void VoteOnPair(SocialPopup contest)
    {
        string pair = contest.content.dailyCountText.Content;
        Vote(contest);
        Player.Await("the next pair", () => contest.content.dailyCountText.Content != pair, Patience);
    }

    /// <summary>The last vote is paid.</summary>
    void HurryAwayAfterVoting()
    {
        Doing = "the coins for voting";
        SocialPopup contest = AwaitPopup<SocialPopup>();
        // From "3 / 5" one more vote leads to "4 / 5", where the last pair shows, and the fifth
        // vote is the one to hurry away from. The loop compares the exact text, so it must start
        // at or below three.
        while (contest.content.dailyCountText.Content != "3 / 5")
            VoteOnPair(contest);

        // The last pair's picture is late, and nothing that is paid is on its way.
        NetworkSystem.HTTPRequester.VoteOpen(day => DownloadSystem.Instance.RemoveCachedSprite(day.data![^1].sea_url!, false));
        // Gives the answer time to arrive and its callback time to drop the cached picture before
        // the next vote.
        Player.Pass(1);
        Vote(contest);
        Player.Pass(2);
        Press("RANK");
        // The picture that comes late must not bring the voting tab back over the ranking.
        Player.Check("the ranking shows", true, contest.content.contentRank.ActiveInHierarchy);
        LeaveCamera();
        Open<SocialPopup>("CONTEST");
        Player.Await("the last pair", () => contest.content.dailyCountText.Content == "4 / 5", LoadingTime);
        HurryAwayAfter(contest.content.left.button, () =>
        {
            BackButtonSystem.Instance.Back();
            contest.content.OpenRank();
            contest.Close();
        });
        CheckWallet();
    }

    /// <summary>The server never hears that the player was in the second sea, and still the way back to the first is open.</summary>
    void LoseFirstVisit()
    {
        Doing = "a first visit that the server never hears of";
        // LeaveCamera waits for a SocialPopup, so this relies on the contest still being open.
        LeaveCamera();
        GoToLobby();
        ChangeOnServer(books =>
        {
            // Points equal to the last entry of sea 1's table end its story, so that entering the
            // sea carries the player on to sea 2.
            books.Seas.At(1).StoryPoints = SeaStoryTable.PointsOf(1)[^1];
            books.Seas.Catch.Change(Small, 1);
        });
        // The loss has to last for the whole visit, so the number is ten times the usual one, 90.
        Server.Faults.Add(new(FaultKind.LoseRequest, "user_set", 10 * AllTries));
        GoToSea();
        AwaitSea(isThere: () => Ocean is { CurrentSeaID: 2, CurrentSeaStory.Point: > 0 });
        AwaitSea();
        StartAgain();
        // Cleared only after the restart; any sooner, a "user_set" from the visit could still
        // reach the server.
        Server.Faults.Clear();
        AwaitLobby();
        GoToSea();
        AwaitSea();
        Press(ChooseSea(Open<StoryMapPopup>("MAP"), 1));
        Player.Await("the first sea", () => Ocean.CurrentSeaID == 1, Patience);
        AwaitSea();
        Player.Check("the sea", 1, Ocean.CurrentSeaID);
    }

    /// <summary>
    /// Joins everything a failed request might touch into one text, so that a single comparison
    /// covers it. With 500 coins, 20 pearls, 3 tickets, 4 in stock and no catch, " 500 20 3 4 0"
    /// follows the fish of sea 1.
    /// </summary>
    string Books() => FishOnServer(1) + ReadOnServer(books => $" {books.Coins} {books.Pearls} {books.Tickets} {books.Seas.Stock.Total} {books.Seas.Catch.Total}");

    void Dismiss()
    {
        PopupBehaviour? error = null;
        Player.Await("an error", () => (error = SceneObject.FindAll<PopupBehaviour>().Find(popup => popup is ErrorPopup or WarningPopup)) is not null, 60);
        // The faults go before the button is pressed, so that whatever the press asks of the
        // server is answered.
        Server.Faults.Clear();
        Player.Pass(0.6);
        Press(error!.GetComponentsInChildren<Button>()[^1]);
        Player.Pass(0.6);
    }

    /// <summary>
    /// Leaves the fish but not the store, so callers press the cross once more. A count of 0 serves
    /// the "fish_info" row, which only needs the fish to be opened.
    /// </summary>
    void Shop(int id, int count)
    {
        Open<FishStorePopup>("STORE");
        Press(id == Swimmer ? "UNIQUE SWIMMERS" : "FISH");
        OpenFish(id);
        Buy(count);
        PressStoreCross();
    }

    void BuyAndLeave()
    {
        Shop(Small, 1);
        PressStoreCross();
    }

    void BuyAndPause()
    {
        FishStorePopup store = Open<FishStorePopup>("STORE");
        Press("FISH");
        OpenFish(Small);
        Buy(2);
        // Buying alone sends nothing yet. The pause message is sent by hand to make the store send
        // the purchase while the fish is still open, which is why LeaveFishAndStore needs two
        // crosses where other rows need one.
        store.SceneObject.Send("OnApplicationPause", true);
        CheckWallet();
    }

    void LeaveFishAndStore()
    {
        PressStoreCross();
        PressStoreCross();
    }

    void TakeOneOut()
    {
        InventoryPopup inventory = Open<InventoryPopup>("MY FISH");
        Move(inventory.seaInventory, SeaItemType.f, Small);
        Press(inventory.GetComponentsInChildren<Button>().First(button => button.Name == "close"));
    }

    void SeeNewFishInStore()
    {
        ChangeOnServer(books => books.Seas.BooksSeenAt = 1);
        Open<FishStorePopup>("STORE");
        PressStoreCross();
    }

    void SeeNewFishInStock()
    {
        // The fish must be in the stock and also marked as new. This alters the books after Meet
        // has read them, which is one reason why the row is marked with Changes.
        ChangeOnServer(books =>
        {
            books.Seas.Stock.Change(Small + 1, 1);
            books.Seas.NewInStock.Add(Small + 1);
        });
        TakeOneOut();
    }

    void ComeBack()
    {
        GoToLobby();
        GoToSea();
        // The glass still waits on this return, because the claim in the table's first row was
        // never booked.
        WipeGlass();
        AwaitSea();
        ChangeOnServer(books => books.Seas.CleanedAt = 0);
    }

    void AskInContest(string tab)
    {
        Open<SocialPopup>("CONTEST");
        Press(tab);
    }

    void SubmitPicture()
    {
        TakePicture(Open<SocialPopup>("CONTEST"));
        Press("NO TITLE");
    }

    void LeaveCamera()
    {
        // The contest takes two presses to leave: its own close button, then the cross of the
        // popup.
        Press(AwaitPopup<SocialPopup>().closeButton.GetComponent<Button>()!);
        PressCross<SocialPopup>();
    }

    /// <param name="Changes">Whether the deed itself succeeds, and only the news after it fail.</param>
    sealed record Mishap(string Request, Action Act, bool IsTold = true, bool Changes = false, Action? Then = null);
}
