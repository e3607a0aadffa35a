/*
 * Shows one popup in four guises, each begun by its own public method. They all call Initialize,
 * which binds and hides the start button, then fill the parts they use and end by starting the
 * timer, showing the button or both. StartFreeSpin first counts the number up in a routine and
 * gives a way to close only afterwards. Button and timer both leave through Close, which unbinds
 * the one and stops the other before the base closes. Parts that a popup doesn't have are null and
 * are skipped.
 */
namespace SlotGame.Machine.S1047;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Announces free spins, more of them, the wheel, or the free spins of a stage. Each has only the parts that it needs.</summary>
public sealed class FeaturePopup1047 : PopupBehaviour
{
    public const string ANIM_POP_WEAK = "PopWeak", ANIM_POP_STRONG = "PopStrong";
    const int CountsPerPop = 5;

    public Button? start;
    public float autoCloseTime = 10;
    public SoundPlayer? beginSound;
    public RectTransform freeSpinRect;
    public int freeSpinCountStartValue;
    public float freeSpinCountingDelay = 0.5f;
    public float freeSpinTimePerCount = 0.1f;
    public float popTextScale = 1.5f;
    public float popTextScaleDuration = 1.5f;
    public Curve potTextCurve = Curve.Linear();
    public float popTextScaleW = 1.5f;
    public float popTextScaleDurationW = 1.5f;
    public Curve potTextCurveW = Curve.Linear();
    public Text freeSpinCount;
    [Plays(ANIM_POP_WEAK, ANIM_POP_STRONG)] public Animator? freeSpinAnimator;
    public Image? currentStageImage;
    public Sprite[] stageImages = [];
    public SceneObject? titleMega;
    public SceneObject? titleEpick;
    public SoundPlayer sfxFreeSpin;
    public SoundPlayer sfxFreeSpinCount;
    public SoundPlayer sfxFreeSpinCountStop;

    Routine? autoCloseRoutine;
    /// <summary>
    /// The number last shown, by which SetFreeSpinCount tells a repeat from a change.
    /// </summary>
    int currentFreeSpinValue;
    int targetFreeSpinValue;

    public void StartFreeSpin(int count, bool enableAutoClose)
    {
        Initialize();
        StartRoutine(StartFreeSpinRoutine(count, enableAutoClose));
    }

    /// <summary>
    /// The button stays hidden here, so the timer is started without asking.
    /// </summary>
    public void ExtraSpin(int count)
    {
        Initialize();
        freeSpinCount.SetNumber(count, true, "+");
        StartAutoClose();
    }

    public void StartWheel(bool isEpick, bool enableAutoClose)
    {
        Initialize();
        ShowTitle(isEpick);
        start?.SceneObject.SetActive(true);
        if (enableAutoClose)
            StartAutoClose();
    }

    public void StartPotFreespin(int count, bool isEpick, int stageIndex, bool enableAutoClose)
    {
        Initialize();
        freeSpinCount.SetNumber(count, true);
        // stageIndex must lie within stageImages, but just where there is a stage image: without
        // one, the right side isn't evaluated.
        currentStageImage?.Sprite = stageImages[stageIndex];
        ShowTitle(isEpick);
        AwaitStart(enableAutoClose);
    }

    public override void Close()
    {
        start?.clicked.Remove(Close);
        autoCloseRoutine?.Stop();
        base.Close();
    }

    void Initialize()
    {
        start?.clicked.Add(Close);
        start?.SceneObject.SetActive(false);
        beginSound?.Play();
    }

    void ShowTitle(bool isEpick)
    {
        titleMega?.SetActive(!isEpick);
        titleEpick?.SetActive(isEpick);
    }

    /// <summary>
    /// One or the other: with the timer running, the button stays hidden.
    /// </summary>
    void AwaitStart(bool enableAutoClose)
    {
        if (enableAutoClose)
            StartAutoClose();
        else
            start?.SceneObject.SetActive(true);
    }

    IEnumerator StartFreeSpinRoutine(int count, bool enableAutoClose)
    {
        sfxFreeSpin.Play();
        // Delayed as long as the count itself, so that sound and numbers start together.
        sfxFreeSpinCount.PlayWithDelay(freeSpinCountingDelay);
        targetFreeSpinValue = count;
        // The text is blank while the current value is 0, so the tween's opening 0 counts as a
        // repeat and nothing shows before 1.
        freeSpinCount.Content = "";
        currentFreeSpinValue = 0;
        // With the defaults, 10 spins take 10 * 0.1 = 1 second after a delay of 0.5.
        yield return Tweens.To(() => 0L, shown => SetFreeSpinCount((int)shown), count, freeSpinTimePerCount * (count - freeSpinCountStartValue))
            .SetEase(Ease.Linear).SetDelay(freeSpinCountingDelay).SetTarget(this);
        sfxFreeSpinCount.Stop();
        sfxFreeSpinCountStop.Play();
        AwaitStart(enableAutoClose);
    }

    void SetFreeSpinCount(int count)
    {
        // The tween reports far more often than the whole number changes; without this test, each
        // report of a 5 would start the pop again.
        if (count == currentFreeSpinValue)
            return;
        currentFreeSpinValue = count;
        freeSpinCount.Content = $"{count}";
        // With a target of 12, the numbers 5 and 10 pop weakly and 12 strongly. A target of 10
        // gets the strong pop alone.
        if (count == targetFreeSpinValue || count >= 1 && count % CountsPerPop == 0)
            PopText(count == targetFreeSpinValue);
    }

    void PopText(bool strong)
    {
        // The last pop may still be running, so it is ended and the scale put back to 1. Otherwise
        // this one would start from wherever that had got to.
        Tweens.Kill(freeSpinRect);
        freeSpinRect.LocalScale = Vector3.One;
        freeSpinRect.TweenScale(strong ? popTextScale : popTextScaleW, strong ? popTextScaleDuration : popTextScaleDurationW).SetEase(strong ? potTextCurve : potTextCurveW);
        freeSpinAnimator?.SetTrigger(strong ? ANIM_POP_STRONG : ANIM_POP_WEAK);
    }

    void StartAutoClose()
    {
        // A new timer replaces the old one, so the popup is never closed early by a leftover.
        autoCloseRoutine?.Stop();
        autoCloseRoutine = StartRoutine(CloseRoutine(autoCloseTime));
    }

    IEnumerator CloseRoutine(float duration)
    {
        yield return Wait.Seconds(duration);
        yield return null;
        Close();
    }
}
