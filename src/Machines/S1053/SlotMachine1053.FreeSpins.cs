/*
 * Runs the free spins: the scatter show, the popups on the way in and out, the bet in force
 * meanwhile and the arrow of the super bonus HUD. The machine enters ScatterState,
 * FreespinStartState and FreespinEndState as states; the start state waits for its popup routine,
 * then goes on to RESULT_END. Normal, super and mega runs are told apart by IsMegaStep and
 * IsSuperStep. Super and mega runs use the average bet and clear the bingo card at the start, and
 * the end state undoes both. A changed bet arrives in OnTotalBetChangeHandler, which builds a new
 * card.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;

partial class SlotMachine1053
{
    /// <summary>
    /// Raised by ShowBetInForce just before it dispatches and taken down by
    /// OnTotalBetChangeHandler, so that merely showing the bet in force doesn't throw the bingo
    /// card away.
    /// </summary>
    bool noneActDispatchChangeTotalBet;

    /// <summary>The lowest bet at which scatters move the arrow.</summary>
    public long? ThresholdBet =>
        Info.GetBenefitRangeCount() > 0 && Info.GetBenefitIndex(0) is >= 0 and int index && index < Info.GetTotalBetCount() ? Info.GetTotalBet(index) : null;

    FreespinPopupType PopupType => IsMegaStep() ? FreespinPopupType.Mega : IsSuperStep() ? FreespinPopupType.Super : FreespinPopupType.Normal;

    /// <summary>
    /// Comparing with a null threshold gives false, so without a threshold every bet counts as high
    /// enough. With a threshold of 1000, a bet of 999 fails and 1000 passes.
    /// </summary>
    public bool IsBenefit() => !(Info.CurrentTotalBet < ThresholdBet);

    public void CheckSuperBonusHUD()
    {
        if (ThresholdBet is not { } threshold)
            return;
        if (IsBenefit())
            StartRoutine(superBonusHUD.Unlock());
        else
            superBonusHUD.Lock(threshold);
    }

    public void ChangeTotalBetForUnlock()
    {
        // The bet may change only from plain idle: in a feature or an auto spin the request is
        // dropped, not kept for later.
        bool isBusy = autoSpin || Info.IsFreespin || info1053.IsMiniGameSpin || Info.IsRespin || Info.IsLinkRespin || CurrentState != SlotMachineState.IDLE;
        if (!isBusy && ThresholdBet is { } threshold)
            StartRoutine(RequestTotalBet(threshold));
    }

    protected override IEnumerator ScatterState()
    {
        sfxBell.Play();
        yield return base.ScatterState();
        // Extra spins, and bets below the threshold, get the base show but don't move the arrow.
        if (Info.IsExtraSpin || !IsBenefit())
            yield break;
        // A negative step is taken as 0, so the trails have a target on the HUD.
        int step = Math.Max(0, Extra.superBonusStep);
        // Collected into an array at once: a lazy query would send new trails when the loop below
        // walks it to give them back to the pool.
        CurveMovement[] trails = [.. reelGroup.Reels().Where(reel => reel.GetMainSymbol(0).isScatter)
            .Select(reel => trailManager.ScatterTrail(reel.Transform.Position, superBonusHUD.GetTrailTargetPosition(step)))];
        sfxScatterTrail.Play();
        yield return trailManager.GetTrailDuration(TrailType.Scatter);
        foreach (CurveMovement trail in trails)
            trailManager.ReturnPoolTrail(TrailType.Scatter, trail);
        yield return superBonusHUD.NextStep(step);
    }

    protected override IEnumerator FreespinStartState()
    {
        winSoundPlayer?.SelectJukeBox(INDEX_JUKEBOX_TYPE_C);
        DispatchGameUiRaycast(false);
        if (saveSymbolsBeforeFreespins)
            SaveSymbols(false);
        if (!Info.IsFreespinRestart)
            DispatchWinCoins(0, 0, WinGrade.None, true);
        StopRepeatWinningLines(true);
        SetReelMode(ReelMode.Free);
        DispatchChangeFreespins(Info.FreespinCurrentCount, Info.FreespinTotalCount);
        if (IsSpecialStep)
            SetAverageBetAndLog();
        yield return OpenFreespinPopup();

        // The win of the spin is booked there, also after a mini game.
        NextState(SlotMachineState.RESULT_END);
        DispatchGameUiRaycast(true);
    }

    protected override IEnumerator OpenFreespinPopup()
    {
        yield return popupManager.OpenFreespinPopup(PopupType, Info.FreespinTotalCount);
        PlayBGM(FreeType);
        yield return OpenSignal(true);
        // The card is put away for the special run; FreespinEndState calls RestoreBingoBoard under
        // the same condition.
        if (IsSpecialStep)
            yield return bingoFeature.ClearBingoBoard(false);
        baseFeature.BackGroundFree(PopupType);
        yield return baseFeature.MergeMachine(PopupType);
        if (IsMegaStep())
            superBonusHUD.DimmedMegaStep();
    }

    protected override IEnumerator OpenExtraSpinPopup() => popupManager.OpenFreespinExtraPopup(Info.ExtraSpinCount);

    protected override IEnumerator OpenResultWinPopup() => popupManager.OpenFreespinResultPopup(PopupType, Info.TotalWinCoins);

    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        PlayBGM(FeatureType.Base);
        isEnterSuperFree = false;
        if (IsSpecialStep)
        {
            // The average bet has to go first, as the next call dispatches whatever bet Info then
            // reports.
            ClearAverageBet();
            ShowBetInForce();
        }

        yield return OpenSignal(false);
        if (IsSpecialStep)
        {
            yield return bingoFeature.RestoreBingoBoard();
            // Only a super run resets the HUD here; a mega run leaves it as it is.
            if (IsSuperStep())
                superBonusHUD.Reset();
            InspectBingoExpect();
        }

        StopRepeatWinningLines(true);
        baseFeature.BackGroundNormal();
        yield return baseFeature.ToDropMachine();
        winSoundPlayer?.SelectJukeBox(INDEX_JUKEBOX_TYPE_A);
    }

    IEnumerator OpenSignal(bool isStart) =>
        IsSpecialStep ? popupManager.OpenSignalSpecialFreespinPopup(isStart, IsMegaStep()) : popupManager.OpenSignalNormalFreespinPopup(isStart);

    void SetAverageBetAndLog()
    {
        SetAverageBet(Extra.averageBet);
        ShowBetInForce();
    }

    void ShowBetInForce()
    {
        noneActDispatchChangeTotalBet = true;
        DispatchChangeTotalBet(Info.CurrentTotalBet);
        DispatchChangeJackpotCoins(Info.GetSuggestFinalJackpotCoins(), true);
    }

    void OnTotalBetChangeHandler(long coins)
    {
        directdPayManager.UpdateDirectPayInfo(Info.CurrentTotalBet / BASE_PAYLINE_COUNT, Info.CurrentTotalBet);
        // The flag holds for one dispatch. The direct pay amounts above are updated even then,
        // since they depend on the bet shown.
        if (noneActDispatchChangeTotalBet || !IsInitialized())
        {
            noneActDispatchChangeTotalBet = false;
            return;
        }

        // The new card must be in place before it is inspected, and the inspection uses the new
        // line bet.
        directdPayManager.UpdateDirectPay(reelGroup);
        bingoFeature.ClearBingoBoard();
        bingoFeature.InitializeBingoBoard(InitializeBingoSymbolType.Normal, -1);
        InspectBingoExpect();
        CheckSuperBonusHUD();
    }

    void InspectBingoExpect()
    {
        bingoResult = bingoFeature.Inspect(Info.CurrentLineBet);
        ShowExpects(null);
    }
}
