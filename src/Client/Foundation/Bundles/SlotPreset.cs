namespace SlotGame;

using Pelmora.Engine;

/// <summary>What a slot's own bundle says about it.</summary>
public sealed class SlotPreset : DataAsset
{
    public SlotPresetGeneral general = new();
    public List<SlotPresetCheatkey> cheatkeyList = [];
}

[AuthoredRecord]
public sealed class SlotPresetGeneral
{
    public int id;
    public string? name;
    public string version = "1.0";

    /// <summary>"key=value" pairs between commas, for the game scene.</summary>
    public string properties = "";
    public MachineUiType machineUiType;
    public SlotOrientationType orientation;
}

/// <summary>An outcome that developers can ask for.</summary>
[AuthoredRecord]
public sealed class SlotPresetCheatkey
{
    public int id;
    public string name = "";
}

public enum MachineUiType
{
    General = 0,
    Classic = 100,
    Keno = 200,
}

public enum SlotOrientationType
{
    Landscape = 0,
    Portrait = 1,
}
