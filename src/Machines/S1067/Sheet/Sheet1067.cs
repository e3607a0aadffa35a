/*
 * Holds the machine's rules as plain data, with respins for reels full of wilds and neither
 * scatters nor free spins.
 */
namespace Pelmora.Contract;

/// <summary>A reel full of wilds stays, and the others spin again.</summary>
public static class Sheet1067
{
    /// <summary>
    /// Pays are read by the number of equal symbols, starting at one: three Guitars pay 25, four
    /// 100 and five 400. Ids go from 7 to 9, so an id is not a position in the list.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1067,
        Name = "Encore Nights",
        Sets =
        [
            new ReelSetSheet
            {
                // Wild 9 lies only on the three middle strips, in one run of four. A reel shows
                // three rows, so two stops of such a strip fill it with wilds, and the first and
                // last reel can never be held.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "1,5,7,3,4,1,7,2,1,6,2,7,5,7,5,7,1,7,4,6,2,5,4,6,1,6,5,2,6,7,3,4,5,4,6,7,3,7,2,4,5,3,5,3,4,5,4,5,4,7",
                    "4,5,1,2,4,2,7,4,2,6,7,5,4,3,1,3,1,2,4,3,6,3,5,6,5,4,1,6,1,4,5,2,7,6,3,6,5,1,7,5,6,5,4,9,9,9,9,1,2,5",
                    "6,4,6,3,5,4,7,3,4,2,3,7,2,1,6,5,6,3,4,9,9,9,9,3,6,7,1,3,6,4,6,3,2,6,2,1,7,4,7,2,3,5,4,3,4,5,2,7,3,7",
                    "4,7,2,3,6,3,4,1,2,5,6,7,5,3,5,3,6,4,5,4,7,1,2,7,2,6,1,4,5,6,2,6,5,7,2,7,5,9,9,9,9,5,7,4,6,7,4,6,2,1",
                    "1,7,3,5,7,5,7,4,7,3,7,1,5,3,6,7,3,6,5,3,4,6,7,1,6,4,5,4,6,1,4,1,6,4,1,2,5,6,3,7,5,6,7,4,7,6,4,5,7,4",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Guitar") { Pays = [0, 0, 25, 100, 400] },
            new(2, "Drum") { Pays = [0, 0, 12, 40, 150] },
            new(3, "Saxophone") { Pays = [0, 0, 10, 30, 100] },
            new(4, "Microphone") { Pays = [0, 0, 8, 20, 60] },
            new(5, "Headphone") { Pays = [0, 0, 5, 12, 40] },
            new(6, "Maracas") { Pays = [0, 0, 4, 10, 30] },
            new(7, "Ticket") { Pays = [0, 0, 4, 8, 25] },
            new(9, "Star", SymbolKinds.Wild),
        ],
        Lines = ["11111", "00000", "22222", "01210", "21012", "00100", "22122", "12221", "10001", "11011"],
        Introductions = [(9, "A reel full of them stays, and the others spin again."), (1, "Five on a line pay the most.")],
        Respins = new RespinSheet { HoldsWildReels = true },
        Scenarios = [new(1, "respins"), new(2, "big win"), new(3, "no win")],
    };
}
