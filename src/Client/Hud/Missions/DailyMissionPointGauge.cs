/*
 * Draws the points held in MyInfo.DailyMission.PointInfo as a bar and a "curr/all" text.
 * UpdateContent either writes both at once or starts two tweens, one counting the number and one
 * moving the bar. StopMoving ends both tweens before new values are set, so an older one can't
 * overwrite them. Full and ToComplete are routines, so that a caller can wait for their
 * animations.
 */
namespace Keltro.UI;

using System.Collections;
using System.Numerics;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>The points of the week on their way to the crown at the end of the gauge.</summary>
public class DailyMissionPointGauge : Component
{
    const float FadeDuration = 0.3f;

    public CanvasGroup canvasGroup;
    public RectTransform crownIcon;
    public Text progressText;
    public Slider progressSlider;

    /// <summary>Seconds that the bar waits for the numbers.</summary>
    public float gaugeDelay;
    public float gaugeDuration = 0.3f;
    public Ease gaugeEase = Ease.Linear;
    public AnimatorParser completeAnimation;
    public AnimatorParser fullAnimation;
    public AnimatorParser growAnimation;
    public AnimatorParser toCompleteAnimation;
    public SoundPlayer fullSound;

    /// <summary>
    /// The number now written, not the player's latest points: a count starts from here and passes
    /// through every value between.
    /// </summary>
    long curr;
    long all;
    Tween? counting;

    /// <summary>
    /// The exact test holds because equal points and goal divide to exactly 1, and a completed
    /// gauge is set to 1.
    /// </summary>
    public bool IsFull => progressSlider.NormalizedValue == 1;

    public Vector2 CrownIconPosition => new(crownIcon.Position.X, crownIcon.Position.Y);

    public RectTransform CachedTransform => RectTransform;

    public void Init()
    {
    }

    public void Reset()
    {
        progressText.Content = "";
        StopMoving();
        progressSlider.NormalizedValue = 0;
    }

    /// <param name="isPointRefreshed">The points are those of a new week, so the gauge fades in anew.</param>
    public void UpdateContent(bool isProgressive, bool isPointRefreshed)
    {
        if (isPointRefreshed)
        {
            Tweens.Kill(canvasGroup);
            canvasGroup.alpha = 0;
            canvasGroup.TweenFade(1, FadeDuration);
        }
        if (MyInfo.DailyMission.PointInfo is not { } info)
            return;
        StopMoving();
        if (info.state == DailyMissionPointState.Complete)
        {
            progressSlider.NormalizedValue = 1;
            Complete();
            return;
        }
        all = info.all;
        // The cast comes before the division, so 30 of 120 gives 0.25 and not 0. A goal of 0
        // leaves the bar empty instead of dividing by zero.
        float target = all == 0 ? 0 : (float)info.curr / all;
        if (isProgressive && progressSlider.NormalizedValue != target)
        {
            // The number starts counting at once, while the bar below waits for gaugeDelay.
            counting = Tweens.To(() => curr, value =>
            {
                curr = value;
                UpdateProgressText();
            }, info.curr, gaugeDuration).SetTarget(this);
            progressSlider.TweenValue(target, gaugeDuration).SetDelay(gaugeDelay).SetEase(gaugeEase);
            return;
        }
        curr = info.curr;
        UpdateProgressText();
        progressSlider.NormalizedValue = target;
    }

    public void UpdateProgressText() => progressText.Content = $"{curr.ToGeneralKMB()}/{all.ToGeneralKMB()}";

    public void Grow() => growAnimation.SetTrigger();

    public void Complete() => completeAnimation.SetTrigger();

    public IEnumerator Full()
    {
        fullAnimation.SetTrigger();
        fullSound.Play();
        yield return fullAnimation.WaitForDuration(0);
    }

    public IEnumerator ToComplete()
    {
        toCompleteAnimation.SetTrigger();
        yield return toCompleteAnimation.WaitForDuration(0);
    }

    void StopMoving()
    {
        // This tween has the gauge as its target, not the slider, so it is ended through its own
        // handle.
        counting?.Kill();
        Tweens.Kill(progressSlider);
    }
}
