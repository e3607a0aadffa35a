namespace SlotGame.Machine.S1064;

using System.Collections;

/// <summary>A spin that bursts the pot: its lines, then the pick, the jackpot, and all of it together.</summary>
partial class SlotMachine1064
{
    const string PICK_FEATURE = "OnPickFeature";

    public float pickStartDelayTime = 2.2f;
    public float pickIntroTime = 0.8f;
    public float pickTransitionTime = 0.7f;
    public float jackpotTextAnimTime = 1.5f;

    /// <summary>As the plates show them, without the upgrades that are still to be picked.</summary>
    readonly List<long> cachedJackpotCoins = [];
    FeatureKind featureBeforePick;

    long LineWin => Info.SpinResult.WinCoinsHit;

    /// <summary>All that has been shown before the pick: in free spins what they have won so far, too.</summary>
    long TotalBeforePick => Info.TotalWinCoins - Info.SpinResult.WinCoinsFeature;

    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart)
    {
        if (!extraInfo.IsPotFeature)
            return base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);
        DispatchEnableSpinButton(false);
        return PICK_FEATURE;
    }

    protected override IEnumerator HitState() => extraInfo.IsPotFeature ? HitBeforePick() : base.HitState();

    protected override IEnumerator HitNormalState() => extraInfo.IsPotFeature ? ShowLinesBeforePick() : base.HitNormalState();

    protected override IEnumerator HitBigwinState() => extraInfo.IsPotFeature ? ShowLinesBeforePick() : base.HitBigwinState();

    /// <summary>It still hides the machine when the reels take the place of the pick.</summary>
    protected override IEnumerator OpenJackpotPopup(int jackpotGrade, long winCoins)
    {
        yield return WaitForClose(OpenOwnPopup<JackpotPopup1064>(JACKPOT_POPUP, popup =>
            popup.Open(jackpotGrade, Info.SpinResult.WinCoinsFeature, jackpotTextAnimTime, extraInfo.JackpotUpgradeCount > 0), isFullSize: fullSizeJackpotPopup)?
            .OnStartClosing(() => CurrentFeature = featureBeforePick));
        cachedJackpotCoins[jackpotGrade] = Info.GetSuggestFinalJackpotCoins()[jackpotGrade];
        SetCachedJackpotCoins();
    }

    /// <summary>The jackpot is left for the pick to uncover.</summary>
    IEnumerator HitBeforePick()
    {
        DispatchEnableSpinButton(false);
        yield return WaitForSeconds(hitDelayTime);
        ShowDimPanel();
        NextState(IsBigWin(LineWin) ? SlotMachineState.HIT_BIGWIN : SlotMachineState.HIT_WIN);
    }

    IEnumerator ShowLinesBeforePick()
    {
        DispatchEnableSpinButton(false);
        if (IsBigWin(LineWin))
        {
            yield return WaitForSeconds(bigwinDelayTime);
            yield return HitBigwin(GetWinGrade(LineWin), LineWin, TotalBeforePick, true);
            skipResult = false;
        }
        else
        {
            yield return HitNormal(GetWinGrade(LineWin), LineWin, TotalBeforePick, true);
        }
        NextState(FindStateBeforeEnd());
    }

    IEnumerator OnPickFeature()
    {
        spinPanel.SetActive(false);

        // The bar has lit it again with the change of state, since the lines before could be skipped.
        DispatchEnableSpinButton(false);
        yield return WaitForSeconds(pickStartDelayTime);
        featureBeforePick = currentFeature;
        ReelsAtRest();
        CurrentFeature = FeatureKind.Pick;

        // The first coin can be touched while the board is still coming in.
        PickFeature1064 pick = (PickFeature1064)featureObject[(int)currentFeature];
        pick.SetJackpotUpgradeEvent(OnJackpotUpgradePick);
        DispatchWinCoins(0, 0, WinGrade.None, true);
        DispatchTotalWinCoins(CurrentReelMode == ReelMode.Free ? TotalBeforePick : 0, 0);
        yield return WaitForSeconds(pickIntroTime);
        yield return pick.OnPlay();
        int grade = Info.SpinResult.JackpotGrade;
        yield return WaitForSeconds(jackpotHitDelayTime);
        yield return OpenJackpotPopup(grade, Info.TotalWinCoins);
        pick.OnReset();
        CurrentFeature = featureBeforePick;
        spinPanel.SetActive(true);
        yield return PickResult();
    }

    /// <summary>Free spins that the same spin starts, adds or ends are still to be shown.</summary>
    IEnumerator PickResult()
    {
        yield return WaitForSeconds(pickTransitionTime);
        long win = Info.SpinResult.WinCoinsTotal;
        yield return HitBigwin(GetWinGrade(win), win, Info.TotalWinCoins, false);
        HideDimPanel();
        NextState(FindStateAfterFeature());
    }

    void OnJackpotUpgradePick(int jackpotGrade)
    {
        cachedJackpotCoins[jackpotGrade] += extraInfo.JackpotAddValue.ElementAtOrDefault(jackpotGrade);

        // The others would fall back from where they have crept.
        OnChangeJackpotCoins.Invoke((jackpotGrade, cachedJackpotCoins[jackpotGrade], false));
    }

    void SetCachedJackpot()
    {
        cachedJackpotCoins.Clear();
        cachedJackpotCoins.AddRange(Info.jackpotCoins);
        for (int i = 0; i < Info.SpinResult.GetWinInfoCountOfAllMachines(); i++)
        {
            SpinResult.WinInfo win = Info.SpinResult.GetWinInfoFromAllMachines(i);
            if (win.jackpot >= 0 && win.jackpot < cachedJackpotCoins.Count && win.winCoins >= cachedJackpotCoins[win.jackpot])
                cachedJackpotCoins[win.jackpot] = win.winCoins - extraInfo.GetUpgradeValue(win.jackpot);
        }
        SetCachedJackpotCoins();
    }

    void SetCachedJackpotCoins() => DispatchChangeJackpotCoins(cachedJackpotCoins, false);
}
