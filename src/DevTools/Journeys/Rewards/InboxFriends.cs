/*
 * Takes a new guest's inbox from one short-lived gift to nothing. Prepare arranges the books so
 * that the gift is the one to watch, and Run lets it expire, signs in, collects what can be
 * collected, then has SendGifts and Invite use up the letters that remain. The order matters,
 * since each step counts on the letters that the one before it left on the list. Finish ties an
 * act to the departure of exactly one letter, and Top and Letter look letters up afresh whenever
 * they are read.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.Auth;
using Keltro.Platform;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Data.Store;
using Pelmora.Server.Players;

/// <summary>A guest signs in from the inbox, takes what that brings, sends gifts and invites a friend, until the inbox is empty.</summary>
sealed class InboxFriends(Traveller player) : RewardJourney(player)
{
    /// <summary>
    /// Seconds. The gift ends this long after Prepare, so waiting as long again from the opened
    /// inbox is enough to see it expire.
    /// </summary>
    const int ShortLife = 60;

    /// <summary>
    /// The lowest ItemIndex among the letters that hold data. It is searched anew on each use, so
    /// after a letter goes it means the next one; with no letters left it is null.
    /// </summary>
    static InboxPopupItem Top => SceneObject.FindAll<InboxPopupItem>().Where(letter => letter.Data is not null).MinBy(letter => letter.ItemIndex)!;

    public override void Prepare(Player newcomer)
    {
        // A last day in the far future holds the table's letters back; RewardMishaps clears the
        // same MessageDays to make letters come again.
        foreach (InboxTable.Row row in InboxTable.All)
            newcomer.Store.MessageDays[row.Id] = int.MaxValue;
        newcomer.Store.Messages.Add(new()
        {
            Id = ++newcomer.Store.LastMessage,
            Type = InboxItemType.CSReward,
            Reward = RewardType.coin,
            Value = 1_000,
            Text = "Be quick!",
            Ends = Now.ToUnixTimeSeconds() + ShortLife,
        });
    }

    public override void Run()
    {
        LogInAsGuest();
        Player.Check("the badge, which counts gifts only", 1L, (long)MyInfo.Alarms.InboxCount);
        GameProfilePopupInbox inbox = OpenInbox();
        Player.Await("the gift expires", () => Letter(InboxItemType.CSReward).expiredButton.SceneObject.ActiveSelf, ShortLife);
        Player.Look("expired", 0.3);
        SignIn(inbox);

        // Read after signing in and before the first letter is taken, so the sum checked below
        // covers only what the loop collects.
        long coins = MyInfo.Coin;
        // Finish insists that a letter goes each time, so the loop can't circle on a letter that
        // stays.
        while (inbox.GetCollectableItemCounts() > 0)
            Finish(inbox, () => Press(Top.collectButton));
        CheckWallet();
        Player.Check("the bonus and three gifts", coins + 1_300_000, MyInfo.Coin);
        Player.Look("to-send", 0.5);

        SendGifts(inbox);
        Invite(OpenInbox());
        PressCross<GameProfilePopup>();
        // The inbox is opened once more because a letter that was dealt with could return when the
        // list is loaded again.
        Player.Check("letters that come back", true, OpenInbox().IsItemEmpty());
        PressCross<GameProfilePopup>();
        AwaitLobby();
        CheckWallet();
    }

    static InboxPopupItem Letter(InboxItemType type) => SceneObject.FindAll<InboxPopupItem>().First(letter => letter.Data?.type == (int)type);

    /// <summary>
    /// The count is taken before the act and must fall by exactly one: with three letters before,
    /// only two will do. An act during which a second letter comes or goes runs out of patience.
    /// </summary>
    void Finish(GameProfilePopupInbox inbox, Action act)
    {
        int letters = inbox.GetItemsCount();
        act();
        Player.Await("the letter goes", () => inbox.GetItemsCount() == letters - 1, Patience);
    }

    void SignIn(GameProfilePopupInbox inbox)
    {
        // The sign-in is first closed by its cross, which must leave the guest unconnected and the
        // letter in place for the second press.
        Press(Letter(InboxItemType.FacebookLogin).loginButton);
        PressCross<TestProfilePopup>();
        Player.Check("signed in after cancelling", false, AccountSystem.IsFacebookConnected);
        Press(Letter(InboxItemType.FacebookLogin).loginButton);
        Press("MARINA");
        Player.Await("the bonus is listed", () => inbox.GetItemsCount() > 2, Patience);
        Player.Look("signed-in", 1);
    }

    void SendGifts(GameProfilePopupInbox inbox)
    {
        Finish(inbox, () =>
        {
            Press(Top.sendButton);
            Player.Await("the gift is sent", () => Top.sentButton.SceneObject.ActiveSelf, Patience);
            Player.Look("sent", 0.2);
        });
        // This letter is deleted instead of sent, and it goes only after the question is answered
        // with YES.
        Finish(inbox, () =>
        {
            Press(Top.deleteButton);
            Player.Look("rather-send", 0.8);
            Press("YES");
        });
        // The refused gift must stay in the inbox. The popup closes with the error, so the inbox
        // is opened again, and the same kind of press then succeeds.
        Server.Faults.Add(new(FaultKind.Refuse, "inbox_claim"));
        Press(Top.sendButton);
        DismissError("send-refused");
        AwaitClosed<GameProfilePopup>();
        Finish(OpenInbox(), () => Press(Top.sendButton));
        PressCross<GameProfilePopup>();
    }

    void Invite(GameProfilePopupInbox inbox)
    {
        // Signing out makes the invitation ask for a sign-in first, so both the cancelled and the
        // completed sign-in can be tried from this letter.
        FacebookLogin.Instance.LogOut();
        Press(Letter(InboxItemType.InviteFriends).sendButton);
        PressCross<TestProfilePopup>();
        // Gives a wrongly raised warning time to appear; without the pause the check could pass
        // too early.
        Player.Pass(1);
        Player.Check("a failure told to who only closed the sign-in", false, SceneObject.FindFirst<WarningPopup>() is not null);
        Press(Letter(InboxItemType.InviteFriends).sendButton);
        Press("MARINA");
        Player.Await("the friends", () => Player.CanPress("FINN"), Patience);
        // Closing the list of friends without choosing must keep the letter, since Finish needs it
        // for the real invitation.
        PressCross<TestProfilePopup>();
        Finish(inbox, () =>
        {
            Press(Letter(InboxItemType.InviteFriends).sendButton);
            Player.Look("invite", 1.2);
            Press("FINN");
        });
        Player.Check("the sign of an empty inbox", true, inbox.inboxIsEmpty.ActiveInHierarchy);
        Player.Look("empty", 0.5);
    }
}
