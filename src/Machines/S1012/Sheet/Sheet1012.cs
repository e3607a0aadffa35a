/*
 * Holds the fixed data of one slot machine, built once and shared by whoever reads it. Its parts
 * refer to each other by plain numbers: the strips name symbols by the ids in Symbols, and each
 * line names one row for each reel. A change to one part must therefore be carried through the
 * others.
 */
namespace Pelmora.Contract;

/// <summary>Five reels of three rows. For free spins the player takes one of a dragon's pearls: the fewer spins, the more they are worth.</summary>
public static class Sheet1012
{
    /// <summary>
    /// Each digit of a line is a row from 0 to 2, one for each reel in turn: 01210 goes from row 0
    /// to row 2 and back. The four pearls balance, since spins times worth is 36 each time: 18 x 2,
    /// 12 x 3, 6 x 6 and 4 x 9.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1012,
        Name = "Coral Fortune",
        Sets =
        [
            new ReelSetSheet
            {
                // Must agree with the five strips below and the five digits of each line.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "7,1,3,2,4,3,4,3,6,4,11,7,5,3,8,1,6,4,5,2,7,6,5,1,7,4,3,7,6,5,3,10,6,5",
                    "4,6,3,5,1,5,9,3,5,4,2,3,11,4,2,3,1,4,2,3,8,3,10,8,1,2,5,8,9,4,1,9,1,7",
                    "6,3,4,1,7,6,2,11,4,6,9,3,7,2,5,1,7,4,10,6,3,2,1,9,11,7,9,1,6,3,6,2,8,9",
                    "2,5,9,3,11,3,6,3,6,2,4,7,6,7,1,4,3,10,6,2,9,5,6,9,8,7,3,9,2,5,7,9,7,6",
                    "5,3,4,3,5,2,6,4,11,5,3,8,1,4,9,4,3,2,7,10,3,1,4,1,4,6,2,8,1,3,2,5,2,7",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Mermaid") { Pays = [0, 0, 40, 200, 1000] },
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
        FreeSpins = new FreeSpinSheet
        {
            Counts = [0, 0, 1],
            MoreCounts = [0, 0, 3],
            Choices = [new("Blue Pearl", 18, 2), new("Pink Pearl", 12, 3), new("Teal Pearl", 6, 6), new("Dragon Pearl", 4, 9)],
        },
        Scenarios = [new(1, "free spins"), new(2, "big win"), new(3, "huge win"), new(4, "mega win"), new(5, "epic win"), new(6, "no win")],
    };
}
