namespace SlotGame.Sound;

using Pelmora.Engine;

public enum SoundPlayType
{
    Once = 0,
    Loop = 1,
}

/// <summary>What plays or stops a sound player by itself.</summary>
public enum AudioTriggerType
{
    None = 0,
    OnEnable = 1,
    OnDisable = 2,
    MouseDown = 3,
}

/// <summary>The kinds of sounds that are turned down together.</summary>
[Flags]
public enum SoundProofDepthType
{
    None = 0,
    Bgm = 1,
    Sfx = 2,
}

/// <summary>Sounds of these kinds are turned down as far as they lie below this depth.</summary>
public readonly record struct SoundProofDepthInfo(int value, SoundProofDepthType type);

[AuthoredRecord]
public sealed class AudioItem
{
    public string key = "";
    public SoundClip? value;
}
