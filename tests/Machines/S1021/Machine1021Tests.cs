/*
 * Plays machine 1021 through free spins and holds its collection gauge against the count in the
 * server's extras once a spin's result has ended. The client is started anew before the first and
 * third of the nine spins, so the gauge must also be rebuilt from what the server sends.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.Machine;
using SlotGame.Machine.S1021;

public sealed class Machine1021Tests : GamePlayTest
{
    const int WholeHerd = 1;

    [Fact]
    public void The_gauge_follows_the_server_also_after_a_restart_and_turned_animals_pay_as_they_are_shown()
    {
        EnterAndWait("1021");
        PressSpin(WholeHerd);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.FREESPIN_START, 60));
        for (int spin = 0; spin < 9; spin++)
        {
            if (spin is 0 or 2)
            {
                StartAnew();
                Enter("1021");
            }
            // Waiting for the stop first keeps the next wait from being met by the RESULT_END of
            // the spin before.
            Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_STOP, 120));
            Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.RESULT_END, 120));
            GoldenCollect1021 gauge = ((SlotMachine1021)Machine).goldenCollect;
            long herd = Sheet1021.Collected.In(Machine.Info.extras);
            Assert.True(gauge.SceneObject.ActiveInHierarchy);
            // A herd of 6 gives On2 and Open1. From 16 on the panel stays at Open4 while the
            // circle goes on cycling.
            Assert.Equal(($"On{herd % 4}", $"Open{Math.Min(herd / 4, 4)}"), (gauge.circleAnimator.State, gauge.pannelAnimator.State));
            ScreenPays.Check(Machine, Sheet1021.Sheet);
        }
        WaitForPlayer(900);
        CheckCoins();
    }

    protected override void Prepare(Server.Players.Player newcomer) => Pelmora.Server.Players.Progress.Raise(newcomer, Sheet1021.Sheet.UnlockLevel);
}
