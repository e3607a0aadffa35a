/*
 * Holds the rules that the outcomes and the machine's client code share: reels, pays, texts,
 * scenarios and the layout of the extras. ExpansionPay multiplies the symbol's pay by the bet,
 * divides by CreditCount in whole numbers, and only then multiplies by the 10 lines, so a fraction
 * is lost on each line. A symbol that the sheet doesn't list pays 0. FindExtrasFault demands a
 * chosen symbol from 1 to 9 as soon as there are free spins or any reel is flagged; otherwise the
 * slot may hold 0.
 */
namespace Pelmora.Contract;

/// <summary>In free spins one chosen symbol fills every reel that shows it, and pays on all lines wherever those reels stand.</summary>
public static class Sheet1075
{
    /// <summary>
    /// The symbols that can be chosen must keep the ids 1 to Choices without a gap, since the draw
    /// is a plain number from that range. Book and Wild lie above it and so are never drawn.
    /// </summary>
    public const int Reels = 5, Choices = 9, Pharaoh = 9, Book = 10, Wild = 11, ExpandPay = 1;
    /// <summary>
    /// Outcomes1075.FitFor picks its test of the grid by these names; a scenario that it doesn't
    /// know goes to the base class.
    /// </summary>
    public const string Expansion = "expansion", LoneExpansion = "expansion without lines", BigExpansion = "big expansion", CoveredBook = "covered book";

    /// <summary>
    /// Slot 0 holds the chosen symbol and slots 1 to 5 one flag for each reel. SlotMachineInfo1075
    /// has the same places written out as numbers, so both must change together.
    /// </summary>
    public static readonly ExtraSlot Chosen = new(0), Expands = new(1, Reels);

    /// <summary>
    /// Must stay below Expands: static fields are set in the order they are written, and
    /// ExtrasLength reads Expands.End. In each Pays list the first entry is for one reel, so three
    /// Aces pay 8 and two Pharaohs 3.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1075,
        Name = "The Sphinx's Book",
        UnlockLevel = 51,
        Sets =
        [
            new ReelSetSheet
            {
                // On every strip the books stand more than three places apart, also across its
                // end, so a reel of three rows shows one book at most.
                Columns = Reels,
                Rows = 3,
                Strips =
                [
                    "1,8,3,5,1,2,6,1,3,9,7,8,2,11,4,5,7,1,8,5,3,4,5,7,8,5,6,10,7,9,1,7,6,7,2,4,6,9,5,2,3,11,5,6,7,6,8,3,4,9,8,6,8,1,4,1,10",
                    "3,6,1,6,1,5,8,4,11,8,7,3,8,1,5,9,2,7,11,1,7,9,3,8,7,4,5,1,11,9,6,7,8,6,2,6,1,7,10,3,6,9,3,8,2,4,2,7,10,5,1,6,5,4,5,4,5,8,11",
                    "3,5,9,8,6,4,3,1,10,6,2,5,6,2,7,4,8,2,11,9,7,5,7,4,3,1,3,8,11,7,1,9,1,6,7,5,6,8,11,4,5,6,1,5,1,3,7,9,10,8,7,2,8,6,8,1,5,4,11",
                    "1,5,2,9,8,5,7,6,11,1,6,3,5,6,8,9,5,1,10,9,3,2,8,6,5,9,7,1,11,8,6,5,2,4,3,1,7,8,11,4,7,4,1,5,7,6,1,4,11,7,6,2,7,3,8,4,8,3,10",
                    "8,5,8,3,5,3,4,3,10,1,2,4,6,9,8,1,3,9,11,1,3,1,7,6,8,5,7,2,11,8,5,1,4,6,7,2,1,6,11,7,9,1,4,6,5,2,6,4,11,6,5,7,8,7,8,7,5,9,10",
                ],
            },
        ],
        Symbols =
        [
            new(Pharaoh, "Pharaoh") { Pays = [0, 3, 40, 150, 500] },
            new(2, "Falcon") { Pays = [0, 0, 30, 100, 300] },
            new(3, "Cat") { Pays = [0, 0, 20, 60, 200] },
            new(4, "Amphora") { Pays = [0, 0, 15, 50, 150] },
            new(5, "Ace") { Pays = [0, 0, 8, 25, 80] },
            new(6, "King") { Pays = [0, 0, 8, 25, 80] },
            new(7, "Queen") { Pays = [0, 0, 5, 15, 60] },
            new(8, "Jack") { Pays = [0, 0, 5, 15, 60] },
            new(1, "Ten") { Pays = [0, 0, 5, 15, 60] },
            new(Book, "Book", SymbolKinds.Scatter),
            new(Wild, "Eye", SymbolKinds.Wild),
        ],
        Lines = ["11111", "00000", "22222", "01210", "21012", "12221", "10001", "22100", "00122", "21110"],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 10] },
        ExtrasLength = Expands.End,
        FeaturePays = [new(ExpandPay, Expansion)],
        Features =
        [
            new("FREE SPINS", "3 or more books start 10 free spins, or add 10 more. First the book picks one symbol for all of them.", Book)
            {
                // These numbers are plain text. A change to the counts of free spins, the pays or
                // the lines has to be carried over by hand.
                Steps = [("3", "BOOKS"), ("10", "FREE SPINS"), ("1", "CHOSEN SYMBOL")],
                Climbs = true,
            },
            new("EXPANDING SYMBOL", "After the lines are paid, the chosen symbol fills its reels if they are enough for a win. It pays on all 10 lines, even on reels that aren't side by side.", Pharaoh)
            {
                Steps = [("3", "REELS ARE ENOUGH"), ("2", "FOR THE PHARAOH"), ("10", "LINES PAY")],
            },
        ],
        Scenarios =
        [
            new(1, Scenario.FreeSpins)
            {
                // Together they ask for exactly 3 filled reels with a line win, any filled reels
                // without one, and exactly 4. They need a chosen symbol, so only free spins can
                // meet them.
                Then = [new(ScenarioMoment.FreeSpin, Expansion), new(ScenarioMoment.FreeSpin, LoneExpansion), new(ScenarioMoment.FreeSpin, BigExpansion)],
            },
            new(2, CoveredBook)
            {
                First = Scenario.FreeSpins,
                Then = [new(ScenarioMoment.LastFreeSpin, CoveredBook)],
                Passes = ["ExtraspinState", "FreespinEndState"],
            },
            new(3, "big win"),
            new(4, Scenario.NoWin),
        ],
    };

    /// <summary>What a symbol pays on all lines together when it fills so many reels.</summary>
    public static long ExpansionPay(int symbol, int reels, long bet) => (Sheet.FindSymbol(symbol)?.PayFor(reels) ?? 0) * bet / Sheet.CreditCount * Sheet.Lines.Length;

    /// <summary>Why these can't be shown, or null.</summary>
    public static string? FindExtrasFault(long[]? extras, bool hasFreeSpins) =>
        (hasFreeSpins || Expands.AllIn(extras).Contains(1)) && Chosen.In(extras) is < 1 or > Choices ? $"{Chosen.In(extras)} can't be the chosen symbol" : null;
}
