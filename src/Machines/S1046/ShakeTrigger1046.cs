namespace SlotGame.Machine.S1046;

using Pelmora.Engine;

/// <summary>Lets an animation ask the machine for a shake.</summary>
public sealed class ShakeTrigger1046 : Component
{
    public SlotMachine1046? slotMachine1046;

    public void Shake(string id) => FindMachine()?.Shake(id, true);

    protected override void Start() => FindMachine();

    SlotMachine1046? FindMachine() => slotMachine1046 ??= SceneObject.FindFirst<SlotMachine1046>();
}
