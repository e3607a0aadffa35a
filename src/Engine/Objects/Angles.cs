/*
 * Converts between angles in degrees and quaternions, and brings angles into one range. Wrap is
 * the base of the rest: ToEuler and Difference both rely on its result being at least 0 and below
 * 360.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Turns in degrees: about z first, then x, then y.</summary>
public static class Angles
{
    const float ToRadians = MathF.PI / 180;
    const float ToDegrees = 180 / MathF.PI;

    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Quaternion FromEuler(float x, float y, float z) => FromEuler(new Vector3(x, y, z));

    /// <summary>Each angle lies from 0 to 360.</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        Matrix4x4 m = Matrix4x4.CreateFromQuaternion(q);
        float x = MathF.Asin(Math.Clamp(-m.M32, -1, 1));
        float y, z;
        // Near 90 degrees up or down, y and z turn about the same axis and can't be told apart; y
        // then takes the whole turn.
        if (MathF.Abs(m.M32) < 0.99999f)
        {
            y = MathF.Atan2(m.M31, m.M33);
            z = MathF.Atan2(m.M12, m.M22);
        }
        else
        {
            y = MathF.Atan2(-m.M13, m.M11);
            z = 0;
        }
        return new Vector3(Wrap(x * ToDegrees), Wrap(y * ToDegrees), Wrap(z * ToDegrees));
    }

    public static Quaternion LookRotation(Vector3 forward)
    {
        Vector3 direction = Vector3.Normalize(forward);
        float yaw = MathF.Atan2(direction.X, direction.Z);
        // Negated because a positive turn about x tips the z axis down: looking straight up gives
        // -90 degrees.
        float pitch = -MathF.Asin(Math.Clamp(direction.Y, -1, 1));
        return Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
    }

    /// <summary>The shortest way from one angle to the other, -180 to 180.</summary>
    public static float Difference(float from, float to)
    {
        // From 350 to 10: -340 wraps to 20. From 10 to 350: 340 becomes -20. Opposite angles give
        // 180, never -180.
        float difference = Wrap(to - from);
        return difference > 180 ? difference - 360 : difference;
    }

    public static float Wrap(float degrees)
    {
        float wrapped = degrees % 360;
        if (wrapped < 0)
            wrapped += 360;
        // A tiny negative angle plus 360 can round to 360 itself, which must become 0.
        return wrapped < 360 && wrapped > 1e-4f ? wrapped : 0;
    }
}
