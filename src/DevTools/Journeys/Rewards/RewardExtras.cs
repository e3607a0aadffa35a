/*
 * Leads a returning VIP through the welcome, the daily bonus, the free coins, an epic chest and a
 * letter with a fish, comparing the game with the server's books on the way. Prepare sets the
 * books so that each of these is due, and Run plants lost answers before the guest enters.
 * LeaveWelcome notes the pickaxes that Run later compares, so it has to come before the daily
 * bonus. BuyChest needs the open rewards center, while CollectLetters starts from the lobby once
 * that center is closed.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Data;
using Pelmora.Server.Data.Bonuses;
using Pelmora.Server.Players;

/// <summary>A VIP with a sea comes back, buys a chest and wins fish, while the first answer to each claim is lost.</summary>
sealed class RewardExtras(Traveller player) : RewardJourney(player)
{
    const int Level = 24, VipClass = 3, DaysAway = 8;

    /// <summary>
    /// Null until LeaveWelcome has read it, and also if the game has no display info then; the
    /// difference in Run would be null too and fail the check against 2.
    /// </summary>
    int? pickaxes;

    protected override bool MeetsMissions => true;

    public override ServerOptions Arrange(ServerOptions usual) => usual with
    {
        Features = usual.Features with { Notices = false, DailyMissions = false, MissionPass = false, PointEvent = false },
    };

    public override void Prepare(Player newcomer)
    {
        Progress.Raise(newcomer, Level);
        newcomer.Missions.CountedLevel = Level;
        newcomer.Missions.KnowsOpening = true;
        newcomer.VipPoints = VipTable.PointsOf(VipClass);
        // The last visit and the last bonus are set apart: eight days away call for the welcome,
        // while a bonus taken yesterday keeps the row unbroken.
        newcomer.Bonuses.SeenAt = Now.AddDays(-DaysAway).ToUnixTimeSeconds();
        newcomer.Bonuses.DailyBonusDay = GameDay.Of(Now.ToUnixTimeSeconds()) - 1;
        // One day short of the longest row, so today's claim completes it and the card must show
        // LongestRow itself.
        newcomer.Bonuses.DaysInARow = DailyBonusTable.LongestRow - 1;
        // One key opens the first epic chest, so the second has to be bought.
        newcomer.Bonuses.EpicKeys = 1;
    }

    public override void Run()
    {
        // The faults are planted before the guest enters, because each is bound to the claim it
        // names and waits for that one.
        foreach (string claim in (string[])["daily_bonus_claim", "free_bonus_claim", "obsidian_reward", "inbox_claim"])
            Server.Faults.Add(new(FaultKind.LoseAnswer, claim));
        Player.Press("PLAY AS GUEST", LoadingTime);
        LeaveWelcome();
        CollectDailyBonus($"{DailyBonusTable.LongestRow}", looks: true);
        Player.Check("the pickaxes of the day", 2, MyInfo.ClamHarvest.DisplayInfo?.pickax - pickaxes);

        RewardsCenterPopup center = OpenRewards();
        // Both numbers are read before the press, as the claim changes them. With 1,000 coins and
        // 200 free ones the wait is for exactly 1,200, so being paid twice would not pass.
        long expected = MyInfo.Coin + MyInfo.RewardsCenter.FreeCoins;
        Press(center.GetComponentInChildren<FreeCoinsPanel>()!.openButton);
        Player.Await("the free coins", () => MyInfo.Coin == expected, Patience);
        CheckWallet();
        Player.Pass(2);
        BuyChest(center.GetComponentInChildren<EpicChestPanel>()!);
        PressCross<RewardsCenterPopup>();
        CollectLetters();
    }

    /// <summary>The server has given the presents, also to whoever doesn't look at them.</summary>
    void LeaveWelcome()
    {
        Player.Await("the welcome", () => SceneObject.FindFirst<WelcomeBackPopup>() is not null, LoadingTime);
        // Read while the welcome is still open, so its presents are already counted and only the
        // daily bonus can make up the difference of two.
        pickaxes = MyInfo.ClamHarvest.DisplayInfo?.pickax;
        PressCross<WelcomeBackPopup>();
        Player.Check("the keys", ReadOnServer(books => (long)books.Bonuses.GoldKeys), (long)MyInfo.RewardsCenter.GoldChestKey);
    }

    /// <summary>
    /// Opens one chest with the key and a second by purchase. The purchase is first cancelled, then
    /// paid for but refused at the opening, and at last goes through without a second payment.
    /// </summary>
    void BuyChest(EpicChestPanel panel)
    {
        Press(panel.openButton);
        RewardViewPopup view = AwaitPopup<RewardViewPopup>();
        Player.Look("epic-fish", 2.6);
        Press(view.buyOpenButton);
        Press("CANCEL");
        Player.Look("epic-for-sale", 1);
        CheckWallet();

        Press(view.buyOpenButton);
        Player.Await("the counter", () => Player.CanPress("CANCEL"), Patience);
        // Planted only when the counter is open, so that the refusal meets the opening that
        // follows the payment.
        Server.Faults.Add(new(FaultKind.Refuse, "obsidian_reward"));
        Press("BUY");
        DismissError("bought-and-refused");
        // The key is paid for, so the counter doesn't come again.
        Player.Check("the label of the chest that is paid for", "OPEN", view.openPriceText.Content);
        Press(view.buyOpenButton);
        // Two counts the chest opened with the key and the bought one; the refused try must not
        // have added a third.
        Player.Await("the bought chest opens", () => ReadOnServer(books => books.Bonuses.EpicOpened) == 2, Patience);
        Player.Look("epic-bought", 1.6);
        Press(view.closeButton);
        AwaitClosed<RewardViewPopup>();
        CheckWallet();
        // One key at the start, one used, one bought and used: 1 - 1 + 1 - 1 leaves none.
        Player.Check("the keys left", 0L, ReadOnServer(books => (long)books.Bonuses.EpicKeys));
    }

    void CollectLetters()
    {
        // The letter is put into the books while the game runs, and opening the inbox afterwards
        // brings it to the player.
        ChangeOnServer(books => books.Store.Messages.Insert(0, new()
        {
            Id = ++books.Store.LastMessage,
            Type = InboxItemType.CSReward,
            Reward = RewardType.fish,
            Value = 1,
            Text = "A little friend for your sea.",
        }));
        // Taken before the letter is collected, so the last check can demand exactly one more
        // fish.
        int fish = ReadOnServer(books => books.Seas.Catch.Total);
        GameProfilePopupInbox inbox = OpenInbox();
        Player.Look("inbox-fish", 0.6);
        int letters = inbox.GetItemsCount();
        Press(Letter("fish").collectButton);
        RewardViewPopup view = AwaitPopup<RewardViewPopup>();
        Player.Look("fish", 2);
        Press(view.GetComponentInChildren<RewardViewItem>()!.storyButton);
        Player.Look("fish-story", 1);
        Player.PressBackKey();
        // The reward view must outlive its story, since its collect button is pressed next.
        Player.Await("the back key closes the story alone", () => !view.storyView.SceneObject.ActiveSelf, Patience);
        Press(view.collectButton);
        Player.Await("the letter goes", () => inbox.GetItemsCount() == letters - 1, Patience);
        PressCross<GameProfilePopup>();
        Player.Check("the fish", fish + 1, ReadOnServer(books => books.Seas.Catch.Total));
        AwaitLobby();
        CheckWallet();
    }
}
