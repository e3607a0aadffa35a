/*
 * Describes the machine as data: two reel sets, symbol pays, lines, jackpots, feature texts and
 * scenarios. Sheet is built from the constants, slots and pass lists that stand above it. The
 * extras of a spin are one row of numbers: pot level, pot value and feature type come first, then
 * whatever that feature needs. SlotMachine1028 reads the front through the slots and the rest
 * through TailOf, both when it checks a reply and when it plays it, so the layout has to be the
 * same for both.
 */
namespace Pelmora.Contract;

/// <summary>Wilds fill a pot of jackpots, long wilds slide into view, and six coins start a link whose lanterns take up values.</summary>
public static class Sheet1028
{
    /// <summary>
    /// The strips below spell these ids as plain numbers, and SlotMachine1028 holds 15 to 18 and
    /// 100 again as strings, so a changed id has to change in all three places. Coin and the two
    /// lanterns must stay next to each other, because the machine accepts a link record by the
    /// range from Coin to JadeLantern.
    /// </summary>
    public const int Scatter = 11, Coin = 12, GoldLantern = 13, JadeLantern = 14, Wild = 15, LongWild = 16, ScatterWild = 17, Expander = 18, Empty = 100;
    /// <summary>
    /// Columns also sets the length of the nudge block: 2 * 5 = 10 numbers, a direction and a count
    /// for each reel. NudgeDown makes the machine turn the count negative, another positive
    /// direction leaves it as it is, and 0 means no nudge. Columns * Rows bounds the cell of a link
    /// record to 0 to 14.
    /// </summary>
    public const int Columns = 5, Rows = 3, PotPay = 2, NudgeDown = 1, NudgeUp = 2;

    /// <summary>The parts of the feature type, which add up.</summary>
    public const int WithNudge = 1, WithLink = 2, WithPot = 4;

    /// <summary>
    /// Names for this machine's own scenarios, beside the shared ones from Scenario. Expansion has
    /// no numbered scenario; it comes in as a free spin that follows scenario 4.
    /// </summary>
    public const string Nudge = "nudge", Expansion = "expanding wild", Lanterns = "both lanterns";

    /// <summary>
    /// The tail starts at Feature.End, and ExtrasLength uses the same end, so a slot added behind
    /// Feature would have to take its place in both. With feature type 5 (nudge 1 + pot 4) the
    /// picks start ten numbers later than with 4.
    /// </summary>
    public static readonly ExtraSlot PotLevel = new(0), PotValue = new(1), Feature = new(2);
    /// <summary>
    /// Has to stand above Sheet: static fields are initialised from top to bottom, and Sheet reads
    /// Pot.Name for its feature pay and for scenario 2.
    /// </summary>
    public static readonly PotSheet Pot = new("pot bonus", 6, 0.0085, 0.06);

    /// <summary>
    /// Spelled like the STATE constants of SlotMachine1028, so a renamed state has to be renamed
    /// here too. Like Pot, both lists must be initialised before Sheet.
    /// </summary>
    static readonly string[] link = ["LinkFeatureStartState", "LinkFeatureEndState"], pot = ["PotBonusState"];

    // Long and expanding wilds lie between ordinary symbols, so that they never push out a coin or a scatter.
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1028,
        Name = "Lantern Night",
        UnlockLevel = 18,
        Sets =
        [
            new ReelSetSheet
            {
                // The left name is the property of the set, the right one the constant of the
                // class. Both strip lists here hold one strip per column. A long wild is written
                // 16,16,16 because its Height equals the three rows. The first strip has no wild
                // in either list, and temples (11, 17, 18) stand on the first three strips alone,
                // which fits the three entries of the free spin counts.
                Columns = Columns,
                Rows = Rows,
                Strips =
                [
                    "1,7,10,3,8,11,6,4,9,2,10,5,7,12,12,12,8,3,9,6,10,4,11,7,5,9,2,8,6,12,10,1,7,4,9,11,5,8,3,10,6,9",
                    "7,2,9,5,12,12,12,6,10,3,8,11,4,9,7,16,16,16,10,5,8,1,6,17,9,3,7,10,12,4,8,2,6,9,5,10,7,3,8,4,9,6,10,8",
                    "3,8,6,10,11,5,9,2,7,12,12,12,4,10,8,15,6,1,9,7,11,3,10,5,8,16,16,16,9,4,7,2,10,6,12,8,5,9,3,7,10,4",
                    "5,9,2,7,15,10,4,8,12,12,12,6,3,9,1,10,7,16,16,16,8,5,6,2,9,12,4,10,7,3,8,6,9,5,10,1,7,8",
                    "9,6,3,10,7,12,12,12,5,8,1,9,4,15,10,6,2,7,8,16,16,16,5,9,3,10,12,6,4,8,7,2,9,5,10,1,8,7",
                ],
                FreeStrips =
                [
                    "1,7,10,3,8,11,6,4,9,2,10,5,7,12,12,12,8,3,9,6,10,4,11,7,5,9,2,8,6,1",
                    "7,2,9,5,12,12,12,6,10,3,8,11,4,9,7,16,16,16,10,5,8,1,6,17,9,3,7,10,15,4,8,2",
                    "3,8,6,10,18,5,9,2,7,12,12,12,4,10,8,15,6,1,9,7,18,3,10,5,8,16,16,16,9,4,7,2",
                    "5,9,2,7,15,10,4,8,12,12,12,6,3,9,1,10,7,16,16,16,8,5,6,2,9,15,4,10,7,3",
                    "9,6,3,10,7,12,12,12,5,8,1,9,4,15,10,6,2,7,8,16,16,16,5,9,3,10,15,6,4,8",
                ],
            },
            new ReelSetSheet { Name = "link", Columns = Columns, Rows = Rows, SingleCells = true, Strips = ["12,5,2,7,9,13,3,8,6,10,12,4,9,1,7,14,8,3,10,6"] },
        ],
        Symbols =
        [
            new(1, "Dragon") { Pays = [0, 0, 25, 80, 250] },
            new(2, "Koi") { Pays = [0, 0, 15, 50, 150] },
            new(3, "Fan") { Pays = [0, 0, 12, 35, 100] },
            new(4, "Teapot") { Pays = [0, 0, 10, 25, 80] },
            new(5, "Moon Cake") { Pays = [0, 0, 8, 20, 60] },
            new(6, "Ace") { Pays = [0, 0, 5, 12, 40] },
            new(7, "King") { Pays = [0, 0, 5, 12, 40] },
            new(8, "Queen") { Pays = [0, 0, 3, 8, 25] },
            new(9, "Jack") { Pays = [0, 0, 3, 8, 25] },
            new(10, "Ten") { Pays = [0, 0, 3, 8, 25] },
            new(Scatter, "Temple", SymbolKinds.Scatter),
            new(Coin, "Coin", SymbolKinds.Link),
            new(GoldLantern, "Gold Lantern", SymbolKinds.Link),
            new(JadeLantern, "Jade Lantern", SymbolKinds.Link),
            new(Wild, "Ingot", SymbolKinds.Wild),
            new(LongWild, "Long Dragon", SymbolKinds.Wild) { Height = Rows },
            new(ScatterWild, "Wild Temple", SymbolKinds.Wild | SymbolKinds.Scatter),
            new(Expander, "Firecracker Temple", SymbolKinds.Wild | SymbolKinds.Scatter),
            new(Empty, "Empty", SymbolKinds.Blank),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "10001", "12221", "11011",
            "11211", "01010", "21212", "10101", "12121", "01110", "21112", "00200", "22022", "02020",
        ],
        Jackpots = [new("Grand", 1000), new("Major", 100), new("Minor", 25), new("Mini", 10)],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 6], MoreCounts = [0, 0, 3] },
        Link = new LinkSheet { IsReplayed = true, Set = "link", LandingChance = 0.055, Values = [(10, 3), (1, 57), (0.6, 10), (0.4, 10), (0.2, 10), (0.1, 10)] },
        ExtrasLength = Feature.End,
        FeaturePays = [new(PotPay, Pot.Name, false)],
        Features =
        [
            new("HOLD AND SPIN", "6 or more coins start the Lantern Link with 3 respins. Every new coin or lantern stays and brings all 3 back. Then all of them pay.", Coin),
            new("GOLD LANTERN", "When it lands in the link, it is worth as much as all coins together. The coins still pay as well.", GoldLantern),
            new("JADE LANTERN", "When it lands in the link, it is worth as much as all coins and all other lanterns together.", JadeLantern),
            new("JACKPOTS", "Every wild flies into the pot and may open it. Then pick coins until 3 match to win their jackpot.", Wild),
            new("LONG WILD", "When part of it lands, it slides until it fills its reel.", LongWild),
            new("FREE SPINS", "Temples on the first 3 reels win 6 free spins with more wilds. During free spins they add 3. The firecracker temple turns its whole reel wild.", Expander),
        ],
        Scenarios =
        [
            new(1, Lanterns) { Passes = link },
            new(2, Pot.Name) { Passes = pot },
            new(3, Nudge) { Passes = ["HitState"] },
            new(4, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, Expansion), new(ScenarioMoment.FreeSpin, Scenario.FreeSpins), new(ScenarioMoment.LastFreeSpin, Scenario.Link)] },
            new(5, Scenario.FullLink) { Passes = link },
            new(6, Scenario.JackpotNamed("Grand")) { Passes = pot },
            new(7, Scenario.JackpotNamed("Major")) { Passes = pot },
            new(8, Scenario.JackpotNamed("Minor")) { Passes = pot },
            new(9, Scenario.JackpotNamed("Mini")) { Passes = pot },
            new(10, "big win"),
            new(11, Scenario.NoWin),
            new(12, Scenario.Link) { Passes = link, Lasts = false },
        ],
    };

    /// <summary>What follows the feature type and the nudges: picks, or four values for each symbol of a link.</summary>
    public static long[] TailOf(long[] extras) => [.. extras.Skip(Feature.End + ((Feature.In(extras) & WithNudge) == 0 ? 0 : 2 * Columns))];
}
