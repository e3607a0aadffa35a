/*
 * Counts the won free spins in two steps: it opens on the spins without the bonus, and AddBonus
 * later runs the bonus down to 0 and the count up to the total. Initialize has to come first,
 * because OnPopupOpen chooses the animator's trigger by the bonus, and StartBonusAnimation needs
 * the total.
 */
namespace SlotGame.Machine.S1014;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Shows the free spins that were won, and then adds those that were cooked.</summary>
public sealed class FreespinPopup1014 : FreeSpinPopup
{
    const float BonusSwell = 2.5f, BonusSwellTime = 0.2f, CountSwell = 1.5f, CountSwellTime = 0.08f;

    public Animator animator;
    public string playBonusTrigger = "PlayBonus";
    public string skipBonusTrigger = "SkipBonus";
    public Text bonusText;
    public float bonusTextCountingTime = 0.3f;
    public float bonusInterval = 2;
    public SoundPlayer countSFX;
    public SoundPlayer bonusSFX;

    int bonusCount;
    int totalCount;

    /// <summary>
    /// freeSpinCount already includes the bonus: for 12 spins with a bonus of 2 the popup opens on
    /// 10 and 2, and totalCount keeps the 12 for AddBonus.
    /// </summary>
    public void Initialize(int bonusCount, int freeSpinCount, bool enableAutoClose, bool useVibrate, bool muteBgm)
    {
        this.bonusCount = bonusCount;
        totalCount = freeSpinCount;
        Initialize(freeSpinCount - bonusCount, enableAutoClose, useVibrate, muteBgm);
        freeSpinCountText.SetNumber(freeSpinCount - bonusCount, false);
        bonusText.SetNumber(bonusCount, false);
    }

    public void OnPopupOpen() => animator.SetTrigger(bonusCount >= 1 ? playBonusTrigger : skipBonusTrigger);

    public void StartBonusAnimation() => StartRoutine(AddBonus());

    IEnumerator AddBonus()
    {
        bonusSFX.Play();
        Count(bonusText, 0, BonusSwell, BonusSwellTime);
        yield return Wait.Seconds(bonusInterval);
        countSFX.Play();
        Count(freeSpinCountText, totalCount, CountSwell, CountSwellTime);
    }

    /// <summary>
    /// The number runs while the text swells; the shrinking starts in OnComplete, so that the two
    /// scale tweens follow each other and don't compete.
    /// </summary>
    void Count(Text text, int end, float swell, float swellTime)
    {
        text.SetNumber(end, false, bonusTextCountingTime, EasingFunction.Ease.Linear);
        text.Transform.TweenScale(swell, swellTime).SetEase(Ease.Linear).OnComplete(() => text.Transform.TweenScale(1, bonusTextCountingTime).SetEase(Ease.OutBack));
    }
}
