/*
 * Describes the farm machine as one static table, with no logic of its own. What is particular to
 * it stands here: strips, names, pays, lines and bets. PiggyRules supplies the size of the grid,
 * the wild, the piggies, the jackpots and the pages. Looks1069 reads the same sheet for its icons
 * and takes the link set by position.
 */
namespace Pelmora.Contract;

/// <summary>A farm whose pigs keep the savings.</summary>
public static class Sheet1069
{
    /// <summary>
    /// Has to stay above Sheet. Static fields are set in the order of the text, so below it this
    /// would still be null when the sheet reads it. The sheet uses it twice, for the benefit ranges
    /// and for the scenarios, which keeps the two in step.
    /// </summary>
    static readonly int[] jackpotBets = [2, 3, 5, 6];

    /// <summary>
    /// Ids 1 to 8 are declared here, and the higher ones on the strips have to come from the wild
    /// and the piggies of PiggyRules. The 25 lines name a row for each column: "10201" starts on
    /// row 1, touches row 0, drops to row 2, and returns the same way.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1069,
        Name = "Barnyard Bank",
        UnlockLevel = 48,
        Sets =
        [
            new ReelSetSheet
            {
                // Each of the five strips holds Rooster in a run of four, and Cow and Duck in runs
                // of three, which is what lets them stack. Id 41 is missing from the first strip
                // alone. The link strip is joined from two strings, and the comma that ends the
                // first keeps its last id apart from the next: without it, 1 and 5 would become
                // 15.
                Columns = PiggyRules.Columns,
                Rows = PiggyRules.Rows,
                Strips =
                [
                    "1,2,3,2,3,2,4,3,8,8,8,8,2,4,2,1,5,2,3,2,1,3,2,1,7,7,7,2,4,1,5,14,13,15,3,7,1,4,3,1,3,2,5,5,5,3,7,3,2,7,5,2,13,17",
                    "2,5,7,3,2,24,3,2,5,1,3,7,7,7,3,4,2,14,1,3,4,6,13,15,14,2,1,2,6,41,1,3,5,3,7,4,41,41,2,1,6,1,5,5,5,6,3,2,3,2,8,8,8,8",
                    "1,7,18,3,5,1,13,3,1,4,3,4,6,3,41,41,3,2,5,5,5,2,1,7,6,3,16,13,14,3,5,3,2,7,7,7,3,5,3,4,3,8,8,8,8,4,3,2,7,3,5,7,2,41",
                    "2,3,7,2,8,8,8,8,2,3,1,13,14,13,5,2,3,1,41,41,2,1,3,1,5,5,5,6,2,1,6,5,3,6,41,1,4,2,1,5,3,1,3,2,7,7,7,3,6,1,5,1,15,16",
                    "4,5,2,41,5,3,2,5,7,7,7,4,5,2,4,3,7,3,15,13,14,4,1,5,19,3,7,30,3,1,3,1,2,6,7,5,5,5,2,4,1,3,6,1,7,8,8,8,8,6,7,3,2,13",
                ],
            },
            new ReelSetSheet
            {
                Name = "link",
                Columns = PiggyRules.Columns,
                Rows = PiggyRules.Rows,
                SingleCells = true,
                Strips =
                [
                    "6,3,7,13,2,2,6,1,4,1,2,7,7,2,4,2,7,1,2,4,1,7,15,4,1,3,5,7,3,2,5,3,2,4,6,2,2,1,4,8,7,12,8,8,6,5,4,3,4,2,5,8,6,8,5,2,2,7,3,6,14,8,7,1,2,6,6,6,8,8,2,2,5,8,2,1,"
                    + "5,8,5,24,6,1,8,6,3,2,8,1,4,5,3,4,7,7,8,2,3,8,16,5,3,7,5,7,6,7,4,3,2,3,3,4,4,1,8,3,5,14,1,3,7,6,6,3,1,8,7,7,7,7,2,8,7,1,4,2,17,8,3,2,6,1,2,1,3,2,6,1,2,4,7,3",
                ],
            },
        ],
        Symbols =
        [
            new(8, "Rooster") { Pays = [0, 0, 25, 75, 250] },
            new(7, "Cow") { Pays = [0, 0, 20, 60, 200] },
            new(6, "Sheep") { Pays = [0, 0, 15, 50, 150] },
            new(5, "Duck") { Pays = [0, 0, 12, 40, 120] },
            new(4, "Sunflower") { Pays = [0, 0, 10, 30, 100] },
            new(3, "Corn") { Pays = [0, 0, 10, 25, 70] },
            new(2, "Carrot") { Pays = [0, 0, 8, 20, 60] },
            new(1, "Apple") { Pays = [0, 0, 8, 20, 60] },
            new(PiggyRules.Wild, "Wild", SymbolKinds.Wild),
            .. PiggyRules.Piggies(80, 120, 200, 400, 500, 600, 1200),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "10001", "12221", "11011",
            "11211", "01010", "21212", "10101", "12121", "01110", "21112", "00200", "22022", "02020",
            "20202", "10201", "12021", "00122", "22100",
        ],
        Link = new LinkSheet { Set = "link", Feature = PiggyRules.LinkPay },
        Jackpots = PiggyRules.Jackpots,
        BenefitRanges = jackpotBets,
        FeaturePays = PiggyRules.Pays,
        ExtrasLength = PiggyRules.ExtrasLength,
        LeavesStrips = true,
        Features = PiggyRules.Pages("Barn Bonus", "basket", "roosters"),
        Scenarios = PiggyRules.Scenarios(jackpotBets),
    };
}
