namespace Pelmora.Content;

/// <summary>
/// Tunes as people sing them. A phrase has four bars: a motif, the same over the next chord, a way on, and a long tone with a breath after
/// it. A verse has four phrases: one that asks, one that answers, something new, and the answer again.
/// </summary>
static partial class Music
{
    const int PhraseBars = 4, Lowest = 5, Highest = 14;

    /// <summary>The lengths of a bar's tones in beats, calm ones first.</summary>
    static readonly float[][] rhythms = [[2, 2], [3, 1], [2, 1, 1], [1.5f, 0.5f, 2], [1, 1, 2], [1.5f, 0.5f, 1, 1], [1, 0.5f, 0.5f, 2], [1, 0.5f, 0.5f, 1, 1], [0.5f, 0.5f, 1, 1.5f, 0.5f]];

    /// <summary>Where a phrase heads on each half bar, in steps of the scale from its first tone.</summary>
    static readonly int[][] shapes = [[0, 2, 2, 4, 4, 2, 1], [0, -2, 1, 3, 4, 2, 0], [4, 2, 2, 0, 1, -1, 0], [0, 2, -1, 1, 2, 4, 2], [0, 0, 2, 2, 5, 4, 2], [2, 4, 2, 0, -1, 1, 2]];

    sealed record Motif(float[][] Rhythm, int[] Shape, int Start);

    static void Sing(Score score, Piece piece)
    {
        Random random = new(piece.Seed);
        for (int first = 0; first < piece.Bars; first += VerseBars)
        {
            Motif theme = MakeMotif(piece, random, 7 + first / VerseBars), contrast = MakeMotif(piece, random, 9);
            Voice lead = first > 0 ? piece.OtherLead ?? piece.Lead : piece.Lead;
            for (int bar = first; bar < Math.Min(piece.Bars, first + VerseBars); bar += PhraseBars)
            {
                int phrase = (bar - first) / PhraseBars;
                // Calm pieces let the others begin.
                if (phrase > 0 || piece.Song >= 0.5f)
                    SingPhrase(score, piece, lead, phrase == 2 ? contrast : theme, bar, phrase % 2 == 1);
            }
        }
    }

    static Motif MakeMotif(Piece piece, Random random, int start)
    {
        int calmest = piece.Song < 0.5f ? 0 : piece.Song < 0.7f ? 2 : 4;
        float[] one = Any(), other = Any();
        return new Motif([one, one, other, piece.Song < 0.7f ? [2] : [2.5f]], shapes[random.Next(shapes.Length)], start);

        float[] Any() => rhythms[calmest + random.Next(5)];
    }

    /// <param name="answers">Comes to rest on the key's own tone if the last chord has it.</param>
    static void SingPhrase(Score score, Piece piece, Voice lead, Motif motif, int bar, bool answers)
    {
        int last = motif.Start;
        for (int place = 0; place < PhraseBars; place++)
        {
            float at = 0;
            foreach (float beats in motif.Rhythm[place])
            {
                int goal = Goal(place, at);
                // Long tones and strong beats belong to the chord; short ones lead from one of them to the next.
                bool isHeld = at is 0 or 2 || beats >= 1;
                int step = isHeld ? goal : last + (Goal(place, at + beats) is int next && next == last ? 1 : Math.Sign(next - last));
                Sound(place, at, beats, step, isHeld ? 0.8f : 0.6f);
                last = step;
                at += beats;
            }
        }

        int Goal(int place, float beat)
        {
            int half = Math.Min(place * 2 + (int)(beat / 2), motif.Shape.Length - 1), chord = piece.Chords[(bar + place + (int)(beat / 4)) % piece.Chords.Length];
            bool isEnd = place == PhraseBars - 1;
            int wanted = isEnd && answers ? 7 : motif.Start + motif.Shape[half] + (beat % 2 >= 1 ? 1 : 0);
            return Nearest(Math.Clamp(wanted, Lowest, Highest), chord);
        }

        void Sound(int place, float at, float beats, int step, float strength)
        {
            float beat = (bar + place) * 4 + at + (at % 1 > 0 ? piece.Swing : 0);
            score.Note(lead, beat, Pitch(piece, step), beats * 0.92f, strength, 0.15f);
            if (piece.Descant is { } descant)
                score.Note(descant, beat, Pitch(piece, step) + 12, beats * 0.5f, 0.4f, -0.3f);
        }
    }

    /// <summary>The step next to this one that belongs to the chord.</summary>
    static int Nearest(int step, int chord)
    {
        for (int away = 0; ; away++)
            foreach (int candidate in (ReadOnlySpan<int>)[step + away, step - away])
                if (((candidate - chord) % 7 + 7) % 7 is 0 or 2 or 4)
                    return candidate;
    }
}
