/*
 * Plays a link and looks at the stop button on each step until the player is waited for. Dark
 * while reels turn is a fault at once; lit while a press does nothing is allowed for less than 1.5
 * seconds.
 */
namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;

public sealed class LinkButtonTests : GamePlayTest
{
    [Theory, InlineData(1020), InlineData(1023), InlineData(1028), InlineData(1031), InlineData(1039), InlineData(1054), InlineData(1057)]
    public void It_is_lit_while_a_press_helps_and_dark_while_coins_are_added_up(int machine)
    {
        const float Patience = 1.5f;
        EnterAndWait($"{machine}");
        bool hasRespun = false;
        float helplessSince = 0, longest = 0;
        PressSpin(Array.Find(MachineSheets.Find(machine)!.Scenarios, row => row.Name == Scenario.Link)!.Id);
        Assert.True(Host.RunUntil(() => Look() && hasRespun && IsWaiting, 1200));
        Assert.True(longest < Patience, $"lit in vain for {longest:0.0} s");

        bool Look()
        {
            bool isShown = Bar.stopButton!.SceneObject.ActiveInHierarchy, isLit = isShown && Bar.GetSpinButtonInteractable();
            bool isBusy = Machine.GetComponentsInChildren<ReelGroup>().Exists(group => group.IsBusy);
            // Keeps the wait from ending before the link has been seen turning with the button
            // shown.
            hasRespun |= isShown && isBusy && (Machine.CurrentState != SlotMachineState.SPIN_STOP || Machine.Info.IsLinkRespin);
            Assert.True(isLit || !isShown || !isBusy, $"dark while reels turn in {Machine.CurrentState}");
            // A press helps while reels turn, a result can be skipped or a popup is open. Only
            // without all of these does the time run on: lit from 10.0 to 11.2 s makes 1.2.
            if (!isLit || isBusy || Machine.validSkipResult || PopupSystem.Instance.Count > 0)
                helplessSince = Clock.Now;
            longest = Math.Max(longest, Clock.Now - helplessSince);
            return true;
        }
    }
}
