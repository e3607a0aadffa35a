namespace SlotGame;

using Pelmora.Engine;

/// <summary>An object with a figure somewhere in it, found once and kept.</summary>
public sealed class SkeletonObject : Component
{
    SkeletonAnimation? skeletonAnimation;

    public SkeletonAnimation? SkeletonAnimation => skeletonAnimation ??= GetComponentInChildren<SkeletonAnimation>();

    public Transform CachedTransform => Transform;
}
