namespace Pelmora.Engine;

using System.Numerics;

/// <summary>A line through points, with a width and a colour along its way.</summary>
public sealed class LineRenderer : Renderer
{
    [Authored] List<Vector3> points = [];
    public float width = 0.1f;

    /// <summary>The width along the line, as a share of <see cref="width"/>.</summary>
    public Curve? widthCurve;
    public Gradient colors = new();

    /// <summary>Joins the last point to the first.</summary>
    public bool loop;

    /// <summary>Whether the points lie in the world and not in the object's own space.</summary>
    public bool useWorldSpace = true;
    public int cornerVertices = 4;
    public int capVertices = 4;
    public Texture? texture;

    /// <summary>How often the texture repeats along the line.</summary>
    public float textureTiling = 1;

    public int PointCount
    {
        get => points.Count;
        set
        {
            while (points.Count > value)
                points.RemoveAt(points.Count - 1);
            while (points.Count < value)
                points.Add(default);
        }
    }

    public Vector3 this[int index]
    {
        get => points[index];
        set => points[index] = value;
    }

    public void SetPoints(IEnumerable<Vector3> value)
    {
        points.Clear();
        points.AddRange(value);
    }

    public override Bounds Bounds
    {
        get
        {
            Vector3 min = new(float.MaxValue), max = new(float.MinValue);
            foreach (Vector3 point in points)
            {
                Vector3 at = useWorldSpace ? point : Transform.TransformPoint(point);
                min = Vector3.Min(min, at);
                max = Vector3.Max(max, at);
            }
            return points.Count == 0 ? new Bounds(Transform.Position, Transform.Position) : new Bounds(min - new Vector3(width), max + new Vector3(width));
        }
    }

    internal override Vector3 SortPoint => points.Count == 0 ? Transform.Position : useWorldSpace ? points[0] : Transform.TransformPoint(points[0]);

    internal override void Draw(QuadBatch batch)
    {
        if (points.Count < 2 || width <= 0)
            return;
        batch.Begin(texture.OrNull(), SharedMaterial, ActiveOverrides);
        new LineShape(batch, this, points, useWorldSpace ? Matrix4x4.Identity : Transform.LocalToWorld).Draw();
        batch.End();
    }
}
