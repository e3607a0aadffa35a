namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>The base of every slot machine.</summary>
public partial class SlotMachine : Component
{
    /// <summary>The machine's main reels.</summary>
    public ReelGroup reelGroup;

    public float defaultReelTimeRate = 1;

    public BoundEvent<string> OnStateChange = new();
    public BoundEvent OnReelStripChanged = new();
    public BoundEvent OnReelGroupStopSpin = new();

    /// <summary>A reel's strip was replaced while it turned.</summary>
    public BoundEvent<BaseReel> OnJumpReelStripChange = new();

    public SlotMachineInfo Info { get; set; }

    public MachineItemGroup MachineGroup { get; } = new();

    public MachineItem MainMachine => MachineGroup.MainItem;

    public void UpdateVariableSymbols(ReelGroup reelGroup)
    {
    }
}
