namespace SlotGame.Machine.S1039;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

static class BounceFollower
{
    /// <summary>Puts what lies above a reel on one of its symbols, and moves it along until the routine is stopped.</summary>
    /// <param name="scale">Of the symbol's parent.</param>
    public static IEnumerator FollowBounce(this Transform follower, Transform target, float scale)
    {
        follower.Position = target.Position with { Z = follower.Position.Z };
        for (Vector3 before = target.LocalPosition; ; before = target.LocalPosition)
        {
            yield return null;
            follower.Position += (target.LocalPosition - before) * scale;
        }
    }
}
