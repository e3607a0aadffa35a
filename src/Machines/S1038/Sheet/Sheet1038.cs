/*
 * Holds the machine's rules as data: reels, pays, jackpots and feature texts in Sheet, and the
 * wheel's wedges in Wedges. The methods replay a wheel bonus from bare stop indexes: LevelsOf
 * starts on level 1, hands out the current level with the stop, then asks LevelAfter for the next
 * one, which in turn asks IsLevelUp. No state changes here, so a list of stops gives the same
 * levels when a spin is checked and when it is shown.
 */
namespace Pelmora.Contract;

/// <summary>A pyramid of reels. The statue nudges into the middle one and multiplies; three scatters turn a wheel of three levels.</summary>
public static class Sheet1038
{
    /// <summary>
    /// Scatter and Statue reappear as the strings "10" and "13" in SlotMachine1038, and MiddleReel,
    /// counted from 0, as REEL_LIBERTY, so they have to change together. WholeStatue is the
    /// multiplier of a statue that lands whole. WheelPay marks the pays that come from wheel stops.
    /// </summary>
    public const int Wild = 9, Scatter = 10, Statue = 13, MiddleReel = 2, WholeStatue = 10, WheelPay = 1, JackpotLevel = 3;
    public const string Wheel = "wheel", NudgeUp = "nudge up", NudgeDown = "nudge down", Liberty = "whole statue";

    /// <summary>By level, with the clock. A prize is so many total bets, or 0 for a level up; on the last level the grade of a jackpot.</summary>
    public static readonly (int Prize, int Weight)[][] Wedges =
    [
        [(1, 14), (2, 12), (5, 5), (0, 7), (1, 14), (3, 8), (2, 12), (8, 2), (1, 14), (0, 7), (4, 5), (2, 10)],
        [(3, 16), (5, 11), (10, 5), (4, 13), (0, 8), (6, 9), (3, 16), (20, 1), (4, 12), (8, 6), (5, 10), (15, 2)],
        [(0, 2), (3, 144), (2, 62), (3, 144), (1, 15), (2, 62), (3, 144), (2, 62), (1, 15), (3, 144), (2, 62), (3, 144)],
    ];

    /// <summary>
    /// Repeats the values of WHEEL_START, WHEEL_GAME and WHEEL_END in SlotMachine1038, so a rename
    /// there has to be made here too.
    /// </summary>
    static readonly string[] wheelStates = ["WheelStartState", "WheelGameState", "WheelEndState"];

    public static readonly MachineSheet Sheet = new()
    {
        Id = 1038,
        Name = "Liberty Lights",
        UnlockLevel = 22,
        Sets =
        [
            new ReelSetSheet
            {
                // Rows is the height of the tallest reel, and ReelRows says how many of those
                // cells a reel uses. Scatters, 10, are only on the first, third and fifth strips,
                // too far apart for two to show on one reel, so three of them mean one on each.
                // The third strip has its statue as a single run of five 13s, which can fill the
                // five rows or show in part at an edge.
                Columns = 5,
                Rows = 5,
                ReelRows = [3, 4, 5, 4, 3],
                Strips =
                [
                    "8,8,1,6,7,10,5,3,7,7,2,6,4,8,5,5,3,6,6,1,7,4,8,10,2,5,7,3,8,6,4,4,2,7,5,8",
                    "7,7,2,5,8,9,6,6,3,4,8,8,1,5,7,4,4,2,6,8,3,5,5,7,1,6,8,4,3,7,2,5,6,8,7,3",
                    "13,13,13,13,13,6,8,2,7,5,5,10,3,8,8,4,1,6,7,7,2,5,4,8,6,10,3,7,1,5,8,4,4,6,2,7,3,8,5,6,6,1,7,10,4,8,2,5,3,7,8,6,4,5,1,7,7,3,8,6,10,2,5,4,8,7,6,3,5,8,4,7",
                    "5,5,3,8,7,1,6,4,8,8,2,7,9,5,6,6,3,4,7,8,1,5,2,6,7,7,4,8,3,5,6,2,8,4,7,5",
                    "6,6,4,8,2,7,5,10,3,8,8,1,6,7,4,5,5,2,8,7,3,6,4,7,7,10,1,5,8,6,3,4,2,8,5,7",
                ],
            },
        ],
        Symbols =
        [
            new(1, "Eagle") { Pays = [0, 0, 20, 50, 120] },
            new(2, "Taxi") { Pays = [0, 0, 12, 30, 75] },
            new(3, "Ferry") { Pays = [0, 0, 8, 20, 50] },
            new(4, "Red Apple") { Pays = [0, 0, 6, 15, 40] },
            new(5, "Ace") { Pays = [0, 0, 4, 8, 20] },
            new(6, "King") { Pays = [0, 0, 3, 6, 16] },
            new(7, "Queen") { Pays = [0, 0, 2, 5, 12] },
            new(8, "Jack") { Pays = [0, 0, 2, 4, 10] },
            new(Wild, "Star", SymbolKinds.Wild),
            new(Scatter, "Fireworks", SymbolKinds.Scatter),
            new(Statue, "Statue", SymbolKinds.Wild),
        ],
        Credits = 40,
        HitRate = (0.45, 0.7),
        Jackpots = [new("Grand", 1000), new("Major", 150), new("Minor", 40), new("Mini", 15)],
        FeaturePays = [new(WheelPay, Wheel, IsInExtras: false)],
        Introductions = [(Wild, "Substitutes for other symbols."), (Scatter, "On reels 1, 3 and 5 they spin the wheel.")],
        Features =
        [
            new("LIBERTY NUDGE", "When part of the statue lands and a whole one would win, it nudges until it fills the middle reel. Every step raises the multiplier of all wins.", Statue)
            {
                // A nudge multiplies by its steps plus one, so one step gives X2 and four give X5.
                // A statue that lands whole takes WholeStatue instead.
                Steps = [("X2", "ONE STEP"), ("X5", "FOUR STEPS"), ("X10", "LANDS WHOLE")],
            },
            new("WHEEL BONUS", "Scatters on reels 1, 3 and 5 climb to the top of their reels. They bring a wheel spin for every cell on the way, counting their own. An arrow takes you up a level and gives you the spin back.", Scatter)
            {
                Steps = [(8, "LEVEL 1 TOP PRIZE"), (20, "LEVEL 2 TOP PRIZE"), ("JACKPOT", "ON LEVEL 3")],
                Climbs = true,
            },
            new("JACKPOTS", "Every wedge of the third wheel is a jackpot. After one spin there, the bonus goes on at level 2.", Scatter),
        ],
        Scenarios =
        [
            new(1, Wheel) { Passes = wheelStates },
            new(2, NudgeDown) { Passes = ["HitState"] },
            new(3, NudgeUp) { Passes = ["HitState"] },
            new(4, Liberty) { Passes = ["HitState"] },
            new(5, Scenario.JackpotNamed("Grand")) { Passes = wheelStates },
            new(6, Scenario.JackpotNamed("Major")) { Passes = wheelStates },
            new(7, Scenario.JackpotNamed("Minor")) { Passes = wheelStates },
            new(8, Scenario.JackpotNamed("Mini")) { Passes = wheelStates },
            new(9, "big win"),
            new(10, Scenario.NoWin),
        ],
    };

    /// <summary>
    /// The stop must be an index into the level's wedges, as no bounds are checked here. Level 3 is
    /// ruled out first because a 0 there is the grade of a jackpot, not an arrow.
    /// </summary>
    public static bool IsLevelUp(int level, long stop) => level < JackpotLevel && Wedges[level - 1][stop].Prize == 0;

    /// <summary>The level on which each of a wheel's stops is played.</summary>
    public static IEnumerable<(int Level, int Stop)> LevelsOf(IEnumerable<long> stops)
    {
        // Stops 3, 4, 0, 1 come out as (1, 3), (2, 4), (3, 0), (2, 1): two level ups, a jackpot of
        // grade 0, then a prize of 5 bets on level 2.
        int level = 1;
        foreach (long stop in stops)
        {
            yield return (level, (int)stop);
            // Moves on only after the yield, since a stop is played on the level reached before
            // it.
            level = LevelAfter(level, stop);
        }
    }

    /// <summary>
    /// Level 3 lasts one spin and falls back to 2 whatever the wedge. It is tested first, so a
    /// replay from level 1 can't climb past 3.
    /// </summary>
    public static int LevelAfter(int level, long stop) => level == JackpotLevel ? level - 1 : IsLevelUp(level, stop) ? level + 1 : level;
}
