namespace SlotGame.Machine.S1017;

using System.Collections;
using Pelmora.Engine;

/// <summary>Flies from a bonus symbol into the gauge, and flashes there.</summary>
public sealed class BonusIcon1017 : Component
{
    public CurveMovement curveMovement;
    [Plays("hit")] public SkeletonAnimation skeletonAnimation;
    public float effectTime = 1;

    public CurveMovement CurveMovement => curveMovement;

    public IEnumerator StartEffect()
    {
        skeletonAnimation.SceneObject.SetActive(true);
        skeletonAnimation.SetAnimation(0, "hit", false);
        yield return Wait.Seconds(effectTime);
        EndEffect();
    }

    /// <summary>At every flight, since the icon goes back to its pool before the effect has ended.</summary>
    protected override void OnEnable() => EndEffect();

    void EndEffect() => skeletonAnimation.SceneObject.SetActive(false);
}
