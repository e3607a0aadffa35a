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
    /// <summary>Takes over what is to be packed of one row of a picture.</summary>
    public delegate void RowChoice(int y, ReadOnlySpan<byte> pixels, Span<byte> row);

    /// <param name="choose">By default all is packed.</param>
    public static byte[] Pack(ReadOnlySpan<byte> pixels, int width, RowChoice? choose = null)
    {
        choose ??= static (_, all, row) => all.CopyTo(row);
        byte[] above = new byte[width * 4], row = new byte[width * 4], change = new byte[width * 4];
        using MemoryStream packed = new();
        using (ZLibStream deflate = new(packed, CompressionLevel.Optimal))
            for (int y = 0; y * row.Length < pixels.Length; y++)
            {
                choose(y, pixels.Slice(y * row.Length, row.Length), row);
                for (int i = 0; i < row.Length; i++)
                    change[i] = (byte)(row[i] - above[i]);
                deflate.Write(change);
                (above, row) = (row, above);
            }
        return packed.ToArray();
    }

    /// <exception cref="InvalidDataException">The data is damaged.</exception>
    public static void Unpack(ReadOnlyMemory<byte> packed, int width, Span<byte> pixels)
    {
        int row = width * 4;
        using Stream inflate = Inflate(packed);
        if (inflate.ReadAtLeast(pixels, pixels.Length, false) < pixels.Length)
            throw new InvalidDataException("The picture ends too early");
        for (int start = row; start < pixels.Length; start += row)
            Add(pixels.Slice(start - row, row), pixels.Slice(start, row));
    }

    /// <summary>One row after the other, for who needs them only for a moment.</summary>
    /// <exception cref="InvalidDataException">The data is damaged.</exception>
    public static IEnumerable<byte[]> UnpackRows(ReadOnlyMemory<byte> packed, int width, int height)
    {
        byte[] above = new byte[width * 4], row = new byte[width * 4];
        using Stream inflate = Inflate(packed);
        for (int y = 0; y < height; y++)
        {
            if (inflate.ReadAtLeast(row, row.Length, false) < row.Length)
                throw new InvalidDataException("The picture ends too early");
            Add(above, row);
            yield return row;
            (above, row) = (row, above);
        }
    }

    static ZLibStream Inflate(ReadOnlyMemory<byte> packed)
    {
        ArraySegment<byte> bytes = MemoryMarshal.TryGetArray(packed, out ArraySegment<byte> own) ? own : packed.ToArray();
        return new ZLibStream(new MemoryStream(bytes.Array!, bytes.Offset, bytes.Count), CompressionMode.Decompress);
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
