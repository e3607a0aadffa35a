/*
 * Holds the fixed data of the machine: strips, symbols, lines, free spins, the feature's
 * description and the scenarios. Outcomes1074 uses the same constants when it chooses a round's
 * multiplier. BottleNamed ties the two together: a scenario asks for a bottle by the text it
 * builds, and Outcomes1074 gets the multiplier back by building that text for the entries of
 * Bottles until one matches.
 */
namespace Pelmora.Contract;

/// <summary>Bottles multiply the wins of a spin: always in free spins, and by surprise in others.</summary>
public static class Sheet1074
{
    /// <summary>
    /// The strips hold this id as 13 and SlotMachine1074 as the text "13", so a change has to reach
    /// them too.
    /// </summary>
    public const int Scatter = 13;
    /// <summary>
    /// Names the chance that is rolled for a winning paid spin; a win in free spins gets its
    /// multiplier without the roll.
    /// </summary>
    public const string ShootOut = "shoot-out";

    /// <summary>
    /// Outcomes1074 takes 0 to mean that no bottle is wanted, so 0 can't be an entry.
    /// </summary>
    public static readonly int[] Bottles = [1, 2, 3, 5, 10];

    /// <summary>The symbols whose long lines are celebrated more.</summary>
    public static readonly int[] Best = [1, 2, 3];

    public static readonly MachineSheet Sheet = new()
    {
        Id = 1074,
        Name = "Bottle Express",
        UnlockLevel = 50,
        Sets =
        [
            new ReelSetSheet
            {
                // Either strip list has one strip per column, and a line has one digit per column,
                // from 0 to 2 for the three rows. The wild, 12, is on neither first strip.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "8,4,6,5,9,8,4,8,4,8,7,5,2,2,7,3,1,9,13,6,7,6,5,9,5,4,2,3,9,6,3,7,8,1,9,7,6",
                    "9,3,7,2,12,5,7,2,5,9,8,6,8,6,13,8,1,4,2,7,5,4,1,4,12,9,8,7,3,3,9,7,8,6,13,5,6,6,9,4",
                    "3,2,8,5,7,6,12,9,5,3,9,6,1,1,4,6,5,6,8,13,7,9,9,8,9,4,2,6,7,4,4,2,12,8,7,7,5,3,8",
                    "1,5,6,7,12,8,8,8,7,5,4,5,9,3,13,9,6,6,1,7,4,7,3,9,12,5,6,8,6,7,2,3,9,4,13,9,2,2,4,8",
                    "5,5,1,9,6,2,12,3,5,7,9,2,1,9,9,7,6,7,4,13,8,8,6,4,9,2,8,4,5,6,3,6,12,8,7,3,4,7,8",
                ],
                FreeStrips =
                [
                    "3,1,2,8,9,5,4,3,8,2,5,6,2,7,9,6,9,3,13,7,5,7,8,4,7,4,7,9,9,8,4,5,6,6,6,8,1",
                    "9,8,9,12,5,3,9,6,5,8,9,12,3,2,3,2,7,4,6,6,13,8,4,6,7,1,4,6,12,9,2,5,8,4,8,7,12,7,1,7,5",
                    "7,7,3,12,5,3,4,8,9,4,2,12,7,6,9,8,7,6,8,4,13,8,6,5,1,5,2,9,12,9,3,5,6,7,2,1,12,8,4,6,9",
                    "3,5,7,12,2,8,8,7,8,3,4,12,4,9,5,5,6,7,3,6,13,2,8,6,4,1,9,2,12,9,7,9,8,4,5,1,12,9,7,6,6",
                    "7,8,4,12,4,5,9,9,9,6,7,12,7,6,8,4,1,9,7,5,13,2,6,1,3,9,2,8,12,7,5,8,6,3,2,8,12,6,4,3,5",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Express") { Pays = [0, 0, 65, 195, 650] },
            new(2, "Bandit") { Pays = [0, 0, 40, 130, 390] },
            new(3, "Loot") { Pays = [0, 0, 30, 100, 260] },
            new(4, "Watch") { Pays = [0, 0, 25, 65, 195] },
            new(5, "Boot") { Pays = [0, 0, 20, 50, 155] },
            new(6, "Ace") { Pays = [0, 0, 13, 30, 100] },
            new(7, "King") { Pays = [0, 0, 13, 30, 100] },
            new(8, "Queen") { Pays = [0, 0, 6, 25, 65] },
            new(9, "Jack") { Pays = [0, 0, 6, 25, 65] },
            new(12, "Dynamite", SymbolKinds.Wild),
            new(Scatter, "Bottle", SymbolKinds.Scatter),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "12121", "21112", "20202", "22022", "21212",
            "00100", "02020", "22122", "12210", "11011", "10101", "22100", "10012", "00122", "11211",
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 10, 12, 15], MoreCounts = [0, 0, 4] },
        Features =
        [
            new("SHOOT-OUT", "The bottles on the train are shot until one is left. It multiplies all wins of the spin. This happens after every win in free spins, and by surprise after any other win.")
            {
                // Made from Bottles, so a new bottle gets its step by itself: 5 becomes X5.
                Steps = [.. Bottles.Select(bottle => ($"X{bottle}", "ALL WINS"))],
            },
        ],
        Scenarios =
        [
            new(1, BottleNamed(5)) { Passes = ["HitState"] },
            new(2, Scenario.FreeSpins)
            {
                Then = [new(ScenarioMoment.FreeSpin, BottleNamed(1)), new(ScenarioMoment.FreeSpin, Scenario.FreeSpins), new(ScenarioMoment.LastFreeSpin, BottleNamed(3))],
            },
            new(3, BottleNamed(10)) { Passes = ["HitState"] },
            new(4, "big win"),
            new(5, Scenario.NoWin),
        ],
    };

    /// <summary>
    /// For 5 this is "bottle x5". The whole text is compared, so no two bottles may share one.
    /// </summary>
    public static string BottleNamed(int multiplier) => $"bottle x{multiplier}";
}
