/*
 * Presses the spin button while a Grand jackpot is still being counted and checks that this brings
 * the announcement and not another spin.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1003;

public sealed class Machine1003Tests : GamePlayTest
{
    [Fact]
    public void The_spin_button_ends_the_count_of_a_jackpot_and_starts_no_spin()
    {
        EnterAndWait("1003");
        PressSpin(Array.Find(Sheet1003.Sheet.Scenarios, row => row.Name == Scenario.JackpotNamed("Grand"))!.Id);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.HIT, 60));
        Host.Run(2);
        // The popup must not be up yet after two seconds, or the press below couldn't be what
        // brings it.
        Assert.False(IsAnnounced());

        long spins = Machine.Info.SpinResult.UpdatedCount;
        PressSpin();
        Assert.True(Host.RunUntil(IsAnnounced, 1.5));
        WaitForPlayer();
        // An unchanged count of results shows that the press was used up by ending the count.
        Assert.Equal(spins, Machine.Info.SpinResult.UpdatedCount);
        CheckCoins();

        static bool IsAnnounced() => SceneObject.FindFirst<JackpotPopup1003>() is { SceneObject.ActiveInHierarchy: true };
    }
}
