/*
 * Walks a test player through the hub's tabs for the pass, the blitz, the clam harvest and the
 * daily missions, and through the bonus game of offers. Run logs in once and plays the sections in
 * a fixed order on one account, so wallet and books carry over from one to the next. A section
 * writes the state it needs into the server's books, presses its way through the popups, collects,
 * and compares what the client holds with the server or with fixed values. Waits stand between
 * presses because rewards fly and popups open and close in the meantime.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Features;
using Pelmora.Server.Features.Store;
using Pelmora.Server.Players;
using SlotGame.Machine;

/// <summary>Every tab of the hub and the game of offers, by touch.</summary>
sealed class Missions(Traveller player) : MissionJourney(player)
{
    public override void Run()
    {
        LogInAsHarvester();
        Player.Look("lobby", 1);
        Pass();
        Blitz();
        Clams();
        Offers();
        Daily();
    }

    void Pass()
    {
        // Step 9 lies beyond level 5, whose free reward is pressed by itself below and must then
        // read Complete.
        ChangeOnServer(books => books.Missions.Pass.Step = 9);
        MissionPassPanel panel = OpenTab<MissionPassPanel>(MissionPassPopupTab.MissionPass);
        Player.Look("pass");
        Press(panel.prevPageMoveButton);
        Player.Pass(0.6);
        Press(FreeReward(5));
        CollectRewards("pass-one");
        Settle();
        CheckWallet();
        Player.Check("the step", MyMissionPass.Status.Complete, MyInfo.MissionPass.GetFreeInfo(5).status);

        // With three kinds of fish, more is waiting than the window can show at once.
        ChangeOnServer(books => books.Missions.Pass.Step = 18);
        AskForAll(panel);
        MissionPassFreeRewardPopup preview = AwaitPopup<MissionPassFreeRewardPopup>();
        Player.Look("pass-preview", 1.5);
        Press(preview.bonusBenefitButton);
        Player.Look("pass-see-more", 1);
        PressCross<MissionPassSeeMorePopup>();
        // The books go back from 18 to 9 while the preview is still open. The collect press that
        // follows therefore meets a server at step 9, and the checks below compare the client with
        // that state.
        ChangeOnServer(books => books.Missions.Pass.Step = 9);
        Press(preview.collectButton);
        Player.Look("pass-preview-flight", 2);
        Settle();
        CheckWallet();
        Player.Check("the VIP points", ReadOnServer(books => books.VipPoints), MyInfo.VipClass.Xp);
        Player.Check("free rewards left", false, MyInfo.MissionPass.CollectFreeEnabled);

        // Step 6's bonus button leads to the purchase as long as the pass isn't owned. Once it is
        // bought, the same kind of button on step 7 collects its reward.
        BuyPass(StepAt(6).basicItem.bonusElement.button, MissionPassProductType.MissionPass);
        Press(StepAt(7).basicItem.bonusElement.button);
        CollectRewards("pass-bonus");
        Settle();
        Press(panel.buyLevelsButton);
        Player.Look("pass-levels", 1);
        Pay(AwaitPopup<MissionPassReachLevelPopup>().buyLevelItems[1].GetComponentInChildren<Button>()!);
        Settle();
        Player.Check("the level", 20, MyInfo.MissionPass.ClearedStep);
        AskForAll(panel);
        CollectRewards("pass-all");
        Settle();
        CheckWallet();
        Player.Check("rewards left", false, MyInfo.MissionPass.CollectEnabled);

        // The scroll takes 1.5 seconds and the look 2, so the list has come to rest before the
        // unlock button is pressed.
        panel.itemListView.GoToLast(1.5f);
        Player.Look("pass-vaults", 2);
        BuyPass(panel.unlockButton.button, MissionPassProductType.SuperPass);
        CloseHub();
    }

    void Blitz()
    {
        FulfilBlitzMission(1);
        // Step and points are set before the tab is opened. Two step rewards are taken from here
        // on: one through the gauge, the other after the mission's own reward. That makes the 2 in
        // Taken further down.
        ChangeOnServer(books =>
        {
            books.Missions.PointEvent.Step = 2;
            books.Missions.PointEvent.Points = 500;
        });
        TidorBlitzPanel panel = OpenTab<TidorBlitzPanel>(MissionPassPopupTab.TidorBlitz);
        Player.Look("blitz");
        Press(panel.pointGauge.clickArea);
        CollectRewards("blitz-step");
        Settle();
        Press("COLLECT");
        CollectRewards("blitz-mission");
        CollectRewards("blitz-step-reached");
        Settle();
        CheckWallet();
        Player.Check("the steps taken", 2, ReadOnServer(books => books.Missions.PointEvent.Taken.Count));
        Player.Check("the gauge", "200 / 900", panel.pointGauge.pointText.Content);
        Press(panel.pointGauge.clickArea);
        Player.Look("blitz-list", 1);
        panel.pointRewardTooltip.listView.GoToLast(0.5f);
        Player.Look("blitz-list-end", 1);
        Hub.GoBack();
        CloseHub();
    }

    void Clams()
    {
        // Pickaxes are given for the silver board alone. When a board runs out, Harvest buys more
        // on the way.
        ChangeOnServer(books => books.Missions.Clams.Silver.Pickaxes = 9);
        ClamHarvestPanel panel = OpenTab<ClamHarvestPanel>(MissionPassPopupTab.ClamHarvest);
        Press(panel.infoButton);
        InfoPagePopup help = AwaitPopup<InfoPagePopup>();
        Player.Look("clams-help", 1);
        Press(help.rightArrow);
        Player.Look("clams-help-next", 1);
        PressCross<InfoPagePopup>();
        Harvest(panel, panel.entranceLayer.silverClamBoard);
        Harvest(panel, panel.entranceLayer.goldClamBoard);
        Player.Look("clams-collected", 1);
        CloseHub();
    }

    /// <summary>
    /// Empties one board from its play button to its prize. The loop asks the client's selected
    /// clam info whether clams are left, so the press on the play button and the second after it
    /// must have selected a board, or there is no info to ask.
    /// </summary>
    void Harvest(ClamHarvestPanel panel, ClamHarvestPanelClamBoard board)
    {
        Press(board.playButtons[0]);
        ClamHarvestPanelPickingLayer bed = panel.pickingLayer;
        Player.Pass(1);
        for (int picks = 0; !MyInfo.ClamHarvest.SelectedClamInfo!.IsAllClamsPicked; picks++)
        {
            // Looked at before each pick, because running out of pickaxes puts the purchase layer
            // in the way of the bed.
            if (panel.GetLatestLayerState() == ClamHarvestPanelLayerState.Purchase)
            {
                // The state can change before the layer has finished opening, hence the wait for
                // IsOpened as well.
                Player.Await("the packages", () => panel.purchaseLayer.IsOpened, Patience);
                Player.Look("clams-packages");
                Pay(panel.purchaseLayer.GetComponentsInChildren<ClamHarvestPanelPickaxCard>()[^1].buyButton);
                // The layer going inactive is taken as the sign that the pickaxes are there.
                // Pressing a clam earlier would hit the layer.
                Player.Await("the pickaxes arrive", () => !panel.purchaseLayer.SceneObject.ActiveSelf, Patience);
                Settle();
            }
            // With picks counted from 0, this is the moment after two clams have been opened and
            // before the third.
            if (picks == 2)
                Player.Look($"clams-{board.Name}");
            Press(bed.clamPickers.First(clam => clam.State == ClamHarvestPanelClamPickerState.Close).GetComponentInChildren<Button>()!);
            // Time for the clam to open and for the client's info to follow. Otherwise the next
            // turn could find the same clam still closed and press it again.
            Player.Pass(2);
        }
        Player.Await("the prize", () => bed.IsCollectable, Patience);
        Player.Look($"clams-{board.Name}-prize", 0.3);
        Press(bed.collectButton);
        Player.Await("the entrance", () => board.SceneObject.ActiveInHierarchy, 40);
        Settle();
        CheckWallet();
        Player.Check("the button", "COLLECTED", board.buttonText.Content);
    }

    void Offers()
    {
        ChangeOnServer(books => books.Bonuses.EpicOpened = 3);
        TopDollarBonusPopup game = OpenOffers();
        // One try turns down the first offer, so the take button below accepts the second.
        Play(game, "normal", tries: 1);
        Press(game.ui.takeButton);
        CollectDeal(game, "normal");
        Decline(game.firstPurchaseView);
        // Inactive buttons are included because the lookup runs before Pay can wait for the view
        // to appear.
        Pay(game.secondPurchaseView.GetComponentInChildren<Button>(true)!);

        // The fifth offer is taken unasked.
        Play(game, "deluxe", tries: 4);
        CollectDeal(game, "deluxe");
        LeaveOffers();

        // A game that was left at its second offer, which holds both special cards.
        ChangeOnServer(books => books.Bonuses.TopDollar = new() { Dollar = 10_000, Offer = 1, Hand = [10, 555, 666], Picks = [40, 20, 100], Multiplier = 4 });
        game = OpenOffers();
        Player.Await("the offer", () => game.ui.takeButton.Interactable, Patience);
        Player.Look("offers-offer", 0.5);
        Press(game.ui.takeButton);
        Press(game.cardPickView.cardInfo[1].button);
        Player.Look("offers-cards", 1.8);
        // The third object stands for the last card of the hand, and it must show the multiplier
        // of 4 that was put into the books.
        Player.Await("the wheel's result", () => game.feature.topDollarObjects[2].valueText!.Content == "4x", Patience);
        Player.Look("offers-wheel");
        CollectDeal(game, "special");
        Player.Check("the points taken", "200", game.rewardView.topDollarText.Content);
        // The reward view and the board show the same amount in two places, and both must agree.
        Player.Check("those that the board's display names", "200", game.ui.currentOffer.Content);
        Decline(game.firstPurchaseView);
        Decline(game.secondPurchaseView);
        LeaveOffers();
    }

    /// <summary>
    /// Starts a round and presses for another offer as often as tries says: 1 stops at the second
    /// offer, 4 brings the fifth. It returns without taking anything; the caller takes the offer or
    /// goes on to CollectDeal.
    /// </summary>
    void Play(TopDollarBonusPopup game, string name, int tries)
    {
        Player.Await("the board", () =>
        {
            // Runs at every poll, as news may come up at any moment of the wait and cover the play
            // button.
            PassVipNews();
            return Traveller.CanTouch(game.ui.playButton);
        }, Patience);
        Player.Look($"offers-{name}", 1);
        Press(game.ui.playButton);
        for (int i = 0; i < tries; i++)
            Press(game.ui.tryButton);
    }

    /// <summary>
    /// Waits for a round's total, collects it and compares the wallets. It serves rounds that end
    /// with or without a special card.
    /// </summary>
    void CollectDeal(TopDollarBonusPopup game, string name)
    {
        Player.Await("the total", () =>
        {
            // A dealt special card halts the round until a card is picked. While the picking view
            // is up, the first card is chosen for the player, on frames divisible by 120 so that
            // the view has time to react.
            if (Clock.Frame % 120 == 0 && game.cardPickView.SceneObject.ActiveSelf)
                game.cardPickView.cardInfo[0].button.clicked.Invoke();
            return Traveller.CanTouch(game.rewardView.collectButton);
        }, 60);
        Player.Look($"offers-{name}-result", 0.6);
        Press(game.rewardView.collectButton);
        CheckWallet();
    }

    void Decline(TopDollarBonusPurchaseView view)
    {
        Player.Await("the deluxe offer", () => view.SceneObject.ActiveSelf, Patience);
        Player.Look("offers-purchase", 1);
        // The view's last button is the one that turns the offer down.
        Press(view.GetComponentsInChildren<Button>()[^1]);
    }

    void LeaveOffers()
    {
        AwaitClosed<TopDollarBonusPopup>();
        Player.Look("rewards", 2);
        Player.Check("the games left", 0L, MyInfo.RewardsCenter.TopDollarBonusCount);
        PressCross<RewardsCenterPopup>();
        AwaitLobby();
    }

    void Daily()
    {
        // Sets up the step and a small number of spins, so that a few rounds at a machine are
        // enough.
        AskForSpins(step: 2, spins: 3);
        OpenTab<DailyMissionPanel>(MissionPassPopupTab.DailyMission);
        Player.Look("daily");
        OpenTab<TidorBlitzPanel>(MissionPassPopupTab.TidorBlitz);
        // Read before the press, which leaves the hub for that very machine.
        int machine = MyInfo.TidorBlitz.GetMissionInfo(0)!.slotID;
        Press(Find<TidorBlitzPanel>().missionItemContent.GetComponentInChildren<TidorBlitzMissionItem>()!.GetComponentInChildren<Button>()!);
        AwaitMachine();
        Player.Check("the machine", $"{machine}", MyInfo.SlotGame.currentSlotID);
        GoHome();
        GoOnFromSpin();
        GoHome();
        // GoOnFromSpin has raised the mission to 100 spins. Without this reset SpinUntilFulfilled
        // would have all of them to do.
        AskForSpins(step: 2, spins: 3);
        Enter(1012);
        Player.Look("machine", 1);
        SpinUntilFulfilled();
        CollectDaily(popup => popup.itemRewardPanel, "daily-reward");
        AwaitClosed<DailyMissionRewardPopup>();
        Player.Look("daily-next", 2.2);
        AwaitEnd("the hub closes");
        CheckWallet();
        Player.Check("the day's step", 3, MyInfo.DailyMission.Info!.step);

        GoHome();
        AskForSpins(step: 5, spins: 2);
        // Ten points short of the week's goal, so that the points of the day's last mission reach
        // it. That is why the item reward is followed by the point reward below.
        ChangeOnServer(books => books.Missions.Daily.WeeklyPoints = DailyMissionTable.WeeklyGoal - 10);
        Enter(1012);
        SpinUntilFulfilled();
        CollectDaily(popup => popup.itemRewardPanel, "daily-last");
        CollectDaily(popup => popup.pointRewardPanel, "daily-week");
        DailyMissionItemRewardPanel last = Find<DailyMissionRewardPopup>().itemRewardPanel;
        // The button becomes usable once the popup has gone through both rewards.
        Player.Await("the day is finished", () => last.continueButton.Interactable, Patience);
        Player.Look("daily-finished", 0.5);
        Press(last.continueButton);
        Player.Look("daily-all-done", 1.8);
        AwaitEnd("the hub closes");
        CheckWallet();
        Player.Check("the week is claimed", true, ReadOnServer(books => books.Missions.Daily.IsWeekClaimed));
    }

    /// <summary>Auto spin ends, and the running spin is seen to its end before the way leads on.</summary>
    void GoOnFromSpin()
    {
        // More spins than the 50 that auto spin is asked for, so the mission can't be fulfilled
        // while the way to the other machine is tested.
        AskForSpins(step: 2, spins: 100);
        Enter(1012);
        Machine.MachineUI!.OnAutoCountButtonClick(50);
        OpenTab<TidorBlitzPanel>(MissionPassPopupTab.TidorBlitz);
        string machine = $"{MyInfo.TidorBlitz.GetMissionInfo(0)!.slotID}";
        Button go = Find<TidorBlitzPanel>().missionItemContent.GetComponentInChildren<TidorBlitzMissionItem>()!.GetComponentInChildren<Button>()!;
        // Opening the hub has to catch the machine in mid-spin. In IDLE there would be nothing to
        // hold back the change of machine.
        Player.Check("a spin is held", true, Machine.CurrentState != SlotMachineState.IDLE);
        Player.Press("GO", go, Patience);
        AwaitClosed<MissionPassPopup>();
        // Checked as soon as the hub has closed: the player is still at 1012 until the held spin
        // is over, and the wait below sees the change.
        Player.Check("the machine during its spin", "1012", MyInfo.SlotGame.currentSlotID);
        Player.Await("the mission's machine", () => MyInfo.SlotGame.currentSlotID == machine, Patience);
        Player.Look("go-on", 0.5);
        AwaitMachine();
        CheckWallet();
    }
}
