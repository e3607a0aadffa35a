/*
 * Drives the respin counter of the link: Open shows it, CountDown and CountReset change
 * CurrentCount and play the matching trigger, and Close plays the leaving one. The setter keeps
 * number and word in step, so the count has to be changed through it.
 */
namespace SlotGame.Machine.S1061;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The respins that are left, and what the held coins add up to.</summary>
public sealed class LinkHUD1061 : Component
{
    [Plays("open", "up", "down", "close")] public Animator anim;
    public Text count, heldCoins;

    /// <summary>The word for one respin, and that for several.</summary>
    public SceneObject[] spinText = [];
    public SoundPlayer resetSound;
    public float openAnimTime = 0.4f, startDelayTime = 0.1f;

    public int CurrentCount
    {
        get;
        set
        {
            field = value;
            // 0 and 1 take the first word, 2 and more the second.
            spinText[0].SetActive(value < 2);
            spinText[1].SetActive(value > 1);
            count.Content = $"{value}";
        }
    }

    public IEnumerator Open(int count, bool init)
    {
        yield return Wait.Seconds(startDelayTime);
        SceneObject.SetActive(true);
        CurrentCount = count;
        // A player who comes back gets the panel without its opening.
        if (!init)
            yield break;
        anim.SetTrigger("open");
        yield return Wait.Seconds(openAnimTime);
    }

    public void CountDown()
    {
        CurrentCount--;
        anim.SetTrigger("down");
    }

    public void CountReset(int count)
    {
        CurrentCount = count;
        resetSound.Play();
        anim.SetTrigger("up");
    }

    public void Close() => anim.SetTrigger("close");
}
