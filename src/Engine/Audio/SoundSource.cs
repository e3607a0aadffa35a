namespace Pelmora.Engine;

/// <summary>
/// Plays a clip. Position and end follow the engine's steady clock, so that everything waits alike on a machine without
/// sound. A halted game time doesn't halt it; switching it off stops it.
/// </summary>
[Tracked]
public sealed class SoundSource : Component
{
    [Authored] SoundClip? clip;
    [Authored] float volume = 1;
    [Authored] float pitch = 1;
    [Authored] bool loop;
    public bool playOnAwake;
    double time;
    bool isPaused;

    /// <summary>The output voice it is heard on, or -1.</summary>
    internal int voice = -1;

    /// <summary>Its place in the clip was set in this frame: the output has to start anew, and time passes from the next frame on.</summary>
    internal bool moved;

    /// <summary>Too many others like it began at about the same time: it passes unheard.</summary>
    internal bool isLeftOut;

    /// <summary>Another clip ends what plays.</summary>
    public SoundClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value)
                return;
            Stop();
            clip = value;
        }
    }

    public float Volume { get => volume; set => volume = float.IsFinite(value) ? Math.Clamp(value, 0, 1) : 0; }

    /// <summary>Speed and height together; 1 is as recorded.</summary>
    public float Pitch { get => pitch; set => pitch = float.IsFinite(value) ? Math.Clamp(value, 0, 8) : 1; }

    public bool Loop { get => loop; set => loop = value; }

    public bool IsPlaying { get; private set; }

    /// <summary>Seconds into the clip.</summary>
    public float Time
    {
        get => (float)time;
        set
        {
            time = float.IsFinite(value) ? Math.Max(0, value) : 0;
            moved = true;
        }
    }

    /// <summary>Plays from <see cref="Time"/> on; what already plays begins again.</summary>
    public void Play()
    {
        if (!clip.Exists() || !IsActiveAndEnabled)
            return;
        if (IsPlaying)
            time = 0;
        IsPlaying = true;
        isPaused = false;
        moved = true;
    }

    public void Pause()
    {
        isPaused = IsPlaying;
        IsPlaying = false;
    }

    /// <summary>Goes on after a pause; does nothing for a sound that isn't paused.</summary>
    public void Resume()
    {
        if (isPaused)
            Play();
    }

    public void Stop()
    {
        IsPlaying = false;
        isPaused = false;
        time = 0;
    }

    protected internal override void OnEnable()
    {
        if (playOnAwake)
            Play();
    }

    protected internal override void OnDisable() => Stop();

    /// <summary>Lets time pass; false once the clip has come to its end.</summary>
    internal bool Advance(double seconds)
    {
        const double Tolerance = 1e-4;
        float length = clip.Exists() ? clip.Length : 0;
        time += seconds * pitch;
        if (time < length - Tolerance)
            return true;
        if (loop && length > 0)
        {
            time %= length;
            return true;
        }
        Stop();
        return false;
    }
}
