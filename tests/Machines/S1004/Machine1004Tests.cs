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
        Assert.NotEmpty(held);

        StartAnew();
        Enter(slot);
        Host.RunUntil(() => Machine is { CurrentState: SlotMachineState.SPIN_START }, 60);
        Assert.Equal(held, ListHeld());

        string[] ListHeld() => [.. ReelCell.AllOf(Machine.ReelGroup).Where(cell => cell.IsSticky).Select(cell => $"{cell.Column} {cell.Row} {cell.Shown.id}")];
    }
}
