namespace SlotGame.Machine;

/// <summary>
/// Symbols that must stay whole on a reel: a long symbol, a stack or a group. Finds where a strip can go on from what the
/// reel shows.
/// </summary>
/// <param name="findBlock">The kind of block that an id belongs to, or <see cref="None"/>.</param>
/// <param name="getCount">How many cells a kind of block has.</param>
/// <param name="isHead">Answers true for an id that only the lowest cell of a block has.</param>
sealed class SymbolBlocks(Func<string, int> findBlock, Func<int, int> getCount, Func<string, bool>? isHead = null)
{
    public const int None = -1;

    /// <summary>No search along a strip goes beyond this index.</summary>
    const int MAX_INDEX_VALUE = 1000;

    /// <summary>The next index from this one on where a blank follows a symbol, or a symbol a blank.</summary>
    public static int FindTurn(ReelStrip strip, string blankSymbolID, bool isTopBlank, int index) =>
        isTopBlank ? FindSymbol(strip, blankSymbolID, index) : FindBlank(strip, blankSymbolID, index);

    public int Find(string id) => findBlock(id);

    /// <summary>How many cells of the block at this index are still to come, itself included.</summary>
    public int CountAhead(ReelStrip strip, int index)
    {
        int block = Find(strip.GetID(index)), cells = 1;
        if (IsHead(strip.GetID(index)))
            return getCount(block);
        while (cells < strip.Length && Find(strip.GetID(index + cells)) == block && !IsHead(strip.GetID(index + cells)))
            cells++;
        return LastOfRun(cells, block);
    }

    /// <summary>How many cells the block at the top still lacks.</summary>
    /// <param name="getIdBelow">The id so many cells below the top.</param>
    /// <param name="cellCount">How many cells there are to ask for.</param>
    public int CountMissing(Func<int, string> getIdBelow, int cellCount)
    {
        int block = Find(getIdBelow(0)), cells = 1;
        if (block == None)
            return 0;
        while (cells < cellCount && !IsHead(getIdBelow(cells - 1)) && Find(getIdBelow(cells)) == block)
            cells++;
        return getCount(block) - LastOfRun(cells, block);
    }

    /// <summary>
    /// Moves the index to where the block at the top goes on, or past a block that would be cut there. False when nothing
    /// needs to be whole.
    /// </summary>
    public bool Join(ReelStrip strip, int topBlock, int missing, ref int next)
    {
        int nextBlock = Find(strip.GetID(next));
        if (missing == 0 && nextBlock == None)
            return false;
        if (missing == 0 || nextBlock == topBlock)
        {
            next += CountAhead(strip, next) - missing;
            return true;
        }
        while (next < MAX_INDEX_VALUE && Find(strip.GetID(next)) != topBlock)
            next++;
        next += getCount(topBlock) - missing;
        return true;
    }

    /// <summary>A strip of nothing but blanks stays where it is.</summary>
    static int FindSymbol(ReelStrip strip, string blankSymbolID, int index)
    {
        for (int i = index; i < index + strip.Length; i++)
            if (strip.GetID(i) != blankSymbolID)
                return i;
        return index;
    }

    static int FindBlank(ReelStrip strip, string blankSymbolID, int index)
    {
        while (index < MAX_INDEX_VALUE && strip.GetID(index) != blankSymbolID)
            index++;
        return index;
    }

    bool IsHead(string id) => isHead?.Invoke(id) ?? false;

    /// <summary>Of several blocks in a row only the one at the end counts.</summary>
    int LastOfRun(int cells, int block) => (cells - 1) % Math.Max(1, getCount(block)) + 1;
}
