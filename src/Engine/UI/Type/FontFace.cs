namespace Pelmora.Engine;

using SkiaSharp;

/// <summary>A letter's picture in a font, and how far the next one stands from it as a share of the size.</summary>
readonly record struct FontGlyph(ushort Id, float Advance)
{
    const long Known = 1L << 48;

    /// <summary>In one number, so that threads see all of it or nothing.</summary>
    public long Packed => Known | (long)Id << 32 | BitConverter.SingleToUInt32Bits(Advance);

    public static bool Unpack(long packed, out FontGlyph glyph)
    {
        glyph = new FontGlyph((ushort)(packed >> 32), BitConverter.UInt32BitsToSingle((uint)packed));
        return packed != 0;
    }
}

/// <summary>What layouts need to know about a font, in shares of the size. May be asked from any thread.</summary>
sealed class FontFace
{
    const float MeasuredAt = 1000;

    readonly long[]?[] blocks = new long[0x110000 >> 8][];
    readonly Lock gate = new();
    readonly SKFont? measure;
    float? digitWidth;

    public FontFace(ReadOnlyMemory<byte> data)
    {
        if (!data.IsEmpty)
        {
            using SKData copy = SKData.CreateCopy(data.Span);
            Typeface = SKTypeface.FromData(copy);
            if (Typeface is null)
                Log.Error("A font can't be read");
        }
        if (Typeface is null)
            return;
        measure = new SKFont(Typeface, MeasuredAt) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        SKFontMetrics metrics = measure.Metrics;
        Ascent = -metrics.Ascent / MeasuredAt;
        Descent = metrics.Descent / MeasuredAt;
        CapHeight = metrics.CapHeight > 0 ? metrics.CapHeight / MeasuredAt : Ascent * 0.78f;
    }

    public SKTypeface? Typeface { get; }

    public float Ascent { get; } = 0.93f;

    public float Descent { get; } = 0.24f;

    /// <summary>How high capitals and digits stand over the line.</summary>
    public float CapHeight { get; } = 0.73f;

    /// <summary>The width of the widest digit.</summary>
    public float DigitWidth => digitWidth ??= Enumerable.Range('0', 10).Max(digit => Find(digit).Advance);

    /// <summary>The glyph of a character; its id is 0 when the font has none.</summary>
    public FontGlyph Find(int character)
    {
        long[]? block = blocks[character >> 8];
        return block is not null && FontGlyph.Unpack(Volatile.Read(ref block[character & 255]), out FontGlyph glyph) ? glyph : Measure(character);
    }

    FontGlyph Measure(int character)
    {
        lock (gate)
        {
            FontGlyph glyph = default;
            if (measure is not null && measure.GetGlyph(character) is > 0 and ushort id)
                glyph = new FontGlyph(id, measure.GetGlyphWidths([id])[0] / MeasuredAt);
            long[] block = blocks[character >> 8] ??= new long[256];
            Volatile.Write(ref block[character & 255], glyph.Packed);
            return glyph;
        }
    }
}
