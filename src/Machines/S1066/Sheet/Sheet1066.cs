/*
 * Holds the rules of the machine as plain data: strips, symbols, lines, jackpots, free spins and
 * the scenarios that can be called up. The parts refer to each other by number, so a symbol id on
 * a strip must have its entry in Symbols.
 */
namespace Pelmora.Contract;

/// <summary>Volcanoes anywhere on the reels win jackpots. The free spins can be bought.</summary>
public static class Sheet1066
{
    /// <summary>
    /// Pays and Counts are read by how many symbols land, starting at one: three T-Rex pay 40 and
    /// five pay 1000, while three scatters give 10 free spins. Jackpots start at six symbols for
    /// the Mini. Looks1066 finds its icons by the symbol names, so renaming one here means changing
    /// it there.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1066,
        Name = "Rex Eruption",
        Sets =
        [
            new ReelSetSheet
            {
                // Columns must agree with the number of strips and with the digits of each line,
                // where a digit is a row from 0 to 2. Wild 10 is only on the three middle strips,
                // so no line can begin with it. Each strip has three jackpots in a row, enough to
                // fill a reel.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "11,12,5,1,2,6,4,5,8,2,4,6,5,8,6,1,2,8,3,5,8,4,6,8,7,12,12,12,9,4,2,4,8,2,6,8,6,4",
                    "5,6,12,9,6,2,1,9,8,4,10,4,11,5,2,4,5,1,8,2,5,8,3,2,8,7,9,2,8,2,4,3,8,6,2,11,12,12,12",
                    "6,10,12,4,5,8,9,5,12,12,12,9,4,8,2,7,5,8,11,4,8,2,4,5,2,3,8,9,5,9,6,1,5,8,11,2,6,5,8",
                    "11,4,2,3,5,7,8,2,8,2,7,12,4,9,2,7,10,8,6,2,8,2,8,5,1,6,5,3,12,12,12,3,6,8,5,2,5,2,3",
                    "9,6,5,3,2,9,8,3,2,9,2,7,8,7,8,1,9,6,12,12,12,4,11,2,5,7,12,1,4,8,2,5,9,5,4,1,6,5",
                ],
            },
        ],
        Symbols =
        [
            new(1, "T-Rex") { Pays = [0, 0, 40, 200, 1000] },
            new(2, "Mammoth") { Pays = [0, 0, 30, 120, 500] },
            new(3, "Sauropod") { Pays = [0, 0, 25, 80, 300] },
            new(4, "Dodo") { Pays = [0, 0, 20, 60, 200] },
            new(5, "Nest") { Pays = [0, 0, 15, 50, 150] },
            new(6, "Ace") { Pays = [0, 0, 10, 30, 100] },
            new(7, "King") { Pays = [0, 0, 10, 30, 100] },
            new(8, "Queen") { Pays = [0, 0, 5, 20, 75] },
            new(9, "Jack") { Pays = [0, 0, 5, 20, 75] },
            new(10, "Fire", SymbolKinds.Wild),
            new(11, "Meteor", SymbolKinds.Scatter),
            new(12, "Jackpot", SymbolKinds.Jackpot),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "10001", "12221", "11011",
            "11211", "01010", "21212", "10101", "12121", "01110", "21112", "00200", "22022", "02020",
            "20202", "00122", "22100", "10012", "12210",
        ],
        Jackpots = [new("Grand", 500, Symbols: 10), new("Major", 50, Symbols: 8), new("Minor", 10, Symbols: 7), new("Mini", 5, Symbols: 6)],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 10, 15, 25], Multiplier = 3 },
        Buys = [new("free spins", 48)],
        Scenarios =
        [
            new(1, "free spins"), new(2, "jackpot"), new(3, "big win"), new(4, "huge win"), new(5, "no win"),
            new(6, Scenario.JackpotNamed("Grand")) { Passes = Scenario.StatesOf(Scenario.Jackpot) },
            new(7, Scenario.JackpotNamed("Mini")) { Passes = Scenario.StatesOf(Scenario.Jackpot) },
        ],
    };
}
