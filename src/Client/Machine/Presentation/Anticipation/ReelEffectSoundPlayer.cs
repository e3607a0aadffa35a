namespace SlotGame.Machine;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Plays a sound while an anticipation effect of one preset shows.</summary>
public sealed class ReelEffectSoundPlayer : Component
{
    public int targetPresetIndex;
    public SoundPlayer soundPlayer;

    /// <summary>Ends the sound with the effect.</summary>
    public bool useDuration;

    float lastestDuration;

    protected override void Awake()
    {
        ReelEffect reelEffect = GetComponent<ReelEffect>()!;
        reelEffect.onReelEffectOccured.Add(duration => lastestDuration = duration);
        reelEffect.onReelEffecAppear.Add(e => Play(e.presetIndex));
        reelEffect.onReelEffecDisappear.Add(StopWithEffect);
    }

    void Play(int presetIndex)
    {
        if (presetIndex != targetPresetIndex)
            return;
        if (useDuration)
            soundPlayer.PlayWithDuration(lastestDuration);
        else
            soundPlayer.Play();
    }

    /// <summary>The player may have cut the effect short.</summary>
    void StopWithEffect()
    {
        if (useDuration)
            soundPlayer.Stop();
    }
}
