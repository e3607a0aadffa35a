namespace Pelmora.Engine;

/// <summary>
/// The order in which a camera draws: sorting layer, order, then the farther first. What is equal in all of them keeps the
/// order of the hierarchy.
/// </summary>
sealed class DrawOrder
{
    const int OrderBits = 24;
    const int OrderMiddle = 1 << (OrderBits - 1);

    readonly record struct Placed(ulong Place, int Entry);

    [ThreadStatic] static string? lastName;
    [ThreadStatic] static int lastIndex;

    Placed[] items = new Placed[256];
    Placed[] spare = new Placed[256];

    public int Count { get; private set; }

    public int this[int index] => items[index].Entry;

    public ulong PlaceAt(int index) => items[index].Place;

    /// <summary>Layers may have been defined anew since the last frame.</summary>
    public static void ForgetLayers() => lastIndex = -1;

    public static ulong Place(string layer, int order, float distance)
    {
        uint bits = BitConverter.SingleToUInt32Bits(distance);
        uint ascending = (bits & 0x80000000) != 0 ? ~bits : bits | 0x80000000;
        return WithSorting(~ascending, layer, order);
    }

    /// <summary>The same distance in another layer or order.</summary>
    public static ulong WithSorting(ulong place, string layer, int order) =>
        (ulong)LayerIndex(layer) << (32 + OrderBits) | (ulong)(Math.Clamp(order, -OrderMiddle, OrderMiddle - 1) + OrderMiddle) << 32 | place & 0xffffffff;

    /// <summary>Layer and order without the distance.</summary>
    public static ulong Sorting(ulong place) => place >> 32;

    public void Add(ulong place, int entry)
    {
        if (Count == items.Length)
        {
            Array.Resize(ref items, Count * 2);
            Array.Resize(ref spare, Count * 2);
        }
        items[Count++] = new Placed(place, entry);
    }

    public void CutTo(int count) => Count = count;

    /// <summary>Sorts what was added from there on, byte by byte from the lowest, leaving out bytes that are all alike.</summary>
    public void Sort(int start)
    {
        Span<Placed> from = items.AsSpan(start, Count - start), to = spare.AsSpan(start, Count - start);
        ulong all = ulong.MaxValue, any = 0;
        bool sorted = true;
        for (int i = 0; i < from.Length; i++)
        {
            all &= from[i].Place;
            any |= from[i].Place;
            sorted &= i == 0 || from[i].Place >= from[i - 1].Place;
        }
        if (sorted)
            return;
        Span<int> starts = stackalloc int[256];
        bool isSwapped = false;
        for (int shift = 0; shift < 64; shift += 8)
        {
            if (((all ^ any) >> shift & 255) == 0)
                continue;
            starts.Clear();
            foreach (ref Placed item in from)
                starts[(int)(item.Place >> shift & 255)]++;
            int at = 0;
            foreach (ref int bucket in starts)
                (bucket, at) = (at, at + bucket);
            foreach (ref Placed item in from)
                to[starts[(int)(item.Place >> shift & 255)]++] = item;
            Span<Placed> next = from;
            from = to;
            to = next;
            isSwapped = !isSwapped;
        }
        if (isSwapped)
            from.CopyTo(to);
    }

    static int LayerIndex(string layer)
    {
        if (lastIndex < 0 || !ReferenceEquals(layer, lastName))
            (lastName, lastIndex) = (layer, SortingLayers.IndexOf(layer) & 255);
        return lastIndex;
    }
}
