/*
 * Renders the short effects in code: each entry of All maps a name to a recipe that builds a
 * SoundClip when called. A recipe goes through Make, which creates a Tape, lets the recipe mix
 * voices, drums and tones into it and then finishes it at a loudness. The static constructor adds
 * the numbered sparks and scatters to the same dictionary. Ring and Drop compute raw samples,
 * which Coin, Bubbles and the recipes place in time. Where a recipe calls Room.Around, it does so
 * last, with everything already on the tape. Jingles borrows Run, Coins and Loud from here.
 */
namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>The short sounds of controls, reels and treasures.</summary>
static class Effects
{
    /// <summary>In LUFS, against music at -22.</summary>
    public const float Quiet = -24, Plain = -18, Loud = -14;

    /// <summary>
    /// The constructor registers this many variants, named from spark-1 on, and Spark derives its
    /// pitches and spacing from the number, so a higher count needs no further code.
    /// </summary>
    public const int Sparks = 3;

    /// <summary>Seconds into the anticipation.</summary>
    public const float AnticipationTop = 3.1f;

    /// <summary>
    /// Nothing is rendered here: each value is a delegate that computes its sound anew when called
    /// with the name for the clip. This initializer runs before the body of the static constructor,
    /// which therefore finds the dictionary ready.
    /// </summary>
    public static Dictionary<string, Func<string, SoundClip>> All { get; } = new()
    {
        ["click"] = name => Make(name, 0.12f, Quiet, t =>
        {
            t.Mix(Voice.Marimba.Play(84, 0.04f), 0, 0.6f);
            t.Mix(Drums.Noise(0.03f, 2500, 9000, 0.0005f, 0.008f, 0.5f, 3), 0);
        }),
        ["toggle"] = name => Make(name, 0.2f, Quiet, t =>
        {
            t.Mix(Voice.Marimba.Play(79, 0.04f), 0, 0.6f);
            t.Mix(Voice.Marimba.Play(86, 0.05f), 0.06f, 0.7f);
        }),
        ["pop"] = name => Make(name, 0.2f, Quiet, t => t.Mix(Drop(320, 980, 0.07f, 0.13f), 0)),
        ["bubbles"] = name => Make(name, 1.2f, Quiet, t =>
        {
            // The last bubble starts at 11 * 0.075 + 0.04 = 0.865 seconds at the latest and lasts
            // 0.16, so it ends before the tape does at 1.2. More bubbles or a wider gap need a
            // longer tape.
            Bubbles(t, 12, 0, 0.075f);
            Room.Around(t, 0.3f, 0.2f);
        }, stereo: true),
        ["splash"] = name => Make(name, 0.9f, Plain, t =>
        {
            // The pair closes in as x grows, from (300, 5000) at 0 to (800, 1200) at 1. The
            // envelope is full after the first hundredth and then decays to about 0.0025 at x = 1.
            t.Mix(Drums.Wind(0.8f, x => (300 + 500 * x, 5000 - 3800 * x), x => MathF.Min(1, x / 0.01f) * MathF.Exp(-x * 6), 17), 0);
            Bubbles(t, 7, 0.14f, 0.07f);
        }),
        ["whoosh"] = name => Make(name, 0.55f, Plain, t => t.Mix(Drums.Air(0.5f, 260, 1900, 0.4f), 0)),
        ["fly"] = name => Make(name, 0.8f, Quiet, t =>
        {
            t.Mix(Drums.Air(0.65f, 900, 5200, 0.7f), 0, 0.6f);
            Run(t, Voice.Glass, [84, 86, 88, 91, 93, 96], 0, 0.08f, 0.25f);
        }),
        ["error"] = name => Make(name, 0.45f, Plain, t =>
        {
            t.Mix(Voice.Marimba.Play(58, 0.12f), 0);
            t.Mix(Voice.Marimba.Play(53, 0.2f), 0.13f);
        }),
        ["popup-open"] = name => Make(name, 0.9f, Plain, t =>
        {
            t.Mix(Drums.Air(0.35f, 400, 2800, 0.5f), 0, 0.5f);
            Run(t, Voice.Glass, [72, 76, 79, 84], 0.07f, 0.055f, 0.5f);
            Room.Around(t, 0.35f, 0.3f);
        }),
        ["popup-close"] = name => Make(name, 0.5f, Quiet, t =>
        {
            t.Mix(Drums.Air(0.3f, 2400, 500, 0.3f), 0, 0.5f);
            Run(t, Voice.Glass, [79, 72], 0.02f, 0.07f, 0.5f);
        }),
        ["coin"] = name => Make(name, 0.5f, Plain, t => Coin(t, 0, 0)),
        ["collect"] = name => Make(name, 0.8f, Plain, t =>
        {
            Coin(t, 0, 3);
            Run(t, Voice.Glass, [84, 88, 91], 0.05f, 0.06f, 0.5f);
            Room.Around(t, 0.3f, 0.2f);
        }),
        ["coin-shower"] = name => Make(name, 2.4f, Plain, t =>
        {
            Coins(t, 0, 1.9f, 0.017f, 0.3f, 8);
            Room.Around(t, 0.4f, 0.2f);
        }, stereo: true),
        ["count-up"] = name => Make(name, 0.48f, Quiet, t =>
        {
            // Eight ticks 0.06 apart fill exactly the 0.48 seconds of the tape, so the beat goes
            // on evenly when the loop starts over. Change count, gap and length together.
            for (int i = 0; i < 8; i++)
            {
                t.Mix(Voice.Glass.Play(i % 2 == 0 ? 88 : 91, 0.03f, 0.5f), i * 0.06f, i % 4 == 0 ? 0.6f : 0.42f);
                t.Mix(Drums.Noise(0.02f, 5000, 14000, 0.0005f, 0.006f, 0.4f, (uint)i + 1), i * 0.06f);
            }
        }, loop: true),
        ["count-end"] = name => Make(name, 1.4f, Loud, t =>
        {
            foreach (int pitch in (ReadOnlySpan<int>)[72, 76, 79, 84])
                t.Mix(Voice.Bell.Play(pitch, 0.5f), 0, 0.35f, (pitch - 78) / 8f);
            Coin(t, 0.02f, 2);
            t.Mix(Drums.Crash(0.5f, 0.7f), 0, 0.4f);
            Room.Around(t, 0.5f, 0.3f);
        }),
        ["slam"] = name => Make(name, 1, Loud, t =>
        {
            t.Mix(Drums.Timpani(58), 0, 0.8f);
            t.Mix(Drums.Noise(0.3f, 250, 2400, 0.001f, 0.1f, 1.2f, 14), 0);
            t.Mix(Voice.Bell.Play(50, 0.1f), 0, 0.5f);
            Room.Around(t, 0.5f, 0.3f);
        }),
        ["alarm"] = name => Make(name, 2, Plain, t =>
        {
            // One stroke is computed and mixed 26 times. The last begins at 25 * 0.055 = 1.375 and
            // lasts twice its decay, 0.6 seconds, which just fits into the tape of 2.
            float[] stroke = Ring(1320, 0.3f);
            for (int i = 0; i < 26; i++)
                t.Mix(stroke, i * 0.055f, i % 2 == 0 ? 0.6f : 0.45f);
            Room.Around(t, 0.4f, 0.2f);
        }),
        ["anticipation"] = name => Make(name, AnticipationTop + 0.7f, Loud - 1, Rise, stereo: true),
        ["wild-land"] = name => Make(name, 1.3f, Loud, t =>
        {
            t.Mix(Drums.Kick(), 0, 0.9f);
            Run(t, Voice.Glass, [67, 72, 76, 79, 84, 88], 0, 0.045f, 0.5f);
            t.Mix(Voice.Brass.Play(60, 0.35f), 0, 0.45f);
            t.Mix(Voice.Brass.Play(67, 0.35f), 0, 0.4f);
            Room.Around(t, 0.5f, 0.3f);
        }),
        ["transition"] = name => Make(name, 1.7f, Plain, t =>
        {
            t.Mix(Drums.Air(1.3f, 200, 3000, 0.55f), 0);
            t.Mix(Drums.Swell(0.9f), 0, 0.5f);
            Bubbles(t, 14, 0.3f, 0.06f);
            Run(t, Voice.Harp, [60, 64, 67, 72, 76, 79, 84], 0.35f, 0.07f, 0.4f);
            Room.Around(t, 0.5f, 0.3f);
        }, stereo: true),
        ["magic"] = name => Make(name, 1.6f, Plain, t =>
        {
            Run(t, Voice.Glass, [74, 77, 81, 84, 86, 89, 93, 96], 0, 0.06f, 0.4f);
            t.Mix(Drums.Swell(0.5f, 0.5f), 0, 0.5f);
            Room.Around(t, 0.7f, 0.45f);
        }, stereo: true),
        ["chest-open"] = name => Make(name, 1.8f, Loud, t =>
        {
            t.Mix(Drums.Kick(), 0, 0.7f);
            t.Mix(Drums.Noise(0.2f, 300, 1200, 0.01f, 0.12f, 0.6f, 8), 0.02f);
            // Eight notes 0.05 apart end at 0.51, where the string chord enters; the two coins
            // follow at 0.55 and 0.68. Moving the run means moving these too.
            Run(t, Voice.Harp, [60, 64, 67, 72, 76, 79, 84, 88], 0.16f, 0.05f, 0.5f);
            foreach (int pitch in (ReadOnlySpan<int>)[72, 76, 79])
                t.Mix(Voice.Strings.Play(pitch, 0.7f), 0.5f, 0.35f);
            Coin(t, 0.55f, 0, 0.6f);
            Coin(t, 0.68f, 4, 0.6f);
            Room.Around(t, 0.6f, 0.35f);
        }, stereo: true),
        ["unlock"] = name => Make(name, 1, Plain, t =>
        {
            t.Mix(Drums.Noise(0.06f, 1500, 6000, 0.001f, 0.02f, 0.9f, 5), 0);
            t.Mix(Drums.Noise(0.08f, 900, 4000, 0.001f, 0.03f, 0.9f, 6), 0.1f);
            Run(t, Voice.Bell, [76, 83, 88], 0.16f, 0.08f, 0.5f);
            Room.Around(t, 0.4f, 0.3f);
        }),
        ["chain"] = name => Make(name, 0.7f, Quiet, t =>
        {
            // A fixed seed gives the same rattle on each rendering. The order of the draws below
            // matters as well: another draw in between changes what follows it.
            Random random = new(4);
            for (int i = 0; i < 11; i++)
            {
                // The random delay of up to 0.02 is shorter than the gap of 0.042, so the links
                // never overtake one another. Strength falls from 1 to 0.3 over the eleven.
                float at = i * 0.042f + random.NextSingle() * 0.02f, strength = 1 - i * 0.07f;
                t.Mix(Voice.Bell.Play(random.Next(72, 84), 0.03f), at, 0.7f * strength);
                t.Mix(Drums.Noise(0.04f, 700, 2000, 0.0005f, 0.014f, 0.5f, (uint)i + 50), at, strength);
            }
            Room.Around(t, 0.25f, 0.2f);
        }),
        ["wheel-tick"] = name => Make(name, 0.09f, Quiet, t =>
        {
            t.Mix(Voice.Marimba.Play(76, 0.02f), 0, 0.6f);
            t.Mix(Drums.Noise(0.03f, 2000, 8000, 0.0005f, 0.01f, 0.8f, 7), 0);
        }),
        ["flip"] = name => Make(name, 0.28f, Plain, t =>
        {
            t.Mix(Drums.Air(0.2f, 900, 4200, 0.6f), 0, 0.6f);
            t.Mix(Voice.Marimba.Play(81, 0.04f), 0.13f, 0.5f);
        }),
        ["boom"] = name => Make(name, 1.8f, Loud, t =>
        {
            t.Mix(Drums.Timpani(48), 0, 1.2f);
            t.Mix(Drums.Noise(1.4f, 60, 900, 0.002f, 0.7f, 0.9f, 12), 0);
            t.Mix(Drums.Crash(0.7f, 0.9f), 0, 0.5f);
            Room.Around(t, 0.8f, 0.4f);
        }, stereo: true),
        ["lightning"] = name => Make(name, 1.5f, Loud, t =>
        {
            // Seven cracks within about 0.2 seconds, each weaker than the last, from 1 down to
            // 0.4. i % 2 - 0.5f puts them by turns at -0.5 and 0.5.
            for (int i = 0; i < 7; i++)
                t.Mix(Drums.Noise(0.12f, 1300 - i * 150, 4200, 0.0005f, 0.04f, 1 - i * 0.1f, (uint)i + 30), i * 0.034f, 1, i % 2 - 0.5f);
            t.Mix(Drums.Noise(1.3f, 50, 500, 0.01f, 0.6f, 1.2f, 41), 0.1f);
            Room.Around(t, 0.8f, 0.35f);
        }, stereo: true),
    };

    static Effects()
    {
        // The lambda runs long after this loop, so it needs a number of its own. A foreach
        // variable is new on each pass; the counter of a for loop would be shared, and all
        // variants would see its final value.
        foreach (int number in Enumerable.Range(0, Sparks))
            All[$"spark-{number + 1}"] = name => Make(name, 0.8f, Plain - 3, t => Spark(t, number));
        // Five is the length of steps in Scatter, which number indexes; a sixth would fail there
        // when rendered. Loudness climbs by 1 each time, from -16.5 to -12.5.
        foreach (int number in Enumerable.Range(0, 5))
            All[$"scatter-land-{number + 1}"] = name => Make(name, 1.6f, Plain + 1.5f + number, t => Scatter(t, number));
    }

    /// <summary>
    /// Plays the pitches one after another while moving from side -0.7 to 0.7. Four notes sit at
    /// -0.7, -0.23, 0.23 and 0.7. Math.Max keeps a single note from dividing by zero; it stays at
    /// -0.7. No pitches, no sound.
    /// </summary>
    public static void Run(Tape t, Voice voice, ReadOnlySpan<int> pitches, float at, float gap, float level)
    {
        for (int i = 0; i < pitches.Length; i++)
            t.Mix(voice.Play(pitches[i], 0.3f), at + i * gap, level, 0.7f * (2f * i / Math.Max(1, pitches.Length - 1) - 1));
    }

    /// <param name="gap">The shortest time from one coin to the next, which may last three times as long.</param>
    public static void Coins(Tape t, float from, float until, float gap, float level, int seed)
    {
        // The coins are computed once for steps -3 to 7 and then drawn from, since a shower
        // strikes far more often than there are kinds.
        const int Kinds = 11;
        Random random = new(seed);
        float[][] coins = [.. Enumerable.Range(0, Kinds).Select(kind => Coin(kind - 3))];
        // The step is between one and three times gap, so gap must be above zero or the loop never
        // ends. With 0.017 it averages 0.034, about 56 coins in 1.9 seconds. Each coin's level
        // lies between level and twice that.
        for (float at = from; at < until; at += gap * (1 + 2 * random.NextSingle()))
            t.Mix(coins[random.Next(Kinds)], at, level * (1 + random.NextSingle()), random.NextSingle() * 1.7f - 0.85f);
    }

    /// <summary>
    /// higher counts in quarter tones, 24 to the octave, and may be negative.
    /// </summary>
    static void Coin(Tape t, float at, int higher, float level = 0.7f) => t.Mix(Coin(higher), at, level);

    /// <summary>It falls, and falls again.</summary>
    static float[] Coin(int higher)
    {
        // 45 milliseconds in samples. The multiplication has to come first, as 45 / 1000 alone is
        // zero in whole numbers.
        const int Pause = Tape.Rate * 45 / 1000;
        // Silence in front of the second ring delays it, so that adding both arrays index by index
        // gives two strikes. The second ring is the longer one, and the loop below checks the end
        // of the first.
        float[] first = Ring(2450 * MathF.Pow(2, higher / 24f), 0.16f), sound = [.. new float[Pause], .. Ring(3270 * MathF.Pow(2, higher / 24f), 0.28f)];
        for (int i = 0; i < sound.Length; i++)
            sound[i] = sound[i] * 0.6f + (i < first.Length ? first[i] * 0.5f : 0);
        return sound;
    }

    public static SoundClip Make(string name, float seconds, float loudness, Action<Tape> play, bool loop = false, bool stereo = false)
    {
        Tape tape = new(seconds, loop);
        // The recipe has to fill the tape before Finish turns it into a clip.
        play(tape);
        return tape.Finish(name, loudness, stereo);
    }

    /// <summary>A small bolt, for those that strike again and again.</summary>
    static void Spark(Tape t, int number)
    {
        // number also spreads the last argument of the noise: 60 to 64, 67 to 71 and 74 to 78, so
        // no two variants share a value.
        for (int i = 0; i < 5; i++)
            t.Mix(Drums.Noise(0.09f, 900 + number * 250 - i * 120, 3400 + number * 500, 0.0005f, 0.03f, 1 - i * 0.15f, (uint)(i + number * 7) + 60), i * (0.03f + number * 0.008f));
        t.Mix(Voice.Glass.Play(79 + number * 3, 0.2f), 0.01f, 0.35f);
        t.Mix(Drums.Tom(90 + number * 14), 0, 0.7f);
        Room.Around(t, 0.5f, 0.25f);
    }

    /// <summary>Each one that lands strikes the next step of a chord, and louder.</summary>
    static void Scatter(Tape t, int count)
    {
        int[] steps = [67, 72, 76, 79, 84];
        t.Mix(Drums.Kick(), 0, 0.6f);
        // The newest step sounds at once and loudest, the earlier ones trail 0.02 apart below it.
        // For count 2 that is 88 at 0, 84 at 0.02 and 79 at 0.04.
        for (int i = 0; i <= count; i++)
            t.Mix(Voice.Bell.Play(steps[i] + 12, 0.5f), (count - i) * 0.02f, i == count ? 0.7f : 0.28f, i * 0.3f - 0.6f);
        t.Mix(Voice.Glass.Play(steps[count] + 24, 0.4f), 0.03f, 0.3f);
        // From the third scatter on, a run climbs the octave above the newest step: for count 2 it
        // is 88, 92, 95, 100.
        if (count >= 2)
            Run(t, Voice.Glass, [steps[count] + 12, steps[count] + 16, steps[count] + 19, steps[count] + 24], 0.08f, 0.05f, 0.35f);
        Room.Around(t, 0.6f, 0.35f);
    }

    /// <summary>
    /// Trembling strings that climb the scale ever louder over a heart that beats ever faster. The whole chord marks the top.
    /// </summary>
    static void Rise(Tape t)
    {
        // Must not exceed the length of scale, which step indexes. Each step lasts 3.1 / 11, about
        // 0.28 seconds.
        const int Steps = 11;
        const float Step = AnticipationTop / Steps;
        int[] scale = [0, 2, 3, 5, 7, 8, 10, 12, 14, 15, 17];
        for (int step = 0; step < Steps; step++)
            foreach (int pitch in (ReadOnlySpan<int>)[50, 57, 62])
            {
                // The same tone is struck four times within a step, about 0.07 seconds apart,
                // which makes the trembling. Its level grows by 17 percent a step, from 0.07 to
                // about 0.34.
                float[] tone = Voice.Strings.Play(pitch + scale[step], 0.07f);
                for (int shake = 0; shake < 4; shake++)
                    t.Mix(tone, step * Step + shake * Step / 4, 0.07f * MathF.Pow(1.17f, step), (pitch - 56) / 8f);
            }
        // Written backwards from the top: intervals of 0.13, 0.147, 0.166 and so on grow towards
        // the start, so forwards the beats quicken and one lands exactly on the top. They also
        // grow stronger, from about 0.25 to 0.6.
        for (float at = AnticipationTop, beat = 0.13f; at > 0; at -= beat, beat *= 1.13f)
            t.Mix(Drums.Kick(), at, 0.25f + 0.35f * at / AnticipationTop);
        t.Mix(Drums.Swell(AnticipationTop), 0, 0.4f);
        foreach (int pitch in (ReadOnlySpan<int>)[69, 74, 81, 86])
            t.Mix(Voice.Glass.Play(pitch, 0.5f), AnticipationTop, 0.3f, (pitch - 77) / 12f);
        Room.Around(t, 0.5f, 0.25f);
    }

    static void Bubbles(Tape t, int count, float from, float gap)
    {
        // Seeded with the count, so equal counts give equal bubbles. The start is usually below
        // the end and the tone rises, but a draw such as 750 and 710 makes it sink a little.
        Random random = new(count);
        for (int i = 0; i < count; i++)
            t.Mix(Drop(260 + random.Next(500), 700 + random.Next(900), 0.05f, 0.1f), from + i * gap + random.NextSingle() * 0.04f, 0.3f + 0.4f * random.NextSingle(), random.NextSingle() * 2 - 1);
    }

    /// <summary>The partials of a small metal disc.</summary>
    static float[] Ring(float frequency, float decay)
    {
        // Twice the decay is long enough for the lowest partial to fall to about 0.012 of its
        // start.
        float[] sound = new float[(int)(decay * 2 * Tape.Rate)], sine = Waves.Get(Timbre.Sine, frequency);
        foreach ((float ratio, float level) in (ReadOnlySpan<(float, float)>)[(1, 0.5f), (1.483f, 0.35f), (2.07f, 0.22f), (2.93f, 0.1f)])
        {
            // step is in cycles per sample. fall is applied once a sample, so that after decay
            // seconds exp(-2.2 * ratio) remains: 0.11 for the lowest partial but 0.0016 for the
            // highest, which dies first.
            float step = frequency * ratio / Tape.Rate, now = level, fall = MathF.Exp(-2.2f * ratio / (decay * Tape.Rate));
            // step stays constant, so the test drops a whole partial that comes near half the
            // sample rate, where it would fold back as a false tone. The ramp over 24 samples
            // avoids a click.
            for (int i = 0; i < sound.Length && step < 0.45f; i++, now *= fall)
                sound[i] += now * Waves.At(sine, step * i) * MathF.Min(1, i / 24f);
        }
        return sound;
    }

    /// <summary>A tone that glides, as a bubble does.</summary>
    static float[] Drop(float from, float to, float glide, float length)
    {
        float[] sound = new float[(int)(length * 1.6f * Tape.Rate)];
        float phase = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            float t = i / (float)Tape.Rate;
            // The phase is summed sample by sample because the frequency changes; multiplying the
            // current frequency by the time would overshoot the glide. From 320 to 980 in 0.07
            // seconds, the tone is at 650 after 0.035 and then holds 980. glide must be above
            // zero, or the first sample is not a number and spoils the rest.
            phase += (from + (to - from) * MathF.Min(1, t / glide)) / Tape.Rate;
            // Fades in over 4 milliseconds and out over the last 200 samples, down to exactly
            // zero, so neither end clicks.
            sound[i] = MathF.Sin(MathF.Tau * phase) * MathF.Min(1, t / 0.004f) * MathF.Exp(-3 * t / length) * MathF.Min(1, (sound.Length - 1 - i) / 200f);
        }
        return sound;
    }
}
