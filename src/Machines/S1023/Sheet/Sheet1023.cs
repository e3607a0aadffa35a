/*
 * Holds the fixed data of the machine: symbol ids, reel strips, pays, lines, jackpots, link odds
 * and the scenarios that can be asked for. Outcomes1023 draws results from it, and the Looks
 * classes build the cabinet from it. Several values are tied together by position or by number, so
 * a change in one list often needs a change in another. The constants are shared with the client's
 * link code, which uses them to translate cells and to end the link.
 */
namespace Pelmora.Contract;

/// <summary>Six coins start a link. In free spins the three middle reels are one big symbol, and a big coin starts a link of its own.</summary>
public static class Sheet1023
{
    /// <summary>
    /// CoinManager1023 and LinkFeature1023 repeat the coin's and the wild's numbers as the strings
    /// "10" and "11", and the strips below spell all three out. A new number has to be changed in
    /// all these places.
    /// </summary>
    public const int Coin = 10, Wild = 11, Scatter = 12;

    /// <summary>The cell that the big coin's record names.</summary>
    public const int BigCoinCell = 2;

    /// <summary>So many small coins end the link around the big one.</summary>
    public const int EnoughSmallCoins = 7;

    /// <summary>
    /// Names the scenario below and is also what Outcomes1023 passes to DrawFullGrid, so both have
    /// to use this constant.
    /// </summary>
    public const string FullGrid = "grand on the reels";

    /// <summary>The symbols that have a big form, and how often each comes.</summary>
    public static readonly (int Id, int Weight)[] BigSymbols = [(1, 8), (2, 11), (3, 13), (4, 15), (5, 19), (6, 20), (Coin, 7), (Wild, 4), (Scatter, 3)];

    /// <summary>
    /// The states that a scenario with a link passes through; the scenarios below share this array.
    /// </summary>
    static readonly string[] link = ["LinkFeatureStartState", "LinkFeatureEndState"];

    /// <summary>
    /// The position is the jackpot's kind. The link's Jackpots below therefore give Major (1) a
    /// weight of 2, Minor (2) 8 and Mini (3) 25, and leave out the grand, which a full grid wins.
    /// </summary>
    static readonly JackpotSheet[] jackpots = [new("Grand", 1000), new("Major", 100), new("Minor", 30), new("Mini", 10)];

    /// <summary>
    /// Has to stay below link and jackpots: static fields are initialized in the order of the text,
    /// and both would still be null here otherwise. The set named "link" must stay second, since
    /// Link1023 takes it as Sets[1]. In the link, the weights of the plain values add up to 965 and
    /// those of the jackpots to 35, which makes 1,000 together.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1023,
        Name = "Gorilla Grande",
        UnlockLevel = 16,
        Sets =
        [
            new ReelSetSheet
            {
                // Five columns need five strips, five digits in every line and five entries in
                // every Pays, while three rows limit the digits of a line to 0, 1 and 2.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "1,4,8,3,2,8,5,4,9,7,6,5,10,9,7,3,7,3,4,2,5,1,6,5,12,6,9,8,9,6,7,2,4,8,5,3,4,10,10,10,3,8,5,9",
                    "3,8,9,7,10,4,9,5,6,4,11,2,4,1,3,11,8,1,4,7,6,11,2,7,9,7,10,10,10,2,8,6,8,7,12,3,9,3,6,12,9,8,5,7",
                    "3,8,2,8,3,12,6,9,7,5,7,2,10,10,10,2,9,4,3,7,11,4,1,8,3,4,10,9,1,4,5,7,8,11,5,1,9,4,2,11,3,8,6,7",
                    "2,9,5,3,11,1,6,8,9,3,11,7,6,4,7,11,4,6,5,8,9,10,10,10,9,2,8,2,12,5,9,6,5,7,12,4,9,7,3,10,3,8,6,7",
                    "4,1,2,8,3,7,5,12,6,5,2,9,4,9,10,10,10,7,2,9,8,5,2,7,11,9,3,7,2,3,1,11,4,8,1,6,7,5,8,10,3,9,6,7",
                ],
            },
            new ReelSetSheet { Name = "link", Columns = 5, Rows = 3, SingleCells = true, Strips = ["10,5,2,6,10,3,11,5,10,4,6,1"] },
        ],
        Symbols =
        [
            new(1, "Tiger") { Pays = [0, 0, 25, 100, 400] },
            new(2, "Parrot") { Pays = [0, 0, 20, 60, 200] },
            new(3, "Frog") { Pays = [0, 0, 15, 40, 150] },
            new(4, "Banana") { Pays = [0, 0, 15, 30, 100] },
            new(5, "Ace") { Pays = [0, 0, 10, 20, 60] },
            new(6, "King") { Pays = [0, 0, 10, 20, 60] },
            new(7, "Queen") { Pays = [0, 0, 5, 15, 50] },
            new(8, "Jack") { Pays = [0, 0, 5, 15, 50] },
            new(9, "Ten") { Pays = [0, 0, 5, 15, 50] },
            new(Coin, "Jungle Coin", SymbolKinds.Link),
            new(Wild, "Gorilla", SymbolKinds.Wild) { Pays = [0, 0, 25, 100, 400] },
            new(Scatter, "Idol", SymbolKinds.Scatter),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "10001", "12221", "11011",
            "11211", "01010", "21212", "10101", "12121", "01110", "21112", "00200", "22022", "02020",
        ],
        Jackpots = jackpots,
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 6], MoreCounts = [0, 0, 3] },
        Link = new LinkSheet
        {
            IsReplayed = true,
            Set = "link",
            LandingChance = 0.055,
            Values = [(1, 600), (2, 220), (3, 70), (4, 30), (5, 20), (6, 8), (7, 5), (8, 5), (13, 3), (15, 2), (20, 1), (25, 1)],
            Jackpots = [(1, 2), (2, 8), (3, 25)],
        },
        LeavesStrips = true,
        Features =
        [
            new("HOLD AND SPIN", "6 or more coins stay for 3 respins, and every new coin brings all 3 back. Then every coin pays. A single spin that lands nothing but coins wins the Grand.", Coin),
            new("BIG SYMBOLS", "In free spins the three middle reels turn as one big symbol. A big coin starts 3 respins around it, and new coins bring all 3 back until 7 small ones have landed. A big scatter adds 3 spins.", Wild),
            FeatureSheet.OfJackpots(jackpots, "Coins can carry the Mini, Minor or Major. A spin that lands nothing but coins wins the Grand. They start here and grow with every spin.", Coin),
        ],
        Scenarios =
        [
            new(1, Scenario.Link) { Passes = link, Lasts = false },
            new(2, "big coin") { First = Scenario.FreeSpins, Then = [new(ScenarioMoment.FreeSpin, Scenario.Link)], Passes = link },
            new(3, FullGrid) { Passes = link },
            new(4, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins), new(ScenarioMoment.LastFreeSpin, FullGrid)] },
            new(5, Scenario.JackpotNamed("Major")) { Passes = link },
            new(6, Scenario.JackpotNamed("Minor")) { Passes = link },
            new(7, Scenario.JackpotNamed("Mini")) { Passes = link },
            new(8, Scenario.FullLink) { Passes = link },
            new(9, "big win"),
            new(10, Scenario.NoWin),
        ],
    };
}
