namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;

public static class ModeSwitches
{
    /// <summary>A switch that shows and hides an object.</summary>
    public static DisplayToggle SwitchFor(this Component parent, Component part, bool isOn)
    {
        DisplayToggle toggle = parent.Child<DisplayToggle>($"{part.Name} switch");
        toggle.ActivationToggleItem.targetObject = part.SceneObject;
        toggle.isOn = isOn;
        part.SceneObject.SetActive(isOn);
        return toggle;
    }

    /// <summary>Shows an object only in free spins, or only outside them.</summary>
    public static DisplayToggle ShowByMode(this SlotMachine machine, Component part, bool inFreeSpins)
    {
        DisplayToggle toggle = machine.SwitchFor(part, !inFreeSpins);
        ReelModeMatchTrigger trigger = toggle.Add<ReelModeMatchTrigger>();
        (inFreeSpins ? trigger.free : trigger.regular).matchEvent.BindValue(toggle, nameof(toggle.SetOn));
        return toggle;
    }
}
