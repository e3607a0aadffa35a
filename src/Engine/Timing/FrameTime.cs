namespace Pelmora.Engine;

/// <summary>The times of one world, advanced once a frame.</summary>
sealed class FrameTime
{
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
        RealDelta = (float)seconds;
        Delta = (float)(seconds * Scale);
        RealNow += seconds;
        Now += seconds * Scale;
        SmoothDelta = SmoothDelta == 0 ? Delta : SmoothDelta + (Delta - SmoothDelta) * 0.2f;
        UtcNow = utcNow;
    }
}
