/*
 * Gives the mission journeys their prepared player and the steps they share: opening a tab of the
 * hub, collecting, paying and changing the server's missions. A journey usually changes the books
 * with ChangeOnServer, opens the tab with OpenTab, presses something, collects, and leaves with
 * CloseHub, which also compares the wallet. Settle stands between these steps, since the hub takes
 * no touches while it loads or while another popup is open. Books have to be changed before the
 * tab is opened, or the client goes on with what it knew.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using orvane.Client.IAP;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Players;
using SlotGame.Popup;

/// <summary>A player whose missions are unlocked, and the ways through the hub.</summary>
abstract class MissionJourney(Traveller player) : RewardJourney(player)
{
    protected override bool MeetsMissions => true;

    protected static MissionPassPopup Hub => SceneObject.FindFirst<MissionPassPopup>()!;

    public override ServerOptions Arrange(ServerOptions usual) => usual with { Features = usual.Features with { Notices = false, WelcomeBack = false } };

    public override void Prepare(Player newcomer)
    {
        // CountedLevel goes along with Level, so that the two start out equal, five levels above
        // the one that unlocks the missions.
        newcomer.Level = newcomer.Missions.CountedLevel = DailyMissionTable.UnlockLevel + 5;
        newcomer.Coins = 500_000_000;
        newcomer.Missions.KnowsOpening = true;
    }

    /// <summary>
    /// The exclamation mark checks nothing: without a T in the scene this returns null. Where the
    /// object may be gone, call it with ?. or ask Shows first.
    /// </summary>
    protected static T Find<T>() where T : class => SceneObject.FindFirst<T>()!;

    protected static bool Shows<T>() where T : class => SceneObject.FindFirst<T>() is not null;

    /// <summary>The harvest begins a day after the week, and the hub opens by itself to say so.</summary>
    protected void LogInAsHarvester()
    {
        // Must come before the login, so that the client's first answer already belongs to the
        // harvest.
        Now = Now.AddDays(2);
        Player.Press("PLAY AS GUEST", LoadingTime);
        AwaitPopup<MissionPassPopup>();
        Player.Look("clams-announced", 2);
        CloseHub();
        AwaitLobby();
    }

    protected T OpenTab<T>(MissionPassPopupTab tab) where T : class
    {
        // What changed on the server counts only with a later time stamp.
        Player.Pass(1.1);
        // With the hub already open the icon is skipped and just the tab changes, so this also
        // serves to go from tab to tab.
        if (!Shows<MissionPassPopup>())
        {
            Press(Find<MissionIconManager>().GetComponentsInChildren<Button>().First(Traveller.CanTouch));
            AwaitPopup<MissionPassPopup>();
        }
        Settle();
        // The enum's value is the index into tabToggles, so the two must keep the same order.
        Player.Press($"the tab {tab}", Hub.tabToggles[(int)tab], Patience);
        Player.Pass(1);
        return Find<T>();
    }

    /// <summary>Waits until the hub alone is open and takes touches, getting rid of news of levels on the way.</summary>
    protected void Settle()
    {
        // Start of the current quiet stretch. Any unrest sets it to now, so a hub that rests for
        // 0.8 seconds and then loads again has to rest for a whole second anew.
        double quietSince = Clock.RealNow;
        Player.Await("the hub is at rest", () =>
        {
            PassVipNews();
            // A missing hub counts as unrest too, since null doesn't match the pattern. Exactly
            // one popup may be open, which is the hub itself.
            if (PopupSystem.Instance.Count != 1 || Popups.IsLoading() || Hub is not { IsInLoading: false, canvasGroup.interactable: true })
                quietSince = Clock.RealNow;
            return Clock.RealNow - quietSince > 1;
        }, 60);
    }

    /// <summary>Purchases and rewards bring VIP points, and with them a new class now and then.</summary>
    protected static void PassVipNews()
    {
        // Acts in one frame of 120, for example in frame 240 and next in 360, which gives a popup
        // time to close before it is told again. It must therefore be called again and again from
        // a waiting loop; a single call mostly does nothing.
        if (Clock.Frame % 120 != 0)
            return;
        Find<VipLevelUpPopup>()?.GoBack();
        Find<VipBenefitPopup>()?.Close();
    }

    protected void CloseHub()
    {
        Settle();
        PressCross<MissionPassPopup>();
        CheckWallet();
    }

    protected void CollectRewards(string look)
    {
        MissionPassRewardPopup popup = AwaitPopup<MissionPassRewardPopup>();
        Player.Await("the rewards are open", () => popup.collectButton.Interactable, Patience);
        Player.Look(look, 0.4);
        Press(popup.collectButton);
        popup.CollectAll();
        Player.Look($"{look}-flight", 0.8);
        // The popup may be destroyed, merely switched off, or covered by news of a VIP level, and
        // each of these ends the wait. The news is left for Settle to close.
        Player.Await("the rewards have flown", () => !popup.Exists() || !popup.SceneObject.ActiveInHierarchy || Shows<VipLevelUpPopup>(), Patience);
    }

    protected void AskForAll(MissionPassPanel panel)
    {
        Press(panel.collectAllButton);
        Press(AwaitPopup<InstantClosablePopup>().okButton!);
    }

    protected void Pay(Button price)
    {
        Press(price);
        AwaitPopup<BillingPopup>();
        Press("BUY");
    }

    /// <summary>
    /// Buys a pass from the button that offers it to the badge of ownership, and ends with the hub
    /// at rest. The hub must be open and the way must lead to the purchase popup.
    /// </summary>
    protected void BuyPass(Button way, MissionPassProductType type)
    {
        Press(way);
        MissionPassPurchaseItem card = AwaitPopup<MissionPassPurchasePopup>().GetComponentsInChildren<MissionPassPurchaseItem>().First(item => item.ProductType == type);
        Player.Look($"pass-{type}-offer", 1);
        Press(card.GetComponentsInChildren<Button>().First(button => button.Name == "info"));
        Player.Look($"pass-{type}-includes", 1);
        PressCross<MissionPassIncludesPopup>();
        // Remembered before paying, because the purchase itself can raise the class. The level
        // popup is awaited only after a change, as it wouldn't come otherwise and the wait would
        // fail.
        VipClassType before = MyInfo.VipClass.Type;
        Pay(card.buyButton);
        AwaitPopup<MissionPassPurchaseCompletePopup>();
        Player.Look($"pass-{type}-bought", 1.5);
        Press("GREAT!");
        if (MyInfo.VipClass.Type != before)
        {
            AwaitPopup<VipLevelUpPopup>();
            Player.Look($"pass-{type}-class", 1.5);
        }
        Settle();
        Player.Look($"pass-{type}-owned");
        Player.Check("the pass", type, MyInfo.MissionPassProduct.State);
    }

    protected static Button FreeReward(int step) => StepAt(step).basicItem.freeElement.button;

    /// <summary>
    /// Searches the scene, so the pass tab must be open; First throws if no container carries the
    /// step.
    /// </summary>
    protected static MissionPassItemContainer StepAt(int step) => SceneObject.FindAll<MissionPassItemContainer>().First(item => item.Step == step);

    protected void FulfilBlitzMission(int index) => ChangeOnServer(books =>
    {
        // The index counts from 0 in the server's list. Count is set to Goal, so the mission is
        // ready to claim without a spin.
        Pelmora.Server.Features.Missions.Mission mission = books.Missions.PointEvent.Missions[index].Mission;
        mission.Count = mission.Goal;
    });

    /// <summary>Makes the day's mission one of a few spins, which the machine hears of when it is entered.</summary>
    protected void AskForSpins(int step, int spins) => ChangeOnServer(books =>
    {
        // Sets the step together with a new mission, so an earlier mission's progress doesn't
        // carry over. Call it before Enter or before the hub is opened.
        books.Missions.Daily.Step = step;
        books.Missions.Daily.Mission = new() { Kind = "spin", Goal = spins, Stake = 1000 };
    });

    protected void SpinUntilFulfilled(int scenario = 0)
    {
        // Stops one spin short: with a goal of 5 it spins at counts 0 to 3 and leaves at 4, and
        // with a goal of 1 it doesn't spin at all. The last spin is just pressed, because the
        // reward interrupts it and the caller has to deal with that. A Spin that didn't raise the
        // count would keep this loop going.
        while (!ReadOnServer(books => books.Missions.Daily.Mission.Count + 1 >= books.Missions.Daily.Mission.Goal))
            Spin(scenario);
        PressSpin(scenario);
    }

    protected void CollectDaily(Func<DailyMissionRewardPopup, BaseDailyMissionRewardPanel> panelOf, string look)
    {
        // The spin that fulfils the mission may bring a feature first.
        if (SceneObject.FindFirst<DailyMissionRewardPopup>() is null)
            AwaitAsPlayer("the mission's reward", () => SceneObject.FindFirst<DailyMissionRewardPopup>() is not null, LongestSpin);
        // The popup holds a panel for items and one for points; panelOf picks the one to collect,
        // so a caller can collect both in turn from the same popup.
        BaseDailyMissionRewardPanel panel = panelOf(AwaitPopup<DailyMissionRewardPopup>());
        Player.Await(look, () => panel.collectButton.Interactable, Patience);
        Player.Look(look, 0.5);
        Press(panel.collectButton);
        Player.Look($"{look}-flight", 1.1);
    }

    /// <summary>Moves the clock to three seconds before an end. The client learns the time with the next answer.</summary>
    protected void LeapToEnd(Func<long> remaining)
    {
        // With 500 seconds remaining the clock moves by 497. The time left is passed as a function
        // because it is read again after the refresh, until the client's own value has followed.
        // The hub must be open for that refresh.
        Now = Now.AddSeconds(remaining() - 3);
        Hub.contentPanels[0].OnRefresh!();
        Player.Await("the end is near", () => remaining() <= 3, Patience);
    }

    protected TopDollarBonusPopup OpenOffers()
    {
        Press(OpenRewards().GetComponentInChildren<TopDollarBonusPanel>()!.stackButton.collectButton);
        return AwaitPopup<TopDollarBonusPopup>();
    }
}
