namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>
/// A column of symbols that shows a part of its strip and goes through the states of a spin. How it moves in each of
/// them is left to the classes that derive from it.
/// </summary>
public abstract partial class BaseReel : Component
{
    /// <summary>The machine's message at which the reel sets itself up.</summary>
    public enum InitializeType
    {
        None = 0,
        OnSlotMachineAwake = 1,
        OnSlotMachineStart = 2,
    }

    public InitializeType autoInitialize = InitializeType.OnSlotMachineStart;
    public SymbolPool symbolPool;

    /// <summary>The size of a cell.</summary>
    public Vector2 symbolSize = new(1.5f, 1);

    /// <summary>Visible rows.</summary>
    public int mainSymbolsLength = 1;

    /// <summary>Hidden rows, half of them above and half below the visible ones.</summary>
    public int subSymbolsLength = 2;

    /// <summary>The depth of sticky symbols.</summary>
    public float stickyLocalZ = -1;

    /// <summary>Holds the reel between two states.</summary>
    [NotAuthored] public bool delayStateTransition;

    /// <summary>The reel spins on although it has been told to stop.</summary>
    [NotAuthored] public bool keepSpinning;

    /// <summary>Halts every motion.</summary>
    [NotAuthored] public bool pause;

    public readonly ReelStrip reelStrip = new();

    public BoundEvent<ReelState> OnStateStart = new();
    public BoundEvent<ReelState> OnStateEnd = new();
    public BoundEvent<(Symbol symbol, SymbolVisualType visualType, bool activation)> OnSymbolVisualActivationChange = new();

    /// <summary>A symbol has entered the reel from this index of the strip.</summary>
    public BoundEvent<(Symbol symbol, int reelStripIndex)> OnSymbolAdded = new();

    Routine? stateRoutine;
    ReelState? interruptibleState;
    bool hasDefaults;
    bool isInitialized;

    public ReelState CurrentState { get; private set; }

    public bool IsBusy => CurrentState != ReelState.Idle;

    public bool IsSpinning => CurrentState is ReelState.Wind or ReelState.Spin;

    /// <summary>Told to start, and about to.</summary>
    public bool IsStarting => StartFlag && !IsBusy && HasCycle;

    /// <summary>Told to start, and not to stop yet.</summary>
    public bool StartFlag { get; private set; }

    public bool StopFlag { get; private set; }

    /// <summary>What the bottom main row shows at rest.</summary>
    public int StopIndexOnReelStrip { get; private set; }

    /// <summary>Seconds by which the order to stop came late.</summary>
    public float OverTime { get; private set; }

    /// <summary>Symbols to move after the landing, upwards when above 0.</summary>
    public int NudgeCount { get; private set; }

    /// <summary>Symbols that pass while the reel slows down, beside those that must.</summary>
    public int PassStripCount { get; private set; }

    /// <summary>Multiplies the speed of every motion.</summary>
    public float timeRate { get; private set; } = 1;

    /// <summary>Half of the hidden rows; the index of the bottom main row among all rows.</summary>
    public int SubSymbolsHalfLength { get; private set; } = 1;

    public int AllSymbolsLength => mainSymbolsLength + subSymbolsLength;

    bool HasCycle => stateRoutine is { IsDone: false };

    public virtual void OnSlotMachineAwake()
    {
        if (autoInitialize == InitializeType.OnSlotMachineAwake)
            Initialize();
    }

    public virtual void OnSlotMachineStart()
    {
        if (autoInitialize == InitializeType.OnSlotMachineStart)
            Initialize();
    }

    /// <summary>Fills the reel from its strip and makes it ready to spin. Happens once.</summary>
    public void Initialize()
    {
        if (isInitialized)
            return;
        SetDefaults();
        SetupSymbols();
        isInitialized = true;
        StartCycle();
    }

    public virtual void StartSpin()
    {
        if (IsBusy)
            return;
        StartFlag = true;
        StopFlag = false;
        NudgeCount = 0;
    }

    /// <summary>Lands the reel on an index of its strip, as soon as it turns.</summary>
    public void StopSpin(int stopIndexOnReelStrip, int nudgeCount = 0, float overTime = 0)
    {
        if (!IsSpinning && !IsStarting)
            return;
        StopIndexOnReelStrip = stopIndexOnReelStrip;
        OverTime = overTime;
        NudgeCount = nudgeCount;
        StopFlag = true;

        // A reel that is only about to start does so first.
        if (IsBusy)
            StartFlag = false;
    }

    /// <summary>Goes on to this state after the current one, once.</summary>
    public void InterrupState(ReelState nextState)
    {
        if (nextState != CurrentState)
            interruptibleState = nextState;
    }

    public void SetNudgeCount(int nudgeCount) => NudgeCount = nudgeCount;

    public void SetPassStripCount(int count) => PassStripCount = count;

    public void ClearPassStripCount() => PassStripCount = 0;

    public void SetTimeSpeedRate(float rate) => timeRate = rate;

    public float GetDeltaTime() => pause ? 0 : Clock.Delta;

    public float GetSmoothDeltaTime() => pause ? 0 : Clock.SmoothDelta * timeRate;

    /// <summary>Moves all symbols by a distance, while the strip follows.</summary>
    public abstract IEnumerator MoveReel(float movePos, float duration, Curve curve);

    protected override void Awake() => SetDefaults();

    protected override void OnEnable()
    {
        if (isInitialized && !HasCycle)
            StartCycle();
    }

    /// <summary>A reel that is switched off is at rest, so that nobody waits for it.</summary>
    protected override void OnDisable()
    {
        stateRoutine?.Stop();
        Rest();
    }

    protected abstract IEnumerator OnIdleState();

    protected abstract IEnumerator OnWindState();

    protected abstract IEnumerator OnSpinState();

    protected abstract IEnumerator OnSlowdownState();

    protected abstract IEnumerator OnBounceState();

    protected abstract IEnumerator OnNudgeState();

    protected abstract IEnumerator OnStopState();

    void SetDefaults()
    {
        if (hasDefaults)
            return;
        hasDefaults = true;
        if (subSymbolsLength < 1 || subSymbolsLength % 2 != 0)
            subSymbolsLength = 2;
        SubSymbolsHalfLength = subSymbolsLength / 2;
    }

    void StartCycle()
    {
        stateRoutine?.Stop();
        Rest();
        stateRoutine = StartRoutine(RunStates());
    }

    void Rest()
    {
        CurrentState = ReelState.Idle;
        StartFlag = StopFlag = false;
        interruptibleState = null;
    }

    IEnumerator RunStates()
    {
        delayStateTransition = false;
        yield return null;
        while (true)
        {
            OnStateStart.Invoke(CurrentState);
            yield return RunState(CurrentState);
            OnStateEnd.Invoke(CurrentState);
            while (delayStateTransition)
                yield return null;
            CurrentState = interruptibleState ?? (CurrentState == ReelState.Stop ? ReelState.Idle : CurrentState + 1);
            interruptibleState = null;

            // The order to stop has come before the start.
            if (IsBusy && StopFlag)
                StartFlag = false;
        }
    }

    IEnumerator RunState(ReelState state) => state switch
    {
        ReelState.Wind => OnWindState(),
        ReelState.Spin => OnSpinState(),
        ReelState.Slowdown => OnSlowdownState(),
        ReelState.Bounce => OnBounceState(),
        ReelState.Nudge => OnNudgeState(),
        ReelState.Stop => OnStopState(),
        _ => OnIdleState(),
    };
}
