/*
 * Shows the jackpots, the sign of the free spins, and the counter and sum of the link. Setup has
 * to come first, because the jackpot values are read through slot. Link counter and sum each open
 * by turning their object on, and close in two steps: an End trigger starts the animation, and a
 * later Close call turns the object off. The caller has to leave time between the two.
 */
namespace SlotGame.Machine.S1057;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;
using Ease = EasingFunction.Ease;

/// <summary>The jackpots, the sign of the free spins, and the link's counter and sum.</summary>
public sealed class SlotUI1057 : Component
{
    public JackpotHUD jackpotHUD;
    [Plays("Grade")] public Animator jackpotAnim;
    [Plays("In")] public Animator baseUI;
    [Plays("Recovery", "Down", "End")] public Animator linkUI;
    [Plays("Hit", "End")] public Animator bottomUI;
    public Text bottomUIText;
    /// <summary>Where the bolts strike.</summary>
    public Transform coinEndTarget;
    public float coinAddDuration = 0.2f;
    public SoundPlayer freespinStartSFX;

    /// <summary>
    /// The full sum so far, which may be ahead of the number still counting on the screen.
    /// </summary>
    long coinValue;
    SlotMachine1057 slot;

    public Vector3 CoinEndPos => coinEndTarget.Position;

    public void Setup(SlotMachine1057 slotMachine) => slot = slotMachine;

    public void FreespinStart()
    {
        freespinStartSFX.Play();
        baseUI.SetBool("In", true);
    }

    public void FreespinEnd() => baseUI.SetBool("In", false);

    public void OpenLink() => linkUI.SceneObject.SetActive(true);

    public void CloseLink() => linkUI.SceneObject.SetActive(false);

    public void EndLink() => linkUI.SetTrigger("End");

    public void RecoveryLinkCount() => linkUI.SetTrigger("Recovery");

    public void UseLinkCount() => linkUI.SetTrigger("Down");

    public void OpenLinkBottomUI()
    {
        coinValue = 0;
        bottomUI.SceneObject.SetActive(true);
        // Sets the number to 0 without counting, then empties the text, so no 0 is seen before the
        // first orb is collected.
        bottomUIText.SetNumber(0, false);
        bottomUIText.Content = "";
    }

    /// <summary>
    /// Adds to the same sum as an orb, but with the caller's duration and without the Hit
    /// animation.
    /// </summary>
    public void HitGrandJackpot(long value, float duration) => CountUp(value, duration);

    public void HitLinkSymbol(long value)
    {
        CountUp(value, coinAddDuration);
        bottomUI.SetTrigger("Hit");
    }

    public void EndLinkBottomUI() => bottomUI.SetTrigger("End");

    public void CloseLinkBottomUI() => bottomUI.SceneObject.SetActive(false);

    /// <param name="grade">-1 for none.</param>
    public void WinJackpot(int grade) => jackpotAnim.SetInt("Grade", grade);

    public void UpdateToNextJackpotValue(int grade) => SetJackpotValue(grade, slot.Info.finalJackpotCoins[grade]);

    public void SetJackpotValue(int grade, long value) => jackpotHUD.SetCoins(grade, value, true);

    void CountUp(long value, float duration)
    {
        // Takes the amount to add, not the new sum: 500 and then 300 count to 800. A call during a
        // running count still aims at the right total.
        coinValue += value;
        bottomUIText.SetNumber(coinValue, true, duration, Ease.Linear);
    }
}
