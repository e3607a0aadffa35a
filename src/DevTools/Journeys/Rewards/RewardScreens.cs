/*
 * Plays a guest with a very large balance through the wheel, two coin popups, a bet choice, two
 * help popups and a crowded inbox, then a portrait machine. Prepare sets the coins and letters
 * that Run later meets. Popups opened straight from code come with amounts that no request has
 * earned, so Pay, or LookUpright for itself, first adds the same coins on the server. CheckWallet
 * follows at the points where a balance has changed. Each step closes its own popup before the
 * next begins, because later presses go by words such as COLLECT.
 */
namespace Pelmora.DevTools;

using Keltro;
using Keltro.Lobby;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server.Players;

/// <summary>A rich player sees the screens that other rooms open, the largest amounts, and a full inbox.</summary>
sealed class RewardScreens(Traveller player) : RewardJourney(player)
{
    const long Fortune = 987_654_321_001;
    /// <summary>
    /// Whole-number division drops the remainder: 987,654,321,001 / 4 gives 246,913,580,250, so one
    /// Pay adds 1,234,567,901,251 coins.
    /// </summary>
    const long Bonus = Fortune / 4;

    /// <summary>
    /// Worked out anew at each use, so the display type follows the class that the player has at
    /// that moment.
    /// </summary>
    static VipBenefitTableItemInfo Benefit => new(1.25f, MyInfo.VipClass.GetVipBenefitTableItemInfo(VipBenefitTableItemType.DailyBonus).displayType);

    public override void Prepare(Player newcomer)
    {
        newcomer.Coins = Fortune;
        RewardType[] kinds = [RewardType.coin, RewardType.xp_booster, RewardType.golden, RewardType.pearl, RewardType.ticket];
        InboxItemType[] types = [InboxItemType.CSReward, InboxItemType.OceanPassReward, InboxItemType.CollectGift, InboxItemType.AppUpdateReward];
        // Four types against five kinds repeat together after 4 * 5 = 20 letters, so these twenty
        // show each pairing once. The first carries the largest amount. The ends run from 1 hour
        // (i = 0) to 1 + 19 * 20 = 381 hours (i = 19), which gives the list short and long times
        // to print.
        for (int i = 0; i < 20; i++)
            newcomer.Store.Messages.Add(new()
            {
                Id = ++newcomer.Store.LastMessage,
                Type = types[i % types.Length],
                Reward = kinds[i % kinds.Length],
                Value = i == 0 ? Fortune : 180,
                Text = "Thank you for your patience while we were mending the nets. Here is a little something.",
                Ends = Now.AddHours(1 + i * 20).ToUnixTimeSeconds(),
            });
    }

    public override void Run()
    {
        LogInAsGuest();
        TurnWheel();
        Pay(() => Popups.Accomplished(Fortune, Bonus, Benefit));
        Player.Look("accomplished", 3.5);
        Press("COLLECT");
        AwaitClosed<AccomplishedPopup>();
        CheckWallet();

        Pay(() => Popups.CoinBubble(Fortune, Bonus, Benefit, CoinBubblePopupState.Start));
        CoinBubblePopup game = AwaitPopup<CoinBubblePopup>();
        Player.Look("bubbles-title", 1.2);
        Player.Look("bubbles", 4);
        // First throws if no bubble is both spawned and within reach. The look of 4 before it
        // gives them time to rise.
        CoinBubble bubble = SceneObject.FindAll<CoinBubble>().First(rising => rising.State == CoinBubbleState.Spawned && Traveller.CanTouch(rising.button));
        Player.Press("a bubble", bubble.button, 1);
        Player.Await("the result", () => game.resultText.SceneObject.ActiveInHierarchy, 40);
        Player.Look("bubbles-result", 3);
        AwaitClosed<CoinBubblePopup>();
        CheckWallet();

        ChooseBet();
        Popups.FishStoreInfo();
        Player.Look("info", 1.5);
        // The arrow to the left can be pressed once the first page has been left, so the page is
        // turned before that is checked.
        Press(AwaitPopup<InfoPagePopup>().rightArrow);
        Player.Check("the way back", true, AwaitPopup<InfoPagePopup>().leftArrow.Interactable);
        PressCross<InfoPagePopup>();
        Popups.RewardsCenterInfo();
        Player.Look("chests-info", 1.5);
        PressCross<RewardsCenterInfoPopup>();

        OpenInbox();
        Player.Look("inbox-full", 1);
        Press("PROFILE");
        Player.Look("profile-rich", 1);
        PressCross<GameProfilePopup>();
        LookUpright();
    }

    void Pay(Action show)
    {
        // The server gets the coins before the popup opens. The other way round, the popup would
        // count up to a balance that the server doesn't have.
        ChangeOnServer(player => player.Coins += Fortune + Bonus);
        show();
    }

    void TurnWheel()
    {
        Popups.AdsReward();
        AdsRewardPopup wheel = AwaitPopup<AdsRewardPopup>();
        Press("SKIP");
        Player.Look("wheel-skipped", 1.2);
        CheckWallet();
        Press(wheel.repeatButton);
        // The turn has to be seen to start before its end is awaited. Otherwise a collect button
        // that is still enabled from before could pass for a wheel that has stopped.
        Player.Await("the wheel turns", () => wheel.rootAnimator.State == "Start", Patience);
        Player.Await("the wheel stops", () => wheel.collectButton.Interactable, Patience);
        Player.Look("wheel", 1);
        Press(wheel.collectButton);
        CheckWallet();
        Player.Await("the way out", () => wheel.closeButton.ActiveSelf, Patience);
        PressCross<AdsRewardPopup>();
    }

    void ChooseBet()
    {
        List<GameBetPopup.Result> reports = [];
        SlotCardSkin shown = SceneObject.FindFirst<SlotCardSkin>()!;
        // The popup is handed a copy of a lobby card, filled from the same Info, so the card in
        // the lobby stays where it is.
        SlotCardSkin card = shown.CopyObject(shown.Transform.Parent);
        card.UpdateContent(null, shown.Info!);
        Popups.GameBet(shown.ID, card, reports.Add);
        GameBetPopup choice = AwaitPopup<GameBetPopup>();
        Player.Await("the bets", () => choice.IsReady, Patience);
        Player.Look("bets", 0.8);
        Press("HIGH ROLLER");
        Player.Look("bets-high", 0.5);
        Player.Check("the high rollers' lock", true, choice.highRollerLock.ActiveInHierarchy);
        Press("ROOKIE");
        Press(choice.betItems[0].GetComponentInChildren<Button>()!);
        AwaitClosed<GameBetPopup>();
        // The pattern holds for exactly one report that is no cancel and has a bet above zero. A
        // callback that came twice would fail here as well.
        Player.Check("the chosen bet", true, reports is [{ isCancel: false, bet: > 0 }]);
    }

    void LookUpright()
    {
        // Of the machines that stand upright, the one with the lowest unlock level is entered.
        Enter(Pelmora.Contract.MachineSheets.All.Where(sheet => sheet.Portrait).MinBy(sheet => sheet.UnlockLevel)!.Id);
        Popups.GameProfile(0);
        Player.Look("upright-profile", 2);
        PressCross<GameProfilePopup>();
        ChangeOnServer(player => player.Coins += Fortune);
        Popups.RewardView(RewardData.COIN, Fortune, RewardViewPopup.OpenType.MysteryBox, RewardViewPopup.Location.Normal);
        Player.Look("upright-reward", 4);
        Press("COLLECT");
        AwaitClosed<RewardViewPopup>();
        CheckWallet();
    }
}
