/*
 * Collects authored rows of jackpots, which GamePosterOptions turns into its own sorted list
 * through ToInfo.
 */
namespace Keltro;

using Pelmora.Engine;

/// <summary>The jackpots of all machines, a row for each, as they are written down.</summary>
public class RawJackpotRollingTable : DataAsset
{
    /// <summary>Where the rows come from.</summary>
    public string file = "";
    public List<RawJackpotRollingItem> rawJackpotRollingItems = [];

    public List<RawJackpotRollingItem> Items => rawJackpotRollingItems;

    public void Clear() => rawJackpotRollingItems = [];

    public void Add(RawJackpotRollingItem[] items) => rawJackpotRollingItems.AddRange(items);
}

[AuthoredRecord]
public class RawJackpotRollingItem
{
    public string slot_id = "";
    public string slot_name = "";
    public int jackpot_count;
    public string jackpot_name1 = "";
    public string jackpot_name2 = "";
    public string jackpot_name3 = "";

    /// <summary>
    /// Keeps as many names as the count says, from the first on: 2 drops the third, 0 leaves none.
    /// The type stays None, so JackpotType derives it from the count.
    /// </summary>
    internal JackpotRollingInfo ToInfo() => new()
    {
        slotID = slot_id,
        slotName = slot_name,
        jackpotCount = jackpot_count,
        jackpotNames = [.. new[] { jackpot_name1, jackpot_name2, jackpot_name3 }.Take(jackpot_count)],
    };
}
