/*
 * Plays one anticipation effect from its show to one of two ends. OnShowEffect notes the preset
 * and reel, switches off the extra objects of both ends and starts the looping particles;
 * OnHideEffect stops them and hands the outcome to the animator or the skeleton, as elementType
 * says. Both ways share PlayEnd for the sound. What an end switches on stays on until the next
 * OnShowEffect, so a reused effect has to be shown again before it is hidden again.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The look and sound of an anticipation effect, with one end for a hope that comes true and one for a hope that doesn't.</summary>
public class ReelEffectElement : Component, IReelEffectElement
{
    public enum ElementType
    {
        Animator = 0,
        Skeleton = 1,
    }

    public ElementType elementType;

    public Animator? animator;

    /// <summary>Numbers of the animator that get the preset and the reel. Empty for none.</summary>
    public string animatorPresetIndexInt = "";
    public string animatorReelIndexInt = "";

    /// <summary>Both or none.</summary>
    public string animatorSuccessTrigger = "";
    public string animatorFailureTrigger = "";

    public SkeletonPlayback? skeletonAnimation;
    public string skeletonSuccess = "";
    public string skeletonFailure = "";

    /// <summary>Shown beside the figure's last animation.</summary>
    public SceneObject[] skeletonAdditionalSuccess = [];
    public SceneObject[] skeletonAdditionalFailure = [];

    public SoundPlayer? sfxSuccess;
    public SoundPlayer? sfxFailure;

    public Particles[] loopParticles = [];

    [NotAuthored] public int presetIndex;
    [NotAuthored] public int reelIndex;

    public virtual void OnShowEffect(SceneObject target, int presetIndex, int reelIndex)
    {
        (this.presetIndex, this.reelIndex) = (presetIndex, reelIndex);
        SetActive(skeletonAdditionalSuccess, false);
        SetActive(skeletonAdditionalFailure, false);
        // Only an animator is told anything at the start; in skeleton mode this method leaves the
        // figure's animation as it is.
        if (elementType == ElementType.Animator && animator.Exists())
        {
            if (animatorPresetIndexInt.Length > 0)
                animator.SetInt(animatorPresetIndexInt, presetIndex);
            if (animatorReelIndexInt.Length > 0)
                animator.SetInt(animatorReelIndexInt, reelIndex);
        }
        foreach (Particles particles in loopParticles)
        {
            particles.SceneObject.SetActive(true);
            particles.Play();
        }
    }

    public virtual void OnHideEffect(SceneObject target, float duration, bool isSuccess)
    {
        if (elementType == ElementType.Animator)
            EndAnimator(isSuccess);
        else
            EndSkeleton(isSuccess);
        foreach (Particles particles in loopParticles)
            particles.Stop();
    }

    void EndAnimator(bool isSuccess)
    {
        // One missing trigger silences both ends: with a success trigger set and the failure
        // trigger empty, even a success sets nothing and plays no sound.
        if (!animator.Exists() || animatorSuccessTrigger.Length == 0 || animatorFailureTrigger.Length == 0)
            return;
        animator.SetTrigger(isSuccess ? animatorSuccessTrigger : animatorFailureTrigger);
        PlayEnd(isSuccess);
    }

    void EndSkeleton(bool isSuccess)
    {
        if (!skeletonAnimation.Exists())
            return;
        string animation = isSuccess ? skeletonSuccess : skeletonFailure;
        // The sound belongs to the animation, so an empty name drops both, while the extra objects
        // below still appear.
        if (animation.Length > 0)
        {
            skeletonAnimation.SetAnimation(0, animation, false);
            PlayEnd(isSuccess);
        }
        SetActive(isSuccess ? skeletonAdditionalSuccess : skeletonAdditionalFailure, true);
    }

    /// <summary>
    /// OrNull lets ?. skip a player that isn't there, so either sound may be left unset.
    /// </summary>
    void PlayEnd(bool isSuccess) => (isSuccess ? sfxSuccess : sfxFailure).OrNull()?.Play();

    static void SetActive(SceneObject[] objects, bool value)
    {
        foreach (SceneObject part in objects)
            part.SetActive(value);
    }
}
