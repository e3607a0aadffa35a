/*
 * Surrounds the base machine's big win with two events, and shakes the reels and backgrounds on
 * request. The events and the shake don't call each other, so whatever listens to the events has
 * to ask for the shake itself.
 */
namespace SlotGame.Machine.S1002;

using System.Collections;
using Pelmora.Engine;

/// <summary>Tells its decorations when a big win begins and ends, and can be shaken.</summary>
public sealed class SlotMachine1002 : SlotMachine
{
    public BoundEvent onBigWinPopupOpened = new();
    public BoundEvent onBigWinPopupClosed = new();

    public float shakeDuration = 0.5f;
    public float shakeStrength = 0.12f;
    public int shakeVibrato = 20;
    public float shakeRandomness = 90;

    /// <summary>Shaken together with the reels.</summary>
    public Transform[] bgObjectlist = [];
    public float shakeBgDuration = 0.5f;
    public float shakeBgStrength = 0.06f;
    public int shakeBgVibrato = 20;
    public float shakeBgRandomness = 90;

    public override IEnumerator HitBigwin(WinGrade winGrade, long winCoins, long totalWinCoins, bool dispatchWinCoins, bool hitSymbols)
    {
        onBigWinPopupOpened.Invoke();
        yield return base.HitBigwin(winGrade, winCoins, totalWinCoins, dispatchWinCoins, hitSymbols);
        // Reached only after the base routine has run to its end, so listeners get the two events
        // in order.
        onBigWinPopupClosed.Invoke();
    }

    /// <summary>
    /// The reels and the backgrounds have separate settings; by default the backgrounds move half
    /// as far, 0.06 against 0.12.
    /// </summary>
    public void Shake()
    {
        Shake(reelGroup.Transform, shakeDuration, shakeStrength, shakeVibrato, shakeRandomness);
        foreach (Transform background in bgObjectlist)
            Shake(background, shakeBgDuration, shakeBgStrength, shakeBgVibrato, shakeBgRandomness);
    }

    static void Shake(Transform target, float duration, float strength, int vibrato, float randomness)
    {
        // Ends a shake still running on this target first, so that two never pull at the same
        // position.
        Tweens.Kill(target, true);
        target.TweenShakePosition(duration, strength, vibrato, randomness).SetEase(Ease.OutQuint);
    }
}
