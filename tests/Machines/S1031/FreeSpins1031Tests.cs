namespace Pelmora.Tests;

using SlotGame.Machine;

public sealed class FreeSpins1031Tests : GamePlayTest
{
    /// <summary>A reply that came first would make the last free spin begin as if the total were paid already.</summary>
    [Fact]
    public void The_reels_turn_before_the_reply_can_come()
    {
        EnterAndWait("1031");
        TakeHandsOff();
        Bar.OnSpinButtonClick();
        Assert.True(Host.RunUntil(() => Machine.CurrentState == SlotMachineState.SPIN_START, 1));
        Host.Step();
        Assert.True(Machine.reelGroup.IsBusy);
    }
}
