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

/// <summary>Puts the triangles of a mesh into the batch, the farther ones first.</summary>
static class MeshShape
{
    [ThreadStatic] static Vector3[]? places;
    [ThreadStatic] static float[]? distances;
    [ThreadStatic] static int[]? order;

    public static void Draw(QuadBatch batch, Mesh mesh, in Matrix4x4 toWorld, SwimMotion? motion)
    {
        Vector3[] positions = mesh.positions;
        Vector3[] at = Room(ref places, positions.Length);
        float nose = float.MinValue, tail = float.MaxValue;
        if (motion is not null)
            foreach (Vector3 p in positions)
                (nose, tail) = (MathF.Max(nose, p.Z), MathF.Min(tail, p.Z));
        float length = nose - tail;
        for (int i = 0; i < positions.Length; i++)
        {
            Vector3 p = positions[i];
            if (motion is { } swim && length > 0)
                p.X += length * swim.Sway(Clock.Now, (nose - p.Z) / length, i < mesh.colors.Length ? mesh.colors[i] : Color.White);
            at[i] = Vector3.Transform(p, toWorld);
        }

        int count = mesh.triangles.Length / 3;
        int[] sorted = Room(ref order, count);
        float[] far = Room(ref distances, count);
        for (int i = 0; i < count; i++)
        {
            sorted[i] = i * 3;
            far[i] = -batch.View.Distance(at[mesh.triangles[i * 3]] + at[mesh.triangles[i * 3 + 1]] + at[mesh.triangles[i * 3 + 2]]);
        }
        far.AsSpan(0, count).Sort(sorted.AsSpan(0, count));

        bool marked = motion is not null;
        Span<Vertex> room = batch.Add(count);
        for (int i = 0; i < count; i++)
        {
            Span<Vertex> quad = room.Slice(i * 4, 4);
            for (int corner = 0; corner < 3; corner++)
            {
                int index = mesh.triangles[sorted[i] + corner];
                quad[corner] = new Vertex
                {
                    Position = at[index],
                    Uv = index < mesh.uvs.Length ? mesh.uvs[index] : default,
                    Color = marked || index >= mesh.colors.Length ? Geometry.White : Geometry.Pack(mesh.colors[index]),
                };
            }
            quad[3] = quad[2];
        }
    }

    static T[] Room<T>(ref T[]? array, int length)
    {
        if (array is null || array.Length < length)
            array = new T[Math.Max(length, 256)];
        return array;
    }
}
