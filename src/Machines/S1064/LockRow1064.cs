namespace SlotGame.Machine.S1064;

using Pelmora.Engine;

/// <summary>The bars over one row, with the keys that it still takes.</summary>
public sealed class LockRow1064 : Component
{
    public WorldText count;
    [Plays("Unlock", "Down")] public Animator anim;

    int unlockCount;
    bool isOpen;

    public int UnlockCount
    {
        get => unlockCount;
        set
        {
            unlockCount = value;
            count.Content = $"{value}";
        }
    }

    public void Initialize(int unlockCount)
    {
        anim.ResetAllTriggers();
        UnlockCount = unlockCount;
        isOpen = unlockCount == 0;
        SceneObject.SetActive(!isOpen);
    }

    public void OnCountDown()
    {
        // The bars of an open row would come back to burst again.
        if (isOpen)
            return;
        if (UnlockCount == 1)
        {
            OnUnlock();
            return;
        }
        UnlockCount--;
        anim.SetTrigger("Down");
    }

    public void OnUnlock()
    {
        isOpen = true;
        anim.ResetTrigger("Down");
        anim.SetTrigger("Unlock");
    }
}
