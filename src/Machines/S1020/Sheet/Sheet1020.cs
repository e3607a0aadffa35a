/*
 * Holds the rules of Scarab Gate as data: reels, symbols, lines, jackpots, the link, the texts for
 * the player and the scenarios. Outcomes1020 makes the scarabs' flight and its coins from these
 * values, and Looks1020 builds the cabinet from them, so a change here reaches both. Entries refer
 * to one another by number or name: the strips hold symbol ids, the link names its reel set, and
 * jackpots are known by their place in the list.
 */
namespace Pelmora.Contract;

/// <summary>Six coins close the gate for a link. In free spins, scarabs fly out to make the coins that are missing.</summary>
public static class Sheet1020
{
    /// <summary>
    /// The strips spell the coin's id out as "10", so a new id has to be written into them too.
    /// </summary>
    public const int Coin = 10, FreeSpinCount = 8;

    /// <summary>The scarabs fly when a free spin shows so many coins.</summary>
    public const int FewestForBeetles = 3, MostForBeetles = 5;

    /// <summary>
    /// Outcomes1020 compares what a round wants with these texts, and the scenarios below ask for
    /// them, so both sides have to use the constants.
    /// </summary>
    public const string Beetles = "scarabs make a link", LostBeetles = "scarabs find nothing";

    /// <summary>The cell that each scarab turns into a coin, or -1. The coins' records follow.</summary>
    public static readonly ExtraSlot BeetleCells = new(0, 3);

    /// <summary>
    /// Shared by the scenarios that play a link. The one with the scarabs puts "BeetleState" before
    /// them.
    /// </summary>
    static readonly string[] link = ["LinkFeatureStartState", "LinkFeatureEndState"];
    /// <summary>
    /// The place in this list is the grade. 0 is the Grand, which FullJackpot gives for a full
    /// grid, while the link's coins carry only 1 to 3.
    /// </summary>
    static readonly JackpotSheet[] jackpots = [new("Grand", 1000), new("Major", 100), new("Minor", 25), new("Mini", 10)];

    /// <summary>
    /// Static fields are set from top to bottom, so BeetleCells, link and jackpots have to stand
    /// above Sheet, or it would be built from their defaults. In Pays the place is the number of
    /// symbols less one: three Pharaohs have 40 and five have 600. Counts reads the same way, with
    /// 8 free spins for three Eyes. A line gives one row, from 0 to 2, for each of the five
    /// columns.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1020,
        Name = "Scarab Gate",
        Sets =
        [
            new ReelSetSheet
            {
                // Each strip has a run of three 10s, so a reel can show coins in all three rows.
                // The first strip has no 11, which keeps the wild out of the first column.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "1,3,7,3,1,9,3,6,4,8,2,6,9,4,7,8,3,6,7,3,2,5,7,5,12,6,7,8,5,4,7,6,7,3,8,3,2,10,10,10,3,5,6",
                    "7,6,2,3,10,10,10,5,6,4,8,6,11,3,7,5,2,11,6,8,2,7,8,12,3,9,3,9,10,7,5,4,2,7,11,9,8,1,7,12,3,8,6",
                    "3,4,9,4,5,11,9,8,2,8,9,2,11,6,2,5,2,5,10,2,8,5,7,1,11,2,4,5,7,3,5,12,9,5,2,8,1,10,10,10,3,8,6",
                    "5,2,5,3,11,4,1,6,3,9,12,6,9,6,9,12,4,6,4,1,7,10,3,2,9,5,11,5,4,6,9,1,11,2,8,5,2,10,10,10,3,2,6",
                    "9,6,3,7,3,8,5,9,3,4,2,4,3,6,10,10,10,3,9,8,1,7,5,8,11,1,3,1,7,2,3,11,9,4,5,2,9,8,5,12,3,8,5",
                ],
            },
            new ReelSetSheet { Name = "link", Columns = 5, Rows = 3, SingleCells = true, Strips = ["10,5,2,7,10,3,8,6,10,4,9,1"] },
        ],
        Symbols =
        [
            new(1, "Pharaoh") { Pays = [0, 0, 40, 150, 600] },
            new(2, "Cat") { Pays = [0, 0, 25, 80, 300] },
            new(3, "Cobra") { Pays = [0, 0, 20, 60, 200] },
            new(4, "Amphora") { Pays = [0, 0, 15, 50, 150] },
            new(5, "Ace") { Pays = [0, 0, 10, 25, 100] },
            new(6, "King") { Pays = [0, 0, 10, 25, 80] },
            new(7, "Queen") { Pays = [0, 0, 5, 20, 60] },
            new(8, "Jack") { Pays = [0, 0, 5, 15, 50] },
            new(9, "Ten") { Pays = [0, 0, 5, 15, 50] },
            new(Coin, "Sun Coin", SymbolKinds.Link),
            new(11, "Scarab", SymbolKinds.Wild),
            new(12, "Eye", SymbolKinds.Scatter),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "10001", "12221", "11011",
            "11211", "01010", "21212", "10101", "12121", "01110", "21112", "00200", "22022", "02020",
        ],
        Jackpots = jackpots,
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, FreeSpinCount] },
        Link = new LinkSheet
        {
            IsReplayed = true,
            Set = "link",
            FullJackpot = 0,
            LandingChance = 0.06,
            Values = [(1, 520), (2, 260), (3, 110), (5, 50), (10, 15)],
            Jackpots = [(1, 2), (2, 10), (3, 30)],
        },
        ExtrasLength = BeetleCells.End,
        Features =
        [
            new("HOLD AND SPIN", "6 or more coins close the gate. They stay for 3 respins, and every new coin brings all 3 back. Then every coin pays.", Coin)
            {
                // These numbers are plain text. The 15 comes from 5 columns of 3 rows, and has to
                // be changed by hand if the grid changes.
                Steps = [("6", "COINS START IT"), ("3", "RESPINS"), ("15", "COINS WIN THE GRAND")],
            },
            new("FLYING SCARABS", "When a free spin shows 3 to 5 coins, three scarabs fly out. Each may turn a symbol into a coin, and so help to close the gate.", Coin)
            {
                Steps = [("3-5", "COINS CALL THEM"), ("3", "SCARABS FLY"), ("6", "COINS CLOSE THE GATE")],
            },
            FeatureSheet.OfJackpots(jackpots, "Coins with a jackpot's name win it, and 15 coins win the Grand. They start here and grow with every spin.", Coin),
        ],
        Scenarios =
        [
            new(1, Scenario.Link) { Passes = link, Lasts = false },
            new(2, Scenario.FullLink) { Passes = link },
            new(3, Beetles) { First = Scenario.FreeSpins, Then = [new(ScenarioMoment.FreeSpin, LostBeetles), new(ScenarioMoment.LastFreeSpin, Beetles)], Passes = ["BeetleState", .. link] },
            new(4, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins)] },
            new(5, Scenario.JackpotNamed("Major")) { Passes = link },
            new(6, Scenario.JackpotNamed("Minor")) { Passes = link },
            new(7, Scenario.JackpotNamed("Mini")) { Passes = link },
            new(8, "big win"),
            new(9, Scenario.NoWin),
        ],
    };
}
