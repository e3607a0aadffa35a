/*
 * Describes the machine as data: reel strips, symbols, pay lines, features and scenarios, gathered
 * into the one MachineSheet in Sheet. MakeSet derives the reel sets of the free spins from two
 * families of strips, and SetOf gives the name under which a combination of vaults finds its set.
 * The ExtraSlot fields fix where each value lies in the extras, a flat list of numbers, and
 * FloorIn and BonusesIn read records back through them. Many numbers here depend on each other
 * without a check, so a change to a size, an id or an order has to be followed through the tables.
 */
namespace Pelmora.Contract;

/// <summary>Three vaults start free spins, alone or together. Gold bars walk a map of 25 steps, every fifth of which is a tower of picks.</summary>
public static class Sheet1049
{
    /// <summary>
    /// The strips below hold these ids as plain numbers, so a new value has to be changed there
    /// too. The ids from RedVault to PurpleVault must stay together with GoldenVault outside them,
    /// because Dress tests them as the range 21 to 23.
    /// </summary>
    public const int High = 11, RedVault = 21, GreenVault = 22, PurpleVault = 23, GoldenVault = 24, Wild = 41;
    /// <summary>
    /// One bit for each colour, so that a sum names a combination: red and purple together are 1 +
    /// 4 = 5.
    /// </summary>
    public const int Red = 1, Green = 2, Purple = 4;
    /// <summary>
    /// WildStack is the number of rows of the tall sets and also the length of each run of Wild in
    /// tallStrips. If one changed without the other, a full stack would no longer fill its reel
    /// exactly.
    /// </summary>
    public const int FreeSpinCount = 8, GreenMultiplier = 3, FullVault = 5, WildStack = 6;
    /// <summary>
    /// Steps is a multiple of StepsPerChapter, which makes the last step a tower. It also sizes
    /// StepPrizes, while the slots behind that one have their starts written out and would have to
    /// be moved by hand.
    /// </summary>
    public const int Goal = 100, Steps = 25, StepsPerChapter = 5, MapGrade = 3, OpenBet = 4;
    public const int MapPay = 1, PrizePay = 2, JackpotPay = 3;

    /// <summary>What a vault symbol can carry. The letters of the jackpots follow from the first by grade.</summary>
    public const int CoinBonus = 1, SpinBonus = 2, FirstLetterBonus = 3;

    /// <summary>What a safe of the tower can hold.</summary>
    public const int CoinItem = 1, MultipleItem = 2, WinAllItem = 3, EndItem = 4;

    public const string RedSpins = "red vault", GreenSpins = "green vault", PurpleSpins = "purple vault", AllSpins = "all vaults";
    public const string RedGreenSpins = "red and green vaults", Prizes = "prizes", Nudge = "nudge", SecondVault = "second vault";
    public const string NearStep = "near a step", NearTower = "near a tower", NearEnd = "near the last step", Step = "map step", TopFloor = "top floor";

    /// <summary>
    /// Ordered by grade, from 0 for the highest. JackpotBets and the jackpot names in Sheet keep
    /// the same order, since one index reads them together: grade 2 is MINOR, with 20 total bets.
    /// </summary>
    public static readonly string[] Words = ["GRAND", "MAJOR", "MINOR", "MINI"];

    /// <summary>In total bets: where the jackpots begin, and what they pay while the bet leaves them locked.</summary>
    public static readonly int[] JackpotBets = [1000, 100, 20, 5];

    /// <summary>
    /// Safes on each floor, 24 in all. TowerItems needs two numbers for each safe, hence its length
    /// of 48, and TowerPicks one place for each floor, so a change here has to be carried over to
    /// both.
    /// </summary>
    public static readonly int[] FloorSizes = [5, 5, 4, 4, 3, 3];

    /// <summary>
    /// Each slot begins where the one before it ends. These five take 0 to 4, TowerItems starts at
    /// 5 and, with 48 places, ends just before 53. The starts are written out, so widening one slot
    /// means moving the later ones.
    /// </summary>
    public static readonly ExtraSlot MapStep = new(0), GaugePoints = new(1), GaugeGoal = new(2), GaugeBets = new(3), GaugeCount = new(4);

    /// <summary>Pairs of kind and value, floor by floor; and the one of each floor that is picked, from 1.</summary>
    public static readonly ExtraSlot TowerItems = new(5, 48), TowerPicks = new(53, 6);

    /// <summary>
    /// The 25 prizes from 59 end before 84, the three vault steps before 87 and the four letters
    /// before 91, where Running begins.
    /// </summary>
    public static readonly ExtraSlot StepPrizes = new(59, Steps), VaultSteps = new(84, 3), Letters = new(87, 4);

    /// <summary>Masks of the colours: those whose free spins run, and those that have filled meanwhile.</summary>
    public static readonly ExtraSlot Running = new(91), Waiting = new(92);

    /// <summary>
    /// Bonuses comes last because its number varies: pairs of kind and value repeat from 100 on, as
    /// many as BonusCount says, so two bonuses fill 100 to 103. ExtrasLength in Sheet therefore
    /// covers only the part up to the end of BonusCount.
    /// </summary>
    public static readonly ExtraSlot Nudges = new(93, 5), Mystery = new(98), BonusCount = new(99), Bonuses = new(100, 2);

    /// <summary>
    /// One text for each reel. The first reel has no Wild, neither here nor in freeStrips and
    /// tallStrips, so wilds can land only on the second to the fifth.
    /// </summary>
    static readonly string[] mainStrips =
    [
        "22,2,9,8,9,3,6,2,10,4,3,4,21,8,1,4,3,2,7,1,7,6,4,1,11,11,5,6,5,3,2,1,5,2,8,1,11,4,5,7,6,1,5,11,3,2,10,7",
        "41,41,7,10,1,4,3,11,8,6,1,11,11,2,7,2,4,3,5,2,3,41,9,1,8,2,1,5,4,7,5,11,8,6,10,4,2,6,7,3,23,5,9,1,3,4,6,2,1,5",
        "21,5,2,4,11,4,1,10,41,41,9,1,3,7,3,4,5,11,11,4,7,1,3,5,7,10,1,11,2,6,3,8,6,5,2,41,8,6,1,2,1,3,9,23,2,5,4,2,6,7,8",
        "11,11,4,10,6,11,1,7,4,6,7,41,1,8,4,2,3,7,2,4,22,10,5,2,8,3,6,5,9,2,11,5,1,5,3,2,1,2,5,41,41,4,1,6,7,3,8,1,3,9",
        "41,10,1,7,8,5,6,11,11,5,3,6,2,9,3,21,4,7,11,3,2,10,11,6,8,6,5,4,5,1,22,4,1,4,3,4,7,41,41,1,7,2,8,2,1,23,2,1,9,2,3,5",
    ];

    /// <summary>
    /// Serves the sets without the purple vault. The green set uses these strips as they are
    /// written, while Dress replaces ids in them for the red one.
    /// </summary>
    static readonly string[] freeStrips =
    [
        "22,2,7,11,8,10,6,4,2,4,21,6,4,9,2,5,9,8,5,3,24,1,5,4,1,2,1,11,7,5,8,24,3,1,6,3,7,1,10,2,3",
        "24,7,11,8,3,2,10,41,5,4,5,1,5,1,41,41,9,6,3,2,9,6,23,2,7,1,4,6,11,2,22,3,5,8,4,1,8,24,4,1,10,7,3,2",
        "24,4,5,2,6,7,5,24,2,1,3,11,8,2,41,41,8,1,10,5,4,3,22,6,7,6,9,8,1,2,23,4,11,5,9,3,2,41,10,4,1,3,7,1",
        "41,4,11,1,3,10,6,41,41,7,8,10,6,9,1,24,2,3,8,7,6,9,21,3,7,4,5,11,5,2,24,1,4,1,4,2,3,22,1,2,8,5,2,5",
        "24,1,2,3,4,5,11,22,4,8,1,2,3,1,23,2,6,10,6,5,2,24,9,8,7,5,4,3,1,41,4,2,10,8,11,7,41,41,6,1,5,9,7,3",
    ];

    /// <summary>
    /// The second to the fifth reel each hold a single run of six wilds. A stack with at least one
    /// wild in view is thus at most five places away from filling the six rows.
    /// </summary>
    static readonly string[] tallStrips =
    [
        "24,5,1,8,7,5,7,5,3,2,7,6,9,2,3,22,10,4,2,11,8,4,6,1,3,1,4,8,3,4,21,1,3,2,9,6,4,2,1,10,8,5,7,6,11,24,6,5,11,3,1,9,1,8,4,1,2,10,5,2",
        "24,6,4,10,6,2,11,2,4,7,1,2,41,41,41,41,41,41,4,5,11,8,5,8,5,3,7,6,1,24,2,3,4,8,1,4,1,5,1,6,5,3,22,1,9,3,9,2,7,10,2,9,7,11,21,3,5,1,4,3,2,6,1,8,10,8",
        "22,10,1,2,6,4,8,4,11,1,9,8,24,11,5,9,6,1,5,3,10,1,4,2,41,41,41,41,41,41,3,8,3,11,2,1,7,4,3,7,2,6,21,5,1,5,1,5,7,2,6,3,9,2,24,6,8,7,2,1,8,5,4,10,3,4",
        "24,10,2,1,9,4,9,2,1,3,10,11,22,8,3,2,1,5,6,8,7,9,3,1,41,41,41,41,41,41,8,7,4,5,1,11,5,11,2,5,6,2,21,1,3,4,6,10,6,8,2,5,2,3,24,6,1,7,3,4,8,4,1,5,7,4",
        "24,2,6,11,7,4,3,8,9,6,2,4,41,41,41,41,41,41,7,1,7,10,1,5,10,1,8,10,5,22,11,5,4,6,1,7,2,3,4,3,1,2,24,1,5,8,3,9,4,6,3,4,8,11,21,6,1,8,5,2,1,2,3,2,9,5",
    ];

    static readonly string[] freeStates = ["FreespinStartState", "FreespinEndState"], mapStates = ["BonusMapState"];

    /// <summary>
    /// Static fields are initialised in the order they are written, so the strips, states, slots
    /// and bets that this initialiser reads have to stay above it; moved below, they would not have
    /// their values yet. The five combinations given to MakeSet cover each name that SetOf can
    /// return besides main: red with green shares the set of red, and all three vaults share that
    /// of red and purple, as 7 without the green bit is 5.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1049,
        Name = "Three Vaults",
        UnlockLevel = 32,
        Sets = [new() { Columns = 5, Rows = 4, Strips = mainStrips }, .. new[] { Purple, Red, Green, Red | Purple, Green | Purple }.Select(MakeSet)],
        Symbols =
        [
            new(1, "Ten") { Pays = [0, 0, 8, 20, 50] },
            new(2, "Jack") { Pays = [0, 0, 8, 20, 50] },
            new(3, "Queen") { Pays = [0, 0, 10, 25, 60] },
            new(4, "King") { Pays = [0, 0, 10, 25, 60] },
            new(5, "Ace") { Pays = [0, 0, 10, 30, 80] },
            new(6, "Torch") { Pays = [0, 0, 15, 40, 125] },
            new(7, "Key") { Pays = [0, 0, 15, 50, 150] },
            new(8, "Dynamite") { Pays = [0, 0, 25, 60, 175] },
            new(9, "Ring") { Pays = [0, 0, 30, 80, 250] },
            new(10, "Banknotes") { Pays = [0, 0, 35, 100, 300] },
            new(High, "Gold Bars") { Pays = [0, 0, 40, 125, 500] },
            new(RedVault, "Red Vault", SymbolKinds.Bonus),
            new(GreenVault, "Green Vault", SymbolKinds.Bonus),
            new(PurpleVault, "Purple Vault", SymbolKinds.Bonus),
            new(GoldenVault, "Golden Vault", SymbolKinds.Bonus),
            new(Wild, "Raccoon", SymbolKinds.Wild),
        ],
        Lines =
        [
            "00000", "11111", "22222", "33333", "01210", "12321", "21012", "32123", "00100", "01110",
            "10001", "11011", "11211", "12221", "21112", "22122", "22322", "23332", "32223", "33233",
            "01010", "10101", "12121", "21212", "23232", "32323", "00123", "01123", "01223", "01233",
            "32100", "32110", "32210", "33210", "01232", "10123", "23210", "32101", "00012", "00112",
            "00122", "11123", "11223", "11233", "12223", "21000", "21100", "21110", "22100", "32111",
        ],
        SecondLines =
        [
            "00000", "11111", "22222", "33333", "44444", "55555", "01210", "12321", "21012", "23432",
            "32123", "34543", "43234", "54345", "00100", "01110", "10001", "11011", "11211", "12221",
            "21112", "22122", "22322", "23332", "32223", "33233", "33433", "34443", "43334", "44344",
            "44544", "45554", "54445", "55455", "01010", "10101", "12121", "21212", "23232", "32323",
            "34343", "43434", "45454", "54545", "01234", "12345", "43210", "54321", "00123", "01123",
            "01223", "01233", "11234", "12234", "12334", "12344", "22345", "23345", "23445", "23455",
            "32100", "32110", "32210", "33210", "43211", "43221", "43321", "44321", "54322", "54332",
            "54432", "55432", "01232", "10123", "12343", "21234", "23210", "23454", "32101", "32345",
            "34321", "43212", "45432", "54323", "00012", "00112", "00122", "01112", "01122", "01222",
            "11123", "11223", "21000", "32111", "43222", "43322", "54333", "54433", "54443", "55433",
        ],
        BenefitRanges = [1, 2, OpenBet],
        Jackpots = [.. new[] { "Grand", "Major", "Minor", "Mini" }.Select((name, grade) => new JackpotSheet(name, JackpotBets[grade]))],
        HitRate = (0.3, 0.6),
        ExtrasLength = BonusCount.End,
        FeaturePays = [new(MapPay, "map"), new(PrizePay, "vault prizes"), new(JackpotPay, "spelled jackpots", IsInExtras: false)],
        Introductions = [(Wild, "Substitutes for other symbols."), (PurpleVault, $"Fills its vault, which can burst open for {FreeSpinCount} free spins.")],
        Features =
        [
            new("THREE VAULTS", $"Vault symbols fill the vault of their color, and any of them can burst it open for {FreeSpinCount} free spins. Vaults that open together play together. One that fills during free spins plays next.", PurpleVault),
            new("RED VAULT", "Golden vaults hold coins, extra spins and letters. Spell a jackpot's name before the free spins end to win it.", RedVault),
            new("GREEN VAULT", $"All line wins pay X{GreenMultiplier}. Green and golden vaults hold coins or extra spins.", GreenVault),
            new("PURPLE VAULT", "Six rows and 100 lines. Every stack of wilds in view nudges until it fills its reel.", PurpleVault),
            new("JACKPOTS", "Spell them in the red vault's free spins. Higher bets unlock them. A locked one doesn't grow and pays:", GoldenVault)
            {
                Steps = [.. Words.Select((word, grade) => (JackpotBets[grade], word)).Reverse()],
            },
            new("THE HEIST MAP", $"At bets that unlock it, {Goal} gold bars take you to the next of {Steps} steps. Every step pays, based on your average bet.", High),
            new("MEGA BONUS", "Every fifth step is a tower of six floors. Pick a safe on each: coins, a multiplier, the whole floor, or the alarm that ends it. Multipliers add up and multiply all coins.", High),
        ],
        Scenarios =
        [
            Series(1, GreenSpins, GreenSpins, Prizes),
            Series(2, PurpleSpins, PurpleSpins, Nudge),
            Series(3, AllSpins, AllSpins, Prizes),
            Series(4, SecondVault, GreenSpins, SecondVault),
            Series(5, "grand spelled", RedSpins, Scenario.JackpotNamed("Grand")),
            Series(6, "major spelled", RedGreenSpins, Scenario.JackpotNamed("Major")),
            Series(7, "minor spelled", RedSpins, Scenario.JackpotNamed("Minor")),
            Series(8, "mini spelled", RedSpins, Scenario.JackpotNamed("Mini")),
            Walk(9, "prize step", NearStep, Step),
            Walk(10, "mega bonus", NearTower, Step),
            Walk(11, "last tower", NearEnd, TopFloor),
            new(12, "big win"),
            new(13, Scenario.NoWin),
        ],
        Unreachable = [new("HitJackpotState", "jackpots are spelled while the vault symbols are paid, after the lines")],
    };

    /// <summary>The reels of a combination. With the red vault they are the same whether the green one plays or not.</summary>
    public static string SetOf(int vaults) => vaults == 0 ? "main" : $"vaults {((vaults & Red) != 0 ? vaults & ~Green : vaults)}";

    /// <summary>
    /// Steps count from 0, so the towers are 4, 9, 14, 19 and 24. Step 4 gives 5 % 5 = 0, while
    /// step 5 gives 6 % 5 = 1 and is an ordinary step.
    /// </summary>
    public static bool IsTower(int step) => (step + 1) % StepsPerChapter == 0;

    /// <summary>The items of a floor, as the extras list them.</summary>
    public static (long Kind, long Value)[] FloorIn(IReadOnlyList<long>? extras, int floor) =>
        [.. Enumerable.Range(FloorSizes[..floor].Sum(), FloorSizes[floor]).Select(item => (TowerItems.In(extras, 2 * item), TowerItems.In(extras, 2 * item + 1)))];

    /// <summary>
    /// BonusCount decides how many pairs are valid, so whatever stands behind them in the list is
    /// left out, and a count of 0 yields no bonuses.
    /// </summary>
    public static IEnumerable<(long Kind, long Value)> BonusesIn(IReadOnlyList<long>? extras) =>
        Bonuses.RecordsIn(extras).Take((int)BonusCount.In(extras)).Select(pair => (pair[0], pair[1]));

    /// <summary>
    /// The second outcome is due at a free spin, so the first has to be one that starts free spins.
    /// Scenario 5, for example, opens the red vault and then asks for the Grand jackpot.
    /// </summary>
    static ScenarioSheet Series(int id, string name, string first, string then) =>
        new(id, name) { First = first, Then = [new(ScenarioMoment.FreeSpin, then)], Passes = freeStates, Lasts = true };

    /// <summary>
    /// Here the second outcome is due at a paid spin instead. LowestBet keeps these scenarios at
    /// OpenBet or above, since the map plays only at bets that unlock it.
    /// </summary>
    static ScenarioSheet Walk(int id, string name, string first, string then) =>
        new(id, name) { First = first, Then = [new(ScenarioMoment.PaidSpin, then)], Passes = mapStates, LowestBet = OpenBet };

    /// <summary>The red vault has golden vault symbols only; the purple one alone has none of them.</summary>
    static ReelSetSheet MakeSet(int vaults)
    {
        // Purple alone decides the shape, whatever plays along with it. Rows, second lines and
        // tall strips have to switch together, because the second lines reach row 5, counted from
        // 0, and a set of four rows ends at row 3.
        bool isTall = (vaults & Purple) != 0;
        return new()
        {
            Name = SetOf(vaults),
            Columns = 5,
            Rows = isTall ? WildStack : 4,
            HasSecondLines = isTall,
            Strips = [.. (isTall ? tallStrips : freeStrips).Select(strip => string.Join(',', strip.Split(',').Select(int.Parse).Select(Dress)))],
        };

        // A red set turns 21 to 23 into 24. The set of purple alone turns 24 into 11, and other
        // ids pass unchanged. A strip of 24,5,21 thus becomes 24,5,24 with red and 11,5,21 with
        // purple alone, but stays as it is with green, or with green and purple.
        int Dress(int id) => (vaults & Red) != 0 && id is >= RedVault and <= PurpleVault ? GoldenVault : vaults == Purple && id == GoldenVault ? High : id;
    }
}
