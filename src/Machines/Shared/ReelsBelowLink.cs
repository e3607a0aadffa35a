namespace SlotGame.Machine;

/// <summary>What a player who comes back into a link had spun before it. The reels show it again when the link ends.</summary>
public sealed class ReelsBelowLink
{
    int[]? grid;

    /// <summary>To be called on entering: a link that goes on has a second grid, that of the reels.</summary>
    public void Keep(SlotMachineInfo info) => grid = info.GetSymsAt(1);

    /// <summary>Does so once, after the reels have got their strips back.</summary>
    public void Show(MachineItem machine)
    {
        if (grid is null)
            return;
        machine.ChangeSymbols(grid);
        grid = null;
    }
}
