/*
 * Holds the fixed data of machine 1011: symbol ids, reel strips, pays, lines, free spins, feature
 * texts and test scenarios. Outcomes1011 settles rounds by the ids, Looks1011 builds the
 * animations from them, and SlotMachine1011 checks and shows the gift with them, so a changed id
 * reaches all three.
 */
namespace Pelmora.Contract;

/// <summary>In free spins Santa lands on the last reel, and his gift turns one kind of toy wild.</summary>
public static class Sheet1011
{
    /// <summary>
    /// The toys must stay one unbroken run of ids, since the dice, the unwrapping looks and the
    /// client's check all work on the range from FirstToy to LastToy. SlotMachine1011 repeats Wild
    /// and Santa as text, which has to change along with these.
    /// </summary>
    public const int FirstToy = 5, LastToy = 8, Wild = 9, Santa = 10, Scatter = 11;
    /// <summary>
    /// These names tie the scenarios below to the cases in Outcomes1011, which also marks a round
    /// with Gift when Santa gives one.
    /// </summary>
    public const string Gift = "gift", MissingGift = "gift that is not on the reels";

    /// <summary>
    /// In Pays and Counts the place in the list is the number of symbols less one: [0, 0, 50, 150,
    /// 500] pays 50 for three Reindeer and 500 for five, and three scatters give 10 free spins. A
    /// line has one digit per reel, its row from 0 to 2, so 01210 goes to row 2 on the middle reel
    /// and back.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1011,
        Name = "Santa's Surprise",
        UnlockLevel = 9,
        Sets =
        [
            new ReelSetSheet
            {
                // One strip stands for each column. Santa, 10, is only on the last free strip, and
                // there at least four stops apart, so three rows show one Santa at most. The first
                // strips hold no wild, so a star on the first reel can only come from a gift.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "6,3,11,5,4,5,6,7,2,4,8,7,3,8,5,8,6,11,4,5,7,6,4,1,2,3,8,5,1,3,2,7,2,4,1,5,6,8,7,6,8,7",
                    "6,1,9,7,9,6,1,5,8,7,4,7,4,3,6,8,3,4,8,5,7,8,6,11,3,7,2,3,6,2,4,2,5,1,5,6,7,8,4,2,5,8,5",
                    "7,3,11,2,7,1,8,2,7,4,9,3,7,3,5,6,7,6,8,4,6,8,5,9,4,3,5,6,5,7,4,5,2,4,11,8,6,1,8,1,2,5,6,8",
                    "9,5,7,5,2,3,5,7,1,4,3,7,4,6,9,4,8,11,1,5,2,6,1,8,6,8,5,2,8,7,6,4,7,8,2,4,6,5,3,8,6,3,7",
                    "5,6,3,7,8,5,4,6,11,5,2,5,3,8,6,7,6,11,7,4,3,8,5,7,1,4,2,3,2,7,8,5,4,8,7,1,8,6,9,6,9,1,2,4",
                ],
                FreeStrips =
                [
                    "7,4,6,5,1,3,4,5,2,7,3,4,5,3,8,2,7,4,1,8,6,3,5,8,5,8,7,6,11,7,8,6,4,2,5,7,6,2,6,8,1",
                    "5,6,7,1,5,2,3,4,11,5,7,2,8,4,7,6,8,3,4,8,3,9,7,5,4,5,9,8,2,6,4,7,6,7,2,5,6,8,6,1,3,1,8",
                    "8,11,5,3,4,8,6,5,7,2,1,8,6,8,6,7,5,9,4,8,6,1,6,4,1,5,3,5,8,4,7,2,3,5,7,9,6,7,2,4,2,7,3",
                    "4,7,5,3,1,7,6,8,9,7,4,9,2,4,8,4,2,8,6,5,1,5,8,6,8,2,11,3,5,4,7,3,2,7,6,1,5,7,8,6,3,6,5",
                    "6,10,8,1,7,9,2,10,5,7,2,10,8,2,9,4,7,2,8,7,10,6,5,3,4,1,10,8,5,8,10,6,11,4,3,7,5,10,7,6,4,1,5,3,5,10,6,4,6,3,8",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Reindeer") { Pays = [0, 0, 50, 150, 500] },
            new(2, "Snowman") { Pays = [0, 0, 40, 100, 400] },
            new(3, "Tree") { Pays = [0, 0, 30, 80, 250] },
            new(4, "Bell") { Pays = [0, 0, 25, 60, 200] },
            new(5, "Teddy") { Pays = [0, 0, 12, 30, 100] },
            new(6, "Train") { Pays = [0, 0, 12, 30, 100] },
            new(7, "Drum") { Pays = [0, 0, 8, 25, 60] },
            new(8, "Kite") { Pays = [0, 0, 8, 25, 60] },
            new(Wild, "Star", SymbolKinds.Wild),
            new(Santa, "Santa", SymbolKinds.Bonus),
            new(Scatter, "Gift", SymbolKinds.Scatter),
        ],
        Lines =
        [
            "00000", "11111", "22222", "01110", "21112", "01010", "21212", "01210", "10101", "11011",
            "11211", "22122", "12121", "21012", "12221", "00100", "10001", "00012", "21000", "01112",
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 10, 15, 20], MoreCounts = [0, 0, 5] },
        Features =
        [
            new("SANTA'S GIFT", "In free spins Santa can land on the last reel and unwrap a teddy, a train, a drum or a kite. Every toy of that kind turns wild before the lines pay.", Santa)
            {
                // The text counts reels from 1, while SlotMachine1011 counts from 0 and has Santa
                // on reel 4. Move both if Santa moves.
                Steps = [("SANTA", "ON REEL 5"), ("1 TOY", "IS UNWRAPPED"), ("WILD", "EVERY TOY LIKE IT")],
                Climbs = true,
            },
        ],
        Scenarios =
        [
            new(1, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, Gift), new(ScenarioMoment.FreeSpin, MissingGift), new(ScenarioMoment.LastFreeSpin, Gift)] },
            new(2, "more free spins") { First = Scenario.FreeSpins, Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins)], Passes = ["ExtraspinState"] },
            new(3, "big win"),
            new(4, Scenario.NoWin),
        ],
    };
}
