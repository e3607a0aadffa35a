/*
 * Holds the fixed data of Piggy Mansion: reel strips, symbols with their pays, lines and jackpots.
 * What it shares with other piggy machines comes from PiggyRules, and only the strips, names, pays
 * and lines are spelled out here. Looks1043 reads the same Sheet for its icons and reels.
 */
namespace Pelmora.Contract;

/// <summary>Sevens, bells and bars in a rich pig's vault.</summary>
public static class Sheet1043
{
    /// <summary>
    /// Must stay above Sheet: static fields are set in textual order, and Sheet's initializer would
    /// otherwise read null. The same array serves both BenefitRanges and Scenarios.
    /// </summary>
    static readonly int[] jackpotBets = [1, 2, 4, 5];

    /// <summary>
    /// The long strip is joined from two strings, and the comma that ends the first is needed:
    /// without it the last 4 and the following 1 would merge into 41, which is itself an id on the
    /// reels. Each line has one digit per reel, from 0 to 2, naming a row. The link is a copy of
    /// the shared one with another name.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1043,
        Name = "Piggy Mansion",
        UnlockLevel = 27,
        Sets = PiggyRules.Reels(
            [
                "1,7,3,7,1,2,7,3,7,5,4,4,4,5,6,4,5,13,14,15,7,4,2,7,14,1,3,4,6,3,7,1,6,1,4,8,8,8,8,4,6,1,6,2,16,1,3,1,6,1,4,7,7,7",
                "3,4,5,2,4,14,13,17,1,4,1,41,41,1,5,6,1,8,8,8,8,4,2,7,1,3,5,13,15,1,2,6,1,3,1,6,4,4,4,3,6,1,4,1,3,7,7,7,6,5,2,1,5,41",
                "4,6,1,5,1,15,13,14,7,3,2,5,7,5,7,13,5,3,2,5,1,6,4,4,4,5,7,2,41,4,2,1,3,2,4,5,7,7,7,1,6,1,8,8,8,8,4,1,24,4,2,7,41,41",
                "5,3,5,7,4,1,18,3,1,4,3,7,7,7,6,5,2,5,7,1,4,4,4,1,4,2,4,5,8,8,8,8,5,3,7,6,4,6,13,16,14,3,1,41,1,5,1,7,41,41,1,4,3,13",
                "1,6,3,14,13,15,1,4,3,6,5,4,41,3,7,3,2,1,4,4,4,2,5,2,19,1,2,3,1,3,13,2,4,3,1,4,5,3,2,7,7,7,1,3,5,3,30,3,1,6,8,8,8,8",
            ],
            "1,2,2,14,3,5,5,4,1,3,7,7,6,8,5,1,1,6,8,6,7,7,12,3,4,4,1,3,6,3,3,6,3,8,7,6,6,6,8,3,7,15,4,8,5,8,6,8,8,6,8,8,4,6,3,5,8,5,5,7,13,4,8,6,2,6,1,4,2,1,1,5,4,2,3,5,4,4,"
            + "1,16,1,1,6,6,3,4,1,2,2,2,1,1,1,6,5,3,3,3,24,7,1,4,3,1,1,6,2,5,6,8,1,5,8,1,5,7,3,14,4,2,6,2,1,8,3,7,8,6,3,6,5,5,7,1,3,1,17,1,3,3,3,2,8,4,1,4,4,8,2,5,2,4,6,5,7,5"),
        Symbols =
        [
            new(8, "Seven") { Pays = [0, 0, 25, 80, 300] },
            new(7, "Bell") { Pays = [0, 0, 20, 60, 200] },
            new(6, "Triple Bar") { Pays = [0, 0, 15, 50, 150] },
            new(5, "Double Bar") { Pays = [0, 0, 12, 40, 120] },
            new(4, "Bar") { Pays = [0, 0, 10, 30, 100] },
            new(3, "Diamond Ring") { Pays = [0, 0, 9, 25, 80] },
            new(2, "Banknotes") { Pays = [0, 0, 8, 20, 60] },
            new(1, "Key") { Pays = [0, 0, 8, 20, 60] },
            new(PiggyRules.Wild, "Wild", SymbolKinds.Wild),
            .. PiggyRules.Piggies(100, 150, 200, 250, 500, 800, 1500),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "10001", "12221", "11011",
            "11211", "01010", "21212", "10101", "12121", "01110", "21112", "00200", "22022", "02020",
        ],
        Link = PiggyRules.Link with { Name = "the Piggy Link" },
        Jackpots = PiggyRules.Jackpots,
        BenefitRanges = jackpotBets,
        FeaturePays = PiggyRules.Pays,
        ExtrasLength = PiggyRules.ExtrasLength,
        LeavesStrips = true,
        Features = PiggyRules.Pages("Piggy Link", "vault", "sevens"),
        Scenarios = PiggyRules.Scenarios(jackpotBets),
    };
}
