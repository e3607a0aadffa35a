namespace Pelmora.Engine;

using System.Numerics;

/// <summary>How fast the parts of a swimming shape swing, by values of its material.</summary>
readonly struct SwimMotion(Material? material, MaterialOverrides? overrides)
{
    readonly Vector3 parts = new(
        Speed(material, overrides, "_TailSpeedRed", 6), Speed(material, overrides, "_TailSpeedGreen", 8), Speed(material, overrides, "_TailSpeedBlue", 5));

    readonly float body = Speed(material, overrides, "_MoveSpeed", 5);

    /// <summary>How far to the side a corner is, as a share of the shape's length.</summary>
    /// <param name="rear">0 at the nose, 1 at the end of the tail.</param>
    /// <param name="marks">How much the corner belongs to each of the three parts.</param>
    public float Sway(float time, float rear, Color marks)
    {
        float wave = MathF.Sin(time * body - rear * 4) * rear * rear * 0.09f;
        if (marks == Color.White)
            return wave;
        return wave + 0.06f * (marks.R * MathF.Sin(time * parts.X) + marks.G * MathF.Sin(time * parts.Y) + marks.B * MathF.Sin(time * parts.Z));
    }

    static float Speed(Material? material, MaterialOverrides? overrides, string name, float usual) =>
        Material.Value(material, overrides, name, new Color(usual, 0, 0)).R;
}

/// <summary>Puts the triangles of a mesh into the batch, the farther ones first, with edges that fade over one pixel.</summary>
static class MeshShape
{
    [ThreadStatic] static Vertex[]? corners;
    [ThreadStatic] static float[]? distances;
    [ThreadStatic] static int[]? order;
    [ThreadStatic] static bool[]? isFront;

    /// <param name="marked">Whether the colours of the corners say how they swing, instead of how they look.</param>
    public static void Draw(QuadBatch batch, Mesh mesh, in Matrix4x4 toWorld, SwimMotion? motion, bool marked)
    {
        Span<Vertex> at = Place(mesh, toWorld, motion, marked);
        int[] triangles = mesh.triangles, neighbours = mesh.Neighbours;
        int count = triangles.Length / 3;
        Span<int> sorted = Room(ref order, count);
        Span<float> far = Room(ref distances, count);
        Span<bool> front = Room(ref isFront, count);
        for (int i = 0; i < count; i++)
        {
            Vector3 a = at[triangles[i * 3]].Position, b = at[triangles[i * 3 + 1]].Position, c = at[triangles[i * 3 + 2]].Position;
            sorted[i] = i;
            far[i] = -batch.View.Distance((a + b + c) / 3);
            front[i] = Vector3.Dot(Vector3.Cross(b - a, c - a), batch.View.Orthographic ? batch.View.Forward : a - batch.View.Position) < 0;
        }
        far.Sort(sorted);
        Span<Vertex> room = batch.Add(count * 4);
        int used = 0;
        foreach (int triangle in sorted)
        {
            int first = triangle * 3;
            Vertex a = at[triangles[first]], b = at[triangles[first + 1]], c = at[triangles[first + 2]];
            Set(room.Slice(used++ * 4, 4), a, b, c, c);
            for (int edge = 0; edge < 3; edge++, (a, b, c) = (b, c, a))
                if (neighbours[first + edge] is var next && (next < 0 || front[triangle] && !front[next]))
                    SetFade(room.Slice(used++ * 4, 4), batch.View, a, b, c);
        }
        batch.Remove(count * 4 - used);
    }

    static Span<Vertex> Place(Mesh mesh, in Matrix4x4 toWorld, SwimMotion? motion, bool marked)
    {
        Vector3[] positions = mesh.positions;
        Span<Vertex> at = Room(ref corners, positions.Length);
        float nose = float.MinValue, tail = float.MaxValue;
        if (motion is not null)
            foreach (Vector3 p in positions)
                (nose, tail) = (MathF.Max(nose, p.Z), MathF.Min(tail, p.Z));
        float length = nose - tail, time = Clock.Now;
        for (int i = 0; i < positions.Length; i++)
        {
            Vector3 p = positions[i];
            Color color = i < mesh.colors.Length ? mesh.colors[i] : Color.White;
            if (motion is { } swim && length > 0)
                p.X += length * swim.Sway(time, (nose - p.Z) / length, marked ? color : Color.White);
            at[i] = new Vertex
            {
                Position = Vector3.Transform(p, toWorld),
                Uv = i < mesh.uvs.Length ? mesh.uvs[i] : default,
                Color = marked ? Geometry.White : Geometry.Pack(color),
            };
        }
        return at;
    }

    /// <summary>Continues the outline between two corners outwards by a pixel, down to nothing.</summary>
    public static void SetFade(Span<Vertex> quad, in CameraView view, in Vertex a, in Vertex b, in Vertex inner)
    {
        Vector3 outwards = Vector3.Cross(b.Position - a.Position, view.Towards(a.Position));
        float length = outwards.Length();
        outwards *= length > 1e-9f ? view.PixelAt(a.Position) / length : 0;
        if (Vector3.Dot(outwards, inner.Position - a.Position) > 0)
            outwards = -outwards;
        Set(quad, a, a with { Position = a.Position + outwards, Color = 0 }, b with { Position = b.Position + outwards, Color = 0 }, b);
    }

    public static void Set(Span<Vertex> quad, in Vertex a, in Vertex b, in Vertex c, in Vertex d)
    {
        quad[0] = a;
        quad[1] = b;
        quad[2] = c;
        quad[3] = d;
    }

    static Span<T> Room<T>(ref T[]? array, int length)
    {
        if (array is null || array.Length < length)
            array = new T[Math.Max(length, 256)];
        return array.AsSpan(0, length);
    }
}
