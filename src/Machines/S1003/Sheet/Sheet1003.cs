/*
 * Holds the data of machine 1003: reel strips for normal and free spins, symbols, lines, jackpots
 * and test scenarios. The list of jackpots is the source for several parts, since the feature's
 * steps and the jackpot scenarios are derived from it. A jackpot's place in that list is the grade
 * by which the machine picks its panel and its count time.
 */
namespace Pelmora.Contract;

/// <summary>Five to nine gems of any colour, anywhere on the reels, win one of five jackpots.</summary>
public static class Sheet1003
{
    /// <summary>
    /// The machine's looks use these for landing sounds. The strips hold the same ids as plain
    /// numbers, so a new value here has to be written into them as well.
    /// </summary>
    public const int Scatter = 11, Ruby = 12, Sapphire = 13, Emerald = 14;

    /// <summary>
    /// Has to stand above Sheet, because static fields are set in the order of the text and Sheet
    /// reads this one. The index is the grade, from 0 for Grand with nine gems to 4 for Mini with
    /// five. Colours are mixed: three rubies, a sapphire and an emerald make five, which is a Mini.
    /// </summary>
    static readonly JackpotSheet[] jackpots = [new("Grand", 500, 9), new("Mega", 100, 8), new("Major", 40, 7), new("Minor", 15, 6), new("Mini", 6, 5)];

    /// <summary>
    /// The scenario ids must not overlap. The five jackpots take 2 + grade, so Grand is 2 and Mini
    /// is 6, just below the fixed 7. A sixth jackpot would need the last two moved up.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1003,
        Name = "Frostfire Fox",
        UnlockLevel = 2,
        Sets =
        [
            new ReelSetSheet
            {
                // Free spins use shorter strips with more gems: the first has 4 on 42 stops
                // instead of 3 on 50. On reels two to five their wilds come in pairs. The first
                // reel has no wild in either set.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "6,8,4,8,6,4,6,9,3,5,7,11,3,7,2,8,4,3,8,1,6,1,9,14,2,5,5,2,7,6,7,5,6,4,9,11,7,9,4,2,5,7,3,9,2,3,8,5,12,13",
                    "7,6,8,3,4,5,4,5,10,2,4,6,9,5,8,2,7,5,13,14,12,7,2,3,5,9,8,4,5,11,8,5,6,9,6,3,5,6,7,12,2,6,9,3,2,1,7,3,8,10",
                    "8,5,5,6,7,9,4,11,2,8,7,6,2,3,2,10,8,3,6,3,5,9,5,10,4,3,8,7,4,2,4,11,7,4,9,1,9,6,1,13,6,2,9,3,6,1,8,5,14,12",
                    "6,3,2,6,5,6,1,5,10,4,3,6,5,8,1,3,2,5,14,4,9,3,9,3,2,7,4,11,5,6,9,9,4,2,4,2,7,12,13,14,3,1,7,8,9,8,9,2,8,10",
                    "6,3,6,8,5,9,5,11,3,5,2,9,3,9,8,13,14,3,8,7,9,4,1,3,11,2,8,7,4,2,4,2,10,5,4,3,6,8,1,7,12,5,4,5,2,5,6,4,2,10",
                ],
                FreeStrips =
                [
                    "2,3,2,3,6,9,8,7,9,14,4,7,1,7,8,1,7,9,2,12,13,5,8,6,2,4,7,4,4,6,12,9,6,5,8,6,3,5,3,8,5,11",
                    "9,7,8,2,9,12,7,3,8,5,3,11,9,2,4,1,6,7,10,10,6,5,4,6,6,13,14,12,3,7,8,9,8,10,10,3,4,5,4,2,1,13",
                    "8,9,3,6,2,13,9,7,4,8,7,9,11,6,3,7,6,3,10,10,5,8,1,5,6,3,10,10,5,1,7,4,8,14,12,5,4,4,2,9,2,14",
                    "3,2,4,8,9,10,10,7,3,2,8,6,12,7,6,1,7,2,7,12,13,14,8,6,9,5,3,14,8,1,6,4,5,10,10,9,9,4,3,4,5,11",
                    "7,9,8,1,4,12,4,5,7,3,9,4,13,14,5,4,8,9,6,11,3,8,6,2,8,3,10,10,9,6,7,3,5,10,10,2,7,2,5,1,6,13",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Fox") { Pays = [0, 0, 80, 300, 1150] },
            new(2, "Owl") { Pays = [0, 0, 60, 190, 600] },
            new(3, "Stag") { Pays = [0, 0, 40, 120, 400] },
            new(4, "Hare") { Pays = [0, 0, 30, 95, 300] },
            new(5, "Penguin") { Pays = [0, 0, 25, 80, 230] },
            new(6, "Ace") { Pays = [0, 0, 15, 40, 160] },
            new(7, "King") { Pays = [0, 0, 15, 40, 160] },
            new(8, "Queen") { Pays = [0, 0, 9, 30, 95] },
            new(9, "Jack") { Pays = [0, 0, 9, 30, 95] },
            new(10, "Frostfire", SymbolKinds.Wild),
            new(Scatter, "Snowflake", SymbolKinds.Scatter),
            new(Ruby, "Ruby", SymbolKinds.Jackpot),
            new(Sapphire, "Sapphire", SymbolKinds.Jackpot),
            new(Emerald, "Emerald", SymbolKinds.Jackpot),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "21212", "11011", "10001", "01112", "00122",
            "10121", "21112", "01010", "22122", "00100", "21110", "22100", "11211", "12221", "10101",
            "01110", "12101", "12121", "20102", "02220",
        ],
        Jackpots = jackpots,
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 10, 15, 25] },
        Features =
        [
            new("JACKPOTS", "Rubies, sapphires and emeralds count together, wherever they land. Free spins have more of them.", Ruby)
            {
                // Reverse gives a new sequence and leaves the shared list as it is, so the grades
                // hold. The steps run from 5, MINI up to 9, GRAND.
                Steps = [.. jackpots.Reverse().Select(jackpot => ($"{jackpot.Symbols}", jackpot.Name.ToUpperInvariant()))],
            },
        ],
        Scenarios =
        [
            new(1, Scenario.FreeSpins) { Then = [new(ScenarioMoment.LastFreeSpin, Scenario.JackpotNamed("Mini"))] },
            .. jackpots.Select((jackpot, grade) => new ScenarioSheet(2 + grade, Scenario.JackpotNamed(jackpot.Name)) { Passes = ["HitState"] }),
            new(7, "big win"),
            new(8, Scenario.NoWin),
        ],
    };
}
