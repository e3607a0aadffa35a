/*
 * Describes the game as constant data: strips, pays, lines, free spins, feature texts and
 * scenarios. MayTease and StopType name slots in a spin's extra values; the machine reads them in
 * RegularPreSequence to choose whether a teaser runs and how the reels stop after it. The machine
 * also leans on the layout of the strips, so a change to them has to keep the stacks of wilds
 * whole.
 */
namespace Pelmora.Contract;

/// <summary>Stacks of sevens and wilds on five drums. In free spins a star spins its reel again, to a full stack of wilds.</summary>
public static class Sheet1040
{
    /// <summary>
    /// LastReelWild stands only on the fifth regular strip, in place of Wild, while the fifth free
    /// strip has the plain Wild. It is declared as a wild too, but without pays.
    /// </summary>
    public const int Reels = 5, BlueSeven = 4, RedSeven = 5, Wild = 6, Star = 7, LastReelWild = 66;
    public const string StarSpin = "star spin", ThreeStars = "three stars", Sevens = "sevens";

    /// <summary>Whether a teaser may announce the spin, and how the reels stop after one.</summary>
    public static readonly ExtraSlot MayTease = new(0), StopType = new(1);

    /// <summary>
    /// Pays and Counts are indexed by the number of symbols less one: three red sevens pay 20, at
    /// index 2, and three stars give 8 free spins. Each string in Lines has a row from 0 to 2 for
    /// each reel, so 01210 runs through rows 0, 1, 2, 1, 0. ExtrasLength ends at StopType, so a
    /// slot added behind it has to move that end.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1040,
        Name = "Midnight Panther",
        UnlockLevel = 24,
        Sets =
        [
            // Wilds come in stacks of exactly three, since three share one background.
            new ReelSetSheet
            {
                // Both lists hold one strip per reel. Each strip has a single run of three wilds,
                // and no three neighbours hold two stars, even across the join of end and start.
                Columns = Reels,
                Rows = 3,
                Strips =
                [
                    "3,3,3,4,4,4,1,1,1,2,2,4,4,4,4,6,6,6,4,4,4,5,1,1,5,5,5,5,2,2,2,7,1,1,3,3,3,1,1,1,2,2,1,1,2,2,2,3,3,5,5,5,3,3,3,1,1,1,2,2,2,7",
                    "5,5,5,5,1,1,6,6,6,3,3,3,1,1,1,2,2,2,1,1,1,5,5,5,3,3,3,1,1,1,4,4,4,4,7,2,2,2,3,3,1,1,4,4,4,2,2,2,5,3,3,3,2,2,4,4,4,1,1,2,2,7",
                    "1,1,1,4,4,4,5,5,5,5,3,3,3,6,6,6,3,3,2,2,2,4,4,4,1,1,5,1,1,7,2,2,1,1,1,2,2,2,1,1,3,3,3,2,2,2,3,3,3,4,4,4,4,5,5,5,1,1,1,2,2,7",
                    "2,2,2,1,1,3,3,3,6,6,6,1,1,1,4,4,4,1,1,1,4,4,4,4,2,2,2,5,5,5,2,2,2,7,3,3,3,5,4,4,4,3,3,5,5,5,5,1,1,2,2,3,3,3,1,1,1,2,2,1,1,7",
                    "2,2,2,3,3,1,1,5,5,5,4,4,4,4,2,2,1,1,1,2,2,2,1,1,1,2,2,2,4,4,4,7,5,3,3,3,66,66,66,1,1,1,3,3,3,5,5,5,5,4,4,4,2,2,1,1,3,3,3,1,1,7",
                ],
                FreeStrips =
                [
                    "2,2,1,1,1,2,2,1,1,1,3,3,7,1,1,1,4,4,4,4,3,3,3,1,1,2,2,2,3,3,3,7,5,5,5,5,1,1,2,2,2,1,1,6,6,6,7,5,5,5,3,3,3,4,4,4,5,2,2,2,4,4,4,7",
                    "5,5,5,5,1,1,1,3,3,3,6,6,6,7,1,1,1,2,2,4,4,4,4,2,2,7,3,3,3,5,1,1,2,2,2,5,5,5,7,3,3,3,1,1,1,2,2,2,3,3,7,1,1,4,4,4,1,1,4,4,4,2,2,2,7",
                    "3,3,6,6,6,4,4,4,4,5,5,5,5,7,2,2,2,1,1,1,4,4,4,2,2,7,5,3,3,3,1,1,2,2,2,5,5,5,7,2,2,2,1,1,1,2,2,3,3,3,7,1,1,1,4,4,4,1,1,3,3,3,1,1,7",
                    "4,4,4,2,2,1,1,5,5,5,7,1,1,1,4,4,4,4,1,1,4,4,4,7,6,6,6,1,1,1,3,3,3,5,5,5,5,3,3,3,7,2,2,2,5,2,2,2,1,1,1,7,2,2,2,1,1,3,3,2,2,3,3,3,7",
                    "1,1,2,2,2,3,3,7,5,4,4,4,1,1,1,3,3,3,7,2,2,2,1,1,5,5,5,5,4,4,4,4,7,6,6,6,3,3,3,2,2,7,3,3,3,4,4,4,1,1,5,5,5,7,1,1,1,2,2,1,1,1,2,2,2,7",
                ],
            },
        ],
        Symbols =
        [
            new(RedSeven, "Red Seven") { Pays = [0, 0, 20, 60, 180] },
            new(BlueSeven, "Blue Seven") { Pays = [0, 0, 15, 38, 110] },
            new(3, "Diamond") { Pays = [0, 0, 8, 18, 45] },
            new(2, "Moon") { Pays = [0, 0, 5, 12, 30] },
            new(1, "Bar") { Pays = [0, 0, 4, 8, 20] },
            new(Wild, "Panther", SymbolKinds.Wild) { Pays = [0, 0, 0, 0, 400] },
            new(LastReelWild, "Panther", SymbolKinds.Wild),
            new(Star, "Star", SymbolKinds.Scatter),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00122", "22100", "10121", "12101", "01110",
            "21112", "10001", "12221", "01010", "21212", "11011", "11211", "00100", "22122", "02020",
        ],
        Credits = 25,
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 8, 12, 20], MoreCounts = [0] },
        ExtrasLength = StopType.End,
        Features =
        [
            new("FREE SPINS", "Stars anywhere on the reels start free spins.", Star) { Steps = [("8", "3 STARS"), ("12", "4 STARS"), ("20", "5 STARS")] },
            new("STAR SPIN", "In free spins every reel that shows a star spins again and stops full of wilds. Then the lines pay.", Star)
            {
                Steps = [("1", "STAR"), ("3", "WILDS ON ITS REEL")],
                Climbs = true,
            },
        ],
        Unreachable = [new("PreScatterState", "It is a step of ScatterState, and no state of its own.")],
        Scenarios =
        [
            new(1, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, StarSpin), new(ScenarioMoment.FreeSpin, ThreeStars)] },
            new(2, Sevens) { Passes = ["HitState"] },
            new(3, "big win"),
            new(4, Scenario.NoWin),
        ],
    };
}
