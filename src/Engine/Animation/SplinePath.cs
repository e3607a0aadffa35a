namespace Pelmora.Engine;

using System.Numerics;

/// <summary>An authored way through points around its object, which others follow by distance.</summary>
public sealed class SplinePath : Component
{
    const int Resolution = 16;

    [Authored] List<Vector3> points = [];
    [Authored] bool closed;
    PointCurve? curve;

    public IReadOnlyList<Vector3> Points => points;

    /// <summary>In the units of its object.</summary>
    public float Length => Curve.Length;

    PointCurve Curve => curve ??= new PointCurve(points, closed, false, Resolution);

    /// <param name="closed">Leads from the last point back to the first.</param>
    public void SetPoints(IEnumerable<Vector3> points, bool closed)
    {
        this.points = [.. points];
        this.closed = closed;
        curve = null;
    }

    /// <summary>The place in the world after that distance; past its end the way begins again.</summary>
    public Vector3 PointAt(float distance) => Transform.TransformPoint(Curve.PointAt(Wrap(distance)));

    /// <summary>The rotation in the world of whoever looks along the way at that distance.</summary>
    public Quaternion RotationAt(float distance) => Transform.Rotation * Angles.LookRotation(Curve.DirectionAt(Wrap(distance)));

    float Wrap(float distance)
    {
        float length = Length;
        if (length <= 0 || distance >= 0 && distance <= length)
            return distance;
        distance %= length;
        return distance < 0 ? distance + length : distance;
    }
}
