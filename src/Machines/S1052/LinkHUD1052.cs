/*
 * Shows how many spins a link has left: OnStart sets the number, SetCount takes one off as a spin
 * starts, and AddCount puts one on for each retrigger.
 */
namespace SlotGame.Machine.S1052;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Counts the respins of a link.</summary>
public sealed class LinkHUD1052 : Component
{
    const int LAST_COUNT = 1, START_COUNT = 3;

    public Text count;
    [Plays("Close", "Last", "Retrigger")] public Animator anim;
    public SceneObject plurar;
    public SoundPlayer resetSound, fullCountSound, resetEffectSounds, lastEffectSound;

    bool isPlayAddCountSound;
    int currentCount;

    public int CurrentCount
    {
        get => currentCount;
        set
        {
            currentCount = value;
            // Hides the plural ending at 1 alone, so 0 shows it too.
            plurar.SetActive(value != 1);
            count.Content = $"{value}";
        }
    }

    public void OnStart(int startCount)
    {
        if (startCount <= LAST_COUNT)
            ShowLast();
        CurrentCount = startCount;
    }

    public void SetCount()
    {
        isPlayAddCountSound = false;
        // Checked before the decrement, so the warning comes as the count goes from 1 to 0.
        if (CurrentCount == LAST_COUNT)
            ShowLast();
        CurrentCount--;
    }

    public void AddCount()
    {
        resetSound.Play();
        // Several retriggers in one spin share one effect sound; SetCount clears the flag for the
        // next.
        if (!isPlayAddCountSound)
            resetEffectSounds.Play();
        isPlayAddCountSound = true;
        CurrentCount++;
        anim.SetTrigger("Retrigger");
    }

    public void OnClose() => anim.SetTrigger("Close");

    public void OnOpen()
    {
        if (CurrentCount == START_COUNT)
            fullCountSound.Play();
    }

    public void PlayLastSound() => lastEffectSound.Play();

    void ShowLast()
    {
        anim.SetTrigger("Last");
        PlayLastSound();
    }
}
