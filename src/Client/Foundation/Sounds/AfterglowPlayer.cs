namespace SlotGame.Sound;

using Pelmora.Engine;

/// <summary>
/// Soft music for whatever stands longer than its fanfare. It comes in as that fades away, whichever of several fanfares was chosen.
/// </summary>
public sealed class AfterglowPlayer : SoundPlayer
{
    const float ShortestFanfare = 2.5f;

    /// <summary>Seconds after which it begins even if there was no fanfare.</summary>
    public float longestWait;

    SoundPlayer[] others = [];
    float enabledAt;
    bool hasHeardFanfare, hasBegun;

    protected override void OnEnable()
    {
        base.OnEnable();
        others = [.. Transform.Parent?.GetComponentsInChildren<SoundPlayer>(true).Where(IsFanfare) ?? []];
        enabledAt = Clock.Now;
        hasHeardFanfare = false;
        hasBegun = false;
    }

    protected override void Update()
    {
        if (hasBegun)
            return;
        bool isHeard = Array.Exists(others, IsHeard);
        hasHeardFanfare |= isHeard;
        if (isHeard || !hasHeardFanfare && Clock.Now < enabledAt + longestWait)
            return;
        hasBegun = true;
        Play();
    }

    bool IsFanfare(SoundPlayer sound) => sound != this && sound.playType == SoundPlayType.Once && sound.AudioClip is { Length: > ShortestFanfare };

    /// <summary>Or is about to be.</summary>
    bool IsHeard(SoundPlayer sound) => SoundSystem.InstanceOrNull?.GetAudioSource(sound.Key) is { Clip: { } clip } source && source.Time < clip.Length - fadeIn;
}
