namespace SlotGame.Machine;

/// <summary>What the player had spun before a link. The reels show it again when the link ends.</summary>
public sealed class ReelsBelowLink
{
    int[]? grid;

    /// <summary>For a player who comes back: a link that goes on has a second grid, that of the reels.</summary>
    public void Keep(SlotMachineInfo info) => grid = info.GetSymsAt(1);

    /// <summary>For a link in free spins, as a machine has only one place for saved symbols, and these need it themselves.</summary>
    public void Keep(ReelGroup reels) => grid = [.. reels.ListShown(true).Select(symbol => int.Parse(symbol.id))];

    /// <summary>Does so once, after the reels have got their strips back.</summary>
    public void Show(MachineItem machine)
    {
        if (grid is null)
            return;
        machine.ChangeSymbols(grid);
        grid = null;
    }
}
