/*
 * Starts the link of the 1020 machine under auto spin, stops auto spin while the start button is
 * showing, and checks that the round still ends with the right coins.
 */
namespace Pelmora.Tests;

using SlotGame.DeveloperTools;
using SlotGame.Machine.S1020;

public sealed class Machine1020Tests : GamePlayTest
{
    const int Link = 1;

    [Fact]
    public void The_link_plays_on_by_itself_when_auto_spin_is_stopped_before_its_gate_opens()
    {
        CheatInfo.cheatkey = Link;
        Enter("1020", autoSpinCount: 10);
        SlotMachine1020 beetles = (SlotMachine1020)Machine;
        Assert.True(Host.RunUntil(() => beetles.featureStartButton.SceneObject.ActiveInHierarchy, 60));
        // Cleared so that no later spin is forced into the link.
        CheatInfo.cheatkey = -1;
        Bar.OnAutoSpinButtonClick();
        WaitForPlayer();
        CheckCoins();
    }
}
