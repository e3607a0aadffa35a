/*
 * Holds the fixed data of machine 1008: reel strips, symbols with their pays, lines and the
 * free-spin rule. Outcomes1008 reads its column count to cut out the middle row, and its
 * HighestMultiplier as the cap on the growing multiplier. With a cap of 10, a multiplier of 9 and
 * two more stars give 10, not 11.
 */
namespace Pelmora.Contract;

/// <summary>Three reels. Stars on the middle row start free spins, and every further one there raises their multiplier.</summary>
public static class Sheet1008
{
    public const int Star = 8;

    public static readonly MachineSheet Sheet = new()
    {
        Id = 1008,
        Name = "Neon Sevens",
        Sets =
        [
            new ReelSetSheet
            {
                // Neighbouring stars are at least three places apart on each strip, also across
                // its ends, so three rows show at most one star per reel. Keep that distance when
                // editing a strip.
                Columns = 3,
                Rows = 3,
                Strips =
                [
                    "3,5,7,4,8,2,7,8,7,6,1,6,8,5,7,8,5,6,8,3,5,9,7,2,4",
                    "8,7,9,6,8,7,5,8,4,6,8,4,5,3,2,7,6,7,8,6,1,7,3,2,5",
                    "2,8,6,5,4,5,2,4,6,8,4,7,5,8,9,6,7,3,1,7,8,5,3,8,6",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Red Seven") { Pays = [0, 0, 250] },
            new(2, "Blue Seven") { Pays = [0, 0, 85] },
            new(3, "Triple Bar") { Pays = [0, 0, 50] },
            new(4, "Bell") { Pays = [0, 0, 25] },
            new(5, "Clover") { Pays = [0, 0, 12] },
            new(6, "Lemon") { Pays = [0, 0, 10] },
            new(7, "Cherry") { Pays = [0, 2, 8] },
            new(Star, "Star", SymbolKinds.Scatter),
            new(9, "Diamond", SymbolKinds.Wild) { Pays = [0, 0, 800] },
        ],
        Lines = ["111", "000", "222", "012", "210"],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 8], Row = 1, HighestMultiplier = 10 },
        Scenarios = [new(1, "free spins"), new(2, "big win"), new(4, "mega win"), new(5, "no win")],
    };
}
