/*
 * Plays a short rocking turn, and a scale pulse if there is a target for it, on each call of Do.
 * The first call that needs a sequence builds it through Play and keeps it in a field; later calls
 * restart the kept one. The values are read while building, so a change to an angle, scale or ease
 * afterwards doesn't reach a sequence that already exists. OnDestroy kills both kept sequences.
 */
namespace Keltro.Transition;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Shakes something that can't be had yet when the player presses it.</summary>
public sealed class TransformShaker : Component
{
    /// <summary>Empty for its own object.</summary>
    public Transform? shakeTarget;
    public ShakeType shakeType;
    public float shakeDuration = 0.1f;
    public Vector3 shakeRotation = new(0, 0, 10);

    /// <summary>For the ways out and back in turn.</summary>
    public Ease shakeEase1 = Ease.OutSine;
    public Ease shakeEase2 = Ease.OutSine;

    /// <summary>Pulses as well. Empty for no pulse.</summary>
    public Transform? scaleTarget;
    public float scaleDuration = 0.1f;
    public Vector3 scaleStartValue = Vector3.One;
    public Vector3 scaleEndValue = new(1.5f);
    public Ease scaleEase1 = Ease.OutSine;
    public Ease scaleEase2 = Ease.OutSine;

    Sequence? rotateSequence;
    Sequence? scaleSequence;

    public enum ShakeType
    {
        Locked,
    }

    public void Do()
    {
        // A duration of 0 or less leaves that part out, so a shakeDuration of 0 with a scaleTarget
        // gives the pulse alone.
        if (shakeTarget.Exists() && shakeDuration > 0)
            rotateSequence = Play(rotateSequence, () => Shake(shakeTarget));
        if (scaleTarget.Exists() && scaleDuration > 0)
            scaleSequence = Play(scaleSequence, () => Pulse(scaleTarget));
    }

    protected override void Awake() => shakeTarget = shakeTarget.OrNull() ?? Transform;

    protected override void OnDestroy()
    {
        rotateSequence?.Kill();
        scaleSequence?.Kill();
    }

    static Sequence Play(Sequence? sequence, Func<Sequence> build)
    {
        if (sequence is null)
            return build();
        sequence.Restart();
        return sequence;
    }

    Sequence Shake(Transform target)
    {
        Sequence sequence = new();
        // With (0, 0, 10) the target turns to 10, -7, 6 and then 0 about Z, in four steps of 0.1
        // seconds. It ends at zero local rotation, whatever rotation it had before.
        sequence.Append(target.TweenLocalRotate(shakeRotation, shakeDuration).SetEase(shakeEase1))
            .Append(target.TweenLocalRotate(shakeRotation * -0.7f, shakeDuration).SetEase(shakeEase2))
            .Append(target.TweenLocalRotate(shakeRotation * 0.6f, shakeDuration).SetEase(shakeEase1))
            .Append(target.TweenLocalRotate(Vector3.Zero, shakeDuration).SetEase(shakeEase2))
            .Keep();
        return sequence;
    }

    Sequence Pulse(Transform target)
    {
        Sequence sequence = new();
        // The pulse ends at scaleStartValue and not at the scale it found, so that field has to
        // hold the target's resting size.
        sequence.Append(target.TweenScale(scaleEndValue, scaleDuration).SetEase(scaleEase1))
            .Append(target.TweenScale(scaleStartValue, scaleDuration).SetEase(scaleEase2))
            .Keep();
        return sequence;
    }
}
