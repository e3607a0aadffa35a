namespace SlotGame.Machine;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>
/// The music of a machine whose class plays none in the base game. The class may still play or stop music of its own: this only
/// comes back when the reel mode changes, or when a spin begins or ends in silence.
/// </summary>
public sealed class MachineMusic : Component
{
    public SoundPlayer regular;

    /// <summary>The regular music goes on where there is none.</summary>
    public SoundPlayer? free;
    public SoundPlayer? link;

    SoundPlayer? current;

    void OnSlotMachineAwake()
    {
        SlotMachine machine = GetComponentInParent<SlotMachine>()!;
        machine.OnChangeReelMode.Add(OnChangeReelMode);
        machine.OnStateChange.Add(OnStateChange);
    }

    void OnChangeReelMode(ReelMode mode)
    {
        SoundPlayer wanted = (mode == ReelMode.LinkRespin ? link : mode is ReelMode.Free or ReelMode.RespinOnFree ? free : null) ?? regular;
        if (wanted == current)
            return;
        current = wanted;
        // The class may have begun it with the announcement.
        if (!wanted.IsInPlay())
            wanted.Play();
    }

    void OnStateChange(string state)
    {
        if (state is SlotMachineState.IDLE or SlotMachineState.SPIN_START && !SoundSystem.Instance.IsBgmInPlay())
            current?.Play();
    }
}
