/*
 * Holds a colour as four floats that are blended and multiplied channel by channel, opacity
 * included, and reads it from hex text; only the blend factor is clamped, so channels may leave 0
 * to 1.
 */
namespace Pelmora.Engine;

using System.Globalization;

/// <summary>Red, green, blue and opacity from 0 to 1, not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    /// <summary>
    /// White without opacity, so a blend between White and this changes opacity alone.
    /// </summary>
    public static readonly Color Clear = new(1, 1, 1, 0);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color Lerp(Color from, Color to, float t)
    {
        t = Math.Clamp(t, 0, 1);
        return new Color(from.R + (to.R - from.R) * t, from.G + (to.G - from.G) * t, from.B + (to.B - from.B) * t, from.A + (to.A - from.A) * t);
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>"#rrggbb" or "#rrggbbaa", the mark optional.</summary>
    public static Color Hex(string text) =>
        TryHex(text, out Color color) ? color : throw new FormatException($"\"{text}\" is no colour");

    public static bool TryHex(ReadOnlySpan<char> text, out Color color)
    {
        // Callers that ignore a failure get White.
        color = White;
        if (text.StartsWith("#"))
            text = text[1..];
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint value))
            return false;
        // Six digits gain full opacity, so both lengths unpack alike: ff8000 becomes ff8000ff,
        // which is 1, 0.502, 0, 1.
        if (text.Length == 6)
            value = value << 8 | 0xff;
        color = new Color((value >> 24) / 255f, (value >> 16 & 0xff) / 255f, (value >> 8 & 0xff) / 255f, (value & 0xff) / 255f);
        return true;
    }
}
