namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>Respins in which reels that are full of wilds stay as they are.</summary>
public partial class SheetMachine
{
    bool HoldsWildReels => Sheet.Respins is { HoldsWildReels: true };

    /// <summary>Another reel than those that are held already has filled with wilds.</summary>
    bool HasNewWildReel(Round round) =>
        CountWildReels(round.Cells) > (round.Kind == RoundKind.Respin ? CountWildReels(round.State.Cells) : 0);

    int CountWildReels(int[] cells)
    {
        int count = 0;
        for (int reel = 0; reel < Main.Sheet.Columns; reel++)
            if (IsWildReel(cells, reel))
                count++;
        return count;
    }

    bool IsWildReel(int[] cells, int reel)
    {
        for (int cell = reel; cell < cells.Length; cell += Main.Sheet.Columns)
            if (!Is(cells[cell], SymbolKinds.Wild))
                return false;
        return true;
    }

    void HoldWildReels(int[] before, int[] cells)
    {
        for (int cell = 0; cell < cells.Length; cell++)
            if (IsWildReel(before, cell % Main.Sheet.Columns))
                cells[cell] = before[cell];
    }
}
