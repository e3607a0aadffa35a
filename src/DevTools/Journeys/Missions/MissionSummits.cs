/*
 * Plays the far end of the pass and of the point event. Vaults buys the two better passes in turn
 * and opens the vault that belongs to each; LastStep puts the event just before its last step and
 * crosses the goal three times. Progress is written into the server's books while the hub is
 * closed, so that the tab opens with it.
 */
namespace Pelmora.DevTools;

using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using Pelmora.Server.Data.Missions;
using Pelmora.Server.Players;

/// <summary>What only a keen player sees: the better passes, both vaults, and the point event's last step, which pays again and again.</summary>
sealed class MissionSummits(Traveller player) : MissionJourney(player)
{
    public override void Run()
    {
        LogInAsGuest();
        Vaults();
        LastStep();
    }

    void Vaults()
    {
        MissionPassPanel panel = OpenTab<MissionPassPanel>(MissionPassPopupTab.MissionPass);
        BuyPass(panel.unlockButton.button, MissionPassProductType.BoostPass);
        Player.Check("the level", MissionPassProductTable.BoostSteps, MyInfo.MissionPass.ClearedStep);
        // The last step is Steps - 1: with 30 steps and 10 super steps the vaults would lie at 29
        // and 39. The second can be reached only after the super pass is bought.
        OpenVault(MissionPassTable.Steps - 1, place => place.missionVaultItem);
        BuyPass(StepAt(MissionPassTable.Steps).superVaultItem.button, MissionPassProductType.SuperPass);
        OpenVault(MissionPassTable.Steps + MissionPassTable.SuperSteps - 1, place => place.superVaultItem);
    }

    void OpenVault(int step, Func<MissionPassItemContainer, MissionPassVaultItem> vaultOf)
    {
        CloseHub();
        ChangeOnServer(books => books.Missions.Pass.Step = step);
        OpenTab<MissionPassPanel>(MissionPassPopupTab.MissionPass);
        Player.Look($"vault-{step}");
        // Read before the vault is pressed, while the coins don't yet hold the reward.
        long expected = MyInfo.Coin + MyInfo.MissionPass.GetBonusInfo(step).value;
        Press(vaultOf(StepAt(step)).button);
        CollectRewards($"vault-{step}-reward");
        Settle();
        CheckWallet();
        Player.Check("the coins", expected, MyInfo.Coin);
        Player.Check("the vault can be opened again", false, vaultOf(StepAt(step)).button.Interactable);
        Player.Look($"vault-{step}-taken");
    }

    void LastStep()
    {
        const int Lacking = 100;
        // With 10 steps, Step becomes 9 and Range(1, 8) marks 1 to 8 as taken, so the first round
        // claims step 9 and arrives at the last.
        int last = PointEventTable.Steps.Length;
        int goal = PointEventTable.Steps[^1].Points;
        CloseHub();
        ChangeOnServer(books =>
        {
            books.Missions.PointEvent.Step = last - 1;
            books.Missions.PointEvent.Taken = [.. Enumerable.Range(1, last - 2)];
        });

        // Onto the last step, and twice over its end.
        for (int round = 0; round < 3; round++)
        {
            ChangeOnServer(books => books.Missions.PointEvent.Points = goal - Lacking);
            // The round is also the mission's index, so a fresh mission is fulfilled each time;
            // the list needs at least three.
            FulfilBlitzMission(round);
            TidorBlitzPanel panel = OpenTab<TidorBlitzPanel>(MissionPassPopupTab.TidorBlitz);
            long before = MyInfo.Coin;
            Press("COLLECT");
            CollectRewards($"last-step-{round}-mission");
            // The mission's points fill the gauge, so the step's reward follows the mission's
            // without another press.
            CollectRewards($"last-step-{round}-reward");
            Settle();
            Player.Look($"last-step-{round}");
            Player.Check("the step has paid", true, MyInfo.Coin > before);
            Player.Check("the step", "MAX", panel.pointGauge.stepText.Content);
            // Points beyond the goal carry over: with a goal of 1000 and 300 points for the
            // mission, 900 + 300 - 1000 leaves 200, which is 300 - Lacking.
            Player.Check("the gauge", $"{PointEventTable.Difficulties[0].EventPoints - Lacking} / {goal}", panel.pointGauge.pointText.Content);
            Player.Check("rewards left", false, panel.pointGauge.rewardCountObject.ActiveSelf);
            CloseHub();
        }
    }
}
