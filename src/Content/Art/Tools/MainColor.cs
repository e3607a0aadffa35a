namespace Pelmora.Content;

using System.Collections.Concurrent;
using SkiaSharp;

/// <summary>Finds out which colour a vector picture mostly has, so that it can stand on a ground that sets it off.</summary>
static class MainColor
{
    const int Side = 32;

    static readonly ConcurrentDictionary<string, SKColor> known = new();

    public static SKColor Of(string icon) => known.GetOrAdd(icon, static name =>
    {
        using SKBitmap small = new(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul));
        using SKCanvas canvas = new(small);
        canvas.Clear();
        Things.Picture(canvas, name, new SKRect(0, 0, Side, Side));
        double r = 0, g = 0, b = 0, sum = 0.001;
        foreach (SKColor pixel in small.Pixels)
        {
            pixel.ToHsv(out _, out float saturation, out _);
            double weight = pixel.Alpha / 255.0 * (0.1 + saturation / 100);
            (r, g, b, sum) = (r + pixel.Red * weight, g + pixel.Green * weight, b + pixel.Blue * weight, sum + weight);
        }
        return new SKColor((byte)(r / sum), (byte)(g / sum), (byte)(b / sum));
    });

    /// <summary>How well two colours can be told apart, from 0 on; hue counts most.</summary>
    public static float Distance(SKColor a, SKColor b)
    {
        a.ToHsv(out float h1, out float s1, out float v1);
        b.ToHsv(out float h2, out float s2, out float v2);
        float turn = Math.Abs(h1 - h2) % 360;
        return Math.Min(turn, 360 - turn) / 180 * Math.Min(s1, s2) / 100 + Math.Abs(s1 - s2) / 200 + Math.Abs(v1 - v2) / 200;
    }
}
