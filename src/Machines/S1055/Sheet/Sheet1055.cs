/*
 * Holds the rules of the machine as data that server, client and looks share: symbol ids, strips,
 * pays, the layout of the extras, the board's tiles and wedges, and the scenarios. Sheet gathers
 * them into one description, and WorthOf turns the extras of an offer into its value. The client
 * repeats several of these ids, indexes and names as constants of its own, so a change here must
 * be made there as well.
 */
namespace Pelmora.Contract;

/// <summary>Three reels and a fourth of multipliers, whose briefcase opens a board of offers to take or to turn down.</summary>
public static class Sheet1055
{
    /// <summary>
    /// Ids up to Crown are on the first three reels. Blank, the multipliers after it and Scatter at
    /// the end are on the fourth, and the client checks its column against the range from Blank to
    /// Scatter.
    /// </summary>
    public const int Wild = 7, Crown = 8, Blank = MultiplierReel.Blank, Scatter = 17;

    /// <summary>What stands for the two tiles without a value.</summary>
    public const int CardTile = 555, WheelTile = 666;

    /// <summary>
    /// Offers are numbered from 0, so 4 is the fifth and final one.
    /// </summary>
    public const int LastOffer = 4, OfferPay = 1;
    /// <summary>
    /// Sent as the player's answer, and equal to the client's SPECIAL_REQUEST constants.
    /// </summary>
    public const string Take = "take", Try = "try";
    /// <summary>
    /// Names of scenarios. The server compares them with the round's wanted result, and Board also
    /// marks the feature and labels its pay.
    /// </summary>
    public const string Board = "offer board", Card = "card offer", Wheel = "wheel offer", CardAndWheel = "card and wheel", Last = "last offer", Multiplied = "multiplied win";

    /// <summary>
    /// Each slot is a start index and a length, one if left out, and each begins where the one
    /// before ends. A plain spin sends the column alone and an offer sends them all. The client
    /// reads Win at index 19 by a number of its own, so the slots can't move freely.
    /// </summary>
    public static readonly ExtraSlot Column = new(0, 3), Tiles = new(3, 12), Picks = new(15, 4), Win = new(19), OfferNumber = new(20);
    public static readonly ExtraSlot Cards = new(21, 3), Factor = new(24), BestPlay = new(25), Error = new(26);

    /// <summary>Row by row from the top left, in total bets, with how often each lights up.</summary>
    public static readonly (int Value, int Weight)[] TileValues =
        [(CardTile, 50), (100, 3), (WheelTile, 40), (20, 30), (40, 10), (15, 50), (8, 110), (10, 90), (6, 130), (3, 170), (5, 150), (2, 170)];

    /// <summary>With the clock.</summary>
    public static readonly (int Factor, int Weight)[] Wedges = [(2, 38), (5, 8), (3, 30), (7, 3), (4, 16), (6, 5)];

    /// <summary>
    /// Blanks alternate with symbols, so a blank in the middle has a symbol above and below it, and
    /// the other way round. Each multiplier and the briefcase is here at least once, which the
    /// server needs to land on the one it chose.
    /// </summary>
    public static readonly ReelSetSheet Extra = new()
    {
        Name = "extra",
        Role = ReelSetRole.Following,
        Columns = 1,
        Rows = 3,
        Strips = ["10,9,17,9,13,9,11,9,15,9,10,9,12,9,17,9,14,9,11,9,16,9"],
    };

    /// <summary>
    /// The two client states that a board passes through, spelled as in SlotMachine1055.
    /// </summary>
    static readonly string[] boardStates = ["TopDollarFeatureStart", "TopDollarFeatureEnd"];

    /// <summary>
    /// Stays below Extra, TileValues and boardStates, which its initializer reads; static fields
    /// are set in the order they are written.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1055,
        Name = "Top Offer",
        UnlockLevel = 38,
        Sets =
        [
            new ReelSetSheet
            {
                Columns = 3,
                Rows = 3,
                Strips =
                [
                    "1,6,5,3,6,4,7,5,6,2,4,6,5,8,3,6,4,5,2,6,3,5,6,4,1,5,6,3,4,6,2,5",
                    "6,2,5,4,6,3,7,6,5,1,4,6,3,5,6,8,4,5,2,6,3,5,4,6,1,5,6,3,4,2,6,5",
                    "5,3,6,4,1,6,5,2,6,4,7,5,3,6,4,5,6,8,2,5,3,6,4,1,5,6,3,4,6,2,5,6",
                ],
            },
            Extra,
        ],
        Symbols =
        [
            new(1, "Gold Seven") { Pays = [0, 0, 50] },
            new(2, "Green Seven") { Pays = [0, 0, 25] },
            new(3, "Money Bag") { Pays = [0, 0, 12] },
            new(4, "Triple Bar") { Pays = [0, 0, 7] },
            new(5, "Double Bar") { Pays = [0, 0, 4] },
            new(6, "Bar") { Pays = [0, 0, 2] },
            new(Wild, "Dollar", SymbolKinds.Wild) { Pays = [0, 0, 100] },
            new(Crown, "Jackpot", SymbolKinds.Jackpot),
            .. MultiplierReel.Symbols(2, 3, 4, 5, 10, 25, 50),
            new(Scatter, "Briefcase", SymbolKinds.Scatter),
        ],
        Lines = ["111", "000", "222", "012", "210"],
        Jackpots = [new("Grand", 100, 3)],
        ExtrasLength = Column.End,
        FeaturePays = [new(OfferPay, Board)],
        Introductions = [(Wild, "Substitutes for other symbols."), (Scatter, "On the middle row it brings you an offer.")],
        Features =
        [
            new("JACKPOTS", "3 trophies, anywhere on the first three reels, win the Grand.", Crown),
            new("FOURTH REEL", "The fourth reel stops last. A multiplier on its middle row multiplies every line win of the spin.", 16),
            new("TOP OFFER", "A briefcase on the middle row of the fourth reel opens the board. The bills that light up are your offer: take it, or try again. The fifth offer is final.", Scatter)
            {
                Steps = [(TileValues.Max(tile => tile.Value < CardTile ? tile.Value : 0), "HIGHEST BILL"), ("CARD", "PICK A HIDDEN VALUE"), ("X2-X7", "THE WHEEL MULTIPLIES")],
            },
        ],
        Scenarios =
        [
            new(1, Board) { Passes = boardStates, Lasts = true },
            new(2, CardAndWheel) { Passes = boardStates },
            new(3, Card) { Passes = boardStates },
            new(4, Wheel) { Passes = boardStates },
            new(5, Last) { Passes = [.. boardStates, "HitState"] },
            new(6, Multiplied) { Passes = ["HitState"] },
            new(7, Scenario.Jackpot),
            new(8, "big win"),
            new(9, Scenario.NoWin),
        ],
    };

    /// <summary>What an offer comes to, in total bets.</summary>
    public static long WorthOf(IReadOnlyList<long> extras)
    {
        // Bills count at face value, the card tile as the first card, and the wheel as nothing but
        // a factor on the sum. With a bill of 10, a card of 12 and a wedge of 3, the offer is (10
        // + 12 + 0) * 3 = 66 total bets.
        long[] picks = Picks.AllIn(extras);
        return picks.Sum(pick => pick switch { CardTile => Cards.In(extras), WheelTile => 0, _ => pick }) * (picks.Contains(WheelTile) ? Factor.In(extras) : 1);
    }
}
