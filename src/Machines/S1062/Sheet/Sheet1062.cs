/*
 * Holds the fixed data of machine 1062: symbol ids, pays, strips, lines, jackpots, scenarios and
 * the layout of its extra slots. Sheet gathers them into one MachineSheet, whose feature texts are
 * built from the same constants and pay tables. Ids are grouped in ranges, so IsCandy, IsGame and
 * IsFree classify an id by its bounds, and the ranges have to agree with the lengths of the pay
 * arrays. Static fields are initialized in textual order, so jackpots, the pay arrays and the
 * lists of state names must stay above the fields that read them.
 */
namespace Pelmora.Contract;

/// <summary>Candies pop into coins, jackpots, free games and four small games. Wilds fill a pot, which bursts into a spin full of candies.</summary>
public static class Sheet1062
{
    /// <summary>
    /// Cells are numbered row by row, so cell 7 of the main grid is row 1, column 2. Centre is the
    /// middle cell of a board with three rows of three. CandyGrid and SmallGame size their arrays
    /// by Cells and BoardCells.
    /// </summary>
    public const int Columns = 5, Rows = 3, Cells = Columns * Rows, BoardCells = 9, Centre = 4;
    /// <summary>
    /// Candies take the ids 21 to 40 without a gap: jackpots 21 to 25, free games 26 to 28, small
    /// games 29 to 32 and direct pays 33 to 40. The eight DirectPays fill the last range exactly; a
    /// ninth would run into LeftWild.
    /// </summary>
    public const int Wild = 12, Scatter = 13, FirstJackpot = 21, FirstFree = 26, SpinMatch = 29, CollectWin = 30, UpgradeWin = 31, MajorWin = 32, FirstDirect = 33, LastCandy = 40;
    /// <summary>
    /// Halves come in pairs from 41 as LeftWild + 2 * candy + side, so candy 4 has 49 on the left
    /// and 50 on the right, and the ten MatchPays reach 60, just below Collector. Whole is added to
    /// a left half, as in 100 + 49 = 149. Drops take 62 to 68, upgrades 71 to 78 and high symbols
    /// 89 to 91, right below CentreWild.
    /// </summary>
    public const int LeftWild = 41, RightWild = 42, Collector = 61, FirstDrop = 62, FirstUpgrade = 71, FirstHigh = 89, CentreWild = 92, Whole = 100;
    /// <summary>
    /// Ids of the entries in FeaturePays, which must stay distinct so that a win can be told by its
    /// feature.
    /// </summary>
    public const int CandyFreePay = 1, SpinMatchPay = 2, MajorWinPay = 3, TotalPay = 4, CollectWinPay = 5, UpgradeWinPay = 6;
    /// <summary>
    /// The four spin counts are also written into the feature texts, so changing one changes what
    /// the player reads.
    /// </summary>
    public const int TopPotStep = 4, MatchSpins = 4, CollectSpins = 3, UpgradeSpins = 6, MajorSpins = 5;
    /// <summary>
    /// In total bets, like HighPays, for a line of three jewels that aren't alike.
    /// </summary>
    public const double MixedLine = 1.5;
    /// <summary>
    /// Names used more than once are constants, because a scenario finds its candies in Wishes by
    /// the exact text. Mystery and ScatterSpins have no entry there, so a lookup has to cope with a
    /// missing key.
    /// </summary>
    public const string Mystery = "mystery spin", ScatterSpins = "scatter spins", GameAndScatters = "game and scatters", LastSpinGame = "game on the last spin";
    public const string FullCollect = "full collect win", FullUpgrade = "full upgrade win";

    /// <summary>In total bets, by the order of their symbols.</summary>
    public static readonly double[] DirectPays = [0.2, 0.3, 0.5, 0.8, 1, 1.5, 2, 5], DropPays = [0.5, 1, 1.5, 2, 3, 5, 10],
        UpgradePays = [0.2, 0.3, 0.5, 0.8, 1, 1.5, 2, 3], MatchPays = [5, 3, 2, 1.5, 1, 0.8, 0.6, 0.5, 0.4, 0.3], HighPays = [20, 8, 4];

    /// <summary>
    /// There are as many counts as ids from FirstFree up to SpinMatch, and as slots in
    /// FreeCountList. A fourth count would need a new id and would shift the slots behind that
    /// list.
    /// </summary>
    public static readonly int[] FreeCounts = [6, 8, 12];

    /// <summary>The rows, columns and diagonals of a board.</summary>
    public static readonly int[][] BoardLines = [[0, 1, 2], [3, 4, 5], [6, 7, 8], [0, 3, 6], [1, 4, 7], [2, 5, 8], [0, 4, 8], [6, 4, 2]];

    /// <summary>
    /// Each slot is a start and, for lists, a length, laid end to end: BasePays takes 2 to 16, so
    /// BaseIds starts at 17. Lengthening one means moving all that follow it. DropPayList and
    /// UpgradePayList have the lengths of DropPays and UpgradePays, and WaitingFreeTotal must
    /// remain last because ExtrasLength is taken from its end.
    /// </summary>
    public static readonly ExtraSlot PotStep = new(0), IsMystery = new(1), BasePays = new(2, Cells), BaseIds = new(17, Cells), BoardPays = new(32, BoardCells),
        BoardIds = new(41, BoardCells), MatchSpinsLeft = new(50), NextMode = new(51), CurrentMode = new(52), FreeCountList = new(53, 3), BaseCandy = new(56),
        DropPayList = new(57, 7), UpgradePayList = new(64, 8), FreePays = new(72, Cells), FreeIds = new(87, Cells), FreeCandy = new(102),
        CandyFreeEnded = new(103), ScatterFreeEnded = new(104), WaitingFreeLeft = new(105), WaitingFreeTotal = new(106);

    /// <summary>
    /// The position is the grade, which is added to FirstJackpot for the candy's id: Major has
    /// grade 2 and id 23. Reordering the entries would change which candy brings which jackpot.
    /// </summary>
    static readonly JackpotSheet[] jackpots = [new("Grand", 1000), new("Mega", 200), new("Major", 50), new("Minor", 20), new("Mini", 10)];

    /// <summary>The candies that a scenario puts on the grid.</summary>
    public static readonly IReadOnlyDictionary<string, int[]> Wishes = new Dictionary<string, int[]>(
        jackpots.Select((jackpot, grade) => KeyValuePair.Create(Scenario.JackpotNamed(jackpot.Name), (int[])[FirstJackpot + grade, FirstDirect])))
    {
        // The jackpots' wishes come from the constructor, and these are set on top by the indexer,
        // which would replace an equal key without an error. In "chain", FirstFree - 1 is 25, the
        // Mini jackpot, and FirstDirect + 3 is 36, which pays 0.8 bets.
        ["spin match"] = [SpinMatch],
        ["collect win"] = [CollectWin],
        ["upgrade win"] = [UpgradeWin],
        ["major win"] = [MajorWin],
        ["candy spins"] = [FirstFree],
        ["chain"] = [MajorWin, SpinMatch, SpinMatch, FirstFree - 1, FirstDirect + 3],
        [FullCollect] = [CollectWin],
        [FullUpgrade] = [UpgradeWin],
        [GameAndScatters] = [MajorWin],
        [LastSpinGame] = [SpinMatch],
    };

    /// <summary>
    /// Names of the states that a scenario is to pass through. The initializers of one declaration
    /// run from left to right, so bothGames can already spread linkGame.
    /// </summary>
    static readonly string[] linkGame = ["StartMiniGameState", "LinkRespinEndState"], freeGame = ["StartMiniGameState", "FreespinEndState"], bothGames = [.. linkGame, "FreespinEndState"];

    /// <summary>
    /// The Blank symbols are computed from the id ranges: 62 + 7 - 21 = 48 ids from FirstJackpot
    /// give 21 to 68, then come 71 to 78, 89 to 92 and the odd ids from 141 to 159. A longer pay
    /// array widens its range by itself, and may then collide with the next one.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1062,
        Name = "Candy Pop Lane",
        UnlockLevel = 44,
        Sets =
        [
            new ReelSetSheet
            {
                // The left side is the property of the reel set, the right side the constant of
                // this class. Strips needs one string per column here.
                Columns = Columns,
                Rows = Rows,
                Strips =
                [
                    "7,10,11,5,10,9,8,7,13,4,8,7,9,8,7,2,1,3,13,2,11,29,3,2,8,5,11,6,1,5,4,9,10,5,6,11,9,10,6,11,4,7,3,8,6,33,9,10",
                    "5,11,13,9,5,2,6,3,30,11,8,11,5,35,10,3,7,11,9,1,4,6,7,12,10,8,7,8,9,4,7,9,7,4,6,8,3,11,10,9,1,5,10,2,10,6,12,2,8",
                    "12,2,5,11,6,9,8,6,10,6,9,7,34,8,3,6,13,9,3,7,8,10,9,7,11,3,4,10,12,1,8,11,4,2,5,13,10,11,7,11,7,5,4,8,5,2,26,10,1,9",
                    "11,6,5,8,12,7,9,31,9,8,9,4,7,8,5,11,10,5,10,3,6,2,4,36,2,4,7,3,6,10,8,11,2,6,1,11,10,9,7,11,12,10,13,9,1,5,8,3,7",
                    "8,6,8,11,4,12,3,1,11,6,11,5,7,2,7,13,10,2,9,10,9,10,6,9,7,5,2,6,7,32,10,8,3,7,5,3,1,25,8,11,8,4,10,11,4,9,5,9,12",
                ],
            },
            new ReelSetSheet
            {
                Name = "free",
                Columns = Columns,
                Rows = Rows,
                Strips =
                [
                    "11,10,7,2,1,7,2,33,8,6,9,3,11,6,13,4,1,8,10,5,11,7,34,36,4,5,8,29,3,10,4,9,10,2,11,6,7,9,33,5,9,10,33,8,9,8,7,6,11,5,3",
                    "2,9,12,10,3,5,2,11,13,12,34,1,7,2,8,4,5,10,6,9,10,11,30,12,6,12,11,9,11,8,6,10,3,10,9,4,33,5,12,4,11,7,6,8,7,8,3,7,5,36,7,9,34,1,8,35",
                    "3,34,7,3,5,9,10,5,4,7,6,2,12,3,11,6,9,36,34,7,6,10,6,1,8,1,26,4,12,4,7,11,10,9,10,11,13,11,8,5,9,2,12,10,33,37,8,5,7,12,8,12,8,11,9,2",
                    "11,7,5,7,6,11,5,34,7,2,4,1,9,10,3,7,3,10,2,13,8,12,11,12,11,9,1,36,8,4,9,38,10,8,9,6,8,4,7,12,11,3,31,9,12,33,5,10,6,8,6,10,2,12,36,5",
                    "12,11,7,11,10,8,5,9,4,6,1,5,3,11,33,8,25,7,12,36,8,11,10,3,35,7,10,6,12,2,6,9,13,12,5,10,2,9,12,7,3,8,7,32,9,4,11,6,2,8,4,5,9,1,34,10",
                ],
            },
            new ReelSetSheet
            {
                Name = "mystery",
                Columns = Columns,
                Rows = Rows,
                Strips =
                [
                    "5,38,4,36,33,3,39,12,2,37,29,34,6,35,1",
                    "3,1,36,34,5,39,2,35,37,6,33,4,30,12,38",
                    "12,4,2,38,39,36,37,5,1,34,33,6,35,3,26",
                    "36,4,37,38,31,34,5,33,6,39,1,12,2,35,3",
                    "5,4,35,12,32,3,38,34,1,39,36,37,6,33,2",
                ],
            },
            new ReelSetSheet
            {
                Name = "spin match",
                Columns = 6,
                Rows = 3,
                Strips = [.. Enumerable.Range(0, 6).Select(reel => string.Join(',', ((int[])[0, 4, 8, 1, 6, 9, 3, 7, 2, 8, 5, 9]).Select(candy => LeftWild + 2 * candy + reel % 2)))],
            },
            Board("collect win", "1,62,5,63,8,61,2,64,9,65,6,66,3,67,10,68"),
            Board("upgrade win", "1,62,71,5,63,72,8,64,73,2,65,74,9,66,75,6,67,76,3,68,77,10,78"),
            Board("major win", "1,89,5,90,8,91,2,90,9,91,6,92,3,10"),
        ],
        Symbols =
        [
            new(1, "Cake") { Pays = [0, 0, 60, 200, 600] },
            new(2, "Cupcake") { Pays = [0, 0, 50, 120, 400] },
            new(3, "Doughnut") { Pays = [0, 0, 30, 100, 250] },
            new(4, "Ice Cream") { Pays = [0, 0, 25, 60, 200] },
            new(5, "Chocolate") { Pays = [0, 0, 20, 50, 150] },
            new(6, "Cookie") { Pays = [0, 0, 15, 40, 120] },
            new(7, "Ace") { Pays = [0, 0, 10, 30, 80] },
            new(8, "King") { Pays = [0, 0, 10, 30, 80] },
            new(9, "Queen") { Pays = [0, 0, 7, 20, 60] },
            new(10, "Jack") { Pays = [0, 0, 7, 20, 60] },
            new(11, "Ten") { Pays = [0, 0, 7, 20, 60] },
            new(Wild, "Lollipop", SymbolKinds.Wild),
            new(Scatter, "Gingerbread House", SymbolKinds.Scatter),

            // No line passes through these, and the machine draws them itself.
            .. Enumerable.Range(FirstJackpot, FirstDrop + DropPays.Length - FirstJackpot).Concat(Enumerable.Range(FirstUpgrade, UpgradePays.Length))
                .Concat(Enumerable.Range(FirstHigh, HighPays.Length + 1)).Concat(MatchPays.Select((_, candy) => Whole + LeftWild + 2 * candy))
                .Select(id => new SymbolSheet(id, $"Candy {id}", SymbolKinds.Blank)),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "12221", "10001", "01110",
            "21112", "01010", "21212", "10101", "12121", "11011", "11211", "00122", "22100", "10121",
        ],
        Jackpots = jackpots,
        BenefitRanges = [0, 0, 0, 0, 4],
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 8, 10, 12], MoreCounts = [0, 0, 5] },
        Introductions = [(Wild, "Substitutes, and throws candies into the mystery pot."), (Scatter, "3 or more bring free spins.")],
        HitRate = (0.5, 0.75),
        ExtrasLength = WaitingFreeTotal.End,
        LeavesStrips = true,
        HoldsLinesBack = true,
        FeaturePays =
        [
            new(CandyFreePay, "candy spins", false), new(SpinMatchPay, "spin match", false), new(MajorWinPay, "major win", false), new(TotalPay, "total", false),
            new(CollectWinPay, "collect win"), new(UpgradeWinPay, "upgrade win"),
        ],
        Features =
        [
            new("CANDY POPS", "Every candy on the reels pops into coins, a jackpot, free spins or one of four mini games. All wins of a spin and its games are paid together at the end.")
            {
                // One step per entry of FreeCounts, so the page follows the table.
                Steps = [.. FreeCounts.Select(count => ($"{count}", "FREE SPINS"))],
            },
            new("MYSTERY SPIN", "Wilds throw candies into the pot. On any paid spin it can burst and fill the reels with candies.", Wild),
            FeatureSheet.OfJackpots(jackpots, "A candy can pop into any jackpot that your bet has unlocked."),
            new("SPIN MATCH", $"{MatchSpins} spins with half candies. Two matching halves side by side pay, and a star matches any half. The best pairs:")
            {
                Steps = [(MatchPays[0], "TWO STARS"), (MatchPays[1], "CAKE"), (MatchPays[2], "CUPCAKE"), (MatchPays[3], "DOUGHNUT")],
            },
            new("COLLECT WIN", $"Drops stay, and each new one brings the spins back to {CollectSpins}. A jar is worth all drops so far. A full board pays double.")
            {
                Steps = [(DropPays[0], "SMALLEST DROP"), (DropPays[^1], "LARGEST DROP"), ("X2", "FULL BOARD")],
            },
            new("UPGRADE WIN", $"{UpgradeSpins} spins in which drops stay. Every heart adds its value to all drops on the board. A full board pays double.")
            {
                Steps = [(UpgradePays[0], "SMALLEST HEART"), (UpgradePays[^1], "LARGEST HEART"), ("X2", "FULL BOARD")],
            },
            new("JEWEL WIN", $"{MajorSpins} spins in which jewels stay around a wild. Then every row, column and diagonal of three jewels pays.")
            {
                Steps = [(HighPays[0], "CROWNS"), (HighPays[1], "RUBIES"), (HighPays[2], "RINGS"), (MixedLine, "MIXED")],
            },
        ],
        Scenarios =
        [
            new(1, "spin match") { Passes = freeGame, Lasts = true },
            new(2, Scenario.Link) { First = "collect win", Passes = linkGame, Lasts = true },
            new(3, "upgrade win") { Passes = linkGame, Lasts = true },
            new(4, "major win") { Passes = linkGame, Lasts = true },
            new(5, "candy spins") { Then = [Next("candy spins"), Next("major win")], Passes = [.. bothGames, "ExtraspinState"], Lasts = true },
            new(6, Scenario.FreeSpins) { First = ScatterSpins, Then = [Next(ScatterSpins), Next("Mini jackpot"), Next(LastSpinGame)], Passes = [.. freeGame, "ExtraspinState"], Lasts = true },
            new(7, "chain") { Passes = bothGames, Lasts = true },
            new(8, FullCollect) { Passes = linkGame },
            new(9, FullUpgrade) { Passes = linkGame },
            new(10, GameAndScatters) { Passes = [.. bothGames, "ScatterState"], Lasts = true },
            new(11, "game ends candy spins") { First = "candy spins", Then = [Next(LastSpinGame)], Passes = freeGame, Lasts = true },
            new(12, Mystery) { Passes = ["HitState|StartMiniGameState"] },
            .. jackpots.Select((jackpot, grade) => new ScenarioSheet(13 + grade, Scenario.JackpotNamed(jackpot.Name)) { Passes = ["HitJackpotState"], LowestBet = 4 }),
            new(18, "big win"),
            new(19, Scenario.NoWin),
        ],
    };

    /// <summary>
    /// Jackpots, free games, small games and direct pays are all candies; wilds, scatters and what
    /// lands on the boards are not.
    /// </summary>
    public static bool IsCandy(long id) => id is >= FirstJackpot and <= LastCandy;

    /// <summary>
    /// Relies on the four small games having neighbouring ids, with SpinMatch lowest and MajorWin
    /// highest.
    /// </summary>
    public static bool IsGame(long id) => id is >= SpinMatch and <= MajorWin;

    /// <summary>
    /// The upper bound is exclusive: 28 is the last free games candy, and 29 is already SpinMatch.
    /// </summary>
    public static bool IsFree(long id) => id is >= FirstFree and < SpinMatch;

    /// <summary>Diagonal by diagonal from the top left, each from its lower end.</summary>
    public static IEnumerable<int> ListPopOrder() => Enumerable.Range(0, Cells).OrderBy(cell => cell % Columns + cell / Columns).ThenBy(cell => cell % Columns);

    /// <summary>
    /// A board has nine cells, as BoardCells says, and a single strip, since SingleCells makes it
    /// the source for each cell instead of for a column.
    /// </summary>
    static ReelSetSheet Board(string name, string strip) => new() { Name = name, Columns = 3, Rows = 3, SingleCells = true, Strips = [strip] };

    /// <summary>
    /// Asks for a wish on a respin, that is, after the spin that First has opened.
    /// </summary>
    static ScenarioStep Next(string wanted) => new(ScenarioMoment.Respin, wanted);
}
