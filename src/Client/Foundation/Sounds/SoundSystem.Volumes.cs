namespace SlotGame.Sound;

using Pelmora.Engine;

partial class SoundSystem
{
    /// <summary>Deepest first; of equal depths the older first.</summary>
    readonly List<SoundProofDepthInfo> soundproofDepthInfos = [];

    float bgmVolumeLimit;
    float sfxVolumeLimit;
    float bgmVolume = 1;
    float sfxVolume = 1;

    /// <summary>Stays within the limit that the player has set.</summary>
    public float BgmVolume { set => SetMasterVolume(ref bgmVolume, Math.Clamp(value, 0, bgmVolumeLimit), isBgm: true); }

    public float SfxVolume { set => SetMasterVolume(ref sfxVolume, Math.Clamp(value, 0, sfxVolumeLimit), isBgm: false); }

    /// <summary>The volume follows it.</summary>
    public float BgmVolumeLimit
    {
        get => bgmVolumeLimit;
        set
        {
            bgmVolumeLimit = value;
            BgmVolume = value;
        }
    }

    public float SfxVolumeLimit
    {
        get => sfxVolumeLimit;
        set
        {
            sfxVolumeLimit = value;
            SfxVolume = value;
        }
    }

    public void ChangeVolume(string key, float volume)
    {
        if (soundsInPlay.Find(s => s.key == key) is not { } sound)
            return;
        sound.volume = volume;
        ApplyVolume(sound);
    }

    /// <summary>Turns down all sounds of these kinds that lie below the depth, until the same depth is restored.</summary>
    public void TurnDownWholeVolume(int depth, float duration, float turnDownVolume, SoundProofDepthType depthType)
    {
        int place = soundproofDepthInfos.FindIndex(info => info.value < depth);
        soundproofDepthInfos.Insert(place < 0 ? soundproofDepthInfos.Count : place, new SoundProofDepthInfo(depth, depthType));
        FadeWholeVolume(duration, 0, turnDownVolume, depthType);
    }

    public void RestoreWholeVolume(int depth, float duration, float delay, SoundProofDepthType depthType)
    {
        soundproofDepthInfos.Remove(new SoundProofDepthInfo(depth, depthType));
        FadeWholeVolume(duration, delay, 0, depthType);
    }

    void SetMasterVolume(ref float field, float value, bool isBgm)
    {
        if (field == value)
            return;
        field = value;
        foreach (SoundInfo sound in soundsInPlay)
            if (sound.isBgm == isBgm)
            {
                sound.masterVolume = value;
                ApplyVolume(sound);
            }
    }

    /// <summary>A sound that is fading gets there by its fade.</summary>
    void ApplyVolume(SoundInfo sound)
    {
        if (sound.audioSource.Exists() && sound.fade is not { IsDone: false })
            sound.audioSource.Volume = FilterSoundproof(sound, 0);
    }

    /// <summary>How loud the sound is: its own volume, or the level if it is being turned down.</summary>
    float FilterSoundproof(SoundInfo sound, float level)
    {
        float nominal = sound.volume * sound.masterVolume;
        int highest = soundproofDepthInfos.Find(info => (info.type & sound.depthType) != 0).value;
        return sound.depth >= highest || level > nominal ? nominal : level;
    }

    void FadeWholeVolume(float duration, float delay, float level, SoundProofDepthType depthType)
    {
        foreach (SoundInfo sound in soundsInPlay)
        {
            if ((sound.depthType & depthType) == 0 || !sound.audioSource.Exists())
                continue;
            if (sound.audioSource.Volume == FilterSoundproof(sound, level))
                StopRoutine(sound.fade);
            else
                BeginFade(sound, delay, duration, level);
        }
    }
}
