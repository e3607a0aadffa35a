namespace SlotGame.Machine;

/// <summary>An entry of a reel strip.</summary>
public sealed class ReelStripItem
{
    public string id = "";

    /// <summary>What a symbol made from this entry has written on it.</summary>
    public string? value;

    /// <summary>Finds the entry again after its id has changed.</summary>
    public string? tag;

    public override string ToString() => id;
}
