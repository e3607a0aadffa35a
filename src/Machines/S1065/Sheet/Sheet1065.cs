/*
 * Describes the machine as data: symbols, reel strips, lines, jackpots, free spins, help texts and
 * scenarios, gathered in Sheet. The client shares the constants and tables above it, and takes
 * from them the positions of values in the replies, the wild reels of each wedge and the range of
 * jackpot numbers. Several numbers are tied to others here or in the client, so that a change to
 * one needs a change to its partner.
 */
namespace Pelmora.Contract;

/// <summary>Wilds rub a lamp that opens two picks. Free spins hold wild reels in up to four windows.</summary>
public static class Sheet1065
{
    /// <summary>
    /// The strips repeat these ids as plain text, so a changed id has to be changed in each strip
    /// as well.
    /// </summary>
    public const int Wild = 11, Scatter = 12, Sapphire = 21;
    /// <summary>
    /// Windows includes the first one. The others need Windows - 1 = 3 entries, a length written
    /// out by hand in SapphiresOfWindows and SapphiresNeeded.
    /// </summary>
    public const int Windows = 4, SpinsPerWindow = 3, UpgradeFactor = 2;

    /// <summary>The client calls a jackpot by the sapphires that win it: the sheet's first is 9, its last 5.</summary>
    public const int TopJackpot = 9, LeastJackpot = 5;

    /// <summary>
    /// The client casts these numbers to SuperPickMode and deals them as the kinds of the first
    /// board, so they must stay equal to that enum's values, and Wishes must keep the same order.
    /// </summary>
    public const int WithoutMini = 1, Upgraded = 2, TwoJackpots = 3, OneJackpot = 4;
    public const string SuperPick = "superPick", JackpotPick = "jackpotPick";
    public const string Sapphires = "many sapphires", TenSapphires = "ten sapphires", PotAndFreeSpins = "lamp and free spins";

    /// <summary>The scenarios of the four wishes, from <see cref="WithoutMini"/>.</summary>
    public static readonly string[] Wishes = ["wish: no mini", "wish: upgrade", "wish: two jackpots", "wish: one jackpot"];

    /// <summary>By wedge of the wheel: the reels that are wild.</summary>
    public static readonly string[] WildReels = ["01010", "01001", "01110", "11011", "11100", "10000", "00011", "10100"];

    /// <summary>The sapphires that open the second, third and fourth window.</summary>
    public static readonly int[] SapphiresOfWindows = [3, 9, 19];

    public static readonly PotSheet Pot = new("lamp", 5, 0.0118, 0.06);

    /// <summary>
    /// The first number is a slot's position, the second its length. Positions 2 to 13, left out
    /// here, are the ones the pick replies use: 2, then 3 to 5, 6 to 8 and 9 to 13. SapphiresNeeded
    /// fills 17 to 19 and has to stay last, because its End becomes ExtrasLength.
    /// </summary>
    public static readonly ExtraSlot PotStep = new(0), PotTrigger = new(1), SapphireCount = new(14), Wedge = new(15), WindowsOpen = new(16), SapphiresNeeded = new(17, 3);

    /// <summary>In the replies of the picks. A prize is its jackpot, its coins, and what the jackpot is worth afterwards.</summary>
    public static readonly ExtraSlot Wish = new(2), Prize = new(3, 3), SecondPrize = new(6, 3), UpgradedValues = new(9, 5);

    /// <summary>
    /// The last number is both the count of sapphires and the client's number for the jackpot. The
    /// place in this array goes into a scenario number, from 8 for Grand to 12 for Mini, so a sixth
    /// jackpot would collide with scenario 13.
    /// </summary>
    static readonly JackpotSheet[] jackpots = [new("Grand", 1000, 9), new("Mega", 100, 8), new("Major", 30, 7), new("Minor", 12, 6), new("Mini", 5, 5)];

    /// <summary>
    /// Shared by the scenarios that play both picks, each request state ahead of the state it leads
    /// to.
    /// </summary>
    static readonly string[] picks = ["RequestSuperPickGameState", "SuperPickGameState", "RequestJackpotPickGameState", "JackpotPickGameState"];

    /// <summary>
    /// Has to stay below the fields it reads, such as jackpots, picks, Wishes and
    /// SapphiresOfWindows: static fields are set in the order of the text, and an array further
    /// down would still be null here.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1065,
        Name = "Genie's Four Wishes",
        UnlockLevel = 47,
        Sets =
        [
            new ReelSetSheet
            {
                // Each column has one strip, a list of symbol ids. The strips of the free set
                // below hold neither wild nor scatter, so wilds there depend on the wheel's wedge.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "5,1,3,2,1,11,3,6,4,8,6,10,12,9,6,8,2,7,6,21,8,1,9,7,10,3,10,21,21,10,2,7,9,4,7,6,5,11,10,2,4,8,1,4,7,3,5,2,12,1,8,9,6,5,8,9,4,7,5,3",
                    "4,6,4,8,5,9,12,9,11,5,10,3,2,6,3,10,11,2,5,6,8,1,12,9,7,3,6,7,10,1,10,7,6,8,11,1,7,4,2,5,21,21,5,9,6,8,21,1,2,3,8,7,4,2,4,9,3,8,1,10,11,7",
                    "9,4,6,11,7,5,10,7,2,6,10,5,9,3,6,10,8,5,6,4,5,1,2,4,2,3,12,4,11,8,9,6,11,1,2,5,3,2,9,7,9,6,10,11,1,21,21,21,3,21,8,7,8,7,8,12,10,1,4,3,8,1,7",
                    "21,3,5,2,10,9,1,5,3,6,3,6,7,8,11,3,9,6,4,10,6,2,7,8,2,7,6,4,11,1,11,5,21,21,8,5,4,9,2,10,5,8,7,9,7,2,3,1,12,8,6,4,10,1,4,12,9,7,10,8,11,1",
                    "21,1,9,3,9,11,9,8,10,6,21,21,3,1,2,10,4,7,5,1,7,10,1,5,8,6,9,7,12,6,5,8,5,7,3,4,6,7,5,4,3,8,2,11,3,10,2,4,6,10,9,2,8,2,1,6,4,8,11,12,7",
                ],
            },
            new ReelSetSheet
            {
                Name = "free",
                Role = ReelSetRole.Window,
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "21,7,9,3,8,2,10,5,8,10,7,9,6,4,5,8,10,9,4,10,9,7,1,8,9,6,21,5,10,7,9,8,6,10,6,3",
                    "1,9,5,8,6,5,6,3,8,10,5,7,8,7,21,3,8,6,9,7,9,10,21,9,10,4,6,9,10,4,10,7,2,9,10,8",
                    "9,6,3,6,5,10,3,6,9,7,10,6,8,10,8,10,7,5,2,8,21,10,9,4,9,8,7,9,1,9,8,4,21,10,7,5",
                    "9,6,10,4,6,8,9,21,7,10,7,5,8,10,3,6,9,8,5,2,10,9,8,9,5,7,9,3,21,4,7,1,10,6,8,10",
                    "9,8,6,9,10,9,10,4,8,21,4,2,8,21,7,6,10,9,3,7,5,10,5,7,10,5,9,8,7,6,9,1,6,10,3,8",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Princess") { Pays = [0, 0, 30, 80, 250] },
            new(2, "Tiger") { Pays = [0, 0, 20, 60, 150] },
            new(3, "Camel") { Pays = [0, 0, 15, 40, 100] },
            new(4, "Monkey") { Pays = [0, 0, 12, 30, 80] },
            new(5, "Amphora") { Pays = [0, 0, 10, 25, 60] },
            new(6, "Ace") { Pays = [0, 0, 6, 15, 30] },
            new(7, "King") { Pays = [0, 0, 6, 15, 30] },
            new(8, "Queen") { Pays = [0, 0, 5, 10, 25] },
            new(9, "Jack") { Pays = [0, 0, 4, 8, 20] },
            new(10, "Ten") { Pays = [0, 0, 4, 8, 20] },
            new(Wild, "Genie", SymbolKinds.Wild),
            new(Scatter, "Palace", SymbolKinds.Scatter),
            new(Sapphire, "Sapphire", SymbolKinds.Jackpot),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00122", "22100", "10001", "12221", "01110",
            "21112", "10121", "12101", "01010", "21212", "11011", "11211", "00100", "22122", "02020",
        ],
        Jackpots = jackpots,
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 7, 10, 15], MoreCounts = [0], Set = "free" },
        ExtrasLength = SapphiresNeeded.End,
        FeaturePays = [new(1, "jackpot pick", IsInExtras: false)],
        LeavesStrips = true,
        ForgetsActions = true,
        Features =
        [
            new("THE MAGIC LAMP", "Every wild flies to the lamp, and any of them can free the genie. Match three to make a wish, then match three to win a jackpot.", Wild)
            {
                // One step for each wish, in the order of their numbers. The steps of the free
                // spins below repeat FreeSpins.Counts by hand, where the third entry, 7, is for 3
                // scatters, so both have to change together.
                Steps = [("NO MINI", "THE LOWEST IS GONE"), ($"X{UpgradeFactor}", "ALL JACKPOTS"), ("2", "JACKPOTS WON"), ("1", "JACKPOT WON")],
            },
            new("FREE SPINS", "Palaces start free spins. First a wheel decides which reels stay wild in every window.", Scatter)
            {
                Steps = [("7", "3 PALACES"), ("10", "4 PALACES"), ("15", "5 PALACES")],
            },
            new("FOUR WINDOWS", $"In free spins sapphires open more windows, each with {SpinsPerWindow} more spins. The sapphires of all open windows count together for a jackpot.", Sapphire)
            {
                Steps = [.. SapphiresOfWindows.Select((count, i) => ($"{count}", $"SAPPHIRES: {i + 2} WINDOWS"))],
                Climbs = true,
            },
        ],
        Scenarios =
        [
            new(1, Scenario.FreeSpins),
            new(2, "four windows")
            {
                First = Scenario.FreeSpins,
                Then = [.. Enumerable.Repeat(new ScenarioStep(ScenarioMoment.FreeSpin, Sapphires), 6)],
                Passes = ["ExtraspinState", "HitJackpotState", "FreespinEndState"],
                Lasts = true,
            },
            .. Wishes.Select((wish, i) => new ScenarioSheet(3 + i, wish) { Passes = picks, Lasts = true }),
            new(7, PotAndFreeSpins) { Passes = [.. picks, "FreespinStartState", "FreespinEndState"] },
            .. jackpots.Select((jackpot, grade) => new ScenarioSheet(8 + grade, Scenario.JackpotNamed(jackpot.Name)) { Passes = ["HitJackpotState"] }),
            new(13, TenSapphires) { Passes = ["HitJackpotState"] },
            new(14, "big win"),
            new(15, Scenario.NoWin),
        ],
    };
}
