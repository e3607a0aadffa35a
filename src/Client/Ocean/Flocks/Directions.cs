namespace Keltro.Ocean;

using System.Numerics;

/// <summary>Vectors as steering reads them: what is too short to have a direction has none.</summary>
static class Directions
{
    const float LeastSquare = 9.9999994e-11f;
    const float LeastLength = 1e-5f;

    public static bool IsZero(this Vector3 vector) => vector.LengthSquared() < LeastSquare;

    public static Vector3 Direction(this Vector3 vector) => vector.Length() is > LeastLength and var length ? vector / length : Vector3.Zero;
}
