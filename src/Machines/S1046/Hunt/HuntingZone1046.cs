/*
 * Plays the frame's animations and lets a caller wait for their end. The waiting methods are
 * routines: WaitForEndOf fires the trigger, then looks once a frame until the animation itself has
 * called StopAnimation. An animation can also report a moment on the way by SendAnimationEvent,
 * which the loop hands to the caller. Both signals travel through isStop and eventIndex, so only
 * one wait at a time can use them.
 */
namespace SlotGame.Machine.S1046;

using System.Collections;
using Pelmora.Engine;

/// <summary>The frame on the centre cell. Its animations tell when they have ended.</summary>
public sealed class HuntingZone1046 : Component
{
    public const string TRIGGER_OPEN = "Open", TRIGGER_CLOSE = "Close", TRIGGER_HIT = "Hit", TRIGGER_IDLE = "Idle";
    public const string TRIGGER_ATTACK_1 = "Attack_1", TRIGGER_ATTACK_2 = "Attack_2", TRIGGER_ATTACK_3 = "Attack_3", TRIGGER_ATTACK_4 = "Attack_4", TRIGGER_ATTACK_ALL = "AttackAll";

    [Plays(TRIGGER_OPEN, TRIGGER_CLOSE, TRIGGER_HIT, TRIGGER_IDLE, TRIGGER_ATTACK_1, TRIGGER_ATTACK_2, TRIGGER_ATTACK_3, TRIGGER_ATTACK_4, TRIGGER_ATTACK_ALL,
        Calls = [nameof(StopAnimation), nameof(SendAnimationEvent)])]
    public Animator animator;

    bool isStop;
    /// <summary>
    /// -1 stands for no event, so clips must send 0 or more.
    /// </summary>
    int eventIndex = -1;

    public enum AttackType
    {
        Enemy_1 = 0,
        Enemy_2 = 1,
        Enemy_3 = 2,
        Enemy_4 = 3,
        AllEnemies = 4,
    }

    public static string TriggerOf(AttackType attackType) => attackType switch
    {
        AttackType.Enemy_1 => TRIGGER_ATTACK_1,
        AttackType.Enemy_2 => TRIGGER_ATTACK_2,
        AttackType.Enemy_3 => TRIGGER_ATTACK_3,
        AttackType.Enemy_4 => TRIGGER_ATTACK_4,
        _ => TRIGGER_ATTACK_ALL,
    };

    public void ShowImmediately()
    {
        SceneObject.SetActive(true);
        Play(TRIGGER_IDLE);
    }

    public void HideImmediately()
    {
        isStop = false;
        SceneObject.SetActive(false);
    }

    public void Hit() => Play(TRIGGER_HIT);

    /// <summary>
    /// Leaves isStop as it is, since nobody waits here; WaitForEndOfAttack is the one that clears
    /// it and waits.
    /// </summary>
    public void Attack(AttackType attackType) => animator.SetTrigger(TriggerOf(attackType));

    public IEnumerator WaitForEndOfShow()
    {
        // The object has to be active before the trigger, so that its animator runs.
        SceneObject.SetActive(true);
        yield return WaitForEndOf(TRIGGER_OPEN);
    }

    public IEnumerator WaitForEndOfHide(Action<int>? onEvent)
    {
        yield return WaitForEndOf(TRIGGER_CLOSE, onEvent);
        SceneObject.SetActive(false);
    }

    public IEnumerator WaitForEndOfAttack(AttackType attackType) => WaitForEndOf(TriggerOf(attackType));

    public void StopAnimation() => isStop = true;

    public void SendAnimationEvent(int index) => eventIndex = index;

    void Play(string trigger)
    {
        isStop = false;
        animator.SetTrigger(trigger);
    }

    IEnumerator WaitForEndOf(string trigger, Action<int>? onEvent = null)
    {
        // An older wait on this component would take the stop meant for the new one.
        StopAllRoutines();
        eventIndex = -1;
        Play(trigger);
        // Open, Close and the attacks call StopAnimation; Idle and Hit loop without it, so a wait
        // for them would not end.
        while (!isStop)
        {
            yield return null;

            // Also in the last frame: a long one can bring the event and the end together.
            if (eventIndex >= 0)
                onEvent?.Invoke(eventIndex);
            eventIndex = -1;
        }
    }
}
