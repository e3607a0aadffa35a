/*
 * Shows the running sum of a link: Open blanks the text and plays its sound, SetCoins counts to a
 * new total, and Close hides the object.
 */
namespace SlotGame.Machine.S1052;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The sum of a link, growing as its symbols are collected.</summary>
public sealed class LinkBottomUI1052 : Component
{
    public Text coinText;
    [Plays("Collect")] public Animator anim;
    public float duration = 0.2f;
    public SoundPlayer openSound, coinSound;
    public int kmbMaxLength = 6;

    public void Open()
    {
        SceneObject.SetActive(true);
        coinText.SetNumber(0, true);
        coinText.Content = "";
        anim.ResetAllTriggers();
        openSound.Play();
    }

    public IEnumerator SetCoins(long coins)
    {
        // Takes the new total, not the gain. The wait at the end lasts as long as the count, so a
        // caller yielding on this goes on when it is done.
        coinText.SetNumber(coins, StringUtils.DefaultKMBOption() with { kiloStartingPoint = kmbMaxLength }, duration, EasingFunction.Ease.Linear);
        anim.SetTrigger("Collect");
        coinSound.Play();
        yield return Wait.Seconds(duration);
    }

    public void Close() => SceneObject.SetActive(false);
}
