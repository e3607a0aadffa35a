/*
 * Ties the diamond gauge, the map and the pot bonus together. The bet decides whether the gauge is
 * unlocked, and the gauge button then either opens the map or raises the bet. A full gauge leads
 * to PotBonusState, which runs either the wheel or the start of the free spins and then asks for
 * RESULT_END. The wheel has a second half, PotWheelEndState, which ResultEndState runs later.
 * During a bonus the map is held by lockMap, so each OpenLockedMap needs its CloseLockedMap.
 */
namespace SlotGame.Machine.S1047;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The gauge's lock, the map, and what a full gauge leads to.</summary>
partial class SlotMachine1047
{
    const int MapSoundDepth = 1;
    /// <summary>
    /// Seconds by which the free spin music comes in before the transition ends.
    /// </summary>
    const float PotMusicLead = 1.25f;

    public Button uiMapCloseButton;
    public Animator mapFrame;
    public UIMap1047 uiMap;
    public UIGauge1047 uiGauge;
    public Button uiUnlockButton;
    public Wheel1047 wheel;
    public float potBonusMapCloseDuration = 0.5f;
    public float potFreeStartTransitionDuration = 2.5f;
    public float potBonusMapStickyInterval = 0.5f;
    public float mapBGMFadeOutVol = 0.2f;
    public float mapBGMFadeOutDuration = 0.3f;
    public float mapBGMFadeInDuration = 0.3f;
    public SoundPlayer sfxMapOpen;
    public SoundPlayer sfxMapAmbient;
    public SoundPlayer sfxMapScatter;
    public SoundPlayer sfxMoveToWheel;
    public SoundPlayer sfxMoveToMega;
    public SoundPlayer sfxMoveToEpick;
    public SoundPlayer sfxPopupWheel;
    public SoundPlayer sfxAppearNextMegaOrEpick;

    /// <summary>
    /// The state last sent to the gauge. EnterState sets it before the gauge is set up, and later
    /// bet changes are compared with it.
    /// </summary>
    bool isGaugeUnlock;

    /// <summary>The map is neither opened nor closed.</summary>
    bool lockMap;

    /// <summary>
    /// Pairs the lowering of the music with its restoring, so neither is done twice in a row.
    /// </summary>
    bool isMapAmbientPlaying;

    /// <summary>The lowest bet at which diamonds count.</summary>
    public long UnlockBet => Info.GetTotalBet(Info.GetBenefitRangeCount() > 0 ? Info.GetBenefitMinIndex(1) : 0);

    bool IsBetUnlockingGauge => Info.GetBenefitGrade(Info.TotalBetIndex) > 0;

    BarSwitch Bars => field ??= new(this);

    public void OnCloseButtonListener() => CloseMap(false);

    public void OnGaugeButtonClicked()
    {
        // An unlocked gauge opens the map. A locked one raises the bet to UnlockBet, which is done
        // only in IDLE and without auto spin.
        if (reelGroup.IsBusy || uiMap.IsOpen)
            return;
        if (isGaugeUnlock)
        {
            OpenMap(false);
        }
        else if (!autoSpin && CurrentState == SlotMachineState.IDLE)
        {
            StartRoutine(RequestTotalBet(UnlockBet));
        }
    }

    void OnTotalBetChangeListener(long totalBet)
    {
        // A bonus that is being shown keeps the average bet at which it was won.
        if (CurrentState == SlotMachineState.IDLE)
        {
            ReadAverageBet();
            uiMap.UpdateAverageBet();
        }
        // Equal values mean that the new bet leaves the lock as it was. Past this line they
        // differ, so flipping the flag is enough.
        if (isGaugeUnlock == IsBetUnlockingGauge)
            return;
        isGaugeUnlock = !isGaugeUnlock;
        uiGauge.UnlockGauge(isGaugeUnlock);
    }

    void OpenMap(bool ignoreState)
    {
        if (lockMap || uiMap.IsOpen)
            return;
        // The last two terms belong together: a pot start blocks the player only outside IDLE,
        // while each of the other terms blocks alone. With ignoreState the whole test is skipped.
        if (!ignoreState && (reelGroup.IsBusy || autoSpin || Info.IsFreespin || isGaugePotStart && CurrentState != SlotMachineState.IDLE))
        {
            uiGauge.ShowCanNotOpenInfo();
            return;
        }

        // A map that the machine opens can't be closed, so it has no button for that.
        uiMapCloseButton.SceneObject.SetActive(!ignoreState);
        uiMap.Open();
        mapFrame.SetBool(ANIM_OPEN, true);
        sfxMapOpen.Play();
        PlayMapAmbient();
    }

    void CloseMap(bool direct)
    {
        // While lockMap is set this does nothing, so neither the close button nor the start of a
        // spin can take the map away from a bonus.
        if (lockMap || !uiMap.IsOpen)
            return;
        uiMapCloseButton.SceneObject.SetActive(false);
        uiMap.Close(direct);
        mapFrame.SetBool(ANIM_OPEN, false);
        StopMapAmbinet();
    }

    void OpenLockedMap()
    {
        // A map the player has left open is closed at once, because OpenMap returns early for an
        // open one and would leave its close button showing. The lock comes last, since OpenMap
        // refuses to work under it.
        CloseMap(true);
        OpenMap(true);
        lockMap = true;
    }

    void CloseLockedMap(bool direct)
    {
        // The lock has to go first, or CloseMap would return without closing.
        lockMap = false;
        CloseMap(direct);
    }

    void PlayMapAmbient()
    {
        if (isMapAmbientPlaying)
            return;
        isMapAmbientPlaying = true;
        SoundSystem.Instance.TurnDownWholeVolume(MapSoundDepth, mapBGMFadeOutDuration, mapBGMFadeOutVol, SoundProofDepthType.Bgm);
        sfxMapAmbient.Play();
    }

    void StopMapAmbinet()
    {
        if (!isMapAmbientPlaying)
            return;
        isMapAmbientPlaying = false;
        // This also runs when the machine is left, where the sound system may be null. The restore
        // is then skipped.
        SoundSystem.InstanceOrNull?.RestoreWholeVolume(MapSoundDepth, mapBGMFadeInDuration, 0, SoundProofDepthType.Bgm);
        sfxMapAmbient.Stop();
    }

    /// <summary>Whoever leaves with the map open takes no quiet music along.</summary>
    void OnSlotMachineExit() => StopMapAmbinet();

    void ControlTopAndBottomUI(bool isOn) => Bars.Set(isOn, top: true, bottom: false, delay: 0, side: true);

    void ShowEmptyGauge()
    {
        uiGauge.SetStepOrder(currentStepOrder);
        uiGauge.SetGauge(0);
    }

    IEnumerator PotBonusState()
    {
        ClearWinsAndSymbols();
        ShowDimPanel();
        // The trails must have arrived and the slider must have stopped before Hit, or the full
        // gauge would be celebrated while it is still filling.
        while (!effectPlayer.IsTrailGaugeComplete() || uiGauge.IsAdding)
            yield return null;
        DispatchEnableSpinButton(false);
        sfxMapScatter.Play();
        yield return uiGauge.Hit();
        // IsWheelBonusEnd chooses the wheel here, before the wheel has been shown. ResultEndState
        // tests it again to run the closing half.
        yield return IsWheelBonusEnd ? PotWheelState() : PotFreeSpinStartState();
        NextState(SlotMachineState.RESULT_END);
    }

    void BeginAtAverageBet()
    {
        SetAverageBet(AverageBet);
        DispatchTotalWinCoins(0, 0);
        DispatchEnableSpinButton(false);
        uiGauge.Idle();
    }

    IEnumerator PotWheelState()
    {
        winSoundPlayer?.SelectJukeBox(WheelJingles);
        long win = Info.SpinResult.WinCoinsFeature;
        OpenLockedMap();

        // The record already counts what the wheel will add.
        uiMap.GetNearestMegaOrEpickStep()?.AddFreeSpin(-wheelData.ExtraSpin, 0);
        sfxMoveToWheel.Play();
        yield return uiMap.StartMapBonus(currentStepOrder);
        yield return OpenPotBonusWheelPopup();
        BeginAtAverageBet();
        ControlTopAndBottomUI(false);
        // Stopping the ambience also restores the music volume, so the wheel music doesn't start
        // under the lowered level.
        StopMapAmbinet();
        StopBGM();
        bgmWheel.Play();
        yield return wheel.StartWheelBonus(GetMultiplierValue(currentStepOrder), null);
        WinGrade grade = GetWinGrade(win);
        skipResult = false;
        StartRoutine(ReadyToResultSkip(RESULT_SKIP_DELAY));
        if (IsBigWin(grade))
            wheel.HitBigwin();
        yield return IsBigWin(grade) ? HitBigwin(grade, win, Info.TotalWinCoins, true, false) : HitNormal(grade, win, Info.TotalWinCoins, false);
        DispatchEnableSpinButton(false);
        ControlTopAndBottomUI(true);
        winSoundPlayer?.SelectJukeBox(RegularJingles);
    }

    IEnumerator PotWheelEndState()
    {
        DispatchEnableSpinButton(false);
        // The extra spins taken off the map in PotWheelState are put back by the callback: with 3
        // extra spins the step shows 3 fewer until then. The second argument is evaluated before
        // the call, so the map starts scrolling first and the wheel gets the resulting offset.
        yield return wheel.EndWheelBonus(() => uiMap.AddExtraSpinCount(wheelData.ExtraSpin), uiMap.MoveToMegaOrEpickForExtraSpin());
        CloseLockedMap(false);
        yield return Wait.Seconds(potBonusMapCloseDuration);
        ClearAverageBet();
        // The gauge now takes the finished step as its current one, and so shows the step after it
        // as the goal.
        ShowEmptyGauge();
        DispatchEnableSpinButton(true);
        PlayBaseBGM();
        bgmWheel.Stop();
        if (GetStepType(currentStepOrder + 1) is StepType.Mega or StepType.Epic)
            sfxAppearNextMegaOrEpick.Play();
    }

    IEnumerator PotFreeSpinStartState()
    {
        SaveSymbols(false);
        OpenLockedMap();
        (currentStepOrder == TOTAL_STEP_COUNT ? sfxMoveToEpick : sfxMoveToMega).Play();
        yield return uiMap.StartMapBonus(currentStepOrder);
        // This returns when the popup starts to close. The map is therefore shut without animation
        // and the reels change to free spins while the popup still covers them.
        yield return OpenPotBonusFreePopup();
        BeginAtAverageBet();
        DispatchChangeFreespins(Info.FreespinCurrentCount, Info.FreespinTotalCount);
        CloseLockedMap(true);
        FreespinIn(false);
        // With the default 2.5 seconds the music is delayed by 2.5 - 1.25 = 1.25 seconds.
        // PlayFreeBGM raises a negative result to 0.
        PlayFreeBGM(potFreeStartTransitionDuration - PotMusicLead);
        yield return Wait.Seconds(potFreeStartTransitionDuration);
        yield return AddStickyWilds(false, potBonusMapStickyInterval);
        DispatchEnableSpinButton(true);
    }

    IEnumerator ResetBonusMap()
    {
        // Symbols left in another visual are unlocked as well as reset, since a locked one would
        // keep its look.
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => cell.Landed.currentVisual.visualType != SymbolVisualType.Idle))
            Unlock(cell.Landed, SymbolVisualType.Idle);
        OpenLockedMap();
        // The gauge is emptied and the average bet cleared from within the walk back to the start.
        // The multipliers are reset only after that walk has ended.
        yield return uiMap.EpickToStart(() =>
        {
            ShowEmptyGauge();
            ClearAverageBet();
        });
        yield return uiMap.ResetMultiplierStep();
        CloseLockedMap(false);
        yield return Wait.Seconds(potBonusMapCloseDuration);
    }

    IEnumerator OpenPotBonusWheelPopup() => WaitForClose(OpenOwnPopup<FeaturePopup1047>(CUSTOM_POPUP_WHEEL_START, popup =>
    {
        sfxPopupWheel.Play();
        // Stage indices start at 0, so this is true for the last stage.
        popup.StartWheel(GetStageIndexFrom(currentStepOrder) == TOTAL_STAGE - 1, EnableAutoClose);
    }));

    IEnumerator OpenPotBonusFreePopup() => OpenUntilClosing(CUSTOM_POPUP_FREE_START, popup =>
        popup.StartPotFreespin(Info.FreespinTotalCount, currentStepOrder == TOTAL_STEP_COUNT, GetStageIndexFrom(currentStepOrder), EnableAutoClose));
}
