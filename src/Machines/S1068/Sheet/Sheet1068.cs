/*
 * Describes a machine of five reels and three rows in one static table, with no logic of its own.
 * The first reel set serves ordinary spins, and the set named "link" serves the held coins, which
 * the Link entry ties to it by that name. Strips refer to symbols by id, so an id can't change in
 * one place alone.
 */
namespace Pelmora.Contract;

/// <summary>Coins that come six at a time are held, and every further one gives them three more spins.</summary>
public static class Sheet1068
{
    /// <summary>
    /// Pays go by the number of matching symbols: three Parrots give the third entry, 40, and five
    /// give 750. A line names one row for each column, so "01210" runs from row 0 to row 2 and
    /// back. The coins have a Worth instead of Pays.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1068,
        Name = "Captain's Hold",
        Sets =
        [
            new ReelSetSheet
            {
                // Five strips for five columns. The Flag, 10, stands only on the middle three, so
                // a win that starts on the first reel needs a real symbol there. The link set has
                // a single strip for its single cells, on which coins 11 to 16 stand once each
                // among blanks.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "5,7,6,5,2,7,4,12,4,5,7,8,4,1,2,8,6,7,8,1,5,2,6,3,1,5,7,4,2,8,5,6,8,11,13,12,4,8",
                    "2,5,2,5,4,7,4,6,5,2,1,5,2,11,2,8,5,6,3,2,6,4,8,6,2,7,5,8,2,10,2,6,7,12,11,14,6,5",
                    "10,5,2,7,8,3,4,2,4,8,1,5,13,11,15,8,5,4,8,6,7,5,8,4,1,2,1,6,7,8,2,12,6,3,5,8,6,3",
                    "11,12,13,10,5,7,5,8,7,2,5,8,5,6,4,5,6,4,2,8,6,5,4,6,7,5,8,6,3,5,2,8,14,6,1,8,2,7",
                    "2,1,4,5,4,7,5,3,2,4,6,2,7,4,12,16,11,6,8,3,6,7,2,11,1,2,5,6,3,5,2,3,8,5,6,8,7,4",
                ],
            },
            new ReelSetSheet
            {
                Name = "link",
                Columns = 5,
                Rows = 3,
                SingleCells = true,
                Strips = ["9,9,9,11,9,9,9,9,9,9,9,9,9,13,9,9,9,9,9,9,9,9,9,9,12,9,9,9,9,9,9,9,9,9,9,9,14,9,9,9,9,9,9,9,9,9,15,9,9,9,9,9,9,9,9,9,9,9,9,16,9,9,9,9,9,9,9,9,9,9,9"],
            },
        ],
        Symbols =
        [
            new(1, "Parrot") { Pays = [0, 0, 40, 150, 750] },
            new(2, "Treasure Map") { Pays = [0, 0, 30, 100, 400] },
            new(3, "Spyglass") { Pays = [0, 0, 20, 70, 250] },
            new(4, "Swords") { Pays = [0, 0, 15, 50, 200] },
            new(5, "Ace") { Pays = [0, 0, 10, 30, 100] },
            new(6, "King") { Pays = [0, 0, 8, 25, 80] },
            new(7, "Queen") { Pays = [0, 0, 5, 20, 60] },
            new(8, "Jack") { Pays = [0, 0, 5, 20, 60] },
            new(9, "Empty", SymbolKinds.Blank),
            new(10, "Flag", SymbolKinds.Wild),
            new(11, "Copper Coin", SymbolKinds.Link) { Worth = 50 },
            new(12, "Silver Coin", SymbolKinds.Link) { Worth = 100 },
            new(13, "Gold Coin", SymbolKinds.Link) { Worth = 200 },
            new(14, "Emerald Coin", SymbolKinds.Link) { Worth = 300 },
            new(15, "Ruby Coin", SymbolKinds.Link) { Worth = 500 },
            new(16, "Crown Coin", SymbolKinds.Link) { Worth = 1000 },
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "10001", "12221", "11011",
            "11211", "01010", "21212", "10101", "12121", "01110", "21112", "00200", "22022", "02020",
        ],
        Link = new LinkSheet { Needed = 6, Set = "link", FullMultiplier = 2, TellsReelsBelow = true },
        Scenarios = [new(1, "link"), new(2, "big win"), new(3, "mega win"), new(4, "no win")],
    };
}
