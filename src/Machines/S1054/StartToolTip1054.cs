/*
 * Shows a tooltip for a limited time. Open runs as a coroutine that ends when its time is up or
 * when Close is called, and Close only starts the closing animation, whose end calls Unactive to
 * switch the object off.
 */
namespace SlotGame.Machine.S1054;

using System.Collections;
using Pelmora.Engine;

/// <summary>Tells a player who enters what the frames are for.</summary>
public sealed class StartToolTip1054 : Component
{
    public const string ANIM_TRIGGER_CLOSE = "Close";

    public Button button;
    [Plays(ANIM_TRIGGER_CLOSE, Calls = [nameof(Unactive)])] public Animator animator;
    public AnimatorParser startAnimationParser, endAnimationParser;
    public float termDelay = 0.2f;

    bool isClose = true;

    public IEnumerator Open()
    {
        // Must be false before the loop, which stops as soon as Close sets it.
        isClose = false;
        button.Interactable = true;
        SceneObject.SetActive(true);
        float duration = startAnimationParser.Duration + endAnimationParser.Duration - termDelay;
        for (float time = 0; time < duration && !isClose; time += Clock.Delta)
            yield return null;
    }

    public void Close()
    {
        // Starts as true, so a Close before the first Open, or a second click, triggers nothing.
        if (isClose)
            return;
        isClose = true;
        button.Interactable = false;
        animator.SetTrigger(ANIM_TRIGGER_CLOSE);
    }

    /// <summary>Called by the end of its closing.</summary>
    public void Unactive()
    {
        isClose = true;
        SceneObject.SetActive(false);
    }
}
