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

    static SoundFormat() => Register();

    internal static void Register() => AssetFormats.Register(
        Kind, static (bundle, path, head) => Read(head, BundleFile.ShortName(path), bundle.ReadLater(path, HeaderLength)), HeaderLength);

    public static void Add(this BundleWriter writer, string path, SoundClip clip, int step = 1) => writer.Add(path, Kind, Write(clip, step));

    /// <param name="step">No sample comes back further off than half of it, except the very loudest.</param>
    public static byte[] Write(SoundClip clip, int step = 1)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(step, 1);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(step, LargestStep);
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
        Span<byte> header = stackalloc byte[HeaderLength];
        BinaryPrimitives.WriteInt32LittleEndian(header, clip.Channels);
        BinaryPrimitives.WriteInt32LittleEndian(header[4..], clip.Rate);
        BinaryPrimitives.WriteInt32LittleEndian(header[8..], samples.Length);
        BinaryPrimitives.WriteInt32LittleEndian(header[12..], step);
        output.Write(header);
        // Looking for long repeats takes long and finds none in a rounded sound; runs of zeros are all there is.
        ZLibCompressionStrategy search = step == 1 ? ZLibCompressionStrategy.Default : ZLibCompressionStrategy.RunLengthEncoding;
        using (DeflateStream deflate = new(output, new ZLibCompressionOptions { CompressionStrategy = search }))
            deflate.Write(planes);
        return output.ToArray();
    }

    public static SoundClip Read(ReadOnlyMemory<byte> data, string name) => Read(data, name, () => data[HeaderLength..]);

    /// <param name="rest">Reads what follows the header, on any thread.</param>
    static SoundClip Read(ReadOnlyMemory<byte> head, string name, Func<ReadOnlyMemory<byte>> rest)
    {
        ReadOnlySpan<byte> header = head.Span[..HeaderLength];
        int channels = BinaryPrimitives.ReadInt32LittleEndian(header), rate = BinaryPrimitives.ReadInt32LittleEndian(header[4..]);
        int count = BinaryPrimitives.ReadInt32LittleEndian(header[8..]), step = BinaryPrimitives.ReadInt32LittleEndian(header[12..]);
        if (channels is < 1 or > 2 || rate is < 1000 or > 192_000 || count is < 0 or > MostSamples || step is < 1 or > LargestStep)
            throw new InvalidDataException($"\"{name}\" is no sound");
        return new SoundClip(count, channels, rate, Unpack) { Name = name };

        short[] Unpack()
        {
            try { return Inflate(rest(), count, channels, step); }
            catch (Exception e) when (e is InvalidDataException or EndOfStreamException)
            {
                Log.Error($"The sound {name} is damaged: {e.Message}");
                return new short[count];
            }
        }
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
