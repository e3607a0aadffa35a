/*
 * Keeps the number of respins left and shows it with the matching caption; Counting takes one off
 * and Recharge goes back to three, both through InitCount, so that number and caption cannot drift
 * apart.
 */
namespace SlotGame.Machine.S1054;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The respins that are left.</summary>
public sealed class LinkCountHUD1054 : Display1054
{
    const int FULL_COUNT = 3;

    public Text countText;
    public SceneObject single, plural;
    public SoundPlayer sfxRecharge;

    int currentCount;

    public void InitCount(int count)
    {
        currentCount = count;
        countText.Content = $"{count}";
        // Zero takes the plural caption as well.
        single.SetActive(count == 1);
        plural.SetActive(count != 1);
    }

    public void Counting()
    {
        InitCount(currentCount - 1);
        TriggerAnimator("Counting");
    }

    public void Recharge()
    {
        InitCount(FULL_COUNT);
        sfxRecharge.Play();
        TriggerAnimator("Recharge");
    }
}
