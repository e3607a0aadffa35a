namespace SlotGame.Machine;

/// <summary>What the player's choice of free spins brought.</summary>
public class ChoiceData
{
    public string? slotid;
    public int ret;
    public int free_total;
    public long[]? extras;
    public int choice = -1;

    /// <summary>Pairs: a symbol of the strips, and the one it stands for now.</summary>
    public int[]? vs;

    public long coin;
}
