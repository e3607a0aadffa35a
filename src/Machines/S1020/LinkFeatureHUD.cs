/*
 * Shows the respins that are left and then the win on one panel, with a light that sweeps over it
 * at intervals. Show comes first, then SetCount for the respins, and ChangeWin before the first
 * SetWinCoin. The light loop runs from Show until ChangeWin or Hide. The count last set is
 * remembered, so that the same number isn't animated twice.
 */
namespace SlotGame.Machine.S1020;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The panel below the link: first the respins that are left, then the win.</summary>
public sealed class LinkFeatureHUD : Component
{
    const float ChangeTime = 0.3f;

    [Plays("Show", "Hide", "ChangeWin")] public Animator hudAnimator;
    public Text countText;
    public Text winCoinText;
    [Plays("idle")] public SkeletonPlayback lightSkeleton;
    public float lightLoopDelay = 4.6f;
    [Plays("On")] public Animator countEffectAnimator;

    /// <summary>
    /// No real count is -1, so the first SetCount after a Hide takes effect even if the number is
    /// the same as before.
    /// </summary>
    int currentCount = -1;
    Routine? lightLoop;

    public void SetCount(int count, bool anim)
    {
        if (count == currentCount)
            return;
        currentCount = count;
        countText.Content = $"{count}";
        if (!anim)
            return;
        // A tween still running would go on pulling at the scale, so it is ended before the number
        // jumps to 2 and shrinks back to 1.
        Tweens.Kill(countText.Transform);
        countText.Transform.LocalScale = new Vector3(2);
        countText.Transform.TweenScale(1, ChangeTime).SetEase(Ease.OutBack);
    }

    public void ShowCountEffect() => countEffectAnimator.SetTrigger("On");

    /// <summary>
    /// Writes the text without touching currentCount, so that the first SetCount after it still
    /// animates.
    /// </summary>
    public void Show()
    {
        // The last link has left its 0.
        countText.Content = $"{ReplayedLink.DEFAULT_SPIN_COUNT}";
        hudAnimator.SetTrigger("Show");
        StartLightLoop();
    }

    public void Hide()
    {
        currentCount = -1;
        hudAnimator.SetTrigger("Hide");
        StopLightLoop();
    }

    public void ChangeWin()
    {
        // The text may still hold the win of the link before.
        winCoinText.SetNumber(0, false);
        hudAnimator.SetTrigger("ChangeWin");
        StopLightLoop();
    }

    public void SetWinCoin(long win) => winCoinText.SetNumber(win, true, ChangeTime, EasingFunction.Ease.Linear);

    public void ShakeWinCoin()
    {
        Tweens.Kill(winCoinText.Transform, true);
        winCoinText.Transform.TweenShakePosition(0.5f, strength: 15, vibrato: 20, randomness: 90);
    }

    public Vector3 GetWinCoinPosition() => winCoinText.Transform.Position - new Vector3(0, 0.02f, 0);

    void StartLightLoop()
    {
        lightSkeleton.SceneObject.SetActive(true);
        lightLoop = StartRoutine(FeaturePanelLightLoop());
    }

    void StopLightLoop()
    {
        lightLoop?.Stop();
        lightSkeleton.SceneObject.SetActive(false);
    }

    IEnumerator FeaturePanelLightLoop()
    {
        while (true)
        {
            // Waits before it plays, so by default the first sweep comes 4.6 seconds after Show.
            yield return Wait.Seconds(lightLoopDelay);
            lightSkeleton.SetAnimation(0, "idle", false);
        }
    }
}
