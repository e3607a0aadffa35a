namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Corners and triangles of a solid shape.</summary>
public sealed class Mesh : DataAsset
{
    public Vector3[] positions = [];
    public Vector2[] uvs = [];
    public Color[] colors = [];
    public int[] triangles = [];

    public Bounds Bounds
    {
        get
        {
            Vector3 min = new(float.MaxValue), max = new(float.MinValue);
            foreach (Vector3 p in positions)
            {
                min = Vector3.Min(min, p);
                max = Vector3.Max(max, p);
            }
            return positions.Length == 0 ? default : new Bounds(min, max);
        }
    }
}

public class MeshRenderer : Renderer
{
    public Mesh? mesh;
    public Texture? texture;

    public override Bounds Bounds
    {
        get
        {
            Bounds own = mesh?.Bounds ?? default;
            Vector3 min = new(float.MaxValue), max = new(float.MinValue);
            for (int i = 0; i < 8; i++)
            {
                Vector3 corner = new((i & 1) == 0 ? own.Min.X : own.Max.X, (i & 2) == 0 ? own.Min.Y : own.Max.Y, (i & 4) == 0 ? own.Min.Z : own.Max.Z);
                Vector3 at = Transform.TransformPoint(corner);
                min = Vector3.Min(min, at);
                max = Vector3.Max(max, at);
            }
            return new Bounds(min, max);
        }
    }

    /// <summary>Whether the shape swims: its rear end, or what the colours of its corners mark, swings to the sides.</summary>
    private protected virtual bool Swims => SharedMaterial?.Shader == Material.TailShader;

    internal override void Draw(QuadBatch batch)
    {
        if (mesh is null || mesh.triangles.Length == 0)
            return;
        if (Material.Value(SharedMaterial, ActiveOverrides, Flicker, default).R > 0)
            batch.Alpha *= 0.6f + 0.4f * MathF.Sin(Clock.Now * 14);
        batch.Begin(texture.OrNull(), SharedMaterial, ActiveOverrides);
        MeshShape.Draw(batch, mesh, Transform.LocalToWorld, Swims ? new SwimMotion(SharedMaterial, ActiveOverrides) : null);
        batch.End();
    }

    const string Flicker = "_TimeToggle";
}

/// <summary>A mesh whose body bends while it moves. Code asks for this kind apart from rigid ones.</summary>
public sealed class SkinnedMeshRenderer : MeshRenderer
{
    private protected override bool Swims => true;
}
