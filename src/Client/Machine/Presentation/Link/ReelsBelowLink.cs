namespace SlotGame.Machine;

/// <summary>What the player had spun before a link, or another feature on reels of its own. The reels show it again when that ends.</summary>
public sealed class ReelsBelowLink
{
    int[]? grid;

    /// <summary>For a player who comes back: a link that goes on has one grid more than it plays on, that of the reels.</summary>
    public void Keep(SlotMachineInfo info) => grid = info.GetSymsListCount() is > 1 and int grids ? info.GetSymsAt(grids - 1) : null;

    /// <summary>For a link in free spins, as a machine has only one place for saved symbols, and these need it themselves.</summary>
    public void Keep(IEnumerable<Symbol> shown) => grid = [.. shown.Select(symbol => int.Parse(symbol.id))];

    /// <summary>Does so once, after the reels have got their strips back.</summary>
    public void Show(MachineItem machine)
    {
        if (grid is null)
            return;
        machine.ChangeSymbols(grid);
        grid = null;
    }
}
