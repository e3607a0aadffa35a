namespace SlotGame.Machine;

/// <summary>The outcome of one spin, decided before the reels stop.</summary>
public class SpinData
{
    public long bet;
    public long ori_earn;
    public long earn;
    public long coin;
    public long earn_pearl;
    public long pearl;
    public long earn_ticket;
    public long ticket;

    /// <summary>Multiplies every line win when above 1.</summary>
    public int allwins_mul;

    public long[]? progs;

    /// <summary>The jackpots at the average bet.</summary>
    public long[]? avg_progs;

    public long[]? extras;

    /// <summary>The grid, row by row, the top row first.</summary>
    public int[]? syms;

    public Pay[]? pays;
    public bool free_start;
    public int free_remained;
    public int free_total;

    /// <summary>0 none, 1 per spin, 2 all spins; above 0 a respin follows.</summary>
    public int respin;

    public bool respin_start;
    public int link_respin;
    public int link_respin_cnt;
    public int free_choice;

    /// <summary>Pairs: a symbol of the strips, and the one it stands for now.</summary>
    public int[]? vs;

    /// <summary>One strip per reel, its symbols separated by commas.</summary>
    public string[]? reels;

    public string[]? next_reels;
    public int[]? reel_stops;
    public int rtp;
    public BuyData? buy;
    public MachineData[]? multi_result;

    /// <summary>The wins of one reel set. A machine with a single set has only the common list.</summary>
    public Pay[]? GetPaysAt(int index)
    {
        if (multi_result is not { Length: > 0 })
            return pays;
        return index >= 0 && index < multi_result.Length ? multi_result[index].pays : null;
    }

    /// <summary>One win.</summary>
    public class Pay
    {
        /// <summary>The payline from 1, or 0 for a win that lies on none.</summary>
        public int line;

        /// <summary>A mask of the winning grid cells.</summary>
        public long pos;

        /// <summary>The win before multipliers.</summary>
        public long ori;

        public long pay;

        /// <summary>The jackpot won, or -1.</summary>
        public int jp = -1;

        public int mul;

        /// <summary>Above 0 for the win of a feature.</summary>
        public int feature;

        /// <summary>1 when the payline is read from the last reel.</summary>
        public int r;
    }

    /// <summary>One reel set of a machine that has several.</summary>
    public class MachineData
    {
        public int[]? syms;
        public Pay[]? pays;
        public string[]? reels;
        public string[]? next_reels;
    }
}
