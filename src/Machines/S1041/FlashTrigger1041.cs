/*
 * Passes flash requests on to the slot machine with the delay set here, and does nothing when no
 * machine is found.
 */
namespace SlotGame.Machine.S1041;

using Pelmora.Engine;

/// <summary>Lets an effect or an animation set off the machine's flashes.</summary>
public sealed class FlashTrigger1041 : Component
{
    public bool autoStartWhenEnable;
    public float delay;
    public SlotMachine1041? slotMachine1041;

    /// <summary>
    /// A machine that is found is stored in the field, so later calls skip the search.
    /// </summary>
    SlotMachine1041? Machine => slotMachine1041 = slotMachine1041.OrNull() ?? SceneObject.FindFirst<SlotMachine1041>();

    public void Flash() => Machine?.Flash(0, delay);

    public void Flash2() => Machine?.Flash(1, delay);

    protected override void OnEnable()
    {
        if (autoStartWhenEnable)
            Flash();
    }
}
