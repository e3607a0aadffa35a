/*
 * Shows the trail of steps, keeps the marker's place on it, and plays the marker's walk, the
 * handover of extra spins and the return to the start. currentStepOrder is the shared state: it
 * indexes steps, and the marker, the scroll position and the look of the steps are drawn from it.
 * Open redraws all of these without animation, while the coroutines move them over time. Those
 * wait for set durations, not for animations to report back, so the two have to be kept in step.
 */
namespace SlotGame.Machine.S1047;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using static SlotGame.Machine.S1047.SlotMachine1047;

/// <summary>The window onto the trail, and the marker that walks it.</summary>
public sealed partial class UIMap1047 : Component
{
    public const string ANIM_DIRECT = "Direct", ANIM_APPEAR = "Appear";
    public const string ANIM_EMPTY_TO_WHEEL = "emptyToWheel", ANIM_WHEEL_TO_WHEEL = "wheelToWheel", ANIM_WHEEL_TO_MEGA = "wheelToMega", ANIM_MEGA_TO_WHEEL = "megaToWheel";

    public BoundEvent OnOpen = new();
    public BoundEvent OnClose = new();
    public SlotMachine1047 slotMachine;
    public Animator anim;

    /// <summary>By step order.</summary>
    public UIStep1047[] steps = [];

    public RectTransform naviTransform;
    [Plays(ANIM_EMPTY_TO_WHEEL, ANIM_WHEEL_TO_WHEEL, ANIM_WHEEL_TO_MEGA, ANIM_MEGA_TO_WHEEL, ANIM_APPEAR)] public Animator naviAnim;
    public float naviMoveDelay;
    public float naviBounceMoveDuration;
    public float naviMoveDuration;
    public float naviNowWheelDuration = 2;
    public float naviNowMegaDuration = 2;
    public float naviNowEpickDuration = 3;
    public Curve naviMoveCurve = Curve.Linear();
    public float mapMoveDurationViaNavi = 0.75f;
    public Curve mapMoveCurve = Curve.Linear();
    public float addExtraTextCountDuration = 0.4f;
    public SceneObject resetAnimator;
    public float resetMapDelay;
    public float resetMapAnimDuration;
    public float resetAnimationDuration = 2;
    public float resetTransitionTime = 0.5f;
    public float multiplierChangeAllDuration = 2.5f;
    public Text txtAverageBet;
    public SoundPlayer sfxMapResetCastle;
    public SoundPlayer sfxMapResetPurple;
    public SoundPlayer sfxMapResetDia;
    public SoundPlayer sfxMapReset2X;

    /// <summary>
    /// Has to be a valid index of steps, as CurrentStep reads the array with it directly. During a
    /// walk it still names the step being left.
    /// </summary>
    int currentStepOrder;

    public bool IsOpen { get; private set; }

    public UIStep1047 CurrentStep => steps[currentStepOrder];

    public void Setup(int stepOrder)
    {
        Measure();
        SetStepOrder(stepOrder);
        ShowFreeSpins();
        ShowMultipliers(false);
        SetupButtons();
    }

    public void SetStepOrder(int stepOrder) => currentStepOrder = stepOrder;

    public void Open()
    {
        if (IsOpen)
            return;
        IsOpen = true;
        SceneObject.SetActive(true);
        anim.SetBool(ANIM_OPEN, true);
        scrollRect.Enabled = true;
        ShowCurrentStep();
        UpdateAverageBet();
        OnOpen.Invoke();
    }

    /// <summary>
    /// OnClose fires as the closing starts. The object stays active until OnCloseAnimComplete, so
    /// that the animation can be seen.
    /// </summary>
    public void Close(bool direct)
    {
        IsOpen = false;
        anim.SetBool(ANIM_DIRECT, direct);
        anim.SetBool(ANIM_OPEN, false);
        OnClose.Invoke();
    }

    /// <summary>
    /// Reads IsOpen rather than passing false: a window opened again while it was still closing
    /// stays active.
    /// </summary>
    public void OnCloseAnimComplete() => SceneObject.SetActive(IsOpen);

    /// <summary>
    /// The search starts after the current step, so a marker on a Mega step gets the next one. Null
    /// when none lies ahead.
    /// </summary>
    public UIStep1047? GetNearestMegaOrEpickStep() => steps.Skip(currentStepOrder + 1).FirstOrDefault(step => step.stepType is StepType.Mega or StepType.Epic);

    /// <summary>
    /// The target is looked up from the marker's step, so this has to run before the marker walks
    /// on. With no Mega or Epic step ahead, only the current step changes.
    /// </summary>
    public void AddExtraSpinCount(int extraCount)
    {
        CurrentStep.Collect();
        GetNearestMegaOrEpickStep()?.AddCount();
        GetNearestMegaOrEpickStep()?.AddFreeSpin(extraCount, addExtraTextCountDuration);
    }

    public IEnumerator StartMapBonus(int nextStepOrder)
    {
        LockScroll();
        yield return Wait.Seconds(naviMoveDelay);
        yield return MoveNavi(nextStepOrder - currentStepOrder);
    }

    /// <param name="onTransition">Told while the trail is covered.</param>
    public IEnumerator EpickToStart(Action onTransition)
    {
        LockScroll();
        yield return Wait.Seconds(resetMapDelay);
        steps[^1].Idle();
        steps[^1].ResetMap();
        sfxMapResetCastle.Play();
        sfxMapResetPurple.Play();
        yield return Wait.Seconds(resetMapAnimDuration);
        resetAnimator.SetActive(true);
        yield return Wait.Seconds(resetTransitionTime);
        // No yield comes between here and onTransition, so the trail jumps to its start in one go
        // under the cover. The wheels are set to 1 directly, not from the values in slotMachine.
        currentStepOrder = 0;
        ShowCurrentStep();
        Array.ForEach(steps, step => step.UpdateMultiplierWheel(1, false));
        naviAnim.SetTrigger(ANIM_APPEAR);
        sfxMapResetDia.Play();
        onTransition();
        // The cover has been up for resetTransitionTime already, so only the rest is waited for: 2
        // - 0.5 = 1.5 seconds with the defaults.
        yield return Wait.Seconds(resetAnimationDuration - resetTransitionTime);
        resetAnimator.SetActive(false);
    }

    /// <summary>
    /// The multipliers are read anew from slotMachine, so they must have changed there before this
    /// runs. Only wheels at 2 or more play the change.
    /// </summary>
    public IEnumerator ResetMultiplierStep()
    {
        ShowMultipliers(true);
        sfxMapReset2X.Play();
        yield return Wait.Seconds(multiplierChangeAllDuration);
    }

    void OnSlotMachineAwake()
    {
        foreach ((int order, UIStep1047 step) in steps.Index())
        {
            step.SetStepOrder(order);
            step.SetStage(GetStageIndexFrom(order));
        }
        resetAnimator.SetActive(false);
    }

    void ShowMultipliers(bool playMultiplierAnim)
    {
        foreach ((int order, UIStep1047 step) in steps.Index())
            step.UpdateMultiplierWheel(slotMachine.GetMultiplierValue(order), playMultiplierAnim);
    }

    void ShowCurrentStep()
    {
        naviTransform.LocalPosition = CurrentStep.NaviPos;
        UpdateSteps();
        // A tween still running would go on moving the content away from the position set next.
        contentMoveTween?.Kill();
        ContentX = GetCenteringX(CurrentStep);
        UpdatParallelObjects();
    }

    /// <summary>
    /// Entries are shifted by one against the steps: step 1 reads entry 0, step 5 reads entry 4,
    /// and step 0 is left out.
    /// </summary>
    void ShowFreeSpins()
    {
        for (int order = 1; order < steps.Length; order++)
            steps[order].SetFreeSpin(slotMachine.GetAddedFreeSpin(order - 1), 0);
    }

    void UpdateSteps()
    {
        // At its end the trail is shown once more, when the records tell of the next one already.
        if (currentStepOrder < steps.Length - 1)
            ShowFreeSpins();
        // The current step counts as passed: at order 3, steps 1 to 3 are collected and those from
        // 4 on are idle.
        for (int order = 1; order < steps.Length; order++)
        {
            if (order > currentStepOrder)
                steps[order].Idle();
            else
                steps[order].Collect();
        }
    }

    public void UpdateAverageBet() => txtAverageBet.Content = (slotMachine.AverageBet ?? slotMachine.GetCurrentTotalBet()).ToKMB(Wheel1047.ShortForm);

    IEnumerator MoveNavi(int stepCount)
    {
        // Keeps the target on the trail: with 10 steps, moving 3 on from step 8 gives 11, which is
        // cut to 9. A move that ends where it began plays nothing.
        int order = Math.Clamp(currentStepOrder + stepCount, 0, steps.Length - 1);
        if (order == currentStepOrder)
            yield break;
        UIStep1047 next = steps[order];
        naviAnim.SetTrigger((CurrentStep.stepType, next.stepType) switch
        {
            (StepType.Empty, _) => ANIM_EMPTY_TO_WHEEL,
            (StepType.Wheel, StepType.Wheel) => ANIM_WHEEL_TO_WHEEL,
            (StepType.Wheel, StepType.Mega or StepType.Epic) => ANIM_WHEEL_TO_MEGA,
            _ => ANIM_MEGA_TO_WHEEL,
        });
        yield return Wait.Seconds(naviBounceMoveDuration);
        MapMoveTo(GetCenteringX(next), mapMoveDurationViaNavi, mapMoveCurve, 0);
        yield return naviTransform.TweenLocalMove(next.NaviPos, naviMoveDuration).SetEase(naviMoveCurve);
        next.Now();
        yield return Wait.Seconds(GetStepNowDuration(next.stepType));
        // Set last, because the trigger above depends on the type of the step being left.
        currentStepOrder = order;
    }

    float GetStepNowDuration(StepType type) =>
        type switch { StepType.Wheel => naviNowWheelDuration, StepType.Mega => naviNowMegaDuration, StepType.Epic => naviNowEpickDuration, _ => 0 };
}
