namespace Keltro.Lobby;

using System.Globalization;

/// <summary>Ids and their changes as two lists for a request: "101,7" and "2,-1".</summary>
public readonly record struct ItemCountDiffSummary(string items, string item_cnts);

/// <summary>By how much the number of each kind has changed, in the order in which the kinds came up.</summary>
public class ItemCountDiff
{
    readonly OrderedDictionary<int, int> diff = [];

    public int TotalCount => diff.Values.Sum();

    public (int Id, int Count)[] Changes => [.. diff.Select(entry => (entry.Key, entry.Value))];

    public void Write(int id, int countOffset) => diff[id] = ItemCount(id) + countOffset;

    public int ItemCount(int id) => diff.GetValueOrDefault(id);

    public bool HasAnyChange() => diff.Values.Any(offset => offset != 0);

    public void Clear() => diff.Clear();

    /// <summary>Tells one kind's change, and forgets all.</summary>
    public int Consume(int id)
    {
        int count = ItemCount(id);
        Clear();
        return count;
    }

    public ItemCountDiffSummary Summarize()
    {
        ItemCountDiffSummary summary = new(Join(diff.Keys), Join(diff.Values));
        Clear();
        return summary;
    }

    static string Join(IEnumerable<int> numbers) => string.Join(',', numbers.Select(number => number.ToString(CultureInfo.InvariantCulture)));
}
