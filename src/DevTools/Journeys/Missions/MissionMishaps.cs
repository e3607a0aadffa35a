/*
 * Spoils the requests of the mission hub on purpose and checks that client and server still agree
 * afterwards. Each claim is played once for every kind of fault: set the books, open the tab, call
 * Spoil, press, then let Recover clear the faults, leave the hub and compare the wallet. The later
 * steps deal with hasty presses, unseen purchases and periods that run out. Spoil must follow the
 * preparations and come before the press, so that the claim is hit and not the way to it.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.User;
using orvane.Client.IAP;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server;
using Pelmora.Server.Players;
using SlotGame;

/// <summary>Claims that are refused, lost or pressed twice, and periods that end while their tab is open: the balances stay the server's.</summary>
sealed class MissionMishaps(Traveller player) : MissionJourney(player)
{
    /// <summary>
    /// The order matters to TakeOffer, which prepares its game for the first entry and enters the
    /// same game again for the others.
    /// </summary>
    static readonly FaultKind[] faults = [FaultKind.Refuse, FaultKind.LoseRequest, FaultKind.LoseAnswer];

    public override void Run()
    {
        LogInAsHarvester();
        foreach (FaultKind fault in faults)
        {
            ClaimInPass(fault);
            ClaimFromPreview(fault);
            ClaimInBlitz(fault);
            PickClam(fault);
            TakeOffer(fault);
            ClaimDaily(fault);
        }
        ReadWhileShown();
        BuyPickaxesUnseen();
        PressTwice();
        HurryAway();
        EndPeriods();
        BuyPassUnseen();
    }

    void Spoil(FaultKind fault, string request) => Server.Faults.Add(new(fault, request, 9));

    void Recover()
    {
        // The faults go first, or the requests made on leaving would fail as well.
        Server.Faults.Clear();
        // One step back may close just a layer or a message within the hub, hence up to four
        // tries. The loop ends as soon as the hub is gone.
        for (int i = 0; i < 4 && Shows<MissionPassPopup>(); i++)
        {
            // The hub may also close by itself during the wait, so its absence ends the wait too,
            // and the next line allows for null.
            Player.Await("the hub can be left", () => !Shows<MissionPassPopup>() || Hub.CanBack(), Patience);
            Find<MissionPassPopup>()?.GoBack();
            Player.Pass(1.5);
        }
        AwaitLobby();
        CheckWallet();
    }

    /// <summary>Step 3 pays coins.</summary>
    MissionPassPanel OpenPassWithCoins()
    {
        ChangeOnServer(books =>
        {
            // Step 3 with nothing taken makes the same reward claimable again, so this can be
            // called for every fault and every round.
            books.Missions.Pass.Step = 3;
            books.Missions.Pass.FreeTaken.Clear();
        });
        return OpenTab<MissionPassPanel>(MissionPassPopupTab.MissionPass);
    }

    void ClaimInPass(FaultKind fault)
    {
        OpenPassWithCoins();
        Spoil(fault, "ocean_pass_claim");
        Press(FreeReward(3));
        Settle();
        // When the answer is lost the server has already paid, so the step is complete. When the
        // claim is refused or never arrives, the reward is still there to be taken.
        Player.Check($"the step after {fault}", fault == FaultKind.LoseAnswer ? MyMissionPass.Status.Complete : MyMissionPass.Status.Reward, MyInfo.MissionPass.GetFreeInfo(3).status);
        Recover();
    }

    /// <summary>The rewards stay on the screen until the claim is over, and the balances aren't read while rewards are shown.</summary>
    void ClaimFromPreview(FaultKind fault)
    {
        AskForAll(OpenPassWithCoins());
        Spoil(fault, "ocean_pass_all_claim");
        Press(AwaitPopup<MissionPassFreeRewardPopup>().collectButton);
        AwaitClosed<MissionPassFreeRewardPopup>();
        Recover();
    }

    void ClaimInBlitz(FaultKind fault)
    {
        FulfilBlitzMission(0);
        ChangeOnServer(books => books.Missions.PointEvent.Step = 2);
        TidorBlitzPanel panel = OpenTab<TidorBlitzPanel>(MissionPassPopupTab.TidorBlitz);
        // Two claims are made in this visit, the mission's with COLLECT and the step's with the
        // gauge, so both requests are spoilt beforehand.
        Spoil(fault, "tidor_blitz_mission_claim");
        Spoil(fault, "tidor_blitz_claim");
        Press("COLLECT");
        Settle();
        Press(panel.pointGauge.clickArea);
        DismissError($"blitz-{fault}");
        Recover();
    }

    ClamHarvestPanel OpenLastClam()
    {
        // The last clam always holds the prize.
        ChangeOnServer(books =>
        {
            books.Missions.Clams.Silver.Pickaxes = 2;
            // Bits 1 to 6 are set and bit 0 is clear: six clams are open, and the first one, which
            // FirstClam returns, is the last left.
            books.Missions.Clams.Silver.Open = 0b1111110;
        });
        ClamHarvestPanel panel = OpenTab<ClamHarvestPanel>(MissionPassPopupTab.ClamHarvest);
        Press(panel.entranceLayer.silverClamBoard.playButtons[0]);
        return panel;
    }

    /// <returns>The price of the largest package.</returns>
    Button OpenPickaxes()
    {
        // Both become 0: no clam is open and there is no pickaxe, so pressing a clam opens the
        // packages instead of the clam. Checks after a purchase can then expect exactly the
        // pickaxes bought.
        ChangeOnServer(books => books.Missions.Clams.Silver.Pickaxes = books.Missions.Clams.Silver.Open = 0);
        ClamHarvestPanel panel = OpenTab<ClamHarvestPanel>(MissionPassPopupTab.ClamHarvest);
        Press(panel.entranceLayer.silverClamBoard.playButtons[0]);
        Press(FirstClam(panel));
        Player.Await("the packages", () => panel.purchaseLayer.IsOpened, Patience);
        return panel.purchaseLayer.GetComponentsInChildren<ClamHarvestPanelPickaxCard>()[^1].buyButton;
    }

    /// <summary>
    /// Passing true finds the button even while it is inactive.
    /// </summary>
    static Button FirstClam(ClamHarvestPanel panel) => panel.pickingLayer.clamPickers[0].GetComponentInChildren<Button>(true)!;

    void PickClam(FaultKind fault)
    {
        ClamHarvestPanel panel = OpenLastClam();
        Spoil(fault, "silver_harvest");
        Press(FirstClam(panel));
        DismissError($"clam-{fault}");
        Recover();
    }

    void ReadWhileShown()
    {
        OpenPassWithCoins();
        Press(FreeReward(3));
        AwaitPopup<MissionPassRewardPopup>();
        // The claim is through, but its rewards are still on the screen. Reading the balances now
        // must not upset what the wallet shows once they are collected, which Recover checks.
        ReadBalances();
        CollectRewards("pass-read-meanwhile");
        Settle();
        Recover();
    }

    /// <summary>The connection fails between the purchase and the news of it.</summary>
    void BuyPickaxesUnseen()
    {
        Button price = OpenPickaxes();
        // Set after the packages are open, since opening the tab needs answers from the server.
        // The purchase goes through and only what should tell of it is lost, so the pickaxes show
        // up when the hub is opened anew.
        Spoil(FaultKind.LoseRequest, "mission");
        Pay(price);
        DismissError("pickaxes-unseen");
        AwaitClosed<MissionPassPopup>();
        AwaitLobby();
        OpenTab<ClamHarvestPanel>(MissionPassPopupTab.ClamHarvest);
        Player.Check("the pickaxes", 3, MyInfo.ClamHarvest.SilverClamInfo!.pickax);
        CloseHub();
    }

    void TakeOffer(FaultKind fault)
    {
        // The game that a failure leaves open is the way back in.
        if (fault == faults[0])
            ChangeOnServer(books => books.Bonuses.EpicOpened = 3);
        TopDollarBonusPopup game = OpenOffers();
        Press(game.ui.playButton);
        Spoil(fault, "topdollar_bonus");
        // Both buttons lead to the request spoilt above: the refusal is met on another try, the
        // two losses on taking the offer.
        Press(fault == FaultKind.Refuse ? game.ui.tryButton : game.ui.takeButton);
        DismissError($"offer-{fault}");
        AwaitClosed<TopDollarBonusPopup>();
        Player.Pass(2);
        PressCross<RewardsCenterPopup>();
        Recover();
    }

    void ClaimDaily(FaultKind fault)
    {
        AskForSpins(step: 1, spins: 1);
        Enter(1012);
        Spoil(fault, "daily_quest_claim");
        // A feature would come before the mishap.
        SpinUntilFulfilled(Array.Find(MachineSheets.Find(1012)!.Scenarios, row => row.Name == Scenario.NoWin)!.Id);
        DismissError($"daily-{fault}");
        AwaitEnd("the hub closes");
        // A lost answer means that the server has moved on from step 1 to 2; after the other
        // faults the mission is still unclaimed at step 1.
        Player.Check($"the day's step after {fault}", fault == FaultKind.LoseAnswer ? 2 : 1, MyInfo.DailyMission.Info!.step);

        // Another mission takes the unclaimed one's place, so that the lobby has nothing to say about it.
        AskForSpins(step: 1, spins: 50);
        GoHome();
        CheckWallet();
    }

    void PressTwice()
    {
        OpenPassWithCoins();
        // Worked out before the claim from the client's own coins and the reward's value. A second
        // payment would leave the coins one value too high.
        long expected = MyInfo.Coin + MyInfo.MissionPass.GetFreeInfo(3).value;
        Button reward = FreeReward(3);
        // Invoked directly, without the waiting that Press does, so that both clicks arrive before
        // the game can react to the first.
        reward.clicked.Invoke();
        reward.clicked.Invoke();
        CollectRewards("twice");
        CloseHub();
        Player.Check("the coins", expected, MyInfo.Coin);
    }

    /// <summary>The hub and its tab stay until the rewards have come.</summary>
    void HurryAway()
    {
        // Two ways to leave are tried: null stands for the back button, the other entry for
        // pressing another tab.
        foreach (Action? leave in (Action?[])[null, () => Player.Press("another tab", Hub.tabToggles[(int)MissionPassPopupTab.DailyMission], Patience)])
        {
            OpenPassWithCoins();
            HurryAwayAfter(FreeReward(3), leave);
            Player.Check("the tab that is lit", MissionPassPopupTab.MissionPass, (MissionPassPopupTab)Hub.tabToggles.FindIndex(tab => tab.IsOn));
            CollectRewards("pass-hurried");
            CloseHub();

            ClamHarvestPanel panel = OpenLastClam();
            HurryAwayAfter(FirstClam(panel), leave);
            Player.Await("the prize", () => panel.pickingLayer.IsCollectable, Patience);
            Press(panel.pickingLayer.collectButton);
            Recover();

            Button price = OpenPickaxes();
            Press(price);
            AwaitPopup<BillingPopup>();
            // Backs out of the first purchase, to see that an abandoned one doesn't lock the hub.
            // The same price is then pressed again for the real purchase.
            Player.PressBackKey();
            Player.Await("the hub can be left without buying", Hub.CanBack, Patience);
            Press(price);
            // The button itself is needed for HurryAwayAfter, so it is found by its text; buttons
            // without a text are passed over.
            Button buy = AwaitPopup<BillingPopup>().GetComponentsInChildren<Button>().First(button => button.GetComponentInChildren<Text>()?.Content == "BUY");
            HurryAwayAfter(buy, () =>
            {
                // The purchase has brought it back.
                Popups.HideLoading();
                Player.Pass(0.3);
                (leave ?? BackButtonSystem.Instance.Back)();
            });
            Settle();
            Player.Check("the pickaxes that were paid for", 3, MyInfo.ClamHarvest.SilverClamInfo!.pickax);
            Recover();
        }
    }

    void EndPeriods()
    {
        DailyMissionPanel day = OpenTab<DailyMissionPanel>(MissionPassPopupTab.DailyMission);
        LeapToEnd(() => MyInfo.DailyMission.MissionEndRemainingSec);
        // At most three seconds were left after the leap, so more than an hour can only belong to
        // the next day.
        Player.Await("a new day", () => MyInfo.DailyMission.MissionEndRemainingSec > 3600, Patience);
        Settle();
        Player.Check("the first row", "InProgress", day.missionItems[0].animator.State);

        OpenTab<TidorBlitzPanel>(MissionPassPopupTab.TidorBlitz);
        LeapToEnd(() => MyInfo.TidorBlitz.PointEndRemainingSec);
        // The end of the blitz closes the whole hub, unlike the end of a day, which leaves the tab
        // open with new rows.
        AwaitClosed<MissionPassPopup>();
        AwaitLobby();

        ClamHarvestPanel clams = OpenTab<ClamHarvestPanel>(MissionPassPopupTab.ClamHarvest);
        Press(clams.entranceLayer.goldClamBoard.playButtons[1]);
        Player.Look("clams-later", 1);
        Player.Check("the layer", ClamHarvestPanelLayerState.Message, clams.GetLatestLayerState());
        Player.Await("the message goes", () => clams.GetLatestLayerState() == ClamHarvestPanelLayerState.Entrance, Patience);
        CloseHub();

        // The season ends while the rewards of a claim are shown.
        OpenPassWithCoins();
        // The leap comes before the press: it leaves about three seconds, in which the reward is
        // claimed and its popup opens. ClearedStep falling to 0 then shows the new season.
        LeapToEnd(() => MyInfo.MissionPass.EndRemainingSec);
        Press(FreeReward(3));
        Player.Await("a new season", () => MyInfo.MissionPass.ClearedStep == 0, Patience);
        Settle();
        CheckWallet();
        // The second end comes with no rewards on the screen, and this time the hub closes.
        LeapToEnd(() => MyInfo.MissionPass.EndRemainingSec);
        AwaitClosed<MissionPassPopup>();
        AwaitLobby();
    }

    /// <summary>The pass is bought, and the missions that would tell of it are lost. In mid-spin the hub doesn't ask for them either.</summary>
    void BuyPassUnseen()
    {
        ChangeOnServer(books => books.Missions.Pass.Step = 3);
        Enter(1012);
        Press(OpenTab<MissionPassPanel>(MissionPassPopupTab.MissionPass).unlockButton.button);
        Press(AwaitPopup<MissionPassPurchasePopup>().GetComponentsInChildren<MissionPassPurchaseItem>()[0].buyButton);
        AwaitPopup<BillingPopup>();
        // Set once the billing popup is open, just before BUY, so that the pass is paid for but
        // the client doesn't hear of it.
        Spoil(FaultKind.LoseRequest, "mission");
        Press("BUY");
        DismissError("pass-unseen");
        Press("GREAT!");
        AwaitClosed<MissionPassPurchaseCompletePopup>();

        // Pressed without waiting for the end, so that the hub opens in mid-spin; AwaitEnd further
        // down waits for this spin.
        PressSpin();
        MissionPassPanel panel = OpenTab<MissionPassPanel>(MissionPassPopupTab.MissionPass);
        Settle();
        // The client must still be ignorant here, or the claim below would prove nothing about an
        // unseen purchase.
        Player.Check("a pass that the game knows of", false, MyInfo.MissionPassProduct.HasPurchasedPass);
        AskForAll(panel);
        Press(AwaitPopup<MissionPassFreeRewardPopup>().collectButton);
        AwaitClosed<MissionPassFreeRewardPopup>();
        Settle();
        // Counted on the server, which knows of the pass and hands out the bonus rewards too,
        // although the client showed the preview for free ones.
        Player.Check("the bonus rewards taken", 4, ReadOnServer(books => books.Missions.Pass.BoughtTaken.Count));
        PressCross<MissionPassPopup>();
        AwaitEnd("the spin");
        CheckWallet();
    }
}
