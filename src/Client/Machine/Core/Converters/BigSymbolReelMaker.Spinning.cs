/*
 * Runs neighbouring reels as one wide reel. StartBigSymbol joins them in a reel set, gives each
 * the same strip and installs id converters, so that the first reel brings in one big id per
 * symbolSize cells. Events then drive the spin: MoveStops sets the stops, OnReelState lengthens
 * the run-out, and OnMachineState links covered cells to their big symbol at the end and unlinks
 * them at the next start. RestoreBigSymbols places symbols without a spin, and StopBigSymbol ends
 * the feature and leaves IsActivated false.
 */
namespace SlotGame.Machine;

/// <summary>The feature itself, from the joining of the reels to their parting.</summary>
public partial class BigSymbolReelMaker
{
    public void StartBigSymbol(int start, int size)
    {
        SetArea(start, size);
        addedConsecutiveCount = 0;
        syncReelIndices.Clear();
        syncReelIndices.AddRange(Enumerable.Range(start, size));
        reelGroup.RemoveReelSetAll();
        reelGroup.AddReelSet(syncReelIndices);
        foreach (int reelIndex in syncReelIndices)
        {
            BaseReel reel = reelGroup.GetReel(reelIndex)!;
            reel.SetIDConverter(reelIndex == startIndex ? ConvertToBig : ConvertToNull);
            FillStrip(reel.reelStrip);
        }
    }

    /// <summary>Puts the big symbols of the result onto reels that stand still. Like any that have landed, they stay when the feature is stopped.</summary>
    public void RestoreBigSymbols(int start, int size)
    {
        SetArea(start, size);
        List<string> column = GetBigReelSyms(start);

        // The lowest one can begin below the window, at a negative row.
        int lowest = GetResultConsecutiveCount(column) - size;
        for (int bottom = lowest; bottom < column.Count; bottom += size)
        {
            // Rows count from the bottom, but the column lists the top first. With size 3 and the
            // column B, B, A, the run is 1 and the lowest symbol begins at 1 - 3 = -2: A covers
            // rows -2 to 0 and takes its id from row 0, then B begins at row 1.
            string id = GetBigSymbolID(column[^(Math.Max(bottom, 0) + 1)]);
            for (int reelIndex = start; reelIndex <= lastIndex; reelIndex++)
                for (int row = bottom; row < bottom + size; row++)
                    reelGroup.GetReel(reelIndex)!.ChangeMainSymbol(row, reelIndex == start && row == bottom ? id : nullSymbolID);
        }
        ConnectCoveredCells();
    }

    /// <param name="smooth">A big symbol that hasn't come in whole does so first.</param>
    public void StopBigSymbol(bool smooth)
    {
        // RestoreBigSymbols adds nothing to this list, so after it alone there are no strips or
        // reel set to undo.
        if (syncReelIndices.Count > 0)
        {
            foreach (int reelIndex in syncReelIndices)
                reelGroup.GetReel(reelIndex)!.reelStrip.Reset();
            reelGroup.RemoveReelSet(syncReelIndices);
            syncReelIndices.Clear();
            slotMachine.UpdateVariableSymbols(reelGroup);
        }
        // Counted before the area is reset below, because the count needs startIndex and
        // symbolSize.
        int missing = smooth && IsActivated() ? CountCellsAboveTop(reelGroup.GetReel(startIndex)!) : 0;
        // After an earlier stop the bounds are -1 and -2, so the loop has nothing to do.
        for (int i = Math.Max(0, startIndex); i <= lastIndex; i++)
        {
            BaseReel reel = reelGroup.GetReel(i)!;
            reel.ClearIDConverter();
            if (missing <= 0)
                continue;
            smoothCountMap[reel] = missing;
            reel.SetIDConverter(ConvertToRest);
        }
        symbolSize = 0;
        startIndex = -1;
        lastIndex = -2;
    }

    void FillStrip(ReelStrip strip)
    {
        strip.RemoveAllIds();
        for (int i = 0; i < bigReelStrip.Length; i++)
            strip.AddID(bigReelStrip.GetID(i));
        for (int i = 0; i < slotMachine.Info.GetVariableSymbolsCount(); i++)
        {
            VariableSymbol variable = slotMachine.Info.GetVariableSymol(i);
            strip.SetAllTags(variable.origin, variable.origin);
            strip.SetID(variable.origin, variable.current);
        }
        strip.Jump(strip.Length - 1);
    }

    /// <summary>
    /// With size 3 the counter goes 0, 1, 2 and back to 0: the first cell gets the big id, the next
    /// two are covered.
    /// </summary>
    string ConvertToBig(BaseReel reel, string id)
    {
        bool isHead = addedConsecutiveCount == 0;
        addedConsecutiveCount = (addedConsecutiveCount + 1) % symbolSize;
        return isHead ? GetBigSymbolID(id) : ConvertToNull(reel, id);
    }

    string ConvertToNull(BaseReel reel, string id) => nullSymbolID.Length > 0 ? nullSymbolID : id;

    /// <summary>
    /// Uses only the reel's own count, so it goes on working after the area is reset. The last
    /// missing cell is still emptied, and the converter then removes itself.
    /// </summary>
    string ConvertToRest(BaseReel reel, string id)
    {
        if (--smoothCountMap[reel] == 0)
        {
            smoothCountMap.Remove(reel);
            reel.ClearIDConverter();
        }
        return ConvertToNull(reel, id);
    }

    /// <summary>How much of the highest big symbol hasn't come in yet.</summary>
    int CountCellsAboveTop(BaseReel reel)
    {
        // The search runs from the top down. With 5 rows and size 3, a head at row 4 still lacks 4
        // + 3 - 5 = 2 cells; a head at row 2 lacks none.
        for (int row = reel.AllSymbolsLength - 1; row >= 0; row--)
            if (IsBigSymbol(reel.GetSymbol(row).id))
                return row + symbolSize - reel.AllSymbolsLength;
        return 0;
    }

    void OnMachineState(string state)
    {
        if (state == SlotMachineState.SPIN_START)
        {
            // Not tied to IsActivated, so links left by a feature that has since stopped are
            // cleared too.
            foreach (Symbol symbol in visualChangedSymbolList)
                symbol.ClearVisualDelegate();
            visualChangedSymbolList.Clear();
        }
        else if (state == SlotMachineState.SPIN_END && IsActivated())
        {
            ConnectCoveredCells();
        }
    }

    /// <summary>What the first reel shows counts for all reels of the area.</summary>
    void MoveStops()
    {
        if (!IsActivated())
            return;
        List<string> column = GetBigReelSyms(startIndex);
        SpinResult result = slotMachine.Info.SpinResult;
        foreach (int reelIndex in syncReelIndices)
        {
            int stopIndex = reelStripHelper.FindStopIndexOnReelStrip(reelGroup.GetReel(reelIndex)!.reelStrip, column);
            result.SetStopInfo(result.GetStopInfo(reelIndex, 0) with { reelIndex = reelIndex, stopIndexOnReelStrip = stopIndex });
        }
    }

    /// <summary>Lets so many symbols pass that the current big symbol comes in whole, and the result's first one as well.</summary>
    void OnReelState((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown || !IsActivated() || !syncReelIndices.Contains(change.reelIndex))
            return;
        BaseReel reel = change.reel;
        // Relies on strip runs as long as symbolSize. With size 3, index 7 is the second cell of
        // the run 6 to 8, so 1 cell must come in before it; if 1 cell of the current symbol is in,
        // 2 more finish it, and 3 pass in all.
        int cellsBelow = reel.reelStrip.GetValidIndex(reel.StopIndexOnReelStrip - reel.SubSymbolsHalfLength) % symbolSize;
        reel.SetPassStripCount((symbolSize - addedConsecutiveCount) % symbolSize + cellsBelow);
    }

    void ConnectCoveredCells()
    {
        BaseReel first = reelGroup.GetReel(startIndex)!;
        for (int row = 0; row < first.AllSymbolsLength; row++)
        {
            Symbol big = first.GetSymbol(row);
            if (!IsBigSymbol(big.id))
                continue;
            int end = Math.Min(row + symbolSize, first.AllSymbolsLength);
            for (int reelIndex = startIndex + 1; reelIndex <= lastIndex; reelIndex++)
                for (int covered = row; covered < end; covered++)
                    Connect(reelGroup.GetReel(reelIndex)!.GetSymbol(covered), big);
            // Skips the cells just covered; the loop's own step then leads to the row above them.
            row = end - 1;
        }
    }

    void Connect(Symbol symbol, Symbol big)
    {
        symbol.SetVisualDelegate(big);
        visualChangedSymbolList.Add(symbol);
    }
}
