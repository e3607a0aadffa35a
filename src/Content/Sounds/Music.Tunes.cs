namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>How a machine's tune is played.</summary>
public enum Arrangement
{
    Regular,

    /// <summary>Faster and fuller, for free spins.</summary>
    Feature,

    /// <summary>Short and urgent, for links, picks and wheels.</summary>
    Bonus,
}

/// <summary>A tune for each machine: its mood's piece with another melody, key, tempo, harmony and cast.</summary>
static partial class Music
{
    static readonly int[][] brightChords = [[0, 4, 5, 3], [0, 3, 0, 4], [0, 5, 1, 4], [0, 2, 3, 4], [3, 4, 0, 5], [5, 3, 0, 4], [0, 3, 1, 4], [3, 0, 4, 4]];
    static readonly int[][] darkChords = [[0, 6, 3, 0], [0, 0, 3, 4], [0, 2, 6, 3], [0, 3, 6, 2], [3, 0, 6, 4], [0, 6, 2, 4], [2, 6, 0, 0]];
    static readonly int[][] spicyChords = [[0, 0, 1, 0], [3, 0, 1, 0], [0, 6, 1, 0], [3, 3, 1, 0], [0, 1, 6, 0]];

    static readonly int[][] patterns =
    [
        [0, 2, 4, 2, 7, 4, 2, 4], [0, -1, 4, 2, -1, 4, 2, -1], [0, 4, 2, 4, 0, 4, 2, 4], [7, 4, 2, 0, 2, 4, -1, 2], [0, -1, -1, 4, -1, 2, 4, 7], [-1, 2, -1, 4, -1, 2, 7, 4],
    ];

    static readonly Dictionary<Mood, Voice[]> leads = new()
    {
        [Mood.Calm] = [Voice.Flute, Voice.Piano, Voice.Glass],
        [Mood.Bright] = [Voice.Marimba, Voice.Flute, Voice.Piano],
        [Mood.Mysterious] = [Voice.Bell, Voice.Reed, Voice.Harp],
        [Mood.Heroic] = [Voice.Brass, Voice.Flute, Voice.Strings],
        [Mood.Funky] = [Voice.Organ, Voice.Brass, Voice.Piano],
        [Mood.Eastern] = [Voice.Flute, Voice.Harp, Voice.Reed],
        [Mood.Desert] = [Voice.Reed, Voice.Flute, Voice.Guitar],
        [Mood.Sweet] = [Voice.Glass, Voice.Bell, Voice.Flute],
    };

    public static SoundClip Compose(string name, Mood mood, int tune, Arrangement arrangement)
    {
        Piece piece = Vary(mood, tune);
        return Play(name, arrangement switch
        {
            Arrangement.Feature => Hurry(piece, 1.24f) with
            {
                Beat = piece.Beat is Beat.Funk or Beat.March ? piece.Beat : Beat.Steady,
                Ground = Voice.Strings,
            },
            Arrangement.Bonus => Hurry(piece, 1.36f) with
            {
                Bars = 8,
                Beat = Beat.March,
                Figure = Voice.Strings with { Attack = 0.015f, Release = 0.08f },
                Pattern = [0, 0, 2, 0, 4, 0, 2, 4],
                Swing = 0,
            },
            _ => piece with { Bars = 2 * VerseBars },
        });
    }

    /// <summary>By how many semitones a chord of c major has to be raised until all its tones belong to the tune's scale.</summary>
    public static int FindTuning(Mood mood, int tune)
    {
        Piece piece = Vary(mood, tune);
        return Enumerable.Range(-1, 12).First(raise => major.Where((_, step) => step is 0 or 2 or 4).All(tone => piece.Scale.Contains((60 + raise + tone - piece.Key + 24) % 12)));
    }

    static Piece Vary(Mood mood, int tune)
    {
        Piece piece = pieces[$"{mood}"];
        Random random = new(tune);
        int[][] chords = piece.Scale == major ? brightChords : piece.Scale == spicy ? spicyChords : darkChords;
        int[] opening = Any(chords), answer = Any([.. chords.Where(other => other != opening)]);
        Voice lead = Any(leads[mood]);
        return piece with
        {
            Seed = tune,
            Key = piece.Key + random.Next(-4, 4),
            Tempo = piece.Tempo + random.Next(-6, 13),
            Chords = [0, .. opening[1..], .. answer],
            Lead = lead,
            OtherLead = Any([.. leads[mood].Where(other => other != lead)]),
            Pattern = Any([piece.Pattern, .. patterns]),
        };

        T Any<T>(T[] choices) => choices[random.Next(choices.Length)];
    }

    /// <summary>In the same key, so that bells go on to fit, but livelier and with a second voice above the tune.</summary>
    static Piece Hurry(Piece piece, float factor) => piece with
    {
        Tempo = Math.Clamp(piece.Tempo * factor, 122, 156),
        Song = 0.8f,
        Descant = Voice.Glass,
        Loudness = -18.5f,
    };
}
