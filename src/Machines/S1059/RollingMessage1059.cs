/*
 * Turns the machine's events into a state, whose number the shared message line takes to show its
 * text.
 */
namespace SlotGame.Machine.S1059;

public sealed class RollingMessage1059 : BallRollingMessage
{
    const int MULTI_4X_INDEX = 0, MULTI_16X_INDEX = 1;

    public enum State
    {
        PICK_3, PICK_9, PICK_10, HIT, HITS, HIT_WAIT,
        HIT_FREESPIN, MULTI_4X, MULTI_16X,
        JACKPOT_GRAND, JACKPOT_MAJOR, JACKPOT_MINOR,
    }

    public State CurrentState { get => (State)currentState; set => Show((int)value); }

    /// <summary>
    /// The texts after openings stand in the order of State from HIT_FREESPIN on, so a new state
    /// needs its text at the same place.
    /// </summary>
    protected override string[] msgGroups { get; } =
    [
        .. openings,
        "FREE GAMES TRIGGERED!",
        "<color=#FF0000>SUPER BALL WINNER!</color>",
        "<color=#FF0000>DOUBLE SUPER BALL WINNER!</color>",
        "YOU WON", "YOU WON", "YOU WON",
    ];

    protected override int JACKPOT_INDEX => (int)State.JACKPOT_GRAND;

    /// <summary>
    /// States other than the two multiplied ones give -1, which is no index.
    /// </summary>
    protected override int WonMultiplier => CurrentState switch { State.MULTI_4X => MULTI_4X_INDEX, State.MULTI_16X => MULTI_16X_INDEX, _ => -1 };

    public void OnFreeSpin() => CurrentState = State.HIT_FREESPIN;

    public void OnMultiplier(int mul) => CurrentState = mul == SlotMachine1059.MULTI_COUNT_4X ? State.MULTI_4X : State.MULTI_16X;
}
