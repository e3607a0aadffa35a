namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>
/// Lets the symbols of a big win be seen before its popup covers them. What a feature has won was seen already, so that popup comes at once.
/// </summary>
public sealed class BigWinPause : Component
{
    public float seconds;

    void OnSlotMachineAwake()
    {
        SlotMachine machine = GetComponentInParent<SlotMachine>()!;
        machine.OnStateChange.Add(state => machine.bigwinHitDelayTime = state == SlotMachineState.HIT_BIGWIN ? seconds : 0);
    }
}
