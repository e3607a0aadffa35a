/*
 * Runs the machine by overriding the states of SlotMachine and adding vault features and the map
 * to them. SpinUpdateState turns the server's answer into the new CurrentFeatureInfo, SpinEndState
 * starts the map trails, ResultStartState releases the gold of open vaults, and the vault bonuses
 * are paid there or after the hit state. GetStateBeforeEnd puts the map ahead of free spins.
 * FreespinStartState and FreespinEndState switch features on and off in the callback of the vault
 * intro. ResultEndState holds the next spin back until the trails that matter have landed.
 */
namespace SlotGame.Machine.S1049;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Vault symbols fill three vaults whose free spins combine, and high symbols walk a map.</summary>
public sealed partial class SlotMachine1049 : SlotMachine
{
    public SceneObject normalBG;
    public SceneObject freeBG;
    public SceneObject normalFrame;
    public SceneObject freeFrame;
    public SceneObject allWinsX3;
    public VaultBonusIntro1049 vaultBonusIntro;
    public float vaultBonusIntroAfterDelay;
    public float vaultBonusX3Delay = 1;
    public float mapTrailNotTriggeredDelay = 0.1f;
    public SoundPlayer introSFX;
    public SoundPlayer normalBGM;
    public SoundPlayer freeBGM;
    public SoundPlayer vaultFeatureTriggerSFX;
    public SoundPlayer allwinsX3SFX;

    /// <summary>The current one, and that of the spin before.</summary>
    readonly List<FeatureInfo1049> featureInfoList = [];

    public FeatureInfo1049 CurrentFeatureInfo => featureInfoList[0];

    public FeatureInfo1049 PrevFeatureInfo => featureInfoList[1];

    protected override bool CelebratesTotal => true;

    /// <summary>
    /// Names to take out of the popup system again in RemovePopups; a popup that SetupPopups keeps
    /// must be listed here too.
    /// </summary>
    static string[] CachedPopups =>
    [
        POPUP_NAME_BIGWIN, POPUP_NAME_HUGEWIN, POPUP_NAME_MEGAWIN, POPUP_NAME_EPICWIN, POPUP_NAME_RESULT_LOSE,
        POPUP_RESULT_WIN_1049, POPUP_MAP_RESULT_1049, POPUP_MAP_MEGA_RESULT_1049, POPUP_FREEGAME_1049, POPUP_JACKPOT_1049,
    ];

    /// <summary>The expanded one while the purple feature runs.</summary>
    public ReelGroup GetCurrentReelGroup() => MainMachine.reelGroup;

    public override void StartSpin()
    {
        // A spin asked for during the map bonus is dropped, not queued.
        if (CurrentState != BONUS_MAP_STATE)
            base.StartSpin();
    }

    public override void StopSpin(SpinData spinData)
    {
        // CurrentFeatureInfo is still that of the last spin here, since the update comes later in
        // SpinUpdateState. The data is adjusted before the base takes it.
        if (CurrentState == SlotMachineState.SPIN_START && CurrentFeatureInfo.IsRedVaultFeatureOn && Info.IsFreespin)
            ResetDefaultValueForDisabledJackpot(spinData);
        base.StopSpin(spinData);
    }

    /// <summary>
    /// The base check runs first and must report missing data, because the extras are read without
    /// a null check once it has found nothing.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? FeatureInfo1049.FindFault(spinData!.extras);

    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? FeatureInfo1049.FindFault(enterData.extras);

    protected override void SetupPopups()
    {
        // Without both asset bundles there is nothing to load the popups from.
        if (commonAssets is null || slotAssets is null)
            return;
        foreach (string name in (string[])[POPUP_NAME_BIGWIN, POPUP_NAME_HUGEWIN, POPUP_NAME_MEGAWIN, POPUP_NAME_EPICWIN])
            Keep<BigWinPopup>(name);
        Keep<ResultLosePopup>(POPUP_NAME_RESULT_LOSE);
        Keep<ResultWinPopup1049>(POPUP_RESULT_WIN_1049);
        Keep<MapResultWinPopup1049>(POPUP_MAP_RESULT_1049);
        Keep<ResultWinPopup>(POPUP_MAP_MEGA_RESULT_1049);
        Keep<FreeSpinPopup1049>(POPUP_FREEGAME_1049);
        Keep<JackpotPopup1049>(POPUP_JACKPOT_1049);

        void Keep<T>(string name) where T : PopupBehaviour => PopupSystem.Instance.AddCachedPopup<T>(PreferOwn(commonAssets, name), name);
    }

    protected override void RemovePopups()
    {
        foreach (string name in CachedPopups.Append(POPUP_MAP_MEGA_START_1049))
            PopupSystem.InstanceOrNull?.RemoveCachedPopup(name);
    }

    protected override IEnumerator EnterState()
    {
        SetBG(CurrentReelMode);
        introSFX.Play();
        // Comes before the vaults and the map are set up, because both read CurrentFeatureInfo.
        SetupFeatureInfo();
        SetupExpandedReels();
        SetupVaultTrailEffect();
        SetupVaultBonusTrailEffect();
        SkipVaults(false);
        SetupBonusMap();
        SetupMapTrailEffect();
        // The green and purple flags are read below this call, so the expanded reels and the x3
        // sign match the features that are running on entry.
        PrepareVaultFeatures();
        if (isPurpleVaultFeatureOn)
            ShowExpandedReelsOfEntry();
        SetupExpandedJackpotHUD();
        megaBonusGame.Initialize();
        allWinsX3.SetActive(isGreenVaultFeatureOn);
        // Both groups report to the same handler, which skips reels that aren't active, so it
        // works whichever group is on screen.
        reelGroup.OnStateEnd.Add(e => OnReelStateEndHandler(e.reelIndex, e.state, e.reel));
        expandedReelGroup.OnStateEnd.Add(e => OnReelStateEndHandler(e.reelIndex, e.state, e.reel));
        expandedReelGroup.OnStateStart.Add(e => OnExtendedReelStateStartHandler(e.reelIndex, e.state, e.reel));
        OnTotalBetChange.Add(OnTotalBetChangeHandler);
        PlayBGM();
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        // Starts the next spin from zero, whatever the last one left in the counts.
        ResetVaultTrailEffectCount();
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        CloseOpenMap();
        ResetVaultBonusSymbols();
        // Remembers the total before this spin's answer can change it.
        freespinTotalCountWhenSpinStart = Info.FreespinTotalCount;
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinUpdateState()
    {
        yield return base.SpinUpdateState();
        // Follows the base so that the spin's data is in place, and precedes the lines below,
        // which depend on the new feature info.
        UpdateFeautreInfo();
        // Kept apart from the feature info so that BonusMapState can clear it when the map is
        // done; IsMapFeatureTrigger itself stays as it was for ResultEndState.
        bonusMapTrigger = CurrentFeatureInfo.IsMapFeatureTrigger;
        if (isPurpleVaultFeatureOn)
            SetReelStopInfoForNudge();
        SetReelStripForVaultBonus();
    }

    protected override IEnumerator WaitForSpinSignalEffect()
    {
        if (SignalEffect.Exists() && CurrentFeatureInfo.IsMysteryTrigger)
            SignalEffect.ForcePlayOnce(SignalEffect.SignalPosition.Spin, 0);
        yield return base.WaitForSpinSignalEffect();
    }

    protected override IEnumerator SpinEndState()
    {
        // Not waited for, so results can show while the trails fly. A locked gauge gets neither
        // trails nor an update.
        if (!mapHUD.IsLock)
            StartRoutine(PlayAllMapTrailEffects());
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultStartState()
    {
        yield return base.ResultStartState();
        if ((isGreenVaultFeatureOn || isPurpleVaultFeatureOn) && !isRedVaultFeatureOn && ContainsVaultSymbols())
            yield return HitAndTrailVaultSymbols();
        // A spin without a win has no hit state, so its vault bonuses are paid here. For other
        // grades PayVaultsAfter does it, once the win has been shown.
        if (Info.SpinResult.WinGrade == WinGrade.None)
            yield return ResultVaultsBonus();
    }

    protected override IEnumerator HitNormalState() => PayVaultsAfter(base.HitNormalState());

    protected override IEnumerator HitBigwinState() => PayVaultsAfter(base.HitBigwinState());

    protected override IEnumerator HitJackpotState() => PayVaultsAfter(base.HitJackpotState());

    /// <summary>
    /// The map goes first even when free spins were won as well: BonusMapState asks again with the
    /// trigger cleared, and the base then gives its usual answer.
    /// </summary>
    protected override string GetStateBeforeEnd(
        bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart,
        bool isLinkRespin, bool isLinkRespinStart, bool isLinkRespinEnd, bool isRespinStart, bool isRespinEnd) =>
        bonusMapTrigger ? BONUS_MAP_STATE : base.GetStateBeforeEnd(
            isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart, isLinkRespin, isLinkRespinStart, isLinkRespinEnd, isRespinStart, isRespinEnd);

    protected override IEnumerator ScatterState()
    {
        if (Info.IsExtraSpin)
        {
            // An extra spin needs no free spin introduction. NextState doesn't leave the routine,
            // hence the break.
            NextState(SlotMachineState.RESULT_END);
            yield break;
        }
        // The triggering vaults should be full on the HUD before the symbols are dimmed and the
        // feature is announced.
        yield return WaitForAllTrails();
        StopRepeatWinningLines(false);
        // Sets the symbols that aren't vaults back to idle, so the vaults stand out.
        foreach (ReelCell cell in ReelCell.AllOf(GetCurrentReelGroup()).Where(cell => !cell.Landed.isBonus))
            cell.Landed.SetVisual(SymbolVisualType.Idle, 0);
        ClearPaylines();
        yield return Hold(scatterHitDelayTime);
        ShowDimPanel();
        vaultFeatureTriggerSFX.Play();
        yield return Hold(scatterHitAnimationTime);
        NextState(SlotMachineState.FREESPIN_START);
    }

    protected override IEnumerator FreespinStartState()
    {
        // The symbols saved at the first start are those of the regular game, which
        // FreespinEndState brings back. Saving again on a restart would replace them with symbols
        // of the free spins.
        if (!Info.IsFreespinRestart)
            SaveSymbols(false);
        yield return base.FreespinStartState();
        // Touches stay off from here to the end of the intro and its delays.
        DispatchGameUiRaycast(false);
        yield return ShowVaultIntro(() =>
        {
            // On a restart the old features are still set up and have to go before the new
            // combination is prepared.
            if (Info.IsFreespinRestart)
                ClearVaultFeatures();
            StopRepeatWinningLines(true);
            PrepareVaultFeatures();
        }, freeBGM.Play);
        if (isGreenVaultFeatureOn)
        {
            allwinsX3SFX.Play();
            allWinsX3.SetActive(true);
            yield return Hold(vaultBonusX3Delay);
        }
        yield return Hold(vaultBonusIntroAfterDelay);
        DispatchGameUiRaycast(true);
    }

    protected override IEnumerator OpenFreespinPopup(string name, int freeSpinCount)
    {
        // There is no yield in this method, so the music stops at the moment of the call and not
        // when the returned wait is first stepped.
        normalBGM.Stop();
        freeBGM.Stop();
        FeatureInfo1049 feature = CurrentFeatureInfo;
        return WaitForClose(OpenOwnPopup<FreeSpinPopup1049>(POPUP_FREEGAME_1049, popup => popup.Initialize(
            feature.IsRedVaultFeatureOn, feature.IsGreenVaultFeatureOn, feature.IsPurpleVaultFeatureOn,
            freeSpinCount, EnableAutoClose, useVibrate, muteBgmWhenFreeSpinPopupOpens), dimming: 0));
    }

    protected override IEnumerator FreespinEndState()
    {
        // Trails still on their way belong to the last free spin and must land before its features
        // are cleared.
        yield return WaitForAllTrails();
        yield return base.FreespinEndState();
        yield return ShowVaultIntro(() =>
        {
            allWinsX3.SetActive(false);
            // The features are cleared before the saved symbols return, so these are loaded into
            // the regular reels.
            ClearVaultFeatures();
            StopRepeatWinningLines(true);
            LoadSymbols();
        }, null);
        normalBGM.Play();
        // Free spins that paid nothing skip the closing celebration.
        if (Info.TotalWinCoins >= 1)
            yield return TotalFreespinBigWin();
    }

    protected override void BeforeOpeningResult()
    {
        StopRepeatWinningLines(false);
        SoundSystem.Instance.StopBGM(1);
    }

    protected override IEnumerator OpenResultWinPopup() => WaitForClose(OpenOwnPopup<ResultWinPopup1049>(POPUP_RESULT_WIN_1049, popup =>
        popup.Initialize(isRedVaultFeatureOn, isGreenVaultFeatureOn, isPurpleVaultFeatureOn, Info.TotalWinCoins, EnableAutoClose, ShareAction), dimming: 0));

    /// <summary>The trails come first: once the idle state is asked for, a press of the spin button would be lost until it begins.</summary>
    protected override IEnumerator ResultEndState()
    {
        // A triggering gauge is watched to the end. Otherwise a short pause is enough, and the map
        // trails may run on into the next spin.
        if (CurrentFeatureInfo.IsMapFeatureTrigger)
            yield return WaitForEndOfMapTrailEffect();
        else if (isMapTrailEffectPlaying)
            yield return Hold(mapTrailNotTriggeredDelay);
        // The vault trails are always awaited, because LandInVault reads the current feature info
        // and the next spin would swap it.
        yield return WaitForEndOfVaultTrailEffect();
        yield return base.ResultEndState();
    }

    void SetupFeatureInfo()
    {
        // Exactly two, for the current and the previous spin. The update that follows reads the
        // first real values.
        featureInfoList.AddRange([new FeatureInfo1049().Initialize(this), new FeatureInfo1049().Initialize(this)]);
        UpdateFeautreInfo();
    }

    /// <summary>
    /// Call once a spin: the older object becomes the current one, takes over the values of the
    /// other and is then updated. A second call would make the previous info equal to this spin's,
    /// and the map would start its walk one step too far.
    /// </summary>
    void UpdateFeautreInfo()
    {
        featureInfoList.Reverse();
        CurrentFeatureInfo.Copy(PrevFeatureInfo);
        CurrentFeatureInfo.Update(false);
    }

    void SetBG(ReelMode reelMode)
    {
        bool isRegular = reelMode == ReelMode.Regular;
        normalBG.SetActive(isRegular);
        normalFrame.SetActive(isRegular);
        freeBG.SetActive(!isRegular);
        freeFrame.SetActive(!isRegular);
    }

    /// <summary>
    /// The spin that wins the free spins still has regular music, as IsFreespinStart is true then;
    /// in free mode the other tune plays regardless.
    /// </summary>
    void PlayBGM() => (Info.IsFreespin && !Info.IsFreespinStart || CurrentReelMode == ReelMode.Free ? freeBGM : normalBGM).Play();

    void ClearPaylines() => machineGroup.ForEach(item => item.PaylinesHelper.Clear());

    /// <summary>The machine's wait, which the player can't skip.</summary>
    IEnumerator Hold(float seconds) => WaitForSeconds(seconds, true);

    IEnumerator WaitForAllTrails()
    {
        yield return WaitForEndOfMapTrailEffect();
        yield return WaitForEndOfVaultTrailEffect();
    }

    /// <summary>
    /// The win is shown completely before the vault bonuses are paid.
    /// </summary>
    IEnumerator PayVaultsAfter(IEnumerator hit)
    {
        yield return hit;
        yield return ResultVaultsBonus();
    }

    /// <summary>
    /// Show runs at the call and the returned routine just waits for the intro to hide. onStart is
    /// where callers swap features and symbols, onStartClose is where music may begin.
    /// </summary>
    IEnumerator ShowVaultIntro(Action onStart, Action? onStartClose)
    {
        FeatureInfo1049 feature = CurrentFeatureInfo;
        // Depends on the reel mode at the time of the call, before onStart has changed anything.
        vaultBonusIntro.promises.ForEach(promise => promise.SetActive(CurrentReelMode == ReelMode.Free));
        vaultBonusIntro.Show(feature.IsRedVaultFeatureOn, feature.IsGreenVaultFeatureOn, feature.IsPurpleVaultFeatureOn, onStart, onStartClose, null);
        return vaultBonusIntro.WaitForHide();
    }
}
