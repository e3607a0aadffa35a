namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

/// <summary>
/// A reel whose symbols run along a line. What leaves it at one end comes in at the other as the strip's next symbol, and
/// it lands exactly on the part of the strip that it is told to show.
/// </summary>
public partial class VerticalReel : BaseReel
{
    /// <summary>Spins upwards.</summary>
    public bool reverse;

    /// <summary>How far the reel draws back before it spins.</summary>
    public float windRelativeY;

    /// <summary>0 for a start without drawing back.</summary>
    public float windDuration;
    public Curve windAnimationCurve = Curve.Linear();

    /// <summary>Units a second.</summary>
    public float spinSpeed = 15;
    public bool useAcceleration = true;
    public float accelerationTime = 0.36f;
    public Curve accelerationAnimationCurve = Curve.Linear();

    /// <summary>How far the landing goes beyond its end; below 0 in the direction of the spin.</summary>
    public float slowdownRelativeY = -0.3f;
    public float slowdownDuration = 0.5f;
    public Curve slowdownAnimationCurve = Curve.Linear();

    /// <summary>The look of symbols that come in meanwhile.</summary>
    public SymbolVisualType swapVisualOnSlowdown;

    public float bounceDuration = 0.3f;
    public Curve bounceAnimationCurve = Curve.Linear();

    /// <summary>The look of symbols that come in meanwhile.</summary>
    public SymbolVisualType swapVisualOnBounce;

    /// <summary>The pause before each step.</summary>
    public float nudgeInterval = 0.1f;
    public bool nudgeMovingAtOnce;
    public float nudgeDuration = 0.3f;
    public Curve nudgeCurve = Curve.Linear();

    public Vector2 symbolPosOffset;
    public int defaultVisualIndex;

    /// <summary>Higher symbols are nearer instead of farther away.</summary>
    public bool reverseOrderZ;

    /// <summary>The other motion that the reel has been given.</summary>
    public OverrideSpinData? overrideSpinData { get; private set; }

    /// <summary>How far the symbols were moved last.</summary>
    public float DeltaSpeed { get; private set; }

    /// <summary>A symbol below this has left a reel that spins down.</summary>
    public float validBottomPositionY { get; protected set; }

    /// <summary>A symbol above this has left a reel that spins up.</summary>
    public float validTopPositionY { get; protected set; }

    /// <summary>Where the lowest symbol rests.</summary>
    public float baseBottomPositionY { get; protected set; }

    /// <summary>Where the highest symbol rests.</summary>
    public float baseTopPositionY { get; protected set; }

    /// <summary>-1 down, 1 up.</summary>
    public int currentSpinDirection { get; protected set; } = -1;

    /// <summary>Seconds for which the reel has spun on to the next symbol after it was told to stop.</summary>
    public float swapSymbolIntervalForSpinStop { get; protected set; }

    public override void OnSlotMachineStart()
    {
        base.OnSlotMachineStart();
        SetupArea();
        PlaceSymbols();
    }

    public override void StartSpin()
    {
        base.StartSpin();
        if (IsStarting)
            SetStartSpintSymbolVisual();
    }

    /// <summary>Ends a spin at the next symbol, wherever that is.</summary>
    public void ForceSpinToIdle()
    {
        if (CurrentState != ReelState.Spin)
            return;
        InterrupState(ReelState.Idle);
        StopSpin(StopIndexOnReelStrip, NudgeCount);
    }

    public void SetOverrideSpinData(OverrideSpinData data) => overrideSpinData = data;

    public void ClearOverrideSpinData() => overrideSpinData = null;

    public float GetSpinSpeed() => FindOverride(OverrideSpinData.OverrideType.Speed)?.spinSpeed ?? spinSpeed;

    public bool GetUseAcceleration() => useAcceleration || FindOverride(OverrideSpinData.OverrideType.Accel) is { accelerationTime: not 0 };

    public float GetAccelerationTime() =>
        FindOverride(OverrideSpinData.OverrideType.Accel) is { accelerationTime: not 0 } data ? data.accelerationTime : accelerationTime;

    public Curve GetSpinAccelerationCurve() =>
        FindOverride(OverrideSpinData.OverrideType.Curve)?.accelerationAnimationCurve ?? accelerationAnimationCurve;

    protected override void Awake()
    {
        base.Awake();
        SetupArea();
    }

    OverrideSpinData? FindOverride(OverrideSpinData.OverrideType type) =>
        overrideSpinData is not null && overrideSpinData.Contains(type) ? overrideSpinData : null;

    void SetupArea()
    {
        float half = symbolSize.Y * AllSymbolsLength / 2;
        validTopPositionY = half;
        validBottomPositionY = -half;
        baseTopPositionY = half - symbolSize.Y / 2;
        baseBottomPositionY = symbolSize.Y / 2 - half;
    }
}
