namespace Pelmora.Tests;

using SlotGame.Machine;

public sealed class Machine1006Tests : GamePlayTest
{
    [Fact]
    public void The_seven_stays_lit_on_a_standing_reel_for_its_respin_only()
    {
        EnterAndWait("1006");
        BaseReel middle = Machine.ReelGroup.GetReel(1)!;
        PressSpin(1);
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_STOP && Machine.Info.IsRespinEnd, 30));
        Assert.False(middle.IsBusy);
        Assert.Equal(("7", SymbolVisualType.Hit), (middle.GetMainSymbol(1).id, middle.GetMainSymbol(1).currentVisual.visualType));
        WaitForPlayer();
        Assert.Equal(Machine.Info.SpinResult.GetData()!.syms, ScreenPays.Read(Machine));
        PressSpin(6);
        Assert.True(Host.RunUntil(() => middle.IsBusy, 5));
    }
}
