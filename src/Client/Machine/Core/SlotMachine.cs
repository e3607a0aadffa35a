namespace SlotGame.Machine;

using Pelmora.Engine;
using SlotGame.AssetBundle;

/// <summary>
/// The base of every slot machine. It goes from state to state, each a routine of the state's name: a machine changes a
/// state by overriding its routine, and adds one by writing a routine and asking for it by name.
/// </summary>
public partial class SlotMachine : Component
{
    /// <summary>What the server has told about the machine.</summary>
    public SlotMachineInfo Info { get; set; } = null!;

    public MachineItemGroup machineGroup { get; private set; } = new();

    public MachineItemGroup MachineGroup => machineGroup;

    /// <summary>The item that every machine has.</summary>
    public MachineItem MainMachine => machineGroup.MainItem;

    public ReelGroup ReelGroup => reelGroup;

    /// <summary>The strips' search of the main item.</summary>
    public ReelStripHelper reelStripHelper { get; private set; } = null!;

    /// <summary>The symbols' looks of the main item.</summary>
    public ReelGroupHelper reelGroupHelper { get; private set; } = null!;

    /// <summary>The win lines of the main item.</summary>
    public PaylinesHelper paylinesHelper { get; private set; } = null!;

    /// <summary>What all machines share.</summary>
    public AssetBundle? commonAssets { get; private set; }

    /// <summary>The machine's own bundle.</summary>
    public AssetBundle? slotAssets { get; private set; }

    public SlotPreset? slotPreset { get; private set; }

    /// <summary>The machine's teases, if it has any.</summary>
    public SignalEffect? SignalEffect { get; private set; }

    public WinSoundPlayer? winSoundPlayer { get; private set; }

    /// <summary>The jingle of the win that is being shown.</summary>
    [NotAuthored] public WinSoundInfo? winSoundInfo;

    bool isInitialize;
    string? skin;

    public WinSoundInfo? WinSoundInfo => winSoundInfo;

    public ReelMode CurrentReelMode { get; private set; }

    public bool autoSpin { get; private set; }

    public bool AutoSpin
    {
        get => autoSpin;
        set
        {
            autoSpin = value;
            isSpinPutOff &= value;
            DispatchChangeAutoSpin(value);
        }
    }

    public bool fastSpin { get; private set; }

    public bool FastSpin
    {
        get => fastSpin;
        set
        {
            fastSpin = value;
            machineGroup.ForEachGroup(group => group.enableFastSpin = value);
            DispatchChangeFastSpin(value);
        }
    }

    /// <summary>How the machine is dressed.</summary>
    public string Skin
    {
        get => skin ?? SKIN_EMPTY;
        set
        {
            if (value == skin)
                return;
            skin = value;
            DispatchSkinChange(value);
        }
    }

    public string? GetID() => Info.ID;

    /// <summary>Set up, and ready for spins.</summary>
    public bool IsInitialized() => isInitialize && CurrentState != SlotMachineState.ENTER;
}
