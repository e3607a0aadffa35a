/*
 * Takes a spin from its start to the credit of its win, for the base game, free spins and the
 * bingo's mini games alike. Each override adds its part around the base state: bombs are thrown
 * when the reels have ended, the card is inspected when the result starts, and the end of the
 * result is passed again until NextDue finds nothing but the credit left. The field isBingo
 * switches most steps from the card to the mini game. The cells hit by bombs travel from
 * ThrowBombs to ResultStartState in trailTargetCellList, so those states must run in that order.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;

partial class SlotMachine1053
{
    public float bombTrailDelayTime = 0.66f, bombExtraTrailDelayTime = 0.5f, bombExtraTrailAfterDelayTime = 0.5f;

    /// <summary>
    /// Cells hit by the bombs of the current spin. ThrowBombs empties and fills it, and
    /// ResultStartState reads it one step later.
    /// </summary>
    readonly List<Cell1053> trailTargetCellList = [];
    /// <summary>
    /// isMiniGameSpin is fixed when a spin starts and holds until idle, while the flags in info1053
    /// change with the new record. isPlayedScatter keeps the free spins from being announced again
    /// on the next pass through ResultEndState.
    /// </summary>
    bool isMiniGameSpin, isPlayedScatter;

    /// <summary>What a spin can still have to bring when its result ends. The machine passes that state once for each.</summary>
    enum Due { MiniGameSpin, Scatter, Bingo, Credit }

    /// <summary>
    /// Free spins, or more of them, are announced once the bingo of their spin is over. A bingo that the card hasn't found is still
    /// played, and credited after it.
    /// </summary>
    Due NextDue =>
        isBingo ? Due.MiniGameSpin
        : !isPlayedScatter && (Info.IsFreespinStart || Info.IsExtraSpin) && (Extra.miniGameFinalEnd == 1 || info1053.IsBingoStart) ? Due.Scatter
        : !isRewarded && info1053.IsBingoStart ? Due.Bingo
        : Due.Credit;

    /// <summary>The lines of the spin that brought the bingo, and in free spins all that came before it.</summary>
    long TotalBeforeBingo => info1053.IsBingoEnd ? Info.TotalWinCoins - info1053.BingoTotalWin
        : IsPlayingFreespins ? Info.TotalWinCoins : info1053.SaveLinePayTotalWin;

    /// <summary>
    /// The last mini game's record may already have cleared IsMiniGame, so IsMiniGameEnd counts by
    /// itself.
    /// </summary>
    bool IsMiniGameResult => isBingo && info1053.IsMiniGame || info1053.IsMiniGameEnd;

    public override void StartSpin()
    {
        if (CurrentState == STATE_MINIGAME_RED_IDLE)
            MiniGameRedSpinStart();
        else
            base.StartSpin();
    }

    /// <summary>
    /// On the spin that brings the bingo, the total shown leaves the bingo's win out, as that is
    /// still to be played.
    /// </summary>
    public override IEnumerator HitNormal(WinGrade winGrade, long winCoins, long totalWinCoins, bool hitSymbols) =>
        HitNormal(winGrade, winCoins, info1053.IsBingoStart ? TotalBeforeBingo : totalWinCoins, true, hitSymbols);

    public override IEnumerator HitBigwin(WinGrade winGrade, long winCoins, long totalWinCoins, bool dispatchWinCoins, bool hitSymbols)
    {
        // Only the big win of the spin itself is cut down to the total before the bingo; a call
        // from another state keeps the total it was given.
        bool isBeforeBingo = info1053.IsBingoStart && CurrentState == SlotMachineState.HIT_BIGWIN;
        return base.HitBigwin(winGrade, winCoins, isBeforeBingo ? TotalBeforeBingo : totalWinCoins, dispatchWinCoins || isBeforeBingo, hitSymbols);
    }

    public override void StopRepeatWinningLines(bool resetAllSymbolsVisual)
    {
        if (HasFreespins)
            baseFeature.BaseWildIdle();
        base.StopRepeatWinningLines(resetAllSymbolsVisual);
    }

    /// <summary>
    /// The given list isn't used: the plates go through UpdateJackpotCoins, which holds them still
    /// during mini games.
    /// </summary>
    public override void DispatchChangeJackpotCoins(List<long> jackpotList) => UpdateJackpotCoins();

    protected override void UpdateJackpotCoins()
    {
        if (!info1053.IsMiniGame && !info1053.IsMiniGameEnd)
            base.UpdateJackpotCoins();
    }

    protected override bool ValidRepeatWinningLines()
    {
        SpinResult result = Info.SpinResult;
        // Large wins go on repeating even in a mini game or before a bingo; smaller ones give way
        // to what comes next.
        bool isLarge = result.IsBigWin() || result.IsJackpot() || result.IsMiniWin();
        bool isInMiniGame = info1053.IsMiniGame && !info1053.IsMiniGameStart || isMiniGameSpin;
        return base.ValidRepeatWinningLines() && (isLarge || !isInMiniGame && !info1053.IsBingoStart);
    }

    protected override IEnumerator IdleState()
    {
        isMiniGameSpin = false;
        // Red spins follow each other without a press. While the red run has spins left, or is to
        // be run again, idle leads to its own state instead of the base idle.
        if (info1053.IsMiniGameRedRestart || info1053.MiniGameIndex == (int)MiniGameType.Red && !info1053.IsMiniGameRedEnd)
            NextState(STATE_MINIGAME_RED_IDLE);
        else
            yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        // Read before the base state runs, since the record that arrives during the spin can
        // change the flags behind it.
        isMiniGameSpin = info1053.IsMiniGameSpin;
        if (isMiniGameSpin)
            miniGameFeature.MiniGamePreSpinStart();
        yield return base.SpinStartState();
        // The mini game is told of the spin only if the base state really got the reels going.
        if (isMiniGameSpin && CurrentState == SlotMachineState.SPIN_UPDATE)
            miniGameFeature.MiniGameSpinStart();
    }

    protected override IEnumerator SpinPreStopState()
    {
        yield return base.SpinPreStopState();
        if (isBingo && isMiniGameSpin)
        {
            miniGameFeature.MiniGamePreStop();
            yield break;
        }

        // The board is set up on the first spin of a special run. Who came back into such a run
        // has isEnterSuperFree set by EnterState, and the set-up is left out.
        if (IsSpecialStep && Info.FreespinCurrentCount == 1 && !isEnterSuperFree)
            StartRoutine(bingoFeature.SuperFreeInitBoard());
        else if (bingoFeature.AppearedRandomBingoSymbol())
            StartRoutine(bingoFeature.RandomBingoBoard());
        else
            yield break;
        // The popup plays alongside the board routine started above, and only the popup is waited
        // for.
        yield return popupManager.OpenBingoBoardSignalPopup(BingoBoardSignalPopup1053.OpenType.Random);
    }

    /// <summary>
    /// Being no iterator, this does its set-up at the moment of the call, before the base routine
    /// takes its first step.
    /// </summary>
    protected override IEnumerator SpinStopState()
    {
        if (isBingo)
            miniGameFeature.SetupSpinStop(this);
        else
            directdPayManager.UpdateDirectPay(reelGroup);
        return base.SpinStopState();
    }

    protected override IEnumerator SpinEndState()
    {
        // The bombs land before the base state goes on, so the card is complete when
        // ResultStartState inspects it.
        yield return IsMiniGameResult ? miniGameFeature.MiniGameSpinEnd() : ThrowBombs();
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultStartState()
    {
        // During a bingo the card stays as it was found, and no new lines are looked for.
        if (!isBingo)
        {
            bingoResult = bingoFeature.Inspect(Info.CurrentLineBet);
            ShowExpects([.. IsSpecialStep && IsPlayingFreespins ? bingoFeature.GetFinalExtraTrailCellList() : trailTargetCellList, .. bingoFeature.ListRandomCells().Select(bingoFeature.GetCell)]);
        }

        // Mini game spins are graded by the mini game's own win. With no grade the hit states are
        // skipped altogether.
        if (GetWinGrade(isBingo ? info1053.MiniGameTotalWin : Info.SpinResult.WinCoinsHit) != WinGrade.None)
        {
            StartRoutine(ReadyToResultSkip(RESULT_SKIP_DELAY));
            NextState(SlotMachineState.HIT);
            yield break;
        }

        if (IsMiniGameResult)
            yield return miniGameFeature.NoHitMiniGame();
        NextState(info1053.IsMiniGameEnd ? SlotMachineState.RESULT_END : FindStateBeforeEnd());
    }

    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart)
    {
        if (isBingo && info1053.IsMiniGame)
            return SlotMachineState.RESULT_END;
        // The bingo starts from here only if the card shows one and the record brings one. If the
        // card missed it, NextDue picks it up later.
        return !isBingo && bingoResult.resultType == BingoResult.ResultType.Bingo && info1053.IsBingoStart
            ? STATE_BINGO_START
            : base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);
    }

    protected override IEnumerator HitState()
    {
        if (!IsMiniGameResult)
        {
            yield return base.HitState();
            yield break;
        }

        yield return WaitForSeconds(hitDelayTime);
        NextState(STATE_MINIGAME_HIT);
    }

    protected override IEnumerator ResultEndState()
    {
        switch (NextDue)
        {
            case Due.MiniGameSpin:
                // Read once before the wait, so that the routine and the next state go by the same
                // answer.
                bool isLast = info1053.IsMiniGameEnd;
                if (isMiniGameSpin)
                    yield return miniGameFeature.ResultEnd(isLast);
                NextState(isLast ? STATE_MINIGAME_END : SlotMachineState.IDLE);
                break;
            case Due.Scatter:
                isPlayedScatter = true;
                NextState(SlotMachineState.SCATTER);
                break;
            case Due.Bingo:
                isPlayedScatter = false;
                NextState(STATE_BINGO_START);
                break;
            case Due.Credit:
                // Last pass: both flags are cleared for the next spin before the base state books
                // the win.
                isPlayedScatter = isRewarded = false;
                yield return base.ResultEndState();
                break;
        }
    }

    protected override IEnumerator LinkRespinEndState()
    {
        SetReelMode(CalculateReelMode(Info.IsFreespin, Info.IsLinkRespin, Info.IsRespin));
        NextState(SlotMachineState.RESULT_END);
        yield break;
    }

    IEnumerator MiniGameRedIdle()
    {
        // Skips and a forced stop from the last spin mustn't carry over into one that starts by
        // itself.
        skipResult = validSkipResult = IsForceStop = false;
        StartSpin();
        yield break;
    }

    void MiniGameRedSpinStart()
    {
        if (!IsInitialized())
            return;
        // Marks the red spin as unpaid and goes straight to SPIN_START, past the base StartSpin.
        Info.isPaid = false;
        machineGroup.ForEachGroupHelper(helper => helper.SetTimeRateAll(1));
        NextState(SlotMachineState.SPIN_START);
    }

    void ShowExpects(List<Cell1053>? hitCells)
    {
        // The single cells are shown only when ExpectLine answers true; a null list means that no
        // cell was just hit.
        if (bingoResult.resultType == BingoResult.ResultType.Expect && bingoFeature.ExpectLine(bingoResult, hitCells))
            bingoFeature.ExpectCell(bingoResult, false);
    }

    IEnumerator ThrowBombs()
    {
        // Both lists are emptied before the early exit, or a spin without bombs would show the
        // cells of the one before.
        bingoFeature.ClearFinalExtraTrailCellList();
        trailTargetCellList.Clear();
        Dictionary<int, BaseReel> bombs = baseFeature.GetBombSymbolInfos();
        if (bombs.Count == 0)
            yield break;
        trailTargetCellList.AddRange(bombs.Keys.Select(index => bingoFeature.GetCell(index)));
        yield return WaitForSeconds(bombTrailDelayTime, true);
        foreach (BaseReel reel in bombs.Values)
            reel.GetMainSymbol(0).SetVisual(SymbolVisualType.Etc1, 0);
        yield return trailManager.BombTrail(bombs);
        // Only the spins of a super or mega run send extra trails from the bombed cells; the spin
        // that brings the run doesn't.
        if (IsPlayingFreespins && IsSpecialStep)
            yield return ExtraBombTrail([.. bombs.Keys]);
    }

    IEnumerator ExtraBombTrail(List<int> trailReelIndexList)
    {
        yield return WaitForSeconds(bombExtraTrailDelayTime, true);
        yield return bingoFeature.ExtraTrail(FreeType, trailReelIndexList);
        yield return WaitForSeconds(bombExtraTrailAfterDelayTime, true);
    }
}
