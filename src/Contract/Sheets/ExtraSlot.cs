namespace Pelmora.Contract;

/// <summary>Where a value, or a run of them, stands among a machine's extras. The sheet's class names it once, for server and client.</summary>
public readonly record struct ExtraSlot(int Index, int Length = 1)
{
    /// <summary>The index behind it.</summary>
    public int End => Index + Length;

    /// <summary>Its value, or that at a place of the run; 0 where the extras are too short.</summary>
    public long In(IReadOnlyList<long>? extras, int place = 0)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(place);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(place, Length);
        return extras is not null && Index + place < extras.Count ? extras[Index + place] : 0;
    }

    public long[] AllIn(IReadOnlyList<long>? extras)
    {
        long[] values = new long[Length];
        for (int place = 0; place < Length; place++)
            values[place] = In(extras, place);
        return values;
    }

    /// <summary>The whole records of this slot's length that follow each other from here to the end.</summary>
    public IEnumerable<long[]> RecordsIn(IReadOnlyList<long>? extras)
    {
        int length = Length;
        return (extras ?? []).Skip(Index).Chunk(length).Where(record => record.Length == length);
    }
}
