namespace Pelmora.Engine;

using System.Runtime.InteropServices;
using SkiaSharp;

/// <summary>Turns textures into the usual picture files and back.</summary>
public static class PictureFile
{
    internal const int LargestSide = 8192;

    /// <summary>Null when the data is no picture of a kind we know. Can be called from any thread.</summary>
    /// <param name="mostPixels">Larger pictures aren't unpacked: a small file can hold one that fills the memory.</param>
    public static Texture? Read(ReadOnlySpan<byte> data, long mostPixels = long.MaxValue)
    {
        using SKData file = SKData.CreateCopy(data);
        using SKCodec? codec = SKCodec.Create(file);
        if (codec is null || codec.Info.Width is < 1 or > LargestSide || codec.Info.Height is < 1 or > LargestSide
            || (long)codec.Info.Width * codec.Info.Height > mostPixels)
            return null;
        SKImageInfo info = Layout(codec.Info.Width, codec.Info.Height);
        byte[] pixels = new byte[info.BytesSize];
        GCHandle pinned = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        try
        {
            return codec.GetPixels(info, pinned.AddrOfPinnedObject()) is SKCodecResult.Success or SKCodecResult.IncompleteInput
                ? new Texture(info.Width, info.Height, pixels) : null;
        }
        finally { pinned.Free(); }
    }

    public static byte[] Png(Texture texture) => Encode(texture, SKEncodedImageFormat.Png, 100);

    /// <param name="quality">0 to 100.</param>
    public static byte[] Jpeg(Texture texture, int quality = 75) => Encode(texture, SKEncodedImageFormat.Jpeg, quality);

    static byte[] Encode(Texture texture, SKEncodedImageFormat format, int quality)
    {
        byte[] pixels = texture.Pixels ?? throw new InvalidOperationException($"{texture} has no pixels here");
        GCHandle pinned = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        try
        {
            using SKImage image = SKImage.FromPixels(Layout(texture.Width, texture.Height), pinned.AddrOfPinnedObject());
            using SKData data = image.Encode(format, quality);
            return data.ToArray();
        }
        finally { pinned.Free(); }
    }

    static SKImageInfo Layout(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
}
