namespace SlotGame.Machine.S1058;

using Pelmora.Engine;
using SlotGame.Sound;

public sealed class KenoBall1058 : KenoBall
{
    public SoundPlayer megaBallBoundSound;
    public SoundPlayer megaBallGoalSound;
    public SoundPlayer megaBallHitSound;

    /// <summary>With its number: the mega ball has landed on a mark, or beside the marks.</summary>
    public readonly BoundEvent<int> onMegaballHit = new(), onMegaballBounce = new();

    protected override SoundPlayer GoalSound => megaBallGoalSound;

    public override void PlayLastHitSound() => megaBallHitSound.Play();

    protected override void OnHit()
    {
        onMegaballHit.Invoke(Number);
        megaBallBoundSound.Play();
    }

    protected override void OnMiss() => onMegaballBounce.Invoke(Number);
}
