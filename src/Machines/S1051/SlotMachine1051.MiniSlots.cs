/*
 * Runs the mini slots that diamonds open, from the trails and start popup through their spins to
 * the result popup and the way back to the base reels. The start state prepares displays and
 * focus, then ShowFirstMiniSlot starts play; after each spin ResultEndState decides whether to
 * move to the next mini slot. RestoreMiniSlots is the shorter way in when the machine is entered
 * in their middle. Both ways need miniSlotSpinCountList, so SetupMiniSlotExtraValues has to come
 * first. The end state restores the slot type that was in use before.
 */
namespace SlotGame.Machine.S1051;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The mini slots from their first diamond to their sum. Each of their spins is one of the server's.</summary>
partial class SlotMachine1051
{
    public const string MINISLOT_FEATURE_START_STATE = "MiniSlotFeatureStartState", MINISLOT_FEATURE_END_STATE = "MiniSlotFeatureEndState";
    const float CountsOffTime = 0.25f, BetweenMiniSpins = 1;

    public MiniSlotFeature1051 miniSlotFeature;
    public float miniSlotStartEffectDelay = 0.5f, miniSlotEndEffectDelay = 0.6f;
    public SoundPlayer sfxDiamondWin, sfxMiniSlotLeverPull;

    /// <summary>They take turns.</summary>
    public SoundPlayer[] sfxMiniSlotSpinList = [];

    readonly ReelsBelowLink reelsBelow = new();

    /// <summary>By mini slot.</summary>
    List<int> miniSlotSpinCountList = [];

    long miniSlotFeatureWinCoin;
    /// <summary>
    /// Starts at -1 so that the first step lands on sound 0.
    /// </summary>
    int currentMiniSlotSpinSoundIndex = -1;
    bool isFirstMiniSlotSpin = true, isMiniSlotHit;

    /// <summary>The machine was entered in their middle.</summary>
    bool isMiniSlotStarted;

    /// <summary>From 1.</summary>
    public int ExtraCurrentMiniSlotIndex => (int)Info.extras.ElementAtOrDefault(EXTRA_CURRENT_MINISLOT_INDEX);

    public bool IsMiniSlotFeature => ExtraCurrentMiniSlotIndex >= 1 && ExtraCurrentMiniSlotIndex <= topDiamondList.Length;

    public bool IsMiniSlotLastSpin => ExtraCurrentMiniSlotIndex == Sheet1051.LastMiniSpin;

    public MiniSlotFeature1051.MiniSlot? CurrentMiniSlot => miniSlotFeature.currentMiniSlot;

    public override bool WillCelebrateTotal => CurrentState == MINISLOT_FEATURE_END_STATE ? IsBigWin(miniSlotFeatureWinCoin) : base.WillCelebrateTotal;

    public void OverrideReelGroup(ReelGroup reelGroup, bool setActive) => MainMachine.SetOverrideReelGroup(reelGroup, setActive);

    public void ClearReelGroup(bool setActive) => MainMachine.ClearOverrideReelGroup(setActive);

    public void StopRepeatWinningLinesReelGroup() => StopRepeatWinningLines(true);

    public void ChangeSymbolsWithCurrentReelStripIndex() => reelGroupHelper.ChangeSymbolsWithCurrentReelStripIndex();

    /// <summary>For the machine's state changes: nothing can be skipped after the last mini spin.</summary>
    public void OnStateChangeEnableSpinButtonHandler(string state)
    {
        if (!IsMiniSlotLastSpin || !MachineUI.Exists())
            return;
        MachineUI.enableSkip = false;
        DispatchEnableSpinButton(false);
        MachineUI.UpdateButtons();
    }

    /// <summary>The bar keeps its look while mini slots come before the free spins that their spin has won.</summary>
    public void LockBottonUI()
    {
        // A current count of 0 means that none of the free spins has been played, so they were won
        // by the spin that also opened the mini slots. The end state lifts the lock through
        // UnlockBottomUI.
        if ((IsMiniSlotFeature || IsMiniSlotLastSpin) && IsFreespin && Info.FreespinCurrentCount == 0 && MachineUI.Exists())
            MachineUI.ignoreReelModeEvent = true;
    }

    public void UnlockBottomUI() => MachineUI.OrNull()?.ignoreReelModeEvent = false;

    public void SetupMiniSlotStartFeature()
    {
        miniSlotFeatureWinCoin = 0;
        SetupDiamondEffectQueue();
        SetupTopDiamondFocus();
    }

    public void SetTextMiniSlotStartFeature()
    {
        SetTextTopDiamondTotalCount();
        SetTextMiniSlotAllSpinCount(0);
    }

    protected override IEnumerator ResultEndState()
    {
        yield return base.ResultEndState();
        if (!IsMiniSlotFeature)
            yield break;
        if (isMiniSlotHit)
            miniSlotFeature.HitEndEffect();
        isMiniSlotHit = false;
        // The pause separates one mini spin from the next, so the first pass after the start goes
        // without it.
        if (!isFirstMiniSlotSpin)
            yield return WaitForSeconds(BetweenMiniSpins);
        isFirstMiniSlotSpin = false;
        // SpinMiniSlot raises spinCount at each spin; a mini slot with 3 spins is left after the
        // third, when both numbers are 3.
        if (CurrentMiniSlot is { } slot && slot.spinCount == slot.totalSpinCount)
            yield return miniSlotFeature.ChangeMiniSlot();
    }

    IEnumerator MiniSlotFeatureStartState()
    {
        isFirstMiniSlotSpin = true;
        StopRepeatWinningLines(true);
        // Fills the diamond list and position queue, which the Hit visual and the trails below
        // work from, and sets the focus that decides which displays are hit.
        SetupMiniSlotStartFeature();
        ToggleTopDiamondTotalCount(false);
        SetTextMiniSlotStartFeature();
        ShowDimPanel();
        SetVisualDiamondSymbol(SymbolVisualType.Hit);
        sfxDiamondWin.Play();
        TopDiamondTriggerHitAndFocusout();
        yield return DiamondTrail();

        miniSlotFeature.InitializeMiniSlotFeature(miniSlotSpinCountList);
        yield return OpenMiniSlotStartPopup();

        SetupCurrentSlotType(SlotType.MiniSlot);
        // False keeps the focus, which ShowFirstMiniSlot still needs for counting on again.
        TopDiamondCountOff(false);
        yield return WaitForSeconds(CountsOffTime);
        LockBottonUI();
        yield return ShowFirstMiniSlot(false);
        NextState(FindStateBeforeEnd());
    }

    IEnumerator MiniSlotFeatureEndState()
    {
        yield return OpenMiniSlotResultPopup();
        HideDimPanel();
        TopDiamondTriggerIdle();
        yield return miniSlotFeature.EndMiniSlot();

        miniSlotFeature.DisposeMiniSlotFeature(isMiniSlotStarted);
        if (isMiniSlotStarted)
        {
            reelsBelow.Show(MainMachine);
            // RestoreMiniSlots does not collect the diamonds, so after entering in the middle the
            // list is filled here, once the base reels are shown. ShowAsSpent below and the later
            // sorting changes go through that list.
            SetupDiamondEffectQueue();
        }
        // Cleared after its last use: disposing the feature and showing the reels both depend on
        // it.
        isMiniSlotStarted = false;
        HideDimPanel();
        // Without a known previous type it is worked out from Info. Free spins marked First were
        // won but have not begun, so they return to Normal; running or just ended ones return to
        // Freespin.
        if (previousSlotType == SlotType.Null)
            previousSlotType = (IsFreespin || Info.IsFreespinEnd) && waitingFreeSpins != WaitingFreeSpins.First ? SlotType.Freespin : SlotType.Normal;
        yield return MiniSlotEndEffect();

        // Their reels were hidden, which unlocks looks.
        diamondSymbolList.ForEach(ShowAsSpent);
        SetupCurrentSlotType(previousSlotType);
        NextState(FindStateBeforeEnd());
        UnlockBottomUI();
    }

    IEnumerator RestoreMiniSlots()
    {
        // Takes up the sum won so far from the extras, where a regular start begins at 0.
        miniSlotFeatureWinCoin = Sheet1051.MiniWin.In(Info.extras);
        SetupTopDiamondFocus();
        TopDiamondTriggerHitAndFocusout();
        SetTextTopDiamondTotalCount();
        yield return ShowFirstMiniSlot(true);
    }

    IEnumerator ShowFirstMiniSlot(bool isEnterState)
    {
        ToggleTopDiamondTotalCount(true);
        SetTextMiniSlotAllSpinCount(0);
        yield return MiniSlotStartEffect(isEnterState);
        TopDiamondCountOn();
        yield return miniSlotFeature.StartMiniSlot(isEnterState);
    }

    IEnumerator MiniSlotStartEffect(bool isEnterState)
    {
        // A regular start uses MiniSlot. On entering, free spins that are running give
        // FreeSpinMiniSlot, while parked ones do not count as running and give MiniSlotNotIntro.
        SetTriggerAnimators(!isEnterState ? "MiniSlot" : IsFreespin && waitingFreeSpins == WaitingFreeSpins.None ? "FreeSpinMiniSlot" : "MiniSlotNotIntro", uiAnimator, backgroundAnimator, reelGroupAnimator);
        yield return WaitForSeconds(miniSlotStartEffectDelay, true);
    }

    IEnumerator MiniSlotEndEffect()
    {
        // Parked free spins do not bring up the free spin look by themselves, as ScatterState has
        // yet to announce them; a previous type of Freespin is enough on its own.
        bool isFree = previousSlotType == SlotType.Freespin || IsFreespin && waitingFreeSpins == WaitingFreeSpins.None;
        if (isFree)
            freeGameReelBackground.SetActive(true);
        SetTriggerAnimators(isFree ? "FreeSpin" : "Normal", uiAnimator, backgroundAnimator, reelGroupAnimator);
        yield return WaitForSeconds(miniSlotEndEffectDelay, true);
    }

    void SetupMiniSlotExtraValues() => miniSlotSpinCountList = [.. Sheet1051.MiniSpins.AllIn(Info.extras).Select(spins => (int)spins)];

    void SpinMiniSlot()
    {
        PlayMiniSlotSpinSound();
        // Raised before it is shown, so the first spin reads 1. There must be a current mini slot.
        SetTextMiniSlotSpinCount(++CurrentMiniSlot!.spinCount);
        topDiamondList[CurrentMiniSlot.index].animator.SetTrigger("SpinCount");
        miniSlotFeature.SpinEffect();
        sfxMiniSlotLeverPull.Play();
    }

    void PlayMiniSlotSpinSound()
    {
        // Goes round the list: with three sounds the order is 0, 1, 2, 0. The list needs at least
        // one entry, or the remainder would divide by zero.
        currentMiniSlotSpinSoundIndex = (currentMiniSlotSpinSoundIndex + 1) % sfxMiniSlotSpinList.Length;
        sfxMiniSlotSpinList[currentMiniSlotSpinSoundIndex].Play();
    }

    /// <summary>
    /// Before the first spin the index is -1, which yields null and stops nothing.
    /// </summary>
    void StopMiniSlotSpinSound() => sfxMiniSlotSpinList.ElementAtOrDefault(currentMiniSlotSpinSoundIndex)?.Stop();
}
