/*
 * Leads the machine into free spins and back through the cabinet's animators, music and pile of
 * coins. ScatterState hands over to FreespinStartState, which bursts the pot, puts the reels in
 * free mode, clears the multiplier reel for longer free spins and goes on to RESULT_END. At the
 * end ShowFreeResult brings up the sum, and ReturnToNormal brings back the base game. Each
 * direction resets the triggers of the other, so that one left over can't pull the cabinet the
 * wrong way.
 */
namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>How free spins begin and end. They have no popup to announce them: the cabinet does.</summary>
partial class MultiplierReelMachine
{
    protected const string FREE_COUNT_TRIGGER = "count", FREE_MULTI_TRIGGER = "multi", FREE_TO_RESULT_TRIGGER = "freeToResult", RESULT_TO_NORMAL_TRIGGER = "resultToNormal";
    protected const string NORMAL_TO_FREE_TRIGGER = "normalToFree", NORMAL_TO_FREE_LOCK_TRIGGER = "normalToFreeLock", FORCE_FREESPIN_TRIGGER = "forcefreespin";
    const float FreeMusicDelay = 3;

    /// <summary>Changes the cabinet between base game, free spins and their result.</summary>
    [Plays(FREE_COUNT_TRIGGER, FREE_MULTI_TRIGGER, FREE_TO_RESULT_TRIGGER, RESULT_TO_NORMAL_TRIGGER, NORMAL_TO_FREE_TRIGGER, NORMAL_TO_FREE_LOCK_TRIGGER, FORCE_FREESPIN_TRIGGER)]
    public Animator flexibleAnimator;

    /// <summary>What is only there in the base game.</summary>
    public SceneObject machineTopObject;
    public float freespinHitDelayTime = 0.4f;
    public float titleIntroDelayTime = 2.2f;
    public float normalToFreeTime = 1.6f;
    public float normalToFreeEndTime = 1.3f;
    public float freeToResultTime = 2.2f;

    /// <summary>What swells while the pot bursts.</summary>
    public Transform[] frameRoots = [];
    public float zoomInValue = 1.3f;
    public Ease zoomInEase = Ease.OutBack;
    public float zoomOutValue = 1;
    public Ease zoomOutEase = Ease.InOutQuad;
    public float zoomInTime = 0.6f;
    public float zoomOutTime = 0.4f;
    public SoundPlayer freeIntro_potExplo_Sound;
    public SoundPlayer freeEndFireEffectSound;

    protected override IEnumerator ScatterState()
    {
        yield return WaitForSeconds(scatterHitDelayTime);
        NextState(SlotMachineState.FREESPIN_START);
    }

    protected override IEnumerator FreespinStartState()
    {
        yield return BurstPot();
        yield return BeforeTitle();
        yield return Wait.Seconds(titleIntroDelayTime);
        // Input to the game's UI stays off from here until the last line of this state, so any new
        // way out has to turn it on again.
        DispatchGameUiRaycast(false);
        // Has to come before the change of mode, while the reels still show the symbols of the
        // base game.
        if (saveSymbolsBeforeFreespins)
            SaveSymbols(false);
        DispatchWinCoins(0, 0, WinGrade.None, true);
        SetReelMode(ReelMode.Free);
        DispatchChangeFreespins(Info.FreespinCurrentCount, Info.FreespinTotalCount);
        StopRepeatWinningLines(true);
        PrepareFreeReels();
        SetAllSymbolVisualIdle();
        yield return Wait.Seconds(normalToFreeEndTime);
        // With 9 spins the routine finds nothing to remove and adds only its closing wait of 0.3
        // seconds; with 12 or 20 it takes symbols off.
        if (Info.FreespinTotalCount >= FewestSpinsForClearing)
            yield return EventReelControl();
        FreeSpinSymbolVisualChange(true);
        NextState(SlotMachineState.RESULT_END);
        DispatchGameUiRaycast(true);
    }

    /// <summary>Between the pot and the title of the free spins.</summary>
    protected virtual IEnumerator BeforeTitle()
    {
        yield break;
    }

    protected virtual void PrepareFreeReels()
    {
    }

    protected override IEnumerator ResultEndState()
    {
        // Leaves a line win on show before the next free spin; the last one goes on without this
        // wait.
        if (CurrentReelMode == ReelMode.Free && HasLineWin && !Info.IsFreespinEnd)
            yield return WaitForSeconds(freespinHitDelayTime, true);
        yield return base.ResultEndState();
    }

    /// <summary>The cabinet counts up what the free spins have won.</summary>
    protected void ShowFreeResult()
    {
        sirenSound.Play();
        // Started and not waited for, so the sum counts up while the cabinet changes.
        StartRoutine(Display.OnFreeResult(Info.TotalWinCoins));
        StopRepeatWinningLines(true);
        ResetFreeLook();
        flexibleAnimator.SetTrigger(FREE_TO_RESULT_TRIGGER);
    }

    protected void ResetFreeLook()
    {
        flexibleAnimator.ResetTrigger(NORMAL_TO_FREE_LOCK_TRIGGER);
        flexibleAnimator.ResetTrigger(NORMAL_TO_FREE_TRIGGER);
        flexibleAnimator.SetBool(FREE_MULTI_TRIGGER, false);
        // Takes back what FreeSpinSymbolVisualChange has registered. It is global, so it would
        // otherwise last into the base game, and it goes before the symbols are set to idle.
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        SetAllSymbolVisualIdle();
        ShowDimPanel();
        OnReelStateHit(false);
        // A duration of 0 puts the pile at once below its lowest level.
        MovePile(POT_POS_DEFAULT, 0);
    }

    /// <summary>Until the top of the cabinet is back.</summary>
    protected IEnumerator ReturnToNormal()
    {
        Display.OffFreeMultiple();
        flexibleAnimator.ResetTrigger(FREE_TO_RESULT_TRIGGER);
        flexibleAnimator.SetTrigger(RESULT_TO_NORMAL_TRIGGER);
        machineLightAnimator.SetInt(MACHINE_LIGHT_WINGRADE, 0);
        HideDimPanel();
        // Waits for the object itself and not for a set time, so the change of the cabinet has to
        // switch it on for this routine to end.
        while (!machineTopObject.ActiveInHierarchy)
            yield return null;
        freeEndFireEffectSound.Play();
    }

    /// <summary>
    /// When Info already stands in free spins, the cabinet is forced there directly, without the
    /// burst of the pot.
    /// </summary>
    void ChangeReelModeEnv()
    {
        if (!Info.IsFreespin)
        {
            normalBGM.Play();
            return;
        }
        freeBGM.Play();
        flexibleAnimator.SetTrigger(FORCE_FREESPIN_TRIGGER);
        Display.SetTotalRespinCount(Info.FreespinTotalCount, Info.FreespinCurrentCount);
    }

    /// <summary>
    /// With the default times the frames swell at once, the pile rises to the top level after 0.6
    /// seconds, and the frames shrink back at 2.2. The music starts at 3.6, after this routine has
    /// ended, which is why it has a routine of its own.
    /// </summary>
    IEnumerator BurstPot()
    {
        normalBGM.Stop();
        HideDimPanel();
        OnZoomIn();
        Display.SetTotalRespinCount(Info.FreespinTotalCount, Info.FreespinCurrentCount);
        slotAnimator.SetBool(HIT_TRIGGER, false);
        freeIntro_potExplo_Sound.Play();
        potAnimator.SetBool(POT_FREESPIN, true);
        yield return Wait.Seconds(potMoveBeforeDelayTime);
        MovePile(POT_POS[^1], potCompleteTime);
        StartRoutine(FreeSpinSoundPlay());
        machineLightAnimator.SetTrigger(MACHINE_LIGHT_FREESPIN);
        flexibleAnimator.ResetTrigger(RESULT_TO_NORMAL_TRIGGER);
        flexibleAnimator.SetTrigger(Display.IsLock() ? NORMAL_TO_FREE_LOCK_TRIGGER : NORMAL_TO_FREE_TRIGGER);
        yield return Wait.Seconds(normalToFreeTime);
        OnZoomOut();
    }

    IEnumerator FreeSpinSoundPlay()
    {
        yield return WaitForSeconds(FreeMusicDelay);
        freeBGM.Play();
    }

    void FreeSpinSymbolVisualChange(bool resetToIdle)
    {
        // The union registers an ID that is in both pools only once.
        foreach (string id in symbolPool.GetAllID().Union(extraSymbolPool.GetAllID()))
            Symbol.AddSubstituteVisualAtGlobal(id, SymbolVisualType.Hit, 0, SymbolVisualType.Etc2, 0);
        if (resetToIdle)
            SetAllSymbolVisualIdle();
    }

    void OnZoomIn()
    {
        foreach (Transform frame in frameRoots)
            frame.TweenScale(zoomInValue, zoomInTime).SetEase(zoomInEase);
    }

    void OnZoomOut()
    {
        foreach (Transform frame in frameRoots)
        {
            frame.TweenScale(zoomOutValue, zoomOutTime).SetEase(zoomOutEase);
            // A frame on a canvas also glides back to its local zero; the others only change their
            // size.
            if (frame.GetComponentInParent<Canvas>() is not null)
                frame.TweenLocalMove(Vector3.Zero, zoomOutTime).SetEase(zoomOutEase);
        }
    }
}
