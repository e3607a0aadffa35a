namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Filters that change the colours of whole pictures.</summary>
static class Colors
{
    /// <summary>Turns the hue and keeps how bright things look.</summary>
    public static SKColorFilter Turn(float degrees)
    {
        float c = MathF.Cos(degrees * MathF.PI / 180), s = MathF.Sin(degrees * MathF.PI / 180);
        return SKColorFilter.CreateColorMatrix(
        [
            0.213f + c * 0.787f - s * 0.213f, 0.715f - c * 0.715f - s * 0.715f, 0.072f - c * 0.072f + s * 0.928f, 0, 0,
            0.213f - c * 0.213f + s * 0.143f, 0.715f + c * 0.285f + s * 0.140f, 0.072f - c * 0.072f - s * 0.283f, 0, 0,
            0.213f - c * 0.213f - s * 0.787f, 0.715f - c * 0.715f + s * 0.715f, 0.072f + c * 0.928f + s * 0.072f, 0, 0,
            0, 0, 0, 1, 0,
        ]);
    }

    /// <summary>0 is grey, 1 unchanged, above richer; then so much brighter or darker.</summary>
    public static SKColorFilter Adjust(float saturation, float brightness = 1, float lift = 0)
    {
        float r = 0.213f * (1 - saturation), g = 0.715f * (1 - saturation), b = 0.072f * (1 - saturation), k = brightness;
        return SKColorFilter.CreateColorMatrix(
        [
            (r + saturation) * k, g * k, b * k, 0, lift,
            r * k, (g + saturation) * k, b * k, 0, lift,
            r * k, g * k, (b + saturation) * k, 0, lift,
            0, 0, 0, 1, 0,
        ]);
    }

    /// <summary>Mixes every colour with another one, as haze does.</summary>
    public static SKColorFilter Haze(SKColor color, float share) => SKColorFilter.CreateColorMatrix(
    [
        1 - share, 0, 0, 0, color.Red / 255f * share,
        0, 1 - share, 0, 0, color.Green / 255f * share,
        0, 0, 1 - share, 0, color.Blue / 255f * share,
        0, 0, 0, 1, 0,
    ]);

    /// <summary>The brighter half of a soft pattern in one colour; see <see cref="Noise.Tile"/>.</summary>
    public static SKColorFilter Patches(SKColor color, float strength, float level = 0.5f) => SKColorFilter.CreateColorMatrix(
        [0, 0, 0, 0, color.Red / 255f, 0, 0, 0, 0, color.Green / 255f, 0, 0, 0, 0, color.Blue / 255f, 0, 0, 0, strength * 1.6f, -level * strength * 1.6f]);

    /// <summary>A picture as if it were cast from one material: its shades become those of the material.</summary>
    public static SKColorFilter Cast(Shades material)
    {
        SKColor[] steps = [material.Edge, material.Dark, material.Main, material.Light, material.Shine];
        SKColor[] scale = [.. Enumerable.Range(0, 256).Select(level =>
        {
            float at = Math.Min(level / 255f * (steps.Length - 1), steps.Length - 1.001f);
            return Ink.Mix(steps[(int)at], steps[(int)at + 1], at % 1);
        })];
        byte[] alpha = [.. Enumerable.Range(0, 256).Select(level => (byte)level)];
        byte[] red = [.. scale.Select(c => c.Red)], green = [.. scale.Select(c => c.Green)], blue = [.. scale.Select(c => c.Blue)];
        return SKColorFilter.CreateCompose(SKColorFilter.CreateTable(alpha, red, green, blue), Adjust(0, 1.25f, -0.12f));
    }
}
