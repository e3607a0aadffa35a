namespace Pelmora.Server.Machines;

using SlotGame.Machine;

public static class GridBelow
{
    /// <summary>
    /// For a player who comes back to a feature on reels of its own: the last grid of the record is what the machine's own reels show
    /// below it.
    /// </summary>
    /// <param name="strips">Of the machine's own reels, if the client has no other way to know them.</param>
    public static EnterData WithGridBelow(this EnterData record, int[] cells, string[]? strips = null)
    {
        SpinData.MachineData[] grids = record.multi_result ?? [new() { syms = record.syms, reels = record.reels, next_reels = record.next_reels }];
        record.multi_result = [.. grids, new() { syms = cells, reels = strips }];
        return record;
    }
}
