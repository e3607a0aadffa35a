namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1004;

/// <summary>The scatters that start free spins stay as wilds, and so does every wild that lands in them.</summary>
public sealed class Outcomes1004(MachineSheet sheet) : SheetMachine(sheet)
{
    protected override int[] CellsAtEntry(MachineState state) => HeldWildsAtEntry(state, Filler);

    protected override Func<int[], bool>? FitFor(Round round) =>
        round.Wanted == NewWild ? cells => (MaskOf(cells, SymbolKinds.Wild) & ~round.State.Sticky.Mask()) != 0 : base.FitFor(round);

    protected override void PlayFeatures(Round round)
    {
        if (round.Kind == RoundKind.Free)
            HoldWilds(round);
        else if (round.StartsFreeSpins)
            round.State.Sticky.Hold(round.Cells, MaskOf(round.Cells, SymbolKinds.Scatter), FirstWild);
    }
}
