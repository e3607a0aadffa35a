/*
 * Shortens a SHA-256 digest to its first 16 bytes, held as two big-endian halves, so the hex text
 * shows those bytes in order.
 */
namespace Pelmora.Engine;

using System.Buffers.Binary;
using System.Security.Cryptography;

/// <summary>128 bits that stand for what a bundle was made from; all zero means none.</summary>
public readonly record struct ContentHash(ulong High, ulong Low)
{
    public bool IsZero => High == 0 && Low == 0;

    public static ContentHash Of(ReadOnlySpan<byte> data)
    {
        Span<byte> digest = stackalloc byte[32];
        SHA256.HashData(data, digest);
        return Read(digest);
    }

    /// <summary>
    /// Needs at least 16 bytes and ignores the rest. BundleWriter stores the halves little-endian,
    /// so this doesn't fit a bundle's header.
    /// </summary>
    public static ContentHash Read(ReadOnlySpan<byte> bytes) =>
        new(BinaryPrimitives.ReadUInt64BigEndian(bytes), BinaryPrimitives.ReadUInt64BigEndian(bytes[8..]));

    public void Write(Span<byte> bytes)
    {
        BinaryPrimitives.WriteUInt64BigEndian(bytes, High);
        BinaryPrimitives.WriteUInt64BigEndian(bytes[8..], Low);
    }

    public override string ToString() => $"{High:x16}{Low:x16}";
}
