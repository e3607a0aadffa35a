/*
 * Draws the points of the current step and the chest with its count of rewards. UpdateContent
 * either shows the values at once or runs a tween that calls Show for each value on the way. When
 * points pass the goal, Show fills the bar, stores the excess in remainingUpdate, and
 * DoRemainingUpdate later counts it from zero. Whether the chest is open is kept in the shared
 * Blitz data, so a chest opened on a copy of the gauge is closed by the real one.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>A count that has reached its goal, and what is left over for the next step.</summary>
public readonly record struct TidorBlitzRemainingUpdate(long curr, long all, int step);

/// <summary>The point event's gauge, with the chest that holds the rewards reached.</summary>
public class TidorBlitzPointGauge : Component
{
    const float FadeDuration = 0.3f;

    public CanvasGroup canvasGroup;
    public Button clickArea;
    public RectTransform pointIconTransform;
    [Plays("On")] public Animator pointIconAnimator;
    public Text stepText;
    public Text pointText;
    public Text seasonText;
    public SceneObject rewardCountObject;
    public Text rewardCountText;
    [Plays("On", "Off")] public Animator rewardIconAnimator;
    public AnimatorParser rewardOpenAnimation;
    public AnimatorParser rewardCloseAnimation;
    public SoundPlayer rewardOpenSound;
    public float gaugeDelay;
    public float gaugeDuration = 0.3f;
    public Ease gaugeEase = Ease.Linear;
    public Slider pointGuage;

    /// <summary>
    /// The count now shown, which the tween reads as its start and moves on; it can exceed all,
    /// although bar and text stop at all.
    /// </summary>
    long curr;
    long all;
    Tween? counting;
    /// <summary>
    /// Written by Show whenever the goal is reached or passed, and needed by DoRemainingUpdate,
    /// which must therefore run after such a count.
    /// </summary>
    TidorBlitzRemainingUpdate remainingUpdate;

    /// <summary>
    /// True shows the count only if it is above zero, False hides it, and Keep changes the number
    /// but leaves its visibility alone.
    /// </summary>
    public enum CountVisibleType
    {
        True = 0,
        False = 1,
        Keep = 2,
    }

    public Vector2 PointIconPosition => pointIconTransform.FlatPosition();
    public RectTransform CachedTransform => RectTransform;
    public bool Interactable { set => clickArea.Interactable = value; }

    static MyTidorBlitz Blitz => MyInfo.TidorBlitz;

    public void Reset()
    {
        stepText.Content = pointText.Content = seasonText.Content = "";
        pointGuage.Value = 0;
        rewardCountObject.SetActive(false);
    }

    public void UpdateContent(bool isProgressive, bool isPointRefreshed, bool isStepUpInProgress)
    {
        if (isPointRefreshed)
        {
            canvasGroup.alpha = 0;
            canvasGroup.TweenFade(1, FadeDuration);
        }
        // On a step up the target is the full step plus the new points. With 100 per step and 20
        // left over it is 120: the bar stops at 100 and 20 remain. Past the last step nothing is
        // added.
        long target = !isStepUpInProgress ? Blitz.Curr : Blitz.All + (Blitz.Step > Blitz.PointRewardInfoCount ? 0 : Blitz.Curr);
        // A tween still running would go on writing its own values over the new ones.
        counting?.Kill();
        all = Blitz.All;
        // The animated path leaves the step, season and reward count untouched, so the old step
        // stays readable until DoRemainingUpdate changes it.
        if (isProgressive && pointGuage.Value != target)
        {
            CountTo(target);
            return;
        }
        Show(target);
        ShowStep(Blitz.Step);
        seasonText.Content = $"SEASON {Blitz.Season}";
        UpdateRewardCount(Blitz.PointRewardCount, CountVisibleType.True);
    }

    /// <summary>A chest that a reward was taken from closes before the new count is shown.</summary>
    /// <returns>The seconds until then.</returns>
    public float UpdateRewardCount(int rewardCount, CountVisibleType countVisibleType)
    {
        bool isChestOpen = Blitz.ConsumePointRewardOpened();
        if (isChestOpen)
        {
            // While the chest closes, the caller's visibility choice does not apply; CloseChest
            // shows the new count itself, provided that it is above zero.
            StartRoutine(CloseChest(rewardCount));
            return rewardCloseAnimation.Duration;
        }
        ShowCount(rewardCount, countVisibleType);
        return 0;
    }

    /// <summary>
    /// Runs on the copy that the reward popup highlights. The opening is recorded in Blitz, where
    /// the next UpdateRewardCount finds it.
    /// </summary>
    public IEnumerator RewardOpen()
    {
        Blitz.UpdatePointRewardOpened(true);
        rewardOpenSound.Play();
        rewardOpenAnimation.SetTrigger();
        yield return rewardOpenAnimation.WaitForDuration(0);
    }

    public IEnumerator DoRemainingUpdate()
    {
        // Taken before Show is called, as Show may overwrite the field. With 120 of 100 stored,
        // the bar drops to 0 and counts up to 20.
        TidorBlitzRemainingUpdate left = remainingUpdate;
        counting?.Kill();
        Show(0);
        ShowStep(left.step);
        CountTo(left.curr - left.all);
        yield return Wait.Seconds(gaugeDuration);
    }

    public void GetPoint() => pointIconAnimator.SetTrigger("On");

    void CountTo(long target) => counting = Tweens.To(() => curr, Show, target, gaugeDuration).SetDelay(gaugeDelay).SetEase(gaugeEase).SetTarget(this);

    void Show(long value)
    {
        curr = value;
        // Runs for each tween value from the goal on, so the last one, the full target, is what
        // remains stored.
        if (curr >= all)
        {
            remainingUpdate = new(curr, all, Blitz.Step);
            UpdateRewardCount(Blitz.PointRewardCount, CountVisibleType.Keep);
        }
        pointGuage.wholeNumbers = true;
        pointGuage.MaxValue = all;
        pointGuage.Value = Math.Min(curr, all);
        pointText.Content = $"{Math.Min(curr, all)} / {all}";
    }

    IEnumerator CloseChest(int rewardCount)
    {
        rewardCloseAnimation.SetTrigger();
        yield return rewardCloseAnimation.WaitForDuration(0);
        ShowCount(rewardCount, CountVisibleType.True);
    }

    /// <summary>
    /// With 10 rewards, step 9 is shown as 9, and step 10 or higher as MAX.
    /// </summary>
    void ShowStep(int step) => stepText.Content = step < Blitz.PointRewardInfoCount ? $"{step}" : "MAX";

    void ShowCount(int count, CountVisibleType visibleType)
    {
        if (visibleType != CountVisibleType.Keep)
            rewardCountObject.SetActive(visibleType == CountVisibleType.True && count > 0);
        rewardCountText.Content = $"{Math.Max(0, count)}";
        // A trigger still pending from an earlier call could otherwise play after the new one.
        rewardIconAnimator.ResetAllTriggers();
        rewardIconAnimator.SetTrigger(count > 0 ? "On" : "Off");
    }
}
