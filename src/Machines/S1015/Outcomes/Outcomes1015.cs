/*
 * Decides on the server which reels are twins and draws cells to match. Draw asks DrawCount for
 * the number of equal reels, picks a run of neighbours and a source within it, and copies the
 * source's symbols over the run. The chosen reels are kept with the round, where Extras finds them
 * for the client. Forced rounds and a count of 0 fall back to the ordinary draw.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1015;

/// <summary>Now and then neighbouring reels are twins of one of them; in free spins always.</summary>
public sealed class Outcomes1015(MachineSheet sheet) : SheetMachine(sheet)
{
    const double TwinChance = 0.16;

    static readonly (int Reels, int Weight)[] regularCounts = [(2, 70), (3, 22), (4, 6), (5, 2)], freeCounts = [(2, 25), (3, 40), (4, 25), (5, 10)];

    /// <param name="Reels">The source, then the clones from the nearest to the furthest.</param>
    sealed record Clones(int[] Reels);

    protected override int[] Draw(Round round)
    {
        if (round.Forced is not null || DrawCount(round) is not (> 0 and int count))
            return base.Draw(round);
        int first = round.Dice.Between(0, Main.ReelCount - count), source = first + round.Dice.Below(count);
        // The source has distance 0 and comes first; equal distances keep the lower reel first, as
        // the sort is stable. Reels 1 to 3 with source 2 give 2, 1, 3.
        Clones clones = round.Keep(new Clones([.. Enumerable.Range(first, count).OrderBy(reel => Math.Abs(reel - source))]));
        round.Mark(Twins(count));
        int[] cells;
        do
            cells = Main.Cloned(Main.Draw(round.Dice), source, clones.Reels);
        while (round.Wants(Scenario.FreeSpins) && FreeSpinsFor(round.State, cells) == 0);
        return cells;
    }

    /// <summary>
    /// Reels are sent counted from 1, so 2, 1, 3 becomes 3, 2, 4. Without clones the list is empty.
    /// </summary>
    protected override long[] Extras(MachineState state, Round? round) => [.. (round?.Find<Clones>()?.Reels ?? []).Select(reel => reel + 1L)];

    static int DrawCount(Round round)
    {
        // A wanted number of twins takes precedence over chance and kind of round.
        foreach ((int reels, _) in regularCounts)
            if (round.Wanted != "" && round.Wants(Twins(reels)))
                return reels;
        return round.Kind == RoundKind.Free ? round.Dice.Pick(freeCounts) : round.Happens("twins", TwinChance) ? round.Dice.Pick(regularCounts) : 0;
    }
}
