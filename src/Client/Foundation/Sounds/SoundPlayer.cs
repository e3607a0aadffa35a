namespace SlotGame.Sound;

using Pelmora.Engine;

/// <summary>What an authored object plays, and how. Buttons, animations and code call its operations.</summary>
public class SoundPlayer : Component, IPointerDown
{
    /// <summary>The first one is the player's own clip.</summary>
    public List<AudioItem> audioItems = [new()];

    /// <summary>Sounds below the depth of a <see cref="Soundproof"/> are turned down by it.</summary>
    public int depth;
    public bool isBgm;
    public AudioTriggerType triggerType;
    public bool stopWhenDisabled;
    public SoundPlayType playType;

    /// <summary>May start while its key still plays.</summary>
    public bool overlap = true;

    /// <summary>Stops what plays under its key first. Players on objects of the same name then share one key.</summary>
    public bool overwrite;
    public float delay;
    public int repeat = 1;
    public float fadeIn;
    public float fadeOut;
    public float volume = 1;
    public float pitch = 1;

    /// <summary>By which share of its pitch a play may differ from another, for sounds that come again and again.</summary>
    public float variety;

    /// <summary>Seconds after a start during which it doesn't start again.</summary>
    public float freezing;

    float pauseTime;
    float turn;
    Control? button;
    string? key;

    public event Action? OnEnabled;

    public event Action? OnDisabled;

    public event Action? OnMouseDowned;

    public SoundClip? AudioClip => audioItems.Count > 0 ? audioItems[0].value : null;

    /// <summary>The key of all its sounds.</summary>
    public string Key => key ??= overwrite ? $"sound_{Name}" : $"sound_{Name}{InstanceId}";

    public virtual void Play() => Play(AudioClip);

    public void Play(SoundClip? audioClip) => Play(audioClip, delay, 0, null, 0);

    public void Play(SoundClip? audioClip, float delay, float duration, float? overridePitch, float time)
    {
        SoundSystem system = SoundSystem.Instance;
        if (overwrite && IsInPlay())
            system.Stop(Key, fadeOut);
        if (!overlap && IsInPlay())
            return;
        system.Play(
            Key, audioClip, playType, delay, repeat, fadeIn, fadeOut, duration, depth, isBgm, volume, (overridePitch ?? pitch) * Vary(), freezing, time);
    }

    /// <summary>Plays the clip of that name among its items, in place of what plays.</summary>
    public void PlayWithAudioKey(string audioKey)
    {
        if (audioItems.Find(item => item.key == audioKey) is not { } item)
            return;
        Stop();
        Play(item.value);
    }

    /// <summary>Plays for so many seconds; 0 stops.</summary>
    public virtual void PlayWithDuration(float duration)
    {
        if (duration > 0)
            Play(AudioClip, delay, duration, null, 0);
        else
            Stop();
    }

    public void PlayWithDelay(float delay) => Play(AudioClip, delay, 0, null, 0);

    public void PlayWithPitch(float pitch) => Play(AudioClip, delay, 0, pitch, 0);

    public void Stop() => SoundSystem.InstanceOrNull?.Stop(Key, fadeOut);

    /// <summary>Stops, and remembers where for <see cref="Resume"/>.</summary>
    public void Pause()
    {
        if (SoundSystem.InstanceOrNull?.GetAudioSource(Key) is { } source)
            pauseTime = source.Time;
        Stop();
    }

    public void Resume()
    {
        Play(AudioClip, delay, 0, null, pauseTime);
        pauseTime = 0;
    }

    public void ChangeVolume(float value) => SoundSystem.InstanceOrNull?.ChangeVolume(Key, value);

    /// <summary>Changes the volume of all music, or of all effects, whichever this plays.</summary>
    public void ChangeMasterVolume(float value)
    {
        if (isBgm)
            SoundSystem.Instance.BgmVolume = value;
        else
            SoundSystem.Instance.SfxVolume = value;
    }

    public void ChangePitch(float value, float duration) => SoundSystem.InstanceOrNull?.ChangePitch(Key, value, duration);

    public bool IsInPlay() => SoundSystem.InstanceOrNull?.IsInPlay(Key) ?? false;

    public void OnPointerDown(PointerEvent e)
    {
        if (button.Exists() && !button.IsInteractable)
            return;
        if (triggerType == AudioTriggerType.MouseDown)
            Play();
        OnMouseDowned?.Invoke();
    }

    /// <summary>Without chance, which belongs to the game: these steps never come near each other soon.</summary>
    float Vary()
    {
        const float GoldenRatio = 0.618034f;
        turn = (turn + GoldenRatio) % 1;
        return 1 + variety * (2 * turn - 1);
    }

    protected override void Awake() => button = GetComponent<Control>();

    protected override void OnEnable()
    {
        if (triggerType == AudioTriggerType.OnEnable)
            Play();
        OnEnabled?.Invoke();
    }

    protected override void OnDisable()
    {
        if (stopWhenDisabled || triggerType == AudioTriggerType.OnDisable)
            Stop();
        OnDisabled?.Invoke();
    }
}
