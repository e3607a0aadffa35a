namespace SlotGame.Machine.S1014;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Leads the chef from the pose he is in over to that of his next animation. All of them move the same parts.</summary>
public sealed class ChefMix1014 : Component
{
    public const float Seconds = 0.25f;

    readonly List<(Transform Part, Vector3 Position, Quaternion Rotation)> before = [];
    float left;

    public void Play(SkeletonPlayback chef, string anim, bool loop)
    {
        before.Clear();
        foreach (Transform part in chef.GetComponentsInChildren<Transform>(true))
            before.Add((part, part.LocalPosition, part.LocalRotation));
        left = Seconds;
        chef.SetAnimation(0, anim, loop);
    }

    /// <summary>The animation has just set its own pose.</summary>
    protected override void LateUpdate()
    {
        if (left <= 0)
            return;
        left -= Clock.Delta;
        float share = Math.Clamp(left / Seconds, 0, 1);
        foreach ((Transform part, Vector3 position, Quaternion rotation) in before)
        {
            part.LocalPosition = Vector3.Lerp(part.LocalPosition, position, share);
            part.LocalRotation = Quaternion.Slerp(part.LocalRotation, rotation, share);
        }
    }
}
