namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>What pictures need that are worked out pixel by pixel. Colours are vectors here, so that they can be calculated with.</summary>
static class Shading
{
    const int Endless = 1 << 20;

    public static float Unit(float value) => Math.Clamp(value, 0, 1);

    public static float Ramp(float from, float to, float value) => BodyShape.Ramp(from, to, value);

    public static Vector3 Rgb(string hex) => Color.Hex(hex) is var color ? new Vector3(color.R, color.G, color.B) : default;

    public static Vector3 Mix(Vector3 from, Vector3 to, float share) => Vector3.Lerp(from, to, Unit(share));

    public static float Length(float x, float y) => MathF.Sqrt(x * x + y * y);

    public static float Hash(int x, int y)
    {
        uint bits = (uint)(x * 374761393 + y * 668265263);
        bits = (bits ^ bits >> 13) * 1274126177;
        return ((bits ^ bits >> 16) & 0xffff) / 65535f;
    }

    /// <summary>Soft noise from 0 to 1, which repeats after a period.</summary>
    public static float Clouds(float x, float y, int period = Endless)
    {
        int i = (int)MathF.Floor(x), j = (int)MathF.Floor(y);
        float u = Ramp(0, 1, x - i), v = Ramp(0, 1, y - j);
        float At(int a, int b) => Hash(Wrap(a, period), Wrap(b, period));
        return float.Lerp(float.Lerp(At(i, j), At(i + 1, j), u), float.Lerp(At(i, j + 1), At(i + 1, j + 1), u), v);
    }

    /// <summary>The distances to the two nearest of points that are strewn one to a square.</summary>
    public static (float Nearest, float Second) Cells(float x, float y, int period = Endless)
    {
        float nearest = 9, second = 9;
        for (int n = 0; n < 9; n++)
        {
            int i = (int)MathF.Floor(x) - 1 + n % 3, j = (int)MathF.Floor(y) - 1 + n / 3, a = Wrap(i, period), b = Wrap(j, period);
            float distance = Length(i + 0.15f + 0.7f * Hash(a, b) - x, j + 0.15f + 0.7f * Hash(b + 77, a) - y);
            second = MathF.Min(second, MathF.Max(nearest, distance));
            nearest = MathF.Min(nearest, distance);
        }
        return (nearest, second);
    }

    /// <summary>Fills an area of the canvas with the colour and opacity given for each place, both from 0 to 1 and from the top left.</summary>
    /// <param name="density">Places that are worked out for each unit of the canvas.</param>
    public static void Paint(SKCanvas canvas, float width, float height, float density, Func<float, float, Vector4> colorAt)
    {
        if (canvas is SKNoDrawCanvas)
            return;
        SKImageInfo info = new((int)(width * density), (int)(height * density), SKColorType.Rgba8888, SKAlphaType.Premul);
        byte[] pixels = new byte[info.BytesSize];
        for (int i = 0, columns = info.Width, rows = info.Height; i < columns * rows; i++)
        {
            Vector4 color = Vector4.Clamp(colorAt((i % columns + 0.5f) / columns, (i / columns + 0.5f) / rows), Vector4.Zero, Vector4.One);
            color = (color with { W = 1 }) * color.W * 255;
            for (int channel = 0; channel < 4; channel++)
                pixels[i * 4 + channel] = (byte)color[channel];
        }
        using SKImage image = SKImage.FromPixelCopy(info, pixels);
        canvas.DrawImage(image, SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    static int Wrap(int value, int period) => (value % period + period) % period;
}
