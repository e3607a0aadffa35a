/*
 * Hands a ball's hit to the board and its bounce to the machine, and lets a dropped ball fall
 * until it passes a marker, when it goes back to the pool.
 */
namespace SlotGame.Machine.S1058;

using System.Collections;
using Pelmora.Engine;

public sealed class KenoBallPot1058 : KenoBallPot
{
    /// <summary>A ball that has fallen below it is gone.</summary>
    public Transform fallingTransformTraget;

    protected override void Wire(KenoBall ball)
    {
        KenoBall1058 own = (KenoBall1058)ball;
        own.onMegaballHit.Add(kenoManager.OnSecialBallHitBlock);
        // The pot must lie below a SlotMachine1058 in the scene tree.
        own.onMegaballBounce.Add(GetComponentInParent<SlotMachine1058>()!.OnMegaBallBounce);
    }

    protected override void Drop(KenoBall ball) => StartRoutine(FallingBall(ball));

    IEnumerator FallingBall(KenoBall ball)
    {
        ball.SetFallingRigidbodyType();
        while (ball.Transform.Position.Y >= fallingTransformTraget.Position.Y)
            yield return null;
        ballOP.Return(ball);
    }
}
