/*
 * Shows one jackpot's worth and state. The overload with a lock also chooses between the Lock and
 * Idle animations, while the other two change only the number and leave the animator as it is.
 */
namespace SlotGame.Machine.S1065;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>One jackpot above a board.</summary>
public sealed class PickJackpotUI1065 : Component
{
    const string IDLE_TRIGGER_NAME = "Idle", HIT_TRIGGER_NAME = "Hit", LOCK_TRIGGER_NAME = "Lock";

    [Plays(IDLE_TRIGGER_NAME, HIT_TRIGGER_NAME, LOCK_TRIGGER_NAME)] public Animator jackpotAni;
    public Text jackpotText;

    public void Set(long coin, bool isLocked)
    {
        Set(coin);
        jackpotAni.SetTrigger(isLocked ? LOCK_TRIGGER_NAME : IDLE_TRIGGER_NAME);
    }

    public void Set(long coin, float duration) => jackpotText.SetNumber(coin, true, duration, EasingFunction.Ease.Linear);

    public void Set(long coin) => jackpotText.SetNumber(coin, true);

    public void HitJackpot() => jackpotAni.SetTrigger(HIT_TRIGGER_NAME);
}
