/*
 * Fills one static sheet with the data of machine 1002: reel strips, paying symbols, lines and a
 * choice between free spin offers. There is no logic here. The parts refer to each other by
 * number, since the strips hold the ids listed under the symbols, and the digits of a line pick
 * rows. A change to an id or to the size of the window therefore has to be carried through the
 * strips and lines too.
 */
namespace Pelmora.Contract;

/// <summary>The player draws one of three scrolls: many free spins, or fewer that are worth more.</summary>
public static class Sheet1002
{
    /// <summary>
    /// The three choices multiply to the same 40: 10 by 4, 8 by 5 and 5 by 8.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1002,
        Name = "Dragon Scrolls",
        Sets =
        [
            new ReelSetSheet
            {
                // Five strips match the five columns, and the five digits of a line, each 0 to 2,
                // match the three rows. Strips may differ in length: the first has 37 stops, the
                // second 40. The first holds no 10, so a wild can't land on the leftmost reel.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "11,1,3,7,2,9,6,7,5,2,3,9,7,8,3,9,1,9,4,6,8,4,6,8,1,6,7,1,9,2,8,4,7,3,6,8,4",
                    "6,2,3,8,5,4,9,8,5,9,1,4,8,9,5,2,5,7,2,3,8,5,11,2,9,4,9,10,2,10,4,7,3,8,4,1,5,6,1,7",
                    "10,4,3,5,2,7,5,7,8,5,8,4,9,4,9,7,6,5,6,2,6,7,9,3,10,11,2,9,7,3,8,11,1,9,1,3,5,7,6,1",
                    "5,2,10,9,8,7,5,9,8,6,7,4,8,7,11,1,4,6,3,6,3,9,6,1,4,9,4,7,5,3,7,2,8,4,5,9,2,10,8,7",
                    "2,8,4,6,10,1,7,4,7,9,3,10,8,3,5,7,8,9,3,5,9,7,8,4,5,7,2,3,7,6,11,2,6,8,1,6,8,9,5",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Tiger") { Pays = [0, 0, 50, 250, 1500] },
            new(2, "Panda") { Pays = [0, 0, 40, 160, 800] },
            new(3, "Koi Fish") { Pays = [0, 0, 40, 120, 500] },
            new(4, "Lantern") { Pays = [0, 0, 30, 90, 300] },
            new(5, "Paper Fan") { Pays = [0, 0, 25, 70, 250] },
            new(6, "Teapot") { Pays = [0, 0, 20, 50, 150] },
            new(7, "Lotus") { Pays = [0, 0, 15, 40, 125] },
            new(8, "Tangerine") { Pays = [0, 0, 10, 30, 100] },
            new(9, "Coin") { Pays = [0, 0, 10, 25, 80] },
            new(10, "Dragon", SymbolKinds.Wild),
            new(11, "Scroll", SymbolKinds.Scatter),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "10001", "12221", "11011",
            "11211", "01010", "21212", "10101", "12121", "01110", "21112", "00200", "22022", "02020",
            "20202", "00122", "22100", "10012", "12210",
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 1], Choices = [new("10", 10, 4), new("08", 8, 5), new("05", 5, 8)] },
        Scenarios = [new(1, "free spins"), new(2, "big win"), new(3, "huge win"), new(4, "mega win"), new(5, "epic win"), new(6, "no win")],
    };
}
