/*
 * Holds the rules and numbers of the machine that its outcomes and its display both read: symbols,
 * reels, lines, scenarios and the layout of the extras. The outcomes write the extras through the
 * slots defined here and the display reads them through the same slots, so a change of layout
 * reaches both. FindExtrasFault checks such an array before its numbers are used.
 */
namespace Pelmora.Contract;

/// <summary>Wins bring four ingredients. Cooked, they make one more free spin, or in free spins a wild that walks.</summary>
public static class Sheet1014
{
    /// <summary>
    /// Cells are counted along the rows, so cell % Reels gives the reel: cell 7 is on reel 2,
    /// counted from 0. MostWalkers limits the wilds and also sets the length of WalkerCells.
    /// </summary>
    public const int Reels = 5, Cells = 15, WalkingWild = 12, Scatter = 13, MostWalkers = 5;
    /// <summary>
    /// Outcomes1014 compares these names with the outcome that is wanted, and Scenarios offers them
    /// below.
    /// </summary>
    public const string Ingredient = "ingredient", Meal = "meal", MealWithFreeSpins = "meal with free spins";

    /// <summary>
    /// A place in this array is also the place on the shelf, in Collected and in the display's
    /// ingredientList, so the order must be the same in all of them.
    /// </summary>
    public static readonly int[] Ingredients = [6, 7, 8, 9];
    /// <summary>
    /// The slots lie end to end: bonus spins at 0, the shelf at 1 to 4, the number of wilds at 5
    /// and their cells at 6 to 10.
    /// </summary>
    public static readonly ExtraSlot BonusSpins = new(0), Collected = new(1, 4), WalkerCount = new(5), WalkerCells = new(6, MostWalkers);

    /// <summary>
    /// Three of a kind is the least that pays, as the first two numbers of each Pays are 0. A line
    /// gives the row on each reel, so 01210 goes down to row 2 and back. The state names in Passes
    /// must match the state methods of SlotMachine1014.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1014,
        Name = "Chef Bruno's Feast",
        UnlockLevel = 10,
        Sets =
        [
            new ReelSetSheet
            {
                // There is one strip for each reel. The first holds no wild in either set, and the
                // search for winning ingredients relies on that, since it reads the symbol on the
                // first reel. The free strips hold no bell, so free spins cannot start more of
                // them. Symbol 12 is on no strip, because walking wilds are laid over the drawn
                // cells.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "8,9,9,2,6,8,4,7,4,9,2,7,7,7,6,9,4,5,3,13,1,7,6,8,6,5,3,9,5,8,3,8,2,6,8,1,9,7,6",
                    "7,8,4,2,11,6,9,3,9,7,1,8,1,4,8,13,9,2,7,3,6,8,5,6,3,11,2,6,5,6,7,9,8,5,8,4,13,7,6,7,9,9",
                    "5,9,5,3,9,8,11,3,2,6,6,2,3,9,7,1,7,8,2,7,13,7,8,9,1,5,8,6,4,7,4,9,6,11,4,9,7,8,6,8,6",
                    "1,3,7,7,11,7,5,6,5,9,7,3,3,9,4,13,5,9,4,6,8,2,1,2,8,11,7,6,8,6,9,8,9,7,4,6,13,8,9,2,8,6",
                    "1,6,7,7,4,2,11,2,6,3,8,4,5,3,8,7,6,9,8,6,13,5,9,8,2,6,4,3,7,9,7,9,6,11,7,8,9,8,1,5,9",
                ],
                FreeStrips =
                [
                    "8,2,7,7,9,8,7,9,8,7,9,8,2,1,6,5,8,6,8,9,9,6,4,9,7,8,6,6,7,9,1,7,6,3,6,9,4,7,3,6,8,6,7,9,8",
                    "6,9,8,9,9,11,6,7,6,7,8,6,9,5,8,6,8,5,4,9,9,1,9,8,8,2,6,9,3,11,7,2,7,7,1,7,9,8,6,7,6,11,8,7,6,7,3,8",
                    "8,6,8,7,6,11,7,8,6,1,9,6,2,3,9,7,8,5,7,3,9,8,9,7,6,9,9,8,7,11,6,8,7,9,1,6,5,8,2,7,6,11,9,7,4,8,6,9",
                    "9,7,8,2,6,6,8,11,6,7,7,3,6,7,9,7,9,7,6,8,6,9,3,5,4,2,6,9,7,5,1,6,9,9,8,9,8,6,11,1,7,8,8,7,8,9,8",
                    "7,7,6,8,3,6,9,11,7,8,5,6,7,6,7,6,9,2,9,8,7,6,7,4,8,3,9,8,7,9,8,9,1,8,6,1,8,6,11,2,8,9,9,9,7,4,6",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Bruno") { Pays = [0, 0, 85, 255, 855] },
            new(2, "Cake") { Pays = [0, 0, 50, 170, 510] },
            new(3, "Pizza") { Pays = [0, 0, 45, 125, 340] },
            new(4, "Spaghetti") { Pays = [0, 0, 35, 105, 255] },
            new(5, "Pie") { Pays = [0, 0, 35, 85, 200] },
            new(6, "Tomato") { Pays = [0, 0, 14, 35, 105] },
            new(7, "Cheese") { Pays = [0, 0, 14, 35, 105] },
            new(8, "Broccoli") { Pays = [0, 0, 10, 25, 85] },
            new(9, "Eggplant") { Pays = [0, 0, 10, 25, 85] },
            new(11, "Pan", SymbolKinds.Wild),
            new(WalkingWild, "Stew", SymbolKinds.Wild),
            new(Scatter, "Bell", SymbolKinds.Scatter),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "20202", "22022", "10101", "10012", "21112",
            "00200", "02020", "12121", "01110", "01010", "11011", "00100", "22100", "22122", "12221",
        ],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 10], MoreCounts = [0] },
        ExtrasLength = WalkerCells.End,
        Features =
        [
            new("BRUNO COOKS", "Win with tomatoes, cheese, broccoli and eggplants to fill Bruno's shelf. With all four he cooks a meal that adds one spin to your next free spins. Each bet has its own shelf.", 6)
            {
                // These repeat the length of Ingredients and the one spin that a meal adds, and
                // must change along with them.
                Steps = [("4", "INGREDIENTS"), ("+1", "FREE SPIN")],
                Climbs = true,
            },
            new("FREE SPINS", "3 bells start 10 free spins, plus the extra ones from Bruno's kitchen.", Scatter),
            new("SOUP POTS", $"In free spins every meal brings a wild that walks to a new place with each spin. There can be up to {MostWalkers} of them.", WalkingWild),
        ],
        Scenarios =
        [
            new(1, Meal) { Passes = ["IncreaseBonusState"] },
            new(2, Scenario.FreeSpins)
            {
                Then = [new(ScenarioMoment.FreeSpin, Meal), new(ScenarioMoment.FreeSpin, Ingredient), new(ScenarioMoment.FreeSpin, Meal)],
                Passes = [.. Scenario.StatesOf(Scenario.FreeSpins), "WalkingWildState"],
            },
            new(3, Ingredient) { Passes = ["HitState"] },
            new(4, MealWithFreeSpins) { Passes = ["IncreaseBonusState", .. Scenario.StatesOf(Scenario.FreeSpins)] },
            new(5, "big win"),
            new(6, Scenario.NoWin),
        ],
    };

    /// <summary>
    /// Gives null when the extras can be used, otherwise a text that names what is wrong.
    /// </summary>
    public static string? FindExtrasFault(long[]? extras)
    {
        // The length is tested first, so that the count of bonus spins is read from an array that
        // reaches at least up to the wilds' cells.
        if (extras is null || extras.Length < WalkerCells.Index || BonusSpins.In(extras) < 0)
            return "no count of bonus spins";
        // The range is tested before the count is narrowed to an int. Cells outside the grid and
        // repeated ones drop out, so a count of 2 with cells 7 and 7 leaves 1 and is refused,
        // while a count of 0 passes.
        long count = WalkerCount.In(extras);
        bool arePlaced = count is >= 0 and <= Cells && extras.Skip(WalkerCells.Index).Take((int)count).Where(cell => cell is >= 0 and < Cells).Distinct().Count() == count;
        return arePlaced ? null : "a walking wild has no cell of its own";
    }
}
