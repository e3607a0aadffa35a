/*
 * Plays links on machine 1023 until one ends with a result that may be skipped, then presses the
 * spin button and checks that the skip is taken and the coins still agree.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using SlotGame.Machine;

public sealed class Machine1023Tests : GamePlayTest
{
    [Fact]
    public void The_count_of_a_links_win_can_be_skipped_when_a_line_has_won_before_it()
    {
        EnterAndWait("1023");
        do
        {
            WaitForPlayer(400);
            PressSpin(Array.Find(Sheet1023.Sheet.Scenarios, row => row.Name == Scenario.Link)!.Id);
            Assert.True(Host.RunUntil(() => Machine.CurrentState == "LinkFeatureEndState", 400));
        }
        while (!Machine.validSkipResult);
        // The click comes after the button has become interactable, within 10 seconds.
        Assert.True(Host.RunUntil(() => Bar.GetSpinButtonInteractable(), 10));
        Bar.OnSpinButtonClick();
        Assert.True(Machine.skipResult);
        WaitForPlayer();
        CheckCoins();
    }
}
