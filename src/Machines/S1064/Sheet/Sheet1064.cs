/*
 * Defines slot machine 1064 as data: a base reel set of three rows, a set named free of eight, and
 * the lines, pays, jackpots, help texts and scenarios that go with them. Small tables come first
 * and Sheet is put together from them when the class is initialised, so row counts, second lines
 * and texts follow a changed table. Static fields initialise in textual order, so a table must
 * stay above whatever reads it.
 */
namespace Pelmora.Contract;

/// <summary>Wilds feed a pot that opens a pick of jackpots. In free spins keys open five more rows.</summary>
public static class Sheet1064
{
    /// <summary>
    /// The strips spell these ids as plain numbers, so a changed constant needs changed strips. 10
    /// is missing from the first strip of both sets, so they bring no wild to the first reel, and
    /// 21 occurs only in the free set.
    /// </summary>
    public const int Wild = 10, Scatter = 11, Key = 21;
    /// <summary>
    /// OpenRows is also the part of the tall reels that needs no key. The help counts on from it:
    /// the second threshold, 5 keys, reads 3 + 1 + 1 = 5 ROWS.
    /// </summary>
    public const int PotPay = 1, OpenRows = 3, LinesPerRow = 10;

    /// <summary>An upgrade adds this part of what a jackpot starts at.</summary>
    public const int UpgradeParts = 4;

    public const string Keys = "many keys", PotAndFreeSpins = "pot and free spins", PotAndBigWin = "pot and big win";

    /// <summary>The keys that open each locked row, from the lowest.</summary>
    public static readonly int[] KeysOfRows = [2, 5, 9, 14, 20];

    public static readonly PotSheet Pot = new("pot", 4, 0.016, 0.08);

    /// <summary>
    /// The places run on without a gap: 0 to 4, then 5, 6, 7 and 8, then 9 to 13. UpgradeValues
    /// must stay last, since ExtrasLength is its End.
    /// </summary>
    public static readonly ExtraSlot KeysNeeded = new(0, 5), RowsOpen = new(5), PotLevel = new(6), Upgrades = new(7), PotWin = new(8), UpgradeValues = new(9, 5);

    /// <summary>
    /// A digit is the row on one reel, with 0 at the top. Twelve lines contain a 0 and linesOfRow
    /// keeps the first ten, so 22100 and 10121 drop out and the order matters.
    /// </summary>
    static readonly string[] lines =
    [
        "11111", "00000", "22222", "01210", "21012", "00100", "01110", "01010", "10101", "10001",
        "11011", "00122", "22100", "22122", "21112", "21212", "12121", "12221", "11211", "10121",
    ];

    /// <summary>What each opened row adds: lines that touch it, as row 0.</summary>
    static readonly string[] linesOfRow = [.. lines.Where(line => line.Contains('0')).Take(LinesPerRow)];

    /// <summary>
    /// The place in this list is the jackpot's grade, which also numbers its scenario: Grand gets 3
    /// + 0 = 3 and Mini 3 + 4 = 7. A sixth entry would collide with scenario 8.
    /// </summary>
    static readonly JackpotSheet[] jackpots = [new("Grand", 1000), new("Mega", 200), new("Major", 50), new("Minor", 20), new("Mini", 10)];
    /// <summary>
    /// These repeat the names of state coroutines in SlotMachine1064, so a rename there has to be
    /// made here, too.
    /// </summary>
    static readonly string[] pick = ["OnPickFeature"], pickAndFreeSpins = [.. pick, "FreespinStartState", "FreespinEndState"];

    /// <summary>
    /// SecondLines comes to 70: the 20 base lines moved down to rows 5 to 7, then ten for each
    /// locked row from 4 up to 0. The lists in FreeSpins go by the number of scatters less one, so
    /// three bring 8 spins.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1064,
        Name = "Toad of Plenty",
        UnlockLevel = 46,
        Portrait = true,
        Sets =
        [
            new ReelSetSheet
            {
                Columns = 5,
                Rows = OpenRows,
                Strips =
                [
                    "1,5,3,6,7,2,4,6,4,3,11,2,8,7,1,6,7,1,7,8,9,6,4,2,4,8,5,4,9,11,6,3,5,9,5,2,5,7,5",
                    "4,6,5,6,5,9,11,7,6,8,5,8,7,3,10,2,4,7,10,2,7,8,5,1,3,6,8,3,9,2,1,6,5,9,5,1,4,2,5,7",
                    "11,5,9,2,5,7,6,5,8,6,7,4,1,5,3,6,2,5,6,9,11,5,3,8,1,8,6,2,4,8,7,4,7,9,7,9,10,9,10,8,3",
                    "8,2,5,8,7,10,1,2,8,2,6,7,5,3,7,5,6,4,3,6,4,5,8,6,4,1,7,5,2,1,3,9,4,5,7,10,11,7,8,9",
                    "5,2,3,5,9,11,1,6,3,8,4,1,8,7,5,2,10,9,5,6,7,5,7,9,3,11,1,7,10,2,6,7,4,8,7,5,4,8,4,9,6",
                ],
            },
            new ReelSetSheet
            {
                Name = "free",
                Columns = 5,
                Rows = OpenRows + KeysOfRows.Length,
                HasSecondLines = true,
                Strips =
                [
                    "6,5,6,4,9,1,1,1,8,6,8,2,21,3,5,6,7,4,8,3,9,7,2,9,1,9,4,7,3,21,5,3,1,8,7,2,2,11,5,8,7,6,9,4,2,5",
                    "6,4,1,1,1,4,8,4,9,3,9,2,7,9,4,3,9,1,8,6,1,3,21,10,10,5,6,7,8,6,5,8,7,5,8,21,5,10,10,10,9,2,11,7,6,2,3,7,5",
                    "1,6,7,2,9,5,4,6,9,8,5,21,7,4,7,3,10,10,10,8,2,3,5,8,3,5,8,1,11,4,6,21,6,5,7,8,9,1,1,1,3,10,10,6,4,9,7,9,2",
                    "4,5,10,10,7,2,6,21,4,6,9,7,3,11,6,3,6,2,7,5,9,5,4,1,1,1,9,10,10,10,6,8,5,8,9,1,7,1,5,3,4,8,3,8,21,2,7,8,9",
                    "10,10,10,1,8,6,8,6,5,3,7,21,3,10,10,6,9,1,5,6,7,21,3,7,8,2,4,5,1,1,1,2,7,4,6,4,9,11,3,9,4,7,8,9,5,2,5,9,8",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Dragon") { Pays = [0, 0, 50, 150, 500] },
            new(2, "Turtle") { Pays = [0, 0, 30, 100, 250] },
            new(3, "Carp") { Pays = [0, 0, 20, 60, 150] },
            new(4, "Ingot") { Pays = [0, 0, 15, 40, 100] },
            new(5, "Lotus") { Pays = [0, 0, 10, 30, 80] },
            new(6, "Ace") { Pays = [0, 0, 8, 20, 50] },
            new(7, "King") { Pays = [0, 0, 8, 20, 50] },
            new(8, "Queen") { Pays = [0, 0, 5, 15, 40] },
            new(9, "Jack") { Pays = [0, 0, 5, 15, 40] },
            new(Wild, "Toad", SymbolKinds.Wild),
            new(Scatter, "Lantern", SymbolKinds.Scatter),
            new(Key, "Key", SymbolKinds.Bonus),
        ],
        Lines = lines,
        SecondLines =
        [
            .. lines.Select(line => Lower(line, KeysOfRows.Length)),
            .. Enumerable.Range(0, KeysOfRows.Length).Reverse().SelectMany(top => linesOfRow.Select(line => Lower(line, top))),
        ],
        Jackpots = jackpots,
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 8, 10, 12], MoreCounts = [0, 0, 3], Set = "free" },
        ExtrasLength = UpgradeValues.End,
        Introductions = [(Wild, "Substitutes, and throws a coin into the pot of jackpots."), (Scatter, "3 or more bring free spins.")],
        FeaturePays = [new(PotPay, "coin pick", IsInExtras: false)],
        Features =
        [
            new("POT OF PLENTY", $"Every wild toad throws a coin into the pot, and any coin can burst it. Then pick coins until three show the same jackpot. Arrows raise a jackpot by {100 / UpgradeParts}% of its start.", Wild)
            {
                // Whole division, so the text is exact only while UpgradeParts divides 100: 4
                // gives 25, but 3 would show 33.
                Steps = [("3", "MATCHES WIN"), ($"+{100 / UpgradeParts}%", "FOR EACH ARROW")],
            },
            new("LOCKED ROWS", $"Free spins have five more rows, and this many keys open them. Each open row adds {LinesPerRow} lines. Keys, scatters and toads count in locked rows, too.", Key)
            {
                Steps = [.. KeysOfRows.Select((keys, row) => ($"{keys}", $"{OpenRows + row + 1} ROWS"))],
                Climbs = true,
            },
        ],
        Scenarios =
        [
            new(1, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, Keys), new(ScenarioMoment.FreeSpin, Scenario.FreeSpins)], Passes = ["ExtraspinState", "FreespinEndState"] },
            new(2, "all rows") { First = Scenario.FreeSpins, Then = [.. Enumerable.Repeat(new ScenarioStep(ScenarioMoment.FreeSpin, Keys), 4)], Passes = ["FreespinEndState"] },
            .. jackpots.Select((jackpot, grade) => new ScenarioSheet(3 + grade, Scenario.JackpotNamed(jackpot.Name)) { Passes = pick }),
            new(8, PotAndBigWin) { Passes = [.. pick, "HitBigwinState"] },
            new(9, PotAndFreeSpins) { Passes = pickAndFreeSpins },
            new(10, "pots in free spins")
            {
                First = Scenario.FreeSpins, Then = [new(ScenarioMoment.FreeSpin, Pot.Name), new(ScenarioMoment.LastFreeSpin, Pot.Name)], Passes = pickAndFreeSpins,
            },
            new(11, "big win"),
            new(12, Scenario.NoWin),
        ],
    };

    /// <summary>
    /// Adds to the character codes, so 01210 lowered by 5 becomes 56765. This holds only while no
    /// digit passes 9; the highest here is 2 + 5 = 7.
    /// </summary>
    static string Lower(string line, int rows) => string.Concat(line.Select(row => (char)(row + rows)));
}
