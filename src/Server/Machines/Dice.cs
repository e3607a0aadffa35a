namespace Pelmora.Server.Machines;

/// <summary>The only source of chance on the server. Its host decides where it begins.</summary>
public sealed class Dice(int seed)
{
    readonly Random source = new(seed);

    /// <summary>From 0 up to, but without, the count.</summary>
    public int Below(int count) => source.Next(count);

    /// <summary>Both ends included.</summary>
    public int Between(int least, int most) => source.Next(least, most + 1);

    public T[] Shuffled<T>(IEnumerable<T> items)
    {
        T[] shuffled = [.. items];
        source.Shuffle(shuffled);
        return shuffled;
    }

    public bool Hits(double chance) => chance > 0 && source.NextDouble() < chance;

    public T Pick<T>(IReadOnlyList<T> items) => items[source.Next(items.Count)];

    /// <summary>What <see cref="Pick{T}(IReadOnlyList{ValueTuple{T, int}})"/> comes to on average.</summary>
    public static double Mean(IEnumerable<(int Value, int Weight)> items) =>
        items.Sum(item => (double)item.Value * item.Weight) / items.Sum(item => item.Weight);

    /// <summary>The more weight an item has, the more often it comes.</summary>
    public T Pick<T>(IReadOnlyList<(T Item, int Weight)> items)
    {
        int total = 0;
        foreach ((_, int weight) in items)
            total += weight;
        int left = source.Next(total);
        foreach ((T item, int weight) in items)
            if ((left -= weight) < 0)
                return item;
        throw new InvalidOperationException("Weights can't be negative");
    }
}
