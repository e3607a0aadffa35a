namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1040;

/// <summary>A free spin is sent with its stars, and paid as it stands after the client has spun their reels to wilds.</summary>
public sealed class Outcomes1040(MachineSheet sheet) : SheetMachine(sheet)
{
    /// <summary>In total bets: the least win that is worth a teaser.</summary>
    const int TeasedWin = 5, StarTeasedWin = 10;
    const int StopTypes = 3;

    protected override int[] PaidGrid(Round round, int[] cells) => round.Kind == RoundKind.Free ? AfterStarSpin(cells) : cells;

    protected override int[] CellsAtEntry(MachineState state) => state.FreeLeft < state.FreeTotal ? AfterStarSpin(state.Cells) : state.Cells;

    /// <summary>The reels keep the wilds of the last star spin.</summary>
    protected override void EndFreeSpins(MachineState state)
    {
        base.EndFreeSpins(state);
        state.Cells = AfterStarSpin(state.Cells);
    }

    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        StarSpin => cells => Count(cells, SymbolKinds.Scatter) == 2 && LineWin(round, cells) > 0,
        ThreeStars => cells => Count(cells, SymbolKinds.Scatter) >= 3 && LineWin(round, cells) >= StarTeasedWin * round.State.BetInForce,
        Sevens => cells => IsQuiet(round, cells) && cells.Where((_, cell) => cell % Reels < 3).All(id => id is RedSeven or Wild),
        _ => base.FitFor(round),
    };

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted == Sevens ? id => id is RedSeven or Wild : base.WelcomeFor(round);

    protected override long[] Extras(MachineState state, Round? round) =>
        round is { Kind: RoundKind.Paid } && (round.StartsFreeSpins || round.Win >= TeasedWin * state.BetInForce)
            ? NewExtras().Set(MayTease, true).Set(StopType, round.Dice.Below(StopTypes))
            : NewExtras();

    int[] AfterStarSpin(int[] cells) => Grid.With(cells, Grid.CellsOf(Grid.MaskOf(cells, Star)).Aggregate(0L, (reels, cell) => reels | Main.MaskOf(cell % Reels)), Wild);
}
