namespace Pelmora.Contract;

/// <summary>What the machines with a piggy link have in common.</summary>
public static class PiggyRules
{
    public const int Columns = 5, Rows = 3, ExtrasLength = 17;

    /// <summary>A piggy's points are these parts of the total bet.</summary>
    public const int PointsInBet = 100;

    public const int Seven = 8, Gold = 12, Collect = 30, Wild = 41, Blank = 10000;

    /// <summary>A jackpot piggy's id is this plus its grade.</summary>
    public const int JackpotPiggy = 20;

    public const int Grand = 0, Mini = 4;
    public const int CollectPay = 1, DirectJackpotPay = 2, LinkPay = 3, FullLinkPay = 4;

    public const string Collecting = "collect", CollectedJackpot = "collected jackpot", CollectAndLink = "collect and link";
    public const string GoldPiggy = "golden piggy", LastCell = "last cell", FullScreen = "full screen", FourStacks = "four stacks";

    const string LinkCells = "link";

    /// <summary>What each cell pays or holds, in coins.</summary>
    public static readonly ExtraSlot Values = new(0, Columns * Rows);

    /// <summary>The piggies that pay, with and without the jackpots among them.</summary>
    public static readonly ExtraSlot PiggyCount = new(15), PlainPiggyCount = new(16);

    /// <summary>Column by column from the top: the order in which cells pay.</summary>
    public static readonly int[] CellOrder = [.. Enumerable.Range(0, Columns * Rows).Select(i => i / Rows + i % Rows * Columns)];

    public static readonly FeaturePaySheet[] Pays =
        [new(CollectPay, Collecting), new(DirectJackpotPay, FullScreen, false), new(LinkPay, Scenario.Link), new(FullLinkPay, Scenario.FullLink, false)];

    /// <summary>Those that a bet has to open grow slowly, so that low bets don't fall far behind.</summary>
    public static readonly JackpotSheet[] Jackpots =
    [
        new("Grand", 500) { Growth = 0.0012 },
        new("Mega", 150) { Growth = 0.0006 },
        new("Major", 50) { Growth = 0.0004 },
        new("Minor", 20) { Growth = 0.0003 },
        new("Mini", 10),
    ];

    public static readonly LinkSheet Link = new() { Set = LinkCells, Feature = LinkPay };

    /// <summary>The grade of bets that opens a jackpot.</summary>
    public static int GradeToOpen(int jackpot) => Mini - jackpot;

    /// <param name="linkStrip">Turns in each cell of the link.</param>
    public static ReelSetSheet[] Reels(string[] strips, string linkStrip) =>
    [
        new() { Columns = Columns, Rows = Rows, Strips = strips },
        new() { Name = LinkCells, Columns = Columns, Rows = Rows, SingleCells = true, Strips = [linkStrip] },
    ];

    /// <summary>The golden piggy, one piggy from id 13 for each number of points, the jackpots, and the blank of the link.</summary>
    public static SymbolSheet[] Piggies(params int[] points) =>
    [
        .. points.Select((worth, i) => new SymbolSheet(Gold + 1 + i, $"Piggy {worth}", SymbolKinds.Link) { Worth = worth, Text = $"{worth}" }),
        new(Gold, "Golden Piggy", SymbolKinds.Link) { Text = "ALL" },
        .. Enumerable.Range(1, Mini).Select(grade =>
            new SymbolSheet(JackpotPiggy + grade, $"{Jackpots[grade].Name} Piggy", SymbolKinds.Link) { Jackpot = grade, Text = Jackpots[grade].Name.ToUpperInvariant() }),
        new(Collect, "Collect", SymbolKinds.Jackpot),
        new(Blank, "Empty", SymbolKinds.Blank),
    ];

    /// <param name="link">What the machine calls its link.</param>
    /// <param name="counter">What it calls the place where points are added up.</param>
    /// <param name="best">Its best symbols.</param>
    public static FeatureSheet[] Pages(string link, string counter, string best) =>
    [
        new("HOLD AND SPIN", $"6 or more piggies start the {link} with 3 spins. Piggies stay, and each new one brings the 3 spins back. At the end all of them pay.", Gold + 2)
        {
            Steps = [("6", "PIGGIES START IT"), ("3", "SPINS"), (1d / PointsInBet, "COINS PER POINT")],
        },
        new("GOLDEN PIGGY", $"In the {link} the points of all piggies add up in the {counter}. Each golden piggy that lands is worth that whole sum.", Gold),
        new("COLLECT", "When it lands on the last reel, it pays the points and jackpots of all piggies in view.", Collect),
        FeatureSheet.OfJackpots(Jackpots, $"Jackpot piggies pay when collected and in the {link}. 15 piggies win the Grand, 15 {best} the best unlocked jackpot. Higher bets unlock more: tap a lock.", JackpotPiggy + 1),
    ];

    /// <param name="ranges">The machine's bet indexes that open the jackpots.</param>
    public static ScenarioSheet[] Scenarios(int[] ranges)
    {
        string[] link = Scenario.StatesOf(Scenario.Link), collect = ["BaseCollectState"];
        return
        [
            new(1, Scenario.Link),
            new(2, Collecting) { Passes = collect },
            new(3, CollectedJackpot) { Passes = collect },
            InLink(4, GoldPiggy) with { Then = [new(ScenarioMoment.LinkSpin, GoldPiggy), new(ScenarioMoment.LinkSpin, GoldPiggy)], Lasts = true },
            new(5, CollectAndLink) { Passes = [.. collect, .. link] },
            new(6, FourStacks) { Passes = ["HitBigwinState"] },
            new(7, "big win"),
            new(8, Scenario.NoWin),
            .. Enumerable.Range(1, Mini).Reverse().Select(grade =>
                InLink(9 + GradeToOpen(grade), Scenario.JackpotNamed(Jackpots[grade].Name)) with { LowestBet = grade == Mini ? 0 : ranges[GradeToOpen(grade) - 1] }),
            InLink(13, LastCell) with { LowestBet = ranges[^1] },
            new(14, Scenario.FullLink) { LowestBet = ranges[^1] },
            new(15, FullScreen) { Passes = ["BaseJackpotState"], LowestBet = ranges[^1] },
        ];

        ScenarioSheet InLink(int id, string name) => new(id, name) { First = Scenario.Link, Then = [new(ScenarioMoment.LinkSpin, name)], Passes = link };
    }
}
