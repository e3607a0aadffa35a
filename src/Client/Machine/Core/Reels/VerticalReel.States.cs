/*
 * Runs one spin as coroutines, each ending when its state has nothing left to do. Idle fixes
 * currentSpinDirection, from which the wind, spin, slowdown and bounce take their sign; the nudge
 * goes by the sign of NudgeCount. The spin leaves its waiting time in
 * swapSymbolIntervalForSpinStop for the slowdown to subtract, and the slowdown overshoots by
 * slowdownRelativeY, which the bounce takes back.
 */
namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

/// <summary>What the reel does in each of its states, and the looks that go with them.</summary>
public partial class VerticalReel
{
    protected override IEnumerator OnIdleState()
    {
        PlaceSymbols();
        while (!StartFlag)
            yield return null;
        // Read once the start has come, so a change of reverse during a spin waits for the next
        // one.
        currentSpinDirection = reverse ? 1 : -1;
    }

    protected override IEnumerator OnWindState()
    {
        // Runs against the spin: 0.5 with direction -1 moves the symbols up by 0.5.
        if (windDuration != 0)
            yield return MoveReel(windRelativeY * -currentSpinDirection, windDuration, windAnimationCurve);
    }

    protected override IEnumerator OnSpinState()
    {
        SetSpinStateStartSymbolVisual();
        float accelerated = 0;
        swapSymbolIntervalForSpinStop = 0;
        while (true)
        {
            float speed = CalculateSpinSpeed(currentSpinDirection, GetSpinSpeed());
            if (GetUseAcceleration())
            {
                accelerated += GetDeltaTime();
                // A time below ShortestDuration counts as that, since it is a divisor.
                float duration = Math.Max(GetAccelerationTime(), ShortestDuration);
                speed *= GetSpinAccelerationCurve().Evaluate(accelerated / duration);
            }
            MoveSymbols(speed, GetSmoothDeltaTime());
            bool swapped = SwapSymbolsInInvalidArea(currentSpinDirection, SymbolVisualType.Spin, defaultVisualIndex);
            if (StopFlag && !keepSpinning)
            {
                // Leaves only in a frame in which a symbol came in, so the slowdown takes over at
                // a symbol boundary.
                if (swapped)
                    yield break;
                swapSymbolIntervalForSpinStop += GetDeltaTime();
            }
            yield return null;
        }
    }

    /// <summary>
    /// From here on the strip is so far before the stop that it arrives there with the last of the symbols that come in,
    /// whatever the reel has shown so far.
    /// </summary>
    protected override IEnumerator OnSlowdownState()
    {
        SetSlowDownStateStartSymbolVisual();
        int direction = currentSpinDirection, passing = AllSymbolsLength + Math.Max(PassStripCount, -SubSymbolsHalfLength);
        // With 5 symbols, PassStripCount 0, stop 20, no nudge and direction -1, passing is 5: the
        // strip jumps to 15 and the last symbol heads for index -1.
        reelStrip.Jump(StopIndexOnReelStrip + NudgeCount + direction * passing);
        float from = CalculatePositionY(GetLastSymbol(direction).Transform.LocalPosition);
        float to = GetSymbolLocalPositionY(direction == -1 ? AllSymbolsLength - 1 - passing : passing);
        // With OverTime 0, a wait of 0.1 in the spin shortens a slowdown of 0.5 to 0.4.
        float duration = slowdownDuration - OverTime - swapSymbolIntervalForSpinStop;
        yield return MoveReel(to - from + slowdownRelativeY * -direction, duration, slowdownAnimationCurve, swapVisualOnSlowdown);
        ClearPassStripCount();
        SetSlowDownStateEndSymbolVisual();
    }

    protected override IEnumerator OnBounceState()
    {
        // -0.3 with direction -1 gives 0.3 upwards, the exact opposite of the overshoot.
        yield return MoveReel(slowdownRelativeY * currentSpinDirection, bounceDuration, bounceAnimationCurve, swapVisualOnBounce);
        SetBounceStateEndSymbolVisual();
    }

    protected override IEnumerator OnNudgeState()
    {
        int symbolCount = NudgeCount;
        // A count of -2 gives two steps of one symbol down, or one step of two when moving at
        // once; 0 gives no step, so the division below isn't reached.
        int steps = nudgeMovingAtOnce ? Math.Min(1, Math.Abs(symbolCount)) : Math.Abs(symbolCount);
        for (int i = 0; i < steps; i++)
        {
            if (nudgeInterval > 0)
                yield return Wait.Seconds(nudgeInterval);
            yield return MoveReel(symbolSize.Y * symbolCount / steps, nudgeDuration, nudgeCurve);
        }
    }

    protected override IEnumerator OnStopState()
    {
        yield return null;
    }

    protected virtual void SetStartSpintSymbolVisual() =>
        SetVisualAllSymbols(windDuration == 0 ? SymbolVisualType.Spin : SymbolVisualType.Idle, defaultVisualIndex);

    protected virtual void SetSpinStateStartSymbolVisual() => SetVisualAllSymbols(SymbolVisualType.Spin, defaultVisualIndex);

    protected virtual void SetSlowDownStateStartSymbolVisual() => SetVisualAllSymbols(SymbolVisualType.Idle, defaultVisualIndex);

    protected virtual void SetSlowDownStateEndSymbolVisual() => SetVisualAllMainSymbols(SymbolVisualType.Appear, defaultVisualIndex);

    protected virtual void SetBounceStateEndSymbolVisual() => SetVisualAllSymbols(SymbolVisualType.Stop, defaultVisualIndex);
}
