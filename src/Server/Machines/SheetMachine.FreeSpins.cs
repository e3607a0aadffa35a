/*
 * Turns the scatters of a grid into free spins. StartFreeSpins takes the number from FreeSpinsFor,
 * then extends a running series, opens a choice or has BeginFreeSpins start a series. Drawing also
 * calls FreeSpinsFor on grids it may reject, so that must change no state.
 */
namespace Pelmora.Server.Machines;

using Pelmora.Contract;

public partial class SheetMachine
{
    /// <summary>The free spins that a grid wins, or 0.</summary>
    protected virtual int FreeSpinsFor(MachineState state, int[] cells)
    {
        if (Sheet.FreeSpins is not { } free || Count(cells, SymbolKinds.Scatter) is not (> 0 and int scatters))
            return 0;
        int[] counts = state.IsInFreeSpins && free.MoreCounts is { } more ? more : free.Counts;
        // Indexed by scatters less one; the last entry serves higher counts: with three entries,
        // five scatters read index 2.
        int spins = counts[Math.Min(scatters, counts.Length) - 1];
        bool repeatsChoice = spins > 0 && state.IsInFreeSpins && free.MoreCounts is null && state.Choice >= 0;
        return repeatsChoice ? free.Choices[state.Choice].Spins : spins;
    }

    protected virtual void StartFreeSpins(Round round)
    {
        MachineState state = round.State;
        int spins = FreeSpinsFor(state, round.Cells);
        if (spins == 0 || round.Kind == RoundKind.Respin)
            return;
        if (state.IsInFreeSpins)
        {
            state.FreeTotal += spins;
            state.FreeLeft += spins;
        }
        else if (Sheet.FreeSpins!.Choices.Length > 0)
        {
            // No spins are set yet: PlayChoice sets them with the multiplier.
            state.MustChoose = true;
            round.Mark(Scenario.FreeSpins);
        }
        else
        {
            BeginFreeSpins(round, spins, Sheet.FreeSpins.Multiplier);
        }
    }

    /// <summary>Starts a series; after the link, when the same spin has started one.</summary>
    protected static void BeginFreeSpins(Round round, int spins, int multiplier = 1)
    {
        MachineState state = round.State;
        state.FreeTotal = state.FreeLeft = spins;
        state.FreeMultiplier = multiplier;
        // LinkLeft must be set before this runs; PlayLink clears the flag when the link ends.
        state.FreeWaits = state.LinkLeft > 0;
        round.StartsFreeSpins = true;
        round.Mark(Scenario.FreeSpins);
    }
}
