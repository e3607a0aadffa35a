/*
 * Shows the panel for duration seconds, then plays its closing animation and switches it off.
 * ShowRoutine counts the time in currentTime, and Show and Hide steer it by setting that clock: a
 * repeated Show starts the time afresh, and Hide lets it run out at the next frame.
 */
namespace SlotGame.Machine.S1041;

using System.Collections;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Tells for a while after a change of the bet why the collections have changed with it.</summary>
public sealed class BetInfoView1041 : Component
{
    const string CloseTrigger = "Close";

    [Plays(CloseTrigger)]
    public Animator animator;
    public float duration = 2.5f;
    public float closeDuration = 0.25f;

    Routine? showRoutine;
    float currentTime;

    public bool IsShow => showRoutine is not null;

    public void Show()
    {
        currentTime = 0;
        if (IsShow)
            return;
        SceneObject.Restart();
        showRoutine = StartRoutine(ShowRoutine());
    }

    public void Hide() => currentTime = duration;

    protected override void Awake() => SceneObject.SetActive(false);

    IEnumerator ShowRoutine()
    {
        do
        {
            yield return null;
            currentTime += Clock.Delta;
        }
        while (currentTime < duration);
        // Cleared before the animation, so IsShow is already false while the panel closes.
        showRoutine = null;
        animator.SetTrigger(CloseTrigger);
        yield return Wait.Seconds(closeDuration);
        SceneObject.SetActive(false);
    }
}
