/*
 * Holds the fixed data of the machine in one sheet: reel strips, symbols with their pays, lines,
 * jackpot, help texts and test scenarios. The outcome code reads the ids, the scenario names and
 * the lines from here, so a change reaches the rules as well as the texts. The texts repeat
 * numbers that are set on the symbols and must be kept in step with them by hand.
 */
namespace Pelmora.Contract;

/// <summary>Three reels and nine lines. Lucky pots triple a line, and three of them are the jackpot.</summary>
public static class Sheet1036
{
    /// <summary>
    /// The strips below spell these ids out as digits, so a new number here also has to go into
    /// each strip.
    /// </summary>
    public const int LuckyPot = 1, GoldSeven = 2, RedSeven = 3, Blank = 7;
    /// <summary>
    /// Scenarios ask for these by name, and the outcome code compares a round's wish with them.
    /// </summary>
    public const string OnePot = "one pot", Tree = "two pots";

    /// <summary>The symbols that have a lamp, from the least to the best.</summary>
    public static readonly int[] Lamps = [6, 5, 4, RedSeven, GoldSeven];

    /// <summary>
    /// Has to stand above Sheet, because static fields are set from top to bottom and Sheet puts
    /// this object both into its jackpots and into a feature step.
    /// </summary>
    static readonly JackpotSheet jackpot = new("Grand", 300);

    public static readonly MachineSheet Sheet = new()
    {
        Id = 1036,
        Name = "Lucky Tree",
        UnlockLevel = 1,
        Sets =
        [
            new ReelSetSheet
            {
                // Each of the three strips has 34 places and holds the lucky pot once, so a reel
                // can add no more than one pot to a line.
                Columns = 3,
                Rows = 3,
                Strips =
                [
                    "5,1,4,6,3,4,6,7,6,7,5,6,5,4,3,5,7,6,7,6,3,5,6,7,6,7,2,6,5,6,2,5,4,7",
                    "7,1,6,4,7,6,7,6,5,6,5,6,3,5,7,2,3,6,4,6,5,6,7,4,5,3,6,5,6,7,2,5,7,4",
                    "5,1,5,7,4,3,7,6,7,5,7,6,7,6,4,3,5,6,7,6,4,6,5,6,5,6,4,6,2,7,6,2,5,3",
                ],
            },
        ],
        Symbols =
        [
            new(LuckyPot, "Lucky Pot", SymbolKinds.Wild) { Multiplier = 3, Pays = SymbolSheet.NoLine },
            new(GoldSeven, "Gold Seven") { Pays = [0, 0, 60] },
            new(RedSeven, "Red Seven") { Pays = [0, 0, 30] },
            new(4, "Red Envelope") { Pays = [0, 0, 18] },
            new(5, "Tangerine") { Pays = [0, 0, 9] },
            new(6, "Bar") { Pays = [0, 0, 4] },
            new(Blank, "Blank", SymbolKinds.Blank),
        ],
        Lines = ["111", "000", "222", "012", "210", "010", "212", "101", "121"],
        Jackpots = [jackpot],
        Introductions = [(LuckyPot, "Substitutes, and triples its line."), (GoldSeven, "The best symbol to find between two pots.")],
        Features =
        [
            new("LUCKY POTS", "Every lucky pot on a winning line triples it. Two of them make the tree rain gold.", LuckyPot)
            {
                // X9 is 3 times 3, from the multiplier of two pots: three gold sevens pay 60, but
                // two pots with one gold seven pay 60 x 9 = 540.
                Steps = [("X3", "ONE POT"), ("X9", "TWO POTS"), ("JACKPOT", "THREE POTS")],
            },
            new("JACKPOTS", "Three lucky pots on a line win the jackpot. It grows with every spin.", LuckyPot) { Example = [LuckyPot, LuckyPot, LuckyPot], Steps = [(jackpot, "JACKPOT")] },
        ],
        Scenarios = [new(1, Tree) { Passes = ["HitState"] }, new(2, OnePot) { Passes = ["HitState"] }, new(3, Scenario.Jackpot), new(4, "big win"), new(5, Scenario.NoWin)],
    };
}
