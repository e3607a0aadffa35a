/*
 * Checks machine 1038's wheel bonus and its statue. The wheel tests wait for WheelGameState, where
 * the extras already name the stops, and compare the wheels, the jackpot plates and the shown sums
 * with the spin's result. The statue test compares the filled reel and the playing animation with
 * the multiplier that the server paid.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1038;
using SlotGame.UI;

public sealed class Machine1038Tests : GamePlayTest
{
    [Fact]
    public void Arrows_lead_up_and_the_jackpot_wheel_turns_once() =>
        Assert.Equal([1, 1, 2, 3, 2], Sheet1038.LevelsOf([5, 3, 4, 7, 2]).Select(stop => stop.Level));

    [Fact]
    public void Every_wheel_stops_on_the_wedge_that_is_paid()
    {
        EnterAndWait("1038");
        SlotMachine1038 machine = (SlotMachine1038)Machine;
        PressSpin(6);
        Assert.True(Host.RunUntil(() => machine.CurrentState == "WheelGameState", 60));
        foreach ((int level, int stop) in Sheet1038.LevelsOf([.. machine.Info.extras]))
        {
            Wheel wheel = machine.wheelBonus.wheels[level - 1];
            // The end state is awaited before the idle state, as a wheel that has not turned yet
            // could pass the idle check at once. Levels count from 1 and the wheels array from 0.
            Assert.True(Host.RunUntil(() => wheel.currentState == Wheel.State.EndState, 30));
            Assert.True(Host.RunUntil(() => wheel.currentState == Wheel.State.IdleState, 10));
            Assert.Equal(stop, Wheels.AtPointer(wheel));
        }
        Assert.True(Host.RunUntil(() => machine.popups.wheelResult.SceneObject.ActiveSelf, 30));
        Host.Run(0.1);
        Assert.Equal(machine.Info.SpinResult.WinCoinsFeature, machine.popups.wheelResulCoinsText.GetNumber());
        WaitForPlayer();
        Assert.Equal(machine.Info.SpinResult.WinCoinsFeature, machine.hud.CurrentWheelScore);
        CheckCoins();
    }

    [Fact]
    public void A_jackpots_plate_waits_for_the_wheel_that_gives_it()
    {
        EnterAndWait("1038");
        SlotMachine1038 machine = (SlotMachine1038)Machine;
        SpinResult.WinInfo[] jackpots = [];
        // One jackpot alone would not show that plates keep apart, so up to 30 rounds are played
        // until a spin wins two different ones.
        for (int game = 0; game < 30 && jackpots.Length < 2; game++)
        {
            WaitForPlayer();
            PressSpin(6);
            Assert.True(Host.RunUntil(() => machine.CurrentState == "WheelGameState", 60));
            jackpots = [.. machine.Info.SpinResult.Wins.Where(win => win.jackpot >= 0).DistinctBy(win => win.jackpot)];
        }
        Assert.InRange(jackpots.Length, 2, int.MaxValue);
        Assert.All(jackpots, win => Assert.Equal(win.winCoins.ToComma(), machine.hud.wheelBoardJackpotTexts[win.jackpot].Content));
    }

    [Theory]
    [InlineData(2, 5)]
    [InlineData(3, 3)]
    [InlineData(4, 10)]
    public void The_statue_fills_its_reel_shows_the_multiplier_that_is_paid_and_leaves_with_the_next_spin(int scenario, int multiplier)
    {
        EnterAndWait("1038");
        StatueOfLiberty1038 statue = ((SlotMachine1038)Machine).sol;
        Spin(scenario);
        Assert.All(Enumerable.Range(0, 5), row => Assert.Equal("13", Machine.reelGroup.GetReel(Sheet1038.MiddleReel)!.GetMainSymbol(row).id));
        Assert.Equal(multiplier, Machine.Info.SpinResult.AllWinsMultiplay);
        // The animation's name carries the multiplier at its end, which ties the picture to the
        // paid amount.
        Assert.EndsWith($"{multiplier}", statue.skeleton.Current(0)!.Name);
        Spin(10);
        Assert.False(statue.IsActivated);
        CheckCoins();
    }
}
