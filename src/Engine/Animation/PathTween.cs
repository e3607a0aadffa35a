namespace Pelmora.Engine;

using System.Numerics;

public enum PathKind
{
    /// <summary>A smooth line through all points.</summary>
    CatmullRom,
    Linear,
}

/// <summary>Leads an object from where it is along points, at a pace that only the ease changes.</summary>
sealed class PathTween(Transform transform, IReadOnlyList<Vector3> way, float duration, PathKind kind, int resolution) : Tween(transform, duration)
{
    PointCurve? curve;

    private protected override void Capture()
    {
        Vector3 start = transform.Position;
        bool begins = way.Count > 0 && Vector3.DistanceSquared(way[0], start) < 1e-8f;
        curve = new PointCurve(begins ? [.. way] : [start, .. way], false, kind == PathKind.Linear, resolution);
    }

    private protected override void Show(float share) => transform.Position = curve!.PointAt(Eased(share) * curve.Length);
}
