namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>Fills a machine's extras by their named slots. What isn't set is 0.</summary>
public sealed class ExtrasWriter(int length)
{
    readonly List<long> values = [.. new long[length]];

    public static implicit operator long[](ExtrasWriter writer) => [.. writer.values];

    public ExtrasWriter Set(ExtraSlot slot, long value) => Set(slot, Enumerable.Repeat(value, 1));

    public ExtrasWriter Set(ExtraSlot slot, bool value) => Set(slot, value ? 1 : 0);

    public ExtrasWriter Set(ExtraSlot slot, int[] run) => Set(slot, run.Select(value => (long)value));

    /// <summary>A shorter run leaves the rest of the slot as it is.</summary>
    /// <exception cref="ArgumentException">The values would spill into the next slot, or the slot lies beyond the end.</exception>
    public ExtrasWriter Set(ExtraSlot slot, IEnumerable<long> run)
    {
        if (slot.End > values.Count)
            throw new ArgumentException($"{slot} lies beyond {values.Count} extras");
        int index = slot.Index;
        foreach (long value in run)
        {
            if (index == slot.End)
                throw new ArgumentException($"Too many values for {slot}");
            values[index++] = value;
        }
        return this;
    }

    /// <summary>For records of which there are more or fewer, behind the slots.</summary>
    public ExtrasWriter Append(params ReadOnlySpan<long> record)
    {
        values.AddRange(record);
        return this;
    }
}
