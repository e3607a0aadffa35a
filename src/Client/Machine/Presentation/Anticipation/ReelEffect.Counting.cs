/*
 * Follows the reels through a spin and decides on which reel an effect is shown next. A busy spin
 * state resets the counts, the first reel's Wind leads to ObserveFirstReel, and each Slowdown
 * leads to ObserveStop, which hides the current effects, finds the next spinning reel and, for the
 * type GENERAL, counts what has stopped. Each preset keeps its triggers, one for all cells or one
 * per payline, and the best of them becomes totalCount. ShowPresets then shows the presets that
 * this brings close enough.
 */
namespace SlotGame.Machine;

/// <summary>
/// Counts the symbols of each preset as the reels stop. The result is known by then, but the player is only teased with what can be
/// seen.
/// </summary>
public partial class ReelEffect
{
    const int INITIAL_TRIGGER_COUNT = 40;

    /// <summary>
    /// Stacked into a trigger that has no hope left. Cancel takes a count below zero as the sign
    /// that this has happened.
    /// </summary>
    static readonly TriggerSymbol cancelMarker = new() { count = MIN_COUNT };

    readonly ObjectPool<TriggerInfo> triggerPool = new(INITIAL_TRIGGER_COUNT, () => new TriggerInfo(), true);

    /// <summary>The reels of the spin that have been counted.</summary>
    readonly HashSet<int> countedReels = [];

    bool isStarted;
    int lastReelIndexOnSpin = -1;

    void OnSpinStateChange(bool isBusy)
    {
        if (isBusy)
        {
            Reset();
            return;
        }
        if (type != ReelEffectType.NONE)
            HideAll(false);
        isFirstShowing = true;
    }

    void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        // Reels that don't take part are passed over: if reel 0 is held, the Wind of reel 1 starts
        // the spin. isStarted keeps this to once per spin.
        if (change.state == ReelState.Wind && !isStarted && change.reelIndex == FindReelOnSpin(0, 1))
        {
            isStarted = true;
            ObserveFirstReel(change.reelIndex);
        }
        else if (change.state == ReelState.Slowdown)
        {
            ObserveStop(change.reelIndex);
        }
    }

    void Reset()
    {
        isStarted = false;
        countedReels.Clear();
        showRoutines.Clear();
        foreach (ReelEffectInfo info in infos)
        {
            info.totalCount = info.stepIndex = 0;
            info.stickySymbols.Clear();
            foreach (TriggerInfo trigger in info.triggers)
            {
                // Cleared before it goes back, because CountMainSymbols and CountPaylines add to a
                // pooled trigger without clearing it.
                trigger.Clear();
                triggerPool.Return(trigger);
            }
            info.triggers.Clear();
        }
    }

    void ObserveFirstReel(int firstReel)
    {
        switch (type)
        {
            case ReelEffectType.GENERAL when includeStickySymbols:
                // Sticky symbols stand before any reel stops, so they alone can bring a preset
                // close enough for an effect on the first reel.
                foreach (ReelEffectInfo info in infos.Where(info => info.enabled))
                    CountStickySymbols(info);
                ShowPresets(firstReel, info => info.IsClose);
                break;
            case ReelEffectType.LAST:
                lastReelIndexOnSpin = FindReelOnSpin(ReelColumns - 1, -1);
                // If just one reel spins, no other reel's stop will come before its own, so
                // ObserveStop could not show the effect in time.
                if (lastReelIndexOnSpin == firstReel)
                    Show(0, firstReel);
                break;
            case ReelEffectType.ALWAYS:
                ShowPresets(firstReel, _ => true);
                break;
        }
    }

    void ObserveStop(int reelIndex)
    {
        if (type != ReelEffectType.NONE)
            HideAll(false);
        // Looks for the next reel to the right that still spins. If reel 1 stops while reel 2
        // stands, next is 3 and reels 1 and 2 are counted together; if none is left, next equals
        // ReelColumns.
        int next = reelIndex + 1;
        while (next < ReelColumns && !ReelGroup.GetReel(next)!.IsSpinning)
            next++;
        bool isAnyLeft = next < ReelColumns;
        switch (type)
        {
            case ReelEffectType.GENERAL:
                // Runs for the last reel too, though nothing is left to show, since IsSuccess
                // judges the effect that is vanishing by the new total.
                CountReels(reelIndex, next);
                if (isAnyLeft)
                    ShowPresets(next, info => info.IsClose);
                break;
            case ReelEffectType.LAST when isAnyLeft && next == lastReelIndexOnSpin:
            case ReelEffectType.ALWAYS when isAnyLeft:
                // LAST and ALWAYS use the first preset here, without asking for its count, its
                // enabled flag or its columns.
                Show(0, next);
                break;
        }
    }

    void ShowPresets(int reelIndex, Func<ReelEffectInfo, bool> isWanted)
    {
        for (int i = 0; i < infos.Count; i++)
            if (infos[i].enabled && infos[i].preset.enabledColumns[reelIndex] && isWanted(infos[i]))
                Show(i, reelIndex);
    }

    /// <summary>Counts the reel that stops, and those behind it that stand already or don't take part in the spin.</summary>
    void CountReels(int from, int next)
    {
        foreach (ReelEffectInfo info in infos.Where(info => info.enabled))
        {
            for (int column = from; column < next; column++)
            {
                if (countedReels.Contains(column) || !info.preset.enabledColumns[column])
                    continue;
                if (info.preset.overPaylineOnly)
                    CountPaylines(info, column, next);
                else
                    CountMainSymbols(info, column, next);
            }
            // The best trigger decides: paylines with 2, 1 and a cancelled count give 2, and no
            // trigger gives 0. Assigned once per stop, after all its columns, because the setter
            // compares with the previous total to tell whether this stop has raised it.
            info.totalCount = info.triggers.Select(trigger => CountWithSticky(info, trigger)).DefaultIfEmpty(0).Max();
        }
        // Marked after the loop over the presets; marking inside it would make the second preset
        // skip the columns that the first has counted.
        for (int column = from; column < next; column++)
            countedReels.Add(column);
    }

    void CountMainSymbols(ReelEffectInfo info, int column, int next)
    {
        if (info.triggers.Count == 0)
            info.triggers.Add(triggerPool.Get());
        TriggerInfo trigger = info.triggers[0];
        bool isFound = false;
        for (int row = 0; row < ReelRows; row++)
        {
            if (FindTriggerSymbol(info.preset, column, row) is not { } symbol)
                continue;
            // With oncePerColumn each symbol found is recorded, but just the first, counted from
            // the bottom row, adds to the trigger's count.
            StackSymbolIntoTrigger(trigger, symbol, column, row, !isFound || !info.preset.oncePerColumn);
            isFound = true;
        }
        if (!isFound && info.preset.appearInaRow)
            Cancel(trigger, column);
        CancelIfHopeless(info, trigger, column, next);
    }

    void CountPaylines(ReelEffectInfo info, int column, int next)
    {
        // Reel 0 opens a trigger for each payline that starts with a counting symbol, and later
        // reels merely continue these. It therefore has to be counted before the others; a payline
        // without a symbol there is not followed.
        if (column == 0)
        {
            for (int i = 0; i < paylineDatas.Count; i++)
            {
                if (FindTriggerSymbol(info.preset, 0, paylineDatas[i][0]) is not { } first)
                    continue;
                TriggerInfo trigger = triggerPool.Get();
                trigger.paylineIndex = i;
                StackSymbolIntoTrigger(trigger, first, 0, paylineDatas[i][0]);
                info.triggers.Add(trigger);
            }
            return;
        }
        foreach (TriggerInfo trigger in info.triggers)
        {
            int row = paylineDatas[trigger.paylineIndex][column];
            if (FindTriggerSymbol(info.preset, column, row) is { } symbol)
                StackSymbolIntoTrigger(trigger, symbol, column, row);
            else if (info.preset.appearInaRow)
                Cancel(trigger, column);
            CancelIfHopeless(info, trigger, column, next);
        }
    }

    void CountStickySymbols(ReelEffectInfo info)
    {
        ReelEffectPreset preset = info.preset;
        int count = 0;
        for (int column = 0; column < ReelColumns; column++)
        {
            if (!preset.enabledColumns[column])
                continue;
            BaseReel reel = ReelGroup.GetReel(column)!;
            for (int row = 0; row < reel.mainSymbolsLength; row++)
            {
                if (!IsRowEnabled(preset, row, column) || !reel.IsStickyMainSymbol(row))
                    continue;
                string id = reel.GetMainSymbol(row, true).id;
                foreach (TriggerSymbol symbol in preset.triggerSymbols)
                {
                    if (symbol.id != id || symbol.count < 1)
                        continue;
                    count += symbol.count;
                    info.stickySymbols.Add(new SymbolInfo(id, column, row, symbol.count));
                }
            }
        }
        // Serves the first reel's effect. CountReels later replaces this total and brings the
        // sticky symbols in again through CountWithSticky.
        info.totalCount += count;
    }

    /// <summary>What the trigger has counted, together with the sticky symbols wherever they are. None counts twice.</summary>
    int CountWithSticky(ReelEffectInfo info, TriggerInfo trigger) =>
        includeStickySymbols ? info.stickySymbols.Union(trigger.symbols).Sum(symbol => symbol.count) : trigger.count;

    /// <summary>What the symbol that comes to rest in a cell counts for, if the cell counts at all.</summary>
    TriggerSymbol? FindTriggerSymbol(ReelEffectPreset preset, int column, int row)
    {
        if (!IsRowEnabled(preset, row, column))
            return null;
        BaseReel reel = ReelGroup.GetReel(column)!;
        // The reel is still slowing down, so its result is read from the strip: with stop index 7,
        // row 2 is strip position 9. A sticky symbol doesn't come from the strip and is read from
        // its cell.
        return preset.FindTriggerSymbol(includeStickySymbols && reel.IsStickyMainSymbol(row)
            ? reel.GetMainSymbol(row, true).id
            : reel.reelStrip.GetID(row + reel.StopIndexOnReelStrip));
    }

    /// <summary>A payline without a cell on the reel has the row -1.</summary>
    static bool IsRowEnabled(ReelEffectPreset preset, int row, int column) =>
        row >= 0 && preset.GetEnabledRowsCount() > 0 && preset.GetEnabledRow(row, column);

    static void StackSymbolIntoTrigger(TriggerInfo trigger, TriggerSymbol symbol, int column, int row, bool isCounted = true)
    {
        trigger.symbols.Add(new SymbolInfo(symbol.id, column, row, symbol.count));
        if (isCounted)
            trigger.count += symbol.count;
    }

    static void CancelIfHopeless(ReelEffectInfo info, TriggerInfo trigger, int column, int next)
    {
        // Adds the most that the next reel and those after it can bring, or 0 after the last reel.
        // With startCount 3, a count of 1 and 1 still possible, 2 is too few and the trigger is
        // cancelled.
        int[] remaining = info.remainingCountsCanAppear;
        if (trigger.count + (next < remaining.Length ? remaining[next] : 0) < info.preset.startCount)
            Cancel(trigger, column);
    }

    /// <summary>
    /// Puts the marker in place of the column's symbols. It goes into the symbol list as well as
    /// the count, because CountWithSticky sums the list when sticky symbols are included. A trigger
    /// that is already negative is left alone, so it holds one marker at most.
    /// </summary>
    static void Cancel(TriggerInfo trigger, int column)
    {
        if (trigger.count < 0)
            return;
        trigger.symbols.RemoveAll(symbol => symbol.column == column);
        StackSymbolIntoTrigger(trigger, cancelMarker, column, -1);
    }

    /// <summary>
    /// An upper limit, which takes each cell to bring the most valuable symbol. Sums from the
    /// right: three reels with three enabled rows and a highest count of 1 give 9, 6, 3, or 3, 2, 1
    /// with oncePerColumn.
    /// </summary>
    int[] CountWhatCanAppear(ReelEffectPreset preset)
    {
        int most = preset.triggerSymbols.Count == 0 ? 0 : preset.triggerSymbols.Max(symbol => symbol.count);
        int[] remaining = new int[ReelColumns];
        for (int column = preset.enabledColumns.Count - 1, sum = 0; column >= 0; column--)
        {
            sum += most * CountRows(preset, column);
            if (column < remaining.Length)
                remaining[column] = sum;
        }
        return remaining;
    }

    static int CountRows(ReelEffectPreset preset, int column)
    {
        if (!preset.enabledColumns[column])
            return 0;
        // A payline crosses a reel in one cell, and oncePerColumn counts one symbol, so the number
        // of enabled rows doesn't matter.
        if (preset.overPaylineOnly || preset.oncePerColumn)
            return 1;
        int count = 0;
        for (int row = 0; row < preset.GetEnabledRowsCount(); row++)
            count += preset.GetEnabledRow(row, column) ? 1 : 0;
        return count;
    }

    /// <summary>The nearest reel that takes part in the spin, from one on in a direction; -1 when there is none.</summary>
    int FindReelOnSpin(int from, int step)
    {
        for (int i = from; i >= 0 && i < ReelColumns; i += step)
            if (ReelGroup.ContainsReelIndexOnSpin(i))
                return i;
        return -1;
    }
}
