/*
 * Turns samples into one loudness figure. Listen runs each channel through two filters, head and
 * then ground, and returns the power of each step of 0.05 s; Loudest and Average pick steps from
 * that, and InLufs turns the result into decibels. An empty recording has no steps, and both
 * measures throw on it.
 */
namespace Pelmora.Content;

/// <summary>Measures as people hear: high tones count more than low ones (ITU-R BS.1770, in LUFS).</summary>
static class Ears
{
    const int StepsASecond = 20, Moment = 8;

    static readonly (float B0, float B1, float B2, float A1, float A2) head = Shelf(1681.97f, 0.70718f, 4), ground = Cut(38.135f, 0.50033f);

    /// <summary>The loudest 0.4 seconds.</summary>
    public static float Loudest(params ReadOnlySpan<float[]> channels)
    {
        float[] powers = Listen(channels);
        // Windows slide by one step. Those at the end hold fewer than 8 steps but are still
        // divided by 8, so a sound of 0.1 s counts as if silence followed, 6 dB below its own
        // level.
        return InLufs(Enumerable.Range(0, powers.Length).Max(i => powers.Skip(i).Take(Moment).Sum()) / Moment);
    }

    /// <summary>Without pauses.</summary>
    public static float Average(params ReadOnlySpan<float[]> channels)
    {
        float[] powers = Listen(channels);
        // A pause is anything over 10 dB below the plain mean. In pure silence the limit is 0, and
        // ">=" then keeps all steps where ">" would leave none to average.
        float pause = powers.Average() / 10;
        return InLufs(powers.Where(power => power >= pause).Average());
    }

    /// <summary>The power of each twentieth of a second.</summary>
    static float[] Listen(ReadOnlySpan<float[]> channels)
    {
        const int Step = Tape.Rate / StepsASecond;
        // Rounded up, so a last partial step counts too. The first channel sets the length, and
        // the others should match it.
        float[] powers = new float[(channels[0].Length + Step - 1) / Step];
        foreach (float[] channel in channels)
        {
            float x1 = 0, x2 = 0, y1 = 0, y2 = 0, z1 = 0, z2 = 0;
            for (int step = 0; step < powers.Length; step++)
            {
                float sum = 0;
                foreach (float x in channel.AsSpan(step * Step, Math.Min(Step, channel.Length - step * Step)))
                {
                    // Both filters need the y values from before this sample, so the histories
                    // shift only after z is known.
                    float y = head.B0 * x + head.B1 * x1 + head.B2 * x2 - head.A1 * y1 - head.A2 * y2;
                    float z = ground.B0 * y + ground.B1 * y1 + ground.B2 * y2 - ground.A1 * z1 - ground.A2 * z2;
                    (x2, x1) = (x1, x);
                    (y2, y1) = (y1, y);
                    (z2, z1) = (z1, z);
                    sum += z * z;
                }
                // Channels add up instead of being averaged: the same signal on two reads 3 dB
                // louder than on one.
                powers[step] += sum / Step;
            }
        }
        return powers;
    }

    /// <summary>
    /// The tiny addend puts silence at about -120.7 instead of minus infinity.
    /// </summary>
    static float InLufs(float power) => -0.691f + 10 * MathF.Log10(power + 1e-12f);

    /// <summary>Raises what lies above a frequency, as a head does.</summary>
    static (float, float, float, float, float) Shelf(float frequency, float width, float gain)
    {
        float k = MathF.Tan(MathF.PI * frequency / Tape.Rate), high = MathF.Pow(10, gain / 20), middle = MathF.Sqrt(high), all = 1 + k / width + k * k;
        return ((high + middle * k / width + k * k) / all, 2 * (k * k - high) / all, (high - middle * k / width + k * k) / all, 2 * (k * k - 1) / all, (1 - k / width + k * k) / all);
    }

    /// <summary>Takes away what lies below a frequency.</summary>
    static (float, float, float, float, float) Cut(float frequency, float width)
    {
        float k = MathF.Tan(MathF.PI * frequency / Tape.Rate), all = 1 + k / width + k * k;
        // The factors 1, -2, 1 add up to 0, so a constant offset has no lasting effect on the
        // power.
        return (1, -2, 1, 2 * (k * k - 1) / all, (1 - k / width + k * k) / all);
    }
}
