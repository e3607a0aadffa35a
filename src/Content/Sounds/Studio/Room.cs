namespace Pelmora.Content;

/// <summary>The echo of a room around a recording.</summary>
static class Room
{
    const int LongestEcho = 3 * Tape.Rate;

    static readonly int[] combs = [809, 863, 927, 987, 1031, 1083, 1131, 1173], passes = [403, 321, 248, 163];

    /// <param name="size">0 a box, 1 a cathedral.</param>
    /// <param name="wet">How much of it is heard.</param>
    public static void Around(Tape tape, float size = 0.5f, float wet = 0.25f)
    {
        // A loop's end is played into the room first, so that it still echoes at its beginning.
        int lead = tape.IsLoop ? Math.Min(tape.Length, LongestEcho) : 0;
        float[] echo = new float[lead + tape.Length];
        foreach ((float[] channel, int shift) in (ReadOnlySpan<(float[], int)>)[(tape.Left, 0), (tape.Right, 19)])
        {
            if (shift > 0 && tape.Right == tape.Left)
                break;
            Array.Clear(echo);
            foreach (int length in combs)
                Comb(channel, echo, lead, length + shift, 0.72f + 0.24f * size);
            foreach (int length in passes)
                Pass(echo, length + shift);
            for (int i = 0; i < channel.Length; i++)
                channel[i] += echo[lead + i] * wet;
        }
    }

    /// <summary>Walls at one distance, which swallow high tones first.</summary>
    static void Comb(float[] input, float[] echo, int lead, int length, float feedback)
    {
        const float Damp = 0.32f, Dry = 0.06f;
        float[] line = new float[length];
        float low = 0;
        for (int i = 0, at = 0, from = input.Length - lead; i < echo.Length; i++)
        {
            if (i == lead)
                from = -lead;
            float old = line[at];
            low = old * (1 - Damp) + low * Damp;
            line[at] = input[from + i] * Dry + low * feedback;
            if (++at == line.Length)
                at = 0;
            echo[i] += old;
        }
    }

    /// <summary>Scatters the echoes in time.</summary>
    static void Pass(float[] echo, int length)
    {
        float[] line = new float[length];
        for (int i = 0, at = 0; i < echo.Length; i++)
        {
            float old = line[at], now = echo[i];
            line[at] = now + old * 0.5f;
            echo[i] = old - now;
            if (++at == line.Length)
                at = 0;
        }
    }
}
