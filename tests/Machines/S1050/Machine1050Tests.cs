/*
 * Plays machine 1050 in the hosted client and compares the wheel and the win popup with the spin
 * result. The last two tests call static helpers and need no machine.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine.S1050;

public sealed class Machine1050Tests : GamePlayTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(6)]
    public void The_wheel_stops_on_the_wedge_that_is_paid(int scenario)
    {
        EnterAndWait("1050");
        SlotMachine1050 machine = (SlotMachine1050)Machine;
        int atPointer = -1;
        machine.OnStateChange.Add(state =>
        {
            // The wedge at the pointer is the one whose local point (0, 1, 0) lies highest in the
            // world. It is read in this state because Spin returns only later. If the state never
            // came, the index would stay -1 and the lookup in Wedges would throw.
            if (state == "WheelEndState")
                atPointer = machine.wheel.wheelSpriteList.Index().MaxBy(wedge => wedge.Item.Transform.TransformPoint(new(0, 1, 0)).Y).Index;
        });
        Spin(scenario);
        (int credits, int jackpot, _) = Sheet1050.Wedges[atPointer];
        Assert.Equal(jackpot, machine.Info.SpinResult.JackpotGrade);
        // A negative grade marks a wedge without a jackpot; only then is the win its credits times
        // the line bet.
        if (jackpot < 0)
            Assert.Equal(credits * machine.Info.CurrentLineBet, machine.Info.SpinResult.WinCoinsTotal);
        Assert.Equal(0, machine.slotCamera!.Transform.LocalPosition.Y, 3);
        CheckCoins();
    }

    [Fact]
    public void Who_collects_at_once_still_sees_the_whole_sum()
    {
        EnterAndWait("1050");
        PressSpin(1);
        Assert.True(Host.RunUntil(() => SceneObject.FindFirst<BonusDPPopup1050>() is not null, 120));
        BonusDPPopup1050 popup = SceneObject.FindFirst<BonusDPPopup1050>()!;
        popup.Close();
        Host.Step();
        long win = Machine.Info.SpinResult.WinCoinsFeature;
        // A negative unit means that the number fits with its commas; otherwise the popup shows
        // the shortened form.
        Assert.Equal(BonusDPPopup1050.FindUnit(win, popup.winValueMaxLength) < 0 ? win.ToComma() : win.ToKMB(BonusDPPopup1050.GetKMBOption(win, popup.winValueMaxLength)), popup.winValue.Content);
        WaitForPlayer();
    }

    /// <summary>
    /// Stop 1 is wedge 0 and stop 22 is wedge 21. Both 0 and 23 lie outside and give 21 as well.
    /// </summary>
    [Fact]
    public void Stops_count_from_one_and_never_leave_the_wheel() =>
        Assert.Equal([21, 0, 21, 21], new[] { 0, 1, 22, 23 }.Select(SlotMachine1050.WedgeOf));

    /// <summary>
    /// 1,234 fits into 4 digits and gives -1. 1,234,567 becomes 1,234K, unit 0, within 6 digits.
    /// 123,456,789,012 would need 9 digits in thousands, so it moves on to millions, unit 1.
    /// </summary>
    [Fact]
    public void Long_numbers_are_shortened_to_the_least_unit_that_fits() => Assert.Equal(
        [-1, 0, 0, 1],
        new (long Value, int Digits)[] { (1_234, 4), (12_345, 4), (1_234_567, 6), (123_456_789_012, 6) }.Select(row => BonusDPPopup1050.FindUnit(row.Value, row.Digits)));
}
