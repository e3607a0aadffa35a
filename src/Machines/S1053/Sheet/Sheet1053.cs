/*
 * Defines the bingo machine as data: symbol ids, pays, strips, paylines, help texts, scenarios and
 * the layout of its extra values. Sheet gathers most of it into one MachineSheet, while the
 * constants, ExtraSlots and BingoLines are public for the game logic; State1053, for one, sizes
 * its jackpot prizes by WonJackpots. Cells are numbered row by row on both the 5 by 5 card and the
 * 3 by 3 mini games. Static fields are set from top to bottom, so a field must stand below those
 * it reads.
 */
namespace Pelmora.Contract;

/// <summary>Bingo Boom: bombs mark a bingo card, whose lines pay coins, jackpots, a wheel and four mini games.</summary>
public static class Sheet1053
{
    /// <summary>
    /// A cell's row is cell / Side and its column cell % Side, so Centre 12 is row 2, column 2,
    /// counted from 0. LineCount has to equal the number of Lines in the Sheet: the shifted
    /// patterns give 5 + 6 × 4 + 4 × 3 = 41, and nine more are written out, which makes 50.
    /// </summary>
    public const int Side = 5, CellCount = 25, Centre = 12, LineCount = 50, MiniCells = 9, MiniCentre = 4;
    /// <summary>
    /// The Symbols list of the Sheet defines 10, 11 and 12, but has no entries for 21, 27 or 31.
    /// </summary>
    public const int Scatter = 10, Wild = 11, MiniWild = 12, FirstJackpot = 21, Wheel = 27, FirstGame = 31;
    /// <summary>
    /// Each is the first id of a run. The low and high symbols share 41 to 50, with the high ones
    /// from 48; coins take 61 to 68 and bombs 71 to 78. An id minus its first id is the index of
    /// its pay: bomb 73 is BombPays[2], 75 line bets.
    /// </summary>
    public const int FirstLow = 41, FirstHigh = 48, FirstCoin = 61, FirstBomb = 71;
    /// <summary>
    /// Colours count from 1, but Games, TwinGames and GameTitles from 0, so a colour's title is
    /// GameTitles[colour - 1].
    /// </summary>
    public const int Red = 1, Purple = 2, Blue = 3, Green = 4;
    /// <summary>
    /// The ids of the FeaturePays in the Sheet.
    /// </summary>
    public const int DirectPay = 1, JackpotPay = 2, MiniGamePay = 3, BingoTotalPay = 4;
    /// <summary>
    /// ExtrasCount is one more than the last slot used: WheelMultiples takes 271 to 280. RedSpins
    /// also sizes two slots that lie end to end, so raising it makes them overlap. The help texts
    /// spell out the numbers of spins and have to be changed by hand.
    /// </summary>
    public const int RedSpins = 5, PurpleRespins = 3, GreenSpins = 5, SuperStep = 15, GaugeBet = 2, ExtrasCount = 281;

    /// <summary>
    /// These names label the entries of Scenarios in the Sheet.
    /// </summary>
    public const string Bingo = "bingo", WheelSpin = "wheel", WheelJackpot = "wheel jackpot", Drops = "random symbols", Chain = "chain of games";
    public const string FullPurple = "full purple game", Mega = "mega free spins", Super = "super free spins", BingoAndScatters = "bingo and free spins";
    public const string GameAndScatters = "game and free spins", CrossedGame = "game in two lines";

    public static readonly string[] Games = ["red game", "purple game", "blue game", "green game"];
    /// <summary>
    /// Reads Games, so it has to stay below it; the order of the colours is the same.
    /// </summary>
    public static readonly string[] TwinGames = [.. Games.Select(game => $"two {game}s")];
    public static readonly string[] GameTitles = ["ROCKET REELS", "COIN CATCHER", "STICKY STARS", "LUCKY STREAK"];
    /// <summary>
    /// Steps of the gauge at which mega comes, while SuperStep, 15, lies beyond the last of them.
    /// </summary>
    public static readonly int[] MegaSteps = [2, 6, 11];

    /// <summary>In line bets.</summary>
    public static readonly long[] BombPays = [25, 50, 75, 100, 150, 250, 500, 1000], CoinPays = [25, 40, 50, 75, 100, 150, 250, 500],
        WheelPays = [100, 400, 150, 600, 200, 750, 250, 500, 300, 1000];

    /// <summary>The cells of the card's lines: the columns, the rows, then the diagonals.</summary>
    public static readonly int[][] BingoLines =
    [
        .. Enumerable.Range(0, Side).Select(column => Run(column, Side)),
        .. Enumerable.Range(0, Side).Select(row => Run(row * Side, 1)),
        Run(0, Side + 1), Run(Side - 1, Side - 1),
    ];

    /// <summary>
    /// An ExtraSlot takes its first index and its length. Cell n of the card has its id at n and
    /// its multiple at 25 + n, so the middle uses 12 and 37. Slots must not overlap.
    /// </summary>
    public static readonly ExtraSlot CardIds = new(0, CellCount), CardMultiples = new(25, CellCount), Step = new(50), BingoWin = new(51);
    /// <summary>
    /// RedMultiples fills 60 to 64 and RedCoins 65 to 69, right up to WheelResults at 70.
    /// </summary>
    public static readonly ExtraSlot WildMultiple = new(53), GameWin = new(54), Game = new(55), RedMultiples = new(60, RedSpins), RedCoins = new(65, RedSpins);
    /// <summary>
    /// WheelResults has room for four, the number of bingo lines through the middle: one column,
    /// one row and two diagonals.
    /// </summary>
    public static readonly ExtraSlot WheelResults = new(70, 4), CardGames = new(120, CellCount), FinalEnd = new(145), NextGame = new(146), AverageBet = new(156);
    /// <summary>
    /// WonJackpots has one place for each grade, so its length has to match the jackpots array
    /// below.
    /// </summary>
    public static readonly ExtraSlot WonJackpots = new(158, 5), DropCount = new(167), DropCells = new(168, 3);
    public static readonly ExtraSlot RedRemain = new(171), RedAdded = new(172), RedTotal = new(173), RedPlayed = new(174);
    /// <summary>
    /// The purple and blue games keep one value for each of their nine cells.
    /// </summary>
    public static readonly ExtraSlot PurpleHeld = new(175, MiniCells), PurpleMultiples = new(184, MiniCells), BingoStart = new(195), BlueHeld = new(196, MiniCells);
    /// <summary>
    /// A second pair of ids and multiples for the whole card, at 215 to 239 and 240 to 264.
    /// </summary>
    public static readonly ExtraSlot GreenPlayed = new(211), GreenWin = new(212), RestoredIds = new(215, CellCount), RestoredMultiples = new(240, CellCount);
    /// <summary>
    /// RefreshCells and RefreshIds have three places each; WheelMultiples has ten, as many as
    /// WheelPays.
    /// </summary>
    public static readonly ExtraSlot RefreshCells = new(265, 3), RefreshIds = new(268, 3), WheelMultiples = new(271, 10);

    /// <summary>
    /// Used by the 24 cells around the middle. Of its 38 stops eight are bombs, one of each, and
    /// one is the scatter. It holds no wild: the middle cell's own strip is nothing but 11.
    /// </summary>
    const string MainStrip = "1,4,71,2,7,3,5,1,9,2,6,72,3,8,4,10,1,5,73,2,7,3,6,74,4,9,1,75,8,2,5,76,3,6,77,7,4,78";
    /// <summary>
    /// Fruit 41 and 42 stand on it twice, the other eight symbols once. The game wild isn't on it,
    /// so only the middle cell of the set named mini shows it.
    /// </summary>
    const string MiniStrip = "41,48,42,45,43,49,44,46,41,50,42,47";

    /// <summary>
    /// These are the state names of SlotMachine1053, so a state renamed there has to be renamed
    /// here as well.
    /// </summary>
    static readonly string[] bingoStates = ["BingoStartState", "BingoState", "BingoEndState"];
    static readonly string[] gameStates = [.. bingoStates, "MiniGameStartState", "MiniGameEndState"];
    static readonly string[] freeStates = ["ScatterState", "FreespinStartState", "FreespinEndState"];
    /// <summary>
    /// The position is the grade, from 0 for grand. Scenario ids are 13 + grade, 13 to 17, so a
    /// sixth jackpot would run into id 18.
    /// </summary>
    static readonly JackpotSheet[] jackpots = [new("Grand", 1000), new("Mega", 200), new("Major", 60), new("Minor", 20), new("Mini", 10)];

    /// <summary>
    /// Has to stay below the fields it reads, such as jackpots and gameStates, which would still be
    /// null if it came first. A line pattern is shifted down for as long as it fits: 01210 reaches
    /// row 2 and so gives 5 - 2 = 3 lines, 01210, 12321 and 23432. The wheel's range is divided by
    /// LineCount to turn line bets into total bets: 100 / 50 = 2 and 1000 / 50 = 20.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1053,
        Name = "Bingo Boom",
        UnlockLevel = 36,
        Sets =
        [
            new() { Columns = Side, Rows = Side, SingleCells = true, Strips = [.. Enumerable.Range(0, CellCount).Select(cell => cell == Centre ? "11,11,11" : MainStrip)] },
            MiniSet("mini", MiniStrip, "12,12,12"),
            MiniSet("coins", "41,61,42,62,43,44,63,45,64,46,65,47,66,48,67,49,68,50", null),
        ],
        Symbols =
        [
            new(9, "Carousel Horse") { Pays = [0, 0, 20, 80, 400] },
            new(8, "Circus Tent") { Pays = [0, 0, 15, 50, 200] },
            new(7, "Teddy") { Pays = [0, 0, 12, 40, 120] },
            new(6, "Popcorn") { Pays = [0, 0, 10, 30, 80] },
            new(5, "Balloon") { Pays = [0, 0, 8, 20, 60] },
            new(4, "Ace") { Pays = [0, 0, 5, 12, 40] },
            new(3, "King") { Pays = [0, 0, 5, 12, 40] },
            new(2, "Queen") { Pays = [0, 0, 4, 10, 30] },
            new(1, "Jack") { Pays = [0, 0, 4, 10, 30] },
            new(Scatter, "Scatter", SymbolKinds.Scatter),
            new(Wild, "Wild", SymbolKinds.Wild),
            new(MiniWild, "Game Wild", SymbolKinds.Wild),
            .. ((string[])["Cherries", "Lemon", "Grapes", "Melon", "Candy", "Doughnut", "Ice Cream", "Star", "Gem", "Crown"])
                .Select((name, i) => new SymbolSheet(FirstLow + i, name)),
            .. CoinPays.Select((_, i) => new SymbolSheet(FirstCoin + i, $"Coin {i + 1}")),
            .. BombPays.Select((_, i) => new SymbolSheet(FirstBomb + i, $"Bomb {i + 1}")),
        ],
        Lines =
        [
            .. ((string[])["00000", "01010", "00100", "01110", "10001", "10101", "11011", "01210", "00122", "10012", "02020"])
                .SelectMany(line => Enumerable.Range(0, Side - (line.Max() - '0')).Select(down => string.Concat(line.Select(row => (char)(row + down))))),
            "21012", "32123", "43234", "01234", "43210", "22100", "33211", "44322", "42424",
        ],
        SecondLines = ["111", "000", "222", "012", "210", "010", "212", "011", "211"],
        FreeSpins = new() { Counts = [0, 0, 8, 10, 12], MoreCounts = [0, 0, 5] },
        Jackpots = jackpots,
        BenefitRanges = [GaugeBet],
        HitRate = (0.6, 0.8),
        ExtrasLength = ExtrasCount,
        LeavesStrips = true,
        FeaturePays = [new(DirectPay, "card and wheel", false), new(JackpotPay, "jackpots", false), new(MiniGamePay, "mini games", false), new(BingoTotalPay, "sum of a chain")],
        Features =
        [
            new("BINGO CARD", "Every bomb flies to its cell of the card and adds its coins there. Five marked cells in a row, column or diagonal pay all they hold. Each bet keeps its own card.", FirstBomb),
            new("THE WHEEL", "The middle of the card is always marked. Every bingo line through it spins the wheel for coins or a jackpot.")
            {
                Steps = [(WheelPays.Min() / LineCount, "AT LEAST"), (WheelPays.Max() / LineCount, "AT MOST"), ($"{jackpots.Length}", "JACKPOTS")],
            },
            FeatureSheet.OfJackpots(jackpots, "Jackpot balls drop onto the card at random, and pay when their line is full. The wheel has them, too. They start here and grow."),
            new("WILD", "The wild in the middle never moves. It can multiply the lines that run through it.", Wild) { Steps = [("X2", "OFTEN"), ("X3", "SOMETIMES"), ("X5", "RARELY")] },
            new(GameTitles[0], "A red ball in a bingo line: 5 spins on 9 lines. The wild wheel in the middle multiplies each win by up to 5.", FirstLow),
            new("GAME LINES", "Three of a kind on any line of a mini game pay:", FirstHigh + 2)
            {
                Steps = [(new StepValue("", 0.6) { Grows = true }, "FRUIT AND CANDY"), (2, "STARS"), (3, "GEMS"), (5, "CROWNS")],
            },
            new(GameTitles[1], "A purple ball: coins stay, and each new one brings the 3 respins back. Frames multiply their coin. Nine coins pay double.", FirstCoin),
            new(GameTitles[2], "A blue ball: stars, gems and crowns stay. After 3 spins it goes on while new ones land; then the 9 lines pay.", FirstHigh),
            new(GameTitles[3], "A green ball: at least 5 respins on 9 lines, and more for as long as they win.", FirstLow + 3),
            new("SUPER BONUS", "At bets that unlock it, winning free spins moves the arrow. Mega and super free spins are played on a fresh card at your average bet, and bombs spread.", Scatter)
            {
                Steps = [("MEGA", "TO 4 NEIGHBORS"), ("SUPER", "TO 8 NEIGHBORS")],
            },
        ],
        Scenarios =
        [
            new(1, WheelSpin) { Passes = bingoStates },
            new(2, Games[0]) { Passes = [.. gameStates, "MiniGameRedIdle", "HitMiniGameState"], Lasts = true },
            .. Enumerable.Range(1, 3).Select(game => new ScenarioSheet(2 + game, Games[game]) { Passes = gameStates, Lasts = true }),
            new(6, Chain) { Passes = gameStates, Lasts = true },
            new(7, FullPurple) { Passes = gameStates },
            new(8, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins)], Passes = [.. freeStates, "ExtraspinState"] },
            new(9, Mega) { Passes = freeStates, Lasts = true, LowestBet = GaugeBet },
            new(10, Super) { Then = [new(ScenarioMoment.LastFreeSpin, Games[3])], Passes = [.. freeStates, .. gameStates], Lasts = true, LowestBet = GaugeBet },
            new(11, BingoAndScatters) { Then = [new(ScenarioMoment.FreeSpin, BingoAndScatters)], Passes = [.. freeStates, .. bingoStates, "ExtraspinState"] },
            new(12, WheelJackpot) { Passes = bingoStates },
            .. jackpots.Select((jackpot, grade) => new ScenarioSheet(13 + grade, Scenario.JackpotNamed(jackpot.Name)) { Passes = bingoStates }),
            new(18, Drops) { Passes = ["SpinPreStopState"] },
            new(19, "big win"),
            new(20, Scenario.NoWin),
            .. TwinGames.Select((games, colour) => new ScenarioSheet(21 + colour, games) { Passes = gameStates, Lasts = true }),
            new(25, GameAndScatters)
            {
                Then = [new(ScenarioMoment.FreeSpin, GameAndScatters), new(ScenarioMoment.LastFreeSpin, GameAndScatters)],
                Passes = [.. gameStates, .. freeStates, "ExtraspinState"],
                Lasts = true,
            },
            new(26, CrossedGame) { Passes = gameStates, Lasts = true },
        ],
        Unreachable =
        [
            new("FreespinExtraResultPopup1053", "Extra spins are summed up with the free spins that they belong to."),
            new("LinkRespinEndState", "The purple game ends inside its bingo."),
        ],
    };

    /// <summary>The cells to which a bomb spreads: never the middle.</summary>
    public static IEnumerable<int> NeighboursOf(int cell, bool withCorners) => Enumerable.Range(0, CellCount).Where(other =>
    {
        // Rows and columns are compared apart, so cells 4 and 5 are no neighbours although their
        // numbers follow each other: they are 1 row and 4 columns apart.
        int rows = Math.Abs(other / Side - cell / Side), columns = Math.Abs(other % Side - cell % Side);
        // The middle is ruled out for both kinds of neighbour. Cell 6 gives 1, 5, 7 and 11; with
        // corners also 0, 2 and 10, but not 12.
        return other != Centre && (rows + columns == 1 || withCorners && rows == 1 && columns == 1);
    });

    /// <summary>
    /// Builds the five cells of a line from its first cell and the distance between cells. Column 2
    /// is Run(2, 5): 2, 7, 12, 17, 22. The falling diagonal is Run(0, 6): 0, 6, 12, 18, 24, and the
    /// rising one Run(4, 4): 4, 8, 12, 16, 20.
    /// </summary>
    static int[] Run(int first, int step) => [.. Enumerable.Range(0, Side).Select(i => first + i * step)];

    /// <summary>
    /// Each of the nine cells spins alone. A null centre gives the middle cell the same strip as
    /// the others, as in the coins set.
    /// </summary>
    static ReelSetSheet MiniSet(string name, string strip, string? centre) => new()
    {
        Name = name,
        Columns = 3,
        Rows = 3,
        SingleCells = true,
        HasSecondLines = true,
        Strips = [.. Enumerable.Range(0, MiniCells).Select(cell => cell == MiniCentre ? centre ?? strip : strip)],
    };
}
