namespace SlotGame.Machine;

/// <summary>What decides where an anticipation effect shows.</summary>
public enum ReelEffectType
{
    /// <summary>The symbols that have landed so far.</summary>
    GENERAL = 0,

    /// <summary>Every reel that still spins gets its turn.</summary>
    ALWAYS = 1,

    /// <summary>Only the machine's own code.</summary>
    NONE = 2,

    /// <summary>The last reel of the spin.</summary>
    LAST = 3,
}
