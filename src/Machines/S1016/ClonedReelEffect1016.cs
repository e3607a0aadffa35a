namespace SlotGame.Machine.S1016;

using Pelmora.Engine;

/// <summary>The mirror over the cloned reels, which clears whenever they stand.</summary>
public sealed class ClonedReelEffect1016 : Component
{
    public const string CloseTrigger = "Close", ResumeTrigger = "Resume";

    [Plays(CloseTrigger, ResumeTrigger)] public Animator animator;

    bool isOpen, isPause;

    public void Open()
    {
        if (isOpen)
            return;
        isOpen = true;
        isPause = false;

        // It may still be there, faded out, from earlier free spins.
        Hide();
        SceneObject.SetActive(true);
    }

    public void Close()
    {
        Pause();
        isOpen = false;
    }

    public void Pause()
    {
        if (!isOpen || isPause)
            return;
        isPause = true;
        animator.SetTrigger(CloseTrigger);
    }

    public void Resume()
    {
        if (!isOpen || !isPause)
            return;
        isPause = false;
        SceneObject.SetActive(true);
        animator.SetTrigger(ResumeTrigger);
    }

    public void Hide() => SceneObject.SetActive(false);
}
