/*
 * Describes the game to both server and client: its name, the rule and steps on its help page, the
 * scenarios that can be asked for, and the states it can't reach.
 */
namespace Pelmora.Contract;

/// <summary>Keno whose last ball multiplies the win by the number of hits when it lands on a mark.</summary>
public static class Sheet1058
{
    /// <summary>
    /// Faces, message texts and help steps are counted from these two, but RollingMessage1058.State
    /// spells its multipliers out and has to be changed with them.
    /// </summary>
    public const int LowestMultiplier = 2, HighestMultiplier = 9;
    public const string MegaBall = "mega ball", BigMegaBall = "big mega ball";

    const string NoFreeSpins = "The keno base has it for machines with free spins.";

    public static readonly MachineSheet Sheet = KenoSheet.Make(1058, "Mega Ball Keno", ("Mega Ball", "On a marked spot it multiplies the win."),
        [
            new("MEGA BALL", "When the last ball lands on one of your spots, it multiplies the win by your number of hits. Jackpots are not multiplied.", KenoSheet.SpecialBall)
            {
                // Runs from X2 for 2 hits to X9 for 9 hits.
                Steps = [.. Enumerable.Range(LowestMultiplier, HighestMultiplier - LowestMultiplier + 1).Select(hits => ($"X{hits}", $"{hits} HITS"))],
            },
        ],
        [new(1, MegaBall) { Passes = [KenoSheet.WinState] }, new(2, BigMegaBall) { Passes = [KenoSheet.WinState] }]) with
    {
        Unreachable = [new("ScatterState", NoFreeSpins), new("FreespinStartState", NoFreeSpins), new("FreespinEndState", NoFreeSpins)],
    };
}
