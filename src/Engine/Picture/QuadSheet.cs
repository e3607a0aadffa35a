namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Authored quads with a colour at each corner, drawn in the order given: a ground, or a ceiling.</summary>
public sealed class QuadSheet : Renderer
{
    /// <summary>One that has its texture for itself; the shader decides how that lies on the sheet.</summary>
    public Sprite? sprite;

    /// <summary>Four for each quad.</summary>
    public Vector3[] corners = [];

    public Color[] colors = [];

    Vertex[]? vertices;

    public override Bounds Bounds => new(Transform.TransformPoint(corners.Aggregate(Vector3.Min)), Transform.TransformPoint(corners.Aggregate(Vector3.Max)));

    internal override void Draw(QuadBatch batch)
    {
        vertices ??= [.. corners.Zip(colors, static (corner, color) => new Vertex { Position = corner, Color = Geometry.Pack(color) })];
        batch.Begin(sprite.OrNull()?.Texture, SharedMaterial, ActiveOverrides);
        batch.Add(vertices, Transform.LocalToWorld);
        batch.End();
    }
}
