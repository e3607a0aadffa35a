/*
 * Follows the animator of the red pot on machine 1061 while a coin flies to it, and checks the
 * order of its states. Follow samples the animator during both waits, so a change is caught
 * whether the machine is still spinning, idle or already answering the next spin.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Players;
using SlotGame.Machine;
using SlotGame.Machine.S1061;

public sealed class Pots1061Tests : GamePlayTest
{
    const int CoinsInAllPots = 12, NoWin = 14;

    /// <summary>The next spin is answered while the coins are still flying.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void A_pot_flashes_and_then_rises_when_its_coin_has_landed(bool spinsOn)
    {
        EnterAndWait("1061");
        Animator pot = ((SlotMachine1061)Machine).potProgress.RedPot;
        List<string> states = [pot.State];
        PressSpin(CoinsInAllPots);
        Assert.True(Host.RunUntil(() => Follow() && Machine.CurrentState == SlotMachineState.IDLE, 30));
        if (spinsOn)
            PressSpin(NoWin);
        Host.RunUntil(() => Follow() && pot.State == "rest 2", 8);
        // The resting states before the rise are dropped, but order and repeats still count: a
        // second flash would fail.
        Assert.Equal([PotProgress1061.Collect, PotProgress1061.Upgrade, "rise 2", "rest 2"], states.Where(state => state is not (PotProgress1061.Idle or "rest 1")));

        // It notes a state only when it differs from the last one, and returns true so that it can
        // lead each wait condition.
        bool Follow()
        {
            if (states[^1] != pot.State)
                states.Add(pot.State);
            return true;
        }
    }

    protected override void Prepare(Player newcomer) => Progress.Raise(newcomer, Sheet1061.Sheet.UnlockLevel);
}
