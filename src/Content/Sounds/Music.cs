/*
 * Turns a Piece, a plain description of tempo, key, scale, chords and cast, into a looping clip.
 * Play writes two tapes: a ground of eight bars, filled by Accompany and Drum, and the tune over
 * piece.Bars, filled by Sing; Tape.Lay then joins them. Fixed pieces come through All, while
 * Compose varies a mood's piece and hands it to the same Play. Chords, patterns and melodies are
 * steps of the scale, and only Pitch turns them into pitches.
 */
namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>The quiet pieces that play all the time. Each is a loop of one or two verses that goes on without a seam.</summary>
static partial class Music
{
    /// <summary>What one piece is made of. Chords are steps of the scale, one for each bar of the ground.</summary>
    sealed record Piece(float Tempo, int Key, int[] Scale, int[] Chords)
    {
        /// <summary>
        /// Needs to be a multiple of GroundBars, so that the tune spans whole rounds of the ground.
        /// With 8, Sing gets through only half a verse, the asking and the answering phrase.
        /// </summary>
        public int Bars { get; init; } = VerseBars;
        public Voice Lead { get; init; } = Voice.Flute;

        /// <summary>Sings the second verse.</summary>
        public Voice? OtherLead { get; init; }

        /// <summary>Plays the tune along with the lead, an octave higher.</summary>
        public Voice? Descant { get; init; }
        public Voice Figure { get; init; } = Voice.Harp;
        public Voice Ground { get; init; } = Voice.Pad;
        public Beat Beat { get; init; }

        /// <summary>The steps of the broken chord within a bar, in eighths; -1 for none.</summary>
        public int[] Pattern { get; init; } = [0, 2, 4, 2, 7, 4, 2, 4];
        /// <summary>
        /// Sing draws its motifs from a Random with this seed, so the same piece has the same
        /// melody on each rendering.
        /// </summary>
        public int Seed { get; init; }
        /// <summary>
        /// In beats, the delay of every second eighth: with 0.16 it comes at 0.66 instead of 0.5.
        /// </summary>
        public float Swing { get; init; }

        /// <summary>How much of the time the tune plays.</summary>
        public float Song { get; init; } = 0.6f;
        public float Loudness { get; init; } = -20;
    }

    /// <summary>
    /// The ground repeats under the tune, so the number of chords in a piece must divide
    /// GroundBars; otherwise the tune's chords drift away from those below it.
    /// </summary>
    const int VerseBars = 16, GroundBars = 8;

    /// <summary>
    /// None comes first and is thus the default of Piece.Beat; Drum has no case for it and stays
    /// silent.
    /// </summary>
    enum Beat
    {
        None,
        Soft,
        Steady,
        Funk,
        March,
        Hand,
    }

    /// <summary>
    /// Each scale needs seven steps, as Pitch counts seven to the octave. Vary compares these
    /// arrays by reference to choose the harmony, so a piece must use the array itself: an equal
    /// copy of major would get the dark chords.
    /// </summary>
    static readonly int[] major = [0, 2, 4, 5, 7, 9, 11], minor = [0, 2, 3, 5, 7, 8, 10], dorian = [0, 2, 3, 5, 7, 9, 10], lydian = [0, 2, 4, 6, 7, 9, 11],
        spicy = [0, 1, 4, 5, 7, 8, 10];

    /// <summary>
    /// Must stand below the scales and above All, since static fields are initialized in the order
    /// of the text. The keys made with nameof are what Vary looks up by mood. Pattern needs eight
    /// entries. Song works only through the limits 0.5 and 0.7, which choose the rhythms and
    /// whether the first phrase is sung.
    /// </summary>
    static readonly Dictionary<string, Piece> pieces = new()
    {
        ["title"] = new(84, 60, major, [0, 2, 3, 4, 5, 3, 4, 4]) { Bars = 8, Descant = Voice.Glass, Ground = Voice.Strings with { Attack = 0.5f }, Seed = 7, Song = 0.6f },
        ["lobby"] = new(104, 60, major, [0, 4, 5, 3, 0, 4, 3, 4]) { Bars = 2 * VerseBars, OtherLead = Voice.Flute, Lead = Voice.Marimba, Figure = Voice.Guitar, Beat = Beat.Soft, Seed = 4, Swing = 0.08f, Song = 0.7f },
        ["afterglow"] = new(92, 60, major, [0, 5, 3, 4, 0, 5, 1, 4]) { Bars = 8, Ground = Voice.Strings with { Attack = 0.4f }, Seed = 9, Song = 0.55f, Pattern = [0, 4, 7, 9, 11, 9, 7, 4] },
        ["aquarium"] = new(76, 57, lydian, [0, 1, 0, 4, 5, 3, 1, 4]) { Lead = Voice.Glass, Seed = 12, Song = 0.4f, Pattern = [0, 2, 4, 6, 7, 6, 4, 2] },
        ["galleon"] = new(82, 62, dorian, [0, 0, 6, 6, 0, 2, 6, 4])
        {
            Lead = Voice.Reed,
            Figure = Voice.Guitar,
            Ground = Voice.Organ with { Level = 0.22f, Attack = 0.5f },
            Seed = 52,
            Swing = 0.16f,
            Song = 0.55f,
            Pattern = [0, -1, 4, 2, 0, -1, 4, 7],
        },
        ["sunken-city"] = new(70, 59, minor, [0, 5, 2, 6, 3, 5, 0, 6])
        {
            Lead = Voice.Bell,
            Descant = Voice.Glass,
            Ground = Voice.Strings with { Level = 0.35f, Attack = 0.9f },
            Seed = 58,
            Song = 0.4f,
            Pattern = [0, 4, 7, 8, 9, 8, 7, 4],
        },
        ["sea-story"] = new(92, 62, major, [3, 4, 0, 5, 3, 4, 0, 0]) { Bars = 8, Descant = Voice.Bell, Ground = Voice.Strings, Seed = 61, Song = 0.8f, Loudness = -18.5f },
        [nameof(Mood.Calm)] = new(88, 60, major, [0, 5, 3, 4, 0, 2, 3, 4]) { Beat = Beat.Soft, Seed = 2, Song = 0.5f },
        [nameof(Mood.Bright)] = new(116, 65, major, [0, 3, 0, 4, 5, 3, 1, 4]) { Lead = Voice.Marimba, Figure = Voice.Guitar, Beat = Beat.Steady, Seed = 6, Song = 0.7f },
        [nameof(Mood.Mysterious)] = new(84, 57, minor, [0, 0, 5, 4, 0, 3, 5, 4]) { Lead = Voice.Bell, Figure = Voice.Piano, Beat = Beat.Hand, Seed = 15, Song = 0.45f, Pattern = [0, -1, 2, 4, -1, 2, 7, -1] },
        [nameof(Mood.Heroic)] = new(108, 62, dorian, [0, 6, 3, 0, 0, 6, 2, 6])
        {
            Lead = Voice.Brass,
            Figure = Voice.Strings with { Attack = 0.02f, Release = 0.1f },
            Ground = Voice.Strings,
            Beat = Beat.March,
            Seed = 19,
            Song = 0.5f,
            Pattern = [0, 0, 4, 0, 2, 0, 4, 2],
        },
        [nameof(Mood.Funky)] = new(102, 64, dorian, [0, 0, 3, 3, 0, 0, 4, 3])
        {
            Lead = Voice.Organ,
            Figure = Voice.Guitar,
            Ground = Voice.Organ with { Level = 0.3f, Attack = 0.2f },
            Beat = Beat.Funk,
            Seed = 23,
            Swing = 0.14f,
            Song = 0.5f,
            Pattern = [0, -1, 4, 2, -1, 4, -1, 2],
        },
        [nameof(Mood.Eastern)] = new(92, 62, major, [0, 4, 5, 0, 1, 4, 5, 0]) { Figure = Voice.Guitar with { Decay = 2 }, Beat = Beat.Hand, Seed = 31, Song = 0.65f, Pattern = [0, 1, 4, -1, 5, 4, 1, -1] },
        [nameof(Mood.Desert)] = new(96, 62, spicy, [0, 0, 1, 0, 3, 0, 1, 0]) { Lead = Voice.Reed, Figure = Voice.Guitar, Beat = Beat.Hand, Seed = 37, Pattern = [0, 2, 4, 2, 3, 2, 1, 2] },
        [nameof(Mood.Sweet)] = new(120, 67, major, [0, 4, 3, 4, 0, 5, 3, 4])
        {
            Lead = Voice.Glass,
            Figure = Voice.Marimba,
            Ground = Voice.Strings with { Level = 0.35f },
            Beat = Beat.Soft,
            Seed = 41,
            Swing = 0.12f,
            Song = 0.75f,
        },
    };

    public static Dictionary<string, Func<string, SoundClip>> All { get; } =
        pieces.ToDictionary(p => "music-" + p.Key, p => (Func<string, SoundClip>)(name => Play(name, p.Value)));

    static SoundClip Play(string name, Piece piece)
    {
        const int BeatsInBar = 4;
        // Half of the eight bars in samples, rounded once. Both tapes are built from this number,
        // so the tune is an exact multiple of the ground; rounded separately, they could drift
        // apart by samples. At a tempo of 120 a round takes 16 seconds and this half 8.
        int halfRound = (int)(GroundBars * BeatsInBar * 60 / piece.Tempo * Tape.Rate / 2);
        Tape ground = new(2 * halfRound, true, false), tune = new(2 * halfRound * piece.Bars / GroundBars, true, true);
        Score band = new(ground, piece.Tempo);
        for (int i = 0; i < GroundBars; i++)
            Accompany(band, piece, i);
        Drum(band, piece);
        Sing(new Score(tune, piece.Tempo), piece);
        Room.Around(ground, 0.55f, 0.3f);
        Room.Around(tune, 0.55f, 0.3f);
        return Tape.Lay(ground, tune, piece.Loudness, name);
    }

    /// <summary>A pitch by its step in the scale, which may lie beyond the octave.</summary>
    static int Pitch(Piece piece, int step)
    {
        // Floor, unlike whole-number division, also suits steps below zero. In c major at 60, step
        // -1 is octave -1 and index 6, so 60 + 11 - 12 = 59; step 9 gives 60 + 4 + 12 = 76.
        int octave = (int)MathF.Floor(step / 7f);
        return piece.Key + piece.Scale[step - octave * 7] + 12 * octave;
    }

    static void Accompany(Score score, Piece piece, int bar)
    {
        // Chords above 3 move down an octave, so low stays between -3 and 3 and the accompaniment
        // does not leap.
        int chord = piece.Chords[bar % piece.Chords.Length], low = chord > 3 ? chord - 7 : chord;
        float beat = bar * 4;
        // The second half of the round is fuller: the bass's second stroke moves to the chord's
        // fifth and the figure goes up an octave.
        bool isFull = bar >= GroundBars / 2;
        // Taking every other step lets the scale decide between major and minor: low = -2 in c
        // major gives 57, 60, 64, a minor chord.
        score.Chord(piece.Ground, beat, [Pitch(piece, low), Pitch(piece, low + 2), Pitch(piece, low + 4)], 3.9f, 0.55f, 0, 0.8f);
        score.Note(Voice.Bass, beat, Pitch(piece, low) - 24, 1.6f, 0.8f);
        score.Note(Voice.Bass, beat + 2.5f, Pitch(piece, isFull ? low + 4 : low) - 24, 1.2f, 0.6f);
        // Pattern steps count from the chord, and -1 fails the test and leaves a gap. The sine
        // scatters the notes between sides -0.55 and 0.55.
        for (int i = 0; i < 8; i++)
            if (piece.Pattern[i] is >= 0 and int step)
                score.Note(piece.Figure, Swung(piece, beat, i), Pitch(piece, low + step) + (isFull ? 12 : 0), 0.45f, i % 4 == 0 ? 0.62f : 0.45f, 0.55f * MathF.Sin(i * 1.3f));
    }

    /// <summary>
    /// Figure and drums both take their times from here, so they swing together.
    /// </summary>
    static float Swung(Piece piece, float beat, int eighth) => beat + eighth * 0.5f + (eighth % 2 == 1 ? piece.Swing : 0);

    /// <summary>All bars are drummed alike, so each stroke is made once.</summary>
    static void Drum(Score score, Piece piece)
    {
        for (int i = 0; i < 8; i++)
        {
            // The place within the first bar; Hit below repeats it in the others.
            float at = Swung(piece, 0, i);
            switch (piece.Beat)
            {
                case Beat.Soft:
                    Hit(at, Drums.Shaker(i % 2 == 0 ? 0.7f : 0.45f), 0.6f, 0.4f);
                    if (i is 0 or 5)
                        Hit(at, Drums.Kick(0.6f), 0.35f);
                    break;
                case Beat.Steady:
                    Hit(at, Drums.Hat(i % 2 == 0 ? 0.5f : 0.8f), 0.5f, 0.3f);
                    if (i is 0 or 3 or 4)
                        Hit(at, Drums.Kick(0.8f), 0.42f);
                    if (i is 2 or 6)
                        Hit(at, Drums.Clap(0.5f), 0.4f, -0.2f);
                    break;
                case Beat.Funk:
                    Hit(at, Drums.Hat(i % 2 == 0 ? 0.9f : 0.5f, i == 7 ? 0.15f : 0.04f), 0.5f, 0.3f);
                    if (i is 0 or 3 or 5)
                        Hit(at, Drums.Kick(), 0.45f);
                    if (i is 2 or 6)
                        Hit(at, Drums.Snare(0.7f), 0.45f);
                    break;
                case Beat.March:
                    if (i is 0 or 4)
                        Hit(at, Drums.Timpani(i == 0 ? 73 : 55, 0.7f), 0.4f);
                    if (i is 2 or 5 or 6 or 7)
                        Hit(at, Drums.Snare(i == 2 ? 0.5f : 0.3f), 0.35f, 0.2f);
                    break;
                case Beat.Hand:
                    // Low strokes on eighths 0, 3 and 6 divide the bar into 3, 3 and 2; the higher
                    // drum answers just before each next one.
                    if (i is 0 or 3 or 6)
                        Hit(at, Drums.Tom(i == 0 ? 82 : 110, 0.8f), 0.4f, -0.3f);
                    if (i is 2 or 5 or 7)
                        Hit(at, Drums.Tom(190, 0.5f), 0.4f, 0.3f);
                    Hit(at, Drums.Shaker(i % 2 == 0 ? 0.5f : 0.3f), 0.5f, 0.5f);
                    break;
            }
        }

        void Hit(float beat, float[] drum, float level, float side = 0)
        {
            // The drum arrives as finished samples, so the bars share one array.
            for (int bar = 0; bar < GroundBars; bar++)
                score.Hit(bar * 4 + beat, drum, level, side);
        }
    }
}
