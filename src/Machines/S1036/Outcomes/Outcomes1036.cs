/*
 * Tells the shared outcome logic which line is the jackpot and which cells fit a wanted one-pot or
 * two-pot result, and marks the tree on a round that has a ninefold pay.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1036;

public sealed class Outcomes1036(MachineSheet sheet) : ClassicOutcomes<MachineState>(sheet)
{
    protected override int JackpotOn(int left, int center, int right) => (left, center, right) is (LuckyPot, LuckyPot, LuckyPot) ? 0 : -1;

    /// <summary>
    /// Null leaves every other wanted result without a fit of its own.
    /// </summary>
    protected override Func<int[], bool>? OwnFitFor(Round round) =>
        round.Wanted is OnePot or Tree ? cells => MostPotsOnAWin(cells) == (round.Wanted == Tree ? 2 : 1) : null;

    protected override void PlayFeatures(Round round)
    {
        // Nine comes from two lucky pots on one line, as each multiplies by 3.
        if (round.Pays.Exists(pay => pay.mul == 9))
            round.Mark(Tree);
    }

    /// <summary>
    /// A line counts if it has no blank and at most one kind of symbol besides the pot. Pot, 5, pot
    /// gives 2, while pot, 5, 6 gives 0; the best line decides.
    /// </summary>
    int MostPotsOnAWin(int[] cells) => Sheet.Lines.Select(line => SymbolsAlong(line, cells))
        .Max(symbols => !symbols.Contains(Blank) && symbols.Except([LuckyPot]).Count() <= 1 ? symbols.Count(id => id == LuckyPot) : 0);
}
