namespace Pelmora.Server.Machines;

using SlotGame.Machine;

/// <summary>For clients that feed the cells of their link from the server's strips, and come back into a link on those cells.</summary>
public static class LinkStrips
{
    /// <summary>The spin that starts a link announces its strips, and its last respin those of the reels that come back.</summary>
    public static void Announce(SpinData record, ReelSet link, ReelSet reels, bool free = false)
    {
        if (record is { link_respin_cnt: 0, link_respin: > 0 })
            record.next_reels = link.Texts(false);
        else if (record is { link_respin_cnt: > 0, link_respin: 0 })
            record.next_reels = reels.Texts(free);
    }

    /// <summary>
    /// Before the first respin the link is still to be announced; after it, its strips and cells are those in force, and what the reels
    /// show below them comes as a second grid.
    /// </summary>
    public static EnterData Resume(EnterData record, MachineState state, ReelSet link)
    {
        if (state.LinkLeft == 0)
            return record;
        if (state.LinkPlayed == 0)
        {
            record.next_reels = link.Texts(false);
            return record;
        }
        record.reels = link.Texts(false);
        record.syms = state.LinkCells;
        return record.WithGridBelow(state.CellsBelowLink);
    }
}
