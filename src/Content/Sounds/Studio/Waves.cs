/*
 * Builds and reads the wave tables that oscillators run on. Get counts how many partials fit below
 * 0.45 of the rate, Make adds them up for each timbre and count, and the table is kept for later
 * tones. At reads it, blending two neighbouring entries. The arrays are shared, so callers must
 * only read them.
 */
namespace Pelmora.Content;

using System.Collections.Concurrent;

enum Timbre
{
    Sine,
    Saw,
    Square,
    Warm,
    Organ,
    Reed,
}

/// <summary>Single periods of sounds, without overtones that would be too high for the tape.</summary>
static class Waves
{
    const int Size = 2048;

    static readonly ConcurrentDictionary<(Timbre, int), float[]> all = new();

    public static float[] Get(Timbre timbre, float frequency)
    {
        // At 500 Hz 28 partials fit, rounded down to 16: powers of two leave at most seven tables
        // for a timbre.
        int partials = Math.Clamp((int)(Tape.Rate * 0.45f / frequency), 1, 64);
        return all.GetOrAdd((timbre, 1 << (int)MathF.Log2(partials)), static key => Make(key.Item1, key.Item2));
    }

    /// <param name="phase">In periods, from -1 on.</param>
    public static float At(float[] wave, float phase)
    {
        float place = (phase + 1) * Size;
        int index = (int)place;
        float part = place - index;
        return wave[index & (Size - 1)] + (wave[index + 1 & (Size - 1)] - wave[index & (Size - 1)]) * part;
    }

    static float[] Make(Timbre timbre, int partials)
    {
        float[] wave = new float[Size];
        for (int n = 1; n <= partials; n++)
        {
            float level = timbre switch
            {
                Timbre.Saw => 1f / n,
                Timbre.Square => n % 2 == 1 ? 1f / n : 0,
                Timbre.Warm => 1f / (n * n) * (n % 2 == 0 ? 0.7f : 1),
                Timbre.Organ => n is 1 or 2 or 3 or 4 or 6 or 8 ? 1f / MathF.Sqrt(n) / n : 0,
                Timbre.Reed => n == 1 ? 0.6f : 1 / MathF.Pow(n, 1.2f) * (n % 3 == 0 ? 1.2f : 0.8f),
                _ => n == 1 ? 1 : 0,
            };
            for (int i = 0; i < Size && level > 0; i++)
                wave[i] += level * MathF.Sin(MathF.Tau * (n * i % Size) / Size);
        }
        // Brings each table to a peak of 1, whatever its partials add up to.
        float largest = wave.Max(MathF.Abs);
        for (int i = 0; i < Size; i++)
            wave[i] /= largest;
        return wave;
    }
}
