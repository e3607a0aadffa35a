/*
 * Stores a picture as a photo plus a lossless layer, and joins the two again. Pack writes the
 * number of exact areas, four edges for each, the photo's length, the photo, and last the rows
 * that ChooseExact prepares for PixelPacking. Unpack reads them in the same order, so a change to
 * one side needs the same change in the other. It decodes the photo over the whole target first,
 * then corrects it row by row from the lossless layer.
 */
namespace Pelmora.Engine;

using System.Runtime.InteropServices;
using SkiaSharp;

/// <summary>
/// Packs large pictures to a fraction: their colours as a JPEG, their opacity without loss. Areas that are stretched when they are
/// drawn, where every speck would become a streak, keep their colours without loss too.
/// </summary>
static class PhotoPacking
{
    const int Quality = 90;

    /// <param name="exact">In pixels from the first row's start.</param>
    public static unsafe byte[] Pack(ReadOnlySpan<byte> pixels, int width, int height, IReadOnlyList<Rect> exact)
    {
        SKRectI[] areas = new SKRectI[exact.Count];
        using MemoryStream packed = new();
        using BinaryWriter output = new(packed);
        output.Write(exact.Count);
        foreach ((int i, Rect wanted) in exact.Index())
        {
            // Grown outwards to whole pixels, so 2.3 to 5.1 becomes 2 to 6, then cut to the
            // picture so that ChooseExact can slice rows by these edges.
            SKRectI area = SKRectI.Intersect(SKRectI.Ceiling(new SKRect(wanted.XMin, wanted.YMin, wanted.XMax, wanted.YMax), true), new SKRectI(0, 0, width, height));
            foreach (int edge in (ReadOnlySpan<int>)[area.Left, area.Top, area.Right, area.Bottom])
                output.Write(edge);
            areas[i] = area;
        }
        fixed (byte* start = pixels)
        {
            using SKPixmap colors = new(InfoOf(width, height), (nint)start);
            using SKData photo = colors.Encode(new SKJpegEncoderOptions(Quality, SKJpegEncoderDownsample.Downsample444, SKJpegEncoderAlphaOption.Ignore))
                ?? throw new InvalidOperationException("The picture can't be packed");
            // The length goes first because the reader needs it to find where the lossless rows
            // begin.
            output.Write((int)photo.Size);
            output.Write(photo.AsSpan());
        }
        output.Write(PixelPacking.Pack(pixels, width, (y, all, row) => ChooseExact(y, all, row, areas)));
        output.Flush();
        return packed.ToArray();
    }

    /// <exception cref="InvalidDataException">The data is damaged.</exception>
    public static void Unpack(ReadOnlyMemory<byte> packed, int width, int height, Span<byte> pixels)
    {
        const int Edges = 4;
        ReadOnlySpan<int> numbers = MemoryMarshal.Cast<byte, int>(packed.Span);
        // Two numbers are set aside for the count and the photo's length: 10 numbers leave room
        // for at most (10 - 2) / 4 = 2 areas. Dividing, instead of multiplying the count, keeps a
        // huge count from overflowing.
        if (numbers.Length < 2 || numbers[0] < 0 || numbers[0] > (numbers.Length - 2) / Edges)
            throw new InvalidDataException("The picture ends too early");
        ReadOnlySpan<int> edges = numbers.Slice(1, numbers[0] * Edges);
        // With one area there are 4 edges, so the length is numbers[5] and the photo starts at
        // byte 24.
        int start = (edges.Length + 2) * sizeof(int), length = numbers[edges.Length + 1];
        if (length < 0 || length > packed.Length - start)
            throw new InvalidDataException("The picture ends too early");

        Decode(packed.Span.Slice(start, length), width, height, pixels);
        int y = 0;
        foreach (byte[] lossless in PixelPacking.UnpackRows(packed[(start + length)..], width, height))
        {
            Span<byte> row = pixels.Slice(y * lossless.Length, lossless.Length);
            // Opacity comes from the lossless row, since the photo carries none; the colours are
            // then capped by it.
            for (int i = 0; i < row.Length; i += 4)
            {
                // Colours are premultiplied: one above the opacity would glow.
                byte opacity = row[i + 3] = lossless[i + 3];
                row[i] = Math.Min(row[i], opacity);
                row[i + 1] = Math.Min(row[i + 1], opacity);
                row[i + 2] = Math.Min(row[i + 2], opacity);
            }
            // Done after the capping, so that exact colours replace the photo's and stay as they
            // were packed.
            for (int i = 0; i < edges.Length; i += Edges)
            {
                // Edges read from the data are cut to the picture again, which keeps the slices
                // below within the row.
                SKRectI area = SKRectI.Intersect(new SKRectI(edges[i], edges[i + 1], edges[i + 2], edges[i + 3]), new SKRectI(0, 0, width, height));
                if (y >= area.Top && y < area.Bottom)
                    lossless.AsSpan(area.Left * 4, area.Width * 4).CopyTo(row[(area.Left * 4)..]);
            }
            y++;
        }
    }

    /// <summary>The opacity of a row, and its colours where they have to come back as they are.</summary>
    static void ChooseExact(int y, ReadOnlySpan<byte> pixels, Span<byte> row, SKRectI[] areas)
    {
        // Colours outside the exact areas stay zero, because Unpack takes those from the photo.
        row.Clear();
        for (int i = 3; i < row.Length; i += 4)
            row[i] = pixels[i];
        foreach (SKRectI area in areas)
            if (y >= area.Top && y < area.Bottom)
                pixels[(area.Left * 4)..(area.Right * 4)].CopyTo(row[(area.Left * 4)..]);
    }

    static unsafe void Decode(ReadOnlySpan<byte> photo, int width, int height, Span<byte> pixels)
    {
        using SKData data = SKData.CreateCopy(photo);
        using SKCodec? codec = SKCodec.Create(data);
        // The size must match before decoding, as the codec writes width * height * 4 bytes
        // straight into the pinned target. A photo that ends early is accepted with what could be
        // decoded.
        fixed (byte* start = pixels)
            if (codec is null || codec.Info.Size != new SKSizeI(width, height) || codec.GetPixels(InfoOf(width, height), (nint)start) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                throw new InvalidDataException("The picture's colours can't be read");
    }

    /// <summary>Called opaque, so that the colours are taken as they stand.</summary>
    static SKImageInfo InfoOf(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
}
