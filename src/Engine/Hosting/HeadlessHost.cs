namespace Pelmora.Engine;

/// <summary>
/// Runs a world without window, picture or sound, as fast as it can, by a clock that only moves when told. The clock
/// stands still while something is on its way from another thread.
/// </summary>
public sealed class HeadlessHost(int seed = 1, DateTimeOffset? start = null) : EngineHost(seed)
{
    public const double FrameLength = 1 / 60.0;

    /// <summary>How long in real time a frame waits for other threads before it goes on without them.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(30);

    public DateTimeOffset UtcNow { get; set; } = start ?? new DateTimeOffset(2026, 6, 15, 12, 0, 0, TimeSpan.Zero);

    public void Step(int frames = 1, double seconds = FrameLength)
    {
        for (; frames > 0; frames--)
        {
            if (!MainThread.WaitForAll(Patience))
                Log.Warning("An answer from another thread takes too long; the clock goes on without it");
            UtcNow += TimeSpan.FromSeconds(seconds);
            Frame(seconds, UtcNow);
        }
    }

    /// <summary>Lets what is on its way arrive first, so that no other thread works for a world, or in a folder, that is gone.</summary>
    public override void Dispose()
    {
        if (World.Current == World)
            MainThread.WaitForAll(TimeSpan.FromSeconds(2));
        base.Dispose();
    }

    /// <summary>Runs frames for so many seconds of game time.</summary>
    public void Run(double seconds) => Step((int)Math.Round(seconds / FrameLength));

    /// <summary>Runs frames until the condition holds; false when it doesn't within the limit in game seconds.</summary>
    public bool RunUntil(Func<bool> condition, double limit = 10)
    {
        for (double passed = 0; passed <= limit; passed += FrameLength)
        {
            if (condition())
                return true;
            Step();
        }
        return condition();
    }
}
