/*
 * Reacts to the main reels as they stop and settles long and expanding wilds before the result is
 * shown. Reel effects raise waitingLink and waitingFree while the player waits for coins or
 * scatters. OnReelStateEndHandler sends simple wilds to the pot and counts scatters reel by reel.
 * SpinEndState then ends the waiting, starts nudges and expansions, waits for the longer of them
 * and collects the wilds they leave. SpinStartState resets the scatter and coin records, and
 * ProcessingExtras fills the nudge list before SpinEndState uses it.
 */
namespace SlotGame.Machine.S1028;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What happens on the main reels: landings, anticipation, nudges and expansions.</summary>
partial class SlotMachine1028
{
    /// <summary>
    /// The same ids as in Sheet1028, here as strings because the symbols on the reels carry string
    /// ids. They have to be constants to be used in patterns.
    /// </summary>
    const string SYMBOL_WILD = "15", SYMBOL_WILD_LONG = "16", SYMBOL_SCATTER_WILD = "17", SYMBOL_SCATTER_WILD_EX = "18", SYMBOL_EMPTY = "100";
    /// <summary>
    /// A reel effect with preset 0 stands for the link; the code treats any other preset as waiting
    /// for scatters.
    /// </summary>
    const int LinkPreset = 0, LookAhead = 6;
    const float CollectPauseWithWin = 0.3f, CollectPauseInSeries = 0.4f;

    public WildCollector1028 wildCollector;
    public ReelConverter longWilds;
    public DimPanel dimScatter, dimWaitLink;
    public float delayNudgeBigwin = 0.3f, PlayLinkSymbolLoopDelay = 0.1f, linkgSkeletonAccDuration = 0.5f, longSpinAfterDelay = 0.3f, scatterAppearDuration = 1;
    public float expandAimDuration = 1, expandTotalDuration = 2, expandMoveDuration = 0.5f, expandMoveInterval = 0.25f, nudgeDuration = 0.3f, collectWildPreDelay = 0.1f;
    public Curve expandMoveCurve = Curve.Linear(), nudgeCurve = Curve.Linear(), addWilsSpinAccelCurve = Curve.Linear();
    public ReelTemplateSpawner? nudgeStartEffectSpawner;
    public ReelTemplateSpawner nudgeEndEffectSpawner;
    public SceneObject addWilsAnim;
    public float addWilsSpinDelay = 1, addWilsAnimDelay = 0.3f, addWilsAnimDuration = 2, addWilsSpinTimeRate = 1, addWilsSpinTimeRateDuration = 1;
    [Authored(Min = 5)] public SoundPlayer[] sndScatterAppear = [], sndLinkAppearArr = [];
    public SoundPlayer sndStackwildAppeared, sndStackwildNudge, sndReelEffectLink, sndReelEffectScatter, sndNudgeLaugh, sndWildExpand, sndAddWilds;

    /// <summary>
    /// One flag for each of the five reels, so that a reel with several coins plays its landing
    /// sound once. SpinStartState clears them.
    /// </summary>
    readonly bool[] linkSymbolAppearedInfo = new bool[5];
    /// <summary>
    /// isScatterAppearInaRow starts each spin as true and can only fall: the first reel that lands
    /// without a scatter ends the series for the rest of the spin.
    /// </summary>
    bool waitingFree, waitingLink, isScatterAppearInaRow, isAddigWild;
    int appearedScatterCount;
    float latestScatterAppearTime;

    public void ReelEffectStarted((int presetIndex, int reelIndex, BaseReel reel) effect)
    {
        bool isLink = effect.presetIndex == LinkPreset;
        (isLink ? sndReelEffectLink : sndReelEffectScatter).Play();
        waitingFree |= !isLink;
        // The effect can start on several reels in one spin. The dimming and the loop must start
        // once, or several loops would run side by side.
        if (!isLink || waitingLink)
            return;
        dimWaitLink.Show();
        waitingLink = true;
        StartRoutine(PlayLinkSymbolLoop());
    }

    public void ReelEffectStopped((int presetIndex, int reelIndex, SceneObject effect) effect)
    {
        bool isLink = effect.presetIndex == LinkPreset;
        // The sound is cut off here only if the reel group ignores its intervals.
        if (reelGroup.ignoreInterval)
            (isLink ? sndReelEffectLink : sndReelEffectScatter).Stop();
        // Scatters on reels that stand still go back to idle, as the waiting for the next one is
        // over.
        if (!isLink)
            foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => !cell.Reel.IsSpinning && cell.Shown.isScatter))
                cell.Shown.SetVisual(SymbolVisualType.Idle, 0);
    }

    public void OnSymbolAppearedHander(ReelEffect.TriggeredInfo info)
    {
        if (info.presetIndex != LinkPreset)
            return;
        reelGroup.GetReel(info.symbolInfo.column)!.GetMainSymbol(info.symbolInfo.row).GetComponent<LinkSymbol1028>()?.Appear();
        if (!linkSymbolAppearedInfo[info.symbolInfo.column])
            sndLinkAppearArr[info.symbolInfo.column].Play();
        linkSymbolAppearedInfo[info.symbolInfo.column] = true;
    }

    protected override IEnumerator SpinEndState()
    {
        reelGroupHelper.SetTimeRateAll(1);
        // After a long spin the last scatter gets its full scatterAppearDuration, counted from the
        // moment it landed, before anything else moves.
        if (waitingLink || waitingFree)
        {
            StopLinkLongSpin();
            waitingFree = false;
            yield return Wait.Seconds(longSpinAfterDelay);
            while (appearedScatterCount > 0 && Clock.Now < latestScatterAppearTime + scatterAppearDuration)
                yield return null;
        }
        // Two separate calls, not one joined by ||, so that the expansion also starts when a nudge
        // has already returned true.
        bool wildNudged = NudgeLongWilds(), wildExpanded = ExpandWilds();
        if (wildNudged || wildExpanded)
        {
            // Both run at the same time, so the longer one counts: with the default values a nudge
            // and an expansion together take 2 seconds, not 2.3.
            yield return Wait.Seconds(Math.Max(wildNudged ? nudgeDuration : 0, wildExpanded ? expandTotalDuration : 0));
            yield return CollectExpandedOrNudgeWilds();
            if (Info.SpinResult.IsBigWin())
                yield return Wait.Seconds(delayNudgeBigwin);
        }
        else if (reelGroup.ListShown().Any(symbol => symbol.id == SYMBOL_WILD_LONG))
        {
            // One that has landed whole feeds the pot too.
            yield return CollectExpandedOrNudgeWilds();
        }
        yield return base.SpinEndState();
    }

    IEnumerator AddWildsToFreeSpinRoutine()
    {
        foreach (ReelStrip strip in reelGroup.reelInfoList.Select(info => info.reel.reelStrip))
        {
            strip.Jump(Chance.Range(0, strip.Length));
            // Moves the strip on while the symbol six places ahead is a long wild or empty. The
            // step limit ends the search on a strip that holds nothing else.
            for (int step = 0; step < strip.Length && strip.GetID(strip.CurrentIndex + LookAhead) is SYMBOL_WILD_LONG or SYMBOL_EMPTY; step++)
                strip.Next();
        }
        DispatchUseSpinUI(false);
        // Raised before the first wait. SpinStartState doesn't finish until it falls again, after
        // 0.3 + 2 seconds with the default values.
        isAddigWild = true;
        // Brings the reels from a standstill up to addWilsSpinTimeRate. SpinEndState sets the rate
        // back to 1.
        if (addWilsSpinTimeRateDuration > 0)
            Tweens.To(() => 0f, reelGroupHelper.SetTimeRateAll, addWilsSpinTimeRate, addWilsSpinTimeRateDuration).SetEase(addWilsSpinAccelCurve).SetTarget(this);
        yield return Wait.Seconds(addWilsAnimDelay);
        DispatchUseSpinUI(false);
        addWilsAnim.SetActive(true);
        sndAddWilds.Play();
        yield return Wait.Seconds(addWilsAnimDuration);
        addWilsAnim.SetActive(false);
        isAddigWild = false;
    }

    /// <summary>
    /// Works at the end of the slowdown, when the landed symbols are known. Ids 15 and 17 fly to
    /// the pot at once. The long wild and the expander are left for SpinEndState, since they may
    /// still change their reel.
    /// </summary>
    void OnReelStateEndHandler((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change.state != ReelState.Slowdown)
            return;
        if (CurrentReelMode == ReelMode.Free)
            DetectStackWild(change.reel);
        ReelCell[] cells = [.. ReelCell.AllOf(reelGroup).Where(cell => cell.Column == change.reelIndex)];
        foreach (ReelCell cell in cells.Where(cell => cell.Landed.id is SYMBOL_WILD or SYMBOL_SCATTER_WILD))
        {
            cell.Landed.SetVisual(SymbolVisualType.Etc4, 0);
            wildCollector.Collect(cell.Landed.Transform.Position, cell.Column, cell.Row);
        }
        // Suppose reels 0 and 2 land a scatter and reel 1 doesn't: the series ends at reel 1, and
        // the count stays at 1.
        isScatterAppearInaRow &= cells.Any(cell => cell.Landed.isScatter);
        if (!isScatterAppearInaRow)
            return;
        foreach (ReelCell cell in cells.Where(cell => cell.Landed.isScatter))
            cell.Landed.SetVisual(SymbolVisualType.Etc1, 0);
        // Counts reels, not symbols, so five sounds are enough for five reels. LightScatters later
        // takes the count as its column limit.
        sndScatterAppear[appearedScatterCount++].Play();
        latestScatterAppearTime = Clock.Now;
    }

    void DetectStackWild(BaseReel reel)
    {
        for (int i = 1; i < reel.SubSymbolsHalfLength + reel.mainSymbolsLength; i++)
        {
            // A long wild that already shows Etc4 is passed over, which keeps its animation and
            // sound from starting again. One without a current visual is passed over too.
            if (reel.GetSymbol(i) is not { id: SYMBOL_WILD_LONG, currentVisual.visualType: not SymbolVisualType.Etc4 } wild)
                continue;
            wild.SetVisual(SymbolVisualType.Etc4, 0);
            sndStackwildAppeared.Play();
        }
    }

    IEnumerator PlayLinkSymbolLoop()
    {
        yield return WaitForSeconds(PlayLinkSymbolLoopDelay);
        // Repeats because further reels stop while the effect runs; each pass picks up the coins
        // that have landed since. The loop ends after StopLinkLongSpin has lowered waitingLink.
        while (waitingLink)
        {
            foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => !cell.Reel.IsSpinning && cell.Reel.CurrentState != ReelState.Slowdown))
                if (cell.Landed is { id: LinkFeature1028.BN1, currentVisual.visualType: not SymbolVisualType.Etc3 })
                    cell.Landed.SetVisual(SymbolVisualType.Etc3, 0);
            yield return WaitForSeconds(linkgSkeletonAccDuration, true);
        }
    }

    void StopLinkLongSpin()
    {
        waitingLink = false;
        dimWaitLink.Hide();
        foreach (Symbol coin in reelGroup.ListShown().Where(symbol => symbol is { id: LinkFeature1028.BN1, currentVisual.visualType: SymbolVisualType.Etc3 }))
            coin.SetVisual(SymbolVisualType.Etc7, 1);
    }

    /// <summary>
    /// Returns whether something moves, so that SpinEndState knows to wait. The routines have taken
    /// their values as arguments, so the list can be cleared at once; left full, it would nudge
    /// again on the next spin.
    /// </summary>
    bool NudgeLongWilds()
    {
        if (nudgeDataList.Count == 0)
            return false;
        sndNudgeLaugh.Play();
        sndStackwildNudge.Play();
        nudgeDataList.ForEach(nudge => StartRoutine(NudgeLongWild(reelGroup.GetReel(nudge.reelIndex)!, nudge.nudgeCount)));
        nudgeDataList.Clear();
        return true;
    }

    IEnumerator NudgeLongWild(BaseReel reel, int count)
    {
        nudgeStartEffectSpawner?.SpawnReelEffect(reel);
        // The count carries the direction: -2 moves the reel by two symbol heights downwards.
        yield return reel.MoveReel(reel.symbolSize.Y * count, nudgeDuration, nudgeCurve);
        longWilds.SetCustomDelegateTrigger();
        nudgeEndEffectSpawner.SpawnReelEffect(reel);
    }

    bool ExpandWilds()
    {
        List<ReelCell> expanders = [.. ReelCell.AllOf(reelGroup).Where(cell => cell.Landed.id == SYMBOL_SCATTER_WILD_EX)];
        expanders.ForEach(cell => StartRoutine(ExpandWild(cell)));
        if (expanders.Count > 0)
            sndWildExpand.Play();
        return expanders.Count > 0;
    }

    /// <summary>
    /// Each row gets a wild of its own, except those that hold a scatter wild or an expander. An
    /// expander in row 1 of 3 thus sends wilds to rows 0 and 2.
    /// </summary>
    IEnumerator ExpandWild(ReelCell expander)
    {
        expander.Landed.SetVisual(SymbolVisualType.Etc2, 0);
        yield return Wait.Seconds(expandAimDuration);
        for (int row = 0; row < reelGroup.Row; row++)
            if (expander.Reel.GetMainSymbol(row).id is not (SYMBOL_SCATTER_WILD or SYMBOL_SCATTER_WILD_EX))
                StartRoutine(MoveExpandedWild(expander, row));
    }

    IEnumerator MoveExpandedWild(ReelCell expander, int row)
    {
        // At least 1, because the expander's own row has been left out. A wild one row away moves
        // for 0.75 seconds, one two rows away for 1. With the aim of 1 second, the longest way
        // takes exactly the 2 seconds of expandTotalDuration, so changed times have to be changed
        // together.
        int step = Math.Abs(row - expander.Row);
        Symbol wild = expander.Reel.symbolPool.Get(SYMBOL_WILD);
        wild.Transform.SetParent(expander.Landed.Transform.Parent, false);
        wild.Transform.LocalPosition = expander.Landed.Transform.LocalPosition with { Z = step - 1 };
        wild.SceneObject.SetActive(true);
        wild.SetVisual(SymbolVisualType.Etc2, 0);
        yield return wild.Transform.TweenLocalMoveY(expander.Reel.GetMainSymbol(row).Transform.LocalPosition.Y, expandMoveDuration + expandMoveInterval * step).SetEase(expandMoveCurve);
        // The old symbol stays in its row until the wild has arrived and replaces it.
        expander.Reel.ChangeMainSymbol(row, wild);
    }

    IEnumerator CollectExpandedOrNudgeWilds()
    {
        yield return Wait.Seconds(collectWildPreDelay);
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => wildCollector.CanCollect(cell.Column, cell.Row)))
        {
            // A cell covered by a long wild may hold another symbol that only points to it through
            // delegateSymbol, so both are tested.
            if (!cell.Landed.isWild && cell.Landed.delegateSymbol?.id != SYMBOL_WILD_LONG)
                continue;
            cell.Landed.SetVisual(SymbolVisualType.Etc4, 0);
            wildCollector.Add(cell.Landed.Transform.Position, cell.Column, cell.Row);
        }
        if (!wildCollector.HasWilds)
            yield break;
        // Unlike Collect at landing, Add only gathers the wilds, and this sends them off together.
        wildCollector.CollectAll();
        // A win pauses for 0.3 seconds. Without one, a series of spins pauses for 0.4, but the
        // first and last free spin don't count as part of a series. A single spin goes on at once.
        if (Info.SpinResult.WinGrade > WinGrade.None)
            yield return Wait.Seconds(CollectPauseWithWin);
        else if (autoSpin || Info.IsRespin || Info.IsFreespin && !Info.IsFreespinStart && !Info.IsFreespinEnd)
            yield return Wait.Seconds(CollectPauseInSeries);
    }
}
