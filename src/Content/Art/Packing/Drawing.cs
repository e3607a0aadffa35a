namespace Pelmora.Content;

using System.Numerics;
using System.Runtime.InteropServices;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>A drawn picture without its transparent margins.</summary>
sealed class Drawing : IDisposable
{
    const int BytesBetweenPurges = 16 << 20;

    /// <summary>Each of a height that keeps the pattern of fine shades whole.</summary>
    const int Strips = 4, RowsTogether = 8, BytesOfLargeScene = 4 << 20;

    static int bytesSincePurge;

    readonly LoosePixels pixels;

    Drawing(Picture picture, LoosePixels whole, int fullWidth, int fullHeight)
    {
        Picture = picture;
        SKRectI seen = picture.IsOpaque || picture.Repeats || picture.Mipmaps
            ? new SKRectI(0, 0, fullWidth, fullHeight) : FindSeen(whole.Bytes, fullWidth, fullHeight);
        (Width, Height) = (seen.Width, seen.Height);
        Margin = new Vector4(seen.Left, fullHeight - seen.Bottom, fullWidth - seen.Right, seen.Top);
        pixels = seen.Size == new SKSizeI(fullWidth, fullHeight) ? whole : Cut(whole, fullWidth, seen);
    }

    public Picture Picture { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>What was cut off: left, bottom, right, top.</summary>
    public Vector4 Margin { get; }

    /// <summary>
    /// The work on a picture in pieces that can be done side by side: one, or several strips of a large scene, which would else be ready
    /// long after everything else.
    /// </summary>
    /// <param name="done">Called when the last piece is done.</param>
    public static Action[] PiecesOf(Picture picture, Action<Drawing> done)
    {
        SKImageInfo info = new(picture.PixelWidth, picture.PixelHeight, SKColorType.Rgba8888, SKAlphaType.Premul);
        Lazy<LoosePixels> pixels = new(() => new LoosePixels(info.BytesSize));
        int strips = picture is { IsOpaque: true, IsRecipe: true } && info.BytesSize > BytesOfLargeScene ? Strips : 1, left = strips;
        int rows = (info.Height / strips + RowsTogether) / RowsTogether * RowsTogether;
        return [.. Enumerable.Range(0, strips).Select(strip => (Action)(() =>
        {
            DrawRows(picture, info, pixels.Value, strip * rows, Math.Min(info.Height, (strip + 1) * rows));
            if (Interlocked.Decrement(ref left) == 0)
                done(new Drawing(picture, pixels.Value, info.Width, info.Height));
        }))];
    }

    static void DrawRows(Picture picture, SKImageInfo info, LoosePixels pixels, int first, int end)
    {
        SKImageInfo strip = info.WithSize(info.Width, end - first);
        using (SKSurface surface = SKSurface.Create(strip, pixels.Start + first * info.RowBytes, info.RowBytes))
        {
            surface.Canvas.Translate(0, -first);
            surface.Canvas.Scale(info.Width / picture.Width, info.Height / picture.Height);
            picture.Draw(surface.Canvas);
            surface.Flush();
        }
        if (Interlocked.Add(ref bytesSincePurge, strip.BytesSize) > BytesBetweenPurges)
            Purge();
    }

    /// <summary>The drawing library keeps what blurs and shadows have made, up to 128 MB, but hardly any is ever drawn a second time.</summary>
    public static void Purge()
    {
        Interlocked.Exchange(ref bytesSincePurge, 0);
        SKGraphics.PurgeAllCaches();
    }

    public void Dispose() => pixels.Dispose();

    /// <summary>
    /// Where a picture is painted up to its own rim, the rim is repeated outside: else stretched grounds would fade out at their ends.
    /// </summary>
    public void CopyTo(Span<byte> target, int targetWidth, int x, int y, bool repeatRim)
    {
        int above = repeatRim && Margin.W == 0 ? 1 : 0, below = repeatRim && Margin.Y == 0 ? 1 : 0;
        int before = repeatRim && Margin.X == 0 ? 1 : 0, after = repeatRim && Margin.Z == 0 ? 1 : 0;
        for (int row = -above; row < Height + below; row++)
        {
            ReadOnlySpan<byte> source = pixels.Bytes.Slice(Math.Clamp(row, 0, Height - 1) * Width * 4, Width * 4);
            Span<byte> line = target.Slice(((y + row) * targetWidth + x - before) * 4, (Width + before + after) * 4);
            source.CopyTo(line[(before * 4)..]);
            source[..(before * 4)].CopyTo(line);
            source[^(after * 4)..].CopyTo(line[^(after * 4)..]);
        }
    }

    static LoosePixels Cut(LoosePixels whole, int width, SKRectI area)
    {
        LoosePixels part = new(area.Width * area.Height * 4);
        for (int y = 0; y < area.Height; y++)
            whole.Bytes.Slice(((area.Top + y) * width + area.Left) * 4, area.Width * 4).CopyTo(part.Bytes[(y * area.Width * 4)..]);
        whole.Dispose();
        return part;
    }

    /// <summary>What is to be stretched keeps its borders whole.</summary>
    SKRectI FindSeen(ReadOnlySpan<byte> whole, int width, int height)
    {
        int firstRow = 0, lastRow = height - 1, firstColumn = 0, lastColumn = width - 1;
        ReadOnlySpan<int> all = MemoryMarshal.Cast<byte, int>(whole);
        while (firstRow < lastRow && IsRowEmpty(all, width, firstRow))
            firstRow++;
        while (lastRow > firstRow && IsRowEmpty(all, width, lastRow))
            lastRow--;
        while (firstColumn < lastColumn && IsColumnEmpty(all, width, firstColumn, firstRow, lastRow))
            firstColumn++;
        while (lastColumn > firstColumn && IsColumnEmpty(all, width, lastColumn, firstRow, lastRow))
            lastColumn--;
        SKRectI seen = new(firstColumn, firstRow, lastColumn + 1, lastRow + 1);
        if (Picture.Border == Vector4.Zero)
            return seen;
        Vector4 border = Picture.Border * Picture.Density;
        return new SKRectI(
            Math.Min(seen.Left, (int)border.X), Math.Min(seen.Top, (int)border.W),
            Math.Max(seen.Right, width - (int)border.Z), Math.Max(seen.Bottom, height - (int)border.Y));
    }

    static bool IsRowEmpty(ReadOnlySpan<int> all, int width, int y) => !all.Slice(y * width, width).ContainsAnyExcept(0);

    static bool IsColumnEmpty(ReadOnlySpan<int> all, int width, int x, int first, int last)
    {
        for (int y = first; y <= last; y++)
            if (all[y * width + x] != 0)
                return false;
        return true;
    }
}
