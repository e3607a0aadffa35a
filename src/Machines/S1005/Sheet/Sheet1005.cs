/*
 * Holds the rules and numbers of machine 1005, together with the names that its server and client
 * code share. Outcomes1005 takes weights, prices and wishes from here, and the client reads a
 * choice's answer through the same slots. The Sheet object gathers reels, pays, texts and test
 * scenarios, and is built from the constants and static fields above it.
 */
namespace Pelmora.Contract;

/// <summary>Sevens fill a pot of points, which buys a better grade of the wheel that three scatters open.</summary>
public static class Sheet1005
{
    /// <summary>
    /// The symbol ids are the numbers written in the reel strips; WheelPay is not a symbol but the
    /// key under which the wheel's coins are paid.
    /// </summary>
    public const int TripleSeven = 1, Seven = 2, Wild = 9, Scatter = 10, WheelPay = 1;

    /// <summary>So many sevens bring one total bet of points.</summary>
    public const int SevensPerBet = 125;

    /// <summary>On the bronze wheel. Like every prize they come twice on silver, three times on gold.</summary>
    public const int FreeSpinCount = 5;

    /// <summary>What stands for the wedges without coins.</summary>
    public const int JackpotWedge = -1, FreeWedge = 0;

    /// <summary>
    /// These texts are compared with round.Wanted, so a scenario has to use the constants. Silver
    /// and Gold wish for a wheel and also for the points that pay for it.
    /// </summary>
    public const string Wheel = "wheel", Silver = "silver wheel", Gold = "gold wheel", Sevens = "sevens";
    /// <summary>
    /// Wishes for the choice, not the spin: DrawWedge turns them into a prize. On these wedges the
    /// least is 4, because the search leaves out the jackpot's -1 and the free spins' 0, and the
    /// top is 30.
    /// </summary>
    public const string LeastPrize = "least prize", TopPrize = "top prize", FreePrize = "free prize";

    /// <summary>
    /// Sent with spins and choices alike, in the same slot, and the client's pot reads index 0
    /// directly.
    /// </summary>
    public static readonly ExtraSlot Points = new(0);

    /// <summary>Of a choice's extras, behind the points. The wedges count from 1; the last is what the jackpot is worth afterwards.</summary>
    public static readonly ExtraSlot Stop = new(1), Coins = new(2), IsJackpot = new(3), NextJackpot = new(4);

    /// <summary>
    /// The index is the choice that the player sends and also the price in bets; index plus one
    /// multiplies the prize. The length limits the grade that can be reached, so the order must not
    /// change.
    /// </summary>
    public static readonly string[] Grades = ["BRONZE", "SILVER", "GOLD"];

    /// <summary>With the clock; prizes in total bets, on the bronze wheel.</summary>
    public static readonly (int Prize, int Weight)[] Wedges =
        [(JackpotWedge, 2), (5, 130), (10, 110), (FreeWedge, 70), (8, 120), (20, 60), (6, 130), (15, 80), (7, 70), (FreeWedge, 70), (4, 130), (30, 28)];

    /// <summary>
    /// Has to stand above Sheet: static fields are set in the order of the text, and OnWheel reads
    /// this one while Sheet is being built.
    /// </summary>
    static readonly string[] wheelStates = ["ChoiceStartState", "ChoiceEndState"];

    /// <summary>
    /// Some values here repeat others by hand. The steps 30, 60 and 90 are the top wedge times 1, 2
    /// and 3, and 5, 10 and 15 are FreeSpinCount times the same, so they must follow a change
    /// there. FreeSpins has no counts because scatters alone bring none, but it must not be null,
    /// since PlayChoice takes the multiplier from it. ExtrasLength covers the points only; a choice
    /// writes its own, longer extras.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1005,
        Name = "Carousel Sevens",
        UnlockLevel = 4,
        Sets =
        [
            new ReelSetSheet
            {
                // One strip for each column. The first has no wild (9), and each of the five holds
                // a single triple seven (1) and two red sevens (2).
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "8,7,2,6,8,10,5,7,4,8,6,3,7,8,5,1,6,7,8,4,5,8,7,10,2,8,3,7,5,6,8,4,7,6,8,5",
                    "7,8,9,6,5,8,2,7,4,6,8,10,7,5,3,8,6,9,7,4,8,5,6,1,7,8,3,6,5,10,8,4,2,6,7,8",
                    "6,8,7,10,5,8,4,9,7,6,2,8,5,7,3,6,8,4,7,9,5,8,6,1,7,8,10,5,6,3,8,7,4,2,6,8",
                    "8,5,7,9,6,8,3,7,2,5,8,6,4,7,10,8,6,5,9,7,8,4,6,1,8,7,5,3,6,8,7,2,4,6,5,7",
                    "7,6,8,4,5,7,2,8,6,3,7,10,8,5,6,9,7,8,4,6,5,1,8,7,3,6,8,5,7,4,2,10,6,7,5,8",
                ],
            },
        ],
        Symbols =
        [
            new(TripleSeven, "Triple Seven") { Pays = [0, 0, 120, 400, 1500] },
            new(Seven, "Red Seven") { Pays = [0, 0, 60, 200, 600] },
            new(3, "Carousel Horse") { Pays = [0, 0, 40, 120, 300] },
            new(4, "Drum") { Pays = [0, 0, 25, 70, 180] },
            new(5, "Teddy Bear") { Pays = [0, 0, 15, 40, 100] },
            new(6, "Soft Ice Cream") { Pays = [0, 0, 8, 25, 60] },
            new(7, "Pretzel") { Pays = [0, 0, 6, 18, 50] },
            new(8, "Cherries") { Pays = [0, 0, 5, 15, 50] },
            new(Wild, "Circus Tent", SymbolKinds.Wild),
            new(Scatter, "Ferris Wheel", SymbolKinds.Scatter),
        ],
        Lines = ["11111", "00000", "22222", "01210", "21012", "00122", "22100", "10001", "12221", "01110", "21112", "10121", "12101", "01010", "21212", "11011", "11211", "00100", "22122", "02020"],
        HitRate = (0.35, 0.6),
        Jackpots = [new("Grand", 500)],
        FreeSpins = new FreeSpinSheet { Counts = [], Multiplier = 2 },
        ExtrasLength = Points.End,
        FeaturePays = [new(WheelPay, Wheel)],
        Introductions = [(Seven, "Adds points to the pot."), (Scatter, "3 let you choose a wheel.")],
        Features =
        [
            new("SEVEN POT", $"Every seven adds points to the pot, and a triple seven adds three times as many. {SevensPerBet} sevens are worth one bet. Points stay until you spend them on a wheel.", Seven),
            new("CHOOSE YOUR WHEEL", "Three scatters let you choose a wheel. Bronze is free. Silver costs one bet of points and doubles the prizes, gold costs two and triples them.", Scatter)
            {
                Steps = [(30, "BRONZE TOP PRIZE"), (60, "SILVER TOP PRIZE"), (90, "GOLD TOP PRIZE")],
            },
            new("FREE SPINS", "The wheel can bring free spins, in which all wins are doubled.", Scatter) { Steps = [("5", "BRONZE"), ("10", "SILVER"), ("15", "GOLD")] },
            new("JACKPOTS", "Every wheel has the jackpot on it. Silver hits it twice as often as bronze, and gold three times as often.", Scatter),
        ],
        Scenarios =
        [
            OnWheel(1, Wheel, Wheel, LeastPrize) with { Lasts = true },
            OnWheel(2, Gold, Gold, TopPrize),
            OnWheel(3, Scenario.FreeSpins, Silver, FreePrize) with { Passes = Scenario.StatesOf(Scenario.FreeSpins) },
            OnWheel(4, "wheel jackpot", Silver, Scenario.JackpotNamed("Grand")),
            new(5, Sevens) { Passes = ["SevenPotAppearState"] },
            new(6, "big win"),
            new(7, Scenario.NoWin),
        ],
    };

    /// <summary>
    /// The first wish goes to the spin, the second to the choice that follows. Scenario 2 wishes
    /// for gold, which lifts the pot to two bets, and then for the top prize, which lands on wedge
    /// 30 and pays 90 bets if gold is chosen.
    /// </summary>
    static ScenarioSheet OnWheel(int id, string name, string first, string prize) =>
        new(id, name) { First = first, Then = [new(ScenarioMoment.Action, prize)], Passes = wheelStates };
}
