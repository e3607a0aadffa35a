namespace Pelmora.Engine;

using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.InteropServices;

/// <summary>
/// How bundles hold sounds: each sample as its distance from what those before it let expect, counted in steps, low and high bytes
/// apart, deflated. With a step of 1 nothing is lost; each doubling saves a bit a sample, and raises an even hiss by 6 dB.
/// </summary>
public static class SoundFormat
{
    public const string Kind = "sound";
    const int HeaderLength = 16;
    const int MostSamples = 200_000_000;
    const int LargestStep = 1024;

    /// <summary>In place of the channels: two sounds follow, the ground and the tune over it.</summary>
    const int Layered = 0;

    static SoundFormat() => Register();

    internal static void Register() => AssetFormats.Register(
        Kind, static (bundle, path, head) => Read(head, BundleFile.ShortName(path), bundle.ReadLater(path, HeaderLength)), HeaderLength);

    public static void Add(this BundleWriter writer, string path, SoundClip clip, int step = 1) => writer.Add(path, Kind, Write(clip, step));

    /// <param name="step">No sample comes back further off than half of it, except the very loudest.</param>
    public static byte[] Write(SoundClip clip, int step = 1)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(step, 1);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(step, LargestStep);
        if (clip.Layers is var (ground, tune))
        {
            byte[] below = Write(ground, step), above = Write(tune, step);
            return [.. Header(Layered, clip.Rate, tune.Samples.Length * 4, below.Length), .. below, .. above];
        }
        short[] samples = clip.Samples;
        // What the reader will have, so that errors don't add up.
        short[] heard = new short[samples.Length];
        byte[] planes = new byte[samples.Length * 2];
        for (int i = 0; i < samples.Length; i++)
        {
            int expected = Expected(heard, i, clip.Channels, step);
            int wanted = Math.Clamp(samples[i], short.MinValue + step / 2, short.MaxValue - step / 2);
            short steps = (short)(int)MathF.Round((wanted - expected) / (float)step);
            heard[i] = (short)(expected + steps * step);
            ushort folded = (ushort)(steps << 1 ^ steps >> 15);
            planes[i] = (byte)folded;
            planes[samples.Length + i] = (byte)(folded >> 8);
        }
        using MemoryStream output = new();
        output.Write(Header(clip.Channels, clip.Rate, samples.Length, step));
        // Looking for long repeats takes long and finds none in a rounded sound; runs of zeros are all there is.
        ZLibCompressionStrategy search = step == 1 ? ZLibCompressionStrategy.Default : ZLibCompressionStrategy.RunLengthEncoding;
        using (DeflateStream deflate = new(output, new ZLibCompressionOptions { CompressionStrategy = search }))
            deflate.Write(planes);
        return output.ToArray();
    }

    /// <param name="last">The step, or the length of the first layer.</param>
    static byte[] Header(int channels, int rate, int count, int last)
    {
        byte[] header = new byte[HeaderLength];
        foreach ((int i, int number) in (ReadOnlySpan<(int, int)>)[(0, channels), (4, rate), (8, count), (12, last)])
            BinaryPrimitives.WriteInt32LittleEndian(header.AsSpan(i), number);
        return header;
    }

    public static SoundClip Read(ReadOnlyMemory<byte> data, string name) => Read(data, name, () => data[HeaderLength..]);

    /// <param name="rest">Reads what follows the header, on any thread.</param>
    static SoundClip Read(ReadOnlyMemory<byte> head, string name, Func<ReadOnlyMemory<byte>> rest)
    {
        ReadOnlySpan<byte> header = head.Span[..HeaderLength];
        int channels = BinaryPrimitives.ReadInt32LittleEndian(header), rate = BinaryPrimitives.ReadInt32LittleEndian(header[4..]);
        int count = BinaryPrimitives.ReadInt32LittleEndian(header[8..]), step = BinaryPrimitives.ReadInt32LittleEndian(header[12..]);
        bool isLayered = channels == Layered;
        if (channels is < 0 or > 2 || rate is < 1000 or > 192_000 || count is < 0 or > MostSamples || step < 1 || step > LargestStep && !isLayered)
            throw new InvalidDataException($"\"{name}\" is no sound");
        return new SoundClip(count, isLayered ? 2 : channels, rate, Unpack) { Name = name };

        short[] Unpack()
        {
            try { return isLayered ? Lay(rest(), step, name, count) : Inflate(rest(), count, channels, step); }
            catch (Exception e) when (e is InvalidDataException or EndOfStreamException)
            {
                Log.Error($"The sound {name} is damaged: {e.Message}");
                return new short[count];
            }
        }
    }

    static short[] Lay(ReadOnlyMemory<byte> data, int length, string name, int count)
    {
        if (length > data.Length)
            throw new EndOfStreamException("its tune is missing");
        short[] ground = Read(data[..length], name).Samples, tune = Read(data[length..], name).Samples;
        if (ground.Length == 0 || tune.Length * 4 != count)
            throw new InvalidDataException("its layers don't fit");
        return SoundClip.Lay(ground, tune);
    }

    static short[] Inflate(ReadOnlyMemory<byte> data, int count, int channels, int step)
    {
        byte[] planes = new byte[count * 2];
        ArraySegment<byte> packed = MemoryMarshal.TryGetArray(data, out ArraySegment<byte> own) ? own : data.ToArray();
        using (DeflateStream inflate = new(new MemoryStream(packed.Array!, packed.Offset, packed.Count), CompressionMode.Decompress))
            inflate.ReadExactly(planes);
        short[] samples = new short[count];
        for (int i = 0; i < count; i++)
        {
            int folded = planes[i] | planes[count + i] << 8;
            samples[i] = (short)(Expected(samples, i, channels, step) + (folded >> 1 ^ -(folded & 1)) * step);
        }
        return samples;
    }

    /// <summary>The right channel mostly takes the turn that the left one has just taken.</summary>
    static int Expected(short[] samples, int i, int channels, int step)
    {
        if (i < 2 * channels)
            return 0;
        // Exact samples have no errors for the line to magnify.
        if (step == 1)
            return 2 * samples[i - channels] - samples[i - 2 * channels];
        int own = Continued(samples, i, channels);
        bool isRight = channels == 2 && i % 2 == 1;
        return isRight ? own + (samples[i - 1] - Continued(samples, i - 1, channels)) * 5 / 8 : own;
    }

    /// <summary>A little less than the line through the two samples before, which would magnify their errors.</summary>
    static int Continued(short[] samples, int i, int channels) => (13 * samples[i - channels] - 6 * samples[i - 2 * channels]) / 8;
}
