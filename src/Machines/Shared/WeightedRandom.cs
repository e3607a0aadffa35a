/*
 * Draws by ticket: GetRandom takes a number from the total weight and walks the entries,
 * subtracting weights until it drops below zero. Add and Clear keep both lists and the total in
 * step, since an index must mean the same entry in each.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Draws values, each as often as its weight says.</summary>
public sealed class WeightedRandom<T>
{
    readonly List<int> weightList = [];
    readonly List<T> valueList = [];

    public WeightedRandom(params IEnumerable<(T Value, int Weight)> entries)
    {
        foreach ((T value, int weight) in entries)
            Add(value, weight);
    }

    public int TotalWeight { get; private set; }

    public void Add(T value, int weight)
    {
        valueList.Add(value);
        weightList.Add(weight);
        TotalWeight += weight;
    }

    /// <summary>The type's default when there is nothing to draw.</summary>
    public T? GetRandom()
    {
        int ticket = TotalWeight > 0 ? Chance.Range(0, TotalWeight) : 0;
        // With weights 2 and 3, ticket 3 becomes 1, then -2, giving the second value.
        for (int i = 0; i < weightList.Count; i++)
            if ((ticket -= weightList[i]) < 0)
                return valueList[i];
        return default;
    }

    public void Clear()
    {
        weightList.Clear();
        valueList.Clear();
        TotalWeight = 0;
    }
}
