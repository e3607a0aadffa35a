namespace SlotGame;

using System.Collections;
using Pelmora.Engine;

/// <summary>An authored stop-watch: tells how far it is, and when its time is over.</summary>
public sealed class SimpleTimer : Component
{
    /// <summary>Seconds of the next <see cref="Play()"/>.</summary>
    public float time;
    public bool playOnEnable = true;

    /// <summary>Being switched off doesn't count as the end.</summary>
    public bool ignoreStopEventOnDisable;

    /// <summary>Tells the time left instead of the time passed.</summary>
    public bool reverse = true;

    public BoundEvent onPlay = new();
    public BoundEvent onStop = new();
    public BoundEvent<float> onValueChange = new();

    float currentTime;
    float goalTime;

    public bool IsPlay { get; private set; }

    public bool IsPaused { get; private set; }

    public float GetCurrentTime() => reverse ? CalcReverseTime(currentTime, goalTime) : currentTime;

    public static float CalcReverseTime(float curr, float goal) => goal - curr;

    public void Play() => Play(time);

    /// <summary>Starts a timer that stands still. A paused one goes on with its old time.</summary>
    public void Play(float t)
    {
        if (IsPaused)
        {
            IsPaused = false;
            return;
        }
        if (t <= 0 || IsPlay)
            return;
        time = t;
        onPlay.Invoke();
        IsPlay = true;
        StartRoutine(Run(t));
    }

    public void Replay() => Replay(time);

    /// <summary>Starts from the beginning, whatever the timer is doing.</summary>
    public void Replay(float t)
    {
        Stop(true);
        Play(t);
    }

    public void Pause() => IsPaused = IsPlay;

    public void Stop() => Stop(false);

    public void Stop(bool ignoreEvent)
    {
        bool wasRunning = IsPlay;
        IsPlay = IsPaused = false;
        if (!wasRunning)
            return;
        StopAllRoutines();
        if (!ignoreEvent)
            onStop.Invoke();
    }

    protected override void OnEnable()
    {
        IsPlay = IsPaused = false;
        if (playOnEnable)
            Play();
    }

    protected override void OnDisable()
    {
        if (IsPlay)
            Stop(ignoreStopEventOnDisable);
    }

    IEnumerator Run(float length)
    {
        currentTime = 0;
        goalTime = length;
        while (currentTime < goalTime)
        {
            bool wasPaused = IsPaused;
            yield return null;
            if (wasPaused)
                continue;
            currentTime = Math.Min(currentTime + Clock.Delta, goalTime);
            onValueChange.Invoke(GetCurrentTime());
        }
        Stop();
    }
}
