namespace SlotGame.Machine.S1037;

using System.Collections;
using Pelmora.Engine;

/// <summary>Blends to another speed while it spins, draws new symbols in red during a red respin, and rests a little off its place between two digits.</summary>
public sealed class VerticalReel1037 : VerticalReel
{
    const string SYMBOL_ID_DIA = "10", SYMBOL_ID_BLANK = "11";
    const float ShiftTime = 0.4f;

    public float speedChangingDuration = 0.4f;
    public Curve speedChangingCurve = Curve.Linear();
    public float symbolsShiftingOffset = 0.4f;

    float nextBaseBottomPositionY;
    float initialSpinSpeed;
    Routine? shift;

    public RespinState RespinState
    {
        get;
        set
        {
            field = value;
            defaultVisualIndex = value == RespinState.Red ? 1 : 0;
        }
    }

    public override void OnSlotMachineStart()
    {
        base.OnSlotMachineStart();
        initialSpinSpeed = GetSpinSpeed();
    }

    public override Symbol AddSymbol(int reelStripIndex, string id, string? value, bool addToFirst)
    {
        Symbol symbol = base.AddSymbol(reelStripIndex, id, value, addToFirst);
        symbol.SetVisual(SymbolVisualType.Idle, defaultVisualIndex);
        return symbol;
    }

    /// <summary>Symbols that were changed at rest have another place than those before.</summary>
    public void Settle() => UpdateBaseBottomPositionY(GetMainSymbol(1).id, GetMainSymbol(0).id, 0);

    protected override IEnumerator OnSpinState()
    {
        SetSpinStateStartSymbolVisual();
        swapSymbolIntervalForSpinStop = 0;
        if (!GetUseAcceleration())
            UpdateBaseBottomPositionY("", "", ShiftTime);
        float accelerated = 0, blended = 0, direction = CalculateSpinSpeed(currentSpinDirection, 1);
        while (true)
        {
            float target = GetSpinSpeed();
            if (target != initialSpinSpeed)
                blended += GetDeltaTime();
            float speed = blended >= speedChangingDuration ? target : float.Lerp(initialSpinSpeed, target, speedChangingCurve.Evaluate(blended / speedChangingDuration));
            if (GetUseAcceleration())
            {
                accelerated += GetDeltaTime();
                speed *= GetSpinAccelerationCurve().Evaluate(accelerated / GetAccelerationTime());
            }
            MoveSymbols(direction * speed, GetSmoothDeltaTime());
            if (SwapSymbolsInInvalidArea(currentSpinDirection, SymbolVisualType.Spin, defaultVisualIndex) && StopFlag)
                yield break;
            if (StopFlag)
                swapSymbolIntervalForSpinStop += GetDeltaTime();
            yield return null;
        }
    }

    protected override IEnumerator OnSlowdownState()
    {
        int bottom = StopIndexOnReelStrip + NudgeCount - SubSymbolsHalfLength;
        UpdateBaseBottomPositionY(reelStrip.GetID(bottom), reelStrip.GetID(bottom + 1), ShiftTime);
        yield return base.OnSlowdownState();
    }

    void UpdateBaseBottomPositionY(string bottomID, string nextID, float duration)
    {
        float offset = bottomID != SYMBOL_ID_BLANK ? 0 : nextID == SYMBOL_ID_DIA ? symbolsShiftingOffset : -symbolsShiftingOffset;
        nextBaseBottomPositionY = validBottomPositionY + symbolSize.Y / 2 + offset;
        shift?.Stop();
        if (nextBaseBottomPositionY != baseBottomPositionY)
            shift = StartRoutine(ChangeBaseBottomPositionY(duration));
    }

    IEnumerator ChangeBaseBottomPositionY(float duration)
    {
        float from = baseBottomPositionY;
        for (float share = 0; share < 1;)
        {
            yield return null;
            share = duration > 0 ? Math.Min(1, share + Clock.Delta / duration) : 1;
            float reached = float.Lerp(from, nextBaseBottomPositionY, share);
            MoveSymbols(reached - baseBottomPositionY);
            baseBottomPositionY = reached;
        }
    }
}
