/*
 * Supplies slot machine sheets for tests and turns them into machine objects. A private base of
 * symbols, reels and lines is copied with record expressions, and the copies override only what
 * they want to exercise, so a change to the base reaches the sheets that keep that part. Static
 * fields are initialised from top to bottom, so a sheet must stand below the one it copies. Tests
 * take a single sheet or one of the two lists, and Make picks the class that runs it.
 */
namespace Pelmora.Server.Tests;

using Pelmora.Contract;
using Pelmora.Server.Machines;

/// <summary>Small machines, each with features that a sheet can describe.</summary>
public static class TestMachines
{
    /// <summary>
    /// Strips name a symbol by its first number here, so renumbering one means rewriting the strips
    /// too.
    /// </summary>
    static readonly SymbolSheet[] symbols =
    [
        new(1, "A") { Pays = [0, 0, 6, 20, 60] },
        new(2, "B") { Pays = [0, 0, 4, 12, 40] },
        new(3, "C") { Pays = [0, 0, 3, 8, 25] },
        new(4, "D") { Pays = [0, 0, 2, 6, 20] },
        new(5, "Wild", SymbolKinds.Wild),
        new(6, "Scatter", SymbolKinds.Scatter),
        new(7, "Link", SymbolKinds.Link),
        new(8, "Jackpot", SymbolKinds.Jackpot),
    ];

    /// <summary>
    /// The main strips have 15 places, with 6, 7 and 8 on each of the five. The free strips have
    /// 11, leave out 8 and hold one 6 on the first three only, so no more than three scatters can
    /// show on them at once.
    /// </summary>
    static readonly ReelSetSheet reels = new()
    {
        Columns = 5,
        Rows = 3,
        Strips = ["1,2,3,4,6,3,4,2,7,4,3,8,4,2,7", "3,4,1,5,2,4,6,3,2,7,4,8,1,7,4", "2,3,4,6,1,4,5,3,7,2,4,8,3,4,7", "4,1,3,2,6,4,3,7,5,2,3,8,4,7,1", "3,2,4,6,1,2,3,7,4,1,2,8,4,3,7"],
        FreeStrips = ["1,2,3,4,6,3,4,2,4,7,3", "3,4,1,5,2,4,6,3,5,7,2", "2,3,4,6,1,4,5,3,4,7,1", "4,1,3,2,7,4,3,5,2,7,1", "3,2,4,7,1,2,3,4,1,7,2"],
    };

    static readonly MachineSheet plain = new() { Id = 1, Name = "Plain", Sets = [reels], Symbols = symbols, Lines = ["11111", "00000", "22222", "01210", "21-12"] };

    /// <summary>
    /// Emptying Lines drops the five inherited from the base; Credits is then stated on the sheet
    /// itself.
    /// </summary>
    public static readonly MachineSheet Choices = plain with
    {
        Id = 2,
        Name = "Ways with a choice of free spins",
        Lines = [],
        Credits = 40,
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 5, 8, 10], Choices = [new("many", 12), new("few", 4, 3)] },
        Scenarios = [new(1, "free spins"), new(2, "no win"), new(3, "big win")],
    };

    public static readonly MachineSheet Respins = plain with
    {
        Id = 3,
        Name = "Respins paid one by one",
        Respins = new RespinSheet { Chance = 0.05, Spins = 2 },
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 6, 8, 10], MoreCounts = [0, 0, 2, 3, 4], Multiplier = 2 },
        Scenarios = [new(1, "respins"), new(2, "free spins")],
    };

    public static readonly MachineSheet SumOfRespins = plain with
    {
        Id = 4,
        Name = "Respins paid together, and jackpots",
        Respins = new RespinSheet { Chance = 0.05, Spins = 3, PaidAtEnd = true },
        Jackpots = [new("Grand", 100, 5), new("Minor", 10, 4)],
        Scenarios = [new(1, "respins"), new(2, "jackpot")],
    };

    public static readonly MachineSheet Link = plain with
    {
        Id = 5,
        Name = "A link, also during free spins, and both for sale",
        Link = new LinkSheet { Needed = 5 },
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 5, 8, 10] },
        Buys = [new("link", 40), new("free spins", 30, LowestBet: 2)],
        Scenarios = [new(1, "link"), new(2, "free spins")],
    };

    /// <summary>
    /// The new LinkSheet replaces the inherited one whole, so Needed has to be repeated. Free spins
    /// and Buys still come from Link, which scenario 4 relies on: it starts with free spins and
    /// adds a link on the last one.
    /// </summary>
    public static readonly MachineSheet JackpotLink = Link with
    {
        Id = 6,
        Name = "A link with jackpots on its coins and for filling it",
        Jackpots = [new("Grand", 100), new("Mini", 5)],
        Link = new LinkSheet { Needed = 5, Jackpots = [(1, 2)], FullJackpot = 0, FullMultiplier = 2 },
        Scenarios =
        [
            new(1, "link"), new(2, "full link"), new(3, "Mini jackpot"),
            new(4, "link on the last free spin") { First = "free spins", Then = [new(ScenarioMoment.LastFreeSpin, "link")] },
        ],
    };

    /// <summary>
    /// Here the link is copied, not built anew, so its jackpots and full multiplier stay equal to
    /// those of JackpotLink and only the replay differs. The scenarios keep their numbers and
    /// names.
    /// </summary>
    public static readonly MachineSheet ReplayedLink = JackpotLink with
    {
        Id = 7,
        Name = "The same, replayed",
        Link = JackpotLink.Link! with { IsReplayed = true },
        Scenarios = [.. JackpotLink.Scenarios.Select(scenario => scenario with { Lasts = false })],
    };

    /// <summary>
    /// Needs the Funfair class to run, so it is kept out of BySheetAlone.
    /// </summary>
    public static readonly MachineSheet Windows = plain with
    {
        Id = 8,
        Name = "Pots, picks, a gauge, sticky wilds and a second window",
        Sets = [reels, reels with { Name = "second", Role = ReelSetRole.Window }],
        ExtrasLength = Funfair.Held.End,
        FeaturePays = [new(Funfair.PickPay, "picks")],
        Scenarios = [new(1, Funfair.PotRule.Name), new(2, Funfair.FullGauge)],
    };

    /// <summary>
    /// Link and FreeSpins find their reel sets by name, so "link" and "free" must match the names
    /// in Sets. The link set gives one strip of 13 places for its 25 single cells.
    /// </summary>
    public static readonly MachineSheet OddSets = Link with
    {
        Id = 9,
        Name = "Lines both ways, a following reel, a higher link, and free spins on other lines",
        PaysBothWays = true,
        SecondLines = ["01010", "21212"],
        Sets =
        [
            reels,
            new() { Name = "extra", Columns = 1, Rows = 1, Strips = ["1,2"], Role = ReelSetRole.Following },
            new() { Name = "link", Columns = 5, Rows = 5, Strips = ["1,2,3,4,1,2,3,4,1,2,3,4,7"], SingleCells = true },
            reels with { Name = "free", HasSecondLines = true },
        ],
        Link = new LinkSheet { Needed = 5, Set = "link" },
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 5], Set = "free" },
    };

    /// <summary>
    /// Each main strip gets the new coin as a 16th place, so the first ends in 2,7,9. Its Jackpot =
    /// 0 is a position in Jackpots, the Grand. Free spins are removed, and Buys is emptied because
    /// the inherited one sells them.
    /// </summary>
    public static readonly MachineSheet JackpotCoins = Link with
    {
        Id = 10,
        Name = "A link with a coin that is a jackpot itself",
        Symbols = [.. symbols, new(9, "Grand Coin", SymbolKinds.Link) { Jackpot = 0 }],
        Sets = [reels with { Strips = [.. reels.Strips.Select(strip => strip + ",9")] }],
        Jackpots = [new("Grand", 100)],
        FreeSpins = null,
        Buys = [],
        Scenarios = [new(1, "Grand jackpot"), new(2, "full link")],
    };

    public static IEnumerable<MachineSheet> BySheetAlone => [Choices, Respins, SumOfRespins, Link, JackpotLink, ReplayedLink, OddSets, JackpotCoins];

    /// <summary>These, and every machine of the game.</summary>
    public static IEnumerable<MachineSheet> All => [.. BySheetAlone, Windows, .. MachineSheets.All];

    /// <summary>
    /// Compares the number, not the object, so a changed copy of Windows still becomes a Funfair.
    /// Number 8 must therefore stay unique among the sheets passed in.
    /// </summary>
    public static SheetMachine Make(MachineSheet sheet) => sheet.Id == Windows.Id ? new Funfair(sheet) : MachineCatalogue.Make(sheet);
}
