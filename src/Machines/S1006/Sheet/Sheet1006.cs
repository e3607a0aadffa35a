/*
 * Describes machine 1006 as data: strips, pays, lines, features and test scenarios. Outcomes1006
 * adds the rules for jackpot and hold, and Looks1006 builds the cabinet from the same sheet.
 */
namespace Pelmora.Contract;

/// <summary>Three reels. A wild seven in the very middle holds its reel for a respin, and between winged cherries it is the jackpot.</summary>
public static class Sheet1006
{
    /// <summary>
    /// The numbers that stand for these symbols on the strips. SlotMachine1006 compares with Seven
    /// as the text "7", so the two have to change together.
    /// </summary>
    public const int Wings = 1, Seven = 7, Flag = 8;

    /// <summary>
    /// One object for both the list of jackpots and the feature page, so the two can't differ.
    /// </summary>
    static readonly JackpotSheet jackpot = new("Grand", 150);

    /// <summary>
    /// The symbol names are also the keys of the icons in Looks1006. In Pays, the third number is
    /// for three of a kind: three Blue Sevens pay 70.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1006,
        Name = "Cherry Chrome",
        UnlockLevel = 5,
        Sets =
        [
            new ReelSetSheet
            {
                // Wings are on the outer strips only and Seven on the middle one only, so the
                // jackpot can't come in another order. A line names the row for each column, so
                // "012" is a diagonal.
                Columns = 3,
                Rows = 3,
                Strips =
                [
                    "6,8,2,6,3,6,5,2,4,6,5,1,6,5,3,2,6,3,6,4,6,5,8,6,5,6,4,5,4,5,4,3",
                    "5,7,2,3,6,4,6,5,3,8,5,6,4,2,6,5,3,7,6,4,6,4,5,6,5,8,2,3,6,5,6,4,6",
                    "6,8,2,6,3,5,6,4,6,3,6,1,4,3,5,4,5,6,5,2,5,6,8,5,6,4,2,4,6,3,6,5",
                ],
            },
        ],
        Symbols =
        [
            new(Wings, "Grand", SymbolKinds.Jackpot),
            new(2, "Blue Seven") { Pays = [0, 0, 70] },
            new(3, "Triple Bar") { Pays = [0, 0, 25] },
            new(4, "Double Bar") { Pays = [0, 0, 14] },
            new(5, "Bar") { Pays = [0, 0, 7] },
            new(6, "Cherries") { Pays = [0, 0, 4] },
            new(Seven, "Chrome Seven", SymbolKinds.Wild) { Multiplier = 2 },
            new(Flag, "Flag", SymbolKinds.Scatter),
        ],
        Lines = ["111", "000", "222", "012", "210"],
        Jackpots = [jackpot],
        Respins = new RespinSheet { Chance = 0, PaidAtEnd = true },
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 10], Multiplier = 2 },
        Introductions = [(Seven, "In the dead center, it holds its reel for a respin."), (Flag, "3 bring 10 free spins.")],
        Features =
        [
            new("HELD SEVEN", "The wild seven doubles every line it is on. When it lands dead center, it holds its reel, and the outer two spin again for free.", Seven),
            new("FREE SPINS", "3 flags anywhere start 10 free spins, in which all wins are doubled. 3 more of them add another 10.", Flag),
            new("JACKPOTS", "Winged cherries on both sides of a wild seven win the jackpot on any line. It grows with every spin.", Wings) { Example = [Wings, Seven, Wings], Steps = [(jackpot, "JACKPOT")] },
        ],
        Scenarios =
        [
            new(1, Scenario.Respins),
            new(2, Scenario.FreeSpins),
            new(3, Scenario.Jackpot),
            new(4, "respin in free spins") { First = Scenario.FreeSpins, Then = [new(ScenarioMoment.LastFreeSpin, Scenario.Respins)], Passes = ["RespinEndState", "FreespinEndState"] },
            new(5, "big win"),
            new(6, Scenario.NoWin),
        ],
    };
}
