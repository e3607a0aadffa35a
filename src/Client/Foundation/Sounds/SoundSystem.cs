namespace SlotGame.Sound;

using Pelmora.Engine;

/// <summary>
/// Plays all music and effects of the game, each under a key. It keeps to the volumes of the player's settings and turns
/// whole groups of sounds down while something more important is heard.
/// </summary>
public sealed partial class SoundSystem : SceneSingleton<SoundSystem>
{
    const int INITIAL_POOL_SIZE = 10;
    const float FadeOutWhenDestroyedDuration = 0.4f;
    const string IdleName = "AudioSource";

    /// <summary>Every sound started and not yet stopped, in the order of their starts.</summary>
    readonly List<SoundInfo> soundsInPlay = [];
    readonly HashSet<string> fadeOutList = [];
    SceneObjectPool<SoundSource>? pool;
    Transform inPlaying;

    protected override void Awake() => Initialize();

    public void Initialize()
    {
        if (pool is not null)
            return;
        SceneObject poolRoot = new("AudioSourcePool", Transform);
        inPlaying = new SceneObject("InPlaying", poolRoot.Transform).Transform;
        pool = new SceneObjectPool<SoundSource>(
            poolRoot, INITIAL_POOL_SIZE, () => new SceneObject(IdleName, poolRoot.Transform).AddComponent<SoundSource>(), autoPooling: true);
    }

    /// <param name="delay">Seconds before it is heard.</param>
    /// <param name="repeat">How often a sound of the type Once plays.</param>
    /// <param name="duration">Seconds after which a play ends; 0 means with the clip.</param>
    /// <param name="freezing">Seconds during which the same key doesn't start again.</param>
    /// <param name="time">Where in the clip it begins.</param>
    public void Play(
        string key, SoundClip? audioClip, SoundPlayType type, float delay, int repeat, float fadeIn, float fadeOut, float duration,
        int depth, bool isBgm, float volume, float pitch, float freezing, float time)
    {
        if (!audioClip.Exists() || soundsInPlay.Exists(s => s.key == key && Clock.Now <= s.timestamp + freezing))
            return;

        SoundSource source = pool!.Get();
        source.Transform.SetParent(inPlaying, false);
        source.Name = audioClip.Name;
        source.Clip = audioClip;
        source.Time = time;
        source.Loop = repeat > 1 || type == SoundPlayType.Loop;
        source.Pitch = pitch;
        SoundInfo sound = new()
        {
            key = key,
            timestamp = Clock.Now,
            audioSource = source,
            type = type,
            masterVolume = isBgm ? bgmVolume : sfxVolume,
            volume = volume,
            repeat = repeat,
            duration = duration,
            depth = depth,
            isBgm = isBgm,
        };
        if (isBgm && soundsInPlay.Find(s => s.isBgm) is { } music)
            Stop(music, 0);
        soundsInPlay.Add(sound);
        ApplyVolume(sound);
        sound.play = StartRoutine(PlayRoutine(sound, delay, fadeIn));
    }

    /// <summary>Stops every sound of the key.</summary>
    public void Stop(string key, float fadeOut)
    {
        for (int i = soundsInPlay.Count - 1; i >= 0; i--)
            if (soundsInPlay[i].key == key)
                Stop(soundsInPlay[i], fadeOut);
    }

    public void StopBGM(float fadeOut)
    {
        if (soundsInPlay.Find(s => s.isBgm) is { } music)
            Stop(music.key, fadeOut);
    }

    public bool IsBgmInPlay() => soundsInPlay.Exists(s => s.isBgm);

    public void StopAll()
    {
        while (soundsInPlay.Count > 0)
            Stop(soundsInPlay[^1], fadeOutList.Contains(soundsInPlay[^1].key) ? FadeOutWhenDestroyedDuration : 0);
    }

    /// <summary>From now on sounds of the key fade away when all sounds stop, instead of breaking off.</summary>
    public void FadeOutWhenDestroyed(string key) => fadeOutList.Add(key);

    public void PauseAll()
    {
        foreach (SoundSource source in inPlaying.GetComponentsInChildren<SoundSource>())
            source.Pause();
    }

    public void ResumeAll()
    {
        foreach (SoundSource source in inPlaying.GetComponentsInChildren<SoundSource>())
            source.Resume();
    }

    public bool IsInPlay(string key) => soundsInPlay.Exists(s => s.key == key);

    /// <summary>The source of the key's latest sound.</summary>
    public SoundSource? GetAudioSource(string key) => soundsInPlay.FindLast(s => s.key == key)?.audioSource.OrNull();

    public void ChangePitch(string key, float pitch, float duration)
    {
        if (soundsInPlay.Find(s => s.key == key)?.audioSource.OrNull() is { } source)
            StartRoutine(ChangePitchRoutine(source, pitch, duration));
    }

    void Stop(SoundInfo sound, float fadeOut)
    {
        soundsInPlay.Remove(sound);
        StopRoutine(sound.fade);
        if (fadeOut > 0 && sound.audioSource.Exists() && sound.audioSource.IsPlaying)
            sound.fade = StartRoutine(FadeOutRoutine(sound, fadeOut));
        else
            Release(sound);
    }

    /// <summary>Ends the sound and gives its source back, once: a sound may come to its end while it fades out.</summary>
    void Release(SoundInfo sound)
    {
        StopRoutine(sound.play);
        StopRoutine(sound.fade);
        if (sound.audioSource.OrNull() is { } source)
        {
            source.Stop();
            source.Name = IdleName;
            pool!.Return(source);
        }
        sound.audioSource = null;
    }

    /// <summary>One sound from its start to its release.</summary>
    sealed class SoundInfo
    {
        public required string key;

        /// <summary>When it was started, in game time.</summary>
        public float timestamp;
        public SoundSource? audioSource;
        public Routine? play;

        /// <summary>Its own fade, in or out.</summary>
        public Routine? fade;
        public SoundPlayType type;

        /// <summary>That of its kind.</summary>
        public float masterVolume;
        public float volume = 1;

        /// <summary>Plays left.</summary>
        public int repeat = 1;
        public float duration;
        public int depth;
        public bool isBgm;

        public SoundProofDepthType depthType => isBgm ? SoundProofDepthType.Bgm : SoundProofDepthType.Sfx;
    }
}
