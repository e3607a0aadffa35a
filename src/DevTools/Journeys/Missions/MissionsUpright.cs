/*
 * Takes the daily mission, the pass, the blitz and the clam harvest through their popups while an
 * upright machine stays loaded behind them. Run first fulfils a mission by spinning, then opens
 * the hub over the machine and goes from tab to tab without closing it. The harvest is brought to
 * its end while its bed is open, and closing the hub must lead back to the machine.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Players;

/// <summary>The hub and its popups inside an upright machine.</summary>
sealed class MissionsUpright(Traveller player) : MissionJourney(player)
{
    const int Upright = 1050;

    public override void Prepare(Player newcomer)
    {
        base.Prepare(newcomer);
        // Taken from the machine's own sheet, so the player can enter it from the start.
        // CountedLevel moves along with Level, so that no level counts as newly reached. A missing
        // sheet would end the journey here.
        newcomer.Level = newcomer.Missions.CountedLevel = MachineSheets.Find(Upright)!.UnlockLevel;
    }

    public override void Run()
    {
        LogInAsHarvester();
        AskForSpins(step: 2, spins: 2);
        Enter(Upright);
        Player.Look("machine", 1);
        SpinUntilFulfilled();
        CollectDaily(popup => popup.itemRewardPanel, "daily-reward");
        AwaitEnd("the hub closes");
        CheckWallet();

        // Books and blitz mission are prepared before the hub opens, since the tabs below are
        // visited in one go.
        ChangeOnServer(books => books.Missions.Pass.Step = 4);
        FulfilBlitzMission(0);
        DailyMissionPanel day = OpenTab<DailyMissionPanel>(MissionPassPopupTab.DailyMission);
        Press(day.GetComponentsInChildren<Button>().First(button => button.Name == "info"));
        Player.Look("daily", 0.6);
        Press(day.infoTooltip.closeButton);
        Player.Await("the tooltip goes", () => !day.infoTooltip.SceneObject.ActiveSelf, Patience);

        MissionPassPanel pass = OpenTab<MissionPassPanel>(MissionPassPopupTab.MissionPass);
        BuyPass(pass.unlockButton.button, MissionPassProductType.MissionPass);
        Press(pass.collectAllButton);
        // Collecting everything asks for a confirmation first; the rewards come after its OK.
        Press(AwaitPopup<InstantClosablePopup>().okButton!);
        CollectRewards("pass-all");

        OpenTab<TidorBlitzPanel>(MissionPassPopupTab.TidorBlitz);
        Player.Look("blitz");
        Press("COLLECT");
        CollectRewards("blitz-mission");
        CollectRewards("blitz-step");

        ClamHarvestPanel clams = OpenTab<ClamHarvestPanel>(MissionPassPopupTab.ClamHarvest);
        Player.Look("clams", 1);
        Press(clams.entranceLayer.silverClamBoard.playButtons[0]);
        Player.Look("clam-bed", 1);

        // The harvest ends under the player's hands.
        LeapToEnd(() => MyInfo.ClamHarvest.EndRemainingSec);
        Player.Await("the end", () => MyInfo.ClamHarvest.EndRemainingSec == 0, Patience);
        // The bed is still on show after the end, and touching a clam is what brings up the
        // message.
        Press(clams.pickingLayer.clamPickers[0].GetComponentInChildren<Button>()!);
        Player.Look("clams-over", 0.8);
        Player.Check("the message", nameof(ClamHarvestPanelMessageType.TimeIsOver), clams.messageLayer.MessageVisibleToggle.ActiveObject!.Name);
        // The message gives way to the bed by itself, and the close button is pressed after that.
        Player.Await("the message goes", () => clams.GetLatestLayerState() == ClamHarvestPanelLayerState.Picking, Patience);
        Press(clams.closeButton);
        CloseHub();
        AwaitMachine();
    }
}
