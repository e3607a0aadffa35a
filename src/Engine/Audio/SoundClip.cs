namespace Pelmora.Engine;

/// <summary>A recorded sound: 16-bit samples, channels interleaved.</summary>
public sealed class SoundClip(short[] samples, int channels, int rate) : Asset
{
    public short[] Samples => samples;

    public int Channels => channels;

    public int Rate => rate;

    /// <summary>In seconds at normal pitch.</summary>
    public float Length => samples.Length / (float)(channels * rate);
}

/// <summary>
/// Plays a clip. Time and end follow the engine's clock, so that everything waits alike on a machine without sound.
/// </summary>
[Tracked]
public sealed partial class SoundSource : Component
{
    [Authored] SoundClip? clip;
    [Authored] float volume = 1;
    [Authored] float pitch = 1;
    [Authored] bool loop;
    public bool playOnAwake;

    public SoundClip? Clip { get => clip; set => clip = value; }

    public float Volume { get => volume; set => volume = Math.Clamp(value, 0, 1); }

    public float Pitch { get => pitch; set => pitch = value; }

    public bool Loop { get => loop; set => loop = value; }

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds into the clip.</summary>
    public float Time { get; set; }

    public void Play() => IsPlaying = clip.Exists();

    public void Pause() => IsPlaying = false;

    public void Stop()
    {
        IsPlaying = false;
        Time = 0;
    }
}
