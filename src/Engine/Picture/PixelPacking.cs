namespace Pelmora.Engine;

using System.IO.Compression;
using System.Numerics;
using System.Runtime.InteropServices;

/// <summary>
/// Packs pixels as they are drawn: each row as its distance from the one above, deflated. Several times quicker to unpack than the
/// usual picture files, about as small, and nothing is lost where pixels are nearly transparent.
/// </summary>
static class PixelPacking
{
    public static byte[] Pack(ReadOnlySpan<byte> pixels, int width)
    {
        byte[] rows = pixels.ToArray();
        int row = width * 4;
        for (int start = rows.Length - row; start > 0; start -= row)
            for (int i = start; i < start + row; i++)
                rows[i] -= rows[i - row];
        using MemoryStream packed = new();
        using (ZLibStream deflate = new(packed, CompressionLevel.Optimal))
            deflate.Write(rows);
        return packed.ToArray();
    }

    /// <exception cref="InvalidDataException">The data is damaged.</exception>
    public static void Unpack(ReadOnlyMemory<byte> packed, int width, Span<byte> pixels)
    {
        int row = width * 4;
        ArraySegment<byte> bytes = MemoryMarshal.TryGetArray(packed, out ArraySegment<byte> own) ? own : packed.ToArray();
        using (ZLibStream inflate = new(new MemoryStream(bytes.Array!, bytes.Offset, bytes.Count), CompressionMode.Decompress))
            if (inflate.ReadAtLeast(pixels, pixels.Length, false) < pixels.Length)
                throw new InvalidDataException("The picture ends too early");
        for (int start = row; start < pixels.Length; start += row)
            Add(pixels.Slice(start - row, row), pixels.Slice(start, row));
    }

    static void Add(ReadOnlySpan<byte> above, Span<byte> row)
    {
        int i = 0;
        for (; i <= row.Length - Vector<byte>.Count; i += Vector<byte>.Count)
            (new Vector<byte>(row[i..]) + new Vector<byte>(above[i..])).CopyTo(row[i..]);
        for (; i < row.Length; i++)
            row[i] += above[i];
    }
}
