/*
 * Describes the machine as data: symbols, strips, lines, jackpots, help texts and test scenarios,
 * along with the numbers that its screens and record checks share. Sheet gathers it all in one
 * object, built once from the constants and arrays above it. Jackpots are tied together by
 * arithmetic: a grade is an index in the jackpots array, is added to JackpotBubble for a symbol
 * id, and is taken from NumberAndGrade for a star count. A change to their order or number
 * therefore reaches the symbols, the scenarios and the code that reads the coins by index.
 */
namespace Pelmora.Contract;

/// <summary>A wizard of the deep with a pot of jackpot bubbles, and a link whose bubbles sink and pay by full rows.</summary>
public static class Sheet1048
{
    /// <summary>
    /// The strips name symbols by these numbers in plain text, so an id changed here has to be
    /// changed there too. TallWild and Empty stand in no strip.
    /// </summary>
    public const int Empty = 0, Wild = 12, Star = 13, Magic = 14, TallWild = 15;
    /// <summary>
    /// Ids 18 to 22 lie between these and belong to the jackpot bubbles of grades 1 to 5. From
    /// LeastCoin on, each coin bubble takes the next id, so the seven worths fill 24 to 30.
    /// </summary>
    public const int RandomJackpot = 17, BlankBubble = 23, LeastCoin = 24;

    /// <summary>A jackpot bubble's id is this plus its grade, from 1.</summary>
    public const int JackpotBubble = 17;

    /// <summary>
    /// The feature numbers that a record's pays carry. Records1048 relies on MagicPay being the
    /// only one that goes with jackpot 0.
    /// </summary>
    public const int QuickPay = 1, PickPay = 2, LinkPay = 3, MagicPay = 4;

    /// <summary>A jackpot's number is the count of stars that win it, and its grade this less the number.</summary>
    public const int NumberAndGrade = 10, LeastNumber = 5, BestNumber = 9;

    /// <summary>A bubble of the pot, or a pick, is its code plus so much for each step of its state.</summary>
    public const int StateFactor = 100;

    /// <summary>The level of a pot that boils over for a pick.</summary>
    public const int FullPot = 5;

    /// <summary>So many win the magic jackpot.</summary>
    public const int WandsForMagic = 5;

    /// <summary>
    /// Some of these names serve both a scenario and a feature pay, and PickOf adds a number to
    /// Pick, as in "bubble pick 7".
    /// </summary>
    public const string Pick = "bubble pick", LastBubble = "last bubble", TwoRows = "two rows", LinkJackpots = "link jackpots";
    public const string Stars = "stars", Wands = "wands", StarsAndMagic = "stars and magic", WandsAndJackpot = "wands and jackpot", TallWilds = "tall wilds";

    /// <summary>How many bubbles are in the pot, then all five with those first.</summary>
    public static readonly ExtraSlot Pot = new(0, 6), PotAfterPick = new(43, 6);

    /// <summary>
    /// The picks fill slots 16 to 41, right before the level at 42 and the later pot from 43.
    /// Unused picks are 0, and readers stop at the first of them.
    /// </summary>
    public static readonly ExtraSlot Picks = new(16, 26), PotLevel = new(42);

    /// <summary>What three, and four, of them pay in total bets.</summary>
    public static readonly int[] StarPays = [1, 3], WandPays = [3, 25];

    /// <summary>
    /// The position is the grade, with Magic at 0. The last argument is the count of stars, and
    /// must stay 10 less the position: Grand is 1 and needs 9, Mini is 5 and needs 5. Magic has
    /// none, since wands win it.
    /// </summary>
    static readonly JackpotSheet[] jackpots =
    [
        new("Magic", 1000) { Growth = 0.001 }, new("Grand", 400, 9), new("Mega", 120, 8), new("Major", 50, 7), new("Minor", 20, 6), new("Mini", 10, 5),
    ];

    /// <summary>
    /// Static fields are set in the order they are written, so these, like the arrays above, must
    /// stay ahead of Sheet. Below it they would still be null while it is built.
    /// </summary>
    static readonly string[] link = Scenario.StatesOf(Scenario.Link), pick = ["PickFeatureState"], result = ["ResultStartState"];

    /// <summary>
    /// Scenario ids run from 1 to 22 without a gap, and some are computed. Pick numbers 5 to 9
    /// become ids 4 to 8, and the reversed jackpots become 13 for Mini up to 18 for Magic. One more
    /// jackpot or pick number would run into the fixed id that follows.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1048,
        Name = "Bubble Magic",
        UnlockLevel = 31,
        Sets =
        [
            new ReelSetSheet
            {
                // One strip belongs to each column here, while the link's set has a single strip
                // and SingleCells. The first strip holds no 12, so no wild lands in the first
                // column. Riddle and jackpot bubbles are found only on the link's strip.
                Columns = BubbleRows.Columns,
                Rows = BubbleRows.Rows,
                Strips =
                [
                    "27,10,4,2,9,1,5,8,13,13,2,6,2,5,2,1,4,14,1,2,5,9,2,1,10,14,6,3,10,3,1,2,3,11,11,3,8,1,7,3,8,2,24,25,26,4,8,4,2,4,7,13,3,1,4,1,3,7,25,23,3,7,5,10,1,2",
                    "13,4,3,1,7,9,8,12,4,5,4,7,3,2,13,13,4,2,5,7,10,2,23,8,7,2,3,8,7,12,12,12,11,10,4,7,6,4,25,24,28,7,4,8,10,1,5,14,6,3,1,8,1,26,24,1,11,1,9,8,14,3,4,1,8,7",
                    "14,2,1,9,7,10,2,29,25,2,4,1,4,6,4,13,1,3,7,1,11,3,24,4,9,4,1,10,2,26,25,24,5,3,1,8,1,2,14,2,7,1,2,3,2,13,13,2,7,8,4,1,12,12,12,1,7,1,4,6,12,1,11,3,8,7",
                    "24,27,25,7,9,3,5,4,9,25,3,5,2,1,9,5,12,12,12,4,2,7,3,1,2,14,1,2,4,1,3,4,23,26,1,4,6,11,7,2,13,13,2,9,3,6,2,6,12,6,2,9,1,5,13,2,7,5,4,1,14,1,2,1,2,4",
                    "14,1,8,6,2,4,3,25,26,24,4,9,1,7,6,3,24,30,2,10,3,4,7,6,12,6,11,3,4,2,7,12,12,12,2,5,6,1,2,11,27,7,2,9,3,4,1,14,2,3,7,5,4,13,13,8,10,6,3,5,13,1,4,1,3,7",
                ],
            },
            new ReelSetSheet
            {
                Name = "link",
                Columns = BubbleRows.Columns,
                Rows = BubbleRows.Rows,
                SingleCells = true,
                Strips = ["1,2,24,3,4,5,25,6,7,22,8,9,10,26,11,1,2,23,3,4,5,27,6,7,8,17,9,10,11,28,1,3,5,21,7,9,2,29,4,6"],
            },
        ],
        Symbols =
        [
            new(11, "Mermaid") { Pays = [0, 0, 50, 200, 750] },
            new(10, "Jellyfish") { Pays = [0, 0, 40, 125, 400] },
            new(9, "Blowfish") { Pays = [0, 0, 30, 100, 300] },
            new(8, "Crab") { Pays = [0, 0, 25, 75, 200] },
            new(7, "Spiral Shell") { Pays = [0, 0, 20, 60, 150] },
            new(6, "Ace") { Pays = [0, 0, 15, 50, 125] },
            new(5, "King") { Pays = [0, 0, 15, 50, 125] },
            new(4, "Queen") { Pays = [0, 0, 12, 35, 80] },
            new(3, "Jack") { Pays = [0, 0, 12, 35, 80] },
            new(2, "Ten") { Pays = [0, 0, 10, 25, 60] },
            new(1, "Nine") { Pays = [0, 0, 10, 25, 60] },
            new(Wild, "Wild", SymbolKinds.Wild),
            new(Star, "Jackpot", SymbolKinds.Jackpot),
            new(Magic, "Magic", SymbolKinds.Bonus),

            // A bubble's worth counts in fiftieths of the total bet.
            .. new[] { 50, 75, 100, 150, 250, 500, 1250 }.Select((worth, i) => new SymbolSheet(LeastCoin + i, "Coin Bubble", SymbolKinds.Link) { Worth = worth, Text = "COINS" }),
            new(BlankBubble, "Empty Bubble", SymbolKinds.Link) { Text = "EMPTY" },
            new(RandomJackpot, "Riddle Bubble", SymbolKinds.Link) { Text = "?" },
            .. Enumerable.Range(1, jackpots.Length - 1).Select(grade =>
                new SymbolSheet(JackpotBubble + grade, "Jackpot Bubble", SymbolKinds.Link) { Jackpot = grade, Text = jackpots[grade].Name.ToUpperInvariant() }),

            // The screen makes it of wilds that stand on each other.
            new(TallWild, "Tall Wild", SymbolKinds.Blank),
            new(Empty, "Empty", SymbolKinds.Blank),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "10001", "12221", "11011", "11211", "01010", "21212",
            "10101", "12121", "01110", "21112", "00122", "22100", "10121", "12101", "02020", "20202", "00200", "22022",
        ],
        Link = new LinkSheet { Name = "the Bubble Drop", Set = "link", Feature = LinkPay },
        Jackpots = jackpots,
        FeaturePays = [new(QuickPay, Stars, false), new(PickPay, Pick, false), new(LinkPay, Scenario.Link), new(MagicPay, Wands, false)],
        ExtrasLength = PotAfterPick.End,
        LeavesStrips = true,
        Features =
        [
            new("HOLD AND SPIN", "6 or more bubbles start the Bubble Drop with 3 spins, and each new one resets them to 3. Bubbles sink, and a full row pays and bursts. At least one row always fills.", LeastCoin)
            {
                // The multiple is the number of rows that fill at once. Three rows are the whole
                // board, so it ends at 3, the highest that QuickHitLinkPopup1048 has a tag for.
                Steps = [("X1", "ONE ROW"), ("X2", "TWO ROWS AT ONCE"), ("X3", "THREE ROWS AT ONCE")],
            },
            new("JACKPOT BUBBLES", "In a full row they pay their jackpot, times the number of full rows. A mystery bubble spins for a jackpot. An empty bubble only fills its row.", RandomJackpot),
            new("BUBBLE PICK", "Any wild can make the pot boil over. Then pick until three bubbles match to win that jackpot. Only the bubbles in the pot take part.", Wild),
            new("STARS", "They pay anywhere on the reels.", Star) { Steps = [(StarPays[0], "3 STARS"), (StarPays[1], "4 STARS"), ("JACKPOT", "5 OR MORE")] },
            new("JACKPOTS", "Land this many stars anywhere on the reels to win a jackpot.", Star)
            {
                Steps = [.. jackpots.Skip(1).Reverse().Select(jackpot => ($"{jackpot.Symbols}", jackpot.Name.ToUpperInvariant()))],
            },
            new("MAGIC WANDS", "They pay anywhere on the reels.", Magic) { Steps = [(WandPays[0], "3 WANDS"), (WandPays[1], "4 WANDS"), ("MAGIC", $"{WandsForMagic} WANDS")] },
        ],
        Scenarios =
        [
            new(1, Scenario.Link),
            InLink(2, TwoRows) with { Lasts = true },
            InLink(3, LinkJackpots),
            .. Enumerable.Range(LeastNumber, BestNumber - LeastNumber + 1).Select(number => new ScenarioSheet(number - 1, PickOf(number)) { Passes = pick }),
            new(9, LastBubble) { Passes = pick },
            new(10, Stars) { Passes = ["HitNormalState"] },
            new(11, Wands) { Passes = ["HitBigwinState"] },
            new(12, TallWilds) { Passes = ["HitState"] },
            .. jackpots.Reverse().Select((jackpot, i) => new ScenarioSheet(13 + i, Scenario.JackpotNamed(jackpot.Name)) { Passes = result }),
            new(19, StarsAndMagic) { Passes = result },
            new(20, WandsAndJackpot) { Passes = result },
            new(21, "big win"),
            new(22, Scenario.NoWin),
        ],
    };

    /// <summary>The scenario in which the pick ends with the bubble of this number.</summary>
    public static string PickOf(int number) => $"{Pick} {number}";

    /// <summary>
    /// Worth counts in fiftieths of the bet, so 50 pays the bet once and 1250 pays it 25 times. The
    /// cast cuts off the fraction: worth 75 at a bet of 25 gives 37.5, and pays 37.
    /// </summary>
    public static long CoinsOf(double worth, long bet) => (long)(worth * 0.02 * bet);

    /// <summary>
    /// Begins with an ordinary link and asks for the named outcome at a spin within it, because
    /// full rows and link jackpots can only come up there.
    /// </summary>
    static ScenarioSheet InLink(int id, string name) => new(id, name) { First = Scenario.Link, Then = [new(ScenarioMoment.LinkSpin, name)], Passes = link };
}
