namespace Pelmora.Content;

using SkiaSharp;

/// <summary>Brings a scenery from the hour that it is painted in to another one.</summary>
static class Daylight
{
    /// <summary>Paints the sky of the hour, with its sun or moon where the cabinet leaves it free.</summary>
    public static void Sky(Landscape l, TimeOfDay time)
    {
        (string[] sky, string haze, string light, float y) = time switch
        {
            TimeOfDay.Day => (new[] { "2a8ae8", "72ccf8", "d4f4ff", "fff4d0" }, "b4d4e4", "fff6c0", 150),
            TimeOfDay.Dusk => (["34206c", "b0448c", "ff8a54", "ffd884"], "f0c8c0", "ffe090", 250),
            _ => (["050824", "101c58", "28448c", "4a6cb0"], "a0b0d0", "dcecff", 160),
        };
        float x = l.Width * 0.86f;
        l.Haze = Ink.Rgb(haze);
        l.Canvas.Box(new SKRect(0, 0, l.Width, Landscape.Height), 0, Ink.Down(0, Landscape.Height, [.. sky.Select(color => Ink.Rgb(color))]));
        if (time == TimeOfDay.Night)
            SkyStars(l);
        l.Light(x, y, 290, Ink.Rgb(light), time == TimeOfDay.Night ? 0.5f : 0.9f);
        l.Canvas.Disc(x, y, 44, Ink.Round(x - 10, y - 10, 56, SKColors.White, Ink.Rgb(light)));
    }

    /// <summary>What the hour does to all colours: each keeps a share of itself, and its brightness takes on the hour's light.</summary>
    public static SKColorFilter Grade(TimeOfDay time) => time switch
    {
        TimeOfDay.Day => Tinted([1.05f, 1.08f, 1], [0.15f, 0.2f, 0.15f], [0.04f, 0.08f, 0.08f]),
        TimeOfDay.Dusk => Tinted([0.66f, 0.5f, 0.5f], [0.55f, 0.2f, 0.16f], [0.1f, 0, 0.05f]),
        _ => Tinted([0.36f, 0.38f, 0.42f], [0.02f, 0.1f, 0.34f], [0, 0, 0.05f]),
    };

    /// <summary>Small lights in front, so that the night isn't merely dark.</summary>
    public static void Lamps(Landscape l, SKColor color)
    {
        for (int i = 0; i < 26; i++)
            l.Light(l.Random.NextSingle() * l.Width, 330 + l.Random.NextSingle() * 330, 8 + l.Random.Next(16), color.Lighter(0.4f));
        foreach (float x in (ReadOnlySpan<float>)[l.Left, l.Right])
            l.Light(x, 640, 240, color, 0.35f);
    }

    static void SkyStars(Landscape l)
    {
        // The landscape's own chance is left alone, so that its hills stay where they are by day.
        Random random = new(7);
        for (int i = 0; i < 220; i++)
            l.Canvas.Disc(random.NextSingle() * l.Width, random.NextSingle() * 440, 0.6f + 1.6f * MathF.Pow(random.NextSingle(), 3), Ink.Fill(SKColors.White.Fade(0.8f)));
    }

    static SKColorFilter Tinted(float[] kept, float[] light, float[] lift)
    {
        float[] luma = [0.3f, 0.55f, 0.15f], matrix = new float[20];
        for (int row = 0; row < 3; row++)
        {
            for (int i = 0; i < 3; i++)
                matrix[row * 5 + i] = luma[i] * light[row] + (i == row ? kept[row] : 0);
            matrix[row * 5 + 4] = lift[row];
        }
        matrix[18] = 1;
        return SKColorFilter.CreateColorMatrix(matrix);
    }
}
