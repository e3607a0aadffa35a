namespace Pelmora.Content;

using System.Globalization;

/// <summary>Writes notes onto a tape in beats.</summary>
sealed class Score(Tape tape, float tempo)
{
    /// <summary>Played again and again, the same tone is made only once.</summary>
    readonly Dictionary<(Voice, float, float, float), float[]> played = [];

    /// <summary>How loud the band plays from now on.</summary>
    public float Level { get; set; } = 1;

    /// <summary>A beat in seconds.</summary>
    public float Beat => 60 / tempo;

    public void Note(Voice voice, float beat, float pitch, float beats, float strength = 1, float side = 0)
    {
        (Voice, float, float, float) key = (voice, pitch, beats, strength);
        if (!played.TryGetValue(key, out float[]? sound))
            played[key] = sound = voice.Play(pitch, beats * Beat, strength);
        tape.Mix(sound, beat * Beat, 0.25f * Level, side);
    }

    public void Hit(float beat, float[] drum, float level = 1, float side = 0) => tape.Mix(drum, beat * Beat, level * 0.25f * Level, side);

    /// <param name="spread">Beats between one tone and the next, as on a harp.</param>
    public void Chord(Voice voice, float beat, IEnumerable<int> pitches, float beats, float strength = 1, float spread = 0, float width = 0.5f)
    {
        int[] all = [.. pitches];
        for (int i = 0; i < all.Length; i++)
            Note(voice, beat + i * spread, all[i], beats, strength, all.Length < 2 ? 0 : width * (2f * i / (all.Length - 1) - 1));
    }

    /// <summary>A tune as text: semitones above a root, or "-" for a rest, each with its length in beats after a colon.</summary>
    public void Tune(Voice voice, float beat, int root, string notes, float strength = 1, float side = 0)
    {
        foreach (string note in notes.Split(' '))
        {
            string[] parts = note.Split(':');
            float beats = float.Parse(parts[1], CultureInfo.InvariantCulture);
            if (parts[0] != "-")
                Note(voice, beat, root + int.Parse(parts[0], CultureInfo.InvariantCulture), beats * 0.95f, strength, side);
            beat += beats;
        }
    }
}
