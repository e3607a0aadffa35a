/*
 * Shows a jackpot won in the link, first at its single worth and then, if several rows were full,
 * at its multiple. Open splits the amount, sets the tags and starts the closing routine, so the
 * popup runs out by time and not by a click. Meanwhile SetCoinCounting and SetCoinMultiCounting,
 * listed as calls in the Plays attribute, start the two counts. The caller has to activate the
 * object before Open and can wait until it is inactive again.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>A jackpot of the link, over its cells: counted once, and then on to its multiple.</summary>
[Plays(Calls = [nameof(SetCoinCounting), nameof(SetCoinMultiCounting)])]
public sealed class QuickHitLinkPopup1048 : Component
{
    public const string TRIGGER_CLOSE = "Close";

    public SceneObject[] jackpotGrade = [];

    [Plays(TRIGGER_CLOSE)]
    public Animator multiplier;

    public float autoCloseDuration = 2.6f;
    public float multiAutoCloseDuration = 4;
    public Text jackpotCoin;

    [Plays(TRIGGER_CLOSE)]
    public Animator anim;

    public float closeTime = 0.3f;
    public SceneObject multiplier2x;
    public SceneObject multiplier3x;
    public float winCoinDuration = 1.4f;
    public float winCoinMultiDuration = 1;
    public SoundPlayer jackpotSound;
    public SoundPlayer jackpotMultiSound;
    public SoundPlayer multiTagSound;

    Action<long, float>? onWinSound;
    long winCoin;
    long winCoinMulti;
    bool mul;

    /// <param name="coin">Multiplied already.</param>
    public void Open(int jackpotIndex, int multiCount, long coin, Action<long, float> onWinSound)
    {
        this.onWinSound = onWinSound;
        jackpotCoin.SetNumber(0, true);
        jackpotGrade.ShowOnlyAt(jackpotIndex);
        // Needs a multiCount of at least 1, as 0 would throw. For 3000 coins and 3 rows the first
        // count goes to 1000 and the second to 3000.
        winCoin = coin / multiCount;
        winCoinMulti = coin;
        mul = multiCount > 1;
        (mul ? jackpotMultiSound : jackpotSound).Play();
        multiplier.SceneObject.SetActive(mul);
        multiplier2x.SetActive(multiCount == 2);
        multiplier3x.SetActive(multiCount == 3);
        StartRoutine(Close(mul ? multiAutoCloseDuration : autoCloseDuration));
    }

    public void SetCoinCounting() => CountTo(winCoin);

    public void SetCoinMultiCounting()
    {
        // The amounts are equal when there is no multiple, and a second count would only repeat
        // the first.
        if (winCoinMulti != winCoin)
            CountTo(winCoinMulti);
    }

    public void PlaySoundMultiTag()
    {
        if (mul)
            multiTagSound.Play();
    }

    void CountTo(long coins)
    {
        // With a multiple, both counts take winCoinMultiDuration.
        float duration = mul ? winCoinMultiDuration : winCoinDuration;
        onWinSound?.Invoke(winCoin, duration);
        jackpotCoin.SetNumber(coins, true, duration, EasingFunction.Ease.Linear);
    }

    IEnumerator Close(float delay)
    {
        yield return Wait.Seconds(delay);
        anim.SetTrigger(TRIGGER_CLOSE);
        multiplier.SetTrigger(TRIGGER_CLOSE);
        yield return Wait.Seconds(closeTime);
        // Tells QuickHitLinkJackpotPopup that the popup is over: it waits for this before the
        // link's music resumes.
        SceneObject.SetActive(false);
    }
}
