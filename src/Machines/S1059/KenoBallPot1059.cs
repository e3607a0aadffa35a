namespace SlotGame.Machine.S1059;

using Pelmora.Engine;

public sealed class KenoBallPot1059 : KenoBallPot
{
    public const string TRIGGER_FREE = "FreeSpin";

    /// <summary>The light of free games, which goes on while the bottom opens and closes.</summary>
    [Plays(TRIGGER_FREE)] public Animator freeAnimator;

    public void SetFreeSpin() => freeAnimator.SetBool(TRIGGER_FREE, true);

    public void SetNormal() => freeAnimator.SetBool(TRIGGER_FREE, false);

    protected override void Wire(KenoBall ball) => ((KenoBall1059)ball).onSuperballHit.Add(kenoManager.OnSecialBallHitBlock);
}
