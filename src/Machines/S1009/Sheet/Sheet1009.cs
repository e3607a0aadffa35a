/*
 * Holds the rules of the dolphin machine as plain data that both sides read: Outcomes1009 draws
 * and pays by it, Looks1009 builds the cabinet from it, and the client compares symbols with its
 * ids. Symbols are numbered from 1, and the strips, the pay table and the features refer to them
 * by these numbers. The scenario names are keys as well as labels, since Outcomes1009 matches a
 * wanted round against them.
 */
namespace Pelmora.Contract;

/// <summary>Dolphins leap to the right, and every cell that they touch turns wild.</summary>
public static class Sheet1009
{
    /// <summary>
    /// These follow the plain symbols 1 to 9. The strips below write them as digits, and
    /// SlotMachine1009 repeats 10 and 11 as text and 9 as its last plain symbol, so a change here
    /// has to be made there too.
    /// </summary>
    public const int Wild = 10, Dolphin = 11, Scatter = 12;

    /// <summary>In free spins so many dolphins leap together.</summary>
    public const int Pod = 3;
    /// <summary>
    /// For Leap, Outcomes1009 wants at least two dolphins, for LongLeap one on the first reel,
    /// which then gets an empty path and crosses in one leap. Waiting wants one or two dolphins in
    /// view, held ones included, so fewer than a pod.
    /// </summary>
    public const string Leap = "leaping dolphins", LongLeap = "leap over all reels", Waiting = "waiting dolphin";

    /// <summary>
    /// Pays and Counts are indexed by the number of symbols minus one: three turtles pay 25, and
    /// three islands give 10 free spins. A line has one row digit for each reel, so "12121" runs
    /// through rows 1, 2, 1, 2, 1.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1009,
        Name = "Dolphin Leap",
        UnlockLevel = 1,
        Sets =
        [
            new ReelSetSheet
            {
                // Each strip belongs to one reel, from left to right. The base strips hold a
                // dolphin on the first two reels, so a base spin lands two at most. The free
                // strips hold them on the first three and hold no scatter.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "9,8,9,7,9,8,9,2,1,8,9,12,2,6,5,2,6,9,8,3,6,4,7,2,8,9,2,8,1,3,8,4,3,1,7,3,5,7,6,8,6,5,7,5,7,4,11,4,9,5,7,9,3,8,9,7,6,5,6,7,2,3,6,12,5,8",
                    "7,2,8,12,6,5,3,5,6,8,9,12,7,4,9,2,4,1,4,11,5,6,10,5,7,3,8,6,8,7,8,9,7,8,6,3,5,4,9,1,5,2,8,9,2,8,3,6,9,10,8,1,9,1,8,9,8,2,4,10,9,7,8,3,1,7,9,2,3",
                    "6,9,8,5,8,12,9,4,1,8,3,5,9,7,1,5,7,1,4,2,8,9,7,2,8,10,5,9,10,6,2,9,8,7,3,4,9,8,1,8,6,5,8,2,1,6,1,8,9,4,5,6,12,10,8,3,9,2,7,4,5,9,2,12,6,3,7,4,7",
                    "4,5,6,3,5,8,10,3,4,5,6,3,4,6,3,7,9,5,8,9,7,12,1,5,9,10,4,6,7,9,6,3,1,4,2,3,9,12,2,5,9,7,1,5,4,3,5,2,6,4,7,4,8,9,4,6,10,7,6,5,3,1,2,1,9,6,2,5",
                    "9,10,2,4,10,4,7,4,9,4,6,7,10,9,4,6,5,3,4,5,8,3,7,2,12,2,1,7,8,6,1,7,8,5,8,5,6,5,9,7,8,9,8,12,4,8,9,6,8,1,4,8,1,6,2,8,3,8,6,1,8,7,8,1,4,7,6,7",
                ],
                FreeStrips =
                [
                    "8,3,6,9,6,2,8,7,6,8,3,9,6,1,4,7,2,7,9,6,5,9,3,5,8,4,1,5,4,11,7,2,3,4,5,1,7,9,8,11",
                    "2,5,7,6,2,9,10,1,3,6,7,11,7,8,6,9,8,7,6,3,2,5,3,1,9,6,4,9,4,1,7,8,9,11,8,5,8,5,4,3,4",
                    "8,9,2,1,9,1,5,3,4,8,6,5,6,7,8,10,9,1,6,2,5,11,7,3,6,4,3,5,4,6,7,2,3,7,11,7,8,9,4,8,9",
                    "2,3,9,6,4,3,5,6,7,6,9,7,6,1,5,1,5,8,7,8,9,8,2,8,5,7,4,1,4,9,7,8,10,6,9,3,4,2,3",
                    "6,7,9,8,2,4,2,3,5,7,6,3,4,2,7,5,9,6,1,7,4,6,8,5,3,8,5,9,3,9,1,4,10,8,1,7,6,9,8",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Turtle") { Pays = [0, 0, 25, 100, 400] },
            new(2, "Octopus") { Pays = [0, 0, 20, 60, 200] },
            new(3, "Crab") { Pays = [0, 0, 15, 50, 150] },
            new(4, "Fish") { Pays = [0, 0, 15, 40, 100] },
            new(5, "Shell") { Pays = [0, 0, 10, 25, 75] },
            new(6, "Ace") { Pays = [0, 0, 8, 15, 50] },
            new(7, "King") { Pays = [0, 0, 8, 15, 50] },
            new(8, "Queen") { Pays = [0, 0, 4, 12, 40] },
            new(9, "Jack") { Pays = [0, 0, 4, 12, 40] },
            new(Wild, "Wave", SymbolKinds.Wild) { Pays = [0, 0, 15, 40, 100] },
            new(Dolphin, "Dolphin", SymbolKinds.Bonus),
            new(Scatter, "Island", SymbolKinds.Scatter),
        ],
        Lines =
        [
            "00000", "11111", "22222", "11211", "10001", "12121", "21212", "21112", "01210", "01110",
            "10101", "01010", "22122", "00100", "11011", "21012", "12221", "01122", "22110", "00122",
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 10], MoreCounts = [0] },
        LeavesStrips = true,
        Features =
        [
            new("LEAPING DOLPHINS", "When a dolphin lands, it leaps across the reels to the right. Its own cell and every cell it dives into turn wild before the lines pay.", Dolphin),
            new("FREE SPINS", "3 or more islands start 10 free spins. Dolphins stay where they land until 3 have gathered or the last spin comes. Then they all leap.", Scatter)
            {
                Steps = [("10", "FREE SPINS"), ("3", "DOLPHINS GATHER"), ("WILD", "WHEREVER THEY DIVE")],
                Climbs = true,
            },
        ],
        Scenarios =
        [
            new(1, Leap) { Passes = ["SpinEndState"] },
            new(2, LongLeap) { Passes = ["SpinEndState"] },
            new(3, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, Waiting), new(ScenarioMoment.LastFreeSpin, Leap)] },
            new(4, "big win"),
            new(5, Scenario.NoWin),
        ],
    };
}
