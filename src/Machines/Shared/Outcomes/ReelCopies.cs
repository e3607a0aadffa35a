namespace Pelmora.Server.Machines;

public static class ReelCopies
{
    /// <summary>The grid, in which the clones now show what the source reel does.</summary>
    public static int[] Cloned(this ReelSet reels, int[] cells, int source, IEnumerable<int> clones)
    {
        foreach (int clone in clones)
            foreach (int cell in Grid.CellsOf(reels.MaskOf(clone)))
                cells[cell] = cells[cell - clone + source];
        return cells;
    }
}
