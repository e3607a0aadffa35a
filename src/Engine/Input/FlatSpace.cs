namespace Pelmora.Engine;

using System.Numerics;

/// <summary>The plane that a flat object lies in.</summary>
static class FlatSpace
{
    /// <summary>Where a ray meets the plane of x and y of an object, in the object's own space. False when it runs along it.</summary>
    public static bool Meet(in Ray ray, in Matrix4x4 toWorld, out Vector2 local)
    {
        Vector3 x = new(toWorld.M11, toWorld.M12, toWorld.M13), y = new(toWorld.M21, toWorld.M22, toWorld.M23);
        Vector3 normal = Vector3.Cross(x, y);
        float facing = Vector3.Dot(ray.Direction, normal), length = normal.LengthSquared();
        local = default;
        if (length < 1e-20f || facing * facing < length * 1e-10f)
            return false;
        Vector3 at = ray.Origin - toWorld.Translation;
        at -= ray.Direction * (Vector3.Dot(at, normal) / facing);
        local = new Vector2(Vector3.Dot(Vector3.Cross(at, y), normal), Vector3.Dot(Vector3.Cross(x, at), normal)) / length;
        return true;
    }
}
