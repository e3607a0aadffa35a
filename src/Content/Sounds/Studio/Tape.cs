namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>
/// Two channels to record on. A loop has no end: what sounds longer than it goes on at its beginning, so that no seam is heard.
/// </summary>
sealed class Tape
{
    public const int Rate = 32000;

    public Tape(float seconds, bool isLoop = false)
    {
        Length = (int)(seconds * Rate);
        IsLoop = isLoop;
        Left = new float[Length];
        Right = new float[Length];
    }

    public int Length { get; }

    public bool IsLoop { get; }

    public float[] Left { get; }

    public float[] Right { get; }

    /// <summary>Puts a sound on top of what is there.</summary>
    /// <param name="side">-1 left to 1 right.</param>
    public void Mix(ReadOnlySpan<float> sound, float at, float level = 1, float side = 0)
    {
        float left = level * MathF.Cos((side + 1) * MathF.PI / 4) * 1.414f, right = level * MathF.Sin((side + 1) * MathF.PI / 4) * 1.414f;
        int place = (int)MathF.Round(at * Rate);
        for (int i = 0; i < sound.Length; i++, place++)
        {
            if (place >= Length)
            {
                if (!IsLoop)
                    return;
                place %= Length;
            }
            Left[place] += sound[i] * left;
            Right[place] += sound[i] * right;
        }
    }

    /// <summary>Brings the sound to a loudness, rounds off peaks, and gives it a soft end unless it is a loop.</summary>
    /// <param name="loudness">How loud its loud parts are on average, 0 to 1.</param>
    /// <param name="stereo">Short effects need only one channel.</param>
    public SoundClip Finish(string name, float loudness, bool stereo = false)
    {
        float gain = loudness / MathF.Max(1e-6f, Loudness());
        int fade = Math.Min(Length / 4, Rate / 60), channels = stereo ? 2 : 1;
        short[] samples = new short[Length * channels];
        for (int i = 0; i < Length; i++)
        {
            float end = IsLoop ? 1 : MathF.Min(1, (Length - 1 - i) / (float)fade);
            if (stereo)
            {
                samples[i * 2] = Level(Left[i] * gain * end);
                samples[i * 2 + 1] = Level(Right[i] * gain * end);
            }
            else
            {
                samples[i] = Level((Left[i] + Right[i]) / 2 * gain * end);
            }
        }
        return new SoundClip(samples, channels, Rate) { Name = name };
    }

    /// <summary>Straight up to a point, then bent, so that nothing is ever cut off.</summary>
    static short Level(float value)
    {
        const float Knee = 0.6f, Most = 0.92f;
        float size = MathF.Abs(value);
        if (size > Knee)
            size = Knee + (Most - Knee) * MathF.Tanh((size - Knee) / (Most - Knee));
        return (short)(MathF.CopySign(size, value) * short.MaxValue);
    }

    /// <summary>The average power of the louder half of the sound, in steps of a twentieth second.</summary>
    float Loudness()
    {
        int step = Rate / 20;
        List<float> powers = [];
        for (int start = 0; start < Length; start += step)
        {
            float sum = 0;
            int end = Math.Min(Length, start + step);
            for (int i = start; i < end; i++)
            {
                float middle = (Left[i] + Right[i]) / 2;
                sum += middle * middle;
            }
            powers.Add(sum / step);
        }
        powers.Sort();
        return MathF.Sqrt(powers.Skip(powers.Count / 2).Average());
    }
}
