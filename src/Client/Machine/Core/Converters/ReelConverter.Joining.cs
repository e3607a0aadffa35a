namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>
/// How a reel goes over from the symbols that it shows to others. A block is a long symbol, a stack or a group: whatever
/// must stay whole.
/// </summary>
public partial class ReelConverter
{
    SymbolBlocks blocks;

    /// <summary>The strip was replaced while the reel turns: goes on where the blocks fit together.</summary>
    void JoinNewStrip(BaseReel reel)
    {
        int reelIndex = reelGroup.GetReelIndex(reel);
        if (IsFrozen || reelIndex < 0)
            return;
        ReelStrip strip = reel.reelStrip;
        int rowsBelowTop = reel.mainSymbolsLength + reel.SubSymbolsHalfLength;
        int next = strip.CurrentIndex + rowsBelowTop;
        bool joined = false;
        if (converter.reelIndexes.Contains(reelIndex))
        {
            if (IsLong)
                LongSymbol.JoinStrip(strip);
            int top = reel.AllSymbolsLength - 1;
            int missing = blocks.CountMissing(rows => reel.GetSymbol(top - rows).id, reel.AllSymbolsLength);
            joined = blocks.Join(strip, blocks.Find(TopSymbol(reel).id), missing, ref next);
        }
        bool isTopBlank = IsBlankSymbol(TopSymbol(reel).id);
        if (isBlank && (isTopBlank || !joined))
            next = SymbolBlocks.FindTurn(strip, blankSymbolID, isTopBlank, next);
        strip.Jump(next - rowsBelowTop);
    }

    /// <summary>
    /// The reel is about to land: the symbols that it shows turn into the lower part of a block whose upper part comes
    /// first on the strip.
    /// </summary>
    void JoinResult(int reelIndex, BaseReel reel)
    {
        ReelStrip strip = reel.reelStrip;
        int next = reel.StopIndexOnReelStrip + reel.NudgeCount - reel.SubSymbolsHalfLength;
        int passing = 0;
        bool joined = false;
        if (converter.reelIndexes.Contains(reelIndex) && converter.convertType != ConvertType.None)
        {
            ClearTopBlock(reel);
            joined = BeginBlock(reel, strip, next, ref passing);
        }
        if (isBlank)
        {
            bool isTopBlank = IsBlankSymbol(TopSymbol(reel).id);
            bool isNextAlike = IsBlankSymbol(strip.GetID(next)) == isTopBlank;
            if (isNextAlike && (isTopBlank || !joined))
                passing++;
        }
        reel.SetPassStripCount(reel.PassStripCount + passing);
    }

    /// <summary>Parts of blocks that the nudge has pushed out of the window don't wait there for the next spin.</summary>
    void ClearNudgedRows(BaseReel reel)
    {
        int hiddenRows = Math.Min(reel.NudgeCount, reel.SubSymbolsHalfLength);
        for (int i = 0; i < hiddenRows; i++)
        {
            int row = reel.AllSymbolsLength - 1 - i;
            if (IsInBlock(reel, row))
                Fill(reel, row);
        }
    }

    /// <summary>Fills what lies at the top of the reel, since it would be cut off there.</summary>
    void ClearTopBlock(BaseReel reel)
    {
        int top = reel.AllSymbolsLength - 1, below = top;
        while (below >= 0 && IsInBlock(reel, below))
            below--;
        if (below == top)
            return;
        if (!isBlank)
        {
            for (int row = below + 1; row <= top; row++)
                Fill(reel, row);
            return;
        }
        below = Math.Max(0, below);
        bool isOrdinary = below > 0 && IsBlankSymbol(reel.GetSymbol(below - 1).id);
        for (int row = below; row <= top; row++, isOrdinary = !isOrdinary)
        {
            if (isOrdinary)
                Fill(reel, row);
            else
                reel.ChangeSymbol(row, blankSymbolID);
        }
    }

    /// <param name="next">The strip's first index after the landing has begun.</param>
    /// <param name="passing">Grows when a cell more has to come in before that one.</param>
    bool BeginBlock(BaseReel reel, ReelStrip strip, int next, ref int passing)
    {
        string nextId = strip.GetID(next);
        if (blocks.Find(nextId) == SymbolBlocks.None || IsLong && nextId == converter.longSymbolID)
            return false;
        int cells = converter.count - blocks.CountAhead(strip, next), top = reel.AllSymbolsLength - 1;
        if (cells > 0 && isBlank && !IsBlankSymbol(reel.GetSymbol(top - cells).id))
        {
            passing++;
            cells--;
        }
        if (cells <= 0)
            return false;

        int lowest = Math.Max(0, top - cells + 1);
        for (int row = lowest; row <= top; row++)
            reel.ChangeSymbol(row, strip.GetID(next - passing - 1 - top + row));
        for (int row = lowest - 1; row >= 0 && IsInBlock(reel, row); row--)
            Fill(reel, row);
        return true;
    }

    /// <summary>What the symbol is a part of: always the same for long symbols and stacks, or the group's index.</summary>
    int FindBlock(string id) => converter.convertType switch
    {
        ConvertType.Long => LongSymbol.Contains(id) ? 0 : SymbolBlocks.None,
        ConvertType.Stack => id == converter.stackSymbolID ? 0 : SymbolBlocks.None,
        ConvertType.Group => Array.FindIndex(groups, ids => ids.Contains(id)),
        _ => SymbolBlocks.None,
    };

    bool IsInBlock(BaseReel reel, int row) => blocks.Find(reel.GetSymbol(row).id) != SymbolBlocks.None;

    bool IsBlankSymbol(string id) => id == blankSymbolID;

    static Symbol TopSymbol(BaseReel reel) => reel.GetSymbol(reel.AllSymbolsLength - 1);

    /// <summary>Puts any ordinary symbol into a row; without any to choose from it stays as it is.</summary>
    void Fill(BaseReel reel, int row)
    {
        if (randomList.Length > 0)
            reel.ChangeSymbol(row, Chance.Pick(randomList));
    }
}
