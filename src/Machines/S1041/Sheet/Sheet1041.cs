/*
 * Holds the rules of machine 1041 as data: symbol ids, strips, pays, lines, free spin counts and
 * scenarios, along with the layout of the extras that carry stars, bars and golden spins. The
 * server draws and pays by it, and the looks take ids and names from it. GoldenOf, OnLine and
 * BarsOf translate ids by comparing their ranges, so the numbers and their order are part of the
 * rules. FindExtrasFault checks a record's extras against the same limits, length first, as the
 * other checks read by index.
 */
namespace Pelmora.Contract;

/// <summary>Every reel collects gold bars, which turn it wild for three spins. The tenth free game is a super one.</summary>
public static class Sheet1041
{
    /// <summary>
    /// The three bar symbols must stay consecutive, because BarsOf gets its count by subtracting
    /// OneBar. Reels is also the step from one row of a grid to the next.
    /// </summary>
    public const int Reels = 5, Lady = 10, Sheriff = 11, Wild = 12, Badge = 13, OneBar = 14, TwoBars = 15, ThreeBars = 16;
    /// <summary>
    /// GoldenHat is the lowest golden id, and GoldenOf takes any id from there on as golden
    /// already. A new plain symbol therefore needs an id below 18.
    /// </summary>
    public const int GoldenHat = 18, GoldenBadge = 30, GoldenBars = 31;
    /// <summary>
    /// NotGolden differs from 0 on purpose: a reel at 0 has used up its golden spins but still
    /// looks golden, while one at -1 is collecting. SuperBars applies instead of FullBars once a
    /// bet has SuperStars stars.
    /// </summary>
    public const int FullBars = 3, SuperBars = 2, GoldenSpins = 3, NotGolden = -1, SuperStars = 10;
    /// <summary>
    /// These names tie the scenarios listed in the sheet to the cases in Outcomes1041. GoldenReel
    /// and SuperFreeSpins are also the marks it sets on a round in which a reel fills or the tenth
    /// star is reached.
    /// </summary>
    public const string GoldenReel = "golden reel", GoldenWin = "golden win", Refill = "refill", SuperFreeSpins = "super free spins";
    public const string FourBadges = "25 free spins", FiveBadges = "50 free spins";

    /// <summary>
    /// Pictures 7 to 11 turn golden by adding 17, which gives 24 to 28: the cactus, 7, becomes 24
    /// and the Sheriff, 11, becomes 28. The golden symbols in the sheet are listed under these
    /// sums.
    /// </summary>
    const int FirstPicture = 7, GoldenOffset = 17;

    /// <summary>
    /// The extras hold the stars at index 0, the bars of the five reels at 1 to 5 and their golden
    /// spins at 6 to 10. SlotMachine1041 reads them with start indices of its own, 1 and 6, so both
    /// places must change together.
    /// </summary>
    public static readonly ExtraSlot Stars = new(0), Bars = new(1, Reels), SpinsLeft = new(6, Reels);

    /// <summary>
    /// The entry at index n - 1 is for n symbols in a row, so wilds by themselves pay for five and
    /// nothing for fewer. The golden symbols share this table, apart from the Golden Badge: OnLine
    /// turns that into a Golden Hat for the lines, and it has no pays of its own.
    /// </summary>
    static readonly int[] wildPays = [0, 0, 0, 0, 220];
    /// <summary>
    /// The states of a free game, shared by the scenarios that lead into one.
    /// </summary>
    static readonly string[] freeStates = Scenario.StatesOf(Scenario.FreeSpins);

    /// <summary>
    /// Static fields are initialized in the order they are written, so the slots, wildPays and
    /// freeStates have to stay above this one, which reads them. The free spin counts are indexed
    /// like pays: 3, 4 and 5 badges give 12, 25 and 50 spins, and 3 badges during free spins add 5.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1041,
        Name = "Sheriff's Gold",
        UnlockLevel = 25,
        Sets =
        [
            new ReelSetSheet
            {
                // There is one strip per reel in both lists, written as symbol ids with commas
                // between them. A paid strip holds two bar symbols and a free strip five, on fewer
                // stops, which is how free games bring more gold. Outcomes1041 splits these
                // strings and parses every part, so a stray word or an empty part would make it
                // throw.
                Columns = Reels,
                Rows = 3,
                Strips =
                [
                    "7,8,1,4,11,9,7,4,11,7,7,3,7,2,3,1,10,1,8,10,2,12,8,9,11,7,2,4,1,2,11,3,13,8,7,1,4,8,3,2,10,7,8,12,9,3,1,2,1,9,7,1,7,11,13,9,10,3,2,4,1,3,10,2,4,13,2,9,1,2,3,4,8,1,3,9,14,3,2,4,10,2,4,8,4,3,1,4,15",
                    "2,1,4,2,11,8,10,7,3,12,1,7,1,11,8,3,8,9,8,7,1,9,4,2,10,11,2,9,1,13,4,1,2,1,10,7,1,7,3,12,8,1,9,3,9,8,11,3,4,13,2,8,3,10,4,3,1,4,8,14,7,2,3,11,3,2,7,10,7,16,3,4,2,9,4,9,4,1,7,12,2,10,7,3,4,2,1,4,2,13",
                    "1,2,1,8,3,7,4,3,1,13,7,3,4,8,3,10,8,11,4,13,3,7,4,8,2,1,2,7,4,15,3,7,4,9,2,10,2,4,2,12,1,4,7,2,3,11,10,8,11,12,2,10,9,10,3,9,4,10,3,7,8,3,4,7,1,9,8,9,2,12,4,2,7,3,7,11,1,11,8,14,9,1,9,2,1,2,1,1,1,13",
                    "3,11,2,8,10,1,2,11,4,12,7,2,3,9,4,7,10,4,7,7,3,8,1,3,9,1,8,3,11,16,1,10,1,3,9,1,4,1,4,12,9,10,4,8,7,9,2,11,7,14,2,1,2,7,2,3,9,4,9,13,3,7,8,4,10,3,10,8,4,13,2,3,7,1,3,7,8,1,4,13,1,8,4,2,11,2,1,2,2,12",
                    "3,7,2,9,10,2,1,2,1,13,4,7,11,4,10,8,1,3,7,13,4,3,2,11,2,1,4,2,1,15,10,3,4,2,3,7,4,11,7,12,1,8,7,9,3,4,3,10,4,12,1,11,7,1,4,8,10,3,11,7,8,2,8,7,9,3,8,9,2,12,1,3,2,10,1,2,1,9,4,13,9,8,3,2,4,1,8,7,9,14",
                ],
                FreeStrips =
                [
                    "4,9,3,4,2,3,15,11,1,7,9,7,10,14,1,7,10,11,1,8,2,12,10,8,2,3,2,1,13,2,3,8,7,1,11,9,14,4,2,4,3,4,9,12,1,7,3,4,3,4,11,15,1,4,1,8,2,8,14,9,3,2,8,10,7,10,13",
                    "7,1,7,4,9,1,14,3,8,7,3,11,2,12,1,10,8,4,1,4,8,13,1,9,2,8,7,9,15,3,4,11,8,2,8,2,14,11,3,7,2,10,3,13,10,4,1,7,1,3,2,16,4,3,10,4,3,9,14,11,9,4,10,2,1,2,12",
                    "4,8,11,4,7,8,12,9,2,3,9,7,11,15,10,2,1,9,3,2,1,14,2,8,10,3,7,1,13,11,4,1,2,1,3,4,14,10,1,8,4,9,10,14,3,4,7,3,1,8,2,12,8,10,3,7,2,9,13,3,4,2,7,1,4,11,15",
                    "4,3,10,7,10,3,12,2,7,1,7,8,3,14,9,11,3,10,1,3,9,14,7,2,4,11,3,1,13,8,11,2,1,8,9,3,15,9,4,1,2,1,10,13,4,1,8,4,2,10,4,14,2,9,4,11,2,8,16,1,7,3,2,7,8,4,12",
                    "3,4,10,9,2,10,13,2,11,2,3,11,2,13,3,1,10,3,7,1,9,14,2,1,7,3,2,7,12,10,4,11,4,1,4,7,14,3,8,10,8,7,4,15,9,4,1,4,9,8,11,12,2,8,9,8,1,4,15,7,8,3,2,1,3,1,14",
                ],
            },
        ],
        Symbols =
        [
            new(Sheriff, "Sheriff") { Pays = [0, 0, 30, 70, 220] },
            new(Lady, "Lady") { Pays = [0, 0, 22, 45, 110] },
            new(9, "Mustang") { Pays = [0, 0, 14, 28, 65] },
            new(8, "Horseshoe") { Pays = [0, 0, 12, 22, 55] },
            new(FirstPicture, "Cactus") { Pays = [0, 0, 10, 18, 45] },
            new(4, "Ace") { Pays = [0, 0, 6, 12, 25] },
            new(3, "King") { Pays = [0, 0, 6, 12, 25] },
            new(2, "Queen") { Pays = [0, 0, 4, 8, 20] },
            new(1, "Jack") { Pays = [0, 0, 4, 8, 20] },
            new(Wild, "Wild Hat", SymbolKinds.Wild) { Pays = wildPays },
            new(Badge, "Badge", SymbolKinds.Scatter),
            new(OneBar, "Gold Bar", SymbolKinds.Bonus),
            new(TwoBars, "Two Gold Bars", SymbolKinds.Bonus),
            new(ThreeBars, "Three Gold Bars", SymbolKinds.Bonus),
            new(GoldenHat, "Golden Hat", SymbolKinds.Wild) { Pays = wildPays },
            new(24, "Golden Cactus", SymbolKinds.Wild) { Pays = wildPays },
            new(25, "Golden Horseshoe", SymbolKinds.Wild) { Pays = wildPays },
            new(26, "Golden Mustang", SymbolKinds.Wild) { Pays = wildPays },
            new(27, "Golden Lady", SymbolKinds.Wild) { Pays = wildPays },
            new(28, "Golden Sheriff", SymbolKinds.Wild) { Pays = wildPays },
            new(GoldenBadge, "Golden Badge", SymbolKinds.Wild | SymbolKinds.Scatter),
            new(GoldenBars, "Golden Bars", SymbolKinds.Wild | SymbolKinds.Bonus) { Pays = wildPays },
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "10001", "12221", "01110",
            "21112", "01010", "21212", "10101", "12121", "11011", "11211", "00122", "22100", "10121",
        ],
        Credits = 40,
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 12, 25, 50], MoreCounts = [0, 0, 5] },
        ExtrasLength = SpinsLeft.End,
        LeavesStrips = true,
        Features =
        [
            new("GOLDEN REELS", "Every reel collects its gold bars. With 3 bars it turns golden and all wild for 3 spins, and every new bar on it brings all 3 spins back. Each bet keeps its own bars.", GoldenBars)
            {
                // The figures in the steps and descriptions are plain text. They repeat FullBars,
                // GoldenSpins, SuperBars, SuperStars and the free spin counts, and don't follow
                // when those change.
                Steps = [("3", "GOLD BARS"), ("WILD", "THE WHOLE REEL"), ("3", "SPINS")],
                Climbs = true,
            },
            new("FREE SPINS", "Badges start free spins with more gold bars, and light a star. 3 badges in free spins add 5 spins. On golden reels a badge is also wild.", Badge)
            {
                Steps = [("12", "3 BADGES"), ("25", "4 BADGES"), ("50", "5 BADGES")],
            },
            new("SUPER FREE SPINS", "The tenth star makes the free spins super: 2 gold bars turn a reel golden. Afterward you get up to 3 stars back. Each bet keeps its own stars.", Badge)
            {
                Steps = [("10", "STARS"), ("2", "BARS FILL A REEL")],
            },
        ],
        Scenarios =
        [
            // First: while several reels are golden, every grid wins.
            new(6, "big win"),
            new(7, Scenario.NoWin),
            new(1, GoldenReel) { Then = [new(ScenarioMoment.PaidSpin, GoldenWin), new(ScenarioMoment.PaidSpin, Refill)], Passes = ["HitState"] },
            new(2, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins)], Passes = [.. freeStates, "ExtraspinState"] },
            new(3, SuperFreeSpins) { Passes = freeStates, Lasts = true },
            new(4, FourBadges) { Passes = freeStates },
            new(5, FiveBadges) { Passes = freeStates },
        ],
    };

    /// <summary>What a symbol is on a golden reel.</summary>
    public static int GoldenOf(int id) => id switch
    {
        >= GoldenHat => id,
        >= OneBar => GoldenBars,
        Badge => GoldenBadge,
        >= FirstPicture and <= Sheriff => id + GoldenOffset,
        _ => GoldenHat,
    };

    /// <summary>What a symbol counts as on a line. Pays of a scatter's own would be paid wherever it lands.</summary>
    public static int OnLine(int id) => id == GoldenBadge ? GoldenHat : id;

    /// <summary>
    /// OneBar, 14, gives 1 and ThreeBars, 16, gives 3. GoldenBars gives 0 like any other symbol, so
    /// bars have to be counted on the grid before it is gilded.
    /// </summary>
    public static int BarsOf(int id) => id is >= OneBar and <= ThreeBars ? id - OneBar + 1 : 0;

    /// <summary>Why these can't be shown, or null.</summary>
    public static string? FindExtrasFault(long[]? extras) =>
        extras is null || extras.Length < SpinsLeft.End ? "the collections are missing"
        : Stars.In(extras) is < 0 or > int.MaxValue ? $"{Stars.In(extras)} stars"
        : Bars.AllIn(extras).Any(bars => bars is < 0 or > FullBars) ? "a collection holds no such number of bars"
        : SpinsLeft.AllIn(extras).Any(spins => spins is < NotGolden or > GoldenSpins) ? "a reel is golden for no such number of spins"
        : null;
}
