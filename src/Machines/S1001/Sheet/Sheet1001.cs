/*
 * Describes a slot machine as plain data: five reels of three rows, strips for normal and for free
 * spins, symbols with their pays, lines, features and scenarios. Outcomes1001 takes the banner's
 * id, the column count and a scenario name from here, and makes each reel full of banners one more
 * step of the multiplier. Strips, symbols and feature steps therefore have to agree with each
 * other.
 */
namespace Pelmora.Contract;

/// <summary>Reels that fill with banners unroll a tall wild, and each of them multiplies all wins further.</summary>
public static class Sheet1001
{
    /// <summary>
    /// The strips spell their ids out as text, so a new value here needs new strips too. 12 stands
    /// on none of them, so no stop can bring the tall wild.
    /// </summary>
    public const int Banner = 10, TallWild = 12;

    /// <summary>
    /// Outcomes1001 matches a round's wish against this text and the second scenario carries it, so
    /// both have to share the constant.
    /// </summary>
    public const string TallWilds = "tall wilds";

    public static readonly MachineSheet Sheet = new()
    {
        Id = 1001,
        Name = "Banner Knights",
        Sets =
        [
            new ReelSetSheet
            {
                // Columns is also the step from a cell to the one below it in CountFullReels: reel
                // 1 is cells 1, 6 and 11. A run of three 10s fills the three rows at one stop, a
                // run of four in the free strips at two.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "8,9,7,9,7,4,2,4,11,1,8,4,7,4,7,5,3,8,2,3,6,7,4,7,2,4,7,4,5,1,9,7,6,10,10,10,5,7,8,7",
                    "7,8,11,3,5,8,6,1,6,4,5,9,5,9,3,2,6,3,2,7,4,9,10,10,10,4,5,3,6,1,8,5,8,5,2,3,6,8,6,8",
                    "1,4,7,6,4,7,2,11,9,7,9,3,9,7,8,2,1,6,3,5,9,5,6,9,2,4,1,9,7,4,10,10,10,9,6,3,11,8,6,5",
                    "7,3,7,4,3,8,11,6,8,5,8,6,9,7,1,7,9,8,9,4,7,6,9,4,7,1,4,5,6,8,10,10,10,4,8,9,6,2,6,3",
                    "9,5,9,7,2,6,9,5,4,7,3,8,6,1,7,4,1,2,9,8,1,3,8,3,8,9,4,7,6,2,11,6,8,5,10,10,10,1,9,4",
                ],
                FreeStrips =
                [
                    "7,5,4,8,2,3,7,9,3,10,10,10,10,6,9,7,9,4,8,4,9,8,7,11,2,1,8,2,4,5,10,10,10,10,8,6,3,7,6,9,6,1,5,6,5",
                    "1,8,7,11,4,2,4,10,10,10,10,6,3,8,9,8,6,2,4,9,6,9,5,6,3,5,7,1,7,10,10,10,10,7,5,8,9,3,5,8,9,7,2,6,4",
                    "9,7,8,1,6,4,9,3,7,8,9,4,11,10,10,10,10,5,8,10,10,10,10,7,2,6,4,2,9,8,6,2,1,7,8,5,7,6,9,6,3,5,3,5,4",
                    "10,10,10,10,4,6,5,2,7,9,11,8,6,8,4,1,6,8,9,5,4,5,7,10,10,10,10,3,5,8,3,7,8,7,6,9,1,7,2,9,6,2,4,3,9",
                    "5,8,5,9,6,9,3,5,7,4,7,3,9,4,5,1,7,3,8,10,10,10,10,2,6,7,6,1,8,6,2,9,8,10,10,10,10,2,4,8,9,7,4,11,6",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Knight") { Pays = [0, 0, 20, 70, 250] },
            new(2, "Crown") { Pays = [0, 0, 14, 45, 180] },
            new(3, "Swords") { Pays = [0, 0, 11, 32, 110] },
            new(4, "Shield") { Pays = [0, 0, 8, 25, 80] },
            new(5, "Rose") { Pays = [0, 0, 8, 20, 60] },
            new(6, "Ace") { Pays = [0, 0, 4, 12, 40] },
            new(7, "King") { Pays = [0, 0, 4, 12, 40] },
            new(8, "Queen") { Pays = [0, 0, 3, 8, 30] },
            new(9, "Jack") { Pays = [0, 0, 3, 8, 30] },
            new(Banner, "Banner", SymbolKinds.Wild) { Pays = [0, 0, 40, 150, 600] },
            new(11, "Castle", SymbolKinds.Scatter),
            new(TallWild, "Lion", SymbolKinds.Wild) { Height = 3 },
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "10001", "12221", "11011",
            "11211", "01010", "21212", "10101", "12121", "01110", "21112", "00200", "22022", "02020",
        ],
        Rules = [(TallWild, "Covers every reel that is full of wilds, and multiplies all wins.")],
        Features =
        [
            new("LION BANNERS", "A reel full of wilds is covered by a lion banner. The more banners, the higher all wins are multiplied.", TallWild)
            {
                // The captions follow the 1 + full reels of Outcomes1001: three banners give X4,
                // and five columns make X6 the last.
                Steps = [("X2", "1 BANNER"), ("X3", "2 BANNERS"), ("X4", "3 BANNERS"), ("X5", "4 BANNERS"), ("X6", "5 BANNERS")],
                Climbs = true,
            },
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 8, 12, 20] },
        Scenarios = [new(1, "free spins"), new(2, TallWilds) { Passes = ["HitState"] }, new(3, "big win"), new(4, "mega win"), new(5, "no win")],
    };
}
