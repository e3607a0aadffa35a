/*
 * Holds the numbers of the machine that the server's outcomes and the client's looks both build
 * on: symbol ids, reel strips, pays, the cells and lines of the bingo, and the layout of the
 * extras. Outcomes1024 writes the extras through the slots declared here, and FindFault reads them
 * through the same slots to check a record. Cells are counted row by row, so a cell is row * 5 +
 * column, and lines are known by their index in BingoLines. A change to one of these tables
 * therefore alters what the masks in a record mean.
 */
namespace Pelmora.Contract;

/// <summary>The piper on the last reel turns a wheel: free spins, a splash of wilds, or a bingo of coins.</summary>
public static class Sheet1024
{
    /// <summary>
    /// The strips below spell these ids out as plain numbers, so a new value here must be carried
    /// over to them by hand.
    /// </summary>
    public const int Wild = 10, Piper = 11, Empty = 100, Coin = 300;
    /// <summary>
    /// BingoCells and BingoLines are written out for five columns and four rows: cell 7 is row 1,
    /// column 2. They don't follow when these constants change. The piper's reel is the last one,
    /// whose cells 4, 9, 14 and 19 appear in neither table.
    /// </summary>
    public const int Columns = 5, Rows = 4, PiperReel = 4, FreeSpinCount = 10, SplashFeature = 1, BingoFeature = 2;

    /// <summary>The wheel gives a bingo only to so many coins and wilds.</summary>
    public const int FewestForBingo = 2;

    /// <summary>
    /// These texts serve as scenario names: a requested round is compared with them in
    /// Outcomes1024, and the sheet lists them below. Splash is also the name under which its
    /// feature pays.
    /// </summary>
    public const string Splash = "wild splash", NudgeDown = "nudge down", NudgeUp = "nudge up", MissedPiper = "piper passes by";

    /// <summary>
    /// In the bingo every cell turns a strip of its own. The twelve places of LinkStrip hold three
    /// coins, and EmptyStrip keeps the cells of the piper's reel blank.
    /// </summary>
    const string LinkStrip = "300,5,2,7,300,3,8,6,300,4,9,1", EmptyStrip = "100,100,100", Wheel = "PiperBonusState";

    /// <summary>The direction is 1 for up and -1 for down.</summary>
    public static readonly ExtraSlot NudgeDirection = new(0), NudgeSteps = new(1), SplashCells = new(2);

    /// <summary>For every coin: its respin, cell and coins, the lines that it completes as a mask, and how many are complete then.</summary>
    public static readonly ExtraSlot Coins = new(3, 5);

    /// <summary>The cells of the bingo, column by column.</summary>
    public static readonly int[] BingoCells = [0, 5, 10, 15, 1, 6, 11, 16, 2, 7, 12, 17, 3, 8, 13, 18];

    /// <summary>Rows, columns, diagonals.</summary>
    public static readonly int[][] BingoLines =
    [
        [0, 1, 2, 3], [5, 6, 7, 8], [10, 11, 12, 13], [15, 16, 17, 18],
        [0, 5, 10, 15], [1, 6, 11, 16], [2, 7, 12, 17], [3, 8, 13, 18],
        [0, 6, 12, 18], [15, 11, 7, 3],
    ];

    /// <summary>For one, two, three ... lines.</summary>
    public static readonly int[] Multipliers = [2, 3, 4, 5, 7, 10];

    /// <summary>In total bets.</summary>
    public static readonly (double Worth, int Weight)[] CoinValues = [(0.1, 100), (0.2, 70), (0.5, 50), (1, 30), (2, 20), (5, 8), (10, 2)];

    /// <summary>
    /// Both ways begin with the wheel, since it gives either prize. The scenario with a bingo in
    /// the last free spin joins the two lists, free spins first.
    /// </summary>
    static readonly string[] bingo = [Wheel, "BingoStateStart", "BingoStateEnd"], free = [Wheel, "FreespinStartState", "FreespinEndState"];

    /// <summary>
    /// Static fields are set in the order in which they are written, and this one reads
    /// SplashCells, Multipliers, bingo and free. It must stay below them, or it would find them
    /// still unset.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1024,
        Name = "The Merry Piper",
        UnlockLevel = 17,
        Sets =
        [
            new ReelSetSheet
            {
                // The piper's id stands only on the last strip, in one block of four, so that he
                // can fill the reel and his count is that of one figure. Of 120 places on the
                // regular strip, 7 stops show at least a part of him: one the whole, six a part.
                // The free strip has the same block on 60 places, so with equal chances for each
                // stop he turns up twice as often.
                Columns = Columns,
                Rows = Rows,
                Strips =
                [
                    "1,7,3,2,1,6,8,300,5,2,5,8,6,5,4,3,5,4,300,1,9,5,4,5,9,6,2,9,300,300,6,9,6,8,5,4,5,7,5,2,300,300,5,8",
                    "8,4,7,3,300,300,9,7,4,5,2,7,10,9,5,8,9,7,6,300,3,9,4,2,7,4,300,9,7,5,4,6,7,10,8,6,9,8,4,6,300,300,8,7",
                    "4,5,7,1,300,300,2,6,2,5,9,6,10,1,6,5,6,3,9,10,7,9,2,5,9,4,300,300,7,5,3,7,6,9,300,4,6,8,1,6,2,300,3,6",
                    "7,3,7,4,300,300,3,8,4,9,3,9,10,2,8,7,8,4,6,10,2,3,8,5,7,9,300,300,4,7,9,5,7,2,300,5,7,5,9,7,4,300,8,3",
                    "4,5,7,5,3,6,2,6,8,3,8,6,9,2,5,6,2,7,4,8,4,6,5,9,7,9,6,7,8,4,9,5,6,7,2,5,9,4,2,6,9,3,5,9,2,4,9,7,8,7,6,4,1,4,1,9,5,3,6,5,8,2,4,9,6,8,7,8,7,1,2,9,3,7,8,5,9,3,2,6,2,8,1,5,6,2,8,7,6,4,5,6,5,7,6,3,2,3,9,6,8,7,2,9,4,9,5,7,3,8,4,6,4,3,11,11,11,11,5,8",
                ],
                FreeStrips =
                [
                    "6,5,8,1,4,1,9,5,3,300,300,8,3,7,9,7,8,2,8,5,7,5,6,300,5,4,9,1,9,2,9,6,8,7,8,5,10,10,6,7",
                    "6,3,5,9,300,6,9,6,3,7,2,10,10,9,3,9,4,5,6,10,10,10,4,8,6,9,2,6,10,9,4,6,9,6,4,5,300,300,9,7",
                    "4,8,7,9,300,300,8,2,3,4,9,7,10,10,9,5,9,5,6,9,300,5,7,5,6,5,6,10,8,9,8,7,6,8,6,10,10,10,6,3",
                    "5,4,8,7,10,10,10,8,9,6,9,1,3,10,8,2,7,9,6,9,10,10,5,2,5,7,5,9,300,300,7,9,2,3,5,2,5,300,8,1",
                    "8,5,1,8,5,4,3,4,2,6,2,3,5,2,9,5,9,4,3,9,7,3,2,8,6,1,8,3,8,7,3,4,5,7,8,2,6,4,5,8,6,8,9,5,6,4,6,2,7,1,5,9,1,5,11,11,11,11,8,9",
                ],
            },
            new ReelSetSheet
            {
                Name = "link",
                Columns = Columns,
                Rows = Rows,
                SingleCells = true,
                Strips = [.. Enumerable.Range(0, Columns * Rows).Select(cell => cell % Columns == PiperReel ? EmptyStrip : LinkStrip)],
            },
        ],
        Symbols =
        [
            new(1, "Mayor") { Pays = [0, 0, 60, 180, 750] },
            new(2, "Cat") { Pays = [0, 0, 40, 120, 375] },
            new(3, "Drum") { Pays = [0, 0, 30, 80, 250] },
            new(4, "Pretzel") { Pays = [0, 0, 25, 70, 180] },
            new(5, "Ace") { Pays = [0, 0, 12, 40, 120] },
            new(6, "King") { Pays = [0, 0, 12, 35, 100] },
            new(7, "Queen") { Pays = [0, 0, 10, 30, 75] },
            new(8, "Jack") { Pays = [0, 0, 8, 25, 60] },
            new(9, "Ten") { Pays = [0, 0, 8, 25, 60] },
            new(Wild, "Fountain", SymbolKinds.Wild),
            new(Piper, "Piper", SymbolKinds.Bonus) { Height = Rows },
            new(Empty, "Empty", SymbolKinds.Blank),
            new(Coin, "Coin", SymbolKinds.Link),
        ],
        Lines =
        [
            "00000", "11111", "22222", "33333", "01210", "12321", "32123", "21012", "01010", "12121",
            "23232", "10101", "21212", "32323", "00100", "11211", "22322", "11011", "22122", "33233",
            "01110", "12221", "23332", "10001", "21112", "32223", "00122", "11233", "33211", "22100",
        ],
        Credits = 25,
        FreeSpins = new FreeSpinSheet { Counts = [FreeSpinCount] },
        FeaturePays = [new(SplashFeature, Splash, false), new(BingoFeature, Scenario.Link)],
        ExtrasLength = SplashCells.End,
        Introductions = [(Wild, "Substitutes for other symbols."), (Coin, "Stays in the Bingo Link. Full lines multiply all coins.")],
        Features =
        [
            new("THE PIPER'S WHEEL", "When the whole piper stands on the last reel, he spins the wheel in the fountain. Sometimes a nudge brings him all the way in.", Piper)
            {
                Steps = [("FREE", "SPINS"), ("WILD", "SPLASH"), ("BINGO", "LINK")],
            },
            new("FREE SPINS", $"The wheel gives {FreeSpinCount} free spins with more wilds. The piper shows up more often in them, and spins the wheel again.", Piper),
            new("WILD SPLASH", "The fountain splashes wilds over the first four reels. Then all lines pay once more.", Wild),
            new("BINGO LINK", "Coins stay, and wilds become coins. Every new coin resets the respins to 3. Full rows, columns and diagonals multiply all coins.", Coin)
            {
                Steps = [.. Multipliers.Select((factor, i) => ($"X{factor}", i == 0 ? "1 LINE" : $"{i + 1} LINES"))],
                Climbs = true,
            },
        ],
        Scenarios =
        [
            new(1, Scenario.Link) { Passes = bingo, Lasts = false },
            new(2, Scenario.FullLink) { Passes = bingo },
            new(3, Splash) { Passes = [Wheel, "WildSplashState"] },
            new(4, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins)], Passes = free },
            new(5, "bingo in the last free spin") { First = Scenario.FreeSpins, Then = [new(ScenarioMoment.FreeSpin, NudgeUp), new(ScenarioMoment.LastFreeSpin, Scenario.Link)], Passes = [.. free, .. bingo] },
            new(6, NudgeDown) { Passes = [Wheel] },
            new(7, MissedPiper) { Passes = ["SpinEndState"] },
            new(8, "big win"),
            new(9, Scenario.NoWin),
        ],
    };

    /// <summary>
    /// No line leaves the coins as they are. One line gives the first entry, 2, and from six lines
    /// on it stays at the last, 10, although ten lines are possible.
    /// </summary>
    public static int MultiplierOf(int lines) => lines == 0 ? 1 : Multipliers[Math.Min(lines, Multipliers.Length) - 1];

    /// <summary>Why these extras can't be shown, or null.</summary>
    public static string? FindFault(long[]? extras)
    {
        // The length comes first, because the checks below read the fixed values at the start. A
        // record without coins may end right after them.
        if (extras is null || extras.Length < SplashCells.End)
            return "the extras are too short";
        // A direction of 0 with 0 steps means no nudge. Three steps are the most, for a piper of
        // whom one cell was in view.
        if (NudgeDirection.In(extras) is < -1 or > 1 || NudgeSteps.In(extras) is < 0 or >= Rows)
            return "the nudge is too long";
        // After the three fixed values each coin takes five, so the first one fills places 3 to 7
        // and the second 8 to 12.
        long[][] coins = [.. Coins.RecordsIn(extras)];
        // The win is worked out by adding one bit per cell. Two coins on cell 3 would make 8 + 8 =
        // 16, which is the bit of cell 4.
        if (coins.DistinctBy(coin => coin[1]).Count() < coins.Length)
            return "two coins lie in one cell";
        // A coin needs a respin number from 0 up, one of the sixteen bingo cells and an amount
        // that isn't negative. Cell 4, on the piper's reel, is refused. With no coins at all the
        // test holds and the answer is null.
        return coins.All(coin => coin is [>= 0 and <= int.MaxValue, var cell, >= 0, ..] && BingoCells.Any(own => own == cell)) ? null : "a coin fits no grid";
    }
}
