/*
 * Describes one machine purely as data, with no logic of its own. The sheet is built once and held
 * in a public static field of type MachineSheet, which is what MachineSheets looks for when it
 * files the sheet under its Id. Strips, pays and lines are tied together by symbol numbers and
 * reel positions, so a change to one has to be matched in the others.
 */
namespace Pelmora.Contract;

/// <summary>Five reels of three rows with plain line wins and free spins.</summary>
public static class Sheet1012
{
    /// <summary>
    /// Credits isn't set, so CreditCount falls back to the 20 lines: five Dragons pay 1000 credits,
    /// or 50 total bets. The Compass has no pays and only brings free spins, 10 for three.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1012,
        Name = "Coral Fortune",
        Sets =
        [
            new ReelSetSheet
            {
                // Each line text needs this many digits, since LineMask takes its length as the
                // row width: "21012" sets bits 10, 6, 2, 8 and 14.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "7,1,3,2,4,3,4,1,7,4,11,1,5,3,8,1,6,4,7,2,7,3,5,1,8,4,3,7,6,5,2,10,6,5",
                    "4,6,2,5,1,5,9,3,5,4,2,3,11,2,6,3,5,4,2,3,8,1,10,8,3,2,5,2,9,4,1,8,1,6",
                    "6,3,4,1,7,6,2,11,4,6,9,3,6,2,6,1,7,4,10,6,3,2,1,9,11,7,9,4,6,3,6,2,8,9",
                    "2,5,4,3,11,1,6,3,6,2,4,7,6,4,1,4,3,10,6,2,7,5,4,1,8,6,3,9,2,5,7,9,7,6",
                    "5,1,4,3,5,2,6,4,11,5,3,8,1,4,9,4,3,2,5,10,3,1,4,1,4,6,2,5,7,3,6,5,3,7",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Dragon") { Pays = [0, 0, 40, 200, 1000] },
            new(2, "Chest") { Pays = [0, 0, 30, 120, 500] },
            new(3, "Turtle") { Pays = [0, 0, 25, 80, 300] },
            new(4, "Shell") { Pays = [0, 0, 20, 60, 200] },
            new(5, "Ace") { Pays = [0, 0, 10, 30, 100] },
            new(6, "King") { Pays = [0, 0, 10, 30, 100] },
            new(7, "Queen") { Pays = [0, 0, 5, 20, 75] },
            new(8, "Jack") { Pays = [0, 0, 5, 20, 75] },
            new(9, "Ten") { Pays = [0, 0, 5, 15, 50] },
            new(10, "Pearl", SymbolKinds.Wild) { Pays = [0, 0, 50, 250, 1500] },
            new(11, "Compass", SymbolKinds.Scatter),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "10001", "12221", "11011",
            "11211", "01010", "21212", "10101", "12121", "01110", "21112", "00200", "22022", "02020",
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 10, 15, 25], Multiplier = 2 },
        Scenarios = [new(1, "free spins"), new(2, "big win"), new(3, "huge win"), new(4, "mega win"), new(5, "epic win"), new(6, "no win")],
    };
}
