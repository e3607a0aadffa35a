namespace Pelmora.Contract;

/// <summary>The facts of a fourth reel whose middle row multiplies all wins, and of the pot that it feeds.</summary>
public static class MultiplierReel
{
    public const int Blank = 9, Lowest = 10;

    /// <summary>Free spins of these lengths are played without the lowest multiplier, and without the two lowest.</summary>
    public const int MegaSpins = 12, EpicSpins = 20;

    /// <summary>The index of the lowest bet at which they can come.</summary>
    public const int UnlockBet = 3;

    public const string Mega = "mega spins", Epic = "epic spins", PotRises = "pot rises", WinAndPot = "win and free spins", NoFreeWin = "free spins without a win";

    public static readonly ExtraSlot Column = new(0, 3), UnlockIndex = new(6);

    static readonly int[] order = [10, 14, 11, 12, 10, 15, 13, 11, 16];

    public static readonly ReelSetSheet Set = new() { Name = "multipliers", Role = ReelSetRole.Following, Columns = 1, Rows = 3, Strips = [string.Join(',', StripFor(0))] };

    /// <summary>The lowest id that free spins of a length still have.</summary>
    public static int LowestIn(int spins) => Lowest + (spins == EpicSpins ? 2 : spins == MegaSpins ? 1 : 0);

    /// <summary>From the top, with a blank after every multiplier.</summary>
    public static int[] StripFor(int spins) => [.. order.Where(id => id >= LowestIn(spins)).SelectMany(id => new[] { id, Blank })];

    /// <param name="factors">Seven, from the lowest.</param>
    public static SymbolSheet[] Symbols(params int[] factors) =>
    [
        new(Blank, "Blank", SymbolKinds.Blank),
        .. factors.Select((factor, i) => new SymbolSheet(Lowest + i, $"Times {factor}", SymbolKinds.Multiplier) { Text = $"X{factor}", Multiplier = factor }),
    ];

    /// <summary>What every such machine can be made to show.</summary>
    public static ScenarioSheet[] Scenarios =>
    [
        new(1, Scenario.FreeSpins),
        Series(2, Mega) with { LowestBet = UnlockBet },
        Series(3, Epic) with { LowestBet = UnlockBet },
        new(4, PotRises) { Passes = ["HitState"] },
        Series(5, WinAndPot) with { Passes = ["HitState", "FreespinStartState"] },
        new(6, "big win"),
        new(7, Scenario.NoWin),
        Series(8, NoFreeWin),
    ];

    static ScenarioSheet Series(int id, string name) => new(id, name) { Passes = Scenario.StatesOf(Scenario.FreeSpins), Lasts = name == Mega };
}
