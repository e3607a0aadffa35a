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

    public short[] Samples => Unpack().GetAwaiter().GetResult();

    public int Channels { get; }

    public int Rate { get; }

    /// <summary>In seconds at normal pitch.</summary>
    public float Length => count / (float)(Channels * Rate);

    internal bool IsEmpty => count < Channels;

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
