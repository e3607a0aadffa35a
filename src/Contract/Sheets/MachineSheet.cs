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

    /// <summary>The paylines of the sets that say so. Their wins count them from 1 again.</summary>
    public string[] SecondLines { get; init; } = [];

    /// <summary>Whether lines also pay from the last reel to the first.</summary>
    public bool PaysBothWays { get; init; }

    /// <summary>How many credits a total bet is made of; a symbol's pay is a number of these. By default one per line.</summary>
    public int Credits { get; init; }

    /// <summary>The bet indexes from which the next higher jackpot or feature is open, where the bet decides on them.</summary>
    public int[] BenefitRanges { get; init; } = [];

    /// <summary>The jackpots by grade, the most valuable first unless the machine says otherwise.</summary>
    public JackpotSheet[] Jackpots { get; init; } = [];

    public FreeSpinSheet? FreeSpins { get; init; }

    /// <summary>For the pay table: what only this machine does, with the symbol that does it.</summary>
    public (int Symbol, string Words)[] Rules { get; init; } = [];

    /// <summary>For the loading screen: two symbols with what they do, where the common rules don't tell it.</summary>
    public (int Symbol, string Words)[] Introductions { get; init; } = [];

    /// <summary>For the pay table: a page for each feature of the machine's own.</summary>
    public FeatureSheet[] Features { get; init; } = [];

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

    /// <summary>Between which shares of the paid spins something is won.</summary>
    public (double From, double To) HitRate { get; init; } = (0.2, 0.45);

    /// <summary>The wins that no line makes. One that isn't listed counts as added up from the extras.</summary>
    public FeaturePaySheet[] FeaturePays { get; init; } = [];

    /// <summary>How many extras every record has at least.</summary>
    public int ExtrasLength { get; init; }

    /// <summary>Whether a record's grid can show columns that no strip has: held, cloned or placed symbols.</summary>
    public bool LeavesStrips { get; init; }

    /// <summary>Whether the line wins of a spin that starts features come with the last record of those, whatever grid that has.</summary>
    public bool HoldsLinesBack { get; init; }

    /// <summary>Whether the client doesn't come back to an open action. The server then plays it at the next entering or spin.</summary>
    public bool ForgetsActions { get; init; }

    public ReelSetSheet MainSet => Sets[0];

    public int CreditCount => Credits > 0 ? Credits : Math.Max(1, Lines.Length);

    /// <summary>The number of scatters beyond which more bring neither more free spins nor a higher pay.</summary>
    public int EnoughScatters
    {
        get
        {
            int[] spins = FreeSpins is not { } free ? [] : free.Choices.Length > 0 ? [.. free.Counts.Select(Math.Sign)] : free.Counts;
            return Symbols.Where(symbol => symbol.Is(SymbolKinds.Scatter)).Select(symbol => symbol.Pays).Append(spins).Append(FreeSpins?.MoreCounts ?? [])
                .Max(steps => steps.Length == 0 ? 0 : Array.IndexOf(steps, steps.Max()) + 1);
        }
    }

    public SymbolSheet? FindSymbol(int id) => Array.Find(Symbols, s => s.Id == id);

    /// <summary>A payline as a mask over the cells of a grid, row by row from the top left.</summary>
    public long LineMask(string line)
    {
        long mask = 0;
        for (int reel = 0; reel < line.Length; reel++)
            if (line[reel] != '-')
                mask |= 1L << ((line[reel] - '0') * line.Length + reel);
        return mask;
    }

    public long[] LineMasks => [.. Lines.Select(LineMask)];

    public string NameOfFeature(int feature) =>
        Array.Find(FeaturePays, pay => pay.Number == feature)?.Name ?? (feature == Link?.Feature ? Scenario.Link : $"feature {feature}");

    public string[] LinesOf(ReelSetSheet set) => set.HasSecondLines ? SecondLines : Lines;
}

/// <param name="Feature">What the server is told; the scenario of that name is then played.</param>
/// <param name="Price">In total bets.</param>
/// <param name="LowestBet">The index of the lowest bet that it can be bought at.</param>
public sealed record BuySheet(string Feature, double Price, int LowestBet = 0);
