namespace Keltro.Transition;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Makes a button give way and spring back when it is pressed.</summary>
public sealed class ScaleBounce : Component
{
    /// <summary>Empty for its own object.</summary>
    public Transform? targetTransform;

    /// <summary>The size while pressed.</summary>
    public Vector3 startValue = Vector3.One;
    public Vector3 endValue = Vector3.One;
    public float startDuration = 0.1f;
    public float endDuration = 0.5f;
    public Ease ease = Ease.OutBack;
    Sequence? sequence;

    /// <summary>Does nothing while it still bounces.</summary>
    public void Do()
    {
        if (sequence is { IsPlaying: false })
            sequence.Restart();
    }

    protected override void Start()
    {
        Transform target = targetTransform.OrNull() ?? Transform;
        sequence = new Sequence();
        sequence.Append(target.TweenScale(startValue, startDuration))
            .Append(target.TweenScale(endValue, endDuration).SetEase(ease))
            .OnStart(() => target.LocalScale = Vector3.One)
            .Keep()
            .Pause();
    }
}
