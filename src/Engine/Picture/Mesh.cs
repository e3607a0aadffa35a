/*
 * Holds a shape as parallel corner arrays with an index list of triangles, and draws it as a
 * renderer. Draw opens the batch through Begin, has MeshShape place, sort and add the triangles,
 * then ends the batch. MeshShape reads the mesh's neighbour table to find the edges that need a
 * fade. That table is built on first use and kept, while bounds are worked out anew at each read.
 */
namespace Pelmora.Engine;

using System.Numerics;

/// <summary>Corners and triangles of a solid shape.</summary>
public sealed class Mesh : DataAsset
{
    public Vector3[] positions = [];
    public Vector2[] uvs = [];
    public Color[] colors = [];
    public int[] triangles = [];
    (int[] Triangles, int[] Neighbours) edges = ([], []);

    /// <summary>For each edge of each triangle the triangle on its other side, or -1 where there is none.</summary>
    internal int[] Neighbours
    {
        get
        {
            // The table is renewed only when another array is assigned to triangles; writing into
            // the same array, or moving positions, keeps the old one.
            if (edges.Triangles != triangles)
                edges = (triangles, FindNeighbours());
            return edges.Neighbours;
        }
    }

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

    int[] FindNeighbours()
    {
        int[] neighbours = new int[triangles.Length];
        // Holds edges still waiting for a partner, keyed by position rather than index, so
        // triangles with separate corners at one place still join.
        Dictionary<(Vector3, Vector3), int> open = [];
        for (int i = 0; i < triangles.Length; i++)
        {
            Vector3 from = positions[triangles[i]], to = positions[triangles[i % 3 == 2 ? i - 2 : i + 1]];
            neighbours[i] = -1;
            // Triangles wound alike run along a shared edge in opposite directions, so the
            // reversed key is tried first. If edges 2 and 3 meet, neighbours[2] becomes 1 and
            // neighbours[3] becomes 0. A matched edge is removed, so a third triangle there waits
            // for a fourth.
            if (open.Remove((to, from), out int other) || open.Remove((from, to), out other))
                (neighbours[i], neighbours[other]) = (other / 3, i / 3);
            else
                open[(from, to)] = i;
        }
        return neighbours;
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
            Bounds own = OwnBounds;
            Vector3 min = new(float.MaxValue), max = new(float.MinValue);
            for (int i = 0; i < 8; i++)
            {
                // Each bit of i picks one axis's side: 5 gives Max.X, Min.Y, Max.Z. All eight
                // corners are needed because rotation can make any of them outermost.
                Vector3 corner = new((i & 1) == 0 ? own.Min.X : own.Max.X, (i & 2) == 0 ? own.Min.Y : own.Max.Y, (i & 4) == 0 ? own.Min.Z : own.Max.Z);
                Vector3 at = Transform.TransformPoint(corner);
                min = Vector3.Min(min, at);
                max = Vector3.Max(max, at);
            }
            return new Bounds(min, max);
        }
    }

    private protected virtual Bounds OwnBounds => mesh?.Bounds ?? default;

    /// <summary>The colours of the corners tell how they swing, instead of how they look.</summary>
    bool IsMarked => SharedMaterial?.Shader == Material.TailShader;

    /// <summary>Whether the rear of the shape swings to the sides.</summary>
    private protected virtual bool Swims => IsMarked;

    internal override void Draw(QuadBatch batch)
    {
        if (mesh is null || mesh.triangles.Length == 0)
            return;
        Begin(batch, texture.OrNull());
        MeshShape.Draw(batch, mesh, Transform.LocalToWorld, Swims ? new SwimMotion(SharedMaterial, ActiveOverrides) : null, IsMarked);
        batch.End();
    }

    private protected void Begin(QuadBatch batch, Texture? picture)
    {
        // A value above 0 makes the opacity factor swing between 0.2 and 1.
        if (Material.Value(SharedMaterial, ActiveOverrides, Flicker, default).R > 0)
            batch.Alpha *= 0.6f + 0.4f * MathF.Sin(Clock.Now * 14);
        batch.Begin(picture, SharedMaterial, ActiveOverrides);
    }

    const string Flicker = "_TimeToggle";
}

/// <summary>A mesh whose body bends while it moves. Code asks for this kind apart from rigid ones.</summary>
public class SkinnedMeshRenderer : MeshRenderer
{
    private protected override bool Swims => true;
}
