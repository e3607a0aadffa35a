/*
 * Runs the machine's states and keeps currentSlotType in step with what is being played. The
 * FindFault overrides check incoming data for the extras that the rest reads. OnSlotMachineAwake
 * picks the slot type and, for mini slots under way, swaps in their reels; OnSlotMachineStart
 * hooks up the reel, bet and stop handlers. The state overrides then add effects before or after
 * the base state, often by slot type, and GetStateBeforeEnd leads into the mini slots and out of
 * them.
 */
namespace SlotGame.Machine.S1051;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Jackpots by count, five mini slots that diamonds open, and a gauge that leads to super free spins.</summary>
public sealed partial class SlotMachine1051 : SlotMachine, JackpotHUD.IJackpotCoinsDelegate
{
    /// <summary>What is being played. It decides on music, jingles and where a result leads.</summary>
    public enum SlotType
    {
        /// <summary>
        /// The starting value, so the first call of SetupCurrentSlotType sees a change and sets up
        /// jukebox and music.
        /// </summary>
        Null = 0,
        Normal = 1,
        MiniSlot = 2,
        Freespin = 3,
    }

    const int INDEX_JUKEBOX_TYPE_A = 0, INDEX_JUKEBOX_TYPE_C = 1;
    const string SCATTER_SYMBOL_ID = "11", BUCKS_SYMBOL_ID = "13", WILDBUCKS_SYMBOL_ID = "14";

    /// <summary>
    /// Positions in the extras, taken from the sheet. FindExtrasFault indexes the raw array with
    /// them, and Info.GetExtraValue takes them too.
    /// </summary>
    static readonly int EXTRA_SUPER_BONUS_GAGE_INDEX = Sheet1051.Gauge.Index, EXTRA_CURRENT_MINISLOT_INDEX = Sheet1051.MiniSlot.Index;
    static readonly int EXTRA_SUPER_BONUS_UNLOCK = Sheet1051.UnlockBetIndex.Index, EXTRA_SUPER_BONUS_AVERAGE_BET = Sheet1051.AverageBet.Index;
    static readonly int EXTRA_DIA_JACKPOT_COIN_INDEX = Sheet1051.DiamondCoins.Index;

    [Plays("Normal", "FreeSpin", "MiniSlot", "MiniSlotNotIntro", "FreeSpinMiniSlot")] public Animator backgroundAnimator, reelGroupAnimator, uiAnimator;
    public SoundPlayer bgmNormal, bgmFreeGame, bgmMiniSlot, sfxIntro;

    /// <summary>
    /// Change these through SetupCurrentSlotType, which also switches jukebox and music; a direct
    /// write would leave the old tune running.
    /// </summary>
    SlotType previousSlotType, currentSlotType;

    /// <summary>The last spin of the mini slots is under way: the button only stops and skips.</summary>
    bool isInvalidSpinButton;

    public bool IsFreespin => Info.IsFreespin;

    public override void StartSpin()
    {
        // The flag covers the time from SpinPreStopState of the last mini slot spin to the next
        // IdleState. A press in that time goes to ForceStop while the group is busy, and to
        // SkipResult after that.
        if (!isInvalidSpinButton)
            base.StartSpin();
        else if (machineGroup.IsBusy)
            ForceStop();
        else
            SkipResult();
    }

    /// <summary>The win of the spin that opened the mini slots stays on the bar.</summary>
    public override void DispatchTotalWinCoins(long coins, float duration)
    {
        // Dropped only when both hold: a respin is starting and the machine is in SPIN_START. The
        // totals of other states go through.
        if (!Info.IsRespinStart || CurrentState != SlotMachineState.SPIN_START)
            base.DispatchTotalWinCoins(coins, duration);
    }

    public void ActionLoopMainSymbols(Action<int, int, Symbol> action, bool isReverse)
    {
        foreach (ReelCell cell in isReverse ? ReelCell.DownEachReel(reelGroup) : ReelCell.AllOf(reelGroup))
            action(cell.Column, cell.Row, cell.Landed);
    }

    public void ActionLoopMainSymbolsById(Action<Symbol> action, string symbolId)
    {
        // Reels with an empty strip are left out before Landed is read, so the length test has to
        // stay first.
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => cell.Reel.reelStrip.Length > 0 && cell.Landed.id == symbolId))
            action(cell.Landed);
    }

    public static void SetTriggerAnimators(string trigger, params ReadOnlySpan<Animator> animators)
    {
        foreach (Animator animator in animators)
            animator.SetTrigger(trigger);
    }

    /// <summary>
    /// The extras are looked at only when the base check finds no fault, and bets! takes for
    /// granted that this check refuses data without bets.
    /// </summary>
    protected override string? FindFault(EnterData enterData) => base.FindFault(enterData) ?? FindExtrasFault(enterData.extras, enterData.bets!.Length);

    /// <summary>
    /// The number of bets comes from Info here, which must be set by the time a spin is checked.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? FindExtrasFault(spinData!.extras, Info.GetTotalBetCount());

    /// <summary>Who comes back during the mini slots is sent the grid of one.</summary>
    protected override int CountNeededCells(ReelGroup group, int[] grid) =>
        base.CountNeededCells(Info is null && grid.Length < group.Column * group.Row ? miniSlotFeature.miniSlotList[0].Reels : group, grid);

    /// <summary>
    /// The order matters. The way into the mini slots is tried first, then the way out after their
    /// last spin, and the base chooses only when neither applies, so a free spin start waits for
    /// the mini slots.
    /// </summary>
    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        currentSlotType != SlotType.MiniSlot && IsMiniSlotFeature ? MINISLOT_FEATURE_START_STATE
        : currentSlotType == SlotType.MiniSlot && IsMiniSlotLastSpin ? MINISLOT_FEATURE_END_STATE
        : base.GetStateBeforeEnd(isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart);

    /// <summary>
    /// The diamond jackpots are calculated in any case, but the change is sent out only while Info
    /// has no average total bet.
    /// </summary>
    protected override void ShowSpinJackpots()
    {
        CalcDiaJackpotCoins(Info.SpinResult);

        // A mini slot's jackpot is none of the base reels'.
        if (!Info.HasAverageTotalBet)
            DispatchChangeJackpotCoins(currentSlotType == SlotType.MiniSlot ? Info.finalJackpotCoins : Info.jackpotCoins, false);
        isCalcDiaJackpotCoins = false;
    }

    protected override IEnumerator EnterState()
    {
        sfxIntro.Play();
        SetupUnlockTextValue();
        SetupSuperBonusGage();
        UpdateSuperBonusLockView(true);
        CollectSuperBonus(true);
        SetupFreeSpinTotalCount();
        // Copied after SetupFreeSpinTotalCount, so both counts are equal on entry and a restored
        // total doesn't pass for an increase.
        previousFreeSpinTotalCount = currentFreeSpinTotalCount;
        SetTextFreeSpinCount();
        SetTextFreeSpinTotalCount(true);
        // Free spins or mini slots under way are brought back first, and the base state waits
        // until that is done.
        if (currentSlotType == SlotType.Freespin)
            yield return PlayFreeSpinEffect();
        else if (currentSlotType == SlotType.MiniSlot)
            yield return RestoreMiniSlots();
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        ResetScatterSymbolVisual();
        // The last mini slot spin is over once the machine idles. The button gets its normal use
        // back, and a skip asked for meanwhile isn't carried into the next spin.
        if (isInvalidSpinButton)
            isInvalidSpinButton = skipResult = false;
        if (currentSlotType == SlotType.MiniSlot)
            miniSlotFeature.PayTableIdleEffect();
        if (!IsMiniSlotFeature && Info.GetExtraValue(EXTRA_SUPER_BONUS_GAGE_INDEX) != 0)
            SetSuperBonusAverageBet();
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        // Read before the base state, when the first free spin still finds a count of 0. The check
        // after the base state looks for 1.
        if (currentSlotType == SlotType.Freespin && Info.FreespinCurrentCount == 0)
            StartRoutine(PlayFreeSpinStartVoice());
        if (currentSlotType == SlotType.MiniSlot)
        {
            miniSlotFeature.HideDimPanel();
            SpinMiniSlot();
        }
        yield return base.SpinStartState();

        // Only the first of the super free spins gets past this point, so the intro plays once and
        // not on each spin.
        if (currentSlotType != SlotType.Freespin || !IsSuperFreeSpin || Info.FreespinCurrentCount != 1)
            yield break;
        // The button is off while the intro plays. The call that turns it on again must stay
        // reachable from here, or the player couldn't spin or stop.
        DispatchEnableSpinButton(false);
        yield return PlaySuperBonusIntro();
        sfxSuperBonusCoinIntro.Play();
        DispatchEnableSpinButton(true);
    }

    protected override IEnumerator SpinPreStopState()
    {
        yield return base.SpinPreStopState();
        // Comes before the branches, which show the free spin count and ask whether this is the
        // last mini slot spin.
        SetupAtSpinPreStopState();
        if (currentSlotType == SlotType.Freespin)
            SetTextFreeSpinCount();
        else if (IsMiniSlotLastSpin)
            isInvalidSpinButton = true;
    }

    protected override IEnumerator SpinEndState()
    {
        yield return base.SpinEndState();
        if (currentSlotType != SlotType.MiniSlot)
            yield break;
        miniSlotFeature.SpinEndEffect();
        StopMiniSlotSpinSound();
    }

    protected override IEnumerator ResultStartState()
    {
        OnEnableSpinButton.Invoke(false);
        yield return base.ResultStartState();
    }

    /// <summary>
    /// The length is tested first, since the later tests index into the array. The gauge may equal
    /// SUPER_FREESPIN_GAGE but not pass it. With 5 bets an unlocking bet of 4 is accepted and 5 is
    /// refused. A current mini slot other than 0 needs at least one positive spin count.
    /// </summary>
    static string? FindExtrasFault(long[]? extras, int betCount) =>
        extras is null || extras.Length < Sheet1051.DiamondCoins.End ? "extras are missing"
        : extras[EXTRA_SUPER_BONUS_GAGE_INDEX] is < 0 or > SUPER_FREESPIN_GAGE ? $"gauge {extras[EXTRA_SUPER_BONUS_GAGE_INDEX]}"
        : extras[EXTRA_SUPER_BONUS_UNLOCK] < 0 || extras[EXTRA_SUPER_BONUS_UNLOCK] >= betCount ? $"unlocking bet {extras[EXTRA_SUPER_BONUS_UNLOCK]}"
        : extras[EXTRA_CURRENT_MINISLOT_INDEX] != 0 && !Sheet1051.MiniSpins.AllIn(extras).Any(spins => spins > 0) ? "mini slots without spins"
        : null;

    void OnSlotMachineAwake()
    {
        InitDiaJackpotCoins();
        miniSlotFeature.InitializeFields(this);
        // A plain start in the base game or in free spins ends in this branch; everything after it
        // restores mini slots that are under way.
        if (!IsMiniSlotFeature && !IsMiniSlotLastSpin)
        {
            SetupCurrentSlotType(IsFreespin ? SlotType.Freespin : SlotType.Normal);
            return;
        }
        isMiniSlotStarted = true;
        reelsBelow.Keep(Info);

        // Free spins that haven't begun were won together with the mini slots, and are announced after them.
        if (IsFreespin && Info.FreespinCurrentCount == 0)
            waitingFreeSpins = WaitingFreeSpins.First;
        SetupCurrentSlotType(SlotType.MiniSlot);
        SetupMiniSlotExtraValues();

        // The base reels take their strips before those of the mini slots come into force.
        miniSlotFeature.OnMainSlotReelStripChanged();
        // Comes after SetupMiniSlotExtraValues and before CurrentMiniSlot is read with !, which
        // counts on a mini slot being chosen by then.
        miniSlotFeature.InitializeMiniSlotFeature(miniSlotSpinCountList);
        OverrideReelGroup(CurrentMiniSlot!.Reels, false);
        CurrentMiniSlot.miniSlotObject.SetActive(true);
        miniSlotFeature.OnMiniSlotReelStripChanged();
    }

    void OnSlotMachineStart()
    {
        reelGroup.OnStateStart.Add(change => OnReelStateStartHandler(change.reelIndex, change.state, change.reel));
        reelGroup.OnStateEnd.Add(change => OnReelStateEndBucksSoundHandler(change.reelIndex, change.state, change.reel));
        reelGroup.OnStateEnd.Add(change => OnReelStateEndDiamondSoundHandler(change.reelIndex, change.state, change.reel));
        reelEffect.onReelEffecAppear.Add(effect => OnReelEffectAppear(effect.reelIndex));
        reelEffect.onReelEffecDisappearDetail.Add(effect => OnReelEffectDisappearDetail(effect.reelIndex));
        OnTotalBetChange.Add(OnTotalBetChangeListener);
        OnForceStop.Add(OnForceStopListener);
        // Set in OnSlotMachineAwake, which therefore has to run first. The free spins aren't
        // announced yet, so the UI goes to its normal mode.
        if (waitingFreeSpins == WaitingFreeSpins.First)
            MachineUI.OrNull()?.SwapNormalMode();
        LockBottonUI();
        // Free spins that have begun take up the average bet again; with a count of 0 this is left
        // out.
        if (Info.FreespinCurrentCount != 0)
            SetSuperBonusAverageBet();
        UpdateJackpotCoinsWhenBetChanged();
    }

    void SetupAtSpinPreStopState()
    {
        SetupMiniSlotExtraValues();
        SetupFreeSpinTotalCount();
    }

    void SetupCurrentSlotType(SlotType type)
    {
        // A call with the current type changes nothing, so the music isn't started over and
        // previousSlotType keeps the type before this one.
        if (type == currentSlotType)
            return;
        previousSlotType = currentSlotType;
        currentSlotType = type;
        SwitchJukebox(false);
        PlayBGM();
    }

    /// <summary>
    /// Type A is for normal play without a jackpot. A jackpot, or any other slot type, selects type
    /// C.
    /// </summary>
    void SwitchJukebox(bool isJackpot) =>
        winSoundPlayer.OrNull()?.SelectJukeBox(!isJackpot && currentSlotType == SlotType.Normal ? INDEX_JUKEBOX_TYPE_A : INDEX_JUKEBOX_TYPE_C);

    /// <summary>
    /// SlotType.Null has no music: the switch gives null and nothing is played.
    /// </summary>
    void PlayBGM() => (currentSlotType switch { SlotType.Normal => bgmNormal, SlotType.Freespin => bgmFreeGame, SlotType.MiniSlot => bgmMiniSlot, _ => null })?.Play();
}
