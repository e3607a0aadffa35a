/*
 * Describes the safari machine as one static table. Three reels of its own are joined by the set,
 * symbols and scenarios of MultiplierReel. The constants are shared with the looks and the
 * outcomes, so the ids and the plain number of spins are written once. The texts of the features
 * repeat some numbers in words and have to be kept in line by hand.
 */
namespace Pelmora.Contract;

/// <summary>Stacked animals with a reel of multipliers, a basket of free spins, and a jackpot on the middle row.</summary>
public static class Sheet1070
{
    public const int Elephant = 1, Sun = 7, Diamond = 8, PlainSpins = 10;

    /// <summary>
    /// SlotMachine1070 reads the state of the pot at index 3 as well, so the two have to change
    /// together.
    /// </summary>
    public static readonly ExtraSlot PotLevel = new(3);

    /// <summary>
    /// The Diamond has no Pays, as it wins only through the Grand. The free spins have no Counts,
    /// because their number comes from Outcomes1070. A line names a row for each of the three
    /// reels: "012" is a diagonal.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1070,
        Name = "Safari Stacks",
        UnlockLevel = 49,
        Sets =
        [
            new ReelSetSheet
            {
                // Free spins have strips of 22 stops instead of 24. The first two hold two Suns
                // instead of one, so a Sun there goes from 1 in 24 stops to 2 in 22. The third
                // only loses its last two stops. The Diamond stands once on every strip in both.
                Columns = 3,
                Rows = 3,
                Strips =
                [
                    "1,1,1,6,5,4,4,6,7,5,3,3,6,8,5,2,2,6,4,5,6,6,3,5",
                    "5,6,2,2,4,6,5,7,6,1,1,1,5,4,4,6,8,3,3,5,6,6,4,5",
                    "6,4,4,5,8,6,3,3,5,6,7,4,2,2,6,5,1,1,1,6,5,5,3,6",
                ],
                FreeStrips =
                [
                    "1,1,1,6,5,4,4,7,7,5,3,3,6,8,5,2,2,6,4,5,6,6",
                    "5,6,2,2,4,6,7,7,6,1,1,1,5,4,4,6,8,3,3,5,6,5",
                    "6,4,4,5,8,6,3,3,5,6,7,4,2,2,6,5,1,1,1,6,5,5",
                ],
            },
            MultiplierReel.Set,
        ],
        Symbols =
        [
            new(Elephant, "Elephant") { Pays = [0, 0, 25] },
            new(2, "Lion") { Pays = [0, 0, 20] },
            new(3, "Zebra") { Pays = [0, 0, 10] },
            new(4, "Giraffe") { Pays = [0, 0, 8] },
            new(5, "Drum") { Pays = [0, 0, 5] },
            new(6, "Compass") { Pays = [0, 0, 3] },
            new(Sun, "Sun", SymbolKinds.Wild) { Pays = [0, 0, 60] },
            new(Diamond, "Diamond", SymbolKinds.Jackpot),
            .. MultiplierReel.Symbols(2, 3, 4, 5, 7, 10, 20),
        ],
        Lines = ["111", "000", "222", "012", "210"],
        BenefitRanges = [MultiplierReel.UnlockBet],
        Jackpots = [new("Grand", 60, 3)],
        FreeSpins = new FreeSpinSheet { Counts = [] },
        ExtrasLength = 7,
        Introductions = [(Sun, "Substitutes for other symbols."), (Diamond, "Three on the middle row win the Grand.")],
        Features =
        [
            new("MULTIPLIER REEL", "The fourth reel stops last. The gold on its middle row multiplies every win of the spin, and is stacked in the basket.", 16),
            new("FREE SPINS", "Any multiplier can burst the basket. In free spins the fourth reel always stops on a multiplier. At bets of 6,000 or more they can become herd or stampede spins.", MultiplierReel.Lowest)
            {
                Steps = [("10", "FREE SPINS"), ("12", "HERD: NO X2"), ("20", "STAMPEDE: NO X2, X3")],
            },
            new("JACKPOTS", "Three diamonds on the middle row win the Grand. The fourth reel multiplies it, too.", Diamond),
        ],
        Scenarios = [.. MultiplierReel.Scenarios, new(9, Scenario.Jackpot)],
    };
}
