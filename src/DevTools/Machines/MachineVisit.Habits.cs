/*
 * Plays the machine as a restless player would, once its scenarios have been proved: plain spins
 * with bet changes between them, then spins hurried by repeated presses, then a run of auto spins.
 * Settle closes each stretch, so that shown wins and coins are checked before the next begins.
 * Doing names the stretch under way and is emptied at the end.
 */
namespace Pelmora.DevTools;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.UI;

/// <summary>What players do besides waiting: they change the bet, stop the reels, skip wins and let the machine spin by itself.</summary>
partial class MachineVisit
{
    const int PlainSpins = 20, HurriedSpins = 8, AutoSpins = 5;

    void PlayOn()
    {
        BottomUI bar = Machine.MachineUI!;
        Doing = "in plain spins";
        for (int i = 0; i < PlainSpins; i++)
        {
            // At spins 0, 5, 10 and 15 the bet moves if either button works: down at 0 and 10, up
            // at 5 and 15, and the other way when the wanted button is off.
            if (i % 5 == 0 && bar.betUpButton.IsInteractable | bar.betDownButton.IsInteractable)
                ChangeBet(bar.betDownButton.IsInteractable && (i % 10 == 0 || !bar.betUpButton.IsInteractable) ? bar.betDownButton : bar.betUpButton);
            Spin();
        }
        Settle();

        // One scenario for each first promise in Passes; those that promise nothing share a single
        // turn.
        foreach (ScenarioSheet scenario in sheet.Scenarios.Where(scenario => scenario.PaidSpins == 1).DistinctBy(scenario => scenario.Passes.FirstOrDefault()))
        {
            Doing = $"in \"{scenario.Name}\", stopped and skipped";
            RaiseBetTo(scenario.LowestBet);
            Hurry(scenario.Id);
        }
        Doing = "in spins that are stopped and skipped";
        for (int i = 0; i < HurriedSpins; i++)
            Hurry(-1);

        Doing = "in auto spin";
        SpinByItself(bar);
        Doing = "";
    }

    /// <summary>Presses the button whenever it stops or skips something.</summary>
    void Hurry(int scenario)
    {
        const int FramesBetween = 20;
        SlotMachine machine = Machine;
        PressSpin(scenario);
        Player.Stepped += Press;
        AwaitEnd("a hurried spin ends");
        Player.Stepped -= Press;
        Settle();

        void Press()
        {
            // At most one press in 20 frames, and none at idle, where there is nothing left to
            // stop or skip, or under an open popup.
            if (Clock.Frame % FramesBetween == 0 && machine.CurrentState != SlotMachineState.IDLE && machine.MachineUI!.GetSpinButtonInteractable()
                && SlotGame.Popup.PopupSystem.Instance.Count == 0)
                machine.MachineUI.OnSpinButtonClick();
        }
    }

    void SpinByItself(BottomUI bar)
    {
        int paid = 0;
        Machine.OnPayCoins.Add(_ => paid++);
        bar.OnAutoCountButtonClick(AutoSpins);
        // The test of paid keeps the wait from ending before the first auto spin has been paid
        // for.
        AwaitAsPlayer("the auto spins end", () => paid > 0 && CanSpin, AutoSpins * LongestSpin);
        Player.Check("the number of auto spins", AutoSpins, paid);
        Settle();
    }
}
