namespace SlotGame.Machine;

/// <summary>
/// A symbol that is several cells high. The server sends its id for each of them; on the reels only the lowest cell, the
/// head, keeps the id and draws the whole picture, and the others are empty.
/// </summary>
/// <param name="height">In cells.</param>
readonly record struct LongSymbol(string id, string emptyId, int height)
{
    public bool Contains(string symbolId) => symbolId == id || symbolId == emptyId;

    /// <summary>Joins the cells that a reel has begun with; what is cut off at the bottom becomes empty.</summary>
    public void JoinCells(BaseReel reel)
    {
        int run = 0;
        for (int i = 0; i < reel.AllSymbolsLength; i++)
        {
            if (reel.GetSymbol(i).id == id)
            {
                run++;
                if (run == height || i == reel.AllSymbolsLength - 1)
                {
                    Empty(reel, i - run + 2, i);
                    run = 0;
                }
            }
            else
            {
                Empty(reel, i - run, i - 1);
                run = 0;
            }
        }
    }

    /// <summary>Empties the cells above each head of a strip, as far as they hold the id.</summary>
    public void JoinStrip(ReelStrip strip)
    {
        int start = 0;
        while (start < strip.Length && (strip.GetID(start) != id || Contains(strip.GetID(start - 1))))
            start++;
        for (int head = start; head < start + strip.Length; head++)
            if (strip.GetID(head) == id)
                for (int i = 1; i < Math.Min(height, strip.Length); i++)
                    if (strip.GetID(head + i) == id)
                        strip.SetID(head + i, emptyId);
    }

    /// <summary>Does the same, and makes room above heads that have too little.</summary>
    public void StretchStrip(ReelStrip strip)
    {
        JoinStrip(strip);
        for (int head = 0; head < strip.Length; head++)
        {
            if (strip.GetID(head) != id)
                continue;
            int cells = 1;
            while (cells < height && strip.GetID(head + cells) == emptyId)
                cells++;
            int above = strip.GetValidIndex(head + cells);
            for (int i = cells; i < height; i++)
                strip.InsertID(above == 0 ? strip.Length : above, emptyId, null);
            if (above > 0 && above <= head)
                head += height - cells;
        }
    }

    /// <summary>Turns a column of the result, the top row first, into what the strip says.</summary>
    public void JoinResult(List<string> column)
    {
        for (int low = column.Count - 1; low >= 0; low--)
        {
            int run = 0;
            while (run <= low && column[low - run] == id)
                run++;
            bool isCut = low == column.Count - 1 && run < column.Count;
            int headless = isCut ? run % height : 0;
            for (int i = 0; i < run; i++)
                if (i < headless || (i - headless) % height != 0)
                    column[low - i] = emptyId;
            low -= run;
        }
    }

    /// <summary>Moves the stops of reels to where their strips, with joined symbols, show the result.</summary>
    public void MoveStops(SlotMachineInfo info, ReelGroup reelGroup, List<int> reelIndexes, ReelStripHelper reelStripHelper)
    {
        if (info.GetSyms() is not { } syms)
            return;
        List<List<string>> columns = SlotMachineUtils.ConvertSymsToList(syms, reelGroup.Column, reelGroup.Row);
        foreach (int reelIndex in reelIndexes)
        {
            JoinResult(columns[reelIndex]);
            int stopIndex = reelStripHelper.FindStopIndexOnReelStrip(reelGroup.GetReel(reelIndex)!.reelStrip, columns[reelIndex]);
            ReelStopInfo stopInfo = info.SpinResult.GetStopInfo(reelIndex, 0);
            info.SpinResult.SetStopInfo(stopInfo with { reelIndex = reelIndex, stopIndexOnReelStrip = stopIndex });
        }
    }

    void Empty(BaseReel reel, int first, int last)
    {
        for (int i = first; i <= last; i++)
            reel.ChangeSymbol(i, emptyId);
    }
}
