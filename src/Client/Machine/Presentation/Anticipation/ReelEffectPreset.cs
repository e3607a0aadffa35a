namespace SlotGame.Machine;

using Pelmora.Engine;

public enum ReelEffectParent
{
    /// <summary>The effect stays where its pool is and is moved over the reel.</summary>
    Default = 0,

    /// <summary>The effect goes under the reel.</summary>
    Reel = 1,
}

/// <summary>What the length of an effect depends on.</summary>
public enum ReelEffectDurationType
{
    Default = 0,

    /// <summary>How many symbols have been counted.</summary>
    Level = 1,

    /// <summary>How many effects the spin has had before.</summary>
    Step = 2,
    Reel = 3,
}

/// <summary>Symbols that make the player hope for a feature, and what shows it.</summary>
[AuthoredRecord]
public sealed class ReelEffectPreset
{
    /// <summary>What an effect is a copy of.</summary>
    public SceneObject template;
    public ReelEffectParent parent;

    /// <summary>For an effect that isn't put under the reel: takes the reel's place across, or along the reel.</summary>
    public bool controlPositionX = true;
    public bool controlPositionY;

    /// <summary>For one that is put under the reel: its place among the reel's children.</summary>
    public bool controlSibilingIndex;
    public int sibilingIndex;

    public ReelEffectDurationType durationType;

    /// <summary>Seconds; also where a table of its own is empty.</summary>
    public float duration = 2.5f;
    public float[] levelDuration = [];
    public float[] stepDuration = [];
    public float[] reelDuration = [];

    /// <summary>Seconds that an effect takes to vanish.</summary>
    public float hideDelay;

    /// <summary>Begins with <see cref="minCount"/> symbols instead of when only one is missing.</summary>
    public bool useMinCount;
    public int minCount;

    /// <summary>How many symbols the feature takes.</summary>
    public int startCount;

    /// <summary>From so many symbols on, more would add nothing, and no reel is teased; 0 when more always do.</summary>
    public int enoughCount;

    public float firstShowingDelay;
    public float otherShowingDelay;

    /// <summary>A reel without a symbol ends the hope.</summary>
    public bool appearInaRow;

    /// <summary>The symbols have to lie on one payline.</summary>
    public bool overPaylineOnly = true;

    /// <summary>Several symbols on a reel count as one.</summary>
    public bool oncePerColumn = true;
    public List<TriggerSymbol> triggerSymbols = [];

    /// <summary>One for every reel: the reels that count and may show the effect.</summary>
    public List<bool> enabledColumns = [];

    /// <summary>One for every main row. Empty where it differs from reel to reel.</summary>
    public List<bool> enabledRows = [];
    public List<EnabledRow> enabledRowsInMatrix = [];

    public bool GetEnabledRow(int row, int column) => enabledRows.Count > 0 ? enabledRows[row] : enabledRowsInMatrix[row].values[column];

    public int GetEnabledRowsCount() => enabledRows.Count > 0 ? enabledRows.Count : enabledRowsInMatrix.Count;

    public float GetLevelDuration(int level) => Pick(levelDuration, level);

    public float GetStepDuration(int step) => Pick(stepDuration, step);

    public float GetReelDuration(int reel) => Pick(reelDuration, reel);

    internal TriggerSymbol? FindTriggerSymbol(string id) => triggerSymbols.Find(symbol => symbol.id == id);

    float Pick(float[] table, int index) => table.Length == 0 ? duration : table[Math.Clamp(index, 0, table.Length - 1)];
}

/// <summary>A symbol that counts towards a feature, and for how many.</summary>
[AuthoredRecord]
public sealed class TriggerSymbol
{
    public string id = "";
    public int count = 1;
}

/// <summary>One main row, with a flag for every reel.</summary>
[AuthoredRecord]
public sealed class EnabledRow
{
    public List<bool> values = [];
}
