/*
 * Waits until the player has been idle, then fades the images in and out repeatCount times.
 * SetState is the one way between states: it stops what runs and starts what belongs to the next.
 * OnEnable begins with Wait, WaitRoutine leads on to Show, and after that the hint rests until the
 * object is enabled again or SetState is called. Optional buttons put off, stop or resume the
 * wait, and the drag rotator hides the hint.
 */
namespace Keltro.Popup;

using System.Collections;
using Nibo.UI;
using Pelmora.Engine;

public enum RotationIndicatorState
{
    Wait = 0,
    Stop = 1,
    Show = 2,
    Hide = 3,
}

/// <summary>Hints that a fish can be turned, if the player does nothing for a while.</summary>
public class RotationIndicator : Component
{
    public bool IsEnabled = true;
    public List<Image> images = [];
    public int repeatCount = 1;
    public float waitDuration = 2;
    public float fadeInDuration = 0.395f;
    public float intervalDuration = 1.5f;
    public float fadeOutDuration = 0.395f;
    public Button? extendButton, stopButton, resumeButton;
    public UIDragRotator? uiDragRotator;

    RotationIndicatorState state;
    float timeBegin;

    /// <summary>
    /// Limits Stop and Resume to the time before the hint, so that they cannot cut it short or
    /// bring it back once it has been shown or hidden.
    /// </summary>
    bool IsWaiting => IsEnabled && IsActiveAndEnabled && state is RotationIndicatorState.Wait or RotationIndicatorState.Stop;

    /// <summary>
    /// WaitRoutine reads timeBegin at each check, so a running wait grows without a restart:
    /// extended after 1.5 seconds, a wait of 2 ends at 3.5.
    /// </summary>
    public void Extend() => timeBegin = Clock.Now;

    public void Stop()
    {
        if (IsWaiting)
            SetState(RotationIndicatorState.Stop);
    }

    public void Resume()
    {
        if (IsWaiting)
            SetState(RotationIndicatorState.Wait);
    }

    public void Hide() => SetState(RotationIndicatorState.Hide);

    public void SetState(RotationIndicatorState next)
    {
        state = next;
        // Without this, an old wait could run out later and show a hint that was already hidden.
        StopAllRoutines();
        if (next == RotationIndicatorState.Wait)
            StartRoutine(WaitRoutine());
        else if (next == RotationIndicatorState.Show)
            StartRoutine(ShowRoutine());
        else if (next == RotationIndicatorState.Hide)
            Fade(0, fadeOutDuration, Ease.OutQuint);
    }

    protected override void Awake()
    {
        extendButton?.clicked.Add(Extend);
        stopButton?.clicked.Add(Stop);
        resumeButton?.clicked.Add(Resume);
        uiDragRotator?.Listen(Hide);
    }

    protected override void OnEnable()
    {
        // Clears images that were left half faded when the object was disabled.
        foreach (Image image in images)
        {
            Tweens.Kill(image);
            image.Color = image.Color.WithAlpha(0);
        }
        if (IsEnabled)
            SetState(RotationIndicatorState.Wait);
    }

    void Fade(float alpha, float duration, Ease ease)
    {
        foreach (Image image in images)
        {
            Tweens.Kill(image);
            image.TweenFade(alpha, duration).SetEase(ease);
        }
    }

    IEnumerator WaitRoutine()
    {
        Extend();
        yield return Wait.Until(() => Clock.Now - timeBegin >= waitDuration);
        SetState(RotationIndicatorState.Show);
    }

    IEnumerator ShowRoutine()
    {
        // By default a round lasts 0.395 + 1.5 + 0.395 = 2.29 seconds.
        for (int round = 0; round < repeatCount; round++)
        {
            Fade(1, fadeInDuration, Ease.OutSine);
            yield return Wait.Seconds(fadeInDuration + intervalDuration);
            Fade(0, fadeOutDuration, Ease.InSine);
            yield return Wait.Seconds(fadeOutDuration);
        }
    }
}
