/*
 * Describes machine 1057 as data: grid, strips, symbols, lines, jackpots, bonus rules, help texts
 * and scenarios, all in one MachineSheet that is built once. Its parts refer to each other by
 * number, position and text. A 10 on a strip means the symbol with id 10, a jackpot is known by
 * its place in the array, and a scenario names the states it passes. Strips and state names are
 * plain text, so the compiler can't notice when one side changes alone.
 */
namespace Pelmora.Contract;

/// <summary>Six orbs of thunder start a link. Fifteen win the grand, whether the link fills the grid or the spin itself.</summary>
public static class Sheet1057
{
    /// <summary>
    /// SlotMachine1057 repeats 10 and 12 as text in SYMBOL_COIN and SYMBOL_SCATTER, and the strips
    /// below spell out all three ids. A new number has to go into each of those places.
    /// </summary>
    public const int Coin = 10, Wild = 11, Scatter = 12;

    /// <summary>
    /// Outcomes1057 draws its full grid under this name, and scenario 3 carries the same one.
    /// </summary>
    public const string FullGrid = "grand on the reels";

    /// <summary>
    /// Spelled exactly like LINK_FEATURE_START_STATE and LINK_FEATURE_END_STATE in SlotMachine1057.
    /// </summary>
    static readonly string[] link = ["LinkFeatureStartState", "LinkFeatureEndState"];

    /// <summary>
    /// The position is the grade: FullJackpot = 0 points at the Grand, and 1 to 3 in the link's
    /// Jackpots point at Major, Minor and Mini.
    /// </summary>
    static readonly JackpotSheet[] jackpots = [new("Grand", 1000), new("Major", 120), new("Minor", 30), new("Mini", 12)];

    /// <summary>
    /// Static fields are set in the order they are written, so link and jackpots have to stand
    /// above this one, or they would still be null here.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1057,
        Name = "Thunder Ram",
        UnlockLevel = 40,
        Sets =
        [
            new ReelSetSheet
            {
                // 5 columns of 3 rows make the 15 cells of a full grid. Each strip has 43 entries
                // and a single run of 10,10,10, so a reel shows nothing but orbs at just one stop
                // of 43.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "1,3,7,3,9,8,3,6,3,8,6,4,6,7,3,5,8,6,8,7,6,8,7,6,12,6,8,6,5,4,8,9,5,7,2,8,7,10,10,10,3,5,4",
                    "7,3,2,3,10,2,9,6,8,6,10,10,10,3,8,3,4,11,8,9,6,7,4,11,1,6,3,9,11,1,9,2,8,3,12,1,9,1,5,12,3,2,6",
                    "7,5,2,4,5,10,10,10,5,2,9,2,7,2,12,6,8,9,5,1,10,6,8,5,2,1,11,2,1,5,9,2,5,11,4,3,4,5,1,11,3,1,6",
                    "5,3,1,3,10,10,10,3,6,9,8,5,11,2,8,7,8,10,9,8,9,2,8,11,9,8,1,9,12,3,1,4,6,4,11,6,8,9,6,12,3,2,6",
                    "5,6,3,4,3,4,5,10,1,4,1,3,1,6,12,5,4,9,4,7,8,1,11,7,8,1,5,6,3,11,3,2,7,8,5,3,5,10,10,10,3,8,6",
                ],
            },
            new ReelSetSheet { Name = "link", Columns = 5, Rows = 3, SingleCells = true, Strips = ["10,5,2,7,3,10,8,6,4,9,1"] },
        ],
        Symbols =
        [
            new(1, "Eagle") { Pays = [0, 0, 50, 150, 600] },
            new(2, "Trident") { Pays = [0, 0, 30, 100, 300] },
            new(3, "Amphora") { Pays = [0, 0, 25, 75, 200] },
            new(4, "Grapes") { Pays = [0, 0, 20, 50, 150] },
            new(5, "Ace") { Pays = [0, 0, 10, 30, 100] },
            new(6, "King") { Pays = [0, 0, 10, 25, 80] },
            new(7, "Queen") { Pays = [0, 0, 5, 20, 60] },
            new(8, "Jack") { Pays = [0, 0, 5, 20, 60] },
            new(9, "Ten") { Pays = [0, 0, 5, 15, 50] },
            new(Coin, "Thunder Orb", SymbolKinds.Link),
            new(Wild, "Ram", SymbolKinds.Wild),
            new(Scatter, "Temple", SymbolKinds.Scatter) { Pays = [0, 0, 50, 250, 1250] },
            new(100, "Empty", SymbolKinds.Blank),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "10001", "12221", "11011",
            "11211", "01010", "21212", "10101", "12121", "01110", "21112", "00200", "22022", "02020",
            "20202", "02220", "20002", "10201", "12021",
        ],
        Jackpots = jackpots,
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 8, 12, 20], MoreCounts = [0, 0, 5], Multiplier = 2, Multiplied = "Line wins" },
        Link = new LinkSheet
        {
            IsReplayed = true,
            Set = "link",
            FullJackpot = 0,
            LandingChance = 0.06,
            Values = [(1, 440), (2, 260), (3, 130), (4, 70), (5, 55)],
            Jackpots = [(1, 2), (2, 10), (3, 30)],
        },
        Features =
        [
            new("HOLD AND SPIN", "6 or more orbs stay for 3 respins, and every new orb brings all 3 back. Then lightning collects their coins and jackpots. 15 orbs win the Grand, even in a single spin.", Coin)
            {
                // Words for the player only. The 15 is Columns times Rows, so another grid size
                // needs new texts here too.
                Steps = [("6", "ORBS START IT"), ("3", "RESPINS"), ("15", "ORBS WIN THE GRAND")],
            },
            FeatureSheet.OfJackpots(jackpots, "Orbs can carry the Mini, Minor or Major, and 15 orbs win the Grand. They start here and grow with every spin.", Coin),
        ],
        Scenarios =
        [
            new(1, Scenario.Link) { Passes = link, Lasts = false },
            new(2, Scenario.FullLink) { Passes = link },
            new(3, FullGrid) { Passes = ["BaseGradeJackpotState", "BaseGradeJackpotEndState"] },
            new(4, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins), new(ScenarioMoment.LastFreeSpin, Scenario.Link)] },
            new(5, Scenario.JackpotNamed("Major")) { Passes = link },
            new(6, Scenario.JackpotNamed("Minor")) { Passes = link },
            new(7, Scenario.JackpotNamed("Mini")) { Passes = link },
            new(8, "big win"),
            new(9, Scenario.NoWin),
        ],
    };
}
