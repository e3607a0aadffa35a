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
        float[] echo = new float[tape.Length];
        foreach ((float[] channel, int shift) in (ReadOnlySpan<(float[], int)>)[(tape.Left, 0), (tape.Right, 19)])
        {
            // A loop's end is played into the room first, so that it still echoes at its beginning.
            Echo(channel, echo, size, shift, tape.IsLoop ? Math.Min(channel.Length, LongestEcho) : 0);
            for (int i = 0; i < channel.Length; i++)
                channel[i] += echo[i] * wet;
        }
    }

    static void Echo(float[] input, float[] output, float size, int shift, int lead)
    {
        const float Damp = 0.32f;
        float feedback = 0.72f + 0.24f * size;
        float[] low = new float[combs.Length];
        float[][] lines = [.. combs.Select(length => new float[length + shift])], all = [.. passes.Select(length => new float[length + shift])];
        int[] at = new int[combs.Length], passAt = new int[passes.Length];
        foreach (int first in (ReadOnlySpan<int>)[input.Length - lead, 0])
            for (int i = first; i < input.Length; i++)
            {
                float dry = input[i] * 0.06f, sum = 0;
                for (int c = 0; c < lines.Length; c++)
                {
                    float[] line = lines[c];
                    float old = line[at[c]];
                    low[c] = old * (1 - Damp) + low[c] * Damp;
                    line[at[c]] = dry + low[c] * feedback;
                    if (++at[c] == line.Length)
                        at[c] = 0;
                    sum += old;
                }
                for (int p = 0; p < all.Length; p++)
                {
                    float[] line = all[p];
                    float old = line[passAt[p]];
                    line[passAt[p]] = sum + old * 0.5f;
                    sum = old - sum;
                    if (++passAt[p] == line.Length)
                        passAt[p] = 0;
                }
                output[i] = sum;
            }
    }
}
