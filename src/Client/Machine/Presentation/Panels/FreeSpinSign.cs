namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Reminds during free spins of what their wins are worth.</summary>
public sealed class FreeSpinSign : Component
{
    /// <summary>One for each kind of free spins that the player can choose, or a single one.</summary>
    public SceneObject[] signs = [];

    SlotMachine machine;

    void OnSlotMachineAwake()
    {
        machine = GetComponentInParent<SlotMachine>()!;
        machine.OnChangeReelMode.Add(Show);
    }

    void Show(ReelMode mode)
    {
        int kind = signs.Length > 1 ? machine.Info.SelectedChoice : 0;
        for (int i = 0; i < signs.Length; i++)
            signs[i].SetActive(i == kind && mode is (ReelMode.Free or ReelMode.RespinOnFree));
    }
}
