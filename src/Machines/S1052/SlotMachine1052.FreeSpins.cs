/*
 * Leads into free spins and out again behind an intro or outro, which hides the moment when
 * FeatureState changes. For super free spins FreespinStartState first runs the wheel:
 * OnWheelFeature waits for isWheelGameEnd, which OnWheelGame sets once OnWheelGameStart has
 * launched it and its result is shown. The start popup calls ShowFreeIntro as it begins to close,
 * and the state then waits on introCovering. FreespinEndState goes the other way and has
 * EndSuperFree undo the average bet and the HUD.
 */
namespace SlotGame.Machine.S1052;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Into free spins and out of them, and the wheel before the super ones.</summary>
partial class SlotMachine1052
{
    public SceneObject freeIntro, superFreeIntro, freeOutro, superFreeOutro, wheelIntro;
    public MovableEffect wheelResultTrailEffect;
    public SoundPlayer freeIntroSound, superFreeIntroSound, freeOutroSound, superFreeOutroSound, wheelIntroSound;

    /// <summary>Until an intro covers the screen, and from then until it is gone.</summary>
    public float freeIntroIntervalTime = 0.6f, freeIntroTime = 1.4f;

    public float superFreeStartWildDelayTime = 1, tooltipAutoWaitTime = 2;

    bool isWheelGameEnd;
    /// <summary>
    /// Lasts until the intro hides the screen; kept because a popup's callback starts it and
    /// FreespinStartState waits for it.
    /// </summary>
    Routine? introCovering;

    /// <summary>Super free spins begin with a wheel, which waits for a button of its own.</summary>
    public override bool IsPassing => base.IsPassing && !(CurrentState == SlotMachineState.FREESPIN_START && extraInfo.IsSuperFreeFeature);

    /// <summary>
    /// The setter keeps the kind left behind in prevFeature, and OnWheelGame goes back to it.
    /// </summary>
    public void OnWheelFeatureChange() => FeatureState = FeatureKind.Wheel;

    public void OnWheelGameStart() => StartRoutine(OnWheelGame());

    /// <summary>
    /// Without the base state the next one is chosen here: a free choice goes before an extra spin,
    /// and that before the start of free spins.
    /// </summary>
    protected override IEnumerator ScatterState()
    {
        // The gauge starts super free spins; only those that are added to them come from scatters.
        if (!extraInfo.IsSuperFreeFeature)
            yield return base.ScatterState();
        else
            NextState(Info.IsFreeChoiceStart ? SlotMachineState.CHOICE_START : Info.IsExtraSpin ? SlotMachineState.EXTRA_SPIN : SlotMachineState.FREESPIN_START);
    }

    protected override IEnumerator FreespinStartState()
    {
        bool isSuper = extraInfo.IsSuperFreeFeature;
        if (isSuper)
        {
            yield return OnWheelFeature();
            if (IsAppearWildBonus())
                yield return WaitForSeconds(superFreeStartWildDelayTime);
            yield return superBonusHUD.OnSuper();
        }
        yield return base.FreespinStartState();
        StopRepeatWinningLinkAndSetVisual();
        // Does nothing if the popup has started the intro already; otherwise introCovering would
        // be unset or old.
        ShowFreeIntro();
        yield return introCovering;
        HideDimPanel();
        MachineUI.OrNull()?.SwapFreespinMode();
        FeatureState = FreeKind;
        yield return isSuper ? Wait.Seconds(freeIntroTime) : WaitForSeconds(freeIntroTime);
        (isSuper ? superFreeIntro : freeIntro).SetActive(false);
        if (!isSuper)
            yield break;
        yield return superFreeFeature.OnReelUnBlock();
        yield return superFreeFeature.OnWildStickyEffect();
        // OnWheelFeature turned both buttons off; they come back only after the reels are
        // unblocked and the wilds have played.
        DispatchEnableSpinButton(true);
        DispatchEnableAutoSpinButton(true);
    }

    protected override IEnumerator FreespinEndState()
    {
        bool isSuper = FeatureState == FeatureKind.SuperFree;
        yield return base.FreespinEndState();
        // Input stays off until FeatureState is Normal again, so that nothing is pressed halfway
        // through the change.
        DispatchGameUiRaycast(false);
        StopRepeatWinningLinkAndSetVisual();
        if (isSuper)
            extraInfo.ClearBonusPoints();
        SceneObject outro = isSuper ? superFreeOutro : freeOutro;
        outro.Restart();
        (isSuper ? superFreeOutroSound : freeOutroSound).Play();
        yield return WaitForSeconds(freeIntroIntervalTime);
        if (isSuper)
            EndSuperFree();
        FeatureState = FeatureKind.Normal;
        DispatchGameUiRaycast(true);
        yield return WaitForSeconds(freeIntroTime);
        outro.SetActive(false);
        extraInfo.ResetWheelIndex();
    }

    /// <summary>It shuts behind the popup that closes, so that the machine doesn't show between the two.</summary>
    void ShowFreeIntro()
    {
        bool isSuper = extraInfo.IsSuperFreeFeature;
        SceneObject intro = isSuper ? superFreeIntro : freeIntro;
        if (intro.ActiveSelf)
            return;
        intro.SetActive(true);
        (isSuper ? superFreeIntroSound : freeIntroSound).Play();
        introCovering = StartRoutine(Cover());

        IEnumerator Cover()
        {
            yield return isSuper ? Wait.Seconds(freeIntroIntervalTime) : WaitForSeconds(freeIntroIntervalTime);
        }
    }

    void EndSuperFree()
    {
        superFreeFeature.OnEnd();
        superBonusHUD.SetWheelIconActive(true);
        superBonusHUD.SuperIconUpdate(-1, -1);
        superBonusHUD.SetGaugeImmediately(extraInfo.CurrentBonusPoint, extraInfo.SuperFreeBonusPoint);
        // The average bet goes first, so that the total bet and jackpots sent next are those of
        // the player's own bet.
        ClearAverageBet();
        DispatchChangeTotalBet(Info.CurrentTotalBet);
        DispatchChangeJackpotCoins(Info.GetSuggestFinalJackpotCoins(), true);
        DispatchEnableAutoSpinButton(true);
    }

    IEnumerator OnWheelFeature()
    {
        isWheelGameEnd = false;
        DispatchEnableAutoSpinButton(false);
        DispatchEnableSpinButton(false);
        // The trail from the last spin runs beside the states and still moves the gauge, so the
        // HUD can't turn to the wheel yet.
        while (wildTrail.IsRunning)
            yield return null;
        StopRepeatWinningLinkAndSetVisual();
        HideDimPanel();
        yield return superBonusHUD.OnWheel();
        wheelIntro.Restart();
        wheelIntroSound.Play();
        while (!isWheelGameEnd)
            yield return null;
        wheelIntro.SetActive(false);
        if (autoSpin)
            yield return WaitForSeconds(tooltipAutoWaitTime);
    }

    IEnumerator OnWheelGame()
    {
        wheelBonus.SceneObject.SetActive(true);
        superBonusHUD.SetWheelIconActive(false);
        // Inner index first here, but outer index first in SuperIconUpdate below.
        yield return wheelBonus.OnPlay(extraInfo.WheelInnerIndex, extraInfo.WheelOuterIndex, OnWheelResultTrail, holdType == HoldType.Off);
        // After Normal to Wheel this returns to Normal, and the setter makes Wheel the previous
        // kind.
        FeatureState = prevFeature;
        superBonusHUD.SuperIconUpdate(extraInfo.WheelOuterIndex, extraInfo.WheelInnerIndex);
        yield return superBonusHUD.OnReel();
        isWheelGameEnd = true;
    }

    void OnWheelResultTrail()
    {
        wheelResultTrailEffect.SceneObject.SetActive(true);
        wheelResultTrailEffect.Play(0, Vector3.Zero, superBonusHUD.GetSuperIconPosition(), false, () => wheelResultTrailEffect.SceneObject.SetActive(false), null);
    }
}
