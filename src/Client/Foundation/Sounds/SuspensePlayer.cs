namespace SlotGame.Sound;

using Pelmora.Engine;

/// <summary>A sound that climbs, and is at its top when the suspense ends. When the next follows at once, it climbs higher.</summary>
public sealed class SuspensePlayer : SoundPlayer
{
    const float Step = 2, HighestStep = 3, LongestPause = 1;

    /// <summary>Seconds into the clip.</summary>
    public float top;

    /// <summary>Seconds of suspense where nobody tells.</summary>
    public float usualDuration = 2.2f;

    float lastStart = float.NegativeInfinity, lastEnd = float.NegativeInfinity;
    int step;

    public override void Play() => PlayWithDuration(usualDuration);

    /// <summary>The clip fades away after that time, unless it is stopped.</summary>
    public override void PlayWithDuration(float duration)
    {
        if (duration <= 0)
        {
            Stop();
            return;
        }
        if (Clock.Now == lastStart)
            return;
        step = Clock.Now > lastEnd + LongestPause ? 0 : (int)Math.Min(step + 1, HighestStep);
        lastStart = Clock.Now;
        lastEnd = Clock.Now + duration;
        float height = pitch * MathF.Pow(2, step * Step / 12);
        Play(AudioClip, delay, 0, height, Math.Max(0, top - duration * height));
    }
}
