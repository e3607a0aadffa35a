namespace SlotGame.Machine;

/// <summary>A place on the reels, on which a sticky symbol may lie above the reel's own.</summary>
/// <param name="Row">From the bottom.</param>
public readonly record struct ReelCell(BaseReel Reel, int Column, int Row)
{
    /// <summary>The reel's own symbol.</summary>
    public Symbol Landed => Reel.GetMainSymbol(Row);

    /// <summary>The sticky symbol where there is one.</summary>
    public Symbol Shown => Reel.GetMainSymbol(Row, true);

    public bool IsSticky => Reel.IsStickyMainSymbol(Row);

    /// <summary>Reel by reel from the left, each from its row 0.</summary>
    public static IEnumerable<ReelCell> AllOf(ReelGroup group)
    {
        for (int column = 0; column < group.Column; column++)
            for (int row = 0; row < group.Row; row++)
                yield return new ReelCell(group.GetReel(column)!, column, row);
    }

    /// <summary>Reel by reel from the left, each from its top row.</summary>
    public static IEnumerable<ReelCell> DownEachReel(ReelGroup group) => AllOf(group).Select(cell => cell with { Row = group.Row - 1 - cell.Row });

    /// <summary>The wilds that aren't held yet.</summary>
    public static IEnumerable<ReelCell> LooseWildsOf(ReelGroup group) => AllOf(group).Where(cell => !cell.IsSticky && cell.Landed.isWild);

    /// <summary>Lays a sticky symbol over the cell: a copy of what has landed, unless another is named.</summary>
    public Symbol Hold(string? id = null) => Reel.AddStickyMainSymbol(Row, id ?? Landed.id);
}
