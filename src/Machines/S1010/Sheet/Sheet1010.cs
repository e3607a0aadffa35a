/*
 * Defines the rules of machine 1010 that server and client share: symbol ids, marks on the clock,
 * reel strips, pays and scenarios. The server's outcomes choose a reel set by the clock's place
 * and write the extras through Clock, Scatters and StackedReel; the slot machine reads them
 * through the same slots. Both also use LimitAfter, which keeps the server's clock and the one on
 * screen from disagreeing about how far scatters may push. A changed mark, name or slot therefore
 * takes effect on both sides at once.
 */
namespace Pelmora.Contract;

/// <summary>A clock runs while the machine is played, and scatters put it forward. Its last twenty minutes bring wild reels.</summary>
public static class Sheet1010
{
    /// <summary>
    /// The strips below spell these ids out as numbers in text, and the slot machine holds the
    /// scatter's as "11", so a new value has to be carried over to those places by hand.
    /// </summary>
    public const int Wild = 10, Scatter = 11, Bell = 12;

    /// <summary>Places on the clock, in milliseconds.</summary>
    public const long Minute = 60_000, GoldenStart = 40 * Minute, SuperStart = 50 * Minute, Hour = 60 * Minute;

    /// <summary>For how long the clock runs on after a spin.</summary>
    public const long RunningTime = Minute;

    /// <summary>
    /// The first two each serve as the name of a reel set and of a scenario. The outcomes look the
    /// set up by that name and compare it with the wanted scenario, so both uses have to keep the
    /// same text. WildReel names the chance that a golden spin rolls for.
    /// </summary>
    public const string GoldenTime = "golden time", SuperGoldenTime = "super golden time", WildReel = "wild reel";
    /// <summary>
    /// For these scenarios the outcomes set the clock half a minute before a mark and ask for
    /// exactly two scatters. From 39:30 two minutes would lead to 41:30, but LimitAfter stops them
    /// at 40:00. From 59:30 the limit lies in the next hour, so the clock goes on to 61:30 and
    /// wraps to 1:30.
    /// </summary>
    public const string IntoGoldenTime = "scatters reach golden time", IntoSuperTime = "scatters reach super golden time", FullHour = "scatters end the hour";

    /// <summary>The clock stands as before the spin's own scatters. No wild reel is -1.</summary>
    public static readonly ExtraSlot Clock = new(0), Scatters = new(1), StackedReel = new(2);

    /// <summary>
    /// The order counts: a jackpot's scenario number is 8 plus its place here, which makes Grand 8,
    /// Major 9 and Mini 10. The scenario after them is fixed at 11, so a fourth jackpot would need
    /// the later numbers moved.
    /// </summary>
    static readonly JackpotSheet[] jackpots = [new("Grand", 400, 7), new("Major", 60, 6), new("Mini", 15, 5)];

    /// <summary>
    /// Spelled like the state methods of the slot machine, and shared by the scenarios that show
    /// something while the reels stop.
    /// </summary>
    static readonly string[] stop = ["SpinStopState", "SpinEndState"];

    /// <summary>
    /// Static fields are initialized from top to bottom, so jackpots, stop and the extra slots have
    /// to stay above this one, which reads them. Pays and Counts are read by number of symbols,
    /// starting at one: three Clockmakers pay 50, and three scatters give 10 free spins. In Lines
    /// each digit is the row in one column, so "01210" goes down to the bottom row and up again.
    /// </summary>
    public static readonly MachineSheet Sheet = new()
    {
        Id = 1010,
        Name = "Golden Hour Owl",
        UnlockLevel = 8,
        Sets =
        [
            new ReelSetSheet
            {
                // One strip belongs to each of the five columns, as symbol ids in the order they
                // pass. This set has no name and is the one with FreeStrips, as the outcomes keep
                // to their Main set in free spins wherever the clock stands. The super golden
                // strips hold no 10 at all, so there wilds come only from the wild reel, whereas
                // the strips here carry them singly.
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "8,5,7,1,7,9,2,5,2,11,8,3,8,3,4,6,3,8,6,9,4,9,7,3,6,12,5,9,8,7,11,2,9,8,7,1,10,4,7,6,5,9,1,4,1,12,12,5,2,3,4,6,2,6",
                    "7,3,4,8,5,3,6,4,1,9,3,9,1,10,1,8,12,11,7,4,5,3,2,9,10,7,1,10,7,6,5,12,12,8,6,9,10,9,3,2,8,2,7,9,2,4,2,8,7,6,5,4,6,5,6,8,11",
                    "9,5,10,6,7,10,7,8,1,11,12,1,6,7,12,12,5,8,7,3,9,3,4,3,6,9,11,7,8,9,2,4,5,2,9,7,6,4,8,6,1,5,8,4,3,2,6,9,8,1,3,5,10,2,4,10,2",
                    "6,9,2,7,1,7,12,11,9,3,5,6,8,5,8,7,4,1,9,6,9,1,10,8,4,7,2,4,8,3,1,8,2,9,11,8,6,3,5,6,7,3,5,3,4,10,2,7,9,2,10,12,12,4,6,10,5",
                    "2,9,7,6,1,6,11,6,7,3,2,7,9,10,4,9,2,8,9,1,5,4,7,1,3,9,7,3,8,10,9,4,3,5,6,5,3,6,1,8,6,4,2,5,7,2,8,4,5,8,12,8,12,12,11,10",
                ],
                FreeStrips =
                [
                    "3,4,5,8,4,3,5,9,8,4,11,6,9,2,7,1,11,8,9,7,9,2,8,3,7,3,7,5,6,2,12,12,4,10,6,12,2,1,8,1,9,4,7,9,5,10,6,3,2,6,7,1,5,8,6",
                    "5,3,8,9,7,3,12,3,9,7,1,2,8,11,9,3,4,5,6,5,1,7,11,8,4,5,10,2,9,7,10,6,9,12,12,4,6,4,2,7,2,8,9,10,3,5,6,7,1,2,8,6,1,6,4,8,10",
                    "7,5,2,7,4,8,9,3,7,9,6,12,6,2,8,10,4,6,1,8,1,5,10,2,7,3,4,9,1,3,5,4,7,11,1,6,4,3,5,9,10,9,2,8,12,12,9,6,3,10,8,6,2,11,7,5,8",
                    "3,2,8,11,5,8,1,7,6,3,10,1,9,5,3,1,4,8,3,9,3,2,12,2,4,6,10,9,2,6,4,10,8,4,8,11,6,5,9,12,12,7,4,7,5,7,9,6,7,6,2,10,5,1,7,9,8",
                    "4,6,9,7,12,12,2,9,5,1,5,8,7,8,3,4,3,11,8,1,7,4,8,9,1,2,9,3,11,4,7,2,5,2,9,7,6,1,6,5,10,8,3,6,12,5,6,10,7,8,10,3,4,10,2,9,6",
                ],
            },
            new ReelSetSheet
            {
                Name = GoldenTime,
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "8,2,8,6,9,4,1,3,6,11,2,5,7,8,7,6,4,3,5,1,9,3,7,5,3,4,1,2,7,12,8,6,9,4,3,9,2,1,3,9,5,7,4,1,6,2,8,12,12,7,6,11,8,5,9",
                    "6,5,10,3,6,12,4,6,12,12,4,5,8,3,1,4,5,9,3,8,7,8,3,9,2,9,11,3,2,1,7,1,9,7,8,4,5,7,4,6,5,6,3,7,8,2,1,7,8,6,11,2,9,2,1,9",
                    "1,3,8,6,9,6,5,1,2,3,4,3,9,7,3,7,9,6,4,10,8,2,8,5,4,6,11,1,12,4,8,11,7,3,8,3,7,2,1,2,9,1,6,5,7,4,5,9,12,12,8,5,2,7,9,6",
                    "11,9,4,5,2,1,9,3,8,9,1,4,3,5,12,8,1,9,5,7,2,7,3,9,2,6,3,4,2,6,7,11,7,3,7,12,12,6,5,2,7,6,3,9,1,8,10,4,8,1,8,6,8,4,6,5",
                    "8,5,1,2,6,3,12,6,8,6,1,2,5,4,8,2,11,7,5,6,5,3,4,1,7,3,9,4,5,9,8,7,2,7,3,11,3,12,12,1,4,2,9,7,6,9,8,3,4,8,10,1,9,6,9,7",
                ],
            },
            new ReelSetSheet
            {
                Name = SuperGoldenTime,
                Columns = 5,
                Rows = 3,
                Strips =
                [
                    "4,7,11,1,6,2,8,1,8,1,9,8,6,5,2,6,5,8,5,9,8,9,8,3,7,12,12,5,3,7,4,6,7,3,6,7,3,1,6,12,9,6,2,7,4,5,4,9,2,3,9,7,8,9,4,11",
                    "4,7,2,7,8,6,2,4,5,4,12,12,9,6,8,4,2,3,1,9,1,7,9,5,6,9,3,6,8,3,5,11,9,7,12,9,4,5,3,7,9,5,6,1,6,8,1,2,8,7,6,8,7,3,11,8",
                    "8,5,7,2,1,7,2,11,8,6,8,9,4,6,1,8,7,9,3,4,3,4,2,5,7,9,8,4,9,3,6,5,4,7,11,12,12,6,5,9,3,1,7,2,1,7,6,8,9,6,8,6,5,3,12,9",
                    "3,1,5,9,7,9,11,12,6,3,4,1,8,6,9,5,4,2,7,8,7,1,8,6,7,3,5,9,7,6,9,5,6,3,7,12,12,5,4,9,4,1,7,9,8,2,8,2,6,8,11,3,6,4,2,8",
                    "7,8,9,7,9,3,2,11,8,9,8,3,6,9,4,11,6,4,3,1,7,5,7,8,5,6,5,2,6,9,5,3,1,4,6,7,6,7,9,2,4,5,3,8,4,9,8,1,12,12,2,6,12,1,7,8",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Clockmaker") { Pays = [0, 0, 50, 150, 500] },
            new(2, "Cat") { Pays = [0, 0, 30, 100, 250] },
            new(3, "Hourglass") { Pays = [0, 0, 25, 60, 150] },
            new(4, "Candle") { Pays = [0, 0, 20, 50, 120] },
            new(5, "Key") { Pays = [0, 0, 15, 40, 100] },
            new(6, "Ace") { Pays = [0, 0, 10, 25, 60] },
            new(7, "King") { Pays = [0, 0, 10, 25, 60] },
            new(8, "Queen") { Pays = [0, 0, 5, 15, 40] },
            new(9, "Jack") { Pays = [0, 0, 5, 15, 40] },
            new(Wild, "Owl", SymbolKinds.Wild),
            new(Scatter, "Watch", SymbolKinds.Scatter),
            new(Bell, "Bell", SymbolKinds.Jackpot),
        ],
        Lines =
        [
            "11111", "00000", "22222", "01210", "21012", "00100", "22122", "12221", "10001", "01110",
            "21112", "01010", "21212", "10101", "12121", "11011", "11211", "02020", "20202", "00122",
        ],
        Jackpots = jackpots,
        FreeSpins = new FreeSpinSheet { Counts = [0, 0, 10, 15, 20], MoreCounts = [0, 0, 5], Multiplier = 2 },
        ExtrasLength = StackedReel.End,
        LeavesStrips = true,
        Features =
        [
            new("THE CLOCK", "It runs while you play, and rests during free spins and one minute after your last spin. One or two scatters move it ahead by a minute each, up to the next golden mark.", Scatter),
            new("GOLDEN TIME", "In the last twenty minutes of the hour, a light can turn a whole reel wild on any spin.", Wild)
            {
                Steps = [("40:00", "GOLDEN: WILD REELS"), ("50:00", "SUPER: MORE OF THEM")],
                Climbs = true,
            },
        ],
        Scenarios =
        [
            new(1, IntoGoldenTime) { Passes = stop },
            new(2, GoldenTime) { Passes = stop },
            new(3, IntoSuperTime) { Passes = stop },
            new(4, SuperGoldenTime) { Then = [new(ScenarioMoment.PaidSpin, WildReel)], Passes = stop },
            new(5, "free spins in golden time") { First = GoldenTime, Then = [new(ScenarioMoment.PaidSpin, Scenario.FreeSpins)], Passes = ["FreespinStartState", "FreespinEndState"] },
            new(6, FullHour) { Passes = stop },
            new(7, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, Scenario.FreeSpins)], Passes = ["ExtraspinState", "FreespinEndState"] },
            .. jackpots.Select((jackpot, grade) => new ScenarioSheet(8 + grade, Scenario.JackpotNamed(jackpot.Name)) { Passes = ["HitJackpotState"] }),
            new(11, "big win"),
            new(12, Scenario.NoWin),
        ],
    };

    /// <summary>How far the scatters of one spin can put the clock forward. Super golden time runs over into the next hour.</summary>
    public static long LimitAfter(long position) => position < GoldenStart ? GoldenStart : position < SuperStart ? SuperStart : SuperStart + Hour;
}
