namespace SlotGame.Machine;

/// <summary>What a machine shows and offers at a newly chosen bet.</summary>
public class BetData
{
    public long bet;
    public long[]? progs;

    /// <summary>The jackpots at the average bet.</summary>
    public long[]? avg_progs;

    public long[]? extras;

    /// <summary>Above 0: the player level that the chosen bet needs.</summary>
    public int unlock_level;

    public int[]? syms;
    public string[]? reels;
    public SpinData.MachineData[]? multi_result;
    public BuyData? buy;
}
