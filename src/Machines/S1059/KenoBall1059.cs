/*
 * Gives the super ball its own sounds for a hop, a miss, the goal and the last hit, and reports
 * the number it hit.
 */
namespace SlotGame.Machine.S1059;

using Pelmora.Engine;
using SlotGame.Sound;

public sealed class KenoBall1059 : KenoBall
{
    /// <summary>The super ball lands beside the marks, or on one.</summary>
    public SoundPlayer superBallBoundSound, superBallBoundSound2;

    public SoundPlayer superBallGoalSound;
    public SoundPlayer superBallHitSound;

    /// <summary>
    /// The pot joins it to the board; a miss only makes a sound and raises no event.
    /// </summary>
    public readonly BoundEvent<int> onSuperballHit = new();

    protected override SoundPlayer GoalSound => superBallGoalSound;

    public override void PlayLastHitSound() => superBallHitSound.Play();

    protected override void OnHop() => superBallBoundSound2.Play();

    protected override void OnHit() => onSuperballHit.Invoke(Number);

    protected override void OnMiss() => superBallBoundSound.Play();
}
