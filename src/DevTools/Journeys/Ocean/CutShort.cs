/*
 * Restarts the game while a popup is open or in the middle of something, then opens the same popup
 * again and looks for traces of the first time. Each Leave method opens its popup, calls BeginAnew
 * and comes back from the lobby. The offers, the chest and the shop are reached from there, so
 * they come first; the contest is last because it needs the sea, with its glass wiped.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.UI;
using Pelmora.Engine;
using Pelmora.Server.Data.Bonuses;

/// <summary>The game begins anew behind an open popup, as after an hour's absence. Popups that are kept must not remember it.</summary>
sealed class CutShort(Traveller player) : SeaKeeper(player)
{
    public override void Prepare(Pelmora.Server.Players.Player newcomer)
    {
        base.Prepare(newcomer);
        // Puts the count where the game of offers can be played; the key below is for the chest
        // that LeaveChest opens.
        newcomer.Bonuses.EpicOpened = ChestTable.EpicForTopDollar;
        newcomer.Bonuses.GoldKeys = 1;
    }

    public override void Run()
    {
        LogInAsGuest();
        LeaveGameOfOffers();
        LeaveChest();
        LeaveShop();
        GoToSea();
        WipeGlass();
        AwaitSea();
        LeaveContest();
    }

    /// <summary>
    /// A restart ends in the lobby wherever it began, so scenes in the sea have to call GoToSea
    /// again.
    /// </summary>
    void BeginAnew()
    {
        StartAgain();
        AwaitLobby();
    }

    void LeaveGameOfOffers()
    {
        Press(OpenRewards().GetComponentInChildren<TopDollarBonusPanel>()!.stackButton.collectButton);
        AwaitPopup<TopDollarBonusPopup>();
        BeginAnew();
        OpenRewards();
        Player.Look("rewards-again", 1);
        PressCross<RewardsCenterPopup>();
    }

    void LeaveChest()
    {
        Press(OpenRewards().GetComponentInChildren<GoldChestPanel>()!.timeButton.collectButton);
        AwaitPopup<RewardViewPopup>();
        // Lets the opening of the chest get under way, so that the restart cuts into it.
        Player.Pass(1);
        BeginAnew();
        RewardsCenterPopup center = OpenRewards();
        // The restart may have caught the button at another speed. A popup that is kept would
        // still have it, so the normal speed of 1 is expected here, and below it a chest that
        // doesn't think its reward is open.
        Player.Check("the speed of the chest's button", 1f, center.GetComponentInChildren<GoldChestPanel>()!.timeButton.animator.speed);
        Player.Check("a chest that is open", false, center.GetComponentInChildren<ChestOpener>()!.IsRewardPopupOpened);
        PressCross<RewardsCenterPopup>();
    }

    void LeaveShop()
    {
        // The restart follows the press directly. Opening the shop and closing it by its cross
        // must then work as usual.
        Press(OpenShop().GetComponentInChildren<ShopBonusPanel>()!.collectButton);
        BeginAnew();
        OpenShop();
        PressCross<ShopPopup>();
    }

    void LeaveContest()
    {
        Open<SocialPopup>("CONTEST");
        Press("TAKE A PICTURE");
        BeginAnew();
        GoToSea();
        AwaitSea();
        SocialPopup contest = Open<SocialPopup>("CONTEST");
        Player.Look("contest-again");
        // The restart came while the camera was open, and the contest must begin with the votes
        // again.
        Player.Check("the camera before the votes", false, contest.capture.SceneObject.ActiveSelf);
        Press("TAKE A PICTURE");
        // The hidden canvas of the sea shows that the camera still opens properly a second time;
        // AwaitSea at the end needs the menus back.
        Player.Await("the menus make way for the camera", () => !Manager.OceanLobby.canvas.Enabled, Patience);
        PressCross<SocialPopup>();
        AwaitSea();
    }

    ShopPopup OpenShop()
    {
        // The button is looked up at each call, because LeaveShop calls this before and after a
        // restart.
        Press(SceneObject.FindFirst<TopUI>()!.shopButton.GetComponentInChildren<Button>()!);
        return AwaitPopup<ShopPopup>();
    }
}
