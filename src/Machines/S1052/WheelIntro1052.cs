namespace SlotGame.Machine.S1052;

using Pelmora.Engine;

/// <summary>Hands the calls of the wheel's opening on to the machine.</summary>
public sealed class WheelIntro1052 : Component
{
    public SlotMachine1052 slotMachine;

    public void OnWheelFeatureChange() => slotMachine.OnWheelFeatureChange();

    public void OnWheelGameStart() => slotMachine.OnWheelGameStart();
}
