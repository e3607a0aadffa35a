namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>Only stars on the middle row count. In free spins each of them raises the multiplier, from its own spin on.</summary>
public sealed class Outcomes1008(MachineSheet sheet) : SheetMachine(sheet)
{
    protected override int FreeSpinsFor(MachineState state, int[] cells) => base.FreeSpinsFor(state, MiddleRow(cells));

    /// <summary>The client raises its multiplier only while more free spins follow, so the last one brings no stars that would be lost.</summary>
    protected override bool Suits(Round round, int[] cells) =>
        base.Suits(round, cells)
        && (round.Kind != RoundKind.Free || round.State.FreeLeft > 0 || FreeSpinsFor(round.State, cells) > 0 || Count(MiddleRow(cells), SymbolKinds.Scatter) == 0);

    protected override void PayReels(Round round)
    {
        MachineState state = round.State;
        if (round.Kind == RoundKind.Free)
            state.FreeMultiplier = Math.Min(Sheet.FreeSpins!.HighestMultiplier, state.FreeMultiplier + Count(MiddleRow(round.Cells), SymbolKinds.Scatter));
        round.Multiplier = state.FreeMultiplier;
        base.PayReels(round);
    }

    protected override long[] Extras(MachineState state, Round? round) => [state.FreeMultiplier];

    int[] MiddleRow(int[] cells) => cells[Main.Sheet.Columns..(2 * Main.Sheet.Columns)];
}
