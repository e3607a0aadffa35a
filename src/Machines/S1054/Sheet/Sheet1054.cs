/*
 * Describes the machine as data: its grid, symbol ids, reel strips, pays, jackpots, help texts and
 * scenarios, and the places of its numbers in the extras array. The outcome code draws from Sheet
 * and fills the extras through the ExtraSlot fields, so both ends of the contract have to use the
 * same ids and slots. Pack and Unpack carry a reel strip through those extras as bytes. Sheet is
 * put together from the constants and arrays declared above it.
 */
namespace Pelmora.Contract;

/// <summary>Clovers leave frames, which spin for wilds and coins on every tenth spin and on every free spin.</summary>
public static class Sheet1054
{
    /// <summary>
    /// Ids from 1 to LastOrdinary are the plain one-cell symbols. The link fills its empty cells
    /// from that range, so a special symbol must not get an id inside it.
    /// </summary>
    public const int Columns = 5, Rows = 4, Cells = Columns * Rows, LastOrdinary = 9;
    /// <summary>
    /// Coin and JackpotCoin are the first ids of two runs: 21 to 28 for the eight Worths, and 32 to
    /// 34 for Major, Minor and Mini. Pack gives an id one byte and Unpack skips zeros, so ids on
    /// the frame strip must lie between 1 and 255.
    /// </summary>
    public const int LongSymbol = 12, LongRest = 112, Coin = 21, JackpotCoin = 32, Clover = 41, GoldClover = 42, Wild = 43, Scatter = 51;
    /// <summary>
    /// The help texts below repeat several of these rules in words, such as the 10th spin, the 6
    /// coins and the 4 gold clovers, and have to be changed with them. The steps to the top
    /// multiple are worked out instead: X5 needs (5 - 1) * 4 = 16 clovers.
    /// </summary>
    public const int FrameSpin = 10, LinkCoins = 6, SuperEntry = 6, CloversOfStep = 4, TopMultiple = 5;
    /// <summary>
    /// PayFeature is called with these ids, which FeaturePays in the sheet must list.
    /// </summary>
    public const int CoinFeature = 1, JackpotFeature = 2;

    /// <summary>
    /// The names serve as the scenario a round wants and also as marks on a round, so the outcome
    /// code compares and sets the same strings.
    /// </summary>
    public const string Frames = "frame spin", Mystery = "mystery frames", Super = "super free spins", WaitingLink = "waiting link", GoldClovers = "gold clovers";

    /// <summary>
    /// Each slot names its first index and, where it holds several values, their number. Ranges
    /// must not overlap, and nothing here checks that.
    /// </summary>
    public static readonly ExtraSlot SpinCount = new(0), FrameCount = new(1), AddedCoins = new(2), LinkSum = new(3), BaseFrames = new(4), FreeFrames = new(5);
    /// <summary>
    /// Frames are sent as one number with a bit for each cell, so MysteryFrames, like BaseFrames
    /// and FreeFrames, needs a single slot.
    /// </summary>
    public static readonly ExtraSlot Entries = new(6), Multiple = new(7), MysteryFrames = new(8), Clovers = new(9), AverageBet = new(10);
    /// <summary>
    /// The three ranges run from 30 to 49, 50 to 69 and 70 to 89 without a gap, so a larger grid
    /// would make them overlap. Results are listed by frame and not by cell; the matching mask
    /// tells where they belong.
    /// </summary>
    public static readonly ExtraSlot BaseResults = new(30, Cells), FreeResults = new(50, Cells), HeldCells = new(70, Cells);
    /// <summary>
    /// BaseGrid takes 105 to 124 and ends right before CloverGoal.
    /// </summary>
    public static readonly ExtraSlot CurrentCount = new(102), CurrentBet = new(103), BetSum = new(104), BaseGrid = new(105, Cells), CloverGoal = new(125);
    /// <summary>
    /// FrameStrip has room for 17 * 8 = 136 ids; the 19 of the frames' strip fill three values.
    /// ExtrasLength is taken from its end, so a slot placed behind it would lie outside the array.
    /// </summary>
    public static readonly ExtraSlot CoinValues = new(126, 8), LinkIsDue = new(134), FrameStrip = new(136, 17);

    /// <summary>In hundredths of the total bet.</summary>
    public static readonly int[] Worths = [50, 100, 150, 200, 300, 500, 1000, 2000];

    static readonly string[] linkStates = Scenario.StatesOf(Scenario.Link), freeStates = Scenario.StatesOf(Scenario.FreeSpins);
    /// <summary>
    /// The position is the jackpot's grade, from 0 for Grand to 3 for Mini. Coins are made for
    /// grades 1 to 3 only, as the Grand is won by filling the link. Reordering the list would shift
    /// coin ids, tones and scenario numbers.
    /// </summary>
    static readonly JackpotSheet[] jackpots = [new("Grand", 1000) { Growth = 0.001 }, new("Major", 100), new("Minor", 25), new("Mini", 10)];

    /// <summary>
    /// Used as they are in free spins, and with 41 replaced by 42 for the super set. That
    /// replacement works on the text, so an id that contains 41 among other digits would be spoilt.
    /// Hearts are on the first, third and fifth strips only, once on each, so a free spin shows at
    /// most three.
    /// </summary>
    static readonly string[] freeStrips =
    [
        "1,5,2,41,3,7,4,12,12,12,1,6,2,8,3,51,4,5,1,9,2,6,3,7,4,1,5,2,8,3,6,41,1,7,2,5,3,9,4,6,1,2,8,3,5,4,7,1,6,2,4,3",
        "2,6,1,3,41,4,8,2,12,12,12,3,5,1,7,4,9,2,6,3,1,5,4,7,2,8,1,3,6,4,5,41,9,1,7,3,4,6,2,5,1,8,3,7,4,2,5,1,6,3,2,4",
        "3,7,4,1,41,2,5,3,12,12,12,4,6,1,8,2,51,3,9,4,5,1,7,2,6,3,4,8,1,5,2,41,7,3,6,4,9,1,2,5,3,8,4,6,1,7,2,3,5,4,1,2",
        "4,8,3,2,41,1,6,4,12,12,12,2,7,3,5,1,9,4,6,2,3,8,1,5,4,7,2,6,1,3,41,5,4,9,2,7,1,6,3,4,8,2,5,1,7,3,6,4,2,1,5,3",
        "1,9,2,4,41,3,5,1,12,12,12,3,6,2,7,4,51,1,8,3,5,2,6,4,1,7,3,9,2,5,41,4,6,1,8,2,3,7,4,5,1,6,2,8,3,4,7,1,5,2,3,4",
    ];

    /// <summary>
    /// Static fields are set in the order they are written, so the arrays and slots used here must
    /// stay above this one, or they would still be null.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1054,
        Name = "Clover Hearts",
        UnlockLevel = 37,
        Sets =
        [
            new ReelSetSheet
            {
                // The long symbol is 3 cells high and therefore stands on a strip as three 12s in
                // a row. Hearts keep to the first, third and fifth strips here too, so three of
                // them need all three reels.
                Columns = Columns,
                Rows = Rows,
                Strips =
                [
                    "1,5,2,41,3,7,4,12,12,12,1,6,2,8,3,51,4,5,1,9,2,6,3,7,4,1,5,2,8,3,6,41,1,7,2,5,3,9,4,51,1,2,8,3,5,4,7",
                    "2,6,1,3,41,4,8,2,12,12,12,3,5,1,7,4,9,2,6,3,1,5,4,7,2,8,1,3,6,4,5,2,9,1,7,3,4,6,2,5,1,8,3,7,4",
                    "3,7,4,1,41,2,5,3,12,12,12,4,6,1,8,2,51,3,9,4,5,1,7,2,6,3,4,8,1,5,2,51,7,3,6,4,9,1,2,5,3,8,4,6,1",
                    "4,8,3,2,41,1,6,4,12,12,12,2,7,3,5,1,9,4,6,2,3,8,1,5,4,7,2,6,1,3,41,5,4,9,2,7,1,6,3,4,8,2,5,1,7",
                    "1,9,2,4,41,3,5,1,12,12,12,3,6,2,7,4,51,1,8,3,5,2,6,4,1,51,3,9,2,5,41,4,6,1,8,2,3,7,51,5,1,6,2,8,3",
                ],
                FreeStrips = freeStrips,
            },
            new ReelSetSheet { Name = "super", Columns = Columns, Rows = Rows, Strips = [.. freeStrips.Select(strip => strip.Replace($"{Clover}", $"{GoldClover}"))] },
            new ReelSetSheet { Name = "frames", Columns = Columns, Rows = Rows, SingleCells = true, Strips = ["43,21,43,24,34,43,22,43,26,32,43,23,27,43,33,43,25,43,28"] },
            new ReelSetSheet
            {
                Name = "link",
                Columns = Columns,
                Rows = Rows,
                SingleCells = true,
                Strips = ["1,5,21,2,6,3,7,22,4,8,1,9,34,2,5,3,23,6,4,7,1,24,8,2,9,33,3,5,4,25,6,1,7,2,26,8,3,9,32,4,5,1,27,6,2,7,3,28,8,4,9"],
            },
        ],
        Symbols =
        [
            new(LongSymbol, "Lucky Lad") { Pays = [0, 0, 14, 40, 100], Height = 3 },
            new(9, "Pot of Gold") { Pays = [0, 0, 11, 28, 70] },
            new(8, "Rainbow") { Pays = [0, 0, 8, 22, 56] },
            new(7, "Horseshoe") { Pays = [0, 0, 7, 16, 42] },
            new(6, "Ladybug") { Pays = [0, 0, 6, 14, 36] },
            new(5, "Toadstool") { Pays = [0, 0, 4, 11, 28] },
            new(4, "Ace") { Pays = [0, 0, 3, 7, 16] },
            new(3, "King") { Pays = [0, 0, 3, 7, 16] },
            new(2, "Queen") { Pays = [0, 0, 3, 5, 14] },
            new(1, "Jack") { Pays = [0, 0, 3, 5, 14] },
            new(Wild, "Wild", SymbolKinds.Wild) { Pays = [0, 0, 14, 40, 100] },
            new(Scatter, "Scatter", SymbolKinds.Scatter),
            new(Clover, "Clover", SymbolKinds.Bonus),
            new(GoldClover, "Gold Clover", SymbolKinds.Bonus),
            .. Worths.Select((worth, i) => new SymbolSheet(Coin + i, $"Coin {worth}", SymbolKinds.Link) { Worth = worth, Text = "COIN" }),
            .. jackpots.Index().Skip(1).Select(jackpot =>
                new SymbolSheet(JackpotCoin + jackpot.Index - 1, $"{jackpot.Item.Name} Coin", SymbolKinds.Link) { Jackpot = jackpot.Index, Text = jackpot.Item.Name.ToUpperInvariant() }),
            new(LongRest, "Empty", SymbolKinds.Blank),
        ],
        Lines =
        [
            "11111", "22222", "00000", "33333", "01210", "32123", "12321", "21012", "00100", "33233", "11011", "22322", "11211", "22122", "01110", "32223", "10001", "23332", "12221", "21112",
            "01010", "32323", "10101", "23232", "12121", "21212", "00122", "33211", "11233", "22100", "01222", "32111", "12333", "21000", "00012", "33321", "11123", "22210", "01233", "32100",
        ],
        Credits = 20,
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 8], MoreCounts = [0, 0, 4] },
        Link = new LinkSheet { Set = "link", Needed = LinkCoins, FullJackpot = 0 },
        FeaturePays = [new(CoinFeature, Scenario.Link), new(JackpotFeature, "jackpots", IsInExtras: false)],
        Jackpots = jackpots,
        ExtrasLength = FrameStrip.End,
        LeavesStrips = true,
        Features =
        [
            new("LUCKY FRAMES", "A clover leaves a frame on its cell, and the great clover may throw in more. On every 10th spin all frames spin for wilds and coins, and then disappear. Every bet keeps its own frames.", Clover),
            new("HOLD AND SPIN", "6 or more coins in the frames start the Clover Link with 3 spins. Coins stay, and each new one brings the 3 spins back. If you win the link together with free spins, it comes after them.", Coin),
            new("FREE SPINS", "3 hearts win 8 free spins, and add 4 during them. Frames stay to the end and spin every time.", Scatter),
            new("SUPER FREE SPINS", "Every 6th time, free spins are super: 4 gold clovers raise the multiplier of all wins. They use the average bet of the six. If your bet is lower, they use the midpoint of the two.", GoldClover)
            {
                Steps = [.. Enumerable.Range(2, TopMultiple - 1).Select(multiple => ($"X{multiple}", $"{(multiple - 1) * CloversOfStep} CLOVERS"))],
                Climbs = true,
            },
            FeatureSheet.OfJackpots(jackpots, "Coins can carry the Mini, Minor or Major. A link that fills all 20 cells wins the Grand.", JackpotCoin),
        ],
        Scenarios =
        [
            new(1, Frames) { Passes = ["SpinEndState"] },
            new(2, Scenario.Link),
            new(3, Scenario.FreeSpins),
            new(4, WaitingLink) { Passes = [.. freeStates, .. linkStates], Lasts = true },
            new(5, Super)
            {
                Then = [new(ScenarioMoment.FreeSpin, GoldClovers), new(ScenarioMoment.FreeSpin, GoldClovers), new(ScenarioMoment.FreeSpin, Scenario.JackpotNamed("Mini"))],
                Passes = [.. freeStates, .. linkStates],
                Lasts = true,
            },
            new(6, "late link")
            {
                First = Scenario.FreeSpins,
                Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins), new(ScenarioMoment.LastFreeSpin, Scenario.Link)],
                Passes = [.. freeStates, .. linkStates, "ExtraspinState"],
            },
            new(7, Mystery) { Passes = ["SpinPreStopState"] },
            new(8, Scenario.FullLink),
            .. jackpots.Index().Skip(1).Select(jackpot => new ScenarioSheet(8 + jackpot.Index, Scenario.JackpotNamed(jackpot.Item.Name)) { Passes = linkStates }),
            new(12, "big win"),
            new(13, Scenario.NoWin),
        ],
    };

    /// <summary>
    /// The 8 has to match the number of Worths, the size of CoinValues and the coin weights of the
    /// outcome code. Ids 29 to 31, between the two runs, are not coins.
    /// </summary>
    public static bool IsCoin(long id) => id is >= Coin and < Coin + 8 or >= JackpotCoin and < JackpotCoin + 3;

    /// <summary>Eight ids to a value, the first in its lowest byte.</summary>
    public static IEnumerable<long> Pack(int[] strip) => strip.Chunk(sizeof(long)).Select(ids => ids.Select((id, i) => (long)id << 8 * i).Sum());

    /// <summary>
    /// Reverses Pack: 43 and 21 are packed as 43 + 21 * 256 = 5419, and the low byte gives 43
    /// again, the next one 21. Zero bytes are the unused end of the last value and are dropped; 19
    /// ids take three values and leave five such bytes.
    /// </summary>
    public static IEnumerable<int> Unpack(IEnumerable<long> values) =>
        values.SelectMany(value => Enumerable.Range(0, sizeof(long)).Select(i => (int)(value >> 8 * i & 0xff))).Where(id => id != 0);
}
