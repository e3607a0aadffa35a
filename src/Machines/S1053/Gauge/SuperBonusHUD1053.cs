/*
 * Keeps the gauge and its arrow in line with the player's step: Setup restores the step from the
 * extra manager, NextStep plays the moves, and Reset takes both back to the start. The shared
 * stepValue is 0 while no step is reached, but a next step of 0 coming in means the super box.
 * IsLock holds back Setup and NextStep, and Unlock runs Setup itself after a short wait. Unlock
 * and NextStep are coroutines, so the state is complete only when they have run to their end.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The gauge on which all free spins move an arrow towards mega and super free spins.</summary>
public sealed class SuperBonusHUD1053 : Component
{
    public float introLightDuration = 1.6f, moveAfterDuration = 2, moveSuperAfterDuration = 3, unlockAfterDuration = 0.15f;
    public ExtraManager1053 extraManager;

    [Plays("Appear", "Disappear", "Lock", "Unlock")]
    public Animator animator;

    [Plays("Disappear")]
    public Animator lockAnimator;

    public SceneObject lockObject;
    public Text unlockBet;
    public Arrow1053 arrow;
    public Gauge1053 gauge;
    public SoundPlayer sfxLock, sfxUnlock, sfxSuperStepBoxOpen, sfxArrowArrive;

    int stepValue;
    bool isSetup;

    public bool IsLock { get; private set; }

    public Vector3 GetTrailTargetPosition(int value) => gauge.GetStep(value).trailTarget.Position;

    public void Setup()
    {
        // Free spins below the gauge's bet hide the step; it is read when the lock opens.
        if (IsLock || isSetup || extraManager.extra.superBonusStep < 0)
            return;
        // Set only after the guards, so a call made while locked or with a negative step leaves a
        // later call free to do the work.
        isSetup = true;
        stepValue = extraManager.extra.superBonusStep;
        arrow.SceneObject.SetActive(stepValue >= 1);
        if (stepValue < 1)
            return;
        // Force replays each lamp whatever its state, and isEnter also puts down the mega boxes
        // already reached.
        gauge.UpdateGauge(stepValue, true, true);
        arrow.SetupStep(gauge.GetStep(stepValue));
        if (gauge.GetStep(stepValue).isMakeExpect)
            gauge.PlayExpectStep(stepValue);
    }

    public void Reset()
    {
        isSetup = false;
        stepValue = 0;
        arrow.SetupStep(gauge.GetStep(1));
        arrow.SceneObject.SetActive(false);
        gauge.ResetGauge();
    }

    public void Lock(long thresholdBet)
    {
        if (IsLock)
            return;
        IsLock = true;
        ShowLock();
        arrow.SceneObject.SetActive(false);
        unlockBet.SetNumber(thresholdBet, true);
        sfxLock.Play();
        animator.Fire("Lock");
    }

    public IEnumerator Unlock()
    {
        if (!IsLock)
            yield break;
        // This must be cleared before Setup runs, as Setup returns at once while IsLock holds.
        IsLock = false;
        lockAnimator.Fire("Disappear");
        animator.Fire("Unlock");
        sfxUnlock.Play();
        yield return Wait.Seconds(unlockAfterDuration);
        Setup();
        // Setup returns early if it has run before, which leaves the arrow as Lock hid it, and
        // Lock may have been called again during the wait, so both conditions are read afresh.
        arrow.SceneObject.SetActive(!IsLock && stepValue >= 1);
    }

    public void Appear()
    {
        animator.Fire("Appear");
        if (IsLock)
            ShowLock();
    }

    public void Disappear()
    {
        lockObject.SetActive(false);
        animator.Fire("Disappear");
    }

    public IEnumerator NextStep(int nextStep)
    {
        if (IsLock)
            yield break;
        // With stepValue 0, a nextStep of 0 plays the intro to step 1 and then the move to the
        // super box; 1 plays the intro alone, and 2 only the move.
        if (nextStep == 1 || nextStep == 0 && stepValue == 0)
            yield return Intro();
        if (nextStep != 1)
            yield return Next(nextStep);
    }

    public void DimmedMegaStep()
    {
        if (gauge.GetStep(stepValue).type != StepType.Mega)
            return;
        arrow.Idle();
        gauge.GetStep(stepValue).Down(false);
    }

    void ShowLock()
    {
        lockObject.SetActive(true);
        lockAnimator.Fire("Appear");
    }

    IEnumerator Intro()
    {
        stepValue = 1;
        arrow.Intro(gauge.GetStep(1));
        yield return Wait.Seconds(introLightDuration);
        sfxArrowArrive.Play();
        gauge.UpdateGauge(1, false, false);
        yield return Wait.Seconds(moveAfterDuration);
    }

    IEnumerator Next(int nextStepValue)
    {
        if (stepValue >= gauge.GetLength() - 1)
            yield break;
        // Math.Max keeps a stepValue of 0 from picking index 0, the super box, as the start.
        Step1053 start = gauge.GetStep(Math.Max(1, stepValue)), target = gauge.GetStep(nextStepValue);
        // The step's own number is stored instead of the argument, because 0 as the argument means
        // the super box but 0 in stepValue means no step yet.
        stepValue = target.step;
        yield return arrow.Move(start, target);
        if (target.isMakeExpect)
            gauge.PlayExpectStep(stepValue);
        target.JumpReaction();
        sfxArrowArrive.Play();
        gauge.UpdateGauge(stepValue, false, false);
        if (target.type == StepType.Super)
            sfxSuperStepBoxOpen.Play();
        yield return Wait.Seconds(target.type == StepType.Super ? moveSuperAfterDuration : moveAfterDuration);
    }
}
