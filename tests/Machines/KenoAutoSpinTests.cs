/*
 * Enters a Keno machine with spins still to go and presses nothing: the first spin must start by
 * itself with the marks the machine's extras hold, and after the given number the button must be
 * free again.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.Machine;

public sealed class KenoAutoSpinTests : GamePlayTest
{
    protected override bool ClosesOffers => true;

    /// <summary>Such as from the sea, to which a finished mission had invited.</summary>
    [Theory, InlineData("1058"), InlineData("1059"), InlineData("1060")]
    public void It_goes_on_with_the_same_marks_when_the_player_comes_back(string machine)
    {
        const int Spins = 2;
        Enter(machine, Spins);
        int paid = 0;
        Machine.OnPayCoins.Add(_ => paid++);
        KenoManager board = ((Keno)Machine).kenoManager;
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_START, 30));
        // Marks of 0 are empty places and don't count as picks.
        Assert.Equal(KenoSheet.Marks.AllIn(Machine.Info.extras).Count(mark => mark > 0), board.GetPickCount());
        WaitForPlayer();
        Assert.Equal(Spins, paid);
        Assert.True(Bar.GetSpinButtonInteractable());
    }
}
