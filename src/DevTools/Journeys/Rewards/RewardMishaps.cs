/*
 * Provokes failures around the daily bonus, the rewards center and the inbox, and checks after
 * each that the wallet still agrees with the books. Run takes the three in turn, and each part
 * returns to the lobby for the next. The pattern is to plant a fault, claim, dismiss the error,
 * check, and then claim again without the fault. Other steps call methods directly or skip the
 * usual pauses, so that a second claim or a departure falls between a request and its answer.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Players;

/// <summary>Claims that are refused, lost, pressed twice or left in mid-flight pay once or not at all.</summary>
sealed class RewardMishaps(Traveller player) : RewardJourney(player)
{
    /// <summary>
    /// Day zero lies long before today, so the bonus is due at the first entry.
    /// </summary>
    public override void Prepare(Player newcomer) => newcomer.Bonuses.DailyBonusDay = 0;

    public override void Run()
    {
        Server.Faults.Add(new(FaultKind.Refuse, "daily_bonus_claim"));
        Player.Press("PLAY AS GUEST", 30);
        // Nothing but the guest button has been pressed, so the claim goes out without the player
        // collecting anything. After OK the popup closes and the bonus is offered once more.
        Player.Await("the refusal", () => Player.CanPress("OK"), 40);
        Player.Look("daily-refused", 0.6);
        CheckWallet();
        Press("OK");
        AwaitClosed<DailyBonusPopup>();
        CollectDailyBonus("1", looks: false);
        ClaimInCenter();
        ClaimInInbox();
    }

    void ClaimInCenter()
    {
        // A refused request reaches the server and a lost one does not, but the player must see
        // the same: an error, a closed center and no coins. Each turn therefore opens the center
        // anew.
        foreach (FaultKind fault in (FaultKind[])[FaultKind.Refuse, FaultKind.LoseRequest])
        {
            FreeCoinsPanel refused = OpenRewards().GetComponentInChildren<FreeCoinsPanel>()!;
            Server.Faults.Add(new(fault, "free_bonus_claim", 9));
            Press(refused.openButton);
            DismissError($"free-coins-{fault}");
            AwaitClosed<RewardsCenterPopup>();
            CheckWallet();
        }

        RewardsCenterPopup center = OpenRewards();
        Server.Faults.Add(new(FaultKind.Refuse, "golden_reward", 9));
        // Unlike after the free coins, the center stays open when a chest is refused, and the
        // steps below go on with the same popup.
        Press(center.GetComponentInChildren<GoldChestPanel>()!.openButton);
        DismissError("chest-refused");
        CheckWallet();
        LeaveAtChest(center);

        // Read after the chest, whose reward may have changed the coins. The amount is added once
        // though Collect is called twice: 1,000 and 200 must give 1,200, not 1,400.
        long expected = MyInfo.Coin + MyInfo.RewardsCenter.FreeCoins;
        FreeCoinsPanel coins = center.GetComponentInChildren<FreeCoinsPanel>()!;
        coins.Collect();
        coins.Collect();
        // The condition itself tries to close the center at each look, so the popup is left at the
        // earliest moment it allows.
        Player.Await("the popup is left at the first chance", () =>
        {
            center.Close();
            return !center.SceneObject.ActiveInHierarchy;
        }, Patience);
        CheckWallet();
        Player.Check("the coins", expected, MyInfo.Coin);
    }

    /// <summary>Without the center nobody would open another chest from its view, and an offer that is bought meanwhile has to wait.</summary>
    void LeaveAtChest(RewardsCenterPopup center)
    {
        // Invoked directly, since the pauses of Press would come between the chest and the first
        // attempt to close the center.
        center.GetComponentInChildren<GoldChestPanel>()!.openButton.clicked.Invoke();
        Player.Await("the chest opens", () =>
        {
            // Closing is tried again and again until the chest's view has loaded, and none of
            // these attempts may succeed.
            center.Close();
            return SceneObject.FindFirst<RewardViewPopup>() is { IsInLoading: false };
        }, Patience);
        Player.Check("the center stays", true, center.SceneObject.ActiveInHierarchy);
        RewardViewPopup view = AwaitPopup<RewardViewPopup>();
        // Asks for another reward while the view is in use. Its value is 0, so it doesn't disturb
        // the wallet check.
        Popups.RewardView("coin", 0, RewardViewPopup.OpenType.Normal, RewardViewPopup.Location.Normal);
        Press(view.closeButton);
        Press(view.collectButton);
        AwaitClosed<RewardViewPopup>();
        CheckWallet();
    }

    void ClaimInInbox()
    {
        OpenInbox();
        Server.Faults.Add(new(FaultKind.Refuse, "inbox_claim", 9));
        Press(Letter("coin").collectButton);
        DismissError("letter-refused");
        AwaitClosed<GameProfilePopup>();
        CheckWallet();

        GameProfilePopupInbox inbox = OpenInbox();
        // Counted in the newly opened inbox, after the refused letter, so that only the deletion
        // can lower it.
        int letters = inbox.GetItemsCount();
        Press(Letter("rand").deleteButton);
        Player.Look("delete", 0.8);
        Press("YES");
        Player.Await("the letter is deleted", () => inbox.GetItemsCount() == letters - 1, Patience);
        Press(Letter("coin").collectButton);
        // Player.Press is used without the half second that Press would add, so the tab changes
        // soon after the claim.
        Player.Press("PROFILE", Patience);
        CheckWallet();

        GameProfilePopupEdit edit = AwaitPopup<GameProfilePopup>().commonProfile.EditView;
        string nick = MyInfo.Profile.Nick;
        Press("EDIT");
        Press("CHANGE");
        // Three contents in turn: a space and an empty field each bring their own hint, and a good
        // name must take the hint away.
        Player.Host.Input.Type(" ");
        AwaitHint("no spaces");
        edit.inputField.Content = "";
        AwaitHint("the old one");
        edit.inputField.Content = "Scallywag";
        Player.Check("a hint beside a good name", false, edit.warningPanel.ActiveInHierarchy);
        Server.Faults.Add(new(FaultKind.Refuse, "profile_set", 9) { Error = "reject" });
        Press("SAVE");
        Player.Await("the name is refused", () => edit.warningPanel.ActiveInHierarchy, Patience);
        Player.Look("name-refused", 0.5);
        Player.Check("the name", nick, MyInfo.Profile.Nick);
        // The refusal shows inside the form and not as an error popup, so DismissError isn't there
        // to clear the fault.
        Server.Faults.Clear();
        Press("SAVE");
        Player.Await("the second try counts", () => MyInfo.Profile.Nick == "Scallywag", Patience);
        PressCross<GameProfilePopup>();
        AwaitLobby();

        HurryAwayAfterTwo();
        // Three ways to go on after a claim: stay, change to the profile, or press the cross.
        // PressCross at the end needs the popup to be open after each of them, even the last.
        foreach (Action? leave in (Action?[])[null, () => Player.Press("PROFILE", Patience), () => Player.Press("the cross", CrossOf(AwaitPopup<GameProfilePopup>()), Patience)])
        {
            // The letters come again.
            ChangeOnServer(books => books.Store.MessageDays.Clear());
            OpenInbox();
            HurryAwayAfter(Letter("coin").collectButton, leave);
            CheckWallet();
            PressCross<GameProfilePopup>();
        }

        // The panel must be visible as well as hold the words, since a hidden one may still have
        // an old text.
        void AwaitHint(string words) =>
            Player.Await(words, () => edit.warningPanel.ActiveInHierarchy && edit.warningText.Content.Contains(words, StringComparison.Ordinal), Patience);
    }

    /// <summary>The answer to the first letter frees nobody who waits for the second.</summary>
    void HurryAwayAfterTwo()
    {
        ChangeOnServer(books => books.Store.MessageDays.Clear());
        OpenInbox();
        // Noted before either claim, so any rise shows that the first answer has come.
        long coins = MyInfo.Coin;
        foreach (string letter in (string[])["coin", "rand"])
        {
            // Holds the answer back, so the second letter can be claimed while the first is still
            // unanswered.
            MainThread.DelayNext(3);
            Press(Letter(letter).collectButton);
            // Takes the loading screen away by hand, as it would keep the next letter from being
            // pressed.
            Popups.HideLoading();
            // A box opens for a second before it is asked for, and whatever else is on its way would use the delay up.
            double asked = Clock.RealNow + 1.2;
            Player.Await("the letter is asked for", () =>
            {
                // The delay is renewed at each look until 1.2 seconds have passed, so one is still
                // in place when the letter is asked for.
                MainThread.DelayNext(3);
                return Clock.RealNow > asked;
            }, Patience);
        }
        Player.Await("the first coins", () => MyInfo.Coin > coins, Patience);
        // Pressed as soon as the first coins are in. The view of the second letter must still
        // come, and the popup must still be there to be closed at the end.
        Player.Press("the cross", CrossOf(AwaitPopup<GameProfilePopup>()), Patience);
        Press(AwaitPopup<RewardViewPopup>().collectButton);
        AwaitClosed<RewardViewPopup>();
        CheckWallet();
        PressCross<GameProfilePopup>();
    }
}
