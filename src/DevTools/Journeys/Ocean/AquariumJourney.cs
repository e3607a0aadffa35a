/*
 * Plays the aquarium from its unlocking at a machine to the second sea and back, as one continuous
 * story on one account. The steps in Run build on each other: the fish bought first are the ones
 * moved, fed and counted later, and TellStory needs them to fill the first sea. FishOnServer and
 * CheckSea compare the water with the server's books after changes. Where chance or long play
 * would be needed, levels, catches and meal times are written into the books instead.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Keltro;
using Keltro.Lobby;
using Keltro.Lobby.NPC;
using Keltro.Ocean;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Keltro.Util;
using Nibo;
using Pelmora.Engine;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Data.Seas;
using SlotGame.Popup;

/// <summary>All that there is to do in the aquarium, from the empty first sea to the second, and back to a machine.</summary>
sealed class AquariumJourney(Traveller player) : SeaKeeper(player)
{
    const int FreeFish = 18, Slot = 1008;

    /// <summary>
    /// Types of popups that LookOnce has already had a picture of.
    /// </summary>
    readonly HashSet<Type> shown = [];

    public override void Prepare(Pelmora.Server.Players.Player newcomer)
    {
        base.Prepare(newcomer);
        // One level below the first sea, so that the next level reached in Unlock brings the
        // invitation.
        newcomer.Level = SeaTable.At(1).Level - 1;
    }

    public override void Run()
    {
        LogInAsGuest();
        Unlock();
        WipeGlass();
        Player.Look("clean", 1);
        AwaitSea();
        Press("FEED");
        Player.Look("nobody-to-feed", 0.6);
        BuyFirstFish();
        MoveFish();
        Feed();
        CallSchool();
        Chat();
        EnterContest();
        TellStory();
        ReturnToFirstSea();
        VisitMachine();
        Restart();
        WinAfterTheStory();
    }

    void Unlock()
    {
        Enter(Slot);
        // One point of experience short, so a single spin is enough to reach the sea's level.
        ChangeOnServer(books => books.Experience = books.LevelBegan + LevelTable.At(books.Level).Experience - 1);
        PressSpin(0);
        // The invitation can't come before the spin and its level celebration are over, hence the
        // long limit.
        AwaitAsPlayer("the invitation", () => SceneObject.FindFirst<UnlockSeaPopup>() is not null, LongestSpin);
        Player.Look("invitation", 1);
        ChangeOnServer(books =>
        {
            books.Level = Level;
            // The sea begins empty, whatever the level has brought.
            books.Seas.Catch.Clear();
        });
        Press("CHECK IT OUT");
    }

    /// <summary>
    /// Handed to AwaitSea, which reports popups on the way. Add returns false for a type that is
    /// already in the set, so a popup that comes back is passed without a second picture.
    /// </summary>
    void LookOnce(PopupBehaviour popup)
    {
        if (shown.Add(popup.GetType()))
            Player.Look(popup.Name, popup is StoryMapPopup ? 2 : 1.2);
    }

    /// <summary>
    /// Buys the free fish, three ordinary kinds and a swimmer, then follows what the purchases set
    /// off: a story bonus, a mission and the guide's hint.
    /// </summary>
    void BuyFirstFish()
    {
        Open<FishStorePopup>("STORE");
        Player.Look("store");
        OpenFish(FreeFish);
        // Two are asked for, but the free fish comes once: the check further down expects 18x1.
        // The swimmer ends up as 101x1 in the same way.
        Buy(2);
        Player.Look("free-fish", 0.5);
        PressStoreCross();
        foreach (int id in (int[])[Small, 2, 4])
        {
            OpenFish(id);
            Buy(2);
            Player.Look($"fish-{id}", id == Small ? 3 : 0.3);
            PressStoreCross();
        }
        Press("UNIQUE SWIMMERS");
        Player.Look("swimmers", 0.6);
        OpenFish(Swimmer);
        Buy(2);
        FishStoryView story = SceneObject.FindFirst<FishDetailPage>()!.storyView;
        Press(story.openButton!);
        Player.Look("swimmer-story", 1);
        Press(story.closeButton);
        PressStoreCross();
        PressStoreCross();
        Player.Await("a step of the story", () => SceneObject.FindFirst<SeaStoryBonusEffect>() is not null, Patience);
        Player.Look("story-bonus", 1.5);
        Player.Await("the mission", () => SceneObject.FindFirst<SeaMissionPopup>() is not null, 60);
        Player.Look("mission", 1);
        Press("DETAILS");
        Player.Pass(1);
        Press(Manager.OceanLobby.SeaStoryHUD.progressBar.pages[0].markers[1].GetComponent<Button>()!);
        Player.Look("story-detail", 0.6);
        LeaveDetailFromLastChapter(() => Press(SceneObject.FindFirst<SeaStoryDetailView>()!.GetComponentsInChildren<Button>().First(button => button.Name == "close")));
        // A single second, as the hint should be there as soon as the story's details are left.
        Player.Await("the guide's hint", Manager.HasNpcAnyInfo, 1);
        Player.Look("guide", 1.5);
        // Written as id, x and number, in the order of the ids.
        Player.Check("the first fish", "1x2 2x2 4x2 18x1 101x1", FishOnServer(1));
        Press(Manager.OceanLobby.SeaStoryHUD.showDetailButton);
        Press("DETAILS");
        Player.Pass(1);
        // The details are left twice, first by their close button and now by the back key, and
        // both ways must end at the sea.
        LeaveDetailFromLastChapter(Player.PressBackKey);
        CheckSea();
    }

    /// <summary>
    /// Turns to the last chapter, leaves in the way that the caller passes, and checks that the bar
    /// outside has returned to the first page. With three pages, next is pressed twice.
    /// </summary>
    void LeaveDetailFromLastChapter(Action leave)
    {
        SeaStoryHUD story = Manager.OceanLobby.SeaStoryHUD;
        for (int page = 1; page < story.progressBar.pages.Length; page++)
        {
            Press(SceneObject.FindFirst<SeaStoryDetailView>()!.GetComponentsInChildren<Button>().First(button => button.Name == "next"));
            Player.Pass(1);
        }
        leave();
        AwaitSea();
        Player.Await("the chapter that the player is in", () => story.progressBar.pages[0].SceneObject.ActiveInHierarchy, 2);
    }

    /// <summary>
    /// Takes fish out of the sea and puts some back. Kind 2 goes from two to none and then to one,
    /// the swimmer out and in again, which gives the 2x1 and 101x1 of the check.
    /// </summary>
    void MoveFish()
    {
        InventoryPopup inventory = Open<InventoryPopup>("MY FISH");
        Player.Await("the how-to", () => SceneObject.FindFirst<InstantMessagePopup>() is not null, Patience);
        Press(SceneObject.FindFirst<InstantMessagePopup>()!.GetComponentsInChildren<Button>()[^1]);
        AwaitClosed<InstantMessagePopup>();
        Move(inventory.seaInventory, SeaItemType.f, 2);
        Move(inventory.seaInventory, SeaItemType.f, 2);
        Move(inventory.seaInventory, SeaItemType.s, Swimmer);
        Player.Look("inventory");
        Press(inventory.myInventory.Find(SeaItemType.f, 2)!.GetComponentInChildren<Button>()!);
        Player.Look("inventory-fish", 1.2);
        // More than one close button can be found under the page, and the last one is taken.
        Press(inventory.fishDetailPage.GetComponentsInChildren<Button>().Last(button => button.Name == "close"));
        Move(inventory.myInventory, SeaItemType.s, Swimmer);
        Move(inventory.myInventory, SeaItemType.f, 2);
        PressCross<InventoryPopup>();
        AwaitSea();
        Player.Check("the fish after moving", "1x2 2x1 4x2 18x1 101x1", FishOnServer(1));
        CheckSea();
    }

    void Feed()
    {
        // The sum to expect afterwards, worked out before the press, as both the coins and the
        // bonus on offer can change with the meal.
        long before = MyInfo.Coin + MyInfo.OceanBonus.Feed;
        Press("FEED");
        Player.Look("feeding", 2.5);
        Player.Await("the feeding's coins", () => Manager.OceanLobby.FeedView.itemGainTransform.SceneObject.ActiveSelf, 30);
        Player.Look("fed", 0.6);
        AwaitSea();
        Player.Check("the coins", before, MyInfo.Coin);
        Press(Manager.OceanLobby.FeedView.feedDisabledButton);
        Player.Look("next-meal", 0.6);
        CheckSea();
    }

    void CallSchool()
    {
        Camera camera = Manager.OceanView.OceanCamera.Camera;
        // Folds the menus away, so that they don't cover the fish. The same toggle brings them
        // back below.
        Player.Press("the view", SceneObject.FindFirst<LeftViewToggle>()!, Patience);
        Player.Pass(1);
        FlockAgent? fish = null;
        // The search and the assignment happen inside the polled condition, so fish holds the one
        // that ended the wait.
        Player.Await("a fish in view", () => (fish = SceneObject.FindAll<FlockAgent>().Find(IsInView)) is not null, 60);
        // Taken at once and touched briefly, because the fish swims on and would leave the place.
        Vector2 place = camera.WorldToScreen(fish!.Transform.Position).AsVector2();
        Player.Host.Input.SetFinger(1, true, place);
        Player.Pass(0.05);
        Player.Host.Input.SetFinger(1, false, place);
        Player.Await("a school comes to the glass", () => SceneObject.FindAll<FlockAgent>().Exists(agent => agent.Transform.Position.Z < -6), 30);
        // Given to the client alone, without the server. Two new fish still make one menu with
        // news, so the counter reads 1 and not 2.
        MyInfo.Alarms.UpdateBookNewFishes(new() { new_fishes = [4, 5] });
        Player.Look("school", 1);
        Player.Check("the menus with news", "1", SceneObject.FindFirst<BadgeCounter>()?.countText!.Content);
        Player.Press("the menus", SceneObject.FindFirst<LeftViewToggle>()!, Patience);
        WhileDrawn(() => Press(SceneObject.FindFirst<LeftShareButton>()!.GetComponent<Button>()!));
        Player.Check("the shared picture", true, File.Exists(AwaitPopup<ShareSheetPopup>().place.Content));
        Player.Look("share", 1);
        PressCross<ShareSheetPopup>();

        // True for fish in the middle of the picture, away from its edges: a viewport position of
        // 0.5 and 0.5 passes, an X of 0.9 doesn't. The layer test leaves out agents that aren't
        // drawn as fish.
        bool IsInView(FlockAgent agent) =>
            agent.SceneObject.Layer == Layers.IndexOf(Keltro.DrawingLayers.Fish) && camera.WorldToViewport(agent.Transform.Position) is { X: > 0.25f and < 0.75f, Y: > 0.2f and < 0.8f };
    }

    void Chat()
    {
        LobbyNpcManager guide = Manager.NpcManager;
        Player.Await("the guide drops by", () => guide.chatterboxNPC.IsActiveAndEnabled, 900);
        Player.Look("guide-swims", 2.2);
        Player.Look("guide-chats", 3);
    }

    /// <summary>Fish that come to a finished sea wait for the next one, or lead the player there.</summary>
    void WinAfterTheStory()
    {
        // One level below the second sea, so the new fish have to wait and the player stays at the
        // first.
        ComeBackWithFish(SeaTable.At(2).Level - 1);
        Press("LET THEM IN");
        Player.Await("the map", AwaitPopup<StoryMapPopup>().CanBack, Patience);
        Player.Look("pre-secured", 1.5);
        PressCross<StoryMapPopup>();
        AwaitSea();
        Player.Check("the sea", 1, Ocean.CurrentSeaID);
        CheckSea();
        ComeBackWithFish(Level);
        // A local counter that hides the set of the same name in this method.
        int shown = 0;
        // Counts the collection popup while its content is visible. At the second sea's level the
        // fish lead the player there, and must be shown once on the way and not again on arrival.
        AwaitSea(popup => shown += popup is SeaStoryCollectionPopup { content.ActiveSelf: true } ? 1 : 0);
        Player.Check("how often the new fish are shown", 1, shown);
        Player.Check("the sea", 2, Ocean.CurrentSeaID);
        CheckSea();
    }

    /// <summary>
    /// Leaves for the lobby before touching the books, so that the sea is entered afresh with the
    /// new level and one more fish in the catch.
    /// </summary>
    void ComeBackWithFish(int level)
    {
        GoToLobby();
        ChangeOnServer(books =>
        {
            books.Level = level;
            books.Seas.Catch.Change(Small, 1);
        });
        GoToSea();
    }

    void EnterContest()
    {
        // Read before the first vote, as the check adds the whole reward to it.
        long before = MyInfo.Coin;
        SocialPopup contest = Open<SocialPopup>("CONTEST");
        for (int pair = 0; pair < 5; pair++)
        {
            Vote(contest);
            if (pair == 0)
                Player.Look("vote", 0.5);
        }
        Player.Await("the votes are paid", () => contest.content.rewardAnim.State == SocialPopupContent.CompleteTrigger, Patience);
        // The growth table holds percentages: a reward of 1000 at a growth of 150 pays 1500.
        Player.Check("the votes' coins", before + ContestTable.Reward * GrowthTable.At(MyInfo.Level) / 100, MyInfo.Coin);
        Press("RANK");
        Player.Look("rank", 0.3);
        TakePicture(contest);
        contest.capture.inputText.Content = "My first reef";
        Player.Look("framing", 0.2);
        WhileDrawn(() => Press("SUBMIT"));
        AwaitClosed<SocialPopup>();

        contest = Open<SocialPopup>("CONTEST");
        Press("MY SCORE");
        // Waits for the title typed above and for the picture itself, since the row can stand
        // there while its image is still loading.
        Player.Await("the own picture", () => SceneObject.FindFirst<SocalPopupScoreItem>() is { loader: { IsLoading: false, Image.Enabled: true }, title.Content: "My first reef" }, Patience);
        Player.Look("score", 0.6);
        Press(contest.closeButton.GetComponent<Button>()!);
        PressCross<SocialPopup>();
        AwaitSea();
        CheckSea();
    }

    void TellStory()
    {
        Press("MAP");
        Player.Await("the map", AwaitPopup<StoryMapPopup>().CanBack, Patience);
        Player.Look("map-opens", 0.4);
        Player.Look("map", 1.2);
        PressCross<StoryMapPopup>();
        Open<FishStorePopup>("STORE");
        Press("FISH");
        // Nine kinds, three of each. They bring the first sea to two stars, and the third is left
        // for the fish won below.
        for (int id = 3; id <= 11; id++)
        {
            OpenFish(id);
            Buy(3);
            PressStoreCross();
        }
        PressStoreCross();
        AwaitSea(LookOnce);
        Player.Look("full-sea", 3);
        Player.Check("the stars", 2, Ocean.CurrentStar);
        CheckSea();

        // The rest is won at a machine, and waits at the next visit.
        GoToLobby();
        Player.Look("lobby");
        // Put into the catch and not into the sea, so they wait until the player comes back and
        // then complete the story.
        ChangeOnServer(books => books.Seas.Catch.Change(13, 3));
        GoToSea();
        AwaitSea(LookOnce);
        Player.Check("the sea", 2, Ocean.CurrentSeaID);
        // Six fish were in the sea, the nine purchases of three make it 33, and the three of kind
        // 13 make it 36.
        Player.Check("the first sea is about full", true, ReadOnServer(books => books.Seas.At(1).Life is { Total: >= 36, Count: >= 12 }));
        Player.Look("second-sea");
        CheckSea();
    }

    void ReturnToFirstSea()
    {
        Press(ChooseSea(Open<StoryMapPopup>("MAP"), 1));
        Player.Await("the first sea", () => Ocean.CurrentSeaID == 1, Patience);
        AwaitSea();
        Player.Look("told");
        Press("REPLAY");
        Player.Look("replay", 6);
        AwaitSea();
        CheckSea();
    }

    void VisitMachine()
    {
        Press("BACK");
        AwaitMachine();
        // BACK must lead to the machine at which Unlock was played, although the player has been
        // to the lobby since.
        Player.Check("the machine", $"{Slot}", MyInfo.SlotGame.currentSlotID);
        CheckWallet();
    }

    void Restart()
    {
        string before = FishOnServer(1);
        // Makes a meal due before the restart, so that the lobby has to show its mark from the
        // start.
        ChangeOnServer(books => books.Seas.FedAt = 0);
        StartAgain();
        AwaitLobby();
        Player.Check("the mark of a meal that is due", true, SceneObject.FindFirst<BonusNoti>()?.content.ActiveInHierarchy);
        Player.Look("meal-is-due");
        AwaitNextMeal();
        GoToSea();
        AwaitSea();
        CheckSea();
        // Feeding marks and a new login must leave the fish as they were.
        Player.Check("the first sea's fish", before, FishOnServer(1));
    }

    /// <summary>It falls due while the player stands in the lobby.</summary>
    void AwaitNextMeal()
    {
        // Changes the client's data and not the server's. The meal falls due in two seconds, which
        // leaves time to see the mark hidden before it appears.
        MyInfo.OceanBonus.Update(new OceanBonusData { max_feed = 1, feed_ts = GlobalTime.Instance.GetTimeStamp() + 2 });
        // The badge may be inactive at this point, so inactive ones are searched too. Single
        // insists on exactly one.
        SceneObject mark = SceneObject.FindFirst<BonusNoti>()!.GetComponentsInChildren<Badge>(true).Single().flagObejct!;
        Player.Check("the mark of a meal that isn't due", false, mark.ActiveSelf);
        Player.Await("the mark of the next meal", () => mark.ActiveInHierarchy, Patience);
    }
}
