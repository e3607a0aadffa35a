/*
 * Describes a slot machine of nine single cells as data: symbols, reel strips, lines, link,
 * jackpots, help pages and named scenarios. Sheet gathers all this once, when the class is
 * initialised, from the constants and the two small factories CellsOf and InLink. The ExtraSlot
 * fields fix where a record keeps what goes beyond the symbols on the reels, such as the doors'
 * contents and the coins of each grid. Ids, grades and slots are tied together by arithmetic, so a
 * changed number has to be followed through the others.
 */
namespace Pelmora.Contract;

/// <summary>Nine single cells with mystery doors, and pumpkins that start a link on one grid or on four.</summary>
public static class Sheet1039
{
    /// <summary>
    /// Cells are numbered row by row, cell = column + row * Side, so cell 5 is column 2 of row 1.
    /// Around relies on it and gives eight values in a fixed order even at the edge: for cell 0
    /// they are -1, -1, -1, -1, 1, -1, 3, 4.
    /// </summary>
    public const int Side = 3, Cells = Side * Side, Grids = 4;

    /// <summary>The four best symbols win a jackpot when they fill the grid: this one the grand, each lower id the next grade.</summary>
    public const int GrandSymbol = 8, MiniSymbol = 5;

    /// <summary>
    /// Ids beyond the paying symbols 1 to 8. The pumpkins take 16 to 19 and 22 to 29, so a new id
    /// has to keep out of those ranges, too.
    /// </summary>
    public const int Mystery = 9, MysteryPumpkin = 10, SumPumpkin = 11, DoubleSpell = 12, Key = 13, TripleSpell = 14, MoreSpins = 15, Null = 10000;

    /// <summary>A jackpot pumpkin's id is the first plus its grade.</summary>
    public const int JackpotPumpkin = 16, LeastPumpkin = 22;

    /// <summary>
    /// A point is one line bet and there are five lines, so a pumpkin of 25 points brings 25 / 5 =
    /// 5 total bets. The help page divides 1d by PointsInBet, because 1 / 5 in whole numbers would
    /// show 0.
    /// </summary>
    public const int LinkMode = 1, BonanzaMode = 2, PointsInBet = 5;

    /// <summary>
    /// Bonanza names a reel set as well as a scenario, and InLink uses a scenario's name a second
    /// time for its link spins.
    /// </summary>
    public const string Bonanza = "bonanza", Powers = "pumpkin powers", AllGrids = "all grids", LastCell = "last cell", Rush = "mystery rush",
        MysteryLink = "mystery link", NinePumpkins = "nine pumpkins", PumpkinJackpots = "jackpot pumpkins", NearMatch = "near match", OneFullGrid = "one full grid";

    /// <summary>
    /// Symbol ids in strip order. Of the 60 stops five are plain doors (9), one is a pumpkin door
    /// (10) and two are pumpkins (22 and 23).
    /// </summary>
    const string MainStrip = "1,2,1,3,9,1,2,5,1,22,2,4,1,3,2,1,7,9,1,2,6,1,3,10,2,1,4,8,1,2,9,3,1,5,2,1,6,23,1,2,3,4,9,1,2,7,1,3,5,2,1,8,9,4,1,2,6,3,1,2";
    /// <summary>
    /// Holds no key (13), since a link on one grid has no other to open. The bonanza set appends
    /// ten stops with two keys among them.
    /// </summary>
    const string LinkStrip = "1,2,22,3,4,5,12,6,7,8,23,1,2,3,4,15,5,6,24,7,8,1,2,3,11,4,5,6,7,22,8,1,2,3,4,14,5,6,7,25,8,1,2,3,4,5,6,7,8,12,1,2,23,3,4,5,6,7,8,1,2,3,4,5,6,7,8,1,2,3";

    /// <summary>What each mystery cell turns into; 0 for the other cells.</summary>
    public static readonly ExtraSlot Reveals = new(0, Cells);

    /// <summary>
    /// The slots lie end to end: reveals 0 to 8, mode 9, open grids 10, totals 11 to 14, coins 15
    /// to 50. Cell 4 of grid 2 thus has its coins at 15 + 2 * 9 + 4 = 37.
    /// </summary>
    public static readonly ExtraSlot Mode = new(9), OpenGrids = new(10), GridTotals = new(11, Grids);

    /// <summary>Grid after grid, in coins. A full grid's are doubled in the last record only: until then the screen doubles them itself.</summary>
    public static readonly ExtraSlot Coins = new(15, Grids * Cells);

    /// <summary>
    /// The position is the grade, and other ids follow from it. Minor has grade 2, so its symbol is
    /// 8 - 2 = 6, its pumpkin 16 + 2 = 18 and its scenario 15 - 2 = 13.
    /// </summary>
    static readonly JackpotSheet[] jackpots = [new("Grand", 1000), new("Major", 150), new("Minor", 40), new("Mini", 15)];
    static readonly string[] link = Scenario.StatesOf(Scenario.Link);

    /// <summary>
    /// Has to stay below jackpots, link and the slots: static fields are initialised from top to
    /// bottom, and one further down would not be set yet. ExtrasLength is 10, which covers the
    /// reveals and the mode but none of the link's slots. The jackpot scenarios are reversed so
    /// that their ids rise from 12 to 15 like the rest of the list.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1039,
        Name = "Pumpkin Bonanza",
        UnlockLevel = 23,
        Sets = [CellsOf("main", MainStrip), CellsOf("link", LinkStrip), CellsOf(Bonanza, LinkStrip + ",4,13,5,6,7,8,13,1,2,3")],
        Symbols =
        [
            new(8, "Witch") { Pays = [0, 0, 150], Text = "GRAND" },
            new(7, "Vampire") { Pays = [0, 0, 75], Text = "MAJOR" },
            new(6, "Ghost") { Pays = [0, 0, 45], Text = "MINOR" },
            new(5, "Black Cat") { Pays = [0, 0, 30], Text = "MINI" },
            new(4, "Crystal Ball") { Pays = [0, 0, 16] },
            new(3, "Broom") { Pays = [0, 0, 12] },
            new(2, "Candle") { Pays = [0, 0, 8] },
            new(1, "Candy") { Pays = [0, 0, 5] },
            new(Mystery, "Mystery", SymbolKinds.Jackpot),
            new(MysteryPumpkin, "Mystery", SymbolKinds.Jackpot),

            // A pumpkin's worth counts in line bets.
            .. new[] { 5, 10, 15, 20, 25, 40, 60, 100 }.Select((points, i) =>
                new SymbolSheet(LeastPumpkin + i, "Pumpkin", SymbolKinds.Link) { Worth = points, Text = $"{points}" }),
            .. jackpots.Select((jackpot, grade) =>
                new SymbolSheet(JackpotPumpkin + grade, $"{jackpot.Name} Pumpkin", SymbolKinds.Link) { Jackpot = grade, Text = jackpot.Name.ToUpperInvariant() }),
            new(SumPumpkin, "Ghost Pumpkin", SymbolKinds.Link) { Text = "ALL" },
            new(DoubleSpell, "Spell", SymbolKinds.Multiplier) { Multiplier = 2, Text = "X2" },
            new(TripleSpell, "Great Spell", SymbolKinds.Multiplier) { Multiplier = 3, Text = "X3" },
            new(Key, "Unlock", SymbolKinds.Jackpot),
            new(MoreSpins, "+1 Spin", SymbolKinds.Jackpot),
            new(Null, "Empty", SymbolKinds.Blank),
        ],
        Lines = ["111", "000", "222", "012", "210"],
        Link = new LinkSheet { Set = "link", Needed = 3, Spins = 5, FullMultiplier = 2 },
        Jackpots = jackpots,
        ExtrasLength = OpenGrids.Index,
        LeavesStrips = true,
        Introductions = [(LeastPumpkin + 1, "3 or more start the Pumpkin Link."), (Mystery, "Its door opens when the reels have stopped.")],
        Features =
        [
            new("MYSTERY DOORS", "When the reels have stopped, the doors open. Some hide pumpkins; all others hide one and the same symbol.", Mystery),
            new("HOLD AND SPIN", "3 or more pumpkins start the Pumpkin Link with 5 spins. Pumpkins stay, and all of them pay at the end. A full grid doubles its points.", LeastPumpkin + 1)
            {
                Steps = [("3", "PUMPKINS START IT"), (1d / PointsInBet, "COINS PER POINT"), ("X2", "FULL GRID")],
            },
            new("PUMPKIN BONANZA", "Now and then the link has four grids. Each pumpkin beyond the third opens one more at the start, and so does each key on an open grid. Only open grids pay.", Key),
            new("GHOST PUMPKIN", "In the link it takes on the points of every other pumpkin on its grid. They keep theirs, too.", SumPumpkin),
            new("SPELLS", "In the link a spell multiplies the points of all pumpkins around it by 2 or 3.", DoubleSpell),
            new("MORE SPINS", "Each bat on an open grid of the link brings one more spin.", MoreSpins),
            FeatureSheet.OfJackpots(jackpots, "Nine witches, vampires, ghosts or cats win the jackpot written on them, instead of line wins. In the link each crowned pumpkin wins its jackpot, too.", GrandSymbol),
        ],
        Scenarios =
        [
            new(1, Scenario.Link),
            new(2, Bonanza) { Passes = link, Lasts = true },
            InLink(3, Powers, Scenario.Link) with { Lasts = true },
            InLink(4, AllGrids, Bonanza),
            InLink(5, LastCell, Scenario.Link),
            new(6, Scenario.FullLink),
            InLink(7, PumpkinJackpots, Scenario.Link),
            new(8, MysteryLink) { Passes = link },
            new(9, NinePumpkins) { Passes = link },
            new(10, Rush) { Passes = ["HitBigwinState"] },
            new(11, NearMatch) { Passes = ["HitState"] },
            .. jackpots.Select((jackpot, grade) => new ScenarioSheet(15 - grade, Scenario.JackpotNamed(jackpot.Name)) { Passes = ["RegularFullMatchState"] }).Reverse(),
            new(16, "big win"),
            new(17, Scenario.NoWin),
            InLink(18, OneFullGrid, Bonanza) with { Then = [new(ScenarioMoment.LinkSpin, AllGrids), new(ScenarioMoment.LinkSpin, OneFullGrid)] },
        ],
    };

    /// <summary>The eight cells around one, row by row; -1 for those outside of the grid.</summary>
    public static IEnumerable<int> Around(int cell) =>
        from row in Enumerable.Range(cell / Side - 1, 3)
        from column in Enumerable.Range(cell % Side - 1, 3)
        where (column, row) != (cell % Side, cell / Side)
        select column is >= 0 and < Side && row is >= 0 and < Side ? column + row * Side : -1;

    /// <summary>
    /// The whole grid gets a single strip, while SingleCells has each cell turn by itself.
    /// </summary>
    static ReelSetSheet CellsOf(string name, string strip) => new() { Name = name, Columns = Side, Rows = Side, SingleCells = true, Strips = [strip] };

    /// <summary>
    /// The scenario in first brings the link about, and name is then asked for in the link's spins.
    /// Scenario 18 replaces Then, because it needs two entries.
    /// </summary>
    static ScenarioSheet InLink(int id, string name, string first) => new(id, name) { First = first, Then = [new(ScenarioMoment.LinkSpin, name)], Passes = link };
}
