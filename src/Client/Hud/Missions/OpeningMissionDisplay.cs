namespace Keltro.UI;

using System.Collections;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>A mission display whose lock is seen to open when the player reaches its level.</summary>
public abstract class OpeningMissionDisplay : BaseMissionDisplay
{
    public SceneObject badgeObject;
    public Text badgeText;
    public SlantedText unlockLevelText;
    public AnimatorParser unlockAnimation;
    public SoundPlayer unlockSound;

    /// <summary>Seconds after the unlocking before the game goes on.</summary>
    public float unlockDelay = 0.5f;

    protected abstract Animator Animator { get; }

    public override bool IsInLock() => AnimState == MetaFeatureDisplayAnimState.Lock;

    public override void Hide()
    {
        Reset();
        StopUpdateNextTime();
    }

    public void Unlock() => Animator.SetBool(nameof(MetaFeatureDisplayAnimState.Lock), false);

    public virtual IEnumerator UnlockRoutine()
    {
        Unlock();
        unlockSound.Play();
        yield return unlockAnimation.WaitForDuration(unlockDelay);
    }
}
