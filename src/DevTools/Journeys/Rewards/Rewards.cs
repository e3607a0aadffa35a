/*
 * Follows a new guest through what the lobby gives: daily bonuses, free coins, gold and epic
 * chests, letters and a changed profile, then two returns after time away. Prepare sets the counts
 * on which the later checks rest. Run goes in the order in which the lobby offers things, and
 * ComeBackAfter moves the clock between the visits. What the client shows is compared with the
 * server's books through ReadOnServer and CheckWallet. Refusals and free chests are arranged on
 * the server in the middle of the run.
 */
namespace Pelmora.DevTools;

using Keltro.Net;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Players;

/// <summary>Everything that a player is given, from the lobby and by touch.</summary>
sealed class Rewards(Traveller player) : RewardJourney(player)
{
    const int AnyMachine = 1012;

    public override void Prepare(Player newcomer)
    {
        newcomer.Bonuses.DailyBonusDay = 0;
        // The first day's bonus brings the key of the second chest.
        newcomer.Bonuses.GoldOpened = 2;
    }

    public override void Run()
    {
        Player.Press("PLAY AS GUEST", 30);
        CollectDailyBonus("1", looks: true);
        OpenChests();
        ReadLetters();
        ChangeProfile();

        // One day later the bonus goes on to day 2. After 15 more days the player is welcomed
        // back, and the bonus begins again at day 1.
        ComeBackAfter(days: 1);
        CollectDailyBonus("2", looks: false);
        ComeBackAfter(days: 15);
        WelcomeBackPopup welcome = AwaitPopup<WelcomeBackPopup>();
        Player.Look("welcome-back", 1.5);
        Press(welcome.collectButton);
        Player.Look("welcome-back-flight", 0.8);
        CollectDailyBonus("1", looks: false);
    }

    void ComeBackAfter(int days)
    {
        // The clock moves while the player is at a machine, so it is the way back to the lobby
        // that brings him into the new day and its bonus.
        Enter(AnyMachine);
        Now = Now.AddDays(days);
        Spin();
        Player.Press("the way home", SceneObject.FindFirst<Keltro.UI.TopUI>()!.homeButtonBasic, 5);
    }

    void OpenChests()
    {
        Player.Look("lobby", 1);
        RewardsCenterPopup center = OpenRewards();
        Player.Look("rewards", 0.6);
        // Noted before the press. The amount isn't known here, so the check further down asks just
        // for more coins than before.
        long before = MyInfo.Coin;
        Press(center.GetComponentInChildren<FreeCoinsPanel>()!.timeButton.collectButton);
        Player.Look("free-coins", 0.7);
        Player.Check("the unseen buttons beside the coins", false, center.GetComponentInChildren<Keltro.UI.TopUI>()!.Interactable);
        CheckWallet();
        Player.Check("the free coins", true, MyInfo.Coin > before);
        Player.Pass(2);

        Press(center.GetComponentInChildren<GoldChestPanel>()!.timeButton.collectButton);
        RewardViewPopup view = AwaitPopup<RewardViewPopup>();
        Player.Look("chest-shakes", 1.5);
        Player.Look("chest-open", 1.5);
        Press("OPEN ANOTHER");
        Press("WATCH AND OPEN");
        Player.Look("film", 1.5);
        Press("SKIP");
        Player.Await("the skip is told", () => view.noAdsObject.ActiveInHierarchy, Patience);
        Player.Look("film-skipped", 0.5);
        // Prepare began the count at 2, so 4 means that exactly two chests have been opened by
        // now, with the skipped film behind us. The one that a watched film pays for must then
        // make it 5.
        Player.Check("the chests opened", 4, ReadOnServer(player => player.Bonuses.GoldOpened));
        // Nothing clears this fault, and no number of tries is given with it. The next try has to
        // get through without further help.
        Server.Faults.Add(new(FaultKind.Refuse, "golden_reward"));
        Press("WATCH AND OPEN");
        DismissError("film-and-refused");
        // The film has been watched, so the next try needs none.
        Press("OPEN ANOTHER");
        Player.Await("the film pays", () => ReadOnServer(player => player.Bonuses.GoldOpened) == 5, Patience);
        Player.Await("another film", () => Player.CanPress("WATCH AND OPEN"), Patience);
        // The change is made in the server's books alone. The client learns of it from the
        // RewardCenter request that follows, and then has to offer a chest without a film.
        ChangeOnServer(player => player.Bonuses.FreeChestAt = Now.ToUnixTimeSeconds());
        NetworkSystem.HTTPRequester.RewardCenter(NetworkSystem.HTTPHandler.Do);
        Player.Await("the chest that is free by now", () => Player.CanPress("OPEN ANOTHER") && !Player.CanPress("WATCH AND OPEN"), Patience);
        Player.Look("chest-free-by-now", 0.5);
        Player.PressBackKey();
        AwaitClosed<RewardViewPopup>();
        CheckWallet();

        Player.Look("epic-ready", 1.5);
        Press(center.GetComponentInChildren<EpicChestPanel>()!.stackButton.collectButton);
        view = AwaitPopup<RewardViewPopup>();
        RewardViewItem? fish = null;
        // The condition also stores what it finds: fish is set at each try, and the wait ends when
        // its story button can be touched. That is why fish can't be null on the next line.
        Player.Await("the fish", () => (fish = view.GetComponentInChildren<RewardViewItem>()) is not null && Traveller.CanTouch(fish.storyButton), Patience);
        Press(fish!.storyButton);
        Player.Look("epic-story", 4);
        Player.Check("the story while it is read", true, view.storyView.SceneObject.ActiveInHierarchy);
        Press(view.storyView.GetComponentsInChildren<Button>().First(button => button.Name == "close"));
        // The view may close by itself or stay with a close button. Either ends the wait, and the
        // button is pressed just when the view is still there.
        Player.Await("the chest is emptied", () => !view.SceneObject.ActiveInHierarchy || view.closeButton.SceneObject.ActiveInHierarchy, Patience);
        if (view.SceneObject.ActiveInHierarchy)
            Press(view.closeButton);
        AwaitClosed<RewardViewPopup>();
        CheckWallet();
        Player.Check("the epic chests opened", 1, ReadOnServer(player => player.Bonuses.EpicOpened));
        Player.Look("rewards-spent", 1.5);
        PressCross<RewardsCenterPopup>();
    }

    void ReadLetters()
    {
        GameProfilePopupInbox inbox = OpenInbox();
        Player.Look("inbox", 0.8);
        // The count before anything is taken. Each letter collected must lower it by one, to
        // letters - 1 after the coins and letters - 2 after the mystery box.
        int letters = inbox.GetItemsCount();
        Press(Letter("coin").collectButton);
        Player.Await("the letter goes", () => inbox.GetItemsCount() == letters - 1, Patience);
        CheckWallet();
        Press(Letter("rand").collectButton);
        RewardViewPopup view = AwaitPopup<RewardViewPopup>();
        Player.Look("mystery", 3.2);
        Press(view.collectButton);
        // The box's letter is counted as gone after the reward view has been collected, not when
        // the letter is pressed.
        Player.Await("the box goes", () => inbox.GetItemsCount() == letters - 2, Patience);
        CheckWallet();
        Player.Look("inbox-after", 0.5);
        PressCross<GameProfilePopup>();
    }

    void ChangeProfile()
    {
        Press(SceneObject.FindFirst<Keltro.UI.TopUI>()!.profileButton!);
        GameProfilePopupEdit edit = AwaitPopup<GameProfilePopup>().commonProfile.EditView;
        Player.Look("profile", 1.2);
        Press("EDIT");
        Press("CHANGE");
        // The old name is emptied first, so that what is saved comes from the typing alone. Of the
        // 14 characters typed, the apostrophe, both spaces and the exclamation mark must be
        // dropped, which leaves the 10 of CapnCoral7.
        edit.inputField.Content = "";
        Player.Host.Input.Type("Cap'n Coral 7!");
        // Chosen before the pause and kept, because its Info is compared with the server's picture
        // after saving. First throws if the slot with index 3 is out of reach.
        GameProfilePopupEditIconPageItem picture = edit.listView.GetComponentsInChildren<GameProfilePopupEditIconPageItem>().First(slot => slot.ItemIndex == 3 && Traveller.CanTouch(slot));
        Player.Pass(0.2);
        Player.Press("a picture", picture, Patience);
        Player.Look("editor", 0.4);
        Press("SAVE");
        Player.Await("the editor closes", () => !edit.IsOpened, Patience);
        Player.Check("the name", "CapnCoral7", ReadOnServer(player => player.Nick));
        Player.Check("the picture", picture.Info.pic, ReadOnServer(player => player.Picture));
        Press("RECORDS");
        Player.Look("records", 0.6);
        PressCross<GameProfilePopup>();
    }
}
