/*
 * Holds the numbers the game is played by: strips, pays, free spins, features and scenarios.
 * Outcomes1021 counts and turns symbols by the constants and Turned, while Looks1021 passes the
 * ids and Sheet on to the cabinet. The machine has its own list of the turning order in
 * collectedChangeSymbols, which has to stay the same as Turned, or the reels would show other
 * buffalos than are paid.
 */
namespace Pelmora.Contract;

/// <summary>Golden buffalos are collected in free spins, and every four turn another animal into buffalos.</summary>
public static class Sheet1021
{
    /// <summary>
    /// Golden lies on the free strips only, so regular spins collect none. The herd is divided by
    /// PerPanel in whole numbers: 11 / 4 = 2 turns eagles and bears, and from 16 on all four kinds
    /// are turned.
    /// </summary>
    public const int Filler = 1, Buffalo = 11, Scatter = 13, Golden = 14, PerPanel = 4;
    public const string TwoGolden = "two golden buffalos", FourGolden = "four golden buffalos", WholeHerd = "whole herd";

    /// <summary>The animals in the order in which they are turned.</summary>
    public static readonly int[] Turned = [10, 9, 8, 7];
    /// <summary>
    /// It has to stand above Sheet, which reads Collected.End: static fields are filled in the
    /// order in which they are written.
    /// </summary>
    public static readonly ExtraSlot Collected = new(0);

    /// <summary>
    /// In the lists by number of symbols the first entry stands for one: three scatters take the
    /// third of Counts, 10 free spins.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1021,
        Name = "Golden Herd",
        UnlockLevel = 15,
        Credits = 100,
        Sets =
        [
            new ReelSetSheet
            {
                Columns = 5,
                Rows = 4,
                Strips =
                [
                    "4,8,8,9,7,7,2,6,13,8,1,8,3,6,1,6,2,1,3,5,7,9,4,9,1,11,11,5,3,5,2,10,4,6,4,4,3,4,10,2,3,6,1,11,2,3,5,2,1,5,10,7",
                    "9,7,6,6,13,5,5,8,4,1,3,4,9,11,11,3,3,10,7,9,2,8,3,13,1,2,4,7,6,1,5,1,11,2,3,7,10,5,4,1,2,12,2,3,2,8,6,4,10,8,12,4,6,5,1",
                    "6,1,6,2,13,5,7,6,3,3,10,7,10,9,8,11,11,3,5,1,2,3,9,4,9,2,4,11,5,2,5,8,8,4,6,1,4,12,7,6,2,4,4,5,8,1,3,7,12,1,3,1,2,10",
                    "3,4,8,2,13,1,7,4,9,5,1,3,4,11,11,2,6,2,5,6,8,2,1,13,2,3,9,3,4,7,4,10,11,2,1,6,7,4,5,5,3,12,7,8,5,10,9,8,10,1,12,6,1,6,3",
                    "2,6,1,7,10,5,7,2,13,9,4,2,8,7,1,3,2,8,5,9,1,6,5,4,4,11,11,3,6,4,8,3,1,3,6,8,4,5,3,1,6,10,2,11,2,7,3,5,9,4,1,10",
                ],
                FreeStrips =
                [
                    "3,6,6,3,14,4,2,6,10,3,7,8,9,13,5,8,5,4,1,5,9,7,9,11,11,10,8,5,4,8,1,2,10,14,1,3,2,6,2,4,7,1,11,10,2,7,1,9",
                    "1,9,14,7,3,3,8,4,13,9,1,4,10,8,5,11,11,10,2,5,1,5,14,2,7,5,6,2,11,4,8,9,1,7,12,6,3,6,7,2,10,14,8,4,2,10,9,12,3,1,6",
                    "7,2,14,2,6,1,10,7,13,8,9,5,1,2,3,11,11,10,2,9,3,1,14,8,10,7,5,4,11,7,6,6,4,4,12,8,3,4,5,9,5,14,1,6,3,9,10,12,8,2,1",
                    "9,10,14,8,6,10,5,10,13,2,4,1,5,2,3,11,11,7,1,7,6,7,14,2,4,8,9,7,11,5,1,3,9,10,12,6,3,8,2,9,8,14,3,6,5,2,1,12,1,4,4",
                    "9,2,10,9,14,8,10,10,7,2,4,4,4,13,6,3,1,6,9,7,6,9,5,11,11,7,5,3,10,3,1,1,2,14,5,8,1,2,8,4,6,7,11,3,5,1,8,2",
                ],
            },
        ],
        Symbols =
        [
            new(Buffalo, "Buffalo") { Pays = [0, 0, 55, 110, 200] },
            new(10, "Eagle") { Pays = [0, 0, 45, 90, 180] },
            new(9, "Bear") { Pays = [0, 0, 45, 90, 180] },
            new(8, "Wolf") { Pays = [0, 0, 40, 80, 155] },
            new(7, "Deer") { Pays = [0, 0, 40, 80, 155] },
            new(6, "Ace") { Pays = [0, 0, 25, 55, 115] },
            new(5, "King") { Pays = [0, 0, 25, 55, 115] },
            new(4, "Queen") { Pays = [0, 0, 13, 40, 90] },
            new(3, "Jack") { Pays = [0, 0, 13, 40, 90] },
            new(2, "Ten") { Pays = [0, 0, 13, 25, 65] },
            new(Filler, "Nine") { Pays = [0, 0, 13, 25, 65] },
            new(12, "Sunset", SymbolKinds.Wild),
            new(Scatter, "Gold Coin", SymbolKinds.Scatter),
            new(Golden, "Golden Buffalo", SymbolKinds.Bonus),
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 10, 15, 20], MoreCounts = [0, 0, 5] },
        Buys = [new(Scenario.FreeSpins, 46)],
        ExtrasLength = Collected.End,
        HitRate = (0.2, 0.55),
        Features =
        [
            new("GOLDEN HERD", "In free spins golden buffalos are collected, and pay as buffalos. Every 4 of them turn one more kind of animal into buffalos until the free spins end.", Golden)
            {
                // Written out by hand: the numbers are multiples of PerPanel and the names follow
                // Turned, so a change there has to be repeated here and in the feature's text.
                Steps = [("4", "EAGLES"), ("8", "BEARS"), ("12", "WOLVES"), ("16", "DEER")],
                Climbs = true,
            },
        ],
        Scenarios =
        [
            new(1, WholeHerd)
            {
                // The steps fill all four panels: the golden ones add up to 2, 6, then at least
                // 10, 14 and 18, past the 16 that the last kind needs. The third step asks for
                // three scatters instead. The cast gives the list a type on which Select can be
                // called.
                First = Scenario.FreeSpins,
                Passes = Scenario.StatesOf(Scenario.FreeSpins),
                Lasts = true,
                Then = [.. ((string[])[TwoGolden, FourGolden, Scenario.FreeSpins, FourGolden, FourGolden, FourGolden, TwoGolden]).Select(step => new ScenarioStep(ScenarioMoment.FreeSpin, step))],
            },
            new(2, Scenario.FreeSpins),
            new(3, "big win"),
            new(4, Scenario.NoWin),
        ],
    };
}
