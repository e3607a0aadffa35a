namespace SlotGame.Machine;

/// <summary>The outcome of an action that only one machine knows.</summary>
public class SpecialData
{
    public string? act;
    public long[]? extras;
    public long coin;
}
