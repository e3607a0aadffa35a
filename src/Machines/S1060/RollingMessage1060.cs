/*
 * Picks the text and animation of the message line for each phase of the round. A State is cast to
 * an int and serves as the index into msgGroups, so the enum and the list have to keep the same
 * order. Most calls set the animator's trigger first and then choose the text.
 */
namespace SlotGame.Machine.S1060;

using Pelmora.Engine;

[Plays(FLASH_TRIGGER_NAME, IDLE_TRIGGER_NAME)]
public sealed class RollingMessage1060 : RollingMessage
{
    public const string FLASH_TRIGGER_NAME = "Flash", IDLE_TRIGGER_NAME = "Idle";

    /// <summary>
    /// The nine texts written out below belong to HIT and what follows, so the inherited prompts
    /// have to fill exactly the first three places.
    /// </summary>
    public enum State
    {
        PICK_3, PICK_9, PICK_10, HIT, HITS, HIT_WAIT,
        HIT_WAIT_MUL, HIT_FREESPIN, HIT_RETRIGGER,
        JACKPOT_GRAND, JACKPOT_MAJOR, JACKPOT_MINOR,
    }

    public State CurrentState { get => (State)currentState; set => Show((int)value); }

    protected override string[] msgGroups { get; } =
    [
        .. prompts,
        "YOU HAVE <size=28><color=#FFD400>{0}</color></size> HIT!",
        "YOU HAVE <size=28><color=#FFD400>{0}</color></size> HITS!",
        "GOOD LUCK!",
        "ALL WINS ARE NOW <size=28><color=#FFD400>{0}x</color></size>!",
        "<color=#FF0000>FREE GAMES TRIGGERED!</color>",
        "<color=#FFD400>RA BONUS</color> <color=#FF0000>RETRIGGERED!!</color>",
        "YOU WON ", "YOU WON ", "YOU WON ",
    ];

    /// <summary>
    /// The three jackpot texts have to stay together, in the order of the enum, from this index on.
    /// </summary>
    protected override int JACKPOT_INDEX => (int)State.JACKPOT_GRAND;

    public override void OnHitCountUpdate(int hitCount)
    {
        anim.SetTrigger(IDLE_TRIGGER_NAME);
        base.OnHitCountUpdate(hitCount);
    }

    public override void OnIdle()
    {
        anim.SetTrigger(IDLE_TRIGGER_NAME);
        base.OnIdle();
    }

    public override void OnSpinEndHitWaiting() => Tell(IDLE_TRIGGER_NAME, State.HIT_WAIT);

    public void OnSpinEndHitWaiting(long mul)
    {
        // Set before the state changes, so that the text can take it for {0}: 6 gives "ALL WINS
        // ARE NOW 6x!".
        number = mul;
        Tell(IDLE_TRIGGER_NAME, State.HIT_WAIT_MUL);
    }

    public void OnFreeSpin() => Tell(FLASH_TRIGGER_NAME, State.HIT_FREESPIN);

    public void OnRetrigger() => Tell(FLASH_TRIGGER_NAME, State.HIT_RETRIGGER);

    public override void OnJackpot(int jackpotIndex)
    {
        anim.SetTrigger(FLASH_TRIGGER_NAME);
        base.OnJackpot(jackpotIndex);
    }

    void Tell(string trigger, State state)
    {
        anim.SetTrigger(trigger);
        CurrentState = state;
    }
}
