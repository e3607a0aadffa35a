namespace SlotGame.Machine;

/// <summary>Everything a machine needs to open where the player left it.</summary>
public class EnterData
{
    public string? error;
    public string? slotid;

    /// <summary>One mask of grid cells per payline.</summary>
    public long[]? paylines;

    public long[]? paylines2;
    public long[]? bets;

    /// <summary>The player level from which each bet can be chosen.</summary>
    public int[]? bet_extend_levels;

    /// <summary>The bet indexes at which the next benefit grade begins.</summary>
    public int[]? benefit_ranges;

    public string? multype;
    public string? allwins_multype;
    public int free_remained;
    public int free_total;
    public long bet;
    public int free_choice;
    public int choice = -1;

    /// <summary>The grid, row by row, the top row first.</summary>
    public int[]? syms;

    public long[]? extras;
    public int respin;
    public int link_respin;
    public int link_respin_cnt;
    public long free_coin;
    public long free_pearl;
    public long free_ticket;

    /// <summary>Pairs: a symbol of the strips, and the one it stands for now.</summary>
    public int[]? vs;

    /// <summary>One strip per reel, its symbols separated by commas.</summary>
    public string[]? reels;

    public string[]? next_reels;
    public DirectPayData? direct_pays;
    public SpinData.MachineData[]? multi_result;
}
