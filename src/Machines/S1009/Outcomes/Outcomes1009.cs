namespace Pelmora.Server.Machines;

using Pelmora.Contract;
using static Pelmora.Contract.Sheet1009;

/// <summary>Dolphins leap to the right and leave wilds. In free spins they wait for each other first.</summary>
public sealed class Outcomes1009(MachineSheet sheet) : SheetMachine(sheet)
{
    /// <summary>How often a dolphin dives into a reel on its way.</summary>
    const double DiveChance = 0.6;

    sealed record Leaps(long[] Extras, int[] Cells);

    protected override int[] Draw(Round round) => round.State.Sticky.Over(base.Draw(round));

    protected override bool IsQuiet(Round round, int[] cells) => base.IsQuiet(round, cells) && !cells.Contains(Dolphin);

    /// <summary>The client would take the dolphins of a spin that starts free spins for those of a free spin.</summary>
    protected override bool Suits(Round round, int[] cells) => FreeSpinsFor(round.State, cells) == 0 || !cells.Contains(Dolphin);

    protected override Func<int[], bool>? FitFor(Round round) => round.Wanted switch
    {
        Leap => cells => Suits(round, cells) && CountDolphins(round, cells) > 1,
        LongLeap => cells => Suits(round, cells) && (Grid.MaskOf(cells, Dolphin) & Main.MaskOf(0)) != 0,
        Waiting => cells => CountDolphins(round, cells) is > 0 and < Pod,
        Scenario.FreeSpins => cells => FreeSpinsFor(round.State, cells) > 0 && Suits(round, cells),
        _ => base.FitFor(round),
    };

    protected override Func<int, bool> WelcomeFor(Round round) => round.Wanted is Leap or LongLeap ? id => id == Dolphin : base.WelcomeFor(round);

    protected override void PayReels(Round round)
    {
        long dolphins = Grid.MaskOf(round.Cells, Dolphin);
        if (dolphins == 0 || round.State.FreeLeft > 0 && long.PopCount(dolphins) < Pod)
        {
            round.State.Sticky.Hold(round.Cells, dolphins);
            PayGrid(round, round.Cells);
            return;
        }
        long[] paths = [.. Grid.CellsOf(dolphins).OrderBy(cell => cell % Main.ReelCount).Select(start => round.Wanted == LongLeap ? 0 : DrawPath(round, start))];
        int[] cells = Grid.With(round.Cells, paths.Aggregate(dolphins, (all, path) => all | path), Wild);
        round.Keep(new Leaps([dolphins, .. paths], cells));
        round.Mark(Leap);
        round.State.Sticky.Clear();
        PayGrid(round, cells);
    }

    protected override long[] Extras(MachineState state, Round? round) =>
        round?.Find<Leaps>()?.Extras ?? (state.IsInFreeSpins ? [state.Sticky.Mask()] : []);

    /// <summary>Who comes back finds the wilds.</summary>
    protected override void Amend(Round round) => round.State.Cells = round.Find<Leaps>()?.Cells ?? round.Cells;

    static int CountDolphins(Round round, int[] cells) => round.State.Sticky.Over(cells).Count(id => id == Dolphin);

    /// <summary>At most one cell of each reel to the right, a row from the last at most, and never a scatter.</summary>
    long DrawPath(Round round, int start)
    {
        int columns = Main.ReelCount, row = start / columns;
        long path = 0;
        for (int reel = start % columns + 1; reel < columns; reel++)
        {
            if (!round.Dice.Hits(DiveChance))
                continue;
            row = Math.Clamp(row + round.Dice.Between(-1, 1), 0, Main.Sheet.Rows - 1);
            path |= 1L << (row * columns + reel);
        }
        return path & ~MaskOf(round.Cells, SymbolKinds.Scatter);
    }
}
