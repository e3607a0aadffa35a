/*
 * Spins machine 1024 with the scenario that nudges the piper down and watches the wheel state that
 * follows. One test compares the reels with the server's symbols and sees whether the wheel leaves
 * by itself, the other looks at the piper's visual. Prepare lifts the player to the unlock level
 * first.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.Machine;

public sealed class Machine1024Tests : GamePlayTest
{
    const string Wheel = "PiperBonusState";

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_nudged_piper_brings_a_wheel_that_pulls_itself_unless_features_wait(bool waits)
    {
        EnterAndWait("1024");
        TakeHandsOff();
        Machine.holdType = waits ? SlotMachine.HoldType.On : SlotMachine.HoldType.Off;
        PressSpin(Array.Find(Sheet1024.Sheet.Scenarios, scenario => scenario.Name == Sheet1024.NudgeDown)!.Id);
        Host.RunUntil(() => Machine.CurrentState == Wheel, 60);
        // The server's grid is rewritten before it is compared: cell 19 becomes the piper, the
        // other cells of the piper's reel become Empty, and the rest keep their ids.
        Assert.Equal(
            Machine.Info.GetSyms()!.Select((id, cell) => $"{(cell == 19 ? Sheet1024.Piper : cell % Sheet1024.Columns == Sheet1024.PiperReel ? Sheet1024.Empty : id)}"),
            Machine.reelGroup.ListShown().Select(symbol => symbol.id));
        // The run ends after 25 seconds of the engine's clock even if the state holds, which is
        // the expected end when features wait.
        double end = Engine.Clock.RealNow + 25;
        Host.RunUntil(() => Machine.CurrentState != Wheel || Engine.Clock.RealNow > end, 30);
        Assert.Equal(waits ? Wheel : "WildSplashState", Machine.CurrentState);
    }

    [Fact]
    public void The_piper_celebrates_at_once_where_no_line_has_to_be_paid_before()
    {
        EnterAndWait("1024");
        // A line win would be paid before the celebration, so links are spun until WinCoinsHit is
        // zero.
        do
        {
            WaitForPlayer();
            PressSpin(Array.Find(Sheet1024.Sheet.Scenarios, scenario => scenario.Name == Sheet1024.NudgeDown)!.Id);
            Assert.True(Host.RunUntil(() => Machine.CurrentState == Wheel, 60));
        }
        while (Machine.Info.SpinResult.WinCoinsHit > 0);
        Symbol piper = Machine.reelGroup.GetReel(Sheet1024.PiperReel)!.GetMainSymbol(0);
        Assert.True(Host.RunUntil(() => piper.currentVisual.visualType == SymbolVisualType.Etc3, 0.1));
    }

    protected override void Prepare(Server.Players.Player newcomer)
    {
        base.Prepare(newcomer);
        newcomer.Level = Sheet1024.Sheet.UnlockLevel;
    }
}
