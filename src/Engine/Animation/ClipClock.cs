namespace Pelmora.Engine;

/// <summary>Hears of each event that a clip passes. It answers false when the clip plays no longer.</summary>
interface IClipListener
{
    bool Hear(AnimationEvent passed);
}

/// <summary>Where a clip is, and which events it passes: each once a round, however long the frames are.</summary>
struct ClipClock(AnimationClip? clip, bool loop, float start = 0)
{
    public const float Tolerance = 1e-4f;

    readonly bool loops = loop && clip is { length: > Tolerance };
    float local = start;
    int rounds;
    bool underWay = start > 0;

    /// <summary>In lengths of the clip, rounds included. Without a clip everything is over at once.</summary>
    public readonly float NormalizedTime => clip is null || clip.length <= 0 ? 1 : rounds + local / clip.length;

    public readonly bool HasEnded => clip is null || !loops && local >= clip.length;

    /// <summary>How often it has come to its end.</summary>
    public readonly int Ends => rounds + (HasEnded && underWay ? 1 : 0);

    /// <summary>The time of the pose to show.</summary>
    public readonly float PoseTime => clip is { backAndForth: true } && (rounds & 1) == 1 ? clip.length - local : local;

    /// <summary>Lets time pass. False when a listener made an end of it.</summary>
    public bool Advance(float seconds, IClipListener listener)
    {
        if (clip is null)
            return true;
        float length = MathF.Max(clip.length, Tolerance);
        while (true)
        {
            float reach = MathF.Min(local + seconds, length);
            if (reach > length - Tolerance)
                reach = length;
            if (clip.events.Count > 0 && !Pass(local, reach, listener))
                return false;
            underWay = true;
            seconds -= reach - local;
            local = reach;
            if (reach < length || !loops)
                return true;
            local = 0;
            rounds++;
            underWay = false;
            seconds = MathF.Max(0, seconds);
        }
    }

    /// <summary>Raises the events after one time up to another, in their order; those at 0 with the first step of a round.</summary>
    readonly bool Pass(float from, float to, IClipListener listener)
    {
        float last = underWay ? from : -1;
        int after = underWay ? int.MaxValue : -1;
        while (FindNext(last, after, to) is var next && next >= 0)
        {
            AnimationEvent passed = clip!.events[next];
            last = TimeOf(passed);
            after = next;
            if (!listener.Hear(passed))
                return false;
        }
        return true;
    }

    /// <summary>The first event after that moment, or at the same moment and later in the list; -1 when none comes in time.</summary>
    readonly int FindNext(float last, int after, float to)
    {
        int next = -1;
        for (int i = 0; i < clip!.events.Count; i++)
        {
            float time = TimeOf(clip.events[i]);
            if (time <= to && (time > last || time == last && i > after) && (next < 0 || time < TimeOf(clip.events[next])))
                next = i;
        }
        return next;
    }

    readonly float TimeOf(AnimationEvent passed) => Math.Clamp(passed.time, 0, clip!.length);
}
