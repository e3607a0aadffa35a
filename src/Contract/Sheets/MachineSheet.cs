namespace Pelmora.Contract;

/// <summary>Which kind of bottom bar a machine is played with.</summary>
public enum MachineBar
{
    General = 0,
    Classic = 100,
    Keno = 200,
}

/// <summary>
/// The facts of one machine: symbols, pays, strips, lines, features. They stand here once; the machine's template and the
/// server's outcomes both read them, so that what is shown is what is paid.
/// </summary>
public sealed record MachineSheet
{
    public required int Id { get; init; }

    public required string Name { get; init; }

    public bool Portrait { get; init; }

    public MachineBar Bar { get; init; }

    /// <summary>The player's level from which the machine is open.</summary>
    public int UnlockLevel { get; init; } = 1;

    /// <summary>The groups of reels; the first is the one that every plain spin turns.</summary>
    public required ReelSetSheet[] Sets { get; init; }

    public required SymbolSheet[] Symbols { get; init; }

    /// <summary>
    /// One text per payline, one digit per reel: the row from the top, from 0, or "-" for a reel that the line passes by.
    /// None means that all ways pay.
    /// </summary>
    public string[] Lines { get; init; } = [];

    /// <summary>The paylines of a second reel set, where it has its own.</summary>
    public string[] SecondLines { get; init; } = [];

    /// <summary>How many credits a total bet is made of; a symbol's pay is a number of these. By default one per line.</summary>
    public int Credits { get; init; }

    /// <summary>The bet indexes from which the next higher jackpot or feature is open, where the bet decides on them.</summary>
    public int[] BenefitRanges { get; init; } = [];

    /// <summary>The jackpots by grade, the most valuable first unless the machine says otherwise.</summary>
    public JackpotSheet[] Jackpots { get; init; } = [];

    public FreeSpinSheet? FreeSpins { get; init; }

    /// <summary>For the pay table: what only this machine does, with the symbol that does it.</summary>
    public (int Symbol, string Words)[] Rules { get; init; } = [];

    public RespinSheet? Respins { get; init; }

    public LinkSheet? Link { get; init; }

    /// <summary>Features that can be bought, each with its price in total bets.</summary>
    public BuySheet[] Buys { get; init; } = [];

    /// <summary>The situations that can be forced for tests and shows, by their number.</summary>
    public ScenarioSheet[] Scenarios { get; init; } = [];

    /// <summary>Every other state routine and popup of the machine's own has to be reached by a scenario.</summary>
    public Unreachable[] Unreachable { get; init; } = [];

    /// <summary>What the machine pays back over a long time, as a share of all bets.</summary>
    public double ReturnRate { get; init; } = 0.95;

    public ReelSetSheet MainSet => Sets[0];

    public int CreditCount => Credits > 0 ? Credits : Math.Max(1, Lines.Length);

    public SymbolSheet? FindSymbol(int id) => Array.Find(Symbols, s => s.Id == id);

    /// <summary>A payline as a mask over the cells of a grid, row by row from the top left.</summary>
    public int LineMask(string line)
    {
        int mask = 0;
        for (int reel = 0; reel < line.Length; reel++)
            if (line[reel] != '-')
                mask |= 1 << ((line[reel] - '0') * line.Length + reel);
        return mask;
    }

    public int[] LineMasks => [.. Lines.Select(LineMask)];
}

/// <summary>A group of reels that spin together.</summary>
public sealed record ReelSetSheet
{
    public string Name { get; init; } = "main";

    public required int Columns { get; init; }

    public required int Rows { get; init; }

    /// <summary>One text per reel: symbol numbers from top to bottom, separated by commas without blanks.</summary>
    public required string[] Strips { get; init; }

    /// <summary>The strips during free spins, where they differ.</summary>
    public string[]? FreeStrips { get; init; }

    /// <summary>Whether every cell is a reel of its own, numbered row by row from the top left.</summary>
    public bool SingleCells { get; init; }
}

[Flags]
public enum SymbolKinds
{
    None = 0,
    Wild = 1,
    Scatter = 2,
    Link = 4,
    Bonus = 8,
    Jackpot = 16,
    Multiplier = 32,
    Blank = 64,
}

public sealed record SymbolSheet(int Id, string Name, SymbolKinds Kinds = SymbolKinds.None)
{
    /// <summary>What one, two, three ... in a row pay, in credits.</summary>
    public int[] Pays { get; init; } = [];

    /// <summary>
    /// What a single one is worth wherever it lands, where the symbol shows a value: in hundredths of the total bet, unless the machine
    /// says of what.
    /// </summary>
    public long Worth { get; init; }

    /// <summary>Cells that the symbol covers upward from its own, for tall ones.</summary>
    public int Height { get; init; } = 1;

    /// <summary>A text that the symbol shows, such as a value.</summary>
    public string Text { get; init; } = "";

    public bool Is(SymbolKinds kind) => (Kinds & kind) != 0;

    public int PayFor(int count) => count >= 1 && count <= Pays.Length ? Pays[count - 1] : 0;
}

/// <param name="Start">What it is worth after it was won, in total bets.</param>
/// <param name="Growth">The share of every bet that is added to it.</param>
/// <param name="Symbols">How many jackpot symbols on the grid win it; 0 when the machine has a way of its own.</param>
public sealed record JackpotSheet(string Name, double Start, double Growth = 0.001, int Symbols = 0);

/// <summary>Free spins, won by scatter symbols.</summary>
public sealed record FreeSpinSheet
{
    /// <summary>Spins for one, two, three ... scatters.</summary>
    public required int[] Counts { get; init; }

    /// <summary>Spins that scatters add while free spins run; by default as many as they start with.</summary>
    public int[]? MoreCounts { get; init; }

    /// <summary>Multiplies every line win.</summary>
    public int Multiplier { get; init; } = 1;

    /// <summary>The only row, from the top, on which scatters count; none when all do.</summary>
    public int? Row { get; init; }

    /// <summary>How high further scatters can raise the multiplier while free spins run; 1 when they don't.</summary>
    public int HighestMultiplier { get; init; } = 1;

    /// <summary>The sets that the player can choose from instead of a fixed count.</summary>
    public FreeSpinChoice[] Choices { get; init; } = [];
}

public sealed record FreeSpinChoice(string Name, int Spins, int Multiplier = 1);

/// <summary>Single spins that follow by themselves.</summary>
public sealed record RespinSheet
{
    /// <summary>How often a spin leads to a respin.</summary>
    public double Chance { get; init; } = 0.02;

    /// <summary>Instead of by chance, a respin follows whenever another reel is full of wilds; these reels stay as they are.</summary>
    public bool HoldsWildReels { get; init; }

    public int Spins { get; init; } = 1;

    /// <summary>Whether the wins of a series are paid together at its end.</summary>
    public bool PaidAtEnd { get; init; }
}

/// <summary>Spins that hold the link symbols and begin to count anew whenever another one lands.</summary>
public sealed record LinkSheet
{
    /// <summary>Link symbols that start it.</summary>
    public int Needed { get; init; } = 6;

    public int Spins { get; init; } = 3;

    /// <summary>Multiplies what has been collected when every cell is filled.</summary>
    public int FullMultiplier { get; init; } = 1;

    /// <summary>What a link symbol without a worth of its own can bring, in total bets, with how often each value comes.</summary>
    public (double Worth, int Weight)[] Values { get; init; } = [(0.5, 40), (1, 30), (2, 15), (3, 8), (5, 5), (10, 2)];

    /// <summary>The reel set that it is played on; the main one by default.</summary>
    public string Set { get; init; } = "main";
}

/// <param name="Feature">What the server is told; the scenario of that name is then played.</param>
/// <param name="Price">In total bets.</param>
/// <param name="LowestBet">The index of the lowest bet that it can be bought at.</param>
public sealed record BuySheet(string Feature, double Price, int LowestBet = 0);
