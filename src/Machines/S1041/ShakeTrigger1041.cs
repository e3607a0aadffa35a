namespace SlotGame.Machine.S1041;

using Pelmora.Engine;

/// <summary>Lets a popup's animation shake the machine behind it.</summary>
public sealed class ShakeTrigger1041 : Component
{
    SlotMachine1041? slotMachine1041;

    public void Shake() => slotMachine1041.OrNull()?.SakeFreeResult();

    protected override void Start() => slotMachine1041 = SceneObject.FindFirst<SlotMachine1041>();
}
