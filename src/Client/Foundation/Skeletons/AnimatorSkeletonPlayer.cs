namespace SlotGame.Skeleton;

using System.Collections;
using Pelmora.Engine;

/// <summary>Lets the events of an animation play a figure.</summary>
public sealed class AnimatorSkeletonPlayer : Component
{
    public SkeletonPlayer? skeletonPlayer;

    public void SetSkeletonAnimation(string animationName) => skeletonPlayer.OrNull()?.SetAnimationName(animationName);

    /// <summary>Plays after this frame is drawn, when the animation has done with the figure's object.</summary>
    public void PlaySkeletonAnimation(string animationName)
    {
        if (!skeletonPlayer.Exists())
            return;
        skeletonPlayer.SetAnimationName(animationName);
        StartRoutine(PlayRoutine(animationName));
    }

    IEnumerator PlayRoutine(string animationName)
    {
        yield return Wait.EndOfFrame;
        skeletonPlayer.OrNull()?.Play(animationName);
    }
}
