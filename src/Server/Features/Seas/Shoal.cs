namespace Pelmora.Server.Features.Seas;

using Keltro;

/// <summary>How many of each kind are together somewhere, by the kind's id.</summary>
public sealed class Shoal : SortedDictionary<int, int>
{
    public int Total => Values.Sum();

    public long Points => this.Sum(entry => (long)entry.Value * (SeaBook.Find(entry.Key)?.Points ?? 0));

    /// <summary>The kinds that the client's books have too; it can't show others.</summary>
    public IEnumerable<(Creature Kind, int Count)> Known =>
        this.Select(entry => (SeaBook.Find(entry.Key)!, entry.Value)).Where(entry => entry.Item1 is not null);

    public int CountOf(int id) => TryGetValue(id, out int count) ? count : 0;

    /// <param name="by">Below 0 for those that leave.</param>
    public void Change(int id, int by)
    {
        int count = CountOf(id) + by;
        if (count == 0)
            Remove(id);
        else
            this[id] = count;
    }

    /// <param name="isNew">Whether the player hasn't seen a kind here yet.</param>
    public SeaItemListItemsData ToRecord(Func<int, bool> isNew)
    {
        (Creature Kind, int Count)[] known = [.. Known];
        return new SeaItemListItemsData
        {
            types = [.. known.Select(entry => entry.Kind.Letter)],
            ids = [.. known.Select(entry => entry.Kind.Id)],
            cnts = [.. known.Select(entry => entry.Count)],
            news = [.. known.Select(entry => isNew(entry.Kind.Id) ? 1 : 0)],
        };
    }
}
