/*
 * Fires the idle trigger again and again from a routine that OnEnable starts, while OnJackpotUI
 * and OffJackpotUI hold it back and release it through isIdleLoopPause.
 */
namespace SlotGame.Machine.S1042;

using System.Collections;
using Pelmora.Engine;

/// <summary>Lets a light run over the jackpots now and then, and lights the one that is won.</summary>
public sealed class JackpotUI1042 : Component
{
    public const string HIT_TRIGGER = "Hit{0}", IDLE_TRIGGER = "Idle", STOP_TRIGGER = "Stop";

    [Plays(IDLE_TRIGGER, STOP_TRIGGER)]
    public Animator animator;

    public float idleLoopDuration = 6;

    bool isIdleLoopPause;

    public static string GetJackpotHitTriggerName(int index) => StringUtils.Format(HIT_TRIGGER, $"{index}");

    public void OnJackpotUI(int index)
    {
        // A stop that is still pending could otherwise end the new hit at once.
        animator.ResetTrigger(STOP_TRIGGER);
        isIdleLoopPause = true;
        animator.SetTrigger(GetJackpotHitTriggerName(index));
    }

    public void OffJackpotUI()
    {
        animator.SetTrigger(STOP_TRIGGER);
        isIdleLoopPause = false;
    }

    protected override void OnEnable()
    {
        isIdleLoopPause = false;
        StartRoutine(IdleLoop());
    }

    IEnumerator IdleLoop()
    {
        while (true)
        {
            yield return Wait.Seconds(idleLoopDuration);
            // The pause is looked at after the timed wait, so if a hit outlasts the interval, the
            // idle light runs as soon as the hit is over.
            yield return Wait.While(() => isIdleLoopPause);
            animator.SetTrigger(IDLE_TRIGGER);
        }
    }
}
