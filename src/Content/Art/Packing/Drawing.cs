namespace Pelmora.Content;

using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

/// <summary>A drawn picture without its transparent margins.</summary>
sealed class Drawing
{
    readonly byte[] pixels;
    readonly int stride;
    readonly int left, top;

    Drawing(Picture picture, byte[] pixels, int fullWidth, int fullHeight)
    {
        Picture = picture;
        this.pixels = pixels;
        stride = fullWidth * 4;
        SKRectI seen = picture.IsOpaque || picture.Repeats || picture.Mipmaps ? new SKRectI(0, 0, fullWidth, fullHeight) : FindSeen(fullWidth, fullHeight);
        (left, top, Width, Height) = (seen.Left, seen.Top, seen.Width, seen.Height);
        Margin = new Vector4(left, fullHeight - seen.Bottom, fullWidth - seen.Right, top);
    }

    public Picture Picture { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>What was cut off: left, bottom, right, top.</summary>
    public Vector4 Margin { get; }

    public static Drawing Of(Picture picture)
    {
        SKImageInfo info = new(picture.PixelWidth, picture.PixelHeight, SKColorType.Rgba8888, SKAlphaType.Premul);
        byte[] pixels = new byte[info.BytesSize];
        GCHandle pinned = GCHandle.Alloc(pixels, GCHandleType.Pinned);
        try
        {
            using SKSurface surface = SKSurface.Create(info, pinned.AddrOfPinnedObject(), info.RowBytes);
            surface.Canvas.Scale(info.Width / picture.Width, info.Height / picture.Height);
            picture.Draw(surface.Canvas);
            surface.Flush();
        }
        finally { pinned.Free(); }
        return new Drawing(picture, pixels, info.Width, info.Height);
    }

    /// <summary>
    /// Where a picture is painted up to its own rim, the rim is repeated outside: else stretched grounds would fade out at their ends.
    /// </summary>
    public void CopyTo(byte[] target, int targetWidth, int x, int y, bool repeatRim)
    {
        int above = repeatRim && Margin.W == 0 ? 1 : 0, below = repeatRim && Margin.Y == 0 ? 1 : 0;
        int before = repeatRim && Margin.X == 0 ? 1 : 0, after = repeatRim && Margin.Z == 0 ? 1 : 0;
        for (int row = -above; row < Height + below; row++)
        {
            ReadOnlySpan<byte> source = pixels.AsSpan((top + Math.Clamp(row, 0, Height - 1)) * stride + left * 4, Width * 4);
            Span<byte> line = target.AsSpan(((y + row) * targetWidth + x - before) * 4, (Width + before + after) * 4);
            source.CopyTo(line[(before * 4)..]);
            source[..(before * 4)].CopyTo(line);
            source[^(after * 4)..].CopyTo(line[^(after * 4)..]);
        }
    }

    /// <summary>What is to be stretched keeps its borders whole.</summary>
    SKRectI FindSeen(int width, int height)
    {
        int firstRow = 0, lastRow = height - 1, firstColumn = 0, lastColumn = width - 1;
        while (firstRow < lastRow && IsRowEmpty(firstRow))
            firstRow++;
        while (lastRow > firstRow && IsRowEmpty(lastRow))
            lastRow--;
        while (firstColumn < lastColumn && IsColumnEmpty(firstColumn, firstRow, lastRow))
            firstColumn++;
        while (lastColumn > firstColumn && IsColumnEmpty(lastColumn, firstRow, lastRow))
            lastColumn--;
        SKRectI seen = new(firstColumn, firstRow, lastColumn + 1, lastRow + 1);
        if (Picture.Border == Vector4.Zero)
            return seen;
        Vector4 border = Picture.Border * Picture.Density;
        return new SKRectI(
            Math.Min(seen.Left, (int)border.X), Math.Min(seen.Top, (int)border.W),
            Math.Max(seen.Right, width - (int)border.Z), Math.Max(seen.Bottom, height - (int)border.Y));
    }

    bool IsRowEmpty(int y) => !pixels.AsSpan(y * stride, stride).ContainsAnyExcept((byte)0);

    bool IsColumnEmpty(int x, int first, int last)
    {
        ReadOnlySpan<int> all = MemoryMarshal.Cast<byte, int>(pixels);
        for (int y = first; y <= last; y++)
            if (all[y * (stride / 4) + x] != 0)
                return false;
        return true;
    }
}
