namespace Pelmora.Server.Machines;

using SlotGame.Machine;

/// <summary>A further grid that spins beside a round's first one, with wins of its own.</summary>
public sealed class Window(ReelSet reels, int[] cells)
{
    public ReelSet Reels => reels;

    public int[] Cells { get; set; } = cells;

    public List<SpinData.Pay> Pays { get; } = [];
}
