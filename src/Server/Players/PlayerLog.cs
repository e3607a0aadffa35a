namespace Pelmora.Server.Players;

using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

/// <summary>
/// The form of a player's file: one state a line, of which the last sound one counts. Each line begins with a digest of its rest,
/// since a changed digit would be valid JSON too; the lines of earlier versions have none.
/// </summary>
/// <param name="Latest">Null when no line is sound.</param>
/// <param name="IsDamaged">Later lines than that had to be passed over, or there is none.</param>
/// <param name="IsTorn">The last line has no end.</param>
sealed record PlayerLog(Player? Latest, bool IsDamaged, bool IsTorn)
{
    const int DigestBytes = 8;

    static readonly byte[] lineStart = [.. "{\"Digest\":\""u8];

    public static byte[] LineOf(Player player)
    {
        ReadOnlySpan<byte> fields = JsonSerializer.SerializeToUtf8Bytes(player, PlayerFiles.Json).AsSpan(1);
        return [.. HeadOf(fields), .. fields, (byte)'\n'];
    }

    /// <summary>A last line without its end is no damage by itself: it may have been in writing when the server was killed, and never answered.</summary>
    public static PlayerLog Read(ReadOnlySpan<byte> text, long id)
    {
        bool isTorn = !text.EndsWith("\n"u8);
        for (bool isLast = true; text.LastIndexOf((byte)'\n') is >= 0 and int end; isLast = false)
        {
            text = text[..end];
            if (ReadLine(text[(text.LastIndexOf((byte)'\n') + 1)..]) is { Level: > 0 } player && player.Id == id)
                return new PlayerLog(player, !isLast, isTorn);
        }
        return new PlayerLog(null, true, isTorn);
    }

    static Player? ReadLine(ReadOnlySpan<byte> line)
    {
        int headLength = lineStart.Length + 2 * DigestBytes + "\",".Length;
        if (line.StartsWith(lineStart) && (line.Length < headLength || !line.StartsWith(HeadOf(line[headLength..]))))
            return null;
        try { return JsonSerializer.Deserialize<Player>(line, PlayerFiles.Json); }
        catch (JsonException) { return null; }
    }

    static byte[] HeadOf(ReadOnlySpan<byte> fields) =>
        [.. lineStart, .. Encoding.ASCII.GetBytes(Convert.ToHexStringLower(SHA256.HashData(fields).AsSpan(0, DigestBytes))), .. "\","u8];
}
