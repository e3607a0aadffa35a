/*
 * Holds what the server's draw and the client's display of machine 1019 must agree on: symbol ids,
 * scenario names, the places of the extra values, and the sheet with strips, pays and lines. The
 * server fills the extras through the slots declared here and the client reads them back through
 * the same slots. BigStrip turns the short list of big symbols into a strip with one entry for
 * each row, from which the server fills merged reels.
 */
namespace Pelmora.Contract;

/// <summary>Two or three reels can merge into one with big symbols. Three wilds start free spins, in which all wilds walk.</summary>
public static class Sheet1019
{
    /// <summary>
    /// LastPlain bounds the ids that have a big form. The client builds those ids as size * 10 +
    /// id, so 1 to 9 give 21 to 29 and 31 to 39. An id of 11 at size 2 would give 31 and collide
    /// with id 1 at size 3. Server grids carry Wild even for walkers; WalkingWild has the key
    /// "10f", which the client puts on its reels.
    /// </summary>
    public const int Empty = 0, LastPlain = 9, Wild = 10, WalkingWild = 11;
    /// <summary>
    /// These texts are keys as well as names: the scenarios below offer them, and the server
    /// compares a round's wish with them.
    /// </summary>
    public const string Big2 = "2 x 2 symbols", Big3 = "3 x 3 symbols", NewWalker = "new walking wild";

    /// <summary>
    /// BigReel is 0 both when nothing has merged and when the merge starts at the first reel, so
    /// only BigSize tells the two apart. Walkers is a mask with a bit for each cell, and a step to
    /// the left shifts it down by one.
    /// </summary>
    public static readonly ExtraSlot BigReel = new(0), BigSize = new(1), Walkers = new(2);

    /// <summary>
    /// Neighbours differ, also from the last entry back to the first, so each big symbol stays a
    /// block of its own. There is no wild here, so merged reels add nothing towards free spins.
    /// </summary>
    static readonly int[] bigSymbols = [1, 6, 3, 8, 5, 9, 2, 7, 4, 8, 6, 9, 5, 7, 3, 9, 4, 8, 7, 6];

    /// <summary>
    /// Static fields are set in the order they are written, and ExtrasLength reads Walkers, so the
    /// slots have to stay above this.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1019,
        Name = "Laser Invaders",
        UnlockLevel = 14,
        Sets =
        [
            new ReelSetSheet
            {
                // Each set needs a strip for every column, and each line below has one digit per
                // column, from 0 to 3 for the four rows.
                Columns = 5,
                Rows = 4,
                Strips =
                [
                    "4,3,7,9,1,7,8,2,6,8,2,8,5,8,9,6,3,8,7,3,5,10,9,7,4,5,6,1,9,1,6,9,3,6,4,2,7,4,5",
                    "1,3,2,7,5,8,10,6,8,9,5,7,2,1,2,9,4,3,7,6,8,6,1,8,7,9,3,6,5,3,4,8,6,9,4,9,4,7,5",
                    "9,5,1,8,7,4,5,7,1,3,1,8,6,2,8,5,9,6,3,4,6,9,5,2,7,8,9,4,10,3,9,3,6,4,8,7,2,6,7",
                    "8,1,5,6,9,3,6,2,9,7,4,5,1,6,3,9,2,9,7,10,4,5,6,5,7,8,9,3,8,4,1,3,2,8,6,7,8,7,4",
                    "2,7,6,2,5,4,7,4,1,8,6,9,3,1,6,3,8,9,2,1,3,9,4,9,8,9,7,4,7,5,3,8,5,10,5,6,7,6,8",
                ],
                FreeStrips =
                [
                    "2,4,1,7,3,9,8,5,3,4,8,5,9,3,5,8,7,8,7,6,9,10,9,6,4,2,7,6,1,9,4,6,5,8,3,2,6,7,1",
                    "7,4,7,10,6,3,2,4,5,8,7,9,1,8,7,5,2,6,9,5,3,9,5,8,4,6,8,6,2,9,7,1,3,9,1,6,4,8,3",
                    "7,8,7,6,2,10,4,9,2,4,5,1,4,10,3,7,1,9,6,8,7,3,6,9,6,8,9,5,6,3,7,9,5,2,4,5,8,1,8,3",
                    "3,9,6,2,5,10,4,7,6,8,5,9,8,6,5,1,4,3,7,1,7,3,2,10,3,8,1,7,6,9,4,6,2,4,9,8,7,5,8,9",
                    "5,3,9,4,6,7,2,7,3,9,8,4,3,8,6,8,1,4,6,1,10,9,2,4,3,2,1,5,8,7,5,8,7,10,5,9,6,7,6,9",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Robot") { Pays = [0, 0, 40, 125, 500] },
            new(2, "Astronaut") { Pays = [0, 0, 35, 100, 300] },
            new(3, "Planet") { Pays = [0, 0, 25, 70, 200] },
            new(4, "Rocket") { Pays = [0, 0, 20, 50, 150] },
            new(5, "Star") { Pays = [0, 0, 15, 40, 100] },
            new(6, "Ace") { Pays = [0, 0, 10, 25, 80] },
            new(7, "King") { Pays = [0, 0, 10, 25, 80] },
            new(8, "Queen") { Pays = [0, 0, 8, 20, 50] },
            new(9, "Jack") { Pays = [0, 0, 6, 20, 50] },
            new(Wild, "Saucer", SymbolKinds.Wild | SymbolKinds.Scatter),
            new(WalkingWild, "Invader", SymbolKinds.Wild) { Key = "10f" },
            new(Empty, "Empty", SymbolKinds.Blank),
        ],
        Lines =
        [
            "00000", "11111", "22222", "33333", "10001", "01210", "23332", "11211", "21012", "32123",
            "01110", "00100", "10101", "12121", "21112", "33233", "21212", "12221", "12321", "01010",
            "32223", "32323", "23232", "11011", "22122",
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 10], MoreCounts = [0] },
        ExtrasLength = Walkers.End,
        LeavesStrips = true,
        Features =
        [
            new("GIANT SYMBOLS", "On any paid spin, a laser can weld 2 or 3 reels into one. Its giant symbols count in every cell they cover.", 1)
            {
                Steps = [("2X2", "TWO REELS"), ("3X3", "THREE REELS")],
            },
            new("FREE SPINS", "3 or more wild saucers start 10 free spins. They and every new wild walk one reel to the left with each spin, until they leave the reels.", WalkingWild)
            {
                Steps = [("3", "SAUCERS"), ("10", "FREE SPINS"), ("WILDS", "WALK LEFT")],
                Climbs = true,
            },
        ],
        Scenarios =
        [
            new(1, Big2) { Passes = ["SpinStopState"] },
            new(2, Big3) { Passes = ["SpinStopState"] },
            new(3, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, NewWalker), new(ScenarioMoment.LastFreeSpin, NewWalker)] },
            new(4, "big win"),
            new(5, Scenario.NoWin),
        ],
    };

    /// <summary>The strip of a merged reel from the top, with an entry for each row.</summary>
    public static int[] BigStrip(int size) => [.. bigSymbols.SelectMany(id => Enumerable.Repeat(id, size))];
}
