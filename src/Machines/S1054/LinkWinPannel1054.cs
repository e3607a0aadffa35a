/*
 * Keeps a running sum and counts the number up from the old sum to the new one on each Hit;
 * Disappear only hides the panel, so ResetWinPanel must clear the sum before another link.
 */
namespace SlotGame.Machine.S1054;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Adds up the coins of a link.</summary>
public sealed class LinkWinPannel1054 : Component
{
    /// <summary>The count rests before the next coin comes.</summary>
    const float CountingShare = 0.75f;

    [Plays("Hit")] public Animator animator;
    public SetNumberPlayer numberPlayer;

    long coins;

    public void Appear()
    {
        SceneObject.SetActive(true);
        numberPlayer.text.SetNumber(coins, true);
    }

    public void Hit(long value, float duration)
    {
        numberPlayer.startValue = coins;
        // The start is read before the sum grows: at 300, a hit of 200 counts from 300 to 500.
        numberPlayer.endValue = coins += value;
        numberPlayer.duration = duration * CountingShare;
        numberPlayer.Play();
        animator.SetTrigger("Hit");
    }

    public void ResetWinPanel() => coins = 0;

    public void Disappear() => SceneObject.SetActive(false);
}
