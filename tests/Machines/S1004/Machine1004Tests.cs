/*
 * Notes the sticky cells, starts anew and compares them with those of the machine when it is about
 * to go on. One test leaves during the free spins, the other before the first of them. Both enter
 * without waiting for the player, as the next spin could change what is held.
 */
namespace Pelmora.Tests;

using SlotGame.Machine;

public sealed class Machine1004Tests : GamePlayTest
{
    [Theory]
    [InlineData("1004", 1)]
    [InlineData("1018", 4)]
    public void Sticky_wilds_are_found_again_after_a_restart(string slot, int scenario)
    {
        EnterAndWait(slot);
        PressSpin(scenario);
        Host.RunUntil(() => Machine.Info.FreespinCurrentCount == 2 && Machine.CurrentState == SlotMachineState.RESULT_END, 200);
        string[] held = ListHeld();
        // The run above may end by its time limit unnoticed, and two empty lists would be equal,
        // so something must be held here.
        Assert.NotEmpty(held);

        StartAnew();
        Enter(slot);
        Host.RunUntil(() => Machine is { CurrentState: SlotMachineState.SPIN_START }, 60);
        Assert.Equal(held, ListHeld());
    }

    [Fact]
    public void Hives_stick_also_for_a_player_who_left_before_the_first_free_spin()
    {
        EnterAndWait("1004");
        PressSpin(1);
        Assert.True(Host.RunUntil(() => ListHeld().Length > 0, 200));
        // The wait ends with the first sticky cell; two more seconds let others follow before the
        // list is taken.
        Host.Run(2);
        Assert.Equal(0, Machine.Info.FreespinCurrentCount);
        string[] held = ListHeld();

        StartAnew();
        Enter("1004");
        Assert.True(Host.RunUntil(() => Machine is { CurrentState: SlotMachineState.SPIN_START }, 60));
        Assert.Equal(held, ListHeld());
    }

    /// <summary>
    /// Each cell becomes a text such as "2 1 7" for column, row and symbol, so that lists from two
    /// different machines can be compared by value.
    /// </summary>
    string[] ListHeld() => [.. ReelCell.AllOf(Machine.ReelGroup).Where(cell => cell.IsSticky).Select(cell => $"{cell.Column} {cell.Row} {cell.Shown.id}")];
}
