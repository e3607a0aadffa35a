namespace SlotGame.Sound;

using Pelmora.Engine;

/// <summary>Turns the other sounds down while it is enabled, or for as long as its own sound lasts.</summary>
public sealed class Soundproof : Component
{
    const SoundProofDepthType Everything = SoundProofDepthType.Bgm | SoundProofDepthType.Sfx;

    public SoundPlayer? targetSound;

    /// <summary>Sounds of this depth and more stay as they are.</summary>
    public int depth = 1;
    public float fadeOut = 0.1f;
    public float fadeIn = 0.35f;
    public float delayToRestore = 0.4f;

    /// <summary>The level the others are turned down to.</summary>
    public float volume;
    bool needToRestore;

    public void Restore()
    {
        if (!needToRestore)
            return;
        needToRestore = false;
        CancelCalls(nameof(Restore));
        SoundSystem.InstanceOrNull?.RestoreWholeVolume(depth, fadeIn, delayToRestore, Everything);
    }

    protected override void OnEnable()
    {
        if (Transform.Parent is null)
            return;
        needToRestore = true;
        SoundSystem.Instance.TurnDownWholeVolume(depth, fadeOut, volume, Everything);
        if (targetSound.Exists())
            CallLater(nameof(Restore), targetSound.AudioClip.OrNull()?.Length ?? 0);
    }

    protected override void OnDisable() => Restore();
}
