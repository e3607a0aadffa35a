namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1021;

public sealed class State1021 : MachineState
{
    /// <summary>Golden buffalos in the present free spins.</summary>
    public int Herd { get; set; }
}

/// <summary>A record shows the grid as it lands, and pays it as it is once the spin's own golden buffalos are counted.</summary>
public sealed class Outcomes1021(MachineSheet sheet) : SheetMachine<State1021>(sheet)
{
    const int FewestScatters = 3;

    protected override int[] PaidGrid(Round round, int[] cells) => round.Kind == RoundKind.Free ? Turn(cells, Own(round).Herd + CountGolden(cells)) : cells;

    protected override int[] CellsAtEntry(MachineState state) => Turn(state.Cells, Own(state).Herd);

    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        TwoGolden or FourGolden => cells => IsQuiet(round, cells) && CountGolden(cells) == (round.Wanted == TwoGolden ? 2 : 4),

        // Longer series are worth far more than the shop asks.
        Scenario.FreeSpins => cells => Count(cells, SymbolKinds.Scatter) == FewestScatters,
        _ => base.FitFor(round),
    };

    protected override void PlayFeatures(Round round)
    {
        if (round.Kind == RoundKind.Free)
            Own(round).Herd += CountGolden(round.Cells);
    }

    protected override long[] Extras(MachineState state, Round? round) => NewExtras().Set(Collected, Own(state).Herd);

    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        Own(state).Herd = 0;
    }

    static int CountGolden(int[] cells) => cells.Count(id => id == Golden);

    static int[] Turn(int[] cells, int herd) =>
        Array.ConvertAll(cells, id => id == Golden || Array.IndexOf(Turned, id) is >= 0 and int panel && panel < herd / PerPanel ? Buffalo : id);
}
