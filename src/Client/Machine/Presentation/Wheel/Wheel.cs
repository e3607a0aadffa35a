namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>A wheel with slices. It turns until it is told where to stop, and then comes to rest there after some more turns.</summary>
public partial class Wheel : Component
{
    public enum Direction
    {
        /// <summary>Against the clock.</summary>
        Left = 0,
        Right = 1,
    }

    public enum State
    {
        IdleState = 0,
        SpinState = 1,
        EndState = 2,
    }

    /// <summary>A slice. Its angles go with the clock, from the right side of the wheel that isn't turned.</summary>
    [AuthoredRecord]
    public sealed class WheelItem
    {
        /// <summary>The slice's share of the wheel; at least 1.</summary>
        public float weight = 1;
        [NotAuthored] public float startAngle;
        [NotAuthored] public float endAngle;
        [NotAuthored] public float centerAngle;
    }

    public const float MAX_SPEED = 1;
    public const float MIN_SPEED = 0.01f;

    /// <summary>Degrees a second at full speed.</summary>
    public const float SPEED_RANGE = 800;
    public const int MIN_DECELERATE_SPIN_COUNT = 1;

    /// <summary>What turns; the own object unless set.</summary>
    public Transform? target;

    /// <summary>With the clock; the first one begins at the top, where the pointer is.</summary>
    [Authored(Min = 1)] public WheelItem[] items = [];

    /// <summary>Seconds until a new speed is reached.</summary>
    public float speedChangeTime = 1.5f;
    public Curve speedChangeAnimation = Curve.Linear();

    /// <summary>Seconds of the last turns.</summary>
    public float decelerateTime = 2;

    /// <summary>How many last turns there are.</summary>
    public int decelerateSpinCount = 2;
    public Curve decelerateAnimation = Curve.EaseInOut();
    public Direction direction;

    Routine? speedChange;
    Action? onStop;
    int stopIndex;
    int currentDirectionValue = 1;

    /// <summary>Degrees a second.</summary>
    public float currentSpeed { get; private set; }

    public State currentState { get; private set; }

    public float GetSpeedValue(float speedRate) => SPEED_RANGE * speedRate;

    /// <summary>Turns at this speed from now on. A wheel that is stopping takes no notice.</summary>
    /// <param name="speed">From 0 to 1.</param>
    public void Spin(float speed)
    {
        if (currentState == State.EndState)
            return;
        if (currentState == State.IdleState)
            currentDirectionValue = direction == Direction.Left ? 1 : -1;
        currentState = State.SpinState;
        speedChange?.Stop();
        speedChange = StartRoutine(ChangeSpeed(GetSpeedValue(Math.Clamp(speed, MIN_SPEED, MAX_SPEED))));
    }

    public void Spin(WheelVariation variation)
    {
        (speedChangeTime, speedChangeAnimation) = (variation.accelerateTime, variation.accelerateAnimation);
        (decelerateSpinCount, decelerateTime, decelerateAnimation) = (variation.decelerateSpinCount, variation.decelerateTime, variation.decelerateAnimation);
        Spin(variation.speed);
    }

    /// <summary>Comes to rest on a slice. Only a wheel that spins takes notice.</summary>
    public void Stop(int stopIndex, Action? onStop = null)
    {
        if (currentState != State.SpinState)
            return;
        this.onStop = onStop;
        this.stopIndex = Math.Clamp(stopIndex, 0, items.Length - 1);
        currentState = State.EndState;
    }

    /// <summary>Shows a slice at once. Only a wheel at rest takes notice.</summary>
    public void GoTo(int index)
    {
        if (currentState != State.IdleState)
            return;
        if (target is null)
            SetUp();
        Angle = GetAngle(Math.Clamp(index, 0, items.Length - 1));
    }

    protected override void Awake() => SetUp();

    protected override void OnEnable()
    {
        currentState = State.IdleState;
        StartRoutine(RunStates());
    }

    protected override void OnDisable() => StopAllRoutines();

    void SetUp()
    {
        target ??= Transform;
        foreach (WheelItem item in items)
            item.weight = Math.Max(1, item.weight);
        float sum = items.Sum(item => item.weight), start = 0;
        for (int i = 0; i < items.Length; i++)
        {
            float span = 360 * items[i].weight / sum;
            if (i == 0)
                start = -90 - span / 2;
            items[i].startAngle = start;
            items[i].centerAngle = start + span / 2;
            items[i].endAngle = start += span;
        }
    }

    /// <summary>How far the wheel is turned while the slice is at the pointer, above 0 and up to 360.</summary>
    float GetAngle(int index)
    {
        float angle = items[index].centerAngle + 360 + 90;
        return angle > 360 ? angle - 360 : angle;
    }
}
