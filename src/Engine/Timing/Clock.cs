namespace Pelmora.Engine;

/// <summary>Every time that the game may read. It stands still within a frame.</summary>
public static class Clock
{
    static FrameTime Time => World.Current?.Time ?? none;

    static readonly FrameTime none = new();

    /// <summary>Game seconds since the start, scaled by <see cref="Scale"/>.</summary>
    public static float Now => (float)Time.Now;

    /// <summary>Seconds since the start by a steady clock that nobody can set.</summary>
    public static double RealNow => Time.RealNow;

    /// <summary>Game seconds that this frame lasts.</summary>
    public static float Delta => Time.Delta;

    public static float RealDelta => Time.RealDelta;

    /// <summary>The frame's length with its jumps evened out, for motion that must look steady.</summary>
    public static float SmoothDelta => Time.SmoothDelta;

    public static long Frame => Time.Frame;

    /// <summary>The calendar by the device, which its user can set.</summary>
    public static DateTimeOffset UtcNow => World.Current is { } world ? world.Time.UtcNow : DateTimeOffset.UnixEpoch;

    /// <summary>0 halts game time, 1 is normal.</summary>
    public static float Scale
    {
        get => Time.Scale;
        set => Time.Scale = Math.Max(0, value);
    }

    public static int TargetFrameRate
    {
        get => Time.TargetFrameRate;
        set => Time.TargetFrameRate = Math.Clamp(value, 1, 240);
    }
}
