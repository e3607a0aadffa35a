namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>Slides the bars above and below a machine out of the way of a transition, and back. A new wish cancels one that still waits.</summary>
public sealed class BarSwitch(SlotMachine machine)
{
    Routine? topAndBottomUIRoutine;

    public void Set(bool isOn, bool top, bool bottom, float delay, bool side = false)
    {
        topAndBottomUIRoutine?.Stop();
        topAndBottomUIRoutine = machine.StartRoutine(Switch(isOn, top, bottom, side, delay));
    }

    IEnumerator Switch(bool isOn, bool top, bool bottom, bool side, float delay)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        if (top)
            machine.SetActiveUI(isOn, SlotMachine.GameUIType.Top, true);
        if (bottom)
            machine.SetActiveUI(isOn, SlotMachine.GameUIType.Machine, true);
        if (side)
            machine.SetActiveUI(isOn, SlotMachine.GameUIType.Side, true);
    }
}
