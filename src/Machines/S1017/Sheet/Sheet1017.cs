/*
 * Describes the machine as static data: strips, pays, lines, features, scenarios and the places of
 * its values in the extras. Sheet is put together from the constants and tables above it, so the
 * rule texts follow Goal, Stages, LastStageFactor and MoneyBoxes. Static fields are initialised in
 * the order of the text, and therefore whatever Sheet uses must stand before it. The machine and
 * its map read the extras through the ExtraSlot fields, which makes these the shared layout.
 */
namespace Pelmora.Contract;

/// <summary>Compasses fill a gauge that sails a map of twenty stages, each with a pick. In free spins wilds fill their reels.</summary>
public static class Sheet1017
{
    public const int Wild = 10, Scatter = 11, Compass = 12, TallWild = 13;
    /// <summary>
    /// Goal appears in the rules, while the slider of SlotMachine1017 takes its length from
    /// bonusMaxCount, so the two have to agree. Stages also sets the highest stage index that the
    /// machine accepts, 19 for 20 stages.
    /// </summary>
    public const int Goal = 120, Stages = 20, LastStageFactor = 2;
    public const int PrizePay = 1, BoxPay = 2;
    public const string ShieldStage = "shield stage", LastStage = "last stage", StageAndFreeSpins = "stage and free spins", WildReels = "wild reels";

    /// <summary>The stages with money boxes.</summary>
    public static readonly int[] PICK_STAGES = [1, 5, 9, 14, 19];

    /// <summary>
    /// From the highest to the lowest, in the order of PickBonus1017.Kind, so that an index means
    /// the same box in both. The rules list them in reverse, from 20 bets up to 500.
    /// </summary>
    public static readonly (string Name, int Bets)[] MoneyBoxes = [("GRAND", 500), ("MEGA", 100), ("MAJOR", 40), ("MINOR", 20)];

    /// <summary>The stage that is played next; this spin's bonus symbols; the gauge, which is 0 when they have filled it.</summary>
    public static readonly ExtraSlot Stage = new(0), BonusCount = new(1), BonusTotal = new(2);

    /// <summary>The prizes that weren't picked; the money box that is won; what all four hold.</summary>
    public static readonly ExtraSlot OtherPrizes = new(4, 2), PickIndex = new(6), GradeCoins = new(7, 4);

    /// <summary>
    /// The same names as STATE_BONUS_MAX and STATE_MAP_FEATURE in SlotMachine1017, so a renamed
    /// state has to be changed here too.
    /// </summary>
    static readonly string[] mapStates = ["BonusMaxState", "MapFeatureState"];

    /// <summary>
    /// A line has five digits, a row for each column: "01210" runs through rows 0, 1, 2, 1 and 0,
    /// and with three rows no digit may exceed 2. ExtrasLength is the end of GradeCoins, the slot
    /// with the highest offset, so a slot added behind that must take its place. The chest
    /// scenarios have the ids 3 + grade, which is 3 to 6 for four boxes; a fifth box would collide
    /// with id 7.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1017,
        Name = "Viking Voyage",
        UnlockLevel = 1,
        Sets =
        [
            new ReelSetSheet
            {
                // There is one strip of symbol ids for each column. The first strip has no Wild in
                // either set, so wilds land from the second column on. FreeStrips have no Compass,
                // and TallWild is in none of the strips.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "7,4,5,3,2,9,7,2,11,4,3,5,6,7,9,7,8,12,9,6,2,8,8,5,9,8,1,11,8,2,3,8,5,7,4,8,12,12,9,3,7,3,7,1,2,7,9,12",
                    "3,6,4,8,9,7,12,12,2,9,5,4,8,9,3,10,4,9,3,9,7,1,6,11,9,4,7,9,7,2,9,12,2,3,4,7,9,3,2,12,8,7,8,2,9,7,6,10",
                    "8,9,2,7,2,11,3,8,9,7,5,9,11,9,6,3,6,9,4,12,9,3,8,7,2,10,9,4,5,3,6,4,12,12,2,9,7,8,2,6,12,9,1,4,7,8,3,10",
                    "2,3,1,8,1,2,12,6,8,5,9,3,7,6,10,3,9,5,8,7,2,4,11,9,6,4,7,1,8,4,12,5,1,9,8,3,9,8,10,6,7,9,6,3,7,8,12,12",
                    "2,3,6,8,5,10,1,4,2,4,1,2,10,1,5,9,2,4,8,12,12,9,7,8,7,7,11,9,6,7,4,8,9,12,3,8,1,8,1,8,12,5,6,2,8,2,8,11",
                ],
                FreeStrips =
                [
                    "4,3,7,5,2,8,3,1,9,6,7,9,7,5,2,1,4,3,5,7,6,3,9,7,4,6,2,9,5,8,4,1,6,8,8,5,2,9,8,4,6,2,3,11",
                    "5,5,4,9,3,9,6,10,4,9,1,7,9,8,6,2,10,4,6,5,9,3,8,6,2,11,8,1,2,8,6,8,7,2,10,7,4,1,5,3,7,3,7,10",
                    "4,9,6,1,8,9,8,3,4,5,10,1,5,7,8,7,2,1,7,5,2,11,8,4,6,3,3,9,2,9,6,2,10,6,8,5,3,4,7,6,7,9,2,10",
                    "6,4,6,5,6,5,7,8,7,2,10,7,6,4,3,2,3,1,2,4,3,10,7,9,8,6,9,2,1,5,7,9,10,3,2,5,8,9,4,8,9,8,1,11",
                    "7,5,9,1,3,1,4,10,3,5,2,7,5,8,6,2,11,8,9,9,8,4,9,3,6,10,8,6,7,6,7,6,4,1,10,7,3,5,4,2,8,2,9,10",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Chief") { Pays = [0, 0, 55, 200, 700] },
            new(2, "Wolf") { Pays = [0, 0, 40, 140, 400] },
            new(3, "Axe") { Pays = [0, 0, 25, 80, 270] },
            new(4, "Horn") { Pays = [0, 0, 20, 70, 200] },
            new(5, "Mead") { Pays = [0, 0, 20, 55, 160] },
            new(6, "Ace") { Pays = [0, 0, 11, 25, 100] },
            new(7, "King") { Pays = [0, 0, 11, 25, 100] },
            new(8, "Queen") { Pays = [0, 0, 7, 20, 70] },
            new(9, "Jack") { Pays = [0, 0, 7, 20, 70] },
            new(Wild, "Hammer", SymbolKinds.Wild),
            new(Scatter, "Mountain", SymbolKinds.Scatter),
            new(Compass, "Compass", SymbolKinds.Bonus),
            new(TallWild, "Thunder Hammer", SymbolKinds.Wild),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "21212", "10101", "10001", "00122", "01112",
            "22122", "22100", "12101", "00100", "12221", "10121", "11011", "11211", "01010", "21110",
            "21112", "12121", "01110", "12021", "20202",
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 8, 12, 20] },
        ExtrasLength = GradeCoins.End,
        FeaturePays = [new(PrizePay, "shields", IsInExtras: false), new(BoxPay, "chests")],
        Features =
        [
            new("THE VOYAGE", $"Every compass fills the gauge. With {Goal} of them your ship sails to the next of {Stages} stages, where you pick one of three shields. Prizes are based on your average bet.", Compass),
            new("TREASURE ISLANDS", $"On five stages you break the ice until three chests match. The last stage pays X{LastStageFactor}. Prizes are based on your average bet.", Compass)
            {
                Steps = [.. MoneyBoxes.Reverse().Select(box => (box.Bets, box.Name))],
            },
            new("THUNDER REELS", "In free spins every wild turns its whole reel wild.", Wild),
        ],
        Scenarios =
        [
            new(1, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, WildReels), new(ScenarioMoment.LastFreeSpin, WildReels)] },
            new(2, ShieldStage) { Passes = mapStates },
            .. MoneyBoxes.Select((box, grade) => new ScenarioSheet(3 + grade, BoxNamed(box.Name)) { Passes = mapStates }),
            new(7, LastStage) { Passes = mapStates },
            new(8, StageAndFreeSpins) { Passes = [.. mapStates, "FreespinEndState"] },
            new(9, "big win"),
            new(10, Scenario.NoWin),
        ],
    };

    /// <summary>
    /// Makes the scenario name from the name of the box: "GRAND" gives "grand chest".
    /// </summary>
    public static string BoxNamed(string name) => $"{name.ToLowerInvariant()} chest";

    /// <summary>The stage that a full gauge has led to: the one before that which is next.</summary>
    public static int PlayedStage(IReadOnlyList<long>? extras) => (int)(Stage.In(extras) + Stages - 1) % Stages;
}
