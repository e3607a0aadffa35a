/*
 * Runs an endless shake tween on target, and ends it by killing the tween and putting back the
 * local position read in Start.
 */
namespace SlotGame.Machine.S1040;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Shakes a reel until it is told to stand still.</summary>
public sealed class ReelShaker1040 : Component
{
    public float shakeDuration = 10;
    public Vector3 shakeStrength = new(0, 0.15f, 0);
    public int shakeVibrato = 10;
    public float shakeRandomness = 30;
    public Transform target;

    Vector3 cachedTargetLocalPos;

    public void Shake()
    {
        // The earlier tween goes first, since two shakes on one target would both write its
        // position.
        Tweens.Kill(target, true);
        target.TweenShakePosition(shakeDuration, shakeStrength, shakeVibrato, shakeRandomness).SetEase(Ease.Linear).SetLoops(-1);
    }

    public void ResetPos()
    {
        Tweens.Kill(target, true);
        target.LocalPosition = cachedTargetLocalPos;
    }

    protected override void Start() => cachedTargetLocalPos = target.LocalPosition;
}
