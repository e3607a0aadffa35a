/*
 * Builds a small TrueType font in memory, in which each visible character is a plain box. Make
 * works out outlines, offsets and advances glyph by glyph, then writes the tables behind a
 * directory of their places. Box, Short and Long produce the bytes, big-endian as the format
 * demands. Widths are in thousandths of the font size, so 500 at size 20 is 10.
 */
namespace Pelmora.Engine.Tests;

using System.Buffers.Binary;

/// <summary>
/// A font made in code, so that texts measure the same on every machine: letters half as wide as their size, "W" as wide,
/// "i", "." and the blank a quarter. Capitals are 0.7 high, lines 0.8 above and 0.2 below.
/// </summary>
static class UiTestFont
{
    /// <summary>
    /// 95 characters and glyph 0, which the format reserves for characters that a font lacks: 96 in
    /// all.
    /// </summary>
    const int First = 32, Last = 126, Glyphs = Last - First + 2;

    public static Font Shared { get; } = new(Make(500)) { Name = "boxes" };

    /// <summary>The same with a narrow "1".</summary>
    public static Font UnevenDigits { get; } = new(Make(300)) { Name = "uneven boxes" };

    static byte[] Make(int widthOfOne)
    {
        int Advance(int character) => character switch { 'W' => 1000, 'i' or '.' or ' ' => 250, '1' => widthOfOne, _ => 500 };
        List<byte> glyf = [], loca = [], hmtx = [];
        for (int glyph = 0; glyph < Glyphs; glyph++)
        {
            // Glyph 1 is the blank, 32, and glyph 66 is "a", 97. The character map has to agree
            // with this.
            int character = First + glyph - 1, advance = glyph == 0 ? 500 : Advance(character);
            // Each entry is where the glyph's outline starts. Glyph 0 and the blank add no
            // outline, so their entry equals the next one, which marks them as empty.
            loca.AddRange(Long(glyf.Count));
            hmtx.AddRange([.. Short(advance), .. Short(0)]);
            if (glyph > 0 && character != ' ')
                glyf.AddRange(Box(50, 0, advance - 50, 700));
        }
        // The closing entry tells where the last outline ends.
        loca.AddRange(Long(glyf.Count));
        int segments = 2;
        // One range, First to Last, maps by adding 1 - First: "A" is 65 - 31 = 34. The second
        // range, 0xffff alone, is the end mark that the format requires, and adding 1 wraps it to
        // glyph 0.
        byte[] map =
        [
            .. Short(0), .. Short(1), .. Short(3), .. Short(1), .. Long(12),
            .. Short(4), .. Short(16 + segments * 8), .. Short(0), .. Short(segments * 2), .. Short(4), .. Short(1), .. Short(0),
            .. Short(Last), .. Short(0xffff), .. Short(0), .. Short(First), .. Short(0xffff),
            .. Short(1 - First), .. Short(1), .. Short(0), .. Short(0),
        ];
        // The directory must be sorted by tag in byte order. Both loops below go through it in the
        // same order, so the offsets match the data.
        SortedDictionary<string, byte[]> tables = new(StringComparer.Ordinal)
        {
            ["cmap"] = map,
            ["glyf"] = [.. glyf],
            ["head"] =
            [
                .. Long(0x10000), .. Long(0x10000), .. Long(0), .. Long(0x5F0F3CF5), .. Short(0), .. Short(1000), .. new byte[16],
                .. Short(0), .. Short(-200), .. Short(1000), .. Short(800), .. Short(0), .. Short(8), .. Short(2), .. Short(1), .. Short(0),
            ],
            ["hhea"] = [.. Long(0x10000), .. Short(800), .. Short(-200), .. Short(0), .. Short(1000), .. new byte[22], .. Short(Glyphs)],
            ["hmtx"] = [.. hmtx],
            ["loca"] = [.. loca],
            ["maxp"] = [.. Long(0x10000), .. Short(Glyphs), .. Short(4), .. Short(1), .. new byte[4], .. Short(2), .. new byte[16]],
        };
        // 64 and 2 follow from the number of tables and hold for four to seven: the largest power
        // of two up to it is 4, times 16, and its exponent is 2.
        List<byte> file = [.. Long(0x10000), .. Short(tables.Count), .. Short(64), .. Short(2), .. Short(tables.Count * 16 - 64)];
        int at = 12 + tables.Count * 16;
        foreach ((string tag, byte[] data) in tables)
        {
            file.AddRange([.. tag.Select(c => (byte)c), .. Long(0), .. Long(at), .. Long(data.Length)]);
            // Rounds up to a multiple of four, 54 to 56. The padding written below must come to
            // the same, or later tables are looked for in the wrong place.
            at += (data.Length + 3) / 4 * 4;
        }
        foreach (byte[] data in tables.Values)
            file.AddRange([.. data, .. new byte[(4 - data.Length % 4) % 4]]);
        return [.. file];
    }

    /// <summary>
    /// The four corners follow as steps from one to the next, all x before all y. For a usual
    /// letter, x goes 50, 0, 400, 0 and y 0, 700, 0, -700: up the left side, across and down the
    /// right. The two zeros at the end fill the outline to 36 bytes.
    /// </summary>
    static byte[] Box(int left, int bottom, int right, int top) =>
    [
        .. Short(1), .. Short(left), .. Short(bottom), .. Short(right), .. Short(top), .. Short(3), .. Short(0), 1, 1, 1, 1,
        .. Short(left), .. Short(0), .. Short(right - left), .. Short(0),
        .. Short(bottom), .. Short(top - bottom), .. Short(0), .. Short(bottom - top), 0, 0,
    ];

    static byte[] Short(int value)
    {
        byte[] bytes = new byte[2];
        // Unchecked, so that 0xffff keeps its bits instead of failing as too large for a short.
        BinaryPrimitives.WriteInt16BigEndian(bytes, unchecked((short)value));
        return bytes;
    }

    static byte[] Long(int value)
    {
        byte[] bytes = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, value);
        return bytes;
    }
}
