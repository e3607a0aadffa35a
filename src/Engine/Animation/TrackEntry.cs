namespace Pelmora.Engine;

/// <summary>An animation on a track.</summary>
public sealed class TrackEntry
{
    internal ClipClock clock;
    internal BoundClip? bound;
    internal TrackEntry? next;

    /// <summary>The time of this entry at which the next one takes over.</summary>
    internal float handOver;

    public required AnimationClip Clip { get; init; }

    public string Name => Clip.Name;

    public bool Loop { get; init; }

    /// <summary>Seconds that it waits after the entry before it.</summary>
    public float Delay { get; internal set; }

    /// <summary>Seconds since it began, loops included.</summary>
    public float Time { get; internal set; }

    public float TimeScale { get; set; } = 1;

    /// <summary>Where in the animation it is, in seconds.</summary>
    public float AnimationTime => clock.PoseTime;

    public float Duration => Clip.length;

    /// <summary>It has reached its end at least once.</summary>
    public bool IsComplete => Time >= Clip.length - ClipClock.Tolerance;

    /// <summary>At the end of each round.</summary>
    public event Action? Completed;

    internal void RaiseCompleted() => Completed?.Invoke();

    internal void Append(TrackEntry entry)
    {
        next = entry;
        float rounds = Loop && Duration > 0 ? MathF.Floor(Time / Duration) + 1 : 1;
        handOver = MathF.Max(Loop ? 0 : Time, Duration * rounds) + entry.Delay;
    }
}
