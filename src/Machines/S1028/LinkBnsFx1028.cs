namespace SlotGame.Machine.S1028;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>A value on its way to a lantern, in the shape of the symbol that it comes from.</summary>
public class LinkBnsFx1028 : Component
{
    public const string SKELETON_ANIM_B1 = "BN1", SKELETON_ANIM_B2 = "BN2", SKELETON_ANIM_B3 = "BN3";

    [Plays(SKELETON_ANIM_B1, SKELETON_ANIM_B2, SKELETON_ANIM_B3)] public SkeletonPlayback skeleton;

    public IEnumerator Move(string symbolID, Vector3 start, Vector3 destination, float duration, Curve curve)
    {
        Transform.Position = start;
        skeleton.SetAnimation(0, GetSkeletonAnimName(symbolID), false);
        yield return Transform.TweenMove(destination, duration).SetEase(curve);
    }

    static string GetSkeletonAnimName(string id) => id switch { LinkFeature1028.BN1 => SKELETON_ANIM_B1, LinkFeature1028.BN2 => SKELETON_ANIM_B2, _ => SKELETON_ANIM_B3 };
}

/// <summary>The same on its way to the total.</summary>
public sealed class LinkCountFX1028 : LinkBnsFx1028;
