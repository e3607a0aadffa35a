namespace SlotGame.Machine.S1040;

using Pelmora.Engine;

/// <summary>The burst over a star reel when it stops on its wilds.</summary>
public sealed class StarSpinStopEffect1040 : Component
{
    [Plays(ReelEffectPlayer1040.INTEGER_REELINDEX, Calls = [nameof(AnimationEnded)])]
    public Animator anim;

    public Action<int>? OnAnimationEnded { get; set; }

    public int ReelIndex { get; private set; }

    public void Play(int reelIndex) => anim.SetInt(ReelEffectPlayer1040.INTEGER_REELINDEX, ReelIndex = reelIndex);

    public void AnimationEnded() => OnAnimationEnded?.Invoke(ReelIndex);
}
