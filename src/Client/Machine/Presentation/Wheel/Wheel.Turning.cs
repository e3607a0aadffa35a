/*
 * Moves the wheel through one lasting routine, RunStates, which starts the routine of the current
 * state whenever the last one ends. Spin and Stop change currentState, which the idle and spin
 * routines check each frame in order to return. OnEndState goes back to idle by itself, and
 * OnIdleState then reports the stop.
 */
namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;

public partial class Wheel
{
    float Angle
    {
        get => target!.LocalEuler.Z;
        set => target!.LocalEuler = target.LocalEuler with { Z = value };
    }

    IEnumerator RunStates()
    {
        while (true)
            yield return currentState switch
            {
                State.SpinState => OnSpinState(),
                State.EndState => OnEndState(),
                _ => OnIdleState(),
            };
    }

    IEnumerator OnIdleState()
    {
        speedChange?.Stop();
        currentSpeed = 0;
        Action? report = onStop;
        // Cleared before the call, so that a callback which spins and stops the wheel again
        // doesn't lose its new one.
        onStop = null;
        report?.Invoke();
        while (currentState == State.IdleState)
            yield return null;
    }

    IEnumerator OnSpinState()
    {
        while (currentState == State.SpinState)
        {
            Angle += Clock.Delta * currentSpeed * currentDirectionValue;
            yield return null;
        }
    }

    IEnumerator OnEndState()
    {
        float stop = GetAngle(stopIndex);
        while (true)
        {
            float step = Clock.Delta * currentSpeed, left = Angles.Wrap((stop - Angle) * currentDirectionValue);
            // At 800 degrees a second and 0.02 seconds a frame the step is 16, so the slice must
            // be less than 16 degrees ahead.
            if (left > 0 && left < step)
                break;
            Angle += step * currentDirectionValue;
            yield return null;
        }
        Angle = stop;
        yield return null;

        // Whole turns lead back to the same slice: 2 make 720 degrees.
        float turns = Math.Max(decelerateSpinCount, MIN_DECELERATE_SPIN_COUNT) * 360 * currentDirectionValue;
        for (float t = 0; t < decelerateTime;)
        {
            t = Math.Min(t + Clock.Delta, decelerateTime);
            Angle = stop + decelerateAnimation.Evaluate(t / decelerateTime) * turns;
            yield return null;
        }
        Angle = stop;
        currentState = State.IdleState;
    }

    IEnumerator ChangeSpeed(float goal)
    {
        float start = currentSpeed;
        for (float t = 0; t < speedChangeTime;)
        {
            t = Math.Min(t + Clock.Delta, speedChangeTime);
            currentSpeed = start + speedChangeAnimation.Evaluate(t / speedChangeTime) * (goal - start);
            yield return null;
        }
        currentSpeed = goal;
    }
}
