/*
 * Describes the game as data: its rules text, the ladder of multipliers, sample rounds and the
 * counts of free spins. The constants feed both the texts and the samples, so a changed number
 * carries through to each of them.
 */
namespace Pelmora.Contract;

/// <summary>Keno whose last ball starts free spins, and in them raises their multiplier.</summary>
public static class Sheet1060
{
    public const int Spins = 12, MoreSpins = 5;

    /// <summary>By step, from the first.</summary>
    public static readonly int[] Multipliers = [4, 6, 8, 10, 15];

    /// <summary>
    /// The second sample plays 12 + 5 * 5 = 37 free spins. The first five retrigger, one for each
    /// multiplier, and the other 32 don't win, so the total is known beforehand.
    /// </summary>
    public static readonly MachineSheet Sheet = KenoSheet.Make(1060, "Sun of Ra Keno", ("Ra Ball", "On one of your spots in a winning draw, it starts free games."),
        [
            new("RA BONUS", $"When the last ball lands on one of your spots and the draw wins, you get {Spins} free games. During them it adds {MoreSpins} more and raises the multiplier of all wins.",
                KenoSheet.SpecialBall)
            {
                // Gives the labels X4, X6, X8, X10 and X15, in the order of the ladder.
                Steps = [.. Multipliers.Select(multiplier => ($"X{multiplier}", ""))],
                Climbs = true,
            },
        ],
        [
            new(1, Scenario.FreeSpins) { Then = [new(ScenarioMoment.FreeSpin, KenoSheet.FewHits), new(ScenarioMoment.FreeSpin, KenoSheet.ManyHits)] },
            new(2, "highest step")
            {
                First = Scenario.FreeSpins,
                // Further retriggers by chance could make it last for ten minutes.
                Then = [.. Enumerable.Range(0, Spins + Multipliers.Length * MoreSpins)
                    .Select(spin => new ScenarioStep(ScenarioMoment.FreeSpin, spin < Multipliers.Length ? Scenario.FreeSpins : Scenario.NoWin))],
                Passes = ["FreespinStartState", "ExtraspinState", "FreespinEndState"],
            },
        ]) with
    {
        UnlockLevel = 42,
        FreeSpins = new() { Counts = [Spins] },
    };
}
