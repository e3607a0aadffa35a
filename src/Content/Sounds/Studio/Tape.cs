namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>
/// Two channels to record on, or one for both sides. A loop has no end: what sounds longer than it goes on at its beginning, so that no seam is heard.
/// </summary>
sealed class Tape
{
    public const int Rate = 32000;

    public Tape(float seconds, bool isLoop = false) : this((int)(seconds * Rate), isLoop, false)
    {
    }

    /// <param name="length">In samples.</param>
    public Tape(int length, bool isLoop, bool isMono)
    {
        Length = length;
        IsLoop = isLoop;
        Left = new float[Length];
        Right = isMono ? Left : new float[Length];
    }

    public int Length { get; }

    public bool IsLoop { get; }

    public float[] Left { get; }

    public float[] Right { get; }

    /// <summary>Puts a sound on top of what is there.</summary>
    /// <param name="side">-1 left to 1 right.</param>
    public void Mix(ReadOnlySpan<float> sound, float at, float level = 1, float side = 0)
    {
        if (Right == Left)
        {
            Mix(Left, sound, at, level);
            return;
        }
        Mix(Left, sound, at, level * MathF.Cos((side + 1) * MathF.PI / 4) * 1.414f);
        Mix(Right, sound, at, level * MathF.Sin((side + 1) * MathF.PI / 4) * 1.414f);
    }

    /// <summary>Brings the sound to a loudness, rounds off peaks, and gives it a soft end unless it is a loop.</summary>
    /// <param name="loudness">Of its loudest 0.4 seconds, in LUFS.</param>
    /// <param name="stereo">Short effects need only one channel.</param>
    public SoundClip Finish(string name, float loudness, bool stereo = false) => Write(name, loudness - Ears.Loudest(Left, Right), stereo);

    /// <summary>A tune over a ground that goes round and round under it. Whatever plays the tune, it is heard a little less than the rest.</summary>
    /// <param name="loudness">Of both together, in LUFS.</param>
    public static SoundClip Lay(Tape ground, Tape tune, float loudness, string name)
    {
        const float Share = -2.5f, TuneShare = Share - 1;
        return new SoundClip(
            ground.Write("ground", loudness + Share - Ears.Average(ground.Left, ground.Right), true),
            tune.Halved().Write("tune", loudness + TuneShare - Ears.Average(tune.Left, tune.Right), false, Rate / 2))
        { Name = name };
    }

    SoundClip Write(string name, float decibels, bool stereo, int rate = Rate)
    {
        float gain = MathF.Pow(10, decibels / 20);
        int fade = Math.Min(Length / 4, Rate / 60), channels = stereo ? 2 : 1;
        short[] samples = new short[Length * channels];
        for (int i = 0; i < Length; i++)
        {
            float now = IsLoop || i < Length - 1 - fade ? gain : gain * (Length - 1 - i) / fade;
            if (stereo)
            {
                samples[i * 2] = Level(Left[i] * now);
                samples[i * 2 + 1] = Level(Right[i] * now);
            }
            else
            {
                samples[i] = Level((Left[i] + Right[i]) / 2 * now);
            }
        }
        return new SoundClip(samples, channels, rate) { Name = name };
    }

    void Mix(Span<float> channel, ReadOnlySpan<float> sound, float at, float level)
    {
        int place = (int)MathF.Round(at * Rate);
        while (sound.Length > 0 && (IsLoop || place < Length))
        {
            Span<float> under = channel[(place % Length)..];
            ReadOnlySpan<float> part = sound[..Math.Min(sound.Length, under.Length)];
            for (int i = 0; i < part.Length && i < under.Length; i++)
                under[i] += part[i] * level;
            sound = sound[part.Length..];
            place += part.Length;
        }
    }

    /// <summary>Every other sample of a mono loop, without the highest tones, which would come back as false ones.</summary>
    Tape Halved()
    {
        Tape half = new(Length / 2, IsLoop, true);
        for (int i = 0; i < half.Length; i++)
            half.Left[i] = At(i * 2) / 2 + 9 * (At(i * 2 - 1) + At(i * 2 + 1)) / 32 - (At(i * 2 - 3) + At(i * 2 + 3)) / 32;
        return half;

        float At(int place) => Left[(place + Length) % Length];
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
}
