namespace Pelmora.Engine;

using System.Buffers.Binary;
using System.IO.Compression;

/// <summary>
/// How bundles hold sounds: each sample as its distance from the line through the two before it, low and high bytes apart,
/// deflated. Nothing is lost, and tones shrink well.
/// </summary>
public static class SoundFormat
{
    public const string Kind = "sound";
    const int HeaderLength = 12;
    const int MostSamples = 200_000_000;

    static SoundFormat() => Register();

    internal static void Register() => AssetFormats.Register(Kind, static (_, path, data) => Read(data, BundleFile.ShortName(path)));

    public static void Add(this BundleWriter writer, string path, SoundClip clip) => writer.Add(path, Kind, Write(clip));

    public static byte[] Write(SoundClip clip)
    {
        short[] samples = clip.Samples;
        byte[] planes = new byte[samples.Length * 2];
        for (int i = 0; i < samples.Length; i++)
        {
            short difference = (short)(samples[i] - Expected(samples, i, clip.Channels));
            ushort folded = (ushort)(difference << 1 ^ difference >> 15);
            planes[i] = (byte)folded;
            planes[samples.Length + i] = (byte)(folded >> 8);
        }
        using MemoryStream output = new();
        Span<byte> header = stackalloc byte[HeaderLength];
        BinaryPrimitives.WriteInt32LittleEndian(header, clip.Channels);
        BinaryPrimitives.WriteInt32LittleEndian(header[4..], clip.Rate);
        BinaryPrimitives.WriteInt32LittleEndian(header[8..], samples.Length);
        output.Write(header);
        using (DeflateStream deflate = new(output, CompressionLevel.Optimal))
            deflate.Write(planes);
        return output.ToArray();
    }

    public static SoundClip Read(ReadOnlyMemory<byte> data, string name)
    {
        ReadOnlySpan<byte> header = data.Span[..HeaderLength];
        int channels = BinaryPrimitives.ReadInt32LittleEndian(header), rate = BinaryPrimitives.ReadInt32LittleEndian(header[4..]);
        int count = BinaryPrimitives.ReadInt32LittleEndian(header[8..]);
        if (channels is < 1 or > 2 || rate is < 1000 or > 192_000 || count is < 0 or > MostSamples)
            throw new InvalidDataException($"\"{name}\" is no sound");
        byte[] planes = new byte[count * 2];
        using (DeflateStream inflate = new(new MemoryStream(data[HeaderLength..].ToArray()), CompressionMode.Decompress))
            inflate.ReadExactly(planes);
        short[] samples = new short[count];
        for (int i = 0; i < count; i++)
        {
            int folded = planes[i] | planes[count + i] << 8;
            samples[i] = (short)(Expected(samples, i, channels) + (folded >> 1 ^ -(folded & 1)));
        }
        return new SoundClip(samples, channels, rate) { Name = name };
    }

    static int Expected(short[] samples, int i, int channels) =>
        i >= 2 * channels ? 2 * samples[i - channels] - samples[i - 2 * channels] : i >= channels ? samples[i - channels] : 0;
}
