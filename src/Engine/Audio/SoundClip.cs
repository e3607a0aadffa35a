namespace Pelmora.Engine;

/// <summary>A recorded sound: 16-bit samples, channels interleaved. One from a bundle is unpacked when it is first heard.</summary>
public sealed class SoundClip : Asset
{
    /// <summary>Music and long jingles, in samples. Shorter sounds come again all the time, so they stay unpacked.</summary>
    const int Long = 200_000;

    readonly int count;
    readonly Func<short[]>? unpack;
    readonly WeakReference<Task<short[]>?> lately = new(null);
    Task<short[]>? kept;

    public SoundClip(short[] samples, int channels, int rate) : this(samples.Length, channels, rate, null) => kept = Task.FromResult(samples);

    /// <param name="count">How many samples the function will give, on any thread.</param>
    internal SoundClip(int count, int channels, int rate, Func<short[]>? unpack)
    {
        this.count = count;
        this.unpack = unpack;
        Channels = channels;
        Rate = rate;
    }

    /// <summary>
    /// A long tune over a short ground that goes round and round beneath it. Kept apart, they take a fraction of the room.
    /// </summary>
    /// <param name="ground">In stereo.</param>
    /// <param name="tune">In mono, at half the ground's rate, and as long as some rounds of it.</param>
    public SoundClip(SoundClip ground, SoundClip tune) : this(tune.count * 4, 2, ground.Rate, () => Lay(ground.Samples, tune.Samples)) => Layers = (ground, tune);

    internal (SoundClip Ground, SoundClip Tune)? Layers { get; }

    public short[] Samples => Unpack().GetAwaiter().GetResult();

    public int Channels { get; }

    public int Rate { get; }

    /// <summary>In seconds at normal pitch.</summary>
    public float Length => count / (float)(Channels * Rate);

    internal bool IsEmpty => count < Channels;

    internal static short[] Lay(short[] ground, short[] tune)
    {
        short[] all = new short[tune.Length * 4];
        int before = tune[^1], under = 0;
        for (int i = 0; i < tune.Length; i++)
        {
            int now = tune[i], next = tune[(i + 1) % tune.Length], later = tune[(i + 2) % tune.Length];
            Add(i * 4, now);
            // Half-way, on a curve through the neighbours.
            Add(i * 4 + 2, (9 * (now + next) - before - later) / 16);
            before = now;
        }
        return all;

        void Add(int place, int sample)
        {
            all[place] = (short)Math.Clamp(ground[under] + sample, short.MinValue, short.MaxValue);
            all[place + 1] = (short)Math.Clamp(ground[under + 1] + sample, short.MinValue, short.MaxValue);
            under = under + 2 < ground.Length ? under + 2 : 0;
        }
    }

    /// <summary>The samples, from another thread unless they are there. Whoever plays a long sound holds on to the answer.</summary>
    internal Task<short[]> Unpack()
    {
        if ((kept ?? (lately.TryGetTarget(out Task<short[]>? known) ? known : null)) is { } there)
            return there;
        Task<short[]> next = Task.Run(unpack!);
        if (count < Long)
            kept = next;
        else
            lately.SetTarget(next);
        return next;
    }
}
