/*
 * Checks the pitch in each frame and, while it is past the limit either way, turns the object a
 * little toward the same angles with the pitch at the limit.
 */
namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Eases the pitch of an object back into its limits.</summary>
public sealed class TestAngleLimit : Component
{
    public float angleLimit = 30;
    public Transform targetObject;

    protected override void Update()
    {
        Vector3 angles = targetObject.Euler;
        // Makes angles above 180 negative: 350 becomes -10, which is within 30.
        float pitch = angles.X > 180 ? angles.X - 360 : angles.X;
        if (MathF.Abs(pitch) > angleLimit)
            targetObject.Rotation = Quaternion.Slerp(targetObject.Rotation, Angles.FromEuler(angles with { X = MathF.CopySign(angleLimit, pitch) }), Clock.Delta);
    }
}
