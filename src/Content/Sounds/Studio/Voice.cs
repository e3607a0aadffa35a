/*
 * Turns the description of an instrument into the samples of one tone at Tape.Rate. Play reckons
 * frequency and length, then fills a fresh buffer in one of two ways: Vibrate runs a string when
 * Pluck is above 0; otherwise Oscillate reads tables from Waves and ends with Close if a filter is
 * set. Shape comes last in both cases and lays attack, decay, release and level over the buffer in
 * place. Even the noise is seeded from the frequency, so the same arguments give the same samples.
 */
namespace Pelmora.Content;

/// <summary>An instrument: how a tone begins, sounds and fades.</summary>
sealed record Voice
{
    public Timbre Timbre { get; init; } = Timbre.Warm;

    /// <summary>Several oscillators, slightly out of tune, make a sound broad.</summary>
    public int Unison { get; init; } = 1;

    /// <summary>In hundredths of a semitone.</summary>
    public float Detune { get; init; } = 8;

    public float Attack { get; init; } = 0.004f;

    /// <summary>The time after which a struck tone has lost most of its strength; 0 for tones that are held.</summary>
    public float Decay { get; init; }

    /// <summary>What remains of a tone that decays while it is held.</summary>
    public float Sustain { get; init; }

    public float Release { get; init; } = 0.08f;

    /// <summary>A second oscillator that bends the first: metal and glass.</summary>
    public float BendRatio { get; init; }

    /// <summary>
    /// How far the second oscillator pushes the phase: Bend / pi periods at strength 1, less for
    /// softer tones. Bell's 1.5 gives 0.48; above pi the phase could fall below the -1 that
    /// Waves.At accepts.
    /// </summary>
    public float Bend { get; init; }

    public float BendDecay { get; init; } = 0.2f;

    /// <summary>The filter opens this many octaves above the tone and closes to the second number.</summary>
    public (float Open, float Closed, float Time) Filter { get; init; } = (12, 12, 1);

    /// <summary>
    /// Roughly in semitones: 0.12 sways the pitch by 0.7 percent, or 12 cents, either way.
    /// </summary>
    public float Vibrato { get; init; }

    /// <summary>Breath.</summary>
    public float Noise { get; init; }

    /// <summary>Strings that are plucked instead of oscillators; brightness 0 to 1.</summary>
    public float Pluck { get; init; }

    public float Level { get; init; } = 1;

    public static readonly Voice Bell = new() { Timbre = Timbre.Sine, Decay = 1.5f, BendRatio = 3.53f, Bend = 1.5f, BendDecay = 0.5f, Release = 0.9f, Level = 0.62f };
    public static readonly Voice Glass = new() { Timbre = Timbre.Sine, Decay = 0.75f, BendRatio = 5.02f, Bend = 0.55f, BendDecay = 0.12f, Release = 0.5f, Level = 0.7f };
    public static readonly Voice Marimba = new() { Timbre = Timbre.Sine, Decay = 0.42f, BendRatio = 4, Bend = 0.7f, BendDecay = 0.04f, Release = 0.25f, Level = 0.95f };
    public static readonly Voice Piano = new() { Timbre = Timbre.Warm, Unison = 2, Detune = 3, Decay = 1.3f, Filter = (4, 1.5f, 0.5f), BendRatio = 7, Bend = 0.12f, BendDecay = 0.03f, Release = 0.2f, Level = 0.8f };
    public static readonly Voice Harp = new() { Pluck = 0.55f, Decay = 2.2f, Release = 0.6f, Level = 0.95f };
    public static readonly Voice Guitar = new() { Pluck = 0.85f, Decay = 1.3f, Release = 0.2f, Level = 0.8f };
    public static readonly Voice Pad = new() { Timbre = Timbre.Saw, Unison = 5, Detune = 13, Attack = 0.55f, Release = 1, Filter = (2.2f, 1.7f, 2), Level = 0.5f };
    public static readonly Voice Strings = new() { Timbre = Timbre.Saw, Unison = 4, Detune = 11, Attack = 0.09f, Release = 0.35f, Filter = (3.4f, 2.8f, 0.8f), Vibrato = 0.12f, Level = 0.5f };
    public static readonly Voice Brass = new() { Timbre = Timbre.Saw, Unison = 3, Detune = 7, Attack = 0.03f, Release = 0.12f, Filter = (4.2f, 2.4f, 0.22f), Vibrato = 0.06f, Level = 0.62f };
    public static readonly Voice Flute = new() { Timbre = Timbre.Sine, Attack = 0.06f, Release = 0.14f, Vibrato = 0.16f, Noise = 0.03f, BendRatio = 2, Bend = 0.22f, BendDecay = 9, Level = 0.7f };
    public static readonly Voice Reed = new() { Timbre = Timbre.Reed, Attack = 0.04f, Release = 0.1f, Vibrato = 0.2f, Filter = (3.4f, 2.7f, 0.3f), Level = 0.5f };
    public static readonly Voice Bass = new() { Timbre = Timbre.Warm, Attack = 0.008f, Decay = 0.6f, Sustain = 0.5f, Release = 0.08f, Filter = (3.6f, 2.4f, 0.25f), Level = 0.55f };
    public static readonly Voice Organ = new() { Timbre = Timbre.Organ, Unison = 2, Detune = 4, Attack = 0.012f, Release = 0.06f, Vibrato = 0.05f, Level = 0.55f };

    /// <summary>One tone. Pitch counts semitones, 69 is the a of 440 Hz.</summary>
    public float[] Play(float pitch, float seconds, float strength = 1)
    {
        float frequency = 440 * MathF.Pow(2, (pitch - 69) / 12), total = seconds + Release * 2;
        // After four decays a struck tone is down to e^-8.8, about 0.00015, so the rest would be
        // silence. A Marimba tone of 3 seconds ends at 1.68 instead of 3.5.
        if (Decay > 0 && Sustain == 0)
            total = MathF.Min(total, Decay * 4);
        float[] sound = new float[Math.Max(64, (int)(total * Tape.Rate))];
        if (Pluck > 0)
            Vibrate(sound, frequency);
        else
            Oscillate(sound, frequency, strength);
        Shape(sound, seconds, strength * Level);
        return sound;
    }

    /// <summary>Noise from -1 to 1, the same for the same state.</summary>
    public static float Chance(ref uint state)
    {
        // Xorshift: a state of 0 would stay 0 forever, which is why both callers set the lowest
        // bit of their seed.
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state / (float)int.MaxValue;
    }

    void Oscillate(float[] sound, float frequency, float strength)
    {
        float[] wave = Waves.Get(Timbre, frequency), sine = Waves.Get(Timbre.Sine, frequency);
        // Oscillators out of tune add up in power rather than in height, so dividing by the root
        // of their number keeps the loudness about even.
        float share = 1 / MathF.Sqrt(Unison), bendFall = MathF.Exp(-1 / (BendDecay * Tape.Rate));
        for (int i = 0; i < Unison; i++)
        {
            // Spread evenly from -Detune to Detune: five oscillators at 13 get -13, -6.5, 0, 6.5
            // and 13 cents. A single one is treated apart, as Unison - 1 would divide by 0.
            float cents = Unison == 1 ? 0 : Detune * (2f * i / (Unison - 1) - 1), step = frequency * MathF.Pow(2, cents / 1200) / Tape.Rate;
            const float VibratoRise = 1 / (0.3f * Tape.Rate);
            float phase = i * 0.37f, bend = 0, bendLevel = Bend * (0.5f + 0.5f * strength) / MathF.PI, sway = i * 0.2f;
            for (int n = 0; n < sound.Length; n++)
            {
                float now = step;
                if (Vibrato > 0)
                {
                    sway += 5.3f / Tape.Rate;
                    now *= 1 + Vibrato * 0.058f * MathF.Min(1, n * VibratoRise) * Waves.At(sine, sway);
                }
                phase += now;
                if (phase >= 1)
                    phase -= 1;
                float at = phase;
                if (bendLevel > 0.0005f)
                {
                    bend += step * BendRatio;
                    if (bend >= 1)
                        bend -= 1;
                    at += bendLevel * Waves.At(sine, bend);
                    bendLevel *= bendFall;
                }
                sound[n] += Waves.At(wave, at) * share;
            }
        }
        uint state = (uint)(frequency * 977) | 1;
        for (int n = 0; n < sound.Length && Noise > 0; n++)
            sound[n] += Noise * Chance(ref state);
        // The default of 12 octaves means no filter.
        if (Filter.Open < 11)
            Close(sound, frequency);
    }

    /// <summary>A filter that follows the tone: bright at first, then softer.</summary>
    void Close(float[] sound, float frequency)
    {
        float low = 0, band = 0, k = 0;
        for (int n = 0; n < sound.Length; n++)
        {
            if (n % 32 == 0)
            {
                // Piano at 440 Hz starts 4 octaves up at 7040 Hz, capped to 4800, and closes
                // towards 1.5 octaves, about 1245 Hz. The cap holds k to 0.91, as this kind of
                // filter runs away when k is too large.
                float octaves = Filter.Closed + (Filter.Open - Filter.Closed) * MathF.Exp(-n / (Filter.Time * Tape.Rate));
                k = 2 * MathF.Sin(MathF.PI * MathF.Min(Tape.Rate * 0.15f, frequency * MathF.Pow(2, octaves)) / Tape.Rate);
            }
            low += k * band;
            band += k * (sound[n] - low - band * 1.1f);
            sound[n] = low;
        }
    }

    /// <summary>A burst of noise that runs round and round through a soft filter: a string.</summary>
    void Vibrate(float[] sound, float frequency)
    {
        // High strings would die at once if they were as soft as low ones.
        float soft = 0.5f + 0.49f * MathF.Max(Pluck, MathF.Min(0.99f, frequency / 900)), period = Tape.Rate / frequency - (1 - soft) / soft;
        // The soft filter itself delays by (1 - soft) / soft samples, so the line is made that
        // much shorter. Harp at 440 Hz: 72.73 - 0.30 = 72.43, which gives a line of 72 and a tune
        // of 0.43.
        int length = Math.Max(2, (int)period);
        // The loss is per round, so that the string falls by 60 dB in 2.2 * Decay seconds, besides
        // what the filter takes. Decay must be above 0 here: otherwise loss is 0 and only the
        // first round sounds.
        float tune = period - length, loss = MathF.Pow(0.001f, 1 / (frequency * Decay * 2.2f)), last = 0, held = 0, before = 0;
        float[] line = new float[length];
        uint state = (uint)(frequency * 131) | 1;
        for (int i = 0; i < line.Length; i++)
            line[i] = held += (Chance(ref state) - held) * (0.25f + 0.7f * Pluck);
        // A constant offset would pass the soft filter unhindered and linger in the line, so it is
        // taken out first.
        float mean = line.Average();
        for (int i = 0; i < line.Length; i++)
            line[i] -= mean;
        for (int n = 0, place = 0; n < sound.Length; n++)
        {
            float now = line[place];
            sound[n] = now * 1.6f;
            // Two steps in one: mixing this sample with the one before by tune makes up the
            // fraction of the delay, and soft smooths the result, so high overtones die first.
            last = (now * (1 - tune) + before * tune) * soft + last * (1 - soft);
            before = now;
            line[place] = last * loss;
            if (++place == line.Length)
                place = 0;
        }
    }

    void Shape(float[] sound, float seconds, float level)
    {
        // A plucked string already dies away in its line, so only oscillators get a decay here.
        float struck = 1, fall = Decay > 0 && Pluck == 0 ? MathF.Exp(-2.2f / (Decay * Tape.Rate)) : 1;
        float release = 1, releaseFall = MathF.Exp(-2.2f / (MathF.Max(0.01f, Release) * Tape.Rate)), rise = MathF.Max(1, Attack * Tape.Rate);
        int held = (int)(seconds * Tape.Rate), end = Math.Min(sound.Length, Tape.Rate / 100);
        for (int n = 0; n < sound.Length; n++)
        {
            float now = MathF.Min(1, n / rise) * (Sustain + (1 - Sustain) * struck) * release;
            struck *= fall;
            if (n > held)
                release *= releaseFall;
            // The last 10 milliseconds run down to 0 at the final sample, so a tone cut short by
            // Play's limit doesn't click.
            sound[n] *= level * now * MathF.Min(1, (sound.Length - 1 - n) / (float)end);
        }
    }
}
