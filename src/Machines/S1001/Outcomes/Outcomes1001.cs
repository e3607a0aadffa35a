namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>Every reel full of banners adds one to the multiplier of all wins.</summary>
public sealed class Outcomes1001(MachineSheet sheet) : SheetMachine(sheet)
{
    protected override void PayReels(Round round)
    {
        base.PayReels(round);
        round.Multiplier = 1 + CountFullReels(round.Cells);
    }

    /// <summary>Wanted wins are reckoned without the multiplier, so no reel may be full in them.</summary>
    protected override Func<int[], bool>? FitFor(Round round)
    {
        if (round.Wants(Sheet1001.TallWilds))
            return cells => CountFullReels(cells) >= 2 && LineWin(round, cells) > 0 && FreeSpinsFor(round.State, cells) == 0;
        return base.FitFor(round) is { } fits ? cells => fits(cells) && CountFullReels(cells) == 0 : null;
    }

    protected override Func<int, bool> WelcomeFor(Round round) =>
        round.Wants(Sheet1001.TallWilds) ? id => id == Sheet1001.Banner : base.WelcomeFor(round);

    int CountFullReels(int[] cells)
    {
        int count = 0;
        for (int reel = 0; reel < Main.Sheet.Columns; reel++)
        {
            int cell = reel;
            while (cell < cells.Length && cells[cell] == Sheet1001.Banner)
                cell += Main.Sheet.Columns;
            count += cell < cells.Length ? 0 : 1;
        }
        return count;
    }
}
