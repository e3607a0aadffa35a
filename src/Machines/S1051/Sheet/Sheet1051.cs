/*
 * Describes the machine as data: symbols, reel strips, pays, lines, features and scenarios in one
 * MachineSheet, with the constants that Outcomes1051 plays by. MiniRowOf is the one piece of
 * logic. The server calls it to pay a mini slot's line and MiniSlotFeature1051 calls it to light
 * the pay table, so both arrive at the same row. Static fields are initialized in the order of the
 * text, so those that Sheet reads have to stay above it.
 */
namespace Pelmora.Contract;

/// <summary>Bucks win jackpots by their count, diamonds play the mini slot above their reel, and every tenth free spins are super.</summary>
public static class Sheet1051
{
    /// <summary>
    /// The strips spell these ids out as plain numbers, so changing one here means changing it in
    /// each strip too. WildBuck is both a wild and a jackpot symbol, so it counts as a buck: two of
    /// 13 and one of 14 make three bucks, which pay 0.5 total bets.
    /// </summary>
    public const int Wild = 10, Scatter = 11, Diamond = 12, Buck = 13, WildBuck = 14;
    /// <summary>
    /// These occur on the reels of the mini set only, and the main sets use none of them. The
    /// client parses its symbols' ids into the same numbers before it calls MiniRowOf, so the two
    /// have to agree.
    /// </summary>
    public const int MiniWild = 25, RedSeven = 26, BlueSeven = 27, GoldSeven = 28, Bell = 29, Acorn = 30;
    /// <summary>
    /// BucksPay and MiniPay tie a win to its entry in FeaturePays. DiamondsNeeded counts diamonds
    /// over all reels, so two on one reel and one on another are enough. FullGauge is ten winnings,
    /// nine plain and one super, which Outcomes1051 averages as (25 × 9 + 60) / 10 = 28.5 total
    /// bets each. LastMiniSpin is sent in place of a slot number and cannot be mistaken for one,
    /// since those run from 1 to 5.
    /// </summary>
    public const int BucksPay = 1, MiniPay = 2, DiamondsNeeded = 3, FullGauge = 10, UnlockBet = 3, LastMiniSpin = -1;
    /// <summary>
    /// Outcomes1051 compares the wanted scenario with these names to choose the cells that fit. The
    /// first two refuse cells that also win free spins, the third demands them, and the second
    /// needs a diamond on every reel.
    /// </summary>
    public const string MiniSlots = "mini slots", AllMiniSlots = "all mini slots", MiniSlotsAndScatters = "mini slots and scatters";
    /// <summary>
    /// DiamondJackpot asks for a mini slot line of nothing but wilds. FewBucks asks for exactly
    /// four bucks, worth 3 total bets, with neither mini slots nor free spins beside them.
    /// </summary>
    public const string DiamondJackpot = "diamond jackpot", SuperFreeSpins = "super free spins", FewBucks = "four bucks";

    /// <summary>In total bets, from three bucks on.</summary>
    public static readonly double[] BuckPays = [0.5, 3];

    /// <summary>The rows of a mini slot's pay table, in total bets. Three wilds win its jackpot.</summary>
    public static readonly (int[] Symbols, int Bets)[] MiniPays =
    [
        ([RedSeven, BlueSeven, GoldSeven], 5), ([RedSeven], 25), ([BlueSeven], 15), ([GoldSeven], 10), ([Bell, Acorn], 3), ([Bell], 8), ([Acorn], 6),
    ];

    /// <summary>By mini slot.</summary>
    public static readonly JackpotSheet[] DiamondJackpots = [new("Ruby", 250), new("Amethyst", 120), new("Sapphire", 80), new("Emerald", 50), new("Aqua", 30)];

    /// <summary>The mini slot counts from 1, and is that of the next spin.</summary>
    public static readonly ExtraSlot Gauge = new(0), MiniSlot = new(1), MiniSpins = new(2, 5), UnlockBetIndex = new(7), AverageBet = new(8), DiamondCoins = new(9, 5), MiniWin = new(14);

    /// <summary>
    /// The last number falls from 9 to 5 as the bucks needed do; three and four bucks are paid from
    /// BuckPays instead. The order also numbers the scenarios, from 7 for Grand to 11 for Mini, so
    /// a sixth jackpot would collide with scenario 12.
    /// </summary>
    static readonly JackpotSheet[] jackpots = [new("Grand", 1000, 9), new("Mega", 150, 8), new("Major", 40, 7), new("Minor", 15, 6), new("Mini", 6, 5)];

    /// <summary>
    /// Spliced into the Passes of the four scenarios that play mini slots, in the order of a
    /// feature: start, spin, end.
    /// </summary>
    static readonly string[] minis = ["MiniSlotFeatureStartState", "RespinStartState", "MiniSlotFeatureEndState", "RespinEndState"];

    /// <summary>
    /// ExtrasLength is taken from the end of MiniWin, the last slot of the extras. A slot added
    /// behind it has to take over that role, or it would lie outside the length.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1051,
        Name = "Big Buck Lodge",
        UnlockLevel = 34,
        Sets =
        [
            new ReelSetSheet
            {
                // Five columns go with five diamond jackpots and with the five places that
                // MiniSpins and DiamondCoins have in the extras, because diamonds are counted by
                // reel and each reel feeds one mini slot. Strips 1, 3 and 5 carry two adjacent
                // diamonds, so a single reel can earn its mini slot two spins.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "8,11,4,7,5,9,3,8,2,5,8,7,5,8,9,6,4,11,6,1,3,9,5,3,5,7,9,13,8,9,6,9,8,6,4,3,6,4,2,7,8,2,12,12,4,7,8,4,2,6,1,9,1,2,1,5,3,7,6,13,13,7,9",
                    "7,1,2,9,8,9,4,6,3,6,8,4,8,9,4,5,10,13,9,7,3,10,9,1,2,4,5,8,3,6,5,11,9,8,12,7,8,11,6,8,1,2,5,4,6,7,1,3,7,2,8,14,3,4,7,2,9,13,13,5,7,5,10,6,9,6",
                    "8,7,13,4,7,6,7,11,10,9,6,1,5,4,8,3,7,4,5,2,9,8,4,9,8,5,10,8,3,12,12,3,7,4,9,3,4,8,5,9,2,13,13,13,10,5,2,6,1,11,6,9,7,8,6,2,5,3,1,6,9,8,7,14,6,9,2,1",
                    "9,6,2,13,13,3,14,11,8,4,3,7,8,5,2,7,5,8,5,7,4,8,7,6,3,1,10,8,3,1,9,5,6,8,1,10,2,9,7,9,10,9,5,6,4,8,4,11,7,6,13,4,2,5,2,4,7,9,8,6,9,12,6,1,9,3",
                    "4,8,7,4,11,8,5,2,5,2,11,9,4,12,12,6,9,4,7,3,10,6,2,6,7,13,3,8,2,5,1,7,6,7,10,8,9,8,9,1,4,5,3,9,8,5,9,5,13,13,6,8,4,3,1,9,8,3,6,7,9,1,7,2,6",
                ],
                FreeStrips =
                [
                    "4,2,5,10,5,1,2,5,1,6,11,7,8,10,10,10,11,1,3,7,9,14,9,8,3,4,3,7,8,1,6,3,13,13,2,1,4,7,9,5,9,8,9,12,12,5,8,6,13,6,4,8,3,2,6,2,9,7,4,6,7",
                    "10,10,12,6,4,7,9,1,11,10,7,8,4,2,4,8,4,11,6,10,10,10,7,9,5,7,8,3,7,8,9,3,6,2,10,2,10,4,5,6,9,2,5,14,13,1,9,8,2,3,8,5,7,1,6,3,6,1,13,13,3,9,5,1",
                    "3,9,3,6,9,12,12,9,1,13,13,6,8,6,3,4,13,11,5,4,7,1,8,7,9,8,1,5,10,10,10,7,6,5,14,8,10,10,6,3,10,9,2,7,1,2,3,10,8,5,7,1,2,8,6,4,10,7,4,11,2,9,5,2,4",
                    "5,6,5,14,12,2,1,9,2,13,11,10,8,4,9,2,10,6,9,3,2,8,9,7,9,13,13,1,11,7,4,8,5,10,10,1,8,5,4,3,10,10,10,7,4,7,6,5,3,6,1,9,4,3,8,7,8,6,7,1,10,2,3,6",
                    "4,14,1,10,13,11,8,9,7,3,10,10,10,8,1,5,1,2,6,11,9,1,5,9,6,7,4,8,6,8,9,1,7,2,5,4,13,13,5,2,3,6,5,10,3,8,7,8,2,4,6,4,3,10,2,7,6,12,12,9,3,7,9,10,10",
                ],
            },
            new ReelSetSheet { Name = "mini", Columns = 3, Rows = 3, Strips = ["25,30,27,29,28,30,26,25,29,27,30,28", "25,29,28,30,26,30,27,25,30,28,29,27", "25,30,26,29,27,30,28,25,30,27,29,28"] },
            new ReelSetSheet
            {
                Name = "super",
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "7,3,9,6,7,5,2,8,3,1,3,7,14,14,10,9,8,5,8,1,11,3,6,1,4,12,12,6,10,7,8,9,8,2,10,10,10,14,14,14,5,1,2,5,8,4,5,3,1,9,2,9,4,7,10,4,6,10,7,6,9,4,13,11,2,6",
                    "1,6,5,13,8,2,1,9,2,8,9,6,1,3,7,14,14,11,7,10,14,14,14,7,4,9,4,5,3,10,10,10,5,6,10,1,8,2,7,3,4,5,6,4,2,8,6,1,3,2,4,8,5,9,7,9,11,10,6,8,10,3,12,9,7",
                    "7,6,4,9,4,8,9,5,10,6,9,4,2,5,1,7,14,14,14,2,8,14,14,6,2,10,7,1,3,11,6,2,8,5,4,3,10,9,6,9,3,1,5,10,4,1,5,8,1,3,7,8,11,8,13,10,10,10,2,3,7,12,12,7,9,6",
                    "8,4,13,7,10,5,9,2,5,3,1,10,4,11,6,9,14,14,3,9,6,8,7,2,7,1,11,1,9,3,1,7,6,10,10,10,5,4,3,14,14,14,4,6,8,10,9,2,7,6,4,9,5,2,5,8,7,8,12,8,3,1,2,10,6",
                    "7,8,6,10,10,10,9,7,2,12,12,6,7,11,8,6,9,5,2,4,8,7,3,8,6,5,4,5,3,1,4,10,8,4,3,10,14,14,2,10,1,13,6,9,3,7,9,1,14,14,14,1,9,6,1,2,5,11,2,7,10,9,5,4,8,3",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Bear") { Pays = [0, 0, 50, 150, 500] },
            new(2, "Wolf") { Pays = [0, 0, 30, 100, 250] },
            new(3, "Owl") { Pays = [0, 0, 25, 60, 150] },
            new(4, "Beaver") { Pays = [0, 0, 20, 50, 120] },
            new(5, "Squirrel") { Pays = [0, 0, 15, 40, 100] },
            new(6, "Ace") { Pays = [0, 0, 10, 25, 60] },
            new(7, "King") { Pays = [0, 0, 10, 25, 60] },
            new(8, "Queen") { Pays = [0, 0, 5, 15, 40] },
            new(9, "Jack") { Pays = [0, 0, 5, 15, 40] },
            new(Wild, "Pine", SymbolKinds.Wild),
            new(Scatter, "Lodge", SymbolKinds.Scatter) { Pays = [0, 0, 40, 100, 400] },
            new(Diamond, "Diamond", SymbolKinds.Bonus),
            new(Buck, "Buck", SymbolKinds.Jackpot),
            new(WildBuck, "Wild Buck", SymbolKinds.Wild | SymbolKinds.Jackpot),
            new(MiniWild, "Mini Wild", SymbolKinds.Wild),
            new(RedSeven, "Red Seven"),
            new(BlueSeven, "Blue Seven"),
            new(GoldSeven, "Gold Seven"),
            new(Bell, "Bell"),
            new(Acorn, "Acorn"),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "10001", "12221", "00122", "22100", "10121",
            "12101", "01110", "21112", "01010", "21212", "11011", "11211", "00200", "22022", "02220",
        ],
        BenefitRanges = [UnlockBet],
        Jackpots = jackpots,
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 10, 15, 20], MoreCounts = [0, 0, 5] },
        Respins = new RespinSheet { Chance = 0, PaidAtEnd = true },
        ExtrasLength = MiniWin.End,
        FeaturePays = [new(BucksPay, "bucks", IsInExtras: false), new(MiniPay, MiniSlots, IsInExtras: false)],
        Features =
        [
            new("MINI SLOTS", $"{DiamondsNeeded} diamonds or more open the mini slots. Each diamond is one spin of the mini slot above its reel; three wilds on its line win its jackpot.", Diamond)
            {
                Steps = [.. DiamondJackpots.Select(jackpot => (jackpot, jackpot.Name.ToUpperInvariant()))],
            },
            new("BUCKS", "Bucks and wild bucks count anywhere on the reels. Five or more win a jackpot.", Buck)
            {
                Steps = [.. BuckPays.Select((bets, i) => ((StepValue)bets, $"{i + 3} BUCKS")), ("JACKPOT", "5 OR MORE")],
            },
            new("SUPER FREE SPINS", "At bets that unlock the gauge, winning free spins lights a lamp. The tenth time they are super, with stacks of wild bucks, at your average bet.", WildBuck),
        ],
        Scenarios =
        [
            new(1, MiniSlots) { Passes = minis, Lasts = true },
            new(2, AllMiniSlots) { Then = [new(ScenarioMoment.Respin, DiamondJackpot)], Passes = ["HitJackpotState", .. minis], Lasts = true },
            new(3, Scenario.FreeSpins) { LowestBet = UnlockBet, Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins)], Passes = ["ExtraspinState", "FreespinEndState"] },
            new(4, SuperFreeSpins) { LowestBet = UnlockBet, Passes = ["FreespinStartState", "FreespinEndState"], Lasts = true },
            new(5, MiniSlotsAndScatters) { Passes = ["ScatterState", .. minis, "FreespinEndState"], Lasts = true },
            new(6, "mini slots in free spins")
            {
                First = Scenario.FreeSpins,
                Then = [new(ScenarioMoment.FreeSpin, Scenario.NoWin), new(ScenarioMoment.FreeSpin, MiniSlotsAndScatters), new(ScenarioMoment.LastFreeSpin, MiniSlots)],
                Passes = ["FreespinEndState", "ExtraspinState", .. minis],
                Lasts = true,
            },
            .. jackpots.Select((jackpot, grade) => new ScenarioSheet(7 + grade, Scenario.JackpotNamed(jackpot.Name)) { Passes = ["HitJackpotState"] }),
            new(12, FewBucks) { Passes = ["HitState"] },
            new(13, "big win"),
            new(14, Scenario.NoWin),
        ],
    };

    /// <summary>The row of <see cref="MiniPays"/> that a line wins; the one behind the last for nothing but wilds, else -1.</summary>
    public static int MiniRowOf(IEnumerable<int> line)
    {
        // Wilds are dropped and repeats merged, so only the different symbols remain. Wild, 26,
        // wild leaves 26 and wins row 1, at 25 bets. 26, 28, 28 leaves two kinds that row 0 both
        // contains, at 5 bets. 26, 29, 29 fits no row and gives -1. Three wilds leave nothing and
        // give 7, the jackpot; an empty line would do the same, so callers have to pass a filled
        // one.
        int[] kinds = [.. line.Where(id => id != MiniWild).Distinct()];
        return kinds.Length == 0 ? MiniPays.Length

            // The rows of several symbols are for a mix of them.
            : Array.FindIndex(MiniPays, row => kinds.Length == 1 ? row.Symbols.SequenceEqual(kinds) : kinds.All(row.Symbols.Contains));
    }
}
