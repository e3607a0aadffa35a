/*
 * Shows the wins of a result on the symbols and paylines. HitSymbols lights all wins together for
 * a given time and then, if ValidRepeatWinningLines agrees, starts one RepeatWinningLines routine
 * for each awake machine item, which cycles through jackpot, single and joint turns. Each step
 * leaves out wins whose feature is set in the ignore mask. The running routines are the shared
 * state: IsShowingWins reads them, and StopRepeatWinningLines has to end them before the reels
 * spin again, as SpinStartState does.
 */
namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>The symbols and lines of a win: first all of them together, then in turns until the next spin.</summary>
partial class SlotMachine
{
    /// <summary>From this grade on a jackpot has a turn of its own.</summary>
    const int ShownJackpotGrade = 2;

    /// <summary>The lines that are being repeated, one routine for each machine item.</summary>
    protected readonly List<Routine> repeatWinningLinesRoutineList = [];

    /// <summary>
    /// Covers the first showing, while the list of repeats is still empty. Only StartHitSymbols
    /// sets it, so a HitSymbols that is run directly doesn't count in IsShowingWins until its lines
    /// repeat.
    /// </summary>
    Routine? hitSymbolsRoutine;

    /// <summary>Reels are darkened to set off what has won. The win of a feature has nothing on them.</summary>
    bool IsShowingWins => IsRepeatWinningLinesOn() || hitSymbolsRoutine is { IsDone: false };

    /// <summary>Whether any win is left to show without those of the given kinds.</summary>
    public bool IsValidPaylineExceptIgnoreType(PaylineIgnoreType paylineIgnoreType)
    {
        SpinResult result = Info.SpinResult;
        // The mask holds one bit for each feature number, and the check is true for a win that is
        // not masked. Feature 3 is tested against 1 << 3 = 8: a mask of 8 hides it, a mask of 4
        // doesn't.
        for (int i = 0; i < result.GetWinInfoCountOfAllMachines(); i++)
            if (ExistFeatureInPaylineIgnoreType(result.GetWinInfoFromAllMachines(i).feature, paylineIgnoreType))
                return true;
        return false;
    }

    /// <summary>Whether the wins of a feature are shown.</summary>
    public bool ExistFeatureInPaylineIgnoreType(int feature, PaylineIgnoreType paylineIgnoreType) =>
        ((int)paylineIgnoreType & 1 << feature) == 0;

    /// <summary>Shows the wins beside whatever else goes on, until <see cref="StopRepeatWinningLines"/>.</summary>
    protected void StartHitSymbols(float delayTime) => hitSymbolsRoutine = StartRoutine(HitSymbols(delayTime));

    public virtual IEnumerator HitSymbols(float delayTime)
    {
        // Leaves before any symbol is touched, so a result without shown wins keeps the reels as
        // they are.
        if (!IsValidPaylineExceptIgnoreType(paylineIgnoreType))
            yield break;
        yield return HitSymbosAllBeforeRepeatWinningLines(Info.SpinResult, delayTime, 0);
        // Asked only after the first showing, so an auto spin switched on or off meanwhile counts.
        if (!ValidRepeatWinningLines())
            yield break;
        // A repeat may have no turn to show, such as jackpots only on a result without one.
        // Without this reset the symbols would then keep their hit look.
        machineGroup.ForEach(ResetForHit);
        StartRepeatWinningLines(Info.SpinResult, repeatWinningLines, paylineIgnoreType);
    }

    protected virtual IEnumerator HitSymbosAllBeforeRepeatWinningLines(SpinResult spinResult, float delay, int hitVisualIndex)
    {
        machineGroup.ForEachWithIndex((item, machineIndex) => HitAll(item, machineIndex, spinResult, paylineIgnoreType, hitVisualIndex));
        yield return WaitForSeconds(delay);
    }

    /// <summary>What has won the jackpot, without the lines that won beside it. For machines that would drown it in them.</summary>
    protected IEnumerator HitJackpotSymbolsBeforeRepeatWinningLines(SpinResult spinResult, float delay, int hitVisualIndex)
    {
        machineGroup.ForEachWithIndex((item, machineIndex) =>
        {
            // Everything but the kept looks is disabled first; the hits below then light up the
            // jackpot's cells alone.
            item.ReelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Disable, keepVisualTypesWhenHit);
            // A negative jackpot means none. Grades 0 and 1 are included here, though they get no
            // jackpot turn in RepeatWinningLines.
            foreach (SpinResult.WinInfo win in ListShownWins(machineIndex, spinResult, paylineIgnoreType).Where(win => win.jackpot >= 0))
            {
                item.ReelGroupHelper.HitSymbols(win, paylineIgnoreType, SymbolVisualType.Hit, hitVisualIndex, !ignoreStickySymbolsLineWin);
                // Lines drawn before stay, so that several jackpot wins stand side by side.
                item.PaylinesHelper.Draw(win, paylineIgnoreType, false);
            }
        });
        yield return WaitForSeconds(delay);
    }

    /// <summary>Lines repeat while the machine waits for the player, and after wins that nobody should miss.</summary>
    protected virtual bool ValidRepeatWinningLines()
    {
        SpinResult result = Info.SpinResult;
        if (repeatWinningLines == 0)
            return false;
        if (result.IsBigWin() || result.IsJackpot() || result.IsMiniWin())
            return true;
        // In the midst of free spins this is false, and the next spin isn't held up by repeats. On
        // the first or last result of them it is true, unless auto spin or a respin is on.
        return !autoSpin && !Info.IsRespin && (!Info.IsFreespin || Info.IsFreespinStart || Info.IsFreespinEnd);
    }

    /// <summary>
    /// Adds to the list without stopping what already runs, so StopRepeatWinningLines belongs
    /// before a second call.
    /// </summary>
    public void StartRepeatWinningLines(SpinResult spinResult, WinningLinesRepeatType repeatWinningLines, PaylineIgnoreType paylineIgnoreType)
    {
        for (int i = 0; i < machineGroup.EnabledCount; i++)
            repeatWinningLinesRoutineList.Add(StartRoutine(RepeatWinningLines(i, spinResult, repeatWinningLines, paylineIgnoreType)));
    }

    /// <param name="resetAllSymbolsVisual">The symbols go back to their idle look as well, and the drawn lines go.</param>
    public virtual void StopRepeatWinningLines(bool resetAllSymbolsVisual)
    {
        // Left waiting in its delay, this routine would start new repeats after the list has been
        // cleared.
        hitSymbolsRoutine?.Stop();
        hitSymbolsRoutine = null;
        foreach (Routine routine in repeatWinningLinesRoutineList)
            routine.Stop();
        repeatWinningLinesRoutineList.Clear();
        if (!resetAllSymbolsVisual)
            return;
        machineGroup.ForEachGroupHelper(helper =>
        {
            helper.SetVisualAllSymbols(SymbolVisualType.Idle);
            helper.EndHitOfStickySymbols();
        });
        machineGroup.ForEach(item => item.PaylinesHelper.Clear());
    }

    /// <summary>
    /// Counts the entries, not the routines still running: it stays true after a repeat has ended
    /// by itself, until StopRepeatWinningLines empties the list.
    /// </summary>
    public virtual bool IsRepeatWinningLinesOn() => repeatWinningLinesRoutineList.Count > 0;

    /// <param name="enabledMachineIndex">The machine item, counted among those that are awake.</param>
    protected virtual IEnumerator RepeatWinningLines(
        int enabledMachineIndex, SpinResult spinResult, WinningLinesRepeatType repeatWinningLines, PaylineIgnoreType paylineIgnoreType)
    {
        // A pass that shows nothing ends the routine; otherwise it goes on until it is stopped.
        bool isAnythingShown;
        do
        {
            isAnythingShown = false;
            long beginning = Clock.Frame;
            if (repeatWinningLines.HasFlag(WinningLinesRepeatType.JackpotSymbols) && spinResult.IsJackpot())
            {
                // One reset for all jackpot wins of the item, since they are lit together and not
                // in turns.
                ResetForHit(machineGroup.GetEnableItem(enabledMachineIndex)!);
                float longest = 0;
                foreach (SpinResult.WinInfo win in ListShownWins(enabledMachineIndex, spinResult, paylineIgnoreType))
                {
                    if (win.jackpot < ShownJackpotGrade)
                        continue;
                    isAnythingShown = true;
                    HitSymbolInRepeatWinningLinesForJackpot(
                        enabledMachineIndex, win, paylineIgnoreType, hitAnimationTime, 0, delay => longest = Math.Max(longest, delay));
                }
                // The wins share their time: three of 2 seconds each take 2 seconds, not 6.
                yield return WaitForSeconds(longest, true);
            }
            if (repeatWinningLines.HasFlag(WinningLinesRepeatType.SingleLine))
            {
                foreach (SpinResult.WinInfo win in ListShownWins(enabledMachineIndex, spinResult, paylineIgnoreType))
                {
                    isAnythingShown = true;
                    // A skipped win is still hit and drawn, but the next turn follows at once.
                    bool isSkip = win.oriPos == 0 && skipRepeatWinningSingleLineWithoutPos;
                    yield return HitSymbolInRepeatWinningLinesForSingle(enabledMachineIndex, win, paylineIgnoreType, isSkip, hitAnimationTime, 0);
                }
            }
            // This asks about the wins of all machine items, so an item without a win of its own
            // takes the turn too and waits as long as the others.
            if (repeatWinningLines.HasFlag(WinningLinesRepeatType.AllLines) && IsValidPaylineExceptIgnoreType(paylineIgnoreType))
            {
                isAnythingShown = true;
                yield return HitSymbolInRepeatWinningLinesForAll(enabledMachineIndex, spinResult, paylineIgnoreType, hitAnimationTime, 0);
            }
            // When no turn took any time, for instance because every single win was skipped, the
            // loop would otherwise spin forever within one frame.
            if (Clock.Frame == beginning)
                yield return null;
        }
        while (isAnythingShown);
    }

    /// <param name="onDelayTime">Told how long the win is to be shown.</param>
    protected virtual void HitSymbolInRepeatWinningLinesForJackpot(
        int enabledMachineIndex, SpinResult.WinInfo winInfo, PaylineIgnoreType paylineIgnoreType, float delay, int hitVisualIndex,
        Action<float> onDelayTime)
    {
        // The time is handed back through the callback, because the caller waits once for the
        // longest of all jackpot wins.
        Hit(machineGroup.GetEnableItem(enabledMachineIndex)!, winInfo, paylineIgnoreType, hitVisualIndex, false);
        onDelayTime(delay);
    }

    protected virtual IEnumerator HitSymbolInRepeatWinningLinesForSingle(
        int enabledMachineIndex, SpinResult.WinInfo winInfo, PaylineIgnoreType paylineIgnoreType, bool isSkip, float delay, int hitVisualIndex)
    {
        MachineItem item = machineGroup.GetEnableItem(enabledMachineIndex)!;
        // Clears the previous turn's symbols, as Hit does with its lines, so that this win stands
        // alone.
        ResetForHit(item);
        Hit(item, winInfo, paylineIgnoreType, hitVisualIndex, true);
        if (!isSkip)
            yield return WaitForSeconds(delay, true);
    }

    protected virtual IEnumerator HitSymbolInRepeatWinningLinesForAll(
        int enabledMachineIndex, SpinResult spinResult, PaylineIgnoreType paylineIgnoreType, float delay, int hitVisualIndex)
    {
        HitAll(machineGroup.GetEnableItem(enabledMachineIndex)!, enabledMachineIndex, spinResult, paylineIgnoreType, hitVisualIndex);
        yield return WaitForSeconds(delay, true);
    }

    /// <summary>Until the skeletal animation has ended on every main symbol that plays it.</summary>
    public IEnumerator WaitForEndOfSymbolsSkeletonAnimation(string animationName, int track) =>
        WaitForEndOfSymbolsSkeletonAnimation(animationName, reelGroup.Column, track);

    /// <param name="reelColumn">How many reels count, from the first one.</param>
    public IEnumerator WaitForEndOfSymbolsSkeletonAnimation(string animationName, int reelColumn, int track)
    {
        // Symbols are awaited one after another, but their animations run side by side, so those
        // that ended meanwhile cost no further time. The column count must not exceed the reels of
        // the main group.
        for (int i = 0; i < reelColumn; i++)
        {
            BaseReel reel = MainMachine.reelGroup.GetReel(i)!;
            for (int row = 0; row < reel.mainSymbolsLength; row++)
            {
                SymbolVisualElement? look = reel.GetMainSymbol(row).GetVisualElement();
                // A symbol without a skeleton, with an empty track or with another animation on it
                // is passed at once.
                while (look?.skeletonAnimation.OrNull()?.Current(track) is { IsComplete: false } entry && entry.Name == animationName)
                    yield return null;
            }
        }
    }

    static IEnumerable<SpinResult.WinInfo> ListWins(int machineIndex, SpinResult spinResult)
    {
        // Read lazily: the single turns step through this over many frames, so a result changed
        // meanwhile would show in mid-turn.
        for (int i = 0; i < spinResult.GetWinInfoCount(machineIndex); i++)
            yield return spinResult.GetWinInfo(machineIndex, i)!;
    }

    IEnumerable<SpinResult.WinInfo> ListShownWins(int machineIndex, SpinResult spinResult, PaylineIgnoreType paylineIgnoreType) =>
        ListWins(machineIndex, spinResult).Where(win => ExistFeatureInPaylineIgnoreType(win.feature, paylineIgnoreType));

    /// <summary>
    /// Lines already drawn stay; only symbols are reset.
    /// </summary>
    void ResetForHit(MachineItem item) =>
        item.ReelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, keepVisualTypesWhenHit, 0, !ignoreStickySymbolsLineWin);

    void Hit(MachineItem item, SpinResult.WinInfo winInfo, PaylineIgnoreType paylineIgnoreType, int hitVisualIndex, bool clearsLines)
    {
        item.ReelGroupHelper.HitSymbols(
            winInfo, paylineIgnoreType, SymbolVisualType.Hit, hitVisualIndex, !ignoreStickySymbolsLineWin, true, keepVisualTypesWhenHit);
        item.PaylinesHelper.Draw(winInfo, paylineIgnoreType, clearsLines);
    }

    void HitAll(MachineItem item, int machineIndex, SpinResult spinResult, PaylineIgnoreType paylineIgnoreType, int hitVisualIndex)
    {
        // Has to come before the hits, which it would otherwise undo.
        ResetForHit(item);
        item.ReelGroupHelper.HitAllSymbols(
            machineIndex, spinResult, paylineIgnoreType, SymbolVisualType.Hit, hitVisualIndex, !ignoreStickySymbolsLineWin, true, keepVisualTypesWhenHit);
        item.PaylinesHelper.DrawAll(spinResult, paylineIgnoreType, machineIndex);
    }
}
