/*
 * Defines the machine as data: grid sizes, symbol ids, reel strips, pays, features and the
 * scenarios that can be asked for. Outcomes1052 imports these members statically, so its rules and
 * this table share the same ids and limits. Sheet is put together once, from the tables above it
 * and the helpers Medals and InLink. Ladder, CellOf and HasBadge hold the arithmetic that ties
 * steps, wheel positions and ids to pays, cells and badges. Much of the logic works by adding to
 * or comparing ids, so renumbering a symbol reaches far beyond its own entry.
 */
namespace Pelmora.Contract;

/// <summary>Medals that stay and grow, a link on three or four rows, and a gauge that leads to a wheel and super free spins.</summary>
public static class Sheet1052
{
    /// <summary>
    /// The base grid has 15 cells and the super grid 20. Cells run row by row from the top, five to
    /// a row, so cell 7 is the third reel of the second row.
    /// </summary>
    public const int Columns = 5, Rows = 3, SuperRows = 4, Cells = Columns * Rows, SuperCells = Columns * SuperRows;
    /// <summary>
    /// Ordinary symbols have the ids 1 to 9, below Wild, and Draw depends on that when it clears
    /// everything from Wild upwards under a held medal. The two wheel medals don't follow the
    /// Badged distance: the one with a badge lies one lower. Strips spell these ids out as plain
    /// numbers, so a changed id must be changed there too.
    /// </summary>
    public const int Empty = 0, Wild = 10, Scatter = 20, BadgedWheel = 33, PlainWheel = 34, Retrigger = 35;

    /// <summary>The first medal with coins and the first with a jackpot. Their twins with a badge lie <see cref="Badged"/> higher.</summary>
    public const int CoinMedal = 11, JackpotMedal = 41, Badged = 10;

    /// <summary>
    /// Medal steps run from 0 to LadderSteps - 1, so at step 19 a coin medal pays 1 + 0.8 * 19 =
    /// 16.2 times its first worth. UnlockBet is an index into the bet table and no amount: the bets
    /// at 0, 1 and 2 can't fill the gauge.
    /// </summary>
    public const int BadgeCount = 3, LadderSteps = 20, Goal = 200, UnlockBet = 3;

    /// <summary>A medal's pay when it carries a wheel. Jackpots are -1 for the grand to -5 for the mini.</summary>
    public const int WheelPay = -6;

    /// <summary>
    /// These names link the scenarios in Sheet to the code that carries them out: Draw looks for
    /// FullGrid and LinkAndFree, FitFor for Super and Sticky, and DrawLink for the two wheel names.
    /// Super and FullGrid also serve as marks on a round, by which later steps know what has
    /// happened.
    /// </summary>
    public const string Sticky = "badged medals", Super = "super free spins", WheelMedal = "wheel medal", WheelJackpot = "wheel jackpot", FullGrid = "full grid", LinkAndFree = "link with free spins";

    /// <summary>
    /// Slots are given by start and length and must not overlap: Badges takes 0 to 14, BasePays 15
    /// to 29, and the single values follow from 30. Outcomes1052 fills them all in Extras.
    /// </summary>
    public static readonly ExtraSlot Badges = new(0, Cells), BasePays = new(15, Cells), Points = new(30), PointGoal = new(31);
    /// <summary>
    /// The wheel slots hold the wedge plus 1, with 0 for none. BetSum is the average bet times the
    /// points and BetCount the points, so dividing the two gives the average back.
    /// </summary>
    public static readonly ExtraSlot InnerWheel = new(33), OuterWheel = new(34), BetSum = new(35), BetCount = new(36);
    /// <summary>
    /// The link slots have room for four rows. On three rows the last five cells stay 0, and
    /// ShownWinOf compares the filled cells with the number of symbols on the grid. ExtrasLength is
    /// read from Restore.End, so Restore has to remain the last slot: a slot placed behind it would
    /// lie outside that length.
    /// </summary>
    public static readonly ExtraSlot LinkPays = new(37, SuperCells), LinkJackpots = new(57, SuperCells), LinkWheels = new(77, SuperCells), Restore = new(97, Cells);

    /// <summary>In hundredths of the total bet.</summary>
    public static readonly int[] Worths = [50, 100, 150, 250, 500, 1000];

    /// <summary>The inner ring of the wheel.</summary>
    public static readonly int[] SuperSpins = [5, 8, 6, 10, 5, 7, 6, 12];

    /// <summary>The outer ring of the wheel: wild cells, with rows counted from the bottom.</summary>
    public static readonly (int Reel, int Row)[][] Patterns =
    [
        [(1, 2), (3, 2)],
        [(2, 1), (2, 2), (4, 0), (4, 1), (4, 2), (4, 3)],
        [(1, 1), (1, 2), (3, 1), (3, 2)],
        [(1, 0), (1, 1), (1, 2), (1, 3), (3, 0), (3, 1), (3, 2), (3, 3)],
        [(1, 1), (1, 2), (2, 1), (2, 2), (3, 1), (3, 2)],
        [(1, 2), (2, 2), (3, 2)],
        [(2, 0), (2, 1), (2, 2), (2, 3)],
        [(1, 1), (1, 3), (2, 2), (3, 1), (3, 3)],
    ];

    /// <summary>
    /// One strip serves both link sets. Of its 80 stops, five are coin medals, worth 50 to 250, and
    /// five are the extra spin. It holds no wheel, jackpot or badge; in an ordinary round the first
    /// two come from Deal, which swaps them in for a drawn coin medal.
    /// </summary>
    const string LinkStrip = "6,11,7,3,1,4,2,4,2,35,4,3,5,7,4,2,4,35,7,9,6,1,4,6,2,11,5,7,5,8,1,3,6,12,4,3,4,7,8,5,1,13,2,5,6,1,7,1,4,35,6,7,3,2,4,8,2,35,4,8,4,1,3,6,3,14,7,6,2,5,2,5,2,35,4,7,4,2,1,3";

    /// <summary>
    /// The position is the grade, 0 for the grand to 4 for the mini. Symbol ids (JackpotMedal +
    /// grade), the negative pay codes and the scenario ids from 11 on all derive from it, so a new
    /// order changes them all. Scenario 16 follows directly, which leaves no id for a sixth
    /// jackpot.
    /// </summary>
    static readonly JackpotSheet[] jackpots = [new("Grand", 1000) { Growth = 0.002 }, new("Mega", 200) { Growth = 0.001 }, new("Major", 60), new("Minor", 20), new("Mini", 10)];
    /// <summary>
    /// Static fields are set in the order they are written. Sheet reads these two, jackpots and
    /// Worths while it is being built, so they must stay above it or it would find null.
    /// </summary>
    static readonly string[] linkStates = Scenario.StatesOf(Scenario.Link), freeStates = Scenario.StatesOf(Scenario.FreeSpins);

    /// <summary>
    /// The sets named "super" and "super link" are fetched by those very strings in Outcomes1052,
    /// so a new name must be changed in both places. The super strips hold no wild; during super
    /// free spins the wilds come from Patterns. The feature texts repeat numbers such as the 3 of
    /// BadgeCount and the 5 to 12 of SuperSpins as plain words, and they don't follow when a
    /// constant changes.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1052,
        Name = "Eagle Summit",
        UnlockLevel = 35,
        Sets =
        [
            new ReelSetSheet
            {
                // Each list has one strip per column, so five here. The first reel has no wild in
                // either list. FreeStrips carry no medals with a badge, as PlayReels keeps every
                // medal during free spins anyway.
                Columns = Columns,
                Rows = Rows,
                Strips =
                [
                    "3,21,1,7,6,4,5,1,2,5,20,2,4,6,9,1,7,5,6,12,1,3,1,2,6,3,9,3,11,6,5,2,1,8,5,1,8,13,11,5,4,7,2,5,7,2,3,20,1,4,2,5,8,5,8,1,3,1,3",
                    "2,14,11,1,2,9,8,3,4,3,11,7,8,5,1,7,2,3,22,2,7,3,8,6,8,2,20,3,7,5,7,3,1,2,10,1,8,1,4,3,1,5,11,12,1,2,7,2,8,5,7,10,1,2,4,6,1,2,7,2",
                    "4,10,9,3,4,3,2,1,15,11,3,1,3,7,4,1,10,2,5,3,1,6,3,20,1,4,2,4,3,4,23,5,7,6,9,1,8,20,6,3,9,2,7,1,12,2,6,3,1,3,8,11,1,4,3,7,2,1,4",
                    "4,20,2,1,7,2,7,3,7,12,4,7,3,5,1,6,2,10,7,1,4,8,3,4,3,11,1,2,6,5,2,5,4,21,3,1,5,7,5,6,9,16,11,6,1,6,5,3,9,5,10,2,5,1,4,8,4,7,2",
                    "3,10,2,9,7,3,1,6,20,2,6,2,4,3,5,22,9,6,7,3,6,2,13,11,4,5,1,8,3,5,10,4,2,6,2,8,2,11,4,5,1,6,1,2,12,3,5,3,7,1,4,20,3,8,3,2,8,2,8",
                ],
                FreeStrips =
                [
                    "2,20,5,3,7,4,2,4,9,8,4,5,1,8,3,4,9,7,9,1,8,11,11,4,7,1,7,4,3,5,4,8,5,9,1,7,1,3,9,4,2,9,4,5,7,1,2,1,5,7,2,6,2,4,1,5,6,3,8,6",
                    "4,10,10,6,1,5,1,7,2,9,1,4,11,1,2,3,2,5,6,3,1,6,10,10,3,2,3,6,4,7,2,5,7,10,10,4,2,4,8,7,3,1,8,1,20,9,2,6,4,6,3,8,4,3,12,8,2,3,5,3,2,1,4",
                    "2,10,10,7,4,3,4,1,3,6,3,6,10,10,2,7,9,6,7,2,6,1,7,13,11,3,7,3,6,5,3,6,5,6,3,4,5,7,6,3,6,7,3,10,10,2,5,7,3,1,6,4,2,5,20,1,3,2,7,9,7,9,5",
                    "3,20,2,4,1,8,6,4,2,3,1,11,3,6,5,2,3,4,9,3,8,14,4,3,2,9,5,4,1,7,4,10,10,1,6,2,4,9,8,5,1,9,10,10,3,5,4,7,6,2,8,2,1,10,10,2,3,8,6,8,5,9,1",
                    "3,10,10,9,7,9,1,9,7,9,1,5,15,11,1,8,7,2,8,1,2,4,1,10,10,4,5,1,4,2,5,7,8,7,1,3,2,1,4,5,1,4,3,10,10,4,7,6,3,1,5,2,1,8,20,5,4,3,8,4,7,9,1",
                ],
            },
            new ReelSetSheet
            {
                Name = "super",
                Columns = Columns,
                Rows = SuperRows,
                Strips =
                [
                    "8,20,1,2,7,8,4,6,2,8,3,5,2,8,3,5,2,4,7,2,7,1,3,1,12,11,3,8,2,4,6,7,3,4,6,7,1,2,8,6,4,3,2,7,3,8,6,8,6,1,4,5,4,3,2,4,1,2,5,1,9,5,3,2,5,4,3,8,7,4",
                    "1,12,2,1,6,1,3,8,4,3,4,6,4,3,2,1,2,1,3,2,5,3,5,9,20,7,1,3,4,7,6,2,1,5,7,4,5,3,1,4,2,3,2,8,5,6,4,12,8,2,1,5,7,4,2,9,4,9,5,4,6,8,6,2,5,8,2,1,3,1",
                    "8,12,13,7,3,2,6,7,9,2,7,5,2,1,3,4,8,4,6,9,3,7,3,9,5,8,6,2,6,2,5,1,2,4,6,2,3,5,7,2,1,8,3,6,3,5,4,20,8,4,5,8,6,5,7,2,8,2,1,9,5,8,7,6,5,7,4,2,8,1",
                    "5,20,3,1,8,4,2,3,1,2,8,1,5,3,8,7,2,5,3,9,3,1,8,1,12,7,4,3,5,1,3,4,6,1,3,5,8,6,2,5,9,1,4,3,9,2,6,14,1,4,2,9,4,1,5,3,4,2,3,2,3,1,8,3,1,4,3,1,9,5",
                    "1,15,12,4,1,4,8,6,2,3,7,6,8,1,8,4,7,4,9,4,3,5,1,7,8,20,6,2,1,8,1,2,3,1,2,8,1,6,4,7,3,8,2,4,6,2,4,8,3,2,3,2,4,3,2,1,8,2,1,4,9,1,5,2,7,2,1,6,5,3",
                ],
            },
            new ReelSetSheet { Name = "link", Columns = Columns, Rows = Rows, SingleCells = true, Strips = [LinkStrip] },
            new ReelSetSheet { Name = "super link", Columns = Columns, Rows = SuperRows, SingleCells = true, Strips = [LinkStrip] },
        ],
        Symbols =
        [
            new(9, "Summit") { Pays = [0, 0, 45, 140, 450] },
            new(8, "Ram") { Pays = [0, 0, 28, 80, 240] },
            new(7, "Wolf") { Pays = [0, 0, 23, 55, 180] },
            new(6, "Trophy") { Pays = [0, 0, 18, 45, 140] },
            new(5, "Feather") { Pays = [0, 0, 14, 36, 90] },
            new(4, "Ace") { Pays = [0, 0, 9, 19, 55] },
            new(3, "King") { Pays = [0, 0, 9, 19, 55] },
            new(2, "Queen") { Pays = [0, 0, 5, 13, 36] },
            new(1, "Jack") { Pays = [0, 0, 5, 13, 36] },
            new(Wild, "Wild", SymbolKinds.Wild),
            new(Scatter, "Scatter", SymbolKinds.Scatter),
            .. Medals(0, "Medal"),
            .. Medals(Badged, "Badged Medal"),
            new(PlainWheel, "Wheel Medal", SymbolKinds.Link) { Text = "?" },
            new(BadgedWheel, "Badged Wheel Medal", SymbolKinds.Link) { Text = "?" },
            new(Retrigger, "Extra Spin", SymbolKinds.Bonus),
            new(Empty, "Empty", SymbolKinds.Blank),
        ],
        Credits = 25,
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 8], MoreCounts = [0, 0, 5] },
        Link = new LinkSheet { Set = "link" },
        Jackpots = jackpots,
        BenefitRanges = [1, 2, UnlockBet],
        ExtrasLength = Restore.End,
        LeavesStrips = true,
        Unreachable = [new("SetInitializeEnterState", "a step of entering, and no state"), new("IntroPopup1052", "it opens on entering, before any scenario")],
        Features =
        [
            new("BADGED MEDALS", "A medal with a badge stays while its badge counts down from 3, and its coins grow with every spin. Each new badge sets them all back to 3. Every bet keeps its own medals.", CoinMedal + Badged),
            new("HOLD AND SPIN", "6 or more medals start the Medal Link with 3 spins. Medals stay, and each +1 adds a spin. At the end all medals pay; a wheel medal spins for coins or a jackpot.", CoinMedal)
            {
                Steps = [("6", "MEDALS START IT"), ("3", "SPINS"), ("+1", "ADDS A SPIN")],
            },
            new("FREE SPINS", "3 or more temples win 8 free spins, and add 5 during them. Every medal stays and grows until 6 of them start the link. A link won by the same spin comes first.", Scatter),
            new("SUPER FREE SPINS", "At bets of 6,000 or more, wilds fill the gauge. When it is full, the wheel picks fixed wilds and 5 to 12 spins on four rows, played at the average bet of those wilds.", Wild),
            FeatureSheet.OfJackpots(jackpots, "A medal or its wheel can carry any jackpot. It is paid at the end of the link.", JackpotMedal),
        ],
        Scenarios =
        [
            new(1, Scenario.Link),
            new(2, Super) { Passes = freeStates, Lasts = true, LowestBet = UnlockBet },
            new(3, Scenario.FreeSpins),
            new(4, Sticky) { Then = [new(ScenarioMoment.PaidSpin, Sticky)], Passes = ["SpinEndState"] },
            InLink(5, WheelMedal),
            InLink(6, WheelJackpot),
            new(7, "super link")
            {
                First = Super,
                Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins), new(ScenarioMoment.FreeSpin, Scenario.Link)],
                Passes = [.. freeStates, .. linkStates, "ExtraspinState"],
                Lasts = true,
                LowestBet = UnlockBet,
            },
            new(8, "late link")
            {
                First = Scenario.FreeSpins,
                Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins), new(ScenarioMoment.LastFreeSpin, Scenario.Link)],
                Passes = [.. freeStates, .. linkStates, "ExtraspinState"],
                Lasts = true,
            },
            new(9, FullGrid) { Passes = linkStates },
            new(10, Scenario.FullLink),
            .. jackpots.Select((jackpot, grade) => InLink(11 + grade, Scenario.JackpotNamed(jackpot.Name))),
            new(16, "big win"),
            new(17, Scenario.NoWin),
            new(18, LinkAndFree) { Passes = [.. linkStates, .. freeStates], Lasts = true },
        ],
    };

    /// <summary>What a medal pays after so many spins on the board: each adds 80 % of its first worth.</summary>
    public static long Ladder(long worth, int step, long totalBet) => (long)(0.01 * (long)((0.8 * step * worth + worth) * totalBet));

    /// <summary>Where a cell of the four rows stands in a grid.</summary>
    public static int CellOf(int reel, int row) => (SuperRows - 1 - row) * Columns + reel;

    /// <summary>
    /// True for 33, for 21 to 26 and for everything from 51 up. The 6 is the number of Worths and
    /// must grow with it, and any new symbol numbered 51 or higher would count as badged.
    /// </summary>
    public static bool HasBadge(int id) => id == BadgedWheel || id - Badged - CoinMedal is >= 0 and < 6 || id >= JackpotMedal + Badged;

    /// <summary>
    /// Called once with 0 and once with Badged, which gives coins 11 to 16 and 21 to 26, and
    /// jackpots 41 to 45 and 51 to 55. Coins start at 11, so a tenth worth would take id 20, the
    /// scatter's. The text shows the worth in total bets: 250 becomes X2.5.
    /// </summary>
    static SymbolSheet[] Medals(int offset, string name) =>
    [
        .. Worths.Select((worth, i) => new SymbolSheet(CoinMedal + offset + i, $"{name} {worth}", SymbolKinds.Link) { Worth = worth, Text = $"X{worth / 100m}" }),
        .. jackpots.Select((jackpot, grade) =>
            new SymbolSheet(JackpotMedal + offset + grade, $"{jackpot.Name} {name}", SymbolKinds.Link) { Jackpot = grade, Text = jackpot.Name.ToUpperInvariant() }),
    ];

    /// <summary>
    /// Starts with a link and then asks for the given name on a link spin. DrawLink sees it as the
    /// round's wish, so the name must be one that the link code knows.
    /// </summary>
    static ScenarioSheet InLink(int id, string name) => new(id, name) { First = Scenario.Link, Then = [new(ScenarioMoment.LinkSpin, name)], Passes = linkStates };
}
