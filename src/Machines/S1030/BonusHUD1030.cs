/*
 * Runs the safe's display: Show opens it with both numbers at zero, SetCoin and ShowWorth count
 * them up, and Hide shuts it. IsShow guards the two ends, so a second Show neither resets a
 * running total nor opens the door again. The door, handle and pulse are clips of the animator,
 * set off by the trigger names declared here, while the swelling of the number is a tween kept in
 * sequence.
 */
namespace SlotGame.Machine.S1030;

using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The safe, with the total of the pigs' values behind its door.</summary>
public sealed class BonusHUD1030 : Component
{
    public const string Opening = "ON", Closing = "OFF", Handle = "Handle", SumEnd = "Sum_End";

    /// <summary>
    /// Totals below this sound like few coins: 99 plays sfxCountCoin1, 100 plays sfxCountCoin2.
    /// </summary>
    const long LargeTotal = 100;

    [Plays(Opening, Closing, Handle, SumEnd)] public Animator bonusHudAnimator;
    public Text bonusHudText;

    /// <summary>What the total pays at the present bet.</summary>
    public Text worthText;
    public float bonusHudTextScale = 1.5f;
    public float bonusHudTextScaleUpDuration = 0.1f;
    public Ease bonusHudTextScaleUpEase = Ease.OutQuint;
    public float bonusHudTextScaleDownDuration = 0.7f;
    public Ease bonusHudTextScaleDownEase = Ease.Linear;
    public SoundPlayer sfxOpenSafe;
    public SoundPlayer sfxCloseSafe;
    public SoundPlayer? sfxCountCoin1;
    public SoundPlayer? sfxCountCoin2;

    Sequence? sequence;

    public bool IsShow { get; private set; }

    public void Show()
    {
        if (IsShow)
            return;
        IsShow = true;
        SetCoin(0, 0);
        ShowWorth(0, 0);
        bonusHudAnimator.SetTrigger(Opening);
        sfxOpenSafe.Play();
    }

    public void Hide()
    {
        if (!IsShow)
            return;
        IsShow = false;
        bonusHudAnimator.SetTrigger(Closing);
        sfxCloseSafe.Play();
    }

    public void HandleAnimation() => bonusHudAnimator.SetTrigger(Handle);

    public void PopAnimation() => bonusHudAnimator.SetTrigger(SumEnd);

    public void SetCoin(long total, float duration)
    {
        // The former swelling has to end first, or two tweens would pull at the same scale when
        // totals follow each other quickly.
        sequence?.Kill();
        sequence = new Sequence()
            .Append(bonusHudText.Transform.TweenScale(bonusHudTextScale, bonusHudTextScaleUpDuration).SetEase(bonusHudTextScaleUpEase))
            .Append(bonusHudText.Transform.TweenScale(1, bonusHudTextScaleDownDuration).SetEase(bonusHudTextScaleDownEase));
        bonusHudText.SetNumber(total, true, duration, EasingFunction.Ease.Linear);
        // A duration of zero, as in Show, sets the number without a coin sound.
        if (duration > 0)
            PlayCountSFX(total);
    }

    public void ShowWorth(long coins, float duration) => worthText.SetNumber(coins, true, "= ", null, duration, EasingFunction.Ease.Linear);

    /// <summary>
    /// Stops the tween from working on a text that is going away.
    /// </summary>
    protected override void OnDestroy() => sequence?.Kill();

    void PlayCountSFX(long total) => (total < LargeTotal ? sfxCountCoin1 : sfxCountCoin2)?.Play();
}
