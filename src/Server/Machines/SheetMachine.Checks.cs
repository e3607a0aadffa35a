namespace Pelmora.Server.Machines;

using SlotGame.Machine;

/// <summary>
/// The tests hold every record against these. They read the record as the client does, and never the pays or the state:
/// otherwise they would compare a number with itself.
/// </summary>
public partial class SheetMachine
{
    /// <summary>What the screen adds up from a spin's extras as the win of a feature; 0 unless it is paid with this record.</summary>
    public virtual long ShownWinOf(SpinData record, int feature)
    {
        if (Sheet.Link is not { } link || feature != LinkFeature || record.extras is not { } extras)
            return 0;
        if (link.IsReplayed)
            return FullPrizeSlot.In(extras) + LandingSlot.RecordsIn(extras).Sum(landing => landing[LandingCoins]);
        if (record.link_respin_cnt == 0 || record.link_respin > 0)
            return 0;
        long[] cells = extras[..Math.Min(extras.Length, record.syms!.Length)];
        long jackpot = link.FullJackpot >= 0 ? extras.ElementAtOrDefault(cells.Length) : 0;
        return cells.Sum() * (cells.Contains(0) ? 1 : link.FullMultiplier) + jackpot;
    }

    /// <summary>What the screen shows as the win of a choice or an action, from the extras of its reply.</summary>
    public virtual long ShownWinOf(string act, long[] extras) => 0;

    /// <summary>
    /// What a client with books of its own credits for a record; null where it goes by the record's flags.
    /// </summary>
    /// <param name="held">What the client has added up so far, from the enter record's <c>free_coin</c> on.</param>
    public virtual long? BookedWinOf(SpinData record, ref long held) => null;

    /// <summary>What else a record breaks of the rules that this machine's client relies on, or null.</summary>
    public virtual string? FindFault(SpinData record) => null;
}
