/*
 * Holds the data of machine 1007: strips, pays, lines, features, scenarios and the factors of the
 * bell reel. Sheet gathers it and builds the multiplier symbols and the feature's steps from
 * Factors. Static fields are set from top to bottom, so Stop, Factors and Extra must stay above
 * Sheet, which reads them.
 */
namespace Pelmora.Contract;

/// <summary>Three reels. A win with the wild bell wakes a further reel, which multiplies all that the spin has won.</summary>
public static class Sheet1007
{
    /// <summary>
    /// SlotMachine1007 repeats Blank as the text "8", so the two must change together.
    /// </summary>
    public const int Bell = 7, Blank = 8;
    public const string BellReel = "bell reel", TopFactor = "top multiplier";

    /// <summary>The symbol on which the bell reel stops; the blank when it doesn't spin.</summary>
    public static readonly ExtraSlot Stop = new(0);

    /// <summary>
    /// The weights total 100, so times 25 has a weight of 7 in 100. The highest factor must stay
    /// last, since the outcomes take the last entry for TopFactor.
    /// </summary>
    public static readonly (int Id, int Times, int Weight)[] Factors = [(9, 2, 20), (10, 3, 28), (11, 5, 28), (12, 10, 17), (13, 25, 7)];

    /// <summary>
    /// Needs the id of each factor at least once, so that the reel has a place to stop on it. How
    /// often an id is repeated here doesn't set the odds; Weight does.
    /// </summary>
    public static readonly ReelSetSheet Extra = new() { Name = "bell", Columns = 1, Rows = 1, Strips = ["9,12,10,13,9,11,10,11"] };

    public static readonly MachineSheet Sheet = new()
    {
        Id = 1007,
        Name = "Bell Boulevard",
        UnlockLevel = 6,
        Sets =
        [
            new ReelSetSheet
            {
                // The bell, 7, is once on the middle strip and on neither of the others.
                Columns = 3,
                Rows = 3,
                Strips =
                [
                    "5,6,4,5,6,4,6,3,6,5,6,3,2,6,3,5,2,1,4,6,2,6,4,5,4,5,1,5,6,2,6,3,4,1,3,6,5,6,5,4",
                    "3,7,5,6,4,6,5,6,2,6,5,6,4,6,3,6,4,5,6,5,3,2,4,5,6,5,3,4,6,2,4,1,3,5,6,4,3,6,5,1,2,6,5,6,4,1,2,5,6,4,5,3,6,5,2,6,4,5,6,4",
                    "4,6,5,6,2,4,5,6,2,6,5,4,6,3,5,2,1,3,5,3,1,6,4,6,5,6,4,6,5,6,4,5,6,3,4,1,6,3,2,5",
                ],
            },
            Extra,
        ],
        Symbols =
        [
            new(1, "Red Seven") { Pays = [0, 0, 125] },
            new(2, "Horseshoe") { Pays = [0, 0, 60] },
            new(3, "Double Bar") { Pays = [0, 0, 30] },
            new(4, "Watermelon") { Pays = [0, 0, 20] },
            new(5, "Grapes") { Pays = [0, 0, 10] },
            new(6, "Lemon") { Pays = [0, 0, 7] },
            new(Bell, "Bell", SymbolKinds.Wild),
            new(Blank, "Blank", SymbolKinds.Blank),
            .. Factors.Select(factor => new SymbolSheet(factor.Id, $"Times {factor.Times}", SymbolKinds.Multiplier) { Text = $"X{factor.Times}" }),
        ],
        Lines = ["111", "000", "222", "012", "210"],
        ExtrasLength = Stop.End,
        Introductions = [(Bell, "When it's part of a win, the bell reel spins."), (Factors[^1].Id, "The bell reel multiplies all wins.")],
        Features =
        [
            new("BELL REEL", "When the wild bell is part of a win, the reel in the tower spins and multiplies all wins of that spin.", Bell)
            {
                Steps = [.. Factors.Select(factor => ($"X{factor.Times}", "ALL WINS"))],
            },
        ],
        Scenarios =
        [
            new(1, BellReel) { Passes = ["ExReelSpinState"] },
            new(2, TopFactor) { Passes = ["ExReelSpinState", "HitBigwinState"] },
            new(3, "big win"),
            new(4, Scenario.NoWin),
        ],
    };
}
