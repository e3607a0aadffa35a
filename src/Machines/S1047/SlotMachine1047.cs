/*
 * Runs a spin of this machine through overridden state coroutines. SpinStartState clears what the
 * last spin left, and each reel that bounces goes through DetectSpecialSymbols, which collects
 * diamonds and scatters in lists. ResultStartState sends the diamonds to the gauge,
 * GetStateBeforeEnd diverts to the pot bonus when there is one, and ResultEndState pays, closes
 * the wheel and returns to IDLE. The lists stay filled until the next spin starts, because the
 * later states still read them.
 */
namespace SlotGame.Machine.S1047;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Diamonds fill a gauge that walks a map of wheels and free spins. Scatters count in a run from the left, and leave sticky wilds.</summary>
public sealed partial class SlotMachine1047 : SlotMachine
{
    public const string CUSTOM_POPUP_FREESPIN = "FreespinPopup_Start1047", CUSTOM_POPUP_FREESPIN_RESULT = "FreespinPopup_Result1047", CUSTOM_POPUP_EXTRA = "FreeSpinRetrigger1047";
    public const string CUSTOM_POPUP_WHEEL_START = "WheelBonusPopup_Start1047", CUSTOM_POPUP_FREE_START = "BonusPopup_Start1047";
    public const string STATE_POT_BONUS = "PotBonusState", ANIMATION_APPEAR = "Appear";
    public const string ANIM_OPEN = "Open", ANIM_CLOSE = "Close", ANIM_FREE = "Free", ANIM_BONUS = "BonusFree", ANIM_IMMEDIATELY = "immediately";
    const int RegularJingles = 0, FreeJingles = 1, WheelJingles = 2;

    /// <summary>From so many scatters on, each further reel of the run sounds twice.</summary>
    const int ManyScatters = 7;

    public EffectPlayer1047 effectPlayer;
    public SceneObject bigwinEffect;
    public float bigwinEffectHitDelay = 0.2f;
    public float bigwinEffectDuration = 1;
    public float collectDiaDuration = 0.3f;
    public float collectDiaAutoSpinMinDuration = 1;
    public float totalFreeBigwinAutoDelay = 0.2f;
    public SoundPlayer bgmRegular;
    public SoundPlayer bgmFree;
    public SoundPlayer bgmWheel;
    public SoundPlayer[] sfxScatterAppears = [];
    public SoundPlayer sfxScatterAdditional;
    public SoundPlayer[] sfxDiaAppears = [];
    public SoundPlayer sfxDiaReady;
    public SoundPlayer sfxDiaStart;
    public SoundPlayer sfxDiaEnd;
    public SoundPlayer sfxBinwinSignal;
    public SoundPlayer sfxReelEffect;

    /// <summary>
    /// The diamonds of the current spin. They also tell ResultEndState whether auto spin has to
    /// wait for the collecting.
    /// </summary>
    readonly List<ReelCell> diaSymbolList = [];

    /// <summary>The scatters of the run: those in the open, and those under a sticky wild.</summary>
    readonly List<ReelCell> hitScatterPosList = [], hitStickyWildPosList = [];

    /// <summary>
    /// When the collecting began, on the clock that ResultEndState reads for the shortest auto spin
    /// pause.
    /// </summary>
    float collectDiaTime;
    /// <summary>
    /// True as long as each reel so far has shown a scatter. It starts true so that the first reel
    /// can begin the run.
    /// </summary>
    bool isScatterAppearInaRow;
    bool wasTotalFreespinBinwin;
    /// <summary>
    /// Counts reels with a diamond, not diamonds, and serves as the index of the next appear sound.
    /// </summary>
    int diaAppearReelCount;
    /// <summary>
    /// Counts the scatters of the run rather than reels, with SYMBOL_SCATTER_RED2 counting as two.
    /// </summary>
    int scatterAppearReelCount;

    /// <summary>
    /// Both caching and removing go through this list, so a popup added here is covered by both.
    /// The free spin result has a class of its own and is handled beside it.
    /// </summary>
    static string[] FeaturePopups => [CUSTOM_POPUP_FREESPIN, CUSTOM_POPUP_EXTRA, CUSTOM_POPUP_WHEEL_START, CUSTOM_POPUP_FREE_START];

    public override void ForceStop()
    {
        base.ForceStop();
        sfxReelEffect.Stop();
    }

    public override void StopSpin(SpinData spinData)
    {
        // The count shows whether the base call has taken in a new result. Without one the extras
        // are left as they are.
        long taken = Info.SpinResult.UpdatedCount;
        base.StopSpin(spinData);
        if (Info.SpinResult.UpdatedCount != taken)
            ParsingExtras();
    }

    public override IEnumerator HitBigwin(WinGrade winGrade, long winCoins, long totalWinCoins, bool dispatchWinCoins, bool hitSymbols)
    {
        // Only the regular big win state gets the effect and the early start of the winning
        // symbols. The wheel calls this from the pot bonus state and goes straight to the base.
        if (CurrentState == SlotMachineState.HIT_BIGWIN)
        {
            bigwinEffect.SetActive(true);
            sfxBinwinSignal.Play();
            yield return Wait.Seconds(bigwinEffectHitDelay);
            repeatWinningLinesRoutineList.Add(StartRoutine(HitSymbols(hitAnimationTime)));
            yield return Wait.Seconds(bigwinEffectDuration);
            // The symbols are already playing, so the base must not start them a second time.
            hitSymbols = false;
        }
        yield return base.HitBigwin(winGrade, winCoins, totalWinCoins, dispatchWinCoins, hitSymbols);
        bigwinEffect.SetActive(false);
    }

    protected override void SetupPopups()
    {
        if (commonAssets is null || slotAssets is null)
            return;
        PopupSystem popups = PopupSystem.Instance;
        Array.ForEach([POPUP_NAME_BIGWIN, POPUP_NAME_HUGEWIN, POPUP_NAME_MEGAWIN, POPUP_NAME_EPICWIN], name => popups.AddCachedPopup<BigWinPopup>(PreferOwn(commonAssets, name), name));
        popups.AddCachedPopup<ResultLosePopup>(PreferOwn(commonAssets, POPUP_NAME_RESULT_LOSE), POPUP_NAME_RESULT_LOSE);
        Array.ForEach(FeaturePopups, name => popups.AddCachedPopup<FeaturePopup1047>(slotAssets, name));
        popups.AddCachedPopup<ResultWinPopup1047>(slotAssets, CUSTOM_POPUP_FREESPIN_RESULT);
    }

    protected override void RemovePopups()
    {
        base.RemovePopups();
        foreach (string name in FeaturePopups.Append(CUSTOM_POPUP_FREESPIN_RESULT))
            PopupSystem.InstanceOrNull?.RemoveCachedPopup(name);
    }

    protected override IEnumerator EnterState()
    {
        // The extras come first, ahead of the setups that read the wheel data, the step and the
        // gauge level.
        ParsingExtras();
        OnChangeFreespins.Add(count => SetFreeSpins(count.current, count.total));
        OnTotalBetChange.Add(OnTotalBetChangeListener);
        isGaugeUnlock = IsBetUnlockingGauge;
        wheel.Setup(wheelData);
        uiMap.Setup(currentStepOrder);
        uiGauge.Setup(currentStepOrder, currentGaugePercent, isGaugeUnlock);
        if (Info.IsFreespin)
        {
            DispatchChangeFreespins(Info.FreespinCurrentCount, Info.FreespinTotalCount);
            FreespinIn(true);
            // Only free spins won on the map are played at the average bet. Those from scatters
            // keep the player's own.
            if (IsPotFreespin)
                SetAverageBet(AverageBet);
            PlayFreeBGM(0);
            yield return AddStickyWilds(false, 0);
        }
        else
        {
            PlayBaseBGM();
        }
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        isScatterAppearInaRow = true;
        wasTotalFreespinBinwin = false;
        diaAppearReelCount = scatterAppearReelCount = 0;
        // The lists say which symbols were locked, so the unlocking has to come before they are
        // cleared.
        foreach (ReelCell cell in diaSymbolList.Concat(hitScatterPosList).Concat(hitStickyWildPosList))
            Unlock(cell.Landed, SymbolVisualType.Idle);
        diaSymbolList.Clear();
        hitStickyWildPosList.Clear();
        hitScatterPosList.Clear();
        CloseMap(false);
        if (Info.IsFreespin)
            LoopAllStickyWilds();
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinEndState()
    {
        // Auto spin and free spins let the appear animations finish, while a manual spin goes on
        // at once. Scatters under sticky wilds don't count for this wait.
        if ((autoSpin || Info.IsFreespin) && diaSymbolList.Count + hitScatterPosList.Count > 0)
            yield return WaitForEndOfSymbolsSkeletonAnimation(ANIMATION_APPEAR, 0);
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultStartState()
    {
        // Diamonds fill the gauge with an animation. A level that has changed without any is
        // simply set.
        if (diaSymbolList.Count > 0)
            yield return CollectDia();
        else if (currentGaugePercent != previousGauePercent)
            uiGauge.SetGauge(currentGaugePercent);
        // With a pot bonus at step 5 the map and the gauge are put on 4, and StartMapBonus(5) then
        // goes to 5. Without a bonus they take the current step. Math.Max keeps a bonus at step 0
        // from giving -1.
        if (HasPotBonus || currentStepOrder != previousStepOrder)
        {
            // The marker walks the last step during the bonus.
            int target = HasPotBonus ? Math.Max(0, currentStepOrder - 1) : currentStepOrder;
            uiMap.SetStepOrder(target);
            uiGauge.SetStepOrder(target);
        }
        yield return base.ResultStartState();
    }

    /// <summary>
    /// A pot bonus goes before any state the base would choose.
    /// </summary>
    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        HasPotBonus ? STATE_POT_BONUS : base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);

    protected override IEnumerator ResultEndState()
    {
        // A stacked total is not paid here; the coins, pearls and tickets are paid by a result
        // that isn't stacked.
        if (!Info.IsStackedTotalWin)
        {
            EarnCoins(Info.TotalWinCoins);
            EarnPearls(Info.TotalWinPearls);
            EarnTickets(Info.TotalWinTickets);
        }
        if (IsWheelBonusEnd)
        {
            yield return PotWheelEndState();
            skipResult = false;
        }
        yield return WaitForSeconds(GetResultEndDelay());
        // Measured from the start of the collecting, not from here. With the default of 1 second,
        // and 0.6 already gone, auto spin waits another 0.4.
        while (autoSpin && diaSymbolList.Count > 0 && Clock.Now - collectDiaTime < collectDiaAutoSpinMinDuration)
            yield return null;
        // The next reels must be taken before IsReelChanged is read, and the change is announced
        // before IDLE can begin a new spin.
        Info.UpdateNextReels();
        if (Info.IsReelChanged)
            DispatchReelStripChanged();
        yield return null;
        NextState(SlotMachineState.IDLE);
    }

    protected override float GetResultEndDelay() => base.GetResultEndDelay() + (wasTotalFreespinBinwin && autoSpin ? totalFreeBigwinAutoDelay : 0);

    /// <summary>
    /// Unlocks before setting the visual, and Lock locks after it, so both set the visual while it
    /// is free to change.
    /// </summary>
    static void Unlock(Symbol symbol, SymbolVisualType visual)
    {
        symbol.UnlockVisual();
        symbol.SetVisual(visual, 0);
    }

    static void Lock(Symbol symbol, SymbolVisualType visual)
    {
        symbol.SetVisual(visual, 0);
        symbol.LockVisual();
    }

    void OnSlotMachineAwake()
    {
        uiMapCloseButton.clicked.Add(OnCloseButtonListener);
        uiUnlockButton.clicked.Add(OnGaugeButtonClicked);
        reelGroup.OnStateStart.Add(e => OnMainReelStateStartHandler(e.reelIndex, e.state));
    }

    void OnMainReelStateStartHandler(int reelIndex, ReelState state)
    {
        // Each reel is examined once it starts to bounce. The run of scatters relies on the reels
        // reaching this point from left to right.
        if (state == ReelState.Bounce)
            DetectSpecialSymbols(reelIndex);
    }

    void DetectSpecialSymbols(int reelIndex)
    {
        bool hasDia = false, hasScatter = false;
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => cell.Column == reelIndex))
        {
            // A symbol that is both extra and scatter counts as a diamond only. Once the run is
            // broken, later scatters are neither listed, locked nor heard.
            if (cell.Landed.isExtra)
            {
                hasDia = true;
                diaSymbolList.Add(cell);
            }
            else if (cell.Landed.isScatter && isScatterAppearInaRow)
            {
                hasScatter = true;
                (cell.IsSticky ? hitStickyWildPosList : hitScatterPosList).Add(cell);
                // Five single scatters and one SYMBOL_SCATTER_RED2 make 7, which reaches
                // ManyScatters.
                scatterAppearReelCount += cell.Landed.id == SYMBOL_SCATTER_RED2 ? 2 : 1;
                Lock(cell.Landed, SymbolVisualType.Etc1);
            }
        }
        if (hasDia)
            sfxDiaAppears[diaAppearReelCount++].Play();
        // A reel without a scatter ends the run for the rest of the spin, because hasScatter can't
        // become true again while this is false.
        isScatterAppearInaRow = hasScatter;
        if (hasScatter)
            sfxScatterAppears[reelIndex].Play();
        if (hasScatter && scatterAppearReelCount >= ManyScatters)
            sfxScatterAdditional.Play();
    }

    /// <summary>The first diamond fills the gauge for all of them.</summary>
    IEnumerator CollectDia()
    {
        collectDiaTime = Clock.Now;
        sfxDiaReady.Play();
        // Copied now, because Fill runs later, when the first trail calls it.
        float percent = currentGaugePercent;
        foreach ((int i, ReelCell cell) in diaSymbolList.Index())
        {
            Lock(cell.Landed, SymbolVisualType.Hit);
            // The row is counted from the other end: with 4 rows, row 0 is passed as 3. Only the
            // first trail carries the sounds and the filling, so several diamonds don't restart
            // the gauge.
            effectPlayer.TrailGauge(cell.Landed.Transform.Position, uiGauge.GaugePos, cell.Column, reelGroup.Row - 1 - cell.Row, i == 0 ? sfxDiaStart.Play : null, i == 0 ? Fill : null);
        }
        // Holds the result only briefly, and the trails may still be flying afterwards.
        // PotBonusState waits for them itself.
        yield return Wait.Seconds(collectDiaDuration);

        void Fill()
        {
            sfxDiaEnd.Play();
            uiGauge.AddGauge(percent);
        }
    }

    void ClearWinsAndSymbols()
    {
        StopRepeatWinningLines(true);
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle, 0, true);
    }

    void PlayBaseBGM() => bgmRegular.Play();

    void PlayFreeBGM(float delay)
    {
        bgmFree.delay = Math.Max(0, delay);
        bgmFree.Play();
    }

    void StopBGM()
    {
        bgmRegular.Stop();
        bgmFree.Stop();
        bgmWheel.Stop();
    }

    /// <summary>The machine changes behind the popup while that closes.</summary>
    IEnumerator OpenUntilClosing(string name, Action<FeaturePopup1047> initialize)
    {
        // If no popup was opened this yields null, and the caller goes on after a frame.
        yield return OpenOwnPopup(name, initialize, dimming: 0)?.WaitForStartClosing();
    }
}
