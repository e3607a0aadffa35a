namespace Nibo;

using global::System.Collections;
using Pelmora.Engine;

/// <summary>Counts the seconds in which nobody touches the screen.</summary>
public sealed class NoActionTimer : Component
{
    /// <summary>Every frame: timeouts left, and seconds left to the next.</summary>
    public BoundEvent<(int Count, float Seconds)> onValueChange = new();

    /// <summary>Nobody touched the screen for the whole time.</summary>
    public BoundEvent onTimeout = new();

    /// <summary>That was the last timeout.</summary>
    public BoundEvent onConsumed = new();

    int count;
    float seconds;
    Routine? routine;

    public int RemainingCount { get; set; }

    public float RemainingSeconds { get; set; }

    /// <summary>Waits for so many timeouts of so many seconds. A countdown in progress goes on with the new length.</summary>
    public void Play(int count, float seconds)
    {
        this.count = count;
        this.seconds = seconds;
        if (routine is { IsDone: false })
            return;
        Routine started = StartRoutine(Run());
        if (!started.IsDone)
            routine = started;
    }

    /// <summary>Going on, the current timeout begins anew.</summary>
    public void Pause(bool value)
    {
        if (!value)
        {
            Play(RemainingCount, seconds);
            return;
        }
        StopRoutine(routine);
        routine = null;
    }

    public void ResetTime() => RemainingSeconds = seconds;

    public bool HasAnyTouch() => Input.Touches.Count > 0;

    IEnumerator Run()
    {
        RemainingCount = count;
        RemainingSeconds = seconds;
        while (RemainingCount > 0)
        {
            if (RemainingSeconds <= 0)
            {
                onTimeout.Invoke();
                RemainingCount--;
                RemainingSeconds = seconds;
                continue;
            }
            RemainingSeconds = HasAnyTouch() ? seconds : RemainingSeconds - Clock.Delta;
            onValueChange.Invoke((RemainingCount, RemainingSeconds));
            yield return null;
        }
        routine = null;
        onConsumed.Invoke();
    }
}
