namespace Pelmora.Engine;

/// <summary>The times of one world, advanced once a frame.</summary>
sealed class FrameTime
{
    /// <summary>Longer frames count as this long in the game, so that nothing leaps after a pause.</summary>
    const double LongestFrame = 0.25;

    public long Frame;
    public double Now;
    public double RealNow;
    public float Delta;
    public float RealDelta;
    public float SmoothDelta;
    public float Scale = 1;
    public int TargetFrameRate = 60;
    public DateTimeOffset UtcNow;

    public void Advance(double seconds, DateTimeOffset utcNow)
    {
        Frame++;
        RealNow += seconds;
        seconds = Math.Min(seconds, LongestFrame);
        RealDelta = (float)seconds;
        Delta = (float)(seconds * Scale);
        Now += seconds * Scale;
        SmoothDelta = SmoothDelta == 0 ? Delta : SmoothDelta + (Delta - SmoothDelta) * 0.2f;
        UtcNow = utcNow;
    }
}
