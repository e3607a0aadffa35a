/*
 * Describes the machine as data: reels, symbols, lines, jackpots, link, help texts and test
 * scenarios, together with the constants that its other code shares. Outcomes1031 plans spins from
 * this sheet, ChainCoin1031 reads the extras from FirstChain onwards, and the looks take jackpot
 * names and reel sizes from it. Symbols are known by number, and jackpots by their index in the
 * list. Static fields are set from top to bottom, so FirstChain, link and jackpots must stay above
 * Sheet, which reads them as it is built.
 */
namespace Pelmora.Contract;

/// <summary>Three coins in a row slide together and form a chain. Coins that join the chain raise all of it.</summary>
public static class Sheet1031
{
    /// <summary>
    /// The strips spell out the symbol numbers, so a new number for Wild, Scatter or Coin means
    /// editing them too. Five columns and three coins in a row are also built into
    /// Outcomes1031.Slide, whose bit patterns hold for no other size. The 15 cells fit easily into
    /// the bits of a long.
    /// </summary>
    public const int Wild = 10, Scatter = 11, Coin = 12, Columns = 5, Rows = 3, CoinsInRow = 3, FreeSpinCount = 8;

    /// <summary>
    /// Both the name of a scenario below and the key by which Outcomes1031 recognises the wish for
    /// a row whose coins have to move.
    /// </summary>
    public const string SlidingLink = "coins slide together";

    /// <summary>The cells that are chained as the link begins; 0 without a link. A <see cref="ChainCoin1031"/> for every coin follows.</summary>
    public static readonly ExtraSlot FirstChain = new(0);

    /// <summary>
    /// Shared by the scenarios that lead straight into the link.
    /// </summary>
    static readonly string[] link = ["LinkFeatureStateStart", "LinkFeatureStateEnd"];

    /// <summary>
    /// The position is the grade: 0 is the Grand, which FullJackpot names, and 1 to 3 are the
    /// jackpots that single coins can carry. Reordering the list would change those links, the
    /// colours of the plates and the prize of a full grid.
    /// </summary>
    static readonly JackpotSheet[] jackpots = [new("Grand", 1000), new("Major", 100), new("Minor", 25), new("Mini", 10)];

    /// <summary>
    /// Pays and Counts are read by number of symbols, starting at one: three Ghosts pay 60, five
    /// pay 750, and three scatters give 8 free spins. A line has one digit for each column, the row
    /// that it crosses there. ExtrasLength covers only the fixed slot of the first chain, since the
    /// number of coins differs from link to link.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1031,
        Name = "Skull Storm",
        UnlockLevel = 20,
        Sets =
        [
            new ReelSetSheet
            {
                // Both lists of strips need one strip for each column, in order from the left.
                Columns = Columns,
                Rows = Rows,
                Strips =
                [
                    "4,3,9,1,5,8,1,7,8,4,11,7,9,6,4,8,4,3,7,9,6,5,9,7,12,9,2,9,4,5,8,9,8,5,7,9,6,2,12,12,3,2",
                    "2,9,6,8,7,10,6,2,4,2,7,8,9,10,5,2,4,9,2,6,9,12,12,3,5,3,8,1,2,5,11,9,5,9,1,2,1,7,3,12,3,9",
                    "9,6,2,4,7,12,2,8,5,8,5,4,7,10,6,4,1,7,5,6,7,12,12,9,7,6,9,4,5,8,11,2,1,6,5,9,5,9,3,10,5,6",
                    "4,5,9,4,9,12,7,3,9,6,1,7,8,10,4,2,5,8,3,6,5,12,12,8,9,3,2,9,4,1,10,4,9,4,5,2,8,6,9,11,9,2",
                    "4,9,2,9,5,9,7,3,4,3,12,6,7,9,8,7,8,6,7,6,2,4,3,6,11,5,6,8,4,9,6,8,3,5,4,6,4,8,12,12,4,2",
                ],
                // A wild is never in view with a coin or a scatter, which it would cover as it expands.
                FreeStrips =
                [
                    "4,5,6,8,7,2,5,6,4,12,3,6,9,7,6,1,7,3,7,1,7,11,4,3,6,5,9,8,2,7,4,9,8,2,12,12,1,3",
                    "9,1,9,12,1,6,7,5,8,10,3,9,2,3,4,10,9,5,7,6,8,12,12,9,6,4,6,9,10,8,9,8,6,5,9,11,9,6",
                    "4,7,3,10,2,9,4,3,8,11,3,9,2,8,6,10,2,9,3,8,4,12,5,9,2,5,7,12,12,5,4,9,7,5,8,10,6,8",
                    "6,8,9,12,6,2,4,7,9,10,2,7,2,5,4,11,9,4,2,1,5,12,12,8,7,2,8,9,10,6,9,4,9,4,8,10,2,1",
                    "7,3,8,6,8,6,9,5,3,11,8,3,8,9,2,9,1,4,2,5,8,12,12,9,7,5,8,6,3,8,6,8,7,5,9,12,2,3",
                ],
            },
            new ReelSetSheet { Name = "link", Columns = Columns, Rows = Rows, SingleCells = true, Strips = ["12,5,2,7,12,3,8,6,12,4,9,1"] },
        ],
        Symbols =
        [
            new(1, "Ghost") { Pays = [0, 0, 60, 200, 750] },
            new(2, "Kraken") { Pays = [0, 0, 40, 120, 400] },
            new(3, "Sabres") { Pays = [0, 0, 30, 90, 250] },
            new(4, "Anchor") { Pays = [0, 0, 20, 70, 200] },
            new(5, "Ace") { Pays = [0, 0, 15, 40, 120] },
            new(6, "King") { Pays = [0, 0, 12, 35, 100] },
            new(7, "Queen") { Pays = [0, 0, 10, 30, 80] },
            new(8, "Jack") { Pays = [0, 0, 8, 20, 70] },
            new(9, "Ten") { Pays = [0, 0, 8, 20, 70] },
            new(Wild, "Skull", SymbolKinds.Wild),
            new(Scatter, "Storm", SymbolKinds.Scatter),
            new(Coin, "Doubloon", SymbolKinds.Link),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00122", "22100", "10001", "12221", "10121",
            "12101", "01010", "21212", "10101", "12121", "01110", "21112", "11011", "11211", "02020",
        ],
        Jackpots = jackpots,
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, FreeSpinCount] },
        Link = new LinkSheet
        {
            IsReplayed = true,
            Set = "link",
            Needed = CoinsInRow,
            FullJackpot = 0,
            LandingChance = 0.06,
            Values = [(1, 300), (2, 220), (3, 150), (5, 120), (7, 100), (10, 50)],
            Jackpots = [(1, 5), (2, 20), (3, 40)],
        },
        ExtrasLength = FirstChain.End,
        Features =
        [
            new("HOLD AND SPIN", "3 or more coins in one row slide together and form a chain. Every new coin resets the respins to 3. Only chained coins pay.", Coin)
            {
                // Written out as text: the 3 coins and the 15 don't follow CoinsInRow or Columns *
                // Rows when those change.
                Steps = [("3", "COINS IN A ROW"), ("3", "RESPINS"), ("15", "COINS WIN THE GRAND")],
            },
            new("THE CHAIN", "A coin that touches the chain joins it. Whenever the chain grows, your total bet is added to every coin in it.", Coin),
            new("EXPANDING WILD", "In free spins, a wild fills its whole reel to make a win.", Wild),
            FeatureSheet.OfJackpots(jackpots, "Coins that begin the chain can carry the Mini, Minor or Major. 15 coins win the Grand. They start here and grow with every spin.", Coin),
        ],
        Scenarios =
        [
            new(1, Scenario.Link) { Passes = link, Lasts = false },
            new(2, Scenario.FullLink) { Passes = link },
            new(3, SlidingLink) { Passes = link },
            new(4, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, "big win"), new(ScenarioMoment.FreeSpin, Scenario.FreeSpins), new(ScenarioMoment.LastFreeSpin, Scenario.Link)] },
            new(5, Scenario.JackpotNamed("Major")) { Passes = link },
            new(6, Scenario.JackpotNamed("Minor")) { Passes = link },
            new(7, Scenario.JackpotNamed("Mini")) { Passes = link },
            new(8, "big win"),
            new(9, Scenario.NoWin),
        ],
    };
}
