/*
 * Compares the height of the pot coin in machine 1070 before and after a restart during free
 * spins, then checks that it ends lower once play is over.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1070;

public sealed class Machine1070Tests : GamePlayTest
{
    SlotMachine1070 Safari => (SlotMachine1070)Machine;

    [Fact]
    public void The_basket_is_as_full_as_before_for_who_comes_back_during_free_spins()
    {
        EnterAndWait("1070");
        PressSpin(Array.Find(Sheet1070.Sheet.Scenarios, row => row.Name == Scenario.FreeSpins)!.Id);
        float left = AwaitFreeSpin();
        StartAnew();
        Enter("1070");
        Assert.Equal(left, AwaitFreeSpin(), 0.01f);
        WaitForPlayer(400);
        Assert.True(Safari.potCoinTransform.LocalPosition.Y < left);
    }

    float AwaitFreeSpin()
    {
        Assert.True(Host.RunUntil(() => Machine is { CurrentReelMode: ReelMode.Free, CurrentState: SlotMachineState.SPIN_STOP }, 120));
        // Runs on for the length of the coin's move, so that its height isn't read halfway.
        Host.Run(Safari.potCoinMoveTime);
        return Safari.potCoinTransform.LocalPosition.Y;
    }
}
