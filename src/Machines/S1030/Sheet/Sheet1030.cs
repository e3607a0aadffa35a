/*
 * Holds the rules of the pig machine that both the payout code and the client read: symbols,
 * strips, pays, scenarios and the layout of the extras. The extras are a flat run of numbers, two
 * for each pig, which Pairs cuts into records and FindExtrasFault checks. The order of Values
 * matters beyond this class: the payout weights are matched to it by position, its last entry is
 * taken as the greatest, and the client turns an index in it into a pig's look.
 */
namespace Pelmora.Contract;

/// <summary>Six pigs are broken open, and their values go into a safe.</summary>
public static class Sheet1030
{
    /// <summary>
    /// A pig's points are worth a twentieth of the bet each, so 390 points at a bet of 200 pay
    /// 3900. JackpotTotal is counted in the same points, before the bet comes in.
    /// </summary>
    public const int Pig = 11, Scatter = 13, NeededPigs = 6, JackpotTotal = 1000, PointsInBet = 20;
    public const int SafePay = 1, JackpotPay = 2;
    public const string Bonus = "safe bonus", GoldenPig = "golden pig", FullSafe = "full safe";

    /// <summary>
    /// Must stay the same text as the state that the client's GetStateBeforeEnd answers for a
    /// bonus, as the scenarios name it in Passes.
    /// </summary>
    const string BonusState = "BonusState";

    /// <summary>In line bets.</summary>
    public static readonly int[] Values = [10, 20, 50, 100, 200, 500];

    /// <summary>A pig's cell and its value, for every pig.</summary>
    public static readonly ExtraSlot Pairs = new(0, 2);

    /// <summary>
    /// Has to stand below Pairs: static fields are set in the order of the text, and ExtrasLength
    /// reads Pairs.End while this object is built.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1030,
        Name = "Crack the Safe",
        UnlockLevel = 19,
        Sets =
        [
            new ReelSetSheet
            {
                // Each list below needs one strip per column. Pigs (11) stand on the strips singly
                // or in twos, so three rows show at most two of them and a bonus takes at least
                // three reels. The free strips hold more pigs, 7 against 4 on the first reel. The
                // wild (12) is missing from the first strip of both lists.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "9,3,6,5,11,6,5,6,8,8,1,6,9,2,13,9,6,8,3,4,7,2,8,4,11,11,7,8,2,9,4,5,5,9,7,11,4,7,3,1,7",
                    "2,4,11,2,7,4,9,3,13,2,8,4,6,5,11,11,4,7,9,7,3,7,13,9,6,5,8,5,12,9,1,9,6,5,11,11,7,8,6,6,3,12,8,1,8",
                    "5,8,7,11,9,6,1,5,7,9,13,6,4,3,5,7,9,11,11,5,8,2,7,2,9,12,6,4,8,3,8,4,11,11,9,6,7,2,6,3,12,8,4,1",
                    "2,4,11,9,7,5,8,6,13,8,7,9,8,1,11,11,3,8,3,8,9,5,13,4,6,4,7,2,12,5,9,6,3,7,11,11,1,5,6,2,4,12,6,9,7",
                    "9,3,2,11,8,5,9,4,6,5,13,1,6,9,4,7,4,11,11,8,8,5,7,3,3,12,5,9,6,1,8,4,11,11,2,9,2,7,8,6,12,6,7,7",
                ],
                FreeStrips =
                [
                    "4,4,7,11,3,1,5,5,9,6,5,13,3,8,2,8,4,7,4,5,11,11,6,9,7,8,7,2,9,11,11,2,7,6,9,6,6,8,11,11,9,3,8,1",
                    "5,9,11,7,9,6,2,13,1,1,6,7,11,11,4,8,7,3,11,11,7,8,3,5,12,9,9,8,9,11,11,6,8,4,2,12,2,5,3,6,11,11,4,6,5,4,12,7,8",
                    "7,3,11,6,7,5,3,13,7,7,1,6,11,11,8,2,8,5,11,11,1,8,6,8,12,2,9,7,9,11,11,4,5,4,3,12,2,6,4,9,11,11,9,6,8,4,12,5,9",
                    "5,4,11,6,8,3,8,13,9,9,4,7,11,11,1,5,9,6,11,11,9,5,9,8,12,6,2,1,3,11,11,7,4,7,2,12,8,8,5,4,11,11,7,6,2,6,12,3,7",
                    "6,1,11,7,6,2,3,13,9,3,9,4,11,11,9,8,9,7,11,11,1,9,5,7,12,4,4,8,5,11,11,5,8,7,6,12,2,8,6,6,11,11,2,5,4,3,12,7,8",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Diamond") { Pays = [0, 0, 95, 305, 1145] },
            new(2, "Gold Bars") { Pays = [0, 0, 60, 225, 610] },
            new(3, "Money Bag") { Pays = [0, 0, 45, 155, 460] },
            new(4, "Banknote") { Pays = [0, 0, 40, 115, 305] },
            new(5, "Torch") { Pays = [0, 0, 35, 95, 225] },
            new(6, "Ace") { Pays = [0, 0, 20, 60, 155] },
            new(7, "King") { Pays = [0, 0, 20, 60, 155] },
            new(8, "Queen") { Pays = [0, 0, 15, 40, 115] },
            new(9, "Jack") { Pays = [0, 0, 15, 40, 115] },
            new(Pig, "Pig", SymbolKinds.Bonus),
            new(12, "Safe", SymbolKinds.Wild),
            new(Scatter, "Key", SymbolKinds.Scatter),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "01010", "10001", "11011", "21112", "12210",
            "02020", "12221", "00122", "00100", "22122", "22100", "10101", "22022", "21212", "10012",
        ],
        Jackpots = [new("Grand", 200)],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 8, 12, 20], MoreCounts = [0, 0, 5], Multiplier = 2, Multiplied = "Line wins" },
        ExtrasLength = Pairs.End,
        FeaturePays = [new(SafePay, Bonus), new(JackpotPay, "jackpot", IsInExtras: false)],
        Features =
        [
            new("SAFE BONUS", "6 or more pigs break open. Their points add up in the safe, which pays them all. Free spins have more pigs.", Pig)
            {
                // The d keeps the fraction: 1d / 20 is 0.05, where whole numbers would give 0. The
                // range of the golden pigs starts at the client's SmallestBigValue.
                Steps = [("10-50", "PINK PIG"), ("100-500", "GOLDEN PIG"), (1d / PointsInBet, "COINS PER POINT")],
            },
            new("JACKPOTS", "1,000 points or more in the safe win the jackpot on top.", Pig),
        ],
        Scenarios =
        [
            new(1, GoldenPig) { Passes = [BonusState] },
            new(2, FullSafe) { Passes = [BonusState] },
            new(3, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins), new(ScenarioMoment.LastFreeSpin, Bonus)] },
            new(4, Bonus) { Passes = [BonusState] },
            new(5, "big win"),
            new(6, Scenario.NoWin),
        ],
    };

    /// <summary>
    /// Answers null when the extras can be used. The null test comes first, so that Length is not
    /// read from nothing. An empty array passes, as it has no records, and so does a value of 0.
    /// With 5 columns and 3 rows the cells run from 0 to 14: the pair 14, 500 passes and 15, 500 is
    /// refused.
    /// </summary>
    public static string? FindExtrasFault(long[]? extras) =>
        extras is null || extras.Length % Pairs.Length != 0 ? "the pigs don't come in pairs"
        : Pairs.RecordsIn(extras).Any(pig => pig[0] < 0 || pig[0] >= Sheet.MainSet.Columns * Sheet.MainSet.Rows || pig[1] < 0) ? "a pig lies outside the grid, or has no value"
        : null;
}
