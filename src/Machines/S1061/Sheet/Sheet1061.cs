/*
 * Holds the game's fixed data: symbol ids, the layout of the extras, reels, pays, features and
 * scenarios. Sheet is assembled from the constants and tables above it, with ListCoins and InLink
 * producing the repetitive entries. Ids carry meaning by arithmetic: a pot's coin is its link twin
 * plus a multiple of PotOffset, which PotOf and TwinOf undo. Id 62 lies 41 above Coin, so 41 / 20
 * = 2 gives bit 1 << 1, Red, and the remainder 1 gives twin 22. ChainFrom stands apart and walks
 * the link's grid of cells.
 */
namespace Pelmora.Contract;

/// <summary>Three pots that start a link of eight rows, each with a power of its own, and a gauge that leads to a super link.</summary>
public static class Sheet1061
{
    /// <summary>
    /// The link has 5 * 8 = 40 cells, numbered from left to right and then down, and 8 - 4 = 4 of
    /// its rows can be locked.
    /// </summary>
    public const int Columns = 5, Rows = 4, LinkRows = 8, LinkCells = Columns * LinkRows, LockedRows = LinkRows - Rows;
    /// <summary>
    /// The ranges touch: eight gold coins take 21 to 28, five jackpots 29 to 33, then comes the
    /// wheel, 34. A further worth or jackpot would run into the next range unless the ids behind it
    /// move.
    /// </summary>
    public const int Empty = 0, LastOrdinary = 11, Wild = 12, Coin = 21, JackpotCoin = 29, Wheel = 34, Unlock = 35, Upgrade = 36;

    /// <summary>The pots, as bits.</summary>
    public const int Purple = 1, Red = 2, Blue = 4, AllPots = Purple | Red | Blue;

    /// <summary>The coins of the three pots lie once, twice and three times this much above their twins in the link.</summary>
    public const int PotOffset = 20;
    public const int PotCount = 3, TopPotLevel = 4, GaugeSteps = 10, UnlockBet = 3, Spins = 3, PurpleSpins = 4, KeyWorth = 3;

    public const string PurpleLink = "purple pot", RedLink = "red pot", BlueLink = "blue pot", TwoPots = "two pots", Super = "super link";
    public const string Chain = "upgrade chain", Keys = "keys", WheelCoin = "wheel coin", WheelJackpot = "wheel jackpot", Coins = "coins for the pots";

    /// <summary>
    /// Each slot begins where the one before it stops: four row counts from 8 fill 8 to 11, so the
    /// keys lie at 12, and 40 values from 13 put Upgrades at 53. If LinkCells, LockedRows or
    /// PotCount changes, all later starts must move. Prizes is last, and its end gives
    /// ExtrasLength.
    /// </summary>
    public static readonly ExtraSlot PotLevels = new(0, PotCount), Gauge = new(3), AverageBet = new(4), Pots = new(5), HeldCount = new(6), LockedCount = new(7);
    public static readonly ExtraSlot RowCounts = new(8, LockedRows), KeyCount = new(12), Values = new(13, LinkCells), Upgrades = new(53, LinkCells);
    public static readonly ExtraSlot UpgradeIds = new(93, LinkCells), Prizes = new(133, LinkCells);

    /// <summary>In hundredths of the total bet.</summary>
    public static readonly int[] Worths = [50, 100, 150, 200, 300, 500, 1000, 2000];

    /// <summary>The coins that it takes to open each row, from the top.</summary>
    public static readonly int[] CoinsOfRows = [19, 13, 8, 4];

    /// <summary>
    /// The order of the names matters: the name at index i is given the offset 20 * (i + 1), and
    /// PotOf gives back bit 1 &lt;&lt; i. Purple coins thus begin at 41, Red at 61 and Blue at 81.
    /// </summary>
    static readonly string[] potNames = ["Purple", "Red", "Blue"], linkStates = Scenario.StatesOf(Scenario.Link);
    static readonly JackpotSheet[] jackpots =
        [new("Grand", 1000) { Growth = 0.002 }, new("Mega", 200) { Growth = 0.001 }, new("Major", 60), new("Minor", 20), new("Mini", 10)];

    /// <summary>
    /// Static fields are set in the order of the text, so this must stay below the tables and slots
    /// that it uses. Above them it would read them before they have their values.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1061,
        Name = "Panda Pots",
        Portrait = true,
        UnlockLevel = 43,
        Sets =
        [
            new ReelSetSheet
            {
                // One strip for each column, while the link's set has a single one for its single
                // cells. Ids from 41 up fly into pots, and 54, 74 and 94 among them are wheels.
                // The first strip has no Wild, 12.
                Columns = Columns,
                Rows = Rows,
                Strips =
                [
                    "1,6,2,41,3,11,11,4,7,1,5,8,2,62,3,9,1,4,10,2,6,5,3,83,1,7,4,2,8,3,5,44,61,1,9,2,6,4,3,10,5,1,7,2,81,4,8,3,6,5,1,9,2,7,4,3",
                    "2,7,1,12,12,3,8,4,61,5,2,9,1,6,3,82,4,10,2,5,7,1,43,3,11,11,4,6,2,12,1,8,5,3,64,81,2,7,4,1,9,3,6,5,41,2,10,1,4,8,3,6,5,7,1,2",
                    "3,8,2,81,1,6,4,12,12,5,3,7,2,42,1,9,4,6,3,10,5,63,2,1,11,11,4,7,3,12,2,8,1,5,85,41,3,6,4,2,9,1,7,5,61,3,10,2,4,8,1,6,5,54,2,3",
                    "4,9,3,42,2,7,1,12,12,5,4,6,3,81,2,8,1,10,4,5,6,61,3,2,11,11,1,7,4,12,3,9,2,5,46,62,1,6,4,3,8,2,7,5,84,1,10,3,4,6,2,8,5,74,1,3",
                    "5,10,4,61,3,6,2,12,12,1,5,7,4,41,3,8,2,9,1,6,5,82,4,3,11,11,2,7,1,12,5,8,4,3,65,81,2,6,1,4,9,3,7,5,43,2,10,1,4,6,3,8,5,94,2,1",
                ],
            },
            new ReelSetSheet
            {
                Name = "link",
                Columns = Columns,
                Rows = LinkRows,
                SingleCells = true,
                Strips = ["1,6,21,2,7,3,8,4,9,5,10,1,11,2,22,6,3,7,4,8,5,9,1,2,10,33,3,6,4,7,5,8,1,9,2,11,24,3,6,4,10,5,7,1,8,2,9,3,26,4,6,5,7,1,10,2,8,3,31,4,9,5,11"],
            },
        ],
        Symbols =
        [
            new(11, "Panda") { Pays = [0, 0, 70, 200, 700] },
            new(10, "Tiger") { Pays = [0, 0, 40, 140, 400] },
            new(9, "Crane") { Pays = [0, 0, 35, 100, 260] },
            new(8, "Teapot") { Pays = [0, 0, 25, 70, 200] },
            new(7, "Fan") { Pays = [0, 0, 20, 55, 140] },
            new(6, "Bamboo") { Pays = [0, 0, 16, 40, 100] },
            new(5, "Ace") { Pays = [0, 0, 10, 26, 70] },
            new(4, "King") { Pays = [0, 0, 10, 26, 70] },
            new(3, "Queen") { Pays = [0, 0, 8, 20, 50] },
            new(2, "Jack") { Pays = [0, 0, 8, 20, 50] },
            new(1, "Ten") { Pays = [0, 0, 8, 20, 50] },
            new(Wild, "Wild", SymbolKinds.Wild),
            .. potNames.SelectMany((name, pot) => ListCoins(PotOffset * (pot + 1), name, 6)),
            .. ListCoins(0, "Gold", Worths.Length),
            .. jackpots.Select((jackpot, grade) =>
                new SymbolSheet(JackpotCoin + grade, $"{jackpot.Name} Coin", SymbolKinds.Link) { Jackpot = grade, Text = jackpot.Name.ToUpperInvariant() }),
            new(Unlock, "Key", SymbolKinds.Link) { Text = "KEY" },
            new(Upgrade, "Firecracker", SymbolKinds.Link) { Text = "+" },
            new(Empty, "Empty", SymbolKinds.Blank),
        ],
        Lines =
        [
            "00000", "11111", "22222", "33333", "01210", "12321", "21012", "32123", "01010", "10101", "12121", "21212", "23232", "32323", "00100",
            "11011", "11211", "22122", "22322", "33233", "01110", "10001", "12221", "21112", "23332", "32223", "00122", "11233", "22100", "33211",
        ],
        Credits = 20,
        Link = new LinkSheet { Set = "link", Spins = Spins, Start = "They fill the pots, and a bursting pot starts the Panda Link." },
        Jackpots = jackpots,
        BenefitRanges = [1, 2, UnlockBet],
        ExtrasLength = Prizes.End,
        Features =
        [
            new("HOLD AND SPIN", "Purple, red and blue coins fly into their pots, and any coin can burst its pot. That starts the Panda Link with 3 spins: coins stay, and each new one in an open row resets the spins.", Coin + PotOffset)
            {
                Steps = [("4 SPINS", "PURPLE POT"), ("UPGRADES", "RED POT"), ("8 ROWS", "BLUE POT")],
            },
            new("LOCKED ROWS", "Each new coin in an open row takes 1 off every lock, and a key takes off 3. Coins behind a lock count and pay only once their row is open.", Unlock)
            {
                Steps = [.. CoinsOfRows.Reverse().Select((coins, i) => ($"{coins}", $"ROW {Rows + 1 + i}"))],
                Climbs = true,
            },
            new("UPGRADES", "With the red pot, firecrackers land. Each one spins for an amount and adds it to every coin chained to it.", Upgrade),
            new("SUPER LINK", "At bets of 6,000 or more, each link lights a lantern. The tenth has all three pots and more coins. It uses the average bet of the ten. If your bet is lower, it uses the midpoint of the two.", Coin + 3 * PotOffset),
            FeatureSheet.OfJackpots(jackpots, "A coin or a wheel in the link can carry any jackpot that your bet has unlocked.", JackpotCoin),
        ],
        Scenarios =
        [
            InLink(1, Keys, PurpleLink) with { Lasts = true },
            InLink(2, Chain, RedLink) with { Lasts = true },
            InLink(3, WheelCoin, BlueLink) with { Lasts = true },
            new(4, Super) { Passes = linkStates, Lasts = true, LowestBet = UnlockBet },
            InLink(5, WheelJackpot, TwoPots),
            new(6, Scenario.FullLink),
            .. jackpots.Select((jackpot, grade) => InLink(7 + grade, Scenario.JackpotNamed(jackpot.Name), Scenario.Link) with { LowestBet = Math.Max(0, UnlockBet - grade) }),
            new(12, Coins) { Passes = ["SpinEndState"] },
            new(13, "big win"),
            new(14, Scenario.NoWin),
        ],
    };

    /// <summary>The bit of the pot that a symbol flies into, or 0.</summary>
    public static int PotOf(int id) => id < Coin + PotOffset ? 0 : 1 << (id - Coin) / PotOffset - 1;

    /// <summary>What a pot's coin is in the link.</summary>
    public static int TwinOf(int id) => Coin + (id - Coin) % PotOffset;

    /// <summary>The cells that hang together with one, in the order in which they are found: left, right, above, below.</summary>
    public static List<int> ChainFrom(int start, Func<int, bool> belongs)
    {
        // The start is not put in at the outset, yet it gets in when belongs accepts it and a
        // found neighbour leads back to it: from 0, with 0 and 1 accepted, the chain is 1, 0.
        // Without accepted neighbours the list is empty.
        List<int> chain = [];
        Spread(start);
        return chain;

        void Spread(int cell)
        {
            // At the left and right edges -1 stands for no neighbour. Without it, cell 4 would
            // lead to 5, which lies in the next row.
            foreach (int next in (int[])[cell % Columns > 0 ? cell - 1 : -1, cell % Columns < Columns - 1 ? cell + 1 : -1, cell - Columns, cell + Columns])
            {
                // Bounds come first, so belongs is asked about cells 0 to 39. They also drop what
                // lies above the top row or below the bottom one, such as 2 - 5 = -3.
                if (next is < 0 or >= LinkCells || !belongs(next) || chain.Contains(next))
                    continue;
                // Added before going deeper, or two neighbours would call each other without end.
                // From 6, with 5, 7 and 12 accepted, the chain is 5, 7, 12.
                chain.Add(next);
                Spread(next);
            }
        }
    }

    /// <summary>
    /// The pots use the first six worths, so Purple has 41 to 46 and then its wheel at 54, and the
    /// ids between belong to no symbol. Gold uses all eight and leaves no gap.
    /// </summary>
    static SymbolSheet[] ListCoins(int offset, string name, int count) =>
    [
        .. Worths.Take(count).Select((worth, i) => new SymbolSheet(Coin + offset + i, $"{name} Coin {worth}", SymbolKinds.Link) { Worth = worth, Text = "COIN" }),
        new(Wheel + offset, $"{name} Wheel", SymbolKinds.Link) { Text = "?" },
    ];

    /// <summary>
    /// The last argument says how the link starts, and the name goes to the spins within it. The
    /// jackpots' scenarios take ids 7 to 11, which just fit between 6 and 12 while there are five
    /// of them.
    /// </summary>
    static ScenarioSheet InLink(int id, string name, string first) =>
        new(id, name) { First = first, Then = [new(ScenarioMoment.LinkSpin, name)], Passes = linkStates };
}
