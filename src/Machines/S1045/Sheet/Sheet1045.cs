/*
 * Holds the machine's rules and help texts as data, with no logic. Two reel sets stand side by
 * side: the three-by-three strips written here, and the one that MultiplierReel supplies together
 * with its symbols and scenarios. The gauge's stages and the places of the extra values sit beside
 * the sheet, and SlotMachine1045 reads the extras at the same indexes, so both must change
 * together.
 */
namespace Pelmora.Contract;

/// <summary>Sevens and bars with a reel of multipliers, a pot of free spins, and a gauge that leads to longer ones.</summary>
public static class Sheet1045
{
    /// <summary>
    /// Two unrelated eights: a symbol id, and the shortest count in SlotUI1045's FREESPIN_COUNT.
    /// </summary>
    public const int Siren = 8, PlainSpins = 8;

    /// <summary>
    /// Running totals of sirens: the differences 2, 4, 5 and 7 are the steps in the gauge's help
    /// text, and 18 is the number of sirens it names for the average bet.
    /// </summary>
    public static readonly int[] StageEnds = [2, 6, 11, 18];
    /// <summary>
    /// The highest index is 7, so ExtrasLength has to stay at 8 or more.
    /// </summary>
    public static readonly ExtraSlot Step = new(3), Stage = new(4), PotLevel = new(5), AverageBet = new(7);

    public static readonly MachineSheet Sheet = new()
    {
        Id = 1045,
        Name = "Siren Sevens",
        UnlockLevel = 28,
        Sets =
        [
            new ReelSetSheet
            {
                // Each column has one strip of symbol ids. A siren takes 1 of 24 stops on an
                // ordinary strip and 2 of 20 on a free one.
                Columns = 3,
                Rows = 3,
                Strips =
                [
                    "1,6,5,7,4,6,8,7,3,5,2,7,6,4,5,7,3,6,2,7,5,6,4,7",
                    "7,2,6,5,7,8,4,6,3,7,5,1,6,7,4,5,6,2,7,3,5,6,7,4",
                    "5,7,3,6,4,7,1,5,6,7,2,4,6,8,7,5,3,6,7,4,2,5,7,6",
                ],
                FreeStrips =
                [
                    "1,6,5,8,4,6,7,3,5,2,8,6,4,5,7,3,6,2,7,5",
                    "7,2,6,5,8,4,6,3,7,5,1,6,8,4,5,6,2,7,3,5",
                    "5,8,3,6,4,7,1,5,6,2,4,6,8,7,5,3,6,7,2,5",
                ],
            },
            MultiplierReel.Set,
        ],
        Symbols =
        [
            new(1, "Red Seven") { Pays = [0, 0, 60] },
            new(2, "Blue Seven") { Pays = [0, 0, 30] },
            new(3, "Police Car") { Pays = [0, 0, 15] },
            new(4, "Badge") { Pays = [0, 0, 10] },
            new(5, "Double Bar") { Pays = [0, 0, 6] },
            new(6, "Bar") { Pays = [0, 0, 4] },
            new(7, "Doughnut") { Pays = [0, 0, 3] },
            new(Siren, "Siren", SymbolKinds.Wild) { Pays = [0, 0, 100] },
            .. MultiplierReel.Symbols(2, 3, 4, 5, 8, 10, 25),
        ],
        Lines = ["111", "000", "222", "012", "210"],
        BenefitRanges = [MultiplierReel.UnlockBet],
        FreeSpins = new FreeSpinSheet { Counts = [] },
        ExtrasLength = 8,
        Introductions = [(Siren, "Substitutes for other symbols."), (16, "On the middle row it multiplies every win.")],
        Features =
        [
            new("MULTIPLIER REEL", "The fourth reel stops last. The multiplier on its middle row multiplies every win of the spin, and sends coins to the pot.", 16),
            new("FREE SPINS", "Any multiplier can burst the pot and start free spins. In free spins the fourth reel always stops on a multiplier.", MultiplierReel.Lowest)
            {
                Steps = [("8", "FREE SPINS"), ("12", "MEGA: NO X2"), ("20", "EPIC: NO X2, X3")],
            },
            new("SIREN GAUGE", "At bets of 6,000 or more, every burst lights a siren. The last one of a stage brings mega or epic spins at your bet, or at the average bet of the last 18 sirens if that is lower.", Siren)
            {
                Steps = [("2", "MEGA"), ("4", "MEGA"), ("5", "MEGA"), ("7", "EPIC")],
                Climbs = true,
            },
        ],
        Scenarios = MultiplierReel.Scenarios,
    };
}
