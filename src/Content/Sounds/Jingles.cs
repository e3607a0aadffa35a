/*
 * Composes the celebrations, each a recipe in All that writes notes by the beat through a Score
 * onto a Tape. Make takes the length of that tape from Lengths, so the two tables must share their
 * keys. Most of the larger wins and the jackpot are one March with different arguments: it calls
 * Band for each chord, then adds a closing chord, a glass run and coins. Triad and Triple build
 * the chords for marches and single pieces alike. Times given to a Score are in beats, those given
 * to a Tape or to Effects in seconds.
 */
namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>Short pieces that celebrate: the larger the win, the longer the build-up and the fuller the band.</summary>
static class Jingles
{
    /// <summary>How loud small wins are, in LUFS. A march grows from there with each chord, so that a longer one ends louder.</summary>
    public const float Small = -18;

    /// <summary>
    /// Decibels for each chord. March uses it twice: for the loudness of the clip and for the swell
    /// from chord to chord within it.
    /// </summary>
    const float Growth = 0.55f;

    static readonly int[] major = [0, 4, 7], minor = [0, 3, 7];

    /// <summary>The chords of a march, two beats each: distance from the key, and whether minor.</summary>
    static readonly (int Root, bool IsMinor)[] march = [(0, false), (5, false), (-3, true), (7, false), (0, false), (4, true), (5, false), (7, false)];

    /// <summary>The tune over these chords in eighths, in semitones above the key.</summary>
    static readonly int[][] tune = [[0, 4, 7, 12], [9, 9, 12, 9], [12, 9, 4, 9], [7, 11, 14, 11], [12, 12, 16, 12], [11, 16, 19, 16], [17, 16, 14, 12], [11, 14, 19, 23]];

    /// <summary>In seconds.</summary>
    public static readonly Dictionary<string, float> Lengths = new()
    {
        ["win-normal"] = 1.4f,
        ["win-mini"] = 2.8f,
        ["win-big"] = 5,
        ["win-huge"] = 8.3f,
        ["win-mega"] = 11.7f,
        ["win-epic"] = 15.2f,
        ["jackpot"] = 8.4f,
        ["level-up"] = 3,
        ["free-spins-start"] = 4.6f,
        ["free-spins-end"] = 3.8f,
    };

    /// <summary>
    /// The name passed to a recipe is also the key into Lengths, so a recipe has to be called with
    /// its own name; an unknown one throws.
    /// </summary>
    public static Dictionary<string, Func<string, SoundClip>> All { get; } = new()
    {
        ["win-normal"] = name => Make(name, Small, t =>
        {
            Effects.Run(t, Voice.Marimba, [67, 72, 76, 79], 0, 0.08f, 0.5f);
            Effects.Run(t, Voice.Glass, [79, 84, 88, 91], 0, 0.08f, 0.3f);
            Room.Around(t, 0.4f, 0.25f);
        }),
        ["win-mini"] = name => Make(name, Small + 1.5f, t =>
        {
            // The numbers behind the colons add up: seven tones of 0.5 bring the last one to beat
            // 3.5, where the final chord and the crash enter.
            const string Melody = "7:0.5 12:0.5 16:0.5 19:0.5 17:0.5 14:0.5 19:0.5 24:1.5";
            Score score = new(t, 150);
            score.Tune(Voice.Marimba, 0, 60, Melody);
            score.Tune(Voice.Glass, 0, 72, Melody, 0.6f);
            Triad(score, Voice.Strings, 0, 60, false, 2);
            Triad(score, Voice.Strings, 2, 67, false, 1.5f);
            Triad(score, Voice.Strings, 3.5f, 60, false, 2);
            score.Hit(3.5f, Drums.Crash(0.5f, 0.8f), 0.5f);
            Room.Around(t, 0.45f, 0.25f);
        }),
        ["win-big"] = name => March(name, 4, 0),
        ["win-huge"] = name => March(name, 8, 0),
        ["win-mega"] = name => March(name, 12, 8),
        ["win-epic"] = name => March(name, 16, 8, 4),
        ["jackpot"] = name => March(name, 8, 0, 4, 3),
        ["level-up"] = name => Make(name, Effects.Loud, t =>
        {
            // The three short tones add up to exactly one beat, hence the 0.34, so the next tone
            // meets the chord and timpani on beat 1 and the last one those on beat 3.
            const string Melody = "0:0.33 0:0.33 0:0.34 5:1 4:0.5 5:0.5 12:2";
            Score score = new(t, 138);
            score.Tune(Voice.Brass, 0, 62, Melody);
            score.Tune(Voice.Bell, 0, 74, Melody, 0.5f);
            Triad(score, Voice.Strings, 1, 67, false, 1);
            Triad(score, Voice.Strings, 2, 69, false, 1);
            Triad(score, Voice.Strings, 3, 62, false, 2.4f);
            Triad(score, Voice.Strings, 3, 74, false, 2.4f);
            score.Hit(1, Drums.Timpani(98), 0.8f);
            score.Hit(3, Drums.Timpani(73), 1);
            score.Hit(3, Drums.Crash(), 0.7f);
            Room.Around(t, 0.55f, 0.3f);
        }),
        ["free-spins-start"] = name => Make(name, Effects.Loud, t =>
        {
            Score score = new(t, 126);
            int[] steps = [0, 4, 7, 9, 12, 16, 19];
            // Two passes over the seven steps, the second an octave higher through the
            // whole-number i / 7. The last note falls on 13 * 0.14 = 1.82, just before the band
            // enters on beat 2. The side moves from -1 to 0.86.
            for (int i = 0; i < 14; i++)
                score.Note(Voice.Harp, i * 0.14f, 55 + steps[i % 7] + i / 7 * 12, 1, 0.8f, i / 7f - 1);
            // Drums take seconds, so two beats are converted; the swell leads into the first
            // chord.
            score.Hit(0, Drums.Swell(2 * score.Beat), 0.7f);
            // Each chord starts where the one before ends: 2, 3.5, 5, 6. The bell tune below
            // spends eight half beats from beat 2 and so also reaches its long tone on 6.
            foreach ((float beat, int root, float beats) in (ReadOnlySpan<(float, int, float)>)[(2, 60, 1.5f), (3.5f, 65, 1.5f), (5, 67, 1), (6, 72, 2.6f)])
            {
                Triad(score, Voice.Brass, beat, root, false, beats);
                Triad(score, Voice.Strings, beat, root, false, beats);
                score.Note(Voice.Bass, beat, root - 24, beats);
                // The drum is tuned to the root: 65 for pitch 60, about 97 for 67 and 130 for 72.
                score.Hit(beat, Drums.Timpani(65 * MathF.Pow(2, (root - 60) / 12f)), 0.8f);
            }
            score.Tune(Voice.Bell, 2, 72, "7:0.5 12:0.5 16:0.5 17:0.5 12:0.5 9:0.5 14:0.5 11:0.5 12:2");
            score.Hit(6, Drums.Crash(), 0.8f);
            Room.Around(t, 0.6f, 0.3f);
        }),
        ["free-spins-end"] = name => Make(name, Effects.Loud - 1, t =>
        {
            Score score = new(t, 116);
            score.Tune(Voice.Flute, 0, 72, "9:0.5 5:0.5 2:0.5 5:0.5 11:0.5 14:0.5 12:2.4");
            foreach ((float beat, int root, bool sad, float beats) in (ReadOnlySpan<(float, int, bool, float)>)[(0, 65, false, 1), (1, 62, true, 1), (2, 67, false, 1), (3, 60, false, 2.6f)])
            {
                Triad(score, Voice.Strings, beat, root, sad, beats);
                score.Chord(Voice.Harp, beat, Triple(root + 12, sad), beats, 0.8f, 0.08f);
                score.Note(Voice.Bass, beat, root - 24, beats, 0.8f);
            }
            score.Hit(3, Drums.Crash(0.4f), 0.5f);
            Room.Around(t, 0.6f, 0.3f);
        }),
    };

    static SoundClip Make(string name, float loudness, Action<Tape> play)
    {
        // The tape does not grow with the music: whoever lengthens a piece must raise its entry in
        // Lengths too.
        Tape tape = new(Lengths[name]);
        play(tape);
        return tape.Finish(name, loudness, true);
    }

    /// <param name="steps">How many chords before the last one.</param>
    /// <param name="lift">Until which chord it is played a whole tone lower.</param>
    /// <param name="from">Where in the march it begins.</param>
    /// <param name="louder">In decibels.</param>
    static SoundClip March(string name, int steps, int lift, int from = 0, float louder = 0) => Make(name, Small + 0.5f + Growth * steps + louder, t =>
    {
        const int Key = 60;
        Score score = new(t, 148);
        // Level rises after each chord by a factor of about 1.065. The arguments in use make steps
        // + from a multiple of four, so the last chord is step 3 or 7 of the march, both seven
        // semitones above the key, and leads home to the closing one.
        for (int i = 0; i < steps; i++, score.Level *= MathF.Pow(10, Growth / 20))
            Band(score, i * 2, i < lift ? Key - 2 : Key, (i + from) % march.Length, (i + 1f) / steps, i % 4 == 0);
        // In beats. Four chords end on beat 8, at 3.2 seconds of 5; sixteen on beat 32, at 13
        // seconds of 15.2. The rest is for the closing chord to ring.
        float end = steps * 2;
        // Fills the last two chords, so a march needs at least two of them.
        score.Hit(end - 4, Drums.Swell(4 * score.Beat), 0.7f);
        Triad(score, Voice.Brass, end, Key, false, 2.6f);
        Triad(score, Voice.Strings, end, Key + 12, false, 3);
        score.Note(Voice.Bass, end, Key - 24, 3);
        score.Hit(end, Drums.Timpani(65), 1.2f);
        score.Hit(end, Drums.Crash(1, 2), 1);
        // Climbs the triad through three octaves, then i / 3 % 3 returns to 0 and the last three
        // notes repeat the first.
        for (int i = 0; i < 12; i++)
            score.Note(Voice.Glass, end + i * 0.16f, Key + 12 + major[i % 3] + i / 3 % 3 * 12, 0.6f, 0.7f, i % 2 - 0.5f);
        // Coins writes straight to the tape, so beats become seconds here. They start after 40
        // percent of the march and fall until three beats into the ending.
        Effects.Coins(t, end * score.Beat * 0.4f, (end + 3) * score.Beat, 0.05f, 0.045f, steps);
        Room.Around(t, 0.55f, 0.25f);
    });

    /// <summary>Two beats of the whole band; what plays depends on how far the piece has come.</summary>
    static void Band(Score score, float beat, int key, int step, float progress, bool isNewPhrase)
    {
        (int root, bool sad) = march[step];
        int chord = key + root;
        // step picks a row from both march and tune, so these need equally many rows, and each
        // tune row needs four tones.
        for (int i = 0; i < 4; i++)
        {
            float at = beat + i * 0.5f;
            int pitch = key + tune[step][i];
            score.Note(Voice.Brass, at, pitch, 0.42f, 0.95f);
            score.Note(Voice.Bell, at, pitch + 12, 0.4f, 0.6f, 0.4f);
            // In a march of four chords progress is 0.25, 0.5, 0.75 and 1, so the lower brass
            // joins on the third, as do the extra snares below.
            if (progress > 0.5f)
                score.Note(Voice.Brass, at, pitch - 12, 0.42f, 0.7f, -0.4f);
            score.Note(Voice.Bass, at, chord - (i % 2 == 0 ? 24 : 12), 0.4f);
            score.Hit(at, Drums.Hat(0.7f), 0.6f, 0.3f);
        }
        // A root of 7 drops an octave, to 5 below the key, which keeps the strings close to the
        // other chords.
        Triad(score, Voice.Strings, beat, root > 6 ? chord - 12 : chord, sad, 1.9f);
        score.Hit(beat, Drums.Kick(), 0.75f);
        score.Hit(beat + 1, Drums.Snare(), 0.75f);
        if (progress > 0.6f)
            foreach (float late in (ReadOnlySpan<float>)[1.5f, 1.75f])
                score.Hit(beat + late, Drums.Snare(0.6f), 0.5f);
        if (!isNewPhrase)
            return;
        score.Hit(beat, Drums.Crash(0.8f), 0.7f);
        score.Hit(beat, Drums.Timpani(65), 0.8f);
    }

    /// <summary>
    /// Triple(62, true) gives 62, 65, 69; a major one has 66 in the middle.
    /// </summary>
    static int[] Triple(int root, bool sad) => [.. (sad ? minor : major).Select(step => root + step)];

    static void Triad(Score score, Voice voice, float beat, int root, bool sad, float beats) => score.Chord(voice, beat, Triple(root, sad), beats, 0.75f);
}
