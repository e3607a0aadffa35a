/*
 * Shows how full the gauge is and which goal comes next on the map. The slider and the goal are
 * driven separately: SetGauge and AddGauge move the level, while SetStepOrder picks one of four
 * goal animators from the step after the current one. Setup has to run first, since it gives the
 * first goal. The machine polls IsAdding, then uses Hit to celebrate a full gauge and Idle to end
 * that.
 */
namespace SlotGame.Machine.S1047;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;
using static SlotGame.Machine.S1047.SlotMachine1047;

/// <summary>The diamond gauge, and beside it what the next step of the map holds.</summary>
public sealed class UIGauge1047 : Component
{
    public const string ANIM_UNLOCK = "Unlock", ANIM_FULL = "Full", ANIM_COLLECT = "Collect", ANIM_WIN = "Win", ANIM_IDLE = "Idle", ANIM_WHEELSPEED = "wheelSpeed";

    public SlotMachine1047 slotMachine;
    [Plays(ANIM_COLLECT)] public Animator anim;
    public CanvasGroup canvasGroup;
    public RectTransform gaugeDestination;
    public Slider slider;
    public Text unlockBetText;
    public float addGaugeDelay;
    public float addGaugeDuration = 0.5f;
    public Curve addGaugeCurve = Curve.Linear();
    public float hideDuration = 0.4f;
    public float hideDelay;
    public Curve hideCurve = Curve.Linear();
    public float showDuration = 0.4f;
    public float showDelay;
    public Curve showCurve = Curve.Linear();
    public float wheelMaxSpeed = 10;
    public float wheelMaxSpeedDelay = 0.3f;
    public float wheelMaxSpeedDuration = 0.3f;
    public Curve wheelMaxSpeedCUrve = Curve.Linear();
    public Animator goalWheel;
    public Animator goalWheelMega;
    public Animator goalMega;
    public Animator goalEpick;
    public float goalCloseDuration = 0.5f;

    /// <summary>By stage: where its sticky wilds lie.</summary>
    public Sprite[] stikcySprits = [];

    public Image megaStickyImage;
    public Text textMegaFreespin;
    public Text textEpickFreespin;
    public float potBonusHitDelay;
    public float potBonusHitAnimationTime = 2;
    public Animator cannotOpenInfo;
    public float cannotOpenInfoDuration = 2;

    /// <summary>
    /// Set only while the level is being animated. IsAdding is read from it, so it must be cleared
    /// when the tween completes.
    /// </summary>
    Tween? addGaugeTween;
    Tween? speedScaleTween;
    /// <summary>
    /// No real step, so that the first SetStepOrder(0) isn't taken for no change.
    /// </summary>
    int currentStepOrder = -1;
    Animator? currentGoalObject;

    public bool IsAdding => addGaugeTween is not null;

    public Vector3 GaugePos => gaugeDestination.Position;

    public void Setup(int stepOrder, float gaugePercent, bool isGaugeUnlock)
    {
        unlockBetText.SetNumber(slotMachine.UnlockBet, true);
        SetStepOrder(stepOrder);
        SetGauge(gaugePercent);
        UnlockGauge(isGaugeUnlock);
    }

    public void UnlockGauge(bool value) => anim.SetBool(ANIM_UNLOCK, value);

    public void SetGauge(float value) => slider.Value = value;

    public float GetProgress() => slider.Value;

    public void SetStepOrder(int stepOrder)
    {
        // The same step again must not replay the goal's opening.
        if (stepOrder == currentStepOrder)
            return;
        currentStepOrder = stepOrder;
        UpdateGoalObject();
    }

    public void Show() => Fade(true, showDuration, showDelay, showCurve);

    /// <summary>
    /// Zero duration and delay make Fade switch at once instead of animating.
    /// </summary>
    public void Hide(bool immediately) => Fade(false, immediately ? 0 : hideDuration, immediately ? 0 : hideDelay, hideCurve);

    public void AddGauge(float endValue)
    {
        anim.SetTrigger(ANIM_COLLECT);
        // endValue is the level to reach, not an amount to add, so replacing a running tween loses
        // nothing.
        addGaugeTween?.Kill();
        addGaugeTween = slider.TweenValue(endValue, addGaugeDuration).SetEase(addGaugeCurve).SetDelay(addGaugeDelay).OnComplete(() =>
        {
            // Lets PotBonusState go on, which waits while this is set.
            addGaugeTween = null;
            currentGoalObject?.SetTrigger(ANIM_COLLECT);
            SpeedUpGoalObject();
        });
    }

    public void Idle()
    {
        anim.SetBool(ANIM_FULL, false);
        currentGoalObject?.SetTrigger(ANIM_IDLE);
    }

    public IEnumerator Hit()
    {
        yield return Wait.Seconds(potBonusHitDelay);
        anim.SetBool(ANIM_FULL, true);
        // Triggers still waiting, such as a collect, would otherwise play in place of the win or
        // after it.
        currentGoalObject?.ResetAllTriggers();
        currentGoalObject?.SetTrigger(ANIM_WIN);
        yield return Wait.Seconds(potBonusHitAnimationTime);
    }

    public void ShowCanNotOpenInfo()
    {
        // The active object itself shows that a hide is pending, so further clicks don't start a
        // second timer.
        if (cannotOpenInfo.SceneObject.ActiveSelf)
            return;
        cannotOpenInfo.SceneObject.SetActive(true);
        StartRoutine(DelayedDeactvieObject(cannotOpenInfo, cannotOpenInfoDuration));
    }

    void UpdateGoalObject()
    {
        // The goal is the step ahead: at step 4 the gauge shows what step 5 holds. A step that is
        // neither mega nor epic is a wheel, and a multiplier above 1 gives it the bigger one.
        int next = currentStepOrder + 1;
        Animator goal = GetStepType(next) switch
        {
            StepType.Mega => goalMega,
            StepType.Epic => goalEpick,
            _ => slotMachine.GetMultiplierValue(next) > 1 ? goalWheelMega : goalWheel,
        };
        // Indexed by the stage of the current step, not of the next, so the array needs a sprite
        // for each stage.
        megaStickyImage.Sprite = stikcySprits[GetStageIndexFrom(currentStepOrder)];
        textMegaFreespin.Content = textEpickFreespin.Content = $"{slotMachine.AccumulatedFreeSpinCount}";
        Animator? before = currentGoalObject;
        currentGoalObject = goal;
        goal.SceneObject.SetActive(true);
        // The first goal appears without an opening, as there is nothing to replace.
        if (before is null)
            return;
        goal.SetTrigger(ANIM_OPEN);
        // The same animator can serve two steps in a row. It reopens but must not be closed.
        if (before == goal)
            return;
        before.SetTrigger(ANIM_CLOSE);
        StartRoutine(DelayedDeactvieObject(before, goalCloseDuration));
    }

    void SpeedUpGoalObject()
    {
        if (currentGoalObject is not { } goal || !goal.Has(ANIM_WHEELSPEED, ParameterKind.Float))
            return;
        speedScaleTween?.Kill();
        // The tween waits for its delay, so the speed is put back to 1 here. By default it then
        // rises from 1 to 10 in 0.3 seconds after a 0.3 second pause.
        goal.SetFloat(ANIM_WHEELSPEED, 1);
        speedScaleTween = Tweens.To(() => 1f, speed => goal.SetFloat(ANIM_WHEELSPEED, speed), wheelMaxSpeed, wheelMaxSpeedDuration)
            .SetEase(wheelMaxSpeedCUrve).SetDelay(wheelMaxSpeedDelay).SetTarget(goal);
    }

    void Fade(bool isShown, float duration, float delay, Curve curve)
    {
        canvasGroup.interactable = isShown;
        // A fade still running would go on writing the alpha against the new one.
        Tweens.Kill(canvasGroup);
        if (duration == 0 && delay == 0)
            canvasGroup.alpha = isShown ? 1 : 0;
        else
            canvasGroup.TweenFade(isShown ? 1 : 0, duration).SetEase(curve).SetDelay(delay);
    }

    IEnumerator DelayedDeactvieObject(Animator target, float delay)
    {
        yield return Wait.Seconds(delay);
        // The target may have become the goal again during the delay, and must then stay visible.
        if (target != currentGoalObject)
            target.SceneObject.SetActive(false);
    }
}
