/*
 * Plays the states that lead into free spins, add to them and close them, as coroutines run by the
 * loop in StartFSM. A scatter hit goes on to the player's choice, to extra spins or to the start,
 * and the start, extra and end states all lead to RESULT_END. Each state must ask for its
 * successor with NextState, or the loop runs it again. Info supplies the counts and the total,
 * while symbols saved on the way in are loaded again at the end, when saveSymbolsBeforeFreespins
 * is set.
 */
namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>How free spins are announced, become more, and end.</summary>
partial class SlotMachine
{
    const float MusicFadeOut = 1;

    protected virtual IEnumerator ScatterState()
    {
        ClearWins();
        // Passing true keeps skipResult from cutting this wait short, and the one below; a pause
        // still holds both at their end.
        yield return WaitForSeconds(scatterHitDelayTime, true);
        ShowDimPanel();
        HitScatterSymbols();
        yield return WaitForSeconds(scatterHitAnimationTime, true);
        // The choice is tested first, so it wins even when IsExtraSpin is also set.
        if (Info.IsFreeChoiceStart)
            NextState(SlotMachineState.CHOICE_START);
        else
            NextState(Info.IsExtraSpin ? SlotMachineState.EXTRA_SPIN : SlotMachineState.FREESPIN_START);
    }

    protected virtual void HitScatterSymbols() => machineGroup.ForEachGroupHelper(helper =>
    {
        if (enableScatterOnRow)
            helper.HitScatterSymbols(scatterRowIndex, 0, true);
        else
            helper.HitScatterSymbols(0, true);
    });

    protected virtual IEnumerator FreespinStartState()
    {
        DispatchGameUiRaycast(false);
        // Must come before the reels change to ReelMode.Free, while the symbols of the regular
        // game are still there.
        SaveSymbolsBeforeFreespins();
        // The win counter goes to 0 at once for a new series; on a restart it keeps what it shows.
        if (!Info.IsFreespinRestart)
            DispatchWinCoins(0, 0, WinGrade.None, true);
        yield return OpenFreespinPopup();
        yield return SetReelModeUnseen(ReelMode.Free);
        DispatchChangeFreespins(Info.FreespinCurrentCount, Info.FreespinTotalCount);
        // This only records the request. The loop moves on when the coroutine ends, so touches are
        // still switched on again below.
        NextState(SlotMachineState.RESULT_END);
        DispatchGameUiRaycast(true);
    }

    /// <summary>
    /// Each overload fills in one more argument, so a derived machine can replace the name, the
    /// count or the whole popup.
    /// </summary>
    protected virtual IEnumerator OpenFreespinPopup() => OpenFreespinPopup(POPUP_NAME_FREE);

    protected virtual IEnumerator OpenFreespinPopup(string name) => OpenFreespinPopup(name, Info.FreespinTotalCount);

    protected virtual IEnumerator OpenFreespinPopup(string name, int freeSpinCount) =>
        WaitForClose(RequestPopup<FreeSpinPopup>(commonAssets, name, fullSizeFreeGamePopup)?
            .OnInitialize(popup => popup.Initialize(freeSpinCount, EnableAutoClose, useVibrate, muteBgmWhenFreeSpinPopupOpens))
            .Cache());

    protected virtual IEnumerator ExtraspinState()
    {
        DispatchGameUiRaycast(false);
        // The mode stays as it is here, so the new total can be told before the popup opens.
        DispatchChangeFreespins(Info.FreespinCurrentCount, Info.FreespinTotalCount);
        DispatchWinCoins(0, 0, WinGrade.None, true);
        yield return OpenExtraSpinPopup();
        NextState(SlotMachineState.RESULT_END);
        DispatchGameUiRaycast(true);
    }

    protected virtual IEnumerator OpenExtraSpinPopup() => OpenExtraSpinPopup(POPUP_NAME_EXTRA);

    protected virtual IEnumerator OpenExtraSpinPopup(string name) =>
        WaitForClose(RequestPopup<ExtraSpinPopup>(commonAssets, name, fullSizeExtraSpinPopup)?
            .OnInitialize(popup => popup.Initialize(Info.ExtraSpinCount, muteBgmWhenExtraPopupOpens))
            .Cache());

    protected virtual IEnumerator FreespinEndState()
    {
        DispatchGameUiRaycast(false);
        // Not the machine's own WaitForSeconds, so skipResult doesn't shorten it.
        yield return Wait.Seconds(freespinResultDelay);
        BeforeOpeningResult();
        // A total of 0 opens the lose popup; from 1 coin on it is the win popup, and only then can
        // a big win follow.
        if (Info.TotalWinCoins < 1)
        {
            yield return OpenResultLosePopup();
        }
        else
        {
            yield return OpenResultWinPopup();
            if (showTotalFreeSpinBigwin)
                yield return TotalFreespinBigWin();
        }
        yield return SetReelModeUnseen(ReelMode.Regular);
        HideDimPanel();
        ResetSymbols();
        if (saveSymbolsBeforeFreespins)
        {
            // Strips go back before the symbols are loaded onto them.
            if (saveSymbolsWithReels)
                RestoreReels();
            LoadSymbols();
        }
        // Has to stay behind the popups: WillCelebrateTotal is true only while CurrentState is
        // FREESPIN_END.
        NextState(SlotMachineState.RESULT_END);
        DispatchGameUiRaycast(true);
    }

    protected virtual void BeforeOpeningResult()
    {
        StopRepeatWinningLines(true);
        SoundSystem.Instance.StopBGM(MusicFadeOut);
    }

    protected virtual IEnumerator OpenResultWinPopup() => OpenResultWinPopup(GetPopupNameForOrientation(POPUP_NAME_RESULT_WIN));

    protected virtual IEnumerator OpenResultWinPopup(string name) => OpenResultWinPopup(name, PopupSystem.DEFAULT_BG_ALPHA);

    protected virtual IEnumerator OpenResultWinPopup(string name, float alpha) =>
        WaitForClose(RequestPopup<ResultWinPopup>(commonAssets, name, fullSizeResultWinPopup)?
            .OnInitialize(popup => popup.Initialize(Info.TotalWinCoins, EnableAutoClose, ShareAction))
            .SetBackgroundAlpha(alpha, true)
            .Cache());

    protected virtual IEnumerator OpenResultLosePopup() => OpenResultLosePopup(GetPopupNameForOrientation(POPUP_NAME_RESULT_LOSE));

    protected virtual IEnumerator OpenResultLosePopup(string name) =>
        WaitForClose(RequestPopup<ResultLosePopup>(commonAssets, name, fullSizeResultLosePopup)?
            .OnInitialize(popup => popup.Initialize(Info.TotalWinCoins, EnableAutoClose))
            .Cache());

    /// <summary>Until the board with the total starts closing, or is gone if a big win comes next: two sums would stand over each other.</summary>
    protected IEnumerator WaitForTotal<T>(PopupObject<T>? board) where T : PopupBehaviour
    {
        // Without a board this yields null, which holds the caller for one frame.
        yield return WillCelebrateTotal ? board?.WaitForClose() : board?.WaitForStartClosing();
    }

    /// <summary>Celebrates what all free spins have won together, if that is much.</summary>
    protected virtual IEnumerator TotalFreespinBigWin()
    {
        if (!IsTotalFreespinBigwin())
            yield break;
        long total = Info.TotalWinCoins;
        yield return HitBigwin(GetWinGrade(total), total, total, false, false);
        if (freespinResultBigwinDelay > 0)
            yield return Wait.Seconds(freespinResultBigwinDelay);
    }

    /// <summary>The sum of all free spins, or of a machine's own feature, is on its way into a celebration of its own.</summary>
    public virtual bool WillCelebrateTotal => CurrentState == SlotMachineState.FREESPIN_END && CelebratesTotal && IsTotalFreespinBigwin();

    /// <summary>Whether right after the board, or later by the machine's own code.</summary>
    protected virtual bool CelebratesTotal => showTotalFreeSpinBigwin;

    /// <summary>
    /// WillCelebrateTotal and TotalFreespinBigWin share this test, so the wait for the board and
    /// the celebration agree.
    /// </summary>
    protected bool IsTotalFreespinBigwin() => Info.IsFreespinEnd && IsBigWin(Info.TotalWinCoins);

    /// <summary>What was there before free spins began is still remembered when they begin anew.</summary>
    void SaveSymbolsBeforeFreespins()
    {
        // ChoiceEndState calls this too. Saving on a restart would replace the remembered symbols
        // with those of the free spins.
        if (saveSymbolsBeforeFreespins && !Info.IsFreespinRestart)
            SaveSymbols(false);
    }

    void RestoreReels()
    {
        // Info goes back first, because the loop feeds each group what GetReelsAt returns for its
        // index; groups without a ReelStripFeed are passed over.
        Info.RestoreReelsBeforeFreeGames();
        for (int i = 0; i < machineItems.Length; i++)
            machineItems[i].reelGroup.GetComponent<ReelStripFeed>()?.Feed(Info.GetReelsAt(i));
    }

    /// <summary>Nothing is left of the last win.</summary>
    void ClearWins()
    {
        StopRepeatWinningLines(true);
        ResetSymbols();
    }

    /// <summary>
    /// Doesn't stop the repeating of winning lines: ClearWins does that just before, and
    /// FreespinEndState through BeforeOpeningResult.
    /// </summary>
    void ResetSymbols() => machineGroup.ForEach(item =>
    {
        item.PaylinesHelper.Clear();
        item.ReelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
    });
}
