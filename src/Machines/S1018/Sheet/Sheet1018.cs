/*
 * Holds the rules that the server's outcomes and the client's pick and free spins share: symbol
 * ids, goals, box factors, the layout of the extras and the machine's sheet. The constants are
 * used again inside the sheet, so a changed goal or symbol id reaches the symbols and most help
 * texts without a second edit. FindPickFault is the only logic and checks a record's picks against
 * the same constants.
 */
namespace Pelmora.Contract;

/// <summary>Fifty keys open a pick of boxes. In free spins wilds stick: blue ones bring more spins, red ones a multiplier.</summary>
public static class Sheet1018
{
    /// <summary>
    /// These ids also stand as plain numbers in the strips, so changing one here means changing the
    /// strips as well. Ids below Filler are written out in the symbol table.
    /// </summary>
    public const int Filler = 10, Wild = 11, BlueWild = 12, RedWild = 13, Scatter = 14, Key = 15;
    /// <summary>
    /// Goal is the number of keys for a pick, Totems the number of wilds of one colour for a pole.
    /// BoxPay ties the pay made by the outcomes to its entry in FeaturePays.
    /// </summary>
    public const int Goal = 50, Totems = 4, SpinsPerPole = 2, BoxPay = 1;
    /// <summary>
    /// Box numbers run from 0 to 9, and INDEX_PICK_ADD is the last of them. A pick has at most 3 +
    /// 2 = 5 boxes, which is the room the Picks slot is given, and NoPick marks places left over.
    /// It is negative so that it can never be taken for a box.
    /// </summary>
    public const int PICK_COUNT_START = 3, INDEX_PICK_ADD = 9, AddedPicks = 2, NoPick = -1;

    /// <summary>So much of its bet does a key add to the stake.</summary>
    public const int StakePercent = 6;
    /// <summary>
    /// The outcomes compare the wanted scenario with these texts, and the sheet lists the scenarios
    /// by them, so both have to use the constants.
    /// </summary>
    public const string BoxPick = "box pick", MorePicks = "more picks", OneKey = "key", BluePole = "blue pole", RedPole = "red pole";

    /// <summary>How many stakes each of the ten boxes holds.</summary>
    public static readonly int[] BoxFactors = [0, 0, 1, 1, 2, 2, 3, 3, 5, 0];

    /// <summary>The stake; the keys; the boxes in the order in which they are picked.</summary>
    public static readonly ExtraSlot PickCoins = new(0), Keys = new(1), Picks = new(2, PICK_COUNT_START + AddedPicks);

    /// <summary>The scores of the poles. Extra spins are handed out at once, so none is left to be shown on coming back.</summary>
    public static readonly ExtraSlot Multiplier = new(8), ExtraSpins = new(10);

    /// <summary>
    /// Static fields are set in the order they are written, and the sheet reads ExtraSpins.End for
    /// the length of the extras. It therefore has to stay below the slots, and a slot placed behind
    /// ExtraSpins would need that length to be taken from it instead.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1018,
        Name = "Totem Thunder",
        UnlockLevel = 13,
        Sets =
        [
            new ReelSetSheet
            {
                // Each strip belongs to one column. In the first set, keys stand only in the
                // middle three columns and coloured wilds in none. The free strips have blue and
                // red wilds in all columns but the first, and neither storms nor keys.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "4,2,9,10,5,8,10,6,6,5,2,1,7,9,7,8,7,10,6,3,9,14,6,8,7,8,7,9,10,8,9,3,7,9,8,10,4,7,10,2,4,9,8,14",
                    "3,2,6,10,5,6,15,4,9,7,5,9,5,11,3,1,9,7,8,10,5,11,3,8,9,1,10,8,11,4,1,3,1,2,5,15,9,7,6,9,3,10,6,14",
                    "9,6,2,4,14,6,4,5,7,8,15,2,10,5,1,15,8,2,3,6,2,11,3,9,7,6,14,4,1,7,3,7,11,6,8,5,10,11,2,7,10,1,5,15",
                    "4,6,10,1,5,10,15,8,9,1,8,9,7,11,8,2,6,8,4,5,10,11,2,5,10,9,5,3,14,7,10,8,9,5,1,15,5,8,10,9,2,3,4,11",
                    "10,2,10,3,8,5,6,11,2,5,2,10,1,3,8,6,11,1,8,2,4,8,6,7,4,14,3,10,9,6,8,6,4,8,14,7,8,7,8,10,5,10,3,11",
                ],
                FreeStrips =
                [
                    "8,1,5,4,2,4,6,9,5,8,7,3,8,3,6,10,7,4,4,6,7,2,9,8,2,6,9,5,2,1,10,5,3,7,4,9,6,10,3,5,3,8,10,8,1,7,9,7,2,6",
                    "1,7,6,8,3,5,9,4,4,10,6,4,6,3,10,5,2,8,7,9,7,5,8,7,13,9,6,8,3,2,3,5,6,2,1,2,1,6,3,9,4,10,7,5,9,4,10,8,2,12",
                    "5,3,9,1,7,6,7,2,9,8,6,13,10,5,7,5,4,1,8,2,4,7,9,2,12,6,2,7,1,3,9,4,3,6,8,4,13,10,5,6,4,9,10,3,8,3,2,10,8,12",
                    "8,4,1,7,10,10,3,4,5,6,7,13,9,5,3,4,6,7,5,2,3,6,10,2,12,9,6,7,1,9,1,5,2,8,10,4,13,9,6,3,2,8,4,8,3,2,8,9,7,12",
                    "3,5,1,8,9,1,3,4,10,7,8,12,3,1,6,3,6,4,5,2,5,2,3,8,13,9,7,6,9,10,7,2,6,5,6,8,12,10,2,9,2,4,7,8,9,7,10,4,4,13",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Totem") { Pays = [0, 0, 50, 120, 300] },
            new(2, "Bison") { Pays = [0, 0, 40, 90, 200] },
            new(3, "Wolf") { Pays = [0, 0, 30, 60, 120] },
            new(4, "Drum") { Pays = [0, 0, 25, 50, 100] },
            new(5, "Feather") { Pays = [0, 0, 20, 40, 80] },
            new(6, "Ace") { Pays = [0, 0, 12, 25, 50] },
            new(7, "King") { Pays = [0, 0, 12, 25, 50] },
            new(8, "Queen") { Pays = [0, 0, 10, 20, 40] },
            new(9, "Jack") { Pays = [0, 0, 10, 20, 40] },
            new(Filler, "Ten") { Pays = [0, 0, 8, 15, 30] },
            new(Wild, "Thunderbird", SymbolKinds.Wild),
            new(BlueWild, "Rain Bird", SymbolKinds.Wild),
            new(RedWild, "Fire Bird", SymbolKinds.Wild),
            new(Scatter, "Storm", SymbolKinds.Scatter),
            new(Key, "Key", SymbolKinds.Bonus),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "01112", "11211", "22122", "22100", "00100",
            "21212", "11011", "21110", "12221", "21112", "12121", "10101", "01010", "12101", "00122",
            "10121", "01110", "10001", "20102", "02102",
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 7], MoreCounts = [0] },
        ExtrasLength = ExtraSpins.End,
        FeaturePays = [new(BoxPay, "boxes")],
        Features =
        [
            new("SPIRIT BOXES", $"Every key raises the prize beside the reels. With {Goal} keys you pick {PICK_COUNT_START} of ten boxes. Their numbers add up and multiply the prize.", Key)
            {
                // The labels for the numbers and how many boxes have them are written by hand, so
                // they have to be kept in step with BoxFactors.
                Steps = [("EMPTY", "TWO BOXES"), ("X1", "TWO BOXES"), ("X2", "TWO BOXES"), ("X3", "TWO BOXES"), ("X5", "ONE BOX"), ($"+{AddedPicks}", "PICKS")],
            },
            new("TOTEMS", "In free spins every wild sticks until the end, and lights a totem of its color.", BlueWild)
            {
                Steps = [($"+{SpinsPerPole}", $"SPINS FOR {Totems} BLUE"), ("+1", $"MULTIPLIER FOR {Totems} RED")],
            },
        ],
        Scenarios =
        [
            new(1, Scenario.FreeSpins),
            new(2, BoxPick) { Passes = ["BonusAppear", "PickBonusState"] },
            new(3, MorePicks) { Passes = ["PickBonusState"] },
            new(4, "full poles")
            {
                First = Scenario.FreeSpins,
                Then = [new(ScenarioMoment.FreeSpin, RedPole), new(ScenarioMoment.FreeSpin, BluePole)],
                Passes = ["ExtraspinState", "FreespinEndState"],
                Lasts = true,
            },
            new(5, OneKey) { Passes = ["BonusAppear"] },
            new(6, "big win"),
            new(7, Scenario.NoWin),
        ],
    };

    /// <summary>A full gauge has to come with one box for every pick, and with none twice.</summary>
    public static string? FindPickFault(long[]? extras)
    {
        // Below the goal no boxes have been drawn, so there is nothing to check.
        if (Keys.In(extras) < Goal)
            return null;
        long[] picks = [.. Picks.AllIn(extras).Where(box => box != NoPick)];
        // Two more picks are granted only if box 9 is among the first three. So 4 9 0 7 2 is right
        // with five, while 4 7 2 9 has four where three are granted and is reported.
        int granted = PICK_COUNT_START + (picks.Take(PICK_COUNT_START).Contains(INDEX_PICK_ADD) ? AddedPicks : 0);
        // Counting distinct boxes within range catches repeats and bad numbers in one go: 4 4 7
        // has the right length but only two distinct boxes. Null means that no fault was found.
        return picks.Length == granted && picks.Distinct().Count(box => box >= 0 && box < BoxFactors.Length) == granted ? null : $"the picks {string.Join(' ', picks)}";
    }
}
