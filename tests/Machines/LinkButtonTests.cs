namespace Pelmora.Tests;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;

public sealed class LinkButtonTests : GamePlayTest
{
    [Theory, InlineData(1020), InlineData(1023), InlineData(1039), InlineData(1054), InlineData(1057)]
    public void It_is_dark_while_coins_are_added_up_and_no_press_would_help(int machine)
    {
        const float Patience = 2;
        EnterAndWait($"{machine}");
        bool hasRespun = false;
        float idleSince = 0, longest = 0;
        string where = "";
        PressSpin(Array.Find(MachineSheets.Find(machine)!.Scenarios, row => row.Name == Scenario.Link)!.Id);
        Assert.True(Host.RunUntil(() => Look() && hasRespun && IsWaiting, 1200));
        Assert.True(longest < Patience, $"lit in vain for {longest:0.0} s in {where}");

        bool Look()
        {
            bool isStopShown = Bar.stopButton!.SceneObject.ActiveInHierarchy;
            bool isBusy = Machine.GetComponentsInChildren<ReelGroup>().Exists(group => group.IsBusy);
            hasRespun |= isStopShown && isBusy && (Machine.CurrentState != SlotMachineState.SPIN_STOP || Machine.Info.IsLinkRespin);
            bool helps = isBusy || Machine.validSkipResult || PopupSystem.Instance.Count > 0;
            if (!hasRespun || !isStopShown || helps || !Bar.GetSpinButtonInteractable())
                idleSince = Clock.Now;
            else if (Clock.Now - idleSince > longest)
                (longest, where) = (Clock.Now - idleSince, Machine.CurrentState);
            return true;
        }
    }
}
