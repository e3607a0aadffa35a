namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>Wilds that stay where they land until the free spins end.</summary>
public partial class SheetMachine
{
    /// <summary>Holds the wilds that have landed on free cells, and tells which cells these are.</summary>
    protected long HoldWilds(Round round)
    {
        long landed = MaskOf(round.Cells, SymbolKinds.Wild) & ~round.State.Sticky.Mask();
        round.State.Sticky.Hold(round.Cells, landed);
        return landed;
    }

    /// <summary>
    /// The grid for a client that holds every wild it finds on coming back to free spins. Those of the spin that started them aren't
    /// held, so another symbol stands in their place.
    /// </summary>
    protected int[] HeldWildsAtEntry(MachineState state, int filler) =>
        state.IsInFreeSpins ? state.Sticky.Over(Grid.With(state.Cells, MaskOf(state.Cells, SymbolKinds.Wild), filler)) : state.Cells;
}
