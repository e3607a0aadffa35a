/*
 * Makes each sound from scratch as an array of samples at Tape.Rate, which callers mix onto a
 * tape. Struck drums come from Skin, a sine with falling pitch plus a burst of noise. The rest
 * goes through Wind, which filters noise into a moving band; Noise and Air only supply it with
 * curves for band and level. Decay times mean the same in Noise and Skin: after that long, a sound
 * is down to about a ninth, exp(-2.2).
 */
namespace Pelmora.Content;

/// <summary>Sounds without a pitch: drums, cymbals, air, water and metal.</summary>
static class Drums
{
    public static float[] Kick(float strength = 1) => Skin(150, 46, 0.045f, 0.32f, strength, 0.02f);

    public static float[] Tom(float pitch, float strength = 1) => Skin(pitch * 1.5f, pitch, 0.05f, 0.4f, strength, 0.05f);

    public static float[] Timpani(float pitch, float strength = 1) => Skin(pitch * 1.12f, pitch, 0.06f, 1.3f, strength, 0.08f);

    public static float[] Snare(float strength = 1)
    {
        // The skin lasts 0.12 * 2.2 = 0.264 s, a little longer than the rattle's 0.26 s, so the
        // loop below checks both lengths and drops the skin's faded tail.
        float[] skin = Skin(240, 180, 0.02f, 0.12f, strength * 0.6f, 0), rattle = Noise(0.26f, 1800, 7000, 0.001f, 0.11f, strength * 0.75f, 5);
        for (int i = 0; i < skin.Length && i < rattle.Length; i++)
            rattle[i] += skin[i];
        return rattle;
    }

    public static float[] Clap(float strength = 1)
    {
        float[] sound = Noise(0.3f, 900, 3600, 0.001f, 0.1f, strength, 9);
        // Three bursts in the first 30 ms. The remainder keeps the minus sign, so within each 10
        // ms the exponent runs from 0 to -3.8 and the factor from 1 to about 0.27, then jumps back
        // to 1.
        for (int i = 0; i < Tape.Rate * 3 / 100; i++)
            sound[i] *= 0.25f + 0.75f * MathF.Exp(-i / (float)Tape.Rate % 0.01f * 380);
        return sound;
    }

    public static float[] Hat(float strength = 1, float length = 0.05f) => Noise(length * 3, 7500, 15000, 0.0005f, length, strength * 0.5f, 3);

    public static float[] Shaker(float strength = 1) => Noise(0.12f, 5200, 12000, 0.02f, 0.05f, strength * 0.4f, 13);

    public static float[] Crash(float strength = 1, float length = 1.6f) => Noise(length * 1.6f, 3400, 14000, 0.002f, length, strength * 0.55f, 21);

    /// <summary>A cymbal that swells up to a beat.</summary>
    public static float[] Swell(float seconds, float strength = 1) =>
        Wind(seconds, _ => (2600, 13000), t => strength * 0.6f * MathF.Pow(t / seconds, 2.6f), 27);

    /// <summary>Noise between two frequencies that rises and dies away.</summary>
    public static float[] Noise(float seconds, float from, float to, float attack, float decay, float level, uint seed) =>
        Wind(seconds, _ => (from, to), t => level * MathF.Min(1, t / attack) * MathF.Exp(-2.2f * MathF.Max(0, t - attack) / decay), seed);

    /// <summary>Moving air, from one pitch through another.</summary>
    /// <param name="peak">Where it is loudest, as a share of its length.</param>
    public static float[] Air(float seconds, float from, float to, float peak) => Wind(seconds, t =>
    {
        // Reaches the pitch "to" at the peak and stays there. From 250 to 1900 Hz, halfway to the
        // peak gives 250 * 7.6^0.707, about 1050 Hz. The peak must be above 0, as it is a divisor.
        float middle = from * MathF.Pow(to / from, MathF.Sin(MathF.PI / 2 * MathF.Min(1, t / seconds / peak)));
        return (middle * 0.6f, middle * 1.5f);
    }, t => MathF.Pow(MathF.Max(0, t < peak * seconds ? t / (peak * seconds) : (seconds - t) / (seconds * (1 - peak))), 1.6f), 19);

    /// <summary>Noise whose band and strength change over time.</summary>
    public static float[] Wind(float seconds, Func<float, (float From, float To)> band, Func<float, float> level, uint seed)
    {
        float[] sound = new float[(int)(seconds * Tape.Rate)];
        // Setting the lowest bit keeps the state from being 0, even for seed 0.
        uint state = seed * 2654435761u | 1;
        float low1 = 0, low2 = 0, high1 = 0, high2 = 0, a = 0, b = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            float t = i / (float)Tape.Rate;
            // The band is worked out once in 32 samples to save exponentials; the level follows
            // every sample.
            if (i % 32 == 0)
            {
                (float from, float to) = band(t);
                a = 1 - MathF.Exp(-MathF.Tau * MathF.Min(to, Tape.Rate * 0.45f) / Tape.Rate);
                b = 1 - MathF.Exp(-MathF.Tau * from / Tape.Rate);
            }
            // Two low-passes in a row, then two high-passes, each made by subtracting what a slow
            // follower has tracked. The order matters, as each stage reads the one just updated.
            low1 += a * (Voice.Chance(ref state) - low1);
            low2 += a * (low1 - low2);
            high1 += b * (low2 - high1);
            high2 += b * (low2 - high1 - high2);
            // The last 160 samples fade to exactly 0, so that a sound cut off while still loud,
            // such as Swell, ends without a click.
            sound[i] = (low2 - high1 - high2) * level(t) * 2.2f * MathF.Min(1, (sound.Length - 1 - i) / 160f);
        }
        return sound;
    }

    /// <summary>A skin whose tone falls as it is struck.</summary>
    static float[] Skin(float from, float to, float bend, float decay, float level, float click)
    {
        float[] sound = new float[(int)(decay * 2.2f * Tape.Rate)];
        float phase = 0;
        uint state = 77;
        for (int i = 0; i < sound.Length; i++)
        {
            float t = i / (float)Tape.Rate;
            // Phase adds up in cycles, so the tone bends without jumps. Kick starts at 150 Hz and
            // has fallen to about 84 Hz after 0.045 s, on its way to 46.
            phase += (to + (from - to) * MathF.Exp(-t / bend)) / Tape.Rate;
            sound[i] = level * MathF.Min(1, (sound.Length - 1 - i) / 300f)
                * (MathF.Sin(MathF.Tau * phase) * MathF.Exp(-2.2f * t / decay) * MathF.Min(1, t / 0.001f) + click * Voice.Chance(ref state) * MathF.Exp(-t / 0.004f) * 8);
        }
        return sound;
    }
}
