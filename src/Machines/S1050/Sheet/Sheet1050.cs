/*
 * Holds the rules of machine 1050 as data: its symbols, strips, lines, jackpots, wedges and
 * scenarios. Outcomes1050 draws and pays from Wedges, and fills the extras through WheelStop and
 * PayTypes. A wedge's jackpot is an index into Jackpots, with -1 for a wedge that pays line bets,
 * so the two lists must change together.
 */
namespace Pelmora.Contract;

/// <summary>An upright machine under a great wheel, which three scatters turn.</summary>
public static class Sheet1050
{
    /// <summary>
    /// The symbol ids are those used in the strips. The machine's own constants repeat the wild's 6
    /// and the wheel pay's 1, and have to follow a change here.
    /// </summary>
    public const int Crown = 5, Star = 6, Scatter = 7, WheelPay = 1, GrandBet = 2;
    public const string Wheel = "wheel", LastWedge = "last wedge", SmallWin = "small win";

    /// <summary>
    /// Slot 0 holds the stop and slots 1 to 5 a pay type for each line, the places from which
    /// ParsingExtras reads them.
    /// </summary>
    public static readonly ExtraSlot WheelStop = new(0), PayTypes = new(1, 5);

    /// <summary>With the clock. A wedge pays so many line bets, or the jackpot of a grade.</summary>
    public static readonly (int Credits, int Jackpot, int Weight)[] Wedges =
    [
        (0, 0, 1), (85, -1, 90), (250, -1, 40), (100, -1, 80), (500, -1, 12), (40, -1, 60), (150, -1, 60),
        (0, 2, 20), (60, -1, 80), (300, -1, 30), (125, -1, 70), (750, -1, 6), (50, -1, 70), (200, -1, 50), (90, -1, 70),
        (0, 1, 5), (80, -1, 70), (400, -1, 16), (120, -1, 60), (1000, -1, 4), (175, -1, 50), (70, -1, 56),
    ];

    /// <summary>
    /// Must match the names of the machine's wheel states, here in the order in which they run.
    /// </summary>
    static readonly string[] wheelStates = ["WheelScatterState", "WheelSpinState", "WheelEndState"];

    public static readonly MachineSheet Sheet = new()
    {
        Id = 1050,
        Name = "Starlight Wheel",
        UnlockLevel = 33,
        Portrait = true,
        Sets =
        [
            new ReelSetSheet
            {
                // The two 7s on a strip lie at least 10 places apart, so three rows show at most
                // one, and three scatters mean one on each reel.
                Columns = 3,
                Rows = 3,
                Strips =
                [
                    "1,8,4,7,3,8,6,4,2,8,5,3,4,8,1,4,7,8,3,2,4,8,6,3,8",
                    "8,2,4,6,8,3,7,4,8,1,3,4,5,8,2,4,6,8,3,7,4,8,1,3,8",
                    "4,8,3,7,8,2,4,6,8,3,1,4,8,7,3,8,4,5,2,8,6,4,3,1,8",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Carousel Horse") { Pays = [0, 0, 40] },
            new(2, "Circus Tent") { Pays = [0, 0, 20] },
            new(3, "Popcorn") { Pays = [0, 0, 8] },
            new(4, "Balloon") { Pays = [0, 0, 4] },
            new(Crown, "Jackpot", SymbolKinds.Jackpot),
            new(Star, "Star", SymbolKinds.Wild) { Pays = [0, 0, 100] },
            new(Scatter, "Ferris Wheel", SymbolKinds.Scatter),
            new(8, "Lollipop") { Pays = [0, 0, 2] },
        ],
        Lines = ["111", "000", "222", "012", "210"],
        Jackpots = [new("Grand", 1000), new("Mega", 250), new("Major", 80), new("Minor", 20, 3)],
        BenefitRanges = [GrandBet],
        ExtrasLength = PayTypes.End,
        FeaturePays = [new(WheelPay, Wheel, IsInExtras: false)],
        Introductions = [(Star, "Substitutes for other symbols."), (Scatter, "One on each reel spins the great wheel.")],
        Features =
        [
            new("WHEEL BONUS", "Three wheels, one on each reel, spin the great wheel. Its numbers multiply your line bet, a fifth of your bet.", Scatter)
            {
                // In whole bets, at five line bets to a bet: the lowest wedge of 40 gives 8 and
                // the highest of 1,000 gives 200. Three wedges hold jackpots.
                Steps = [(8, "AT LEAST"), (200, "AT MOST"), ("3", "JACKPOTS")],
            },
            new("JACKPOTS", "Win the Grand, Mega or Major on the wheel. The Grand needs a bet of 4,000 or more. Three crowns anywhere win the Minor.", Crown),
        ],
        Scenarios =
        [
            new(1, Wheel) { Passes = wheelStates },
            new(2, Scenario.JackpotNamed("Grand")) { Passes = wheelStates, LowestBet = GrandBet },
            new(3, Scenario.JackpotNamed("Mega")) { Passes = wheelStates },
            new(4, Scenario.JackpotNamed("Major")) { Passes = wheelStates },
            new(5, Scenario.Jackpot),
            new(6, LastWedge) { Passes = wheelStates },
            new(7, "big win"),
            new(8, Scenario.NoWin),
            new(9, SmallWin) { Passes = ["HitNormalState"] },
        ],
    };
}
