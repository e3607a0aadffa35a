namespace Pelmora.Contract;

/// <summary>What all keno machines have in common: the board, the pays, and the places in their extras.</summary>
public static class KenoSheet
{
    public const int Numbers = 80, Balls = 20, FewestMarks = 4, MostMarks = 10;

    /// <summary>The action that tells the server the marks.</summary>
    public const string Pick = "pick";

    /// <summary>The symbols of a sheet, which only its help shows.</summary>
    public const int Spot = 1, SpecialBall = 2;

    /// <summary>Scenarios: the fewest hits that pay, and all marks but two. <see cref="Scenario.Jackpot"/> hits all.</summary>
    public const string FewHits = "few hits", ManyHits = "many hits";

    public const string WinState = "HitNormalState";

    /// <summary>So little that even the jackpots that hardly ever fall keep next to nothing of the bets.</summary>
    const double JackpotGrowth = 0.001;

    public static readonly ExtraSlot Marks = new(0, MostMarks), FreeNumbers = new(10, 3), Draw = new(13, Balls);
    public static readonly ExtraSlot Hits = new(33), Step = new(34), Multiplier = new(35);
    public static readonly ExtraSlot Hot = new(36, 10), Cold = new(46, 10), Super = new(56, 10);

    /// <summary>By marks, in total bets, from all of them hit downwards. A first entry below 1 is a jackpot: its grade, negated.</summary>
    public static readonly IReadOnlyDictionary<int, double[]> Pays = new Dictionary<int, double[]>
    {
        [10] = [0, 200, 50, 25, 7, 2, 1],
        [9] = [-1, 100, 30, 10, 3, 1.5],
        [8] = [-2, 70, 15, 4, 2, 1],
        [7] = [150, 40, 13, 3, 1],
        [6] = [80, 20, 5, 2],
        [5] = [50, 10, 2, 1],
        [4] = [40, 7, 1],
    };

    static readonly JackpotSheet[] jackpots =
        [new("Grand", 10_000) { Growth = JackpotGrowth }, new("Major", 2_000) { Growth = JackpotGrowth }, new("Minor", 500) { Growth = JackpotGrowth }];

    static readonly FeatureSheet jackpotPage =
        FeatureSheet.OfJackpots(jackpots, "Mark 8, 9 or 10 spots and hit them all. The jackpots start here and grow with every draw.", Spot);

    public static int FewestPayingHits(int marks) => marks - Pays[marks].Length + 1;

    /// <summary>In total bets; 0 for too few hits, and for a jackpot.</summary>
    public static double PayOf(int marks, int hits) => Math.Max(0, Pays[marks].ElementAtOrDefault(marks - hits));

    /// <summary>The grade, or -1.</summary>
    public static int JackpotOf(int marks, int hits) => hits == marks && Pays[marks][0] < 1 ? (int)-Pays[marks][0] : -1;

    public static bool AreDistinctNumbers(IReadOnlyCollection<long> numbers) =>
        numbers.All(number => number is >= 1 and <= Numbers) && numbers.Distinct().Count() == numbers.Count;

    /// <summary>A keno machine's sheet. It has one reel that nobody sees, since every record carries a grid.</summary>
    /// <param name="ball">The name of its special ball, and in a few words what that does.</param>
    public static MachineSheet Make(int id, string name, (string Name, string Words) ball, FeatureSheet[] features, ScenarioSheet[] scenarios) => new()
    {
        Id = id,
        Name = name,
        Bar = MachineBar.Keno,
        Sets = [new() { Columns = 1, Rows = 1, Strips = [$"{Spot},{Spot},{Spot}"] }],
        Symbols = [new(Spot, "Spots"), new(SpecialBall, ball.Name)],
        Jackpots = jackpots,
        ExtrasLength = Super.End,
        Rules = [(Spot, $"Mark {FewestMarks} to {MostMarks} spots. {Balls} balls are drawn."), (SpecialBall, ball.Words)],
        Features = [.. features, jackpotPage, .. Pays.Keys.Select(PageOf)],
        Scenarios =
        [
            .. scenarios,
            new(11, FewHits) { Passes = [WinState] },
            new(12, ManyHits) { Passes = [WinState] },
            new(13, Scenario.Jackpot) { Passes = [WinState] },
            new(14, Scenario.NoWin),
        ],
    };

    static FeatureSheet PageOf(int marks) => new($"{marks} SPOTS MARKED", "The more of them you hit, the more you win.", Spot)
    {
        Steps = [.. Enumerable.Range(FewestPayingHits(marks), Pays[marks].Length).Select(hits => (PrizeOf(marks, hits), $"{hits} HITS"))],
    };

    static StepValue PrizeOf(int marks, int hits) =>
        JackpotOf(marks, hits) is >= 0 and int grade ? jackpots[grade].Name.ToUpperInvariant() : PayOf(marks, hits);
}
