/*
 * Holds the rules of the honey machine as data: reel strips, pays, lines, free spins, the help
 * text and the scenarios to play on request. Outcomes1004 works from the constants to hold wilds
 * on the server's side, and Looks1004 passes the same ids to the machine on screen. An id changed
 * here must therefore also be changed in the strips, which spell ids out as numbers.
 */
namespace Pelmora.Contract;

/// <summary>Hives start free spins and turn into sticky wilds, as does every hive that lands in them.</summary>
public static class Sheet1004
{
    /// <summary>
    /// FirstWild stands on no strip: it comes into play when Outcomes1004 holds the hives that
    /// started the free spins under that id. LaterWild stands on the free strips, in the place a
    /// hive would have.
    /// </summary>
    public const int Filler = 9, Hive = 11, FirstWild = 12, LaterWild = 13;
    /// <summary>
    /// Outcomes1004 compares a wanted result with this text and then accepts only cells with a wild
    /// where none is held yet.
    /// </summary>
    public const string NewWild = "new wild";

    public static readonly MachineSheet Sheet = new()
    {
        Id = 1004,
        Name = "Honey Hollow",
        UnlockLevel = 3,
        Sets =
        [
            new ReelSetSheet
            {
                // There is one strip for each of the 5 columns, in both sets. Each free strip has
                // a single 13 and neither hive nor bee, so no hive is drawn during free spins. The
                // first normal strip has no bee (10), so a line can't begin with one there.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "6,3,5,4,9,8,4,8,5,6,8,5,6,7,2,3,1,4,8,9,8,9,3,9,8,6,9,8,5,8,7,2,7,7,6,9,4,6,5,11",
                    "1,9,5,9,5,2,9,5,6,2,4,3,11,7,8,4,8,1,4,6,3,9,7,8,6,10,6,3,8,2,3,9,8,7,2,5,6,1,2,10",
                    "5,7,6,7,6,4,3,9,6,10,9,3,9,4,9,6,2,9,5,11,3,8,6,2,5,2,5,8,7,10,1,8,7,9,3,4,7,8,9,11",
                    "3,2,5,3,9,7,1,7,6,2,5,8,11,6,8,8,2,7,2,3,5,3,7,4,6,10,9,5,9,5,9,4,5,1,7,8,7,4,8,10",
                    "8,6,3,2,5,2,7,9,1,10,9,7,9,5,8,5,7,9,2,10,6,7,3,8,2,3,8,7,3,11,1,7,6,9,5,4,6,4,3,11",
                ],
                FreeStrips =
                [
                    "7,6,7,4,2,1,5,7,6,8,7,8,4,5,9,2,3,5,3,7,2,3,5,1,8,3,6,2,9,9,6,5,1,8,4,2,8,4,3,4,9,6,9,13",
                    "9,8,5,9,3,7,4,7,9,5,8,9,4,5,7,6,6,1,5,6,4,9,1,6,3,8,3,2,8,2,3,7,4,2,8,3,2,7,2,5,1,4,6,13",
                    "4,2,9,6,5,9,4,8,7,3,9,5,6,8,6,5,7,3,6,3,4,4,1,2,3,9,6,5,9,2,7,8,7,1,7,2,3,8,4,2,8,5,1,13",
                    "8,7,2,9,6,9,8,7,4,8,4,7,2,7,5,3,5,4,3,9,5,8,6,2,6,1,3,5,3,3,4,9,8,1,6,5,2,4,6,7,1,9,2,13",
                    "9,1,6,7,2,9,8,2,7,6,4,4,1,3,6,2,1,5,7,4,5,7,3,6,2,8,5,9,8,3,7,3,5,8,6,2,4,9,4,5,9,8,3,13",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Queen Bee") { Pays = [0, 0, 45, 120, 300] },
            new(2, "Bear") { Pays = [0, 0, 35, 95, 190] },
            new(3, "Butterfly") { Pays = [0, 0, 25, 60, 120] },
            new(4, "Ladybug") { Pays = [0, 0, 20, 45, 95] },
            new(5, "Sunflower") { Pays = [0, 0, 20, 35, 80] },
            new(6, "Ace") { Pays = [0, 0, 12, 25, 45] },
            new(7, "King") { Pays = [0, 0, 12, 25, 45] },
            new(8, "Queen") { Pays = [0, 0, 8, 15, 30] },
            new(Filler, "Jack") { Pays = [0, 0, 8, 15, 30] },
            new(10, "Bee", SymbolKinds.Wild),
            new(Hive, "Hive", SymbolKinds.Scatter),
            new(FirstWild, "Golden Honey", SymbolKinds.Wild),
            new(LaterWild, "Wild Honey", SymbolKinds.Wild),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "01110", "21212", "10001", "22122", "21110",
            "10121", "12101", "22100", "11211", "12121", "01010", "01112", "00122", "11011", "00100",
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 7], MoreCounts = [0] },
        Features =
        [
            new("FREE SPINS", "3 or more hives start 7 free spins and turn into honey wilds that stick until the end. So does every hive that lands during them.", Hive)
            {
                // The 3 and the 7 repeat the free spin counts, where the third entry, for 3 hives,
                // is 7. A change to the counts has to be made here and in the sentence above as
                // well.
                Steps = [("3", "HIVES"), ("7", "FREE SPINS"), ("WILD", "EVERY HIVE STICKS")],
                Climbs = true,
            },
        ],
        Scenarios =
        [
            new(1, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, NewWild), new(ScenarioMoment.LastFreeSpin, NewWild)] },
            new(2, "big win"),
            new(3, Scenario.NoWin),
        ],
    };
}
