namespace Keltro.User;

/// <summary>All the player's fish or swimmers of one kind in one place.</summary>
public class SeaItemInfo(SeaItemType type, int id, int count, int happiness, bool isNew)
{
    public SeaItemType Type { get; } = type;

    public int ID { get; } = id;

    public int Count { get; private set; } = count;

    /// <summary>What one of them adds to the happiness of its sea.</summary>
    public int Happiness { get; } = happiness;

    public bool IsNew { get; private set; } = isNew;

    /// <summary>Under which a kind stands in maps of items.</summary>
    public static string MakeKey(SeaItemType type, int id) =>
        string.Create(global::System.Globalization.CultureInfo.InvariantCulture, $"{type}{id}");

    public void UpdateNew(bool isNew) => IsNew = isNew;

    internal void Add(int count) => Count += count;
}
