/*
 * Makes the colours and paints that drawing code works with. Colours start as hex text or an
 * engine Color, become SKColor through Rgb, and are then faded, mixed, lightened, darkened or
 * turned into new values. The paint methods each create a new SKPaint, which the caller owns,
 * while Soft and With change the paint they are given and return it, so that calls can be chained.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>Colours and paints for drawing.</summary>
static class Ink
{
    /// <summary>What shadows are drawn with.</summary>
    public static readonly SKColor Night = Rgb("020a2a");

    public static SKColor Rgb(string hex, float alpha = 1) => Rgb(Color.Hex(hex), alpha);

    /// <summary>
    /// Parts must lie between 0 and 1. The two alphas multiply: 0.5 and 0.5 give 63.75, stored as
    /// 64.
    /// </summary>
    public static SKColor Rgb(Color color, float alpha = 1) =>
        new((byte)MathF.Round(color.R * 255), (byte)MathF.Round(color.G * 255), (byte)MathF.Round(color.B * 255), (byte)MathF.Round(color.A * alpha * 255));

    /// <summary>
    /// Scales the alpha the colour already has, so fading twice adds up: 200 becomes 100, then 50
    /// at 0.5 each.
    /// </summary>
    public static SKColor Fade(this SKColor color, float alpha) => color.WithAlpha((byte)MathF.Round(Math.Clamp(alpha, 0, 1) * color.Alpha));

    public static SKColor Mix(SKColor from, SKColor to, float t)
    {
        // Keeps each part between its two ends, so it fits a byte.
        t = Math.Clamp(t, 0, 1);
        byte Part(byte a, byte b) => (byte)MathF.Round(a + (b - a) * t);
        return new(Part(from.Red, to.Red), Part(from.Green, to.Green), Part(from.Blue, to.Blue), Part(from.Alpha, to.Alpha));
    }

    /// <summary>
    /// White takes the colour's own alpha, or mixing would change the opacity as well.
    /// </summary>
    public static SKColor Lighter(this SKColor color, float share) => Mix(color, SKColors.White.WithAlpha(color.Alpha), share);

    /// <summary>Darker and a little richer, since plain black makes shadows look dirty; yellow goes to brown, not to green.</summary>
    public static SKColor Darker(this SKColor color, float share)
    {
        color.ToHsv(out float h, out float s, out float v);
        // Hue 50 at share 0.35 moves to 38.8; the floor of 22 stops it short of red.
        if (h is > 24 and < 76)
            h = Math.Max(22, h - share * 32);
        // Saturation and value run to 100 here, hence the cap: 90 at share 0.35 would come to 101.
        return SKColor.FromHsv(h, Math.Min(100, s * (1 + share * 0.35f)), v * (1 - share), color.Alpha);
    }

    public static SKColor Turned(this SKColor color, float degrees)
    {
        color.ToHsv(out float h, out float s, out float v);
        // Adding 360 keeps turns backwards positive, as % keeps the sign: 10 turned by -30 gives
        // 340.
        return SKColor.FromHsv((h + degrees + 360) % 360, s, v, color.Alpha);
    }

    public static SKPaint Fill(SKColor color) => new() { IsAntialias = true, Color = color };

    public static SKPaint Line(SKColor color, float width) => new()
    {
        IsAntialias = true,
        Color = color,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    /// <summary>A shape with an edge of that width around it, half of it inside.</summary>
    public static SKPaint Around(SKColor color, float width)
    {
        SKPaint paint = Line(color, width);
        paint.Style = SKPaintStyle.StrokeAndFill;
        return paint;
    }

    public static SKPaint Line(SKShader shader, float width)
    {
        // With a shader only the paint's alpha still counts, so opaque white leaves the shader at
        // full strength.
        SKPaint paint = Line(SKColors.White, width);
        paint.Shader = shader;
        return paint;
    }

    /// <summary>
    /// Dithering hides the bands that smooth gradients would show.
    /// </summary>
    public static SKPaint Shade(SKShader shader) => new() { IsAntialias = true, Shader = shader, IsDither = true };

    /// <summary>Colours from top to bottom, evenly spread.</summary>
    public static SKPaint Down(float top, float bottom, params SKColor[] colors) => Shade(Across(0, top, 0, bottom, colors));

    /// <summary>Colours from a middle outwards, evenly spread.</summary>
    public static SKPaint Round(float x, float y, float radius, params SKColor[] colors) =>
        Shade(SKShader.CreateRadialGradient(new(x, y), Math.Max(0.01f, radius), colors, SKShaderTileMode.Clamp));

    /// <summary>
    /// Without positions the colours spread evenly, three at 0, 0.5 and 1; beyond the ends the
    /// outer ones continue.
    /// </summary>
    public static SKShader Across(float x1, float y1, float x2, float y2, params SKColor[] colors) =>
        SKShader.CreateLinearGradient(new(x1, y1), new(x2, y2), colors, SKShaderTileMode.Clamp);

    public static SKPaint Soft(this SKPaint paint, float blur)
    {
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        return paint;
    }

    public static SKPaint With(this SKPaint paint, SKBlendMode mode)
    {
        paint.BlendMode = mode;
        return paint;
    }
}
