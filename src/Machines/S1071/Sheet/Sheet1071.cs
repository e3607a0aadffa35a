/*
 * Describes the S1071 machine as plain data: reel strips, symbols with their pays, free spin
 * choices and scenarios. Looks1071 builds its bundle from this sheet and finds its icons by the
 * names given here. Strips refer to symbols by id, so ids and strips must change together.
 */
namespace Pelmora.Contract;

/// <summary>An upright machine on which every way pays, and the player chooses how far the free spins fly.</summary>
public static class Sheet1071
{
    /// <summary>
    /// Pays and Counts are read by position, the first entry being for one reel: Rocket's [0, 0,
    /// 15, 50, 150] gives nothing below three and 15 for three.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1071,
        Name = "Moon Rocket",
        Portrait = true,
        Sets =
        [
            new ReelSetSheet
            {
                // The five strips match the five columns. Symbol 12 stands once on each strip, and
                // the wild, 11, is found on the middle three but not on the first or last.
                Columns = 5,
                Rows = 5,
                Strips =
                [
                    "2,6,6,3,7,7,7,8,8,8,9,9,9,3,3,3,1,5,5,5,2,2,4,4,4,10,10,10,6,6,6,1,1,8,8,8,9,9,9,7,7,7,12,10,10,10",
                    "4,6,4,7,7,5,8,8,8,6,6,6,10,10,10,5,6,5,12,7,7,7,9,9,9,10,10,10,2,2,1,1,11,11,3,2,3,2,9,7,9,8,8,8,2,6,1",
                    "3,3,3,7,7,7,6,6,9,12,9,9,9,10,10,10,1,2,2,6,6,6,11,11,5,5,5,1,1,8,8,1,8,3,7,2,4,4,4,7,7,7,8,3,8,10,10,10",
                    "6,6,2,12,5,5,5,8,6,8,2,8,7,9,9,9,10,10,10,11,11,2,4,4,4,8,8,8,3,6,7,6,10,3,1,1,7,7,7,8,3,10,8,9,9,7,2",
                    "5,9,4,4,1,6,7,9,7,7,7,1,3,3,3,6,6,6,3,5,1,1,1,10,7,10,9,9,9,2,8,8,10,3,10,1,7,3,2,8,8,2,12,6,2,7",
                ],
            },
        ],
        Credits = 50,
        Symbols =
        [
            new(1, "Rocket") { Pays = [0, 0, 15, 50, 150] },
            new(2, "Robot") { Pays = [0, 0, 12, 35, 100] },
            new(3, "Alien Monster") { Pays = [0, 0, 8, 20, 60] },
            new(4, "Flying Saucer") { Pays = [0, 0, 6, 15, 50] },
            new(5, "Ringed Planet") { Pays = [0, 0, 5, 12, 40] },
            new(6, "Ace") { Pays = [0, 0, 2, 5, 15] },
            new(7, "King") { Pays = [0, 0, 2, 5, 15] },
            new(8, "Queen") { Pays = [0, 0, 2, 4, 12] },
            new(9, "Jack") { Pays = [0, 0, 2, 4, 12] },
            new(10, "Ten") { Pays = [0, 0, 1, 3, 10] },
            new(11, "Moon", SymbolKinds.Wild),
            new(12, "Comet", SymbolKinds.Scatter),
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 8, 8, 8], Choices = [new("Orbit", 20), new("Moon", 10, 2), new("Deep Space", 7, 3)] },
        Scenarios = [new(1, "free spins"), new(2, "big win"), new(3, "huge win"), new(4, "epic win"), new(5, "no win")],
    };
}
