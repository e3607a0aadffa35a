/*
 * Holds the rules of the machine as data: strips, symbols, pays, lines, free spins, help texts and
 * test scenarios. Outcomes1015 draws from it and Looks1015 builds the cabinet from it, so a change
 * here reaches both. Twins supplies the scenario name that both the sheet and the outcomes use.
 */
namespace Pelmora.Contract;

/// <summary>Two to five neighbouring reels can stop on the same symbols, and in free spins always do.</summary>
public static class Sheet1015
{
    /// <summary>
    /// These numbers also stand in the strips as plain text, so changing one here means changing
    /// the strips too.
    /// </summary>
    public const int Wild = 10, Scatter = 11;

    /// <summary>
    /// Lists by count start at one of a kind: in Pays of 30, 100 and 500 after two zeros, three
    /// masks pay 30 and five pay 500. Likewise the third entry of Counts gives 6 free spins for
    /// three gates. The first strip has no 10, so a wild gets onto the first reel only as part of a
    /// cloned reel.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1015,
        Name = "Shadow Twins",
        UnlockLevel = 11,
        Sets =
        [
            new ReelSetSheet
            {
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "7,6,8,3,1,8,4,5,8,2,9,5,6,7,3,7,9,6,4,8,1,7,6,5,9,4,8,6,3,6,4,8,2,9,3,6,3,8,4,5,8,11,8",
                    "6,7,5,9,5,9,4,3,10,7,9,2,3,8,9,3,6,4,5,7,2,5,4,1,6,7,8,3,5,7,6,3,1,6,9,5,7,2,9,1,10,8,9,8,11",
                    "5,1,8,4,10,4,8,9,7,3,4,2,9,6,7,6,3,7,6,10,3,6,9,7,6,8,9,4,8,1,9,5,7,6,7,8,7,9,3,9,5,9,8,1,11",
                    "11,8,5,1,10,9,4,5,3,6,7,9,6,2,7,4,8,7,4,9,2,8,9,6,4,6,1,10,7,4,5,9,3,6,5,2,9,3,7,8,6,9,8,3,5",
                    "9,11,4,9,4,7,9,10,6,1,4,5,8,3,9,6,9,3,2,1,8,7,9,10,4,6,7,5,3,7,8,5,8,2,6,11,5,2,9,6,4,7,1,8,6,3",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Mask") { Pays = [0, 0, 30, 100, 500] },
            new(2, "Castle") { Pays = [0, 0, 25, 75, 250] },
            new(3, "Swords") { Pays = [0, 0, 20, 50, 150] },
            new(4, "Fan") { Pays = [0, 0, 15, 40, 120] },
            new(5, "Blossom") { Pays = [0, 0, 10, 30, 80] },
            new(6, "Ace") { Pays = [0, 0, 8, 20, 60] },
            new(7, "King") { Pays = [0, 0, 8, 20, 60] },
            new(8, "Queen") { Pays = [0, 0, 5, 15, 40] },
            new(9, "Jack") { Pays = [0, 0, 5, 15, 40] },
            new(Wild, "Ninja", SymbolKinds.Wild),
            new(Scatter, "Gate", SymbolKinds.Scatter),
        ],
        Lines =
        [
            "00000", "11111", "22222", "11211", "21112", "00100", "12221", "21212", "12121", "10101",
            "01010", "01110", "11011", "22122", "10001", "21012", "01210", "00012", "21000", "01122",
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 6], MoreCounts = [0, 0, 3] },
        LeavesStrips = true,
        Features =
        [
            new("TWIN REELS", "On any spin, neighboring reels can light up as twins. They stop together, on the very same symbols.", Wild)
            {
                // One step for each possible number of twins, 2 to 5, the same range as the twin
                // scenarios, which get the ids 1 to 4.
                Steps = [("2", "TWINS"), ("3", "ALIKE"), ("4", "ALIKE"), ("5", "ALIKE")],
                Climbs = true,
            },
            new("FREE SPINS", "3 or more gates start 6 free spins, all of them with twin reels. 3 or more gates during free spins add 3 spins.", Scatter),
        ],
        Scenarios =
        [
            .. Enumerable.Range(2, 4).Select(reels => new ScenarioSheet(reels - 1, Twins(reels)) { Passes = ["SpinStopState"] }),
            new(5, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins), new(ScenarioMoment.LastFreeSpin, Twins(3))] },
            new(6, "big win"),
            new(7, Scenario.NoWin),
        ],
    };

    /// <summary>
    /// Used as a key and not just as text: the outcomes mark rounds with it and compare it with the
    /// wanted scenario. Build such names through this method, or they no longer match.
    /// </summary>
    public static string Twins(int reels) => $"{reels} reels alike";
}
