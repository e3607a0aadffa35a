namespace SlotGame.DeveloperTools;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>A panel that works on the open machine. Without one it only shows its body.</summary>
public abstract class SlotMachineContents : DeveloperToolsContents
{
    /// <summary>The digit keys as they lie on the keyboard, so that 0 is the tenth.</summary>
    protected static readonly Key[] DigitKeys = [.. Enumerable.Range(1, 10).Select(number => Key.Digit0 + number % 10)];

    SlotMachine? slotMachine;

    public SlotMachine? SlotMachine => slotMachine = slotMachine.OrNull() ?? SceneObject.FindFirst<SlotMachine>();

    /// <summary>The window reports both Shift keys as this one.</summary>
    public static bool AnyShiftKey() => Input.IsDown(Key.LeftShift);

    public override void SetActive(bool isOn)
    {
        if (SlotMachine is null)
            target.SceneObject.SetActive(isOn);
        else
            base.SetActive(isOn);
    }

    /// <summary>What was forced rides on one spin, and on none in another machine.</summary>
    protected static bool EndsCheat(string state) => state is SlotMachineState.SPIN_STOP or SlotMachineState.ENTER;
}
