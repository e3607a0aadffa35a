/*
 * Start, Change and Stop only alter records under one lock; Fill, under the same lock, does the
 * mixing and moves each sound on by the frames asked for. A record stays in the playing list from
 * Start until Add returns false, while the voices array points just to the one that a voice number
 * still controls. So a released sound can fade out in the list while its voice already holds the
 * next one. Finished records go to a spare stack for reuse.
 */
namespace Pelmora.Engine;

/// <summary>
/// Blends the voices of a world into one stereo stream, for any device that asks for samples, from any thread. Volumes
/// glide, so that nothing clicks when it starts, stops or changes.
/// </summary>
public sealed class VoiceBlender(int rate = 48000) : ISoundOutput
{
    const float GlideSeconds = 0.004f;

    readonly Lock gate = new();
    readonly Playing?[] voices = new Playing?[SoundMixer.VoiceCount];
    readonly List<Playing> playing = [];
    readonly Stack<Playing> spare = [];
    /// <summary>
    /// The most a gain may change per output frame: at 48000 a full swing takes 192 frames.
    /// </summary>
    readonly float glide = 1 / (GlideSeconds * rate);

    sealed class Playing
    {
        public SoundClip Clip = null!;
        public Task<short[]> Samples = null!;
        public double Position;
        public double Step;
        public float Gain;
        public float Target;
        public bool Loop;
        public bool Ending;
    }

    public void Start(int voice, SoundClip clip, float position, VoiceSettings settings)
    {
        if (clip.IsEmpty)
            return;
        Task<short[]> samples = clip.Unpack();
        lock (gate)
        {
            Release(voice);
            Playing sound = spare.TryPop(out Playing? used) ? used : new Playing();
            sound.Clip = clip;
            sound.Samples = samples;
            sound.Position = Math.Max(0, position) * clip.Rate;
            sound.Gain = 0;
            sound.Ending = false;
            // Comes after Clip is set, since the step depends on the clip's rate.
            Set(sound, settings);
            voices[voice] = sound;
            playing.Add(sound);
        }
    }

    public void Change(int voice, VoiceSettings settings)
    {
        lock (gate)
            if (voices[voice] is { } sound)
                Set(sound, settings);
    }

    public void Stop(int voice)
    {
        lock (gate)
            Release(voice);
    }

    /// <summary>Writes the next samples, left and right in turn, from -1 to 1.</summary>
    public void Fill(Span<float> stereo)
    {
        stereo.Clear();
        lock (gate)
        {
            // Closes the gaps in place: kept never passes i, so no unvisited entry is overwritten.
            int kept = 0;
            for (int i = 0; i < playing.Count; i++)
            {
                Playing sound = playing[i];
                if (Add(sound, stereo))
                {
                    playing[kept++] = sound;
                    continue;
                }
                // A released sound is no longer found here, so its successor on the same voice
                // stays.
                int voice = Array.IndexOf(voices, sound);
                if (voice >= 0)
                    voices[voice] = null;
                sound.Samples = null!;
                spare.Push(sound);
            }
            playing.RemoveRange(kept, playing.Count - kept);
        }
        foreach (ref float sample in stereo)
            sample = Soften(sample);
    }

    void Release(int voice)
    {
        if (voices[voice] is not { } sound)
            return;
        sound.Ending = true;
        sound.Target = 0;
        voices[voice] = null;
    }

    void Set(Playing sound, VoiceSettings settings)
    {
        sound.Target = settings.Volume;
        // Clip frames per output frame: 44100 on 48000 at pitch 1 gives 0.91875.
        sound.Step = Math.Max(0, settings.Pitch) * sound.Clip.Rate / rate;
        sound.Loop = settings.Loop;
    }

    /// <summary>False once the sound is over.</summary>
    bool Add(Playing sound, Span<float> stereo)
    {
        // While the samples are being unpacked the position stands still, so a late sound loses
        // none of its beginning.
        if (!sound.Samples.IsCompletedSuccessfully)
            return sound is { Ending: false, Samples.IsFaulted: false };
        short[] samples = sound.Samples.Result;
        int channels = sound.Clip.Channels, right = channels > 1 ? 1 : 0, frames = samples.Length / channels;
        for (int i = 0; i + 1 < stereo.Length; i += 2)
        {
            if (sound.Position >= frames)
            {
                if (!sound.Loop)
                    return false;
                // The remainder keeps the overshoot: 100.5 of 100 frames goes on at 0.5, without a
                // jump in time.
                sound.Position %= frames;
            }
            sound.Gain = sound.Gain < sound.Target ? MathF.Min(sound.Target, sound.Gain + glide) : MathF.Max(sound.Target, sound.Gain - glide);
            // Only a released sound ends at zero gain; one with volume 0 runs on unheard and keeps
            // its place.
            if (sound.Ending && sound.Gain <= 0)
                return false;
            // The last frame blends into the first in a loop, otherwise into itself.
            int at = (int)sound.Position, next = at + 1 < frames ? at + 1 : sound.Loop ? 0 : at;
            float share = (float)(sound.Position - at), gain = sound.Gain / 32768;
            float left = samples[at * channels] + (samples[next * channels] - samples[at * channels]) * share;
            float other = samples[at * channels + right] + (samples[next * channels + right] - samples[at * channels + right]) * share;
            stereo[i] += left * gain;
            stereo[i + 1] += other * gain;
            sound.Position += sound.Step;
        }
        return true;
    }

    /// <summary>Leaves quiet samples alone and bends loud ones, so that many voices at once don't crackle.</summary>
    static float Soften(float sample)
    {
        const float Knee = 0.8f;
        float size = MathF.Abs(sample);
        // The curve leaves the knee with slope 1, so there is no corner; 1.0 becomes about 0.952.
        return size <= Knee ? sample : MathF.CopySign(Knee + (1 - Knee) * MathF.Tanh((size - Knee) / (1 - Knee)), sample);
    }
}
